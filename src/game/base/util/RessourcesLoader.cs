namespace Pellomar.Game.Util;

/// <summary>The templates of the game by name, and what a match needs of them.</summary>
public static class RessourcesLoader
{
    private static readonly Dictionary<string, ResourceReference> ResourceReferences = [];

    /// <summary>Cards that wear the looks of another.</summary>
    private static readonly Dictionary<int, int> sharedTemplates = new()
    {
        [FruitNom.TRIPLEfraise] = FruitNom.fraise,
        [FruitNom.TRIPLEbanane] = FruitNom.Bannane,
        [FruitNom.DOUBLEbananevolante] = FruitNom.Bannanevolante,
        [FruitNom.raisindz] = FruitNom.Raisinstrois,
        [FruitNom.cassisdz] = FruitNom.Cassiscinq,
        [FruitNom.TRIPLEpechedeltaplane] = FruitNom.Pechedeltaplane,
    };

    /// <summary>Cards that bring another fighter along.</summary>
    private static readonly Dictionary<int, int> companions = new()
    {
        [FruitNom.Mamanraisin] = FruitNom.Raisinstrois,
        [FruitNom.Papacassis] = FruitNom.Cassiscinq,
        [FruitNom.Doublecerisesvolantes] = FruitNom.Cerisevolanteseule,
        [FruitNom.FiguedeBarbarievolante] = FruitNom.FiguedeBarbariesol,
        [FruitNom.Supercerise] = FruitNom.Superceriseinvo,
        [FruitNom.Mignon] = FruitNom.PasMignon,
    };

    /// <summary>The template of fighter n is at n - 1.</summary>
    public static IReadOnlyList<string> FruitsEnRessources { get; } = [.. Enumerable.Range(1, FruitNom.Last).Select(GetTemplate)];

    public static ResourceReference GetResourceReference(string name)
    {
        if (!ResourceReferences.TryGetValue(name, out var reference)) ResourceReferences[name] = reference = new(name);
        return reference;
    }

    /// <summary>Makes copies of every fighter that can come in this match, and yields the share done, from 0 to 1.</summary>
    public static IEnumerable<float> PreloadAssetsCombat(IEnumerable<int> cards)
    {
        List<int> fruits = [];
        foreach (var card in cards) AddFruitToLoad(card, fruits);

        for (var i = 0; i < fruits.Count; i++)
        {
            GetResourceReference(GetTemplate(fruits[i])).Prewarm(GetCopyCount(fruits[i]));
            yield return (i + 1f) / fruits.Count;
        }
    }

    public static void AddFruitToLoad(int id_fruit, List<int> liste)
    {
        if (companions.TryGetValue(id_fruit, out var other) && !liste.Contains(other)) liste.Add(other);
        if (!liste.Contains(id_fruit)) liste.Add(id_fruit);
    }

    public static void Reset()
    {
        foreach (var reference in ResourceReferences.Values) reference.DestroyAll();
        ResourceReferences.Clear();
    }

    /// <summary>The number of the drawing that a card wears.</summary>
    public static int GetDrawingNumber(int fruit) => sharedTemplates.GetValueOrDefault(fruit, fruit);

    private static string GetTemplate(int fruit) => $"Jeu/Fruit_{GetDrawingNumber(fruit)}";

    private static int GetCopyCount(int fruit) => fruit switch
    {
        FruitNom.Raisinstrois or FruitNom.Cassiscinq => 10,
        FruitNom.TRIPLEfraise or FruitNom.TRIPLEbanane or FruitNom.DOUBLEbananevolante or FruitNom.TRIPLEpechedeltaplane => 10,
        FruitNom.raisindz or FruitNom.cassisdz => 24,
        _ => 2,
    };
}
