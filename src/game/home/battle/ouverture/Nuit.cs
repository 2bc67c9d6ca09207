using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Home.Battle;

/// <summary>
/// The violet ground of what takes the whole screen. Flat bands of colour: without a graphics driver, a picture stretched over the
/// screen would take most of a frame.
/// </summary>
public sealed class Nuit : Element
{
    private const int bandes = 96;
    private static readonly SKColor haut = Palette.NuitHaute, milieu = Palette.NuitClaire;

    public Nuit() : base("nuit") => TakesInput = true;

    protected override void Draw(Painter painter)
    {
        var zone = Rect;
        var pas = zone.Height / bandes;
        for (var i = 0; i < bandes; i++)
        {
            var clarte = MathF.Sin(MathF.PI * (i + 0.5f) / bandes);
            var pinceau = painter.Paint(new(Entre(haut.Red, milieu.Red), Entre(haut.Green, milieu.Green), Entre(haut.Blue, milieu.Blue)));

            // Smoothed edges would let what is behind show between two bands.
            var lisse = pinceau.IsAntialias;
            pinceau.IsAntialias = false;
            painter.Canvas.DrawRect(new(zone.Left, i * pas - zone.Bottom, zone.Right, (i + 1) * pas - zone.Bottom), pinceau);
            pinceau.IsAntialias = lisse;

            byte Entre(byte sombre, byte clair) => (byte)float.Lerp(sombre, clair, clarte);
        }
    }
}
