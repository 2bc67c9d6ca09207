namespace Pellomar.Game.Models;

public static class IACCampEntrainement
{
    /// <summary>The training slots as the server told them last.</summary>
    public static JsonMap? Datas { get; private set; }

    public static void FromDictionary(JsonMap? datas) => Datas = datas ?? Datas;
}

public static class IACFermeAuxChampis
{
    /// <summary>The pots of the farm as the server told them last.</summary>
    public static JsonMap? Datas { get; private set; }

    public static void FromDictionary(JsonMap? datas) => Datas = datas ?? Datas;
}
