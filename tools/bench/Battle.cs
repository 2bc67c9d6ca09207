using Pellomar.Game.Flow;
using Pellomar.Game.Looks;
using Pellomar.Game.Session;

namespace Pellomar.Bench;

/// <summary>A real match at its busiest: thirty fighters on each side, with all their looks.</summary>
internal static class Battle
{
    private const int frames = 240;
    private static readonly int[] fighters = [3, 8, 2, 13, 1, 8, 12, 18, 8, 29];

    /// <summary>Milliseconds for the rules and for the picture, and bytes allocated, each for one frame.</summary>
    public static (double Update, double Draw, long Bytes) Measure(Ground ground)
    {
        HeadlessMatch.ReadRules();
        ViewFactory.IsEnabled = true;
        var bots = GameData.Read<JsonList>("bots");
        using var match = new HeadlessMatch((JsonMap)bots[0]!, (JsonMap)bots[1]!);
        PartieController.isIA = false;
        for (var i = 0; i < 60; i++)
            MultiplayerEventsManager.SendPopFruit(
                fighters[i / 2 % fighters.Length], delaiSpawn: 1, lev: 12, fromspell: -1, joueur_local: i % 2 == 0, posx: 100 + i / 4 * 30,
                floor: i % 4 < 2 ? Floor.up : Floor.bottom);
        match.Advance(3);

        List<double> update = [], draw = [];
        ground.TimeFrame(match.Stage);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < frames; i++)
        {
            update.Add(Ground.Time(() => match.Stage.Step()));
            draw.Add(ground.TimeFrame(match.Stage));
        }

        return (Ground.Median(update), Ground.Median(draw), (GC.GetAllocatedBytesForCurrentThread() - before) / frames);
    }
}
