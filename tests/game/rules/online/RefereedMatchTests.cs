/*
 * Plays online matches with the game's own client against a referee and checks what the client
 * shows against the referee's result. The client joins through the match's relay with a ticket
 * from the order, then Advance or RunUntil moves the match on, with AfterFrame as the hook for
 * random play and recording. The client's state is static, so the tests read the outcome there,
 * and a later Join or WatchReplay works on that same state. Check serves both the live match and
 * its replay.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Params;
using Pellomar.Game.Session;
using Pellomar.Trials;

namespace Pellomar.Tests.Game.Rules.Online;

/// <summary>The game's own client, and a referee in a process of its own.</summary>
public sealed class RefereedMatchTests : InOnlineMatch
{
    /// <summary>
    /// A cut of 8 seconds is outlasted by the client alone; one of 13 makes it fail a step, and it
    /// has to join again. The replay is then watched from the opposite side, so a guest's match is
    /// seen as the host's and the other way round.
    /// </summary>
    [Theory]
    [InlineData(false, 8)]
    [InlineData(true, 13)]
    public void Through_a_cut_line_a_player_sees_the_referees_match_and_so_does_its_replay_from_the_other_side(bool asGuest, int cut)
    {
        var order = RefereeOrders.AtRandom(seed: 21, twoPeople: asGuest);
        using var match = new RefereedMatch(order);
        var (random, recorder) = (new Random(1), new FieldRecorder());
        void Join() => HeadlessClient.Join(match.Relay.Port, order.Tickets[^1], playerId: order.Tickets.Count);
        match.AfterFrame = () =>
        {
            if (random.Next(40) == 0) HeadlessClient.PlayAtRandom(random);
        };
        Join();
        Assert.True(match.RunUntil(() => MultiplayerEventsManager.TempEcoule > 12));

        match.AfterFrame = null;
        match.Relay.IsCut = true;
        match.Advance(cut);
        match.Relay.IsCut = false;
        Assert.Equal(cut > 11, HeadlessClient.FailedStep is not null);
        if (cut > 11) Join();
        match.Advance(2.5f);
        Assert.False(MultiplayerEventsManager.IsModeLag());

        // Recording starts only once the client has caught up, so frames from the cut are not held
        // against it.
        match.AfterFrame = () =>
        {
            recorder.Record();
            if (random.Next(40) == 0) HeadlessClient.PlayAtRandom(random);
        };
        Assert.True(match.RunUntil(() => MultiplayerEventsManager.PartieFinie));
        var result = match.Result!;
        Check(recorder, result, asHost: !asGuest);

        recorder = new();
        HeadlessClient.WatchReplay(result.Archive, order, hostSide: asGuest);
        // The bound on frames keeps a replay that never ends from hanging the test.
        for (var frames = 0; frames < 20_000 && !MultiplayerEventsManager.PartieFinie; frames++)
        {
            match.Stage.Step();
            recorder.Record();
        }

        Check(recorder, result, asHost: asGuest);
    }

    [Theory]
    [InlineData(ChampiNom.rage)]
    [InlineData(ChampiNom.invincible)]
    [InlineData(ChampiNom.superhero)]
    public void A_spell_lasts_as_long_for_who_comes_back_in_the_middle_of_it(int mushroom)
    {
        Assert.Equal(SpellEnd(comesBack: false), SpellEnd(comesBack: true), tolerance: 0.6);

        double SpellEnd(bool comesBack)
        {
            var order = CreateOrder(mushroom: mushroom);
            using var match = new RefereedMatch(order);
            void Join() => HeadlessClient.Join(match.Relay.Port, RefereeOrders.GuestTicket, playerId: 2);
            Join();
            match.RunUntil(() => MultiplayerEventsManager.TempEcoule > 5);
            GestionnaireStacks.Play(0, DropRules.OwnFloor, 1);
            match.Advance(2.5f);
            GestionSpells.Slots[0].UseSpell();
            Assert.True(match.RunUntil(IsUnderSpell, seconds: 3));
            if (comesBack) Join();

            // After a new Join the client must learn of the running spell within two seconds, or
            // there would be no end to measure.
            Assert.True(match.RunUntil(IsUnderSpell, seconds: 2));
            match.RunUntil(() => !IsUnderSpell());
            return MultiplayerEventsManager.TempEcoule;
        }

        static bool IsUnderSpell() =>
            ControllerCombat.UnitsJ1.Exists(fruit => !fruit.IsTower && (fruit.Raging || fruit.IsInvincible || fruit.SuperHeroed));
    }

    [Fact]
    public void The_reinforcements_of_both_islands_come_at_their_time_without_a_card()
    {
        // The three lists run in parallel: the second entry is a Bannane with time 4 and level 3.
        var order = CreateOrder(new()
        {
            ["liste_fruits"] = new JsonList { IleCaserne.Empty, FruitNom.Bannane },
            ["liste_fruits_temps"] = new JsonList { 0, 4 },
            ["liste_fruits_niv"] = new JsonList { 1, 3 },
        });
        using var match = new RefereedMatch(order);
        HeadlessClient.Join(match.Relay.Port, order.Tickets[^1], playerId: order.Tickets.Count);
        Assert.True(match.RunUntil(() => MultiplayerEventsManager.TempEcoule > 6));
        var (mine, theirs) = (ControllerCombat.UnitsJ1.Count, ControllerCombat.UnitsJ2.Count);

        // The stretch from just past 6 to 10 seconds holds one multiple of 4, namely 8, hence one
        // more unit on each side.
        match.Advance(4);

        Assert.Equal((mine + 1, theirs + 1), (ControllerCombat.UnitsJ1.Count, ControllerCombat.UnitsJ2.Count));
    }

    /// <summary>
    /// Four seconds at a quarter, normal or double speed show 1, 4 or 8 seconds of match; the 0.1
    /// played before the key fits in the tolerance.
    /// </summary>
    [Theory]
    [InlineData(Key.O, 1)]
    [InlineData(Key.P, 4)]
    [InlineData(Key.M, 8)]
    public void A_replay_goes_at_the_speed_of_its_key_and_leaves_none_behind(Key key, float seen)
    {
        using var stage = new Stage();
        var score = new GameServer_Score { TempsEcoule = 3, ScoreJ1 = 1 };
        var later = new GameServer_Score { TempsEcoule = 7, ScoreJ1 = 2 };
        // The later score comes first in the archive, so the stars are right only if each score
        // waits for its own time.
        HeadlessClient.WatchReplay(new ReplayArchive(5, 6, [later, score]).ToBytes(), CreateOrder(), hostSide: true);
        stage.Advance(0.1f);
        stage.Press(key);
        stage.Advance(4);

        Assert.Equal(seen, MultiplayerEventsManager.TempEcoule, tolerance: 0.2);
        // The time left is capped at 180: 1 second seen would give 183 but shows 180, while 8 give
        // 176.
        Assert.Equal(Math.Min(180, 184 - seen), PartieController.TempsRestant, tolerance: 0.2);
        // Integer division yields the stars due by then: 0 at 1 second, 1 at 4 and 2 at 8.
        Assert.Equal((int)seen / 4, PartieController.StarP1);
        Assert.Equal((5, 6), (MultiplayerEventsManager.VersionFruits, MultiplayerEventsManager.VersionCombat));
        MultiplayerEventsManager.Reset();
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void A_damaged_archive_starts_nothing()
    {
        FromGestionPartie.replay = [0, 0, 0, 1, 0, 0, 0, 1, 0, 25, 0];

        Assert.Throws<InvalidDataException>(MultiplayerEventsManager.StartReplay);
        Assert.Null(MultiplayerEventsManager.Implementation);
    }

    /// <summary>
    /// The referee's status is told from the host's side, so its sign turns for a guest. The
    /// argument of GetStars picks the client's own stars when true, which is why it follows asHost.
    /// </summary>
    private static void Check(FieldRecorder recorder, RefereeResult result, bool asHost)
    {
        var differences = recorder.Compare(result.Archive);
        Assert.Equal((result.HostStars, result.GuestStars), (PartieController.GetStars(asHost), PartieController.GetStars(!asHost)));
        Assert.Equal(asHost ? result.Status : -result.Status, MultiplayerEventsManager._lastPartieStatus);
        // Without enough compared states, the zeros below would prove nothing.
        Assert.InRange(differences.States, 25, int.MaxValue);
        Assert.Equal((0, 0, 0), (differences.Missing, differences.TowerLives, differences.Ghosts));
    }
}
