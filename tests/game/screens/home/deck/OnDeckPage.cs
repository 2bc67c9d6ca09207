/*
 * Gives deck tests a common start: Margaux's deck page with a pear at level 6 and 150 copies. Open
 * has to come first, because the card lookups read the live page through HomeDeckSprite.Instance.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Deck;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Screens.Home.Deck;

/// <summary>Margaux's page of the cards. Her pear can grow, and leads her collection.</summary>
public abstract class OnDeckPage : AtHome
{
    protected const int Pear = FruitNom.Poire, Level = 6, Copies = 150;

    protected static IEnumerable<CarteDeck> Cards =>
        HomeDeckSprite.Instance!.Content.AllBelow<CarteDeck>().Where(card => card.ActiveInTree);

    protected static CarteDeck Card(int fruit) => Cards.Single(card => card.modelCarte?.modelFruit?.num == fruit);

    protected static CarteDeck Place(int number) => Cards.First(card => card.PosInDeck == number);

    /// <summary>
    /// Combined delegates run in order, so the extra action comes after the pear is put and may
    /// override it; null adds nothing.
    /// </summary>
    protected void Open(Action<Player>? player = null) =>
        EnterHome(AbsPageHomeSprite.Deck, (margaux => margaux.Put(new(CardId.Fighter(Pear), Level, Copies))) + player).Advance(0.5f);

    protected Stage ScrollDown() => Stage.TurnWheel(HomeDeckSprite.Instance!.Zone, 6).Advance(0.2f);

    /// <summary>Through the panel of the pear.</summary>
    protected Stage OpenSheet() => ScrollDown().Click(Card(Pear)).Click(Card(Pear).GetBelow<Button>()!);
}
