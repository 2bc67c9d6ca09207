namespace Pellomar.Engine;

/// <summary>Room along the four sides of an element.</summary>
public readonly record struct Edges(float Left, float Bottom, float Right, float Top)
{
    public static implicit operator Edges(float all) => new(all, all, all, all);
}
