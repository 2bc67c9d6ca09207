using static Pellomar.Game.Params.ParamsJeu;

namespace Pellomar.Game.Params;

public sealed class ParamArene(JsonMap datas, int index)
{
    private static readonly TypeCarte[] rarities = [TypeCarte.COMMON, TypeCarte.RARE, TypeCarte.LEGENDARY, TypeCarte.CHAMPIGNON];

    public int num { get; } = datas.GetInt("num", index);
    public int pourmillage_user_actif { get; } = datas.GetInt("pourmillage_max_user_actif");
    public int coupes_requises { get; } = datas.GetInt("coupes_requises");
    public int gain_victoire { get; } = datas.GetInt("gain_victoire");

    /// <summary>How far an opponent's cups may be from ours.</summary>
    public int delta_coupes { get; } = datas.GetInt("delta_coupes");

    /// <summary>What may be given here, by rarity; place 0 stays empty. Copied from the rules held when the arena is read.</summary>
    public ParamDonClubArene?[] infos_don { get; } =
        [null, .. rarities.Select(rarity => GetParamDonClub(rarity)?.ToParamClubDonArene(datas.GetInt("num", index)))];

    public InfoPot GetDatasPot(TypePot typeDePot) => GetInfoPot(num, typeDePot);

    public ParamArene Clone() => (ParamArene)MemberwiseClone();
}
