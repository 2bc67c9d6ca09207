namespace Pellomar.Common;

/// <summary>A kind of pot. The lists hold a row for each arena (for the champion's pots: for each tier).</summary>
public sealed class FlowerPot(JsonMap? datas)
{
    public string? nom { get; } = datas.GetString("nom");

    /// <summary>Seconds until it opens.</summary>
    public int duree { get; } = datas.GetInt("duree");
    public List<FlowerPotsDroplet> droplets { get; } = datas.GetList("droplets")?.ConvertAll(FlowerPotsDroplet.Read) ?? [];
    public List<int> fruit_rare { get; } = datas.GetListInt("fruit_rare") ?? [];
    public List<int> champignons { get; } = datas.GetListInt("mushroom") ?? [];
    public List<int> fruit_legendaire { get; } = datas.GetListInt("fruit_legendaire") ?? [];

    /// <summary>How many cards it holds, the rare ones included.</summary>
    public List<int> fruit_tous { get; } = datas.GetListInt("fruit_tous") ?? [];

    public InfoPot GetInfoPot(int arene)
    {
        var (min, max) = droplets.ElementAtOrDefault(arene);
        return new(
            min,
            max,
            fruit_tous.ElementAtOrDefault(arene),
            fruit_rare.ElementAtOrDefault(arene),
            fruit_legendaire.ElementAtOrDefault(arene),
            champignons.ElementAtOrDefault(arene));
    }
}

public readonly record struct FlowerPotsDroplet(int min, int max)
{
    /// <summary>A range, or a single number.</summary>
    internal static FlowerPotsDroplet Read(object? value) => value is JsonMap map
        ? new(map.GetInt("min"), map.GetInt("max"))
        : new(TypeFromServer.GetInt(value), TypeFromServer.GetInt(value));
}

/// <summary>What a kind of pot holds in one arena.</summary>
public sealed record InfoPot(int dropletsMin, int dropletsMax, int nbCartes, int nbRare, int nbLegend, int nbChampi);

/// <summary>The price, in gems, of skipping a wait of that many minutes.</summary>
public readonly record struct PalierMinute(int minute, int gem)
{
    public static PalierMinute FromDictionary(JsonMap datas) => new(datas.GetInt("minute"), datas.GetInt("gem"));
}

public readonly record struct PalierDroplets(int droplets, int gem);
