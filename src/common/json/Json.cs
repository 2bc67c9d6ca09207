using System.Text.Json;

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

public static class Json
{
    /// <summary>Throws a <see cref="JsonException"/> when the text is not JSON.</summary>
    public static object? Parse(string text)
    {
        using var document = JsonDocument.Parse(text);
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
    public static string Write(object? value) => JsonSerializer.Serialize(value);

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
