/*
 * Hooks itself into a runner: the window's key event leads to Do, and the overlay to Draw. Keys
 * change the runner's speed, switch the two overlays or load a scene. Load tears the stage down
 * and sets up the server, texts and takeover again before the scene is built. The figures gather
 * in fields over 30 drawn frames.
 */
using System.Globalization;
using Pellomar.App;
using Pellomar.Game.Models;
using Pellomar.Game.Util;
using SkiaSharp;

namespace Pellomar.Gallery;

/// <summary>What helps to look closely at a scene: keys that stop, slow and rebuild it, and figures over the picture.</summary>
internal sealed class Workbench
{
    public const string Help = "F1 list   F2 figures   F5 rebuild   F6 pause   F7 one frame   F8 slower   F9 pointer";

    private static readonly float[] speeds = [1, 0.25f, 0.05f];

    private static readonly SKFont font = new(Fonts.Plain);
    private static readonly SKPaint ink = new() { Color = SKColors.White, IsAntialias = true };
    private static readonly SKPaint veil = new() { Color = new(0xb020142e) };
    private static readonly SKPaint line = new()
    {
        Color = new(0xfff255c0),
        IsAntialias = true,
        StrokeWidth = 4,
        Style = SKPaintStyle.Stroke,
    };

    private readonly Runner runner;
    private readonly Queue<Vector2> trace = [];

    private bool showsFigures = true;
    private bool showsPointer;
    /// <summary>
    /// An index into speeds, kept during a pause so that F6 goes on at the pace chosen last.
    /// </summary>
    private int speed;
    private SKTextBlob? figures;
    private int frames;
    private double busiest;
    private long allocated;
    private int collections;

    public Workbench(Runner runner)
    {
        this.runner = runner;
        runner.Window.KeyPressed += Do;
        runner.Overlay = Draw;
        SetUp();
    }

    private void Do(Key key)
    {
        switch (key)
        {
            case Key.F1: Load(GalleryScenes.List); break;
            case Key.F2: showsFigures = !showsFigures; break;
            case Key.F5:
                // Code, drawings and sounds may have changed.
                GalleryScenes.Register();
                Pictures.Forget();
                Sounds.Forget();
                Load(runner.Stage.Scenes.Current);
                break;
            case Key.F6: runner.Speed = runner.Speed > 0 ? 0 : speeds[speed]; break;
            case Key.F7:
                // Stopped first, so that the single step is not followed by ordinary ones.
                runner.Speed = 0;
                runner.StepOnce();
                break;
            // Goes 1, 0.25, 0.05 and back to 1; it also ends a pause, as each of these is above 0.
            case Key.F8: runner.Speed = speeds[speed = (speed + 1) % speeds.Length]; break;
            case Key.F9: showsPointer = !showsPointer; break;
        }
    }

    private void Load(string scene)
    {
        // What outlasts a scene in the game must not outlast it here: the shell, a match, a link to the master.
        foreach (var thing in runner.Stage.Root.Children.ToArray()) thing.DestroyNow();
        Time.Scale = 1;
        GameModules.ResetFully();
        Wiring.Install();
        SetUp();
        // Comes last, because a scene's function may log in through TestServer.Current while it
        // builds the scene.
        runner.Stage.Scenes.Load(scene);
    }

    private void SetUp()
    {
        _ = new TestServer();
        TestServer.SetLanguage(SampleHome.Language);
        LocaleParser.LoadOffline(SampleHome.Language);
        runner.Stage.Add(GameTakeover.Create());
    }

    private void Draw(SKCanvas canvas)
    {
        if (showsFigures) DrawFigures(canvas);
        if (showsPointer) DrawPointer(canvas);
    }

    private void DrawFigures(SKCanvas canvas)
    {
        // The peak and not the mean, so that a single slow frame among the 30 shows.
        busiest = Math.Max(busiest, runner.WorkTime.TotalMilliseconds);
        // The text is made anew on the 30th frame, or at once if there is none yet. If 9000 bytes
        // came up in 30 frames, it says 300 bytes a frame. The first text counts from the
        // program's start, as both baselines begin at 0.
        if (++frames == 30 || figures is null)
        {
            var (bytes, cleaned) = (GC.GetTotalAllocatedBytes(precise: true), GC.CollectionCount(0));
            font.Size = Screen.Width / 42;
            figures?.Dispose();
            figures = SKTextBlob.Create(string.Create(CultureInfo.InvariantCulture,
                $"{runner.Stage.Scenes.Current}   {busiest:0.0} ms   {Count(runner.Stage.Root)} objects   {runner.Renderer.Drawn} drawn   {(bytes - allocated) / frames} bytes a frame   {cleaned - collections} collections   x{runner.Speed}"), font);
            frames = 0;
            busiest = 0;
            collections = cleaned;
            // The line itself is not to be counted.
            allocated = GC.GetTotalAllocatedBytes(precise: true);
        }

        // At a screen width of 840 the font is 20, the bar 32 high and the baseline at 23.
        canvas.DrawRect(0, 0, Screen.Width, font.Size * 1.6f, veil);
        canvas.DrawText(figures, font.Size / 2, font.Size * 1.15f, ink);
    }

    private void DrawPointer(SKCanvas canvas)
    {
        // Input counts y from the bottom, the canvas from the top: at height 1000, a y of 200 is
        // drawn at 800.
        trace.Enqueue(new(Input.Position.X, Screen.Height - Input.Position.Y));
        if (trace.Count > 90) trace.Dequeue();

        // Begins at the oldest point, so the first line has no length, and ends at the newest,
        // where the circle goes.
        var before = trace.Peek();
        foreach (var point in trace)
        {
            canvas.DrawLine(before.X, before.Y, point.X, point.Y, line);
            before = point;
        }

        canvas.DrawCircle(before.X, before.Y, Input.IsDown ? 30 : 14, line);
    }

    /// <summary>
    /// Counts the object itself and everything below it: a root with two childless children gives
    /// 3.
    /// </summary>
    private static int Count(SceneObject thing)
    {
        var count = 1;
        foreach (var child in thing.Children) count += Count(child);
        return count;
    }
}
