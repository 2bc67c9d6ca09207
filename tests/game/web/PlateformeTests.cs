using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;
using Pellomar.Game.Web;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Web;

public sealed class PlateformeTests : AvecServeur
{
    /// <summary>
    /// Seconds in a day, the unit that Attendre takes.
    /// </summary>
    private const int jour = 86400;

    public PlateformeTests() => Serveur.LogIn();

    /// <summary>
    /// An unchanged id is not sent again after 10 days but is after 16; a different id is sent
    /// after a single day. Whatever the number of posts, the server must end up with the id
    /// registered last.
    /// </summary>
    [Theory]
    [InlineData(10, "device-1", 1)]
    [InlineData(16, "device-1", 2)]
    [InlineData(1, "device-2", 2)]
    public void The_push_id_waits_for_the_end_of_the_start_and_is_sent_when_it_is_new_or_old(int jours, string id, int envois)
    {
        var push = new ScriptedPush();
        Plateforme.Push = push;
        ComportementNotifsMobile.StartNotifs();
        push.Register("device-1");
        // Registering alone posts nothing; the id goes out only once StartConnectGameService has
        // run.
        Assert.Equal(0, Ligne.Count(Service.Push));

        ComportementLogin.StartConnectGameService();
        Patienter();
        Attendre(jours * jour);

        // This time the sign-in is skipped, but not what follows it.
        ComportementNotifsMobile.StartNotifs();
        push.Register(id);
        ComportementLogin.StartConnectGameService();
        Patienter();

        Assert.Equal((envois, id), (Ligne.Count(Service.Push), Serveur.Read(joueur => joueur.Part<PushAddress>().Id)));
    }

    [Fact]
    public void Without_the_services_of_a_phone_every_flow_ends_cleanly()
    {
        var fins = 0;
        Ligne.Posts.Clear();
        ComportementsPlateforme.ConnectGameCenter(() => fins++);
        ComportementsPlateforme.DeconnectGameCenter(() => fins++);
        FacebookController.ConnectFB(() => fins++, force: true);
        FacebookController.AfterGetFriends(() => fins++, timeout: 15);

        // Nothing moves the stage on before this check, so all four callbacks must have run inside
        // their calls, even the one given a timeout of 15.
        Assert.Equal((4, 0, false, false), (fins, Ligne.Posts.Count, FacebookController.IsConnecting, ModelJoueur.GameCenterConnected));
    }

    /// <summary>
    /// The server's action selects the question, and a null answer marks the case without one. Yes
    /// to action 2 switches to the account named in the reply, and no remembers the service's id as
    /// ignored. Actions 1 and 3 mirror each other: yes to the first and no to the second begin a
    /// new account.
    /// </summary>
    [Theory]
    [InlineData(0, null, "same", "")]
    [InlineData(1, true, "new", "")]
    [InlineData(1, false, "same", "")]
    [InlineData(2, true, "other", "")]
    [InlineData(2, false, "same", "signed-in")]
    [InlineData(3, true, "same", "")]
    [InlineData(3, false, "new", "")]
    public void Another_account_of_the_game_service_is_settled_as_the_player_answers(int action, bool? oui, string compte, string ignore)
    {
        var moi = ModelJoueur.IDJoueur;
        var autre = Serveur.NewClient();
        ModelPrincipal.compte_link_game_center = "linked";
        Plateforme.ServiceDeJeu = new ScriptedGameService("signed-in", "Twenty letters long!");
        Ligne.Next(Service.GameServiceLink).Answer(new()
        {
            ["action"] = action,
            ["nouveau_no_joueur"] = autre.Id,
            ["nouveau_mdp"] = autre.Password,
        });

        ComportementLogin.StartConnectGameService();
        Patienter();
        // The 20-character name is posted cut to its first 16, "Twenty letters l".
        Assert.Equal(("Twenty letters l", oui is not null), (Ligne.Posts[^1].Form.Text("nom_game_center"), Dialogue is not null));

        NativeDialogs.Repondre(oui == true);
        Patienter();
        // "new" stands for any number that is neither the player's own nor the one offered in the
        // reply.
        Assert.Equal(compte, ModelJoueur.IDJoueur == moi ? "same" : ModelJoueur.IDJoueur == autre.Id ? "other" : "new");
        Assert.Equal(ignore, PreferencesJoueur.ignored_game_center);
    }

    [Fact]
    public void The_server_learns_the_social_account_and_its_friends_which_stay_fresh_for_a_quarter_of_an_hour()
    {
        var reseau = Connecter(new("100001", "100002", "100003"));
        ActionsAmis.GetListeAmis(null);
        Scene.Advance(2);
        Assert.Equal("100001", Ligne.Posts[^2].Form.Text("id_fb"));
        Assert.Equal(("100002,100003", "Ami 100002"), (Ligne.Posts[^1].Form.Text("ami_fb"), FacebookController.Friends![0].nom));

        // The waits add up on top of the 2 seconds above: at about 892 the friends are still fresh
        // and the count stays at 1, at about 912 the limit of 900 has passed and a second query is
        // made.
        foreach (var (secondes, demandes) in new[] { (890, 1), (20, 2) })
        {
            Attendre(secondes);
            ActionsAmis.GetListeAmis(null);
            Assert.Equal(demandes, reseau.FriendQueries);
        }

        FacebookController.DecoFB();
        Patienter();
        Assert.Equal(("0", "", null), (Ligne.Posts[^1].Form.Text("id_fb"), Memoire.Reglages.GetString("FBUID"), reseau.Jeton));
    }

    [Fact]
    public void A_question_that_is_taken_away_ends_what_waits_for_it()
    {
        List<string> fins = [];
        ModelPrincipal.compte_link_game_center = "linked";
        Plateforme.ServiceDeJeu = new ScriptedGameService("signed-in", "Zoé");
        Ligne.Next(Service.GameServiceLink).Answer(new() { ["action"] = 1 });
        ComportementsPlateforme.ConnectGameCenter(() => fins.Add("game service"));
        Patienter();
        // Closing without an answer must still run the waiting callback, or the flow that started
        // the question would never continue. For friends it reports False.
        NativeDialogs.CloseDialogs();

        Connecter(new("100001", "100002") { Declines = "user_friends" });
        Scene.Advance(2);
        FacebookController.GetFriends(reussi => fins.Add($"friends {reussi}"), askPermGetFriends: true, "please");
        NativeDialogs.CloseDialogs();

        Assert.Equal(["game service", "friends False"], fins);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_declined_permission_is_asked_for_until_the_player_gives_in_or_up(bool cede)
    {
        var reseau = Connecter(new("100001", "100002") { Declines = "user_friends" });
        Scene.Advance(2);
        bool? reussi = null;
        FacebookController.GetFriends(fin => reussi = fin, askPermGetFriends: true, "please");
        // Each yes asks the network again, and as it still declines, the question returns and the
        // callback stays silent.
        NativeDialogs.Repondre(oui: true);
        NativeDialogs.Repondre(oui: true);
        Assert.Null(reussi);

        // The network has to give way before the last yes, since that answer triggers the new
        // request. Success then brings the one friend, 100002; a no ends with False and no list.
        if (cede) reseau.Declines = null;
        NativeDialogs.Repondre(cede);
        Assert.Equal((cede, cede ? 1 : null), (reussi, FacebookController.Friends?.Count));
    }

    /// <summary>
    /// The answers and the network are set before ConnectFB, which uses them. The network is
    /// returned so that a test can change what it declines, or read its counters, after connecting.
    /// </summary>
    private ScriptedSocialNetwork Connecter(ScriptedSocialNetwork reseau)
    {
        Ligne.Next(Service.Friends, times: 9).Answer(new() { ["classement"] = new JsonList() });
        Plateforme.ReseauSocial = reseau;
        FacebookController.ConnectFB(null, force: true);
        return reseau;
    }
}
