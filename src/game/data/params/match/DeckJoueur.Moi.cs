/*
 * Builds the local player's deck from the current deck, taking each card's level from the lookups
 * in ModelFruitsJoueur.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Params;

public sealed partial record DeckJoueur
{
    /// <summary>The player's own deck, with the levels of its cards.</summary>
    public static DeckJoueur FromMoi()
    {
        var deck = ModelDecksJoueur.GetCurrentDeck();
        // OfType drops cards whose lookup gives null, so later cards move up.
        return new(
            [.. deck.fruits.Select(ModelFruitsJoueur.GetFruitJoueur).OfType<ModelFruitJoueur>().Select(c => new CarteFruit(c.id, c.niv))],
            [.. deck.champignons.Select(ModelFruitsJoueur.GetChampiJoueur).OfType<ModelFruitJoueur>()
                .Select(c => new CarteChampis(c.id, c.niv))]);
    }
}
