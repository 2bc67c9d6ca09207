/*
 * Keeps the player's decks and the number of the one in play. FromPHP_data_deck replaces the list
 * and caps the selection by the highest deck number and by the player's level. Lookups go through
 * Find, by deck number and not by list position. Before a block has been read, and again after
 * Forget, GetCurrentDeck and GetDeckAt throw.
 */
using Pellomar.Game.Params;
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>Card numbers by slot; 0 is an empty slot.</summary>
public sealed record ModelDeck(int num, List<int> fruits, List<int> champignons)
{
    public static ModelDeck FromObject(JsonMap? data)
    {
        if (data is null) throw new MyException("[ModelDeck] FromObject - data null");
        return new(
            data.GetInt("num"),
            data.GetListInt("fruits") ?? throw new MyException("[ModelDeck] FromObject - fruits null"),
            data.GetListInt("champignons") ?? throw new MyException("[ModelDeck] FromObject - champignons null"));
    }

    /// <summary>The first free slot, or -1.</summary>
    public int GetPlaceDispoFruit() => fruits.IndexOf(0);

    /// <inheritdoc cref="GetPlaceDispoFruit"/>
    public int GetPlaceDispoChampi() => champignons.IndexOf(0);
}

public static class ModelDecksJoueur
{
    /// <summary>The number of the deck that the player plays with; the deck screens write it too.</summary>
    public static int selection { get; set; }

    public static List<ModelDeck>? liste_decks { get; private set; }

    public static void FromPHP_data_deck(JsonMap? data_deck)
    {
        if (data_deck is null) return;
        selection = data_deck.GetInt("selection");
        var decks = data_deck.GetList("liste_deck") ?? throw new InvalidDataException("data_deck: no list \"liste_deck\"");
        // An entry that is not a map reaches FromObject as null and throws, so the previous list
        // stays in place.
        liste_decks = [.. decks.Select(d => ModelDeck.FromObject(d as JsonMap))];

        // Append(0) lets Max work on an empty list. With decks 1 to 4, a level that allows 3 and a
        // selection of 5, the result is 3. The level is read now, so the player's block has to
        // come first.
        var last = liste_decks.Select(d => d.num).Append(0).Max();
        selection = Math.Min(selection, Math.Min(last, ParamsJeu.GetNiveauByNum(ModelJoueur.niveau).deck));
    }

    public static ModelDeck GetCurrentDeck()
    {
        // Reading can write: a selection of 0, as Forget leaves it, becomes deck 1 for later
        // callers too.
        if (selection <= 0) selection = 1;
        return Find(selection) ?? throw new MyException($"[ModelDecksJoueur] GetCurrentDeck : deck non trouvé {selection}");
    }

    public static ModelDeck GetDeckAt(int num) =>
        Find(num) ?? throw new MyException($"[ModelDecksJoueur] GetDeckAt : deck non trouvé {num}");

    public static bool IsInDeck(ModelFruitJoueur carte) => IsInDeck(carte.id, carte.isChampi());

    public static bool IsInDeck(int id, bool isChampi)
    {
        var deck = GetCurrentDeck();
        // Fighters and mushrooms are numbered apart, so the id alone does not tell which list to
        // search.
        return (isChampi ? deck.champignons : deck.fruits).Contains(id);
    }

    /// <summary>The mean nectar cost of the fighters; 0 for an empty deck.</summary>
    public static float GetCoutElixir() =>
        (float)GetCurrentDeck().fruits
            .Select(id => ModelFruitsJoueur.GetFruitJoueur(id)?.modelFruit?.cout_nectar)
            .OfType<int>().DefaultIfEmpty().Average();

    public static void Forget()
    {
        selection = 0;
        liste_decks = null;
    }

    private static ModelDeck? Find(int num) => liste_decks?.Find(d => d.num == num);
}
