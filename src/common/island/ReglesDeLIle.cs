namespace Pellomar.Common;

/// <summary>The rules of the mushroom island, by which client and server compute the same prices and harvests.</summary>
public sealed record ReglesDeLIle(
    IleProduction Production, IleDepense Depense, IleCaserne Caserne, IleChateau Chateau, IleFermeAuxChampis Ferme,
    IleEntrainement Entrainement)
{
    /// <summary>Every number is 0, every table empty.</summary>
    public static ReglesDeLIle Vides { get; } = new(new([]), new([]), new([]), new([]), new([]), new([]));

    /// <summary>Each part that the section holds replaces ours whole; the others stay.</summary>
    public ReglesDeLIle Avec(JsonMap section) => new(
        section.GetDictionary("production") is { } production ? new(production) : Production,
        section.GetDictionary("depense") is { } depense ? new(depense) : Depense,
        section.GetDictionary("caserne") is { } caserne ? new(caserne) : Caserne,
        section.GetDictionary("chateau") is { } chateau ? new(chateau) : Chateau,
        section.GetDictionary("ferme") is { } ferme ? new(ferme) : Ferme,
        section.GetDictionary("entrainement") is { } entrainement ? new(entrainement) : Entrainement);

    public JsonMap ToDictionary() => new()
    {
        ["production"] = Production.ToDictionary(),
        ["depense"] = Depense.ToDictionary(),
        ["caserne"] = Caserne.ToDictionary(),
        ["chateau"] = Chateau.ToDictionary(),
        ["ferme"] = Ferme.ToDictionary(),
        ["entrainement"] = Entrainement.ToDictionary(),
    };
}
