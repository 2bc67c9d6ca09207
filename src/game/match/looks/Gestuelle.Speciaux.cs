/*
 * Chooses the clip of a special trick by number and holds clips keyed from 0 to 1. Special returns
 * the shared instance itself, with no name or length applied to it. For the somersault, Tours
 * samples 25 angles from 0 to 360, and the X and Y tracks make up for turning about the pivot: at
 * step 12, which is 180 degrees, Y is 1 + 1 + 0.5 = 2.5, twice the height of the middle plus a
 * hop.
 */
using static Pellomar.Engine.Channel;

namespace Pellomar.Game.Match.Looks;

// Tricks of single fighters.
public static partial class Gestuelle
{
    /// <summary>
    /// An unlisted number is no error: 33 gets sort, and so does 0.
    /// </summary>
    public static Clip Special(int num) => num switch
    {
        34 or 35 => salto,
        62 or 63 => prout,
        60 or 65 or 67 => transformation,
        32 => accroupi,
        _ => sort,
    };

    /// <summary>All the way round, about the middle of the body.</summary>
    private static readonly Clip salto = new("", 1)
    {
        { Tout, Turn, [.. Tours(static angle => -angle)] },
        { Tout, X, [.. Tours(static angle => -MathF.Sin(angle * (MathF.PI / 180)))] },
        { Tout, Y, [.. Tours(static angle => 1 - MathF.Cos(angle * (MathF.PI / 180)) + 0.5f * MathF.Sin(angle * (MathF.PI / 360)))] },
        { Buste, ScaleY, (0, 0.85f), (0.15f, 1.08f), (0.5f, 0.88f), (0.85f, 1.05f), (1, 0.9f) },
        { JambeAvant, Turn, (0, 0), (0.3f, 60), (0.7f, 60), (1, 0) },
        { JambeArriere, Turn, (0, 0), (0.3f, 50), (0.7f, 50), (1, 0) },
    };

    /// <summary>
    /// Pressure builds until 0.62, with a tremble of 0.04 to either side, and is let go at 0.7,
    /// when body, cloud and sideways push all peak. Move those keys together, or the burst falls
    /// apart.
    /// </summary>
    private static readonly Clip prout = new("", 1)
    {
        { Buste, Turn, (0, 0), (0.35f, -18), (0.62f, -22), (0.7f, -8), (1, 0) },
        { Buste, ScaleY, (0, 1), (0.35f, 0.86f), (0.62f, 0.82f), (0.7f, 1.12f), (1, 1) },
        { Buste, ScaleX, (0, 1), (0.35f, 1.1f), (0.62f, 1.14f), (0.7f, 0.94f), (1, 1) },
        { Tout, X, (0.3f, 0), (0.36f, 0.04f), (0.42f, -0.04f), (0.48f, 0.04f), (0.54f, -0.04f), (0.6f, 0), (0.7f, 0.25f), (1, 0) },
        { Tout, Y, (0.62f, 0), (0.72f, 0.2f), (0.84f, 0) },
        { BrasAvant, Turn, (0, 0), (0.4f, 45), (1, 0) },
        { BrasArriere, Turn, (0, 0), (0.4f, -45), (1, 0) },
        { "tout/buste/nuage", ScaleX, (0, 1), (0.6f, 0.6f), (0.7f, 1.5f), (1, 1) },
        { "tout/buste/nuage", ScaleY, (0, 1), (0.6f, 0.6f), (0.7f, 1.5f), (1, 1) },
    };

    /// <summary>Whirls on the spot, faster and faster.</summary>
    private static readonly Clip transformation = new("", 1)
    {
        { Tout, ScaleX, (0, 1), (0.2f, -1), (0.36f, 1), (0.5f, -1), (0.62f, 1), (0.72f, -1), (0.81f, 1), (0.9f, -1.1f), (1, 1) },
        { Tout, Y, (0, 0), (0.8f, 0.35f), (1, 0) },
        { Buste, ScaleY, (0, 1), (0.1f, 0.86f), (0.8f, 1.16f), (1, 1) },
    };

    /// <summary>
    /// Wider while lower, then a small overshoot the other way at 0.6. Nothing moves Tout, so the
    /// fighter keeps its place.
    /// </summary>
    private static readonly Clip accroupi = new("", 1)
    {
        { Buste, ScaleY, (0, 1), (0.35f, 0.82f), (0.6f, 1.06f), (1, 1) },
        { Buste, ScaleX, (0, 1), (0.35f, 1.12f), (0.6f, 0.97f), (1, 1) },
        { BrasAvant, Turn, (0, 0), (0.5f, -20), (1, 0) },
    };

    /// <summary>A value for every step of a full turn.</summary>
    private static IEnumerable<(float, float)> Tours(Func<float, float> valeur) =>
        Enumerable.Range(0, 25).Select(pas => (pas / 24f, valeur(pas * 15f)));
}
