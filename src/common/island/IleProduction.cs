namespace Pellomar.Common;

/// <summary>What a worker costs and brings. The factors are single precision, widened: results that look round fall just short.</summary>
public sealed class IleProduction(JsonMap datas)
{
    public const int Zones = 3;

    public float multiplicateur_de_gain { get; } = datas.GetFloat("multiplicateur_de_gain");
    public float multiplicateur_de_cout { get; } = datas.GetFloat("multiplicateur_de_cout");

    /// <summary>The first level that no worker reaches.</summary>
    public int max_upgrade { get; } = datas.GetInt("max_upgrade");
    public Paliers multiplicateur_paliers { get; } = new(datas.GetDictionaryIntInt("multiplicateur_paliers"));

    /// <summary>By zone, then by place.</summary>
    public IReadOnlyList<IleUniteProduction?[]> params_unites { get; } = [.. (datas.GetList("params_unites") ?? []).Select(LireZone)];

    public IReadOnlyList<IleUniteProduction?> Places(int zone) => params_unites.ElementAtOrDefault(zone) ?? [];

    public IleUniteProduction? Unite(int zone, int place) => Places(zone).ElementAtOrDefault(place);

    public bool PeutMonter(int niveau) => niveau + 1 < max_upgrade;

    public EntrePaliers GetInfoMulitplicateurs(int niveau) => multiplicateur_paliers.Autour(niveau);

    /// <summary>The price of the level after this one.</summary>
    public double CoutUpgrade(IleUniteProduction? unite, int niveau)
    {
        double cout = unite?.cout_upgrade_initial ?? 0;
        for (var i = 0; i < niveau; i++) cout.Mul(multiplicateur_de_cout);
        return Math.Round(cout, MidpointRounding.ToEven);
    }

    public (double ParMinute, int NbPaliers) Rendement(IleUniteProduction? unite, int niveau)
    {
        double production = niveau >= 1 ? unite?.production_initiale ?? 0 : 0;
        var paliers = 0;
        for (var atteint = 2; atteint <= niveau; atteint++)
        {
            production.Mul(multiplicateur_de_gain);
            if (multiplicateur_paliers[atteint] is not { } multiplicateur) continue;

            paliers++;
            production.Mul(multiplicateur);
        }

        return (Math.Round(production, MidpointRounding.ToEven), paliers);
    }

    public JsonMap ToDictionary() => new()
    {
        ["multiplicateur_de_gain"] = multiplicateur_de_gain,
        ["multiplicateur_de_cout"] = multiplicateur_de_cout,
        ["max_upgrade"] = max_upgrade,
        ["multiplicateur_paliers"] = multiplicateur_paliers.ToDictionary(),
        ["params_unites"] = new JsonList(params_unites.Select(zone => new JsonList(zone.Select(unite => unite?.ToDictionary())))),
    };

    private static IleUniteProduction?[] LireZone(object? zone) =>
        [.. (zone as JsonList ?? []).Select(unite => unite is JsonMap lue ? new IleUniteProduction(lue) : null)];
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
