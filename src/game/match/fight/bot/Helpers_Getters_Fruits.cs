using Pellomar.Game.Match.Units;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Fight;

/// <summary>Plain sums over the fighters of a side.</summary>
public static class Helpers_Getters_Fruits
{
    /// <summary>Fighters that never strike a summoner, and so do not hold one up.</summary>
    public static bool isNotFruitBloquant(int num) => Fruits.Card(num).Is(Traits.NeverBlocks);

    /// <summary>A card's harm a second, for its price, on as many of these as it can hit.</summary>
    public static float _getPotentiel(ModelFruit carte, List<Abs_IA> ennemis)
    {
        var cibles = Math.Max(1, carte.attaque_type switch
        {
            ParamsJeu.AttaqueType.TOUR => 1,
            ParamsJeu.AttaqueType.CIEL => GetNbSkyJ1(ennemis) - GetNbFloorJ1(ennemis),
            ParamsJeu.AttaqueType.LES2 => GetNbUnitsJ1(ennemis),
            _ => GetNbFloorJ1(ennemis) + 1 - GetNbSkyJ1(ennemis),
        });
        return carte.attaque_degat / carte.attaque_fequence * (carte.attaque_zone > 0 ? cibles * cibles * 1.5f : cibles) / carte.cout_nectar;
    }

    /// <summary>What a healer's card would be worth to these; the frail count little.</summary>
    public static float _getPotentielHealer(ModelFruit carte, List<Abs_IA> amis)
    {
        var soin = -carte.attaque_degat;
        var potentiel = 0f;
        foreach (var ia in amis)
        {
            if (ia.IsTower || ia.CantBeHealed || ia is Fruit_Cactus || (ia.isaerien && !carte.CanAerien)) continue;

            potentiel += ia.viesync <= 350 ? soin / 100f : Math.Min(ia.viesync, soin) / (float)carte.cout_nectar;
        }

        return potentiel;
    }

    public static int Compter(List<Abs_IA> units, Func<Abs_IA, bool> lesquels)
    {
        var n = 0;
        foreach (var ia in units)
            if (lesquels(ia)) n++;
        return n;
    }

    // Towers count in all three.
    private static int GetNbUnitsJ1(List<Abs_IA> units) => Compter(units, static ia => ia.viesync > 0 && ia is not Fruit_Cactus);

    private static int GetNbFloorJ1(List<Abs_IA> units) => Compter(units, static ia => ia.viesync > 0 && !ia.isaerien);

    private static int GetNbSkyJ1(List<Abs_IA> units) =>
        1 + Compter(units, static ia => ia.viesync > 0 && ia.monFruit.Etage != ParamsJeu.EtageFruit.TERRE && !ia.isOutMap);
}
