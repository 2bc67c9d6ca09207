/*
 * Builds the "rules" command, which loads the rules and leaves the printing to RuleTables. With a
 * number it compares that entry at the given levels, and without one it prints everything at the
 * first level only.
 */
using System.CommandLine;
using Pellomar.Game.Params;

namespace Pellomar.Trials;

/// <summary>Prints the game's rules as tables, from the catalogue that a match uses.</summary>
public static class RulesCommand
{
    public static Command Create()
    {
        var number = new Argument<int?>("NUMBER") { Description = "one card, power or tower; without it, the balance of all" };
        var kind = new Option<string>("--kind") { Description = "what the number names", DefaultValueFactory = _ => "fruit" };
        var levels = new Option<string>("--levels")
        {
            HelpName = "1,5,10",
            Description = "the levels to compare",
            DefaultValueFactory = _ => "1",
        };
        kind.AcceptOnlyFromAmong("fruit", "champi", "pouvoir", "tour");
        // This runs while the command line is parsed, so the action can rely on a list that Levels
        // accepts.
        levels.Validators.Add(result =>
        {
            if (Levels(result.GetValue(levels)!) is null) result.AddError("--levels takes numbers from 1 to 100, such as 1,5,10.");
        });

        var command = new Command("rules", "print the rules as tables") { number, kind, levels };
        command.SetAction(options =>
        {
            // Must come first, since RuleTables reads the static lists that this fills.
            ParamsJeu.FromDictionary(GameData.ReadRules(), FromServer: true);
            var at = Levels(options.GetValue(levels)!)!;
            if (options.GetValue(number) is not { } one)
            {
                RuleTables.WriteAll(Console.Out, at[0]);
                return 0;
            }

            if (RuleTables.WriteOne(Console.Out, options.GetValue(kind)!, one, at)) return 0;
            Console.Error.WriteLine($"There is no {options.GetValue(kind)} {one}.");
            return 1;
        });
        return command;
    }

    /// <summary>
    /// A part that is no number or out of range becomes 0, which no valid level can be, so one
    /// search finds any fault: "1,5,x" turns into 1, 5, 0 and gives null. Order and duplicates are
    /// kept, and an accepted list has at least one level.
    /// </summary>
    private static int[]? Levels(string text)
    {
        var levels = text.Split(',').Select(part => int.TryParse(part, out var level) && level is >= 1 and <= 100 ? level : 0).ToArray();
        return levels.Contains(0) ? null : levels;
    }
}
