namespace Pellomar.Engine;

/// <summary>
/// Random numbers that the game's rules depend on: the same seed gives the same run. Looks use <see cref="VisualRandom"/>.
/// </summary>
public static class GameRandom
{
    private static Random source = new(0);

    public static void Seed(int seed) => source = new Random(seed);

    /// <summary>From 0 up to, not including, 1.</summary>
    public static float Value => source.NextSingle();

    public static float Between(float from, float to) => from + (to - from) * source.NextSingle();

    /// <summary>A whole number from <paramref name="from"/> up to, not including, <paramref name="to"/>.</summary>
    public static int Between(int from, int to) => to <= from ? from : source.Next(from, to);

    public static T Pick<T>(IReadOnlyList<T> items) => items[Between(0, items.Count)];
}
