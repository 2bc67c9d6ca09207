/*
 * Turns a power into rows, for a mushroom's card through CardRows and for a fighter through
 * FruitPowerRows. Both choose by the type at the current level, then narrow the levels with As so
 * that the row functions can read that power's own fields. They share EffectRows: CardRows shows
 * its rows directly, while FruitPowerRows puts them in a tooltip through TooltipRows and lets
 * SideRows add what stays visible.
 */
using Pellomar.Game.Params;
using static Pellomar.Game.Home.Deck.StatFormat;
using static Pellomar.Game.Home.Deck.TypeInfo;

using TypePouvoir = Pellomar.Game.Params.ParamPouvoir.TypePouvoir;

namespace Pellomar.Game.Home.Deck;

// A power is the whole of a mushroom's card; on a fighter's it is one row with a tooltip, and at times a few more beside it.
public static partial class HelperInfosFruits
{
    /// <summary>
    /// Floats, so that dividing an int field keeps its fraction: 25 tenths give 2.5, where an int
    /// divisor would give 2.
    /// </summary>
    private const float tenths = 10, thousandths = 1000;
    private const int smallZone = 1, mediumZone = 2, largeZone = 3;

    /// <summary>
    /// Rage and ralentissement get their duration here because EffectRows leaves it out for them,
    /// while poison and gel have it there already. Nectar, petit_eclair and the summons have no arm
    /// in EffectRows and would come out empty. The range compares enum values, so a type declared
    /// between its two ends is treated as a PouvoirInvocation.
    /// </summary>
    private static InfoFruit[] CardRows(Levels<ParamPouvoir> levels) => levels.Current.type switch
    {
        TypePouvoir.rage => levels.As<PouvoirRage>(p => [DurationRow(p, v => v.duree), .. EffectRows(levels)]),
        TypePouvoir.ralentissement => levels.As<PouvoirRalentissement>(p => [DurationRow(p, v => v.duree), .. EffectRows(levels)]),
        TypePouvoir.nectar => levels.As<PouvoirNectar>(p =>
        [
            DurationRow(p, v => v.duree),
            p.Row(bonus_nectar, v => PercEvolution(ParamNectar.normal, v.normal_vitesse / 100f), NectarBoost),
        ]),
        TypePouvoir.petit_eclair => levels.As<PouvoirPetitEclair>(p => [p.Row(degats, v => v.degats_percants, Points), StunRow(p)]),
        >= TypePouvoir.invocation_cerises_volantes and <= TypePouvoir.invocation_2_cassis =>
            levels.As<PouvoirInvocation>(p => [SummonRow(p), p.Row(duree_pouvoir, v => v.duree / tenths, Duration), SummonIntervalRow(p)]),
        _ => EffectRows(levels),
    };

    /// <summary>
    /// Ninja and summons return early, or the default of TooltipRows would give them a pouvoir row.
    /// For the rest an empty tooltip means no such row: a discount shows nothing, a nectar just its
    /// side rows.
    /// </summary>
    private static InfoFruit[] FruitPowerRows(Levels<ModelFruit> unit, Levels<ParamPouvoir> levels)
    {
        // Built from the fighter rather than the power, since it needs the fighter's own damage
        // too. A level without a PouvoirNinja counts as 0, and if the tournament level has none
        // the row is left out.
        if (levels.Current is PouvoirNinja)
            return levels.Friendly is PouvoirNinja ? [unit.Row(perc_degat_tour, NinjaDamage, TowerPoints)] : [];
        if (levels.Current is PouvoirInvocation) return levels.As<PouvoirInvocation>(p => [SummonRow(p), SummonIntervalRow(p)]);

        var bubble = TooltipRows(levels);
        if (bubble.Length == 0) return SideRows(levels);

        // As is called here without a check of the type, so it has to give an empty array for a
        // power that is not a PouvoirVortex.
        return
        [
            .. levels.As<PouvoirVortex>(p => [LifetimeRow(p, v => v.perte_vie)]),
            levels.TextRow(pouvoir, p => p.nom) with { SousInfos = bubble },
            .. SideRows(levels),
        ];

        static float NinjaDamage(ModelFruit m) =>
            m.pouvoir is PouvoirNinja ninja ? GetReducTourInt(m.attaque_degat, ninja.pourcent_reduc_tour) : 0;
    }

    /// <summary>
    /// The default ends with a name and a description, so it is not empty even when EffectRows is;
    /// the bubble finds both by type and makes them its heading. A monstre borrows the whole
    /// tooltip of the fighter it becomes, title included, and the ! holds because GetTransformation
    /// passes on the array from GetInfosFruit.
    /// </summary>
    private static InfoFruit[] TooltipRows(Levels<ParamPouvoir> n) => n.Current.type switch
    {
        TypePouvoir.nectar or TypePouvoir.petit_eclair or TypePouvoir.discount => [],
        TypePouvoir.terrain_mine => EffectRows(n),
        TypePouvoir.monstre => n.As<PouvoirMonstre>(p =>
            GetTransformation(transformation, FruitNom.PasMignon, p.Current.niveau, p.Next?.niveau).SousInfos!),
        _ => [.. EffectRows(n), InfoFruit.Fixed(titre, n.Current.nom), InfoFruit.Fixed(texte, n.Current.description)],
    };

    /// <summary>The rows of a fighter's power that stand among the fighter's own.</summary>
    private static InfoFruit[] SideRows(Levels<ParamPouvoir> levels) => levels.Current.type switch
    {
        TypePouvoir.nectar => levels.As<PouvoirNectar>(p =>
        [
            LifetimeRow(p, v => v.perte_vie),
            p.Row(production_nectar, v => v.frequence_production / tenths, WaitToTenths),
        ]),
        TypePouvoir.foudre => levels.As<PouvoirFoudre>(p => [p.Row(frequence_pouvoir, v => v.recharge / tenths, Waiting)]),
        TypePouvoir.petit_eclair => levels.As<PouvoirPetitEclair>(p => [StunRow(p)]),
        TypePouvoir.hypnose => levels.As<PouvoirHypnose>(p => [p.Row(frequence_pouvoir, v => v.recharge_sec, Waiting)]),
        TypePouvoir.mangeur_de_fruit =>
            levels.As<PouvoirMangeurDeFruit>(p => [p.Row(frequence_pouvoir, v => v.recharge / tenths, Waiting)]),
        _ => [],
    };

    /// <summary>What a power does, whoever has it.</summary>
    private static InfoFruit[] EffectRows(Levels<ParamPouvoir> levels) => levels.Current.type switch
    {
        TypePouvoir.rage => levels.As<PouvoirRage>(p =>
        [
            p.Row(rage_vitesse, v => v.pourcentage_vitesse, Pace),
            p.Row(rage_frequence, v => v.pourcentage_frequence, Pace),
        ]),
        TypePouvoir.poison => levels.As<PouvoirPoison>(p =>
        [
            DurationRow(p, v => v.duree),
            p.Row(degats_poisons, v => v.pv_sec, Points),
            p.Row(bonus_degat, v => v.pv_pourcif, Bonus),
        ]),
        TypePouvoir.foudre => levels.As<PouvoirFoudre>(p =>
        [
            p.Row(degats, v => v.pv, Points),
            p.Row(foudre_unite_touche, v => v.quant_unite, Points),
        ]),
        TypePouvoir.ralentissement => levels.As<PouvoirRalentissement>(p =>
        [
            p.Row(ralentissement_vitesse, v => v.pourcentage_vitesse, Pace),
            p.Row(ralentissement_frequence, v => v.pourcentage_frequence, Pace),
        ]),
        TypePouvoir.gel => levels.As<PouvoirGel>(p => [DurationRow(p, v => v.duree_etourdissement)]),
        TypePouvoir.gel_nectar => levels.As<PouvoirGelNectar>(p => [DurationRow(p, v => v.duree)]),
        TypePouvoir.tornade => levels.As<PouvoirTornade>(p =>
        [
            p.Row(etourdissement, v => v.duree_etourdissement_sec, Duration),
            p.Row(degats, v => v.degats, Points),
        ]),
        TypePouvoir.buche => levels.As<PouvoirBuche>(p =>
        [
            p.Row(degats, v => v.degats_percants, Points),
            p.Row(perc_degat_tour, v => GetReducTourInt(v.degats_percants, v.pourcent_reduc_tour), TowerPoints),
        ]),
        TypePouvoir.invincible => levels.As<PouvoirInvincible>(p => [DurationRow(p, v => v.duree_invincibilite)]),
        TypePouvoir.soin => levels.As<PouvoirSoin>(p => [p.Row(soin, v => v.pv, Points)]),
        TypePouvoir.superhero => levels.As<PouvoirSuperHero>(p =>
        [
            p.Row(duree_pouvoir, v => v.duree / tenths, Duration),
            p.Row(bonus_degat, v => v.degat, Bonus),
            p.Row(redution_degats, v => v.degat_subi, Reduction),
        ]),
        TypePouvoir.derniere_chance => levels.As<PouvoirDerniereChance>(p =>
        [
            p.Row(degats, v => v.degats_percants, Points),
            p.TextRow(degats_zone, v => GetZoneDegat(v.zone)),
        ]),
        TypePouvoir.cactus_boule => CactusRows(levels, mediumZone),
        TypePouvoir.cactus_piquants => CactusRows(levels, largeZone),
        TypePouvoir.cactus_bombe => CactusRows(levels, smallZone),
        TypePouvoir.terrain_mine => levels.As<PouvoirTerrainMine>(p =>
        [
            GetTransformation(invocation, FruitNom.Mine, p.Current.niveau, p.Next?.niveau),
            // A mine for each position but the last, where the miner only leaves.
            p.TextRow(nombre_unite, v => TextPresets.Number(Math.Max(0, v.positions.Count - 1))),
        ]),
        TypePouvoir.prout => levels.As<PouvoirProut>(p => [DurationRow(p, v => v.duree), p.Row(degats_poisons, v => v.pv_sec, Points)]),
        _ => [],
    };

    /// <summary>
    /// The size replaces the word that v.zone would give, at each level alike. The tower figure is
    /// a truncated share of the damage: 25 percent of 90 gives 22.
    /// </summary>
    private static InfoFruit[] CactusRows(Levels<ParamPouvoir> levels, int size) => levels.As<CactusPower>(p =>
    [
        p.Row(degats, v => v.degats_percants, Points),
        p.TextRow(degats_zone, v => GetZoneDegat(v.zone, force: size)),
        p.Row(perc_degat_tour, v => GetReducTourInt(v.degats_percants, v.pourcent_reduc_tour), TowerPoints),
    ]);

    /// <summary>
    /// The field must be in tenths. One already in seconds, like duree_etourdissement_sec, has to
    /// go through p.Row directly or it would show a tenth of its length.
    /// </summary>
    private static InfoFruit DurationRow<T>(Levels<T> p, Func<T, int> inTenths) where T : class =>
        p.Row(duree_pouvoir, v => inTenths(v) / tenths, DurationToTenths);

    /// <param name="loss">The thousandths of its life that it loses every second.</param>
    private static InfoFruit LifetimeRow<T>(Levels<T> p, Func<T, int> loss) where T : class =>
        p.Row(duree_de_vie_pamplemousse, v => thousandths / loss(v), Duration);

    private static InfoFruit StunRow(Levels<PouvoirPetitEclair> p) =>
        p.Row(etourdissement, v => v.duree_etourdissement / tenths, DurationToTenths);

    /// <summary>
    /// Takes the summoned fighter at the power's own niv, not at the summoner's level. With
    /// invocation true its tooltip skips FruitPowerRows, so one summoner's tooltip does not open
    /// into another's.
    /// </summary>
    private static InfoFruit SummonRow(Levels<PouvoirInvocation> p) =>
        GetTransformation(invocation, p.Current.fruit_id, p.Current.niv, p.Next?.niv, invocation: true);

    /// <summary>
    /// Despite its name the field is a wait, in tenths: 45 becomes 4.5, and a smaller number means
    /// more summons.
    /// </summary>
    private static InfoFruit SummonIntervalRow(Levels<PouvoirInvocation> p) => p.Row(frequence_invocation, v => v.frequence / tenths, Waiting);
}
