using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>Fits what surrounds a match to the screen: between the bars of unusual shapes, clear of notches and round corners.</summary>
public static class RepositionnementCote
{
    /// <summary>Room for a notch above the title.</summary>
    public static float MargeHaut => AspectUtility.SafeZoneTop is > 0 and var marge ? (marge + 10) * Echelle : 0;

    /// <summary>By how much the hand is raised over the lower edge.</summary>
    public static float paddBas => AspectUtility.SafeZoneBottom * 0.5f * Echelle;

    private static float Echelle => AspectUtility.ScreenHeight / AspectUtility.ScreenWidth * Canvas.Reference.X / Canvas.Reference.Y;

    /// <summary>A canvas whose content lies in the game's picture, which is 768 wide.</summary>
    public static Canvas Encadrer(string nom, int order, Element cadre)
    {
        var canvas = new Canvas(nom, order) { cadre };
        canvas.Match = 0;
        cadre.Size = new Vector2(1, AspectUtility.ScreenHeight / AspectUtility.ScreenWidth) * Canvas.Reference.X;
        cadre.Scale = new(AspectUtility.ScreenWidth / Screen.Width);
        return canvas;
    }
}
