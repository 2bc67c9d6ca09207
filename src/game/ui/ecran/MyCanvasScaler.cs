using static Pellomar.Game.Ui.AspectUtility;

namespace Pellomar.Game.Ui;

/// <summary>Makes its canvas follow the screen: the narrower the screen, the more its width counts.</summary>
public sealed class MyCanvasScaler : Component<Canvas>
{
    private const float MIN_WIDTH_CANVAS = 650;
    private const float matchLarge = 0.9f, matchEtroit = 0.1f, matchCourant = 0.5f;

    private bool forced;
    private float lastAspect;

    /// <summary>The canvas's match on a screen wider than the game.</summary>
    public float matchWidthPillar { get; init; } = matchLarge;

    /// <summary>On one taller than the game. Negative: the game's picture, without its bars, is as high as the layout.</summary>
    public float matchWidthLetter { get; init; } = matchEtroit;

    /// <summary>On all others. Negative: it slides from the one to the other with the screen's shape.</summary>
    public float matchWidthSTD { get; init; } = matchCourant;

    /// <summary>The size of such a canvas when it covers the game's picture, and not the bars beside it.</summary>
    public static Vector2 TailleEntreLesBandes
    {
        get
        {
            var image = new Vector2(ScreenWidth, ScreenHeight);
            var part = image / Canvas.Reference;
            var match = Choisir(Screen.Aspect, matchLarge, matchEtroit, matchCourant);
            return image / (MathF.Pow(part.X, 1 - match) * MathF.Pow(part.Y, match));
        }
    }

    /// <summary>The same shape, never narrower than the pages are laid out for.</summary>
    public static Vector2 Elargie(Vector2 taille) => taille * MathF.Max(1, MIN_WIDTH_CANVAS / taille.X);

    public void ForceMatchWidth() => Forcer(true);

    public void UnforceMatchWidth() => Forcer(false);

    protected override void OnEnable() => Ajuster();

    protected override void OnUpdate()
    {
        if (MathF.Abs(lastAspect - Screen.Aspect) >= 0.01f) Ajuster();
    }

    private void Forcer(bool force)
    {
        forced = force;
        Ajuster();
    }

    private void Ajuster()
    {
        lastAspect = Screen.Aspect;
        var selonLImage = !forced && lastAspect < minAspectRatio && matchWidthLetter < 0;
        Owner.FixedScale = selonLImage ? ScreenHeight / Canvas.Reference.Y : null;
        Owner.Match = forced ? 0 : Choisir(lastAspect, matchWidthPillar, matchWidthLetter, matchWidthSTD);
    }

    private static float Choisir(float aspect, float large, float etroit, float courant) => aspect switch
    {
        > maxAspectRatio => large,
        < minAspectRatio => etroit,
        _ when courant >= 0 => courant,
        _ => float.Lerp(etroit, large, (aspect - minAspectRatio) / (maxAspectRatio - minAspectRatio)),
    };
}
