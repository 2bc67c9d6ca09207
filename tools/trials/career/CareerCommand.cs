using System.CommandLine;

namespace Pellomar.Trials;

/// <summary>
/// Whether the game keeps giving to players who pay nothing. Several live at once, since one alone may be lucky: a figure is their mean,
/// and fails only when it misses its limit by more than the draw can explain.
/// </summary>
public static class CareerCommand
{
    private const int minPots = 3, maxDaysWithoutUpgrade = 1;

    /// <summary>In the first days a new arena is never far.</summary>
    private const int firstDays = 14, maxDaysInAnArena = 5;

    /// <summary>
    /// The mean level of a deck's fighters after those days. Luck hardly touches it, so it shows flowers that are missing somewhere: today's
    /// rules bring 5.4, and 5.2 if victories bring none.
    /// </summary>
    private const double lowestDeck = 5.35;

    public static Command Create()
    {
        var days = new Argument<int>("DAYS");
        var players = new Option<int>("--players") { HelpName = "N", Description = "more players, less luck", DefaultValueFactory = _ => 8 };
        var seed = new Option<int>("--seed") { HelpName = "N", Description = "the seed of the first player", DefaultValueFactory = _ => 1 };
        var command = new Command("career", "play five matches a day without paying, against equals") { days, players, seed };
        command.SetAction(options =>
            Run(options.GetValue(days), Enumerable.Range(options.GetValue(seed), options.GetValue(players))));
        return command;
    }

    private static int Run(int count, IEnumerable<int> seeds)
    {
        using var report = new Report();
        BotMatch.Prepare();
        var lives = seeds.Select(seed => Live(count, seed)).ToList();
        for (var day = 0; day < count; day++)
            Console.WriteLine($"day {day + 1,2}  {CareerDay.Mean([.. lives.Select(days => days[day])])}");

        var (cups, cupsLuck) = Mean(lives.Select(days => days[^1].Cups));
        var (pots, potsLuck) = Mean(lives.Select(days => days.Min(day => day.Pots)));
        var (idle, idleLuck) = Mean(lives.Select(days => LongestRun(days.Select(day => day.Upgrades == 0))));
        var (stay, stayLuck) = Mean(lives.Select(LongestStay));
        report.Show("cups", cups);
        report.Show("cups.by.luck", cupsLuck);
        report.AtLeast("pots.fewest", pots, minPots - potsLuck);
        report.AtMost("days.without.upgrade", idle, maxDaysWithoutUpgrade + idleLuck);
        report.AtMost("days.in.one.arena", stay, maxDaysInAnArena + stayLuck);
        if (count >= firstDays)
        {
            var (deck, deckLuck) = Mean(lives.Select(days => days[firstDays - 1].Deck));
            report.Show("deck.by.luck", deckLuck);
            report.AtLeast("deck", deck, lowestDeck - deckLuck);
        }

        report.None("errors", report.Errors);
        return report.End();
    }

    private static List<CareerDay> Live(int count, int seed)
    {
        using var server = new TestServer(seed: seed);
        var career = new Career(server);
        List<CareerDay> days = [];
        while (days.Count < count) days.Add(career.LiveADay());
        return days;
    }

    /// <summary>The mean of other players under the same rules would hardly ever differ from this one by more than the luck.</summary>
    private static (double Mean, double Luck) Mean(IEnumerable<double> players)
    {
        var all = players.ToList();
        var mean = all.Average();
        var spread = all.Sum(each => (each - mean) * (each - mean)) / Math.Max(all.Count - 1, 1);
        return (mean, 2 * Math.Sqrt(spread / all.Count));
    }

    private static double LongestStay(List<CareerDay> days)
    {
        var best = days.Take(firstDays).Select((_, today) => days.Take(today + 1).Max(day => day.Arena));
        return best.CountBy(arena => arena).Max(stay => stay.Value);
    }

    private static double LongestRun(IEnumerable<bool> days)
    {
        var run = 0;
        return days.Max(counts => run = counts ? run + 1 : 0);
    }
}
