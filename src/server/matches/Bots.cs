namespace Pellomar.Server;

/// <summary>The opponent of a player for whom no person is there.</summary>
public static class Bots
{
    /// <summary>
    /// A bot of the player's arena, with cards to match the player's: never better ones, and where the player is ahead the bot makes up
    /// only half, so that upgrades pay.
    /// </summary>
    /// <param name="gentle">One of the arena below, a level weaker, and half as fast.</param>
    public static JsonMap For(Player player, Work work, bool gentle)
    {
        var rules = work.Rules;
        var bot = MatchSetup.Bot(player, gentle ? player.Arena - 1 : player.Arena);
        var deck = bot.GetDictionary("deck");
        var lead = player.Deck.Fighters.Average(number => player.Card(CardId.Fighter(number))?.Level ?? 1)
            - deck.GetRecords("fruits", card => card.GetInt("niv"))!.Average();
        var shift = (lead > 0 ? lead / 2 : lead) - (gentle ? 1 : 0);
        var slowness = gentle ? 2 : 1;

        return new(bot)
        {
            ["niveau"] = Math.Min(bot.GetInt("niveau"), player.Level),
            // The time between two cards.
            ["vivacite"] = new JsonMap
            {
                ["temps_min"] = slowness * bot.GetInt(0, "vivacite", "temps_min"),
                ["temps_max"] = slowness * bot.GetInt(0, "vivacite", "temps_max"),
            },
            ["deck"] = Relevel(deck, (card, level, place) =>
                Math.Clamp(level + Step(shift, place), Math.Min(level, rules.Card(card)?.FirstLevel ?? 1), rules.Upgrades.Count - 1)),
        };
    }

    /// <summary>A set-up's deck with other levels.</summary>
    /// <param name="level">Made from the card, its old level, and its place: from 0 for the first of its kind to almost 1.</param>
    internal static JsonMap Relevel(JsonMap? deck, Func<CardId, int, double, int> level)
    {
        return new() { ["fruits"] = Cards("fruits", CardId.Fighter), ["champignons"] = Cards("champignons", CardId.Mushroom) };

        JsonList Cards(string kind, Func<int, CardId> id)
        {
            var count = (double)(deck.GetList(kind)?.Count ?? 0);
            return new(deck.GetRecords(kind, (card, index) =>
                new JsonMap(card) { ["niv"] = level(id(card.GetInt("num")), card.GetInt("niv"), index / count) })!);
        }
    }

    /// <summary>
    /// Half a level is a whole one for half of the cards. If all rose at once, a player's next upgrade could make every match harder.
    /// </summary>
    private static int Step(double shift, double place) => (int)Math.Floor(shift + place);
}
