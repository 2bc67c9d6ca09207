namespace Pellomar.Game.Util;

/// <summary>The time of day by the clock of the stage, for what runs faster than the real one.</summary>
public sealed class HorlogeDeScene : TimeProvider
{
    private static readonly DateTimeOffset debut = new(2030, 6, 1, 12, 0, 0, TimeSpan.Zero);

    public override DateTimeOffset GetUtcNow() => debut.AddSeconds(Time.UnscaledNow);
}
