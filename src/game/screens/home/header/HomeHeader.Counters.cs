using Pellomar.Game.Home.Battle;
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

// Level, cups, flowers and gems.
public sealed partial class HomeHeader
{
    private readonly Badge niv = new(Badge.Level, 84);
    private readonly Gauge jauge_xp = new(200);
    private readonly Counter nbCoupes = new(Icons.Cup, 220);
    private readonly Counter nbSoleils = new(Icons.Flower, 290, OpenBoutiqueSoleils) { Name = "flowers" };
    private readonly Counter nbGems = new(Icons.Gem, 256, ModelPaiements.HasPlayMoneyStore ? OpenBoutiqueGems : null) { Name = "gems" };

    private (int Flowers, int Gems) pendingRewards;

    /// <summary>While false a refresh leaves that counter alone: a reward is flying into it. Whoever clears it must set it again.</summary>
    public static bool CanMajXP { get; set; } = true;

    /// <inheritdoc cref="CanMajXP"/>
    public static bool CanMajGems { get; set; } = true;

    /// <inheritdoc cref="CanMajXP"/>
    public static bool CanMajFleurs { get; set; } = true;

    /// <inheritdoc cref="CanMajXP"/>
    public static bool CanMajCoupes { get; set; } = true;

    /// <summary>Above 0: level and gauge stay on that level, until its level-up has been shown.</summary>
    public static int BloqueXpUpgrade { get; set; }

    /// <summary>How its plus buttons reach the shop.</summary>
    public Action<int> GoToPage { get; init; } = MenuViewSprite.AfficheUnePage;

    public Image GetIcoXP => niv;

    public Image GetIcoFleur => nbSoleils.Icon;

    public Image GetIcoGems => nbGems.Icon;

    public Image GetIcoCoupes => nbCoupes.Icon;

    /// <summary>What flying rewards belong to: its (0, 0) is the counter's icon.</summary>
    public Element GetParentGainXP { get; } = new("gains");

    /// <inheritdoc cref="GetParentGainXP"/>
    public Element GetParentGainDroplets { get; } = new("gains");

    /// <inheritdoc cref="GetParentGainXP"/>
    public Element GetParentGainGems { get; } = new("gains");

    /// <inheritdoc cref="GetParentGainXP"/>
    public Element GetParentGainCoupes { get; } = new("gains");

    public static void SetFleurs(int nb) => instance?.nbSoleils.Value = nb;

    public static void SetCoupes(int nb) => instance?.nbCoupes.Value = nb;

    public static void SetGems(int nb) => instance?.nbGems.Value = nb;

    /// <summary>The counters leave out what the player owns already, but has yet to see come out of a pot. Two zeros end that.</summary>
    public static void SetPendingRewards(int flowers, int gems)
    {
        instance?.pendingRewards = (flowers, gems);
        instance?.UpdateCounters();
    }

    /// <param name="niv">0 lets go, and shows the true level.</param>
    public static void BloqueBarreXPUpgrade(int niv)
    {
        if (instance is null) return;

        BloqueXpUpgrade = niv;
        if (niv <= 0) instance.UpdateElements();
    }

    /// <summary>
    /// After a second, counts one counter up to what the model holds already, and lets refreshes change it again: the cups, the flowers or,
    /// without either flag, the gems.
    /// </summary>
    public static void GlingGling(int Ajout, bool fleurs = false, bool coupes = false) => instance?.Run(
        coupes ? CountUp(Ajout, instance.nbCoupes, static () => ModelJoueur.coupe, static () => CanMajCoupes = true)
        : fleurs ? CountUp(Ajout, instance.nbSoleils, static () => ModelJoueur.droplets, static () => CanMajFleurs = true)
        : CountUp(Ajout, instance.nbGems, static () => ModelJoueur.gem, static () => CanMajGems = true));

    /// <summary>
    /// The words and the fill of the gauge for this much experience, in a level from <paramref name="start"/> to <paramref name="end"/>.
    /// </summary>
    public static (string Text, float Share) DescribeExperience(int xp, int start, int end)
    {
        var earned = Math.Max(0, xp - start);
        return end < xp || end <= start
            ? (TextPresets.Number(earned), 1)
            : ($"{TextPresets.Number(earned)}/{TextPresets.Number(end - start)}", 0.08f + 0.92f * earned / (end - start));
    }

    public void XpUpgrade(int value) => (jauge_xp.Caption.Text, jauge_xp.Fraction) = BloqueXpUpgrade > 0
        ? DescribeExperience(value, ModelJoueur.GetXpLevel(BloqueXpUpgrade), ModelJoueur.GetXpLevel(BloqueXpUpgrade + 1))
        : DescribeExperience(value, ModelJoueur.GetXpLevelActu(), ModelJoueur.GetXPToNextLevel());

    /// <summary>Shows the shop's flowers.</summary>
    public static void OpenBoutiqueSoleils()
    {
        HomeBoutiqueSprite.FonceAuxFleurs();
        instance?.GoToPage(AbsPageHomeSprite.Boutique);
    }

    /// <summary>Shows the shop's gems.</summary>
    public static void OpenBoutiqueGems()
    {
        HomeBoutiqueSprite.FonceAuxGemmes();
        instance?.GoToPage(AbsPageHomeSprite.Boutique);
    }

    private static IEnumerator<Wait> CountUp(int added, Counter counter, Func<int> total, Action release)
    {
        yield return Wait.For(1);

        var step = Math.Max(1, added / (added <= 20000 ? 30 : 90));
        counter.Caption.Jolt(1.1f);
        while ((added -= step) > 0)
        {
            counter.Value = total() - added;
            yield return Wait.Frame;
        }

        release();
        counter.Value = total();
    }

    private Element CreateCounters()
    {
        jauge_xp.Caption.OnOneLine(jauge_xp.Width - 44).At(Align.Right, -10, 1);
        var level = new Element("level").OfSize(250, 88).With(jauge_xp.At(Align.Right), niv.CenteredOn(Align.Left, 42));
        level.WhenClicked(AffichageLevelUp.AfficheLevelActuel);

        (Element Counter, Image Icon, Element Gains)[] counters =
        [
            (level, niv, GetParentGainXP),
            (nbCoupes, GetIcoCoupes, GetParentGainCoupes),
            (nbSoleils, GetIcoFleur, GetParentGainDroplets),
            (nbGems, GetIcoGems, GetParentGainGems),
        ];
        var row = Arrange.Zone(Math.Min(MenuViewSprite.Size.X - Theme.Margin, 1200), 88).CenteredOn(Align.Top, 0, -162);
        var gap = (row.Width - counters.Sum(cell => cell.Counter.Width)) / (counters.Length - 1);
        var x = 0f;
        foreach (var (counter, icon, gains) in counters)
        {
            row.With(counter.CenteredOn(Align.Left, x + counter.Width / 2), gains.CenteredOn(Align.Left, x + icon.X));
            gains.Add(new SortGroup { Order = 1 });
            x += counter.Width + gap;
        }

        return row;
    }

    private void UpdateCounters()
    {
        niv.Text = TextPresets.Number(BloqueXpUpgrade > 0 ? BloqueXpUpgrade : ModelJoueur.niveau);
        if (CanMajCoupes) nbCoupes.Value = ModelJoueur.coupe;
        if (CanMajFleurs) nbSoleils.Value = ModelJoueur.droplets - pendingRewards.Flowers;
        if (CanMajGems) nbGems.Value = ModelJoueur.gem - pendingRewards.Gems;
        if (CanMajXP) XpUpgrade(ModelJoueur.xp);
    }
}
