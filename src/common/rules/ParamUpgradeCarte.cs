namespace Pellomar.Common;

/// <summary>What it takes to bring a card to a level. A count of 0: not a step for cards of that rarity.</summary>
public sealed class ParamUpgradeCarte(JsonMap? datas, int niv)
{
    public int niv { get; } = niv;
    public int carte_commune { get; } = datas.GetInt("carte_commune");
    public int carte_rare { get; } = datas.GetInt("carte_rare");
    public int carte_legendaire { get; } = datas.GetInt("carte_legendaire");
    public int carte_champi { get; } = datas.GetInt("carte_champi");
    public int droplets { get; } = datas.GetInt("droplets");
    public int xp { get; } = datas.GetInt("xp");

    /// <summary>The level of a card just found: the first that costs copies of its rarity; 0 when none does.</summary>
    public static int FirstLevel(IEnumerable<ParamUpgradeCarte> table, TypeCarte typeCarte) =>
        table.FirstOrDefault(step => step.GetNBCarteUpgrade(typeCarte) > 0)?.niv ?? 0;

    public int GetNBCarteUpgrade(TypeCarte typeCarte) => typeCarte switch
    {
        TypeCarte.COMMON => carte_commune,
        TypeCarte.RARE => carte_rare,
        TypeCarte.LEGENDARY => carte_legendaire,
        TypeCarte.CHAMPIGNON => carte_champi,
        TypeCarte.NON_INVOQUEE => 0,
        _ => throw new ArgumentOutOfRangeException(nameof(typeCarte)),
    };
}
