namespace Pellomar.Engine;

/// <summary>
/// Random draws for what is only seen. They take none from <see cref="GameRandom"/>, so that the same seed gives the same match whether or
/// not it is drawn.
/// </summary>
public static class VisualRandom
{
    private static Random source = new(0);

    /// <summary>Without it each run looks the same, which comparing pictures depends on.</summary>
    public static void Seed(int seed) => source = new Random(seed);

    /// <summary>From 0 up to, not including, 1.</summary>
    public static float Value => source.NextSingle();

    public static float Between(float from, float to) => from + (to - from) * source.NextSingle();

    public static T Pick<T>(IReadOnlyList<T> items) => items[source.Next(items.Count)];
}
