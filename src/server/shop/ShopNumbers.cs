namespace Pellomar.Server;

/// <summary>What the shop offers, and for how long. A pack goes by its place in the list that the client is sent.</summary>
/// <param name="SinglePacks">Packs that other features sell, by their key in the shop's block; -1 for none.</param>
/// <param name="ReservationSeconds">How long a pack that is being paid for cannot be reserved again.</param>
/// <param name="ReceiptsKept">Of each player, the latest.</param>
internal sealed record ShopNumbers(
    DailyCardRule[] DailyCards, PromotionRule Welcome, int PromotionDays, PromotionRule[] Promotions, CardOfferRule[] CardOffers,
    VipRule Vip, Dictionary<string, int> SinglePacks, int ReservationSeconds, int ReceiptsKept)
{
    public const int Day = 86400;

    public static ShopNumbers Of(Rules rules) => rules.Numbers<ShopNumbers>("shop");
}

internal sealed record DailyCardRule(TypeCarte Rarity, int Copies, int Flowers, int FromArena, int ToArena = int.MaxValue);

/// <param name="BonusCopies">Of a rare card that the player lacks, with the last pack.</param>
internal sealed record PromotionRule(string Id, string Type, int[] Packs, int BonusCopies = 0);

/// <summary>A fighter that the player has not found yet.</summary>
internal sealed record CardOfferRule(string Key, TypeCarte Rarity, int Pack, int Copies, int Gems, int ArenasAhead, int EveryDays);

internal sealed record VipRule(int Pack, int Days, int DailyGems);

/// <summary>An entry of one of the lists that the client is sent: packs for money, flowers or pots for gems.</summary>
/// <param name="Gems">What a store's pack gives, and what any other costs.</param>
/// <param name="IsSpecial">Only sold as a part of an offer.</param>
internal sealed record Pack(int Number, string? Product, int Gems, int Flowers, TypePot Pot, int Pots, bool IsSpecial)
{
    public static List<Pack> All(Rules rules, string list) => rules.Section("boutique").GetRecords(list, (pack, number) => new Pack(
        number, pack.GetString("id_offre_android"), pack.GetInt("gems"), pack.GetInt("droplets"), (TypePot)pack.GetInt("pot_type"),
        pack.GetInt("pot_quant"), pack.GetBool("promo")))!;

    public static Pack? InStore(Rules rules, string product) => All(rules, "pack_ACHAT").Find(pack => pack.Product == product);
}
