namespace Pellomar.Game.Params;

public static partial class ParamsJeu
{
    public static InfoPot GetInfoPot(int arene, TypePot typeDePot) => FindPot((int)typeDePot).GetInfoPot(arene);

    /// <summary>In seconds.</summary>
    public static int GetTempsOuverturePot(int type) => FindPot(type).duree;

    /// <inheritdoc cref="Prices.GetPotPrice"/>
    public static int GetPrixDeblocagePot(int reste) => Prices.GetPotPrice(paliers_minutes, reste);

    /// <summary>An empty one for a kind that the rules do not know.</summary>
    private static FlowerPot FindPot(int type) => flower_pots.ElementAtOrDefault(type - 1) ?? new(null);
}
