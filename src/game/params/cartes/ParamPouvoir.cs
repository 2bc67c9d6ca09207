/*
 * Turns a power's record from the rules into an object of the class that fits its number.
 * FromDictionary builds the catalogue entry and ToNiv builds a separate object for a card's level;
 * both go through Creer, and the subclass then reads its own values from the Croissance it is
 * given. That Croissance carries the record, its index and the level, and the base keeps it so
 * that ToNiv can start from the record again.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Params;

/// <summary>
/// A special effect: the ability of a fighter or what a mushroom card casts. The catalogue holds the values of level 1;
/// <see cref="ToNiv"/> gives those of a card's level.
/// </summary>
public abstract class ParamPouvoir(Croissance lu)
{
    /// <summary>
    /// Creer tests bare numbers and the names count up from 1, so a name inserted in the middle
    /// would shift the later ones away from their classes. Add new powers at the end, with a case
    /// in Creer.
    /// </summary>
    public enum TypePouvoir
    {
        rage = 1,
        nectar,
        poison,
        foudre,
        petit_eclair,
        ralentissement,
        hypnose,
        gel,
        gel_nectar,
        tornade,
        buche,
        invincible,
        soin,
        superhero,
        mangeur_de_fruit,
        derniere_chance,
        invocation_cerises_volantes,
        invocation_myrtilles_volantes,
        invocation_1_raisin,
        invocation_2_cassis,
        crapaud,
        cactus_boule,
        cactus_piquants,
        cactus_bombe,
        discount,
        terrain_mine,
        prout,
        vortex,
        polymorphe,
        boomerang,
        monstre,
        ninja,
    }

    /// <summary>
    /// Falls back on the record's index when "num" is absent. FromDictionary uses the same
    /// fallback, so the class chosen and this number agree.
    /// </summary>
    public int num { get; } = lu.Datas.GetInt("num", lu.Index);

    public TypePouvoir type => (TypePouvoir)num;

    /// <summary>0 in the catalogue.</summary>
    public int niveau { get; } = lu.Niveau;

    /// <summary>
    /// Read with Fixe because GetBonusIA applies the growth itself.
    /// </summary>
    public int bonus_IA { get; } = lu.Fixe();

    /// <summary>The growth of each value that grows.</summary>
    public JsonMap upgrade { get; } = lu.Datas.GetDictionary("upgrade") ?? [];

    /// <summary>
    /// The number is the place in the table of text numbers, so a new power needs an entry there
    /// and in both description tables.
    /// </summary>
    public string nom => ModelTexte.GetTexte(ModelTexte.NOMS_POUVOIR[num]);

    public string description => ModelTexte.GetTexte(ModelTexte.DESCRIPTIONS_POUVOIR[num]);

    public string description_champi => ModelTexte.GetTexte(ModelTexte.DESCRIPTIONS_POUVOIR_CHAMPIS[num]);

    public static ParamPouvoir FromDictionary(JsonMap datas, int index) => Creer(new(datas, index), datas.GetInt("num", index));

    /// <summary>
    /// Starts from the record and not from this object's values, so calling it on a power that
    /// already has a level does not add growth twice.
    /// </summary>
    public ParamPouvoir ToNiv(int niv) => Creer(new(lu.Datas, lu.Index, ParamsJeu.NiveauDeCarte(niv)), num);

    /// <summary>How much more the bot likes to play a card with this power.</summary>
    public int GetBonusIA()
    {
        float bonus = bonus_IA;
        // Multiplies once for each level above 1, so levels 0 and 1 leave the bonus as it is. With
        // a factor of 1.5, a bonus of 100 at level 3 becomes 150, then 225; the cast drops any
        // fraction only at the end.
        for (var n = niveau; n >= 2; n--) bonus *= ParamsJeu.ParamUpgradeFloat;
        return (int)bonus;
    }

    public override string ToString() => $"{type} (niveau {niveau})";

    /// <summary>
    /// Numbers 17 to 20 share one class and are told apart by type and by their data. An unknown
    /// number throws, which stops the reading of the section instead of leaving a gap in the list.
    /// </summary>
    private static ParamPouvoir Creer(Croissance lu, int num) => num switch
    {
        1 => new PouvoirRage(lu),
        2 => new PouvoirNectar(lu),
        3 => new PouvoirPoison(lu),
        4 => new PouvoirFoudre(lu),
        5 => new PouvoirPetitEclair(lu),
        6 => new PouvoirRalentissement(lu),
        7 => new PouvoirHypnose(lu),
        8 => new PouvoirGel(lu),
        9 => new PouvoirGelNectar(lu),
        10 => new PouvoirTornade(lu),
        11 => new PouvoirBuche(lu),
        12 => new PouvoirInvincible(lu),
        13 => new PouvoirSoin(lu),
        14 => new PouvoirSuperHero(lu),
        15 => new PouvoirMangeurDeFruit(lu),
        16 => new PouvoirDerniereChance(lu),
        >= 17 and <= 20 => new PouvoirInvocation(lu),
        21 => new PouvoirCrapaud(lu),
        22 => new PouvoirBouleDeCactus(lu),
        23 => new PouvoirPiquantsDeCactus(lu),
        24 => new PouvoirBombeDeCactus(lu),
        25 => new PouvoirDiscount(lu),
        26 => new PouvoirTerrainMine(lu),
        27 => new PouvoirProut(lu),
        28 => new PouvoirVortex(lu),
        29 => new PouvoirMorphing(lu),
        30 => new PouvoirBoomerang(lu),
        31 => new PouvoirMonstre(lu),
        32 => new PouvoirNinja(lu),
        _ => throw new MyException($"[ParamPouvoir] FromDictionary TypePouvoir inconnu: {num}"),
    };
}
