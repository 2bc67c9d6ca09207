namespace Pellomar.Common;

/// <summary>The rules of the mushroom island, by which client and server compute the same prices and harvests.</summary>
public sealed record IslandRules(
    IleProduction Production, IleDepense Costs, IleCaserne Barracks, IleChateau Castle, IleFermeAuxChampis Farm,
    IleEntrainement Training)
{
    /// <summary>Every number is 0, every table empty.</summary>
    public static IslandRules Empty { get; } = new(new([]), new([]), new([]), new([]), new([]), new([]));

    /// <summary>Each part that the section holds replaces ours whole; the others stay.</summary>
    public IslandRules With(JsonMap section) => new(
        section.GetDictionary("production") is { } production ? new(production) : Production,
        section.GetDictionary("depense") is { } costs ? new(costs) : Costs,
        section.GetDictionary("caserne") is { } barracks ? new(barracks) : Barracks,
        section.GetDictionary("chateau") is { } castle ? new(castle) : Castle,
        section.GetDictionary("ferme") is { } farm ? new(farm) : Farm,
        section.GetDictionary("entrainement") is { } training ? new(training) : Training);
}
