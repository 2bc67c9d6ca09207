/*
 * Follows a player's session from start to end: login, resumption, refusals, maintenance, texts
 * and language, the password in a keyring, and the restart after idleness or sleep. The
 * constructor signs a player up without starting the client, so a test arranges server answers or
 * the keyring first and then calls Demarrer or Veiller. ResetGame disconnects and starts again,
 * while Logins, Resets, Dialogue and the post log show how far the client got. A nested keyring
 * can be absent or hold its reply back, which lets the tests stop the login midway.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;
using Pellomar.Game.Web;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Web;

public sealed class SessionTests : AvecServeur
{
    /// <summary>
    /// Number of the player signed up for this test; comparing with it tells whether the client
    /// kept the account or began another.
    /// </summary>
    private readonly int joueur;

    public SessionTests()
    {
        TestServer.Speak("en");
        joueur = Serveur.SignUp(Someone.InArena(3));
    }

    [Fact]
    public void A_second_start_goes_on_with_the_session_and_downloads_nothing_again()
    {
        Demarrer();
        Patienter();
        ResetGame();
        Patienter();

        // The second start asks for Init again but takes up the session instead of logging in, and
        // needs no texts because the first start kept them.
        Assert.Equal(
            [Service.Init, Service.Login, Service.Texts, Service.Init, Service.LoginSession], Ligne.Posts.Select(post => post.Service));
        Assert.Equal((2, joueur, 3), (Logins, ModelJoueur.IDJoueur, ModelJoueur.arene));
        Assert.NotEqual(Ligne.Posts[0].Form.Text("uid"), Ligne.Posts[^1].Form.Text("uid"));

        // This reply ends the session without ending the account: the client falls back to a full
        // login in the same start.
        Ligne.Next(Service.LoginSession).Say("CHANGE LOGIN");
        ResetGame();
        Patienter();
        Assert.Equal((3, Service.Login), (Logins, Ligne.Posts[^1].Service));
    }

    /// <summary>
    /// One refusal is overcome by the second attempt. With 99 refusals scripted the count still
    /// stops at 2, which shows that the retry does not loop, and the stored player number survives.
    /// </summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(99, 0)]
    public void An_old_login_is_tried_once_more(int fois, int logins)
    {
        Ligne.Next(Service.Login, times: fois).Refuse(ReponseServeur.LoginPerime);
        Demarrer();
        Scene.Advance(5);

        Assert.Equal((2, logins, joueur), (Ligne.Count(Service.Login), Logins, PreferencesJoueur.no_joueur));
    }

    [Theory]
    [InlineData(ReponseServeur.ComptePerime, false)]
    [InlineData(ReponseServeur.PasseRefuse, false)]
    [InlineData(ReponseServeur.CompteInconnu, false)]
    [InlineData(ReponseServeur.CompteInconnu, true)]
    public void An_account_that_the_server_refuses_is_given_up_by_the_player_alone(int erreur, bool sonServeur)
    {
        // A RefaireMdp that yields null cannot help, so the same dialogue is expected as without
        // one.
        if (sonServeur) ComportementLogin.RefaireMdp = _ => null;
        var mdp = PreferencesJoueur.mdp;
        Ligne.Next(Service.Login).Refuse(erreur);
        Demarrer();
        Scene.Advance(5);
        Assert.Equal((Textes.JardinIntrouvableTitre, joueur, mdp), (Dialogue, PreferencesJoueur.no_joueur, PreferencesJoueur.mdp));

        // The server has its players back.
        ResetGame();
        Patienter();
        Assert.Equal((null, joueur), (Dialogue, ModelJoueur.IDJoueur));

        Ligne.Next(Service.LoginSession).Refuse(erreur);
        ResetGame();
        Patienter();
        NativeDialogs.Repondre(oui: true);
        Patienter();
        // Only the yes gives the account up; the new one gets a higher number.
        Assert.True(Dialogue is null && ModelJoueur.IDJoueur > joueur);
    }

    [Fact]
    public void A_server_that_stops_during_the_login_brings_one_dialogue_and_then_the_same_player()
    {
        Demarrer();
        // The line goes down after the start is under way, so the failure strikes during the
        // login. Answering yes once it is mended finishes that login without a second Demarrer.
        Ligne.IsDown = true;
        Patienter();
        Assert.Equal((Textes.ServeurMuetTitre, 0), (Dialogue, Logins));

        Ligne.Mend();
        NativeDialogs.Repondre(oui: true);
        Patienter();
        Assert.Equal((null, 1, joueur), (Dialogue, Logins, ModelJoueur.IDJoueur));
    }

    [Fact]
    public void A_player_who_is_not_active_never_gets_in()
    {
        // The genuine reply is altered in this one field, so the client must turn the player away
        // even though the login itself succeeded.
        Ligne.Next(Service.Login).Rewrite(reponse => reponse.GetDictionary("login", "data_joueur")!["etat"] = "banni");
        Demarrer();
        Patienter();

        Assert.Equal((Textes.SuspenduTitre, 0), (Dialogue, Logins));
    }

    [Fact]
    public void A_newcomer_reads_that_the_server_takes_nobody_new()
    {
        Ligne.Next(Service.Login).Say(Refusal.NobodyNew.Reply.Text);
        Demarrer();
        Patienter();

        Assert.Equal(Textes.SansNouveauxTitre, Dialogue);
    }

    /// <summary>
    /// A yes after 10 seconds is too early and leaves the dialogue in place. Another 6 are enough
    /// only because the wait runs on from the first showing; counted from the second, 6 would be
    /// less than the 10 that just failed.
    /// </summary>
    [Fact]
    public void The_maintenance_dialogue_counts_from_its_first_showing()
    {
        Ligne.Next(Service.Init).Say("""{"etat_jeu": 1}""");
        Demarrer();
        Scene.Advance(10);
        NativeDialogs.Repondre(oui: true);
        Assert.Equal((Textes.PauseTitre, 0), (Dialogue, Resets));

        Scene.Advance(6);
        NativeDialogs.Repondre(oui: true);
        Assert.Equal(1, Resets);
    }

    [Theory]
    [InlineData("""{"1": "too few"}""", true)]
    [InlineData("", false)]
    public void A_bad_document_of_texts_is_not_kept(string document, bool erreur)
    {
        Ligne.Next(Service.Texts).Rewrite(reponse => reponse["textes"] = document);
        Demarrer();
        Patienter();
        // A document with too few texts stops the start with a dialogue, while an empty one lets
        // the login through. In both cases nothing is kept, which is why the restart below fetches
        // the texts a second time.
        Assert.Equal((erreur ? 0 : 1, erreur, null), (Logins, Dialogue is not null, LocaleParser.Gardes));

        ResetGame();
        Patienter();
        Assert.Equal((2, null, "en"), (Ligne.Count(Service.Texts), Dialogue, LocaleParser.Gardes?.Langue));
    }

    [Fact]
    public void A_chosen_language_is_kept_by_the_server_and_starts_the_game_again()
    {
        Demarrer();
        Patienter();
        Assert.False(ControllerChargement.ChangeLangue("en"));

        // Whoever closes the game before the texts have come has chosen all the same.
        Ligne.Next(Service.Texts).HoldBack();
        Assert.True(ControllerChargement.ChangeLangue("fr", maj: true));
        Patienter();
        Assert.Equal((0, "fr"), (Resets, Serveur.Read(moi => moi.Language)));

        Ligne.Release();
        Patienter();
        Assert.Equal((1, 2, "fr", "j"), (Resets, Logins, Serveur.Read(moi => moi.Language), ModelTexte.GetTexte(1)));
    }

    [Fact]
    public void A_keyring_that_is_away_costs_no_account()
    {
        var trousseau = ConfierLeMdpAUnTrousseau();
        trousseau.Absent = true;
        Demarrer();
        Patienter();
        // No post at all may go out while the password cannot be read; otherwise the client might
        // begin a new account in place of the old one.
        Assert.Equal((Textes.TrousseauTitre, 1, 0), (Dialogue, trousseau.Demandes, Ligne.Posts.Count));

        trousseau.Absent = false;
        NativeDialogs.Repondre(oui: true);
        Patienter();
        Assert.Equal((1, joueur), (Logins, ModelJoueur.IDJoueur));
    }

    [Fact]
    public void While_the_keyring_asks_the_player_the_login_waits_and_a_restart_asks_nothing_more()
    {
        var trousseau = ConfierLeMdpAUnTrousseau();
        var question = trousseau.Question = new();
        Demarrer();
        Patienter();
        ResetGame();
        Patienter();
        // The restart joins the reading already in progress, so the keyring is asked once. When it
        // answers, one login follows, not one for each start.
        Assert.Equal((null, 1, 0), (Dialogue, trousseau.Demandes, Ligne.Posts.Count));

        question.SetResult();
        Patienter();
        Assert.Equal((1, 1, joueur), (trousseau.Demandes, Logins, ModelJoueur.IDJoueur));
    }

    [Fact]
    public void A_new_password_leaves_the_disk_only_when_the_keyring_has_it()
    {
        var mdp = PreferencesJoueur.mdp;
        var trousseau = new Trousseau();
        Memoire.Trousseau = trousseau;
        // Each write waits on the question set when it began, so replacing Question between the
        // two assignments lets the test finish them separately.
        var premiere = trousseau.Question = new();
        PreferencesJoueur.mdp = "that of an account given up meanwhile";
        var seconde = trousseau.Question = new();
        PreferencesJoueur.mdp = mdp;

        // Now the keyring holds the abandoned password while the disk holds the newer one.
        // Clearing the disk at this point would lose the only good copy, so the login must still
        // find it there.
        premiere.SetResult();
        Demarrer();
        Patienter();
        Assert.Equal((1, joueur, mdp), (Logins, ModelJoueur.IDJoueur, Memoire.Secrets.GetString("mdp")));

        seconde.SetResult();
        Patienter();
        Assert.Equal((mdp, "", mdp), (trousseau.Garde, Memoire.Secrets.GetString("mdp"), PreferencesJoueur.mdp));
    }

    /// <summary>
    /// A null mdpTrouve means an absent keyring, an empty one a keyring without the password, and
    /// the long text a wrong password. With RefaireMdp the client gets a renewed password and logs
    /// in; without it the player sees a dialogue. The stored number stays the same either way.
    /// </summary>
    [Theory]
    [InlineData(true, "")]
    [InlineData(true, "that of a garden begun before the folder was put back")]
    [InlineData(true, null)]
    [InlineData(false, "")]
    public void A_data_folder_on_another_computer_opens_its_own_garden_and_gives_up_no_other_unasked(bool sonServeur, string? mdpTrouve)
    {
        var trousseau = ConfierLeMdpAUnTrousseau();
        trousseau.Garde = mdpTrouve ?? "";
        trousseau.Absent = mdpTrouve is null;
        if (sonServeur) ComportementLogin.RefaireMdp = numero => Serveur.Core.Transact(work => Accounts.RenewPassword(work, numero));

        Demarrer();
        Patienter();

        Assert.Equal(sonServeur ? (null, 1) : (Textes.ClePerdueTitre, 0), (Dialogue, Logins));
        Assert.Equal(joueur, PreferencesJoueur.no_joueur);
        // Writes count as requests too, so 1 means that the renewed password was not offered to a
        // keyring that had just failed to answer.
        if (trousseau.Absent) Assert.Equal(1, trousseau.Demandes);
    }

    /// <summary>
    /// The click at 119 seconds restarts the count: 238 seconds pass without a dialogue, and the
    /// session ends once 121 have gone by since the click.
    /// </summary>
    [Fact]
    public void Two_minutes_without_a_touch_end_the_session()
    {
        Veiller();
        Scene.Advance(119);
        Scene.Click(5, 5);
        Scene.Advance(119);
        Assert.Null(Dialogue);

        Scene.Advance(2);
        Assert.Equal((Textes.InactifTitre, true), (Dialogue, IsDeco));
    }

    /// <summary>
    /// Three seconds asleep are forgiven after a recent touch but not after 4 idle seconds, and 10
    /// lead to a restart. An expected absence stretches the limit: 300 seconds still pass, 500 do
    /// not.
    /// </summary>
    [Theory]
    [InlineData(0, 3, false, false)]
    [InlineData(4, 3, false, true)]
    [InlineData(0, 10, false, true)]
    [InlineData(0, 10, true, false)]
    [InlineData(0, 300, true, false)]
    [InlineData(0, 500, true, true)]
    public void After_a_sleep_the_game_goes_on_or_starts_again(int inactif, int sommeil, bool attendu, bool recommence)
    {
        Veiller();
        if (attendu) InactivityChecker.PreventResetAfterFocusIn("boutique_offre");
        Scene.Advance(inactif);
        Scene.TellFocus(false);
        Scene.TellPause(true);
        Attendre(sommeil);
        Scene.TellPause(false);
        Patienter();

        // The two outcomes exclude each other: a restart without a keep-alive request, or one
        // keep-alive without a restart.
        Assert.Equal(recommence ? (1, 0) : (0, 1), (Resets, Ligne.Count(Service.Menu, MenuRequest.KeepAlive)));
    }

    /// <summary>
    /// The checker is on the stage and the login finished before the watch starts. Demarrer is used
    /// rather than ResetGame so that Resets is still 0.
    /// </summary>
    private void Veiller()
    {
        Scene.Add(new SceneObject("veille") { new InactivityChecker() });
        Demarrer();
        Patienter();
        InactivityChecker.StartInactivityCheck();
    }

    /// <summary>
    /// Assigning the password again with the keyring in place moves it there and empties the copy
    /// on disk. The memory is then reset, with settings and keyring put back, so that the next read
    /// has to ask the keyring. Demandes returns to 0 to leave out this preparation.
    /// </summary>
    private static Trousseau ConfierLeMdpAUnTrousseau()
    {
        var trousseau = new Trousseau();
        var mdp = PreferencesJoueur.mdp;
        Memoire.Trousseau = trousseau;
        PreferencesJoueur.mdp = mdp;
        Assert.Equal((mdp, ""), (trousseau.Garde, Memoire.Secrets.GetString("mdp")));

        // As at the next start of the program.
        var reglages = Memoire.Reglages;
        Memoire.Reinitialiser();
        PreferencesJoueur.ResetAll();
        Memoire.Reglages = reglages;
        Memoire.Trousseau = trousseau;
        trousseau.Demandes = 0;
        return trousseau;
    }

    private sealed class Trousseau : ITrousseau
    {
        public string Garde { get; set; } = "";

        public bool Absent { get; set; }

        public int Demandes { get; set; }

        /// <summary>What the system asks the player first, until they answer.</summary>
        public TaskCompletionSource? Question { get; set; }

        /// <summary>
        /// Null says that the keyring is absent, an empty string that it holds nothing. Absent is
        /// read after the wait, so a test may still change it while the question is open.
        /// </summary>
        public async Task<string?> Lire()
        {
            await Demander();
            return Absent ? null : Garde;
        }

        /// <summary>
        /// An absent keyring returns false and leaves Garde as it was, so the caller knows that it
        /// must keep its own copy.
        /// </summary>
        public async Task<bool> Ecrire(string secret)
        {
            await Demander();
            if (!Absent) Garde = secret;
            return !Absent;
        }

        public Task Effacer()
        {
            Garde = "";
            return Task.CompletedTask;
        }

        /// <summary>
        /// Counts the request before waiting, so that one still pending shows in Demandes. Without
        /// a question the task is already complete, and reads and writes finish within the call.
        /// </summary>
        private Task Demander()
        {
            Demandes++;
            return Question?.Task ?? Task.CompletedTask;
        }
    }
}
