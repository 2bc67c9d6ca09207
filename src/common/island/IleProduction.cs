namespace Pellomar.Common;

/// <summary>What a worker costs and brings. The factors are single precision, widened: results that look round fall just short.</summary>
public sealed class IleProduction(JsonMap datas)
{
    public const int Zones = 3;

    public float multiplicateur_de_gain { get; } = datas.GetFloat("multiplicateur_de_gain");
    public float multiplicateur_de_cout { get; } = datas.GetFloat("multiplicateur_de_cout");

    /// <summary>The first level that no worker reaches.</summary>
    public int max_upgrade { get; } = datas.GetInt("max_upgrade");
    public Milestones multiplicateur_paliers { get; } = new(datas.GetDictionaryIntInt("multiplicateur_paliers"));

    /// <summary>By zone, then by place.</summary>
    public IReadOnlyList<IleUniteProduction?[]> params_unites { get; } = [.. (datas.GetList("params_unites") ?? []).Select(ReadZone)];

    public IReadOnlyList<IleUniteProduction?> Places(int zone) => params_unites.ElementAtOrDefault(zone) ?? [];

    public IleUniteProduction? Unit(int zone, int place) => Places(zone).ElementAtOrDefault(place);

    public bool CanUpgrade(int level) => level + 1 < max_upgrade;

    public MilestoneRange GetInfoMulitplicateurs(int niveau) => multiplicateur_paliers.Around(niveau);

    /// <summary>The price of the level after this one.</summary>
    public double CoutUpgrade(IleUniteProduction? unit, int niveau)
    {
        double cost = unit?.cout_upgrade_initial ?? 0;
        for (var i = 0; i < niveau; i++) cost.Mul(multiplicateur_de_cout);
        return Math.Round(cost, MidpointRounding.ToEven);
    }

    public (double PerMinute, int NbPaliers) Output(IleUniteProduction? unit, int level)
    {
        double production = level >= 1 ? unit?.production_initiale ?? 0 : 0;
        var milestones = 0;
        for (var reached = 2; reached <= level; reached++)
        {
            production.Mul(multiplicateur_de_gain);
            if (multiplicateur_paliers[reached] is not { } multiplier) continue;

            milestones++;
            production.Mul(multiplier);
        }

        return (Math.Round(production, MidpointRounding.ToEven), milestones);
    }

    public JsonMap ToDictionary() => new()
    {
        ["multiplicateur_de_gain"] = multiplicateur_de_gain,
        ["multiplicateur_de_cout"] = multiplicateur_de_cout,
        ["max_upgrade"] = max_upgrade,
        ["multiplicateur_paliers"] = multiplicateur_paliers.ToDictionary(),
        ["params_unites"] = new JsonList(params_unites.Select(zone => new JsonList(zone.Select(unit => unit?.ToDictionary())))),
    };

    private static IleUniteProduction?[] ReadZone(object? zone) =>
        [.. (zone as JsonList ?? []).Select(unit => unit is JsonMap read ? new IleUniteProduction(read) : null)];
}

/// <summary>The numbers of one worker's place.</summary>
public sealed class IleUniteProduction(JsonMap datas)
{
    /// <summary>Chillies a minute, at level 1.</summary>
    public int production_initiale { get; } = datas.GetInt("production_initiale");
    public int cout_upgrade_initial { get; } = datas.GetInt("cout_upgrade_initial");
    public double cout_deblocage { get; } = datas.GetDouble("cout_deblocage");
    public int baguette_deblocage { get; } = datas.GetInt("baguette_deblocage");

    public JsonMap ToDictionary() => new()
    {
        ["production_initiale"] = production_initiale,
        ["cout_upgrade_initial"] = cout_upgrade_initial,
        ["cout_deblocage"] = cout_deblocage,
        ["baguette_deblocage"] = baguette_deblocage,
    };
}
