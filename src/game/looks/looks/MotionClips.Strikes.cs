/*
 * Holds the clips for blows, shots and spells, with keys as fractions of the motion from 0 to 1.
 * Each track begins and ends at rest, 0 for Turn, X and Y and 1 for scales, so nothing stays bent
 * or stretched afterwards. Close blows put their main thrust at 0.5, where the hit lands. Bow and
 * Shoot hold their tension up to 0.49 and recoil just after it, while the arm in Throw is still
 * swinging through at 0.5. Moving keys across the middle therefore separates the picture from the
 * hit.
 */
using static Pellomar.Engine.Channel;

namespace Pellomar.Game.Looks;

// Every blow gathers itself first, is furthest out at the middle, and comes back slowly.
public static partial class MotionClips
{
    /// <summary>
    /// The fighter draws back to -0.16 and then covers 0.66 in a fifth of the clip, from 0.3 to
    /// 0.5. The front arm adds its own shift of 0.12 and a stretch of 1.3, so the fist gets further
    /// than the body. At 0.66 the fighter is still 0.4 out, which lets the blow be seen before the
    /// slow return.
    /// </summary>
    public static readonly Clip Punch = new("", 1)
    {
        { Whole, X, (0, 0), (0.3f, -0.16f), (0.5f, 0.5f), (0.66f, 0.4f), (1, 0) },
        { UpperBody, Turn, (0, 0), (0.3f, 14), (0.5f, -17), (0.68f, -11), (1, 0) },
        { UpperBody, ScaleX, (0, 1), (0.3f, 0.93f), (0.5f, 1.1f), (0.7f, 1), (1, 1) },
        { UpperBody, ScaleY, (0, 1), (0.3f, 1.05f), (0.5f, 0.93f), (0.7f, 1), (1, 1) },
        { FrontArm, X, (0, 0), (0.3f, -0.2f), (0.5f, 0.12f), (0.66f, 0.08f), (1, 0) },
        { FrontArm, Turn, (0, 0), (0.3f, -12), (0.5f, 14), (1, 0) },
        { FrontArm, ScaleX, (0, 1), (0.3f, 0.85f), (0.5f, 1.3f), (0.7f, 1.05f), (1, 1) },
        { BackArm, Turn, (0, 0), (0.3f, 25), (0.5f, -25), (1, 0) },
        { FrontLeg, Turn, (0, 0), (0.3f, -14), (0.5f, 32), (0.7f, 26), (1, 0) },
        { BackLeg, Turn, (0, 0), (0.3f, 10), (0.5f, -30), (0.7f, -24), (1, 0) },
    };

    /// <summary>
    /// The reach comes from the arm and not from the step: the body goes only 0.22 forwards,
    /// against 0.5 in Punch, while the front arm sweeps 86 degrees, from 48 to -38, and stretches
    /// to 1.45.
    /// </summary>
    public static readonly Clip Whip = new("", 1)
    {
        { Whole, X, (0, 0), (0.34f, -0.1f), (0.5f, 0.22f), (0.7f, 0.16f), (1, 0) },
        { UpperBody, Turn, (0, 0), (0.34f, 16), (0.5f, -16), (0.7f, -10), (1, 0) },
        { FrontArm, Turn, (0, 0), (0.34f, 48), (0.5f, -38), (0.68f, -24), (1, 0) },
        { FrontArm, ScaleX, (0, 1), (0.34f, 0.85f), (0.5f, 1.45f), (0.66f, 1.1f), (1, 1) },
        { BackArm, Turn, (0, 0), (0.34f, -35), (0.5f, 25), (1, 0) },
        { FrontLeg, Turn, (0, 0), (0.34f, -10), (0.5f, 24), (1, 0) },
        { BackLeg, Turn, (0, 0), (0.5f, -20), (1, 0) },
    };

    /// <summary>
    /// The second zero for Y at 0.14 keeps the feet down during the crouch; without it the rise
    /// would begin at 0. The fighter is highest at 0.38 and back on the ground at 0.5, exactly when
    /// the body is flattest at 0.78 and widest at 1.2. The shadow follows the same times, small in
    /// the air and broad on landing.
    /// </summary>
    public static readonly Clip Crush = new("", 1)
    {
        { Whole, Y, (0, 0), (0.14f, 0), (0.38f, 0.4f), (0.5f, 0), (1, 0) },
        { Whole, X, (0, 0), (0.14f, -0.05f), (0.5f, 0.3f), (0.72f, 0.24f), (1, 0) },
        { UpperBody, ScaleY, (0, 1), (0.14f, 0.84f), (0.36f, 1.12f), (0.5f, 0.78f), (0.68f, 1.04f), (1, 1) },
        { UpperBody, ScaleX, (0, 1), (0.14f, 1.12f), (0.36f, 0.93f), (0.5f, 1.2f), (0.68f, 0.98f), (1, 1) },
        { UpperBody, Turn, (0, 0), (0.36f, 17), (0.5f, -20), (0.72f, -9), (1, 0) },
        { FrontArm, Turn, (0, 0), (0.36f, 52), (0.5f, -45), (0.72f, -32), (1, 0) },
        { BackArm, Turn, (0, 0), (0.36f, -55), (0.5f, 20), (1, 0) },
        { FrontLeg, Turn, (0, 0), (0.36f, 25), (0.5f, 22), (1, 0) },
        { BackLeg, Turn, (0, 0), (0.36f, -25), (0.5f, -22), (1, 0) },
        { "shadow", ScaleX, (0, 1), (0.38f, 0.7f), (0.5f, 1.1f), (1, 1) },
    };

    /// <summary>
    /// Here the whole body is the weapon: it runs 0.87 forwards, from -0.32 to 0.55, and leans 34
    /// degrees into the hit. It is long at 0.46 and squeezed to 0.86 at 0.52, as if it had met
    /// something solid, then bounces 0.08 high while sliding back.
    /// </summary>
    public static readonly Clip Charge = new("", 1)
    {
        { Whole, X, (0, 0), (0.32f, -0.32f), (0.5f, 0.55f), (0.6f, 0.4f), (1, 0) },
        { Whole, Y, (0, 0), (0.4f, 0.06f), (0.5f, 0), (0.6f, 0.08f), (0.72f, 0), (1, 0) },
        { UpperBody, Turn, (0, 0), (0.32f, 14), (0.5f, -34), (0.62f, -14), (1, 0) },
        { UpperBody, ScaleX, (0, 1), (0.32f, 0.92f), (0.46f, 1.12f), (0.52f, 0.86f), (0.7f, 1.03f), (1, 1) },
        { FrontArm, Turn, (0, 0), (0.32f, -20), (0.5f, 40), (1, 0) },
        { BackArm, Turn, (0, 0), (0.32f, 20), (0.5f, -45), (1, 0) },
        { FrontLeg, Turn, (0, 0), (0.32f, -20), (0.5f, 34), (1, 0) },
        { BackLeg, Turn, (0, 0), (0.32f, 16), (0.5f, -34), (1, 0) },
    };

    /// <summary>
    /// Equal keys at 0.4 and 0.49 hold the bow drawn; without the second one the tension would ebb
    /// away before the shot. Only the back arm still creeps, from -0.14 to -0.16. By 0.56 both arms
    /// have snapped past their rest positions. The whole has no track, so the archer does not step.
    /// </summary>
    public static readonly Clip Bow = new("", 1)
    {
        { UpperBody, Turn, (0, 0), (0.4f, 10), (0.49f, 10), (0.56f, -5), (1, 0) },
        { UpperBody, ScaleX, (0, 1), (0.45f, 0.95f), (0.56f, 1.05f), (1, 1) },
        { FrontArm, X, (0, 0), (0.4f, 0.07f), (0.49f, 0.07f), (0.56f, -0.1f), (1, 0) },
        { FrontArm, ScaleX, (0, 1), (0.4f, 1.14f), (0.49f, 1.14f), (0.55f, 0.9f), (1, 1) },
        { BackArm, X, (0, 0), (0.4f, -0.14f), (0.49f, -0.16f), (0.55f, 0.06f), (1, 0) },
        { BackArm, Turn, (0, 0), (0.4f, -20), (0.49f, -20), (0.56f, 15), (1, 0) },
        { BackLeg, Turn, (0, 0), (0.4f, -14), (1, 0) },
    };

    /// <summary>
    /// The aim is held at -6 from 0.4 to 0.49, and the front arm's zero at 0.49 keeps it level
    /// until the shot. Then everything is knocked back by about 0.58: the whole by 0.16 and the arm
    /// by a further 0.2.
    /// </summary>
    public static readonly Clip Shoot = new("", 1)
    {
        { Whole, X, (0, 0), (0.49f, 0.04f), (0.58f, -0.16f), (1, 0) },
        { UpperBody, Turn, (0, 0), (0.4f, -6), (0.49f, -6), (0.58f, 14), (1, 0) },
        { UpperBody, ScaleX, (0, 1), (0.42f, 1.07f), (0.56f, 0.9f), (0.75f, 1.02f), (1, 1) },
        { UpperBody, ScaleY, (0, 1), (0.42f, 0.95f), (0.56f, 1.07f), (1, 1) },
        { FrontArm, X, (0, 0), (0.49f, 0.05f), (0.57f, -0.2f), (1, 0) },
        { FrontArm, Turn, (0, 0), (0.49f, 0), (0.58f, 16), (1, 0) },
        { "whole/bust/head", ScaleX, (0, 1), (0.42f, 0.86f), (0.52f, 1.2f), (0.75f, 1), (1, 1) },
        { BackArm, Turn, (0, 0), (0.58f, -22), (1, 0) },
        { BackLeg, Turn, (0, 0), (0.58f, -16), (1, 0) },
    };

    /// <summary>
    /// The arm trails the body: at 0.5 it has come from 42 only to 5, and it reaches -38 at 0.62 as
    /// follow-through. The small hop ends at 0.55, between the two.
    /// </summary>
    public static readonly Clip Throw = new("", 1)
    {
        { Whole, Y, (0, 0), (0.4f, 0.1f), (0.55f, 0), (1, 0) },
        { Whole, X, (0, 0), (0.34f, -0.08f), (0.55f, 0.12f), (1, 0) },
        { UpperBody, Turn, (0, 0), (0.34f, 18), (0.5f, -12), (0.62f, -17), (1, 0) },
        { FrontArm, Turn, (0, 0), (0.34f, 42), (0.5f, 5), (0.62f, -38), (0.8f, -25), (1, 0) },
        { FrontArm, ScaleX, (0, 1), (0.5f, 1.2f), (0.8f, 1), (1, 1) },
        { BackArm, Turn, (0, 0), (0.34f, -30), (0.6f, 30), (1, 0) },
        { FrontLeg, Turn, (0, 0), (0.34f, 22), (0.55f, 14), (1, 0) },
        { BackLeg, Turn, (0, 0), (0.55f, -24), (1, 0) },
    };

    /// <summary>
    /// Width and height grow together up to 0.38, unlike a squash, so the body looks filled with
    /// air; both drop below 1 by 0.5. The lean then fades only from -14 to -11 by 0.8, leaving time
    /// for the breath to stream out.
    /// </summary>
    public static readonly Clip Breathe = new("", 1)
    {
        { UpperBody, Turn, (0, 0), (0.38f, 18), (0.5f, -14), (0.8f, -11), (1, 0) },
        { UpperBody, ScaleX, (0, 1), (0.38f, 1.14f), (0.5f, 0.92f), (0.8f, 0.97f), (1, 1) },
        { UpperBody, ScaleY, (0, 1), (0.38f, 1.1f), (0.5f, 0.95f), (1, 1) },
        { FrontArm, Turn, (0, 0), (0.38f, 30), (0.5f, -25), (1, 0) },
        { BackArm, Turn, (0, 0), (0.38f, -30), (0.5f, 25), (1, 0) },
        { "whole/bust/tail", Turn, (0, 0), (0.38f, 25), (0.55f, -20), (1, 0) },
    };

    /// <summary>
    /// Hat and crown have the same keys and must stay alike. They peak at 0.52, just after the body
    /// at 0.48, so they seem to lift off the head. Special plays this clip for Incantation too, so
    /// a change shows there as well.
    /// </summary>
    public static readonly Clip Cast = new("", 1)
    {
        { Whole, Y, (0, 0), (0.16f, 0), (0.48f, 0.16f), (0.66f, 0), (1, 0) },
        { UpperBody, ScaleY, (0, 1), (0.16f, 0.9f), (0.46f, 1.12f), (0.66f, 0.94f), (1, 1) },
        { UpperBody, ScaleX, (0, 1), (0.16f, 1.07f), (0.46f, 0.94f), (0.66f, 1.05f), (1, 1) },
        { UpperBody, Turn, (0, 0), (0.3f, 8), (0.52f, -8), (1, 0) },
        { FrontArm, Turn, (0, 0), (0.3f, -24), (0.48f, 30), (0.72f, 20), (1, 0) },
        { BackArm, Turn, (0, 0), (0.36f, -60), (0.72f, -30), (1, 0) },
        { "whole/bust/hat", Y, (0, 0), (0.16f, -0.03f), (0.52f, 0.1f), (0.7f, 0), (1, 0) },
        { "whole/bust/crown", Y, (0, 0), (0.16f, -0.03f), (0.52f, 0.1f), (0.7f, 0), (1, 0) },
    };

    /// <summary>Swells until it bursts.</summary>
    public static readonly Clip Swell = new("", 1)
    {
        { UpperBody, ScaleX, (0, 1), (0.12f, 1.16f), (0.22f, 1.02f), (0.34f, 1.24f), (0.42f, 1.08f), (0.5f, 1.4f), (1, 1) },
        { UpperBody, ScaleY, (0, 1), (0.12f, 1.12f), (0.22f, 1), (0.34f, 1.2f), (0.42f, 1.06f), (0.5f, 1.35f), (1, 1) },
        { Whole, X, (0.1f, 0), (0.15f, 0.05f), (0.2f, -0.05f), (0.25f, 0.05f), (0.3f, -0.05f), (0.35f, 0.06f), (0.4f, -0.06f),
            (0.45f, 0.06f), (0.5f, 0) },
        { FrontArm, Turn, (0, 0), (0.5f, 35), (1, 0) },
        { BackArm, Turn, (0, 0), (0.5f, -35), (1, 0) },
    };
}
