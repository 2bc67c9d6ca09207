using System.Runtime.InteropServices;

namespace Pellomar.App;

/// <summary>
/// On Windows the game has no console of its own. What it says without a window, such as its help or its server's address, goes to the
/// one that started it.
/// </summary>
internal static class WindowsConsole
{
    private const int parentProcess = -1;

    public static void Attach()
    {
        // It fails when there is none, or when the game has one already: both are fine.
        if (OperatingSystem.IsWindows()) _ = AttachConsole(parentProcess);
    }

    [DllImport("kernel32")]
    private static extern bool AttachConsole(int process);
}
