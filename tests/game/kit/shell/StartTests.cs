/*
 * Checks how the game logs in, restarts, switches views and recovers from errors, against a test
 * server whose next replies can be replaced or lost. The constructor signs up a player and loads
 * the start scene, but the game only moves on when a test advances the stage, so a special reply
 * must be arranged before the Advance that asks for it. Results are read from static state such as
 * GameController, NativeDialogs and ParamsJeu, and from Inits, where a higher count reveals that
 * the game has started again.
 */
using Pellomar.App;
using Pellomar.Game.Fight;
using Pellomar.Game.Home;
using Pellomar.Game.Hud;
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Params;
using Pellomar.Game.Session;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;
using Pellomar.Game.Web;
using Pellomar.Server;
using static Pellomar.Game.Models.ParamServeur;
using Views = Pellomar.Game.Shell.GameController.Scenes;

namespace Pellomar.Tests.Game.Kit.Shell;

/// <summary>The whole game, from its first scene on, without a window.</summary>
public sealed class StartTests : FreshModels
{
    private readonly Stage stage = new();

    public StartTests()
    {
        // The player has to exist on the server before the start scene runs, since its login asks
        // for that player.
        Server.SignUp(SamplePlayer.InArena(1));
        stage.Scenes.Load(GameScenes.Start);
    }

    /// <summary>
    /// Each row holds the request to disturb, the reply to give and the number of the expected
    /// dialogue title. A null reply leaves the request cut off with no answer, which gives title
    /// 907 for both services. The same "INVALID" kind of text leads to different titles, 20 for the
    /// version and 5 for the session, and a truncated or mistyped JSON reply ends in 8.
    /// </summary>
    public static TheoryData<ActionsServeur, string?, int> Cuts => new()
    {
        { ActionsServeur.INIT, null, 907 },
        { ActionsServeur.LOGIN, null, 907 },
        { ActionsServeur.INIT, """{"status": "KO", "id": 12, "message": "no"}""", 8 },
        { ActionsServeur.LOGIN, """{"status": "KO", "id": 103}""", 26 },
        { ActionsServeur.INIT, "INVALID VERSION", 20 },
        { ActionsServeur.LOGIN, "INVALID SESSION", 5 },
        { ActionsServeur.LOGIN, "WRONG DATAS XML", 17 },
        { ActionsServeur.INIT, """{"status": "OK", "xml_id": 1, "init": {"langues": """, 8 },
        { ActionsServeur.LOGIN, """{"status": "OK", "xml_id": "not a number"}""", 8 },
        { ActionsServeur.LOGIN, """{"status": "OK", "etat_jeu": 1}""", 11 },
        { ActionsServeur.LOGIN, """{"status": "OK", "etat_jeu": 0}""", 14 },
    };

    /// <summary>
    /// Counts the Init requests that reached the network. One start makes one request, so 2 means a
    /// single restart.
    /// </summary>
    private int Inits => Server.Network.Count(Service.Init);

    [Fact]
    public void Whatever_is_touched_the_game_goes_on()
    {
        // Six seconds bring the game past its login before the touches begin, and the match
        // counter is attached only afterwards. The fixed seed repeats the same touches on each
        // run, so a failure can be reproduced.
        stage.Advance(6);
        var matches = 0;
        stage.Scenes.Loaded += scene => matches += scene == Battlefield.Scene ? 1 : 0;
        var random = new Random(1);
        Vector2 RandomPoint() => new(random.Next((int)Screen.Width), random.Next((int)Screen.Height));

        for (var i = 0; i < 1500; i++)
        {
            // The home is large: now and then a touch goes to the middle of the bar, the next one to Play.
            var point = (i % 30) switch
            {
                1 => Screen.Size * new Vector2(0.5f, 0.04f),
                2 => Screen.Size * new Vector2(0.5f, 0.35f),
                _ => RandomPoint(),
            };
            // Every twelfth step presses Back, the other multiples of 3 drag, and the rest click.
            // The two fixed points fall on i % 30 of 1 and 2, which are never multiples of 3, so
            // they are always clicked: 50 times each in 1500 steps.
            if (i % 12 == 0) stage.Press(Key.Back);
            else if (i % 3 == 0) stage.Drag(point, RandomPoint(), random.Next(2, 12));
            else stage.Click(point.X, point.Y);
            // The pause is a random part of a second, so touches also land in the middle of
            // animations and scene changes.
            stage.Advance(random.NextSingle());
        }

        Assert.True(matches > 0, "No match was ever begun.");
    }

    [Theory, MemberData(nameof(Cuts))]
    public void A_login_that_fails_says_why_and_the_next_one_succeeds(ActionsServeur service, string? reply, int title)
    {
        // The enum value serves as an index, so Service.All must keep the order of ActionsServeur.
        var cut = Server.Network.Next(Service.All[(int)service]);
        if (reply is not null) cut.Say(reply);
        stage.Advance(2);

        Assert.Equal(ModelTexte.GetTexte(title), NativeDialogs.Current?.Title);
        Assert.True(GameController.IsDeco);

        // Nothing starts again behind the dialogue's back.
        var before = Inits;
        stage.Advance(60);
        Assert.Equal(before, Inits);

        NativeDialogs.Reply(yes: true);
        // After title 26 the test asks for the restart itself; after the other titles, answering
        // the dialogue has to be enough.
        if (title is 26) GameController.ResetGame();
        stage.Advance(5);
        Assert.Equal((null, true, Views.Home), (NativeDialogs.Current, GameController.IsReady, GameController.VueActuelle));
    }

    [Fact]
    public void A_server_that_has_changed_its_version_shows_its_page_and_lets_the_game_try_again()
    {
        stage.Advance(5);
        // The game is already running here, so the refusal is arranged for the Init that ResetGame
        // is about to send.
        Server.Network.Next(Service.Init).Say("INVALID VERSION");
        GameController.ResetGame();
        stage.Advance(2);
        Assert.Equal(Texts.VersionButton, NativeDialogs.Current?.Yes);

        NativeDialogs.Reply(yes: true);
        NativeDialogs.Reply(yes: true);
        stage.Advance(5);
        Assert.Equal((null, true), (NativeDialogs.Current, GameController.IsReady));
    }

    [Fact]
    public void A_login_without_an_end_starts_again_after_35_seconds_and_asks_for_all_rules_the_first_time()
    {
        // Two requests are lost, the first and that of the restart. Otherwise the second reply
        // could fill in the rules again before the last line reads their version.
        Server.Network.Next(Service.Init, times: 2).Lose();
        stage.Advance(0.1f);

        // Without its own time-outs nothing else ends that request.
        ControllerExternalData.Clear();
        // Rules are put in by hand so that the version is above 0. Its fall to 0 then proves that
        // the restart dropped them, which makes the next Init ask for all of them.
        ParamsJeu.FromDictionary(GameData.ReadRules());

        // With the 0.1 seconds above this makes 34.5, just short of the limit; one more second
        // gives 35.5, just beyond it.
        stage.Advance(34.4f);
        Assert.Equal((1, true), (Inits, ParamsJeu.version_combat > 0));
        stage.Advance(1);
        Assert.Equal((2, 0), (Inits, ParamsJeu.version_combat));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_home_that_is_never_ready_or_breaks_starts_the_game_again_after_20_seconds(bool breaks)
    {
        // Errors are answered with true only in the case where the home breaks, as its factory
        // throws on purpose. In the other case Prepare goes on yielding and loading never gets to
        // an end.
        stage.OnError = _ => breaks;
        Scenes.Register(new SceneSource(GameScenes.Home, () => throw new InvalidOperationException("broken"))
        {
            Prepare = breaks ? null : Endless,
        });
        stage.Advance(20);
        Assert.Equal(1, Inits);

        // The working scenes must be back before the restart comes, or it would meet the same
        // unusable home. At this point 20 seconds have passed and Inits is still 1.
        Wiring.Install();
        stage.Advance(5);
        Assert.Equal((2, true), (Inits, GameController.IsReady));

        static IEnumerable<float> Endless()
        {
            while (true) yield return 0.5f;
        }
    }

    [Fact]
    public void Nobody_is_logged_in_before_accepting_the_terms_however_long_that_takes()
    {
        // The constructor has only requested the start scene, so forgetting the device now still
        // takes away the accepted terms before the game looks for them.
        DeviceStore.Forget();

        stage.Advance(60);
        // Init goes out without consent but Login does not, and a minute of waiting causes no
        // restart either.
        Assert.Equal((1, 0), (Inits, Server.Network.Count(Service.Login)));

        // Accepting continues the same start: Login is sent once and Inits stays at 1.
        PopUpCGU.instance!.AccepterCGU();
        stage.Advance(5);
        Assert.Equal((1, 1, true), (Inits, Server.Network.Count(Service.Login), GameController.IsReady));
    }

    [Fact]
    public void A_second_after_the_home_is_ready_nothing_covers_it()
    {
        stage.WaitFor(() => GameController.IsReady, atMost: 10);
        Assert.Equal((0, 1), (Abs_Fiche.NbPopUps, ScreenLoader.Progress));

        stage.Advance(1).Click("friends");
        Assert.Equal(1, Abs_Fiche.NbPopUps);
    }

    [Fact]
    public void Sent_off_while_its_home_still_loads_the_game_leaves_the_players_other_device_alone()
    {
        // The test needs the short span in which the socket is connected but the home is not
        // ready; the assertion below makes sure that it was met.
        stage.WaitFor(() => GameController.VueActuelle == Views.Home && MasterSocketIO.IsSocketConnected);
        Assert.False(GameController.IsReady);

        // The second device uses the same number and password, so its connection sends the game
        // off. The game must not log in again when its home finishes loading, as that would kick
        // this device in turn.
        var device = new TestClient(Server, PreferencesJoueur.no_joueur, PreferencesJoueur.mdp).Connect();
        stage.Advance(20);

        Assert.DoesNotContain(device.Heard, told => told.Name == MasterEvents.Kicked);
        stage.FindVisible(Texts.OtherDeviceTitle);
    }

    [Fact]
    public void A_game_that_is_back_on_line_leaves_its_players_other_device_alone()
    {
        stage.Advance(5);
        var device = new TestClient(Server, PreferencesJoueur.no_joueur, PreferencesJoueur.mdp);
        // The link is cut first, so the other device logs in while the game is off line and the
        // game learns of it only on reconnecting.
        Server.MasterLink!.Dispose();
        device.Post(Service.Login, device.Fill(requestKind: null));
        device.Connect();

        stage.Advance(1);
        Assert.Equal((Texts.OtherDeviceTitle, true), (NativeDialogs.Current?.Title, device.Link!.IsOpen));

        // The player is back at this one.
        NativeDialogs.Reply(yes: true);
        stage.Advance(10);
        // Answering yes reverses the roles: the game's socket is connected and the other device's
        // link is closed.
        Assert.Equal((null, true, false), (NativeDialogs.Current, MasterSocketIO.IsSocketConnected, device.Link.IsOpen));
    }

    [Fact]
    public void An_error_in_the_middle_of_a_match_leads_back_home()
    {
        stage.Advance(5);
        LancementPartieClient.AfficheJeuOffline();
        stage.Advance(8);
        Assert.True(MultiplayerEventsManager.PartieStarted);
        // The words of the launch are not for the way home.
        Assert.Equal(Texts.Loading, stage.Find<ScreenLoader>()!.Line.Text);

        // Two errors in a row must end in one dialogue: a single yes below leaves none open.
        MyException.Report("a card without a number");
        MyException.Report("and what comes of it");
        stage.Advance(2);
        Assert.Equal(Texts.ErrorTitle, NativeDialogs.Current?.Title);

        NativeDialogs.Reply(yes: true);
        stage.Advance(5);
        Assert.Equal((null, true, -1), (NativeDialogs.Current, GameController.IsReady, LancementPartieClient.PartieEnCours));
        Assert.Equal(GameScenes.Home, stage.Scenes.Current);
    }

    [Fact]
    public void During_a_switch_only_the_latest_request_waits()
    {
        stage.Advance(5);
        List<string> seen = [];
        stage.Scenes.Loaded += seen.Add;
        // A local match is set up first, so that the switch to the match view has something to
        // show.
        ParamsPartie.Reset();
        MultiplayerEventsManager.StartLocal();
        ControllerExternalData.SendActionAndWait(new PHP_GS_Partie_StartPartie { type_de_partie = "entrainement" });

        var (home, again) = (0, 0);
        // The first call starts a switch and the next two arrive during it. The third replaces the
        // second together with its callback, so home stays 0 and again becomes 1.
        GameController.AfficherVue(Views.Jeu);
        GameController.AfficherVue(Views.Home, () => home++);
        GameController.AfficherVue(Views.Home, () => again++);
        stage.Advance(8);

        Assert.Equal((0, 1, Views.Home), (home, again, GameController.VueActuelle));
        Assert.Equal(GameScenes.Home, seen[^1]);

        // For the current scene only the callback is taken over: it waits for the next start of a view.
        GameController.AfficherVue(Views.Home, () => home++);
        stage.Advance(3);
        Assert.Equal(0, home);
    }

    [Fact]
    public void A_match_scene_that_was_held_back_and_given_up_never_appears()
    {
        stage.Advance(5);
        // With automatic activation off, the match scene is held back after loading, and the empty
        // scene stays current until the match is given up.
        GameController.SetAutoSceneActivation(false);
        GameController.AfficherVue(Views.Jeu);
        stage.Advance(5);
        Assert.Equal(GameShell.EmptyScene, stage.Scenes.Current);

        ViewManager.AfficheMenu(cancelPartie: true);
        List<string> seen = [];
        stage.Scenes.Loaded += seen.Add;
        stage.Advance(5);
        Assert.DoesNotContain(Battlefield.Scene, seen);
        Assert.True(MenuViewSprite.Instance.IsAlive() && GameController.IsReady);

        // A player who is at home already stays there, and sees it.
        ViewManager.AfficheMenu(cancelPartie: true);
        stage.Advance(1);
        // The inner object has the same name as its parent, hence the two lookups; it is the inner
        // one that must be inactive.
        Assert.False(stage.Find("loading")!.Find("loading")!.Active);
    }

    [Fact]
    public void A_launch_that_is_called_off_behind_the_shutters_leaves_the_home_free_for_the_next()
    {
        stage.Advance(5);
        // The lost match request keeps the launch from finishing, so it stays on the empty scene.
        Server.Network.Next(Service.LocalMatch).Lose();
        LancementPartieClient.AfficheJeuOffline();
        stage.Advance(3);
        Assert.Equal(GameShell.EmptyScene, stage.Scenes.Current);

        // Outstanding requests are dropped before the return home, so the lost one cannot time out
        // later and raise a dialogue during the 15 seconds below.
        ControllerExternalData.Clear();
        ActionsAmis.ReturnHome();
        stage.Advance(15);

        Assert.Equal((null, GameScenes.Home), (NativeDialogs.Current, stage.Scenes.Current));
        Assert.Equal((false, false), (GestionTransition.IsShown, LancementPartieClient.enCoursJeu));
    }

    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 1)]
    public void A_minute_of_sleep_starts_the_game_again_unless_a_web_page_is_being_read(bool page, int inits)
    {
        stage.Advance(5);
        if (page) ComportementsPlateforme.AfficheIFrame("https://pellomar.example/terms");

        // The minute passes between the two pause signals without advancing the stage, as on a
        // sleeping device. The restart is decided on return, giving 2 Inits, or 1 if a page is
        // open.
        stage.TellPause(true);
        WaitFor(60);
        stage.TellPause(false);
        stage.Advance(5);

        Assert.Equal((inits, page, true), (Inits, MyWebView.IsOpen, GameController.IsReady));
    }

    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 1)]
    public void A_late_return_to_a_dialogue_starts_the_game_again_unless_the_dialogue_prevents_it(bool preventReset, int inits)
    {
        stage.Advance(5);
        stage.TellPause(true);
        WaitFor(60);

        // The dialogue opens after the minute but before the game is told of its return, so
        // preventReset is already known when the restart is decided.
        NativeDialogs.AfficheDialog("", "", "ok", preventReset: preventReset);
        stage.TellPause(false);
        stage.Advance(5);

        Assert.Equal(inits, Inits);
    }

    [Fact]
    public void Nobody_is_idle_while_reading_a_web_page_and_the_count_begins_again_after_it()
    {
        stage.Advance(5);
        ComportementsPlateforme.AfficheIFrame("https://pellomar.example/terms");
        stage.Advance(InactivityChecker.TIME_BEFORE_DECO + 5);
        Assert.Null(NativeDialogs.Current);

        // Back closes the page. The whole idle time is then waited for once more, because the time
        // spent reading does not count.
        stage.Press(Key.Back);
        stage.Advance(InactivityChecker.TIME_BEFORE_DECO + 5);
        Assert.Equal(Texts.InactiveTitle, NativeDialogs.Current?.Title);
    }
}
