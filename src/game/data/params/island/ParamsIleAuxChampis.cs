namespace Pellomar.Game.Params;

/// <summary>The rules of the mushroom island, as they were last received.</summary>
public static class ParamsIleAuxChampis
{
    public static int Version { get; set; }

    public static IslandRules Rules { get; private set; } = IslandRules.Empty;

    /// <summary>True when one of the parts was there.</summary>
    public static bool ParseDatas(JsonMap? section)
    {
        if (section is null) return false;

        var before = Rules;
        Rules = before.With(section);
        Version = section.GetInt("num_version");
        return Rules != before;
    }

    public static JsonMap ToDictionary() => new(Rules.ToDictionary()) { ["num_version"] = Version };

    public static void Forget()
    {
        Version = 0;
        Rules = IslandRules.Empty;
    }
}
