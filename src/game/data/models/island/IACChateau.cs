/*
 * Stores the castle's level, set by an island load or a paid upgrade, and derives from it whether
 * and at what price the next level can be bought.
 */
using static Pellomar.Game.Params.ParamsIleAuxChampis;

namespace Pellomar.Game.Models;

public static class IACChateau
{
    public static int NivActu { get; internal set; }

    public static bool Upgradable => Rules.Costs.CanUpgrade(NivActu);
    public static double CoutUpgrade => Rules.Castle.GetCoutUpgrade(NivActu + 1);
    public static int CoutUpgradeBaguette => Rules.Costs.GetCoutUpgradeBaguette(NivActu + 1);

    public static void FromDictionary(JsonMap? data)
    {
        if (data is not null) NivActu = data.GetInt("niv_actu");
    }
}
