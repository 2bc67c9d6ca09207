/*
 * Gives each power number a typed set of values that is fixed from construction on. The path
 * starts in ParamPouvoir.FromDictionary for the catalogue, at level 0, or in ParamPouvoir.ToNiv
 * for a card; both go through Create, which passes the same GrowingValues to the subclass here and
 * on to the base class. Most values come from Number, which takes the level into account; Fixed,
 * Seconds and direct reads of Data mark the exceptions. As fighters' copies share these objects,
 * running timers and counters belong elsewhere.
 */
namespace Pellomar.Game.Params;

/// <summary>
/// To add a value, add a get-only property with its initializer: ToNiv builds the object anew, so
/// there is no copying code to keep in step.
/// </summary>
public sealed class PouvoirRage(GrowingValues values) : ParamPouvoir(values)
{
    public int pourcentage_vitesse { get; } = values.Number();
    public int pourcentage_frequence { get; } = values.Number();
    public int duree { get; } = values.Number();
    public int duree_apres_mort { get; } = values.Number();
    public int duree_tuto { get; } = values.Number();
}

public sealed class PouvoirNectar(GrowingValues values) : ParamPouvoir(values)
{
    public int normal_vitesse { get; } = values.Number();
    public int last_minute_vitesse { get; } = values.Number();
    public int duree { get; } = values.Number();
    public int position_fruit { get; } = values.Number();
    public int perte_vie { get; } = values.Number();
    public int frequence_production { get; } = values.Number();
}

public sealed class PouvoirPoison(GrowingValues values) : ParamPouvoir(values)
{
    /// <summary>
    /// A whole number from Number, like its neighbours; the ending _sec does not mean that Seconds
    /// converted it.
    /// </summary>
    public int pv_sec { get; } = values.Number();
    /// <summary>
    /// Named by hand since the data's key, pv_pourcif_sec, is longer than the property's name.
    /// Renaming the property leaves this read as it is.
    /// </summary>
    public int pv_pourcif { get; } = values.Number("pv_pourcif_sec");
    public int duree { get; } = values.Number();
}

public sealed class PouvoirFoudre(GrowingValues values) : ParamPouvoir(values)
{
    public int pv { get; } = values.Number();
    public int quant_unite { get; } = values.Number();
    public int recharge { get; } = values.Number();
}

public sealed class PouvoirPetitEclair(GrowingValues values) : ParamPouvoir(values)
{
    /// <summary>
    /// Stays in the unit of the catalogue: this class has no second property that gives it in
    /// seconds.
    /// </summary>
    public int duree_etourdissement { get; } = values.Number();
    public int degats_percants { get; } = values.Number();
}

public sealed class PouvoirRalentissement(GrowingValues values) : ParamPouvoir(values)
{
    public int pourcentage_vitesse { get; } = values.Number();
    public int pourcentage_frequence { get; } = values.Number();
    public int duree { get; } = values.Number();
    public int zone_fruit { get; } = values.Number();
}

public sealed class PouvoirHypnose(GrowingValues values) : ParamPouvoir(values)
{
    /// <summary>Tenths of a second, in the catalogue only.</summary>
    public int recharge { get; } = values.Level == 0 ? values.Fixed() : 0;
    /// <summary>
    /// Filled at each level from the key recharge, whereas the whole number is 0 as soon as the
    /// power has a level. Code in a match should therefore read this one; 15 tenths in the
    /// catalogue mean 1.5 seconds before growth.
    /// </summary>
    public float recharge_sec { get; } = values.Seconds("recharge");
}

public sealed class PouvoirGel(GrowingValues values) : ParamPouvoir(values)
{
    /// <summary>
    /// Has no form in seconds here, so it cannot be mixed freely with
    /// PouvoirTornade.duree_etourdissement_sec.
    /// </summary>
    public int duree_etourdissement { get; } = values.Number();
}

public sealed class PouvoirGelNectar(GrowingValues values) : ParamPouvoir(values)
{
    public int duree { get; } = values.Number();
}

public sealed class PouvoirTornade(GrowingValues values) : ParamPouvoir(values)
{
    public int pourcentage_recul_air { get; } = values.Number();
    public int pourcentage_recul_terre { get; } = values.Number();
    /// <summary>Tenths of a second, in the catalogue only.</summary>
    public int duree_etourdissement { get; } = values.Level == 0 ? values.Fixed() : 0;
    /// <summary>
    /// Shares its key with the whole number, which keeps the raw tenths for the catalogue and is 0
    /// on a power from ToNiv. Reading that one in a match would give no duration at all.
    /// </summary>
    public float duree_etourdissement_sec { get; } = values.Seconds("duree_etourdissement");
    public int degats { get; } = values.Number();
    public int pourcent_reduc_tour { get; } = values.Number();
}

public sealed class PouvoirBuche(GrowingValues values) : ParamPouvoir(values)
{
    public int degats_percants { get; } = values.Number();
    public int pourcentage_recul_terre { get; } = values.Number();
    public int pourcent_reduc_tour { get; } = values.Number();
}

public sealed class PouvoirInvincible(GrowingValues values) : ParamPouvoir(values)
{
    public int duree_invincibilite { get; } = values.Number();
    public int duree_relance_ananas { get; } = values.Number();
}

public sealed class PouvoirSoin(GrowingValues values) : ParamPouvoir(values)
{
    public int pv { get; } = values.Number();
}

public sealed class PouvoirSuperHero(GrowingValues values) : ParamPouvoir(values)
{
    public int degat_subi { get; } = values.Number();
    public int degat { get; } = values.Number();
    public int duree { get; } = values.Number();
}

public sealed class PouvoirMangeurDeFruit(GrowingValues values) : ParamPouvoir(values)
{
    public int recharge { get; } = values.Number();
}

public sealed class PouvoirDerniereChance(GrowingValues values) : ParamPouvoir(values)
{
    public int zone { get; } = values.Number();
    public int degats_percants { get; } = values.Number();
    public int fruit_id { get; } = values.Number();
    public int frequence { get; } = values.Number();
    public int duree { get; } = values.Number();
}

/// <summary>
/// One class for the numbers 17 to 20, which differ in their data and not in their values' names.
/// GetSummonedLevel clamps both factors at 0, so neither a negative step nor the catalogue's level
/// 0 can bring the result below the starting niv. With no niv in the data, a step of 1 and a card
/// at level 5, the fighters come at 1 + 1 * 4 = 5.
/// </summary>
public sealed class PouvoirInvocation(GrowingValues values) : ParamPouvoir(values)
{
    /// <summary>
    /// Goes through Fixed, not Number, because an identifier must stay the same at each level.
    /// </summary>
    public int fruit_id { get; } = values.Fixed();
    public int frequence { get; } = values.Number();
    public int duree { get; } = values.Number();
    /// <summary>The level of the fighters that come.</summary>
    public int niv { get; } = GetSummonedLevel(values);

    // Here the growth is a step per level, not a rate.
    private static int GetSummonedLevel(GrowingValues values) =>
        values.Data.GetInt("niv", 1) + Math.Max(values.Data.GetInt(0, "upgrade", "niv"), 0) * Math.Max(values.Level - 1, 0);
}

public sealed class PouvoirCrapaud(GrowingValues values) : ParamPouvoir(values)
{
    public int duree_invisible { get; } = values.Number();
    public int crapaud_frequence { get; } = values.Number();
    public int crapaud_pv_fin { get; } = values.Number();
    /// <summary>
    /// Read by Number under its own key, so it is a separate value and not crapaud_pv_fin turned
    /// into seconds.
    /// </summary>
    public int crapaud_pv_fin_sec { get; } = values.Number();
    public int degat_sec { get; } = values.Number();
}

/// <summary>A strike from the air on a stretch of the lane.</summary>
public abstract class CactusPower(GrowingValues values) : ParamPouvoir(values)
{
    /// <summary>
    /// Declared once for the three strikes, whose data must therefore use the same three keys. A
    /// value that only one of them has belongs in its own class.
    /// </summary>
    public int degats_percants { get; } = values.Number();
    public int zone { get; } = values.Number();
    public int pourcent_reduc_tour { get; } = values.Number();
}

/// <summary>
/// An empty body is enough: the base reads the values, and this type exists so that Create and
/// callers can tell the strikes apart.
/// </summary>
public sealed class PouvoirBouleDeCactus(GrowingValues values) : CactusPower(values);

public sealed class PouvoirPiquantsDeCactus(GrowingValues values) : CactusPower(values);

public sealed class PouvoirBombeDeCactus(GrowingValues values) : CactusPower(values);

public sealed class PouvoirDiscount(GrowingValues values) : ParamPouvoir(values)
{
    /// <summary>
    /// Depends on the level through Number, unlike the prices, which come directly from Data.
    /// </summary>
    public int utilisations { get; } = values.Number();
    /// <summary>The lower price for each normal price.</summary>
    public List<int> discount { get; } = values.Data.GetListInt("discount") ?? [];
}

public sealed class PouvoirTerrainMine(GrowingValues values) : ParamPouvoir(values)
{
    public int degat { get; } = values.Number();
    public int degat_zone { get; } = values.Number();
    /// <summary>
    /// Comes directly from Data, so a level does not move or add positions. A missing list becomes
    /// an empty one and never null.
    /// </summary>
    public List<int> positions { get; } = values.Data.GetListInt("positions") ?? [];
    public int pv { get; } = values.Number();
    /// <summary>
    /// A whole number under its own key, independent of pv; no conversion takes place.
    /// </summary>
    public int pv_sec { get; } = values.Number();
}

public sealed class PouvoirProut(GrowingValues values) : ParamPouvoir(values)
{
    public int frequence { get; } = values.Number();
    public int pv_sec { get; } = values.Number();
    public int duree { get; } = values.Number();
}

public sealed class PouvoirVortex(GrowingValues values) : ParamPouvoir(values)
{
    public int distance_marche { get; } = values.Number();
    public int distance_vortex { get; } = values.Number();
    public int diametre_vortex { get; } = values.Number();
    public int perte_vie { get; } = values.Number();
}

/// <summary>
/// The class for TypePouvoir.polymorphe, number 29, in spite of the different name.
/// </summary>
public sealed class PouvoirMorphing(GrowingValues values) : ParamPouvoir(values)
{
    public int explosion_zone { get; } = values.Number();
    public int pourcentage_recul_air { get; } = values.Number();
    public int pourcentage_recul_terre { get; } = values.Number();
    /// <summary>
    /// Kept in the catalogue's unit, with no twin in seconds to read instead.
    /// </summary>
    public int duree_etourdissement { get; } = values.Number();
    public int perte_vie { get; } = values.Number();
}

public sealed class PouvoirBoomerang(GrowingValues values) : ParamPouvoir(values)
{
    public int portee_avant { get; } = values.Number();
    public int portee_arriere { get; } = values.Number();
}

public sealed class PouvoirMonstre(GrowingValues values) : ParamPouvoir(values)
{
    public int distance_carotte { get; } = values.Number();
    public int pourcentage_recul_terre { get; } = values.Number();
}

public sealed class PouvoirNinja(GrowingValues values) : ParamPouvoir(values)
{
    /// <summary>
    /// The name also occurs in PouvoirTornade, PouvoirBuche and CactusPower, each with its own
    /// declaration, so a change to how one is read does not reach the others.
    /// </summary>
    public int pourcent_reduc_tour { get; } = values.Number();
}
