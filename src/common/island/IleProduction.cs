/*
 * Computes what a worker costs and yields at a given level, from factors, a milestone table and
 * units read once from JSON. A caller finds a unit by zone and place, then passes it with its
 * level to CoutUpgrade or GetOutput. Both accept the null of an empty place and count it as zero.
 * Nothing is stored between calls, so the same arguments give the same numbers.
 */
namespace Pellomar.Common;

/// <summary>What a worker costs and brings. The factors are single precision, widened: results that look round fall just short.</summary>
public sealed class IleProduction(JsonMap data)
{
    public const int ZoneCount = 3;

    public float multiplicateur_de_gain { get; } = data.GetFloat("multiplicateur_de_gain");
    public float multiplicateur_de_cout { get; } = data.GetFloat("multiplicateur_de_cout");

    /// <summary>The first level that no worker reaches.</summary>
    public int max_upgrade { get; } = data.GetInt("max_upgrade");
    public IReadOnlyDictionary<int, int> multiplicateur_paliers { get; } = data.GetDictionaryIntInt("multiplicateur_paliers") ?? [];

    /// <summary>By zone, then by place.</summary>
    public IReadOnlyList<IleUniteProduction?[]> params_unites { get; } = [.. (data.GetList("params_unites") ?? []).Select(ReadZone)];

    public IReadOnlyList<IleUniteProduction?> GetPlaces(int zone) => params_unites.ElementAtOrDefault(zone) ?? [];

    public IleUniteProduction? GetUnit(int zone, int place) => GetPlaces(zone).ElementAtOrDefault(place);

    /// <summary>
    /// With max_upgrade at 10, level 8 can still rise to 9, but 9 is the last.
    /// </summary>
    public bool CanUpgrade(int level) => level + 1 < max_upgrade;

    public MilestoneRange GetInfoMulitplicateurs(int level) => MilestoneRange.Around(multiplicateur_paliers, level);

    /// <summary>The price of the level after this one.</summary>
    public double CoutUpgrade(IleUniteProduction? unit, int level)
    {
        // Level 0 pays the initial price unmultiplied; from 100 with a factor of 1.5, level 2 pays
        // 225. Rounding waits until the end so that steps don't accumulate its error.
        double cost = unit?.cout_upgrade_initial ?? 0;
        for (var i = 0; i < level; i++) cost.Mul(multiplicateur_de_cout);
        return Math.Round(cost, MidpointRounding.ToEven);
    }

    public (double PerMinute, int NbPaliers) GetOutput(IleUniteProduction? unit, int level)
    {
        double production = level >= 1 ? unit?.production_initiale ?? 0 : 0;
        var milestones = 0;
        // Starts at 2 because production_initiale is already the output of level 1. From 10, with
        // a gain of 2 and a milestone of 5 at level 3, level 3 gives 10 × 2 × 2 × 5 = 200 and one
        // milestone.
        for (var reached = 2; reached <= level; reached++)
        {
            production.Mul(multiplicateur_de_gain);
            if (!multiplicateur_paliers.TryGetValue(reached, out var multiplier)) continue;

            milestones++;
            production.Mul(multiplier);
        }

        return (Math.Round(production, MidpointRounding.ToEven), milestones);
    }

    /// <summary>
    /// An element that is no map stays as null, so later units keep their place numbers.
    /// </summary>
    private static IleUniteProduction?[] ReadZone(object? zone) =>
        [.. (zone as JsonList ?? []).Select(unit => unit is JsonMap read ? new IleUniteProduction(read) : null)];
}

/// <summary>The numbers of one worker's place.</summary>
public sealed class IleUniteProduction(JsonMap data)
{
    /// <summary>Chillies a minute, at level 1.</summary>
    public int production_initiale { get; } = data.GetInt("production_initiale");
    public int cout_upgrade_initial { get; } = data.GetInt("cout_upgrade_initial");
    public double cout_deblocage { get; } = data.GetDouble("cout_deblocage");
    public int baguette_deblocage { get; } = data.GetInt("baguette_deblocage");
}
