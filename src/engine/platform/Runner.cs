using System.Diagnostics;
using SDL;
using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>Runs a stage in a window: sixty updates a second, whatever the display does.</summary>
public sealed class Runner(Stage stage, GameWindow window) : IDisposable
{
    /// <summary>The most late updates that are made up for: a slow frame piles up no work.</summary>
    private const int maxAtOnce = 4;

    /// <summary>One frame in this many is drawn while the player works in another window.</summary>
    private const int framesAside = 6;

    private readonly HashSet<string> seen = [];
    private readonly SleepWatch sleep = new();
    private Action<SKCanvas>? paint;
    private float owed;
    private long began;

    // The first frame is drawn at once: the desktop gives a new window the focus only later.
    private int undrawn = framesAside;

    public Stage Stage => stage;

    public GameWindow Window => window;

    public Renderer Renderer { get; } = new(window.Graphics) { Bars = window.Bars };

    /// <summary>The work of the last frame, updates and drawing, without the wait for the display.</summary>
    public TimeSpan WorkTime { get; private set; }

    /// <summary>
    /// How many times as fast as usual the stage runs. At 0 it stands, and goes on frame by frame with <see cref="StepOnce"/>.
    /// </summary>
    public float Speed { get; set; } = 1;

    /// <summary>Painted over every frame of the window, in pixels of the game's screen, y down.</summary>
    public Action<SKCanvas>? Overlay { get; set; }

    public void StepOnce() => owed += 1;

    /// <summary>Loads a scene and runs until the window closes, or the end is asked for.</summary>
    public void Run(string scene, Task? end = null)
    {
        Renderer.IsLive = true;
        stage.AfterUpdate += ShowLast;
        window.Painted += TakeTime;
        stage.OnError ??= GoOn;
        try
        {
            stage.Scenes.Load(scene);
            Loop(end);
        }
        finally
        {
            stage.AfterUpdate -= ShowLast;
            window.Painted -= TakeTime;
            stage.TellQuit();
        }
    }

    /// <summary>
    /// Steps to a moment of a scene as fast as the machine can, and writes the picture of it. False when errors came on the way.
    /// </summary>
    public bool Capture(string scene, float at, string path)
    {
        stage.OnError ??= GoOn;
        stage.Scenes.Load(scene);
        // Layouts and first frames need one step.
        stage.Advance(Math.Max(at, Time.FrameDelta));
        Show();
        window.Capture(path, Paint);
        return seen.Count == 0;
    }

    public void Dispose() => Renderer.Dispose();

    private void Loop(Task? end)
    {
        var frame = TimeSpan.FromSeconds(Time.FrameDelta);
        var clock = Stopwatch.StartNew();
        var due = TimeSpan.Zero;

        while (!window.IsClosing)
        {
            if (end is { IsCompleted: true }) window.Close();
            window.TakeEvents(stage);
            window.ShowCursor();
            TellSleep();

            var late = clock.Elapsed - due;
            if (late < TimeSpan.Zero)
            {
                // The precise wait ends in a busy loop: not worth it for a window in the background.
                if (window.HasFocus) SDL3.SDL_DelayPrecise((ulong)-late.TotalNanoseconds);
                else SDL3.SDL_DelayNS((ulong)-late.TotalNanoseconds);
                continue;
            }

            var frames = Math.Min(1 + (int)(late / frame), maxAtOnce);
            due += frame * frames;
            if (due < clock.Elapsed) due = clock.Elapsed;

            began = Stopwatch.GetTimestamp();
            owed += frames * Speed;
            if (owed < 1) Show();
            for (; owed >= 1; owed--) stage.Step();
        }
    }

    private void TellSleep()
    {
        if (sleep.Noticed() is not { } slept) return;

        Device.SleepDuration = slept;
        stage.TellPause(true);
        Device.SleepDuration = default;
        stage.TellPause(false);
    }

    // Of several updates at once only the last is shown.
    private void ShowLast()
    {
        undrawn++;
        if (owed >= 2 || (undrawn < framesAside && !window.HasFocus && !Device.StayAwake)) return;

        undrawn = 0;
        Show();
    }

    private void Show() => window.Draw(paint ??= PaintWindow);

    private void TakeTime() => WorkTime = Stopwatch.GetElapsedTime(began);

    private void PaintWindow(SKCanvas canvas)
    {
        Paint(canvas);
        Overlay?.Invoke(canvas);
    }

    private void Paint(SKCanvas canvas)
    {
        try
        {
            Renderer.Draw(stage, canvas);
        }
        catch (Exception error) when (GoOn(error))
        {
            // Half a picture for one frame; the next one starts clean.
            canvas.RestoreToCount(1);
        }
    }

    // An error in one component must not end the game; the same one in every frame is told once.
    private bool GoOn(Exception error)
    {
        if (error is OutOfMemoryException) return false;

        if (seen.Add($"{error.GetType()} {error.StackTrace}")) Log.Error($"[{stage.Scenes.Current}] {error}");
        return true;
    }
}
