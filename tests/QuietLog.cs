using System.Runtime.CompilerServices;

namespace Pellomar.Tests;

internal static class QuietLog
{
    /// <summary>
    /// Once a test is red, the runner repeats all that the tests have written to the console. The names of the red ones would be lost in
    /// the game's log.
    /// </summary>
    [ModuleInitializer]
    internal static void KeepOffTheConsole() => Log.ToConsole = false;
}
