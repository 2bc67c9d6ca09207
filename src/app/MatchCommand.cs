/*
 * Plays a row of bot matches from the command line and prints each result, then the speed of them
 * all. Create declares the options and sets the bot's static journal if its thoughts are wanted;
 * Play runs the matches one after another, with a single card tally shared between them.
 */
using System.CommandLine;
using System.Diagnostics;
using Pellomar.Game;

namespace Pellomar.App;

/// <summary>Lets the bot play against itself, without a window and as fast as the machine can.</summary>
public static class MatchCommand
{
    public static Command Create()
    {
        var seed = new Option<int>("--seed") { HelpName = "N", Description = "of the first match; the next ones count on", DefaultValueFactory = _ => 1 };
        var count = new Option<int>("--count") { HelpName = "N", Description = "how many matches", DefaultValueFactory = _ => 1 };
        var thoughts = new Option<bool>("--thoughts") { Description = "tell what the bot thinks at each turn" };

        var cards = new Option<bool>("--cards") { Description = "draw the cards, and tell how each one did" };

        var command = new Command("match", "let the bot play against itself") { seed, count, thoughts, cards };
        command.SetAction(options =>
        {
            if (options.GetValue(thoughts)) Cerveau.Journal = Console.WriteLine;
            // Without "--cards" the tally is null, so nothing is written for it at the end.
            Play(options.GetValue(seed), options.GetValue(count), options.GetValue(cards) ? new BilanDesCartes() : null);
        });
        return command;
    }

    private static void Play(int seed, int count, BilanDesCartes? cards)
    {
        MatchDeBots.Preparer();
        var (played, watch) = (0.0, new Stopwatch());
        for (var i = 0; i < count; i++)
        {
            watch.Start();
            // With "--seed 5 --count 3" the seeds are 5, 6 and 7, so one match can be played again
            // alone by its own seed.
            var result = MatchDeBots.Jouer(seed + i, cards);
            watch.Stop();
            played += result.Duree;
            Console.WriteLine(result);
        }

        cards?.Ecrire(Console.Out);
        // Sums of match durations over the time spent in Jouer alone, without the preparation or
        // the printing of results: 600 played in 4 seconds prints "speed 150".
        Console.WriteLine(FormattableString.Invariant($"speed {played / watch.Elapsed.TotalSeconds:0}"));
    }
}
