using System.Text.Json;
using System.Text.Json.Serialization;

namespace Pellomar.Server;

/// <summary>The server's own records as JSON, in its database and in its data files: names in snake_case, enums by name.</summary>
public static class Documents
{
    private static readonly JsonSerializerOptions options = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower,
        IgnoreReadOnlyProperties = true,
        Converters = { new JsonStringEnumConverter() },
    };

    public static string Write(object record) => JsonSerializer.Serialize(record, options);

    public static T Read<T>(string json) => JsonSerializer.Deserialize<T>(json, options) ?? throw new JsonException($"no {typeof(T).Name}");
}
