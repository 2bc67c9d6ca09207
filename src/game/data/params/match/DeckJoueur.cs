/*
 * Holds the card numbers and levels of one deck and converts them from and to the server's JSON
 * layout, with the same keys both ways.
 */
namespace Pellomar.Game.Params;

/// <summary>A deck as it is played and shown: the cards with their levels.</summary>
public sealed partial record DeckJoueur(List<CarteFruit> fruits, List<CarteChampis> champignons)
{
    /// <summary>
    /// No map gives no deck, while a map without one of the lists gives a deck with that list
    /// empty.
    /// </summary>
    public static DeckJoueur? FromDictionary(JsonMap? datas) => datas is null ? null : new(
        datas.GetRecords("fruits", card => new CarteFruit(card.GetInt("num"), card.GetInt("niv"))) ?? [],
        datas.GetRecords("champignons", card => new CarteChampis(card.GetInt("num"), card.GetInt("niv"))) ?? []);

    public JsonMap ToDictionary() => new()
    {
        ["fruits"] = new JsonList(fruits.Select(card => new JsonMap { ["num"] = card.num, ["niv"] = card.niv })),
        ["champignons"] = new JsonList(champignons.Select(card => new JsonMap { ["num"] = card.num, ["niv"] = card.niv })),
    };
}

public sealed record CarteFruit(int num, int niv);

public sealed record CarteChampis(int num, int niv);
