using System.Diagnostics;
using System.Globalization;
using Pellomar.App;
using Pellomar.Game.Shell;
using SkiaSharp;

namespace Pellomar.Bench;

/// <summary>
/// From the launch of the game to its first picture, against a window of the same libraries that shows nothing. A data folder's very
/// first start is not timed.
/// </summary>
internal static class Start
{
    private const int rounds = 9;

    /// <summary>In seconds: by then the game is at home, and has noted what the next start needs.</summary>
    private const int firstVisit = 8;

    private const string shown = "first picture";

    public static List<double> Ratios()
    {
        var folder = Directory.CreateTempSubdirectory("pellomar-bench").FullName;
        try
        {
            Run("game", folder, $"{firstVisit}");
            List<double> game = [], empty = [];
            for (var i = 0; i < rounds; i++)
            {
                game.Add(Run("game", folder, "0"));
                empty.Add(Run("empty"));
            }

            return Ground.Ratios(game, empty);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>What the started program does: it tells of its first picture, stays for the seconds it is given, and ends.</summary>
    public static int Show(string[] what) => what is ["game", var folder, var seconds]
        ? ShowGame(folder, TimeSpan.FromSeconds(int.Parse(seconds, CultureInfo.InvariantCulture)))
        : ShowNothing();

    private static int ShowGame(string folder, TimeSpan stay)
    {
        Wiring.Install();
        return new SceneProgram("Pellomar", GameScenes.Start)
        {
            IsSingleInstance = true,
            HasServer = true,
            Prepare = runner =>
            {
                long? since = null;
                runner.Window.Painted += () =>
                {
                    if (since is null) Console.WriteLine(shown);
                    since ??= Stopwatch.GetTimestamp();
                    if (Stopwatch.GetElapsedTime(since.Value) >= stay) runner.Window.Close();
                };
            },
        }.Run(["--data-dir", folder]);
    }

    private static int ShowNothing()
    {
        using var window = new GameWindow("Bench", mayBeOffscreen: true);
        window.Painted += () => Console.WriteLine(shown);
        window.Draw(static canvas => canvas.Clear(SKColors.CornflowerBlue));
        return 0;
    }

    /// <summary>Milliseconds to the first picture.</summary>
    private static double Run(params string[] what)
    {
        var order = OwnProgram.Again(["--start", .. what]);
        order.RedirectStandardOutput = true;
        order.RedirectStandardError = true;
        // The game opens no window off screen unless it is told to.
        if (!GameWindow.HasDisplay) order.Environment["SDL_VIDEO_DRIVER"] = "offscreen";

        var start = Stopwatch.GetTimestamp();
        using var child = Process.Start(order)!;
        child.BeginErrorReadLine();
        while (child.StandardOutput.ReadLine() is { } line)
        {
            if (line != shown) continue;

            var time = Stopwatch.GetElapsedTime(start);
            child.StandardOutput.ReadToEnd();
            child.WaitForExit();
            return time.TotalMilliseconds;
        }

        throw new InvalidOperationException($"Starting '{what[0]}' shows nothing.");
    }
}
