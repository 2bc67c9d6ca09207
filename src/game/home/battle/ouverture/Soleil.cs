using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Home.Battle;

/// <summary>
/// Rays that turn and reach past every edge of the screen. Plain wedges: a turned picture of that size is too slow to draw.
/// </summary>
public sealed class Soleil : Element
{
    private const int rayons = 14;
    private const float portee = 1600;
    private static readonly SKPath trace = Tracer();

    public Soleil() : base("soleil") => this.De(2 * portee, 2 * portee).Add(new TurnEverytime(-20));

    protected override void Draw(Painter painter) => painter.Canvas.DrawPath(trace, painter.Paint(SKColors.White));

    private static SKPath Tracer()
    {
        using var chemin = new SKPathBuilder();
        for (var i = 0; i < rayons; i++) chemin.AddPoly([default, Pointe(i), Pointe(i + 0.5f)]);
        return chemin.Detach();

        static SKPoint Pointe(float rang) =>
            new(portee * MathF.Cos(MathF.Tau * rang / rayons), portee * MathF.Sin(MathF.Tau * rang / rayons));
    }
}
