/*
 * Builds what surrounds a fighter for a given status, out of images, particles and a looping
 * motion, placed and mostly sized by the fighter's height. Create asks Build for the parts, and
 * Build's switch gives null for a status that has none. The small factories below it make the
 * images, the particles and the motion. Where there is a motion, Create also adds a component that
 * starts it afresh whenever the object is enabled. The body's own colour is a separate matter,
 * kept in the ordered table of tints.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Ui;
using SkiaSharp;
using static Pellomar.Engine.Channel;

namespace Pellomar.Game.Looks;

/// <summary>What is put around a fighter under an effect, so that each is told apart at a glance.</summary>
public static class StatusVisuals
{
    /// <summary>The colour that an effect gives the body. Of several effects, the first in this list counts.</summary>
    public static readonly (Status Status, SKColor Color)[] Tints =
    [
        (Status.Frozen, Palette.Frost),
        (Status.FartPoison, Palette.PalePink),
        (Status.Poison, Palette.PalePoison),
        (Status.Slowed, Palette.PaleMauve),
    ];

    /// <summary>
    /// Directions are in degrees, with 90 pointing up, so the flames rise within 10 degrees of the
    /// vertical.
    /// </summary>
    private static readonly ParticleStyle flames = new("effects/flame")
    {
        Rate = 18, Life = (0.4f, 0.75f), Speed = (1, 2.2f), Direction = (80, 100), Area = new(2, 0.3f),
        Scale = (0.3f, 0.6f), Sizes = [0.5f, 1, 0], StaysBehind = false,
    };

    private static readonly ParticleStyle bubbles = new("effects/drop")
    {
        Rate = 8, Life = (0.6f, 1), Speed = (0.5f, 1), Direction = (75, 105), Area = new(1.2f, 1),
        Scale = (0.25f, 0.6f), Sizes = [0.3f, 1, 1.1f, 0], StaysBehind = false,
    };

    /// <summary>
    /// Keeps the life, area and sizes of the bubbles, but falls instead of rising: about 270
    /// degrees is down, and the gravity pulls the same way.
    /// </summary>
    private static readonly ParticleStyle drops = bubbles with
    {
        Rate = 2.5f,
        Direction = (260, 280),
        Speed = (0.3f, 0.9f),
        Gravity = new(0, -2),
        Scale = (0.3f, 0.5f),
    };

    /// <summary>
    /// The size starts and ends at 0, so that flakes neither pop up nor vanish suddenly.
    /// </summary>
    private static readonly ParticleStyle snowflakes = new("effects/snowflake")
    {
        Rate = 5, Life = (0.7f, 1.1f), Speed = (0.1f, 0.4f), Direction = (240, 300), Area = new(1.8f, 1.6f),
        Scale = (0.1f, 0.2f), Spin = (-120, 120), Sizes = [0, 1, 0], StaysBehind = false,
    };

    private static readonly ParticleStyle sparks = new("effects/spark")
    {
        Rate = 7, Life = (0.4f, 0.8f), Area = new(1.8f, 2), Scale = (0.2f, 0.5f), Sizes = [0, 1, 0], Spin = (-90, 90), StaysBehind = false,
    };

    /// <summary>
    /// Gives null for a status without a visual, so the caller has to check.
    /// </summary>
    public static SceneObject? Create(Status status, float height)
    {
        var statusVisual = Build(status, height, height * 0.5f);
        // Only Invincible, Stunned, Poison and Toad have an animator; for the others, and for
        // null, nothing is added.
        if (statusVisual?.Get<Animator>() is { } anim) statusVisual.Add(new RestartOnShow(anim));
        return statusVisual;
    }

    /// <summary>
    /// Negative orders, as for glows, rays and flames, come before the parts of a figure, which Rig
    /// numbers from 0; those of 90 and more come after them. Dividing the height fits a picture to
    /// the fighter: at a height of 1.9, the ice block has a scale of 1 and its centre at 0.95.
    /// </summary>
    private static SceneObject? Build(Status status, float height, float middle) => status switch
    {
        Status.Frozen => new("status") { CreateImage("ice-block", height / 1.9f, middle, 90), CreateParticles(snowflakes, middle, SKColors.White) },
        Status.Invincible =>
            new("status") { CreateImage("shield", height / 1.75f, middle, 95), CreateAnimator(1.2f, (ScaleX, 1, 1.06f), (ScaleY, 1.06f, 1)) },
        Status.Rage => new("status")
        {
            CreateImage("glow", height / 1.1f, middle, -7, tint: Palette.RageHalo),
            CreateParticles(flames, 0.2f, SKColors.White, -1),
        },
        Status.Stunned =>
            new("status")
            {
                CreateImage("stunned", 0.95f, height + 0.05f, 92), CreateAnimator(0.7f, (Turn, -9, 9), (ScaleX, 1, 0.82f), (Y, 0, 0.05f)),
            },
        Status.Slowed => new("status") { CreateParticles(drops, middle, Palette.Mauve) },
        Status.Poison => new("status")
        {
            CreateImage("poison-cloud", 0.4f, height + 0.1f, 92),
            CreateParticles(bubbles, middle, Palette.Poison),
            CreateAnimator(1, (Y, 0, 0.12f), (Alpha, 0.7f, 1)),
        },
        Status.FartPoison => new("status") { CreateParticles(bubbles, middle, Palette.Fuchsia) },
        Status.SuperHero => new("status")
        {
            CreateImage("rays", height / 2.6f, middle, -6, tint: Palette.Lemon, turn: 25),
            CreateImage("glow", height / 1.1f, middle, -7, tint: Palette.GoldHalo),
            CreateParticles(sparks, middle, SKColors.White),
        },
        Status.Hypnotized => new("status") { CreateImage("hypnosis", 0.26f, height + 0.1f, 92, turn: 160) },
        Status.Toad =>
            new("status") { CreateImage("toad", 0.95f, 0, 0), CreateAnimator(0.5f, (Y, 0, 0.3f), (ScaleY, 0.85f, 1.1f), (ScaleX, 1.12f, 0.95f)) },
        _ => null,
    };

    /// <param name="turn">Degrees that it turns, a second.</param>
    private static Sprite CreateImage(string name, float size, float y, int order, uint tint = Palette.White, float turn = 0)
    {
        // The name has to stay the same as in the tracks of CreateAnimator, which find the picture
        // by it.
        var image = new Sprite("effects/" + name, "image") { Scale = new(size), Y = y, Order = order, Tint = tint };
        if (turn != 0) image.Add(new TurnEverytime(turn));
        return image;
    }

    private static Particles CreateParticles(ParticleStyle style, float y, SKColor tint, int order = 93) =>
        new(style) { Y = y, Tint = tint, Order = order };

    /// <summary>Moves the picture to and fro.</summary>
    private static Animator CreateAnimator(float duration, params ReadOnlySpan<(Channel Channel, float From, float To)> movements)
    {
        var clip = new Clip("", duration) { Then = "" };
        // Key times are shares of the duration. Each track ends on the value it began with, so the
        // loop closes without a jump: the poison cloud climbs 0.12 in half a second and sinks back
        // in the other half.
        foreach (var (channel, from, to) in movements) clip.Add("image", channel, (0, from), (0.5f, to), (1, from));
        return new(clip) { Blend = 0 };
    }

    /// <summary>Starts the motion each time it is put on.</summary>
    private sealed class RestartOnShow(Animator anim) : Component
    {
        /// <summary>
        /// Without this, a visual that is hidden and shown again would not begin its motion from
        /// the first key.
        /// </summary>
        protected override void OnEnable() => anim.Restart("");
    }
}
