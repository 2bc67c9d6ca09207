namespace Pellomar.Server;

/// <summary>Saturday and Sunday, in universal time.</summary>
public readonly record struct Weekend(int Start)
{
    public const int Week = 7 * day;

    private const int day = 86400;

    // Unix time began on a Thursday.
    private const int firstSaturday = 2 * day;

    public int End => Start + 2 * day;

    /// <summary>The one under way, or else the one before.</summary>
    public static Weekend Latest(int now) => new(now - (now - firstSaturday) % Week);

    public bool Holds(int now) => now >= Start && now < End;

    /// <summary>From 0 to 1.</summary>
    public double Progress(int now) => Math.Clamp((double)(now - Start) / (End - Start), 0, 1);

    /// <summary>When it ends, or when the next one begins.</summary>
    public int NextChange(int now) => Holds(now) ? End : Start + Week;
}
