namespace Pellomar.Game.Util;

/// <summary>A clock that goes by the stage's time, which may run faster than real time.</summary>
public sealed class SceneClock : TimeProvider
{
    /// <summary>The time at the stage's first frame.</summary>
    public DateTimeOffset Start { get; init; } = new(2030, 6, 1, 12, 0, 0, TimeSpan.Zero);

    public override DateTimeOffset GetUtcNow() => Start.AddSeconds(Time.UnscaledNow);
}
