/*
 * Draws a rainbow from a wide pale line and narrower coloured lines laid side by side over it. The
 * arch is worked out once, as a smooth unit curve that all rays share. Stretch fits it between two
 * points, and Trace shifts it sideways for each line. The shape is only set in Stretch, so it has
 * to be called again when either end moves.
 */
using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Looks;

/// <summary>The queen's healing ray: a rainbow that arches from her to a friend.</summary>
public sealed class RayonRainbow : SceneObject
{
    private const float stripWidth = 0.075f;
    private const float smoothing = 3;

    private static readonly SKColor[] colors =
        [Palette.Strawberry, Palette.Orange, Palette.Yellow, Palette.AppleGreen, Palette.Sky, Palette.Mauve];

    /// <summary>The arch, one unit long and high.</summary>
    private static readonly Vector2[] points =
        MakeSmoothCurve([new(0, 0), new(0.15f, 1), new(0.5f, 1.4f), new(0.85f, 1), new(1, 0)], smoothing);

    private readonly Line halo = new() { Width = stripWidth * (colors.Length + 2), Tint = Palette.HazyWhite };
    private readonly Line[] stripes = [.. colors.Select(static color => new Line { Width = stripWidth * 1.25f, Tint = color, Order = 1 })];

    public RayonRainbow() : base("ray")
    {
        Add(new SortGroup { Order = DrawOrder.Shots, IsTopLevel = true });
        Add(halo);
        foreach (var line in stripes) Add(line);
    }

    /// <summary>The Bézier curve of the control points, with <paramref name="smoothness"/> points for each of them.</summary>
    public static Vector2[] MakeSmoothCurve(Vector2[] controlPoints, float smoothness)
    {
        var curve = new Vector2[controlPoints.Length * (int)MathF.Round(Math.Max(smoothness, 1))];
        for (var i = 0; i < curve.Length; i++)
        {
            // A single point would divide by zero. Otherwise t runs from 0 to 1, so the curve
            // starts and ends exactly on the outer control points; the arch has 5 * 3 = 15 points.
            var t = curve.Length == 1 ? 0 : i / (curve.Length - 1f);
            // Works on a copy, since each pass overwrites it with blends of neighbours, one fewer
            // each time, until a single point is left.
            Vector2[] remaining = [.. controlPoints];
            for (var j = remaining.Length - 1; j > 0; j--)
                for (var k = 0; k < j; k++)
                    remaining[k] = Vector2.Lerp(remaining[k], remaining[k + 1], t);
            curve[i] = remaining[0];
        }

        return curve;
    }

    /// <summary>Draws the ray between two points, in its own coordinates.</summary>
    public void Stretch(Vector2 from, Vector2 to)
    {
        // The sine makes the arch breathe between 0.235 and 0.265 of the distance.
        var height = Vector2.Distance(from, to) * (0.25f + 0.015f * MathF.Sin(Time.Now * 9));
        Trace(halo, from, to, height, offset: 0);
        // Centres the stripes on the arch: six of them lie from 2.5 down to -2.5 widths off it.
        for (var i = 0; i < stripes.Length; i++) Trace(stripes[i], from, to, height, ((stripes.Length - 1) / 2f - i) * stripWidth);
    }

    private static void Trace(Line line, Vector2 from, Vector2 to, float height, float offset)
    {
        Span<Vector2> trace = stackalloc Vector2[points.Length];
        for (var i = 0; i < trace.Length; i++)
        {
            // The direction comes from the points on both sides, or from the end point itself at
            // the ends; turned by 90 degrees, it says which way to shift.
            var slope = Vector2.Normalize(Point(Math.Min(i + 1, trace.Length - 1)) - Point(Math.Max(i - 1, 0)));
            trace[i] = Point(i) + new Vector2(-slope.Y, slope.X) * offset;
        }

        line.SetPoints(trace);

        Vector2 Point(int i) => Vector2.Lerp(from, to, points[i].X) + new Vector2(0, points[i].Y * height);
    }
}
