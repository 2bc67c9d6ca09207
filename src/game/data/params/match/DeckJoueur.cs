namespace Pellomar.Game.Params;

/// <summary>A deck as it is played and shown: the cards with their levels.</summary>
public sealed partial record DeckJoueur(List<CarteFruit> fruits, List<CarteChampis> champignons)
{
    public static DeckJoueur? FromDictionary(JsonMap? datas) => datas is null ? null : new(
        datas.GetRecords("fruits", carte => new CarteFruit(carte.GetInt("num"), carte.GetInt("niv"))) ?? [],
        datas.GetRecords("champignons", carte => new CarteChampis(carte.GetInt("num"), carte.GetInt("niv"))) ?? []);

    public JsonMap ToDictionary() => new()
    {
        ["fruits"] = new JsonList(fruits.Select(carte => new JsonMap { ["num"] = carte.num, ["niv"] = carte.niv })),
        ["champignons"] = new JsonList(champignons.Select(carte => new JsonMap { ["num"] = carte.num, ["niv"] = carte.niv })),
    };
}

public sealed record CarteFruit(int num, int niv);

public sealed record CarteChampis(int num, int niv);
