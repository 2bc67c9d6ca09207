/*
 * Finds the clip for a state by its name, and throws for a name it does not know. Plain tricks are
 * static clips, Incantation borrows Cast from the strikes, and Somersault builds a new clip on
 * each call because its signs depend on the direction. A somersault is sampled by TurnSteps in 25
 * keys, 15 degrees apart. X and Y move the root around a point one unit above the ground, so the
 * body turns about its middle and not its feet, and a half sine lifts it further: at 180 degrees X
 * is 0 and Y is 2 + 0.5 = 2.5.
 */
using Pellomar.Game.Fight;
using static Pellomar.Engine.Channel;

namespace Pellomar.Game.Looks;

// Tricks of single fighters.
public static partial class MotionClips
{
    /// <summary>The motion for a state that only some fighters have.</summary>
    public static Clip Special(string state) => state switch
    {
        AnimationStates.JumpForward => Somersault(direction: 1),
        AnimationStates.JumpBack => Somersault(direction: -1),
        AnimationStates.Fart => fart,
        AnimationStates.Transformation => transformation,
        AnimationStates.Plant => crouch,
        AnimationStates.Catch => catching,
        AnimationStates.SecondStrike => sisterShot,
        AnimationStates.Incantation => Cast,
        _ => throw new ArgumentException($"No motion is drawn for '{state}'."),
    };

    /// <summary>All the way round, about the middle of the body.</summary>
    private static Clip Somersault(float direction) => new("", 1)
    {
        { Whole, Turn, [.. TurnSteps(angle => -direction * angle)] },
        { Whole, X, [.. TurnSteps(angle => -direction * MathF.Sin(angle * (MathF.PI / 180)))] },
        { Whole, Y, [.. TurnSteps(static angle => 1 - MathF.Cos(angle * (MathF.PI / 180)) + 0.5f * MathF.Sin(angle * (MathF.PI / 360)))] },
        { UpperBody, ScaleY, (0, 0.85f), (0.15f, 1.08f), (0.5f, 0.88f), (0.85f, 1.05f), (1, 0.9f) },
        { FrontLeg, Turn, (0, 0), (0.3f, 60), (0.7f, 60), (1, 0) },
        { BackLeg, Turn, (0, 0), (0.3f, 50), (0.7f, 50), (1, 0) },
    };

    /// <summary>
    /// Pressure builds until about 0.6 and is let go by 0.7. The body sinks to 0.82 while the whole
    /// fighter trembles by 0.04 to either side, and the cloud shrinks to 0.6. Then the body springs
    /// up to 1.12, the fighter is pushed 0.25 forwards with a small hop, and the cloud puffs out to
    /// 1.5. These tracks share their times, so shifting one alone pulls the push and the puff
    /// apart.
    /// </summary>
    private static readonly Clip fart = new("", 1)
    {
        { UpperBody, Turn, (0, 0), (0.35f, -18), (0.62f, -22), (0.7f, -8), (1, 0) },
        { UpperBody, ScaleY, (0, 1), (0.35f, 0.86f), (0.62f, 0.82f), (0.7f, 1.12f), (1, 1) },
        { UpperBody, ScaleX, (0, 1), (0.35f, 1.1f), (0.62f, 1.14f), (0.7f, 0.94f), (1, 1) },
        { Whole, X, (0.3f, 0), (0.36f, 0.04f), (0.42f, -0.04f), (0.48f, 0.04f), (0.54f, -0.04f), (0.6f, 0), (0.7f, 0.25f), (1, 0) },
        { Whole, Y, (0.62f, 0), (0.72f, 0.2f), (0.84f, 0) },
        { FrontArm, Turn, (0, 0), (0.4f, 45), (1, 0) },
        { BackArm, Turn, (0, 0), (0.4f, -45), (1, 0) },
        { "whole/bust/cloud", ScaleX, (0, 1), (0.6f, 0.6f), (0.7f, 1.5f), (1, 1) },
        { "whole/bust/cloud", ScaleY, (0, 1), (0.6f, 0.6f), (0.7f, 1.5f), (1, 1) },
    };

    /// <summary>Whirls on the spot, faster and faster.</summary>
    private static readonly Clip transformation = new("", 1)
    {
        { Whole, ScaleX, (0, 1), (0.2f, -1), (0.36f, 1), (0.5f, -1), (0.62f, 1), (0.72f, -1), (0.81f, 1), (0.9f, -1.1f), (1, 1) },
        { Whole, Y, (0, 0), (0.8f, 0.35f), (1, 0) },
        { UpperBody, ScaleY, (0, 1), (0.1f, 0.86f), (0.8f, 1.16f), (1, 1) },
    };

    /// <summary>
    /// Width grows as height shrinks, 1.12 against 0.82, so the body seems squeezed and not
    /// smaller; at 0.6 it overshoots to 1.06 before settling. The whole and the legs have no
    /// tracks, so the fighter stays on the spot.
    /// </summary>
    private static readonly Clip crouch = new("", 1)
    {
        { UpperBody, ScaleY, (0, 1), (0.35f, 0.82f), (0.6f, 1.06f), (1, 1) },
        { UpperBody, ScaleX, (0, 1), (0.35f, 1.12f), (0.6f, 0.97f), (1, 1) },
        { FrontArm, Turn, (0, 0), (0.5f, -20), (1, 0) },
    };

    /// <summary>The boomerang comes back harder than it left.</summary>
    private static readonly Clip catching = new("", 1)
    {
        { Whole, X, (0, 0), (0.15f, 0.25f), (0.6f, 0.1f), (1, 0) },
        { UpperBody, Turn, (0, 0), (0.15f, -24), (0.4f, 12), (0.65f, -6), (1, 0) },
        { UpperBody, ScaleY, (0, 1), (0.15f, 0.82f), (0.4f, 1.08f), (0.65f, 0.97f), (1, 1) },
        { FrontArm, Turn, (0, 38), (0.2f, -30), (0.55f, 20), (1, 0) },
        { BackArm, Turn, (0, 0), (0.2f, -50), (1, 0) },
        { BackLeg, Turn, (0, 0), (0.2f, -25), (0.7f, 0) },
    };

    /// <summary>The cherry behind swings out on her stem, and is thrown back by her shot.</summary>
    private static readonly Clip sisterShot = new("", 1)
    {
        { "whole/bust/sister", Turn, (0, 0), (0.3f, -14), (0.5f, 14), (0.65f, -22), (1, 0) },
        { "whole/bust/sister-stem", Turn, (0, 0), (0.3f, -14), (0.5f, 14), (0.65f, -22), (1, 0) },
        { Whole, X, (0.49f, 0), (0.6f, -0.12f), (1, 0) },
    };

    /// <summary>A value for every step of a full turn.</summary>
    private static IEnumerable<(float, float)> TurnSteps(Func<float, float> value) =>
        Enumerable.Range(0, 25).Select(step => (step / 24f, value(step * 15f)));
}
