using Pellomar.Game.Web;

namespace Pellomar.Game.Looks;

/// <summary>The drawings of one arena. They are large: each change of scene lets them go.</summary>
public sealed record ArenaPictures(int Arena)
{
    public const int Last = 14;

    /// <summary>What moves is expensive to draw: three clouds drift, the others are part of the sky.</summary>
    private static readonly string[] movingParts =
        ["cloud-1", "cloud-2", "cloud-3", "air-balloon-1", "islet", "windmill-sails", "big-wheel"];

    /// <summary>By arena; training, which is 0, takes place in the first.</summary>
    public static IReadOnlyList<ArenaPictures> ImagesLevelEnRessources { get; } =
        [.. Enumerable.Range(0, Last + 1).Select(static level => new ArenaPictures(Math.Max(1, level)))];

    public string Sky => $"terrain/{Arena}-sky";
    public string Hills => $"terrain/{Arena}-hills";
    public string BottomHills => $"terrain/{Arena}-hills-bottom";
    public string Ground => $"terrain/{Arena}-ground";

    /// <summary>The four drawings, and the pictures that they are cut into.</summary>
    public IEnumerable<string> All => ((string[])[Sky, Hills, BottomHills, Ground]).SelectMany(static drawing =>
    {
        var (background, parts) = Split(drawing);
        return (string[])[drawing, background, .. parts.Select(part => $"{drawing}#{part}")];
    });

    /// <summary>
    /// Gives the drawings of an arena to the scene that is being built. What has not been read ahead is read when it is first drawn.
    /// </summary>
    public static ArenaPictures LoadImageLevel(int level)
    {
        var images = ImagesLevelEnRessources[level];
        foreach (var image in images.All) ControllerChargement.LoadImageLevel(image);
        return images;
    }

    /// <summary>
    /// Reads them in the background. They belong to a scene only from <see cref="LoadImageLevel"/> on, so they outlive the one that ends.
    /// </summary>
    public static Task LoadImageLevelAsync(int level) => Pictures.ReadAhead(ImagesLevelEnRessources[level].All);

    /// <summary>Splits a drawing into its background and the parts that move.</summary>
    public static (string Background, List<string> Parts) Split(string drawing)
    {
        var parts = Pictures.Parts(drawing).Where(movingParts.Contains).ToList();
        return (parts.Count == 0 ? drawing : $"{drawing}#-{string.Join(',', parts)}", parts);
    }
}
