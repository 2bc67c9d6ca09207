using System.Text.Json;

namespace Pellomar.Common;

/// <summary>The data files that come with the game: its rules, its bots, and the server's own numbers.</summary>
public static class Donnees
{
    private static readonly string[] sections = ["general", "arene_et_club", "combat", "liste_fruit", "boutique", "ile_aux_champis"];

    /// <summary>The folder beside the program.</summary>
    public static string Assets { get; } = Path.Combine(AppContext.BaseDirectory, "assets");

    /// <inheritdoc cref="Lire{T}(string, Func{string, T})"/>
    public static T Lire<T>(string nom) where T : class => Lire(nom, texte => Json.Parse(texte) as T);

    /// <summary>Reads a file of assets/data. People change these by hand.</summary>
    /// <param name="lire">Null, too, when the text makes no sense.</param>
    /// <exception cref="DataFileException">It says which file stops making sense, and where.</exception>
    public static T Lire<T>(string nom, Func<string, T?> lire) where T : class
    {
        var fichier = Path.Combine(Assets, "data", nom + ".json");
        try
        {
            var texte = File.ReadAllText(fichier);
            NumberBounds.Check(texte, areRules: nom.Contains("param/", StringComparison.Ordinal) || nom == "bots");
            return lire(texte) ?? throw new JsonException();
        }
        catch (JsonException erreur)
        {
            throw new DataFileException(fichier, $"stops making sense in line {1 + (erreur.LineNumber ?? 0)}{Precision(erreur)}.", erreur);
        }
    }

    /// <summary>All sections of the rules, as the "param" of a reply.</summary>
    public static JsonMap Regles()
    {
        var rules = new JsonMap();
        foreach (var name in sections)
            rules[name] = Lire<JsonMap>($"param/{name}").GetDictionary(name) is { } section ? WithVersion(name, section) : null;
        return rules;
    }

    /// <summary>A client keeps a section for as long as its version stays the same, so the version comes from the content.</summary>
    public static JsonMap WithVersion(string name, JsonMap section)
    {
        var hash = Vigenere.GetHashString(Json.Write(section));
        // Never 0, by which a client says that it has none.
        var version = 1 + Convert.ToInt32(hash[..7], 16);
        return new JsonMap(section) { [name == "ile_aux_champis" ? "num_version" : "version"] = version };
    }

    private static string Precision(JsonException erreur)
    {
        var endroit = erreur.Path?.TrimStart('$', '.') is { Length: > 0 } chemin ? $", at {chemin}" : "";
        // Only the message has the names of what is missing, and what a number may be.
        if (erreur.Message.Split(" including: ") is [_, var noms]) return $"{endroit}: it lacks {noms.TrimEnd('.')}";
        return erreur.Message.StartsWith(NumberBounds.MustBe, StringComparison.Ordinal) ? $"{endroit}: {erreur.Message}" : endroit;
    }
}
