namespace Pellomar.Game.Ui;

/// <summary>Makes its canvas follow the screen: the narrower the screen, the more its width counts.</summary>
public sealed class MyCanvasScaler : Component<Canvas>
{
    private const float MIN_WIDTH_CANVAS = 650;

    private bool forced;
    private float lastAspect;

    /// <summary>The size of such a canvas when it covers the game's picture, and not the bars beside it.</summary>
    public static Vector2 TailleEntreLesBandes
    {
        get
        {
            var image = new Vector2(AspectUtility.ScreenWidth, AspectUtility.ScreenHeight);
            var part = image / Canvas.Reference;
            var match = Match(Screen.Aspect);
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
        Owner.Match = forced ? 0 : Match(lastAspect);
    }

    private static float Match(float aspect) => aspect switch
    {
        > AspectUtility.maxAspectRatio => 0.9f,
        < AspectUtility.minAspectRatio => 0.1f,
        _ => 0.5f,
    };
}
