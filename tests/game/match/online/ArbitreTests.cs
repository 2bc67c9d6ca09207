/*
 * Steps a referee inside the test process while ProtocolClient players send it raw messages and
 * record its answers. Commencer builds the referee, connects host and guest with their tickets and
 * steps until play is open; Avancer then moves time by 60 steps a second. Because the referee
 * shares the process, tests also read and set the static match state directly, where the guest is
 * J2. The referee's reports gather in dit, which also yields the port, so a referee must exist
 * before a client can connect.
 */
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using LiteNetLib;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Net;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Params;
using Pellomar.Trials;
using static Pellomar.Common.CustomOpCodes;

namespace Pellomar.Tests.Game.Match.Online;

/// <summary>The referee in this process, and players who only speak the protocol.</summary>
public sealed class ArbitreTests : EnLigne
{
    /// <summary>
    /// Each entry spoils a play of slot 0 by the guest just before it is sent, so one rule at a
    /// time is broken.
    /// </summary>
    private static readonly Dictionary<string, Action<ClientAction_ClickStack_Packet>> triches = new()
    {
        ["a card that is not in the hand yet"] = coup => coup.IdStack = 4,
        ["a place in the hand that there is not"] = coup => coup.IdStack = -1,
        ["on the other's floor"] = coup => coup.Etage = coup.Etage.Autre,
        ["behind the lane"] = coup => coup.PosX = -1,
        ["at the other's towers"] = coup => coup.PosX = 1300,
        ["for the other side"] = coup => coup.Owner = !coup.Owner,
        ["under a number of the other's"] = coup => coup.IDAction -= 100_000,
        ["without the nectar, whatever he says of a discount"] = coup =>
        {
            // The flag is merely the sender's claim. The gauge is lowered in the referee's own
            // state, so the refusal shows that the price is checked there.
            coup.Discount = true;
            PartieController.JaugeJ2.QuantityElixir = 1;
        },
    };

    /// <summary>
    /// Each entry sends one message of a flood. The first takes a new action number with each play,
    /// while the second pins it to 200001, so the referee sees one play repeated.
    /// </summary>
    private static readonly Dictionary<string, Action<ProtocolClient>> fleaux = new()
    {
        ["plays that are refused"] = joueur => joueur.Play(4),
        ["the same refused play"] = joueur => joueur.Play(4, tamper: coup => coup.IDAction = 200_001),
        ["nonsense"] = joueur => joueur.Send(ClientAction_ClicStack, [1]),
        ["what is no message"] = joueur => joueur.Send(new Frame([0])),
    };

    private readonly List<RefereeLine> dit = [];

    public static TheoryData<string> Triches => [.. triches.Keys];

    public static TheoryData<string> Fleaux => [.. fleaux.Keys];

    /// <summary>
    /// Single throws unless exactly one ready report has come, so this can be read only after the
    /// referee has been built.
    /// </summary>
    private int Port => dit.OfType<RefereeReady>().Single().Port;

    [Fact]
    public void A_play_is_paid_told_to_both_and_happens_once_however_often_it_comes()
    {
        using var arbitre = Commencer(out var hote, out var invite);
        var nectar = PartieController._quantityElixirJ2;
        invite.Play(1);
        // Each Play raises IDAction, and lowering it by one gives this play the number of the
        // first. It therefore counts as a repeat, and the number that was played is
        // invite.IDAction - 1 below.
        invite.Play(1, tamper: coup => coup.IDAction--);
        Avancer(arbitre, 0.2f);

        var pop = Assert.Single(hote.Received.OfType<GameServer_InstancierFruit>());
        Assert.Equal((true, false, Deck[1], Floor.up, invite.IDAction - 1), (pop.Autorise, pop.Owner, pop.IdFruit, pop.Etage, pop.IDAction));
        // The played card, 30, has moved to the end of the list and 4 has taken its slot.
        Assert.Equal([1, 4, 3, 2, 5, 8, 13, 30], pop.SyncStack);
        // The guest gets the same answer twice, once for each sending, while the host is told
        // once. The packets are compared by their text.
        Assert.Equal([$"{pop}", $"{pop}"], invite.Received.OfType<GameServer_InstancierFruit>().Select(redit => $"{redit}"));
        // Towers are left out, so a repeat that created fighters again would make this count
        // larger than the list of announced ids.
        Assert.Equal(pop.ViewIDs.Count, ControllerCombat.UnitsJ2.Count(fruit => !fruit.IsTower));
        Assert.Equal(nectar - ParamsJeu.GetCoutNectar(Deck[1]), PartieController._quantityElixirJ2);
    }

    [Fact]
    public void A_discount_ends_with_its_last_use()
    {
        using var arbitre = Commencer(out _, out var invite);
        PartieController.Discounts.Clear();
        PartieController.Discounts.AddRange(Enumerable.Repeat(0, 10));
        // One use is left and the gauge is empty, so the first play can pass only by the discount
        // and the second has nothing to pay with.
        PartieController.nbUseSoldesJ2 = 1;
        PartieController.JaugeJ2.QuantityElixir = 0;
        invite.Play(0);
        invite.Play(0);
        Avancer(arbitre, 0.1f);

        Assert.Equal([true, false], invite.Received.OfType<GameServer_InstancierFruit>().Select(reponse => reponse.Autorise));
    }

    [Theory]
    [MemberData(nameof(Triches))]
    public void A_forbidden_play_is_refused_to_its_player_and_changes_nothing(string triche)
    {
        using var arbitre = Commencer(out var hote, out var invite);
        invite.Play(0, tamper: triches[triche]);
        // Read after Play because one of the tampers lowers the gauge while the play is being
        // made; read earlier, the comparison below would fail for that case.
        var nectar = PartieController._quantityElixirJ2;
        // Drops what came during the start, so the answers counted below belong to the forbidden
        // play.
        invite.Received.Clear();
        Avancer(arbitre, 0.1f);

        Assert.False(invite.Received.OfType<GameServer_InstancierFruit>().Single().Autorise);
        // A refusal also brings the guest's gauge and hand, which undo whatever the client has
        // already shown as spent. On the wire the guest's gauge has Owner false.
        Assert.Equal(nectar, invite.Received.OfType<GameServer_MajJauge>().Last(jauge => !jauge.Owner).NectarActu);
        Assert.Equal(Deck, invite.Received.OfType<GameServer_MajDeck>().Single().SyncStackAdv);
        Assert.Empty(hote.Received.OfType<GameServer_InstancierFruit>());
        Assert.All(ControllerCombat.UnitsJ1.Concat(ControllerCombat.UnitsJ2), fruit => Assert.True(fruit.IsTower));
    }

    [Fact]
    public void A_mushroom_is_cast_only_from_an_own_slot_and_only_when_it_has_grown_again()
    {
        using var arbitre = Commencer(out _, out var invite);
        var sort = GestionSpells.ParId(6)!.monSpell!;
        // Sends a cast under a fresh action number and returns the answer with that number. Single
        // fails if the referee stays silent or answers twice.
        bool Lancer(int slot, int niveauEnPlus = 0)
        {
            var demande = new GameServer_StartPouvoir
            {
                ViewID = slot,
                PouvoirID = sort.ID,
                PouvoirNiv = sort.NIV + niveauEnPlus,
                IDAction = ++invite.IDAction,
            };
            invite.Send(CustomOpCodes.ClientAction_ClicPouvoirChampi, demande.ToBytes());
            Avancer(arbitre, 0.1f);
            return invite.Received.OfType<GameServer_StartPouvoir>().Single(reponse => reponse.IDAction == invite.IDAction).Autorise;
        }

        // Slots 4 and 99 are refused, and so is a level 5 too high. These refusals do not start
        // the reload, since the fourth cast passes; the fifth then falls into it.
        Assert.Equal([false, false, false, true, false], [Lancer(4), Lancer(99), Lancer(6, niveauEnPlus: 5), Lancer(6), Lancer(6)]);
        // With the 0.1 that each cast takes, the next attempt comes about 0.8 seconds before the
        // reload is over, and the one after it about 0.3 seconds past it.
        Avancer(arbitre, sort.ReloadTime - 1);
        Assert.False(Lancer(6));
        Avancer(arbitre, 1);
        Assert.True(Lancer(6));
    }

    [Fact]
    public void Nonsense_costs_nobody_the_match_and_a_wrong_ticket_opens_nothing()
    {
        using var arbitre = Commencer(out var hote, out var invite);
        using var intrus = new ProtocolClient(Port, "autre", playerId: 1);
        // The fixed seed repeats the same nonsense in each run, so a failure can be reproduced.
        var hasard = new Random(1);
        for (var i = 0; i < 300; i++)
        {
            // The upper bounds are exclusive: codes run from 31 to 39 and bodies from 0 to 29
            // bytes. One message goes out per step, which keeps this apart from the flood test.
            invite.Send((CustomOpCodes)hasard.Next(31, 40), hasard.GetItems<byte>([0, 1, 6, 255], hasard.Next(30)));
            arbitre.Step();
        }

        hote.Play(0);
        Avancer(arbitre, 0.1f);

        Assert.False(intrus.IsConnected);
        Assert.True(Assert.Single(hote.Received.OfType<GameServer_InstancierFruit>()).Autorise);
        // Random bytes may happen to form a valid emote. Those that reach the host must exist and
        // be marked as the guest's.
        Assert.All(hote.Received.OfType<GameServer_AfficheEmote>(), emote => Assert.True(Emotes.Existe(emote.IdEmote) && !emote.Owner));
    }

    [Theory]
    [MemberData(nameof(Fleaux))]
    public void Whoever_floods_the_referee_is_disconnected_and_the_other_plays_on(string fleau)
    {
        List<string> journal = [];
        using var arbitre = Commencer(out var hote, out var invite);
        Log.Written += journal.Add;
        // Counts the guest's connections. A value above 1 at the end proves that the flooder was
        // thrown out at least once.
        var lignes = 1;
        for (var images = 0; images < 600; images++)
        {
            if (invite.IsDisconnected)
            {
                // The flooder returns with the same valid ticket, so the pressure lasts through
                // all 600 steps, or 10 seconds.
                invite = new(Port, RefereeOrders.GuestTicket, playerId: 2);
                lignes++;
            }

            // At 60 steps a second this makes 12,000 messages a second.
            for (var fois = 0; fois < 200; fois++) fleaux[fleau](invite);
            arbitre.Step();
        }

        Log.Written -= journal.Add;
        hote.Play(0);
        Avancer(arbitre, 0.1f);

        var pop = Assert.Single(hote.Received.OfType<GameServer_InstancierFruit>());
        Assert.True(pop.Autorise);
        // The time stamped on the host's play must match the referee's clock, so the flood has not
        // left the play waiting.
        Assert.Equal(MultiplayerEventsManager.TempEcoule, pop.TempsEcoule, tolerance: 0.2);
        Assert.True(lignes > 1);
        // At most one error line may be written, however many bad messages came, so a flood cannot
        // fill the log.
        Assert.InRange(journal.Count(ligne => ligne.StartsWith("error", StringComparison.Ordinal)), 0, 1);
    }

    [Fact]
    public void A_burst_after_a_silence_and_a_nervous_finger_are_no_flood()
    {
        using var arbitre = Commencer(out _, out var invite);
        // Sixty plays arrive before a single step, as after a stalled line. The loop below then
        // sends one every third step, which is 20 a second for 10 seconds.
        for (var fois = 0; fois < 60; fois++) invite.Play(4);
        for (var images = 0; images < 600; images++)
        {
            if (images % 3 == 0) invite.Play(4);
            arbitre.Step();
        }

        Assert.True(invite.IsConnected);
    }

    [Fact]
    public void Silent_lines_with_one_ticket_leave_room_for_the_other_player()
    {
        using var arbitre = new Arbitre(Ordre(), dit.Add);
        // Nine connections present the guest's ticket and then say nothing, as if one player kept
        // opening lines.
        var muets = Enumerable.Range(0, 9).Select(_ => new ClientSocketTrelk { Ticket = RefereeOrders.GuestTicket }).ToList();
        foreach (var muet in muets)
        {
            muet.Connect("127.0.0.1", Port);
            Avancer(arbitre, 0.1f);
        }

        using var hote = new ProtocolClient(Port, RefereeOrders.HostTicket, playerId: 1);
        Avancer(arbitre, 0.5f);

        // The newest line with a ticket stays and the first has been closed, so the host still
        // finds a place.
        Assert.Equal((true, false, true), (hote.IsConnected, muets[0].IsConnected, muets[^1].IsConnected));
        foreach (var muet in muets) muet.Dispose();
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1.9f, false)]
    [InlineData(2.9f, true)]
    public void Nobody_plays_during_the_countdown(float secondes, bool permis)
    {
        // The play opens somewhere between the last two rows: at 1.9 it is refused, at 2.9
        // accepted. The 0.05 seconds after it are three steps, enough for the answer without
        // leaving the countdown of the second row.
        using var arbitre = Commencer(out _, out var invite, jusqua: secondes);
        invite.Play(0);
        Avancer(arbitre, 0.05f);

        Assert.Equal(permis, Assert.Single(invite.Received.OfType<GameServer_InstancierFruit>()).Autorise);
    }

    [Theory]
    [InlineData(true, 38)]
    [InlineData(false, 10)]
    public void Faces_are_passed_on_for_as_long_as_somebody_stays_on_the_field(bool reste, int secondes)
    {
        using var arbitre = Commencer(out var hote, out var invite);
        // The 300 seconds are only a ceiling; stepping stops at the first report of a result.
        Avancer(arbitre, 300, () => dit[^1] is RefereeResult);
        arbitre.Recompenser("{}");
        invite.Dispose();
        if (!reste) hote.Dispose();
        // Stops one second before the end of the row's span, so the emote is sent while the
        // referee must still be running.
        Avancer(arbitre, secondes - 1);
        hote.Send(ClientAction_SendEmote, new GameServer_AfficheEmote().ToBytes());
        Avancer(arbitre, 0.2f);
        // In the second row the host has already gone, so nothing is received, yet the referee has
        // not finished either.
        Assert.Equal((reste ? 1 : 0, false), (hote.Received.OfType<GameServer_AfficheEmote>().Count(), arbitre.Termine));

        hote.Dispose();
        // Once the last player has left, the referee must end within these 7 seconds.
        Avancer(arbitre, 7);
        Assert.True(arbitre.Termine);
    }

    [Fact]
    public void A_player_who_comes_back_replaces_the_old_connection_and_is_told_all()
    {
        using var arbitre = Commencer(out _, out var invite);
        invite.Play(0);
        Avancer(arbitre, 2);
        // The old connection is still open here, so the same ticket is in use twice until the
        // referee drops the older one.
        using var revenu = new ProtocolClient(Port, RefereeOrders.GuestTicket, playerId: 2);
        Avancer(arbitre, 0.3f);

        Assert.False(invite.IsConnected);
        // The returning player takes up the last action number; starting again from a lower one
        // would make new plays look like repeats.
        Assert.Equal(invite.IDAction, revenu.IDAction);
        Assert.Equal([101, 102, 103], revenu.Received.OfType<GameServer_ActionFruit_Hit>().Select(vie => vie.ViewID).Distinct().Order());
        // The hand is the one after the play: 4 already stands in slot 0.
        Assert.Equal(4, revenu.Received.OfType<GameServer_MajDeck>().First().SyncStackAdv[0]);
        Assert.NotEmpty(revenu.Received.OfType<GameServer_Score>());
    }

    [Fact]
    public void A_match_that_all_have_left_is_played_to_the_end_of_its_sudden_death_and_told_once()
    {
        using var arbitre = Commencer(out var hote, out var invite);
        hote.Dispose();
        invite.Dispose();
        // With nobody connected the referee must still go on by itself. Avancer returns early once
        // it has finished.
        Avancer(arbitre, 300);

        var resultat = Assert.Single(dit.OfType<RefereeResult>());
        var temps = ReplayArchive.FromBytes(resultat.Archive).Records.ConvertAll(record => record.TempsEcoule);
        Assert.Equal((0, 0, 0), (resultat.Status, resultat.HostStars, resultat.GuestStars));
        // The normal clock runs to 184 and sudden death adds 60, so the last record but one lies
        // at 244.
        Assert.Equal(244, temps[^2], tolerance: 0.1);
        // Equal to its own distinct, sorted copy, the list must rise strictly, with no moment
        // recorded twice.
        Assert.Equal(temps.Distinct().Order(), temps);
        Assert.True(arbitre.Termine);
    }

    [Fact]
    public void A_tower_that_falls_in_the_last_moment_counts_as_its_players_were_told()
    {
        using var arbitre = Commencer(out _, out _);
        ControllerCombat.UnitsJ2[0].Die();
        // Stops 0.1 seconds before the normal clock ends at 184. The host's tower falls there, and
        // its star must still count, or the result would be 1 to 0 instead of a draw.
        Avancer(arbitre, (float)(183.9 - MultiplayerEventsManager.TempEcoule));
        ControllerCombat.UnitsJ1[0].Die();
        // Covers the 60 seconds of sudden death and the rest of the normal clock.
        Avancer(arbitre, 61);

        var resultat = Assert.Single(dit.OfType<RefereeResult>());
        Assert.Equal((0, 1, 1), (resultat.Status, resultat.HostStars, resultat.GuestStars));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void One_player_is_enough_for_a_start_and_none_for_no_result(bool quelquun)
    {
        using var arbitre = new Arbitre(Ordre(), dit.Add);
        using var invite = quelquun ? new ProtocolClient(Port, RefereeOrders.GuestTicket, playerId: 2) : null;
        Avancer(arbitre, 4.9f);
        Assert.Empty(dit.OfType<RefereeStarted>());

        // Brings the total to 30.9 seconds. By then a single player has his match, while a referee
        // without players has ended.
        Avancer(arbitre, 26);
        Assert.Equal((quelquun, !quelquun), (dit[^1] is RefereeStarted, arbitre.Termine));
    }

    [Fact]
    public void Of_its_ports_a_match_takes_the_first_that_is_free()
    {
        // Holds the first port of the range, so the referee has to move on to one of the 19 after
        // it.
        using var voisin = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0));
        var pris = ((IPEndPoint)voisin.Client.LocalEndPoint!).Port;
        using var arbitre = new Arbitre(Ordre() with { Port = pris, Ports = 20 }, dit.Add);

        Assert.InRange(Port, pris + 1, pris + 19);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Matches_that_begin_at_the_same_moment_never_share_a_port(bool canShare)
    {
        using var voisin = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0));
        var premier = ((IPEndPoint)voisin.Client.LocalEndPoint!).Port;
        var matchs = new ServerSocketTrelk[8];
        // The constructors race for one range whose first port is already taken. Each iteration
        // writes its own array slot, so the array needs no lock.
        Parallel.For(0, matchs.Length, i => matchs[i] = new(IPAddress.IPv6Any, premier, ports: 100, canShare) { Admits = _ => true });

        Assert.Distinct(matchs.Select(match => match.Port));
        foreach (var match in matchs) match.Dispose();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Each_address_of_the_machine_answers_for_itself(bool canShare)
    {
        if (!canShare) Loopback.MustHaveMany();
        using var match = new ServerSocketTrelk(IPAddress.IPv6Any, port: 0, canShare: canShare) { Admits = _ => true };
        // Adds one more loopback address to those the network cards report, but only on Linux with
        // sharing and where the machine has many.
        IPAddress[] duNom = canShare && OperatingSystem.IsLinux() && Loopback.HasMany ? [IPAddress.Parse("127.0.1.1")] : [];
        var adresses = NetworkInterface.GetAllNetworkInterfaces().SelectMany(carte => carte.GetIPProperties().UnicastAddresses)
            .Select(connue => connue.Address).Where(adresse => !adresse.IsIPv6LinkLocal);
        Assert.All(adresses.Concat(duNom), adresse =>
        {
            // From the loopback: left alone, the system would answer by the loopback as well.
            var joueur = new NetManager(new EventBasedNetListener()) { IPv6Enabled = true };
            joueur.StartInManualMode(IPAddress.Loopback, IPAddress.IPv6Loopback, port: 0);
            var ligne = joueur.Connect(new IPEndPoint(adresse, match.Port), "");
            // Allows at most 120 frames for the handshake. Both ends are pumped by hand on this
            // thread, so leaving out either side would stall it.
            for (var images = 120; images > 0 && ligne.ConnectionState != ConnectionState.Connected; images--)
            {
                match.Receive();
                match.Flush(Time.FrameDelta);
                joueur.PollEvents();
                // ManualUpdate expects milliseconds, while FrameDelta is in seconds.
                joueur.ManualUpdate(Time.FrameDelta * 1000);
            }

            Assert.Equal(ConnectionState.Connected, ligne.ConnectionState);
            joueur.Stop();
        });
    }

    [Fact]
    public void A_name_whose_first_address_is_silent_is_reached_by_its_second()
    {
        using var arbitre = new Arbitre(Ordre(), dit.Add);
        using var socket = new ClientSocketTrelk
        {
            Ticket = RefereeOrders.HostTicket,
            Resolver = _ => Task.FromResult<IPAddress[]>([IPAddress.Parse("127.0.0.2"), IPAddress.Loopback]),
        };
        socket.Connect("jardin", Port);
        Avancer(arbitre, 3);

        Assert.True(socket.IsConnected);
    }

    private static void Avancer(Arbitre arbitre, float secondes, Func<bool>? jusqua = null)
    {
        // The count is cut to whole steps: 0.1 seconds give 6 and 0.05 give 3. The condition is
        // tested before each step, and a finished referee is not stepped again.
        for (var reste = (int)(secondes * 60); reste > 0 && !arbitre.Termine && jusqua?.Invoke() != true; reste--) arbitre.Step();
    }

    /// <param name="jusqua">In seconds of the match; without it, until everybody may play.</param>
    private Arbitre Commencer(out ProtocolClient hote, out ProtocolClient invite, float jusqua = 3)
    {
        var arbitre = new Arbitre(Ordre() with { SteppedFrom = Maintenant }, dit.Add);
        hote = new(Port, RefereeOrders.HostTicket, playerId: 1);
        invite = new(Port, RefereeOrders.GuestTicket, playerId: 2);
        // After 10 seconds the wait gives up without failing, so a match that did not start shows
        // itself only in the test's own assertions.
        Avancer(arbitre, 10, () => MultiplayerEventsManager.PartieStarted && MultiplayerEventsManager.TempEcoule >= jusqua);
        return arbitre;
    }
}
