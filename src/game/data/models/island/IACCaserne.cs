using Pellomar.Game.Params;
using static Pellomar.Game.Params.ParamsIleAuxChampis;

namespace Pellomar.Game.Models;

/// <summary>The barracks, whose fighters come into the player's matches by themselves.</summary>
public static class IACCaserne
{
    public static int NivActu { get; set; }

    /// <summary>
    /// The fighter of each place, in the order in which they join a match: a card's number, or <see cref="IleCaserne.Empty"/>.
    /// </summary>
    public static List<int> FruitsEnPlace { get; set; } = [];

    /// <summary>Seconds between the arrival of one place's fighter and the next.</summary>
    public static double EcartRenfortsActu { get; private set; }
    public static int NbFruitsPlacable { get; private set; }
    public static int ElixirUsableActu { get; private set; }
    public static int ElixirUsed { get; private set; }

    public static int ElixirDispo => ElixirUsableActu - ElixirUsed;
    public static bool Upgradable => Rules.Costs.CanUpgrade(NivActu);
    public static double CoutUpgrade => IleCaserne.GetCoutUpgrade(Rules.Costs, NivActu + 1);
    public static int CoutUpgradeBaguette => Rules.Costs.GetCoutUpgradeBaguette(NivActu + 1);

    public static void FromDictionary(JsonMap? data)
    {
        if (data is null) return;

        NivActu = data.GetInt("niv_actu");
        FruitsEnPlace = data.GetListInt("liste_fruits") ?? [];
        MajDatas();
    }

    /// <summary>Fits places and fighters to the level. The server hears of the list only with the next placement.</summary>
    public static void MajDatas()
    {
        ElixirUsableActu = Rules.Barracks.GetInfoElixir(NivActu).Value;
        EcartRenfortsActu = Rules.Barracks.GetEcartRenforts(NivActu);
        NbFruitsPlacable = Rules.Barracks.GetPlaceCount(NivActu);
        FruitsEnPlace = Rules.Barracks.FitToLevel(FruitsEnPlace, NivActu, GetNectarCost);
        MajElixirUsed();
    }

    public static void MajElixirUsed() => ElixirUsed = FruitsEnPlace.Sum(GetNectarCost);

    /// <summary>What an entry of the list takes of the budget.</summary>
    public static int GetNectarCost(int fruit) => fruit > 0 ? ParamsJeu.GetModelFruitByNum(fruit, 1).cout_nectar : 0;

    internal static void Forget()
    {
        EcartRenfortsActu = NivActu = NbFruitsPlacable = ElixirUsableActu = ElixirUsed = 0;
        FruitsEnPlace = [];
    }
}
