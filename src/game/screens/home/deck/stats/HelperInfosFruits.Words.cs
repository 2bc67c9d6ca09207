/*
 * Turns raw numbers into what a row shows: translated words picked from text tables by thresholds,
 * formatted figures, and icon names. The functions hold no state, so the row builders can call
 * them in any order. Where a function has a force, a value from 0 to 3 is used as the index in
 * place of the thresholds.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;
using static Pellomar.Game.Models.ModelTexte;

namespace Pellomar.Game.Home.Deck;

// Numbers as words and pictures.
public static partial class HelperInfosFruits
{
    /// <summary>
    /// GainText strips this same unit before it parses a number; a text with another suffix would
    /// not parse there, and its gain could not be counted up.
    /// </summary>
    public static string GetDureeSec(float seconds) => seconds.MyToStringF2() + Texts.SecondUnit;

    /// <summary>
    /// The enum value is the index, so the texts must keep the order of AttaqueType.
    /// </summary>
    public static string GetCiblage(ParamsJeu.AttaqueType cible) => GetTexte(FICHE_INFOS_FRUIT_ATTAQUE_TYPE[(int)cible]);

    /// <param name="force">From 0 to 3: that word, whatever the range.</param>
    public static string GetPortee(float portee, int force = -1) => GetTexte(FICHE_INFOS_FRUIT_PORTEE[
        force is >= 0 and <= 3 ? force : portee switch { <= 0 => 0, < 2 => 1, < 3.5f => 2, < 5 => 3, _ => 4 }]);

    /// <summary>
    /// Bounds are exclusive and tried from the fastest down, so the index falls as speed grows: 1.5
    /// gives 2, and 0.71 gives 4.
    /// </summary>
    public static string GetVitesseDeplacement(float vitesse) =>
        GetTexte(FICHE_INFOS_FRUIT_VITESSES[vitesse switch { > 2 => 0, > 1.5f => 1, > 1 => 2, > 0.71f => 3, _ => 4 }]);

    /// <param name="force">From 0 to 3: that word, whatever the area.</param>
    public static string GetZoneDegat(float zone, int force = -1) => GetTexte(FICHE_INFOS_FRUIT_ZONE_DEGAT[
        force is >= 0 and <= 3 ? force : (int)zone switch { >= 47 => 3, >= 37 => 2, >= 1 => 1, _ => 0 }]);

    /// <summary>
    /// The bonus is a change in percent, so 40 reads as 140%.
    /// </summary>
    public static string GetBoostNectar(float bonus) => $"{(bonus + 100).MyToStringF1()}%";

    /// <summary>
    /// From 2 to 1 gives -50. A before of 0 throws nothing but gives infinity or NaN.
    /// </summary>
    public static float PercEvolution(float before, float after) => (after - before) / before * 100;

    /// <summary>
    /// The float divisor matters, as an int one would make 0 of any percentage below 100. The cast
    /// drops the fraction: 50 percent of 201 is 100.
    /// </summary>
    public static int GetReducTourInt(int degats, int percent) => (int)(percent / 100f * degats);

    /// <summary>
    /// The heading types titre and texte have no icon and throw, so they must be filtered out
    /// before a tile is made. A new TypeInfo needs an arm here.
    /// </summary>
    public static string GetIconeType(TypeInfo type) => type switch
    {
        TypeInfo.degats or TypeInfo.redution_degats or TypeInfo.perc_degat_tour => "icons/damage",
        TypeInfo.degats_zone => "icons/damage-zone",
        TypeInfo.degat_par_secondes => "icons/damage-per-second",
        TypeInfo.vitesse_attaque or TypeInfo.rage_frequence or TypeInfo.ralentissement_frequence => "icons/rate",
        TypeInfo.soin => "icons/healing",
        TypeInfo.soin_zone => "icons/healing-zone",
        TypeInfo.vitesse_soin => "icons/healing-rate",
        TypeInfo.soins_par_secondes => "icons/healing-per-second",
        TypeInfo.point_de_vie => "icons/life",
        TypeInfo.ciblage => "icons/target",
        TypeInfo.vitesse_deplacement or TypeInfo.rage_vitesse or TypeInfo.ralentissement_vitesse => "icons/speed",
        TypeInfo.portee => "icons/range",
        TypeInfo.nombre_unite or TypeInfo.foudre_unite_touche => "icons/number",
        TypeInfo.spawn_time or TypeInfo.reactivation_champi or TypeInfo.duree_de_vie_pamplemousse or TypeInfo.frequence_pouvoir =>
            "icons/stopwatch",
        TypeInfo.invocation => "icons/summon",
        TypeInfo.pouvoir or TypeInfo.transformation => "icons/power",
        TypeInfo.duree_pouvoir => "icons/power-duration",
        TypeInfo.bonus_nectar or TypeInfo.production_nectar => "icons/nectar-bonus",
        TypeInfo.etourdissement => "icons/stun",
        TypeInfo.frequence_invocation => "icons/summon-rate",
        TypeInfo.zone => "icons/zone",
        TypeInfo.degats_poisons or TypeInfo.bonus_degat => "icons/poison",
        _ => throw new ArgumentOutOfRangeException(nameof(type)),
    };
}
