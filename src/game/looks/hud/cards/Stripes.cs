/*
 * Fills the element's box with a pale veil and draws brighter slanted bars over it, their offset
 * taken from unscaled time at each drawing.
 */
using SkiaSharp;

namespace Pellomar.Game.Hud;

/// <summary>Slanted stripes that glide: no card may be dropped here.</summary>
public sealed class Stripes() : Element("hatching")
{
    private const float step = 64, slant = 0.6f;

    protected override void Draw(Painter painter)
    {
        var (canvas, box) = (painter.Canvas, Rect);
        var zone = new SKRect(box.Left, -box.Bottom, box.Right, -box.Top);
        var shift = zone.Height * slant;
        canvas.Save();
        canvas.ClipRect(zone);
        canvas.DrawRect(zone, painter.Paint(SKColors.White.WithAlpha(70)));

        var paint = painter.Paint(SKColors.White.WithAlpha(90));
        canvas.Skew(-slant, 0);
        // The offset runs from 0 to 64 at 30 a second and then repeats unseen, as the bars are 64
        // apart. Starting a slant and a step too far left keeps the upper left corner covered.
        for (var x = zone.Left - shift + Time.UnscaledNow * 30 % step - step; x < zone.Right + shift; x += step)
            canvas.DrawRect(x + zone.Bottom * slant, zone.Top, step / 2, zone.Height, paint);
        canvas.Restore();
    }
}
