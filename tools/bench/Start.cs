using System.Diagnostics;
using Pellomar.App;
using Pellomar.Game.Shell;
using SkiaSharp;

namespace Pellomar.Bench;

/// <summary>From the start of the program to its first picture, against a window of the same libraries that shows nothing.</summary>
internal static class Start
{
    private const int rounds = 7;

    public static double Ratio()
    {
        List<double> game = [], empty = [];
        for (var i = 0; i < rounds; i++)
        {
            game.Add(Run("game"));
            empty.Add(Run("empty"));
        }

        return Ground.Median(game) / Ground.Median(empty);
    }

    /// <summary>What the started program does: one picture, then it ends.</summary>
    public static int Show(string what)
    {
        using var window = new GameWindow("Bench", mayBeOffscreen: true);
        if (what == "empty")
        {
            window.Draw(static canvas => canvas.Clear(SKColors.CornflowerBlue));
            return 0;
        }

        Wiring.Install();
        using var stage = new Stage();
        using var renderer = new Renderer(window.Graphics);
        stage.Scenes.Load(ScenesDuJeu.Depart);
        stage.Step();
        window.Draw(canvas => renderer.Draw(stage, canvas));
        return 0;
    }

    private static double Run(string what)
    {
        var start = Stopwatch.GetTimestamp();
        using var child = Process.Start(Environment.ProcessPath!, ["--start", what]);
        child.WaitForExit();
        if (child.ExitCode != 0) throw new InvalidOperationException($"Starting '{what}' ended with {child.ExitCode}.");

        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
