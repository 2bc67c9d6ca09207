using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>
/// Small pictures, kept at every angle at which they are shown. Without a graphics driver a turned picture takes five times as long to
/// draw as an upright one: a crowd of fighters is all turned limbs.
/// </summary>
internal sealed class TurnedPictures : IDisposable
{
    private const int angles = 256;
    private const int maxPixels = 20_000_000;
    private const int newPerFrame = 32;

    /// <summary>Pixels of a side. Large pictures are few, and would need finer steps.</summary>
    private const float largest = 180;

    private readonly record struct Key(Picture Picture, int Angle, Shade Shade);

    private readonly record struct Copy(SKImage? Image, float Scale);

    private readonly Dictionary<Key, Copy> copies = [];
    private readonly List<(Key Key, float Scale)> wanted = [];
    private readonly SKImage[] made = new SKImage[newPerFrame];
    private readonly ParallelLoop makers;
    private int pixels;

    public TurnedPictures() => makers = new(Make);

    /// <summary>Makes what the last frame missed.</summary>
    public void StartFrame()
    {
        if (wanted.Count == 0) return;

        makers.Do(wanted.Count);
        for (var i = 0; i < wanted.Count; i++)
        {
            var (key, scale) = wanted[i];
            if (copies[key].Image is { } smaller)
            {
                pixels -= smaller.Width * smaller.Height;
                smaller.Dispose();
            }

            copies[key] = new(made[i], scale);
            pixels += made[i].Width * made[i].Height;
        }

        wanted.Clear();
        // Most are of fighters long gone. Those in use are soon made again.
        if (pixels > maxPixels) Clear();
    }

    /// <summary>False when the picture is upright, large, or not to be had yet: then it is drawn as any other.</summary>
    public bool Draw(SKCanvas canvas, Picture picture, SKRect into, in SKMatrix matrix, in Shade shade, SKPaint brush)
    {
        if (matrix is { SkewX: 0, SkewY: 0 } && shade == Shade.None) return false;

        // From the drawing's units to pixels: mirrored or not, turned, and a little stretched.
        var (x, y) = (into.Width / picture.Area.Width, into.Height / picture.Area.Height);
        var (a, b, c, d) = (matrix.ScaleX * x, matrix.SkewY * x, matrix.SkewX * y, matrix.ScaleY * y);
        var area = a * d - b * c;
        var mirror = area < 0 ? -1 : 1;
        (a, c) = (a * mirror, c * mirror);
        var scale = MathF.Sqrt(MathF.Abs(area));
        if (scale * Math.Max(picture.Area.Width, picture.Area.Height) is 0 or > largest) return false;

        var angle = (int)MathF.Round(MathF.Atan2(b - c, a + d) * (angles / MathF.Tau)) & (angles - 1);
        if (Find(new(picture, angle, shade), scale) is not { Image: { } image } copy) return false;

        var (sin, cos) = MathF.SinCos(angle * (MathF.Tau / angles));
        var (width, height) = (image.Width * (a * cos - c * sin) / copy.Scale, image.Height * (b * sin + d * cos) / copy.Scale);
        var middle = matrix.MapPoint(into.MidX, into.MidY);
        var place = new SKMatrix(mirror, 0, middle.X, 0, 1, middle.Y, 0, 0, 1);
        canvas.SetMatrix(in place);
        canvas.DrawImage(image, SKRect.Create(-width / 2, -height / 2, width, height), new SKSamplingOptions(SKFilterMode.Linear), brush);
        canvas.SetMatrix(in matrix);
        return true;
    }

    public void Clear()
    {
        foreach (var copy in copies.Values) copy.Image?.Dispose();
        copies.Clear();
        wanted.Clear();
        pixels = 0;
    }

    public void Dispose()
    {
        Clear();
        makers.Dispose();
    }

    private Copy Find(in Key key, float scale)
    {
        if (!copies.TryGetValue(key, out var copy) || (copy.Image is null && MathF.Abs(scale - copy.Scale) > scale * 0.08f))
        {
            // What is seen once, or while it grows, is not worth keeping.
            return copies[key] = new(null, scale);
        }

        if (copy.Image is not null && scale <= copy.Scale * 1.02f) return copy;

        if (wanted.Count < newPerFrame && !IsWanted(key)) wanted.Add((key, scale * 1.05f));
        return default;
    }

    private bool IsWanted(in Key key)
    {
        foreach (var (other, _) in wanted)
            if (other == key) return true;
        return false;
    }

    private void Make(int number)
    {
        var ((picture, angle, shade), scale) = wanted[number];
        var (sin, cos) = MathF.SinCos(angle * (MathF.Tau / angles));
        var (width, height) = (picture.Area.Width * scale, picture.Area.Height * scale);
        var (w, h) = (MathF.Abs(width * cos) + MathF.Abs(height * sin), MathF.Abs(width * sin) + MathF.Abs(height * cos));
        using var bitmap = new SKBitmap((int)MathF.Ceiling(w) + 2, (int)MathF.Ceiling(h) + 2);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Translate(bitmap.Width / 2f, bitmap.Height / 2f);
            canvas.RotateRadians(angle * (MathF.Tau / angles));
            canvas.Scale(scale);
            canvas.Translate(-picture.Area.MidX, -picture.Area.MidY);
            if (shade != Shade.None)
            {
                using var filter = shade.Matrix();
                using var colours = new SKPaint { ColorFilter = filter };
                canvas.SaveLayer(picture.Area, colours);
            }

            picture.Paint(canvas);
            canvas.RestoreToCount(1);
        }

        bitmap.SetImmutable();
        made[number] = SKImage.FromBitmap(bitmap);
    }
}
