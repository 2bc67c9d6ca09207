using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Session;

namespace Pellomar.Trials;

/// <summary>Matches in which the bot plays both sides: to balance the cards, and to find what breaks.</summary>
public static class BotMatch
{
    public sealed record Result(
        int Seed, string Player1, string Player2, int Plays, int Stars1, int Stars2, float Duration, int Status, int Leftovers)
    {
        public override string ToString() => FormattableString.Invariant(
            $"match {Seed,5}  {Player1,-14} {Stars1}:{Stars2} {Player2,-14} {Plays,3} plays {Duration,6:0.0} s  {(Status > 0 ? "J1 wins" : Status < 0 ? "J2 wins" : "draw")}{(Leftovers > 0 ? $"  {Leftovers} objects left" : "")}");
    }

    /// <summary>Reads the rules, once.</summary>
    public static void Prepare()
    {
        HeadlessMatch.ReadRules();
        LocaleParser.LoadOffline("en");
    }

    public static List<JsonMap> BotsOfArena(int arena) =>
        [.. GameData.Read<JsonList>("bots").Cast<JsonMap>().Where(bot => bot.GetInt("arene") == arena)];

    /// <summary>The same seed plays the same match.</summary>
    /// <param name="statistics">Counts what each card does. Both sides then draw cards of their arena, all of one level.</param>
    /// <param name="arena">Both bots are of that arena.</param>
    /// <param name="checks">Looks at every frame.</param>
    public static Result Play(int seed, CardStatistics? statistics = null, int? arena = null, FighterChecks? checks = null)
    {
        var random = new Random(seed);
        var bots = arena is { } num ? BotsOfArena(num) : [.. GameData.Read<JsonList>("bots").Cast<JsonMap>()];
        // Neighbours in the list are of the same arena, or of the next one.
        var first = random.Next(bots.Count - 1);
        var (j1, j2) = (bots[first], bots[first + 1]);
        if (random.Next(2) == 0) (j1, j2) = (j2, j1);
        if (statistics is not null) (j1, j2) = statistics.Deal(j1, j2, random);

        MultiplayerEventManager_Local.Statistics = statistics;
        using var match = new HeadlessMatch(j1, j2, seed, botsOnBothSides: true);
        match.AfterFrame = checks?.Watch(seed);
        for (var t = 0; t < 300; t += 10)
        {
            match.Advance(10);
            if (BotBrain.ThoughtLog is { } log)
                foreach (var unit in ControllerCombat.UnitsJ1.Concat(ControllerCombat.UnitsJ2)) log($"        {unit}");
        }

        var status = MultiplayerEventsManager._lastPartieStatus;
        statistics?.End(status);
        return new(seed, j1.GetString("nom") ?? "", j2.GetString("nom") ?? "", match.PlayCount, PartieController.StarP1, PartieController.StarP2,
            (float)MultiplayerEventsManager.TempEcoule, status, match.Leave());
    }
}
