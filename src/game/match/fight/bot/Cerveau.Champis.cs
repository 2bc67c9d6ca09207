/*
 * Decides when the bot casts its mushrooms. AvancerChampis hands every Envie to Penser, which
 * waits out a random delay, then asks EstUtile whether the field calls for that mushroom, and
 * casts it or waits again. The helpers below turn the field into numbers that EstUtile compares
 * with fixed limits. In these names J1 is the enemy and J2 the bot's own side.
 */
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Match.Units;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using static Pellomar.Game.Match.Fight.AI_brain;
using static Pellomar.Game.Match.Fight.Helpers_Getters_Fruits;

namespace Pellomar.Game.Match.Fight;

// When it casts its mushrooms.
public sealed partial class Cerveau
{
    /// <summary>One of its mushrooms, and its patience with it.</summary>
    private sealed class Envie(SlotSpell champi)
    {
        public SlotSpell Champi { get; } = champi;
        public float Attente { get; set; }

        /// <summary>The bot has not thought about this mushroom since it became ready.</summary>
        public bool Neuve { get; set; } = true;
        /// <summary>
        /// Once set, it blocks a second cast until the mushroom has left Dispo and become ready
        /// again.
        /// </summary>
        public bool Decidee { get; set; }
    }

    private readonly List<Envie> envies = [];

    private void AvancerChampis()
    {
        var ecoule = MultiplayerEventsManager.TempEcoule;
        if (PartieController.Stop || ModelJoueur.is_tuto || (Menage && ParamsPartie.Arene <= 2)) return;
        // Both limits must be passed, so the later one counts: with a DureeCacheChampi of 10 the
        // bot starts at 10, with 2 just after 4.
        if (ecoule <= 4 || ecoule < ParamsPartie.DureeCacheChampi) return;

        foreach (var envie in envies) Penser(envie);
    }

    private void Penser(Envie envie)
    {
        if (envie.Champi.Etat != Abs_Pouvoir.State.Dispo)
        {
            envie.Neuve = true;
            return;
        }

        if (envie.Neuve)
        {
            // The flags are reset only on the first pass after the mushroom becomes ready; doing
            // it on each pass would restart the delay and nothing would be cast.
            envie.Neuve = false;
            envie.Decidee = false;
            envie.Attente = Reflexion(0.5f);
        }

        envie.Attente -= Time.Delta;
        if (envie.Attente > 0 || envie.Decidee) return;

        // Sometimes it doesn't even look at the field.
        var hasard = GameRandom.Between(0, 101) < joueur.intelligenceIA?.Choix4;
        // Without an intelligenceIA the comparison with null is false, so there is no whim and
        // EstUtile alone decides.
        envie.Decidee = hasard || EstUtile(envie.Champi.monPouvoir.num);
        if (!envie.Decidee)
        {
            // A refusal is not final: the field is looked at again after a shorter delay.
            envie.Attente = Reflexion(0.25f);
            return;
        }

        Journal?.Invoke(Pensee($"casts {envie.Champi.monPouvoir.nom}{(hasard ? " on a whim" : "")}"));
        envie.Champi.UseSpell(Reflexion(0.25f));
    }

    /// <summary>
    /// With MinViva 2 and MaxViva 4, a part of 0.5 gives 1 to 2 and a part of 0.25 gives 0.5 to 1.
    /// </summary>
    private float Reflexion(float part) => part * GameRandom.Between(MinViva, MaxViva);

    /// <summary>
    /// A mushroom that is not listed counts as useless, so only a whim can cast it.
    /// </summary>
    private bool EstUtile(int champi) => champi switch
    {
        ChampiNom.rage or ChampiNom.superhero => DetectStraightRage,
        ChampiNom.boostnectar => DetectBesoinNectar,
        ChampiNom.Toxique => DetectPuissanceMaladie,
        ChampiNom.Zeus => ZeusUtile,
        ChampiNom.eclair => CountJ1 > 2,
        ChampiNom.rallenti or ChampiNom.gelunit => CheckProximityUnits,
        ChampiNom.discount => MesStacks.HasPlusCherCarte(siege),
        ChampiNom.gelnectar => NectarJ1 < 3 || PartieController.Jauge(!siege.Cote).NectarBoost,
        ChampiNom.tornade => DetectInteretTornado,
        ChampiNom.cactusboule => Compter(UnitsJ1, ia => !ia.isaerien && !EnHaut(ia)) > 2,
        ChampiNom.invincible => CheckProximityUnits && CountJ2 > 2,
        ChampiNom.docteur => DetectSoinUsefull,
        ChampiNom.OVNI => EnTeteJ1 is { } chef && (chef.WhatAmI == type_Unite.Tank || chef.viesync > 800),
        ChampiNom.bombe => DetectBoombNeeded,
        ChampiNom.cerise => CountJ2 > 1,
        ChampiNom.infirmier => true,
        ChampiNom.poseurmine => VieAuSolEnHaut > 1000,
        _ => false,
    };

    /// <summary>
    /// The distances are added up: two fighters at 9 make 18 and pass, one alone at 14 does not.
    /// </summary>
    private bool DetectStraightRage => Somme(UnitsJ2, static ia => ia.DistanceParcourueX) > 16.8f;

    /// <summary>
    /// Below 4 nectar it is needed in any case, from 4 to under 7 only while no own unit is past
    /// 12.2, and from 7 on not at all.
    /// </summary>
    private bool DetectBesoinNectar => Nectar < 4 || (Nectar < 7 && !UnitsJ2.Exists(static ia => ia.DistanceParcourueX > 12.2f));

    private bool DetectPuissanceMaladie => Somme(UnitsJ1, InteretDuPoison) > 6;

    private bool DetectInteretTornado => CountJ1 >= 2 && Somme(UnitsJ1, CheminPerdu) > 40;

    private bool DetectSoinUsefull => Somme(UnitsJ2, VieARendre) > 1000;

    private bool DetectBoombNeeded =>
        CountJ1 > 5 || UnitsJ1.Exists(static ia => ia is not Fruit_Cactus && !ia.isaerien && ia.DistanceParcourueX > 9.5f);

    /// <summary>An enemy is on its floor, or its own fighters are about to meet several on theirs.</summary>
    private bool CheckProximityUnits =>
        UnitsJ1.Exists(ia => AuCombat(ia) && EnHaut(ia) && ia.DistanceParcourueX > 1.25f)
        || (CountJ1Bottom >= 2 && UnitsJ2.Exists(ia => AuCombat(ia) && !EnHaut(ia) && ia.DistanceParcourueX > 0.5f));

    private static bool AuCombat(Abs_IA ia) => ia is not Fruit_Cactus && SurLeTerrain(ia) && Vit(ia);

    /// <summary>
    /// The order matters: Ananas counts against the poison whatever its life. Enemies with 1500,
    /// 600 and 50 life give 3 + 1 + 2 = 6, which is not yet above the limit of 6.
    /// </summary>
    private static float InteretDuPoison(Abs_IA ia) => ia switch
    {
        Fruit_Cactus => 0,
        { NumFruit: FruitNom.Ananas } => -2,
        { viesync: > 1000 } => 3,
        { viesync: < 100 } => 2,
        _ => 1,
    };

    /// <summary>
    /// The upper floor adds 14 for the lane already behind it. Two enemies up there at 8 and 5 give
    /// 22 + 19 = 41, just over the 40 that a tornado asks for.
    /// </summary>
    private float CheminPerdu(Abs_IA ia) =>
        ia is Fruit_Cactus || ia.IsTower || ia.CantBeMoved ? 0 : ia.DistanceParcourueX + (EnHaut(ia) ? 14 : 2);

    /// <summary>
    /// Lost life weighs half as much again on the lower floor: 500 lost there counts 750, and 300
    /// lost above brings the sum to 1050, past the limit of 1000.
    /// </summary>
    private float VieARendre(Abs_IA ia)
    {
        if (ia is Fruit_Cactus || ia.CantBeHealed || ia.IsTower) return 0;

        return (int)((ia.monFruit.Vie_Initiale_fruit - ia.viesync) * (EnHaut(ia) ? 1 : 1.5f));
    }

    /// <summary>The enemy who has come furthest, the upper floor before the lower one.</summary>
    private Abs_IA? EnTeteJ1
    {
        get
        {
            Abs_IA? chef = null;
            foreach (var ia in UnitsJ1)
            {
                if (ia.IsTower || ia is Fruit_Cactus || !Vit(ia)) continue;
                // Tuples compare the floor first and false sorts before true, so an enemy at 2
                // above beats one at 12 below. On a tie the earlier one stays.
                if (chef is null || (EnHaut(ia), ia.DistanceParcourueX).CompareTo((EnHaut(chef), chef.DistanceParcourueX)) > 0) chef = ia;
            }

            return chef;
        }
    }

    private float VieAuSolEnHaut
    {
        get
        {
            bool Vise(Abs_IA ia) => AuCombat(ia) && !ia.isaerien && EnHaut(ia);
            // From three targets on the sum is quadrupled: three with 100 life give 1200 and pass
            // the limit of 1000, two with 400 give 800 and do not.
            return Somme(UnitsJ1, ia => Vise(ia) ? ia.viesync : 0) * (Compter(UnitsJ1, Vise) >= 3 ? 4 : 1);
        }
    }

    private static float Somme(List<Abs_IA> units, Func<Abs_IA, float> valeur)
    {
        var somme = 0f;
        foreach (var ia in units) somme += valeur(ia);
        return somme;
    }
}
