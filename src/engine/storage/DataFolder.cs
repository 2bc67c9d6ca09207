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

    /// <summary>
    /// Creates the folder, for this user alone. One that the user chose, and that was there already, keeps its permissions: it may hold
    /// more than the game.
    /// </summary>
    public static void Open()
    {
        // On Windows the user's profile protects it.
        if (OperatingSystem.IsWindows()) return;

        const UnixFileMode own = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;
        try
        {
            if (!Directory.Exists(Path)) Directory.CreateDirectory(Path, own);
            else if (Path == Default) System.IO.File.SetUnixFileMode(Path, own);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"[DataFolder] {Path} is not private: {error.Message}");
        }
    }

    public static string File(params ReadOnlySpan<string> parts) => System.IO.Path.Combine([Path, .. parts]);
}
