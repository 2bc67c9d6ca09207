using Pellomar.Game.Params;
using static Pellomar.Game.Params.ParamsJeu;

namespace Pellomar.Game.Models;

/// <summary>A card with its level and its spare copies, or one that the player still has to discover.</summary>
public sealed class ModelFruitJoueur
{
    /// <summary>Copies that a pot or a reward is bringing.</summary>
    public int a_livrer { get; set; }
    public bool a_decouvrir { get; set; }
    public int id { get; set; }
    public int niv { get; set; }
    public int carte { get; set; }

    /// <summary>The fighter's stats; null for a mushroom.</summary>
    public ModelFruit? modelFruit { get; set; }

    /// <summary>The mushroom's power; null for a fighter.</summary>
    public ModelPouvoirCarte? modelChampi { get; set; }
    public TypeCarte typeCarte { get; set; }

    public string nom => modelChampi?.nom ?? modelFruit!.nom;

    public string description => modelChampi?.description ?? modelFruit!.description;

    /// <summary>The first arena where the card is found.</summary>
    public int arene => modelChampi?.arene ?? modelFruit!.arene_min;

    public static ModelFruitJoueur? FromObject(JsonMap? data, bool is_fruit) =>
        data is null ? null : Create(data.GetInt("id"), data.GetInt("niv"), data.GetInt("carte"), is_fruit);

    /// <summary>From [id, level, copies].</summary>
    public static ModelFruitJoueur? FromArray(JsonList? data, bool is_fruit) =>
        data is not { Count: >= 3 } ? null : Create(ReadNumber(data, 0), ReadNumber(data, 1), ReadNumber(data, 2), is_fruit);

    /// <summary>
    /// A card as it looks before the player owns it. It has the stats of level 1, but shows the given level, or its rarity's first.
    /// </summary>
    public static ModelFruitJoueur CreateUndiscovered(int id, bool isChampi, int niv = 0)
    {
        var card = Create(id, 1, 0, !isChampi);
        card.a_decouvrir = true;
        card.niv = isChampi ? Math.Max(niv, 1) : niv > 0 ? niv : GetNivMinParRarete(card.typeCarte);
        return card;
    }

    public bool isChampi() => typeCarte == TypeCarte.CHAMPIGNON;

    public bool IsUpgradable()
    {
        var next = GetInfoUpgradeCarte(niv + 1);
        return niv < next.niv && carte >= next.GetNBCarteUpgrade(typeCarte);
    }

    /// <summary>After an upgrade: the stats of the new level.</summary>
    public void ForceMajModel()
    {
        if (isChampi()) modelChampi = GetModelPouvoirCarteByNum(id, niv);
        else modelFruit = GetModelFruitByNum(id, niv);
    }

    public ModelFruitJoueur Clone() => (ModelFruitJoueur)MemberwiseClone();

    public override string ToString() => $"[ModelFruitJoueur] id: {id} - niv: {niv} - carte: {carte} - typeCarte: {typeCarte}";

    private static ModelFruitJoueur Create(int id, int niv, int carte, bool is_fruit)
    {
        var created = new ModelFruitJoueur
        {
            id = id,
            niv = niv,
            carte = carte,
            typeCarte = is_fruit ? TypeCarte.COMMON : TypeCarte.CHAMPIGNON,
        };
        created.ForceMajModel();
        if (is_fruit) created.typeCarte = created.modelFruit!.type;
        return created;
    }

    private static int ReadNumber(JsonList data, int position) => TypeFromServer.GetInt(data[position]);
}
