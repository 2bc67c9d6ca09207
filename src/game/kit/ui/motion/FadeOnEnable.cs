namespace Pellomar.Game.Ui;

/// <summary>Its branch fades in from nothing each time that it appears.</summary>
public sealed class FadeOnEnable : Component
{
    private Motion? fade;

    public float Duration { get; set; } = 5;

    public float Delay { get; set; } = 0.2f;

    /// <summary>For a sign that an answer is awaited. It appears late: most answers come at once, and it would only flicker.</summary>
    public static FadeOnEnable AfterAMoment() => new() { Duration = 0.25f, Delay = 0.15f };

    protected override void OnCreate() => Owner.Look.Alpha = 0;

    protected override void OnEnable() => fade = Owner.FadeAllTo(1, Duration, Ease.OutQuad).After(Delay);

    protected override void OnDisable()
    {
        fade?.Kill();
        Owner.Look.Alpha = 0;
    }
}
