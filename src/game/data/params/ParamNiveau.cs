namespace Pellomar.Game.Params;

/// <summary>A level of the player.</summary>
public sealed class ParamNiveau(JsonMap? datas, int index)
{
    public int num { get; } = datas.GetInt("num", index);

    /// <summary>The experience that it takes.</summary>
    public int xp { get; } = datas.GetInt("xp");
    public int nectar_base { get; } = datas.GetInt(0, "nectar", "base");
    public int nectar_max { get; } = datas.GetInt(0, "nectar", "max");

    /// <summary>The last deck that may be chosen.</summary>
    public int deck { get; } = datas.GetInt("deck");
}
