namespace Pellomar.Engine;

/// <summary>
/// One line at a time, to the console and, once <see cref="OpenFile"/> was called, to a file. A line that finds no room is lost, and the
/// next one is tried again: neither a full disk nor a terminal that is gone or paused stops whoever writes.
/// </summary>
public static class Log
{
    /// <summary>In bytes; a file that has grown beyond it becomes the old one.</summary>
    public const int LargestFile = 2_000_000;

    private static readonly Lock gate = new();
    private static StreamWriter? file;
    private static (string Path, string Title, bool Append)? opened;

    /// <summary>Every line as it is written; a test or a debug panel listens here.</summary>
    public static event Action<string>? Written;

    public static bool ToConsole { get; set; } = true;

    public static void Write(string line) => Put(line, Console.Out);

    public static void Warn(string line) => Put("warning: " + line, Console.Error);

    public static void Error(string line) => Put("error: " + line, Console.Error);

    /// <summary>Starts a fresh file; the one before it is kept beside it as ".old".</summary>
    /// <param name="title">The program and its version, for the first line.</param>
    /// <param name="append">Goes on with the file that is there, until that is full.</param>
    public static void OpenFile(string path, string title = "", bool append = false)
    {
        Exception? trouble;
        lock (gate)
        {
            opened = (path, title, append);
            trouble = Try(StartFile);
        }

        if (trouble is not null) Warn($"[Log] no log file at {path}: {trouble.Message}");
    }

    public static void CloseFile()
    {
        lock (gate)
        {
            opened = null;
            EndFile();
        }
    }

    private static void StartFile()
    {
        if (opened is not var (path, title, append)) return;

        EndFile();
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);

        var last = new FileInfo(path);
        var target = last.Exists ? last.ResolveLinkTarget(returnFinalTarget: true) ?? last : last;
        append &= target is FileInfo { Exists: true, Length: <= LargestFile };

        // Only a file that holds something: "/dev/null" must stay where it is.
        if (!append && last is { Exists: true, Length: > 0, LinkTarget: null }) File.Move(path, path + ".old", overwrite: true);

        // Without a buffer, which after a full disk would fail for ever.
        var mode = append ? FileMode.Append : FileMode.Create;
        file = new(new FileStream(path, mode, FileAccess.Write, FileShare.Read, bufferSize: 0)) { AutoFlush = true };

        // A full disk may have cut the last line short.
        if (append) file.WriteLine();
        file.WriteLine($"{title}, {DateTime.UtcNow:u}");
    }

    private static void EndFile()
    {
        file?.Dispose();
        file = null;
    }

    private static void Put(string line, TextWriter console)
    {
        lock (gate)
        {
            if (ToConsole) ConsoleLines.Add(line, console);
            Try(() =>
            {
                if (file is null or { BaseStream: { CanSeek: true, Position: > LargestFile } }) StartFile();

                // What others have sent may be in it. None of that can pass for a line of its own.
                var inOne = line.ReplaceLineEndings(Environment.NewLine + "    ");
                file?.WriteLine(FormattableString.Invariant($"{DateTime.UtcNow:yyyy-MM-dd HH:mm:ss.fff}Z {inOne}"));
            });
        }

        Written?.Invoke(line);
    }

    private static Exception? Try(Action write)
    {
        try
        {
            write();
            return null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return e;
        }
    }
}
