namespace Pellomar.Common;

/// <summary>How the prices of the buildings grow.</summary>
public sealed class IleDepense(JsonMap data)
{
    /// <summary>The places in <see cref="prix_initiaux"/>.</summary>
    internal enum Purchase { Repair, Barracks, Training }

    /// <summary>The first level that no building reaches.</summary>
    public int max_upgrade { get; } = data.GetInt("max_upgrade");
    public float multiplicateur_de_cout { get; } = data.GetFloat("multiplicateur_de_cout");
    public IReadOnlyList<int> prix_initiaux { get; } = data.GetListInt("prix_initiaux") ?? [];
    public IReadOnlyDictionary<int, int> paliers_cout_baguette { get; } = data.GetDictionaryIntInt("paliers_cout_baguette") ?? [];

    public bool CanUpgrade(int level) => level + 1 < max_upgrade;

    /// <summary>The price level of the next repair or training. Each costs more than the one before, up to the last level.</summary>
    public int NextLvl(int times) => Math.Min(times + 1, max_upgrade - 1);

    public int GetCoutUpgradeBaguette(int level) => paliers_cout_baguette.GetValueOrDefault(level);

    internal double GetPrice(Purchase purchase, int level)
    {
        var cost = Math.Pow(multiplicateur_de_cout, level);
        cost.Mul(prix_initiaux.ElementAtOrDefault((int)purchase));
        return Math.Floor(cost);
    }
}
