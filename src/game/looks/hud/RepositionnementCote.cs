using Pellomar.Game.Ui;

namespace Pellomar.Game.Hud;

/// <summary>Fits what surrounds a match to the screen: between the bars of unusual shapes, clear of notches and round corners.</summary>
public sealed class RepositionnementCote : Component
{
    public const float TitleHeight = 108, HandHeight = 318;

    public required Element ZoneTitre { get; init; }

    /// <summary>The panel below, and on it what stands near the edge of the screen and what stands near the field.</summary>
    public required Element FondBas { get; init; }
    public required Element ZoneBasse { get; init; }
    public required Element PodiumStacks { get; init; }

    /// <summary>Lies over the field, from panel to panel.</summary>
    public required Element Contour { get; init; }

    /// <summary>The cards to play; null in a replay.</summary>
    public PlayerHand? Hand { get; init; }

    /// <summary>Room for a notch above the title.</summary>
    public static float TopMargin => AspectUtility.SafeZoneTop is > 0 and var margin ? (margin + 10) * Scale : 0;

    /// <summary>By how much the hand is raised over the lower edge.</summary>
    public static float paddBas => AspectUtility.SafeZoneBottom * 0.5f * Scale;

    /// <summary>The whole panel below.</summary>
    public static float BottomHeight => HandHeight + ExtraHeight + paddBas;

    /// <summary>On tall screens the field stands higher, and the hand with it.</summary>
    private static float ExtraHeight => M3Camera.LowerFloorY - M3Camera.PlateauBasYMin;

    private static float Scale => AspectUtility.ScreenHeight / AspectUtility.ScreenWidth * Canvas.Reference.X / Canvas.Reference.Y;

    /// <summary>A canvas whose content lies in the game's picture, which is 768 wide.</summary>
    public static Canvas CreateFramedCanvas(string name, int order, Element frame)
    {
        var canvas = new Canvas(name, order) { frame, new Framing(frame) };
        canvas.Match = 0;
        Framing.Adjust(frame);
        return canvas;
    }

    /// <summary>
    /// The size of the cards, and how far they reach down into the screen's bottom inset. Over a tall one they are larger.
    /// </summary>
    public static (float Scale, float Descent) GetCardPlacement(float margin) => margin > 40 ? (1.12f, margin * 0.56f) : (1, margin * 0.5f);

    public void OnResolutionChanged()
    {
        ZoneTitre.Y = -TopMargin;
        FondBas.Height = BottomHeight;
        ZoneBasse.Y = paddBas + ExtraHeight * 0.35f;
        PodiumStacks.Y = paddBas + ExtraHeight * 0.7f;
        Contour.FillParent(bottom: BottomHeight, top: TitleHeight + TopMargin);
        Hand?.Fit(GetCardPlacement(paddBas));
    }

    protected override void OnCreate() => OnResolutionChanged();

    private sealed class Framing(Element frame) : Component
    {
        private Vector2 screen = Screen.Size;

        public static void Adjust(Element frame)
        {
            frame.Size = new Vector2(1, AspectUtility.ScreenHeight / AspectUtility.ScreenWidth) * Canvas.Reference.X;
            frame.Scale = new(AspectUtility.ScreenWidth / Screen.Width);
        }

        protected override void OnUpdate()
        {
            if (screen == Screen.Size) return;

            screen = Screen.Size;
            Adjust(frame);
        }
    }
}
