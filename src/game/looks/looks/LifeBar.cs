using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Looks;

/// <summary>A life bar in world units: what is left, and for a moment what has just been lost.</summary>
public class LifeBar(float width, float height) : Visual("bar")
{
    private static readonly SKColor lossColor = Palette.PaleGold;

    private float remaining = 1;
    private float trace = 1;

    public float BarWidth => width;

    public string Image { get; set; } = "ui/life-blue";

    public string Frame { get; init; } = "ui/life-background";

    /// <summary>How much of the frame shows around what is left.</summary>
    public float Edge { get; init; } = 0.035f;

    /// <summary>From 0 to 1.</summary>
    public float Life { get; private set; } = 1;

    /// <summary>Glows after a hit.</summary>
    public float Glow { get; set; }

    public void Show(float life, bool atOnce)
    {
        Life = Math.Clamp(life, 0, 1);
        if (atOnce) remaining = trace = Life;
    }

    /// <summary>The bar follows at once, the pale trace of the blow a little later.</summary>
    public void Advance(float seconds)
    {
        remaining += (Life - remaining) * Math.Min(1, seconds * 22);
        trace = Math.Max(remaining, trace - seconds * (trace - remaining > 0.02f ? 0.55f : 1));
        Glow = Math.Max(0, Glow - seconds * 3);
    }

    protected override void Draw(Painter painter)
    {
        var area = new SKRect(-width / 2, -height / 2, width / 2, height / 2);
        var frame = Pictures.Get(Frame);
        painter.DrawSliced(frame, area, height / frame.Area.Height);

        area.Inflate(-Edge, -Edge);
        if (trace > remaining) painter.Canvas.DrawRoundRect(GetFilledArea(area, trace), area.Height / 2, area.Height / 2, painter.Paint(lossColor));
        if (remaining <= 0) return;

        painter.DrawSliced(Pictures.Get(Image), GetFilledArea(area, remaining), area.Height / 18);
        if (Glow > 0)
            painter.Canvas.DrawRoundRect(
                GetFilledArea(area, remaining), area.Height / 2, area.Height / 2, painter.Paint(SKColors.White.WithAlpha((byte)(110 * Glow))));
    }

    private static SKRect GetFilledArea(SKRect whole, float fraction) =>
        whole with { Right = whole.Left + Math.Max(whole.Height * 0.7f, whole.Width * fraction) };
}
