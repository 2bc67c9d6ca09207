using System.Runtime.InteropServices;
using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>
/// Small pictures, kept at every angle at which they are shown. Without a graphics driver a turned picture takes five times as long to
/// draw as an upright one: a crowd of fighters is all turned limbs.
/// </summary>
internal sealed class TurnedPictures : IDisposable
{
    private const int angles = 256;
    private const int mostPixels = 20_000_000;
    private const int newPerFrame = 32;

    /// <summary>Pixels of a side. Large pictures are few, and would need finer steps.</summary>
    private const float largest = 180;

    private readonly record struct Key(Picture Picture, int Angle, Shade Shade);

    /// <param name="Box">Where the image lies, in its pixels, from the middle of the picture.</param>
    private readonly record struct Copy(SKImage? Image, float Scale, SKRect Box = default);

    private readonly Dictionary<Key, Copy> copies = [];
    private readonly List<(Key Key, float Scale)> wanted = [];
    private readonly Copy[] made = new Copy[newPerFrame];
    private readonly Crew makers;
    private int pixels;

    public TurnedPictures() => makers = new(Make);

    /// <summary>Makes what the last frame missed.</summary>
    public void StartFrame()
    {
        if (wanted.Count == 0) return;

        makers.Do(wanted.Count);
        for (var i = 0; i < wanted.Count; i++)
        {
            var key = wanted[i].Key;
            if (copies[key].Image is { } smaller)
            {
                pixels -= smaller.Width * smaller.Height;
                smaller.Dispose();
            }

            copies[key] = made[i];
            pixels += (int)(made[i].Box.Width * made[i].Box.Height);
        }

        wanted.Clear();
        // Most are of fighters long gone. Those in use are soon made again.
        if (pixels > mostPixels) Clear();
    }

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
        var side = scale * Math.Max(picture.Area.Width, picture.Area.Height);
        if (side is 0 or > largest) return false;

        // Half as large, half as many angles: its tips move no more from one to the next.
        var step = side <= largest / 2 ? 2 : 1;
        var angle = step * (int)MathF.Round(MathF.Atan2(b - c, a + d) * (angles / MathF.Tau) / step) & (angles - 1);
        if (Find(new(picture, angle, shade), scale) is not { Image: { } image } copy) return false;

        var (sin, cos) = MathF.SinCos(angle * (MathF.Tau / angles));
        var (wide, high) = ((a * cos - c * sin) / copy.Scale, (b * sin + d * cos) / copy.Scale);
        var box = new SKRect(copy.Box.Left * wide, copy.Box.Top * high, copy.Box.Right * wide, copy.Box.Bottom * high);
        var middle = stand.MapPoint(into.MidX, into.MidY);
        var place = new SKMatrix(mirror, 0, middle.X, 0, 1, middle.Y, 0, 0, 1);
        canvas.SetMatrix(in place);
        canvas.DrawImage(image, box, new SKSamplingOptions(SKFilterMode.Linear), brush);
        canvas.SetMatrix(in stand);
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

        // Turning adds clear corners, which take as long to draw as the rest.
        var ink = Ink(bitmap);
        using var pixmap = bitmap.PeekPixels();
        using var part = pixmap.ExtractSubset(ink);
        var box = SKRect.Create(ink.Left - bitmap.Width / 2f, ink.Top - bitmap.Height / 2f, ink.Width, ink.Height);
        made[number] = new(SKImage.FromPixelCopy(part), scale, box);
    }

    /// <summary>The box around all that is not clear, with a clear pixel on each side for smooth edges.</summary>
    private static SKRectI Ink(SKBitmap bitmap)
    {
        var all = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        var width = bitmap.Width;
        if (!all.ContainsAnyExcept(0u)) return SKRectI.Create(1, 1);

        var ink = new SKRectI(width, all.IndexOfAnyExcept(0u) / width, 0, all.LastIndexOfAnyExcept(0u) / width + 1);
        for (var y = ink.Top; y < ink.Bottom; y++)
        {
            var row = all.Slice(y * width, width);
            if (row.IndexOfAnyExcept(0u) is >= 0 and var first) ink.Left = Math.Min(ink.Left, first);
            ink.Right = Math.Max(ink.Right, row.LastIndexOfAnyExcept(0u) + 1);
        }

        ink.Inflate(1, 1);
        return SKRectI.Intersect(ink, bitmap.Info.Rect);
    }
}
