/*
 * Shows a pot's cards, flowers and guaranteed rarities in a bubble above it.
 * GenereretPlacerInfobulle fills the bubble, sizes it, keeps it on the page and switches on an
 * overlay that catches clicks; a click there runs CloseInfoBulle. Garanties selects the rarities
 * to show and Garantie draws one of them, both without touching the bubble's state.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>
/// Tells what a pot holds. Add it last to what it is to cover, a sheet's <see cref="Abs_Fiche.parentFiche"/> for one: while it is shown,
/// a click anywhere only closes it.
/// </summary>
public sealed class InfobulleCoffre : Element
{
    private const float largeur = 640, court = 150, haut = 390;

    private readonly Element overlayClick = Disposition.Zone(MenuViewSprite.Taille.X * 2, MenuViewSprite.Taille.Y * 2);
    /// <summary>
    /// It starts at scale zero, and is out of reach so that a click on it goes to the overlay.
    /// </summary>
    private readonly Bulle bulle = new(largeur, court) { Scale = default, IsOutOfReach = true };
    private readonly Label NbCartes = Typo.Brun(taille: Theme.TexteNom), NbDroplets = Typo.Brun(taille: Theme.TexteNom);
    private readonly Row garanties = new(Theme.Ecart);
    private readonly Element ParentLong;

    public InfobulleCoffre() : base("infobulle-coffre")
    {
        overlayClick.Active = false;
        overlayClick.Add(new ZoneDeClic(CloseInfoBulle));
        ParentLong = Cadres.CreuxCreme(largeur - 48, 220).A(Align.Bottom, 0, 26);
        ParentLong.Avec(Typo.Doux(Textes.ContientAuMoins).SurUneLigne(largeur - 96).A(Align.Top, 0, -16), garanties.A(Align.Bottom, 0, 18));
        var contenu = new Row(12)
        {
            Icones.Creer(Icones.Cartes, 80),
            NbCartes,
            Disposition.Zone(16, 0),
            Icones.Creer(Icones.Fleur, 72),
            NbDroplets,
        };
        // Centred 75 below the top, the counts sit in the middle of the short frame and keep that
        // place in the tall one.
        bulle.Cadre.Avec(contenu.CentreSur(Align.Top, 0, -court / 2), ParentLong);
        this.Avec(overlayClick, bulle).Add(new SortGroup { Order = 1 });
    }

    /// <summary>The kinds that are promised, two at most: mushrooms take the place of rare cards.</summary>
    public static IEnumerable<(TypeCarte Rarete, int Nombre)> Garanties(InfoPot pot) => new (TypeCarte Rarete, int Nombre)[]
    {
        (TypeCarte.RARE, pot.nbChampi > 0 ? 0 : pot.nbRare),
        (TypeCarte.LEGENDARY, pot.nbLegend),
        (TypeCarte.CHAMPIGNON, pot.nbChampi),
    }.Where(garantie => garantie.Nombre > 0);

    /// <summary>Fills it, and pops it up over a pot.</summary>
    public void GenereretPlacerInfobulle(InfoPot infopot, Element pot)
    {
        overlayClick.Active = true;
        NbCartes.Text = $"x{Typo.Nombre(infopot.nbCartes)}";
        var auPlus = infopot.dropletsMin < infopot.dropletsMax ? $"-{Typo.Nombre(infopot.dropletsMax)}" : "";
        NbDroplets.Text = $"x{Typo.Nombre(infopot.dropletsMin)}{auPlus}";
        garanties.Vider();
        foreach (var (rarete, nombre) in Garanties(infopot)) garanties.Add(Garantie(rarete, nombre));
        // Without a guaranteed rarity the lower panel is dropped and the frame shrinks from 390 to
        // 150.
        ParentLong.Active = garanties.Children.Count > 0;
        bulle.Cadre.Height = ParentLong.Active ? haut : court;

        // The bubble is anchored above the pot's middle by 40% of its height: 80 for a pot 200
        // high.
        bulle.Position = ToLocal(pot.Centre) + new Vector2(0, pot.Height * 0.4f);

        // On a low screen it rather covers the pot than leaves by the top.
        bulle.Y = Math.Min(bulle.Y, FromScreen(Screen.Size).Y - bulle.Cadre.Y - bulle.Cadre.Height - Theme.Ecart);
        var jeu = (Theme.LargeurPage - largeur) / 2;
        // The inner clamp holds the frame within the page, and the outer one lets it slide at most
        // 248 from its anchor. Were the page 1000 wide, jeu would be 180: an anchor at 300 shifts
        // the frame by -120, and one at 450 asks for -270 but gets -248.
        bulle.Cadre.X = Math.Clamp(Math.Clamp(bulle.X, -jeu, jeu) - bulle.X, 72 - largeur / 2, largeur / 2 - 72);
        bulle.KillTweens();
        bulle.Jaillir(duree: 0.15f);
    }

    public void CloseInfoBulle()
    {
        // The overlay goes at once, so the page takes clicks again while the bubble still shrinks.
        overlayClick.Active = false;
        bulle.KillTweens();
        bulle.Rentrer(0.15f);
    }

    public static Element Garantie(TypeCarte rarete, int nombre)
    {
        // Whatever is neither rare nor legendary is labelled as a mushroom; Garanties yields no
        // other kind.
        var (nom, couleur) = rarete switch
        {
            TypeCarte.RARE => (Textes.FicheRare, Palette.MentionRare),
            TypeCarte.LEGENDARY => (Textes.FicheLegendaire, Palette.MentionLegendaire),
            _ => (Textes.FicheChampi, Palette.MentionChampi),
        };
        var mots = Typo.Blanc($"x{Typo.Nombre(nombre)}<br><size=75%>{Typo.Colorer(nom, couleur)}", Theme.TexteNom).Dans(184, 110).AGauche();
        return Disposition.Zone(272, 130)
            .Avec(Icones.Creer(HelperImagesFruits.GetFondCarte(rarete), 96).A(Align.Left, -8), mots.A(Align.Right));
    }
}
