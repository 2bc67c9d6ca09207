namespace Pellomar.Engine;

/// <summary>Where this user's files of the game live.</summary>
public static class DataFolder
{
    private static string? path;

    /// <summary>The platform's own place for application data, unless PELLOMAR_DATA or the program chose another.</summary>
    public static string Path
    {
        get => path ??= Environment.GetEnvironmentVariable("PELLOMAR_DATA") is { Length: > 0 } chosen ? chosen : Default;
        set => path = value;
    }

    private static string Default => System.IO.Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        OperatingSystem.IsLinux() ? "pellomar" : "Pellomar");

    public static string File(params ReadOnlySpan<string> parts) => System.IO.Path.Combine([Path, .. parts]);
}
