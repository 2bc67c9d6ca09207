using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.RegularExpressions;

namespace Pellomar.Common;

/// <summary>
/// A JSON object as plain values: text, long, double, bool, null, <see cref="JsonMap"/>, <see cref="JsonList"/>.
/// Read it with the getters of <see cref="ExtensionsDico"/>; write one as <c>new JsonMap { ["num"] = 3 }</c>.
/// </summary>
public sealed class JsonMap : Dictionary<string, object?>
{
    public JsonMap() { }

    public JsonMap(IDictionary<string, object?> copy) : base(copy) { }
}

/// <inheritdoc cref="JsonMap"/>
public sealed class JsonList : List<object?>
{
    public JsonList() { }

    public JsonList(IEnumerable<object?> items) : base(items) { }
}

public static partial class Json
{
    // A number too large for a double is read as infinity, and must be written again.
    private static readonly JsonSerializerOptions writing = new() { NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals };

    /// <summary>
    /// Throws a <see cref="JsonException"/> when the text is not JSON. Half a surrogate pair, as in a name that was cut inside an emoji,
    /// is read as the replacement character.
    /// </summary>
    public static object? Parse(string text)
    {
        var mended = Escape.Replace(text, static escape => escape.Groups["half"].Success ? @"\ufffd" : escape.Value);
        using var document = JsonDocument.Parse(Encoding.UTF8.GetBytes(mended));
        return Value(document.RootElement);
    }

    /// <summary>Null when the text is missing or is not JSON.</summary>
    public static object? TryParse(string? text)
    {
        try
        {
            return string.IsNullOrEmpty(text) ? null : Parse(text);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Compact, in plain ASCII.</summary>
    public static string Write(object? value) => JsonSerializer.Serialize(value, writing);

    // An escaped backslash and a whole pair are matched only to be stepped over.
    [GeneratedRegex(@"\\\\|\\ud[89ab]\w\w\\ud[c-f]\w\w|(?<half>\\ud[89a-f][0-9a-f]{2})", RegexOptions.IgnoreCase)]
    private static partial Regex Escape { get; }

    private static object? Value(JsonElement element) => element.ValueKind switch
    {
        JsonValueKind.Object => Map(element),
        JsonValueKind.Array => new JsonList(element.EnumerateArray().Select(Value)),
        JsonValueKind.String => element.GetString(),
        JsonValueKind.Number => element.TryGetInt64(out var whole) ? (object)whole : element.GetDouble(),
        JsonValueKind.True => true,
        JsonValueKind.False => false,
        _ => null,
    };

    private static JsonMap Map(JsonElement element)
    {
        var map = new JsonMap();
        foreach (var property in element.EnumerateObject()) map[property.Name] = Value(property.Value);
        return map;
    }
}
