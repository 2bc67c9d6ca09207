using System.Numerics;
using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>What a <see cref="Visual"/> draws with: its canvas stands in the visual's own units, and its paints carry all effects.</summary>
public sealed class Painter : IDisposable
{
    private static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear);
    private readonly SKPaint paint = new() { IsAntialias = true };
    private readonly Textures textures;
    private SKColor paintColor = SKColors.Black;
    private SKColorFilter? paintFilter;
    private Shade shade;

    internal Painter(Textures textures) => this.textures = textures;

    /// <summary>Leave it as it was: every Save needs its Restore.</summary>
    public SKCanvas Canvas { get; private set; } = null!;

    /// <summary>The visual's opacity with all that is inherited.</summary>
    public float Alpha { get; private set; }

    /// <summary>How many pixels of the surface one unit of the visual covers.</summary>
    public float PixelsPerUnit { get; private set; }

    /// <summary>Draws a picture into a rectangle.</summary>
    public void Draw(Picture picture, SKRect into)
    {
        var area = picture.Area;
        if (Find(picture, Math.Max(into.Width / area.Width, into.Height / area.Height)) is not { } patch) return;

        // With the clear pixel around it: that makes its edges smooth when it is turned.
        var (x, y) = (into.Width / (area.Width * patch.Scale), into.Height / (area.Height * patch.Scale));
        var pixels = patch.Pixels(picture, area);
        pixels.Inflate(1, 1);
        into.Inflate(x, y);
        Canvas.DrawImage(patch.Page.Image, pixels, into, smooth, Paint(SKColors.White));
    }

    /// <summary>Draws a piece of a picture, given in the drawing's units, into a rectangle.</summary>
    public void Draw(Picture picture, SKRect piece, SKRect into)
    {
        if (Find(picture, Math.Max(into.Width / piece.Width, into.Height / piece.Height)) is { } patch) Draw(picture, patch, piece, into);
    }

    /// <summary>Fills a rectangle with a picture whose margins keep their size: <paramref name="unit"/> is that of one unit of the drawing.</summary>
    public void DrawSliced(Picture picture, SKRect into, float unit)
    {
        if (Find(picture, unit) is not { } patch) return;

        var (area, margins) = (picture.Area, picture.Slices);
        // Too small for its margins: they shrink together.
        var fit = Math.Min(1, Math.Min(into.Width / ((margins.Left + margins.Right) * unit), into.Height / ((margins.Top + margins.Bottom) * unit)));
        var edge = unit * (float.IsNaN(fit) ? 1 : fit);
        ReadOnlySpan<float> fromX = [area.Left, area.Left + margins.Left, area.Right - margins.Right, area.Right];
        ReadOnlySpan<float> fromY = [area.Top, area.Top + margins.Top, area.Bottom - margins.Bottom, area.Bottom];
        ReadOnlySpan<float> toX = [into.Left, into.Left + margins.Left * edge, into.Right - margins.Right * edge, into.Right];
        ReadOnlySpan<float> toY = [into.Top, into.Top + margins.Top * edge, into.Bottom - margins.Bottom * edge, into.Bottom];
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
                Draw(picture, patch, new(fromX[column], fromY[row], fromX[column + 1], fromY[row + 1]), new(toX[column], toY[row], toX[column + 1], toY[row + 1]));
    }

    /// <summary>Fills a rectangle with copies of a picture, from the upper left; the last ones are cut.</summary>
    public void DrawTiled(Picture picture, SKRect into, float unit)
    {
        var area = picture.Area;
        var (width, height) = (area.Width * unit, area.Height * unit);
        if (Find(picture, unit) is not { } patch) return;

        for (var y = into.Top; y < into.Bottom; y += height)
            for (var x = into.Left; x < into.Right; x += width)
            {
                var (w, h) = (Math.Min(width, into.Right - x), Math.Min(height, into.Bottom - y));
                Draw(picture, patch, SKRect.Create(area.Left, area.Top, w / unit, h / unit), SKRect.Create(x, y, w, h));
            }
    }

    /// <summary>A paint to fill with, shared by all: use it at once. The visual's tint and every effect come on top of the colour.</summary>
    public SKPaint Paint(SKColor color)
    {
        color = color.WithAlpha((byte)(color.Alpha * Alpha + 0.5f));
        if (color != paintColor) paint.Color = paintColor = color;

        var filter = shade.Filter;
        if (filter != paintFilter) paint.ColorFilter = paintFilter = filter;
        return paint;
    }

    /// <summary>Gives a paint of one's own a colour under the visual's opacity, tint and effects.</summary>
    public SKPaint Dress(SKPaint own, SKColor color)
    {
        own.Color = color.WithAlpha((byte)(color.Alpha * Alpha + 0.5f));
        own.ColorFilter = shade.Filter;
        return own;
    }

    public void Dispose() => paint.Dispose();

    internal void Use(SKCanvas canvas) => Canvas = canvas;

    internal void Draw(Visual visual, in Inherited from, in Matrix4x4 view)
    {
        var place = visual.World * view;
        var alpha = from.Alpha * visual.Alpha * (visual.Tint.Alpha / 255f);
        // Behind or beside the camera's eye: nothing to see, and no matrix to draw it with.
        if (alpha <= 0 || place.M44 <= 0) return;

        var near = 1 / place.M44;
        PixelsPerUnit = MathF.Sqrt(Math.Max(place.M11 * place.M11 + place.M12 * place.M12, place.M21 * place.M21 + place.M22 * place.M22)) * near;
        Alpha = Math.Min(alpha, 1);
        shade = from.Shade.Tinted(visual.Tint);
        Canvas.SetMatrix(ToMatrix(place, near));
        visual.Draw(this);
    }

    private Patch? Find(Picture picture, float scale)
    {
        scale *= PixelsPerUnit;
        return scale > 0 && float.IsFinite(scale) ? textures.Find(picture, scale) : null;
    }

    private void Draw(Picture picture, Patch patch, SKRect piece, SKRect into)
    {
        if (piece is { Width: > 0, Height: > 0 }) Canvas.DrawImage(patch.Page.Image, patch.Pixels(picture, piece), into, smooth, Paint(SKColors.White));
    }

    /// <summary>The flat part of a place in space, for drawings with y down.</summary>
    internal static SKMatrix ToMatrix(in Matrix4x4 place, float near) => new(
        place.M11 * near, -place.M21 * near, place.M41 * near,
        place.M12 * near, -place.M22 * near, place.M42 * near,
        place.M14 * near, -place.M24 * near, 1);
}
