using static Pellomar.Game.Params.ParamsJeu;

namespace Pellomar.Game.Params;

public sealed class ParamArene(JsonMap datas, int index)
{
    private static readonly TypeCarte[] raretes = [TypeCarte.COMMON, TypeCarte.RARE, TypeCarte.LEGENDARY, TypeCarte.CHAMPIGNON];

    public int num { get; } = datas.GetInt("num", index);
    public int pourmillage_user_actif { get; } = datas.GetInt("pourmillage_max_user_actif");
    public int coupes_requises { get; } = datas.GetInt("coupes_requises");
    public int gain_victoire { get; } = datas.GetInt("gain_victoire");

    /// <summary>How far an opponent's trophies may be from ours.</summary>
    public int delta_coupes { get; } = datas.GetInt("delta_coupes");

    /// <summary>What may be given here, by rarity; place 0 stays empty. Copied from the rules held when the arena is read.</summary>
    public ParamDonClubArene?[] infos_don { get; } =
        [null, .. raretes.Select(rarete => GetParamDonClub(rarete)?.ToParamClubDonArene(datas.GetInt("num", index)))];

    public InfoPot GetDatasPot(TypePot typeDePot) => GetInfoPot(num, typeDePot);

    public ParamArene Clone() => (ParamArene)MemberwiseClone();
}

/// <summary>How many cards of a rarity club members may give each other, for each arena from the first.</summary>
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
