/*
 * Holds a day's figures as doubles, so that one player's evening and the mean of several players
 * share one shape and one printed line.
 */
using Pellomar.Server;

namespace Pellomar.Trials;

/// <summary>Where a player stands in the evening, and what the day has brought; or the mean of many players.</summary>
internal sealed record CareerDay(
    double Arena, double Level, double Cards, double Flowers, double Cups, double Gems, double Deck,
    double Won, double Pots, double Upgrades)
{
    /// <summary>
    /// The three counts come from the caller, the rest from the player's state at the call.
    /// Fighters at levels 5, 5 and 6 make a Deck of 5.33.
    /// </summary>
    public static CareerDay Of(Player player, int won, int pots, int upgrades) => new(
        player.Arena, player.Level, player.Cards.Count, player.Flowers, player.Cups, player.Gems,
        player.Deck.Fighters.Average(number => player.Card(CardId.Fighter(number))!.Level), won, pots, upgrades);

    /// <summary>
    /// Needs at least one day, since Average throws on an empty collection.
    /// </summary>
    public static CareerDay Mean(IReadOnlyCollection<CareerDay> days) => new(
        days.Average(day => day.Arena), days.Average(day => day.Level), days.Average(day => day.Cards), days.Average(day => day.Flowers),
        days.Average(day => day.Cups), days.Average(day => day.Gems), days.Average(day => day.Deck), days.Average(day => day.Won),
        days.Average(day => day.Pots), days.Average(day => day.Upgrades));

    public override string ToString() =>
        FormattableString.Invariant($"arena {Arena,4:0.0}  level {Level,4:0.0}  cards {Cards,2:0}  flowers {Flowers,4:0}  cups {Cups,4:0}")
        + FormattableString.Invariant($"  gems {Gems,3:0}  deck {Deck:0.0}  won {Won:0.0}  pots {Pots:0.0}  upgrades {Upgrades,4:0.0}");
}
