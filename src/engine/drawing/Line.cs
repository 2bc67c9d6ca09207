using System.Numerics;
using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>A line through points in the object's own units, with round ends and corners, in the colour of its <see cref="Visual.Tint"/>.</summary>
public sealed class Line(string name = "") : Visual(name)
{
    private readonly List<Vector2> points = [];
    private SKPath? path;

    public float Width { get; set; } = 0.1f;

    public IReadOnlyList<Vector2> Points => points;

    public void SetPoints(params ReadOnlySpan<Vector2> places)
    {
        points.Clear();
        points.AddRange(places);
        Changed();
    }

    public void SetPoint(int index, Vector2 place)
    {
        points[index] = place;
        Changed();
    }

    protected internal override void Draw(Painter painter)
    {
        if (points.Count < 2) return;

        var paint = painter.Paint(SKColors.White);
        (paint.Style, paint.StrokeWidth, paint.StrokeCap, paint.StrokeJoin) = (SKPaintStyle.Stroke, Width, SKStrokeCap.Round, SKStrokeJoin.Round);
        painter.Canvas.DrawPath(path ??= Trace(), paint);
        paint.Style = SKPaintStyle.Fill;
    }

    private SKPath Trace()
    {
        using var trace = new SKPathBuilder();
        trace.MoveTo(points[0].X, -points[0].Y);
        for (var i = 1; i < points.Count; i++) trace.LineTo(points[i].X, -points[i].Y);
        return trace.Detach();
    }

    private void Changed()
    {
        path?.Dispose();
        path = null;
    }
}
