namespace Pellomar.Game.Params;

/// <summary>The rules of the mushroom island, as they were last received.</summary>
public static class ParamsIleAuxChampis
{
    public static int Version { get; set; }

    public static ReglesDeLIle Regles { get; private set; } = ReglesDeLIle.Vides;

    /// <summary>True when one of the parts was there.</summary>
    public static bool ParseDatas(JsonMap? section)
    {
        if (section is null) return false;

        var avant = Regles;
        Regles = avant.Avec(section);
        Version = section.GetInt("num_version");
        return Regles != avant;
    }

    public static JsonMap ToDictionary() => new(Regles.ToDictionary()) { ["num_version"] = Version };

    public static void Reinitialiser()
    {
        Version = 0;
        Regles = ReglesDeLIle.Vides;
    }
}
