namespace Pellomar.Game.Params;

public static class Distances
{
    private const float parUniteDeVoie = 140;

    /// <summary>A reach as the rules give it, in lane units.</summary>
    public static float ToDist(this float portee) => portee / parUniteDeVoie;

    /// <inheritdoc cref="ToDist(float)"/>
    public static float ToDist(this int portee) => portee / parUniteDeVoie;
}
