/*
 * Describes the battlefield's effects as data: particle styles first, then the effects that use
 * them, then a helper that shows smoke pictures in turn. Effect.Play takes a waiting copy or
 * builds one, and restarts its clip. Tracks address a picture by the end of its path,
 * "effects/puff-1" as "puff-1", so the two must change together. Key times are fractions of the
 * clip's length, but an effect's own number is the seconds until its copy is put away, so it must
 * cover both the clip and the longest particle life. The styles must stay above the effects, since
 * static fields are set in order.
 */
using Pellomar.Game.Ui;
using SkiaSharp;
using static Pellomar.Engine.Channel;

namespace Pellomar.Game.Looks;

/// <summary>All short visual effects of the battlefield.</summary>
public static class Effects
{
    /// <summary>
    /// Duration 0 lets the whole burst out at once. The fan opens upwards and gravity brings the
    /// drops back: one that leaves straight up at 6 stops rising after 6 / 14, about 0.43 seconds,
    /// and falls for the rest of its life. Splash uses this as it is, ShotSplash with fewer,
    /// smaller and slower drops.
    /// </summary>
    private static readonly ParticleStyle juice = new("effects/drop")
    {
        Burst = 10, Duration = 0, Life = (0.45f, 0.8f), Speed = (2.5f, 6), Direction = (20, 160), Gravity = new(0, -14),
        Scale = (0.25f, 0.75f), Sizes = [1, 1, 0.6f, 0],
    };

    /// <summary>
    /// Has no gravity; the drag alone slows the sparks. Impact, FloorChange and Blast use them
    /// unchanged. The longest life, 0.45 seconds, is just the duration of Impact, so a longer one
    /// here would be cut off there.
    /// </summary>
    private static readonly ParticleStyle sparks = new("effects/spark")
    {
        Burst = 4, Duration = 0, Life = (0.25f, 0.45f), Speed = (2, 4.5f), Drag = 4, Scale = (0.25f, 0.6f), Sizes = [1, 0],
        Rotation = (0, 90),
    };

    /// <summary>
    /// The narrow fan around 90 degrees and the lack of gravity make the hearts rise. Sizes begins
    /// and ends with 0, so they grow and shrink instead of popping in and out.
    /// </summary>
    private static readonly ParticleStyle hearts = new("shots/heart")
    {
        Burst = 4, Duration = 0, Life = (0.8f, 1.3f), Speed = (0.7f, 1.4f), Direction = (70, 110), Area = new(1, 0.6f), Drag = 0.8f,
        Scale = (0.16f, 0.34f), Sizes = [0, 1, 1, 0],
    };

    /// <summary>
    /// Half the gravity of the juice, and some drag, so that leaves float where drops fall. Spin
    /// runs from minus to plus, so they turn either way, by up to 450 degrees in the longest life
    /// of 0.9 seconds.
    /// </summary>
    private static readonly ParticleStyle leaves = new("effects/leaf")
    {
        Burst = 7, Duration = 0, Life = (0.5f, 0.9f), Speed = (2, 4), Direction = (25, 155), Gravity = new(0, -7), Drag = 1.5f,
        Scale = (0.15f, 0.3f), Rotation = (0, 360), Spin = (-500, 500), Sizes = [1, 1, 0],
    };

    /// <summary>
    /// With strong drag and no gravity, the pieces shoot out and then hang in the air like smoke.
    /// The longest life equals the duration of Explosion, so the two have to grow together. Blast
    /// replaces the count, speed, area, scale and life, but follows changes to the rest.
    /// </summary>
    private static readonly ParticleStyle rubble = new("effects/puff-1")
    {
        Burst = 16, Duration = 0, Life = (0.6f, 1.3f), Speed = (1, 5), Direction = (10, 170), Drag = 2.5f, Area = new(2, 1.5f),
        Scale = (0.3f, 0.9f), Rotation = (0, 360), Spin = (-60, 60), Sizes = [0.4f, 1, 1.1f, 0],
        Colors = [SKColors.White, Palette.HazyWhite, Palette.TransparentWhite],
    };

    /// <summary>Smoke that falls apart.</summary>
    public static readonly Effect Puff = new(0.42f)
    {
        Images = ["effects/puff-1", "effects/puff-2", "effects/puff-3", "effects/puff-4"],
        Clip = new("", 0.42f)
        {
            CreateFrames(4),
            { "puff-1", ScaleX, (0, 0.3f), (0.2f, 1.15f) }, { "puff-1", ScaleY, (0, 0.3f), (0.2f, 1.05f) },
            { "puff-2", ScaleX, (0.25f, 0.8f), (0.5f, 1) }, { "puff-2", ScaleY, (0.25f, 0.8f), (0.5f, 1) },
        },
    };

    /// <summary>The juice of a burst fruit.</summary>
    public static readonly Effect Splash = new(0.85f)
    {
        Images = ["effects/splash"],
        Particles = [juice],
        Clip = new("", 0.3f)
        {
            { "splash", ScaleX, (0, 0.2f), (0.35f, 0.85f), (1, 0.95f) },
            { "splash", ScaleY, (0, 0.1f), (0.35f, 0.85f), (1, 0.3f) },
            { "splash", Alpha, (0.5f, 1), (1, 0) },
        },
    };

    /// <summary>The fighter itself, thrown back by its last blow, until it goes up in smoke.</summary>
    public static readonly Effect Knockout = new(0.62f)
    {
        Images = ["fruits/01", "effects/puff-1", "effects/puff-2", "effects/puff-3", "effects/puff-4"],
        Clip = new("", 0.62f)
        {
            CreateFrames(4, 0.42f),
            { "01", X, (0, 0), (0.25f, -0.8f), (0.5f, -1.25f) },
            { "01", Y, (0, 0), (0.22f, 0.7f), (0.5f, 0.35f) },
            { "01", Turn, (0, 0), (0.5f, 80) },
            { "01", ScaleX, (0, 1.12f), (0.2f, 1), (0.5f, 0.5f) },
            { "01", ScaleY, (0, 0.88f), (0.2f, 1), (0.5f, 0.5f) },
            { "01", Alpha, (0.47f, 1), (0.5f, 0) },
            { "puff-1", ScaleX, (0.42f, 0.4f), (0.55f, 1.1f) }, { "puff-1", ScaleY, (0.42f, 0.4f), (0.55f, 1) },
            { "puff-1", X, (0, -1.6f) }, { "puff-2", X, (0, -1.65f) }, { "puff-3", X, (0, -1.7f) }, { "puff-4", X, (0, -1.7f) },
            { "puff-1", Y, (0, 0.9f) }, { "puff-2", Y, (0, 0.95f) }, { "puff-3", Y, (0, 1) }, { "puff-4", Y, (0, 1) },
        },
    };

    /// <summary>A blow that lands.</summary>
    public static readonly Effect Impact = new(0.45f)
    {
        Images = ["effects/impact-yellow"],
        Particles = [sparks],
        Clip = new("", 0.2f)
        {
            { "impact-yellow", ScaleX, (0, 0.2f), (0.35f, 0.46f), (1, 0.2f) },
            { "impact-yellow", ScaleY, (0, 0.2f), (0.35f, 0.46f), (1, 0.2f) },
            { "impact-yellow", Turn, (0, -20), (1, 15) }, { "impact-yellow", Alpha, (0.5f, 1), (1, 0) },
        },
    };

    /// <summary>A comic word: it springs over the life bars, which it never hides, trembles and rises away.</summary>
    public static readonly Effect Word = new(0.95f)
    {
        Images = ["effects/word-pow"],
        Order = DrawOrder.Bars - 1,
        Clip = new("", 0.95f)
        {
            { "word-pow", ScaleX, (0, 0), (0.12f, 0.28f), (0.2f, 0.2f), (0.28f, 0.23f), (1, 0.23f) },
            { "word-pow", ScaleY, (0, 0), (0.12f, 0.28f), (0.2f, 0.2f), (0.28f, 0.23f), (1, 0.23f) },
            { "word-pow", Turn, (0, -14), (0.12f, 8), (0.2f, -5), (0.28f, 0) },
            { "word-pow", Y, (0, 0.9f), (0.12f, 1.85f), (0.7f, 1.95f), (1, 2.25f) },
            { "word-pow", Alpha, (0.7f, 1), (1, 0) },
        },
    };

    /// <summary>A splash where a shot lands.</summary>
    public static readonly Effect ShotSplash = new(0.6f)
    {
        Images = ["effects/splash"],
        Particles = [juice with { Burst = 5, Life = (0.3f, 0.5f), Speed = (1.5f, 4), Scale = (0.15f, 0.45f) }],
        Clip = new("", 0.22f)
        {
            { "splash", ScaleX, (0, 0.2f), (0.4f, 0.8f), (1, 0.9f) },
            { "splash", ScaleY, (0, 0.2f), (0.4f, 0.8f), (1, 0.6f) },
            { "splash", Alpha, (0.4f, 1), (1, 0) },
        },
    };

    /// <summary>
    /// The order puts it behind the fighters, who stand around 0, and well above the ground and the
    /// stains. Only its height springs: it overshoots to 1.2 at 0.14 seconds and settles at 0.28.
    /// The fade begins at 5.6 of its 7 seconds.
    /// </summary>
    public static readonly Effect Ruin = new(7)
    {
        Images = ["towers/ruin"],
        Order = -32,
        Clip = new("", 7) { { "ruin", ScaleY, (0, 0.1f), (0.02f, 1.2f), (0.04f, 1) }, { "ruin", Alpha, (0.8f, 1), (1, 0) } },
    };

    /// <summary>
    /// Without a clip the copy gets no animator, and the particles are all there is. Play can't be
    /// given an image here, since that replaces a first picture. The 1.4 seconds leave room for the
    /// longest life of a heart, 1.3.
    /// </summary>
    public static readonly Effect Hearts = new(1.4f) { Particles = [hearts] };

    /// <summary>
    /// It climbs two units in the first 1.45 seconds, swinging to the other side about every 0.44,
    /// and then shrinks to nothing where it stopped. As its size reaches 0 before the copy is put
    /// away, no fade is needed.
    /// </summary>
    public static readonly Effect BigHeart = new(1.8f)
    {
        Images = ["shots/heart"],
        Clip = new("", 1.75f)
        {
            { "heart", Y, (0, 0), (0.83f, 2) },
            { "heart", ScaleX, (0, 0), (0.12f, 1.15f), (0.2f, 1), (0.83f, 1), (1, 0) },
            { "heart", ScaleY, (0, 0), (0.12f, 1.15f), (0.2f, 1), (0.83f, 1), (1, 0) },
            { "heart", Turn, (0, -8), (0.25f, 8), (0.5f, -8), (0.75f, 8) },
        },
    };

    /// <summary>A fighter comes onto the field.</summary>
    public static readonly Effect Spawn = new(0.5f)
    {
        Images = ["effects/ripple", "effects/glow"],
        Clip = new("", 0.45f)
        {
            { "ripple", ScaleX, (0, 0.1f), (1, 0.95f) }, { "ripple", ScaleY, (0, 0.1f), (1, 0.95f) }, { "ripple", Alpha, (0.3f, 1), (1, 0) },
            { "glow", ScaleX, (0, 0.3f), (0.4f, 0.9f), (1, 0.7f) },
            { "glow", ScaleY, (0, 0.5f), (0.4f, 1.1f), (1, 1.4f) },
            { "glow", Alpha, (0, 0), (0.25f, 0.7f), (1, 0) },
            { "glow", Y, (0, 0.7f), (1, 0.9f) },
        },
    };

    /// <summary>
    /// Particles only, so Play takes no image here either. A leaf lives for up to 0.9 seconds; a
    /// longer life in the style needs a longer duration here.
    /// </summary>
    public static readonly Effect Leaves = new(0.95f) { Particles = [leaves] };

    /// <summary>
    /// Grows more in width than in height, so that it seems to spread along the ground, unlike
    /// SkyShockwave, which grows mostly in height. Clip and effect end together, so Alpha must
    /// reach 0 at the last key or the ring would vanish with a jerk.
    /// </summary>
    public static readonly Effect Shockwave = new(0.5f)
    {
        Images = ["effects/ripple"],
        Clip = new("", 0.5f)
        {
            { "ripple", ScaleX, (0, 0.2f), (1, 1.6f) },
            { "ripple", ScaleY, (0, 0.2f), (1, 1.3f) },
            { "ripple", Alpha, (0, 1), (0.4f, 0.9f), (1, 0) },
        },
    };

    /// <summary>A shock wave in the air: it spreads to all sides.</summary>
    public static readonly Effect SkyShockwave = new(0.5f)
    {
        Images = ["effects/ripple"],
        Clip = new("", 0.5f)
        {
            { "ripple", ScaleX, (0, 0.2f), (1, 1.3f) },
            { "ripple", ScaleY, (0, 0.5f), (1, 3.2f) },
            { "ripple", Alpha, (0, 1), (0.4f, 0.9f), (1, 0) },
        },
    };

    /// <summary>A column of light in the colour of its side: a fighter leaves this floor, or comes to it.</summary>
    public static readonly Effect FloorChange = new(0.6f)
    {
        Images = ["effects/glow", "effects/ripple"],
        Particles = [sparks],
        Clip = new("", 0.55f)
        {
            { "glow", ScaleX, (0, 0.2f), (0.3f, 0.95f), (1, 0.1f) },
            { "glow", ScaleY, (0, 0.8f), (0.4f, 2.2f), (1, 2.8f) },
            { "glow", Alpha, (0, 0), (0.25f, 1), (1, 0) },
            { "glow", Y, (0, 0.8f), (1, 1) },
            { "ripple", ScaleX, (0, 0.2f), (1, 0.9f) }, { "ripple", ScaleY, (0, 0.2f), (1, 0.9f) }, { "ripple", Alpha, (0.4f, 1), (1, 0) },
        },
    };

    /// <summary>
    /// The pictures are over after 0.4 seconds, with the red flash at its largest after 0.14. The
    /// copy stays for the rubble, which lives for up to 1.3 seconds. The sparks are a larger,
    /// faster and longer-lived variant of the common ones.
    /// </summary>
    public static readonly Effect Explosion = new(1.3f)
    {
        Images = ["effects/impact-red", "effects/glow"],
        Particles = [rubble, sparks with { Burst = 12, Speed = (4, 9), Scale = (0.4f, 0.9f), Life = (0.4f, 0.7f) }],
        Clip = new("", 0.4f)
        {
            { "impact-red", ScaleX, (0, 0.3f), (0.35f, 1.5f), (1, 0.9f) },
            { "impact-red", ScaleY, (0, 0.3f), (0.35f, 1.5f), (1, 0.9f) },
            { "impact-red", Turn, (0, -25), (1, 20) },
            { "impact-red", Alpha, (0.45f, 1), (1, 0) },
            { "glow", ScaleX, (0, 1), (1, 3.4f) },
            { "glow", ScaleY, (0, 1), (1, 3) },
            { "glow", Alpha, (0, 0.9f), (1, 0) },
        },
    };

    /// <summary>A small blast: a tart, a fireball, a rocket.</summary>
    public static readonly Effect Blast = new(0.9f)
    {
        Images = ["effects/impact-red"],
        Particles = [rubble with { Burst = 7, Speed = (0.8f, 3), Area = new(0.6f), Scale = (0.2f, 0.5f), Life = (0.4f, 0.8f) }, sparks],
        Clip = new("", 0.3f)
        {
            { "impact-red", ScaleX, (0, 0.3f), (0.35f, 0.85f), (1, 0.5f) },
            { "impact-red", ScaleY, (0, 0.3f), (0.35f, 0.85f), (1, 0.5f) },
            { "impact-red", Turn, (0, -25), (1, 20) }, { "impact-red", Alpha, (0.45f, 1), (1, 0) },
        },
    };

    /// <summary>Dust from heavy wheels and feet.</summary>
    public static readonly Effect Dust = new(0.6f)
    {
        Images = ["effects/dust"],
        Order = -40,
        Clip = new("", 0.6f)
        {
            { "dust", ScaleX, (0, 0.2f), (0.4f, 0.7f), (1, 0.9f) }, { "dust", ScaleY, (0, 0.2f), (0.4f, 0.7f), (1, 0.6f) },
            { "dust", X, (0, 0), (1, -0.5f) },
            { "dust", Y, (0, 0), (1, 0.2f) },
            { "dust", Alpha, (0, 0.8f), (0.5f, 0.7f), (1, 0) },
        },
    };

    /// <summary>
    /// The ray is drawn lying down and is three units long, as in Beam. The two equal Turn keys
    /// hold it upright, and Y lifts its middle to 1.6, so that it reaches from about 0.1 to 3.1.
    /// ScaleY then changes its thickness, which makes it flicker.
    /// </summary>
    public static readonly Effect Lightning = new(0.5f)
    {
        Images = ["effects/lightning-ray", "effects/glow"],
        Clip = new("", 0.35f)
        {
            { "lightning-ray", Turn, (0, 90), (1, 90) },
            { "lightning-ray", Y, (0, 1.6f), (1, 1.6f) },
            { "lightning-ray", ScaleY, (0, 1.6f), (0.15f, 0.5f), (0.3f, 1.7f), (0.5f, 0.8f), (1, 0.1f) },
            { "lightning-ray", Alpha, (0.5f, 1), (1, 0) },
            { "glow", Alpha, (0, 1), (1, 0) },
            { "glow", ScaleX, (0, 0.8f), (1, 1.3f) },
            { "glow", ScaleY, (0, 0.8f), (1, 0.5f) },
        },
    };

    /// <summary>Lightning between two points: turn it and stretch it, it is three units long.</summary>
    public static readonly Effect Beam = new(0.3f)
    {
        Images = ["effects/lightning-ray"],
        Clip = new("", 0.28f)
        {
            { "lightning-ray", ScaleY, (0, 1.3f), (0.2f, -0.6f), (0.4f, 1.2f), (0.6f, -0.8f), (1, 0.2f) },
            { "lightning-ray", Alpha, (0.6f, 1), (1, 0) },
        },
    };

    /// <summary>
    /// Both scales have the same keys, so it keeps its shape; change them together. It jumps to 0.8
    /// in 0.135 seconds, then swells slowly while it fades.
    /// </summary>
    public static readonly Effect Shield = new(0.5f)
    {
        Images = ["effects/shield"],
        Clip = new("", 0.45f)
        {
            { "shield", ScaleX, (0, 0.5f), (0.3f, 0.8f), (1, 0.9f) },
            { "shield", ScaleY, (0, 0.5f), (0.3f, 0.8f), (1, 0.9f) },
            { "shield", Alpha, (0.3f, 1), (1, 0) },
        },
    };

    /// <summary>Pictures that follow each other, from a moment to the end.</summary>
    private static Clip CreateFrames(int count, float startAt = 0)
    {
        // The keys are fractions, so the frames suit a clip of another length: Puff takes them
        // from its start, Knockout from 0.42 on, when the fighter is about to vanish.
        var frames = new Clip("", 1);
        for (var i = 0; i < count; i++)
        {
            // The time from startAt to 1 is shared out equally. Four pictures from 0 get 0.25
            // each; from 0.42 they get 0.145 each, and the first lasts until 0.565.
            var (start, end) = (startAt + (1 - startAt) * i / count, startAt + (1 - startAt) * (i + 1) / count);
            // Values glide between keys, so a second key 0.01 earlier holds the old value and
            // makes the change look like a cut. A picture that starts at 0 has nothing to wait
            // for. The second of four from 0 is hidden until 0.24 and full at 0.25.
            List<(float, float)> keys = start == 0 ? [(0, 1)] : [(0, 0), (start - 0.01f, 0), (start, 1)];
            // The last picture stays visible to the end, and goes when the copy is put away. A
            // share of the time must be longer than 0.01, or these keys would come before the one
            // that shows the picture.
            if (i < count - 1) keys.AddRange([(end - 0.01f, 1), (end, 0)]);
            // The pictures count from 1. The effect that takes these frames has to list each of
            // them among its Images.
            frames.Add($"puff-{i + 1}", Alpha, [.. keys]);
        }

        return frames;
    }
}
