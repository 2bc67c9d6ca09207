using Pellomar.Game.Params;

namespace Pellomar.Game.Models;

/// <summary>The cards that the player owns. Each block of the server replaces them all.</summary>
public static class ModelFruitsJoueur
{
    public static List<ModelFruitJoueur>? liste_fruits { get; private set; }
    public static List<ModelFruitJoueur>? liste_champignons { get; private set; }

    /// <summary>The home screen is making the player upgrade a first card.</summary>
    public static bool ForceUpgradeTuto { get; set; }

    /// <summary>The most upgradable fighters seen while the player has to upgrade one. Fewer mean that one has been upgraded.</summary>
    public static int PreviousForceUpgradeTuto { get; private set; }

    private static IEnumerable<ModelFruitJoueur> All => [.. liste_fruits ?? [], .. liste_champignons ?? []];

    public static void FromPHP_data_carte(JsonMap? data_carte)
    {
        if (data_carte is null) return;
        liste_fruits = Read(data_carte, "fruit");
        liste_champignons = Read(data_carte, "champignon");
    }

    /// <summary>The owned card or, for a known one that the player has not found yet, a fresh record to be discovered.</summary>
    public static ModelFruitJoueur? GetCarteJoueur(int id_carte, bool isChampi)
    {
        if ((isChampi ? liste_champignons : liste_fruits) is not { } list) return null;
        return list.Find(c => c.id == id_carte) ?? (id_carte > 0 ? GetCarte(id_carte, isChampi) : null);
    }

    public static ModelFruitJoueur? GetFruitJoueur(int id_fruit) => GetCarteJoueur(id_fruit, isChampi: false);

    public static ModelFruitJoueur? GetChampiJoueur(int id_champi) => GetCarteJoueur(id_champi, isChampi: true);

    public static bool IsCarteJoueur(int id_carte, bool isChampi) => GetCarteJoueur(id_carte, isChampi) is { a_decouvrir: false };

    /// <summary>Another player's card: never one of the owned records.</summary>
    public static ModelFruitJoueur GetCarte(int id_carte, bool isChampi, int niv = 0) => ModelFruitJoueur.CreateUndiscovered(id_carte, isChampi, niv);

    public static bool IsFruitInCurrentDeck(int id_fruit) => ModelDecksJoueur.IsInDeck(id_fruit, isChampi: false);

    public static bool IsChampiInCurrentDeck(int id_champi) => ModelDecksJoueur.IsInDeck(id_champi, isChampi: true);

    public static int GetNBUpgradable() => All.Count(c => c.IsUpgradable());

    public static int CartesUpgradableInDeck() => All.Count(c => c.IsUpgradable() && ModelDecksJoueur.IsInDeck(c));

    public static int GetFruitUpgradable() => CountUpgradableOutsideDeck(liste_fruits);

    public static int GetChampiUpgradable() => CountUpgradableOutsideDeck(liste_champignons);

    /// <summary>True until the player has upgraded a first fighter, as long as one can be.</summary>
    public static bool GetStepTutoForceUpgrade()
    {
        if (liste_fruits is null || liste_fruits.Exists(c => c.niv > ParamsJeu.GetNivMinParRarete(c.typeCarte))) return false;

        var count = liste_fruits.Count(c => c.IsUpgradable());
        if (!ForceUpgradeTuto || count > PreviousForceUpgradeTuto) PreviousForceUpgradeTuto = count;
        return count > 0 && count == PreviousForceUpgradeTuto;
    }

    /// <summary>Updates one owned card from [id, level, copies].</summary>
    public static void MajCarte(int idCarte, bool isChampi, IReadOnlyList<int>? dataCarte)
    {
        if (dataCarte is not { Count: >= 3 } || dataCarte[0] != idCarte) return;
        if (GetCarteJoueur(idCarte, isChampi) is not { } card) return;

        card.niv = dataCarte[1];
        card.carte = dataCarte[2];
    }

    public static void Forget()
    {
        liste_fruits = liste_champignons = null;
        ForceUpgradeTuto = false;
        PreviousForceUpgradeTuto = 0;
    }

    private static int CountUpgradableOutsideDeck(List<ModelFruitJoueur>? list) =>
        list?.Count(c => c.IsUpgradable() && !ModelDecksJoueur.IsInDeck(c)) ?? 0;

    private static List<ModelFruitJoueur> Read(JsonMap data_carte, string key)
    {
        var entries = data_carte.GetList(key) ?? throw new InvalidDataException($"data_carte: no list \"{key}\"");
        var is_fruit = key == "fruit";
        return
        [
            .. entries.Select(e => e switch
            {
                JsonMap card => ModelFruitJoueur.FromObject(card, is_fruit),
                JsonList card => ModelFruitJoueur.FromArray(card, is_fruit),
                _ => null,
            }).OfType<ModelFruitJoueur>(),
        ];
    }
}
