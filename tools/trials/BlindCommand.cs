using System.CommandLine;
using Pellomar.Game.Flow;
using Pellomar.Game.Looks;
using Pellomar.Game.Params;
using Pellomar.Game.Session;

namespace Pellomar.Trials;

/// <summary>
/// A player who drops any card anywhere as soon as there is nectar for it. Such a player should beat the first opponents, and lose most
/// matches from the third arena on.
/// </summary>
public static class BlindCommand
{
    private const float secondsBetweenDrops = 0.7f;

    /// <summary>The level that a player's cards usually have, by arena.</summary>
    private static readonly int[] usualLevels = [1, 1, 2, 3, 4, 5, 6, 6, 7, 8, 9, 9, 10, 11];

    public static Command Create()
    {
        var count = new Option<int>("--count") { HelpName = "N", Description = "matches against each bot", DefaultValueFactory = _ => 40 };
        var command = new Command("blind", "drop cards blindly against the bots of every arena") { count };
        command.SetAction(options =>
        {
            BotMatch.Prepare();
            var matches = options.GetValue(count);
            var bots = Enumerable.Range(1, ArenaPictures.Last).SelectMany(BotMatch.BotsOfArena);
            RuleTables.WriteTable(Console.Out, ["arena", "bot", "won %", "lost %"], bots.Select(bot =>
            {
                var results = Enumerable.Range(1, matches).Select(seed => Play(bot, seed)).ToList();
                return new[]
                {
                    RuleTables.Format(bot.GetInt("arene")), bot.GetString("nom")!,
                    RuleTables.Format(100 * results.Count(result => result > 0) / matches),
                    RuleTables.Format(100 * results.Count(result => result < 0) / matches),
                };
            }));
        });
        return command;
    }

    /// <summary>1 when the blind player wins, -1 when the bot does.</summary>
    public static int Play(JsonMap bot, int seed)
    {
        var random = new Random(seed);
        var opponent = new JsonMap(bot) { ["deck"] = Shuffled(bot, level: null, random) };
        using var match = new HeadlessMatch(Player(bot.GetInt("arene"), random), opponent, seed);

        // Half of such players keep to one spot.
        float? habit = seed % 2 == 0 ? Anywhere(random) : null;
        while (!MultiplayerEventsManager.PartieFinie)
        {
            match.Advance(secondsBetweenDrops);
            GestionnaireStacks.Play(random.Next(MesStacks.HandSize), DropRules.OwnFloor, habit ?? Anywhere(random));
        }

        var result = MultiplayerEventsManager._lastPartieStatus;
        match.Leave();
        return result;
    }

    private static float Anywhere(Random random) => 0.5f + 12 * random.NextSingle();

    /// <summary>Somebody who has come that far: the cards of any bot up to there, at the level that is usual in this arena.</summary>
    private static JsonMap Player(int arena, Random random)
    {
        var cards = BotMatch.BotsOfArena(1 + random.Next(arena));
        return new(BotMatch.BotsOfArena(arena)[0])
        {
            ["niveau"] = arena,
            ["coupes"] = ParamsJeu.GetParamArene(arena)!.coupes_requises + 30,
            ["deck"] = Shuffled(cards[random.Next(cards.Count)], level: usualLevels[arena - 1], random),
        };
    }

    private static JsonMap Shuffled(JsonMap owner, int? level, Random random)
    {
        JsonMap[] fighters =
            [.. owner.GetList("deck", "fruits")!.Cast<JsonMap>().Select(card => new JsonMap(card) { ["niv"] = level ?? card.GetInt("niv") })];
        random.Shuffle(fighters);
        return new(owner.GetDictionary("deck")!) { ["fruits"] = new JsonList(fighters) };
    }
}
