/*
 * Drives the whole game against its server through the ways into a match and home again: searches,
 * duels, lessons, rejoining, replays and launches that fail. Demarrer signs a player up and waits
 * for the home; a test then launches through ViewManager, LanceDuel or ActionsJeu.LancerReplay.
 * Jusqua steps the stage until a condition holds, and Finir carries a match through its end
 * screens and checks that nothing of it is left. Trouble is staged through Serveur.Line, which
 * scripts or holds back answers, and by exchanging Serveur.StartReferee. Much of the game's state
 * is static, so tests also check that a match or replay puts it back.
 */
using System.Net;
using System.Net.Sockets;
using System.Runtime.CompilerServices;
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Home.Social;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Hud;
using Pellomar.Game.Match.Looks;
using Pellomar.Game.Match.Net;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;
using Pellomar.Server;
using Pellomar.Tests.Server;
using static Pellomar.Game.Match.Hud.LancementPartieClient;
using static Pellomar.Game.Web.ActionsJeu.StatusLancerReplay;
using Vues = Pellomar.Game.Shell.GameController.Scenes;

namespace Pellomar.Tests.Game.Match;

/// <summary>
/// The ways into a match and out of it, with the whole game and its server; online, with a referee in a process of its own.
/// </summary>
public sealed class LancementTests : Modeles, IDisposable
{
    /// <summary>
    /// A version number for outdated combat rules. The row written by JouerAvecDAnciennesRegles and
    /// the archives that refer to it must use the same number, or the replay would not find its
    /// rules.
    /// </summary>
    private const int anciennesRegles = 9000;

    private readonly Stage stage = new();
    private readonly List<ActionsJeu.StatusLancerReplay> reponses = [];

    /// <summary>
    /// The first and last cases happen before the player accepts; the middle one happens 0.1 s
    /// after the click, while the answer is still on its way.
    /// </summary>
    public enum ChallengeEnd { TakenBack, TakenBackDuringTheAnswer, AuthorDisconnected }

    public enum WaitEnd { Cancelled, CancelledAfterSleep, DuelCalledOff }

    /// <summary>
    /// Both parts are needed: the scene can be current before the controller is ready.
    /// </summary>
    private static bool ALaMaison => GameController.IsReady && Stage.Current.Scenes.Current == ScenesDuJeu.Accueil;

    private static (int, int) Etoiles => (PartieController.StarP1Fin, PartieController.StarP2Fin);

    [Fact]
    public void One_click_leads_through_a_match_to_a_home_with_new_cups_and_its_replay_ends_alike()
    {
        Demarrer();
        var coupes = ModelJoueur.coupe;

        ViewManager.AfficheJeu();
        Jusqua(() => MultiplayerEventsManager.PartieStarted, secondes: 8);
        Assert.Equal((false, true), (MultiplayerEventsManager.IsGameServer, ParamsPartie.PartieAdversaire.isIA));
        // The stars are kept because the replay further down must end with the same ones.
        var etoiles = Finir();

        // Nobody has played a card.
        Assert.Equal((-1, RecompenseResultat.PERDU), (_lastPartieGagne, ModelRecompenseEnAttente.resultat_en_attente));
        Assert.True(ModelJoueur.coupe < coupes);
        // The loss must have reached the client's model and the server alike, not just one of
        // them.
        Assert.Equal(Serveur.Read(player => player.Cups), ModelJoueur.coupe);

        ActionsJeu.LancerReplay(Assert.Single(Historique()), ModelJoueur.IDJoueur, reponses.Add);
        Jusqua(() => MultiplayerEventsManager.PartieStarted);
        Assert.True(ParamsPartie.isReplay && ParamsPartie.IsHote);
        Assert.Equal(etoiles, Finir());
        Assert.Equal([ok], reponses);
    }

    [Fact]
    public void In_the_pause_after_an_online_match_faces_still_travel()
    {
        Demarrer();
        ViewManager.AfficheJeu();
        Jusqua(() => GestionTransition.etat == GestionTransition.etatTransition.AffichagePot, secondes: 260);
        // Thirty seconds into the end screen the link must still carry an emote. One event for the
        // left player is expected, neither none nor a double.
        stage.Advance(30);
        List<bool> vus = [];
        void Noter(bool joueur, int emote) => vus.Add(joueur);
        EvenementsDePartie.EmoteEnvoyee += Noter;
        MultiplayerEventsManager.SendEmote(QuelJoueur: true, emote: 1);
        stage.Advance(1);
        EvenementsDePartie.EmoteEnvoyee -= Noter;

        Assert.Equal([true], vus);
    }

    [Fact]
    public void A_guest_plays_and_then_watches_it_from_the_same_side_at_each_speed_by_the_rules_of_then()
    {
        Demarrer();
        var cacheActuel = ParamsPartie.DureeCacheChampi;
        // One more than the present value, so that the replay can prove which rules it runs by:
        // the present ones would give cacheActuel.
        JouerAvecDAnciennesRegles(delaiChampi: cacheActuel + 1);
        // Another player is already searching when this one starts, which makes this one the
        // guest, as IsHote confirms below.
        Serveur.NewClient(Someone.InArena(4)).Act(MasterEvents.Search, ("version", MasterEvents.Version));

        ViewManager.AfficheJeu();
        Jusqua(() => MultiplayerEventsManager.PartieStarted);
        Assert.False(ParamsPartie.IsHote);
        // Plays cards in turn until the match ends. With a hand of 4, try number 5 takes card 1,
        // at 0.23 + 0.177 = 0.407 of the width.
        for (var coup = 0; !MultiplayerEventsManager.PartieFinie; coup++)
        {
            // The guest, too, sees their own floor below.
            stage.Drag(
                Screen.Size * new Vector2(0.23f + 0.177f * (coup % MesStacks.TailleMain), 0.14f), Screen.Size * new Vector2(0.6f, 0.36f));
            stage.Advance(0.5f);
        }

        var etoiles = Finir();
        Assert.Equal((1, 0), (_lastPartieGagne, etoiles.Item2));

        var partie = Assert.Single(Historique());
        ActionsJeu.LancerReplay(partie, ModelJoueur.IDJoueur, reponses.Add);
        Jusqua(() => MultiplayerEventsManager.TempEcoule > 5);
        Assert.Equal((false, cacheActuel + 1), (ParamsPartie.IsHote, ParamsPartie.DureeCacheChampi));

        (Action Geste, double Vitesse)[] commandes =
        [
            (() => stage.Press(Key.O), 0.25), (() => Cliquer("vitesse"), 0.5), (() => stage.Press(Key.M), 2), (() => stage.Press(Key.P), 1),
            (() => Cliquer("pause"), 0), (() => Cliquer("vitesse"), 0), (() => Cliquer("pause"), 2), (() => Cliquer("vitesse"), 4),
        ];
        // The order of the commands is part of the test, since each starts from the speed the last
        // one left. After P the speed is 1; pausing gives 0, and a click on the speed button while
        // paused still gives 0 but is remembered, so the second click on pause resumes at 2.
        foreach (var (geste, vitesse) in commandes)
        {
            geste();
            stage.Step();
            var avant = MultiplayerEventsManager.TempEcoule;
            // Sixty steps are one second, so the match clock must advance by exactly the speed:
            // 0.25 s at a quarter, nothing in a pause.
            for (var image = 0; image < 60; image++) stage.Step();
            Assert.Equal(vitesse, MultiplayerEventsManager.TempEcoule - avant, tolerance: 0.01);
        }

        Assert.Equal(etoiles, Finir());
        // The end of the replay must put back the normal time scale and the present rule, which
        // were both changed for it.
        Assert.Equal((1, 1f, cacheActuel), (_lastPartieGagne, Time.Scale, ParamsPartie.DureeCacheChampi));

        // The replay once more, left in the middle of a pause.
        ActionsJeu.LancerReplay(partie, ModelJoueur.IDJoueur, reponses.Add);
        Jusqua(() => MultiplayerEventsManager.TempEcoule > 5);
        // Leaving while paused is the harder way out: the time scale is 0 at that moment and must
        // be 1 again at home.
        Cliquer("pause");
        Cliquer("sortie");
        Jusqua(() => ALaMaison);
        Assert.Equal((false, 1f, cacheActuel), (enCoursJeu, Time.Scale, ParamsPartie.DureeCacheChampi));
        Assert.Equal([ok, ok], reponses);
    }

    [Fact]
    public void A_game_that_starts_again_in_a_match_rejoins_it_and_the_result_counts_once()
    {
        Demarrer();
        ViewManager.AfficheJeu();
        Jusqua(() => MultiplayerEventsManager.TempEcoule > 15);

        GameController.ResetGame();
        // Waits first for the old match to be gone; otherwise the next wait would be satisfied at
        // once by the match from before the reset.
        Jusqua(() => !MultiplayerEventsManager.PartieStarted);
        Jusqua(() => MultiplayerEventsManager.PartieStarted);
        stage.Advance(2);

        // A clock beyond 15 s and enemy units on the field show that the running match was
        // rejoined and not a new one begun.
        Assert.True(MultiplayerEventsManager.TempEcoule > 15 && ControllerCombat.UnitsJ2.Count > 0 && Lanceur.HasPartieEnCours);
        Finir();
        Assert.Single(Historique());
    }

    [Fact]
    public void A_duel_needs_no_check_and_costs_no_cups_and_a_master_lost_in_it_is_back_at_home()
    {
        Demarrer();
        var coupes = ModelJoueur.coupe;
        var duel = DuelAccepte();

        LanceDuel(duel, id_chat_event: 0);
        // The second call repeats the first on purpose: a duel launched twice must still give one
        // match and one line in the history.
        LanceDuel(duel, id_chat_event: 0);
        Jusqua(() => MultiplayerEventsManager.PartieStarted);
        Serveur.MasterLink!.Dispose();
        stage.Advance(2);
        // The link is lost during the match and must not be sought again before its end. Only
        // after Finir is the player expected to be connected once more.
        Assert.False(MasterSocketIO.IsSocketConnected || MasterSocketIO.IsSocketConnecting);
        Finir();

        Assert.Equal((0, coupes, true), (Serveur.Line.Count(Service.Match), ModelJoueur.coupe, MasterSocketIO.IsSocketConnected));
        Assert.Equal(TypeDePartie.ami, Assert.Single(Historique()).typeDePartie);
    }

    [Theory]
    [InlineData(ChallengeEnd.TakenBack)]
    [InlineData(ChallengeEnd.TakenBackDuringTheAnswer)]
    [InlineData(ChallengeEnd.AuthorDisconnected)]
    public void A_challenge_that_is_gone_when_it_is_accepted_leads_back_home_at_once(ChallengeEnd end)
    {
        Demarrer();
        var ami = Company.Friends(1)[0];
        stage.Advance(1);
        ami.Act(FriendDuelEvents.Challenge, ("invite", ModelJoueur.IDJoueur), ("version", MasterEvents.Version));
        stage.Advance(1);

        Serveur.NewsIsLate = true;
        if (end == ChallengeEnd.TakenBack) Renoncer();
        if (end == ChallengeEnd.AuthorDisconnected) ami.Disconnect();
        // Waits only 0.1 s, so that in the middle case the withdrawal falls between the acceptance
        // and its answer.
        stage.Click(Textes.Accepter, thenWait: 0.1f);
        if (end == ChallengeEnd.TakenBackDuringTheAnswer) Renoncer();
        Serveur.NewsIsLate = false;
        stage.Advance(1);

        Assert.Equal((Textes.DuelSansReponseTitre, Textes.DuelAmiSansReponse), (NativeDialogs.Affiche?.Titre, NativeDialogs.Affiche?.Texte));
        Assert.Equal((false, TypeDePartie.none), (enCoursJeu, Quillvexs_Client.type_de_partie));
        NativeDialogs.Repondre(oui: true);
        stage.Advance(20);
        Assert.Null(NativeDialogs.Affiche);
        Assert.True(ALaMaison);
        // A launch that works afterwards shows that the failed duel has left nothing behind that
        // blocks the play button.
        ViewManager.AfficheJeuOffline();
        Jusqua(() => MultiplayerEventsManager.PartieStarted);

        void Renoncer() => ami.Act(FriendDuelEvents.Withdraw, ("no_joueur_invite", ModelJoueur.IDJoueur));
    }

    [Fact]
    public void A_duel_for_which_the_server_has_no_match_leaves_both_at_home()
    {
        Demarrer();
        var ami = Company.Friends(1)[0];
        stage.Advance(1);
        // These referees are never told to listen, so no match that the friend asks for can begin.
        // Both searches are followed by erreur_partie_client before the challenge is made.
        Serveur.StartReferee = (order, heard) => new ScriptedReferee(order, heard);
        foreach (var _ in Enumerable.Range(0, 2))
        {
            ami.Act(MasterEvents.Search, ("version", MasterEvents.Version), ("force_ia", 1));
            ami.Ask(Service.Match, "erreur_partie_client");
        }

        // Forgets what the friend was told by the two searches, so that the final comparison
        // covers the duel alone, in order: accepted, then no answer.
        ami.Heard.Clear();
        ami.Act(FriendDuelEvents.Challenge, ("invite", ModelJoueur.IDJoueur), ("version", MasterEvents.Version));
        stage.Advance(1);
        Serveur.Line.Next(Service.Match).Answer(new() { ["action"] = "attente" });

        stage.Click(Textes.Accepter, thenWait: 0.1f);
        ami.Act(MasterEvents.Duel,
            ("version", MasterEvents.Version), ("no_joueur_inviteur", ami.Id), ("no_joueur_invite", ModelJoueur.IDJoueur));
        stage.Advance(2);

        Assert.Equal((Textes.AttenteTitre, Textes.DuelSansPartieLibre), (NativeDialogs.Affiche?.Titre, NativeDialogs.Affiche?.Texte));
        Assert.True(ALaMaison);
        Assert.False(enCoursJeu);
        Assert.Equal([FriendDuelEvents.Accepted, FriendDuelEvents.NoAnswer], ami.Heard.Select(told => told.Name));
    }

    [Fact]
    public void A_bot_of_the_clan_takes_up_a_challenge_and_the_result_in_the_chat_can_be_watched()
    {
        Demarrer();
        ActionsClub.DemanderARejoindreLeClub(no_club: 1, null);
        // The duel is asked for in the club, so the connection to it must stand first.
        Jusqua(() => MasterSocketIO.IsClubConnected);

        ActionsClub.DemandeDuel(null);
        Jusqua(() => MultiplayerEventsManager.PartieStarted);
        var etoiles = Finir();

        var resultat = ModelInfoClub.info_club_chat.Single(item => item.type_message == TypeDeMessage.resultat_duel).info_duel!;
        // The opponent must be found among the members, which shows that the challenge was taken
        // up from inside the clan.
        Assert.NotNull(ModelInfoClub.GetJoueurByID(resultat.adversaire!.no_joueur));
        Assert.Equal(etoiles, (resultat.etoilesMoi, resultat.etoilesAdversaire));
        ActionsJeu.LancerReplay(resultat, ModelJoueur.IDJoueur, reponses.Add);
        Jusqua(() => MultiplayerEventsManager.PartieStarted);
    }

    [Theory]
    [InlineData("asks for its rules")]
    [InlineData("is paused")]
    [InlineData("has just ended")]
    [InlineData("is being left")]
    public void A_duel_begins_while_the_replay_of_an_old_match(string moment)
    {
        Demarrer();
        var (cacheActuel, vrai) = (ParamsPartie.DureeCacheChampi, Serveur.StartReferee);
        JouerAvecDAnciennesRegles(delaiChampi: cacheActuel + 1);
        Archiver(new ReplayArchive(ParamsJeu.version_fruits_general, anciennesRegles,
            [new GameServer_FinPartie { TempsEcoule = 8, Etat = 1, EtoileJ1 = 1 }]).ToBytes());
        // Both helpers above exchanged StartReferee, the first for one with old rules, the second
        // for a scripted one. The real one, saved before them, is put back so that the duel runs
        // under the present rules.
        Serveur.StartReferee = vrai;
        // Holding this request back keeps the replay at the point where it waits for its rules.
        if (moment == "asks for its rules") Serveur.Line.Next(Service.Match, "demande_params").HoldBack();

        ActionsJeu.LancerReplay(Assert.Single(Historique()), ModelJoueur.IDJoueur, reponses.Add);
        Jusqua(() => moment switch
        {
            "asks for its rules" => enCoursJeu,
            "has just ended" => MultiplayerEventsManager.PartieFinie && MultiplayerEventsManager.TempEcoule > 8,
            _ => MultiplayerEventsManager.TempEcoule > 5,
        });
        if (moment == "is paused") Cliquer("pause");
        if (moment == "is being left")
        {
            Serveur.Line.Next().HoldBack();
            Cliquer("sortie");
        }

        stage.Advance(0.5f);
        // Confirms that the scene is set before the duel comes: only the pause stops the clock,
        // and only the replay being left no longer counts as a game in progress.
        Assert.Equal((moment == "is paused", moment != "is being left"), (Time.Scale == 0, enCoursJeu));
        LanceDuel(DuelAccepte(), id_chat_event: 0);
        stage.Advance(1);
        // The answer held back is let through a second after the duel's launch, so it arrives for
        // a replay that is no longer wanted and must not disturb the duel.
        Serveur.Line.Release();

        // PartieStarted alone could still be true from the replay, so the type of match is checked
        // too.
        Jusqua(() => MultiplayerEventsManager.PartieStarted && Quillvexs_Client.type_de_partie == TypeDePartie.ami);
        Assert.Equal((1f, cacheActuel), (Time.Scale, ParamsPartie.DureeCacheChampi));
        Finir();
    }

    [Fact]
    public void The_third_match_asks_for_a_name_and_then_starts_by_itself()
    {
        // The combined delegates run in order, so Debutant works on a player already set up for
        // arena 2 without a name. Two wins make the coming match the third.
        Serveur.SignUp(Someone.InArena(2, name: "") + Debutant);
        stage.Scenes.Load(ScenesDuJeu.Depart);
        Jusqua(() => ALaMaison);
        stage.Advance(2);

        ControllerMenuSprite.LaunchJeu();
        ((Champ)stage.Advance(1).FindVisible("champ")).Texte = "Zoé";
        stage.Click(Textes.Confirmer);

        // No second launch is made here: confirming the name must be enough to start the match.
        Jusqua(() => MultiplayerEventsManager.PartieStarted);
        Assert.Equal("Zoé", Serveur.Read(player => player.Name));

        static void Debutant(Player player)
        {
            player.Wins = 2;
            player.NameChanges = 0;
            player.Part<PotShelf>().Growing = default;
        }
    }

    [Fact]
    public void A_match_is_watched_again_from_the_history_and_the_home_takes_clicks_after_it()
    {
        Demarrer();
        ViewManager.AfficheJeu();
        Finir();
        stage.Advance(6);

        GestionFicheHisto.AfficherFicheHisto();
        stage.Advance(1).Click(Textes.Regarder);
        // The replay flag is part of the wait because this test has already played a match.
        Jusqua(() => MultiplayerEventsManager.PartieStarted && ParamsPartie.isReplay);
        FinPartieReplay();
        Jusqua(() => ALaMaison);

        // The match's bonus is still to be decided.
        stage.Advance(6);
        // Exactly one window may be open, the one about the lost match. Watching the replay must
        // neither lose it nor open it twice, and clicks must still be let through.
        Assert.Equal((true, 1), (GestionFichePertePartie.isOpened, Abs_Fiche.NbPopUps));
        Assert.True(MyClickRaycaster.Ouvert);
    }

    [Fact]
    public void A_new_player_begins_in_the_first_lesson_and_is_paid_for_it()
    {
        Serveur.SignUp();
        // Demarrer cannot serve here, as it signs up a player of arena 4 and waits for the home,
        // while a new player must be led straight into the lesson.
        stage.Scenes.Load(ScenesDuJeu.Depart);
        Jusqua(() => MultiplayerEventsManager.PartieStarted);
        Assert.Equal(TypeDePartie.tutoriel, Quillvexs_Client.type_de_partie);

        // The win is forced rather than played: the stars are written first, since Finir and the
        // rewards follow from the end declared in the next two calls.
        PartieController.StarP1Fin = 3;
        PartieController.EffetFinPartie(1);
        MultiplayerEventsManager.PartieTerminee(1);
        Finir();

        Assert.Equal((1, true), (ModelJoueur.partie_gagne, ModelJoueur.coupe > 0));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_referee_that_never_listens_or_never_answers_ends_in_a_message_and_the_next_launch_works(bool ecoute)
    {
        Demarrer();
        var vrai = Serveur.StartReferee;
        ScriptedReferee? muet = null;
        Serveur.StartReferee = (order, heard) => muet = new(order, heard);

        ViewManager.AfficheJeu();
        stage.Advance(12);
        Assert.True(enCoursJeu, "The search has longer than the launch.");
        // Without this the referee never says that it is ready; with it, it is ready but stays
        // silent. Either way the player must get a message.
        if (ecoute) muet!.Listen();
        Jusqua(() => NativeDialogs.Affiche is not null);
        // Ends the silent referee before the real one returns, so that the second launch is judged
        // by itself.
        muet!.Die();
        NativeDialogs.Repondre(oui: true);
        Jusqua(() => ALaMaison);

        Serveur.StartReferee = vrai;
        ViewManager.AfficheJeu();
        Jusqua(() => MultiplayerEventsManager.PartieStarted);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_match_whose_port_does_not_answer_is_named_once_and_the_way_leads_home(bool contreQuelquun)
    {
        Demarrer();
        // Port 0 lets the system choose a free port. The socket is bound but never read, so
        // whatever the game sends there gets no reply.
        using var sourd = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0));
        var vrai = Serveur.StartReferee;
        // Only the port in the ready message is exchanged. The other lines of the real referee
        // pass unchanged, so to the server the match looks healthy.
        Serveur.StartReferee = (order, heard) => vrai(order, line =>
            heard(line is RefereeReady ? new RefereeReady(((IPEndPoint)sourd.Client.LocalEndPoint!).Port) : line));
        if (contreQuelquun) Serveur.NewClient(Someone.InArena(4)).Act(MasterEvents.Search, ("version", MasterEvents.Version));
        List<string> titres = [];

        ViewManager.AfficheJeu();
        // Watches two full minutes and answers a message in the image in which it appears. A
        // second message would therefore add a second title and fail the comparison.
        for (var images = 0; images < 120 * 60; images++)
        {
            stage.Step();
            if (NativeDialogs.Affiche is not { } dialogue) continue;

            titres.Add(dialogue.Titre);
            NativeDialogs.Repondre(oui: true);
        }

        Assert.Equal([Textes.MatchMuetTitre], titres);
        Assert.True(ALaMaison);
    }

    [Fact]
    public void A_search_whose_answer_is_lost_finds_its_match_by_the_web_service()
    {
        Demarrer();
        MasterSocketIO.Ouvrir = (_, _) => new SansAdresse(new(Serveur.Core.Get<Master>()));
        // The replaced Ouvrir is used only when a link is opened, so the existing link has to be
        // renewed.
        MasterSocketIO.Reconnect();
        var duel = DuelAccepte();

        LanceDuel(duel, id_chat_event: 0);

        Jusqua(() => MultiplayerEventsManager.PartieStarted);
        // The address never comes by the link, so the launch has to ask the web service, and once
        // must be enough.
        Assert.Equal(1, Serveur.Line.Count(Service.Match, "verification"));
    }

    [Fact]
    public void A_fighter_of_the_barracks_comes_into_the_match_without_a_card()
    {
        Demarrer();
        Serveur.Change(player => player.Part<IslandState>().Reinforcements = [FruitNom.Bannane]);

        ViewManager.AfficheJeuOffline();
        Jusqua(() => MultiplayerEventsManager.PartieStarted);
        Assert.Equal(FruitNom.Bannane, Assert.Single(ParamsPartie.PartieClient.renforts).fruit);
        // Counted before the reinforcement arrives; since no card is played, any growth within 12
        // s comes from the barracks. Its list must then be empty, so that it does not come twice.
        var avant = ControllerCombat.UnitsJ1.Count;

        Jusqua(() => ControllerCombat.UnitsJ1.Count > avant, secondes: 12);
        Assert.Empty(ParamsPartie.PartieClient.renforts);
    }

    [Fact]
    public void Told_to_wait_the_launch_asks_again_and_is_still_one_whose_match_outlasts_a_nap()
    {
        Demarrer();
        Serveur.Line.Next(Service.Match, times: 2).Answer(new() { ["service_demande"] = "verification", ["action"] = "attente" });

        ViewManager.AfficheJeuOffline();
        stage.Advance(1.5f);
        // Both scripted answers say wait, so two requests within 1.5 s show that the launch
        // repeats its question by itself.
        Assert.Equal(2, Serveur.Line.Count(Service.Match));
        Attendre(600);
        stage.Advance(1);
        ViewManager.AfficheJeuOffline();

        Jusqua(() => MultiplayerEventsManager.PartieStarted);
        // Three requests and one local match show that the second call to AfficheJeuOffline joined
        // the launch under way instead of starting another.
        Assert.Equal((3, 1), (Serveur.Line.Count(Service.Match), Serveur.Line.Count(Service.LocalMatch)));

        stage.TellPause(true);
        Attendre(10);
        stage.TellPause(false);
        stage.Advance(1);
        Assert.True(MultiplayerEventsManager.PartieStarted);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_waits_for_a_free_match_is_told_so_and_may_go_home(bool patient)
    {
        Demarrer();
        // Three answers ask for 5 s of patience, which puts the requests at about 0, 5 and 10 s;
        // the fourth, at 15 s, is answered by the server itself. At 4 s no message may show yet,
        // at 11 s it must. At 16 s a patient player has made 4 requests, while one who pressed
        // Back stays at 3.
        Serveur.Line.Next(Service.Match, times: 3).Answer(new() { ["action"] = "attente", ["temps_attente"] = 5 });

        ViewManager.AfficheJeu();
        stage.Advance(4);
        Assert.Null(NativeDialogs.Affiche);
        stage.Advance(7);
        Assert.Equal((Textes.AttenteTitre, 3), (NativeDialogs.Affiche?.Titre, Serveur.Line.Count(Service.Match)));

        if (!patient) stage.Press(Key.Back);
        stage.Advance(5);
        Assert.Null(NativeDialogs.Affiche);
        Assert.Equal((patient, !patient, patient ? 4 : 3), (enCoursJeu, MyClickRaycaster.Ouvert, Serveur.Line.Count(Service.Match)));
    }

    [Fact]
    public void A_long_wait_for_a_free_match_is_no_idleness_and_its_veil_keeps_still()
    {
        Demarrer();
        FaireAttendre();
        ViewManager.AfficheJeu();
        stage.Advance(2);

        for (var images = 0; images < 150 * 60; images++)
        {
            stage.Step();
            // Checked in each image, not just at the end, because a veil that fades or blinks
            // between two requests would otherwise go unseen.
            Assert.Equal(1, stage.Find("attente")!.Look.Alpha);
        }

        Assert.Equal(Textes.AttenteTitre, NativeDialogs.Affiche?.Titre);
    }

    [Theory]
    [InlineData(WaitEnd.Cancelled)]
    [InlineData(WaitEnd.CancelledAfterSleep)]
    [InlineData(WaitEnd.DuelCalledOff)]
    public void However_the_wait_for_a_free_match_ends_the_home_can_be_used_again(WaitEnd end)
    {
        Demarrer();
        FaireAttendre();
        ViewManager.AfficheJeu();
        stage.Advance(11);
        if (end == WaitEnd.CancelledAfterSleep)
        {
            stage.TellPause(true);
            stage.TellPause(false);
            stage.Advance(5);
        }

        Assert.Equal(Textes.AttenteTitre, NativeDialogs.Affiche?.Titre);
        // Here the duel takes the place of the wait instead of the player answering the message.
        if (end == WaitEnd.DuelCalledOff) LanceDuel(DuelAccepte(), id_chat_event: 0);
        else NativeDialogs.Repondre(oui: true);
        // Called in all three cases. After a plain cancel there is no duel left to give up, and
        // the call must then leave the home usable as well.
        RenoncerAuDuel();
        stage.Advance(1);

        Assert.Null(NativeDialogs.Affiche);
        Assert.Equal((true, false, false), (MyClickRaycaster.Ouvert, enCoursJeu, ViewManager.PartieEnCours));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_search_that_finds_no_match_free_goes_on_waiting_at_home(bool ligneLente)
    {
        Demarrer();
        List<ScriptedReferee> arbitres = [];
        Serveur.StartReferee = (order, heard) =>
        {
            arbitres.Add(new(order, heard));
            return arbitres[^1];
        };
        // Fills the server up to its limit, each match with a new account and a bot. The scripted
        // referees are then made to listen, so the matches stay occupied and a real search finds
        // nothing free.
        for (var i = 0; i < MatchNumbers.Of(Rules.Shipped).Pairing.MostMatches; i++)
            Serveur.Core.Transact(work => Serveur.Core.Get<Referees>().Start(
                work, new(TypeDePartie.normal, Side.Of(Accounts.Create(work).Player), Side.OfBot(work.Rules.Bots[0]))));
        foreach (var arbitre in arbitres) arbitre.Listen();

        // The last one was taken just after the player had asked.
        Serveur.Line.Next(Service.Match).Answer(new() { ["action"] = "OK" });
        ViewManager.AfficheJeu();
        if (ligneLente)
        {
            Jusqua(() => Serveur.Line.Count(Service.Match) == 2);
            // The second request has been made by now, so this holds back the next one until the
            // player is home. Three seconds after its release clicks must still be blocked, since
            // the search goes on.
            Serveur.Line.Next(Service.Match).HoldBack();
            Jusqua(() => ALaMaison);
            Serveur.Line.Release();
            stage.Advance(3);
            Assert.False(MyClickRaycaster.Ouvert);
        }
        else
        {
            // The shop's offers have run out meanwhile: they are asked for on the way home.
            ModelPaiements.FromDictionary([]);
        }

        Jusqua(() => NativeDialogs.Affiche is not null, secondes: 16);

        Assert.Equal((Textes.AttenteTitre, true), (NativeDialogs.Affiche?.Titre, ALaMaison));
        NativeDialogs.Repondre(oui: true);
        // Ten seconds without another message show that the search has truly ended and does not
        // ask again in the background.
        stage.Advance(10);
        Assert.Equal((true, false, null), (ALaMaison, enCoursJeu, NativeDialogs.Affiche));
    }

    [Theory]
    [InlineData("")]
    [InlineData("00000001")]
    [InlineData("0000000100000001000d")]
    [InlineData("00007fff00007fff")]
    public void A_replay_that_is_missing_damaged_or_without_its_rules_is_refused_and_the_play_button_lives(string archive)
    {
        Demarrer();
        Archiver(Convert.FromHexString(archive));
        FromGestionPartie.get_params_ok = true;
        stage.Step();

        ActionsJeu.LancerReplay(Assert.Single(Historique()), ModelJoueur.IDJoueur, reponses.Add);
        stage.Advance(2);

        // The refusal must reach the caller as a single status and without a message on screen.
        // The offline launch after it shows that the attempt has not blocked the next game.
        Assert.Equal([replay_non_disponible], reponses);
        Assert.Null(NativeDialogs.Affiche);
        ViewManager.AfficheJeuOffline();
        Jusqua(() => MultiplayerEventsManager.PartieStarted);
    }

    [Fact]
    public void A_replay_after_a_match_of_two_against_two_shows_the_two_who_played()
    {
        Demarrer();
        // Set as a match of two against two would leave it. The replay must not take the static
        // over, or it would look for four players in a record of two.
        ParamsPartie.IsPartieDouble = true;
        Archiver(new ReplayArchive(ParamsJeu.version_fruits_general, ParamsJeu.version_combat,
            [new GameServer_FinPartie { TempsEcoule = 2, Etat = 1, EtoileJ1 = 1 }]).ToBytes());

        ActionsJeu.LancerReplay(Assert.Single(Historique()), ModelJoueur.IDJoueur, reponses.Add);

        Assert.Equal((1, 0), Finir());
    }

    [Theory]
    [InlineData(-1, 3)]
    [InlineData(1, 1e9)]
    public void A_replay_with_an_absurd_record_still_leads_home(int etoiles, double heureDuResultat)
    {
        Demarrer();
        // The first row starts with a score of -1 star; the second puts the result at 1e9 s, a
        // time the clock will not reach. In both, the end recorded at 2 s must lead home with one
        // star to none.
        Archiver(new ReplayArchive(ParamsJeu.version_fruits_general, ParamsJeu.version_combat,
        [
            new GameServer_Score { TempsEcoule = 1, ScoreJ1 = etoiles },
            new GameServer_Score { TempsEcoule = 1.5, ScoreJ1 = 1 },
            new GameServer_FinPartie { TempsEcoule = 2, Etat = 1, EtoileJ1 = 1 },
            new GameServer_FinPartieResultat { TempsEcoule = heureDuResultat, resultat = "{}" },
        ]).ToBytes());

        ActionsJeu.LancerReplay(Assert.Single(Historique()), ModelJoueur.IDJoueur, reponses.Add);

        Assert.Equal((1, 0), Finir());
    }

    /// <summary>
    /// Implemented explicitly so that the stage is closed before the base class is. The call to
    /// Dispose() below reaches the inherited method, not this one.
    /// </summary>
    void IDisposable.Dispose()
    {
        stage.Dispose();
        Costumier.EstLa = false;
        Dispose();
    }

    private static List<ModelInfoDuel> Historique()
    {
        // The list is asked for anew at each call, as it changes on the server when a match ends.
        // The return value is a copy, so a later request does not change what a test holds.
        ControllerExternalData.SendActionEtAttendre(new PHP_Menu_GetHistoParties());
        return [.. ModelHistoriqueParties.historique];
    }

    /// <summary>A duel enters the player's history, with that replay.</summary>
    private void Archiver(byte[] archive)
    {
        ScriptedReferee? arbitre = null;
        // StartReferee stays scripted after this method, so a test that needs a real match later
        // has to put the real one back. The lambda runs inside Start, which is why arbitre is set
        // by the time End is called.
        Serveur.StartReferee = (order, heard) => arbitre = new(order, heard);
        Serveur.Core.Transact(work => Serveur.Core.Get<Referees>().Start(work,
            new(TypeDePartie.ami, Side.Of(work.Players[ModelJoueur.IDJoueur]), Side.OfBot(work.Rules.Bots[0]))));
        arbitre!.End(1, 0, archive);
    }

    /// <summary>With the strongest bot.</summary>
    private ModelInfoDuel DuelAccepte()
    {
        // The duel must exist on the server as well as in the client's model, since LanceDuel only
        // sends the player there.
        Serveur.Core.Transact(work => Serveur.Core.Get<Duels>().OfferBot(work, ModelJoueur.IDJoueur, work.Rules.Bots[^1]));
        var duel = new ModelInfoDuel { j1 = ParamsPartieJoueur.FromMe(), j2 = ParamsPartieJoueur.FromArray(["77", "Dame Ortie"]) };
        duel.RegenereAdversaireMoi();
        return duel;
    }

    private void FaireAttendre() =>
        Serveur.Line.Next(Service.Match, times: 100).Answer(new() { ["action"] = "attente", ["temps_attente"] = 5 });

    /// <summary>The next matches are recorded under a version of the rules that the server has only in its archives.</summary>
    private void JouerAvecDAnciennesRegles(int delaiChampi)
    {
        // Takes the shipped combat rules and changes just the version and the mushroom delay, so a
        // replay under them differs from the present in one known value.
        var combat = Json.Write(
            new JsonMap(Rules.Shipped.Section("combat")) { ["version"] = anciennesRegles, ["delai_champi"] = delaiChampi });
        Serveur.Core.Transact(work => work.Db.Execute($"INSERT INTO match_rules VALUES ('combat', {anciennesRegles}, {combat})"));
        var vrai = Serveur.StartReferee;
        // Wraps the referee in use and changes only the version in its order. The match itself is
        // real, so its archive is too.
        Serveur.StartReferee = (order, heard) => vrai(order with { VersionCombat = anciennesRegles }, heard);
    }

    private void Cliquer(string commande)
    {
        var centre = stage.Find<CommandesDeReplay>()!.Owner.Find(commande)!.WorldPosition;
        stage.Click(centre.X, centre.Y);
    }

    private void Demarrer()
    {
        Serveur.SignUp(Someone.InArena(4));
        stage.Scenes.Load(ScenesDuJeu.Depart);
        Jusqua(() => ALaMaison && MasterSocketIO.IsSocketConnected);
        stage.Advance(2);
    }

    /// <summary>Waits for the end, taps through it, and is at home. Returns the final stars.</summary>
    private (int, int) Finir()
    {
        // The stars are read during the end screen, before the taps lead home.
        Jusqua(() => GestionTransition.etat == GestionTransition.etatTransition.AffichagePot, secondes: 260);
        stage.Advance(2);
        var etoiles = Etoiles;
        // Taps every half second, at most 60 times. If that does not suffice the loop just ends,
        // and the wait for the home below is what fails.
        for (var tapes = 0; GameController.VueActuelle != Vues.Home && tapes < 60; tapes++)
        {
            GestionTransition.CallContinue();
            stage.Click(Screen.Width / 2, Screen.Height / 2);
            stage.Advance(0.5f);
        }

        Jusqua(() => ALaMaison);
        // Holds for every way a match can end: no game in progress and no type of match left, or
        // the next launch would start from stale state.
        Assert.Equal((false, false, TypeDePartie.none), (enCoursJeu, ViewManager.PartieEnCours, Quillvexs_Client.type_de_partie));
        return etoiles;
    }

    private void Jusqua(Func<bool> vrai, float secondes = 30, [CallerArgumentExpression(nameof(vrai))] string quoi = "")
    {
        // The condition is checked before the first step. Unlike a wait that returns its time,
        // this one fails the test, naming the condition by its source text: with 8 s that happens
        // after 481 steps.
        for (var images = 0; !vrai(); images++)
        {
            if (images > secondes * 60) Assert.Fail($"Not within {secondes} s: {quoi}");
            stage.Step();
        }
    }

    /// <summary>A link that loses the game server's address.</summary>
    private sealed class SansAdresse(MemoryLink lien) : IMasterLink
    {
        public void Emit(string name, string text) => lien.Emit(name, text);

        /// <summary>
        /// A signal with the address has already been taken from the inner link when false is
        /// returned, so it is lost for good and the caller sees an empty line. Other signals pass
        /// unchanged.
        /// </summary>
        public bool TryReceive(out LinkSignal signal) =>
            lien.TryReceive(out signal) && !signal.Payload.Contains(MasterEvents.GameServer, StringComparison.Ordinal);

        public void Dispose() => lien.Dispose();
    }
}
