using SkiaSharp;

namespace Pellomar.Game.Ui;

/// <summary>A drawing with its face in the middle, as large as fits; what reaches beyond the frame is cut off.</summary>
public sealed class Portrait(string picture = "") : Element("Portrait")
{
    private Picture? shown;

    public string Source
    {
        get;
        set => (field, shown) = (value, null);
    } = picture;

    /// <summary>Room between the face and the frame.</summary>
    public float Margin { get; init; }

    protected override void Draw(Painter painter)
    {
        if (Source == "") return;

        shown ??= Pictures.Get(Source);
        var (box, area, bust) = (Rect, shown.Area, shown.Bust);
        var unit = (Math.Min(box.Width, box.Height) - 2 * Margin) / Math.Max(bust.Width, bust.Height);
        var (width, height) = (box.Width / unit / 2, box.Height / unit / 2);

        // The piece of the drawing that the frame shows: cheaper than cutting off what is too much.
        var piece = SKRect.Intersect(area, new(bust.MidX - width, bust.MidY - height, bust.MidX + width, bust.MidY + height));
        painter.Draw(shown, piece, new(
            box.MidX + (piece.Left - bust.MidX) * unit, -box.MidY + (piece.Top - bust.MidY) * unit,
            box.MidX + (piece.Right - bust.MidX) * unit, -box.MidY + (piece.Bottom - bust.MidY) * unit));
    }
}
