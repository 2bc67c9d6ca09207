using System.Diagnostics;
using SkiaSharp;

namespace Pellomar.Bench;

/// <summary>What the benchmarks paint on: a picture of the phone's size, made as a window of this machine would be.</summary>
internal sealed class Ground : IDisposable
{
    private readonly GameWindow window = new("Bench", mayBeOffscreen: true);
    private readonly SKSurface? surface;
    private readonly SKBitmap? pixels;
    private readonly SoftwareBitmap? picture;

    public Ground()
    {
        var size = new SKImageInfo((int)Screen.Width, (int)Screen.Height);
        if (window.Graphics is { } graphics) surface = SKSurface.Create(graphics, budgeted: false, size);
        else picture = new((pixels = new(size)).PeekPixels());
        Renderer = new(window.Graphics);
    }

    public Renderer Renderer { get; }

    public static double Time(Action work)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>Milliseconds until all of it is painted.</summary>
    public double Time(Action<SKCanvas> paint)
    {
        var start = Stopwatch.GetTimestamp();
        paint(surface?.Canvas ?? picture!.Begin());
        window.Graphics?.Flush(submit: true, synchronous: true);
        picture?.Finish();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    public double TimeFrame(Stage stage) => Time(canvas => Renderer.Draw(stage, canvas));

    /// <summary>The ratios between two things that were timed equally often.</summary>
    public static List<double> Ratios(List<double> ours, List<double> theirs) => [.. ours.Zip(theirs, (one, other) => one / other)];

    /// <summary>Sorts them, too.</summary>
    public static double Median(List<double> values)
    {
        values.Sort();
        return values[values.Count / 2];
    }

    public void Dispose()
    {
        Renderer.Dispose();
        surface?.Dispose();
        picture?.Dispose();
        pixels?.Dispose();
        window.Dispose();
    }
}
