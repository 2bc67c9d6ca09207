using System.Globalization;
using System.Runtime.CompilerServices;

namespace Pellomar.Tests;

internal static class English
{
    /// <summary>
    /// The tests speak it on every machine. It is only where they begin: the runner's own setting would also hold when the game changes
    /// its language.
    /// </summary>
    [ModuleInitializer]
    internal static void Speak() =>
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.GetCultureInfo("en-US");
}
