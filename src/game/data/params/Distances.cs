namespace Pellomar.Game.Params;

public static class Distances
{
    private const float perLaneUnit = 140;

    /// <summary>A reach as the rules give it, in lane units.</summary>
    public static float ToDist(this float range) => range / perLaneUnit;

    /// <inheritdoc cref="ToDist(float)"/>
    public static float ToDist(this int range) => range / perLaneUnit;
}
