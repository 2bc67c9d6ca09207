/*
 * Makes the pictures of what a pack holds, and keeps no state. Gems, flowers, pots and the extra
 * card all end in Creer, which gives them the same zone of 200 by 290 and so lets them stand in a
 * row; Carte alone takes its size from its caller.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Shop;

/// <summary>One of the things in a pack: a picture over its amount.</summary>
public static class Lot
{
    private const float largeur = 200, hauteur = 290;

    /// <summary>
    /// The pack itself says which heap to show; the picture does not follow from the amount. A
    /// number outside 1 to 6 gives an empty picture name.
    /// </summary>
    public static Element Gemmes(ModelOffreGems pack) => Tas(HomeBoutiqueSprite.helperGems(pack.carte_gem_aff), Mots.Gemmes(pack.gems));

    public static Element Fleurs(ModelOffreGems pack) =>
        Tas(HomeBoutiqueSprite.helperDroplets(pack.carte_fleur_aff), Mots.Fleurs(pack.droplets));

    public static Element Pot(TypePot type, string legende) => Creer(new Pot_Visu(240).ActivePot(type), legende);

    /// <summary>A card in its light: gold for a legendary one.</summary>
    public static Element Carte(int numero, int copies, float large)
    {
        var face = new FaceDeCarte(large) { AvecCout = false, AvecNiveau = false }.Montrer(numero, isChampi: false);
        // Read after Montrer, which gives the face its card. If there is no card, the comparison
        // is false and the light is the ordinary one.
        var lumiere = face.Carte?.typeCarte == TypeCarte.LEGENDARY ? Palette.Soleil : Palette.Glace;
        face.Legende = Mots.Fois(copies);
        return Disposition.Zone(large, face.Height).Avec(Cadres.Halo(large * 2, lumiere), face);
    }

    public static Element CarteEnPlus(ModelOffreGems pack)
    {
        var carte = Carte(pack.carte_id, pack.carte_quant, Theme.CarteDeFiche);
        // The caption is left empty because the red label takes its place at the bottom.
        return Creer(carte, "").Avec(Etiquette.Rouge(Textes.Nouveau, largeur).A(Align.Bottom, 0, 2));
    }

    private static Element Tas(string image, string legende) => Creer(Icones.Creer(image, 220), legende);

    private static Element Creer(Element image, string legende) => Disposition.Zone(largeur, hauteur).Avec(
        image.CentreSur(Align.Center, 0, 14),
        Typo.Blanc(legende, Theme.TexteBouton).SurUneLigne(largeur).A(Align.Bottom));
}
