/*
 * Derives the closing moods from two static clips whose keys run from 0 to 1. Joy and Tenderness
 * choose a clip and a duration, and Mood names the result and adds beating wings for fighters that
 * fly. Tracks with keys at both 0 and 1 have equal values there, so a repeated round closes
 * without a jump.
 */
using Pellomar.Game.Fight;
using static Pellomar.Engine.Channel;

namespace Pellomar.Game.Looks;

// How fighters feel when the match is over.
public static partial class MotionClips
{
    /// <summary>Leaps with both arms up, again and again.</summary>
    public static Clip Joy(Appearance appearance) => Mood(appearance, hop, AnimationStates.Joy, appearance.BodyType.LeapDuration);

    /// <summary>Leans towards somebody who needs it.</summary>
    public static Clip Tenderness(Appearance appearance) => Mood(appearance, slant, AnimationStates.Tenderness, 2.4f);

    private static Clip Mood(Appearance appearance, Clip clip, string name, float duration)
    {
        var mood = clip.As(name, duration, name);
        // Wings turns both legs as well, so a flyer's joy carries two Turn tracks for each leg.
        if (appearance.BodyType.Flies) mood.Add(Wings);
        return mood;
    }

    /// <summary>
    /// The body squashes at 0.18, before take-off at 0.2, and again at 0.72, after landing at 0.68.
    /// The shadow shares the times of the leap and is smallest at its top.
    /// </summary>
    private static readonly Clip hop = new("", 1)
    {
        { Whole, Y, (0.2f, 0), (0.32f, 0.34f), (0.44f, 0.45f), (0.56f, 0.34f), (0.68f, 0) },
        { UpperBody, ScaleY, (0, 1), (0.18f, 0.84f), (0.3f, 1.1f), (0.56f, 1.02f), (0.72f, 0.86f), (0.86f, 1.03f), (1, 1) },
        { UpperBody, ScaleX, (0, 1), (0.18f, 1.1f), (0.3f, 0.95f), (0.56f, 1), (0.72f, 1.08f), (0.86f, 0.98f), (1, 1) },
        { FrontArm, Turn, (0, 10), (0.18f, -10), (0.36f, 62), (0.56f, 50), (0.8f, 5), (1, 10) },
        { BackArm, Turn, (0, -10), (0.18f, 10), (0.36f, -62), (0.56f, -50), (0.8f, -5), (1, -10) },
        { FrontLeg, Turn, (0.2f, 0), (0.42f, 24), (0.66f, 0) },
        { BackLeg, Turn, (0.2f, 0), (0.42f, -24), (0.66f, 0) },
        { "shadow", ScaleX, (0.2f, 1.05f), (0.44f, 0.7f), (0.68f, 1.05f) },
    };

    private static readonly Clip slant = new("", 1)
    {
        { Whole, Turn, (0, -7), (0.5f, -12), (1, -7) },
        { UpperBody, ScaleY, (0, 1), (0.25f, 1.03f), (0.5f, 1), (0.75f, 1.03f), (1, 1) },
        { FrontArm, Turn, (0, 22), (0.5f, 34), (1, 22) },
        { BackArm, Turn, (0, 6), (0.5f, -4), (1, 6) },
    };
}
