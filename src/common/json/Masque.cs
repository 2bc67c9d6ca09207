using System.Text.RegularExpressions;

namespace Pellomar.Common;

/// <summary>A reply or a form as it may stand in a log or a report: without what opens the account.</summary>
public static partial class Masque
{
    private static readonly HashSet<string> secrets = ["passe", "nouveau_mdp", "mdp", "session", "ticket"];

    public static string Ecrire(object? json) => Json.Write(Masquer(json));

    /// <summary>For a text that may be no JSON, or JSON cut short. A secret whose name is damaged is still known by its shape.</summary>
    public static string Texte(string texte) => Entree.Replace(
        Tirage.Replace(texte, "***"),
        entree => secrets.Contains(entree.Groups[1].Value) ? $"\"{entree.Groups[1].Value}\":\"***\"" : entree.Value);

    [GeneratedRegex("[0-9a-f]{24,}")]
    private static partial Regex Tirage { get; }

    [GeneratedRegex("""
        "(\w+)"\s*:\s*("(\\.|[^"\\])*"?|[\w.+-]+)
        """)]
    private static partial Regex Entree { get; }

    private static object? Masquer(object? json)
    {
        if (json is JsonList liste) return new JsonList(liste.Select(Masquer));
        if (json is not JsonMap map) return json;

        var masque = new JsonMap();
        foreach (var (cle, valeur) in map) masque[cle] = secrets.Contains(cle) ? "***" : Masquer(valeur);
        return masque;
    }
}
