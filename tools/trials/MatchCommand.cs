/*
 * Builds the "match" command, which runs bot matches on consecutive seeds and prints a line for
 * each. Create declares the options and the action; the action hands them to Play, which runs and
 * times the matches. One FighterChecks serves all the matches, and its faults go into the report
 * only after the last, together with the errors. What the report returns at its end is the exit
 * code.
 */
using System.CommandLine;
using System.Diagnostics;
using Pellomar.Game.Fight;
using Pellomar.Game.Params;

namespace Pellomar.Trials;

/// <summary>
/// Lets the bot play against itself, without a window and as fast as the machine can, and tells what no fighter may do.
/// </summary>
public static class MatchCommand
{
    public static Command Create()
    {
        var seed = new Option<int>("--seed")
        {
            HelpName = "N",
            Description = "the seed of the first match; the next ones count up from it",
            DefaultValueFactory = _ => 1,
        };
        var count = new Option<int>("--count") { HelpName = "N", Description = "how many matches", DefaultValueFactory = _ => 1 };
        var thoughts = new Option<bool>("--thoughts") { Description = "tell what the bot thinks at each turn" };
        var cards = new Option<bool>("--cards") { Description = "draw the cards at random, and report how each one did" };
        var arena = new Option<int?>("--arena")
        {
            HelpName = "N",
            Description = "only in this arena; in the last one every card is drawn equally often",
        };

        var command = new Command("match", "let the bot play against itself") { seed, count, thoughts, cards, arena };
        command.SetAction(options =>
        {
            if (options.GetValue(thoughts)) BotBrain.ThoughtLog = Console.WriteLine;
            using var report = new Report();
            var checks = new FighterChecks();
            Play(
                options.GetValue(seed), options.GetValue(count), options.GetValue(cards) ? new CardStatistics() : null,
                options.GetValue(arena), checks);
            checks.ReportTo(report);
            report.None("errors", report.Errors);
            return report.End();
        });
        return command;
    }

    private static void Play(int seed, int count, CardStatistics? cards, int? arena, FighterChecks checks)
    {
        BotMatch.Prepare();
        var (results, watch) = (new List<BotMatch.Result>(), new Stopwatch());
        for (var i = 0; i < count; i++)
        {
            // The watch resumes without being reset, so it adds up the matches alone, without the
            // preparation or the printing.
            watch.Start();
            results.Add(BotMatch.Play(seed + i, cards, arena, checks));
            watch.Stop();
            Console.WriteLine(results[^1]);
        }

        cards?.Write(Console.Out);
        // Average throws on an empty list and Share divides by count; neither can happen above 1.
        if (count > 1)
        {
            Console.WriteLine(FormattableString.Invariant(
                $"{results.Average(r => r.Stars1 + r.Stars2):0.0} stars a match, {Share(r => r.Status == 0)} % draws, {Share(r => r.Duration < ParamsPartie.DureePartie - 1)} % over before the time"));
        }

        // Match time for each second of real time: durations of 1800 in all, played in 6 seconds,
        // print 300.
        Console.WriteLine(FormattableString.Invariant($"speed {results.Sum(r => r.Duration) / watch.Elapsed.TotalSeconds:0}"));

        // Whole division drops the fraction: 2 matches of 3 give 66.
        int Share(Func<BotMatch.Result, bool> which) => 100 * results.Count(which) / count;
    }
}
