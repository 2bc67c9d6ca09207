using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Pellomar.Engine;

/// <summary>
/// Notices that the machine has slept: the time of day has gone on while its working time stood. A long frame, a debugger or a dragged
/// window moves both.
/// </summary>
internal sealed class SleepWatch
{
    private static readonly TimeSpan shortest = TimeSpan.FromSeconds(2);

    private DateTime epoch = Epoch;

    private static DateTime Epoch => DateTime.UtcNow - WorkingTime;

    // Of the systems' steady clocks, only that of Windows runs on in sleep.
    private static TimeSpan WorkingTime =>
        OperatingSystem.IsWindows() && QueryUnbiasedInterruptTime(out var ticks) != 0 ? new(ticks) : Stopwatch.GetElapsedTime(0);

    /// <summary>How long the machine has slept since the last call; null when it has not.</summary>
    public TimeSpan? Noticed()
    {
        var before = epoch;
        epoch = Epoch;
        return epoch - before >= shortest ? epoch - before : null;
    }

    [DllImport("kernel32")]
    private static extern int QueryUnbiasedInterruptTime(out long ticks);
}
