using System.CommandLine;

namespace Pellomar.Trials;

/// <summary>Whether the game keeps giving to a player who pays nothing.</summary>
public static class CareerCommand
{
    private const int fewestPots = 3, mostDaysWithoutUpgrade = 1;

    /// <summary>For so many days a new arena is never far. Later he must learn to play better, which a bot's hand does not.</summary>
    private const int firstDays = 14, mostDaysInAnArena = 5;

    public static Command Create()
    {
        var days = new Argument<int>("DAYS");
        var seed = new Option<int>("--seed") { HelpName = "N", DefaultValueFactory = _ => 1 };
        var command = new Command("career", "play five matches a day, by the bot's hand and without paying") { days, seed };
        command.SetAction(options => Run(options.GetValue(days), options.GetValue(seed)));
        return command;
    }

    private static int Run(int count, int seed)
    {
        using var report = new Report();
        using var server = new TestServer(seed: seed);
        MatchDeBots.Preparer();
        var career = new Career(server);
        List<CareerDay> days = [];
        while (days.Count < count)
        {
            days.Add(career.LiveADay());
            Console.WriteLine($"day {days.Count,2}  {days[^1]}");
        }

        var best = days.Select((_, today) => days.Take(today + 1).Max(day => day.Arena)).Take(firstDays);
        report.AtLeast("pots.fewest", days.Min(day => day.Pots), fewestPots);
        report.AtMost("days.without.upgrade", LongestRun(days.Select(day => day.Upgrades == 0)), mostDaysWithoutUpgrade);
        report.AtMost("days.in.one.arena", best.CountBy(arena => arena).Max(stay => stay.Value), mostDaysInAnArena);
        report.None("errors", report.Errors);
        return report.End();
    }

    private static int LongestRun(IEnumerable<bool> days)
    {
        var run = 0;
        return days.Max(counts => run = counts ? run + 1 : 0);
    }
}
