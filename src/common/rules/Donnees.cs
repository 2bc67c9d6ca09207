namespace Pellomar.Common;

/// <summary>The data files that come with the game: its rules, its bots, and what a new player owns.</summary>
public static class Donnees
{
    public static T Lire<T>(string nom) =>
        (T)Json.Parse(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "assets", "data", nom + ".json")))!;
}
