namespace Pellomar.Game.Ui;

/// <summary>Makes its canvas follow the screen: the narrower the screen, the more its width counts.</summary>
public sealed class MyCanvasScaler : Component<Canvas>
{
    private bool forced;
    private float lastAspect;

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
        Owner.Match = forced ? 0 : lastAspect switch
        {
            > 0.8f => 0.9f,
            < 0.41f => 0.1f,
            _ => 0.5f,
        };
    }
}
