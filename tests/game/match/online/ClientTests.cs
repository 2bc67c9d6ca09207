/*
 * Runs the game's real client as the guest against a scripted server. Dire queues what the server
 * says, Avancer lets time pass on both sides, and Recus returns what the client has sent; the
 * tests then compare those messages with the client's static match state. The client shows itself
 * as J1 although the server counts it as the second player, so sides, stars and results arrive
 * turned round. The client also plays events half a second behind the server, which is why many
 * steps advance by 0.6.
 */
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Net;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Util;
using Pellomar.Game.Web;
using Pellomar.Trials;
using static Pellomar.Common.CustomOpCodes;

namespace Pellomar.Tests.Game.Match.Online;

/// <summary>The game's own client, as the guest, before a server that does what the test says.</summary>
public sealed class ClientTests : EnLigne
{
    /// <summary>
    /// The id under which the scripted answers and blows name their fighter, so a later message can
    /// refer to one created earlier.
    /// </summary>
    private const int id = 200;

    /// <summary>
    /// The hand after slot 0 has been played: 4 has taken the place of card 1, which has gone to
    /// the end.
    /// </summary>
    private static readonly List<int> mainSuivante = [4, 30, 3, 2, 5, 8, 13, 1];

    private static List<Abs_IA> LesMiens => ControllerCombat.UnitsJ1.FindAll(fruit => fruit.SurLeTerrain);

    private static List<Abs_IA> LesSiens => ControllerCombat.UnitsJ2.FindAll(fruit => fruit.SurLeTerrain);

    /// <summary>
    /// The first row answers in time with the same card, so the predicted fighter stays. The second
    /// names another card, and the third comes after the prediction has been withdrawn; both need a
    /// new fighter.
    /// </summary>
    [Theory]
    [InlineData(0.1f, 1, true)]
    [InlineData(0.1f, 2, false)]
    [InlineData(2, 1, false)]
    public void A_card_is_paid_and_seen_at_once_and_its_fighter_stays_if_the_answer_is_in_time_and_the_same(
        float retard, int carte, bool garde)
    {
        using var serveur = new ServeurScripte(Ordre());
        var nectar = PartieController._quantityElixir;
        // Remembers the predicted fighter by its temporary id, which later tells whether it was
        // kept or replaced by another.
        var predit = Jouer().GetIDTemporaire;
        Assert.Equal(nectar - ParamsJeu.GetCoutNectar(1), PartieController._quantityElixir);
        Assert.False(LesMiens[0].Initialized);

        serveur.Avancer(retard);
        // An unanswered fighter is still on the field after 0.1 seconds and gone after 2.
        Assert.Equal(retard < 1.5f, LesMiens.Count == 1);
        var coup = Assert.Single(serveur.Recus(ClientAction_ClicStack)).Deserialize(new ClientAction_ClickStack_Packet());
        // The place 3 on the lane travels as 300, and the client's own floor as bottom.
        Assert.Equal((0, false, Floor.bottom, 300), (coup.IdStack, coup.Owner, coup.Etage, coup.PosX));

        // The answer is sent twice on purpose; the second must not create another fighter.
        serveur.Dire(Reponse(carte)).Dire(Reponse(carte)).Avancer(0.6f);
        var fruit = Assert.Single(LesMiens);
        Assert.Equal((carte, id, true, garde), (fruit.NumFruit, fruit.syncid, fruit.Initialized, fruit.GetIDTemporaire == predit));
        Assert.Equal(mainSuivante, MesStacks.CreateListStacks());

        // Leaves time for a repeat to go out, proving that an answered play is not sent again.
        serveur.Avancer(3);
        Assert.Single(serveur.Recus(ClientAction_ClicStack));
    }

    [Fact]
    public void While_a_play_waits_own_nectar_and_hand_are_not_taken_and_after_its_refusal_they_are()
    {
        using var serveur = new ServeurScripte(Ordre());
        Jouer();
        var paye = PartieController._quantityElixir;
        serveur.Dire(Jauge(hote: false, 10)).Dire(Jauge(hote: true, 1)).Dire(new GameServer_MajDeck { SyncStackAdv = mainSuivante })
            .Avancer(0.6f);
        // The server's 10 for the guest is ignored while the play waits, because it may not
        // include the price yet. The host's gauge has nothing to wait for and is taken at once.
        Assert.Equal((paye, 1), (PartieController._quantityElixir, PartieController._quantityElixirJ2));
        Assert.Equal(Deck, MesStacks.CreateListStacks());

        var refus = Reponse(1);
        refus.Autorise = false;
        // The refusal comes first, so nothing is waiting any more when the gauge arrives and its 9
        // is accepted.
        serveur.Dire(refus).Dire(Jauge(hote: false, 9)).Avancer(0.6f);
        Assert.Empty(LesMiens);
        Assert.Equal((9, 0), (PartieController._quantityElixir, MultiplayerEventsManager.GetPopFruitWaiting()));
        Assert.Equal(Deck, MesStacks.CreateListStacks());
    }

    [Fact]
    public void A_play_without_an_answer_is_sent_again_then_freezes_the_field_until_the_answer_comes()
    {
        using var serveur = new ServeurScripte(Ordre());
        Jouer();
        serveur.Avancer(7.4f);
        // By 7.4 seconds the play has gone out three times without freezing anything; one second
        // later the field stands still.
        Assert.Equal((3, false), (serveur.Recus(ClientAction_ClicStack).Count, MultiplayerEventsManager.IsModeLag()));

        serveur.Avancer(1);
        Assert.Equal((true, false, false), (MultiplayerEventsManager.IsModeLag(), PartieController.CanPlay, Abs_IA.canMove));

        serveur.Dire(Reponse(1)).Avancer(1);
        Assert.Equal((false, true, true), (MultiplayerEventsManager.IsModeLag(), PartieController.CanPlay, Abs_IA.canMove));
        Assert.Single(LesMiens);
        // After the freeze the client asks once for the whole state, since the late answer alone
        // does not tell what else it missed.
        Assert.Single(serveur.Recus(ClientAction_DemandeResync));
    }

    [Fact]
    public void A_play_that_was_lost_with_the_connection_is_sent_again_as_soon_as_the_next_is_up()
    {
        using var serveur = new ServeurScripte(Ordre());
        // The line is cut before the play, so the play cannot leave at first. It must go out once
        // between 0.9 and 1.5 seconds.
        serveur.Raccrocher();
        Jouer();
        serveur.Avancer(0.9f);
        Assert.Empty(serveur.Recus(ClientAction_ClicStack));

        serveur.Avancer(0.6f);
        Assert.Single(serveur.Recus(ClientAction_ClicStack));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_game_that_another_device_has_put_out_leaves_the_match_to_it(bool siegePerdu)
    {
        using var serveur = new ServeurScripte(Ordre());
        // In this case the client has already lost its line when the news comes, so an attempt to
        // reconnect must be given up too.
        if (siegePerdu) serveur.Raccrocher();
        serveur.Avancer(0.5f);

        ComportementErreurs.ResetGameFromError(RetourServeur.MULTI_NAVIGATEUR, MasterEvents.OtherDevice, -1);
        serveur.Avancer(3);

        Assert.False(serveur.JoueurConnecte);
    }

    [Fact]
    public void Four_seconds_of_silence_freeze_the_field_and_twenty_more_end_the_game()
    {
        using var serveur = new ServeurScripte(Ordre()) { Muet = true };
        // One last message marks the start of the silence. The 4 seconds to the freeze and the 20
        // more to the end are checked at 3.9, 22.9 and 25.9.
        serveur.Dire(new GameServer_Score()).Avancer(3.9f);
        Assert.False(MultiplayerEventsManager.IsModeLag());

        serveur.Avancer(19);
        Assert.Equal((true, false), (MultiplayerEventsManager.IsModeLag(), ComportementErreurs.PreventResetGame));

        serveur.Avancer(3);
        Assert.True(ComportementErreurs.PreventResetGame);
    }

    [Fact]
    public void A_mushroom_works_only_when_the_server_has_agreed()
    {
        using var serveur = new ServeurScripte(Ordre());
        serveur.Avancer(2);
        var slot = GestionSpells.Slot1!;
        // Using the slot only sends a request: two seconds later it is still available, as no
        // answer has come.
        slot.UseSpell();
        serveur.Avancer(2);
        Assert.Equal(Abs_Pouvoir.State.Dispo, slot.Etat);

        var usage = Assert.Single(serveur.Recus(ClientAction_ClicPouvoirChampi)).Deserialize(new GameServer_StartPouvoir());
        // The client's own request is turned into the answer, so slot, spell and action number
        // match by themselves.
        usage.Autorise = true;
        serveur.Dire(usage).Avancer(1);
        Assert.Equal((6, Abs_Pouvoir.State.Using), (usage.ViewID, slot.Etat));
        Assert.Single(serveur.Recus(ClientAction_ClicPouvoirChampi));
    }

    [Fact]
    public void Events_wait_for_their_moment_and_those_of_one_moment_keep_their_order()
    {
        using var serveur = new ServeurScripte(Ordre());
        // Two blows are due now and one 0.2 later, and the client plays each half a second after
        // its time. Nothing has happened at 0.4; at 0.6 the blows of 50 and 40 have fallen in that
        // order, leaving 40, while the one of 30 waits until 0.7.
        serveur.Dire(Coup(vie: 30, serveur.Temps + 0.2)).Dire(Coup(vie: 50, serveur.Temps)).Dire(Coup(vie: 40, serveur.Temps)).Avancer(0.4f);
        Assert.Empty(LesSiens);

        // It was never announced: the state that comes with the blow creates it.
        serveur.Avancer(0.2f);
        Assert.Equal((id, 40, Floor.up), (LesSiens.Single().syncid, LesSiens[0].viesync, LesSiens[0].FloorFruit));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_fighter_that_the_game_does_not_know_is_passed_over(bool annonce)
    {
        const int inconnu = 200;
        using var serveur = new ServeurScripte(Ordre());
        var coup = Coup(vie: 50);
        coup.ID = inconnu;

        // The unknown number comes once in the announcement of a fighter and once in the state
        // that a blow carries, since either can create one.
        serveur.Dire(annonce ? Reponse(inconnu) : coup).Avancer(0.6f);

        Assert.Empty(LesMiens.Concat(LesSiens));
    }

    [Fact]
    public void A_fighter_on_the_list_of_the_dead_leaves_and_nothing_brings_it_back()
    {
        using var serveur = new ServeurScripte(Ordre());
        serveur.Dire(Coup(vie: 50)).Avancer(0.6f);
        // The list also holds 999, which belongs to nobody and must not keep the known fighter
        // from leaving.
        serveur.Dire(CustomOpCodes.GameServer_DeadIAs, new GameServer_DeadIAs { liste = [id, 999] }.ToBytes()).Avancer(3);
        // A blow creates a fighter that was never announced, but it must not do so for one that is
        // listed as dead.
        serveur.Dire(Coup(vie: 40)).Avancer(0.6f);

        Assert.Empty(LesSiens);
    }

    [Fact]
    public void An_envelope_that_comes_twice_is_acknowledged_twice_and_opened_once()
    {
        using var serveur = new ServeurScripte(Ordre());
        // The two scores differ so that the result shows which envelope was opened. The first
        // gives the host one star, and the client counts it as StarP2.
        serveur.Dire(GameServerAction_Score, new GameServer_Score { ScoreJ1 = 1 }.ToBytes(), enveloppe: 42)
            .Dire(GameServerAction_Score, new GameServer_Score { ScoreJ1 = 2 }.ToBytes(), enveloppe: 42)
            .Avancer(0.1f);

        Assert.Equal([42, 42], serveur.Recus(ClientAction_ValideAction).Select(message => message.AsInt()));
        Assert.Equal((0, 1), (PartieController.StarP1, PartieController.StarP2));
    }

    /// <summary>
    /// In the second row the client's time is 31, which leaves 184 - 31 = 153. In the third it is
    /// 201, past the normal clock, so sudden death counts: 244 - 201 = 43.
    /// </summary>
    [Theory]
    [InlineData(0, 180, 0)]
    [InlineData(30, 153, 1)]
    [InlineData(200, 43, 1)]
    public void The_clock_is_the_servers_and_who_comes_late_asks_for_all(int dejaJoue, float reste, int demandes)
    {
        using var serveur = new ServeurScripte(Ordre(), dejaJoue);

        Assert.Equal(serveur.Temps - 0.5, MultiplayerEventsManager.TempEcoule, tolerance: 0.05);
        Assert.Equal(reste, PartieController.TempsRestant, tolerance: 0.1);
        Assert.Equal(demandes, serveur.Recus(ClientAction_DemandeResync).Count);
    }

    /// <summary>
    /// The IPv4 addresses of this machine, from which one case is built that is local without being
    /// loopback.
    /// </summary>
    private static IEnumerable<IPAddress> OwnAddresses => NetworkInterface.GetAllNetworkInterfaces()
        .SelectMany(link => link.GetIPProperties().UnicastAddresses, (_, own) => own.Address)
        .Where(own => own.AddressFamily == AddressFamily.InterNetwork);

    /// <summary>
    /// The flag says whether the address leads to this machine, by loopback, by host name or by one
    /// of its own addresses.
    /// </summary>
    public static TheoryData<string, bool> Adresses { get; } = new()
    {
        { "http://127.0.0.1/", true },
        { $"https://{Dns.GetHostName()}/", true },
        { $"https://{OwnAddresses.Last()}/", true },
        { "https://203.0.113.9/", false },
        { "https://garden.example/", false },
    };

    [Theory]
    [MemberData(nameof(Adresses))]
    public void After_a_sleep_the_clock_is_at_once_that_of_the_server_which_has_slept_here_or_gone_on_elsewhere(string adresse, bool ici)
    {
        using var serveur = new ServeurScripte(Ordre(), dejaJoue: 30);
        ParamServeur.SetURLBase(adresse);
        Sommeiller(60);
        // A server on the same machine has slept as well, so its clock is put back by the same 60
        // seconds. One elsewhere has gone on, and the client has to catch up.
        if (ici) serveur.Avance -= 60;
        // The first check shows that the clock is right at once, the second that it does not drift
        // or jump afterwards.
        foreach (var secondes in new[] { 0.1f, 3 })
        {
            serveur.Avancer(secondes);
            Assert.Equal(serveur.Temps - 0.5, MultiplayerEventsManager.TempEcoule, tolerance: 0.05);
            Assert.Equal(184 - MultiplayerEventsManager.TempEcoule, PartieController.TempsRestant, tolerance: 0.1);
        }
    }

    [Fact]
    public void A_unit_of_nectar_that_the_server_counts_first_is_not_seen_twice()
    {
        using var serveur = new ServeurScripte(Ordre());
        var jauge = PartieController.JaugeJ1;
        while (jauge.Completion < 0.95f) serveur.Avancer(Time.FrameDelta);

        // The gauge is at least 0.95 full, and the server announces the next unit 0.05 ahead of
        // the client's clock.
        var nectar = jauge.QuantityElixir + 1;
        serveur.Dire(new GameServer_MajJauge
        {
            TempsEcoule = MultiplayerEventsManager.TempEcoule + 0.05,
            NectarActu = nectar,
            GainNectar = jauge.ValueIncrementation,
        });
        while (jauge.QuantityElixir < nectar) serveur.Avancer(Time.FrameDelta);

        // If the old filling were kept, the gauge would read almost a whole unit more and soon
        // count the same one again.
        Assert.Equal(nectar, jauge.GetElixirQuantite, tolerance: 0.02);
    }

    [Fact]
    public void A_match_of_other_people_is_not_joined()
    {
        // The match is between players 1 and 2, so player 3 must stop at that step and never
        // confirm the match data.
        using var serveur = new ServeurScripte(Ordre(), no_joueur: 3);

        Assert.Equal((int)Quillvexs_Client.Echec.PasAMoi, HeadlessClient.FailedStep);
        Assert.Empty(serveur.Recus(ClientAction_ValideDataPartie));
    }

    [Theory]
    [InlineData(true, """{"recompense":[{},{}]}""", true, "finie -1, reglee -1")]
    [InlineData(true, "", true, "finie -1, perdue")]
    [InlineData(false, """{"recompense":[{},{}]}""", false, "finie 1, reglee 1")]
    [InlineData(false, "oops!!", false, "finie 1, perdue")]
    [InlineData(false, """{"recompense":[{},{}]}""", true, "finie 1, reglee 1")]
    [InlineData(true, null, false, "finie -1, perdue")]
    public void The_result_comes_after_the_end_of_the_fight_and_one_that_is_no_packet_ends_it_by_the_stars(
        bool finDite, string? resultat, bool enPaquet, string attendu)
    {
        using var serveur = new ServeurScripte(Ordre());
        List<string> vu = [];
        void Finie(int statut) => vu.Add($"finie {statut}");
        void Reglee(int statut, string _) => vu.Add($"reglee {statut}");
        void Perdue() => vu.Add("perdue");
        // These events are static, so the handlers are named functions that can be removed again
        // below; left in place, they would also hear later matches.
        EvenementsDePartie.Finie += Finie;
        EvenementsDePartie.Reglee += Reglee;
        EvenementsDePartie.Perdue += Perdue;

        // Gives the guest one star and the host none. Where no end is told, this alone decides,
        // and the client reports 1.
        serveur.Dire(new GameServer_Score { ScoreJ2 = 1 });
        // The server's status 1, with 2 stars to 1, is the host's victory, which the guest reports
        // as -1.
        if (finDite) serveur.Dire(new GameServer_FinPartie { Etat = 1, EtoileJ1 = 2, EtoileJ2 = 1 });
        // No result is sent in this case; after 21 seconds the client must stop waiting and report
        // the match as lost.
        if (resultat is null) serveur.Avancer(21);
        else
            serveur.Dire(
                GameServerAction_EndGameResults,
                enPaquet ? new GameServer_FinPartieResultat { resultat = resultat }.ToBytes() : resultat.ToBytes());
        serveur.Avancer(1.2f);
        EvenementsDePartie.Finie -= Finie;
        EvenementsDePartie.Reglee -= Reglee;
        EvenementsDePartie.Perdue -= Perdue;

        Assert.Equal(attendu, string.Join(", ", vu));
        Assert.Equal((1, finDite ? 2 : 0), (PartieController.StarP1Fin, PartieController.StarP2Fin));
    }

    [Fact]
    public void A_start_that_never_comes_is_a_lost_connection()
    {
        // Puts the start a million seconds away, so the match never begins while the test runs.
        using var serveur = new ServeurScripte(Ordre(), dejaJoue: -1_000_000);
        var perdues = 0;
        void Perdue() => perdues++;
        EvenementsDePartie.Perdue += Perdue;
        serveur.Avancer(15);
        // Taken after 15 seconds, this must be 0: giving up earlier would punish a start that is
        // merely slow.
        var tropTot = perdues;
        serveur.Avancer(10);
        EvenementsDePartie.Perdue -= Perdue;

        Assert.Equal((0, 1), (tropTot, perdues));
    }

    [Fact]
    public void An_end_that_is_told_on_the_way_in_is_shown_when_the_field_is_there()
    {
        // The client arrives 3 seconds before the start, so the end is told before there is a
        // field to show it on.
        using var serveur = new ServeurScripte(Ordre(), dejaJoue: -3);
        serveur.Dire(new GameServer_FinPartie { Etat = -1, EtoileJ2 = 3 }).Avancer(1.5f);
        Assert.False(MultiplayerEventsManager.PartieFinie);

        // Brings the total to 3.5 seconds, past the start. The status -1 and the 3 stars of the
        // second player appear as 1 and as StarP1Fin.
        serveur.Avancer(2);
        Assert.Equal(
            (true, 1, 3), (MultiplayerEventsManager.PartieFinie, MultiplayerEventsManager._lastPartieStatus, PartieController.StarP1Fin));
    }

    /// <summary>
    /// The first measure is taken as it is. A rise of 1000 moves the average by 200, a fall of 900
    /// only by 9, and a fall of 99 not at all. The delay grows with the average, from 0.5 at 399 to
    /// 1.5 at 1200.
    /// </summary>
    [Theory]
    [InlineData(0, 399, 399, 0.5f)]
    [InlineData(200, 1200, 400, 1)]
    [InlineData(1000, 100, 991, 1.3f)]
    [InlineData(1200, 1101, 1200, 1.5f)]
    public void The_delay_follows_an_average_that_rises_quickly_and_falls_slowly(int avant, int rtt, int apres, float decalage) =>
        Assert.Equal((apres, decalage), (Quillvexs_Client.Moyenne(avant, rtt), Quillvexs_Client.DecalagePour(apres)));

    /// <summary>
    /// Plays slot 0 at 3 on the client's own lane and returns the predicted fighter. Single
    /// requires that no other own fighter is on the field.
    /// </summary>
    private static Abs_IA Jouer()
    {
        Assert.Equal(Refus.Aucun, GestionnaireStacks.Jouer(0, ReglesDeDepot.SaVoie, 3));
        return Assert.Single(LesMiens);
    }

    /// <summary>
    /// Answers the client's first play, as IDAction is 1; a second play in the same match would
    /// need its own number.
    /// </summary>
    private static GameServer_InstancierFruit Reponse(int carte) => new()
    {
        IdFruit = carte,
        Level = 1,
        ViewIDs = [id],
        Fromspell = -1,
        Autorise = true,
        IDAction = 1,
        posx = 300,
        Etage = Floor.up,
        SyncStack = mainSuivante,
    };

    private static GameServer_MajJauge Jauge(bool hote, int nectar) => new() { Owner = hote, NectarActu = nectar, GainNectar = 100 };

    /// <summary>
    /// Carries the fighter's full state, so the client can create it from the blow alone. A time of
    /// 0 is already past and is played without waiting.
    /// </summary>
    private static GameServer_ActionFruit_Hit Coup(int vie, double temps = 0) => new()
    {
        TempsEcoule = temps,
        ViewID = id,
        InfoAbsIA = new(1, 1, isLeft: true, isTower: false, 100, 2, 0, 0, 0, 0, 0, -1, -1, (byte)Abs_IA.State.Walking, Floor.up),
        VieApres = vie,
    };
}
