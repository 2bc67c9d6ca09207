namespace Pellomar.Engine;

/// <summary>One line at a time, to the console and, once <see cref="OpenFile"/> was called, to a file.</summary>
public static class Log
{
    /// <summary>In bytes; a file that has grown beyond it becomes the old one.</summary>
    public const int LargestFile = 2_000_000;

    private static readonly Lock gate = new();
    private static StreamWriter? file;
    private static (string Path, string Title) opened;

    /// <summary>Every line as it is written; a test or a debug panel listens here.</summary>
    public static event Action<string>? Written;

    public static bool ToConsole { get; set; } = true;

    public static void Write(string line) => Put(line, Console.Out);

    public static void Warn(string line) => Put("warning: " + line, Console.Error);

    public static void Error(string line) => Put("error: " + line, Console.Error);

    /// <summary>Starts a fresh file; the one before it is kept beside it as ".old".</summary>
    /// <param name="title">The program and its version, for the first line.</param>
    public static void OpenFile(string path, string title = "")
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            opened = (path, title);
            lock (gate) StartFile();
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

    private static void StartFile()
    {
        CloseFile();
        if (File.Exists(opened.Path)) File.Move(opened.Path, opened.Path + ".old", overwrite: true);
        file = new StreamWriter(opened.Path) { AutoFlush = true };
        file.WriteLine($"{opened.Title}, {DateTime.UtcNow:u}");
    }

    private static void Put(string line, TextWriter console)
    {
        lock (gate)
        {
            if (ToConsole) console.WriteLine(line);
            try
            {
                if (file is { BaseStream: { CanSeek: true, Position: > LargestFile } }) StartFile();
                file?.WriteLine($"{DateTime.UtcNow:HH:mm:ss.fff} {line}");
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                file = null; // A full disk must not stop the game.
            }
        }

        Written?.Invoke(line);
    }
}
