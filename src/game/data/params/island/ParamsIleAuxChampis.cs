namespace Pellomar.Game.Params;

/// <summary>The rules of the mushroom island, as they were last received.</summary>
public static class ParamsIleAuxChampis
{
    // The sections of the rules as the server sent them, by name.
    private static readonly JsonMap parts = [];

    public static int Version { get; set; }

    public static IslandRules Rules { get; private set; } = IslandRules.Empty;

    /// <summary>True when one of the parts was there.</summary>
    public static bool ParseDatas(JsonMap? section)
    {
        if (section is null) return false;

        var before = Rules;
        Rules = before.With(section);
        foreach (var (name, part) in section)
            if (part is JsonMap) parts[name] = part;

        Version = section.GetInt("num_version");
        return Rules != before;
    }

    /// <summary>The rules as a section that <see cref="ParseDatas"/> reads.</summary>
    public static JsonMap ToDictionary() => new(parts) { ["num_version"] = Version };

    public static void Forget()
    {
        parts.Clear();
        Version = 0;
        Rules = IslandRules.Empty;
    }
}
