using System.Globalization;
using System.Runtime.CompilerServices;

namespace Pellomar.Tests;

internal static class English
{
    /// <summary>
    /// The tests begin in English on every machine. The runner's own setting would still hold after the game has changed its language.
    /// </summary>
    [ModuleInitializer]
    internal static void Speak() =>
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.GetCultureInfo("en-US");
}
