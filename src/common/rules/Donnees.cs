namespace Pellomar.Common;

/// <summary>The data files that come with the game: its rules, its bots, and the server's own numbers.</summary>
public static class Donnees
{
    private static readonly string[] sections = ["general", "arene_et_club", "combat", "liste_fruit", "boutique", "ile_aux_champis"];

    /// <summary>The folder beside the program.</summary>
    public static string Assets { get; } = Path.Combine(AppContext.BaseDirectory, "assets");

    public static string Texte(string nom) => File.ReadAllText(Path.Combine(Assets, "data", nom + ".json"));

    public static T Lire<T>(string nom) => (T)Json.Parse(Texte(nom))!;

    /// <summary>All sections of the rules, as the "param" of a reply.</summary>
    public static JsonMap Regles() => new(sections.ToDictionary(nom => nom, nom => Lire<JsonMap>($"param/{nom}")[nom]));
}
