namespace Pellomar.Common;

/// <summary>How many cards of a rarity clan members may give each other, for each arena from the first.</summary>
public sealed class ParamDonClub(JsonMap datas, int index)
{
    public TypeCarte typeCarte { get; } = (TypeCarte)datas.GetInt("type_carte", index);
    public List<int> recu_max { get; } = datas.GetListInt("recu_max") ?? [];
    public List<int> don_max { get; } = datas.GetListInt("don_max") ?? [];

    /// <summary>Earned for each card given.</summary>
    public int don_xp { get; } = datas.GetInt("don_xp");

    /// <inheritdoc cref="don_xp"/>
    public int don_droplets { get; } = datas.GetInt("droplets_don");

    public ParamDonClubArene ToParamClubDonArene(int arene) =>
        new(typeCarte, recu_max.ElementAtOrDefault(arene - 1), don_max.ElementAtOrDefault(arene - 1), don_xp, don_droplets);
}

public sealed record ParamDonClubArene(TypeCarte typeCarte, int recu_max, int don_max, int don_xp, int don_droplets);
