using Pellomar.Game.Util;
using static Pellomar.Game.Params.ParamPouvoir;
using static Pellomar.Game.Params.ParamsJeu;

namespace Pellomar.Game.Params;

/// <summary>
/// A fighter as the server describes it, at level 1: distances and speeds on the server's map, times in tenths of a second.
/// </summary>
public sealed class ParamFruit(JsonMap datas)
{
    /// <summary>What a distance in the rules is multiplied by to get one on the battlefield.</summary>
    public const float getratio = 0.010769231f;

    public int no_fruit { get; } = datas.GetInt("no_fruit");

    /// <summary>For tables and logs; players read the texts.</summary>
    public string? nom { get; } = datas.GetString("nom");
    public int version { get; } = datas.GetInt("version");
    public int type_carte { get; } = datas.GetInt("type_carte");
    public int arene_min { get; } = datas.GetInt("arene_min", 1);
    public int nectar { get; } = datas.GetInt("nectar");
    public string? etage { get; } = datas.GetString("etage");
    public int vitesse { get; } = datas.GetInt("vitesse");
    public int pv { get; } = datas.GetInt("pv");
    public int quantite_spawn { get; } = datas.GetInt("quantite_spawn", 1);
    public int tempsSpawn { get; } = datas.GetInt("temps_spawn");

    // The attack comes as a map of its own, or flat.
    public int degat_zone { get; } = ReadDamage(datas, "zone");
    public int degat_portee { get; } = ReadDamage(datas, "portee");
    public int degat_pv { get; } = ReadDamage(datas, "pv");
    public int degat_frequence { get; } = ReadDamage(datas, "frequence");
    public string? degat_etage { get; } = datas.GetValue("degat", "etage") as string ?? datas.GetString("degat_etage");

    public TypeCarte GetTypeCarte() => type_carte switch
    {
        0 => TypeCarte.NON_INVOQUEE,
        >= 1 and <= 5 => (TypeCarte)type_carte,
        _ => throw new MyException($"[ParamFruit] GetTypeCarte inconnu {type_carte}"),
    };

    public EtageFruit GetZoneFruit() => etage switch
    {
        "TERRE" or "terre" => EtageFruit.TERRE,
        "CIEL" or "ciel" => EtageFruit.CIEL,
        _ => throw new MyException($"[ParamFruit] GetZoneFruit inconnu {etage}"),
    };

    public AttaqueType GetAttaqueType() => degat_etage switch
    {
        "TERRE" or "terre" => AttaqueType.TERRE,
        "CIEL" or "ciel" => AttaqueType.CIEL,
        "LES2" or "les2" => AttaqueType.LES2,
        "NON" or "non" => AttaqueType.NON,
        "TOUR" or "tour" => AttaqueType.TOUR,
        _ => throw new MyException($"[ParamFruit] GetAttaqueType inconnu {degat_etage}"),
    };

    /// <summary>The power that a fighter's own row names. The fighters' module sets this.</summary>
    public static Func<int, TypePouvoir> PowerOf { private get; set; } =
        static _ => throw new InvalidOperationException("No fighter is known yet: call GameModules.Install first.");

    /// <summary>0: the fighter has no power of its own.</summary>
    public static int GetPouvoirByNumFruit(int num) => (int)PowerOf(num);

    public ModelFruit ToModelFruit(int niv)
    {
        niv = GetCardLevel(niv);
        var power = GetPouvoirByNum(GetPouvoirByNumFruit(no_fruit))?.ToNiv(niv);
        return new()
        {
            num = no_fruit,
            type = GetTypeCarte(),
            arene_min = arene_min,
            cout_nectar = nectar,
            Level = niv,
            Etage = GetZoneFruit(),
            vitesse = vitesse * getratio,
            vie = (int)ParamsJeu.GetUpgradedMul(pv, upgrade_fruit, niv),
            vielvl1 = pv,
            attaque_type = GetAttaqueType(),
            attaque_degat = (int)ParamsJeu.GetUpgradedMul(degat_pv, upgrade_fruit, niv),
            attaque_fequence = degat_frequence / 10f,
            attaque_distance = degat_portee * getratio,
            attaque_zone = degat_zone * getratio * 100,
            quantite_spawn = quantite_spawn - 1,
            temps_spawn = tempsSpawn / 10f,
            pouvoir = power,
            bonusIA = power?.GetBonusIA() ?? 0,
        };
    }

    private static int ReadDamage(JsonMap data, string key) =>
        data.GetDictionary("degat") is { } damage ? damage.GetInt(key) : data.GetInt("degat_" + key);
}
