/*
 * Ties the deck to the game's resets, image loading and level event. The full reset is needed
 * because CarteDeck keeps the tutorial finger's place in static state.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Home.Deck;

public sealed class DeckModule : GameModule
{
    public override (ResetStep Step, Action Act)[] Reset => [(ResetStep.CardUpgrade, FicheInfosFruit.CancelUpgrade)];

    public override Action[] FullReset => [CarteDeck.ResetStatic];

    public override IEnumerable<string> Images => ["backgrounds/upgrade", .. Pictures.In("fruits"), .. Pictures.In("mushrooms")];

    public override void Wire() => ModelJoueur.LevelHeld += HomeHeader.BloqueBarreXPUpgrade;
}
