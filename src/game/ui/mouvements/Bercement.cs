namespace Pellomar.Game.Ui;

/// <summary>Sways for ever around the place where it was created: clouds, islands, whoever breathes.</summary>
public sealed class Bercement : Component
{
    private Vector2 place, taille;
    private float angle;

    public float Periode { get; init; } = 4;

    /// <summary>Where in the sway it begins, from 0 to 1.</summary>
    public float Depart { get; init; }

    public Vector2 Trajet { get; init; }

    /// <summary>Degrees to either side.</summary>
    public float Angle { get; init; }

    /// <summary>How much it swells, as a share of its size.</summary>
    public Vector2 Souffle { get; init; }

    protected override void OnCreate()
    {
        place = Owner.Position;
        taille = Owner.Scale;
        angle = Owner.Rotation;
    }

    protected override void OnEnable() => OnUpdate();

    protected override void OnUpdate()
    {
        var elan = MathF.Sin((Time.Now / Periode + Depart) * MathF.Tau);
        if (Trajet != default) Owner.Position = place + Trajet * elan;
        if (Angle != 0) Owner.Rotation = angle + Angle * elan;
        if (Souffle != default) Owner.Scale = taille * (Vector2.One + Souffle * elan);
    }
}
