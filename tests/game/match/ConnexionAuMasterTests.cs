/*
 * Replaces the function that opens a link to the master server, so that the client's retries,
 * sign-in and match search run with no network. Each link the client opens is recorded as a Lien;
 * a test queues signals on it, advances a Stage so that the client can read them, then looks at
 * what was emitted, whether the link was closed and which outcomes were reported. The function
 * must be in place before Reconnect is called. Time is simulated, so waits of a minute cost
 * nothing.
 */
using Pellomar.Game.Match.Net;
using Pellomar.Game.Models;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Tests.Game.Match;

/// <summary>The client's end of the master connection, against links that do what the test says.</summary>
public sealed class ConnexionAuMasterTests : Modeles
{
    /// <summary>
    /// Kept in the order of opening: the last is the current link, and the count shows how often
    /// the client tried.
    /// </summary>
    private readonly List<Lien> liens = [];
    /// <summary>
    /// Callbacks append here, so an outcome that is reported twice shows up as two entries.
    /// </summary>
    private readonly List<string> issues = [];

    public ConnexionAuMasterTests()
    {
        // The hook is static, but xUnit builds a new instance for each test case, so links land in
        // the lists of the test that is running.
        MasterSocketIO.Ouvrir = (adresse, options) =>
        {
            liens.Add(new(adresse, options));
            return liens[^1];
        };
        MyException.PreventResetGame = false;
    }

    [Fact]
    public void Nine_attempts_alternate_their_transport_and_grow_patient_then_the_game_gives_up()
    {
        using var stage = new Stage();
        MasterSocketIO.Reconnect();

        // The nine timeouts add up to 93 seconds. At 100 the client must still be trying, and 60
        // seconds later it must have stopped.
        stage.Advance(100);
        Assert.False(ComportementErreurs.PreventResetGame);
        stage.Advance(60);

        // The timeout grows by 3 seconds after each pair of ws and http, which leaves the ninth
        // attempt as a lone ws with 17.
        Assert.Equal(["ws 5", "http 5", "ws 8", "http 8", "ws 11", "http 11", "ws 14", "http 14", "ws 17"],
            liens.Select(lien => $"{lien.Adresse.Scheme} {lien.Options.Timeout.TotalSeconds}"));
        Assert.All(liens, lien => Assert.True(lien.EstFerme));
        Assert.True(ComportementErreurs.PreventResetGame);
    }

    [Fact]
    public void The_password_leaves_this_machine_only_under_TLS()
    {
        using var stage = new Stage();
        // Done before connecting, because the address is already fixed when the link is opened.
        ParamServeur.Init(Map("""{"url_textes":"t","version_textes":"1"}"""), Map("""{"master_server_ip":"far.example","master_server_port":81}"""));

        Connecte(stage);

        Assert.Equal("wss://far.example:81/socket.io/", $"{liens[0].Adresse}");
    }

    [Fact]
    public void A_loss_tells_the_clan_and_opens_a_link_that_names_the_player_again()
    {
        using var stage = new Stage();
        var lien = Connecte(stage);
        MasterSocketIO.IsClubConnected = true;
        MasterSocketIO.OnClubFailed.AddListener(() => issues.Add("clan"));

        lien.Signaux.Enqueue(new(LinkSignalKind.Error));
        stage.Advance(0.3f);
        // The 0.3 seconds are enough for a second link to exist. If the client had not reopened,
        // this index would throw.
        liens[1].Signaux.Enqueue(new(LinkSignalKind.Connected));
        stage.Advance(30);

        Assert.Equal(["clan"], issues);
        // After the recovery the count of losses is back at 0, and the identity is the only thing
        // sent on the new link.
        Assert.Equal((2, 0, MasterEvents.Identity), (liens.Count, MasterSocketIO.NbDeco, Assert.Single(liens[1].Emis).Nom));
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(7, 2)]
    public void After_the_sign_in_the_link_is_opened_again_only_for_a_clan_that_has_not_answered(int clan, int ouverts)
    {
        using var stage = new Stage();
        // IsClubConnected is not set here, so clan 7 counts as unanswered and causes a second
        // link. With 0 there is no clan to wait for and the first link stays.
        ModelJoueur.no_clan = clan;
        Connecte(stage);

        ComportementLogin.StartConnectGameService();
        stage.Advance(1);

        Assert.Equal(ouverts, liens.Count);
    }

    [Fact]
    public void Sent_off_by_another_device_the_game_stops_and_does_not_come_back()
    {
        using var stage = new Stage();
        var lien = Connecte(stage);

        lien.Dire(MasterEvents.SentOff, MasterEvents.OtherDevice);
        // In the test of a loss, a broken link leads to a new one. Here the notice came first, so
        // 30 seconds later there must still be one link only.
        lien.Signaux.Enqueue(new(LinkSignalKind.Disconnected));
        stage.Advance(30);

        Assert.Equal((1, true, true), (liens.Count, lien.EstFerme, ComportementErreurs.PreventResetGame));
    }

    /// <summary>
    /// An answer needs a host and a port other than 0. A missing ticket gives an empty text after
    /// the space, and the second case is still understood although its packet is cut off before the
    /// closing quote and bracket.
    /// </summary>
    [Theory]
    [InlineData("""["game_server_infos","{\"game_server_ip\":\"h\",\"game_server_port\":7,\"ticket\":\"t\"}"]""", "h:7 t")]
    [InlineData("""["game_server_infos","{\"game_server_ip\":\"h\",\"game_server_port\":7}""", "h:7 ")]
    [InlineData("""["demande_partie_normal_ok","{\"status\":\"en_cours\",\"game_server_ip\":\"h\",\"game_server_port\":7}"]""", "h:7 ")]
    [InlineData("""["game_server_infos","{\"game_server_ip\":\"h\",\"game_server_port\":0}"]""", "failed")]
    [InlineData("""["game_server_infos","{\"game_server_ip\":\"\",\"game_server_port\":7}"]""", "failed")]
    [InlineData("""["game_server_error"]""", "failed")]
    public void A_search_ends_once_and_is_not_sent_again(string reponse, string issue)
    {
        using var stage = new Stage();
        var lien = Connecte(stage);
        Chercher();

        // Two unusable packets come first, one that is not complete JSON and one whose data is a
        // number; they must not end the search. The answer comes twice, and the second must find
        // nobody waiting.
        foreach (var paquet in new[] { "[[", """["game_server_infos",3]""", reponse, reponse })
            lien.Signaux.Enqueue(new(LinkSignalKind.Event, paquet));
        stage.Advance(60);

        Assert.Equal([issue], issues);
        Assert.Single(lien.Emis, emis => emis.Nom == MasterEvents.Search);
    }

    [Fact]
    public void An_unanswered_search_is_sent_again_then_for_a_bot_then_fails()
    {
        using var stage = new Stage();
        // Connecte is not used, because the search has to be under way for 2 seconds before the
        // link answers.
        MasterSocketIO.Reconnect();
        Chercher();
        stage.Advance(2);
        liens[0].Signaux.Enqueue(new(LinkSignalKind.Connected));

        stage.Advance(14);
        Assert.Empty(issues);
        stage.Advance(30);

        // Skips the identity, which is sent first on a new link. The three searches left show that
        // only the last try asks for a bot.
        Assert.Equal([0, 0, 1], liens[0].Emis.Skip(1).Select(emis => emis.Datas.GetInt("force_ia")));
        Assert.Equal(["failed"], issues);
    }

    [Fact]
    public void A_search_that_has_failed_for_want_of_a_link_is_not_sent_when_one_comes()
    {
        using var stage = new Stage();
        Chercher();
        stage.Advance(11);

        Assert.Equal(["failed"], issues);
        // The single message is the identity; a search still held back would be a second one.
        Assert.Single(Connecte(stage).Emis);
    }

    [Theory]
    [InlineData(3599, new[] { 2, 3, 4, 5, 6, 7, 8, 9, 10, 11 })]
    [InlineData(3600, new int[0])]
    public void The_last_ten_people_met_are_remembered_for_an_hour(int secondes, int[] retenus)
    {
        foreach (var no in Enumerable.Range(0, 12)) QuillvexClientIO.AjouterAdversaireAffronte(no);
        Attendre(secondes);
        // Number 5 is already known. Meeting it again must neither move it nor list it twice, and
        // at 3600 seconds it is forgotten with the rest, so its hour is not renewed.
        QuillvexClientIO.AjouterAdversaireAffronte(5);

        foreach (var oublier in new SalleMaster().Oubli) oublier();

        Assert.Equal(retenus, QuillvexClientIO.ListeAdversaires);
    }

    /// <summary>
    /// Gives the client time to open the link, then answers and steps once so that the signal is
    /// read before the caller goes on.
    /// </summary>
    private Lien Connecte(Stage stage)
    {
        MasterSocketIO.Reconnect();
        stage.Advance(0.3f);
        liens[^1].Signaux.Enqueue(new(LinkSignalKind.Connected));
        stage.Step();
        return liens[^1];
    }

    /// <summary>
    /// Turns either callback into one line of text, such as "h:7 t" or "failed".
    /// </summary>
    private void Chercher() => QuillvexClientIO.RechercherPartieNormale(
        forceIA: false, (hote, port, ticket) => issues.Add($"{hote}:{port} {ticket}"), () => issues.Add("failed"));

    private sealed record Lien(Uri Adresse, SocketOptions Options) : IMasterLink
    {
        public Queue<LinkSignal> Signaux { get; } = [];
        public List<(string Nom, JsonMap? Datas)> Emis { get; } = [];
        public bool EstFerme { get; private set; }

        public void Dire(string nom, string texte) => Signaux.Enqueue(new(LinkSignalKind.Event, SocketIOPackets.Payload(nom, texte)));

        /// <summary>
        /// Datas is null when the text is not a JSON object.
        /// </summary>
        public void Emit(string name, string text) => Emis.Add((name, Json.TryParse(text) as JsonMap));

        /// <summary>
        /// Hands out signals in the order in which they were queued, and returns false when none is
        /// left.
        /// </summary>
        public bool TryReceive(out LinkSignal signal) => Signaux.TryDequeue(out signal);

        public void Dispose() => EstFerme = true;
    }
}
