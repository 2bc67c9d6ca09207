namespace Pellomar.Game.Home;

/// <summary>The measures of the home, in its pixels: those of a screen 1080 wide. No home is narrower, nor lower than 1640.</summary>
public static class Theme
{
    /// <summary>Pixels in one unit of the home's canvas, and in one unit of the world, which is a hundred of those.</summary>
    public const float Unite = 1080f / MenuViewSprite.MIN_WIDTH_CANVAS, UniteMonde = 100 * Unite;

    public const float Marge = 32, Ecart = 16, GrandEcart = 32;

    /// <summary>What a page has between its margins on the narrowest screen.</summary>
    public const float LargeurPage = 1016;

    public const float LargeurFiche = 1000, LargeurContenu = 896;

    /// <summary>A sheet with more in it shrinks on the lowest screens.</summary>
    public const float HauteurContenuMax = 1340;

    public const float HauteurEnTete = 229, HauteurEnTeteReduit = 121, HauteurBarre = 170;
    public const float HauteurBouton = 96, HauteurGrandBouton = 140, HauteurOnglet = 92, HauteurLigne = 116, PasDeLigne = 125;
    public const float HauteurCompteur = 64, HauteurJauge = 44;
    public const float CarteDuDeck = 206, CarteDeFiche = 156;

    public const float TexteJouer = 80, TexteTitre = 56, TexteSection = 48, TexteBouton = 40, TexteNom = 38, TexteCorps = 34;
    public const float TexteLegende = 28;

    /// <summary>Where shrinking ends: only for a word that would otherwise be cut.</summary>
    public const float TexteMin = 22;
}
