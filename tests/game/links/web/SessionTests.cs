/*
 * Checks how the game starts, logs in, restarts and ends a session, and that the player's account
 * survives refusals, outages and a missing keyring. The constructor signs up a player whose number
 * the tests compare with later. Answers that depart from the server's own are scripted on Line
 * before the step that asks for them; Start or ResetGame then sets the login going and the passing
 * of time carries it through. The outcome is read from Dialog, Logins, Resets and the posts. The
 * nested Keyring can be absent or keep its caller waiting.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;
using Pellomar.Game.Web;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Links.Web;

public sealed class SessionTests : WithServer
{
    private readonly int player;

    public SessionTests()
    {
        TestServer.SetLanguage("en");
        player = Server.SignUp(SamplePlayer.InArena(3));
    }

    [Fact]
    public void A_second_start_goes_on_with_the_session_and_downloads_nothing_again()
    {
        Start();
        WaitASecond();
        ResetGame();
        WaitASecond();

        // The first start logs in with the account and fetches the texts. The second uses the
        // session and the stored texts, so it needs neither of those requests, yet it counts as a
        // login.
        Assert.Equal(
            [Service.Init, Service.Login, Service.Texts, Service.Init, Service.LoginSession], Line.Posts.Select(post => post.Service));
        Assert.Equal((2, player, 3), (Logins, ModelJoueur.IDJoueur, ModelJoueur.arene));
        Assert.NotEqual(Line.Posts[0].Form.Text("uid"), Line.Posts[^1].Form.Text("uid"));

        // When the server turns the session down, the game falls back on the full login without
        // asking the player.
        Line.Next(Service.LoginSession).Say("CHANGE LOGIN");
        ResetGame();
        WaitASecond();
        Assert.Equal((3, Service.Login), (Logins, Line.Posts[^1].Service));
    }

    /// <summary>
    /// There are exactly two login requests either way: one refusal is followed by a successful
    /// try, and lasting refusal ends after the second. The stored player number remains even then.
    /// </summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(99, 0)]
    public void An_old_login_is_tried_once_more(int times, int logins)
    {
        Line.Next(Service.Login, times: times).Refuse(ServerReply.LoginExpired);
        Start();
        Stage.Advance(5);

        Assert.Equal((2, logins, player), (Line.Count(Service.Login), Logins, PreferencesJoueur.no_joueur));
    }

    [Theory]
    [InlineData(ServerReply.AccountExpired, false)]
    [InlineData(ServerReply.PasswordRefused, false)]
    [InlineData(ServerReply.AccountUnknown, false)]
    [InlineData(ServerReply.AccountUnknown, true)]
    public void An_account_that_the_server_refuses_is_given_up_by_the_player_alone(int error, bool isOwnServer)
    {
        if (isOwnServer) ComportementLogin.RenewPassword = _ => null;
        var password = PreferencesJoueur.mdp;
        Line.Next(Service.Login).Refuse(error);
        Start();
        Stage.Advance(5);
        // The refusal shows a dialogue but leaves number and password stored; without them the
        // restart below could not find the same garden.
        Assert.Equal((Texts.GardenNotFoundTitle, player, password), (Dialog, PreferencesJoueur.no_joueur, PreferencesJoueur.mdp));

        // The server has its players back.
        ResetGame();
        WaitASecond();
        Assert.Equal((null, player), (Dialog, ModelJoueur.IDJoueur));

        // After the successful login a restart uses the session, so the refusal is now scripted
        // there. This time the player says yes, and a new account with a higher number takes the
        // old one's place.
        Line.Next(Service.LoginSession).Refuse(error);
        ResetGame();
        WaitASecond();
        NativeDialogs.Reply(yes: true);
        WaitASecond();
        Assert.True(Dialog is null && ModelJoueur.IDJoueur > player);
    }

    [Fact]
    public void A_server_that_stops_during_the_login_brings_one_dialogue_and_then_the_same_player()
    {
        Start();
        // Set after the start but before any time passes, so the server falls silent while the
        // login is under way.
        Line.IsDown = true;
        WaitASecond();
        Assert.Equal((Texts.SilentServerTitle, 0), (Dialog, Logins));

        Line.Mend();
        NativeDialogs.Reply(yes: true);
        WaitASecond();
        Assert.Equal((null, 1, player), (Dialog, Logins, ModelJoueur.IDJoueur));
    }

    [Fact]
    public void A_player_who_is_not_active_never_gets_in()
    {
        // The login itself is accepted and only the player's state in the reply is changed, so it
        // is the game that has to stop here.
        Line.Next(Service.Login).Rewrite(reply => reply.GetDictionary("login", "data_joueur")!["etat"] = "banni");
        Start();
        WaitASecond();

        Assert.Equal((Texts.SuspendedTitle, 0), (Dialog, Logins));
    }

    [Fact]
    public void A_newcomer_reads_that_the_server_takes_nobody_new()
    {
        Line.Next(Service.Login).Say(Refusal.NobodyNew.Reply.Text);
        Start();
        WaitASecond();

        Assert.Equal(Texts.NobodyNewTitle, Dialog);
    }

    /// <summary>
    /// A yes after 10 seconds is too early and leaves the dialogue standing; one after 16 restarts
    /// the game. If the early answer had begun the count anew, the second would come after 6
    /// seconds and fail as well.
    /// </summary>
    [Fact]
    public void The_maintenance_dialogue_counts_from_its_first_showing()
    {
        Line.Next(Service.Init).Say("""{"etat_jeu": 1}""");
        Start();
        Stage.Advance(10);
        NativeDialogs.Reply(yes: true);
        Assert.Equal((Texts.ShortMaintenanceTitle, 0), (Dialog, Resets));

        Stage.Advance(6);
        NativeDialogs.Reply(yes: true);
        Assert.Equal(1, Resets);
    }

    /// <summary>
    /// Texts that are too few stop the start with a dialogue, while an empty document lets the
    /// login go on. Neither is stored, so the next start asks for the texts again and keeps the
    /// good ones.
    /// </summary>
    [Theory]
    [InlineData("""{"1": "too few"}""", true)]
    [InlineData("", false)]
    public void A_bad_document_of_texts_is_not_kept(string document, bool error)
    {
        Line.Next(Service.Texts).Rewrite(reply => reply["textes"] = document);
        Start();
        WaitASecond();
        Assert.Equal((error ? 0 : 1, error, null), (Logins, Dialog is not null, LocaleParser.Stored));

        ResetGame();
        WaitASecond();
        Assert.Equal((2, null, "en"), (Line.Count(Service.Texts), Dialog, LocaleParser.Stored?.Language));
    }

    [Fact]
    public void A_chosen_language_is_kept_by_the_server_and_starts_the_game_again()
    {
        Start();
        WaitASecond();
        // English is already in use, so there is nothing to change and the answer is False.
        Assert.False(ControllerChargement.ChangeLangue("en"));

        // Whoever closes the game before the texts have come has chosen all the same.
        Line.Next(Service.Texts).HoldBack();
        Assert.True(ControllerChargement.ChangeLangue("fr", maj: true));
        WaitASecond();
        // The texts are still held back, so the game has not restarted, yet the server already
        // knows the new language. The restart follows once they arrive.
        Assert.Equal((0, "fr"), (Resets, Server.Read(me => me.Language)));

        Line.Release();
        WaitASecond();
        Assert.Equal(
            new { Resets = 1, Logins = 2, OnServer = "fr", Text = "j" },
            new { Resets, Logins, OnServer = Server.Read(me => me.Language), Text = ModelTexte.GetTexte(1) });
    }

    [Fact]
    public void A_keyring_that_is_away_costs_no_account()
    {
        var keyring = GivePasswordToKeyring();
        keyring.Absent = true;
        Start();
        WaitASecond();
        // No post has gone out: without the password the game asks the player instead of trying a
        // login or beginning a new account.
        Assert.Equal((Texts.KeyringTitle, 1, 0), (Dialog, keyring.Requests, Line.Posts.Count));

        keyring.Absent = false;
        NativeDialogs.Reply(yes: true);
        WaitASecond();
        Assert.Equal((1, player), (Logins, ModelJoueur.IDJoueur));
    }

    [Fact]
    public void While_the_keyring_asks_the_player_the_login_waits_and_a_restart_asks_nothing_more()
    {
        var keyring = GivePasswordToKeyring();
        var question = keyring.Question = new();
        Start();
        WaitASecond();
        ResetGame();
        WaitASecond();
        // The restart joins the question that is already open, so the keyring has still been asked
        // only once and no dialogue hides it.
        Assert.Equal((null, 1, 0), (Dialog, keyring.Requests, Line.Posts.Count));

        question.SetResult();
        WaitASecond();
        Assert.Equal((1, 1, player), (keyring.Requests, Logins, ModelJoueur.IDJoueur));
    }

    /// <summary>
    /// Two writes overlap, each waiting for its own question. When the first ends, the keyring
    /// holds the password of the other account, so the copy on disk must stay; it may go only when
    /// the second write has stored the current password.
    /// </summary>
    [Fact]
    public void A_new_password_leaves_the_disk_only_when_the_keyring_has_it()
    {
        var password = PreferencesJoueur.mdp;
        var keyring = new Keyring();
        DeviceStore.Keyring = keyring;
        var first = keyring.Question = new();
        PreferencesJoueur.mdp = "that of an account given up meanwhile";
        var second = keyring.Question = new();
        PreferencesJoueur.mdp = password;

        first.SetResult();
        Start();
        WaitASecond();
        Assert.Equal((1, player, password), (Logins, ModelJoueur.IDJoueur, DeviceStore.Secrets.GetString("mdp")));

        second.SetResult();
        WaitASecond();
        Assert.Equal((password, "", password), (keyring.Stored, DeviceStore.Secrets.GetString("mdp"), PreferencesJoueur.mdp));
    }

    /// <summary>
    /// The found password is what the keyring holds: empty for none, a wrong one, or null for a
    /// keyring that is away. With an own server the password is renewed and the login goes through
    /// unasked; otherwise a dialogue tells of the lost key. The player number is kept in all cases.
    /// </summary>
    [Theory]
    [InlineData(true, "")]
    [InlineData(true, "that of a garden begun before the folder was put back")]
    [InlineData(true, null)]
    [InlineData(false, "")]
    public void A_data_folder_on_another_computer_opens_its_own_garden_and_gives_up_no_other_unasked(bool isOwnServer, string? foundPassword)
    {
        var keyring = GivePasswordToKeyring();
        keyring.Stored = foundPassword ?? "";
        keyring.Absent = foundPassword is null;
        if (isOwnServer) ComportementLogin.RenewPassword = number => Server.Core.Transact(work => Accounts.RenewPassword(work, number));

        Start();
        WaitASecond();

        Assert.Equal(isOwnServer ? (null, 1) : (Texts.LostKeyTitle, 0), (Dialog, Logins));
        Assert.Equal(player, PreferencesJoueur.no_joueur);
        // Requests counts reads and writes alike, so once a read has found the keyring away, no
        // write of the renewed password is attempted.
        if (keyring.Absent) Assert.Equal(1, keyring.Requests);
    }

    [Fact]
    public void Two_minutes_without_a_touch_end_the_session()
    {
        Watch();
        // The click after 119 seconds begins the count again, so 238 seconds in all bring no
        // dialogue; 121 seconds after the click do.
        Stage.Advance(119);
        Stage.Click(5, 5);
        Stage.Advance(119);
        Assert.Null(Dialog);

        Stage.Advance(2);
        Assert.Equal((Texts.InactiveTitle, true), (Dialog, IsDisconnected));
    }

    /// <summary>
    /// Time without a touch before the sleep counts too: 3 seconds of sleep are harmless alone but
    /// restart the game after 4 idle ones. An announced absence, such as a visit to the shop,
    /// extends the limit to somewhere between 300 and 500 seconds.
    /// </summary>
    [Theory]
    [InlineData(0, 3, false, false)]
    [InlineData(4, 3, false, true)]
    [InlineData(0, 10, false, true)]
    [InlineData(0, 10, true, false)]
    [InlineData(0, 300, true, false)]
    [InlineData(0, 500, true, true)]
    public void After_a_sleep_the_game_goes_on_or_starts_again(int idle, int sleep, bool expected, bool restarts)
    {
        Watch();
        if (expected) InactivityChecker.PreventResetAfterFocusIn("boutique_offre");
        Stage.Advance(idle);
        Stage.TellFocus(false);
        Stage.TellPause(true);
        WaitFor(sleep);
        Stage.TellPause(false);
        WaitASecond();

        // Exactly one of two things happens: a restart, or a sign of life to the server that keeps
        // the session open.
        Assert.Equal(restarts ? (1, 0) : (0, 1), (Resets, Line.Count(Service.Menu, MenuRequest.KeepAlive)));
    }

    /// <summary>
    /// The checker joins the stage before the start, and the check begins only when the login is
    /// through.
    /// </summary>
    private void Watch()
    {
        Stage.Add(new SceneObject("watch") { new InactivityChecker() });
        Start();
        WaitASecond();
        InactivityChecker.StartInactivityCheck();
    }

    /// <summary>
    /// Writing the password again with a keyring in place moves it there and empties the copy on
    /// disk. Everything held in memory is then dropped except the settings, so the next login has
    /// to read the keyring. The count goes back to 0 because the write has raised it.
    /// </summary>
    private static Keyring GivePasswordToKeyring()
    {
        var keyring = new Keyring();
        var password = PreferencesJoueur.mdp;
        DeviceStore.Keyring = keyring;
        PreferencesJoueur.mdp = password;
        Assert.Equal((password, ""), (keyring.Stored, DeviceStore.Secrets.GetString("mdp")));

        // As at the next start of the program.
        var settings = DeviceStore.Settings;
        DeviceStore.Forget();
        PreferencesJoueur.ResetAll();
        DeviceStore.Settings = settings;
        DeviceStore.Keyring = keyring;
        keyring.Requests = 0;
        return keyring;
    }

    private sealed class Keyring : IKeyring
    {
        public string Stored { get; set; } = "";

        public bool Absent { get; set; }

        public int Requests { get; set; }

        /// <summary>What the system asks the player first, until they answer.</summary>
        public TaskCompletionSource? Question { get; set; }

        /// <summary>
        /// Null means that the keyring is away, empty text that it holds no password. Absent is
        /// looked at only after the question is answered, so a test may change it meanwhile.
        /// </summary>
        public async Task<string?> Read()
        {
            await Ask();
            return Absent ? null : Stored;
        }

        /// <summary>
        /// True only if the secret was stored; the caller may drop its own copy on that answer
        /// alone.
        /// </summary>
        public async Task<bool> Write(string secret)
        {
            await Ask();
            if (!Absent) Stored = secret;
            return !Absent;
        }

        public Task Erase()
        {
            Stored = "";
            return Task.CompletedTask;
        }

        /// <summary>
        /// Counts before waiting, so an unanswered question is already in Requests. The task is
        /// taken at the call, so a later Question does not affect those who already wait.
        /// </summary>
        private Task Ask()
        {
            Requests++;
            return Question?.Task ?? Task.CompletedTask;
        }
    }
}
