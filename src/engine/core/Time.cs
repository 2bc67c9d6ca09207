namespace Pellomar.Engine;

/// <summary>The clock of the running stage, in seconds. Scaled time follows <see cref="Scale"/>: it can run fast, slow or stand.</summary>
public static class Time
{
    /// <summary>The length of one regular frame: the game always runs at sixty updates a second.</summary>
    public const float FrameDelta = 1 / 60f;

    // Sixty sixtieths must make one second, whatever the rounding.
    internal const double Tolerance = 1e-5;

    internal static double now;
    internal static double unscaledNow;
    private static float scale = 1;

    public static float Delta { get; internal set; }

    public static float UnscaledDelta { get; internal set; }

    public static float Now => (float)now;

    public static float UnscaledNow => (float)unscaledNow;

    public static int Frame { get; internal set; }

    /// <summary>From 0 (everything stands) to 10.</summary>
    public static float Scale
    {
        get => scale;
        set => scale = Math.Clamp(value, 0, 10);
    }

    internal static void Advance(float seconds)
    {
        UnscaledDelta = seconds;
        Delta = seconds * scale;
        now += Delta;
        unscaledNow += seconds;
        Frame++;
    }

    internal static void Reset()
    {
        now = 0;
        unscaledNow = 0;
        scale = 1;
        Delta = 0;
        UnscaledDelta = 0;
        Frame = 0;
    }
}
