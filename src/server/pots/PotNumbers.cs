namespace Pellomar.Server;

/// <summary>The numbers of the pots at home.</summary>
/// <param name="Gift">What the very first pot holds: enough for the first upgrade, and a card to discover.</param>
/// <param name="Cycle">The magic pots, in the order in which they are offered, round and round.</param>
/// <param name="SpeedUps">Those that one pot allows, in their order.</param>
/// <param name="DiscountWithBonus">Gems off when a match's bonus and the pot are bought together.</param>
internal sealed record PotNumbers(
    Gift Gift, TypePot[] Cycle, int WandsToOrder, SpeedUp[] SpeedUps, int DiscountWithBonus, int StarPotFactorForVip)
{
    public static PotNumbers Of(Rules rules) => rules.Numbers<PotNumbers>("pots");
}

/// <param name="PercentKept">Of the time that is left.</param>
internal sealed record SpeedUp(int Wands, int PercentKept);

/// <param name="Fighters">Each as its number and its copies.</param>
internal sealed record Gift(int Flowers, int Gems, int[][] Fighters)
{
    public PotContent Content => new(TypePot.FREE_POT, Flowers, Gems, [.. Fighters.Select(lot => new Lot(CardId.Fighter(lot[0]), lot[1]))]);
}
