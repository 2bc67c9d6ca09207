using System.Diagnostics;
using Pellomar.Engine;
using SkiaSharp;

namespace Pellomar.Bench;

/// <summary>Where the figures are taken: a picture of the phone's size, made by the machine's own driver, or in software without one.</summary>
internal sealed class Ground : IDisposable
{
    private readonly GameWindow window = new("Bench", mayBeOffscreen: true);
    private readonly SKSurface surface;

    public Ground()
    {
        var size = new SKImageInfo((int)Screen.Width, (int)Screen.Height);
        surface = window.Graphics is { } graphics ? SKSurface.Create(graphics, budgeted: false, size) : SKSurface.Create(size);
        Renderer = new(window.Graphics);
    }

    public Renderer Renderer { get; }

    public SKCanvas Canvas => surface.Canvas;

    /// <summary>Milliseconds that some work takes, with all that it asks of the driver.</summary>
    public double Time(Action work)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        window.Graphics?.Flush(submit: true, synchronous: true);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    public static double Median(List<double> values)
    {
        values.Sort();
        return values[values.Count / 2];
    }

    public void Dispose()
    {
        Renderer.Dispose();
        surface.Dispose();
        window.Dispose();
    }
}
