/*
 * Drives the client's connection code with scripted links and checks when it connects, retries,
 * gives up and answers a match search. The constructor replaces the static OpenLink factory, so
 * each link the client opens lands in a list in order of opening. A test queues signals on a link,
 * lets the stage run so that the client takes them up, then looks at what was emitted, how many
 * links exist and which callbacks wrote to the outcomes.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Tests.Game.Links.Net;

/// <summary>The client's end of the master connection, against links that do what the test says.</summary>
public sealed class MasterConnectionTests : FreshModels
{
    private readonly List<Link> links = [];
    private readonly List<string> outcomes = [];

    public MasterConnectionTests()
    {
        MasterSocketIO.OpenLink = (address, options) =>
        {
            links.Add(new(address, options));
            return links[^1];
        };
        MyException.PreventResetGame = false;
    }

    [Fact]
    public void Nine_attempts_alternate_their_transport_and_grow_patient_then_the_game_gives_up()
    {
        using var stage = new Stage();
        MasterSocketIO.Reconnect();

        stage.Advance(100);
        Assert.False(ComportementErreurs.PreventResetGame);
        stage.Advance(60);

        // No link ever answers, so each attempt runs into its timeout, which grows by 3 s after
        // every pair of transports. The timeouts alone add up to 93 s; with the pauses between
        // attempts the game has not yet given up at 100 s but has by 160 s.
        Assert.Equal(["ws 5", "http 5", "ws 8", "http 8", "ws 11", "http 11", "ws 14", "http 14", "ws 17"],
            links.Select(link => $"{link.Address.Scheme} {link.Options.Timeout.TotalSeconds}"));
        Assert.All(links, link => Assert.True(link.IsClosed));
        Assert.True(ComportementErreurs.PreventResetGame);
    }

    [Fact]
    public void Half_a_minute_in_which_the_server_refuses_at_once_passes_unnoticed()
    {
        using var stage = new Stage();
        Connect(stage).Signals.Enqueue(new(LinkSignalKind.Disconnected));
        // Runs 30 s frame by frame at 60 a second. Each link still open with an empty queue gets
        // an error, so every new attempt is refused at once instead of timing out.
        for (var frame = 0; frame < 30 * 60; frame++, stage.Step())
            if (links[^1] is { IsClosed: false, Signals.Count: 0 } link) link.Signals.Enqueue(new(LinkSignalKind.Error));

        stage.Advance(8);
        links[^1].Signals.Enqueue(new(LinkSignalKind.Connected));
        stage.Step();

        Assert.Equal((false, true), (ComportementErreurs.PreventResetGame, MasterSocketIO.IsSocketConnected));
    }

    [Fact]
    public void The_password_leaves_this_machine_only_under_TLS()
    {
        using var stage = new Stage();
        ParamServeur.Init(Map("""{"url_textes":"t","version_textes":"1"}"""), Map("""{"master_server_ip":"far.example","master_server_port":81}"""));

        Connect(stage);

        // The address comes from the server parameters, and the first attempt uses wss here, not
        // plain ws as in the run of nine attempts.
        Assert.Equal("wss://far.example:81/socket.io/", $"{links[0].Address}");
    }

    [Fact]
    public void A_loss_tells_the_clan_and_opens_a_link_that_names_the_player_again()
    {
        using var stage = new Stage();
        var link = Connect(stage);
        MasterSocketIO.IsClubConnected = true;
        MasterSocketIO.OnClubFailed.AddListener(() => outcomes.Add("clan"));

        link.Signals.Enqueue(new(LinkSignalKind.Error));
        stage.Advance(0.3f);
        links[1].Signals.Enqueue(new(LinkSignalKind.Connected));
        // The 30 quiet seconds would expose a third link or a second identity message. A
        // successful reconnection also brings NbDeco back to 0.
        stage.Advance(30);

        Assert.Equal(["clan"], outcomes);
        Assert.Equal((2, 0, MasterEvents.Identity), (links.Count, MasterSocketIO.NbDeco, Assert.Single(links[1].Emitted).Name));
    }

    /// <summary>
    /// The scripted link never confirms a clan. Without one (0) the first link is kept; with clan 7
    /// still unanswered, a second is opened.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(7, 2)]
    public void After_the_sign_in_the_link_is_opened_again_only_for_a_clan_that_has_not_answered(int clan, int opened)
    {
        using var stage = new Stage();
        ModelJoueur.no_clan = clan;
        Connect(stage);

        ComportementLogin.StartConnectGameService();
        stage.Advance(1);

        Assert.Equal(opened, links.Count);
    }

    [Fact]
    public void Sent_off_by_another_device_the_game_stops_and_does_not_come_back()
    {
        using var stage = new Stage();
        var link = Connect(stage);

        link.Send(MasterEvents.Kicked, MasterEvents.OtherDevice);
        // A lost link would normally be replaced within 0.3 s, so a single link after 30 s shows
        // that the kick stopped the retries.
        link.Signals.Enqueue(new(LinkSignalKind.Disconnected));
        stage.Advance(30);

        Assert.Equal((1, true, true), (links.Count, link.IsClosed, ComportementErreurs.PreventResetGame));
    }

    /// <summary>
    /// A packet whose end is cut off still counts when host and port can be read, and a missing
    /// ticket becomes an empty one. Port 0, an empty host or an error event ends the search as
    /// failed.
    /// </summary>
    [Theory]
    [InlineData("""["game_server_infos","{\"game_server_ip\":\"h\",\"game_server_port\":7,\"ticket\":\"t\"}"]""", "h:7 t")]
    [InlineData("""["game_server_infos","{\"game_server_ip\":\"h\",\"game_server_port\":7}""", "h:7 ")]
    [InlineData("""["demande_partie_normal_ok","{\"status\":\"en_cours\",\"game_server_ip\":\"h\",\"game_server_port\":7}"]""", "h:7 ")]
    [InlineData("""["game_server_infos","{\"game_server_ip\":\"h\",\"game_server_port\":0}"]""", "failed")]
    [InlineData("""["game_server_infos","{\"game_server_ip\":\"\",\"game_server_port\":7}"]""", "failed")]
    [InlineData("""["game_server_error"]""", "failed")]
    public void A_search_ends_once_and_is_not_sent_again(string reply, string outcome)
    {
        using var stage = new Stage();
        var link = Connect(stage);
        Search();

        // The first two packets are unreadable or hold a number instead of text, and must neither
        // end the search nor fail it. The reply comes twice to show that the callback runs once.
        foreach (var packet in new[] { "[[", """["game_server_infos",3]""", reply, reply })
            link.Signals.Enqueue(new(LinkSignalKind.Event, packet));
        stage.Advance(60);

        Assert.Equal([outcome], outcomes);
        Assert.Single(link.Emitted, emitted => emitted.Name == MasterEvents.Search);
    }

    [Fact]
    public void An_unanswered_search_is_sent_again_then_for_a_bot_then_fails()
    {
        using var stage = new Stage();
        MasterSocketIO.Reconnect();
        Search();
        stage.Advance(2);
        links[0].Signals.Enqueue(new(LinkSignalKind.Connected));

        stage.Advance(14);
        Assert.Empty(outcomes);
        stage.Advance(30);

        // The identity message is skipped. Three searches follow, the last with force_ia set, and
        // the failure comes only after that one has gone unanswered too.
        Assert.Equal([0, 0, 1], links[0].Emitted.Skip(1).Select(emitted => emitted.Datas.GetInt("force_ia")));
        Assert.Equal(["failed"], outcomes);
    }

    [Fact]
    public void A_search_that_has_failed_for_want_of_a_link_is_not_sent_when_one_comes()
    {
        using var stage = new Stage();
        Search();
        stage.Advance(11);

        Assert.Equal(["failed"], outcomes);
        // The single message is the identity, so the failed search did not stay queued for the new
        // link.
        Assert.Single(Connect(stage).Emitted);
    }

    /// <summary>
    /// Twelve ids leave the last ten, 2 to 11, and meeting 5 again neither doubles nor moves it. At
    /// 3600 s even the 5 added a moment earlier is gone, so a new meeting does not restart the
    /// hour. Before that, the list outlives a full reset.
    /// </summary>
    [Theory]
    [InlineData(3599, new[] { 2, 3, 4, 5, 6, 7, 8, 9, 10, 11 })]
    [InlineData(3600, new int[0])]
    public void The_last_ten_people_met_are_remembered_for_an_hour(int seconds, int[] remembered)
    {
        foreach (var id in Enumerable.Range(0, 12)) QuillvexClientIO.AjouterAdversaireAffronte(id);
        WaitFor(seconds);
        QuillvexClientIO.AjouterAdversaireAffronte(5);

        foreach (var forget in new MasterModule().FullReset) forget();

        Assert.Equal(remembered, QuillvexClientIO.ListeAdversaires);
    }

    /// <summary>
    /// The link opens a moment after Reconnect, not during it, hence the 0.3 s before links[^1] is
    /// read. One more frame lets the client take up the Connected signal and send its identity.
    /// </summary>
    private Link Connect(Stage stage)
    {
        MasterSocketIO.Reconnect();
        stage.Advance(0.3f);
        links[^1].Signals.Enqueue(new(LinkSignalKind.Connected));
        stage.Step();
        return links[^1];
    }

    /// <summary>
    /// Both callbacks write to the same list, so a search that ended twice would show as two
    /// entries. A reply without ticket leaves a trailing space.
    /// </summary>
    private void Search() => QuillvexClientIO.RechercherPartieNormale(
        forceIA: false, (host, port, ticket) => outcomes.Add($"{host}:{port} {ticket}"), () => outcomes.Add("failed"));

    private sealed record Link(Uri Address, SocketOptions Options) : IMasterLink
    {
        public Queue<LinkSignal> Signals { get; } = [];
        public List<(string Name, JsonMap? Datas)> Emitted { get; } = [];
        public bool IsClosed { get; private set; }

        /// <summary>
        /// Wraps name and text as a well-formed packet; tests that need a broken one put the raw
        /// text on Signals themselves.
        /// </summary>
        public void Send(string name, string text) => Signals.Enqueue(new(LinkSignalKind.Event, SocketIOPackets.Payload(name, text)));

        /// <summary>
        /// Datas is null when the text is not a JSON object.
        /// </summary>
        public void Emit(string name, string text) => Emitted.Add((name, Json.TryParse(text) as JsonMap));

        public bool TryReceive(out LinkSignal signal) => Signals.TryDequeue(out signal);

        public void Dispose() => IsClosed = true;
    }
}
