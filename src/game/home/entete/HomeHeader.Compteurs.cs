using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

// Level, cups, flowers and gems.
public sealed partial class HomeHeader
{
    private readonly Pastille niv = new(Pastille.Niveau, 84);
    private readonly Jauge jauge_xp = new(200);
    private readonly Compteur nbCoupes = new(Icones.Coupe, 220);
    private readonly Compteur nbSoleils = new(Icones.Fleur, 290, OpenBoutiqueSoleils) { Name = "fleurs" };
    private readonly Compteur nbGems = new(Icones.Gemme, 256, ModelPaiements.magasin_fictif ? OpenBoutiqueGems : null) { Name = "gemmes" };

    private (int Fleurs, int Gemmes) retenue;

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
    public Action<int> AllerALaPage { get; init; } = MenuViewSprite.AfficheUnePage;

    public Image GetIcoXP => niv;

    public Image GetIcoFleur => nbSoleils.Icone;

    public Image GetIcoGems => nbGems.Icone;

    public Image GetIcoCoupes => nbCoupes.Icone;

    /// <summary>What flying rewards belong to: its (0, 0) is the counter's icon.</summary>
    public Element GetParentGainXP { get; } = new("gains");

    /// <inheritdoc cref="GetParentGainXP"/>
    public Element GetParentGainDroplets { get; } = new("gains");

    /// <inheritdoc cref="GetParentGainXP"/>
    public Element GetParentGainGems { get; } = new("gains");

    /// <inheritdoc cref="GetParentGainXP"/>
    public Element GetParentGainCoupes { get; } = new("gains");

    public static void SetFleurs(int nb) => instance?.nbSoleils.Valeur = nb;

    public static void SetCoupes(int nb) => instance?.nbCoupes.Valeur = nb;

    public static void SetGems(int nb) => instance?.nbGems.Valeur = nb;

    /// <summary>The counters leave out what the player owns already, but has yet to see come out of a pot. Two zeros end that.</summary>
    public static void Retenir(int fleurs, int gemmes)
    {
        instance?.retenue = (fleurs, gemmes);
        instance?.MajCompteurs();
    }

    /// <param name="niv">0 lets go, and shows the true level.</param>
    public static void BloqueBarreXPUpgrade(int niv)
    {
        if (instance is null) return;

        BloqueXpUpgrade = niv;
        if (niv <= 0) instance.UpdateElements();
    }

    /// <summary>
    /// After a second, counts the cups, else the flowers, else the gems up to what the model holds already, and lets refreshes have the
    /// counter again.
    /// </summary>
    public static void GlingGling(int Ajout, bool fleurs = false, bool coupes = false) => instance?.Run(
        coupes ? Compter(Ajout, instance.nbCoupes, static () => ModelJoueur.coupe, static () => CanMajCoupes = true)
        : fleurs ? Compter(Ajout, instance.nbSoleils, static () => ModelJoueur.droplets, static () => CanMajFleurs = true)
        : Compter(Ajout, instance.nbGems, static () => ModelJoueur.gem, static () => CanMajGems = true));

    /// <summary>
    /// The words and the fill of the gauge for this much experience, in a level from <paramref name="debut"/> to <paramref name="fin"/>.
    /// </summary>
    public static (string Texte, float Part) Experience(int xp, int debut, int fin)
    {
        var acquis = Math.Max(0, xp - debut);
        return fin < xp || fin <= debut
            ? (Typo.Nombre(acquis), 1)
            : ($"{Typo.Nombre(acquis)}/{Typo.Nombre(fin - debut)}", 0.08f + 0.92f * acquis / (fin - debut));
    }

    public void XpUpgrade(int value) => (jauge_xp.Legende.Text, jauge_xp.Part) = BloqueXpUpgrade > 0
        ? Experience(value, ModelJoueur.GetXpLevel(BloqueXpUpgrade), ModelJoueur.GetXpLevel(BloqueXpUpgrade + 1))
        : Experience(value, ModelJoueur.GetXpLevelActu(), ModelJoueur.GetXPToNextLevel());

    /// <summary>Shows the shop's flowers.</summary>
    public static void OpenBoutiqueSoleils()
    {
        MenuViewSprite.Page<IPageBoutique>()?.FonceAuxFleurs();
        instance?.AllerALaPage(AbsPageHomeSprite.Boutique);
    }

    /// <summary>Shows the shop's gems.</summary>
    public static void OpenBoutiqueGems()
    {
        MenuViewSprite.Page<IPageBoutique>()?.FonceAuxGemmes();
        instance?.AllerALaPage(AbsPageHomeSprite.Boutique);
    }

    private static IEnumerator<Wait> Compter(int ajout, Compteur compteur, Func<int> total, Action liberer)
    {
        yield return Wait.For(1);

        var pas = Math.Max(1, ajout / (ajout <= 20000 ? 30 : 90));
        compteur.Legende.Sursauter(1.1f);
        while ((ajout -= pas) > 0)
        {
            compteur.Valeur = total() - ajout;
            yield return Wait.Frame;
        }

        liberer();
        compteur.Valeur = total();
    }

    private Element Compteurs()
    {
        jauge_xp.Legende.SurUneLigne(jauge_xp.Width - 44).A(Align.Right, -10, 1);
        var niveau = new Element("niveau").De(250, 88).Avec(jauge_xp.A(Align.Right), niv.CentreSur(Align.Left, 42));
        niveau.Cliquable(static () => Liens.AfficheLevelActuel?.Invoke());

        (Element Compteur, Image Icone, Element Gains)[] cases =
        [
            (niveau, niv, GetParentGainXP),
            (nbCoupes, GetIcoCoupes, GetParentGainCoupes),
            (nbSoleils, GetIcoFleur, GetParentGainDroplets),
            (nbGems, GetIcoGems, GetParentGainGems),
        ];
        var rangee = Disposition.Zone(Math.Min(MenuViewSprite.Taille.X - Theme.Marge, 1200), 88).CentreSur(Align.Top, 0, -162);
        var ecart = (rangee.Width - cases.Sum(une => une.Compteur.Width)) / (cases.Length - 1);
        var x = 0f;
        foreach (var (compteur, icone, gains) in cases)
        {
            rangee.Avec(compteur.CentreSur(Align.Left, x + compteur.Width / 2), gains.CentreSur(Align.Left, x + icone.X));
            gains.Add(new SortGroup { Order = 1 });
            x += compteur.Width + ecart;
        }

        return rangee;
    }

    private void MajCompteurs()
    {
        niv.Texte = Typo.Nombre(BloqueXpUpgrade > 0 ? BloqueXpUpgrade : ModelJoueur.niveau);
        if (CanMajCoupes) nbCoupes.Valeur = ModelJoueur.coupe;
        if (CanMajFleurs) nbSoleils.Valeur = ModelJoueur.droplets - retenue.Fleurs;
        if (CanMajGems) nbGems.Valeur = ModelJoueur.gem - retenue.Gemmes;
        if (CanMajXP) XpUpgrade(ModelJoueur.xp);
    }
}
