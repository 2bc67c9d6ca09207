/*
 * Checks the rules that a Referee enforces on a match, by running it in this process and
 * connecting ProtocolClient players to its port. Start creates the referee, seats host and guest
 * and steps until play is allowed; Advance then moves the match on, since nothing is received or
 * answered without steps. The referee reports through a callback into said, where Port finds its
 * port, so it must exist before a player connects. Referee and test share the static game state,
 * which lets a test set gauges or fell towers directly; there J1 is the host and J2 the guest. The
 * last tests examine the sockets alone.
 */
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using LiteNetLib;
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Net;
using Pellomar.Game.Params;
using Pellomar.Game.Session;
using Pellomar.Trials;
using static Pellomar.Common.CustomOpCodes;

namespace Pellomar.Tests.Game.Rules.Online;

/// <summary>The referee in this process, and players who only speak the protocol.</summary>
public sealed class RefereeTests : InOnlineMatch
{
    /// <summary>
    /// Each entry spoils one thing in an otherwise valid play of the guest, and its key names the
    /// case in the test run. The hand has the places 0 to 3, so 4 is the next card to come.
    /// </summary>
    private static readonly Dictionary<string, Action<ClientAction_ClickStack_Packet>> cheats = new()
    {
        ["a card that is not in the hand yet"] = play => play.IdStack = 4,
        ["a place in the hand that there is not"] = play => play.IdStack = -1,
        ["on the other's floor"] = play => play.Etage = play.Etage.Other,
        ["behind the lane"] = play => play.PosX = -1,
        ["at the other's towers"] = play => play.PosX = 1300,
        ["for the other side"] = play => play.Owner = !play.Owner,
        ["under a number of the other's"] = play => play.IDAction -= 100_000,
        ["without the nectar, whatever he says of a discount"] = play =>
        {
            // This cheat also reaches into the referee's own state: the guest's gauge is emptied
            // to 1 while his packet claims a discount.
            play.Discount = true;
            PartieController.GaugeJ2.QuantityElixir = 1;
        },
    };

    /// <summary>
    /// Play gives each play a new number, so the first entry sends ever new plays, while the second
    /// fixes the number and repeats a single one.
    /// </summary>
    private static readonly Dictionary<string, Action<ProtocolClient>> floods = new()
    {
        ["plays that are refused"] = player => player.Play(4),
        ["the same refused play"] = player => player.Play(4, tamper: play => play.IDAction = 200_001),
        ["nonsense"] = player => player.Send(ClientAction_ClicStack, [1]),
        ["what is no message"] = player => player.Send(new Frame([0])),
    };

    /// <summary>
    /// Everything the referee reports, in order, so the last entry is its latest word. xUnit
    /// creates a new instance for each test, so the list starts empty.
    /// </summary>
    private readonly List<RefereeLine> said = [];

    /// <summary>
    /// Only the names go to xUnit, which cannot serialize delegates; the test looks the action up
    /// again by its name.
    /// </summary>
    public static TheoryData<string> Cheats => [.. cheats.Keys];

    public static TheoryData<string> Floods => [.. floods.Keys];

    /// <summary>
    /// Single throws unless exactly one referee has reported ready, so a test creates one referee,
    /// and creates it before its players.
    /// </summary>
    private int Port => said.OfType<RefereeReady>().Single().Port;

    [Fact]
    public void A_play_is_paid_told_to_both_and_happens_once_however_often_it_comes()
    {
        using var referee = Start(out var host, out var guest);
        var nectar = PartieController._quantityElixirJ2;
        guest.Play(1);
        // Play has already counted up, so taking one off sends the number of the first play again.
        // That number is therefore guest.IDAction - 1 below.
        guest.Play(1, tamper: play => play.IDAction--);
        Advance(referee, 0.2f);

        var order = Assert.Single(host.Received.OfType<GameServer_InstancierFruit>());
        Assert.Equal(
            new { Autorise = true, Owner = false, IdFruit = Deck[1], Etage = Floor.up, IDAction = guest.IDAction - 1 },
            new { order.Autorise, order.Owner, order.IdFruit, order.Etage, order.IDAction });
        var replies = guest.Received.OfType<GameServer_InstancierFruit>().ToList();
        // Card 30 was played from place 1: the fifth card, 4, takes its place, and 30 goes to the
        // end.
        Assert.Equal([1, 4, 3, 2, 5, 8, 13, 30], replies[0].SyncStack);
        // This demands exactly two replies with the same text: the repeat is answered from the
        // first decision and not judged anew.
        Assert.Equal([$"{replies[0]}"], replies[1..].Select(repeated => $"{repeated}"));
        // Card 30 brings a whole group, so the fighters are compared with the number of view IDs;
        // a play carried out twice would double them.
        Assert.Equal(order.ViewIDs.Count, ControllerCombat.UnitsJ2.Count(fruit => !fruit.IsTower));
        Assert.Equal(nectar - ParamsJeu.GetCoutNectar(Deck[1]), PartieController._quantityElixirJ2);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_the_replay_tells_in_which_order_the_opponents_cards_come(bool isPerson)
    {
        using var referee = new Referee(CreateOrder(twoPeople: isPerson) with { SteppedFrom = Now }, said.Add);
        using var host = new ProtocolClient(Port, RefereeOrders.HostTicket, playerId: 1);
        // Against the bot there is no second connection, and the host is the only one who receives
        // anything.
        using var guest = isPerson ? new ProtocolClient(Port, RefereeOrders.GuestTicket, playerId: 2) : null;
        Advance(referee, 10, () => MultiplayerEventsManager.PartieStarted && MultiplayerEventsManager.TempEcoule >= 3);
        host.Play(0);
        Advance(referee, 300, () => said[^1] is RefereeResult);

        // Against a person we look from the guest's side, against the bot from the host's.
        var player = guest ?? host;
        var records = ReplayArchive.FromBytes(said.OfType<RefereeResult>().Single().Archive).Records;
        var opponent = isPerson ? player.SetUp.GetList("joueur")![0] as JsonMap : player.SetUp.GetDictionary("profil_ia");
        // The set-up does name the opponent's cards, but sorted by number, which gives away
        // nothing about their order.
        Assert.Equal(Deck.Order(), opponent.GetDictionary("deck").GetRecords("fruits", card => card.GetInt("num")));
        Assert.All(OrdersOfOpponent(player.Received), Assert.Empty);
        Assert.All(OrdersOfOpponent(records), cards => Assert.Equal(Deck.Order(), cards.Order()));

        List<List<int>> OrdersOfOpponent(IEnumerable<ActionHistorique> events)
        {
            // The opponent of a guest is the host, with his own field for the hand and Owner true;
            // the bot sits in the guest's seat, so there the other field and Owner false apply.
            // Fighters that come from a spell are left out.
            var hands = events.OfType<GameServer_MajDeck>().Select(hands => isPerson ? hands.SyncStackHote : hands.SyncStackAdv);
            var plays = events.OfType<GameServer_InstancierFruit>().Where(order => order.Owner == isPerson && order.Fromspell == -1);
            // Assert.All passes on an empty list, so without these two checks a match without
            // hands or plays would prove nothing.
            Assert.NotEmpty(hands);
            Assert.NotEmpty(plays);
            return [.. hands, .. plays.Select(order => order.SyncStack!)];
        }
    }

    [Fact]
    public void A_discount_ends_with_its_last_use()
    {
        using var referee = Start(out _, out var guest);
        PartieController.Discounts.Clear();
        // Ten entries of 0 and an empty gauge: only a discounted play can be afforded. The single
        // use covers the first play, and the second is refused for want of nectar.
        PartieController.Discounts.AddRange(Enumerable.Repeat(0, 10));
        PartieController.nbUseSoldesJ2 = 1;
        PartieController.GaugeJ2.QuantityElixir = 0;
        guest.Play(0);
        guest.Play(0);
        Advance(referee, 0.1f);

        Assert.Equal([true, false], guest.Received.OfType<GameServer_InstancierFruit>().Select(reply => reply.Autorise));
    }

    [Theory]
    [MemberData(nameof(Cheats))]
    public void A_forbidden_play_is_refused_to_its_player_and_changes_nothing(string cheat)
    {
        using var referee = Start(out var host, out var guest);
        guest.Play(0, tamper: cheats[cheat]);
        // Read after the play because one of the cheats changes the gauge itself. No step has run
        // since, so clearing the list cannot remove the answer.
        var nectar = PartieController._quantityElixirJ2;
        guest.Received.Clear();
        Advance(referee, 0.1f);

        Assert.False(guest.Received.OfType<GameServer_InstancierFruit>().Single().Autorise);
        // A refusal comes with the true gauge and hand, from which a client can undo what it
        // showed in advance.
        Assert.Equal(nectar, guest.Received.OfType<GameServer_MajJauge>().Last(gauge => !gauge.Owner).NectarActu);
        Assert.Equal(Deck, guest.Received.OfType<GameServer_MajDeck>().Single().SyncStackAdv);
        Assert.Empty(host.Received.OfType<GameServer_InstancierFruit>());
        Assert.All(ControllerCombat.UnitsJ1.Concat(ControllerCombat.UnitsJ2), fruit => Assert.True(fruit.IsTower));
    }

    [Fact]
    public void A_mushroom_is_cast_only_from_an_own_slot_and_only_when_it_has_grown_again()
    {
        using var referee = Start(out _, out var guest);
        var spell = GestionSpells.ById(6)!.monSpell!;
        // Sends one request under a new number and returns the decision on just that number, so
        // earlier replies do not matter. Each call takes 0.1 s of the match.
        bool Launch(int slot, int extraLevels = 0)
        {
            var request = new GameServer_StartPouvoir
            {
                ViewID = slot,
                PouvoirID = spell.ID,
                PouvoirNiv = spell.NIV + extraLevels,
                IDAction = ++guest.IDAction,
            };
            guest.Send(CustomOpCodes.ClientAction_ClicPouvoirChampi, request.ToBytes());
            Advance(referee, 0.1f);
            return guest.Received.OfType<GameServer_StartPouvoir>().Single(reply => reply.IDAction == guest.IDAction).Autorise;
        }

        // The launches run from left to right: two slots that are not the guest's, one with five
        // levels too many, one that is valid, and one while the mushroom grows again. The refused
        // ones must not start the reload.
        Assert.Equal([false, false, false, true, false], [Launch(4), Launch(99), Launch(6, extraLevels: 5), Launch(6), Launch(6)]);
        // The next launch comes about 0.8 s before the reload is over and is refused; the one
        // after it comes about 0.3 s after and is allowed.
        Advance(referee, spell.ReloadTime - 1);
        Assert.False(Launch(6));
        Advance(referee, 1);
        Assert.True(Launch(6));
    }

    [Fact]
    public void Nonsense_costs_nobody_the_match_and_a_wrong_ticket_opens_nothing()
    {
        using var referee = Start(out var host, out var guest);
        using var intruder = new ProtocolClient(Port, "other", playerId: 1);
        // The fixed seed gives the same nonsense on each run, so a failure can be repeated.
        var random = new Random(1);
        for (var i = 0; i < 300; i++)
        {
            // Next excludes its upper bound: codes from 31 to 39 and up to 29 bytes. One message
            // per step stays below what counts as a flood.
            guest.Send((CustomOpCodes)random.Next(31, 40), random.GetItems<byte>([0, 1, 6, 255], random.Next(30)));
            referee.Step();
        }

        host.Play(0);
        Advance(referee, 0.1f);

        Assert.False(intruder.IsConnected);
        Assert.True(Assert.Single(host.Received.OfType<GameServer_InstancierFruit>()).Autorise);
        // Some of the nonsense may happen to form an emote. What is passed on must then exist and
        // be marked as the guest's.
        Assert.All(host.Received.OfType<GameServer_AfficheEmote>(), emote => Assert.True(Emotes.Exists(emote.IdEmote) && !emote.Owner));
    }

    [Theory]
    [MemberData(nameof(Floods))]
    public void Whoever_floods_the_referee_is_disconnected_and_the_other_plays_on(string flood)
    {
        List<string> log = [];
        using var referee = Start(out var host, out var guest);
        Log.Written += log.Add;
        var connections = 1;
        for (var frames = 0; frames < 600; frames++)
        {
            // The flood goes on over a new connection with the same ticket, so being thrown out
            // must not give a fresh start that harms the match.
            if (guest.IsDisconnected)
            {
                guest = new(Port, RefereeOrders.GuestTicket, playerId: 2);
                connections++;
            }

            // 200 messages per step make 12,000 per second of the match, for ten seconds.
            for (var times = 0; times < 200; times++) floods[flood](guest);
            referee.Step();
        }

        Log.Written -= log.Add;
        host.Play(0);
        Advance(referee, 0.1f);

        var order = Assert.Single(host.Received.OfType<GameServer_InstancierFruit>());
        Assert.True(order.Autorise);
        // The order carries the current time, so the host's play did not have to wait behind a
        // backlog of the flood.
        Assert.Equal(MultiplayerEventsManager.TempEcoule, order.TempsEcoule, tolerance: 0.2);
        Assert.True(connections > 1);
        // Over a hundred thousand bad messages may leave at most one error line; otherwise the
        // flood would move on into the log.
        Assert.InRange(log.Count(line => line.StartsWith("error", StringComparison.Ordinal)), 0, 1);
    }

    [Fact]
    public void A_burst_after_a_silence_and_a_nervous_finger_are_no_flood()
    {
        using var referee = Start(out _, out var guest);
        // 60 plays at once, then one every third step, which is 20 per second for ten seconds. All
        // are refused, as place 4 is not in the hand, but a refusal alone must not cost the
        // connection.
        for (var times = 0; times < 60; times++) guest.Play(4);
        for (var frames = 0; frames < 600; frames++)
        {
            if (frames % 3 == 0) guest.Play(4);
            referee.Step();
        }

        Assert.True(guest.IsConnected);
    }

    [Fact]
    public void Silent_lines_with_one_ticket_leave_room_for_the_other_player()
    {
        using var referee = new Referee(CreateOrder(), said.Add);
        // These sockets present the guest's ticket but never say anything as a player would.
        var silentClients = Enumerable.Range(0, 9).Select(_ => new ClientSocketTrelk { Ticket = RefereeOrders.GuestTicket }).ToList();
        foreach (var silent in silentClients)
        {
            silent.Connect("127.0.0.1", Port);
            Advance(referee, 0.1f);
        }

        using var host = new ProtocolClient(Port, RefereeOrders.HostTicket, playerId: 1);
        Advance(referee, 0.5f);

        // The newest line of the ticket stays and the oldest has been dropped, so the nine cannot
        // fill the places, and the host still gets in.
        Assert.Equal((true, false, true), (host.IsConnected, silentClients[0].IsConnected, silentClients[^1].IsConnected));
        foreach (var silent in silentClients) silent.Dispose();
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1.9f, false)]
    [InlineData(2.9f, true)]
    public void Nobody_plays_during_the_countdown(float seconds, bool allowed)
    {
        using var referee = Start(out _, out var guest, until: seconds);
        // The play falls within three steps of the given time: refused up to 1.95 s, allowed by
        // 2.95 s.
        guest.Play(0);
        Advance(referee, 0.05f);

        Assert.Equal(allowed, Assert.Single(guest.Received.OfType<GameServer_InstancierFruit>()).Autorise);
    }

    [Theory]
    [InlineData(true, 38)]
    [InlineData(false, 10)]
    public void Faces_are_passed_on_for_as_long_as_somebody_stays_on_the_field(bool remaining, int seconds)
    {
        using var referee = Start(out var host, out var guest);
        Advance(referee, 300, () => said[^1] is RefereeResult);
        // The referee stays on after the result, so that the players can still exchange faces.
        referee.Reward("{}");
        guest.Dispose();
        if (!remaining) host.Dispose();
        // The face is sent one second before the time given and must find the referee still there:
        // about 37 s with the host present, about 9 s with nobody.
        Advance(referee, seconds - 1);
        host.Send(ClientAction_SendEmote, new GameServer_AfficheEmote().ToBytes());
        Advance(referee, 0.2f);
        // The host receives his own face back, which shows that it was passed on; after he has
        // left, there is nothing to count.
        Assert.Equal((remaining ? 1 : 0, false), (host.Received.OfType<GameServer_AfficheEmote>().Count(), referee.IsOver));

        host.Dispose();
        Advance(referee, 7);
        Assert.True(referee.IsOver);
    }

    [Fact]
    public void A_player_who_comes_back_replaces_the_old_connection_and_is_told_all()
    {
        using var referee = Start(out _, out var guest);
        guest.Play(0);
        Advance(referee, 2);
        using var back = new ProtocolClient(Port, RefereeOrders.GuestTicket, playerId: 2);
        Advance(referee, 0.3f);

        Assert.False(guest.IsConnected);
        // The newcomer is told the last number used, so his next play is not taken for a repeat of
        // an old one.
        Assert.Equal(guest.IDAction, back.IDAction);
        // The state of the fighters arrives as blows, and one fighter may have several, hence
        // Distinct.
        Assert.Equal([101, 102, 103], back.Received.OfType<GameServer_ActionFruit_Hit>().Select(life => life.ViewID).Distinct().Order());
        // Card 1 was played from place 0 before the change, so the hand he is told must already
        // begin with 4.
        Assert.Equal(4, back.Received.OfType<GameServer_MajDeck>().First().SyncStackAdv[0]);
        Assert.NotEmpty(back.Received.OfType<GameServer_Score>());
    }

    [Fact]
    public void A_match_that_all_have_left_is_played_to_the_end_of_its_sudden_death_and_told_once()
    {
        using var referee = Start(out var host, out var guest);
        host.Dispose();
        guest.Dispose();
        // Advance stops as soon as the referee is over, so 300 s are only an upper limit.
        Advance(referee, 300);

        var result = Assert.Single(said.OfType<RefereeResult>());
        var time = ReplayArchive.FromBytes(result.Archive).Records.ConvertAll(record => record.TempsEcoule);
        Assert.Equal((0, 0, 0), (result.Status, result.HostStars, result.GuestStars));
        // Sudden death lasts 60 s after the regular 184. The record before the last one carries
        // that moment.
        Assert.Equal(244, time[^2], tolerance: 0.1);
        // Sorted and without duplicates the list is still the same: each record has a later time
        // than the one before it.
        Assert.Equal(time.Distinct().Order(), time);
        Assert.True(referee.IsOver);
    }

    [Fact]
    public void A_tower_that_falls_in_the_last_moment_counts_as_its_players_were_told()
    {
        using var referee = Start(out _, out _);
        ControllerCombat.UnitsJ2[0].Die();
        // The second tower falls 0.1 s before the end of regular time. Counted, it makes 1 to 1
        // and leads to sudden death, so the 61 s run past 244; missed, it would leave the host a 1
        // to 0 win.
        Advance(referee, (float)(183.9 - MultiplayerEventsManager.TempEcoule));
        ControllerCombat.UnitsJ1[0].Die();
        Advance(referee, 61);

        var result = Assert.Single(said.OfType<RefereeResult>());
        Assert.Equal((0, 1, 1), (result.Status, result.HostStars, result.GuestStars));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void One_player_is_enough_for_a_start_and_none_for_no_result(bool hasPlayer)
    {
        using var referee = new Referee(CreateOrder(), said.Add);
        using var guest = hasPlayer ? new ProtocolClient(Port, RefereeOrders.GuestTicket, playerId: 2) : null;
        // The referee still hopes for a second player at 4.9 s. By 30.9 s it has begun with one,
        // or is over if nobody came.
        Advance(referee, 4.9f);
        Assert.Empty(said.OfType<RefereeStarted>());

        Advance(referee, 26);
        Assert.Equal((hasPlayer, !hasPlayer), (said[^1] is RefereeStarted, referee.IsOver));
    }

    [Fact]
    public void Of_its_ports_a_match_takes_the_first_that_is_free()
    {
        // Port 0 lets the system choose a free port, which the neighbour holds until the test
        // ends. The referee may try 20 ports from there, so 1 to 19 above it remain.
        using var neighbour = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0));
        var takenPort = ((IPEndPoint)neighbour.Client.LocalEndPoint!).Port;
        using var referee = new Referee(CreateOrder() with { Port = takenPort, Ports = 20 }, said.Add);

        Assert.InRange(Port, takenPort + 1, takenPort + 19);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Matches_that_begin_at_the_same_moment_never_share_a_port(bool canShare)
    {
        using var neighbour = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0));
        var first = ((IPEndPoint)neighbour.Client.LocalEndPoint!).Port;
        var matches = new ServerSocketTrelk[8];
        // The sockets are opened in parallel so that several look for a free port at the same
        // time; two could otherwise find the same one free before either has taken it. Each thread
        // writes only its own place in the array.
        Parallel.For(0, matches.Length, i => matches[i] = new(IPAddress.IPv6Any, first, ports: 100, canShare) { Admits = _ => true });

        Assert.Distinct(matches.Select(match => match.Port));
        foreach (var match in matches) match.Dispose();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Each_address_of_the_machine_answers_for_itself(bool canShare)
    {
        if (!canShare) Loopback.MustHaveMany();
        using var match = new ServerSocketTrelk(IPAddress.IPv6Any, port: 0, canShare: canShare) { Admits = _ => true };
        IPAddress[] ofName = canShare && OperatingSystem.IsLinux() && Loopback.HasMany ? [IPAddress.Parse("127.0.1.1")] : [];
        // Link-local IPv6 addresses are left out, as they can be reached only together with the
        // interface they belong to.
        var addresses = NetworkInterface.GetAllNetworkInterfaces().SelectMany(adapter => adapter.GetIPProperties().UnicastAddresses)
            .Select(known => known.Address).Where(address => !address.IsIPv6LinkLocal);
        Assert.All(addresses.Concat(ofName), address =>
        {
            // The player calls from the loopback: a single socket for all addresses would answer from there, not from the address that was
            // called.
            var player = new NetManager(new EventBasedNetListener()) { IPv6Enabled = true };
            // In manual mode no thread of the library runs, so the loop below has to serve both
            // ends in turn, for 120 frames at most. ManualUpdate counts in milliseconds, hence the
            // factor of 1000.
            player.StartInManualMode(IPAddress.Loopback, IPAddress.IPv6Loopback, port: 0);
            var line = player.Connect(new IPEndPoint(address, match.Port), "");
            for (var frames = 120; frames > 0 && line.ConnectionState != ConnectionState.Connected; frames--)
            {
                match.Receive();
                match.Flush(Time.FrameDelta);
                player.PollEvents();
                player.ManualUpdate(Time.FrameDelta * 1000);
            }

            Assert.Equal(ConnectionState.Connected, line.ConnectionState);
            player.Stop();
        });
    }

    [Fact]
    public void A_name_whose_first_address_is_silent_is_reached_by_its_second()
    {
        using var referee = new Referee(CreateOrder(), said.Add);
        using var socket = new ClientSocketTrelk
        {
            Ticket = RefereeOrders.HostTicket,
            Resolver = _ => Task.FromResult<IPAddress[]>([IPAddress.Parse("127.0.0.2"), IPAddress.Loopback]),
        };
        socket.Connect("jardin", Port);
        Advance(referee, 3);

        Assert.True(socket.IsConnected);
    }

    /// <summary>
    /// Steps the referee 60 times per second of the match, rounded down. The condition is checked
    /// before each step, so one that already holds means no step at all, and running out of time
    /// raises no error.
    /// </summary>
    private static void Advance(Referee referee, float seconds, Func<bool>? until = null)
    {
        for (var remaining = (int)(seconds * 60); remaining > 0 && !referee.IsOver && until?.Invoke() != true; remaining--) referee.Step();
    }

    /// <param name="until">In seconds of the match; without it, until everybody may play.</param>
    private Referee Start(out ProtocolClient host, out ProtocolClient guest, float until = 3)
    {
        // The host is created before the guest, but both connect only while the referee is
        // stepped. If the match has not begun after 10 s, Start returns all the same, and the test
        // fails at its own assertions.
        var referee = new Referee(CreateOrder() with { SteppedFrom = Now }, said.Add);
        host = new(Port, RefereeOrders.HostTicket, playerId: 1);
        guest = new(Port, RefereeOrders.GuestTicket, playerId: 2);
        Advance(referee, 10, () => MultiplayerEventsManager.PartieStarted && MultiplayerEventsManager.TempEcoule >= until);
        return referee;
    }
}
