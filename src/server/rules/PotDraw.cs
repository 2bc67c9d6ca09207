using System.Text.Json.Serialization;

namespace Pellomar.Server;

public sealed record Lot(CardId Card, int Copies);

/// <summary>What one pot holds.</summary>
/// <param name="Slot">For a champion's pot, the tier that earned it; for a clan's chest, its level; otherwise 0.</param>
public sealed record PotContent(TypePot Type, int Flowers, int Gems, IReadOnlyList<Lot> Lots, int Slot = 0)
{
    public PotContent Times(int factor) => this with
    {
        Flowers = Flowers * factor,
        Gems = Gems * factor,
        Lots = [.. Lots.Select(lot => lot with { Copies = lot.Copies * factor })],
    };

    /// <summary>The answer to a request that opens one pot.</summary>
    public JsonMap ToAnswer() => new() { ["status_transaction"] = "OK", ["resultat_transaction"] = ToJson() };

    public JsonMap ToJson() => new()
    {
        ["type_de_pot"] = (int)Type,
        ["emplacement"] = Slot,
        ["droplets_a_livrer"] = Flowers,
        ["gems_a_livrer"] = Gems,
        ["lots_a_livrer"] = new JsonList(Lots.Select(lot =>
            new JsonMap { ["num"] = lot.Card.Number, ["type_client"] = lot.Card.Kind, ["quant"] = lot.Copies })),
    };
}

/// <summary>Fills pots. A pot holds exactly the cards of each rarity that the rules promise for it, or better.</summary>
public static class PotDraw
{
    /// <param name="tier">The tier of a champion's pot, or the level of a clan's chest; null for pots that go by arena.</param>
    public static PotContent Draw(Rules rules, TypePot type, int arena, Random random, int? tier = null)
    {
        var numbers = rules.Numbers<Numbers>("pot_draw");
        var guaranteed = rules.Pot(type).GetInfoPot(tier ?? arena);
        var commons = guaranteed.nbCartes - guaranteed.nbRare - guaranteed.nbLegend - guaranteed.nbChampi;
        var lucky = commons > 1
            && rules.Cards.Any(card => card.Rarity == TypeCarte.LEGENDARY && card.Arena <= arena)
            && random.NextDouble() < commons * numbers.LegendaryChancePerCard ? 1 : 0;
        var gems = numbers.Gems.GetValueOrDefault(type);

        return new(type, random.Next(guaranteed.dropletsMin, guaranteed.dropletsMax + 1), random.Next(gems.Min, gems.Max + 1),
        [
            .. Lots(TypeCarte.COMMON, commons - lucky),
            .. Lots(TypeCarte.RARE, guaranteed.nbRare),
            .. Lots(TypeCarte.CHAMPIGNON, guaranteed.nbChampi),
            .. Lots(TypeCarte.LEGENDARY, guaranteed.nbLegend + lucky),
        ], tier ?? 0);

        IEnumerable<Lot> Lots(TypeCarte rarity, int copies)
        {
            if (copies <= 0) return [];

            var cards = GetUnlockedCards(rules, rarity, arena);
            random.Shuffle(cards);
            var count = Math.Min(cards.Length, numbers.LotsFrom[rarity].Count(least => copies >= least));
            return cards.Zip(Split(copies, count, random), (card, share) => new Lot(card, share));
        }
    }

    /// <summary>The cards of a rarity that the road has unlocked in that arena.</summary>
    public static CardId[] GetUnlockedCards(Rules rules, TypeCarte rarity, int arena) =>
        [.. rules.Cards.Where(card => card.Rarity == rarity && card.Arena > 0 && card.Arena <= arena).Select(card => card.Id)];

    /// <summary>Shares of at least one, the smallest first.</summary>
    private static IEnumerable<int> Split(int total, int count, Random random)
    {
        var places = Enumerable.Range(1, total - 1).ToArray();
        random.Shuffle(places);
        int[] cuts = [0, .. places.Take(count - 1).Order(), total];
        return cuts.Skip(1).Zip(cuts, (end, start) => end - start).Order();
    }

    [method: JsonConstructor]
    internal readonly record struct Span(int Min, int Max);

    /// <param name="LotsFrom">For each rarity, from how many copies on they come as one, two, three... different cards.</param>
    internal sealed record Numbers(double LegendaryChancePerCard, Dictionary<TypeCarte, int[]> LotsFrom, Dictionary<TypePot, Span> Gems);
}
