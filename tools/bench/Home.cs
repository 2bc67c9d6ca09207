using Pellomar.Gallery;
using Pellomar.Game.Home;

namespace Pellomar.Bench;

/// <summary>The home, page by page.</summary>
internal static class Home
{
    private const int frames = 90;

    /// <summary>Milliseconds for one frame of the slowest page, update and picture.</summary>
    public static double Milliseconds(Ground ground) => Enumerable.Range(0, AbsPageHomeSprite.Nombre).Max(page => Measure(ground, page));

    private static double Measure(Ground ground, int page)
    {
        using var stage = new Stage();
        stage.Add(Vitrine.Accueil(page));
        stage.Advance(3).MovePointer(Screen.Width / 2, Screen.Height / 2);

        List<double> times = [];
        for (var i = 0; i < frames; i++) times.Add(Ground.Time(() => stage.Step()) + ground.TimeFrame(stage));
        return Ground.Median(times);
    }
}
