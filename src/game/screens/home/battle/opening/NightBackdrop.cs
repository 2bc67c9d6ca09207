using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Home.Battle;

/// <summary>
/// The violet background of full-screen scenes. It is drawn as flat bands of colour: without a graphics driver, a picture stretched over
/// the screen would take most of a frame.
/// </summary>
public sealed class NightBackdrop : Element
{
    private const int stripes = 96;
    private static readonly SKColor edge = Palette.UpperNight, middle = Palette.LightNight;

    public NightBackdrop() : base("night") => TakesInput = true;

    protected override void Draw(Painter painter)
    {
        var zone = Rect;
        var step = zone.Height / stripes;
        for (var i = 0; i < stripes; i++)
        {
            var brightness = MathF.Sin(MathF.PI * (i + 0.5f) / stripes);
            var brush = painter.Paint(new(Blend(edge.Red, middle.Red), Blend(edge.Green, middle.Green), Blend(edge.Blue, middle.Blue)));

            // Smoothed edges would let what is behind show between two bands.
            var smooth = brush.IsAntialias;
            brush.IsAntialias = false;
            painter.Canvas.DrawRect(new(zone.Left, i * step - zone.Bottom, zone.Right, (i + 1) * step - zone.Bottom), brush);
            brush.IsAntialias = smooth;

            byte Blend(byte dark, byte light) => (byte)float.Lerp(dark, light, brightness);
        }
    }
}
