/*
 * Starts a second movement while a first is under way, such as a push during a step back or a
 * death during a change of floor, and checks the place that results. Acts are called directly on
 * the unit and Advance moves on by fractions of a second, so the order and the gaps between calls
 * are what is tested. DistanceParcourueX counts from the unit's own end, while Spawn takes places
 * from the left. All but the last test remove the towers first.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Session;

namespace Pellomar.Tests.Game.Rules;

/// <summary>Where a fighter stands when two things move it at once.</summary>
public sealed class PlacesTests : OnField
{
    [Theory]
    [InlineData(FruitNom.Raisinstrois)]
    [InlineData(FruitNom.Pechedeltaplane)]
    [InlineData(FruitNom.PruneNinjasol)]
    public void A_fighter_that_leaps_or_steps_back_while_changing_floor_comes_out_at_the_beginning_of_the_other(int fruit)
    {
        using var match = StartWithoutTowers();
        var unit = Spawn(fruit, mine: true, x: 11, Floor.bottom);
        var enemy = SpawnDummy(OnGround, mine: false, x: 13, Floor.bottom);
        match.Advance(0.3f);
        // Leap and change of floor begin in the same frame, and the strike follows 0.2 seconds
        // later, while the change is still running. A movement that kept its old goal would bring
        // the unit out near 11 instead of near 0.
        unit.DoCallFunction(FighterAct.Leap, 0, 0, 0, 0);
        unit.DoCallFunction(FighterAct.ChangeFloor, 0, 0, 0, 0);
        match.Advance(0.2f);
        unit.AimAt(enemy);
        unit.HitEnnemy();
        match.Advance(0.6f);

        Assert.Equal(Floor.up, unit.FloorFruit);
        Assert.InRange(unit.DistanceParcourueX, 0, 1);
        // A lock left over from one of the interrupted movements would show here.
        Assert.False(unit.CantBeMoved);
    }

    [Theory]
    [InlineData(FruitNom.Doublecerisesvolantes, FruitNom.Cerisevolanteseule)]
    [InlineData(FruitNom.FiguedeBarbarievolante, FruitNom.FiguedeBarbariesol)]
    public void Who_comes_of_a_death_between_two_floors_stands_on_the_lane(int fruit, int heir)
    {
        using var match = StartWithoutTowers();
        DieBetweenFloors(match, fruit);
        match.Advance(1.7f);

        // Assert.Single also demands exactly one heir. The range lies at the beginning of the
        // lane, far from 11, where the parent left the lower floor.
        Assert.InRange(Assert.Single(ControllerCombat.UnitsJ1, unit => unit.NumFruit == heir).DistanceParcourueX, -0.2f, 3);
    }

    [Fact]
    public void A_bomb_that_is_killed_between_two_floors_goes_off_at_the_beginning_of_the_other()
    {
        using var match = StartWithoutTowers();
        // The dummy stands on the upper floor where the bomb comes out, not at 11 below, where it
        // set off.
        var enemy = SpawnDummy(OnGround, mine: false, x: 0.5f);
        DieBetweenFloors(match, FruitNom.Pommerougebombe);
        match.Advance(0.7f);

        Assert.True(LostLife(enemy) > 0);
    }

    [Fact]
    public void A_bomb_that_is_won_over_while_it_is_pushed_does_not_go_off()
    {
        using var match = StartWithoutTowers();
        var bomb = SpawnDummy(FruitNom.Pommerougebombe, mine: true, x: 8);
        var enemy = SpawnDummy(OnGround, mine: false, x: 6);
        // A push takes a percentage of the distance covered, so 10 would bring the bomb from 8 to
        // 7.2, towards the dummy at 6. The change of side comes 0.1 seconds into it.
        bomb.DoRepulse(10, 1, 0);
        match.Advance(0.1f);
        bomb.HypnoseMoi();
        match.Advance(2);

        Assert.Equal(0, LostLife(enemy));
    }

    /// <summary>
    /// Kills a fighter 0.4 seconds into its change of floor. It comes from Spawn, not SpawnDummy,
    /// and so keeps its card's life, which the hit exceeds.
    /// </summary>
    private static void DieBetweenFloors(HeadlessMatch match, int fruit)
    {
        var unit = Spawn(fruit, mine: true, x: 11, Floor.bottom);
        match.Advance(0.3f);
        unit.DoCallFunction(FighterAct.ChangeFloor, 0, 0, 0, 0);
        match.Advance(0.4f);
        unit.Hit(100_000);
    }

    [Theory]
    [InlineData(0, 4)]
    [InlineData(0.1f, 12)]
    public void Who_steps_back_and_is_pushed_goes_one_way(float between, float speed)
    {
        using var match = StartWithoutTowers();
        var grape = SpawnDummy(FruitNom.Raisinstrois, mine: true, x: 8);
        grape.AimAt(SpawnDummy(OnGround, mine: false, x: 9));
        grape.HitEnnemy();
        match.Advance(between);
        var x = grape.DistanceParcourueX;
        // The push is reckoned from the place where it begins, and the step back must add nothing
        // to it: from 8, a push of 30 ends at 5.6.
        var arrival = 0.7f * x;
        grape.DoRepulse(30, speed, 0);

        // Each frame is compared with the one before, so even a single jerk forwards fails, which
        // a check of the final place would miss.
        for (var frames = 0; frames < 36; frames++)
        {
            match.Stage.Step();
            Assert.InRange(grape.DistanceParcourueX, 0, x);
            x = grape.DistanceParcourueX;
        }

        Assert.Equal(arrival, x, 0.01f);
    }

    [Fact]
    public void Nobody_is_pushed_forwards()
    {
        using var match = StartWithoutTowers();
        var pear = SpawnDummy(OnGround, mine: true, x: -0.8f);
        // Behind the beginning of the lane a percentage works the wrong way: half of -0.8 is -0.4,
        // which lies further forward. The pear must stay where it is.
        pear.DoRepulse(50, 4, 0);
        match.Advance(0.3f);

        Assert.Equal(-0.8f, pear.DistanceParcourueX, 0.01f);
    }

    [Theory]
    [InlineData(FruitNom.Mamanraisin, Abs_IA.State.Loading_Attack)]
    [InlineData(FruitNom.Poirecosmonaute, Abs_IA.State.Loading_Attack)]
    [InlineData(FruitNom.PamplemousseShadock, Abs_IA.State.Fighting)]
    [InlineData(FruitNom.Polymorphe, Abs_IA.State.Walking)]
    public void A_fighter_pushed_in_its_pose_is_seen_where_it_stands(int fruit, Abs_IA.State pose)
    {
        using var match = StartWithoutTowers();
        var unit = SpawnDummy(fruit, mine: true, x: 8);
        unit.HitEvent(unit.viesync, -1, -1, -1, IDFrom: OnGround);
        unit.DoRepulse(50, 8, 0);
        unit.ChangerEtatFruit((int)pose, null);
        match.Advance(0.6f);

        Assert.Equal(4, unit.DistanceParcourueX, 0.01f);
        // The place in the rules and the place in the world must agree, so the pose may not leave
        // the figure shifted after the push from 8 to 4.
        Assert.Equal(MapController.GetPositionSpawn(isleft: true, unit.FloorFruit).X + unit.DistanceParcourueX, unit.WorldX, 0.01f);
    }

    [Theory]
    [InlineData(FruitNom.Poire, 5.4f, 9)]
    [InlineData(FruitNom.Poire, 3, 8)]
    [InlineData(FruitNom.DragonMangueerien, 5.4f, 9)]
    [InlineData(FruitNom.DragonMangueerien, 4.4f, 8)]
    [InlineData(FruitNom.Carottemortier, 5.4f, 8)]
    [InlineData(FruitNom.PrincesseLeechivolante, 5.4f, 8)]
    [InlineData(FruitNom.PruneNinjasol, 3, 11)]
    [InlineData(FruitNom.Mamanraisin, 3, 5)]
    public void A_fighter_won_over_near_its_old_tower_stands_where_it_can_strike_it(int fruit, float x, int place)
    {
        using var match = StartMatch();
        var tower = BringOutOpponentTower(match);
        // Spawn counts from the left, so subtracting x from the map's length puts the fighter x
        // away from its own end, close to its tower.
        Spawn(fruit, mine: false, Abs_IA.TailleMap - x).HypnoseMoi();
        var converted = ControllerCombat.UnitsJ1[^1];

        // The same x gives different places for different fighters, since the place depends on who
        // is converted. The wait below proves that the tower can be hit from there.
        Assert.Equal(place, converted.DistanceParcourueX);
        match.Stage.WaitFor(() => !tower.isFullLife, atMost: 20);
    }
}
