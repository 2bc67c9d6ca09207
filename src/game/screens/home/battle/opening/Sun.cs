using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Home.Battle;

/// <summary>
/// Rays that turn and reach past every edge of the screen. Plain wedges: a turned picture of that size is too slow to draw.
/// </summary>
public sealed class Sun : Element
{
    private const int rays = 14;
    private const float radius = 1600;
    private static readonly SKPath outline = CreateOutline();

    public Sun() : base("soleil") => this.OfSize(2 * radius, 2 * radius).Add(new TurnEverytime(-20));

    protected override void Draw(Painter painter) => painter.Canvas.DrawPath(outline, painter.Paint(SKColors.White));

    private static SKPath CreateOutline()
    {
        using var path = new SKPathBuilder();
        for (var i = 0; i < rays; i++) path.AddPoly([default, GetTip(i), GetTip(i + 0.5f)]);
        return path.Detach();

        static SKPoint GetTip(float rank) =>
            new(radius * MathF.Cos(MathF.Tau * rank / rays), radius * MathF.Sin(MathF.Tau * rank / rays));
    }
}
