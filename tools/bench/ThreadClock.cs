using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Pellomar.Bench;

/// <summary>The processor time of the calling thread: it stands still while other programs have their turn.</summary>
internal static class ThreadClock
{
    private const int onLinux = 3, onMac = 16;

    /// <summary>The thread's processor time; on Windows, which counts that in steps as long as a frame, the wall-clock time.</summary>
    public static double Milliseconds
    {
        get
        {
            if (OperatingSystem.IsWindows()) return Stopwatch.GetElapsedTime(0).TotalMilliseconds;
            if (Read(OperatingSystem.IsMacOS() ? onMac : onLinux, out var time) != 0)
                throw new PlatformNotSupportedException("This system has no clock for one thread.");

            return time.Seconds * 1e3 + time.Nanoseconds / 1e6;
        }
    }

    [DllImport("libc", EntryPoint = "clock_gettime")]
    private static extern int Read(int clock, out Moment time);

    [StructLayout(LayoutKind.Sequential)]
    private readonly record struct Moment(long Seconds, long Nanoseconds);
}
