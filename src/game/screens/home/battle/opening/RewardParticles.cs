/*
 * Describes the particle effects as styles and turns a style into a source. Fixed effects are
 * shared static styles, while those that depend on a colour or an amount are built by a method at
 * each call. Create works on a copy of the style, so the shared ones stay unchanged, and its
 * source emits only once the caller plays it. Petals derives from Leaves and Vapor from Twinkles,
 * so a change to a base style also reaches what its derived style does not override.
 */
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>What flies about when something is won. Lengths are hundreds of the home's pixels.</summary>
public static class RewardParticles
{
    private const string spark = "effects/spark", petal = "effects/petal", leaf = "effects/leaf";

    /// <summary>
    /// Has both a burst and a rate, so a first shower is followed by a steady fall; the other
    /// styles set just one of the two.
    /// </summary>
    public static readonly ParticleStyle Confetti = new("effects/confetti")
    {
        Burst = 36,
        Rate = 16,
        Life = (1.8f, 2.8f),
        Speed = (5, 15),
        Direction = (50, 130),
        Gravity = new(0, -7),
        Drag = 2,
        Scale = (0.8f, 1.4f),
        Rotation = (0, 360),
        Spin = (-420, 420),
        Confetti = true,
        Colors = [Palette.Yellow, Palette.Strawberry, Palette.Sky, Palette.AppleGreen, Palette.White, Palette.Orange],
    };

    /// <summary>The plant that closed the pot, as it bursts.</summary>
    public static readonly ParticleStyle Leaves = new(leaf)
    {
        Burst = 14,
        Life = (0.7f, 1.1f),
        Speed = (7, 15),
        Direction = (25, 155),
        Gravity = new(0, -13),
        Drag = 2,
        Scale = (0.5f, 0.9f),
        Rotation = (0, 360),
        Spin = (-400, 400),
        Sizes = [1, 1, 1, 0],
    };

    /// <summary>A source that waits to be played.</summary>
    public static Particles Create(ParticleStyle style) => new(style with { StaysBehind = false }) { PlaysWhenActivated = false };

    /// <summary>Around a card as it appears.</summary>
    public static ParticleStyle Burst(uint color, int count) => new(spark)
    {
        Burst = count,
        Life = (0.6f, 1.2f),
        Speed = (9, 21),
        Drag = 3.2f,
        Gravity = new(0, -1.5f),
        Scale = (0.5f, 1.3f),
        Spin = (-200, 200),
        Sizes = [0.4f, 1, 0.8f, 0],
        Colors = [Palette.White, color, color],
    };

    /// <summary>
    /// Rotation, spin and sizes come from Leaves, so petals also shrink to nothing at the end of
    /// their life. The full circle of directions replaces the upward fan.
    /// </summary>
    public static ParticleStyle Petals(int count) => Leaves with
    {
        Picture = petal,
        Burst = count,
        Life = (1.2f, 2),
        Speed = (8, 18),
        Direction = (0, 360),
        Drag = 3,
        Gravity = new(0, -3),
        Scale = (0.8f, 1.3f),
    };

    /// <summary>Twinkles all over the screen.</summary>
    public static ParticleStyle Twinkles(uint color, float perSecond) => new(spark)
    {
        Rate = perSecond,
        Life = (1.2f, 2.2f),
        Speed = (0.2f, 0.7f),
        Direction = (70, 110),
        Area = new(11, 15),
        Scale = (0.3f, 0.75f),
        Sizes = [0, 1, 0.6f, 1, 0],
        Colors = [color],
    };

    /// <summary>Rises from a special pot.</summary>
    public static ParticleStyle Vapor(uint color, float perSecond) =>
        Twinkles(color, perSecond) with { Area = new(4.6f, 1.5f), Speed = (0.8f, 1.8f), Life = (0.9f, 1.5f), Scale = (0.25f, 0.55f) };
}
