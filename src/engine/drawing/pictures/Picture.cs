using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>A drawing, or a part of one, ready to be drawn at any size. Its numbers are in the drawing's own units, y down.</summary>
public sealed class Picture
{
    private const int maxStretched = 50;

    private readonly Action<SKCanvas> paint;
    private List<(SKSize Size, float Unit, Picture Picture)>? stretched;

    internal readonly List<Patch> patches = [];
    internal Patch? lastPatch;

    internal Picture(string name, SKRect area, Action<SKCanvas> paint)
    {
        Name = name;
        Area = area;
        this.paint = paint;
        Pivot = new(area.MidX, area.MidY);
    }

    public string Name { get; }

    /// <summary>What it covers of its drawing: all of it, or the box around a part.</summary>
    public SKRect Area { get; }

    /// <summary>The point that it turns around: the drawing's "data-pivot", else the middle.</summary>
    public SKPoint Pivot { get; internal init; }

    /// <summary>Margins that keep their size when it is stretched: the drawing's "data-slices".</summary>
    public SKRect Slices { get; internal init; }

    /// <summary>The square that shows the face: the drawing's "data-bust", else the whole area.</summary>
    public SKRect Bust { get; internal init; }

    public bool IsMissing { get; internal init; }

    /// <summary>A photograph, one unit to a pixel. It keeps a copy: the image may be disposed.</summary>
    public static Picture Of(string name, SKImage image)
    {
        var copy = SKBitmap.FromImage(image);
        var smooth = new SKSamplingOptions(SKFilterMode.Linear);
        return new(name, SKRect.Create(copy.Width, copy.Height), canvas => canvas.DrawBitmap(copy, 0, 0, smooth));
    }

    /// <summary>Draws it where its drawing has it, in the drawing's units.</summary>
    public void Paint(SKCanvas canvas) => paint(canvas);

    /// <summary>The whole of it in the middle of a square. Whoever asks disposes of it.</summary>
    public SKBitmap ToIcon(int pixels)
    {
        var icon = new SKBitmap(new SKImageInfo(pixels, pixels, SKColorType.Bgra8888, SKAlphaType.Unpremul));
        using var canvas = new SKCanvas(icon);
        canvas.Translate(pixels / 2f, pixels / 2f);
        canvas.Scale(pixels / Math.Max(Area.Width, Area.Height));
        canvas.Translate(-Area.MidX, -Area.MidY);
        Paint(canvas);
        return icon;
    }

    /// <summary>
    /// Cuts it into nine along its <see cref="Slices"/> for a rectangle: the margins keep their size, <paramref name="unit"/> for one unit
    /// of the drawing.
    /// </summary>
    internal void Slice(SKRect into, float unit, Span<SKRect> pieces, Span<SKRect> places)
    {
        // Too small for its margins: they shrink together.
        var fit = Math.Min(
            1, Math.Min(into.Width / ((Slices.Left + Slices.Right) * unit), into.Height / ((Slices.Top + Slices.Bottom) * unit)));
        var edge = unit * (float.IsNaN(fit) ? 1 : fit);
        ReadOnlySpan<float> fromX = [Area.Left, Area.Left + Slices.Left, Area.Right - Slices.Right, Area.Right];
        ReadOnlySpan<float> fromY = [Area.Top, Area.Top + Slices.Top, Area.Bottom - Slices.Bottom, Area.Bottom];
        ReadOnlySpan<float> toX = [into.Left, into.Left + Slices.Left * edge, into.Right - Slices.Right * edge, into.Right];
        ReadOnlySpan<float> toY = [into.Top, into.Top + Slices.Top * edge, into.Bottom - Slices.Bottom * edge, into.Bottom];
        for (var i = 0; i < 9; i++)
        {
            var (x, y) = (i % 3, i / 3);
            pieces[i] = new(fromX[x], fromY[y], fromX[x + 1], fromY[y + 1]);
            places[i] = new(toX[x], toY[y], toX[x + 1], toY[y + 1]);
        }
    }

    /// <summary>This picture stretched to a size by <see cref="Slice"/>, as a picture of its own.</summary>
    internal Picture Stretched(SKSize size, float unit)
    {
        foreach (var known in stretched ??= [])
            if (known.Size == size && known.Unit == unit) return known.Picture;

        // A bar that fills up passes through many sizes.
        if (stretched.Count == maxStretched) stretched.Clear();
        stretched.Add((size, unit, Stretch(SKRect.Create(size), unit)));
        return stretched[^1].Picture;
    }

    private Picture Stretch(SKRect area, float unit) =>
        new($"{Name} ({area.Width} x {area.Height})", area, canvas => PaintSlices(canvas, area, unit));

    private void PaintSlices(SKCanvas canvas, SKRect into, float unit)
    {
        Span<SKRect> pieces = stackalloc SKRect[9], places = stackalloc SKRect[9];
        Slice(into, unit, pieces, places);
        for (var i = 0; i < pieces.Length; i++)
        {
            var (piece, place) = (pieces[i], places[i]);
            if (piece is not { Width: > 0, Height: > 0 } || place is not { Width: > 0, Height: > 0 }) continue;

            canvas.Save();
            canvas.ClipRect(place);
            canvas.Translate(place.Left, place.Top);
            canvas.Scale(place.Width / piece.Width, place.Height / piece.Height);
            canvas.Translate(-piece.Left, -piece.Top);
            paint(canvas);
            canvas.Restore();
        }
    }
}
