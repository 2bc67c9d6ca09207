/*
 * Shows the pot's title and two counters that lag behind the player's real totals. Prepare sets
 * the title for a pot and calls HidePendingRewards, which takes the undelivered amounts off the
 * totals. Calling Count with a shrinking remainder then lets a counter climb to the full total.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>The pot's name on its ribbon, and the player's flowers and gems.</summary>
public sealed class OpeningHeader : Element
{
    private readonly TextPlate title = TextPlate.Ribbon("").At(Align.Top);
    private readonly Counter flowers = new(Icons.Flower, 290), gems = new(Icons.Gem, 290);

    public OpeningHeader() : base("header") =>
        this.With(title, WithCaption(flowers, Texts.FlowerPurchase, -200), WithCaption(gems, Texts.GemPurchase, 200));

    public void Prepare(TypePot type, PotStyle look)
    {
        title.Source = look.Ribbon;
        // A champion's pot is named after the slot being opened, so that slot must be set before
        // Prepare is called.
        title.Text = ModelTexte.GetTexte(type == TypePot.CHAMPION_POT
            ? ModelTexte.NOMS_POTS_CHAMPIONS[From_Pots_Ouverture.emplacement_en_cours_d_ouverture]
            : ModelTexte.POTS_TITRES_TYPE[(int)type]);
        this.KillTweens();
        Look.Alpha = 1;
        this.At(Align.Top, 0, -50 - AspectUtility.SafeZoneTop * Theme.Unit);
        HidePendingRewards();
    }

    /// <summary>Shows the totals without what the pot has yet to give.</summary>
    public void HidePendingRewards()
    {
        Count(RewardKind.Flowers, From_Pots_Ouverture.droplets_a_livrer);
        Count(RewardKind.Gems, From_Pots_Ouverture.gems_a_livrer);
    }

    /// <param name="remaining">What is not counted yet.</param>
    public void Count(RewardKind kind, int remaining)
    {
        // With a total of 500 and 120 remaining, the counter shows 380. It never goes below 0,
        // even if more remains than the total.
        var total = kind == RewardKind.Flowers ? ModelJoueur.droplets : ModelJoueur.gem;
        GetCounter(kind)?.Caption.Text = Texte.ToSpacedString(Math.Max(0, total - remaining));
    }

    public void Jolt(RewardKind kind) => GetCounter(kind)?.Icon.Jolt(1.35f);

    /// <summary>
    /// Other kinds have no counter, so Count and Jolt do nothing for them.
    /// </summary>
    private Counter? GetCounter(RewardKind kind) => kind switch
    {
        RewardKind.Flowers => flowers,
        RewardKind.Gems => gems,
        _ => null,
    };

    private static Counter WithCaption(Counter counter, string name, float x) =>
        counter.CenteredOn(Align.Top, x, -228).With(TextPresets.Lilac(name).OnOneLine(240).CenteredOn(Align.Top, 14, 22));
}
