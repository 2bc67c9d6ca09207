using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Home.Battle;

/// <summary>
/// Rays that turn and reach past every edge of the screen. Plain wedges: a turned picture of that size is too slow to draw.
/// </summary>
public sealed class TurningRays : Element
{
    private const int rayCount = 14;
    private const float radius = 1600;
    private static readonly SKPath outline = CreateOutline();

    public TurningRays() : base("sun") => this.OfSize(2 * radius, 2 * radius).Add(new TurnEverytime(-20));

    protected override void Draw(Painter painter) => painter.Canvas.DrawPath(outline, painter.Paint(SKColors.White));

    private static SKPath CreateOutline()
    {
        using var path = new SKPathBuilder();
        for (var i = 0; i < rayCount; i++) path.AddPoly([default, GetTip(i), GetTip(i + 0.5f)]);
        return path.Detach();

        static SKPoint GetTip(float index) =>
            new(radius * MathF.Cos(MathF.Tau * index / rayCount), radius * MathF.Sin(MathF.Tau * index / rayCount));
    }
}
