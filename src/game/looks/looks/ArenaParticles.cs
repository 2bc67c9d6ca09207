/*
 * Maps an arena's number to the particles that drift behind it. The petals are described in full,
 * and the other styles are copies of them, or of one another, with some values replaced, so a
 * change to their Area reaches every style here. Static fields are set from top to bottom, so a
 * style must stand below the one it copies.
 */
using Pellomar.Game.Ui;

namespace Pellomar.Game.Looks;

/// <summary>What is in the air of each arena, behind the fight.</summary>
public static class ArenaParticles
{
    private static readonly ParticleStyle petals = new("effects/petal")
    {
        Rate = 1.4f, Life = (7, 10), Speed = (0.5f, 1.1f), Direction = (-25, 12), Area = new(18, 13), Scale = (0.4f, 0.65f),
        Rotation = (0, 360), Spin = (-70, 70), Sizes = [0, 1, 1, 1, 0],
    };

    private static readonly ParticleStyle leaves = petals with { Picture = "effects/leaf", Rate = 1, Scale = (0.2f, 0.32f) };

    private static readonly ParticleStyle fireflies = petals with
    {
        Picture = "effects/glow",
        Rate = 3,
        Scale = (0.1f, 0.22f),
        Direction = (0, 360),
        Speed = (0.1f, 0.4f),
        Colors = [Palette.Sun],
        Sizes = [0, 1, 0.3f, 1, 0.4f, 1, 0],
    };

    private static readonly ParticleStyle snow = petals with
    {
        Picture = "effects/snowflake",
        Rate = 3,
        Scale = (0.12f, 0.24f),
        Direction = (255, 285),
    };

    private static readonly ParticleStyle gust = leaves with { Rate = 3, Life = (2, 3), Speed = (4, 6), Spin = (-400, 400) };

    private static readonly ParticleStyle glitter = fireflies with { Picture = "effects/spark", Rate = 2, Scale = (0.2f, 0.4f) };

    /// <summary>
    /// Arenas 0, 1, 3 and 5 get petals, as does a number that isn't listed.
    /// </summary>
    public static ParticleStyle Of(int arena) => arena switch
    {
        2 or 6 or 7 or 11 => fireflies,
        4 or 8 or 9 or 10 => leaves,
        12 => snow,
        13 => gust,
        14 => glitter,
        _ => petals,
    };
}
