/*
 * Measures how many bytes the calling thread allocates per frame while a stage of 100 panels, each
 * with a star and a label, is stepped and drawn unchanged. The first 60 frames only warm up, so
 * what they allocate stays out of the average.
 */
using SkiaSharp;

namespace Pellomar.Bench;

/// <summary>A screen on which nothing changes.</summary>
internal static class Still
{
    private const int frames = 60;

    public static double Bytes(Ground ground)
    {
        using var stage = new Stage();
        var canvas = stage.Add(new Canvas());
        // Ten columns from x -315 to 315, ten rows from y -430 to 425.
        for (var i = 0; i < 100; i++)
            canvas.Add(new Image("ui/panel")
            {
                Position = new(i % 10 * 70 - 315, i / 10 * 95 - 430),
                Size = new(64, 88),
                Fill = Fill.Sliced,
                Contents = { new Image("ui/star") { Size = new(40, 40) }, new Label($"{i}", 26) },
            });

        // Made once, outside Frame, so that no frame pays for the delegate.
        Action<SKCanvas> draw = surface => ground.Renderer.Draw(stage, surface);
        // What comes to rest gets a sharper picture after a while.
        for (var i = 0; i < frames; i++) Frame();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < frames; i++) Frame();
        return (GC.GetAllocatedBytesForCurrentThread() - before) / (double)frames;

        void Frame()
        {
            stage.Step();
            ground.Time(draw);
        }
    }
}
