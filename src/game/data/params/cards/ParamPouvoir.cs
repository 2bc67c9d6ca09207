using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Params;

/// <summary>
/// A special effect: the ability of a fighter or what a mushroom card casts. The catalogue holds the values of level 1;
/// <see cref="ToNiv"/> gives those of a card's level.
/// </summary>
public abstract class ParamPouvoir(GrowingValues lu)
{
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

    public int num { get; } = lu.Data.GetInt("num", lu.Index);

    public TypePouvoir type => (TypePouvoir)num;

    /// <summary>0 in the catalogue.</summary>
    public int niveau { get; } = lu.Level;

    public int bonus_IA { get; } = lu.Fixed();

    /// <summary>The growth of each value that grows.</summary>
    public JsonMap upgrade { get; } = lu.Data.GetDictionary("upgrade") ?? [];

    public string nom => ModelTexte.GetTexte(ModelTexte.NOMS_POUVOIR[num]);

    public string description => ModelTexte.GetTexte(ModelTexte.DESCRIPTIONS_POUVOIR[num]);

    public string description_champi => ModelTexte.GetTexte(ModelTexte.DESCRIPTIONS_POUVOIR_CHAMPIS[num]);

    public static ParamPouvoir FromDictionary(JsonMap datas, int index) => Creer(new(datas, index), datas.GetInt("num", index));

    public ParamPouvoir ToNiv(int niv) => Creer(new(lu.Data, lu.Index, ParamsJeu.GetCardLevel(niv)), num);

    /// <summary>How much more the bot likes to play a card with this power.</summary>
    public int GetBonusIA()
    {
        float bonus = bonus_IA;
        for (var n = niveau; n >= 2; n--) bonus *= ParamsJeu.ParamUpgradeFloat;
        return (int)bonus;
    }

    public override string ToString() => $"{type} (niveau {niveau})";

    private static ParamPouvoir Creer(GrowingValues lu, int num) => (TypePouvoir)num switch
    {
        TypePouvoir.rage => new PouvoirRage(lu),
        TypePouvoir.nectar => new PouvoirNectar(lu),
        TypePouvoir.poison => new PouvoirPoison(lu),
        TypePouvoir.foudre => new PouvoirFoudre(lu),
        TypePouvoir.petit_eclair => new PouvoirPetitEclair(lu),
        TypePouvoir.ralentissement => new PouvoirRalentissement(lu),
        TypePouvoir.hypnose => new PouvoirHypnose(lu),
        TypePouvoir.gel => new PouvoirGel(lu),
        TypePouvoir.gel_nectar => new PouvoirGelNectar(lu),
        TypePouvoir.tornade => new PouvoirTornade(lu),
        TypePouvoir.buche => new PouvoirBuche(lu),
        TypePouvoir.invincible => new PouvoirInvincible(lu),
        TypePouvoir.soin => new PouvoirSoin(lu),
        TypePouvoir.superhero => new PouvoirSuperHero(lu),
        TypePouvoir.mangeur_de_fruit => new PouvoirMangeurDeFruit(lu),
        TypePouvoir.derniere_chance => new PouvoirDerniereChance(lu),
        >= TypePouvoir.invocation_cerises_volantes and <= TypePouvoir.invocation_2_cassis => new PouvoirInvocation(lu),
        TypePouvoir.crapaud => new PouvoirCrapaud(lu),
        TypePouvoir.cactus_boule => new PouvoirBouleDeCactus(lu),
        TypePouvoir.cactus_piquants => new PouvoirPiquantsDeCactus(lu),
        TypePouvoir.cactus_bombe => new PouvoirBombeDeCactus(lu),
        TypePouvoir.discount => new PouvoirDiscount(lu),
        TypePouvoir.terrain_mine => new PouvoirTerrainMine(lu),
        TypePouvoir.prout => new PouvoirProut(lu),
        TypePouvoir.vortex => new PouvoirVortex(lu),
        TypePouvoir.polymorphe => new PouvoirMorphing(lu),
        TypePouvoir.boomerang => new PouvoirBoomerang(lu),
        TypePouvoir.monstre => new PouvoirMonstre(lu),
        TypePouvoir.ninja => new PouvoirNinja(lu),
        _ => throw new MyException($"[ParamPouvoir] FromDictionary TypePouvoir inconnu: {num}"),
    };
}
