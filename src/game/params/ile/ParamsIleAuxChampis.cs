namespace Pellomar.Game.Params;

/// <summary>The rules of the mushroom island.</summary>
public static class ParamsIleAuxChampis
{
    private static readonly string[] sections = ["production", "depense", "caserne", "chateau", "ferme", "entrainement"];
    private static JsonMap datas = [];

    public static int Version { get; set; }

    /// <summary>True when one of the sections was there.</summary>
    public static bool ParseDatas(JsonMap? recues)
    {
        if (recues is null) return false;

        Version = recues.GetInt("num_version");
        var lues = false;
        foreach (var section in sections)
        {
            if (recues.GetDictionary(section) is not { } map) continue;
            datas[section] = map;
            lues = true;
        }

        return lues;
    }

    public static JsonMap ToDictionary() => new(datas) { ["num_version"] = Version };

    public static void Reinitialiser()
    {
        Version = 0;
        datas = [];
    }
}
