/*
 * Draws a rainbow arch between two points as one wide pale line with six coloured ones over it.
 * The arch's shape is computed once in a unit frame; Tendre stretches it between the two ends, and
 * Tracer shifts it sideways for each line. Nothing here moves by itself, so Tendre must be called
 * again whenever an end moves, and for the height to sway.
 */
using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Match.Looks;

/// <summary>The queen's healing ray: a rainbow that arches from her to a friend.</summary>
public sealed class RayonRainbow : SceneObject
{
    private const float bande = 0.075f;
    private const float lissage = 3;

    private static readonly SKColor[] couleurs =
        [Palette.Fraise, Palette.Orange, Palette.Jaune, Palette.VertPomme, Palette.Ciel, Palette.Mauve];

    /// <summary>The arch, one unit long and high.</summary>
    private static readonly Vector2[] points =
        MakeSmoothCurve([new(0, 0), new(0.15f, 1), new(0.5f, 1.4f), new(0.85f, 1), new(1, 0)], lissage);

    private readonly Line halo = new() { Width = bande * (couleurs.Length + 2), Tint = Palette.BlancVoile };
    /// <summary>
    /// Each band is a quarter wider than the 0.075 between their centres, so neighbours overlap and
    /// no gap shows.
    /// </summary>
    private readonly Line[] bandes = [.. couleurs.Select(static couleur => new Line { Width = bande * 1.25f, Tint = couleur, Order = 1 })];

    public RayonRainbow() : base("rayon")
    {
        Add(new SortGroup { Order = Plans.Tirs, AmongAll = true });
        Add(halo);
        foreach (var ligne in bandes) Add(ligne);
    }

    /// <summary>The curve that the points pull towards themselves; it begins on the first and ends on the last.</summary>
    public static Vector2[] MakeSmoothCurve(Vector2[] controles, float smoothness)
    {
        // Five control points at smoothness 3 give 15 points; a smoothness below 1 counts as 1.
        var courbe = new Vector2[controles.Length * (int)MathF.Round(Math.Max(smoothness, 1))];
        for (var i = 0; i < courbe.Length; i++)
        {
            var t = courbe.Length == 1 ? 0 : i / (courbe.Length - 1f);
            Vector2[] reste = [.. controles];
            // De Casteljau's scheme: each pass blends neighbours and leaves one point fewer, until
            // reste[0] lies on the curve. At t = 0.5 the arch gives (0.5, 1.025).
            for (var j = reste.Length - 1; j > 0; j--)
                for (var k = 0; k < j; k++)
                    reste[k] = Vector2.Lerp(reste[k], reste[k + 1], t);
            courbe[i] = reste[0];
        }

        return courbe;
    }

    /// <summary>Between two points of its own plane.</summary>
    public void Tendre(Vector2 de, Vector2 vers)
    {
        // For ends 4 apart the height sways between 0.94 and 1.06.
        var hauteur = Vector2.Distance(de, vers) * (0.25f + 0.015f * MathF.Sin(Time.Now * 9));
        Tracer(halo, de, vers, hauteur, ecart: 0);
        for (var i = 0; i < bandes.Length; i++) Tracer(bandes[i], de, vers, hauteur, ((bandes.Length - 1) / 2f - i) * bande);
    }

    private static void Tracer(Line ligne, Vector2 de, Vector2 vers, float hauteur, float ecart)
    {
        Span<Vector2> trace = stackalloc Vector2[points.Length];
        for (var i = 0; i < trace.Length; i++)
        {
            // The slope comes from the neighbours on both sides; an end point stands in for the
            // neighbour it lacks.
            var pente = Vector2.Normalize(Point(Math.Min(i + 1, trace.Length - 1)) - Point(Math.Max(i - 1, 0)));
            trace[i] = Point(i) + new Vector2(-pente.Y, pente.X) * ecart;
        }

        ligne.SetPoints(trace);

        Vector2 Point(int i) => Vector2.Lerp(de, vers, points[i].X) + new Vector2(0, points[i].Y * hauteur);
    }
}
