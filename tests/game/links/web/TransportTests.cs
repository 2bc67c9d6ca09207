/*
 * Drives the game's web client against the test server and checks which posts go out, which
 * callbacks run and which dialogue appears. The constructor logs in and clears the recorded posts,
 * so the counts in the tests concern their own requests. A test scripts replies on Line before it
 * sends, then moves the stage's clock, since replies and time-outs take effect as that clock
 * advances. Rename builds the usual request, whose callbacks write "ok" or "fail" into calls.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;
using Pellomar.Server;
using static Pellomar.Game.Web.ControllerExternalData;

namespace Pellomar.Tests.Game.Links.Web;

public sealed class TransportTests : WithServer
{
    /// <summary>
    /// Holds the callbacks' marks in the order they ran, so comparing it with a list checks order
    /// and number at once. xUnit makes a new instance for each test, so it starts empty.
    /// </summary>
    private readonly List<string> calls = [];

    public TransportTests()
    {
        Server.LogIn();
        // Drops whatever the login posted; otherwise the totals and Line.Posts[0] would not refer
        // to the test's own requests.
        Line.Posts.Clear();
    }

    [Fact]
    public void Requests_go_one_by_one_and_the_next_is_posted_before_the_callbacks_of_the_last()
    {
        // The data callback notes how many posts exist at the moment it runs, which is how the
        // test sees whether the next request has already left.
        SendAction(new PHP_Menu_Affiche
        {
            callback_data = _ => calls.Add($"data {Line.Posts.Count}"),
            callback_empty = () => calls.Add("empty"),
        });
        SendAction(new PHP_IAC_SaveGeneral());
        // The name mixes an accent with a space and the signs &, + and =, which have a meaning in
        // form data, so the last assertion shows that encoding and decoding agree.
        SendAction(Rename("Zoé & moi + 1=2"));
        RemoveIACActionsFromQueue();
        Assert.Equal((1, 0), (Line.Posts.Count, calls.Count));

        WaitASecond();
        // "data 2" means that the second post was out when the first request's callback ran. The
        // data callback comes before the empty one, and both before the next request's.
        Assert.Equal(["data 2", "empty", "ok"], calls);
        Assert.Equal("Zoé & moi + 1=2", ModelJoueur.nom);
    }

    [Fact]
    public void Before_the_login_and_after_a_disconnection_requests_vanish()
    {
        LoginReady = false;
        // This request must be dropped, not kept for later: if it were queued, it would raise the
        // final count of posts above one.
        SendAction(Rename());
        Assert.Empty(Line.Posts);

        LoginReady = true;
        SendAction(Rename());
        SendAction(Rename());
        Disconnect();
        SendAction(new(ParamServeur.ActionsServeur.INIT));
        Stage.Advance(20);
        // The one post is the first rename after the login. The second was still queued when the
        // disconnection came, and INIT was sent after it. Twenty seconds would be enough for a
        // time-out's dialogue to show.
        Assert.Equal((1, 0, null), (Line.Posts.Count, calls.Count, Dialog));
    }

    [Fact]
    public void A_reply_that_is_held_back_brings_a_second_post_a_banner_and_a_dialogue_and_has_acted_once()
    {
        // Both the first post and its repeat stay without a reply, so the wait runs through to the
        // dialogue.
        Line.Next(Service.Menu, times: 2).HoldBack();
        SendAction(Rename());

        (float Now, int Posts, bool HasBanner, string? Dialog)[] moments =
        [
            (5.4f, 1, false, null), (5.7f, 2, false, null), (7.9f, 2, false, null), (8.2f, 2, true, null), (10.4f, 2, true, null),
            (10.8f, 2, false, Texts.SilentServerTitle),
        ];
        // Rows hold clock readings while Advance takes a span, so going from 5.4 to 5.7 advances
        // 0.3. Neighbouring rows enclose each change: the second post before 5.7, the banner
        // before 8.2, the dialogue in its place before 10.8.
        foreach (var moment in moments)
        {
            Stage.Advance(moment.Now - Time.Now);
            Assert.Equal(moment, (moment.Now, Line.Posts.Count, HasBanner, Dialog));
        }

        Line.Release();
        WaitASecond();
        // Replies that come after the dialogue run no callback, yet the server has changed the
        // name, and only once for the two posts.
        Assert.Empty(calls);
        Assert.Equal(1, Server.Read(player => player.NameChanges));
    }

    [Fact]
    public void A_second_post_keeps_its_numbers_tells_the_new_time_and_is_heard_alone()
    {
        // Only the first post's reply is held back. The repeat, sent before six seconds are over,
        // gets its answer, and the late first reply must then be ignored.
        Line.Next(Service.Menu).HoldBack();
        SendAction(Rename());
        Stage.Advance(6);
        Line.Release();
        WaitASecond();

        Assert.Equal(["ok"], calls);
        // Counts the different values of each field over the two posts: one xml_id and one lid,
        // because the repeat is the same request, but two values of ts.
        Assert.Equal(
            [1, 1, 2], new[] { "xml_id", "lid", "ts" }.Select(key => Line.Posts.DistinctBy(post => post.Form.Int(key)).Count()));
        Assert.Equal(1, ModelJoueur.nom_edite);
    }

    /// <summary>
    /// Each row gives the raw reply, how many different xml_id values are posted, and the number
    /// the dialogue must contain. In the second row, 77 is read from the JSON although markup
    /// precedes it. In the retry row the request goes out under three numbers before it fails.
    /// </summary>
    [Theory]
    [InlineData("", 1, 10502)]
    [InlineData("""<b>Warning</b> {"id": 77, "message": "oops"}""", 1, 77)]
    [InlineData("""{"status": "OK"}""", 1, 10504)]
    [InlineData("""{"status": "OK", "xml_id": 5}""", 1, 10503)]
    [InlineData("""{"erreur_xml_must_retry": {"xml_id": 5}}""", 3, 10501)]
    [InlineData("""{"status": "KO", "id": 5005}""", 1, 5005)]
    public void A_bad_reply_fails_the_request_and_shows_its_number(string reply, int posts, int number)
    {
        Line.Next(Service.Menu, times: 9).Say(reply);
        SendAction(Rename());
        SendAction(Rename());
        Stage.Advance(3);

        // Two requests were sent but only one "fail" is heard: the failure empties the queue
        // without calling the second one's callbacks.
        Assert.Equal(["fail"], calls);
        Assert.Equal(posts, Line.Posts.DistinctBy(post => post.Form.Int("xml_id")).Count());
        Assert.Contains($"{number}", NativeDialogs.Current!.Text, StringComparison.Ordinal);
    }

    [Theory]
    [InlineData(null, "")]
    [InlineData("https://a@my.hmoe:5443", "\n\nmy.hmoe:5443")]
    public void Silence_names_the_server_that_was_tried_unless_it_is_the_games_own(string? address, string named)
    {
        // Only host and port of a shared address are named, so the part before the @ must not
        // show. Without such an address nothing follows the text.
        ParamServeur.SharedAddress = address;
        Line.IsDown = true;
        SendAction(Rename());
        // One second is enough here because a line that is down fails at once, whereas a reply
        // held back takes over ten seconds to bring the dialogue.
        WaitASecond();

        Assert.Equal(Texts.SilentServerText + named, NativeDialogs.Current?.Text);
    }

    [Fact]
    public void A_reply_that_is_far_too_long_is_not_taken_for_silence()
    {
        Line.Next().Say(new string(' ', LongestReply + 1));
        SendAction(Rename());
        WaitASecond();

        Assert.Equal(Texts.ErrorTitle, Dialog);
    }

    [Fact]
    public void A_name_that_reads_like_a_refusal_is_only_a_name()
    {
        SendAction(Rename("INVALID SESSION"));
        WaitASecond();

        // The words must be accepted as a name, with no dialogue, although they are worded like a
        // refused session.
        Assert.Equal(("INVALID SESSION", null), (ModelJoueur.nom, Dialog));
    }

    [Fact]
    public void A_missing_network_is_forgiven_once()
    {
        // The network is back before the client tries again, so the request succeeds within two
        // seconds. The second absence brings the dialogue at once, even though a request has
        // succeeded in between.
        DeviceInfo.SimulatedNetwork = false;
        SendAction(Rename());
        DeviceInfo.SimulatedNetwork = true;
        Stage.Advance(2);
        Assert.Equal(["ok"], calls);

        DeviceInfo.SimulatedNetwork = false;
        SendAction(Rename());
        Assert.Equal(Texts.NetworkTitle, Dialog);
    }

    [Fact]
    public void The_sign_of_life_is_not_put_off_by_traffic()
    {
        SendAction(new PHP_Menu_Affiche());
        // The second request goes out at 100 seconds. The sign of life still comes between 119 and
        // 121, so it is counted from the start; counted from the last request, it would come much
        // later.
        Stage.Advance(100);
        SendAction(new PHP_Menu_Affiche());
        Stage.Advance(19);
        Assert.Equal(0, Line.Count(Service.Menu, MenuRequest.KeepAlive));

        Stage.Advance(2);
        Assert.Equal(1, Line.Count(Service.Menu, MenuRequest.KeepAlive));
    }

    [Fact]
    public void A_sign_of_life_that_finds_no_server_disturbs_nothing_and_the_next_one_follows()
    {
        Line.IsDown = true;
        SendRefreshSession();
        // Stops just short of the re-post time, which lies between 5.4 and 5.7 seconds, so the
        // failed post's time-out would fall into the next request's wait if it were still running.
        Stage.Advance(5.2f);
        Line.Mend();

        // The failed post's time-out must not send the next request again.
        Line.Next(Service.Menu, MenuRequest.Rename).HoldBack();
        SendAction(Rename());
        WaitASecond();
        Line.Release();
        Stage.Advance(120);

        Assert.Equal(["ok"], calls);
        Assert.Equal((null, 1, 2), (Dialog, Line.Count(Service.Menu, MenuRequest.Rename), Line.Count(Service.Menu, MenuRequest.KeepAlive)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_sign_of_life_that_is_refused_or_awaited_does_not_fail_in_silence(bool isAwaited)
    {
        // These are the two cases that do show a dialogue: a server that refuses, even with nobody
        // waiting, and a silent one when a fail callback was given.
        if (isAwaited) Line.IsDown = true;
        else Line.Next(Service.Menu).Refuse(5005);
        SendRefreshSessionWithCallback(afterSucess: null, isAwaited ? () => calls.Add("fail") : null);
        WaitASecond();

        Assert.Equal((isAwaited ? 1 : 0, isAwaited ? Texts.SilentServerTitle : Texts.ErrorTitle), (calls.Count, Dialog));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_island_is_asked_with_the_last_key_and_may_answer_with_the_new_one(bool isScrambled)
    {
        // Keeps the first request under way while the island's request is queued, so that the key
        // is chosen only when the queue moves on.
        Line.Next(Service.Menu).HoldBack();
        SendAction(new PHP_Menu_Affiche());
        Line.Next(Service.Island).Say(post =>
        {
            var reply = $$"""{"status": "OK", "CLIENT__services_iac": {"service_demande": 1}, "xml_id": {{post.Form.Int("xml_id")}}}""";
            return isScrambled ? Vigenere.CrypteVigenere(reply, GetSecureKey(post.Form.Int("xml_id")), limite: false) : reply;
        });
        SendAction(new PHP_IAC_Caserne_MajFruits { liste_fruits = [12, -1], callback_empty = () => calls.Add("ok") });
        Line.Release();
        WaitASecond();

        // The island's post opens with the key made from the xml_id of the post before it, while
        // the scrambled reply above uses the xml_id of the island's own post.
        var plain = Vigenere.DecrypteVigenere(
            Line.Posts[1].Form.Text("cr_datas", 9999), GetSecureKey(Line.Posts[0].Form.Int("xml_id")), false);
        Assert.Equal("12,-1", Map(plain).GetString("liste_fruits"));
        Assert.Equal(["ok"], calls);
    }

    /// <summary>
    /// Values under secret keys are masked while a name stays readable. The samples are cut off or
    /// malformed JSON, so masking has to work on plain text; an escaped quote does not end a value,
    /// and 32 hexadecimal digits are masked under a misspelt key too.
    /// </summary>
    [Theory]
    [InlineData(
        """{"passe": "a\"1", "x": {"nouveau_mdp":"a2", "nom": "Zoé", "session": "a3""",
        "{\"passe\":\"***\", \"x\": {\"nouveau_mdp\":\"***\", \"nom\": \"Zoé\", \"session\":\"***\"")]
    [InlineData("""{"heure":1":1,"ticket":"a4"}""", """{"heure":1":1,"ticket":"***"}""")]
    [InlineData("""{"sesion":"0123456789abcdef0123456789abcdef"}""", """{"sesion":"***"}""")]
    public void A_shared_reply_opens_no_account(string reply, string shared)
    {
        Line.Next(Service.Menu).Say(reply);
        SendAction(Rename());
        WaitASecond();
        ShareLastRetour();

        Assert.Equal(shared, Clipboard.Text);
    }

    [Fact]
    public void Forms_hold_their_own_pairs_in_their_order()
    {
        (PHP_Base Request, string Pairs)[] cases =
        [
            (new PHP_Menu_MajDeck { deck_selection = 2, fruit_maj = 3 }, "service_demande=1 deck_selection=2"),
            (new PHP_Boutique_AchatCarte { achete_fleurs = true }, "num_offre_dans_le_tableau=0 service_demande=4 achete_fleur=1"),
            (new PHP_Menu_ValidationBonusCombat(2), "service_demande=18 cas=0"),
            (new PHP_Club_ChercheClub(), "service_demande=recherche_de_club coupe_min=0 coupe_min_sign=>="),
            (new PHP_Club_ChercheClub { CoupesMax = 9, Ouvert = -2 },
                "service_demande=recherche_de_club coupe_min=9 coupe_min_sign=<= ouvert=nonprive"),
        ];

        // Skips the shared fields up to and including session, so that only the request's own
        // pairs are compared, order included.
        Assert.All(cases, example => Assert.Equal(
            example.Pairs,
            string.Join(' ', FormToDico(example.Request.ToForm(0)).SkipWhile(pair => pair.Key != "session").Skip(1)
                .Select(p => $"{p.Key}={p.Value}"))));
        // This form has no session field, so the skipping above would leave nothing; its whole
        // list of keys is compared instead.
        Assert.Equal(["xml_id", "uid", "lid", "url_fichier"], FormToDico(new PHP_GetTextes { url_fichier = "a" }.ToForm(0))
            .Select(p => p.Key));
    }

    private PHP_Menu_ChangerNom Rename(string name = "Zoé") =>
        new() { nouveau_nom = name, callback_empty = () => calls.Add("ok"), callback_fail = () => calls.Add("fail") };
}
