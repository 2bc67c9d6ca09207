namespace Pellomar.Server;

/// <summary>The document from which every side builds the same match: "data_partie".</summary>
public static class MatchSetup
{
    private const int person = 1;

    public static JsonMap AgainstBot(JsonMap seat, JsonMap bot) => new()
    {
        ["type"] = "ia",
        ["profil_ia"] = bot,
        ["joueur"] = new JsonList { seat, 0 },
    };

    /// <summary>A player with the chosen deck, shuffled: its first cards are the opening hand.</summary>
    public static JsonMap Seat(Player player) =>
        Seat(player, player.Deck with { Fighters = Shuffled(player.Deck.Fighters, player.Work.Random) });

    /// <summary>A player with these of their cards, in this order.</summary>
    public static JsonMap Seat(Player player, Deck deck)
    {
        var seat = new JsonMap
        {
            ["type"] = person,
            ["no_joueur"] = player.Id,
            ["nom_joueur"] = player.DisplayName,
            ["coupes"] = player.Cups,
            ["niveau"] = player.Level,
            ["arene"] = player.Arena,
            ["deck"] = new JsonMap
            {
                ["fruits"] = Levelled(player, deck.Fighters.Select(CardId.Fighter)),
                ["champignons"] = Levelled(player, deck.Mushrooms.Select(CardId.Mushroom)),
            },
        };
        IslandService.DescribeSeat(player, seat);
        Clans.DescribeSeat(player, seat);
        return seat;
    }

    /// <summary>
    /// A bot of that arena, or of the nearest that has one, with its deck shuffled; not the one that the player met last, if there is
    /// another.
    /// </summary>
    public static JsonMap Bot(Player player, int arena)
    {
        var random = player.Work.Random;
        var last = player.Part<LastBot>();
        var nearest = player.Work.Rules.Bots.GroupBy(bot => Math.Abs(bot.GetInt("arene") - arena)).MinBy(bots => bots.Key)!.ToList();
        if (nearest.Count > 1) nearest.RemoveAll(bot => bot.GetInt("no_joueur") == last.Number);

        var chosen = nearest[random.Next(nearest.Count)];
        last.Number = chosen.GetInt("no_joueur");
        var deck = chosen.GetDictionary("deck")!;
        return new(chosen) { ["deck"] = new JsonMap(deck) { ["fruits"] = new JsonList(Shuffled(deck.GetList("fruits")!, random)) } };
    }

    private static JsonList Levelled(Player player, IEnumerable<CardId> cards) =>
        new(cards.Select(player.Card).OfType<Card>().Select(card => new JsonMap { ["num"] = card.Id.Number, ["niv"] = card.Level }));

    private static T[] Shuffled<T>(IEnumerable<T> cards, Random random)
    {
        T[] shuffled = [.. cards];
        random.Shuffle(shuffled);
        return shuffled;
    }

    private sealed class LastBot : IPlayerPart
    {
        public static string Key => "last_bot";

        public int Number { get; set; }
    }
}
