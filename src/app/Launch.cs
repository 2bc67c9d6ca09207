/*
 * Turns the command line into one run of a scene, either live or as a single captured picture. Run
 * declares the options and their checks, and adds the tools as subcommands beside them. When the
 * options are valid, its action sets the data folder, the log and the screen size, which are
 * shared by the whole program, then builds the record and calls Play. Play sets up the stage,
 * window and runner, and the number it returns becomes the exit code.
 */
using System.CommandLine;
using System.Globalization;
using System.Numerics;
using Pellomar.Engine;

namespace Pellomar.App;

/// <summary>How the program was asked to start.</summary>
public sealed record Launch
{
    public required string Scene { get; init; }
    /// <summary>
    /// Play reads it only when Capture is set; a live run ignores it.
    /// </summary>
    public float At { get; init; }
    public string? Capture { get; init; }
    public float Speed { get; init; } = 1;
    public int Seed { get; init; }

    /// <summary>Reads the options and runs the program to its end. Bad options are explained, and end it with 1.</summary>
    /// <param name="firstScene">Where to start when no scene is named.</param>
    /// <param name="tools">Commands that need no window.</param>
    public static int Run(string[] args, string title, string firstScene, params ReadOnlySpan<Command> tools)
    {
        var scene = new Option<string>("--scene") { HelpName = "NAME", Description = "start in this scene", DefaultValueFactory = _ => firstScene };
        var at = new Option<float>("--at") { HelpName = "SECONDS", Description = "the moment of the scene to capture" };
        var capture = new Option<string>("--capture") { HelpName = "FILE.png", Description = "write a picture of that moment and end; needs no display" };
        var speed = new Option<float>("--speed") { HelpName = "N", Description = "run N times as fast", DefaultValueFactory = _ => 1 };
        // Nullable, so that a seed of 0 differs from no seed at all, for which the action takes
        // the system's tick count.
        var seed = new Option<int?>("--seed") { HelpName = "N", Description = "fix every random draw" };
        var screen = new Option<string>("--screen") { HelpName = "WxH", Description = "size of the game's screen", DefaultValueFactory = _ => "1080x1920" };
        var data = new Option<string>("--data-dir") { HelpName = "DIR", Description = "where settings, cache and logs are kept" };
        var log = new Option<string>("--log") { HelpName = "FILE", Description = "where to write the log" };

        scene.Validators.Add(result =>
        {
            if (result.GetValue(scene) is { } name && !Scenes.Exists(name))
                result.AddError($"No scene is called '{name}'. There are: {string.Join(", ", Scenes.Known.Select(known => known.Name).Order())}.");
        });
        speed.Validators.Add(result =>
        {
            // Written as "not in the range" so that NaN, which fails both comparisons, is refused
            // as well.
            if (result.GetValue(speed) is not (> 0 and <= 100)) result.AddError("--speed takes a number above 0, up to 100.");
        });
        screen.Validators.Add(result =>
        {
            if (Size(result.GetValue(screen)) is null) result.AddError("--screen takes a size such as 1080x1920, from 100 to 8000 a side.");
        });

        var root = new RootCommand(title) { scene, at, capture, speed, seed, screen, data, log };
        foreach (var tool in tools) root.Add(tool);
        root.SetAction(options =>
        {
            // Must come before the log is opened, whose default path lies inside this folder.
            if (options.GetValue(data) is { } folder) DataFolder.Path = folder;
            Log.OpenFile(options.GetValue(log) ?? DataFolder.File("logs", "pellomar.log"));
            // The validator has refused each text for which Size gives null, and the action does
            // not run after such an error. Loosening one without the other would make this throw.
            Screen.Size = Size(options.GetValue(screen))!.Value;
            return new Launch
            {
                Scene = options.GetValue(scene)!,
                At = options.GetValue(at),
                Capture = options.GetValue(capture),
                Speed = options.GetValue(speed),
                Seed = options.GetValue(seed) ?? Environment.TickCount,
            }.Play(title);
        });
        return root.Parse(args).Invoke();
    }

    private int Play(string title)
    {
        // A missing platform feature ends in a logged message and 1. Other exceptions leave this
        // method, once the runner, the window and the stage have been disposed in that order.
        try
        {
            using var stage = new Stage(Seed);
            using var window = new GameWindow(title, mayBeOffscreen: Capture is not null);
            stage.Scenes.Load(Scene);

            using var runner = new Runner(stage, window) { Speed = Speed };
            if (Capture is null) return runner.Run() ? 0 : 1;

            runner.Capture(At, Capture);
            return 0;
        }
        catch (PlatformNotSupportedException error)
        {
            Log.Error(error.Message);
            return 1;
        }
    }

    /// <summary>
    /// Null unless the text is two plain whole numbers around one small "x", each from 100 to 8000.
    /// "1080x1920" gives (1080, 1920), while "99x1920", "+200x300" and "200x300x400" give null: the
    /// first is too small, the second has a sign, and the third splits into three parts.
    /// </summary>
    private static Vector2? Size(string? text) =>
        text?.Split('x') is [var width, var height]
        && int.TryParse(width, NumberStyles.None, CultureInfo.InvariantCulture, out var x) && x is >= 100 and <= 8000
        && int.TryParse(height, NumberStyles.None, CultureInfo.InvariantCulture, out var y) && y is >= 100 and <= 8000
            ? new(x, y)
            : null;
}
