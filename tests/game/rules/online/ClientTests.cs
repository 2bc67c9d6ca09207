/*
 * Runs the game's client in the guest's seat against a ScriptedServer that sends what a test
 * queues, and checks what the client shows, sends and refuses to do. A test builds the server from
 * CreateOrder, queues messages with Send, then lets time pass with Advance, and nothing queued is
 * judged before that. Results are read from static state such as PartieController and
 * MultiplayerEventsManager, or from the packets the server has received. The protocol counts from
 * the host's side and the client shows itself as J1, so owners, stars and end states come out
 * swapped. CreateReply, CreateGaugeUpdate and CreateHit supply the usual packets.
 */
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Params;
using Pellomar.Game.Session;
using Pellomar.Game.Util;
using Pellomar.Game.Web;
using Pellomar.Trials;
using static Pellomar.Common.CustomOpCodes;

namespace Pellomar.Tests.Game.Rules.Online;

/// <summary>The game's own client, as the guest, before a server that does what the test says.</summary>
public sealed class ClientTests : InOnlineMatch
{
    /// <summary>
    /// The view ID that CreateReply and CreateHit share, so that a confirmed play, a blow and an
    /// entry on the list of the dead can mean the same fighter.
    /// </summary>
    private const int id = 200;

    /// <summary>
    /// Deck after its first card was played: the fifth card, 4, moves into place 0, the later ones
    /// close up, and card 1 goes to the end.
    /// </summary>
    private static readonly List<int> nextHand = [4, 30, 3, 2, 5, 8, 13, 1];

    /// <summary>
    /// The towers must not pass this filter, since the tests expect exactly one entry after one
    /// play.
    /// </summary>
    private static List<Abs_IA> OwnFruits => ControllerCombat.UnitsJ1.FindAll(fruit => fruit.IsOnField);

    private static List<Abs_IA> OpponentFruits => ControllerCombat.UnitsJ2.FindAll(fruit => fruit.IsOnField);

    [Theory]
    [InlineData(0.1f, 1, true)]
    [InlineData(0.1f, 2, false)]
    [InlineData(2, 1, false)]
    public void A_card_is_paid_and_seen_at_once_and_its_fighter_stays_if_the_answer_is_in_time_and_the_same(
        float delay, int card, bool kept)
    {
        // Three cases: an answer after 0.1 s with the same card keeps the predicted fighter, one
        // with card 2 replaces it, and after 2 s the prediction has already been withdrawn, so the
        // answer has to create the fighter anew.
        using var server = new ScriptedServer(CreateOrder());
        var nectar = PartieController._quantityElixir;
        var predicted = Play().GetIDTemporaire;
        // No time has passed yet: the price is taken inside Play, while the fighter still waits
        // for the server to initialize it.
        Assert.Equal(nectar - ParamsJeu.GetCoutNectar(1), PartieController._quantityElixir);
        Assert.False(OwnFruits[0].Initialized);

        server.Advance(delay);
        Assert.Equal(delay < 1.5f, OwnFruits.Count == 1);
        var action = Assert.Single(server.Received(ClientAction_ClicStack)).Deserialize(new ClientAction_ClickStack_Packet());
        // Position 3 of the call travels as 300, and Owner is false because that flag marks the
        // host.
        Assert.Equal(
            new { IdStack = 0, Owner = false, Etage = Floor.bottom, PosX = 300 },
            new { action.IdStack, action.Owner, action.Etage, action.PosX });

        // The same answer is sent twice on purpose; the second must neither add a fighter nor move
        // the hand on once more.
        server.Send(CreateReply(card)).Send(CreateReply(card)).Advance(0.6f);
        var fruit = Assert.Single(OwnFruits);
        Assert.Equal(
            new { NumFruit = card, syncid = id, Initialized = true, IsThePredictedOne = kept },
            new { fruit.NumFruit, fruit.syncid, fruit.Initialized, IsThePredictedOne = fruit.GetIDTemporaire == predicted });
        Assert.Equal(nextHand, MesStacks.CreateListStacks());

        // An answered play is not repeated. Without an answer it would be sent three times within
        // 7.4 s, as a later test shows.
        server.Advance(3);
        Assert.Single(server.Received(ClientAction_ClicStack));
    }

    [Fact]
    public void While_a_play_waits_own_nectar_and_hand_are_not_taken_and_after_its_refusal_they_are()
    {
        using var server = new ScriptedServer(CreateOrder());
        Play();
        var paid = PartieController._quantityElixir;
        // Only the host's gauge may change here. Taking the server's 10 for the own side would
        // give back nectar that the waiting play has already spent, and the new hand would come
        // before the play is decided.
        server.Send(CreateGaugeUpdate(isHost: false, 10)).Send(CreateGaugeUpdate(isHost: true, 1))
            .Send(new GameServer_MajDeck { SyncStackAdv = nextHand })
            .Advance(0.6f);
        Assert.Equal((paid, 1), (PartieController._quantityElixir, PartieController._quantityElixirJ2));
        Assert.Equal(Deck, MesStacks.CreateListStacks());

        // The refusal takes the predicted fighter away and ends the waiting, so the 9 that follows
        // it is accepted, and the hand stays as it was.
        var refusal = CreateReply(1);
        refusal.Autorise = false;
        server.Send(refusal).Send(CreateGaugeUpdate(isHost: false, 9)).Advance(0.6f);
        Assert.Empty(OwnFruits);
        Assert.Equal((9, 0), (PartieController._quantityElixir, MultiplayerEventsManager.GetPopFruitWaiting()));
        Assert.Equal(Deck, MesStacks.CreateListStacks());
    }

    [Fact]
    public void A_play_without_an_answer_is_sent_again_then_freezes_the_field_until_the_answer_comes()
    {
        using var server = new ScriptedServer(CreateOrder());
        Play();
        // Three packets after 7.4 s are the play and two repeats. The freeze falls between 7.4 and
        // 8.4 s.
        server.Advance(7.4f);
        Assert.Equal((3, false), (server.Received(ClientAction_ClicStack).Count, MultiplayerEventsManager.IsModeLag()));

        server.Advance(1);
        Assert.Equal((true, false, false), (MultiplayerEventsManager.IsModeLag(), PartieController.CanPlay, Abs_IA.canMove));

        // The late answer still counts: it lifts the freeze and leaves one fighter, and the client
        // asks once for the whole state, since it may have missed more.
        server.Send(CreateReply(1)).Advance(1);
        Assert.Equal((false, true, true), (MultiplayerEventsManager.IsModeLag(), PartieController.CanPlay, Abs_IA.canMove));
        Assert.Single(OwnFruits);
        Assert.Single(server.Received(ClientAction_DemandeResync));
    }

    [Fact]
    public void A_play_that_was_lost_with_the_connection_is_sent_again_as_soon_as_the_next_is_up()
    {
        using var server = new ScriptedServer(CreateOrder());
        // The line is cut before the play, so nothing can arrive during the first 0.9 s; by 1.5 s
        // the client has connected again and the play has come through once.
        server.HangUp();
        Play();
        server.Advance(0.9f);
        Assert.Empty(server.Received(ClientAction_ClicStack));

        server.Advance(0.6f);
        Assert.Single(server.Received(ClientAction_ClicStack));
    }

    [Fact]
    public void A_match_begins_though_the_line_broke_just_before_the_field_appeared()
    {
        using var server = new ScriptedServer(CreateOrder(), breaksBeforeStart: true);
        server.Advance(3);

        // The player's ID is sent once per connection, so two of them prove that the client came
        // back after the break.
        Assert.Equal((2, true), (server.Received(ClientAction_SendIDJ).Count, MultiplayerEventsManager.PartieEnCours));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_game_that_another_device_has_put_out_leaves_the_match_to_it(bool isSeatLost)
    {
        using var server = new ScriptedServer(CreateOrder());
        // With the line cut, the 0.5 s end while the client is still between two connections, so
        // the reset has to stop a pending reconnection as well as close an open one.
        if (isSeatLost) server.HangUp();
        server.Advance(0.5f);

        ComportementErreurs.ResetGameFromError(RetourServeur.MULTI_NAVIGATEUR, MasterEvents.OtherDevice, -1);
        // A broken line is normally up again within 1.5 s, so 3 s are enough to expose a client
        // that returns.
        server.Advance(3);

        Assert.False(server.IsPlayerConnected);
    }

    [Fact]
    public void Four_seconds_of_silence_freeze_the_field_and_twenty_more_end_the_game()
    {
        using var server = new ScriptedServer(CreateOrder()) { IsMute = true };
        // The score is the last sign of life. The checks fall at 3.9, 22.9 and 25.9 s, around the
        // freeze at 4 s and the end at 24 s.
        server.Send(new GameServer_Score()).Advance(3.9f);
        Assert.False(MultiplayerEventsManager.IsModeLag());

        server.Advance(19);
        Assert.Equal((true, false), (MultiplayerEventsManager.IsModeLag(), ComportementErreurs.PreventResetGame));

        server.Advance(3);
        Assert.True(ComportementErreurs.PreventResetGame);
    }

    [Fact]
    public void A_mushroom_works_only_when_the_server_has_agreed()
    {
        using var server = new ScriptedServer(CreateOrder());
        server.Advance(2);
        var slot = GestionSpells.Slot1!;
        slot.UseSpell();
        // Unlike a fighter, a mushroom is not predicted: the slot stays available for the whole
        // wait, and the request is not repeated either.
        server.Advance(2);
        Assert.Equal(Abs_Pouvoir.State.Dispo, slot.State);

        // Request and answer have the same layout, so the test reads the request as the server's
        // packet, sets Autorise and sends it back.
        var usage = Assert.Single(server.Received(ClientAction_ClicPouvoirChampi)).Deserialize(new GameServer_StartPouvoir());
        usage.Autorise = true;
        server.Send(usage).Advance(1);
        Assert.Equal((6, Abs_Pouvoir.State.Using), (usage.ViewID, slot.State));
        Assert.Single(server.Received(ClientAction_ClicPouvoirChampi));
    }

    [Fact]
    public void Events_wait_for_their_moment_and_those_of_one_moment_keep_their_order()
    {
        using var server = new ScriptedServer(CreateOrder());
        // The client's clock runs 0.5 s behind the server's. Blows stamped now are due after 0.5 s
        // and the one stamped 0.2 s later after 0.7 s, so at 0.4 s nothing has happened, and at
        // 0.6 s the lives 50 and 40 have been applied in the order of sending, but not yet 30.
        server.Send(CreateHit(life: 30, server.MatchTime + 0.2)).Send(CreateHit(life: 50, server.MatchTime))
            .Send(CreateHit(life: 40, server.MatchTime)).Advance(0.4f);
        Assert.Empty(OpponentFruits);

        // It was never announced: the state that comes with the blow creates it.
        server.Advance(0.2f);
        Assert.Equal((id, 40, Floor.up), (OpponentFruits.Single().syncid, OpponentFruits[0].viesync, OpponentFruits[0].FloorFruit));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_fighter_that_the_game_does_not_know_is_passed_over(bool announced)
    {
        // In the reply this is the card number. In the blow it goes into ID, which is not the
        // ViewID that CreateHit fills.
        const int unknown = 200;
        using var server = new ScriptedServer(CreateOrder());
        var action = CreateHit(life: 50);
        action.ID = unknown;

        server.Send(announced ? CreateReply(unknown) : action).Advance(0.6f);

        Assert.Empty(OwnFruits.Concat(OpponentFruits));
    }

    [Fact]
    public void A_fighter_on_the_list_of_the_dead_leaves_and_nothing_brings_it_back()
    {
        using var server = new ScriptedServer(CreateOrder());
        server.Send(CreateHit(life: 50)).Advance(0.6f);
        // The number 999 belongs to no fighter and must not keep 200 from being removed.
        server.Send(CustomOpCodes.GameServer_DeadIAs, new GameServer_DeadIAs { liste = [id, 999] }.ToBytes()).Advance(3);
        // A blow normally creates a fighter that is missing, so this one would revive the dead if
        // the client did not remember them.
        server.Send(CreateHit(life: 40)).Advance(0.6f);

        Assert.Empty(OpponentFruits);
    }

    [Fact]
    public void An_envelope_that_comes_twice_is_acknowledged_twice_and_opened_once()
    {
        using var server = new ScriptedServer(CreateOrder());
        // The two scores differ so that the test can tell which was opened: the first gives the
        // host one star, shown as StarP2, and the second would give two. The repeat is still
        // acknowledged, as a sender that missed the first receipt would otherwise go on sending.
        server.Send(GameServerAction_Score, new GameServer_Score { ScoreJ1 = 1 }.ToBytes(), envelope: 42)
            .Send(GameServerAction_Score, new GameServer_Score { ScoreJ1 = 2 }.ToBytes(), envelope: 42)
            .Advance(0.1f);

        Assert.Equal([42, 42], server.Received(ClientAction_ValideAction).Select(message => message.AsInt()));
        Assert.Equal((0, 1), (PartieController.StarP1, PartieController.StarP2));
    }

    [Theory]
    [InlineData(0, 180, 0)]
    [InlineData(30, 153, 1)]
    [InlineData(200, 43, 1)]
    public void The_clock_is_the_servers_and_who_comes_late_asks_for_all(int alreadyPlayed, float remaining, int requests)
    {
        // The client's clock stands about 1 s past alreadyPlayed. From 30 that leaves 184 - 31 =
        // 153, and from 200, already in sudden death, 244 - 201 = 43. At the start the same sum
        // would give 183, but 180 is expected.
        using var server = new ScriptedServer(CreateOrder(), alreadyPlayed);

        Assert.Equal(server.MatchTime - 0.5, MultiplayerEventsManager.TempEcoule, tolerance: 0.05);
        Assert.Equal(remaining, PartieController.TempsRestant, tolerance: 0.1);
        Assert.Equal(requests, server.Received(ClientAction_DemandeResync).Count);
    }

    private static IEnumerable<IPAddress> OwnAddresses => NetworkInterface.GetAllNetworkInterfaces()
        .SelectMany(link => link.GetIPProperties().UnicastAddresses, (_, own) => own.Address)
        .Where(own => own.AddressFamily == AddressFamily.InterNetwork);

    /// <summary>
    /// The first three lead to this machine, by loopback, by host name and by the address of an
    /// interface. The last two are a documentation address and a reserved example domain, so they
    /// count as elsewhere.
    /// </summary>
    public static TheoryData<string, bool> Addresses { get; } = new()
    {
        { "http://127.0.0.1/", true },
        { $"https://{Dns.GetHostName()}/", true },
        { $"https://{OwnAddresses.Last()}/", true },
        { "https://203.0.113.9/", false },
        { "https://garden.example/", false },
    };

    [Theory]
    [MemberData(nameof(Addresses))]
    public void After_a_sleep_the_clock_is_at_once_that_of_the_server_which_has_slept_here_or_gone_on_elsewhere(string address, bool here)
    {
        using var server = new ScriptedServer(CreateOrder(), alreadyPlayed: 30);
        ParamServeur.SetURLBase(address);
        Sleep(60);
        // A server on this machine slept too, so its clock loses the same 60 s; one elsewhere went
        // on counting and keeps its lead.
        if (here) server.ClockLead -= 60;
        // The first pass proves that the clock is right at once, the second that it does not drift
        // away again.
        foreach (var seconds in new[] { 0.1f, 3 })
        {
            server.Advance(seconds);
            Assert.Equal(server.MatchTime - 0.5, MultiplayerEventsManager.TempEcoule, tolerance: 0.05);
            Assert.Equal(184 - MultiplayerEventsManager.TempEcoule, PartieController.TempsRestant, tolerance: 0.1);
        }
    }

    [Fact]
    public void A_unit_of_nectar_that_the_server_counts_first_is_not_seen_twice()
    {
        using var server = new ScriptedServer(CreateOrder());
        // The gauge is brought to just before its next unit, so that the server's count arrives a
        // moment ahead of the client's own.
        var gauge = PartieController.GaugeJ1;
        while (gauge.Completion < 0.95f) server.Advance(Time.FrameDelta);

        var nectar = gauge.QuantityElixir + 1;
        server.Send(new GameServer_MajJauge
        {
            TempsEcoule = MultiplayerEventsManager.TempEcoule + 0.05,
            NectarActu = nectar,
            GainNectar = gauge.SecondsPerUnit,
        });
        while (gauge.QuantityElixir < nectar) server.Advance(Time.FrameDelta);

        // From 5.95, say, the gauge must arrive at 6. If the part already filled were kept on top
        // of the server's unit, it would show nearly 7.
        Assert.Equal(nectar, gauge.GetElixirQuantite, tolerance: 0.02);
    }

    [Fact]
    public void A_match_of_other_people_is_not_joined()
    {
        using var server = new ScriptedServer(CreateOrder(), playerId: 3);

        Assert.Equal((int)Quillvexs_Client.Failure.NotInMatch, HeadlessClient.FailedStep);
        Assert.Empty(server.Received(ClientAction_ValideDataPartie));
    }

    [Theory]
    [InlineData(true, """{"recompense":[{},{}]}""", true, "star True, finished -1, settled -1")]
    [InlineData(true, "", true, "star True, finished -1, lost")]
    [InlineData(true, "oops!!", false, "finished -1, lost")]
    [InlineData(false, """{"recompense":[{},{}]}""", false, "star True, finished 1, settled 1")]
    [InlineData(false, "oops!!", false, "star True, finished 1, lost")]
    [InlineData(false, """{"recompense":[{},{}]}""", true, "star True, finished 1, settled 1")]
    [InlineData(true, null, false, "star True, finished -1, lost")]
    public void The_result_comes_after_the_last_star_and_the_end_of_the_fight_and_one_that_is_no_packet_ends_it(
        bool isEndTold, string? result, bool asPacket, string expected)
    {
        using var server = new ScriptedServer(CreateOrder());
        List<string> seen = [];
        void Won(bool isMine) => seen.Add($"star {isMine}");
        void Finished(int status) => seen.Add($"finished {status}");
        void Settled(int status, string _) => seen.Add($"settled {status}");
        void Lost() => seen.Add("lost");
        MatchEvents.StarWon += Won;
        MatchEvents.Finished += Finished;
        MatchEvents.Settled += Settled;
        MatchEvents.ConnectionLost += Lost;

        // The star goes to J2, the guest, hence "star True". The end that is told has Etat 1, a
        // win for the host, which the guest sees as -1; when it is not told, the client judges by
        // its own stars, 1 to 0, and reports 1.
        server.Send(new GameServer_Score { ScoreJ2 = 1 });
        if (isEndTold) server.Send(new GameServer_FinPartie { Etat = 1, EtoileJ1 = 2, EtoileJ2 = 1 });
        // With no result at all, the client gives up within these 21 s and reports a lost
        // connection.
        if (result is null) server.Advance(21);
        else
            server.Send(
                GameServerAction_EndGameResults,
                asPacket ? new GameServer_FinPartieResultat { resultat = result }.ToBytes() : result.ToBytes());
        server.Advance(1.2f);
        // These events are static, so the handlers are removed before the assertions; a failed one
        // would otherwise leave them attached for later tests.
        MatchEvents.StarWon -= Won;
        MatchEvents.Finished -= Finished;
        MatchEvents.Settled -= Settled;
        MatchEvents.ConnectionLost -= Lost;

        Assert.Equal(expected, string.Join(", ", seen));
        // EtoileJ1 is the host's count and lands in P2. When no end was told, the guest's single
        // star makes it 1 to 0.
        Assert.Equal((1, isEndTold ? 2 : 0), (PartieController.StarP1Fin, PartieController.StarP2Fin));
        Assert.Equal((1, isEndTold ? 2 : 0), (PartieController.StarP1, PartieController.StarP2));
    }

    [Fact]
    public void Sudden_death_begins_on_equal_stars_unless_the_end_has_been_told()
    {
        foreach (var isEndTold in new[] { true, false })
        {
            // The clock starts at about 183 s and regular time ends at 184. The end is told at
            // about 183.5 s, before the switch, and the last 0.8 s lead past it. Each pass
            // disposes its server before the next one starts.
            using var server = new ScriptedServer(CreateOrder(), alreadyPlayed: 182);
            server.Advance(0.5f);
            if (isEndTold) server.Send(new GameServer_FinPartie { Etat = 1, EtoileJ1 = 1 });
            server.Advance(0.8f);

            Assert.Equal((!isEndTold, false), (PartieController.MortSubiteDone, MultiplayerEventsManager.PartieFinie));
        }
    }

    [Fact]
    public void A_start_that_never_comes_is_a_lost_connection()
    {
        // The start lies a million seconds ahead. The client waits through the first 15 s and must
        // report the loss exactly once by 25 s.
        using var server = new ScriptedServer(CreateOrder(), alreadyPlayed: -1_000_000);
        var lost = 0;
        void Lost() => lost++;
        MatchEvents.ConnectionLost += Lost;
        server.Advance(15);
        var early = lost;
        server.Advance(10);
        MatchEvents.ConnectionLost -= Lost;

        Assert.Equal((0, 1), (early, lost));
    }

    [Fact]
    public void An_end_that_is_told_on_the_way_in_is_shown_when_the_field_is_there()
    {
        using var server = new ScriptedServer(CreateOrder(), alreadyPlayed: -3);
        // The field appears only after about 3 s, so the end has to be kept until then. Etat -1 is
        // a defeat of the host and becomes 1 for the guest.
        server.Send(new GameServer_FinPartie { Etat = -1, EtoileJ2 = 3 }).Advance(1.5f);
        Assert.False(MultiplayerEventsManager.PartieFinie);

        server.Advance(2);
        Assert.Equal(
            (true, 1, 3), (MultiplayerEventsManager.PartieFinie, MultiplayerEventsManager._lastPartieStatus, PartieController.StarP1Fin));
    }

    /// <summary>
    /// Columns: old average, new sample, new average, offset in seconds. An average of 0 takes the
    /// first sample whole. A rise adds a fifth of the difference, 200 + 1000 / 5 = 400; a fall
    /// takes off a hundredth, 1000 - 900 / 100 = 991, in whole numbers, so a difference of 99
    /// changes nothing.
    /// </summary>
    [Theory]
    [InlineData(0, 399, 399, 0.5f)]
    [InlineData(200, 1200, 400, 1)]
    [InlineData(1000, 100, 991, 1.3f)]
    [InlineData(1200, 1101, 1200, 1.5f)]
    public void The_delay_follows_an_average_that_rises_quickly_and_falls_slowly(int before, int rtt, int after, float offset) =>
        Assert.Equal((after, offset), (Quillvexs_Client.Average(before, rtt), Quillvexs_Client.OffsetFor(after)));

    /// <summary>
    /// Plays card 1 from place 0 and returns the predicted fighter. It fits only an empty own side,
    /// as it demands exactly one fighter afterwards.
    /// </summary>
    private static Abs_IA Play()
    {
        Assert.Equal(PlayRefusal.None, GestionnaireStacks.Play(0, DropRules.OwnFloor, 3));
        return Assert.Single(OwnFruits);
    }

    /// <summary>
    /// Allows the play numbered 1, so it settles only the first play of a test.
    /// </summary>
    private static GameServer_InstancierFruit CreateReply(int card) => new()
    {
        IdFruit = card,
        Level = 1,
        ViewIDs = [id],
        Fromspell = -1,
        Autorise = true,
        IDAction = 1,
        posx = 300,
        Etage = Floor.up,
        SyncStack = nextHand,
    };

    /// <summary>
    /// At 100 seconds per unit the gauge gains practically nothing while a test runs, so the amount
    /// sent can be compared exactly.
    /// </summary>
    private static GameServer_MajJauge CreateGaugeUpdate(bool isHost, int nectar) =>
        new() { Owner = isHost, NectarActu = nectar, GainNectar = 100 };

    /// <summary>
    /// With time 0 the blow is already due and is applied without waiting for its moment.
    /// </summary>
    private static GameServer_ActionFruit_Hit CreateHit(int life, double time = 0) => new()
    {
        TempsEcoule = time,
        ViewID = id,
        InfoAbsIA = new(1, 1, isLeft: true, isTower: false, 100, 2, 0, 0, 0, 0, 0, -1, -1, (byte)Abs_IA.State.Walking, Floor.up),
        VieApres = life,
    };
}
