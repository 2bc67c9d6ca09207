/*
 * Plays every kind of launch with the whole client and its server: matches for cups, duels,
 * training, the lesson and replays, up to the return home. Most tests call Start to be at home
 * with a connected player, launch, wait for PartieStarted and call Finish, which taps through the
 * result and checks that no match is left over. Faults are staged by scripting replies on
 * Server.Network or by replacing Server.StartReferee, which makes the referee for each match.
 * Archive and CreateAcceptedDuel put a replay or a duel in place without playing up to it.
 */
using System.Net;
using System.Net.Sockets;
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Home.Social;
using Pellomar.Game.Hud;
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Params;
using Pellomar.Game.Session;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;
using Pellomar.Server;
using Pellomar.Tests.Server;
using static Pellomar.Game.Hud.LancementPartieClient;
using static Pellomar.Game.Web.ActionsJeu.StatusLancerReplay;
using Views = Pellomar.Game.Shell.GameController.Scenes;

namespace Pellomar.Tests.Game.Looks;

/// <summary>
/// The ways into a match and out of it, with the whole game and its server; online, with a referee in a process of its own.
/// </summary>
public sealed class LaunchTests : FreshModels
{
    /// <summary>
    /// Has to differ from the current combat version, so that a match or replay under it must use
    /// the rules UseOldRules has stored.
    /// </summary>
    private const int oldRulesVersion = 9000;

    private readonly Stage stage = new();
    /// <summary>
    /// Collects the status that each LancerReplay call reports, so comparing the list also shows
    /// that every replay answered once.
    /// </summary>
    private readonly List<ActionsJeu.StatusLancerReplay> replies = [];

    /// <summary>
    /// Says when the challenge disappears: before the player accepts, just after the click on
    /// accept, or because its author's connection ends.
    /// </summary>
    public enum ChallengeEnd { TakenBack, TakenBackDuringTheAnswer, AuthorDisconnected }

    public enum WaitEnd { Cancelled, CancelledAfterSleep, DuelCalledOff }

    private static bool IsAtHome => GameController.IsReady && Stage.Current.Scenes.Current == GameScenes.Home;

    /// <summary>
    /// The final stars, own side first, as the match's controller holds them.
    /// </summary>
    private static (int, int) Stars => (PartieController.StarP1Fin, PartieController.StarP2Fin);

    [Fact]
    public void One_click_leads_through_a_match_to_a_home_with_new_cups_and_its_replay_ends_alike()
    {
        Start();
        var cups = ModelJoueur.coupe;

        ViewManager.AfficheJeu();
        stage.WaitFor(() => MultiplayerEventsManager.PartieStarted, atMost: 8);
        // Nobody else is searching, so the opponent is a bot; the referee, not this client, runs
        // the match.
        Assert.Equal((false, true), (MultiplayerEventsManager.IsGameServer, ParamsPartie.PartieAdversaire.isIA));
        var stars = Finish();

        // Nobody has played a card.
        Assert.Equal((-1, RecompenseResultat.PERDU), (_lastPartieGagne, ModelRecompenseEnAttente.resultat_en_attente));
        Assert.True(ModelJoueur.coupe < cups);
        // The client's cups must equal those the server has booked, not merely have fallen.
        Assert.Equal(Server.Read(player => player.Cups), ModelJoueur.coupe);

        ActionsJeu.LancerReplay(Assert.Single(ReadHistory()), ModelJoueur.IDJoueur, replies.Add);
        stage.WaitFor(() => MultiplayerEventsManager.PartieStarted);
        Assert.True(ParamsPartie.isReplay && ParamsPartie.IsHote);
        // The replay is played to its end from the recorded events and has to arrive at the stars
        // of the real match.
        Assert.Equal(stars, Finish());
        Assert.Equal([ok], replies);
    }

    [Fact]
    public void In_the_pause_after_an_online_match_faces_still_travel()
    {
        Start();
        ViewManager.AfficheJeu();
        stage.WaitFor(() => GestionTransition.etat == GestionTransition.etatTransition.AffichagePot, atMost: 260);
        // Goes well into the pause that follows the result, when the link to the match must still
        // carry faces.
        stage.Advance(30);
        List<bool> seen = [];
        void Note(bool mine, int emote) => seen.Add(mine);
        MatchEvents.EmoteSent += Note;
        MultiplayerEventsManager.SendEmote(QuelJoueur: true, emote: 1);
        stage.Advance(1);
        // The event is static, so a handler left on it would go on receiving faces in later tests.
        MatchEvents.EmoteSent -= Note;

        Assert.Equal([true], seen);
    }

    [Fact]
    public void A_guest_plays_and_then_watches_it_from_the_same_side_at_each_speed_by_the_rules_of_then()
    {
        Start();
        var currentDelay = ParamsPartie.DureeCacheChampi;
        // One more than the current delay makes the old rules recognisable in both the match and
        // its replay.
        UseOldRules(mushroomDelay: currentDelay + 1);
        // The other player is searching first, so this client joins as the guest, which the
        // assertion on IsHote confirms.
        Server.NewClient(SamplePlayer.InArena(4)).Act(MasterEvents.Search, ("version", MasterEvents.Version));

        ViewManager.AfficheJeu();
        stage.WaitFor(() => MultiplayerEventsManager.PartieStarted);
        Assert.False(ParamsPartie.IsHote);
        // Drags a card onto the field about every half second until the match is over, going
        // through the places of the hand in turn: place 0 lies at 0.23 of the width, place 1 at
        // 0.407.
        for (var play = 0; !MultiplayerEventsManager.PartieFinie; play++)
        {
            // The guest, too, sees their own floor below.
            stage.Drag(
                Screen.Size * new Vector2(0.23f + 0.177f * (play % MesStacks.HandSize), 0.14f), Screen.Size * new Vector2(0.6f, 0.36f));
            stage.Advance(0.5f);
        }

        var stars = Finish();
        // The other client never plays a card, so the guest wins and the opponent has no stars.
        Assert.Equal((1, 0), (_lastPartieGagne, stars.Item2));

        var match = Assert.Single(ReadHistory());
        ActionsJeu.LancerReplay(match, ModelJoueur.IDJoueur, replies.Add);
        stage.WaitFor(() => MultiplayerEventsManager.TempEcoule > 5);
        // The replay keeps the guest's side and takes the delay of the old rules, not the current
        // one.
        Assert.Equal((false, currentDelay + 1), (ParamsPartie.IsHote, ParamsPartie.DureeCacheChampi));

        (Action Act, double Speed)[] controls =
        [
            (() => stage.Press(Key.O), 0.25), (() => Click("speed"), 0.5), (() => stage.Press(Key.M), 2), (() => stage.Press(Key.P), 1),
            (() => Click("pause"), 0), (() => Click("speed"), 0), (() => Click("pause"), 2), (() => Click("speed"), 4),
        ];
        // Sixty frames make one second, so the match time that passes equals the speed. Pressing
        // speed during the pause leaves it at 0 but moves the choice from 1 to 2, which applies
        // when the pause ends.
        foreach (var (act, speed) in controls)
        {
            act();
            // One frame lets the control take effect before the measuring starts.
            stage.Step();
            var before = MultiplayerEventsManager.TempEcoule;
            for (var frame = 0; frame < 60; frame++) stage.Step();
            Assert.Equal(speed, MultiplayerEventsManager.TempEcoule - before, tolerance: 0.01);
        }

        Assert.Equal(stars, Finish());
        // After the replay the clock runs normally again and the current rules are back; otherwise
        // the next match would use the old delay.
        Assert.Equal((1, 1f, currentDelay), (_lastPartieGagne, Time.Scale, ParamsPartie.DureeCacheChampi));

        // The replay once more, left in the middle of a pause.
        ActionsJeu.LancerReplay(match, ModelJoueur.IDJoueur, replies.Add);
        stage.WaitFor(() => MultiplayerEventsManager.TempEcoule > 5);
        Click("pause");
        Click("exit");
        stage.WaitFor(() => IsAtHome);
        // Leaving during a pause has to restore the clock's scale as well, or the home would stand
        // still.
        Assert.Equal((false, 1f, currentDelay), (enCoursJeu, Time.Scale, ParamsPartie.DureeCacheChampi));
        Assert.Equal([ok, ok], replies);
    }

    [Fact]
    public void A_game_that_starts_again_in_a_match_rejoins_it_and_the_result_counts_once()
    {
        Start();
        ViewManager.AfficheJeu();
        stage.WaitFor(() => MultiplayerEventsManager.TempEcoule > 15);

        GameController.ResetGame();
        // The flag is still set from before the reset, so the test first waits for it to fall; the
        // second wait would otherwise end at once.
        stage.WaitFor(() => !MultiplayerEventsManager.PartieStarted);
        stage.WaitFor(() => MultiplayerEventsManager.PartieStarted);
        stage.Advance(2);

        // A time above 15 shows that this is the same match going on, not a new one that began at
        // zero.
        Assert.True(MultiplayerEventsManager.TempEcoule > 15 && ControllerCombat.UnitsJ2.Count > 0 && MatchLauncher.HasPartieEnCours);
        Finish();
        Assert.Single(ReadHistory());
    }

    [Fact]
    public void A_duel_needs_no_check_and_costs_no_cups_and_a_master_lost_in_it_is_back_at_home()
    {
        Start();
        var cups = ModelJoueur.coupe;
        var duel = CreateAcceptedDuel();

        LanceDuel(duel, id_chat_event: 0);
        // The second call must not start another match; the single entry in the history at the end
        // confirms it.
        LanceDuel(duel, id_chat_event: 0);
        stage.WaitFor(() => MultiplayerEventsManager.PartieStarted);
        Server.MasterLink!.Dispose();
        stage.Advance(2);
        // During the match the client neither has nor seeks a link to the master. It connects
        // again only on the way home, as the last assertions show.
        Assert.False(MasterSocketIO.IsSocketConnected || MasterSocketIO.IsSocketConnecting);
        Finish();

        // A duel is launched without asking the match service and leaves the cups as they were.
        Assert.Equal((0, cups, true), (Server.Network.Count(Service.Match), ModelJoueur.coupe, MasterSocketIO.IsSocketConnected));
        Assert.Equal(TypeDePartie.ami, Assert.Single(ReadHistory()).typeDePartie);
    }

    [Theory]
    [InlineData(ChallengeEnd.TakenBack)]
    [InlineData(ChallengeEnd.TakenBackDuringTheAnswer)]
    [InlineData(ChallengeEnd.AuthorDisconnected)]
    public void A_challenge_that_is_gone_when_it_is_accepted_leads_back_home_at_once(ChallengeEnd end)
    {
        Start();
        var friend = OtherPlayers.Friends(1)[0];
        stage.Advance(1);
        friend.Act(FriendDuelEvents.Challenge, ("invite", ModelJoueur.IDJoueur), ("version", MasterEvents.Version));
        stage.Advance(1);

        // Delays the news that the challenge is gone, so that the button to accept is still there
        // to be clicked.
        Server.NewsIsLate = true;
        if (end == ChallengeEnd.TakenBack) GiveUp();
        if (end == ChallengeEnd.AuthorDisconnected) friend.Disconnect();
        stage.Click(Texts.Accept, thenWait: 0.1f);
        if (end == ChallengeEnd.TakenBackDuringTheAnswer) GiveUp();
        Server.NewsIsLate = false;
        stage.Advance(1);

        Assert.Equal((Texts.DuelNoReplyTitle, Texts.DuelFriendNoReply), (NativeDialogs.Current?.Title, NativeDialogs.Current?.Text));
        Assert.Equal((false, TypeDePartie.none), (enCoursJeu, Quillvexs_Client.type_de_partie));
        NativeDialogs.Reply(yes: true);
        // Twenty seconds leave room for a time-out of the abandoned launch, which must not bring a
        // second message.
        stage.Advance(20);
        Assert.Null(NativeDialogs.Current);
        Assert.True(IsAtHome);
        // A training match that starts shows that nothing of the failed duel blocks the next
        // launch.
        ViewManager.AfficheJeuOffline();
        stage.WaitFor(() => MultiplayerEventsManager.PartieStarted);

        void GiveUp() => friend.Act(FriendDuelEvents.Withdraw, ("no_joueur_invite", ModelJoueur.IDJoueur));
    }

    [Fact]
    public void A_challenge_that_comes_on_the_way_home_from_a_match_is_shown_there()
    {
        Start();
        var friend = OtherPlayers.Friends(1)[0];
        ViewManager.AfficheJeuOffline();
        stage.WaitFor(() => MultiplayerEventsManager.TempEcoule > 5);
        stage.Press(Key.Back);
        // Waits until leaving the training match has ended its launch, so the challenge arrives
        // between the match and the home.
        stage.WaitFor(() => !MatchLauncher.IsLaunching);

        friend.Act(FriendDuelEvents.Challenge, ("invite", ModelJoueur.IDJoueur), ("version", MasterEvents.Version));
        stage.Step();
        Assert.False(IsAtHome);
        stage.WaitFor(() => IsAtHome);

        stage.Advance(1).Click(Texts.Accept, thenWait: 0);
        // Accepting makes the duel the pending one, with the friend who challenged as its first
        // player.
        Assert.Equal(friend.Id, MatchLauncher.Current!.pendingDuel?.j1?.no_joueur);
    }

    [Fact]
    public void A_challenge_ends_with_the_line_that_it_was_made_on_and_an_accepted_duel_ends_at_home()
    {
        Start();
        var friends = OtherPlayers.Friends(2);
        stage.Advance(1);
        ActionsAmis.DemandeDuel(new() { no_joueur = friends[0].Id });
        stage.Advance(1);

        Server.MasterLink!.Dispose();
        // One frame is enough for the client to notice the lost link; a challenge made now has to
        // fail at once instead of waiting.
        stage.Step();
        ActionsAmis.DemandeDuel(new() { no_joueur = friends[0].Id });
        Assert.Equal(Texts.DuelNoReplyTitle, NativeDialogs.Current?.Title);
        NativeDialogs.Reply(yes: true);
        stage.Advance(1);
        // The notice of the first challenge must have gone with the link on which it was sent.
        Assert.DoesNotContain(Texts.DuelChallengeSent, stage.ReadTexts());

        friends[1].Act(FriendDuelEvents.Challenge, ("invite", ModelJoueur.IDJoueur), ("version", MasterEvents.Version));
        stage.Advance(1).Click(Texts.Accept);
        // The link is lost after the duel was accepted but before a match exists, so the launch
        // has to give up with a message.
        Server.MasterLink!.Dispose();
        stage.WaitFor(() => NativeDialogs.Current is not null);

        Assert.Equal((Texts.DuelNoReplyTitle, Texts.DuelFriendNoReply), (NativeDialogs.Current?.Title, NativeDialogs.Current?.Text));
        Assert.False(enCoursJeu || GameController.IsDeco);
        stage.WaitFor(() => IsAtHome);
    }

    [Fact]
    public void A_duel_for_which_the_server_has_no_match_leaves_both_at_home()
    {
        Start();
        var friend = OtherPlayers.Friends(1)[0];
        stage.Advance(1);
        Server.StartReferee = (order, tell) => new ScriptedReferee(order, tell);
        foreach (var _ in Enumerable.Range(0, 2))
        {
            friend.Act(MasterEvents.Search, ("version", MasterEvents.Version), ("force_ia", 1));
            friend.Ask(Service.Match, "erreur_partie_client");
        }

        // Forgets what the friend heard while the matches were being used up, so the last
        // assertion sees the events of this duel alone.
        friend.Heard.Clear();
        friend.Act(FriendDuelEvents.Challenge, ("invite", ModelJoueur.IDJoueur), ("version", MasterEvents.Version));
        stage.Advance(1);
        // Makes the match service answer the next question with the order to wait, which is no way
        // out for a duel: both players are sent home.
        Server.Network.Next(Service.Match).Answer(new() { ["action"] = "attente" });

        stage.Click(Texts.Accept, thenWait: 0.1f);
        friend.Act(MasterEvents.Duel,
            ("version", MasterEvents.Version), ("no_joueur_inviteur", friend.Id), ("no_joueur_invite", ModelJoueur.IDJoueur));
        stage.Advance(2);

        Assert.Equal((Texts.WaitingTitle, Texts.DuelWithoutFreeMatch), (NativeDialogs.Current?.Title, NativeDialogs.Current?.Text));
        Assert.True(IsAtHome);
        Assert.False(enCoursJeu);
        // The friend hears first that the duel was accepted and then that nothing comes of it, so
        // they do not wait either.
        Assert.Equal([FriendDuelEvents.Accepted, FriendDuelEvents.NoAnswer], friend.Heard.Select(told => told.Name));
    }

    [Fact]
    public void A_bot_of_the_clan_takes_up_a_challenge_and_the_result_in_the_chat_can_be_watched()
    {
        Start();
        ActionsClub.DemanderARejoindreLeClub(no_club: 1, null);
        stage.WaitFor(() => MasterSocketIO.IsClubConnected);

        ActionsClub.DemandeDuel(null);
        stage.WaitFor(() => MultiplayerEventsManager.PartieStarted);
        var stars = Finish();

        // The result arrives as an item of the club's chat and carries the duel, which is enough
        // to start its replay.
        var result = ModelInfoClub.info_club_chat.Single(item => item.type_message == TypeDeMessage.resultat_duel).info_duel!;
        Assert.NotNull(ModelInfoClub.GetJoueurByID(result.adversaire!.no_joueur));
        // The stars in the chat are told from the player's own point of view, like those that
        // Finish returns.
        Assert.Equal(stars, (result.etoilesMoi, result.etoilesAdversaire));
        ActionsJeu.LancerReplay(result, ModelJoueur.IDJoueur, replies.Add);
        stage.WaitFor(() => MultiplayerEventsManager.PartieStarted);
    }

    [Theory]
    [InlineData("asks for its rules")]
    [InlineData("is paused")]
    [InlineData("has just ended")]
    [InlineData("is being left")]
    public void A_duel_begins_while_the_replay_of_an_old_match(string moment)
    {
        Start();
        // The real referee is kept because UseOldRules and Archive both replace StartReferee,
        // while the duel at the end needs one that can run a match.
        var (currentDelay, real) = (ParamsPartie.DureeCacheChampi, Server.StartReferee);
        UseOldRules(mushroomDelay: currentDelay + 1);
        // The replay carries the old combat version and a single event, the end at second 8, so
        // each moment of the theory comes quickly.
        Archive(new ReplayArchive(ParamsJeu.version_fruits_general, oldRulesVersion,
            [new GameServer_FinPartie { TempsEcoule = 8, Etat = 1, EtoileJ1 = 1 }]).ToBytes());
        Server.StartReferee = real;
        // Without this reply the replay cannot get its old rules, so it stays in the middle of its
        // launch.
        if (moment == "asks for its rules") Server.Network.Next(Service.Match, "demande_params").HoldBack();

        ActionsJeu.LancerReplay(Assert.Single(ReadHistory()), ModelJoueur.IDJoueur, replies.Add);
        // Waits for the named moment: the launch alone, the time after the end at second 8, or,
        // for the other two, a replay that is running.
        stage.WaitFor(() => moment switch
        {
            "asks for its rules" => enCoursJeu,
            "has just ended" => MultiplayerEventsManager.PartieFinie && MultiplayerEventsManager.TempEcoule > 8,
            _ => MultiplayerEventsManager.TempEcoule > 5,
        });
        if (moment == "is paused") Click("pause");
        if (moment == "is being left")
        {
            // Holds back the next reply, whichever service it comes from, so the way home is not
            // finished when the duel begins.
            Server.Network.Next().HoldBack();
            Click("exit");
        }

        stage.Advance(0.5f);
        // Confirms that the replay really is in the wanted state: the clock stands still only in
        // the pause, and only the replay being left no longer counts as a game.
        Assert.Equal((moment == "is paused", moment != "is being left"), (Time.Scale == 0, enCoursJeu));
        LanceDuel(CreateAcceptedDuel(), id_chat_event: 0);
        stage.Advance(1);
        // The replay's late replies arrive after the duel has been launched and must not disturb
        // it.
        Server.Network.Release();

        stage.WaitFor(() => MultiplayerEventsManager.PartieStarted && Quillvexs_Client.type_de_partie == TypeDePartie.ami);
        // The duel needs normal speed and the current rules, even if the replay was paused or had
        // set the old delay.
        Assert.Equal((1f, currentDelay), (Time.Scale, ParamsPartie.DureeCacheChampi));
        Finish();
    }

    [Theory]
    [InlineData(TypeDePartie.entrainement, true)]
    [InlineData(TypeDePartie.replay, true)]
    [InlineData(TypeDePartie.normal, false)]
    public void Escape_leads_home_from_training_and_from_a_replay_but_not_from_a_match_for_cups(TypeDePartie type, bool leadsHome)
    {
        Start();
        if (type == TypeDePartie.replay)
        {
            // A replay without any events does not reach an end of its own before Escape is
            // pressed.
            Archive(new ReplayArchive(ParamsJeu.version_fruits_general, ParamsJeu.version_combat, []).ToBytes());
            ActionsJeu.LancerReplay(Assert.Single(ReadHistory()), ModelJoueur.IDJoueur, replies.Add);
        }
        else if (type == TypeDePartie.entrainement) ViewManager.AfficheJeuOffline();
        else ViewManager.AfficheJeu();
        stage.WaitFor(() => MultiplayerEventsManager.TempEcoule > 5);

        stage.Press(Key.Back).Advance(4);

        // A match for cups goes on after Escape; the other two kinds have led home within four
        // seconds.
        Assert.Equal((leadsHome, !leadsHome), (IsAtHome, MultiplayerEventsManager.PartieEnCours));
    }

    [Fact]
    public void The_third_match_asks_for_a_name_and_then_starts_by_itself()
    {
        // The two setup delegates are joined with +, so both change the same new player: an empty
        // name first, then the state of a beginner.
        Server.SignUp(SamplePlayer.InArena(2, name: "") + PlayLikeABeginner);
        stage.Scenes.Load(GameScenes.Start);
        stage.WaitFor(() => IsAtHome);
        stage.Advance(2);

        ControllerMenuSprite.LaunchJeu();
        ((Field)stage.Advance(1).FindVisible("field")).Text = "Zoé";
        stage.Click(Texts.Confirm);

        // No second click on play follows the confirmation, so the launch has to continue by
        // itself.
        stage.WaitFor(() => MultiplayerEventsManager.PartieStarted);
        Assert.Equal("Zoé", Server.Read(player => player.Name));

        static void PlayLikeABeginner(Player player)
        {
            // With two wins behind them, the player's next match is the third, the one that asks
            // for a name.
            player.Wins = 2;
            player.NameChanges = 0;
            player.Part<PotsState>().Growing = default;
        }
    }

    [Fact]
    public void A_match_is_watched_again_from_the_history_and_the_home_takes_clicks_after_it()
    {
        Start();
        ViewManager.AfficheJeu();
        Finish();
        stage.Advance(6);

        GestionFicheHisto.AfficherFicheHisto();
        stage.Advance(1).Click(Texts.Watch);
        stage.WaitFor(() => MultiplayerEventsManager.PartieStarted && ParamsPartie.isReplay);
        // Ends the replay by a direct call instead of waiting for the recorded end.
        FinPartieReplay();
        stage.WaitFor(() => IsAtHome);

        // The match's bonus is still to be decided.
        stage.Advance(6);
        // Exactly one window is open; a count of pop-ups left wrong by the history or the replay
        // would keep the home from taking clicks.
        Assert.Equal((true, 1), (GestionFichePertePartie.isOpened, Abs_Fiche.NbPopUps));
        Assert.True(MyClickRaycaster.IsOpen);
    }

    [Fact]
    public void A_new_player_begins_in_the_first_lesson_and_is_paid_for_it()
    {
        Server.SignUp();
        stage.Scenes.Load(GameScenes.Start);
        stage.WaitFor(() => MultiplayerEventsManager.PartieStarted);
        Assert.Equal(TypeDePartie.tutoriel, Quillvexs_Client.type_de_partie);

        // Sets the stars first and then reports the end, so that the lesson finishes as a win
        // without being played through.
        PartieController.StarP1Fin = 3;
        PartieController.EffetFinPartie(1);
        MultiplayerEventsManager.PartieTerminee(1);
        Finish();

        Assert.Equal((1, true), (ModelJoueur.partie_gagne, ModelJoueur.coupe > 0));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_referee_that_never_listens_or_never_answers_ends_in_a_message_and_the_next_launch_works(bool listens)
    {
        Start();
        var real = Server.StartReferee;
        ScriptedReferee? silent = null;
        // Stores the scripted referee as the server creates it, so that the test can make it
        // listen or die later.
        Server.StartReferee = (order, tell) => silent = new(order, tell);

        ViewManager.AfficheJeu();
        stage.Advance(12);
        Assert.True(enCoursJeu, "The search has longer than the launch.");
        // When it listens, the server can send the player to the match, where nobody answers; when
        // it does not, the search itself gets no result. Both have to end in a message.
        if (listens) silent!.Listen();
        stage.WaitFor(() => NativeDialogs.Current is not null);
        silent!.Die();
        NativeDialogs.Reply(yes: true);
        stage.WaitFor(() => IsAtHome);

        // The next launch needs a referee that really runs the match.
        Server.StartReferee = real;
        ViewManager.AfficheJeu();
        stage.WaitFor(() => MultiplayerEventsManager.PartieStarted);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_match_whose_port_does_not_answer_is_named_once_and_the_way_leads_home(bool againstSomeone)
    {
        Start();
        // Port 0 lets the system choose a free one. The socket is bound but never read, so
        // whatever the client sends there gets no answer.
        using var deaf = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0));
        var real = Server.StartReferee;
        // The real referee does its work, but its report of being ready names the deaf port; its
        // other messages pass unchanged.
        Server.StartReferee = (order, tell) => real(order, line =>
            tell(line is RefereeReady ? new RefereeReady(((IPEndPoint)deaf.Client.LocalEndPoint!).Port) : line));
        if (againstSomeone) Server.NewClient(SamplePlayer.InArena(4)).Act(MasterEvents.Search, ("version", MasterEvents.Version));
        List<string> titles = [];

        ViewManager.AfficheJeu();
        // Runs for 120 seconds and closes every dialogue as it appears. A message shown twice, or
        // a second one about the same failure, would therefore lengthen the list.
        for (var frames = 0; frames < 120 * 60; frames++)
        {
            stage.Step();
            if (NativeDialogs.Current is not { } dialog) continue;

            titles.Add(dialog.Title);
            NativeDialogs.Reply(yes: true);
        }

        Assert.Equal([Texts.SilentMatchTitle], titles);
        Assert.True(IsAtHome);
    }

    [Fact]
    public void A_search_whose_answer_is_lost_finds_its_match_by_the_web_service()
    {
        Start();
        MasterSocketIO.OpenLink = (_, _) => new LinkWithoutAddress(new(Server.Core.Get<Master>()));
        // The replaced OpenLink only counts for links opened from now on, so the connection has to
        // be made anew.
        MasterSocketIO.Reconnect();
        var duel = CreateAcceptedDuel();

        LanceDuel(duel, id_chat_event: 0);

        stage.WaitFor(() => MultiplayerEventsManager.PartieStarted);
        // The address lost on the link was found with a single "verification" request to the match
        // service.
        Assert.Equal(1, Server.Network.Count(Service.Match, "verification"));
    }

    [Fact]
    public void A_fighter_of_the_barracks_comes_into_the_match_without_a_card()
    {
        Start();
        Server.Change(player => player.Part<IslandState>().Reinforcements = [FruitNom.Bannane]);

        ViewManager.AfficheJeuOffline();
        stage.WaitFor(() => MultiplayerEventsManager.PartieStarted);
        // The reinforcement set on the server has reached the client's side of the match.
        Assert.Equal(FruitNom.Bannane, Assert.Single(ParamsPartie.PartieClient.renforts).fruit);
        var before = ControllerCombat.UnitsJ1.Count;

        // No card is played, so a unit added to the count can only be the one from the barracks;
        // it is then used up.
        stage.WaitFor(() => ControllerCombat.UnitsJ1.Count > before, atMost: 12);
        Assert.Empty(ParamsPartie.PartieClient.renforts);
    }

    [Fact]
    public void Told_to_wait_the_launch_asks_again_and_is_still_one_whose_match_outlasts_a_nap()
    {
        Start();
        // The first two questions are told to wait and the third gets the server's own answer,
        // which makes the three counted below.
        Server.Network.Next(Service.Match, times: 2).Answer(new() { ["service_demande"] = "verification", ["action"] = "attente" });

        ViewManager.AfficheJeuOffline();
        stage.Advance(1.5f);
        Assert.Equal(2, Server.Network.Count(Service.Match));
        WaitFor(600);
        stage.Advance(1);
        // Launching again while the first launch is still waiting must not start a second one:
        // only one local match is asked for.
        ViewManager.AfficheJeuOffline();

        stage.WaitFor(() => MultiplayerEventsManager.PartieStarted);
        Assert.Equal((3, 1), (Server.Network.Count(Service.Match), Server.Network.Count(Service.LocalMatch)));

        // A pause of the app during the match must not end it.
        stage.TellPause(true);
        WaitFor(10);
        stage.TellPause(false);
        stage.Advance(1);
        Assert.True(MultiplayerEventsManager.PartieStarted);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_waits_for_a_free_match_is_told_so_and_may_go_home(bool patient)
    {
        Start();
        // With 5 seconds between questions they fall at about 0, 5 and 10. After 4 seconds no
        // message may show yet; after 11 the third question has gone out and the message is there.
        Server.Network.Next(Service.Match, times: 3).Answer(new() { ["action"] = "attente", ["temps_attente"] = 5 });

        ViewManager.AfficheJeu();
        stage.Advance(4);
        Assert.Null(NativeDialogs.Current);
        stage.Advance(7);
        Assert.Equal((Texts.WaitingTitle, 3), (NativeDialogs.Current?.Title, Server.Network.Count(Service.Match)));

        if (!patient) stage.Press(Key.Back);
        // By second 16 the patient player has asked a fourth time and been let in, so the message
        // is gone; the other has stopped asking at three.
        stage.Advance(5);
        Assert.Null(NativeDialogs.Current);
        Assert.Equal((patient, !patient, patient ? 4 : 3), (enCoursJeu, MyClickRaycaster.IsOpen, Server.Network.Count(Service.Match)));
    }

    [Fact]
    public void A_long_wait_for_a_free_match_is_no_idleness_and_its_overlay_keeps_still()
    {
        Start();
        MakePlayersWait();
        ViewManager.AfficheJeu();
        stage.Advance(2);

        // Checks 150 seconds frame by frame: the overlay must not fade or flicker each time the
        // question is repeated, and the dialogue at the end must still be the one about waiting.
        for (var frames = 0; frames < 150 * 60; frames++)
        {
            stage.Step();
            Assert.Equal(1, stage.Find("waiting")!.Look.Alpha);
        }

        Assert.Equal(Texts.WaitingTitle, NativeDialogs.Current?.Title);
    }

    [Theory]
    [InlineData(WaitEnd.Cancelled)]
    [InlineData(WaitEnd.CancelledAfterSleep)]
    [InlineData(WaitEnd.DuelCalledOff)]
    public void However_the_wait_for_a_free_match_ends_the_home_can_be_used_again(WaitEnd end)
    {
        Start();
        MakePlayersWait();
        ViewManager.AfficheJeu();
        stage.Advance(11);
        if (end == WaitEnd.CancelledAfterSleep)
        {
            // The app goes to sleep and comes back while the message is open; the wait has to
            // survive that and still be open to cancelling.
            stage.TellPause(true);
            stage.TellPause(false);
            stage.Advance(5);
        }

        Assert.Equal(Texts.WaitingTitle, NativeDialogs.Current?.Title);
        // A duel takes the place of the wait and is then given up, while the other cases cancel
        // the wait through its own dialogue.
        if (end == WaitEnd.DuelCalledOff) LanceDuel(CreateAcceptedDuel(), id_chat_event: 0);
        else NativeDialogs.Reply(yes: true);
        GiveUpDuel();
        stage.Advance(1);

        Assert.Null(NativeDialogs.Current);
        // The home takes clicks again and neither the launch nor a match is left, whichever way
        // the wait ended.
        Assert.Equal((true, false, false), (MyClickRaycaster.IsOpen, enCoursJeu, ViewManager.PartieEnCours));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_search_that_finds_no_match_free_goes_on_waiting_at_home(bool isLineSlow)
    {
        Start();
        List<ScriptedReferee> referees = [];
        Server.StartReferee = (order, tell) =>
        {
            referees.Add(new(order, tell));
            return referees[^1];
        };
        // Starts as many matches as the server allows at once, each for a new account against a
        // bot, so that none is free for the player.
        for (var i = 0; i < MatchNumbers.Of(Rules).Pairing.MostMatches; i++)
            Server.Core.Transact(work => Server.Core.Get<Referees>().Start(
                work, new(TypeDePartie.normal, Side.Of(Accounts.Create(work).Player), Side.OfBot(work.Rules.Bots[0]))));
        // Every referee reports itself ready, so that its match keeps its place.
        foreach (var referee in referees) referee.Listen();

        // As if the last free match had been taken just after the player had asked.
        Server.Network.Next(Service.Match).Answer(new() { ["action"] = "OK" });
        ViewManager.AfficheJeu();
        if (isLineSlow)
        {
            stage.WaitFor(() => Server.Network.Count(Service.Match) == 2);
            // The following reply is held until the player is home, so the order to wait arrives
            // after the scene has changed.
            Server.Network.Next(Service.Match).HoldBack();
            stage.WaitFor(() => IsAtHome);
            Server.Network.Release();
            stage.Advance(3);
            // The search is still going on, so clicks stay blocked although the home is shown.
            Assert.False(MyClickRaycaster.IsOpen);
        }
        else
        {
            // The shop's offers have run out meanwhile: they are asked for on the way home.
            ModelPaiements.FromDictionary([]);
        }

        stage.WaitFor(() => NativeDialogs.Current is not null, atMost: 16);

        Assert.Equal((Texts.WaitingTitle, true), (NativeDialogs.Current?.Title, IsAtHome));
        NativeDialogs.Reply(yes: true);
        // Ten seconds exceed the time between two questions, so a search that had not been
        // cancelled would show itself again.
        stage.Advance(10);
        Assert.Equal((true, false, null), (IsAtHome, enCoursJeu, NativeDialogs.Current));
    }

    /// <summary>
    /// Each row is an archive in hexadecimal, the first of them without any bytes.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("00000001")]
    [InlineData("0000000100000001000d")]
    [InlineData("00007fff00007fff")]
    public void A_replay_that_is_missing_damaged_or_without_its_rules_is_refused_and_the_play_button_lives(string archive)
    {
        Start();
        Archive(Convert.FromHexString(archive));
        FromGestionPartie.get_params_ok = true;
        stage.Step();

        ActionsJeu.LancerReplay(Assert.Single(ReadHistory()), ModelJoueur.IDJoueur, replies.Add);
        stage.Advance(2);

        // The refusal comes once and through the callback alone; no dialogue is shown with it.
        Assert.Equal([replay_non_disponible], replies);
        Assert.Null(NativeDialogs.Current);
        ViewManager.AfficheJeuOffline();
        stage.WaitFor(() => MultiplayerEventsManager.PartieStarted);
    }

    [Fact]
    public void A_replay_after_a_match_of_two_against_two_shows_the_two_who_played()
    {
        Start();
        // Stands for what a match of two against two leaves behind; the replay has to set its own
        // form of match or it could not run to its end.
        ParamsPartie.IsPartieDouble = true;
        Archive(new ReplayArchive(ParamsJeu.version_fruits_general, ParamsJeu.version_combat,
            [new GameServer_FinPartie { TempsEcoule = 2, Etat = 1, EtoileJ1 = 1 }]).ToBytes());

        ActionsJeu.LancerReplay(Assert.Single(ReadHistory()), ModelJoueur.IDJoueur, replies.Add);

        Assert.Equal((1, 0), Finish());
    }

    /// <summary>
    /// The first row gives a score of -1. The second puts the result at a billion seconds, which no
    /// wait for the recorded time would reach, yet Finish allows 260 seconds at most.
    /// </summary>
    [Theory]
    [InlineData(-1, 3)]
    [InlineData(1, 1e9)]
    public void A_replay_with_an_absurd_record_still_leads_home(int stars, double resultTime)
    {
        Start();
        Archive(new ReplayArchive(ParamsJeu.version_fruits_general, ParamsJeu.version_combat,
        [
            new GameServer_Score { TempsEcoule = 1, ScoreJ1 = stars },
            new GameServer_Score { TempsEcoule = 1.5, ScoreJ1 = 1 },
            new GameServer_FinPartie { TempsEcoule = 2, Etat = 1, EtoileJ1 = 1 },
            new GameServer_FinPartieResultat { TempsEcoule = resultTime, resultat = "{}" },
        ]).ToBytes());

        ActionsJeu.LancerReplay(Assert.Single(ReadHistory()), ModelJoueur.IDJoueur, replies.Add);

        Assert.Equal((1, 0), Finish());
    }

    private static List<ModelInfoDuel> ReadHistory()
    {
        // The request has to be answered before the model is read; the list is then copied, so
        // later changes to the model's own list do not reach the caller.
        ControllerExternalData.SendActionAndWait(new PHP_Menu_GetHistoParties());
        return [.. ModelHistoriqueParties.historique];
    }

    /// <summary>A duel enters the player's history, with that replay.</summary>
    private void Archive(byte[] archive)
    {
        ScriptedReferee? referee = null;
        // Leaves the scripted referee in place afterwards, so a test that goes on to a real match
        // has to restore StartReferee itself.
        Server.StartReferee = (order, tell) => referee = new(order, tell);
        Server.Core.Transact(work => Server.Core.Get<Referees>().Start(work,
            new(TypeDePartie.ami, Side.Of(work.Players[ModelJoueur.IDJoueur]), Side.OfBot(work.Rules.Bots[0]))));
        // Starting the match has created the referee, so it can now report a 1 to 0 result
        // together with the given bytes as the replay.
        referee!.End(1, 0, archive);
    }

    /// <summary>Makes a duel that the strongest bot has accepted.</summary>
    private ModelInfoDuel CreateAcceptedDuel()
    {
        // The server must know of the accepted duel before the client launches it; the object
        // built below is only the client's view of the same duel.
        Server.Core.Transact(work => Server.Core.Get<Duels>().OfferBot(work, ModelJoueur.IDJoueur, work.Rules.Bots[^1]));
        var duel = new ModelInfoDuel { j1 = ParamsPartieJoueur.FromMe(), j2 = ParamsPartieJoueur.FromArray(["77", "Dame Ortie"]) };
        duel.RegenereAdversaireMoi();
        return duel;
    }

    /// <summary>
    /// One hundred orders to wait 5 seconds cover about 500 seconds, more than the 150 that the
    /// longest of these waits lasts.
    /// </summary>
    private void MakePlayersWait() =>
        Server.Network.Next(Service.Match, times: 100).Answer(new() { ["action"] = "attente", ["temps_attente"] = 5 });

    /// <summary>The next matches are recorded under a version of the rules that the server has only in its archives.</summary>
    private void UseOldRules(int mushroomDelay)
    {
        // Copies the current combat rules and changes only the version and the mushrooms' delay,
        // so any difference in a match comes from that delay.
        var combat = Json.Write(
            new JsonMap(Rules.Section("combat")) { ["version"] = oldRulesVersion, ["delai_champi"] = mushroomDelay });
        Server.Core.Transact(work => work.Db.Execute($"INSERT INTO match_rules VALUES ('combat', {oldRulesVersion}, {combat})"));
        var real = Server.StartReferee;
        // Wraps the referee in use at this moment, so matches still run for real but are recorded
        // under the old version.
        Server.StartReferee = (order, tell) => real(order with { VersionCombat = oldRulesVersion }, tell);
    }

    private void Click(string control)
    {
        // Looks for the button below the replay's own controls, so an object of the same name
        // elsewhere in the scene is not hit.
        var center = stage.Find<ReplayControls>()!.Owner.Find(control)!.WorldPosition;
        stage.Click(center.X, center.Y);
    }

    private void Start()
    {
        Server.SignUp(SamplePlayer.InArena(4));
        stage.Scenes.Load(GameScenes.Start);
        // Being at home is not enough: duels and searches travel over the master's link, so it has
        // to be connected before a test goes on.
        stage.WaitFor(() => IsAtHome && MasterSocketIO.IsSocketConnected);
        stage.Advance(2);
    }

    /// <summary>Waits for the end, taps through it, and is at home. Returns the final stars.</summary>
    private (int, int) Finish()
    {
        stage.WaitFor(() => GestionTransition.etat == GestionTransition.etatTransition.AffichagePot, atMost: 260);
        stage.Advance(2);
        // Reads the stars while the result is still shown, before the taps lead out of the match.
        var stars = Stars;
        // Taps at most sixty times, half a second apart, so a result that cannot be left fails the
        // wait below instead of looping for ever.
        for (var taps = 0; GameController.VueActuelle != Views.Home && taps < 60; taps++)
        {
            GestionTransition.CallContinue();
            stage.Click(Screen.Width / 2, Screen.Height / 2);
            stage.Advance(0.5f);
        }

        stage.WaitFor(() => IsAtHome);
        // Every way home has to clear these three; a leftover would make the next launch believe
        // that a match is still on.
        Assert.Equal((false, false, TypeDePartie.none), (enCoursJeu, ViewManager.PartieEnCours, Quillvexs_Client.type_de_partie));
        return stars;
    }

    /// <summary>A link that loses the game server's address.</summary>
    private sealed class LinkWithoutAddress(MemoryLink link) : IMasterLink
    {
        public void Emit(string name, string text) => link.Emit(name, text);

        /// <summary>
        /// A signal that contains the game server's address is taken off the link but reported as
        /// nothing received, so it is lost while the others pass.
        /// </summary>
        public bool TryReceive(out LinkSignal signal) =>
            link.TryReceive(out signal) && !signal.Payload.Contains(MasterEvents.GameServer, StringComparison.Ordinal);

        public void Dispose() => link.Dispose();
    }
}
