using System.Numerics;
using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>Draws what the queue has collected, as one camera sees it or as it lies on the screen.</summary>
internal sealed class RenderPass(Painter painter, RenderQueue queue) : IDisposable
{
    private readonly SKPaint fadePaint = new();
    private Matrix4x4 view;

    // What the canvas is set to now: the saved state without crops, then the crop and the fade in force.
    private int uncropped;
    private int crop;
    private int fade;

    public void Run(DrawList list, in Matrix4x4 view)
    {
        this.view = view;
        uncropped = painter.Canvas.Save();
        crop = -1;
        fade = -1;
        Draw(list, 0, list.Count);
        painter.Canvas.RestoreToCount(uncropped);
    }

    public void Dispose() => fadePaint.Dispose();

    private void Draw(DrawList list, int from, int to)
    {
        for (var i = from; i < to; i++)
        {
            ref readonly var entry = ref list[i];
            var entryFade = entry.From.Fade;
            if (entryFade != fade)
            {
                var end = i + 1;
                while (end < to && list[end].From.Fade == entryFade) end++;
                if (end > i + 1 || entry.Group is not null)
                {
                    DrawFaded(list, i, end);
                    i = end - 1;
                    continue;
                }
            }

            if (entry.Group is { } group) Draw(group, 0, group.Count);
            else Draw(entry.Visual!, entry.From, entryFade == fade ? 1 : queue.Fades[entryFade]);
        }
    }

    private void Draw(Visual visual, in Inherited from, float alpha)
    {
        if (from.Crop != crop)
        {
            painter.Canvas.RestoreToCount(uncropped);
            painter.Canvas.Save();
            CropTo(crop = from.Crop);
        }

        painter.LayerAlpha = fade < 0 ? 1 : queue.Fades[fade];
        painter.Draw(visual, from, alpha, view);
    }

    /// <summary>Things that fade together are drawn as one picture first: nobody sees an arm through a body.</summary>
    private void DrawFaded(DrawList list, int from, int to)
    {
        var canvas = painter.Canvas;
        var before = (uncropped, fade);
        canvas.RestoreToCount(uncropped);
        canvas.Save();
        canvas.ResetMatrix();

        var area = SKRect.Empty;
        if (!Measure(list, from, to, ref area)) area = canvas.DeviceClipBounds;
        fade = list[from].From.Fade;
        fadePaint.Color = SKColors.White.WithAlpha((byte)(queue.Fades[fade] * 255 + 0.5f));
        canvas.SaveLayer(area, fadePaint);
        uncropped = canvas.Save();
        crop = -1;
        Draw(list, from, to);

        (uncropped, fade) = before;
        canvas.RestoreToCount(uncropped);
        canvas.Save();
        crop = -1;
    }

    /// <summary>The pixels that a part of a list covers; false when something in it cannot tell.</summary>
    private bool Measure(DrawList list, int from, int to, ref SKRect area)
    {
        for (var i = from; i < to; i++)
        {
            ref readonly var entry = ref list[i];
            if (entry.Group is { } group)
            {
                if (!Measure(group, 0, group.Count, ref area)) return false;

                continue;
            }

            if (entry.Visual!.Extent is not { } extent) return false;

            var pixels = Painter.ToMatrix(entry.Visual.World * view).MapRect(extent);
            pixels.Inflate(2, 2);
            area = area.IsEmpty ? pixels : SKRect.Union(area, pixels);
        }

        return true;
    }

    private void CropTo(int index)
    {
        while (index >= 0)
        {
            (var crop, index) = queue.Crops[index];
            painter.Canvas.SetMatrix(Painter.ToMatrix(crop.Place * view));
            painter.Canvas.ClipRect(new(crop.Area.Left, -crop.Area.Bottom, crop.Area.Right, -crop.Area.Top), antialias: true);
        }
    }
}
