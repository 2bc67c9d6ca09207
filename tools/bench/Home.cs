using Pellomar.Gallery;
using Pellomar.Game.Home;

namespace Pellomar.Bench;

/// <summary>The home, page by page.</summary>
internal static class Home
{
    private const int frames = 90, rounds = 5;

    /// <summary>The slowest page's frame against the battle's, in turns: a busy moment of the machine spoils one round only.</summary>
    public static List<double> Ratios(Ground ground) => [.. Enumerable.Range(0, rounds).Select(_ => Round(ground))];

    private static double Round(Ground ground)
    {
        var (update, draw, _) = Battle.Measure(ground);
        return Enumerable.Range(0, AbsPageHomeSprite.PageCount).Max(page => Measure(ground, page)) / (update + draw);
    }

    private static double Measure(Ground ground, int page)
    {
        using var stage = new Stage();
        stage.Add(SampleHome.Page(page));
        stage.Advance(3).MovePointer(Screen.Width / 2, Screen.Height / 2);

        List<double> times = [];
        for (var i = 0; i < frames; i++) times.Add(Ground.Time(() => stage.Step()) + ground.TimeFrame(stage));
        return Ground.Median(times);
    }
}
