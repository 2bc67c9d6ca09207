using Pellomar.Engine;
using SkiaSharp;

namespace Pellomar.Game;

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
        var taille = Math.Min(box.Width, box.Height) - 2 * Marge;
        var unite = taille / Math.Max(buste.Width, buste.Height);
        var into = SKRect.Create(
            box.MidX + (area.Left - buste.MidX) * unite, -box.MidY + (area.Top - buste.MidY) * unite, area.Width * unite, area.Height * unite);

        painter.Canvas.Save();
        painter.Canvas.ClipRect(new(box.Left, -box.Bottom, box.Right, -box.Top), antialias: true);
        painter.Draw(shown, into);
        painter.Canvas.Restore();
    }
}
