/*
 * Checks how fighters enter, keep and leave their states: waiting, stunned, frozen, slowed,
 * hypnotised, dead and summoned again. Effects are applied by direct calls, by spells or by
 * snapshots like those used for synchronising. After that the match advances, and state flags,
 * distance walked or list membership are compared. Many waits are tuned to fall inside an effect
 * or just after it, so a changed duration in the game can break a test here.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;

namespace Pellomar.Tests.Game.Rules;

public sealed class StatesTests : OnField
{
    [Theory]
    [InlineData(OnGround, 0.9f, true)]
    [InlineData(OnGround, 1.9f, false)]
    [InlineData(FruitNom.Myrtille, 0.9f, false)]
    public void Only_an_enemy_who_touches_it_and_would_fight_it_holds_a_ram_up(int enemy, float gap, bool isWaiting)
    {
        using var match = StartWithoutTowers();
        var ram = SpawnDummy(FruitNom.NoixdeCoco, mine: true, x: 5);
        ram.BlockingRule = new(TolBloq: 2);
        // The gap decides about touching: at 0.9 a ground enemy stops the ram, at 1.9 it does not.
        // The Myrtille at 0.9 touches as well but does not hold it up.
        var blocker = SpawnDummy(enemy, mine: false, x: 5 + gap);
        match.Advance(1);
        Assert.Equal(isWaiting, ram.Actual_State == Abs_IA.State.waiting);

        // Once the enemy is turned into a toad it no longer blocks, so a waiting ram must walk
        // again within 0.3 seconds. In the other rows the ram simply has to be walking.
        blocker.RecoitCrapaud(1);
        match.Advance(0.3f);
        Assert.Equal(Abs_IA.State.Walking, ram.Actual_State);
    }

    [Fact]
    public void One_who_is_reminded_of_a_toad_or_a_frost_stands_still_as_long_as_the_one_who_was_hit()
    {
        using var match = StartWithoutTowers();
        Action<Abs_IA>[] spells = [fruit => fruit.RecoitCrapaud(1), fruit => fruit.FreezeMe(3)];
        foreach (var spell in spells)
        {
            // Both are dropped alike and at the same moment, so their distances can be compared
            // directly at the end.
            var (real, copy) = (Drop(OnGround), Drop(OnGround));
            match.Advance(1.5f);
            spell(real);
            match.Advance(1);

            // One second of the effect has already passed for the real one. The copy gets the
            // snapshot first and then the effect actions, and must stand still for the time that
            // is left, not for the full duration.
            copy.SyncFromPop(real.TakeSnapshot());
            foreach (var action in real.CreateEffectActions())
                copy.DoCallFunction((FighterAct)action.IdFunction, action.int0, action.int1, action.int2, action.int3);
            match.Stage.WaitFor(() => !real.isCrapauted && !real.Frozen, atMost: 20);
            // The extra second of walking brings a difference to light: a copy that is still held
            // falls behind by more than 0.05.
            match.Advance(1);
            Assert.Equal(real.DistanceParcourueX, copy.DistanceParcourueX, tolerance: 0.05);
        }
    }

    [Fact]
    public void A_second_start_in_one_life_only_lets_a_fighter_go()
    {
        using var match = StartWithoutTowers();
        var pear = Drop(OnGround, x: 4);
        var model = pear.monFruit;
        Assert.False(pear.Initialized);

        // Each argument contradicts the present state: no model, 9 instead of 4, the bottom floor
        // instead of the upper one. None of that may be taken over; only Initialized changes.
        pear.Init(null!, player: 1, spawntime: 0, posx: 9, posy: 0, idg: -1, canSpawn: true, Floor.bottom);
        Assert.True(pear is { Initialized: true, _isLeft: true, DistanceParcourueX: 4, FloorFruit: Floor.up });
        Assert.Same(model, pear.monFruit);
    }

    [Fact]
    public void A_snapshot_that_tells_time_left_stuns_and_slows_until_a_purge()
    {
        using var match = StartWithoutTowers();
        var unit = SpawnDummy(OnGround, mine: false, x: 5);
        match.Advance(0.2f);
        // The two flags are expected to follow from the remaining times of 5 alone, as no stun or
        // slowing spell is cast here.
        unit.SyncFromEvent(new(3, 1, false, false, 400, 9, 0, timerPara: 5, 0, timerRallenti: 5, 0, 0, 0, (byte)Abs_IA.State.Walking,
            Floor.up), 1);
        match.Advance(0.1f);
        Assert.True(unit is { Paralyzed: true, Rall: true });

        unit.PurifyMeLord();
        match.Advance(0.1f);
        Assert.True(unit is { Paralyzed: false, Rall: false });
    }

    [Fact]
    public void Hypnosis_leaves_alone_whoever_is_proof_against_it()
    {
        using var match = StartWithoutTowers();
        var unit = SpawnDummy(OnGround, mine: false, x: 5);
        match.Advance(0.2f);
        unit.Hit(100);
        unit.CantBeTargettedByHypnose = true;
        unit.Spelled(SpellUtils.Sort.Hypnose, 0, 1);
        Assert.Empty(ControllerCombat.UnitsJ1);

        unit.CantBeTargettedByHypnose = false;
        unit.Spelled(SpellUtils.Sort.Hypnose, 0, 1);
        // The same spell works once the protection is lifted. The fighter moves to the other
        // side's list and brings its wound of 100 along.
        Assert.Equal(100, LostLife(Assert.Single(ControllerCombat.UnitsJ1)));
    }

    [Theory]
    [InlineData(0.1f)]
    [InlineData(0.4f)]
    public void Who_dies_unhurt_between_two_floors_does_not_come_out_on_the_other(float after)
    {
        using var match = StartWithoutTowers();
        var unit = SpawnDummy(OnGround, mine: true, x: 13.6f, Floor.bottom);
        // CantRepositionne marks the change of floor. The two delays let the fighter die at
        // different moments of it.
        match.Stage.WaitFor(() => unit.CantRepositionne, atMost: 12);
        match.Advance(after);
        unit.Spelled(SpellUtils.Sort.MangeurDeFruits, 0, 1);
        match.Advance(0.6f);
        // A dead fighter is expected to be parked far outside the field, so a position below 1000
        // means that the change of floor has brought it back.
        Assert.True(unit.WorldX > 1000, $"He stands at {unit.WorldX}.");
    }

    [Fact]
    public void Who_is_summoned_belongs_to_no_group_of_an_earlier_life()
    {
        using var match = StartWithoutTowers();
        var older = Spawn(OnGround, mine: true, x: 3);
        older.InGroupe = true;
        older.Die();
        match.Advance(2.5f);
        var summoned = Spawn(OnGround, mine: true, x: 3);
        // The same object is handed out again after 2.5 seconds, which is what makes the next
        // check meaningful: the flag set in the first life must have been cleared.
        Assert.Same(older, summoned);
        Assert.False(older.InGroupe);
    }
}
