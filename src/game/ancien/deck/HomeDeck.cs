/*
 * Holds the places of one deck and passes layout, data and entry or exit on to their cards. The
 * cards are made once in the constructor; ForceUpdateDeck only changes what they show, so a change
 * of deck creates nothing. A click goes to the page first and may then unfold the card.
 */
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;

namespace Pellomar.Game.Ancien;

/// <summary>The eight fruit and two mushrooms of a deck.</summary>
public sealed class HomeDeck : Element
{
    public const int FRUITS_IN_DECK = 8, CHAMPIS_IN_DECK = 2;

    private const float hauteurDesChampis = -540;

    private readonly CarteDeckFruit[] cartes_fruit, cartes_champi;

    public HomeDeck(PageHomeDeck page) : base("places")
    {
        cartes_fruit = [.. Enumerable.Range(0, FRUITS_IN_DECK).Select(_ => new CarteDeckFruit { Page = page })];
        cartes_champi = [.. Enumerable.Range(0, CHAMPIS_IN_DECK).Select(_ => new CarteDeckChampi { Page = page, offsetDelayIn = 10 })];
        foreach (var carte in Toutes)
        {
            Add(carte);
            carte.Bouton.AddClickListener(() =>
            {
                // Read before OnSelectCarte, which may end the choosing mode: a card clicked as
                // the place for an exchange must not unfold as well.
                var offerte = carte.choisisMoi;
                page.OnSelectCarte(carte);
                if (!offerte) PageHomeDeck.Deplier(carte);
            });
        }
    }

    public IEnumerable<CarteDeckFruit> Toutes => cartes_fruit.Concat(cartes_champi);

    public IReadOnlyList<CarteDeckFruit> Places(bool isChampi) => isChampi ? cartes_champi : cartes_fruit;

    public void OnResolutionChange()
    {
        var colonnes = PlacesDeCartes.Colonnes;
        // The column scale is capped, so a scale of 1.2 still gives cards of 0.95.
        foreach (var (i, carte) in cartes_fruit.Index()) carte.Poser(colonnes.PlaceDuDeck(i), Math.Min(colonnes.Echelle, 0.95f), i);
        // The two mushrooms stand at -226 and -78 from the middle.
        foreach (var (i, carte) in cartes_champi.Index())
            carte.Poser(PlacesDeCartes.DepuisLeMilieu(-226 + 148 * i, hauteurDesChampis), 0.85f, i);
    }

    public void ForceUpdateDeck(ModelDeck deck)
    {
        // A deck with fewer entries than places passes the default value for the rest, so old
        // cards do not stay on show.
        foreach (var (i, carte) in cartes_fruit.Index())
            carte.Init(ModelFruitsJoueur.GetFruitJoueur(deck.fruits.ElementAtOrDefault(i)), deck.num, i);
        foreach (var (i, carte) in cartes_champi.Index())
            carte.Init(ModelFruitsJoueur.GetChampiJoueur(deck.champignons.ElementAtOrDefault(i)), deck.num, i);
    }

    public void In()
    {
        foreach (var carte in Toutes) carte.In();
    }

    public void Out()
    {
        foreach (var carte in Toutes) carte.Out();
    }
}
