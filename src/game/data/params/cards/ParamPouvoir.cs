/*
 * Turns a catalogue entry into the typed power it describes, and that power into another one at a
 * card's level. FromDictionary builds the catalogue form and ToNiv reads the same data again with
 * a level; both end in Create, where the power's number picks the subclass. The subclasses read
 * their own values in property initializers, so a power is complete once constructed and offers no
 * setters. Copies of a fighter share one power, so nothing that concerns a single fighter can be
 * kept here.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Params;

/// <summary>
/// A special effect: the ability of a fighter or what a mushroom card casts. The catalogue holds the values of level 1;
/// <see cref="ToNiv"/> gives those of a card's level.
/// </summary>
public abstract class ParamPouvoir(GrowingValues values)
{
    public enum TypePouvoir
    {
        /// <summary>
        /// The numbers run on from 1 to 32 for ninja. They are matched with the data's num and
        /// index the text tables, so an entry put in the middle would shift all the later ones. 0
        /// stays free for a fighter without a power.
        /// </summary>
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
    /// An entry that has no num takes the index it was given.
    /// </summary>
    public int num { get; } = values.Data.GetInt("num", values.Index);

    public TypePouvoir type => (TypePouvoir)num;

    /// <summary>0 in the catalogue.</summary>
    public int niveau { get; } = values.Level;

    /// <summary>
    /// Kept as the catalogue has it; GetBonusIA applies the level.
    /// </summary>
    public int bonus_IA { get; } = values.Fixed();

    /// <summary>The growth of each value that grows.</summary>
    public JsonMap upgrade { get; } = values.Data.GetDictionary("upgrade") ?? [];

    public string nom => ModelTexte.GetTexte(ModelTexte.NOMS_POUVOIR[num]);

    public string description => ModelTexte.GetTexte(ModelTexte.DESCRIPTIONS_POUVOIR[num]);

    public string description_champi => ModelTexte.GetTexte(ModelTexte.DESCRIPTIONS_POUVOIR_CHAMPIS[num]);

    /// <summary>
    /// The number is worked out here just as the num property does it, so the class that is built
    /// and its type agree.
    /// </summary>
    public static ParamPouvoir FromDictionary(JsonMap datas, int index) => Create(new(datas, index), datas.GetInt("num", index));

    /// <summary>
    /// Starts again from the catalogue's data, not from this object's values, so raising a power
    /// that already has a level does not grow it twice. Passing num keeps the same subclass.
    /// </summary>
    public ParamPouvoir ToNiv(int niv) => Create(new(values.Data, values.Index, ParamsJeu.GetCardLevel(niv)), num);

    /// <summary>How much more the bot likes to play a card with this power.</summary>
    public int GetBonusIA()
    {
        // The float carries fractions through the loop, and they are cut once at the end. Levels 0
        // and 1 skip the loop; level 3 multiplies twice.
        float bonus = bonus_IA;
        for (var n = niveau; n >= 2; n--) bonus *= ParamsJeu.ParamUpgradeFloat;
        return (int)bonus;
    }

    public override string ToString() => $"{type} (niveau {niveau})";

    /// <summary>
    /// The four invocation numbers, 17 to 20, share one class and must stay next to each other for
    /// the range to hold. A number without an arm, 0 included, throws.
    /// </summary>
    private static ParamPouvoir Create(GrowingValues values, int num) => (TypePouvoir)num switch
    {
        TypePouvoir.rage => new PouvoirRage(values),
        TypePouvoir.nectar => new PouvoirNectar(values),
        TypePouvoir.poison => new PouvoirPoison(values),
        TypePouvoir.foudre => new PouvoirFoudre(values),
        TypePouvoir.petit_eclair => new PouvoirPetitEclair(values),
        TypePouvoir.ralentissement => new PouvoirRalentissement(values),
        TypePouvoir.hypnose => new PouvoirHypnose(values),
        TypePouvoir.gel => new PouvoirGel(values),
        TypePouvoir.gel_nectar => new PouvoirGelNectar(values),
        TypePouvoir.tornade => new PouvoirTornade(values),
        TypePouvoir.buche => new PouvoirBuche(values),
        TypePouvoir.invincible => new PouvoirInvincible(values),
        TypePouvoir.soin => new PouvoirSoin(values),
        TypePouvoir.superhero => new PouvoirSuperHero(values),
        TypePouvoir.mangeur_de_fruit => new PouvoirMangeurDeFruit(values),
        TypePouvoir.derniere_chance => new PouvoirDerniereChance(values),
        >= TypePouvoir.invocation_cerises_volantes and <= TypePouvoir.invocation_2_cassis => new PouvoirInvocation(values),
        TypePouvoir.crapaud => new PouvoirCrapaud(values),
        TypePouvoir.cactus_boule => new PouvoirBouleDeCactus(values),
        TypePouvoir.cactus_piquants => new PouvoirPiquantsDeCactus(values),
        TypePouvoir.cactus_bombe => new PouvoirBombeDeCactus(values),
        TypePouvoir.discount => new PouvoirDiscount(values),
        TypePouvoir.terrain_mine => new PouvoirTerrainMine(values),
        TypePouvoir.prout => new PouvoirProut(values),
        TypePouvoir.vortex => new PouvoirVortex(values),
        TypePouvoir.polymorphe => new PouvoirMorphing(values),
        TypePouvoir.boomerang => new PouvoirBoomerang(values),
        TypePouvoir.monstre => new PouvoirMonstre(values),
        TypePouvoir.ninja => new PouvoirNinja(values),
        _ => throw new MyException($"[ParamPouvoir] FromDictionary TypePouvoir inconnu: {num}"),
    };
}
