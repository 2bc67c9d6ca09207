/*
 * Draws a picture, or a plain rectangle when there is none, inside the element's box. The picture
 * is looked up by name when first needed and then kept. Draw works out the target rectangle, and
 * for a partial fill clips the canvas before the same full drawing, so the picture is cut off
 * rather than squeezed.
 */
using System.Numerics;
using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>From where an <see cref="Image"/> fills as its <see cref="Image.FillAmount"/> grows.</summary>
public enum FillFrom
{
    Left,
    Right,
    Bottom,
    Top,

    /// <summary>Around the centre, from twelve o'clock.</summary>
    Clockwise,
    CounterClockwise,
}

/// <summary>A picture, or a plain area of its tint, on a canvas.</summary>
public class Image(string picture = "", string? name = null) : Element(name ?? picture[(picture.LastIndexOfAny(['/', '#']) + 1)..])
{
    private string source = picture;
    private Picture? shown;
    private SKPath? slice;
    private (SKRect, float, FillFrom) sliceOf;

    /// <summary>
    /// Keeps the given picture at once, so it is not looked up by its name.
    /// </summary>
    public Image(Picture picture, string? name = null) : this(picture.Name, name) => shown = picture;

    /// <summary>The name of the picture; empty for a plain area.</summary>
    public string Source
    {
        get => source;
        set
        {
            if (source == value) return;

            source = value;
            // Drops the old picture so that the next use of Picture looks up the new name.
            // MarkMoved follows because the natural size may change with it.
            shown = null;
            MarkMoved();
        }
    }

    public Picture? Picture
    {
        get => shown ??= source == "" ? null : Pictures.Get(source);
        set
        {
            shown = value;
            source = value?.Name ?? "";
            MarkMoved();
        }
    }

    public Fill Fill { get; set; }

    /// <summary>Shows the whole picture undistorted inside the rectangle.</summary>
    public bool KeepsShape { get; set; }

    /// <summary>The share that is shown, from 0 to 1.</summary>
    public float FillAmount { get; set; } = 1;

    public FillFrom FillFrom { get; set; }

    public override Vector2 NaturalSize => Picture is { Area: var area } ? new(area.Width, area.Height) : default;

    protected internal override void Draw(Painter painter)
    {
        var box = Rect;
        // Rect has y up and the canvas y down, so both edges change sign and swap. With the pivot
        // at the bottom and a height of 100, Rect runs from 0 to 100 and this from -100 to 0.
        var into = new SKRect(box.Left, -box.Bottom, box.Right, -box.Top);
        if (FillAmount <= 0 || into.Width <= 0 || into.Height <= 0) return;
        // Fitted before any cut, so FillAmount is a share of the visible picture and not of the
        // whole box.
        if (KeepsShape && Picture is { Area: var area }) into = into.AspectFit(area.Size);

        if (FillAmount >= 1)
        {
            DrawWhole(painter, into);
            return;
        }

        // Save and Restore keep the clip from cutting what is drawn afterwards.
        painter.Canvas.Save();
        Cut(painter.Canvas, into);
        DrawWhole(painter, into);
        painter.Canvas.Restore();
    }

    private void DrawWhole(Painter painter, SKRect into)
    {
        if (Picture is not { } picture) painter.Canvas.DrawRect(into, painter.Paint(SKColors.White));
        else if (Fill == Fill.Sliced) painter.DrawSliced(picture, into, 1);
        else if (Fill == Fill.Tiled) painter.DrawTiled(picture, into, 1);
        else painter.Draw(picture, into);
    }

    private void Cut(SKCanvas canvas, SKRect area)
    {
        var (width, height) = (area.Width * FillAmount, area.Height * FillAmount);
        switch (FillFrom)
        {
            case FillFrom.Left: canvas.ClipRect(area with { Right = area.Left + width }); return;
            case FillFrom.Right: canvas.ClipRect(area with { Left = area.Right - width }); return;
            case FillFrom.Top: canvas.ClipRect(area with { Bottom = area.Top + height }); return;
            case FillFrom.Bottom: canvas.ClipRect(area with { Top = area.Bottom - height }); return;
        }

        // The path is kept between frames and rebuilt only when the area, amount or direction
        // differs. The old one is disposed first, as it holds native memory.
        if (slice is null || sliceOf != (area, FillAmount, FillFrom))
        {
            slice?.Dispose();
            slice = Slice(area);
            sliceOf = (area, FillAmount, FillFrom);
        }

        canvas.ClipPath(slice, antialias: true);
    }

    private SKPath Slice(SKRect area)
    {
        // A radius of width plus height puts the arc beyond the corners: for 60 x 80 they lie 50
        // from the centre, and the reach is 140.
        var reach = area.Width + area.Height;
        using var path = new SKPathBuilder();
        path.MoveTo(area.MidX, area.MidY);
        // With y down, -90 degrees is twelve o'clock and a positive sweep runs clockwise. An
        // amount of 0.25 sweeps 90 degrees and shows the upper right quarter.
        path.ArcTo(
            new(area.MidX - reach, area.MidY - reach, area.MidX + reach, area.MidY + reach),
            -90,
            FillAmount * (FillFrom == FillFrom.Clockwise ? 360 : -360),
            false);
        path.Close();
        return path.Detach();
    }
}
