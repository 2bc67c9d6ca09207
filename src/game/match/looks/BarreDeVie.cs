using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Match.Looks;

/// <summary>A life bar in world units: what is left, and for a moment what has just been lost.</summary>
public class BarreDeVie(float largeur, float hauteur) : Visual("barre")
{
    private static readonly SKColor perte = Palette.OrPale;

    private float reste = 1;
    private float trace = 1;

    public float Largeur => largeur;

    public string Image { get; set; } = "ui/vie-bleue";

    public string Cadre { get; init; } = "ui/vie-fond";

    /// <summary>How much of the frame shows around what is left.</summary>
    public float Bord { get; init; } = 0.035f;

    /// <summary>From 0 to 1.</summary>
    public float Vie { get; private set; } = 1;

    /// <summary>Glows after a hit.</summary>
    public float Lueur { get; set; }

    public void Montrer(float vie, bool aussitot)
    {
        Vie = Math.Clamp(vie, 0, 1);
        if (aussitot) reste = trace = Vie;
    }

    /// <summary>The bar follows at once, the pale trace of the blow a little later.</summary>
    public void Avancer(float secondes)
    {
        reste += (Vie - reste) * Math.Min(1, secondes * 22);
        trace = Math.Max(reste, trace - secondes * (trace - reste > 0.02f ? 0.55f : 1));
        Lueur = Math.Max(0, Lueur - secondes * 3);
    }

    protected override void Draw(Painter painter)
    {
        var fond = new SKRect(-largeur / 2, -hauteur / 2, largeur / 2, hauteur / 2);
        var cadre = Pictures.Get(Cadre);
        painter.DrawSliced(cadre, fond, hauteur / cadre.Area.Height);

        fond.Inflate(-Bord, -Bord);
        if (trace > reste) painter.Canvas.DrawRoundRect(Part(fond, trace), fond.Height / 2, fond.Height / 2, painter.Paint(perte));
        if (reste <= 0) return;

        painter.DrawSliced(Pictures.Get(Image), Part(fond, reste), fond.Height / 18);
        if (Lueur > 0)
            painter.Canvas.DrawRoundRect(
                Part(fond, reste), fond.Height / 2, fond.Height / 2, painter.Paint(SKColors.White.WithAlpha((byte)(110 * Lueur))));
    }

    private static SKRect Part(SKRect tout, float part) => tout with { Right = tout.Left + Math.Max(tout.Height * 0.7f, tout.Width * part) };
}
