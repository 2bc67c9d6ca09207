namespace Pellomar.Game.Ui;

/// <summary>Its branch fades in from nothing each time that it appears.</summary>
public sealed class FadeOnEnable : Component
{
    private Motion? fondu;

    public float Duration { get; set; } = 5;

    public float Delay { get; set; } = 0.2f;

    protected override void OnCreate() => Owner.Look.Alpha = 0;

    protected override void OnEnable() => fondu = Owner.FadeAllTo(1, Duration, Ease.OutQuad).After(Delay);

    protected override void OnDisable()
    {
        fondu?.Kill();
        Owner.Look.Alpha = 0;
    }
}
