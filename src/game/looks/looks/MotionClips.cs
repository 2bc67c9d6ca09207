/*
 * Holds the clips for standing, walking and flying, and the part names and the Beat helper that go
 * with them. Keys are fractions of one round, and tracks end on the value they began with, so
 * rounds join without a jump. In the walks the legs swing in opposition, and the body is lowest at
 * 0 and 0.5, when the feet change over. A negative Turn of the body leans it forwards, and a
 * positive Turn of a leg brings its foot forwards; new clips have to keep to these signs.
 */
using static Pellomar.Engine.Channel;

namespace Pellomar.Game.Looks;

/// <summary>
/// How fighters move: standing, walking, blows and moods. Only pictures: lengths and the moments that the
/// rules wait for belong to the fighter's own clips. A blow lands halfway.
/// </summary>
public static partial class MotionClips
{
    /// <summary>
    /// Paths to the parts of a fighter. The legs hang directly under the whole and not under the
    /// bust, so bending or stretching the upper body leaves the feet where they are.
    /// </summary>
    private const string Whole = "whole", FrontLeg = "whole/leg-front", BackLeg = "whole/leg-back";
    private const string UpperBody = "whole/bust", FrontArm = "whole/bust/arm-front", BackArm = "whole/bust/arm-back";

    /// <summary>
    /// One breath a round: the body grows to 1.045 in height and narrows to 0.98. The arms begin at
    /// 3 degrees and not at 0, so that they swing through their rest position.
    /// </summary>
    public static readonly Clip Breath = new("", 1)
    {
        { UpperBody, ScaleY, (0, 1), (0.5f, 1.045f), (1, 1) },
        { UpperBody, ScaleX, (0, 1), (0.5f, 0.98f), (1, 1) },
        { FrontArm, Turn, (0, -3), (0.5f, 5), (1, -3) },
        { BackArm, Turn, (0, 3), (0.5f, -5), (1, 3) },
        { "whole/bust/cape", Turn, (0, 0), (0.5f, 6), (1, 0) },
        { "whole/bust/tail", Turn, (0, -8), (0.5f, 8), (1, -8) },
        { "whole/bust/wing-front", Turn, (0, 0), (0.5f, 10), (1, 0) },
        { "whole/bust/wing-back", Turn, (0, 0), (0.5f, -10), (1, 0) },
    };

    /// <summary>
    /// The body leans over and back once a round but stretches twice, at 0.25 and 0.75, when it
    /// passes through the upright.
    /// </summary>
    public static readonly Clip Sway = new("", 1)
    {
        { UpperBody, Turn, (0, -2), (0.5f, 2), (1, -2) },
        { UpperBody, ScaleY, (0, 1), (0.25f, 1.03f), (0.5f, 1), (0.75f, 1.03f), (1, 1) },
        { FrontArm, Turn, (0, -5), (0.5f, 6), (1, -5) },
        { BackArm, Turn, (0, 6), (0.5f, -5), (1, 6) },
    };

    // Two steps a round. The foot in the air comes forwards, the other one stands and slides back; the body is low when both touch the
    // ground.
    public static readonly Clip Walk = new("", 1)
    {
        { FrontLeg, Turn, (0, 30), (0.5f, -30), (1, 30) },
        { BackLeg, Turn, (0, -30), (0.5f, 30), (1, -30) },
        { FrontLeg, Y, (0.5f, 0), (0.75f, 0.09f), (1, 0) },
        { BackLeg, Y, (0, 0), (0.25f, 0.09f), (0.5f, 0) },
        { Whole, Y, (0, 0), (0.08f, 0.05f), (0.25f, 0.11f), (0.42f, 0.05f), (0.5f, 0), (0.58f, 0.05f), (0.75f, 0.11f), (0.92f, 0.05f),
            (1, 0) },
        { UpperBody, ScaleY, (0, 0.92f), (0.25f, 1.05f), (0.5f, 0.92f), (0.75f, 1.05f), (1, 0.92f) },
        { UpperBody, ScaleX, (0, 1.06f), (0.25f, 0.97f), (0.5f, 1.06f), (0.75f, 0.97f), (1, 1.06f) },
        { UpperBody, Turn, (0, -8), (0.5f, -1), (1, -8) },
        { FrontArm, Turn, (0, -22), (0.5f, 20), (1, -22) },
        { BackArm, Turn, (0, -20), (0.5f, 22), (1, -20) },
        { "whole/bust/cape", Turn, (0, -8), (0.25f, 4), (0.5f, -8), (0.75f, 4), (1, -8) },
        { "whole/bust/tail", Turn, (0, -12), (0.5f, 12), (1, -12) },
        { "whole/bust/wing-front", Turn, (0, 0), (0.25f, 16), (0.5f, 0), (0.75f, 16), (1, 0) },
        { "whole/bust/wing-back", Turn, (0, 0), (0.25f, -16), (0.5f, 0), (0.75f, -16), (1, 0) },
        { "shadow", ScaleX, (0, 1.05f), (0.25f, 0.85f), (0.5f, 1.05f), (0.75f, 0.85f), (1, 1.05f) },
    };

    // Little ones hop from foot to foot.
    public static readonly Clip Trot = new("", 1)
    {
        { FrontLeg, Turn, (0, 35), (0.5f, -35), (1, 35) },
        { BackLeg, Turn, (0, -35), (0.5f, 35), (1, -35) },
        { Whole, Y, (0, 0), (0.08f, 0.11f), (0.25f, 0.24f), (0.42f, 0.11f), (0.5f, 0), (0.58f, 0.11f), (0.75f, 0.24f), (0.92f, 0.11f),
            (1, 0) },
        { Whole, Turn, (0, 0), (0.25f, 9), (0.5f, 0), (0.75f, -9), (1, 0) },
        { UpperBody, ScaleY, (0, 0.84f), (0.25f, 1.08f), (0.5f, 0.84f), (0.75f, 1.08f), (1, 0.84f) },
        { UpperBody, ScaleX, (0, 1.12f), (0.25f, 0.95f), (0.5f, 1.12f), (0.75f, 0.95f), (1, 1.12f) },
        { FrontArm, Turn, (0, -10), (0.25f, 40), (0.5f, -10), (0.75f, 40), (1, -10) },
        { BackArm, Turn, (0, 10), (0.25f, -40), (0.5f, 10), (0.75f, -40), (1, 10) },
        { "shadow", ScaleX, (0, 1.05f), (0.25f, 0.7f), (0.5f, 1.05f), (0.75f, 0.7f), (1, 1.05f) },
    };

    // Big ones throw their weight from side to side; the ground feels it.
    public static readonly Clip Waddle = new("", 1)
    {
        { FrontLeg, Turn, (0, 26), (0.5f, -26), (1, 26) },
        { BackLeg, Turn, (0, -26), (0.5f, 26), (1, -26) },
        { FrontLeg, Y, (0.5f, 0), (0.78f, 0.13f), (1, 0) },
        { BackLeg, Y, (0, 0), (0.28f, 0.13f), (0.5f, 0) },
        { Whole, Y, (0, 0), (0.28f, 0.06f), (0.5f, 0), (0.78f, 0.06f), (1, 0) },
        { UpperBody, Turn, (0, -3), (0.25f, -9), (0.5f, -3), (0.75f, 6), (1, -3) },
        { UpperBody, X, (0, 0), (0.25f, 0.04f), (0.5f, 0), (0.75f, -0.04f), (1, 0) },
        { UpperBody, ScaleY, (0, 0.9f), (0.12f, 0.97f), (0.28f, 1.03f), (0.5f, 0.9f), (0.62f, 0.97f), (0.78f, 1.03f), (1, 0.9f) },
        { UpperBody, ScaleX, (0, 1.07f), (0.28f, 0.98f), (0.5f, 1.07f), (0.78f, 0.98f), (1, 1.07f) },
        { FrontArm, Turn, (0, -16), (0.5f, 18), (1, -16) },
        { BackArm, Turn, (0, -18), (0.5f, 16), (1, -18) },
        { "whole/bust/tail", Turn, (0, -14), (0.5f, 14), (1, -14) },
    };

    /// <summary>
    /// Has to stay declared above Flight and Hanging. Static fields are initialised in the order of
    /// their text, and both of those read Wings while they are being built; further down, it would
    /// still be null. It also turns the legs, which matters to every clip that takes it in.
    /// </summary>
    public static readonly Clip Wings = new("", 1)
    {
        { "whole/bust/wing-front", Turn, Beat(3, -12, 32) },
        { "whole/bust/wing-front", ScaleY, Beat(3, 0.9f, 1.08f) },
        { "whole/bust/wing-back", Turn, Beat(3, 12, -32) },
        { "whole/bust/propeller", ScaleX, Beat(5, 1, 0.3f) },
        { FrontLeg, Turn, (0, -6), (0.5f, 10), (1, -6) },
        { BackLeg, Turn, (0, 8), (0.5f, -8), (1, 8) },
    };

    /// <summary>
    /// Takes in the tracks of Wings first and adds the floating. The shadow is smallest at 0.5,
    /// when the fighter is highest at 0.09. The cape beats twice a round, against three times for
    /// the wings.
    /// </summary>
    public static readonly Clip Flight = new("", 1)
    {
        Wings,
        { Whole, Y, (0, -0.07f), (0.5f, 0.09f), (1, -0.07f) },
        { UpperBody, Turn, (0, -5), (0.5f, -1), (1, -5) },
        { UpperBody, ScaleY, (0, 1.03f), (0.5f, 0.98f), (1, 1.03f) },
        { FrontArm, Turn, (0, -6), (0.5f, 10), (1, -6) },
        { BackArm, Turn, (0, 6), (0.5f, -10), (1, 6) },
        { "whole/bust/cape", Turn, Beat(2, -7, 9) },
        { "whole/bust/tail", Turn, (0, -14), (0.5f, 14), (1, -14) },
        { "shadow", ScaleX, (0, 1), (0.5f, 0.88f), (1, 1) },
    };

    /// <summary>
    /// Unlike in Flight, the whole swings and not just the upper body, so the legs go along with
    /// it.
    /// </summary>
    public static readonly Clip Hanging = new("", 1)
    {
        Wings,
        { Whole, Y, (0, -0.06f), (0.5f, 0.08f), (1, -0.06f) },
        { Whole, Turn, (0, -5), (0.5f, 4), (1, -5) },
        { FrontArm, Turn, (0, -4), (0.5f, 8), (1, -4) },
        { "shadow", ScaleX, (0, 1), (0.5f, 0.88f), (1, 1) },
    };

    /// <summary>
    /// Gives 2 * times + 1 evenly spaced keys, even ones at rest and odd ones at the extreme, so
    /// the row starts and ends at rest and can repeat. Beat(2, -7, 9) yields -7 at 0, 9 at 0.25, -7
    /// at 0.5, 9 at 0.75 and -7 at 1. The 2f keeps the division from being cut to whole numbers. At
    /// least one beat is needed, since zero would divide 0 by 0 and give a time that is not a
    /// number.
    /// </summary>
    internal static (float, float)[] Beat(int times, float rest, float extreme) =>
        [.. Enumerable.Range(0, 2 * times + 1).Select(i => (i / (2f * times), i % 2 == 0 ? rest : extreme))];
}
