/*
 * Keeps one player's shop between requests: daily cards, timed card offers, a promotion and
 * reserved packs. Refresh brings it up to date from the rules and the current time, with one
 * deadline for the cards and offers and another for the promotion. Within a call the draws share
 * one random source, so their order helps decide what comes out. DailyCard, CardOffer and
 * Promotion each build the map that describes them in an answer.
 */
namespace Pellomar.Server;

/// <summary>What the shop has laid out for one player. It is stored, so that players buy what they were shown.</summary>
public sealed class ShopState : IPlayerPart
{
    public static string Key => "shop";

    /// <summary>When it is laid out anew.</summary>
    public int Until { get; set; }

    public List<DailyCard> Cards { get; set; } = [];

    /// <summary>The last of each kind, sold and ended ones too.</summary>
    public Dictionary<string, CardOffer> CardOffers { get; set; } = [];

    /// <summary>
    /// Null before the first one. An ended promotion stays here until Refresh replaces it, so its
    /// Until has to be checked.
    /// </summary>
    public Promotion? Promotion { get; set; }
    public bool WasWelcomed { get; set; }

    /// <summary>A reserved pack is delivered even when its offer has ended meanwhile.</summary>
    public List<Reservation> Reservations { get; set; } = [];

    /// <summary>
    /// Removes just the first match, so two reservations of one pack take two calls. Null when none
    /// is held.
    /// </summary>
    internal Reservation? TakeReservation(int pack)
    {
        var held = Reservations.Find(reservation => reservation.Pack.Number == pack);
        if (held is not null) Reservations.Remove(held);
        return held;
    }

    internal void Refresh(Player player, Work work)
    {
        var numbers = ShopNumbers.Of(work.Rules);
        var today = work.Now / ShopNumbers.Day;

        // A random source of its own: a look at the shop changes no other draw.
        var dice = new Random(unchecked(today * 7919 + player.Id));
        if (work.Now >= Until)
        {
            // The next day boundary: with a Day of 86400 and Now at 200000, today is 2 and Until
            // becomes 259200. It is set before the card offers, which end with it.
            Until = (today + 1) * ShopNumbers.Day;
            Cards = DrawCards(numbers, player, work.Rules, dice);
            // A rule with EveryDays 7 draws on days 14 and 21. On other days, or when no
            // undiscovered card is left, the former offer stays under its key.
            foreach (var rule in numbers.CardOffers.Where(rule => today % rule.EveryDays == 0))
                if (DrawUndiscoveredCard(player, work.Rules, rule.Rarity, player.Arena + rule.ArenasAhead, dice) is { } card)
                    CardOffers[rule.Key] = new(rule.Pack, card, rule.Copies, rule.Gems, Until);
        }

        if (Promotion?.Until > work.Now || player.Wins < work.Rules.Section("boutique").GetInt("boutique_partie_gagne_min")) return;

        // On day 20, with 3 days each and 4 promotions, 20 / 3 is 6 and 6 % 4 is 2, so the third
        // is chosen.
        var next = WasWelcomed ? numbers.Promotions[today / numbers.PromotionDays % numbers.Promotions.Length] : numbers.Welcome;
        var bonus = next.BonusCopies > 0 ? DrawUndiscoveredCard(player, work.Rules, TypeCarte.RARE, player.Arena, dice) : null;
        var packs = next.Packs.Select(pack => new PromotedPack(pack)).ToList();
        // The bonus goes with the last pack. Without an undiscovered card, BonusCard and
        // BonusCopies stay 0.
        if (bonus is { } number) packs[^1] = packs[^1] with { BonusCard = number, BonusCopies = next.BonusCopies };
        Promotion = new(next.Id, next.Type, (today + numbers.PromotionDays) * ShopNumbers.Day, packs);
        WasWelcomed = true;
    }

    /// <summary>
    /// Cards already drawn are excluded, so no card appears twice. A rule with nothing left adds no
    /// entry, which can make the list shorter than the rules.
    /// </summary>
    private static List<DailyCard> DrawCards(ShopNumbers numbers, Player player, Rules rules, Random dice)
    {
        List<DailyCard> cards = [];
        foreach (var rule in numbers.DailyCards.Where(rule => player.Arena >= rule.FromArena && player.Arena <= rule.ToArena))
        {
            var left = PotDraw.GetUnlockedCards(rules, rule.Rarity, player.Arena).Except(cards.Select(card => card.Id)).ToList();
            if (left.Count > 0) cards.Add(new(left[dice.Next(left.Count)], rule.Rarity, rule.Copies, rule.Flowers));
        }

        return cards;
    }

    /// <summary>
    /// Picks among the unlocked cards that the player has no entry for, or returns null when there
    /// are none.
    /// </summary>
    private static int? DrawUndiscoveredCard(Player player, Rules rules, TypeCarte rarity, int arena, Random dice) =>
        Array.FindAll(PotDraw.GetUnlockedCards(rules, rarity, arena), card => player.Card(card) is null) is { Length: > 0 } cards
            ? cards[dice.Next(cards.Length)].Number
            : null;
}

public sealed record DailyCard(CardId Id, TypeCarte Rarity, int Copies, int Flowers, bool IsSold = false)
{
    public JsonMap ToJson() => new()
    {
        ["no_carte"] = Id.Number,
        ["type_carte"] = (int)Rarity,
        ["quantite"] = Copies,
        ["prix"] = Flowers,
        ["achete"] = IsSold,
    };
}

public sealed record CardOffer(int Pack, int Fighter, int Copies, int Gems, int Until, bool IsSold = false)
{
    public JsonMap ToJson() => new()
    {
        ["num_pack_achat"] = Pack,
        ["num_carte"] = Fighter,
        ["quant_carte"] = Copies,
        ["gem"] = Gems,
        ["echance"] = Until,
    };
}

public sealed record PromotedPack(int Number, int BonusCard = 0, int BonusCopies = 0, bool IsSold = false);

public sealed record Promotion(string Id, string Type, int Until, List<PromotedPack> Packs)
{
    /// <summary>
    /// The last three lists run parallel to the pack list: the same index means the same pack.
    /// </summary>
    public JsonMap ToJson() => new()
    {
        ["ID_de_la_promo"] = Id,
        ["type_de_promo"] = Type,
        ["echeance_de_la_promo"] = Until,
        ["liste_pack_ACHAT"] = new JsonList(Packs.Select(pack => new JsonMap { ["num"] = pack.Number })),
        ["etat_de_la_promo"] = Packs.ConvertAll(pack => pack.IsSold),
        ["num_carte_suplementaire"] = Packs.ConvertAll(pack => pack.BonusCard),
        ["quant_carte_suplementaire"] = Packs.ConvertAll(pack => pack.BonusCopies),
    };
}

/// <param name="Until">The end of the offer that it was made in.</param>
public sealed record Reservation(PromotedPack Pack, int Until, int MadeAt);
