/*
 * Decides when the bot casts its mushrooms. GestionTimerAI calls UpdateMushrooms in each frame,
 * which hands the plans made in the constructor to Think once the match is far enough along. Think
 * counts down a drawn wait while the mushroom is available, then casts it on a whim or when
 * IsUseful agrees, and otherwise draws another wait and asks again. IsUseful picks the test for
 * the mushroom, and the tests read fighters and nectar afresh at each call.
 */
using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Session;
using Pellomar.Game.Units;
using static Pellomar.Game.Fight.AI_brain;
using static Pellomar.Game.Fight.Helpers_Getters_Fruits;

namespace Pellomar.Game.Fight;

// When it casts its mushrooms.
public sealed partial class BotBrain
{
    /// <summary>One of the bot's mushrooms, and the time until the bot thinks about it.</summary>
    private sealed class MushroomPlan(SlotSpell mushroom)
    {
        public SlotSpell Mushroom { get; } = mushroom;
        public float WaitTime { get; set; }

        /// <summary>The bot has not thought about this mushroom since it became ready.</summary>
        public bool IsNew { get; set; } = true;
        /// <summary>
        /// Stays true after the cast until the mushroom has been unavailable and come back, so one
        /// period of readiness leads to one UseSpell call at most.
        /// </summary>
        public bool IsDecided { get; set; }
    }

    private readonly List<MushroomPlan> mushroomPlans = [];

    private void UpdateMushrooms()
    {
        var elapsed = MultiplayerEventsManager.TempEcoule;
        if (PartieController.Stop || ModelJoueur.is_tuto || (ShouldGoEasy && ParamsPartie.Arene <= 2)) return;
        // Both limits must be passed: with a DureeCacheChampi of 10 the first look comes at 10,
        // with 2 only after 4. Until then no wait counts down.
        if (elapsed <= 4 || elapsed < ParamsPartie.DureeCacheChampi) return;

        foreach (var plan in mushroomPlans) Think(plan);
    }

    private void Think(MushroomPlan plan)
    {
        if (plan.Mushroom.State != Abs_Pouvoir.State.Dispo)
        {
            plan.IsNew = true;
            return;
        }

        if (plan.IsNew)
        {
            plan.IsNew = false;
            plan.IsDecided = false;
            plan.WaitTime = GetThinkingTime(0.5f);
        }

        plan.WaitTime -= Time.Delta;
        if (plan.WaitTime > 0 || plan.IsDecided) return;

        // Sometimes it doesn't even look at the field.
        var isRandom = GameRandom.Between(0, 101) < player.intelligenceIA?.Choix4;
        // A whim skips IsUseful. Without intelligenceIA the comparison with null is false, so only
        // usefulness counts.
        plan.IsDecided = isRandom || IsUseful(plan.Mushroom.monPouvoir.num);
        if (!plan.IsDecided)
        {
            plan.WaitTime = GetThinkingTime(0.25f);
            return;
        }

        ThoughtLog?.Invoke(DescribeThought($"casts {plan.Mushroom.monPouvoir.nom}{(isRandom ? " on a whim" : "")}"));
        plan.Mushroom.UseSpell(GetThinkingTime(0.25f));
    }

    /// <summary>
    /// The bounds are not divided by ten as for card turns: a draw of 20 adds 2 seconds to a turn,
    /// but gives a wait of 10 with a share of 0.5.
    /// </summary>
    private float GetThinkingTime(float share) => share * GameRandom.Between(MinViva, MaxViva);

    /// <summary>
    /// A mushroom without an arm here throws at the first look that is not a whim.
    /// </summary>
    private bool IsUseful(int mushroom) => mushroom switch
    {
        ChampiNom.rage or ChampiNom.superhero => DetectStraightRage,
        ChampiNom.boostnectar => DetectBesoinNectar,
        ChampiNom.Toxique => DetectPuissanceMaladie,
        ChampiNom.Zeus => ZeusUtile,
        ChampiNom.eclair => CountJ1 > 2,
        ChampiNom.rallenti or ChampiNom.gelunit => CheckProximityUnits,
        ChampiNom.discount => MesStacks.HasPlusCherCarte(seat),
        ChampiNom.gelnectar => NectarJ1 < 3 || PartieController.GetGauge(!seat.Side).NectarBoost,
        ChampiNom.tornade => DetectInteretTornado,
        ChampiNom.cactusboule => Count(Enemies, unit => !unit.isaerien && !IsUp(unit)) > 2,
        ChampiNom.invincible => CheckProximityUnits && CountJ2 > 2,
        ChampiNom.docteur => DetectSoinUsefull,
        ChampiNom.OVNI => LeaderJ1 is { } leader && (leader.WhatAmI == type_Unite.Tank || leader.viesync > 800),
        ChampiNom.bombe => DetectBoombNeeded,
        ChampiNom.cerise => CountJ2 > 1,
        ChampiNom.infirmier => true,
        ChampiNom.poseurmine => UpperGroundLife > 1000,
        _ => throw new InvalidOperationException($"No bot knows when to cast mushroom {mushroom}: say so in {nameof(IsUseful)}."),
    };

    private bool DetectStraightRage => Sum(Friends, static unit => unit.DistanceParcourueX) > 16.8f;

    private bool DetectBesoinNectar => Nectar < 4 || (Nectar < 7 && !Friends.Exists(static unit => unit.DistanceParcourueX > 12.2f));

    private bool DetectPuissanceMaladie => Sum(Enemies, PoisonValue) > 6;

    private bool DetectInteretTornado => CountJ1 >= 2 && Sum(Enemies, LostDistance) > 40;

    private bool DetectSoinUsefull => Sum(Friends, LifeToRestore) > 1000;

    private bool DetectBoombNeeded =>
        CountJ1 > 5 || Enemies.Exists(static unit => unit is not Fruit_Cactus && !unit.isaerien && unit.DistanceParcourueX > 9.5f);

    /// <summary>An enemy is on its floor, or its own fighters are about to meet several on theirs.</summary>
    private bool CheckProximityUnits =>
        Enemies.Exists(unit => IsInPlay(unit) && IsUp(unit) && unit.DistanceParcourueX > 1.25f)
        || (CountJ1Bottom >= 2 && Friends.Exists(unit => IsInPlay(unit) && !IsUp(unit) && unit.DistanceParcourueX > 0.5f));

    private static bool IsInPlay(Abs_IA unit) => unit is not Fruit_Cactus && IsOnField(unit) && IsAlive(unit);

    /// <summary>
    /// The arms are tried in order, so an Ananas lowers the sum whatever its life. Three enemies
    /// above 1000 give 9 and pass the limit of 6; with an Ananas for one of them, 3 + 3 - 2 = 4
    /// does not.
    /// </summary>
    private static float PoisonValue(Abs_IA unit) => unit switch
    {
        Fruit_Cactus => 0,
        { NumFruit: FruitNom.Ananas } => -2,
        { viesync: > 1000 } => 3,
        { viesync: < 100 } => 2,
        _ => 1,
    };

    /// <summary>
    /// The floor adds to the distance: two movable enemies at 7 on the upper floor give 21 each,
    /// and 42 passes the limit of 40. On the lower floor they give only 18.
    /// </summary>
    private float LostDistance(Abs_IA unit) =>
        unit is Fruit_Cactus || unit.IsTower || unit.CantBeMoved ? 0 : unit.DistanceParcourueX + (IsUp(unit) ? 14 : 2);

    private float LifeToRestore(Abs_IA unit)
    {
        if (unit is Fruit_Cactus || unit.CantBeHealed || unit.IsTower) return 0;

        // Life missing on the lower floor weighs half as much again: 400 counts as 600.
        return (int)((unit.monFruit.Vie_Initiale_fruit - unit.viesync) * (IsUp(unit) ? 1 : 1.5f));
    }

    /// <summary>The enemy who has come furthest, the upper floor before the lower one.</summary>
    private Abs_IA? LeaderJ1
    {
        get
        {
            Abs_IA? leader = null;
            foreach (var unit in Enemies)
            {
                if (unit.IsTower || unit is Fruit_Cactus || !IsAlive(unit)) continue;
                // The tuple compares floors first, and true ranks above false: an enemy at 2 on
                // the upper floor beats one at 13 on the lower. On a tie the earlier in the list
                // stays.
                if (leader is null || (IsUp(unit), unit.DistanceParcourueX).CompareTo((IsUp(leader), leader.DistanceParcourueX)) > 0) leader = unit;
            }

            return leader;
        }
    }

    private float UpperGroundLife
    {
        get
        {
            bool IsTarget(Abs_IA unit) => IsInPlay(unit) && !unit.isaerien && IsUp(unit);
            // Three targets of 300 give 900 * 4 = 3600 and pass the limit of 1000 for poseurmine;
            // two of 450 stay at 900 and do not.
            return Sum(Enemies, unit => IsTarget(unit) ? unit.viesync : 0) * (Count(Enemies, IsTarget) >= 3 ? 4 : 1);
        }
    }

    private static float Sum(List<Abs_IA> units, Func<Abs_IA, float> value)
    {
        var sum = 0f;
        foreach (var unit in units) sum += value(unit);
        return sum;
    }
}
