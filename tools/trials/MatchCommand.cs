using System.CommandLine;
using System.Diagnostics;
using Pellomar.Game.Match.Fight;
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
            if (options.GetValue(thoughts)) Cerveau.Journal = Console.WriteLine;
            using var report = new Report();
            var never = new Interdits();
            Play(
                options.GetValue(seed), options.GetValue(count), options.GetValue(cards) ? new BilanDesCartes() : null, options.GetValue(arena),
                never);
            never.Dire(report);
            report.None("errors", report.Errors);
            return report.End();
        });
        return command;
    }

    private static void Play(int seed, int count, BilanDesCartes? cards, int? arena, Interdits never)
    {
        MatchDeBots.Preparer();
        var (results, watch) = (new List<MatchDeBots.Resultat>(), new Stopwatch());
        for (var i = 0; i < count; i++)
        {
            watch.Start();
            results.Add(MatchDeBots.Jouer(seed + i, cards, arena, never));
            watch.Stop();
            Console.WriteLine(results[^1]);
        }

        cards?.Ecrire(Console.Out);
        if (count > 1)
        {
            Console.WriteLine(FormattableString.Invariant(
                $"{results.Average(r => r.Etoiles1 + r.Etoiles2):0.0} stars a match, {Share(r => r.Statut == 0)} % draws, {Share(r => r.Duree < ParamsPartie.DureePartie - 1)} % over before the time"));
        }

        Console.WriteLine(FormattableString.Invariant($"speed {results.Sum(r => r.Duree) / watch.Elapsed.TotalSeconds:0}"));

        int Share(Func<MatchDeBots.Resultat, bool> which) => 100 * results.Count(which) / count;
    }
}
