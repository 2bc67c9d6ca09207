/*
 * Checks the rules of the fight on a running match: when a strike does harm, whom a fighter aims
 * at, how long effects last and what becomes of walls and pooled fighters. Fighters are dropped
 * for either side, time is moved on by hand, and the outcome is read from the units or from the
 * static lists UnitsJ1 for the own side and UnitsJ2 for the opponent. Places given to Drop count
 * from the end of the side that the fighter belongs to.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Params;
using Pellomar.Game.Units;

namespace Pellomar.Tests.Game.Rules;

public sealed class CombatTests : InMatch
{
    [Fact]
    public void Harm_is_done_at_the_moment_of_the_strike_and_never_without_it()
    {
        var animations = Fruits.Kinds.Select(kind => kind.Clips).Append(Tower.Clips).Cast<Dictionary<string, Clip>>().ToList();
        var strikes = animations.ConvertAll(clips => clips[AnimationStates.Strike]);
        try
        {
            // The replacement clip lasts 0.4 seconds and names no moment at which the strike
            // lands, so a fighter that still did harm would be doing it by some other way than its
            // animation.
            foreach (var clips in animations) clips[AnimationStates.Strike] = new(AnimationStates.Strike, 0.4f) { Then = AnimationStates.Idle };
            using var match = StartMatch();
            foreach (var fruit in new[] { 1, 2, 3, 5, 8, 11, 12, 13, 18, 23, 24, 29, 30, 44, 51, 58, 59, 68 })
            {
                Drop(fruit);
                Drop(fruit, mine: false);
            }

            match.Advance(30);
            var all = ControllerCombat.UnitsJ1.Concat(ControllerCombat.UnitsJ2).ToList();
            // Without this check the test would also pass if the two sides had not met within the
            // 30 seconds.
            Assert.Contains(all, unit => unit.Actual_State == Abs_IA.State.Fighting);
            Assert.All(all, unit => Assert.Equal(unit.monFruit.Vie_Initiale_fruit, unit.viesync));
        }
        finally
        {
            // The clip dictionaries belong to the kinds and outlive the match, so the old strikes
            // go back even when an assertion fails.
            for (var i = 0; i < animations.Count; i++) animations[i][AnimationStates.Strike] = strikes[i];
        }
    }

    [Fact]
    public void A_strike_fits_into_half_the_time_between_two_of_them()
    {
        LogIn();
        var strikers = Fruits.Kinds.Where(kind => ModelsFruits.GetFruitByNumAndLvl(kind.Num, 1).attaque_degat != 0);
        // Kinds whose card does no damage are left out; the number of a kind that fails is given
        // as the message.
        Assert.All(
            strikers,
            kind => Assert.True(kind.StrikeDuration < ModelsFruits.GetFruitByNumAndLvl(kind.Num, 1).attaque_fequence / 2, $"{kind.Num}"));
    }

    [Fact]
    public void A_fighter_taken_from_the_pool_remembers_nothing_of_its_last_life()
    {
        using var match = StartMatch();
        var pear = Drop(FruitNom.Poire);
        match.Advance(1);
        pear.PoisonneMoi(100, 1);
        pear.FreezeMe(100);
        pear.ParalizeMe(100, lightning: false);
        pear.SuperHeroteMe(100);
        pear.RecoitCrapaud(1);
        pear.Hit(100);
        pear.Die();
        match.Advance(3);

        var again = Drop(FruitNom.Poire);
        match.Advance(2);
        // The check for the same object proves that the pool was used; with a new object the
        // checks below would say nothing. The effects were given 100 seconds, so one that is not
        // reset would still be running here.
        Assert.Same(pear, again);
        Assert.True(again is
        {
            isFullLife: true, Poisonned: false, Frozen: false, Paralyzed: false, SuperHeroed: false, isCrapauted: false, Cible: null
        });
        Assert.Equal(again.SizeFruit, again.Owner.Scale.Y, 3);
        Assert.Equal(Abs_IA.State.Walking, again.Actual_State);
    }

    [Fact]
    public void An_arrow_that_meets_two_enemies_at_once_strikes_one()
    {
        using var match = StartMatch();
        var banana = Drop(FruitNom.Bannane, x: 4);
        Abs_IA[] pears = [Drop(FruitNom.Poire, mine: false, x: 7), Drop(FruitNom.Poire, mine: false, x: 7)];
        int LostLife() => pears.Sum(pear => pear.monFruit.Vie_Initiale_fruit - pear.viesync);

        match.Stage.WaitFor(() => LostLife() > 0, atMost: 5);
        // The extra 0.3 seconds give a second hit the time to show; the loss must then still be
        // one blow of the banana, not two.
        match.Advance(0.3f);
        Assert.Equal(banana.Puissance, LostLife());
    }

    [Theory]
    [InlineData(FruitNom.Carotte, FruitNom.Poire)]
    [InlineData(FruitNom.Manguesol, FruitNom.Poire)]
    [InlineData(FruitNom.Melongolfiere, FruitNom.Poire)]
    [InlineData(FruitNom.Dragonruit, FruitNom.MamieKiwivolante)]
    public void An_explosion_hurts_all_around_its_target_alike(int shooter, int victim)
    {
        using var match = StartMatch();
        var damage = Drop(shooter, x: 4).Puissance;
        // The victims stand at three different places, so damage that faded with the distance from
        // the target would give unequal losses.
        Abs_IA[] pears = [.. new[] { 5.5f, 5.2f, 4.9f }.Select(x => Drop(victim, mine: false, x))];

        match.Stage.WaitFor(() => pears.Any(pear => !pear.isFullLife), atMost: 10);
        match.Advance(0.1f);
        Assert.All(pears, pear => Assert.Equal(damage, pear.monFruit.Vie_Initiale_fruit - pear.viesync));
    }

    [Fact]
    public void A_tower_cannot_be_hurt_while_it_rolls_in()
    {
        using var match = StartMatch();
        var tower = ControllerCombat.UnitsJ2[0];
        // The blow comes right after the start and leaves no trace; the same blow six seconds
        // later takes its full 100.
        tower.Hit(100);
        Assert.True(tower.isFullLife);

        Drop(FruitNom.PamplemousseShadock);
        match.Advance(6);
        tower.Hit(100);
        Assert.Equal(100, tower.monFruit.Vie_Initiale_fruit - tower.viesync);
    }

    [Fact]
    public void Poison_and_heroism_keep_the_longer_time_other_effects_take_the_new_one()
    {
        using var match = StartMatch();
        var pear = Drop(FruitNom.Poire);
        match.Advance(1);
        // The second round is shorter than the first. One second later an effect that keeps the
        // longer time still has about 4 seconds to run, while one that took over the 0.5 has
        // ended.
        foreach (var duration in new[] { 5, 0.5f })
        {
            pear.PoisonneMoi(duration, 1);
            pear.SuperHeroteMe(duration);
            pear.RallMe(duration, 0.5f, 0.5f);
            pear.FreezeMe(duration);
            pear.ParalizeMe(duration, lightning: false);
        }

        match.Advance(1);
        Assert.True(pear is { Poisonned: true, SuperHeroed: true, Rall: false, Frozen: false, Paralyzed: false });

        PartieController.ReineMorte = true;
        pear.ParalizeMe(5, lightning: false);
        Assert.False(pear.Paralyzed);
    }

    [Fact]
    public void An_archer_leaves_a_tower_for_a_fighter_but_no_fighter_for_a_nearer_one()
    {
        using var match = StartMatch();
        var archer = MakeTough(Drop(FruitNom.Bannane, x: 7));
        match.Stage.WaitFor(() => archer.Cible is { IsTower: true }, atMost: 20);

        // The place is worked out from the archer's position as seen from the other end, less 3,
        // which puts the enemy 3 in front of it. The next one comes in at 1, nearer than the
        // first.
        var first = MakeTough(Drop(FruitNom.Grombsteque, mine: false, x: archer.GetDistanceXInverse - 3));
        match.Advance(1.2f);
        Assert.Same(first, archer.Cible);

        Drop(FruitNom.Grombsteque, mine: false, x: archer.GetDistanceXInverse - 1);
        match.Advance(1.2f);
        Assert.Same(first, archer.Cible);

        static Abs_IA MakeTough(Abs_IA unit)
        {
            // Current and initial life are raised together, so that the long fight ends neither
            // the archer nor its target.
            unit.monFruit.vie = unit.monFruit.Vie_Initiale_fruit = 100_000;
            return unit;
        }
    }

    [Fact]
    public void What_heals_a_toad_only_makes_it_a_fighter_sooner()
    {
        using var match = StartMatch();
        var pear = Drop(FruitNom.Poire);
        match.Advance(1);
        pear.Hit(200);
        pear.RecoitCrapaud(1);
        var (life, toad) = (pear.viesync, pear.getPourcentCrapaud);

        // A negative blow is a heal. While the pear is a toad it lowers the toad percentage and
        // leaves the life as it was.
        pear.Hit(-50);
        Assert.Equal(life, pear.viesync);
        Assert.True(pear.getPourcentCrapaud < toad);
    }

    [Fact]
    public void A_cherry_struck_while_it_takes_aim_still_turns_into_the_super_cherry()
    {
        using var match = StartMatch();
        var (cherry, other) = (Drop(FruitNom.Supercerise), Drop(FruitNom.Poire, mine: false, x: 8));
        match.Advance(2);
        cherry.Hit(10, IDFrom: FruitNom.Poire);
        match.Advance(0.2f);
        // Losing the target and aiming anew falls between the blow and the change that it sets
        // off; the change must outlive both.
        cherry.PerteDeLaCible();
        cherry.AimAt(other);
        match.Advance(2);

        Assert.Contains(ControllerCombat.UnitsJ1, unit => unit.NumFruit == FruitNom.Superceriseinvo);
    }

    [Fact]
    public void A_wall_is_in_the_way_until_it_is_broken_down()
    {
        using var match = StartMatch();
        ControllerCombat.InstanciationWall(false, 0.1f, fromspell: true, 1, 300, 0, 0, Floor.up);
        var wall = ControllerCombat.UnitsJ2[^1];
        var pear = Drop(FruitNom.Poire, x: 5);
        match.Advance(3);
        Assert.Same(wall, pear.Cible);

        match.Advance(15);
        Assert.DoesNotContain(wall, ControllerCombat.UnitsJ2);
        // The pear started at 5 and was held up by the wall, so a place beyond 7 shows that it
        // walks on once the wall is gone.
        Assert.True(pear.DistanceParcourueX > 7);
    }

    [Fact]
    public void A_wall_that_changes_sides_stays_where_it_is()
    {
        using var match = StartMatch();
        ControllerCombat.InstanciationWall(true, 0.1f, fromspell: false, 1, 500, 4, 0, Floor.up);
        var wall = ControllerCombat.UnitsJ1[^1];
        match.Advance(1);
        var place = wall.Owner.WorldPosition;
        wall.Hit(200);
        wall.Spelled(SpellUtils.Sort.Hypnose, 0, 1);
        // A fresh wall resists the spell; the same spell works after the flag is cleared.
        Assert.Contains(wall, ControllerCombat.UnitsJ1);

        wall.CantBeTargettedByHypnose = false;
        wall.Spelled(SpellUtils.Sort.Hypnose, 0, 1);

        Assert.DoesNotContain(wall, ControllerCombat.UnitsJ1);
        var other = Assert.IsType<AI_Wall>(ControllerCombat.UnitsJ2[^1]);
        // The wall on the other side is looked up as the last unit there. It must take over the
        // place and the life that was left: 500 less 200 gives 300.
        Assert.Equal((place, 300), (other.Owner.WorldPosition, other.viesync));
    }
}
