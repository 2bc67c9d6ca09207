namespace Pellomar.Engine;

/// <summary>One line at a time, to the console and, once <see cref="OpenFile"/> was called, to a file.</summary>
public static class Log
{
    private static readonly Lock gate = new();
    private static StreamWriter? file;

    /// <summary>Every line as it is written; a test or a debug panel listens here.</summary>
    public static event Action<string>? Written;

    public static bool ToConsole { get; set; } = true;

    public static void Write(string line) => Put(line, Console.Out);

    public static void Warn(string line) => Put("warning: " + line, Console.Error);

    public static void Error(string line) => Put("error: " + line, Console.Error);

    /// <summary>Starts a fresh file; the one before it is kept beside it as ".old".</summary>
    public static void OpenFile(string path)
    {
        CloseFile();
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            if (File.Exists(path)) File.Move(path, path + ".old", overwrite: true);
            file = new StreamWriter(path) { AutoFlush = true };
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Warn($"[Log] no log file at {path}: {e.Message}");
        }
    }

    public static void CloseFile()
    {
        lock (gate)
        {
            file?.Dispose();
            file = null;
        }
    }

    private static void Put(string line, TextWriter console)
    {
        lock (gate)
        {
            if (ToConsole) console.WriteLine(line);
            try
            {
                file?.WriteLine($"{DateTime.UtcNow:HH:mm:ss.fff} {line}");
            }
            catch (IOException)
            {
                file = null; // A full disk must not stop the game.
            }
        }

        Written?.Invoke(line);
    }
}
