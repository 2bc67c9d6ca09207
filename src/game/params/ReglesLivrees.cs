namespace Pellomar.Game;

/// <summary>The rules that ship with the game, the ones that its own services hand out.</summary>
public static class ReglesLivrees
{
    private static string Dossier => Path.Combine(AppContext.BaseDirectory, "assets", "data", "param");

    /// <summary>All sections in one block, as a first login brings them.</summary>
    public static JsonMap Lire()
    {
        var bloc = new JsonMap();
        foreach (var fichier in Directory.EnumerateFiles(Dossier, "*.json").Order(StringComparer.Ordinal))
            foreach (var (nom, section) in (JsonMap)Json.Parse(File.ReadAllText(fichier))!) bloc[nom] = section;

        return bloc;
    }

    /// <summary>Fills the catalogue for a run without a server: no version is kept, and the cache stays as it is.</summary>
    public static void Charger() => ParamsJeu.FromDictionary(Lire(), FromServer: true);
}
