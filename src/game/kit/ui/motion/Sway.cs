namespace Pellomar.Game.Ui;

/// <summary>Sways for ever around the place where it was created: clouds, islands, whoever breathes.</summary>
public sealed class Sway : Component
{
    private Vector2 place, size;
    private float angle;

    public float Period { get; init; } = 4;

    /// <summary>Where in the sway it begins, from 0 to 1.</summary>
    public float Phase { get; init; }

    public Vector2 Travel { get; init; }

    /// <summary>Degrees to either side.</summary>
    public float Angle { get; init; }

    /// <summary>How much it swells, as a share of its size.</summary>
    public Vector2 Stretch { get; init; }

    protected override void OnCreate()
    {
        place = Owner.Position;
        size = Owner.Scale;
        angle = Owner.Rotation;
    }

    protected override void OnEnable() => OnUpdate();

    protected override void OnUpdate()
    {
        var swing = MathF.Sin((Time.Now / Period + Phase) * MathF.Tau);
        if (Travel != default) Owner.Position = place + Travel * swing;
        if (Angle != 0) Owner.Rotation = angle + Angle * swing;
        if (Stretch != default) Owner.Scale = size * (Vector2.One + Stretch * swing);
    }
}
