using Pellomar.Game.Params;
using static Pellomar.Game.Home.Deck.Measure;
using static Pellomar.Game.Home.Deck.TypeInfo;

using TypePouvoir = Pellomar.Game.Params.ParamPouvoir.TypePouvoir;

namespace Pellomar.Game.Home.Deck;

// A power is the whole of a mushroom's card; on a fighter's it is one row with a tooltip, and at times a few more beside it.
public static partial class HelperInfosFruits
{
    private const float tenths = 10, thousandths = 1000;
    private const int smallZone = 1, mediumZone = 2, largeZone = 3;

    private static InfoFruit[] CardRows(Levels<ParamPouvoir> n) => n.Current.type switch
    {
        TypePouvoir.rage => n.As<PouvoirRage>(p => [LastsFor(p, v => v.duree), .. EffectRows(n)]),
        TypePouvoir.ralentissement => n.As<PouvoirRalentissement>(p => [LastsFor(p, v => v.duree), .. EffectRows(n)]),
        TypePouvoir.nectar => n.As<PouvoirNectar>(p =>
        [
            LastsFor(p, v => v.duree),
            p.Row(bonus_nectar, v => PercEvolution(ParamNectar.normal, v.normal_vitesse / 100f), NectarBoost),
        ]),
        TypePouvoir.petit_eclair => n.As<PouvoirPetitEclair>(p => [p.Row(degats, v => v.degats_percants, Points), Etourdit(p)]),
        >= TypePouvoir.invocation_cerises_volantes and <= TypePouvoir.invocation_2_cassis =>
            n.As<PouvoirInvocation>(p => [Summons(p), p.Row(duree_pouvoir, v => v.duree / tenths, Duration), OneMoreEvery(p)]),
        _ => EffectRows(n),
    };

    private static InfoFruit[] FruitPowerRows(Levels<ModelFruit> unit, Levels<ParamPouvoir> n)
    {
        if (n.Current is PouvoirNinja)
            return n.Friendly is PouvoirNinja ? [unit.Row(perc_degat_tour, NinjaDamage, TowerPoints)] : [];
        if (n.Current is PouvoirInvocation) return n.As<PouvoirInvocation>(p => [Summons(p), OneMoreEvery(p)]);

        var bubble = Infobulle(n);
        if (bubble.Length == 0) return SideRows(n);

        return
        [
            .. n.As<PouvoirVortex>(p => [LivesFor(p, v => v.perte_vie)]),
            n.Words(pouvoir, p => p.nom) with { SousInfos = bubble },
            .. SideRows(n),
        ];

        static float NinjaDamage(ModelFruit m) =>
            m.pouvoir is PouvoirNinja ninja ? GetReducTourInt(m.attaque_degat, ninja.pourcent_reduc_tour) : 0;
    }

    private static InfoFruit[] Infobulle(Levels<ParamPouvoir> n) => n.Current.type switch
    {
        TypePouvoir.nectar or TypePouvoir.petit_eclair or TypePouvoir.discount => [],
        TypePouvoir.terrain_mine => EffectRows(n),
        TypePouvoir.monstre => n.As<PouvoirMonstre>(p =>
            GetTransformation(transformation, FruitNom.PasMignon, p.Current.niveau, p.Next?.niveau).SousInfos!),
        _ => [.. EffectRows(n), InfoFruit.Fixed(titre, n.Current.nom), InfoFruit.Fixed(texte, n.Current.description)],
    };

    /// <summary>What of a fighter's power stands among the fighter's own rows.</summary>
    private static InfoFruit[] SideRows(Levels<ParamPouvoir> n) => n.Current.type switch
    {
        TypePouvoir.nectar => n.As<PouvoirNectar>(p =>
        [
            LivesFor(p, v => v.perte_vie),
            p.Row(production_nectar, v => v.frequence_production / tenths, WaitToTenths),
        ]),
        TypePouvoir.foudre => n.As<PouvoirFoudre>(p => [p.Row(frequence_pouvoir, v => v.recharge / tenths, Waiting)]),
        TypePouvoir.petit_eclair => n.As<PouvoirPetitEclair>(p => [Etourdit(p)]),
        TypePouvoir.hypnose => n.As<PouvoirHypnose>(p => [p.Row(frequence_pouvoir, v => v.recharge_sec, Waiting)]),
        TypePouvoir.mangeur_de_fruit =>
            n.As<PouvoirMangeurDeFruit>(p => [p.Row(frequence_pouvoir, v => v.recharge / tenths, Waiting)]),
        _ => [],
    };

    /// <summary>What a power does, whoever has it.</summary>
    private static InfoFruit[] EffectRows(Levels<ParamPouvoir> n) => n.Current.type switch
    {
        TypePouvoir.rage => n.As<PouvoirRage>(p =>
        [
            p.Row(rage_vitesse, v => v.pourcentage_vitesse, Pace),
            p.Row(rage_frequence, v => v.pourcentage_frequence, Pace),
        ]),
        TypePouvoir.poison => n.As<PouvoirPoison>(p =>
        [
            LastsFor(p, v => v.duree),
            p.Row(degats_poisons, v => v.pv_sec, Points),
            p.Row(bonus_degat, v => v.pv_pourcif, Bonus),
        ]),
        TypePouvoir.foudre => n.As<PouvoirFoudre>(p =>
        [
            p.Row(degats, v => v.pv, Points),
            p.Row(foudre_unite_touche, v => v.quant_unite, Points),
        ]),
        TypePouvoir.ralentissement => n.As<PouvoirRalentissement>(p =>
        [
            p.Row(ralentissement_vitesse, v => v.pourcentage_vitesse, Pace),
            p.Row(ralentissement_frequence, v => v.pourcentage_frequence, Pace),
        ]),
        TypePouvoir.gel => n.As<PouvoirGel>(p => [LastsFor(p, v => v.duree_etourdissement)]),
        TypePouvoir.gel_nectar => n.As<PouvoirGelNectar>(p => [LastsFor(p, v => v.duree)]),
        TypePouvoir.tornade => n.As<PouvoirTornade>(p =>
        [
            p.Row(etourdissement, v => v.duree_etourdissement_sec, Duration),
            p.Row(degats, v => v.degats, Points),
        ]),
        TypePouvoir.buche => n.As<PouvoirBuche>(p =>
        [
            p.Row(degats, v => v.degats_percants, Points),
            p.Row(perc_degat_tour, v => GetReducTourInt(v.degats_percants, v.pourcent_reduc_tour), TowerPoints),
        ]),
        TypePouvoir.invincible => n.As<PouvoirInvincible>(p => [LastsFor(p, v => v.duree_invincibilite)]),
        TypePouvoir.soin => n.As<PouvoirSoin>(p => [p.Row(soin, v => v.pv, Points)]),
        TypePouvoir.superhero => n.As<PouvoirSuperHero>(p =>
        [
            p.Row(duree_pouvoir, v => v.duree / tenths, Duration),
            p.Row(bonus_degat, v => v.degat, Bonus),
            p.Row(redution_degats, v => v.degat_subi, Reduction),
        ]),
        TypePouvoir.derniere_chance => n.As<PouvoirDerniereChance>(p =>
        [
            p.Row(degats, v => v.degats_percants, Points),
            p.Words(degats_zone, v => GetZoneDegat(v.zone)),
        ]),
        TypePouvoir.cactus_boule => CactusRows(n, mediumZone),
        TypePouvoir.cactus_piquants => CactusRows(n, largeZone),
        TypePouvoir.cactus_bombe => CactusRows(n, smallZone),
        TypePouvoir.terrain_mine => n.As<PouvoirTerrainMine>(p =>
        [
            GetTransformation(invocation, FruitNom.Mine, p.Current.niveau, p.Next?.niveau),
            // A mine for each position but the last, where the miner only leaves.
            p.Words(nombre_unite, v => TextPresets.Number(Math.Max(0, v.positions.Count - 1))),
        ]),
        TypePouvoir.prout => n.As<PouvoirProut>(p => [LastsFor(p, v => v.duree), p.Row(degats_poisons, v => v.pv_sec, Points)]),
        _ => [],
    };

    private static InfoFruit[] CactusRows(Levels<ParamPouvoir> n, int size) => n.As<CactusPower>(p =>
    [
        p.Row(degats, v => v.degats_percants, Points),
        p.Words(degats_zone, v => GetZoneDegat(v.zone, force: size)),
        p.Row(perc_degat_tour, v => GetReducTourInt(v.degats_percants, v.pourcent_reduc_tour), TowerPoints),
    ]);

    private static InfoFruit LastsFor<T>(Levels<T> p, Func<T, int> inTenths) where T : class =>
        p.Row(duree_pouvoir, v => inTenths(v) / tenths, DurationToTenths);

    /// <param name="loss">The thousandths of its life that it loses every second.</param>
    private static InfoFruit LivesFor<T>(Levels<T> p, Func<T, int> loss) where T : class =>
        p.Row(duree_de_vie_pamplemousse, v => thousandths / loss(v), Duration);

    private static InfoFruit Etourdit(Levels<PouvoirPetitEclair> p) =>
        p.Row(etourdissement, v => v.duree_etourdissement / tenths, DurationToTenths);

    private static InfoFruit Summons(Levels<PouvoirInvocation> p) =>
        GetTransformation(invocation, p.Current.fruit_id, p.Current.niv, p.Next?.niv, invocation: true);

    private static InfoFruit OneMoreEvery(Levels<PouvoirInvocation> p) => p.Row(frequence_invocation, v => v.frequence / tenths, Waiting);
}
