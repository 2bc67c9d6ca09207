/*
 * Plays out the life of the opponent's towers: their shots, the announcements, the queen's
 * healing, their fall and the stars it earns. The opponent's towers come one after another, so a
 * test about the queen goes through BringOutQueen, which fells the earlier ones with the waits in
 * between. Results are read from lost life and from the static match state.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Looks;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Session;
using Pellomar.Game.Units;

namespace Pellomar.Tests.Game.Rules;

public sealed class TowersTests : OnField
{
    [Theory]
    [InlineData(OnGround, 9.6f)]
    [InlineData(OnGround, 6.6f)]
    [InlineData(InAir, 9.2f)]
    [InlineData(InAir, 6.6f)]
    public void A_tower_hits_with_every_shot_near_and_far(int victim, float x)
    {
        using var match = StartMatch();
        var tower = BringOutOpponentTower(match);
        var target = SpawnDummy(victim, mine: true, x);
        match.Stage.WaitFor(() => LostLife(target) > 0, atMost: 1.5f);
        // The wait above ends with the first hit. Four and a half intervals then hold four more,
        // which makes five, and the spare half keeps the count off the edge.
        match.Advance(4.5f * tower.monFruit.attaque_fequence);
        Assert.Equal(5 * tower.Puissance, LostLife(target));
    }

    [Fact]
    public void The_guide_announces_the_first_tower_and_its_fall_and_leaves_for_the_last()
    {
        using var match = StartMatch();
        List<string> said = [];
        void Announced(bool top, int tower) => said.Add($"{top} {tower}");
        // The flag is turned round, so "True leaves" stands for a departure reported with false.
        void Departed(bool left) => said.Add($"{!left} leaves");
        MyrtilleBordure.Announced += Announced;
        MyrtilleBordure.Departed += Departed;
        BringOutQueen(match);
        // The events are static and would go on calling these handlers after the test if they were
        // not removed.
        MyrtilleBordure.Announced -= Announced;
        MyrtilleBordure.Departed -= Departed;
        Assert.Equal(["True 1", "True 2", "True leaves"], said);
    }

    [Fact]
    public void The_queen_heals_a_second_late_at_first_and_leaves_her_friend_for_an_enemy()
    {
        using var match = StartMatch();
        var queen = BringOutQueen(match);
        var rule = ParamsJeu.GetModelTourByNum(3, queen.GetLvl);
        var friend = SpawnDummy(OnGround, mine: false, x: 8);
        friend.Hit(10 * rule.QuantiteSoin);
        match.Stage.WaitFor(() => queen.Actual_State == Abs_IA.State.Fighting, atMost: 12);
        // WaitFor returns the time it took. The friend starts ten heals short; the first heal
        // takes the interval plus one second, the next one the interval alone.
        Assert.Equal(rule.frequenceSoin + 1, match.Stage.WaitFor(() => LostLife(friend) == 9 * rule.QuantiteSoin, atMost: 12), 0.1f);
        Assert.Equal(rule.frequenceSoin, match.Stage.WaitFor(() => LostLife(friend) == 8 * rule.QuantiteSoin, atMost: 12), 0.1f);

        var enemy = SpawnDummy(OnGround, mine: true, x: 6.8f);
        match.Advance(4);
        // The friend still lacks eight heals after 4 seconds, so the queen has stopped healing as
        // soon as there was an enemy to attack.
        Assert.Equal(8 * rule.QuantiteSoin, LostLife(friend));
        Assert.True(LostLife(enemy) > 0);
    }

    [Fact]
    public void The_queen_cries_when_she_has_landed()
    {
        using var match = StartMatch();
        BringOutQueen(match).Die();
        Assert.InRange(match.Stage.WaitFor(static () => PartieController.ReineDeadJ2, atMost: 12), 2.25f, 2.4f);
    }

    [Fact]
    public void A_tower_falls_once_however_often_it_is_told_to()
    {
        using var match = StartMatch();
        var tower = (Tower)BringOutOpponentTower(match);
        tower.GestionMortTour();
        tower.Die();
        match.Advance(4);
        // One star and tower number 2 as the sole successor show that the second call neither
        // counted again nor brought out another tower.
        Assert.Equal((1, 2), (PartieController.StarP1, Assert.Single(ControllerCombat.UnitsJ2).NumTour));
    }

    [Fact]
    public void A_tower_that_falls_in_the_last_moment_counts()
    {
        using var match = StartMatch();
        // Stops with less than 0.2 seconds on the clock, so that the second advanced below runs
        // past the end of the match. The star must count and sudden death must not start.
        match.Stage.WaitFor(() => MultiplayerEventsManager.FinDePartie - ModelPrincipal.GetTimeStampSec() < 0.2, atMost: 190);
        ControllerCombat.UnitsJ2[0].Die();
        match.Advance(1);
        Assert.Equal((1, 1, false), (PartieController.StarP1, MultiplayerEventsManager._lastPartieStatus, PartieController.MortSubiteDone));
    }

    /// <summary>
    /// The curve bends towards the middle point without touching it: half of (1, 2) plus a quarter
    /// of (0, 0) and of (2, 0) is (1, 1).
    /// </summary>
    [Fact]
    public void The_ray_s_curve_runs_from_its_first_point_to_its_last() =>
        Assert.Equal(
            [new(0, 0), new(1, 1), new(2, 0)],
            RayonRainbow.MakeSmoothCurve([new(0, 0), new(1, 2), new(2, 0)], smoothness: 0));

    /// <summary>
    /// The 4 and 5 seconds give the next tower time to come out. The queen is expected at index 0
    /// of the opponent's list afterwards.
    /// </summary>
    private static Abs_IA BringOutQueen(HeadlessMatch match)
    {
        BringOutOpponentTower(match).Die();
        match.Advance(4);
        ControllerCombat.KillTowers(false);
        match.Advance(5);
        return ControllerCombat.UnitsJ2[0];
    }
}
