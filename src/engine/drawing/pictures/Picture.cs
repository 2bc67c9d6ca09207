using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>A drawing, or a part of one, ready to be drawn at any size. Its numbers are in the drawing's own units, y down.</summary>
public sealed class Picture
{
    private static readonly SKColorFilter colourless = (Shade.None with { Grey = Shade.Full }).Matrix();

    private readonly Action<SKCanvas> paint;
    private Picture? grey;
    private Picture? portrait;

    internal readonly List<Patch> patches = [];
    internal Patch? lastPatch;

    internal Picture(string name, SKRect area, Action<SKCanvas> paint)
    {
        (Name, Area, this.paint) = (name, area, paint);
        Pivot = new(area.MidX, area.MidY);
    }

    public string Name { get; }

    /// <summary>What it covers of its drawing: all of it, or the box around a part.</summary>
    public SKRect Area { get; }

    /// <summary>The size of the whole drawing that it belongs to.</summary>
    public SKSize Drawing { get; internal init; }

    /// <summary>The point that it turns around: the drawing's "data-pivot", else the middle.</summary>
    public SKPoint Pivot { get; internal init; }

    /// <summary>Margins that keep their size when it is stretched: the drawing's "data-tranches".</summary>
    public SKRect Slices { get; internal init; }

    /// <summary>The square that shows the face: the drawing's "data-buste", else the whole area.</summary>
    public SKRect Bust { get; internal init; }

    public bool IsMissing { get; internal init; }

    /// <summary>The same picture without its colours.</summary>
    public Picture Grey => grey ??= new(Name + " (grey)", Area, PaintGrey)
    {
        Drawing = Drawing, Pivot = Pivot, Slices = Slices, Bust = Bust, IsMissing = IsMissing,
    };

    /// <summary>Only the square that shows the face.</summary>
    public Picture Portrait => portrait ??= new(Name + " (portrait)", Bust, paint) { Drawing = Drawing, Bust = Bust, IsMissing = IsMissing };

    /// <summary>Draws it where its drawing has it, in the drawing's units.</summary>
    public void Paint(SKCanvas canvas) => paint(canvas);

    private void PaintGrey(SKCanvas canvas)
    {
        using var layer = new SKPaint { ColorFilter = colourless };
        canvas.SaveLayer(Area, layer);
        paint(canvas);
        canvas.Restore();
    }
}
