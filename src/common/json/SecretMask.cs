using System.Text.RegularExpressions;

namespace Pellomar.Common;

/// <summary>A reply or a form as it may stand in a log or a report: without what opens the account.</summary>
public static partial class SecretMask
{
    private static readonly HashSet<string> secrets = ["passe", "nouveau_mdp", "mdp", "session", "ticket"];

    public static string Write(object? json) => Json.Write(Hide(json));

    /// <summary>For a text that may be no JSON, or JSON cut short. A secret whose name is damaged is still known by its shape.</summary>
    public static string WriteText(string text) => Entry.Replace(
        RandomSecret.Replace(text, "***"),
        entry => secrets.Contains(entry.Groups[1].Value) ? $"\"{entry.Groups[1].Value}\":\"***\"" : entry.Value);

    [GeneratedRegex("[0-9a-f]{24,}")]
    private static partial Regex RandomSecret { get; }

    [GeneratedRegex("""
        "(\w+)"\s*:\s*("(\\.|[^"\\])*"?|[\w.+-]+)
        """)]
    private static partial Regex Entry { get; }

    private static object? Hide(object? json)
    {
        if (json is JsonList list) return new JsonList(list.Select(Hide));
        if (json is not JsonMap map) return json;

        var mask = new JsonMap();
        foreach (var (key, value) in map) mask[key] = secrets.Contains(key) ? "***" : Hide(value);
        return mask;
    }
}
