using Pellomar.Game.Util;

namespace Pellomar.Game.Params;

/// <summary>The tiers that follow the last arena.</summary>
public static class ParamsChampionnat
{
    public static List<ParamChampionnat> paliers { get; } = [];

    /// <summary>Where cups fall back to when a season ends.</summary>
    public static int reinit_championnat { get; private set; }

    public static void FromDictionary(JsonMap? datas)
    {
        reinit_championnat = datas.GetInt("reinit_championnat");
        paliers.ReplaceWith(datas.GetRecords("paliers", tier => new ParamChampionnat(tier.GetInt("coupes"), tier.GetInt("num_pot"))));
    }

    /// <summary>The cups for an arena; the numbers after the last arena are the tiers, and beyond those it stays the last.</summary>
    public static int GetCoupesAreneChampion(int arene)
    {
        var tier = arene - ParamsJeu.NbArenes;
        return tier > 0 && paliers.Count > 0
            ? paliers[Math.Min(tier, paliers.Count) - 1].coupes
            : ParamsJeu.GetParamArene(Math.Min(arene, ParamsJeu.NbArenes))?.coupes_requises ?? 0;
    }
}

/// <param name="type_pot">The number of the champion's pot.</param>
public sealed record ParamChampionnat(int coupes, int type_pot);
