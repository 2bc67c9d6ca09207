using Pellomar.Game.Web;

namespace Pellomar.Game.Match.Looks;

/// <summary>The drawings of one arena. They are large: each change of scene lets them go.</summary>
public sealed record ImagesDArene(int Arene)
{
    public const int Derniere = 14;

    /// <summary>What moves is expensive to draw: three clouds drift, the others are part of the sky.</summary>
    private static readonly string[] mobiles =
        ["nuage-1", "nuage-2", "nuage-3", "montgolfiere-1", "ilot", "moulin-ailes", "grande-roue"];

    /// <summary>By arena; training, which is 0, takes place in the first.</summary>
    public static IReadOnlyList<ImagesDArene> ImagesLevelEnRessources { get; } =
        [.. Enumerable.Range(0, Derniere + 1).Select(static level => new ImagesDArene(Math.Max(1, level)))];

    public string Ciel => $"terrain/{Arene}-ciel";
    public string Collines => $"terrain/{Arene}-collines";
    public string CollinesDuBas => $"terrain/{Arene}-collines-bas";
    public string Sol => $"terrain/{Arene}-sol";

    /// <summary>Every picture that they are cut into.</summary>
    public IEnumerable<string> Toutes => ((string[])[Ciel, Collines, CollinesDuBas, Sol]).SelectMany(static dessin =>
    {
        var (fond, parties) = Decouper(dessin);
        return (string[])[dessin, fond, .. parties.Select(partie => $"{dessin}#{partie}")];
    });

    /// <summary>For the scene that is being built; what has not been read ahead is read when it is first drawn.</summary>
    public static ImagesDArene LoadImageLevel(int level)
    {
        var images = ImagesLevelEnRessources[level];
        foreach (var image in images.Toutes) ControllerChargement.LoadImageLevel(image);
        return images;
    }

    /// <summary>
    /// Reads them in the background. They belong to a scene only from <see cref="LoadImageLevel"/> on, so they outlive the one that ends.
    /// </summary>
    public static Task LoadImageLevelAsync(int level) => Pictures.ReadAhead(ImagesLevelEnRessources[level].Toutes);

    /// <summary>What moves in a drawing, and all the rest of it.</summary>
    public static (string Fond, List<string> Parties) Decouper(string dessin)
    {
        var parties = Pictures.Parts(dessin).Where(mobiles.Contains).ToList();
        return (parties.Count == 0 ? dessin : $"{dessin}#-{string.Join(',', parties)}", parties);
    }
}
