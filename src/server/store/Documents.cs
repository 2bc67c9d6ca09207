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

    // For data files: a name that is missing or misspelt would count as 0, and the second of two would win. Not for the database, whose
    // records may be older than a name.
    private static readonly JsonSerializerOptions strict = new(options)
    {
        RespectRequiredConstructorParameters = true,
        RespectNullableAnnotations = true,
        AllowDuplicateProperties = false,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    public static string Write(object record) => JsonSerializer.Serialize(record, options);

    public static T Read<T>(string json) => JsonSerializer.Deserialize<T>(json, options) ?? throw new JsonException($"no {typeof(T).Name}");

    /// <summary>For what people write by hand: nothing may be missing or misspelt. Null when the text says so.</summary>
    public static object? ReadStrictly(string json, Type shape) => JsonSerializer.Deserialize(json, shape, strict);
}
