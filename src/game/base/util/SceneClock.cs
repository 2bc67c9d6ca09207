namespace Pellomar.Game.Util;

/// <summary>The time of day by the clock of the stage, for what runs faster than the real one.</summary>
public sealed class SceneClock : TimeProvider
{
    /// <summary>The time at the stage's first frame.</summary>
    public DateTimeOffset Start { get; init; } = new(2030, 6, 1, 12, 0, 0, TimeSpan.Zero);

    public override DateTimeOffset GetUtcNow() => Start.AddSeconds(Time.UnscaledNow);
}
