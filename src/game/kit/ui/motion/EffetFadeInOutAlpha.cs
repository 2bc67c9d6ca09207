namespace Pellomar.Game.Ui;

/// <summary>Fades to and fro for as long as it is there.</summary>
public sealed class EffetFadeInOutAlpha : Component<Visual>
{
    public float In { get; set; } = 1;

    public float Out { get; set; }

    /// <summary>Seconds for one way.</summary>
    public float Duration { get; set; } = 1;

    protected override void OnEnable() => Fade(fadesIn: true);

    protected override void OnDisable() => Owner.KillTweens();

    private void Fade(bool fadesIn)
    {
        Owner.KillTweens();
        Owner.FadeTo(fadesIn ? In : Out, Duration, Ease.OutQuad).Then(() => Fade(!fadesIn));
    }
}
