using Pellomar.Game.Models;
using Pellomar.Game.Util;
using static Pellomar.Game.Params.ParamPouvoir;

namespace Pellomar.Game.Params;

public static partial class ParamsJeu
{
    public static int NbArenes => params_arenes.Count;

    public static float ParamUpgradeFloat => upgrade_fruit / 10000f;

    public static List<ParamFruit> GetParamsFruits() => params_fruits;

    public static List<ParamChampi> GetParamsChampis() => liste_champis;

    /// <summary>The same for every rarity.</summary>
    public static int GetNivMaxFruit() => niv_max_fruit;

    /// <summary>The level of every card in a friendly match.</summary>
    public static int GetNivAmical() => niveau_tournois;

    /// <summary>The factor by which life and damage grow with each level, in ten-thousandths: the same for every fighter.</summary>
    public static int GetParamUpgrade() => upgrade_fruit;

    /// <param name="perc_upgrade">What the value is multiplied by at each level, in ten-thousandths.</param>
    public static float GetUpgradedMul(float valeur, int perc_upgrade, int niv) => GrowingValues.Calculate(valeur, perc_upgrade, niv);

    /// <summary>A card's level, but no higher than the table goes, whatever a message says.</summary>
    public static int GetCardLevel(int level) => niv_max_fruit > 0 ? Math.Min(level, niv_max_fruit) : level;

    public static ModelFruit GetModelFruitByNum(int num, int niv) =>
        FindFruit(num)?.ToModelFruit(niv) ?? throw new MyException($"[ParamsJeu] GetModelFruitByNum : fruit non trouvé {num}");

    public static int GetCoutNectar(int numFruit) =>
        FindFruit(numFruit)?.nectar ?? throw new MyException($"[ParamsJeu] GetCoutNectar : fruit non trouvé {numFruit}");

    /// <summary>How many more come with the first; 0 for an unknown fighter.</summary>
    public static int GetQuantSpawn(int numFruit) => FindFruit(numFruit)?.quantite_spawn - 1 ?? 0;

    /// <summary>0 means no power.</summary>
    public static ParamPouvoir? GetPouvoirByNum(int num) => num == 0 ? null
        : liste_pouvoirs.Find(power => power.num == num)
            ?? throw new MyException($"[ParamsJeu] GetPouvoirByNum : pouvoir non trouvé {num}");

    /// <summary>A power whose kind is known, at a level; at 0 as the catalogue holds it.</summary>
    public static T GetPower<T>(TypePouvoir type, int niv = 0) where T : ParamPouvoir =>
        (T)(niv > 0 ? GetPouvoirByNum((int)type)!.ToNiv(niv) : GetPouvoirByNum((int)type)!);

    /// <inheritdoc cref="GetPouvoirByNum"/>
    public static ModelPouvoirCarte? GetModelPouvoirCarteByNum(int num, int niv) => num == 0 ? null
        : liste_champis.Find(mushroom => mushroom.num == num)?.ToModelPouvoirCarte(niv)
            ?? throw new MyException($"[ParamsJeu] GetModelPouvoirCarteByNum : pouvoir non trouvé {num}");

    public static ModelTour GetModelTourByNum(int num, int niv) =>
        params_tours.Find(tower => tower.no_tour == num)?.ToModelTour(niv)
        ?? throw new MyException($"[ParamsJeu] GetModelTourByNum : tour non trouvée {num}");

    /// <summary>Levels beyond the table count as its highest.</summary>
    public static ParamNiveau GetNiveauByNum(int num)
    {
        num = Math.Max(num, 1);
        var last = liste_niveaux.MaxBy(level => level.num) ?? new ParamNiveau(null, 1);
        return num >= last.num ? last
            : liste_niveaux.Find(level => level.num == num)
                ?? throw new MyException($"[ParamsJeu] GetNiveauByNum : niveau non trouvé {num}");
    }

    public static ParamArene? GetParamArene(int num) => params_arenes.Find(arena => arena.num == num);

    public static ParamArene? GetParamAreneMoi() => GetParamArene(ModelJoueur.arene);

    public static ParamDonClub? GetParamDonClub(TypeCarte typeCarte) => params_dons.Find(gift => gift.typeCarte == typeCarte);

    /// <summary>What it takes to reach a level; outside the table, that of its nearest level.</summary>
    public static ParamUpgradeCarte GetInfoUpgradeCarte(int niv) =>
        niv_max_fruit == 0 ? new(null, niv) : carte_to_upgrade[Math.Clamp(niv, 1, niv_max_fruit)];

    /// <summary>How many different fighter cards can be collected.</summary>
    public static int GetNombreCartesFruit() => params_fruits.Count(fruit => fruit.GetTypeCarte() != TypeCarte.NON_INVOQUEE);

    /// <summary>The lowest level of cards of a rarity.</summary>
    public static int GetNivMinParRarete(TypeCarte typeDeCarte) => ParamUpgradeCarte.FirstLevel(carte_to_upgrade, typeDeCarte);

    private static ParamFruit? FindFruit(int num) => params_fruits.Find(fruit => fruit.no_fruit == num);
}
