using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>Fits what surrounds a match to the screen: between the bars of unusual shapes, clear of notches and round corners.</summary>
public sealed class RepositionnementCote : Component
{
    public const float HauteurTitre = 108, HauteurMain = 318;

    public required Element ZoneTitre { get; init; }

    /// <summary>The panel below, and on it what stands near the edge of the screen and what stands near the field.</summary>
    public required Element FondBas { get; init; }
    public required Element ZoneBasse { get; init; }
    public required Element PodiumStacks { get; init; }

    /// <summary>Lies over the field, from panel to panel.</summary>
    public required Element Contour { get; init; }

    /// <summary>None in a replay.</summary>
    public MainDuJoueur? Main { get; init; }

    /// <summary>Room for a notch above the title.</summary>
    public static float MargeHaut => AspectUtility.SafeZoneTop is > 0 and var marge ? (marge + 10) * Echelle : 0;

    /// <summary>By how much the hand is raised over the lower edge.</summary>
    public static float paddBas => AspectUtility.SafeZoneBottom * 0.5f * Echelle;

    /// <summary>The whole panel below.</summary>
    public static float HauteurBas => HauteurMain + Plus + paddBas;

    /// <summary>On tall screens the field stands higher, and the hand with it.</summary>
    private static float Plus => M3Camera.PlateauBas - M3Camera.PlateauBasYMin;

    private static float Echelle => AspectUtility.ScreenHeight / AspectUtility.ScreenWidth * Canvas.Reference.X / Canvas.Reference.Y;

    /// <summary>A canvas whose content lies in the game's picture, which is 768 wide.</summary>
    public static Canvas Encadrer(string nom, int order, Element cadre)
    {
        var canvas = new Canvas(nom, order) { cadre, new Cadrage(cadre) };
        canvas.Match = 0;
        Cadrage.Ajuster(cadre);
        return canvas;
    }

    /// <summary>Over a tall inset the cards are larger, and reach down into it.</summary>
    public static (float Taille, float Descente) Cartes(float marge) => marge > 40 ? (1.12f, marge * 0.56f) : (1, marge * 0.5f);

    public void OnResolutionChanged()
    {
        ZoneTitre.Y = -MargeHaut;
        FondBas.Height = HauteurBas;
        ZoneBasse.Y = paddBas + Plus * 0.35f;
        PodiumStacks.Y = paddBas + Plus * 0.7f;
        Contour.FillParent(bottom: HauteurBas, top: HauteurTitre + MargeHaut);
        Main?.Poser(Cartes(paddBas));
    }

    protected override void OnCreate() => OnResolutionChanged();

    private sealed class Cadrage(Element cadre) : Component
    {
        private Vector2 ecran = Screen.Size;

        public static void Ajuster(Element cadre)
        {
            cadre.Size = new Vector2(1, AspectUtility.ScreenHeight / AspectUtility.ScreenWidth) * Canvas.Reference.X;
            cadre.Scale = new(AspectUtility.ScreenWidth / Screen.Width);
        }

        protected override void OnUpdate()
        {
            if (ecran == Screen.Size) return;

            ecran = Screen.Size;
            Ajuster(cadre);
        }
    }
}
