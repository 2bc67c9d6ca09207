using System.Globalization;
using System.Net;

namespace Pellomar.Server;

/// <summary>The fields of a request. A getter refuses the request when its field is missing, malformed or out of bounds.</summary>
public sealed class Form
{
    /// <summary>No request of the game comes near it.</summary>
    public const int MaxBytes = 64 * 1024;

    // The game's requests stay far below these, too. Field names by the thousand cost far more to read than one text of the same length.
    private const int maxFields = 100, longestDocument = 8 * 1024;

    private const int shortText = 200;

    private readonly Dictionary<string, string> fields = [];

    public Form(IEnumerable<(string Name, string Value)> pairs)
    {
        foreach (var (name, value) in pairs) fields[name] = value;

        // The island sends its fields as one JSON text.
        Document = fields.Remove("cr_datass", out var text) && text.Length <= longestDocument ? Json.TryParse(text) as JsonMap : null;
        foreach (var (name, value) in Document ?? [])
            if (value is string or long or double) fields.TryAdd(name, Document.GetString(name)!);
    }

    /// <summary>The island's JSON, for its lists: its single values are fields like any other. It holds the password.</summary>
    public JsonMap? Document { get; }

    /// <summary>Which of its service's requests this is; empty for a service that has only one.</summary>
    public string RequestKind => fields.GetValueOrDefault("service_demande", "");

    /// <summary>Empty for one who has no account yet.</summary>
    public string Password => fields.GetValueOrDefault("mdp", "");

    /// <summary>From a URL-encoded body.</summary>
    public static Form Parse(string body) => new(body.Split('&', maxFields).Select(pair => pair.Split('=', 2))
        .Where(parts => parts.Length == 2)
        .Select(parts => (WebUtility.UrlDecode(parts[0]), WebUtility.UrlDecode(parts[1]))));

    public bool Has(string name) => fields.ContainsKey(name);

    public string Text(string name, int maxLength = shortText) => OptionalText(name, maxLength) ?? throw Refusal.BadField(name);

    public string? OptionalText(string name, int maxLength = shortText) =>
        fields.TryGetValue(name, out var text) && text.Length > maxLength ? throw Refusal.BadField(name) : text;

    public int Int(string name, int min = int.MinValue, int max = int.MaxValue)
    {
        var number = Number(name, Text(name));
        return number >= min && number <= max ? number : throw Refusal.BadField(name);
    }

    public int? OptionalInt(string name, int min = int.MinValue, int max = int.MaxValue) => Has(name) ? Int(name, min, max) : null;

    /// <summary>1 or 0; false when it is missing.</summary>
    public bool Flag(string name) => OptionalInt(name, 0, 1) == 1;

    /// <summary>Numbers joined by commas.</summary>
    public int[] Ints(string name) => [.. Text(name).Split(',', StringSplitOptions.RemoveEmptyEntries).Select(text => Number(name, text))];

    private static int Number(string name, string text) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw Refusal.BadField(name);
}
