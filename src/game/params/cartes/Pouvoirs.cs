/*
 * Holds the values of each kind of power, read once from its record when ParamPouvoir.Creer builds
 * the object and fixed from then on. The same constructors serve the catalogue and a card's level,
 * since the level travels inside the Croissance. Nombre and Fixe called without a name take the
 * property's own name as the key, so renaming such a property changes what is read from the rules.
 * Values that bypass these calls and come straight from Datas get no growth from them.
 */
namespace Pellomar.Game.Params;

public sealed class PouvoirRage(Croissance lu) : ParamPouvoir(lu)
{
    public int pourcentage_vitesse { get; } = lu.Nombre();
    public int pourcentage_frequence { get; } = lu.Nombre();
    public int duree { get; } = lu.Nombre();
    public int duree_apres_mort { get; } = lu.Nombre();
    public int duree_tuto { get; } = lu.Nombre();
}

/// <summary>
/// These speeds come from the power's own record. They are not ParamNectar.normal and last_minute,
/// which ParamsJeu.LireCombat reads from the combat section and divides by 100.
/// </summary>
public sealed class PouvoirNectar(Croissance lu) : ParamPouvoir(lu)
{
    public int normal_vitesse { get; } = lu.Nombre();
    public int last_minute_vitesse { get; } = lu.Nombre();
    public int duree { get; } = lu.Nombre();
    public int position_fruit { get; } = lu.Nombre();
    public int perte_vie { get; } = lu.Nombre();
    public int frequence_production { get; } = lu.Nombre();
}

public sealed class PouvoirPoison(Croissance lu) : ParamPouvoir(lu)
{
    public int pv_sec { get; } = lu.Nombre();
    /// <summary>
    /// The key differs from the property's name, so it has to be given; without it the lookup would
    /// be for "pv_pourcif".
    /// </summary>
    public int pv_pourcif { get; } = lu.Nombre("pv_pourcif_sec");
    public int duree { get; } = lu.Nombre();
}

public sealed class PouvoirFoudre(Croissance lu) : ParamPouvoir(lu)
{
    public int pv { get; } = lu.Nombre();
    public int quant_unite { get; } = lu.Nombre();
    /// <summary>
    /// A single value for catalogue and card alike, unlike PouvoirHypnose, where recharge is 0 once
    /// there is a level and the seconds stand in a property of their own.
    /// </summary>
    public int recharge { get; } = lu.Nombre();
}

public sealed class PouvoirPetitEclair(Croissance lu) : ParamPouvoir(lu)
{
    /// <summary>
    /// Filled at every level, unlike the property of the same name in PouvoirTornade, which is 0
    /// outside the catalogue.
    /// </summary>
    public int duree_etourdissement { get; } = lu.Nombre();
    public int degats_percants { get; } = lu.Nombre();
}

public sealed class PouvoirRalentissement(Croissance lu) : ParamPouvoir(lu)
{
    public int pourcentage_vitesse { get; } = lu.Nombre();
    public int pourcentage_frequence { get; } = lu.Nombre();
    public int duree { get; } = lu.Nombre();
    public int zone_fruit { get; } = lu.Nombre();
}

public sealed class PouvoirHypnose(Croissance lu) : ParamPouvoir(lu)
{
    /// <summary>Tenths of a second, in the catalogue only.</summary>
    public int recharge { get; } = lu.Niveau == 0 ? lu.Fixe() : 0;
    /// <summary>
    /// Shares the key "recharge" with the property above, so the name must be passed. For a card
    /// with a level this is the one to read, because recharge is then 0.
    /// </summary>
    public float recharge_sec { get; } = lu.Secondes("recharge");
}

public sealed class PouvoirGel(Croissance lu) : ParamPouvoir(lu)
{
    public int duree_etourdissement { get; } = lu.Nombre();
}

public sealed class PouvoirGelNectar(Croissance lu) : ParamPouvoir(lu)
{
    public int duree { get; } = lu.Nombre();
}

public sealed class PouvoirTornade(Croissance lu) : ParamPouvoir(lu)
{
    public int pourcentage_recul_air { get; } = lu.Nombre();
    public int pourcentage_recul_terre { get; } = lu.Nombre();
    /// <summary>Tenths of a second, in the catalogue only.</summary>
    public int duree_etourdissement { get; } = lu.Niveau == 0 ? lu.Fixe() : 0;
    /// <summary>
    /// Same arrangement as recharge_sec in PouvoirHypnose: one key feeds both properties, and only
    /// this one is meant for a card with a level.
    /// </summary>
    public float duree_etourdissement_sec { get; } = lu.Secondes("duree_etourdissement");
    public int degats { get; } = lu.Nombre();
    /// <summary>
    /// PouvoirBuche, PouvoirDeCactus and PouvoirNinja declare this value too, but no common type
    /// carries it, so code that wants it has to look at each class.
    /// </summary>
    public int pourcent_reduc_tour { get; } = lu.Nombre();
}

public sealed class PouvoirBuche(Croissance lu) : ParamPouvoir(lu)
{
    public int degats_percants { get; } = lu.Nombre();
    public int pourcentage_recul_terre { get; } = lu.Nombre();
    public int pourcent_reduc_tour { get; } = lu.Nombre();
}

public sealed class PouvoirInvincible(Croissance lu) : ParamPouvoir(lu)
{
    public int duree_invincibilite { get; } = lu.Nombre();
    public int duree_relance_ananas { get; } = lu.Nombre();
}

public sealed class PouvoirSoin(Croissance lu) : ParamPouvoir(lu)
{
    public int pv { get; } = lu.Nombre();
}

public sealed class PouvoirSuperHero(Croissance lu) : ParamPouvoir(lu)
{
    public int degat_subi { get; } = lu.Nombre();
    public int degat { get; } = lu.Nombre();
    public int duree { get; } = lu.Nombre();
}

public sealed class PouvoirMangeurDeFruit(Croissance lu) : ParamPouvoir(lu)
{
    public int recharge { get; } = lu.Nombre();
}

public sealed class PouvoirDerniereChance(Croissance lu) : ParamPouvoir(lu)
{
    public int zone { get; } = lu.Nombre();
    public int degats_percants { get; } = lu.Nombre();
    public int fruit_id { get; } = lu.Nombre();
    public int frequence { get; } = lu.Nombre();
    public int duree { get; } = lu.Nombre();
}

/// <summary>
/// Serves the four summoning powers, 17 to 20. The summoned level starts at "niv", or 1 when
/// absent, and gains a fixed step for each card level above 1: with niv 3 and a step of 2, a card
/// of level 4 brings level 3 + 2 * 3 = 9. Levels 0 and 1 give 3, and a negative step counts as 0,
/// so a higher card never brings weaker fighters.
/// </summary>
public sealed class PouvoirInvocation(Croissance lu) : ParamPouvoir(lu)
{
    /// <summary>
    /// An identifier, so it is read with Fixe: growth would turn it into another fighter's number.
    /// </summary>
    public int fruit_id { get; } = lu.Fixe();
    public int frequence { get; } = lu.Nombre();
    public int duree { get; } = lu.Nombre();
    /// <summary>The level of the fighters that come.</summary>
    public int niv { get; } = NiveauInvoque(lu);

    // Here the growth is a step per level, not a rate.
    private static int NiveauInvoque(Croissance lu) =>
        lu.Datas.GetInt("niv", 1) + Math.Max(lu.Datas.GetInt(0, "upgrade", "niv"), 0) * Math.Max(lu.Niveau - 1, 0);
}

public sealed class PouvoirCrapaud(Croissance lu) : ParamPouvoir(lu)
{
    public int duree_invisible { get; } = lu.Nombre();
    public int crapaud_frequence { get; } = lu.Nombre();
    public int crapaud_pv_fin { get; } = lu.Nombre();
    public int crapaud_pv_fin_sec { get; } = lu.Nombre();
    public int degat_sec { get; } = lu.Nombre();
}

/// <summary>A strike from the air on a stretch of the lane.</summary>
public abstract class PouvoirDeCactus(Croissance lu) : ParamPouvoir(lu)
{
    /// <summary>
    /// Read here once for the three cactus powers, under the same keys in each record.
    /// </summary>
    public int degats_percants { get; } = lu.Nombre();
    public int zone { get; } = lu.Nombre();
    public int pourcent_reduc_tour { get; } = lu.Nombre();
}

/// <summary>
/// Adds no value of its own; the separate class lets code tell number 22 from 23 and 24 by type.
/// </summary>
public sealed class PouvoirBouleDeCactus(Croissance lu) : PouvoirDeCactus(lu);

public sealed class PouvoirPiquantsDeCactus(Croissance lu) : PouvoirDeCactus(lu);

public sealed class PouvoirBombeDeCactus(Croissance lu) : PouvoirDeCactus(lu);

/// <summary>
/// Only the number of uses goes through Nombre. The price list is taken from the record as it
/// stands, so it is the same at every level, and it is empty rather than null when the record has
/// none: check its length before looking a price up.
/// </summary>
public sealed class PouvoirDiscount(Croissance lu) : ParamPouvoir(lu)
{
    public int utilisations { get; } = lu.Nombre();
    /// <summary>The lower price for each normal price.</summary>
    public List<int> discount { get; } = lu.Datas.GetListInt("discount") ?? [];
}

public sealed class PouvoirTerrainMine(Croissance lu) : ParamPouvoir(lu)
{
    public int degat { get; } = lu.Nombre();
    public int degat_zone { get; } = lu.Nombre();
    /// <summary>
    /// Taken whole from the record, so a card's level does not move the positions; an absent list
    /// becomes an empty one.
    /// </summary>
    public List<int> positions { get; } = lu.Datas.GetListInt("positions") ?? [];
    public int pv { get; } = lu.Nombre();
    public int pv_sec { get; } = lu.Nombre();
}

public sealed class PouvoirProut(Croissance lu) : ParamPouvoir(lu)
{
    public int frequence { get; } = lu.Nombre();
    public int pv_sec { get; } = lu.Nombre();
    public int duree { get; } = lu.Nombre();
}

/// <summary>
/// Distances stay in the units of the rules, as nothing here calls Distances.ToDist; code that
/// works in lane units must convert them itself.
/// </summary>
public sealed class PouvoirVortex(Croissance lu) : ParamPouvoir(lu)
{
    public int distance_marche { get; } = lu.Nombre();
    public int distance_vortex { get; } = lu.Nombre();
    public int diametre_vortex { get; } = lu.Nombre();
    public int perte_vie { get; } = lu.Nombre();
}

/// <summary>
/// Built for number 29, which TypePouvoir calls polymorphe, so a search for one name misses the
/// other.
/// </summary>
public sealed class PouvoirMorphing(Croissance lu) : ParamPouvoir(lu)
{
    public int explosion_zone { get; } = lu.Nombre();
    public int pourcentage_recul_air { get; } = lu.Nombre();
    public int pourcentage_recul_terre { get; } = lu.Nombre();
    public int duree_etourdissement { get; } = lu.Nombre();
    public int perte_vie { get; } = lu.Nombre();
}

/// <summary>
/// Two separate reaches, each with its own key and growth, so one can change with the level without
/// the other. Neither is converted to lane units here.
/// </summary>
public sealed class PouvoirBoomerang(Croissance lu) : ParamPouvoir(lu)
{
    public int portee_avant { get; } = lu.Nombre();
    public int portee_arriere { get; } = lu.Nombre();
}

public sealed class PouvoirMonstre(Croissance lu) : ParamPouvoir(lu)
{
    public int distance_carotte { get; } = lu.Nombre();
    public int pourcentage_recul_terre { get; } = lu.Nombre();
}

public sealed class PouvoirNinja(Croissance lu) : ParamPouvoir(lu)
{
    public int pourcent_reduc_tour { get; } = lu.Nombre();
}
