/*
 * Builds the canvas of the loading screen from scenery, basket, logo, tip, gauge and labels.
 * Several heights and scales depend on how tall the canvas is, and a Parallax added at the end
 * moves the scenery and the basket. The caller gets the text line back to write in, and can ask
 * for the logo alone.
 */
using Pellomar.Game.Ui;
using Pellomar.Game.Util;

namespace Pellomar.Game.Shell;

/// <summary>The first thing a player sees: a garden, a basket of impatient fruit, and the gauge.</summary>
public static class LoadingLayout
{
    private const float scale = 0.6f, skyOverflow = 20;

    public static readonly string[] Images =
    [
        "loading/sky", "loading/clouds", "loading/hills", "loading/leaves-bottom", "loading/leaves-top",
        "loading/basket#*", "loading/gauge", "loading/gauge-full",
    ];

    /// <param name="line">The text under the gauge.</param>
    public static Canvas Create(int order, out Label line)
    {
        var screen = ScreenCanvas.Create("loading", order);
        var tallness = screen.GetTallness();

        // Beyond the edges, so that none shows when they move.
        var sky = CreateLayer("sky", Align.Center, 0);
        var clouds = CreateLayer("clouds", Align.Top, -40 * tallness);
        var hills = CreateLayer("hills", Align.Bottom, -120 * (1 - tallness) - 20);
        var bottom = CreateLayer("leaves-bottom", Align.Bottom, -36);
        var top = CreateLayer("leaves-top", Align.Top, 40);
        // Covers the canvas height with at least 10 units to spare above and below. Parallax
        // shifts the sky by at most 1.35 * 6 = 8.1, so its upper and lower edges stay out of
        // sight.
        sky.Scale = new(MathF.Max(scale, (screen.Size.Y + skyOverflow) / sky.Height));
        hills.Scale = new(scale + 0.14f * tallness);
        var basket = new FruitBasket { Anchors = Align.Bottom, Position = new(0, 276 + 60 * tallness), Scale = new(0.48f + 0.16f * tallness) };
        var logo = Logo(screen);
        line = new Label(size: 30) { Anchors = Align.Bottom, Position = new(0, 42) };
        foreach (var item in (SceneObject[])
        [
            sky, clouds, hills, basket, bottom, top, logo,
            new LoadingTip { Anchors = Align.Bottom, Position = new(0, 214 + 16 * tallness) },
            new LoadingGauge(560) { Anchors = Align.Bottom, Position = new(0, 106) },
            line,
            new Label(ParamClient.VERSION_CLIENT_COMPLETE, 16)
            {
                Anchors = Align.BottomRight,
                Pivot = Align.BottomRight,
                Position = new(-14, 10),
            },
        ]) screen.Add(item);
        // Must follow the placing of the layers: Parallax notes their positions when it is built
        // and sets them from these on each update, so a later move would be lost.
        screen.Add(new Parallax((sky, 6), (clouds, 14), (hills, 10), (basket, 16), (bottom, 30), (top, 34)));
        return screen.WithBars();
    }

    /// <summary>The game's name, where it stands on this screen.</summary>
    public static Image Logo(Canvas screen) => new("ui/logo")
    {
        Anchors = Align.Top,
        Pivot = Align.Top,
        Position = new(0, -24 - 90 * screen.GetTallness() - AspectUtility.SafeZoneTop),
        Scale = new(0.5f + 0.06f * screen.GetTallness()),
    };

    /// <summary>
    /// Anchor and pivot share an edge, so y counts upwards from it: a negative one sinks a bottom
    /// layer below the screen.
    /// </summary>
    private static Image CreateLayer(string name, Vector2 edge, float y) =>
        new($"loading/{name}") { Anchors = edge, Pivot = edge, Position = new(0, y), Scale = new(scale) };
}
