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
    public float Marge { get; init; }

    protected override void Draw(Painter painter)
    {
        if (Source == "") return;

        shown ??= Pictures.Get(Source);
        var (box, area, buste) = (Rect, shown.Area, shown.Bust);
        var unite = (Math.Min(box.Width, box.Height) - 2 * Marge) / Math.Max(buste.Width, buste.Height);
        var (largeur, hauteur) = (box.Width / unite / 2, box.Height / unite / 2);

        // The piece of the drawing that the frame shows: cheaper than cutting off what is too much.
        var piece = SKRect.Intersect(area, new(buste.MidX - largeur, buste.MidY - hauteur, buste.MidX + largeur, buste.MidY + hauteur));
        painter.Draw(shown, piece, new(
            box.MidX + (piece.Left - buste.MidX) * unite, -box.MidY + (piece.Top - buste.MidY) * unite,
            box.MidX + (piece.Right - buste.MidX) * unite, -box.MidY + (piece.Bottom - buste.MidY) * unite));
    }
}
