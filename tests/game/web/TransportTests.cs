/*
 * Checks how the game client sends requests to the server: one at a time, posted again when no
 * answer comes, and with errors turned into dialogues. SendAction queues a request, Ligne records
 * the posts and can hold back or replace the replies, and Scene.Advance or Patienter lets time
 * pass so that answers arrive. Callbacks write into appels, so its content shows which of them ran
 * and in what order.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;
using Pellomar.Server;
using static Pellomar.Game.Web.ControllerExternalData;

namespace Pellomar.Tests.Game.Web;

public sealed class TransportTests : AvecServeur
{
    private readonly List<string> appels = [];

    public TransportTests()
    {
        // The login makes posts of its own; they are cleared so that the tests count from zero and
        // Posts[0] is their first request.
        Serveur.LogIn();
        Ligne.Posts.Clear();
    }

    [Fact]
    public void Requests_go_one_by_one_and_the_next_is_posted_before_the_callbacks_of_the_last()
    {
        SendAction(new PHP_Menu_Affiche
        {
            callback_data = _ => appels.Add($"data {Ligne.Posts.Count}"),
            callback_empty = () => appels.Add("empty"),
        });
        SendAction(new PHP_IAC_SaveGeneral());
        // The name holds characters that mean something in a form: an unescaped & would end the
        // value early and a bare + would be read as a space.
        SendAction(Renommer("Zoé & moi + 1=2"));
        RemoveIACActionsFromQueue();
        // Only the first request is out; the others wait for its reply, which is why the island
        // request can still be taken from the queue.
        Assert.Equal((1, 0), (Ligne.Posts.Count, appels.Count));

        Patienter();
        // "data 2" is the number of posts seen inside the first callback, so the rename had
        // already gone out by then.
        Assert.Equal(["data 2", "empty", "ok"], appels);
        Assert.Equal("Zoé & moi + 1=2", ModelJoueur.nom);
    }

    [Fact]
    public void Before_the_login_and_after_a_disconnection_requests_vanish()
    {
        LoginReady = false;
        SendAction(Renommer());
        Assert.Empty(Ligne.Posts);

        LoginReady = true;
        SendAction(Renommer());
        SendAction(Renommer());
        // One request is under way and one is waiting. The disconnection silences both, and 20
        // seconds later there is still no callback, second post or dialogue.
        DoDeco();
        SendAction(new(ParamServeur.ActionsServeur.INIT));
        Scene.Advance(20);
        Assert.Equal((1, 0, null), (Ligne.Posts.Count, appels.Count, Dialogue));
    }

    [Fact]
    public void A_reply_that_is_held_back_brings_a_second_post_a_banner_and_a_dialogue_and_has_acted_once()
    {
        // Both the first post and its repetition stay unanswered; holding back one alone would let
        // the second reply end the wait.
        Ligne.Next(Service.Menu, times: 2).HoldBack();
        SendAction(Renommer());

        (float Heure, int Posts, bool Bandeau, string? Dialogue)[] moments =
        [
            (5.4f, 1, false, null), (5.7f, 2, false, null), (7.9f, 2, false, null), (8.2f, 2, true, null), (10.4f, 2, true, null),
            (10.8f, 2, false, Textes.ServeurMuetTitre),
        ];
        foreach (var moment in moments)
        {
            // The moments are absolute times, so each step advances only by what is left. The
            // pairs bracket a change: the second post falls between 5.4 and 5.7 seconds.
            Scene.Advance(moment.Heure - Time.Now);
            Assert.Equal(moment, (moment.Heure, Ligne.Posts.Count, Bandeau, Dialogue));
        }

        Ligne.Release();
        Patienter();
        Assert.Empty(appels);
        Assert.Equal(1, Serveur.Read(joueur => joueur.NameChanges));
    }

    [Fact]
    public void A_second_post_keeps_its_numbers_tells_the_new_time_and_is_heard_alone()
    {
        Ligne.Next(Service.Menu).HoldBack();
        SendAction(Renommer());
        // Six seconds is past the second post, which is answered normally. The first reply is
        // released afterwards and must not call back again.
        Scene.Advance(6);
        Ligne.Release();
        Patienter();

        Assert.Equal(["ok"], appels);
        Assert.Equal(
            [1, 1, 2], new[] { "xml_id", "lid", "ts" }.Select(champ => Ligne.Posts.DistinctBy(post => post.Form.Int(champ)).Count()));
        // Counts the distinct values among the posts: one xml_id and one lid, by which the server
        // knows the repetition, but two times in ts.
        Assert.Equal(1, ModelJoueur.nom_edite);
    }

    [Theory]
    [InlineData("", 1, 10502)]
    [InlineData("""<b>Warning</b> {"id": 77, "message": "oops"}""", 1, 77)]
    [InlineData("""{"status": "OK"}""", 1, 10504)]
    [InlineData("""{"status": "OK", "xml_id": 5}""", 1, 10503)]
    [InlineData("""{"erreur_xml_must_retry": {"xml_id": 5}}""", 3, 10501)]
    [InlineData("""{"status": "KO", "id": 5005}""", 1, 5005)]
    public void A_bad_reply_fails_the_request_and_shows_its_number(string reponse, int posts, int numero)
    {
        // A failure also drops the second rename, hence one "fail" and one xml_id. Only the reply
        // that asks for a retry leads to more posts, each under a new number, and three of them
        // are sent before it fails.
        Ligne.Next(Service.Menu, times: 9).Say(reponse);
        SendAction(Renommer());
        SendAction(Renommer());
        Scene.Advance(3);

        Assert.Equal(["fail"], appels);
        Assert.Equal(posts, Ligne.Posts.DistinctBy(post => post.Form.Int("xml_id")).Count());
        Assert.Contains($"{numero}", NativeDialogs.Affiche!.Texte, StringComparison.Ordinal);
    }

    [Fact]
    public void A_reply_that_is_far_too_long_is_not_taken_for_silence()
    {
        // One character over the limit has to end in the error dialogue, not in the one for a
        // silent server.
        Ligne.Next().Say(new string(' ', PlusLongueReponse + 1));
        SendAction(Renommer());
        Patienter();

        Assert.Equal(Textes.ErreurTitre, Dialogue);
    }

    [Fact]
    public void A_name_that_reads_like_a_refusal_is_only_a_name()
    {
        // The server refuses a bad session with these same words, so the client must not take them
        // for a refusal wherever they stand in a reply.
        SendAction(Renommer("INVALID SESSION"));
        Patienter();

        Assert.Equal(("INVALID SESSION", null), (ModelJoueur.nom, Dialogue));
    }

    [Fact]
    public void A_missing_network_is_forgiven_once()
    {
        Appareil.ReseauSimule = false;
        SendAction(Renommer());
        // The network is back before the retry, so the first loss passes unnoticed. The second
        // loss shows its dialogue at once, without any time passing.
        Appareil.ReseauSimule = true;
        Scene.Advance(2);
        Assert.Equal(["ok"], appels);

        Appareil.ReseauSimule = false;
        SendAction(Renommer());
        Assert.Equal(Textes.ReseauTitre, Dialogue);
    }

    [Fact]
    public void The_sign_of_life_is_not_put_off_by_traffic()
    {
        SendAction(new PHP_Menu_Affiche());
        Scene.Advance(100);
        SendAction(new PHP_Menu_Affiche());
        // At 119 seconds no sign of life has gone out, at 121 one has. Had the request at 100
        // seconds restarted the wait, the second count would still be 0.
        Scene.Advance(19);
        Assert.Equal(0, Ligne.Count(Service.Menu, MenuRequest.KeepAlive));

        Scene.Advance(2);
        Assert.Equal(1, Ligne.Count(Service.Menu, MenuRequest.KeepAlive));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_island_is_asked_with_the_last_key_and_may_answer_with_the_new_one(bool brouillee)
    {
        Ligne.Next(Service.Menu).HoldBack();
        SendAction(new PHP_Menu_Affiche());
        Ligne.Next(Service.Island).Say(post =>
        {
            // The reply is built only when the post arrives, because it must repeat that post's
            // xml_id, which is also the source of the new key.
            var reponse = $$"""{"status": "OK", "CLIENT__services_iac": {"service_demande": 1}, "xml_id": {{post.Form.Int("xml_id")}}}""";
            return brouillee ? Vigenere.CrypteVigenere(reponse, GetSecureKey(post.Form.Int("xml_id")), limite: false) : reponse;
        });
        SendAction(new PHP_IAC_Caserne_MajFruits { liste_fruits = [12, -1], callback_empty = () => appels.Add("ok") });
        Ligne.Release();
        Patienter();

        // The island request was queued behind the menu request, so its data is encrypted with the
        // key from the xml_id of Posts[0], not from its own.
        var clair = Vigenere.DecrypteVigenere(
            Ligne.Posts[1].Form.Text("cr_datas", 9999), GetSecureKey(Ligne.Posts[0].Form.Int("xml_id")), false);
        Assert.Equal("12,-1", Map(clair).GetString("liste_fruits"));
        Assert.Equal(["ok"], appels);
    }

    /// <summary>
    /// The replies are cut short or malformed, so masking cannot depend on parsing them. Values go
    /// by their key, or by their look, as with the 32 hexadecimal digits under a misspelt key; the
    /// player's name stays.
    /// </summary>
    [Theory]
    [InlineData(
        """{"passe": "a\"1", "x": {"nouveau_mdp":"a2", "nom": "Zoé", "session": "a3""",
        "{\"passe\":\"***\", \"x\": {\"nouveau_mdp\":\"***\", \"nom\": \"Zoé\", \"session\":\"***\"")]
    [InlineData("""{"heure":1":1,"ticket":"a4"}""", """{"heure":1":1,"ticket":"***"}""")]
    [InlineData("""{"sesion":"0123456789abcdef0123456789abcdef"}""", """{"sesion":"***"}""")]
    public void A_shared_reply_opens_no_account(string reponse, string partagee)
    {
        Ligne.Next(Service.Menu).Say(reponse);
        SendAction(Renommer());
        Patienter();
        ShareLastRetour();

        Assert.Equal(partagee, Clipboard.Text);
    }

    [Fact]
    public void Forms_hold_their_own_pairs_in_their_order()
    {
        (PHP_Base Requete, string Paires)[] cas =
        [
            (new PHP_Menu_MajDeck { deck_selection = 2, fruit_maj = 3 }, "service_demande=1 deck_selection=2"),
            (new PHP_Boutique_AchatCarte { achete_fleurs = true }, "num_offre_dans_le_tableau=0 service_demande=4 achete_fleur=1"),
            (new PHP_Menu_ValidationBonusCombat(2), "service_demande=18 cas=0"),
            (new PHP_Club_ChercheClub(), "service_demande=recherche_de_club coupe_min=0 coupe_min_sign=>="),
            (new PHP_Club_ChercheClub { CoupesMax = 9, Ouvert = -2 },
                "service_demande=recherche_de_club coupe_min=9 coupe_min_sign=<= ouvert=nonprive"),
        ];

        // The pairs common to these requests end with session, so the comparison starts after it.
        // An upper limit of 9 cups travels as coupe_min=9 with the sign <=.
        Assert.All(cas, un => Assert.Equal(
            un.Paires,
            string.Join(' ', FormToDico(un.Requete.ToForm(0)).SkipWhile(paire => paire.Key != "session").Skip(1)
                .Select(p => $"{p.Key}={p.Value}"))));
        Assert.Equal(["xml_id", "uid", "lid", "url_fichier"], FormToDico(new PHP_GetTextes { url_fichier = "a" }.ToForm(0))
            .Select(p => p.Key));
    }

    private PHP_Menu_ChangerNom Renommer(string nom = "Zoé") =>
        new() { nouveau_nom = nom, callback_empty = () => appels.Add("ok"), callback_fail = () => appels.Add("fail") };
}
