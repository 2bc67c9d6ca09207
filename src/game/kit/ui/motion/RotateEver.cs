namespace Pellomar.Game.Ui;

/// <summary>Turns its object about all three axes.</summary>
public sealed class RotateEver : Component
{
    /// <summary>Degrees a second.</summary>
    public Vector3 AxeRotation { get; set; }

    protected override void OnUpdate() => Owner.Angles += AxeRotation * Time.Delta;
}
