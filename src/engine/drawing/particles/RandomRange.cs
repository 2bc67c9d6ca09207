namespace Pellomar.Engine;

/// <summary>Bounds of a random value; one number where nothing is random: <c>Speed = (2, 4)</c>, <c>Life = 0.5f</c>.</summary>
public readonly record struct RandomRange(float From, float To)
{
    public static implicit operator RandomRange(float value) => new(value, value);

    public static implicit operator RandomRange((float From, float To) bounds) => new(bounds.From, bounds.To);

    public float At(float share) => From + (To - From) * share;
}
