/*
 * Turns a power into the rows that describe it. LignesDeCarte serves mushrooms, where the power
 * fills the card; PouvoirDeFruit serves fighters and splits the power between a tooltip, from
 * Infobulle, and rows beside it, from ACote. Both draw on Effets, the shared table of what each
 * power does. The tables switch on the type at the current level, then use Comme to reach the
 * matching class, so a type and its class must be kept in step. A type missing from Effets gives
 * no effect rows and raises no error.
 */
using Pellomar.Game.Params;
using static Pellomar.Game.Home.Deck.Mesure;
using static Pellomar.Game.Home.Deck.TypeInfo;

using TypePouvoir = Pellomar.Game.Params.ParamPouvoir.TypePouvoir;

namespace Pellomar.Game.Home.Deck;

// A power is the whole of a mushroom's card; on a fighter's it is one row with a tooltip, and at times a few more beside it.
public static partial class HelperInfosFruits
{
    /// <summary>
    /// Divisors for values stored in tenths and thousandths. They are floats so that integer fields
    /// keep their fraction: 45 tenths become 4.5, where integer division would give 4. Fields
    /// already in seconds, such as recharge_sec, are not divided.
    /// </summary>
    private const float dixiemes = 10, millieme = 1000;
    /// <summary>
    /// Sizes handed to GetZoneDegat as its force argument, one for each kind of cactus.
    /// </summary>
    private const int petiteZone = 1, zoneMoyenne = 2, grandeZone = 3;

    /// <summary>
    /// Rage and slowing get their duration here because Effets leaves it out for them; poison has
    /// it there already and needs no case of its own. A rage card thus has three rows: duration,
    /// speed and frequency. The summoning case is a range, so it depends on the order of the enum:
    /// a new summoning type must be declared between its two bounds to be caught.
    /// </summary>
    private static InfoFruit[] LignesDeCarte(Niveaux<ParamPouvoir> n) => n.Actuel.type switch
    {
        TypePouvoir.rage => n.Comme<PouvoirRage>(p => [Dure(p, v => v.duree), .. Effets(n)]),
        TypePouvoir.ralentissement => n.Comme<PouvoirRalentissement>(p => [Dure(p, v => v.duree), .. Effets(n)]),
        TypePouvoir.nectar => n.Comme<PouvoirNectar>(p =>
        [
            Dure(p, v => v.duree),
            p.Ligne(bonus_nectar, v => PercEvolution(ParamNectar.normal, v.normal_vitesse / 100f), BoostNectar),
        ]),
        TypePouvoir.petit_eclair => n.Comme<PouvoirPetitEclair>(p => [p.Ligne(degats, v => v.degats_percants, Points), Etourdit(p)]),
        >= TypePouvoir.invocation_cerises_volantes and <= TypePouvoir.invocation_2_cassis =>
            n.Comme<PouvoirInvocation>(p => [Invoque(p), p.Ligne(duree_pouvoir, v => v.duree / dixiemes, Duree), UnDePlus(p)]),
        _ => Effets(n),
    };

    /// <summary>
    /// Ninjas and summoners return early with plain rows. For the others the tooltip decides: if
    /// there is one, the power gets a row with its name, otherwise only the rows of ACote remain.
    /// Discount has neither, so it adds nothing to the card.
    /// </summary>
    private static InfoFruit[] PouvoirDeFruit(Niveaux<ModelFruit> unite, Niveaux<ParamPouvoir> n)
    {
        // Built from the fighter rather than the power, since the damage to towers needs both the
        // fighter's hit and the power's percentage. The row is dropped if the power at the
        // friendly level is not a ninja's, as DegatsDuNinja would give 0 there.
        if (n.Actuel is PouvoirNinja)
            return n.Amical is PouvoirNinja ? [unite.Ligne(perc_degat_tour, DegatsDuNinja, PointsAuxTours)] : [];
        if (n.Actuel is PouvoirInvocation) return n.Comme<PouvoirInvocation>(p => [Invoque(p), UnDePlus(p)]);

        var bulle = Infobulle(n);
        if (bulle.Length == 0) return ACote(n);

        // The life span comes first and concerns the vortex alone. This line runs for any power
        // with a tooltip, so it counts on Comme giving no rows for another class.
        return
        [
            .. n.Comme<PouvoirVortex>(p => [TientDebout(p, v => v.perte_vie)]),
            n.Mots(pouvoir, p => p.nom) with { SousInfos = bulle },
            .. ACote(n),
        ];

        // Run on the fighter's levels, where the power may be of another class or null; the
        // pattern turns both into 0.
        static float DegatsDuNinja(ModelFruit m) =>
            m.pouvoir is PouvoirNinja ninja ? GetReducTourInt(m.attaque_degat, ninja.pourcent_reduc_tour) : 0;
    }

    /// <summary>
    /// An empty result tells PouvoirDeFruit to leave out the named row. The default case appends
    /// title and description, so a power without effects, such as hypnosis, still has a tooltip of
    /// two rows. The monster borrows only the inner rows of a transformation, not the row that
    /// holds them.
    /// </summary>
    private static InfoFruit[] Infobulle(Niveaux<ParamPouvoir> n) => n.Actuel.type switch
    {
        TypePouvoir.nectar or TypePouvoir.petit_eclair or TypePouvoir.discount => [],
        TypePouvoir.terrain_mine => Effets(n),
        TypePouvoir.monstre => n.Comme<PouvoirMonstre>(p =>
            GetTransformation(transformation, FruitNom.PasMignon, p.Actuel.niveau, p.Suivant?.niveau).SousInfos!),
        _ => [.. Effets(n), InfoFruit.Fixe(titre, n.Actuel.nom), InfoFruit.Fixe(texte, n.Actuel.description)],
    };

    /// <summary>What of a fighter's power stands among the fighter's own rows.</summary>
    private static InfoFruit[] ACote(Niveaux<ParamPouvoir> n) => n.Actuel.type switch
    {
        TypePouvoir.nectar => n.Comme<PouvoirNectar>(p =>
        [
            TientDebout(p, v => v.perte_vie),
            p.Ligne(production_nectar, v => v.frequence_production / dixiemes, AttenteAuDixieme),
        ]),
        TypePouvoir.foudre => n.Comme<PouvoirFoudre>(p => [p.Ligne(frequence_pouvoir, v => v.recharge / dixiemes, Attente)]),
        TypePouvoir.petit_eclair => n.Comme<PouvoirPetitEclair>(p => [Etourdit(p)]),
        TypePouvoir.hypnose => n.Comme<PouvoirHypnose>(p => [p.Ligne(frequence_pouvoir, v => v.recharge_sec, Attente)]),
        TypePouvoir.mangeur_de_fruit =>
            n.Comme<PouvoirMangeurDeFruit>(p => [p.Ligne(frequence_pouvoir, v => v.recharge / dixiemes, Attente)]),
        _ => [],
    };

    /// <summary>What a power does, whoever has it.</summary>
    private static InfoFruit[] Effets(Niveaux<ParamPouvoir> n) => n.Actuel.type switch
    {
        TypePouvoir.rage => n.Comme<PouvoirRage>(p =>
        [
            p.Ligne(rage_vitesse, v => v.pourcentage_vitesse, Allure),
            p.Ligne(rage_frequence, v => v.pourcentage_frequence, Allure),
        ]),
        TypePouvoir.poison => n.Comme<PouvoirPoison>(p =>
        [
            Dure(p, v => v.duree),
            p.Ligne(degats_poisons, v => v.pv_sec, Points),
            p.Ligne(bonus_degat, v => v.pv_pourcif, Bonus),
        ]),
        TypePouvoir.foudre => n.Comme<PouvoirFoudre>(p =>
        [
            p.Ligne(degats, v => v.pv, Points),
            p.Ligne(foudre_unite_touche, v => v.quant_unite, Points),
        ]),
        TypePouvoir.ralentissement => n.Comme<PouvoirRalentissement>(p =>
        [
            p.Ligne(ralentissement_vitesse, v => v.pourcentage_vitesse, Allure),
            p.Ligne(ralentissement_frequence, v => v.pourcentage_frequence, Allure),
        ]),
        TypePouvoir.gel => n.Comme<PouvoirGel>(p => [Dure(p, v => v.duree_etourdissement)]),
        TypePouvoir.gel_nectar => n.Comme<PouvoirGelNectar>(p => [Dure(p, v => v.duree)]),
        TypePouvoir.tornade => n.Comme<PouvoirTornade>(p =>
        [
            p.Ligne(etourdissement, v => v.duree_etourdissement_sec, Duree),
            p.Ligne(degats, v => v.degats, Points),
        ]),
        TypePouvoir.buche => n.Comme<PouvoirBuche>(p =>
        [
            p.Ligne(degats, v => v.degats_percants, Points),
            p.Ligne(perc_degat_tour, v => GetReducTourInt(v.degats_percants, v.pourcent_reduc_tour), PointsAuxTours),
        ]),
        TypePouvoir.invincible => n.Comme<PouvoirInvincible>(p => [Dure(p, v => v.duree_invincibilite)]),
        TypePouvoir.soin => n.Comme<PouvoirSoin>(p => [p.Ligne(soin, v => v.pv, Points)]),
        TypePouvoir.superhero => n.Comme<PouvoirSuperHero>(p =>
        [
            p.Ligne(duree_pouvoir, v => v.duree / dixiemes, Duree),
            p.Ligne(bonus_degat, v => v.degat, Bonus),
            p.Ligne(redution_degats, v => v.degat_subi, Reduction),
        ]),
        TypePouvoir.derniere_chance => n.Comme<PouvoirDerniereChance>(p =>
        [
            p.Ligne(degats, v => v.degats_percants, Points),
            p.Mots(degats_zone, v => GetZoneDegat(v.zone)),
        ]),
        TypePouvoir.cactus_boule => Cactus(n, zoneMoyenne),
        TypePouvoir.cactus_piquants => Cactus(n, grandeZone),
        TypePouvoir.cactus_bombe => Cactus(n, petiteZone),
        TypePouvoir.terrain_mine => n.Comme<PouvoirTerrainMine>(p =>
        [
            GetTransformation(invocation, FruitNom.Mine, p.Actuel.niveau, p.Suivant?.niveau),
            // A mine for each position but the last, where the miner only leaves.
            p.Mots(nombre_unite, v => Typo.Nombre(Math.Max(0, v.positions.Count - 1))),
        ]),
        TypePouvoir.prout => n.Comme<PouvoirProut>(p => [Dure(p, v => v.duree), p.Ligne(degats_poisons, v => v.pv_sec, Points)]),
        _ => [],
    };

    /// <summary>
    /// The three cactus types share one class and one set of rows; they differ only in the size
    /// passed beside the zone. The damage to towers is worked out from the same piercing damage as
    /// the first row.
    /// </summary>
    private static InfoFruit[] Cactus(Niveaux<ParamPouvoir> n, int taille) => n.Comme<PouvoirDeCactus>(p =>
    [
        p.Ligne(degats, v => v.degats_percants, Points),
        p.Mots(degats_zone, v => GetZoneDegat(v.zone, force: taille)),
        p.Ligne(perc_degat_tour, v => GetReducTourInt(v.degats_percants, v.pourcent_reduc_tour), PointsAuxTours),
    ]);

    /// <summary>
    /// The duration has a different field name from class to class, hence the selector. It must
    /// return tenths of a second: 45 is shown as 4.5.
    /// </summary>
    private static InfoFruit Dure<T>(Niveaux<T> p, Func<T, int> enDixiemes) where T : class =>
        p.Ligne(duree_pouvoir, v => enDixiemes(v) / dixiemes, DureeAuDixieme);

    /// <param name="perte">The thousandths of its life that it loses every second.</param>
    private static InfoFruit TientDebout<T>(Niveaux<T> p, Func<T, int> perte) where T : class =>
        p.Ligne(duree_de_vie_pamplemousse, v => millieme / perte(v), Duree);

    /// <summary>
    /// Used for the mushroom's card and for the fighter's own rows, so both convert the stun from
    /// tenths in the same way: 25 becomes 2.5.
    /// </summary>
    private static InfoFruit Etourdit(Niveaux<PouvoirPetitEclair> p) =>
        p.Ligne(etourdissement, v => v.duree_etourdissement / dixiemes, DureeAuDixieme);

    /// <summary>
    /// The flag makes GetInfosFruit leave out the summoned fighter's arrival and power rows.
    /// Without it, a summoned fighter that summons in turn would nest tooltips within tooltips.
    /// </summary>
    private static InfoFruit Invoque(Niveaux<PouvoirInvocation> p) =>
        GetTransformation(invocation, p.Actuel.fruit_id, p.Actuel.niv, p.Suivant?.niv, invocation: true);

    /// <summary>
    /// The wait between two summonings, stored in tenths of a second.
    /// </summary>
    private static InfoFruit UnDePlus(Niveaux<PouvoirInvocation> p) => p.Ligne(frequence_invocation, v => v.frequence / dixiemes, Attente);
}
