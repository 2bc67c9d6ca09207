using System.Runtime.InteropServices;
using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>
/// A picture in plain memory. What is drawn on its canvas is only recorded at first; then all processors paint it together, each a band
/// at a time.
/// </summary>
public sealed partial class SoftwareBitmap : IDisposable
{
    private const int bandHeight = 80;

    private readonly SKRect area;
    private readonly SKSurface[] bands;
    private readonly SKPictureRecorder recorder = new();
    private readonly ParallelLoop painters;
    private nint recording;

    /// <param name="pixels">They must outlive the picture.</param>
    public SoftwareBitmap(SKPixmap pixels)
    {
        area = SKRect.Create(pixels.Width, pixels.Height);
        bands = new SKSurface[(pixels.Height + bandHeight - 1) / bandHeight];
        for (var i = 0; i < bands.Length; i++)
        {
            var top = i * bandHeight;
            var info = pixels.Info.WithSize(pixels.Width, Math.Min(bandHeight, pixels.Height - top));
            bands[i] = SKSurface.Create(info, pixels.GetPixels(0, top), pixels.RowBytes);
            bands[i].Canvas.Translate(0, -top);
        }

        painters = new(band => Play(recording, bands[band].Canvas.Handle));
    }

    /// <summary>The canvas for one frame.</summary>
    public SKCanvas Begin() => recorder.BeginRecording(area, useRTree: true);

    /// <summary>Paints what was drawn since <see cref="Begin"/>.</summary>
    public void Finish()
    {
        recording = End(recorder.Handle);
        painters.Do(bands.Length);
        Free(recording);
    }

    public void Dispose()
    {
        recorder.Dispose();
        painters.Dispose();
        foreach (var band in bands) band.Dispose();
    }

    // Called directly: the library's own way allocates an object in every frame.
    [LibraryImport("libSkiaSharp", EntryPoint = "sk_picture_recorder_end_recording")]
    private static partial nint End(nint recorder);

    [LibraryImport("libSkiaSharp", EntryPoint = "sk_picture_playback")]
    private static partial void Play(nint picture, nint canvas);

    [LibraryImport("libSkiaSharp", EntryPoint = "sk_picture_unref")]
    private static partial void Free(nint picture);
}
