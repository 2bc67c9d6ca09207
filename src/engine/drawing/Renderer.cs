using System.Numerics;
using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>Draws a stage: every camera's picture, then what lies on the screen itself.</summary>
public sealed class Renderer : IDisposable
{
    private readonly Gathering gathering = new();
    private readonly Textures textures;
    private readonly Painter painter;
    private Camera? spare;

    /// <param name="context">That of the surface to be drawn on; null for one in plain memory.</param>
    public Renderer(GRContext? context = null)
    {
        textures = new(context);
        painter = new(textures);
    }

    /// <summary>How many things the last frame drew.</summary>
    public int Drawn => gathering.Count;

    /// <summary>Draws one frame. The canvas stands in pixels of the logical screen, y down: scale and move it before to fit a window.</summary>
    public void Draw(Stage stage, SKCanvas canvas)
    {
        var frame = canvas.TotalMatrix;
        textures.Unit = MathF.Sqrt(frame.ScaleX * frame.ScaleX + frame.SkewY * frame.SkewY) * Screen.Width / 768;
        stage.Pose();
        gathering.Take(stage);
        painter.Use(canvas);

        var state = canvas.Save();
        canvas.ClipRect(new(0, 0, Screen.Width, Screen.Height));
        canvas.Clear(SKColors.Black);
        var toSurface = new Matrix4x4(
            frame.ScaleX, frame.SkewY, 0, 0,
            -frame.SkewX, -frame.ScaleY, 0, 0,
            0, 0, 1, 0,
            frame.TransX + frame.SkewX * Screen.Height, frame.TransY + frame.ScaleY * Screen.Height, 0, 1);

        var cameras = Camera.InOrder();
        if (cameras.Count == 0) Film(spare ??= new(), canvas, frame, toSurface);
        foreach (var camera in cameras) Film(camera, canvas, frame, toSurface);
        Draw(gathering.Screen, toSurface, null);
        canvas.RestoreToCount(state);
    }

    /// <summary>The picture of a stage without any window, that many times the size of the logical screen.</summary>
    public SKImage Capture(Stage stage, float scale = 1)
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)(Screen.Width * scale), (int)(Screen.Height * scale)));
        surface.Canvas.Scale(scale);
        Draw(stage, surface.Canvas);
        return surface.Snapshot();
    }

    /// <summary>Writes the picture of a stage to a file, without any window.</summary>
    public static void SavePng(Stage stage, string path, float scale = 1)
    {
        using var renderer = new Renderer();
        using var picture = renderer.Capture(stage, scale);
        using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var file = File.Create(path);
        png.SaveTo(file);
    }

    public void Dispose()
    {
        painter.Dispose();
        textures.Dispose();
    }

    private void Film(Camera camera, SKCanvas canvas, in SKMatrix frame, in Matrix4x4 toSurface)
    {
        if (camera == spare) camera.ViewHeight = 7.68f / Screen.Aspect;

        var area = camera.PixelArea;
        var state = canvas.Save();
        canvas.SetMatrix(frame);
        canvas.ClipRect(new(area.Left, Screen.Height - area.Bottom, area.Right, Screen.Height - area.Top));
        if (camera.Background is { } color) canvas.Clear(color);
        Draw(gathering.World, camera.Projection(shaken: true) * toSurface, camera);
        canvas.RestoreToCount(state);
    }

    private void Draw(DrawList list, in Matrix4x4 view, Camera? camera)
    {
        var canvas = painter.Canvas;
        var uncropped = canvas.Save();
        var crop = -1;
        Draw(list, view, camera, ref crop, uncropped);
        canvas.RestoreToCount(uncropped);
    }

    private void Draw(DrawList list, in Matrix4x4 view, Camera? camera, ref int crop, int uncropped)
    {
        for (var i = 0; i < list.Count; i++)
        {
            ref readonly var item = ref list[i];
            if (camera is not null && (item.Layer.Mask & camera.Sees) == 0) continue;

            if (item.Group is not null)
            {
                Draw(item.Group, view, camera, ref crop, uncropped);
                continue;
            }

            var visual = item.Visual!;
            if (camera is not null && IsOutOfDepth(visual, view, camera)) continue;

            if (item.From.Crop != crop)
            {
                painter.Canvas.RestoreToCount(uncropped);
                painter.Canvas.Save();
                CropTo(crop = item.From.Crop, view);
            }

            painter.Draw(visual, item.From, view);
        }
    }

    private static bool IsOutOfDepth(Visual visual, in Matrix4x4 view, Camera camera)
    {
        var depth = Vector3.Dot(visual.World.Translation, new(view.M13, view.M23, view.M33)) + view.M43;
        return depth < camera.Near || depth > camera.Far;
    }

    private void CropTo(int index, in Matrix4x4 view)
    {
        while (index >= 0)
        {
            (var crop, index) = gathering.CropAt(index);
            var place = crop.Place * view;
            painter.Canvas.SetMatrix(Painter.ToMatrix(place, 1 / place.M44));
            var area = new SKRect(crop.Area.Left, -crop.Area.Bottom, crop.Area.Right, -crop.Area.Top);
            if (crop.Radius <= 0) painter.Canvas.ClipRect(area, antialias: true);
            else
            {
                using var round = new SKRoundRect(area, crop.Radius);
                painter.Canvas.ClipRoundRect(round, antialias: true);
            }
        }
    }
}
