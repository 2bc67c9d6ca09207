/*
 * Holds the values of each kind of power as get-only properties, filled while the object is built.
 * ParamPouvoir.Create picks the class by the power's number and hands it a GrowingValues, which
 * carries the data, the index and the level; the initializers then pull the values out of it. A
 * catalogue power has level 0, and ParamPouvoir.ToNiv builds a fresh object for a card's level
 * instead of changing this one. ModelFruit.Power casts to the class asked for and throws on a
 * mismatch, so a class and its arm in Create must agree.
 */
namespace Pellomar.Game.Params;

/// <summary>
/// The values are taken for the level that lu carries, so on a power from ToNiv a reader must not
/// apply the level again.
/// </summary>
public sealed class PouvoirRage(GrowingValues lu) : ParamPouvoir(lu)
{
    public int pourcentage_vitesse { get; } = lu.Number();
    public int pourcentage_frequence { get; } = lu.Number();
    public int duree { get; } = lu.Number();
    public int duree_apres_mort { get; } = lu.Number();
    public int duree_tuto { get; } = lu.Number();
}

public sealed class PouvoirNectar(GrowingValues lu) : ParamPouvoir(lu)
{
    public int normal_vitesse { get; } = lu.Number();
    public int last_minute_vitesse { get; } = lu.Number();
    public int duree { get; } = lu.Number();
    public int position_fruit { get; } = lu.Number();
    public int perte_vie { get; } = lu.Number();
    public int frequence_production { get; } = lu.Number();
}

public sealed class PouvoirPoison(GrowingValues lu) : ParamPouvoir(lu)
{
    /// <summary>
    /// The _sec is part of this value's own name: it is a whole number from Number, not a time
    /// converted by Seconds.
    /// </summary>
    public int pv_sec { get; } = lu.Number();
    /// <summary>
    /// The key is written out because the data says pv_pourcif_sec, which differs from the
    /// property's name.
    /// </summary>
    public int pv_pourcif { get; } = lu.Number("pv_pourcif_sec");
    public int duree { get; } = lu.Number();
}

public sealed class PouvoirFoudre(GrowingValues lu) : ParamPouvoir(lu)
{
    public int pv { get; } = lu.Number();
    public int quant_unite { get; } = lu.Number();
    public int recharge { get; } = lu.Number();
}

public sealed class PouvoirPetitEclair(GrowingValues lu) : ParamPouvoir(lu)
{
    /// <summary>
    /// A whole number without a twin in seconds, unlike the one in PouvoirTornade, so a reader gets
    /// it in the catalogue's unit.
    /// </summary>
    public int duree_etourdissement { get; } = lu.Number();
    public int degats_percants { get; } = lu.Number();
}

public sealed class PouvoirRalentissement(GrowingValues lu) : ParamPouvoir(lu)
{
    public int pourcentage_vitesse { get; } = lu.Number();
    public int pourcentage_frequence { get; } = lu.Number();
    public int duree { get; } = lu.Number();
    public int zone_fruit { get; } = lu.Number();
}

public sealed class PouvoirHypnose(GrowingValues lu) : ParamPouvoir(lu)
{
    /// <summary>Tenths of a second, in the catalogue only.</summary>
    public int recharge { get; } = lu.Level == 0 ? lu.Fixed() : 0;
    /// <summary>
    /// Reads the same key as recharge and is the one to use at a card's level, where recharge is 0.
    /// A catalogue value of 25 tenths stands for 2.5 seconds before any growth.
    /// </summary>
    public float recharge_sec { get; } = lu.Seconds("recharge");
}

public sealed class PouvoirGel(GrowingValues lu) : ParamPouvoir(lu)
{
    public int duree_etourdissement { get; } = lu.Number();
}

public sealed class PouvoirGelNectar(GrowingValues lu) : ParamPouvoir(lu)
{
    public int duree { get; } = lu.Number();
}

public sealed class PouvoirTornade(GrowingValues lu) : ParamPouvoir(lu)
{
    public int pourcentage_recul_air { get; } = lu.Number();
    public int pourcentage_recul_terre { get; } = lu.Number();
    /// <summary>Tenths of a second, in the catalogue only.</summary>
    public int duree_etourdissement { get; } = lu.Level == 0 ? lu.Fixed() : 0;
    /// <summary>
    /// The key has to be named, since the data has no separate entry for seconds. On a power from
    /// ToNiv this is the form that holds the duration; the whole number is 0 there.
    /// </summary>
    public float duree_etourdissement_sec { get; } = lu.Seconds("duree_etourdissement");
    public int degats { get; } = lu.Number();
    public int pourcent_reduc_tour { get; } = lu.Number();
}

public sealed class PouvoirBuche(GrowingValues lu) : ParamPouvoir(lu)
{
    public int degats_percants { get; } = lu.Number();
    public int pourcentage_recul_terre { get; } = lu.Number();
    public int pourcent_reduc_tour { get; } = lu.Number();
}

public sealed class PouvoirInvincible(GrowingValues lu) : ParamPouvoir(lu)
{
    public int duree_invincibilite { get; } = lu.Number();
    public int duree_relance_ananas { get; } = lu.Number();
}

public sealed class PouvoirSoin(GrowingValues lu) : ParamPouvoir(lu)
{
    public int pv { get; } = lu.Number();
}

public sealed class PouvoirSuperHero(GrowingValues lu) : ParamPouvoir(lu)
{
    public int degat_subi { get; } = lu.Number();
    public int degat { get; } = lu.Number();
    public int duree { get; } = lu.Number();
}

public sealed class PouvoirMangeurDeFruit(GrowingValues lu) : ParamPouvoir(lu)
{
    public int recharge { get; } = lu.Number();
}

public sealed class PouvoirDerniereChance(GrowingValues lu) : ParamPouvoir(lu)
{
    public int zone { get; } = lu.Number();
    public int degats_percants { get; } = lu.Number();
    public int fruit_id { get; } = lu.Number();
    public int frequence { get; } = lu.Number();
    public int duree { get; } = lu.Number();
}

/// <summary>
/// Serves four power numbers, 17 to 20, so the class alone does not tell which one it is; type and
/// fruit_id do. The level of the summoned fighters starts at niv, or 1 if absent, and adds the step
/// for each level above the first: with niv 3, a step of 2 and a card at level 4 it is 3 + 2 * 3 =
/// 9. In the catalogue, at level 0, it stays 3, and a negative step counts as 0.
/// </summary>
public sealed class PouvoirInvocation(GrowingValues lu) : ParamPouvoir(lu)
{
    /// <summary>
    /// Read with Fixed because it identifies a fighter: a number that grew with the level would
    /// point to another one.
    /// </summary>
    public int fruit_id { get; } = lu.Fixed();
    public int frequence { get; } = lu.Number();
    public int duree { get; } = lu.Number();
    /// <summary>The level of the fighters that come.</summary>
    public int niv { get; } = GetSummonedLevel(lu);

    // Here the growth is a step per level, not a rate.
    private static int GetSummonedLevel(GrowingValues values) =>
        values.Data.GetInt("niv", 1) + Math.Max(values.Data.GetInt(0, "upgrade", "niv"), 0) * Math.Max(values.Level - 1, 0);
}

public sealed class PouvoirCrapaud(GrowingValues lu) : ParamPouvoir(lu)
{
    public int duree_invisible { get; } = lu.Number();
    public int crapaud_frequence { get; } = lu.Number();
    public int crapaud_pv_fin { get; } = lu.Number();
    /// <summary>
    /// Despite the ending this is no converted time: it goes through Number like crapaud_pv_fin,
    /// under a key of its own.
    /// </summary>
    public int crapaud_pv_fin_sec { get; } = lu.Number();
    public int degat_sec { get; } = lu.Number();
}

/// <summary>A strike from the air on a stretch of the lane.</summary>
public abstract class CactusPower(GrowingValues values) : ParamPouvoir(values)
{
    /// <summary>
    /// Reading the three shared values here lets code ask for ModelFruit.Power with CactusPower and
    /// handle all three strikes alike.
    /// </summary>
    public int degats_percants { get; } = values.Number();
    public int zone { get; } = values.Number();
    public int pourcent_reduc_tour { get; } = values.Number();
}

/// <summary>
/// Adds no values; the separate type lets code tell this strike from the other two.
/// </summary>
public sealed class PouvoirBouleDeCactus(GrowingValues lu) : CactusPower(lu);

public sealed class PouvoirPiquantsDeCactus(GrowingValues lu) : CactusPower(lu);

public sealed class PouvoirBombeDeCactus(GrowingValues lu) : CactusPower(lu);

public sealed class PouvoirDiscount(GrowingValues lu) : ParamPouvoir(lu)
{
    /// <summary>
    /// This can change with the level, while the price list is read straight from the data and is
    /// the same at each level.
    /// </summary>
    public int utilisations { get; } = lu.Number();
    /// <summary>The lower price for each normal price.</summary>
    public List<int> discount { get; } = lu.Data.GetListInt("discount") ?? [];
}

public sealed class PouvoirTerrainMine(GrowingValues lu) : ParamPouvoir(lu)
{
    public int degat { get; } = lu.Number();
    public int degat_zone { get; } = lu.Number();
    /// <summary>
    /// Read without the level, and empty when the data has no list, so code may loop over it
    /// without a null check but must check the count before it takes an index.
    /// </summary>
    public List<int> positions { get; } = lu.Data.GetListInt("positions") ?? [];
    public int pv { get; } = lu.Number();
    public int pv_sec { get; } = lu.Number();
}

public sealed class PouvoirProut(GrowingValues lu) : ParamPouvoir(lu)
{
    public int frequence { get; } = lu.Number();
    public int pv_sec { get; } = lu.Number();
    public int duree { get; } = lu.Number();
}

public sealed class PouvoirVortex(GrowingValues lu) : ParamPouvoir(lu)
{
    public int distance_marche { get; } = lu.Number();
    public int distance_vortex { get; } = lu.Number();
    public int diametre_vortex { get; } = lu.Number();
    public int perte_vie { get; } = lu.Number();
}

/// <summary>
/// Built for TypePouvoir.polymorphe; the names differ, so a search for one does not find the other.
/// </summary>
public sealed class PouvoirMorphing(GrowingValues lu) : ParamPouvoir(lu)
{
    public int explosion_zone { get; } = lu.Number();
    public int pourcentage_recul_air { get; } = lu.Number();
    public int pourcentage_recul_terre { get; } = lu.Number();
    /// <summary>
    /// No conversion happens here: this is the catalogue's unit, not seconds as in
    /// PouvoirTornade.duree_etourdissement_sec.
    /// </summary>
    public int duree_etourdissement { get; } = lu.Number();
    public int perte_vie { get; } = lu.Number();
}

public sealed class PouvoirBoomerang(GrowingValues lu) : ParamPouvoir(lu)
{
    public int portee_avant { get; } = lu.Number();
    public int portee_arriere { get; } = lu.Number();
}

public sealed class PouvoirMonstre(GrowingValues lu) : ParamPouvoir(lu)
{
    public int distance_carotte { get; } = lu.Number();
    public int pourcentage_recul_terre { get; } = lu.Number();
}

public sealed class PouvoirNinja(GrowingValues lu) : ParamPouvoir(lu)
{
    /// <summary>
    /// PouvoirTornade, PouvoirBuche and CactusPower have a value of this name too, but no common
    /// base declares it, so code that needs it has to ask for each type.
    /// </summary>
    public int pourcent_reduc_tour { get; } = lu.Number();
}
