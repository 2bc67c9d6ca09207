using System.Diagnostics;
using System.Reflection;

namespace Pellomar.Harness;

public static class OwnProgram
{
    /// <summary>Starts the running program once more, in the way it was started itself: by its own name, or by "dotnet".</summary>
    public static ProcessStartInfo Again(params IEnumerable<string> arguments)
    {
        var host = Environment.ProcessPath!;
        string[] program = Path.GetFileNameWithoutExtension(host) == "dotnet" ? [Assembly.GetEntryAssembly()!.Location] : [];
        return new(host, [.. program, .. arguments]);
    }
}
