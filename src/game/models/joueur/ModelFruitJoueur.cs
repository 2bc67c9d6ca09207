using Pellomar.Game.Params;
using static Pellomar.Game.Params.ParamsJeu;

namespace Pellomar.Game.Models;

/// <summary>A card with its level and its spare copies; one that the player still has to discover looks the same.</summary>
public sealed class ModelFruitJoueur
{
    /// <summary>Copies that a pot or a reward is bringing.</summary>
    public int a_livrer { get; set; }
    public bool a_decouvrir { get; set; }
    public int id { get; set; }
    public int niv { get; set; }
    public int carte { get; set; }

    /// <summary>None for a mushroom.</summary>
    public ModelFruit? modelFruit { get; set; }

    /// <summary>None for a fighter.</summary>
    public ModelPouvoirCarte? modelChampi { get; set; }
    public TypeCarte typeCarte { get; set; }

    public string nom => modelChampi?.nom ?? modelFruit!.nom;

    public string description => modelChampi?.description ?? modelFruit!.description;

    /// <summary>The first arena where the card is found.</summary>
    public int arene => modelChampi?.arene ?? modelFruit!.arene_min;

    public static ModelFruitJoueur? FromObject(JsonMap? data, bool is_fruit) =>
        data is null ? null : Creer(data.GetInt("id"), data.GetInt("niv"), data.GetInt("carte"), is_fruit);

    /// <summary>From [id, level, copies].</summary>
    public static ModelFruitJoueur? FromArray(JsonList? data, bool is_fruit) =>
        data is not { Count: >= 3 } ? null : Creer(Nombre(data, 0), Nombre(data, 1), Nombre(data, 2), is_fruit);

    /// <summary>A card as it looks before the player owns it: first-level stats, and never below its rarity's first level.</summary>
    public static ModelFruitJoueur ADecouvrir(int id, bool isChampi, int niv = 0)
    {
        var carte = Creer(id, 1, 0, !isChampi);
        carte.a_decouvrir = true;
        carte.niv = isChampi ? Math.Max(niv, 1) : niv > 0 ? niv : GetNivMinParRarete(carte.typeCarte);
        return carte;
    }

    public bool isChampi() => typeCarte == TypeCarte.CHAMPIGNON;

    public bool IsUpgradable()
    {
        var suivant = GetInfoUpgradeCarte(niv + 1);
        return niv < suivant.niv && carte >= suivant.GetNBCarteUpgrade(typeCarte);
    }

    /// <summary>After an upgrade: the stats of the new level.</summary>
    public void ForceMajModel()
    {
        if (isChampi()) modelChampi = GetModelPouvoirCarteByNum(id, niv);
        else modelFruit = GetModelFruitByNum(id, niv);
    }

    public ModelFruitJoueur Clone() => (ModelFruitJoueur)MemberwiseClone();

    public override string ToString() => $"[ModelFruitJoueur] id: {id} - niv: {niv} - carte: {carte} - typeCarte: {typeCarte}";

    private static ModelFruitJoueur Creer(int id, int niv, int carte, bool is_fruit)
    {
        var creee = new ModelFruitJoueur
        {
            id = id,
            niv = niv,
            carte = carte,
            typeCarte = is_fruit ? TypeCarte.COMMON : TypeCarte.CHAMPIGNON,
        };
        creee.ForceMajModel();
        if (is_fruit) creee.typeCarte = creee.modelFruit!.type;
        return creee;
    }

    private static int Nombre(JsonList data, int position) => TypeFromServer.GetInt(data[position]);
}
