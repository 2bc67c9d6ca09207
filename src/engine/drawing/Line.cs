using System.Numerics;
using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>
/// A line through points in the object's own units, with round ends and corners, in the colour of its <see cref="Visual.Tint"/>.
/// </summary>
public sealed class Line(string name = "") : Visual(name)
{
    private SKPath? path;

    public float Width { get; set; } = 0.1f;

    public void SetPoints(params ReadOnlySpan<Vector2> points)
    {
        using var trace = new SKPathBuilder();
        for (var i = 0; i < points.Length; i++)
        {
            if (i == 0) trace.MoveTo(points[i].X, -points[i].Y);
            else trace.LineTo(points[i].X, -points[i].Y);
        }

        path?.Dispose();
        path = trace.Detach();
    }

    protected internal override void Draw(Painter painter)
    {
        if (path is null) return;

        var paint = painter.Paint(SKColors.White);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = Width;
        paint.StrokeCap = SKStrokeCap.Round;
        paint.StrokeJoin = SKStrokeJoin.Round;
        painter.Canvas.DrawPath(path, paint);
        paint.Style = SKPaintStyle.Fill;
    }
}
