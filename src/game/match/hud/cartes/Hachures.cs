/*
 * Paints a pale ground and slanted stripes over its box, placing them by the clock at each draw,
 * so no state is kept.
 */
using SkiaSharp;

namespace Pellomar.Game.Match.Hud;

/// <summary>Slanted stripes that glide: no card may be dropped here.</summary>
public sealed class Hachures() : Element("hachures")
{
    private const float pas = 64, penchant = 0.6f;

    protected override void Draw(Painter painter)
    {
        var (canvas, box) = (painter.Canvas, Rect);
        var zone = new SKRect(box.Left, -box.Bottom, box.Right, -box.Top);
        var recul = zone.Height * penchant;
        canvas.Save();
        canvas.ClipRect(zone);
        canvas.DrawRect(zone, painter.Paint(SKColors.White.WithAlpha(70)));

        var paint = painter.Paint(SKColors.White.WithAlpha(90));
        canvas.Skew(-penchant, 0);
        // The shift wraps at pas, one stripe and its gap, so the jump back is not seen. Starting
        // further left by recul covers the slant.
        for (var x = zone.Left - recul + Time.UnscaledNow * 30 % pas - pas; x < zone.Right + recul; x += pas)
            canvas.DrawRect(x + zone.Bottom * penchant, zone.Top, pas / 2, zone.Height, paint);
        canvas.Restore();
    }
}
