/*
 * Checks how the game deals with push messages, the game service and the social network of a
 * phone. Scripted services are put into Platform before a flow starts, and NativeDialogs answers
 * or closes the questions that come up. The results are read from the posts, the player's model,
 * the stored settings and the callbacks. One test installs no service and expects the same flows
 * to end by themselves.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;
using Pellomar.Game.Web;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Links.Web;

public sealed class PlatformTests : WithServer
{
    private const int day = 86400;

    public PlatformTests() => Server.LogIn();

    /// <summary>
    /// An unchanged id is not sent again after 10 days but is after 16; a changed one is sent after
    /// a single day.
    /// </summary>
    [Theory]
    [InlineData(10, "device-1", 1)]
    [InlineData(16, "device-1", 2)]
    [InlineData(1, "device-2", 2)]
    public void The_push_id_waits_for_the_end_of_the_start_and_is_sent_when_it_is_new_or_old(int days, string id, int sent)
    {
        var push = new ScriptedPush();
        Platform.Push = push;
        ComportementNotifsMobile.StartNotifs();
        push.Register("device-1");
        // The id is known by now but has to wait, since the sign-in with the game service has not
        // ended yet.
        Assert.Equal(0, Line.Count(Service.Push));

        ComportementLogin.StartConnectGameService();
        WaitASecond();
        WaitFor(days * day);

        // This time the sign-in is skipped, but not what follows it.
        ComportementNotifsMobile.StartNotifs();
        push.Register(id);
        ComportementLogin.StartConnectGameService();
        WaitASecond();

        Assert.Equal((sent, id), (Line.Count(Service.Push), Server.Read(player => player.Part<PushAddress>().Id)));
    }

    [Fact]
    public void Without_the_services_of_a_phone_every_flow_ends_cleanly()
    {
        var ends = 0;
        Line.Posts.Clear();
        ComportementsPlateforme.ConnectGameCenter(() => ends++);
        ComportementsPlateforme.DeconnectGameCenter(() => ends++);
        FacebookController.ConnectFB(() => ends++, force: true);
        FacebookController.AfterGetFriends(() => ends++, timeout: 15);

        // No time has passed since the calls, so all four callbacks have run at once, even the one
        // with a timeout of 15. Anonymous objects compare by value, and a failure shows the names.
        Assert.Equal(
            new { ends = 4, Posts = 0, IsConnecting = false, GameCenterConnected = false },
            new { ends, Posts = Line.Posts.Count, FacebookController.IsConnecting, ModelJoueur.GameCenterConnected });
    }

    /// <summary>
    /// The action in the server's answer decides the question. Action 0 asks nothing, hence the
    /// null. For 1, yes begins a new account and no keeps the present one; for 2, yes changes to
    /// the offered account and no has the service's id ignored from then on; for 3, yes keeps the
    /// account and no begins a new one.
    /// </summary>
    [Theory]
    [InlineData(0, null, "same", "")]
    [InlineData(1, true, "new", "")]
    [InlineData(1, false, "same", "")]
    [InlineData(2, true, "other", "")]
    [InlineData(2, false, "same", "signed-in")]
    [InlineData(3, true, "same", "")]
    [InlineData(3, false, "new", "")]
    public void Another_account_of_the_game_service_is_settled_as_the_player_answers(int action, bool? yes, string account, string ignored)
    {
        var me = ModelJoueur.IDJoueur;
        // A real account on the server, because the game has to log in with its number and
        // password when the player accepts.
        var other = Server.NewClient();
        ModelPrincipal.compte_link_game_center = "linked";
        Platform.GameService = new ScriptedGameService("signed-in", "Twenty letters long!");
        Line.Next(Service.GameServiceLink).Answer(new()
        {
            ["action"] = action,
            ["nouveau_no_joueur"] = other.Id,
            ["nouveau_mdp"] = other.Password,
        });

        ComportementLogin.StartConnectGameService();
        WaitASecond();
        // The name of 20 characters is posted cut to its first 16.
        Assert.Equal(("Twenty letters l", yes is not null), (Line.Posts[^1].Form.Text("nom_game_center"), Dialog is not null));

        NativeDialogs.Reply(yes == true);
        WaitASecond();
        // A number that is neither the player's nor the offered one must belong to an account just
        // created.
        Assert.Equal(account, ModelJoueur.IDJoueur == me ? "same" : ModelJoueur.IDJoueur == other.Id ? "other" : "new");
        Assert.Equal(ignored, PreferencesJoueur.ignored_game_center);
    }

    [Fact]
    public void The_server_learns_the_social_account_and_its_friends_which_stay_fresh_for_a_quarter_of_an_hour()
    {
        var network = Connect(new("100001", "100002", "100003"));
        ActionsAmis.GetListeAmis(null);
        Stage.Advance(2);
        Assert.Equal("100001", Line.Posts[^2].Form.Text("id_fb"));
        Assert.Equal(("100002,100003", "Ami 100002"), (Line.Posts[^1].Form.Text("ami_fb"), FacebookController.Friends![0].nom));

        // Friends are held for 900 seconds. At about 892 the first query still serves; 20 seconds
        // later the list is too old and a second one is made.
        foreach (var (seconds, requests) in new[] { (890, 1), (20, 2) })
        {
            WaitFor(seconds);
            ActionsAmis.GetListeAmis(null);
            Assert.Equal(requests, network.FriendQueries);
        }

        FacebookController.DecoFB();
        WaitASecond();
        // Leaving the network tells the server an id of "0" and also clears the stored id and the
        // token.
        Assert.Equal(("0", "", null), (Line.Posts[^1].Form.Text("id_fb"), DeviceStore.Settings.GetString("FBUID"), network.Token));
    }

    [Fact]
    public void A_question_that_is_taken_away_ends_what_waits_for_it()
    {
        List<string> ends = [];
        ModelPrincipal.compte_link_game_center = "linked";
        Platform.GameService = new ScriptedGameService("signed-in", "Zoé");
        Line.Next(Service.GameServiceLink).Answer(new() { ["action"] = 1 });
        ComportementsPlateforme.ConnectGameCenter(() => ends.Add("game service"));
        WaitASecond();
        // The question is closed without an answer, and the waiting callback still has to run, or
        // whatever follows the sign-in would hang.
        NativeDialogs.CloseDialogs();

        Connect(new("100001", "100002") { Declines = "user_friends" });
        Stage.Advance(2);
        FacebookController.GetFriends(isSuccess => ends.Add($"friends {isSuccess}"), askPermGetFriends: true, "please");
        NativeDialogs.CloseDialogs();

        Assert.Equal(["game service", "friends False"], ends);
    }

    /// <summary>
    /// Two times yes changes nothing while the network goes on declining, so the question returns
    /// and no result is told. Then either the permission is granted, giving True and one friend, or
    /// the player says no, giving False and no list.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_declined_permission_is_asked_for_until_the_player_gives_in_or_up(bool givesIn)
    {
        var network = Connect(new("100001", "100002") { Declines = "user_friends" });
        Stage.Advance(2);
        bool? isSuccess = null;
        FacebookController.GetFriends(success => isSuccess = success, askPermGetFriends: true, "please");
        NativeDialogs.Reply(yes: true);
        NativeDialogs.Reply(yes: true);
        Assert.Null(isSuccess);

        // Has to come before the reply, because a yes asks the network again at once.
        if (givesIn) network.Declines = null;
        NativeDialogs.Reply(givesIn);
        Assert.Equal((givesIn, givesIn ? 1 : null), (isSuccess, FacebookController.Friends?.Count));
    }

    /// <summary>
    /// The server's answers and the network have to be in place before ConnectFB makes use of them.
    /// The same network is returned so that a test can count its queries or change what it
    /// declines.
    /// </summary>
    private ScriptedSocialNetwork Connect(ScriptedSocialNetwork network)
    {
        Line.Next(Service.Friends, times: 9).Answer(new() { ["classement"] = new JsonList() });
        Platform.SocialNetwork = network;
        FacebookController.ConnectFB(null, force: true);
        return network;
    }
}
