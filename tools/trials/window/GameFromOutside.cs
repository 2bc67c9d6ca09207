using System.Diagnostics;
using System.Globalization;

namespace Pellomar.Trials;

/// <summary>The real program on the current X display, known as a player knows it: by its window, the mouse, and what it prints.</summary>
internal sealed class GameFromOutside : IDisposable
{
    private readonly Process game;
    private readonly List<string> lines = [];
    private readonly Lazy<(string Id, Vector2 Size)> window;
    private int linesRead;

    /// <param name="command">The program and its arguments.</param>
    public GameFromOutside(IReadOnlyList<string> command)
    {
        window = new(FindWindow);
        game = Process.Start(new ProcessStartInfo(command[0], command.Skip(1))
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            Environment = { ["SDL_VIDEO_DRIVER"] = "x11", ["SDL_AUDIO_DRIVER"] = "dummy" },
        })!;
        game.OutputDataReceived += Hear;
        game.ErrorDataReceived += Hear;
        game.BeginOutputReadLine();
        game.BeginErrorReadLine();
    }

    /// <summary>Waits for a line with these words, after the one that was waited for last. An error ends the wait.</summary>
    /// <param name="meanwhile">Done about once a second.</param>
    public void WaitFor(string words, int seconds, Action? meanwhile = null)
    {
        var watch = Stopwatch.StartNew();
        while (!HasSaid(words))
        {
            if (Error() is { } error) throw new IOException($"While the trial waited for \"{words}\", the game said: {error}");
            if (game.HasExited) throw new IOException($"The game has ended before it said \"{words}\".");
            if (watch.Elapsed.TotalSeconds > seconds) throw new TimeoutException($"The game has not said \"{words}\" within {seconds} s.");

            meanwhile?.Invoke();
            Task.Delay(TimeSpan.FromSeconds(1)).Wait();
        }
    }

    /// <param name="at">In shares of the window, from its upper left corner.</param>
    public void Click(Vector2 at) => Drag(at, at);

    public void Drag(Vector2 from, Vector2 to) =>
        Run("xdotool", [.. MoveTo(from), "mousedown", "1", .. MoveTo((from + to) / 2), .. MoveTo(to), "mouseup", "1"]);

    /// <returns>How many colours the picture has.</returns>
    public int Photograph(string file)
    {
        Run("import", "-silent", "-window", window.Value.Id, file);
        return int.Parse(Run("identify", "-format", "%k", file), CultureInfo.InvariantCulture);
    }

    /// <summary>Asks it to end, as the system does at a log-out.</summary>
    /// <returns>Its exit code.</returns>
    public int Close()
    {
        Run("sh", "-c", $"kill {game.Id}");
        if (!game.WaitForExit(TimeSpan.FromSeconds(30))) throw new TimeoutException("The game does not end.");

        game.WaitForExit();
        return game.ExitCode;
    }

    public void Dispose()
    {
        game.Kill(entireProcessTree: true);
        game.Dispose();
    }

    private static string Run(string tool, params string[] arguments)
    {
        using var process = Process.Start(new ProcessStartInfo(tool, arguments) { RedirectStandardOutput = true })!;
        var output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return process.ExitCode == 0 ? output.Trim() : throw new IOException($"{tool} {string.Join(' ', arguments)} has failed.");
    }

    private static (string, Vector2) FindWindow()
    {
        var id = Run("xdotool", "search", "--onlyvisible", "--name", "^Pellomar$");
        var geometry = Run("xdotool", "getwindowgeometry", "--shell", id).Split('\n').Select(line => line.Split('='))
            .ToDictionary(pair => pair[0], pair => int.Parse(pair[1], CultureInfo.InvariantCulture));
        return (id, new(geometry["WIDTH"], geometry["HEIGHT"]));
    }

    /// <summary>With a pause in which even a slow machine sees the pointer there.</summary>
    private string[] MoveTo(Vector2 share)
    {
        var pixel = share * window.Value.Size;
        return ["mousemove", "--window", window.Value.Id, $"{(int)pixel.X}", $"{(int)pixel.Y}", "sleep", "0.1"];
    }

    private void Hear(object sender, DataReceivedEventArgs heard)
    {
        if (heard.Data is not { } line) return;

        lock (lines) lines.Add(line);
        Log.Write(line);
    }

    private string? Error()
    {
        lock (lines) return lines.Find(Report.IsError);
    }

    private bool HasSaid(string words)
    {
        lock (lines)
        {
            var found = lines.FindIndex(linesRead, line => line.Contains(words, StringComparison.Ordinal));
            if (found >= 0) linesRead = found + 1;
            return found >= 0;
        }
    }
}
