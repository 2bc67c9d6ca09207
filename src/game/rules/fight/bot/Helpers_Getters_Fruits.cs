using Pellomar.Game.Params;
using Pellomar.Game.Units;

namespace Pellomar.Game.Fight;

/// <summary>Plain sums over the fighters of a side.</summary>
public static class Helpers_Getters_Fruits
{
    /// <summary>Fighters that never strike a summoner, and so do not hold one up.</summary>
    public static bool isNotFruitBloquant(int num) => Fruits.Card(num).Is(Traits.NeverBlocks);

    /// <summary>
    /// Rates a card: its damage a second for each nectar of its price, times the number of these enemies that it can hit.
    /// </summary>
    public static float _getPotentiel(ModelFruit carte, List<Abs_IA> enemies)
    {
        var targets = Math.Max(1, carte.attaque_type switch
        {
            ParamsJeu.AttaqueType.TOUR => 1,
            ParamsJeu.AttaqueType.CIEL => GetNbSkyJ1(enemies) - GetNbFloorJ1(enemies),
            ParamsJeu.AttaqueType.LES2 => GetNbUnitsJ1(enemies),
            _ => GetNbFloorJ1(enemies) + 1 - GetNbSkyJ1(enemies),
        });
        return carte.attaque_degat / carte.attaque_fequence * (carte.attaque_zone > 0 ? targets * targets * 1.5f : targets) / carte.cout_nectar;
    }

    /// <summary>What a healer's card would be worth to these; the frail count little.</summary>
    public static float _getPotentielHealer(ModelFruit carte, List<Abs_IA> amis)
    {
        var healing = -carte.attaque_degat;
        var potential = 0f;
        foreach (var unit in amis)
        {
            if (unit.IsTower || unit.CantBeHealed || unit is Fruit_Cactus || (unit.isaerien && !carte.CanAerien)) continue;

            potential += unit.viesync <= 350 ? healing / 100f : Math.Min(unit.viesync, healing) / (float)carte.cout_nectar;
        }

        return potential;
    }

    public static int Count(List<Abs_IA> units, Func<Abs_IA, bool> condition)
    {
        var n = 0;
        foreach (var unit in units)
            if (condition(unit)) n++;
        return n;
    }

    // Towers count in all three.
    private static int GetNbUnitsJ1(List<Abs_IA> units) => Count(units, static unit => unit.viesync > 0 && unit is not Fruit_Cactus);

    private static int GetNbFloorJ1(List<Abs_IA> units) => Count(units, static unit => unit.viesync > 0 && !unit.isaerien);

    private static int GetNbSkyJ1(List<Abs_IA> units) =>
        1 + Count(units, static unit => unit.viesync > 0 && unit.monFruit.Etage != ParamsJeu.EtageFruit.TERRE && !unit.isOutMap);
}
