using System.Numerics;
using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>Draws a stage: every camera's picture, then what lies on the screen itself.</summary>
public sealed class Renderer : IDisposable
{
    private readonly RenderQueue queue = new();
    private readonly Textures textures;
    private readonly Painter painter;
    private readonly RenderPass pass;
    private Camera? defaultCamera;
    private string scene = "";

    /// <param name="context">The graphics driver's context for the surface to be drawn on; null to draw in plain memory.</param>
    public Renderer(GRContext? context = null)
    {
        textures = new(context);
        painter = new(textures);
        pass = new(painter, queue);
    }

    /// <summary>The colour of the screen where no camera's picture lies.</summary>
    public SKColor Bars { get; init; } = SKColors.Black;

    /// <summary>
    /// For a running window: a picture that can be missing for a moment is drawn in the background, and shown when it is ready. Otherwise
    /// each frame waits for all that it needs.
    /// </summary>
    public bool IsLive { get => textures.IsLive; set => textures.IsLive = value; }

    /// <summary>How many things the last frame drew.</summary>
    public int Drawn => queue.Count;

    /// <summary>
    /// Draws one frame. The canvas stands in pixels of the logical screen, y down: scale and move it before to fit a window.
    /// </summary>
    public void Draw(Stage stage, SKCanvas canvas)
    {
        var frame = canvas.TotalMatrix;
        textures.Unit = MathF.Sqrt(frame.ScaleX * frame.ScaleX + frame.SkewY * frame.SkewY) * Screen.Width / 768;
        if (scene != stage.Scenes.Current)
        {
            scene = stage.Scenes.Current;
            textures.FreeUnused();
        }

        textures.NextFrame();
        stage.Pose();
        queue.Collect(stage);
        painter.Use(canvas);
        Paint(canvas, frame);
        if (!textures.CatchUp()) Paint(canvas, frame);
    }

    /// <summary>The picture of a stage without any window, that many times the size of the logical screen.</summary>
    public SKImage Capture(Stage stage, float scale = 1)
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)(Screen.Width * scale), (int)(Screen.Height * scale)));
        surface.Canvas.Scale(scale);
        Draw(stage, surface.Canvas);
        return surface.Snapshot();
    }

    /// <summary>Waits for the pictures that are being drawn in the background.</summary>
    public void FinishPictures() => textures.Finish();

    public void Dispose()
    {
        pass.Dispose();
        painter.Dispose();
        textures.Dispose();
    }

    private void Paint(SKCanvas canvas, in SKMatrix frame)
    {
        var state = canvas.Save();
        canvas.ClipRect(new(0, 0, Screen.Width, Screen.Height));
        canvas.Clear(Bars);
        var toSurface = new Matrix4x4(
            frame.ScaleX, frame.SkewY, 0, 0,
            -frame.SkewX, -frame.ScaleY, 0, 0,
            0, 0, 1, 0,
            frame.TransX + frame.SkewX * Screen.Height, frame.TransY + frame.ScaleY * Screen.Height, 0, 1);

        if (Camera.Running.Count == 0) DrawCamera(defaultCamera ??= new(), canvas, frame, toSurface);
        foreach (var camera in Camera.Running) DrawCamera(camera, canvas, frame, toSurface);
        pass.Run(queue.Screen, toSurface);
        canvas.RestoreToCount(state);
    }

    private void DrawCamera(Camera camera, SKCanvas canvas, in SKMatrix frame, in Matrix4x4 toSurface)
    {
        if (camera == defaultCamera) camera.ViewHeight = 7.68f / Screen.Aspect;

        var area = camera.PixelArea;
        var state = canvas.Save();
        canvas.SetMatrix(frame);
        canvas.ClipRect(new(area.Left, Screen.Height - area.Bottom, area.Right, Screen.Height - area.Top));
        if (camera.Background is { } color) canvas.Clear(color);
        pass.Run(queue.World, camera.Projection(shakenBy: 1 / frame.ScaleX) * toSurface);
        canvas.RestoreToCount(state);
    }
}
