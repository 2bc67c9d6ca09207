using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Params;

/// <summary>A mushroom card: it casts a power, then needs time to be ready again.</summary>
public sealed class ParamChampi(JsonMap datas, int index)
{
    public int num { get; } = datas.GetInt("num", index);

    /// <inheritdoc cref="ParamFruit.nom"/>
    public string? nom { get; } = datas.GetString("nom");

    /// <summary>The number of the power.</summary>
    public int pouvoir { get; } = datas.GetInt("pouvoir");
    public int reactivation { get; } = datas.GetInt("reactivation");

    /// <summary>What the reload time is multiplied by at each level, in ten-thousandths.</summary>
    public int upgrade_time { get; } = datas.GetInt("upgrade_time");
    public int arene_min { get; } = datas.GetInt("arene_min");

    public ModelPouvoirCarte ToModelPouvoirCarte(int niv) => new()
    {
        num = num,
        tRecharge = ParamsJeu.GetUpgradedMul(reactivation, upgrade_time, ParamsJeu.GetCardLevel(niv)),
        arene = arene_min,
        upgrade_time = upgrade_time,
        paramPouvoir = ParamsJeu.GetPouvoirByNum(pouvoir)?.ToNiv(niv)
            ?? throw new MyException($"[ParamChampi] mushroom {num} without a power"),
    };
}

/// <summary>A mushroom card at its level.</summary>
public sealed class ModelPouvoirCarte
{
    public required int num { get; init; }
    public required float tRecharge { get; init; }
    public required int arene { get; init; }
    public required int upgrade_time { get; init; }
    public required ParamPouvoir paramPouvoir { get; init; }

    public string nom => ModelTexte.GetTexte(ModelTexte.NOMS_CHAMPIGNONS[num]);

    public string description => ModelTexte.GetTexte(ModelTexte.DESCRIPTIONS_CHAMPIGNONS[num]);
}
