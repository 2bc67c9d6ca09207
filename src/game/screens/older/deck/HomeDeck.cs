/*
 * Holds a fixed set of card elements that are filled again for each deck instead of being created
 * anew. ForceUpdateDeck puts a deck's cards into them, OnResolutionChange places them, and In and
 * Out start their animations. A tap goes to the page first and may then open the card's buttons.
 */
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;

namespace Pellomar.Game.Older;

/// <summary>The eight fruit and two mushrooms of a deck.</summary>
public sealed class HomeDeck : Element
{
    public const int FRUITS_IN_DECK = 8, CHAMPIS_IN_DECK = 2;

    private const float mushroomsY = -540;

    private readonly CarteDeckFruit[] cartes_fruit, cartes_champi;

    public HomeDeck(PageHomeDeck page) : base("places")
    {
        cartes_fruit = [.. Enumerable.Range(0, FRUITS_IN_DECK).Select(_ => new CarteDeckFruit { Page = page })];
        cartes_champi = [.. Enumerable.Range(0, CHAMPIS_IN_DECK).Select(_ => new CarteDeckChampi { Page = page, offsetDelayIn = 10 })];
        foreach (var card in All)
        {
            Add(card);
            card.Button.AddClickListener(() =>
            {
                // Read before OnSelectCarte, which may end the choice. A card tapped as the place
                // for another one gets no buttons.
                var offered = card.choisisMoi;
                page.OnSelectCarte(card);
                if (!offered) PageHomeDeck.ShowButtons(card);
            });
        }
    }

    public IEnumerable<CarteDeckFruit> All => cartes_fruit.Concat(cartes_champi);

    public IReadOnlyList<CarteDeckFruit> Places(bool isMushroom) => isMushroom ? cartes_champi : cartes_fruit;

    public void OnResolutionChange()
    {
        var columns = CardPlaces.Columns;
        // Four fruit to a row: indexes 0 to 3 lie at -130, 4 to 7 at -340.
        foreach (var (i, card) in cartes_fruit.Index()) card.Put(columns.GetDeckPosition(i), Math.Min(columns.Scale, 0.95f), i);
        // The two mushrooms stand at -226 and -78 from the middle, at a scale that does not follow
        // the page's width.
        foreach (var (i, card) in cartes_champi.Index())
            card.Put(CardPlaces.FromMiddle(-226 + 148 * i, mushroomsY), 0.85f, i);
    }

    /// <summary>
    /// A deck with fewer ids than places yields default ids for the rest; these places are
    /// initialised too, so that no card of the previous deck stays behind.
    /// </summary>
    public void ForceUpdateDeck(ModelDeck deck)
    {
        foreach (var (i, card) in cartes_fruit.Index())
            card.Init(ModelFruitsJoueur.GetFruitJoueur(deck.fruits.ElementAtOrDefault(i)), deck.num, i);
        foreach (var (i, card) in cartes_champi.Index())
            card.Init(ModelFruitsJoueur.GetChampiJoueur(deck.champignons.ElementAtOrDefault(i)), deck.num, i);
    }

    public void In()
    {
        foreach (var card in All) card.In();
    }

    public void Out()
    {
        foreach (var card in All) card.Out();
    }
}
