/*
 * Sends aircraft, clouds, saucers, tornadoes, logs, miners, vortices and boomerangs over the field
 * and checks whom they strike, how often and on which floor. Most tests place dummies, call a Cree
 * method of ControllerCombat or spawn the fighter that brings the vehicle, and advance the match
 * until it has done its work. Exact damage shows that nobody is struck twice, and several tests
 * also search the stage to see that the vehicle is gone.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;

namespace Pellomar.Tests.Game.Rules;

public sealed class VehiclesTests : OnField
{
    /// <summary>
    /// Combines three aircraft with both sides, which makes six cases.
    /// </summary>
    public static TheoryData<int, bool> Planes =>
        new MatrixTheoryData<int, bool>([Vehicles.Chasseur, Vehicles.Helico, Vehicles.Bombardier], [true, false]);

    [Theory]
    [MemberData(nameof(Planes))]
    public void An_aircraft_strikes_the_enemies_where_it_was_called_once_and_nobody_else(int vehicle, bool mine)
    {
        using var match = StartWithoutTowers();
        var x = mine ? 9 : 5;
        var aimed = SpawnDummy(OnGround, !mine, x);
        // Bystanders for each way of going wrong: too early, too late, on the wrong floor, and a
        // flyer of the caller's own side right at the target.
        Abs_IA[] others =
        [
            SpawnDummy(OnGround, !mine, x - 3),
            SpawnDummy(OnGround, !mine, x + 3),
            SpawnDummy(OnGround, !mine, x, Floor.bottom),
            SpawnDummy(InAir, mine, x),
        ];
        ControllerCombat.CreeMonAbsInvoc(mine, 260, 100, 900, vehicle, Floor.up);
        match.Advance(7.5f);
        Assert.Equal(100, LostLife(aimed));
        Assert.All(others, unit => Assert.Equal(0, LostLife(unit)));
        Assert.Empty(match.Stage.Root.AllBelow<Abs_Invocations>());
    }

    [Theory]
    [InlineData(-0.35f)]
    [InlineData(0.3f)]
    public void A_bomb_that_meets_a_flyer_bursts_there_wherever_it_is_across_the_lane(float y)
    {
        using var match = StartWithoutTowers();
        var flyer = SpawnDummy(InAir, mine: false, x: 7, y: y);
        var bottom = SpawnDummy(OnGround, mine: false, x: 7);
        ControllerCombat.CreeMonAbsInvoc(true, 230, 100, 700, Vehicles.Bombardier, Floor.up);
        match.Advance(5);
        // Both stand at 7, one above the other. The bomb is used up on the flyer, whether that one
        // is shifted to -0.35 or 0.3 across the lane, and the one on the ground keeps its life.
        Assert.Equal((100, 0), (LostLife(flyer), LostLife(bottom)));
    }

    [Fact]
    public void A_cloud_strikes_each_once_and_takes_what_it_has_left_to_the_other_floor()
    {
        using var match = StartWithoutTowers();
        // The order matters for the expected row: two on the upper floor, where the cloud starts,
        // then two on the lower one. After both above are struck, the one at 9 below is struck too
        // and the one at 4 is spared.
        Abs_IA[] targets =
        [
            SpawnDummy(OnGround, mine: false, x: 9),
            SpawnDummy(InAir, mine: false, x: 4),
            SpawnDummy(OnGround, mine: false, x: 9, Floor.bottom),
            SpawnDummy(OnGround, mine: false, x: 4, Floor.bottom),
        ];
        ControllerCombat.CreeMonAbsInvoc(true, 3, 100, -1, Vehicles.Zeus, Floor.up);
        Assert.InRange(match.Stage.WaitFor(() => LostLife(targets[0]) > 0, atMost: 12), 3, 3.5f);
        match.Advance(15);
        Assert.Equal([100, 100, 100, 0], targets.Select(LostLife));
    }

    [Fact]
    public void A_saucer_without_a_catch_at_home_takes_one_from_the_other_floor()
    {
        using var match = StartWithoutTowers();
        SpawnDummy(OnGround, mine: false, x: 4);
        var remaining = SpawnDummy(OnGround, mine: false, x: 8);
        // The saucer is called to the bottom floor while both enemies are on the upper one. It
        // takes the one at 4 and leaves the one at 8.
        ControllerCombat.CreeMonAbsInvoc(true, -1, -1, -1, Vehicles.Ovni, Floor.bottom);
        match.Advance(15);
        Assert.Same(remaining, Assert.Single(ControllerCombat.UnitsJ2));
    }

    [Fact]
    public void A_tornado_crosses_both_floors_and_a_log_spares_flyers()
    {
        using var match = StartWithoutTowers();
        Abs_IA[] targets = [SpawnDummy(InAir, false, 9, Floor.bottom), SpawnDummy(OnGround, false, 9), SpawnDummy(InAir, false, 9)];
        ControllerCombat.CreeMaTornado(true, 0, 0, 0, Floor.bottom, 100);
        // The log does 1 damage against the tornado's 100, so the sum tells who met what: 101 for
        // the one on the ground, 100 for both flyers, which the log passes by.
        ControllerCombat.CreeMaBuche(true, 1, 0, Floor.up);
        match.Advance(13);
        Assert.Equal([100, 101, 100], targets.Select(LostLife));
        Assert.Empty(match.Stage.Root.AllBelow<Hazard>());
    }

    [Fact]
    public void A_miner_lays_no_mine_at_its_last_point()
    {
        using var match = StartWithoutTowers();
        ControllerCombat.CreeMonMineur(true, [20, 50, 80], Floor.up, 1);
        match.Advance(6);
        // The points are percentages of a lane 14 long: 20 gives 2.8 and 50 gives 7. The last, 80,
        // would be 11.2, and no mine may lie there.
        Assert.Equal([2.8f, 7], ControllerCombat.UnitsJ1.Select(mine => mine.DistanceParcourueX));
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(3, true)]
    public void A_vortex_is_unseen_until_it_opens_and_catches_as_far_as_it_is_wide(float size, bool isSwallowed)
    {
        using var match = StartWithoutTowers();
        var shaman = SpawnDummy(FruitNom.ShamanVortex, mine: true, x: 1);
        var vortex = match.Stage.Root.AllBelow<Vortex>().Single();
        Assert.Equal(Vector2.Zero, vortex.Owner.Scale);

        var prey = SpawnDummy(OnGround, mine: false, x: 9);
        match.Advance(0.1f);
        // The centre is set 1.6 beside the prey. Size 1 does not reach that far, size 3 does, and
        // a swallowed prey leaves its side's list empty.
        vortex.Appear(shaman, prey.Owner.WorldPosition - new Vector2(1.6f, 0), size);
        match.Advance(1.5f);
        Assert.Equal(isSwallowed, ControllerCombat.UnitsJ2.Count == 0);
    }

    [Fact]
    public void A_boomerang_hits_all_around_its_thrower_and_follows_it()
    {
        using var match = StartWithoutTowers();
        var thrower = Spawn(FruitNom.BananeSlip, mine: true, x: 6);
        // One on the ground 2.5 ahead, a flyer 1.5 ahead and one 1.4 behind the thrower, so the
        // flight out and back has to cover both directions and both heights.
        Abs_IA[] targets = [SpawnDummy(OnGround, false, 8.5f), SpawnDummy(InAir, false, 7.5f), SpawnDummy(OnGround, false, 4.6f)];
        var boomerang = match.Stage.Root.AllBelow<Boomerang>().Single().Owner;
        match.Stage.WaitFor(() => boomerang.Active, atMost: 12);
        // Waits for the whole flight, from the throw until the boomerang is switched off again,
        // before the damage is read. Equality with Puissance means one hit for each target.
        match.Stage.WaitFor(() => !boomerang.Active, atMost: 12);
        Assert.All(targets, unit => Assert.Equal(thrower.Puissance, LostLife(unit)));

        match.Stage.WaitFor(() => boomerang.Active, atMost: 12);
        // The thrower dies during its second throw, and the boomerang must vanish with it instead
        // of finishing the flight.
        thrower.Die();
        match.Advance(0.1f);
        Assert.False(boomerang.Active);
    }

    [Fact]
    public void A_cactus_that_is_started_twice_sends_one_aircraft()
    {
        using var match = StartWithoutTowers();
        var cactus = Drop(FruitNom.Cactushelico, mine: false);
        match.Advance(0.3f);
        // The second start asks for a much shorter time of 0.1. If it were obeyed, a helicopter
        // would be out after the next 0.2 seconds; the first countdown has to go on instead.
        cactus.Init(cactus.monFruit, 1, spawntime: 0.1f, posx: 0, posy: 0, idg: -1, canSpawn: true, Floor.up);
        match.Advance(0.2f);
        Assert.Empty(match.Stage.Root.AllBelow<Helico>());

        match.Advance(1);
        Assert.Single(match.Stage.Root.AllBelow<Helico>());
        // The cactus itself leaves the field once its aircraft has been sent.
        Assert.Empty(ControllerCombat.UnitsJ2);
    }

    [Fact]
    public void A_helicopter_hangs_still_while_a_lesson_is_read()
    {
        using var match = StartWithoutTowers();
        var target = SpawnDummy(OnGround, mine: false, x: 3);
        ControllerCombat.CreeMonAbsInvoc(true, 260, 100, 300, Vehicles.Helico, Floor.up);
        // The pause is a static flag. For 3 seconds the helicopter may do no harm, and after the
        // release 2 seconds are enough for its strike, so the call was delayed and not lost.
        PartieController.StopAIS = true;
        match.Advance(3);
        Assert.Equal(0, LostLife(target));

        PartieController.StopAIS = false;
        match.Advance(2);
        Assert.Equal(100, LostLife(target));
    }

    [Theory]
    [InlineData(FruitNom.Cactushelico, true, -7.5f, 0.25f)]
    [InlineData(FruitNom.Cactusbowling, false, 7.5f, 0.25f)]
    [InlineData(FruitNom.CactusTornade, true, -7, -0.45f)]
    public void A_cactus_counts_down_at_its_own_end_wherever_it_was_dropped(int cactus, bool mine, float x, float y)
    {
        using var match = StartWithoutTowers();
        // Subtracting the floor's own position gives coordinates relative to the map. The drop at
        // 9 must not show in them: the player's cacti belong on the negative side, the opponent's
        // at 7.5.
        var place = Drop(cactus, mine, x: 9).Owner.WorldPosition - MapController.getParent(Floor.up).WorldPosition;
        Assert.True(Vector2.Distance(new(x, y), place) < 0.01f, $"It stands at {place}.");
    }
}
