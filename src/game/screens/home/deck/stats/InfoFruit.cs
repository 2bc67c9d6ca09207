using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Deck;

/// <summary>What a row tells. The first two are not rows: they head a tooltip.</summary>
public enum TypeInfo
{
    titre,
    texte,
    degats,
    degats_zone,
    degat_par_secondes,
    vitesse_attaque,
    soin,
    soin_zone,
    vitesse_soin,
    soins_par_secondes,
    point_de_vie,
    ciblage,
    vitesse_deplacement,
    portee,
    nombre_unite,
    spawn_time,
    invocation,
    pouvoir,
    reactivation_champi,
    duree_pouvoir,
    bonus_nectar,
    etourdissement,
    frequence_invocation,
    zone,
    degats_poisons,
    bonus_degat,
    rage_vitesse,
    rage_frequence,
    foudre_unite_touche,
    ralentissement_vitesse,
    ralentissement_frequence,
    redution_degats,
    production_nectar,
    duree_de_vie_pamplemousse,
    frequence_pouvoir,
    transformation,
    perc_degat_tour,
}

/// <summary>One row of a card's numbers, in words.</summary>
/// <param name="ValeurAmical">The value at the tournament level.</param>
/// <param name="ValeurUpgrade">What the next level adds, if anything.</param>
/// <param name="SousInfos">The rows of its tooltip.</param>
public sealed record InfoFruit(TypeInfo Type, string Valeur, string ValeurAmical, string? ValeurUpgrade = null, InfoFruit[]? SousInfos = null)
{
    public bool IsUpgradable => !string.IsNullOrEmpty(ValeurUpgrade);

    public bool HasInfos => SousInfos is { Length: > 0 };

    public string Titre => ModelTexte.GetTexte(ModelTexte.FICHE_INFOS_FRUIT_TYPE_INFO[(int)Type]);

    /// <summary>A row that reads the same at every level.</summary>
    public static InfoFruit Fixed(TypeInfo type, string value, InfoFruit[]? details = null) => new(type, value, value, null, details);
}
