using static Pellomar.Game.Ui.AspectUtility;

namespace Pellomar.Game.Ui;

/// <summary>Makes its canvas follow the screen: the narrower the screen, the more its width counts.</summary>
public sealed class MyCanvasScaler : Component<Canvas>
{
    private const float MIN_WIDTH_CANVAS = 650;
    private const float wideMatch = 0.9f, narrowMatch = 0.1f, usualMatch = 0.5f;

    private bool forced;
    private float lastAspect;

    /// <summary>The canvas's match on a screen wider than the game.</summary>
    public float matchWidthPillar { get; init; } = wideMatch;

    /// <summary>
    /// The canvas's match on a screen taller than the game. Negative: the game's picture, without its bars, is as high as the layout.
    /// </summary>
    public float matchWidthLetter { get; init; } = narrowMatch;

    /// <summary>
    /// The canvas's match on all other screens. Negative: it slides from that of tall screens to that of wide ones with the screen's shape.
    /// </summary>
    public float matchWidthSTD { get; init; } = usualMatch;

    /// <summary>The size of a canvas with the usual matches when it covers the game's picture, and not the bars beside it.</summary>
    public static Vector2 SizeBetweenBars
    {
        get
        {
            var image = new Vector2(ScreenWidth, ScreenHeight);
            var ratio = image / Canvas.Reference;
            var match = Choose(Screen.Aspect, wideMatch, narrowMatch, usualMatch);
            return image / (MathF.Pow(ratio.X, 1 - match) * MathF.Pow(ratio.Y, match));
        }
    }

    /// <summary>Enlarges a size, keeping its shape, to at least the width that the pages are laid out for.</summary>
    public static Vector2 Widen(Vector2 size) => size * MathF.Max(1, MIN_WIDTH_CANVAS / size.X);

    public void ForceMatchWidth() => SetForced(true);

    public void UnforceMatchWidth() => SetForced(false);

    protected override void OnEnable() => Adjust();

    protected override void OnUpdate()
    {
        if (MathF.Abs(lastAspect - Screen.Aspect) >= 0.01f) Adjust();
    }

    private void SetForced(bool force)
    {
        forced = force;
        Adjust();
    }

    private void Adjust()
    {
        lastAspect = Screen.Aspect;
        var followsPicture = !forced && lastAspect < minAspectRatio && matchWidthLetter < 0;
        Owner.FixedScale = followsPicture ? ScreenHeight / Canvas.Reference.Y : null;
        Owner.Match = forced ? 0 : Choose(lastAspect, matchWidthPillar, matchWidthLetter, matchWidthSTD);
    }

    private static float Choose(float aspect, float wide, float narrow, float usual) => aspect switch
    {
        > maxAspectRatio => wide,
        < minAspectRatio => narrow,
        _ when usual >= 0 => usual,
        _ => float.Lerp(narrow, wide, (aspect - minAspectRatio) / (maxAspectRatio - minAspectRatio)),
    };
}
