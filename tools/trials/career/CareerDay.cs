using Pellomar.Server;

namespace Pellomar.Trials;

/// <summary>Where a player stands in the evening, and what his day has brought.</summary>
internal sealed class CareerDay(Player player, int won, int pots, int upgrades)
{
    public int Arena { get; } = player.Arena;
    public int Cups { get; } = player.Cups;
    public int Level { get; } = player.Level;
    public int Cards { get; } = player.Cards.Count;
    public int Flowers { get; } = player.Flowers;
    public int Gems { get; } = player.Gems;
    public double DeckLevel { get; } = player.Deck.Fighters.Average(number => player.Card(CardId.Fighter(number))!.Level);

    public int Won => won;
    public int Pots => pots;
    public int Upgrades => upgrades;

    public override string ToString() => FormattableString.Invariant(
        $"arena {Arena,2}  level {Level,2}  cards {Cards,2}  flowers {Flowers,5}  cups {Cups,4}  gems {Gems,3}  deck {DeckLevel:0.0}")
        + FormattableString.Invariant($"  won {Won}  pots {Pots}  upgrades {Upgrades,2}");
}
