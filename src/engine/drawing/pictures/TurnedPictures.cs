using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>
/// Small pictures, kept at every angle at which they are shown. Without a graphics driver a turned picture takes five times as long to
/// draw as an upright one: a crowd of fighters is all turned limbs.
/// </summary>
internal sealed class TurnedPictures : IDisposable
{
    private const int angles = 256;
    private const int mostPages = 5;
    private const int newPerFrame = 8;

    /// <summary>Pixels of a side. Large pictures are few, and would need finer steps.</summary>
    private const float largest = 180;

    private readonly record struct Copy(Page? Page, SKRect Pixels, float Scale);

    private readonly Dictionary<(Picture Picture, int Angle, Shade Shade), Copy> copies = [];
    private readonly List<Page> pages = [];
    private int made;

    public void StartFrame() => made = 0;

    /// <summary>False when the picture is upright, large, or not to be had yet: then it is drawn as any other.</summary>
    public bool Draw(SKCanvas canvas, Picture picture, SKRect into, in SKMatrix stand, in Shade shade, SKPaint brush)
    {
        if ((stand is { SkewX: 0, SkewY: 0 } && shade == Shade.None) || stand is not { Persp0: 0, Persp1: 0 }) return false;

        // From the drawing's units to pixels: mirrored or not, turned, and a little stretched.
        var (x, y) = (into.Width / picture.Area.Width, into.Height / picture.Area.Height);
        var (a, b, c, d) = (stand.ScaleX * x, stand.SkewY * x, stand.SkewX * y, stand.ScaleY * y);
        var area = a * d - b * c;
        var mirror = area < 0 ? -1 : 1;
        (a, c) = (a * mirror, c * mirror);
        var scale = MathF.Sqrt(MathF.Abs(area));
        if (scale * Math.Max(picture.Area.Width, picture.Area.Height) is 0 or > largest) return false;

        var angle = (int)MathF.Round(MathF.Atan2(b - c, a + d) * (angles / MathF.Tau)) & (angles - 1);
        if (Find(picture, angle, shade, scale) is not { } copy) return false;

        var (sin, cos) = MathF.SinCos(angle * (MathF.Tau / angles));
        var (width, height) = (copy.Pixels.Width * (a * cos - c * sin) / copy.Scale, copy.Pixels.Height * (b * sin + d * cos) / copy.Scale);
        var middle = stand.MapPoint(into.MidX, into.MidY);
        var place = new SKMatrix(mirror, 0, middle.X, 0, 1, middle.Y, 0, 0, 1);
        canvas.SetMatrix(in place);
        canvas.DrawImage(copy.Page!.Image, copy.Pixels, SKRect.Create(-width / 2, -height / 2, width, height), new SKSamplingOptions(SKFilterMode.Linear), brush);
        canvas.SetMatrix(in stand);
        return true;
    }

    public void Clear()
    {
        copies.Clear();
        foreach (var page in pages) page.Dispose();
        pages.Clear();
    }

    public void Dispose() => Clear();

    private Copy? Find(Picture picture, int angle, in Shade shade, float scale)
    {
        var key = (picture, angle, shade);
        if (!copies.TryGetValue(key, out var copy) || (copy.Page is null && MathF.Abs(scale - copy.Scale) > scale * 0.08f))
        {
            // What is seen once, or while it grows, is not worth keeping.
            copies[key] = new(null, default, scale);
            return null;
        }

        if (copy.Page is not null && scale <= copy.Scale * 1.02f) return copy;
        if (made == newPerFrame) return null;

        made++;
        return Make(picture, angle, shade, scale * 1.05f) is { } added ? copies[key] = added : null;
    }

    private Copy? Make(Picture picture, int angle, in Shade shade, float scale)
    {
        var (sin, cos) = MathF.SinCos(angle * (MathF.Tau / angles));
        var (width, height) = (picture.Area.Width * scale, picture.Area.Height * scale);
        var (w, h) = (MathF.Abs(width * cos) + MathF.Abs(height * sin), MathF.Abs(width * sin) + MathF.Abs(height * cos));
        using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(w) + 4, (int)MathF.Ceiling(h) + 4));
        var size = surface.Canvas.DeviceClipBounds;
        surface.Canvas.Translate(size.Width / 2f, size.Height / 2f);
        surface.Canvas.RotateRadians(angle * (MathF.Tau / angles));
        surface.Canvas.Scale(scale);
        surface.Canvas.Translate(-picture.Area.MidX, -picture.Area.MidY);
        if (shade != Shade.None)
        {
            using var colours = new SKPaint { ColorFilter = shade.Filter };
            surface.Canvas.SaveLayer(picture.Area, colours);
        }

        picture.Paint(surface.Canvas);
        surface.Canvas.RestoreToCount(1);

        using var image = surface.Snapshot();
        if (Keep(image) is not var (page, at)) return null;

        return new(page, SKRect.Create(at.X + 1, at.Y + 1, size.Width - 2, size.Height - 2), scale);
    }

    private (Page Page, SKPointI At)? Keep(SKImage image)
    {
        foreach (var page in pages)
            if (page.Take(image) is { } place) return (page, place);

        if (pages.Count == mostPages) return null;

        pages.Add(new((GRContext?)null));
        return (pages[^1], pages[^1].Take(image)!.Value);
    }
}
