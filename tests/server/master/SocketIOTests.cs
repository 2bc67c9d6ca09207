/*
 * Runs the server's socket endpoint on a loopback port and talks to it in two ways. Open uses the
 * game's own client over either transport, with Next and Echo reading what arrives; Poll does the
 * handshake by bare HTTP and leaves the reading to the test, which can then be slow, silent or
 * rude. Heartbeats and hang-ups follow the lobby's clock and so need Wait, while the network runs
 * in real time and is bounded by time-outs.
 */
using System.Net;
using System.Net.Sockets;
using System.Net.WebSockets;
using System.Text;
using Pellomar.Game.Net;
using Pellomar.Server;

namespace Pellomar.Tests.Server;

/// <summary>Both of our ends against each other, on a real port. The server's clock is the test's.</summary>
public sealed class SocketIOTests : IAsyncLifetime
{
    /// <summary>
    /// Real time, and only a bound against hanging: a test that works never comes near it.
    /// </summary>
    private static readonly TimeSpan timeout = TimeSpan.FromSeconds(30);

    private readonly Lobby lobby = new();
    private WebHost host = null!;

    public static TheoryData<SocketTransport> Transports => [SocketTransport.WebSocket, SocketTransport.Polling];

    public async ValueTask InitializeAsync()
    {
        // The echo is registered before the host starts, so no connection can find it missing.
        // Port 0 lets the system choose a free one.
        lobby.Core.Get<Master>().On("echo", heard => heard.Reply("echo", new() { ["text"] = heard.Text }));
        host = await WebHost.StartAsync(lobby.Core, new(IPAddress.Loopback, 0));
    }

    public async ValueTask DisposeAsync()
    {
        // The host goes first, as it serves connections from the lobby's core until it has
        // stopped.
        await host.DisposeAsync();
        lobby.Dispose();
    }

    [Theory]
    [MemberData(nameof(Transports))]
    public async Task Events_keep_their_order_and_the_last_one_comes_before_the_close(SocketTransport transport)
    {
        var player = lobby.Enter();
        using var link = await Open(transport, player);
        // The texts hold what could break the framing: letters of several bytes, a quote, and the
        // character that separates packets in polling.
        var texts = Enumerable.Range(0, 30).Select(count => $"é🍓\"\x1e{count}").ToList();

        foreach (var text in texts) link.Emit("echo", text);
        foreach (var text in texts) Assert.Equal(text, await Echo(link));
        // A second login of the same player pushes out the first link, which must still hear why
        // before it closes.
        player.Connect();

        Assert.Equal(new(LinkSignalKind.Event, """["force_deco","autre_device"]"""), await Next(link));
        Assert.Equal(LinkSignalKind.Disconnected, (await Next(link)).Kind);
    }

    [Theory]
    [MemberData(nameof(Transports))]
    public async Task What_a_player_says_just_before_leaving_is_heard(SocketTransport transport)
    {
        const int words = 12;
        var heard = 0;
        lobby.Core.Get<Master>().On("word", _ => heard++);
        // The link is disposed right after the last word, while words may still be on their way
        // out.
        using (var link = await Open(transport, lobby.Enter()))
            for (var i = 0; i < words; i++) link.Emit("word", "");

        using var timeout = new CancellationTokenSource(SocketIOTests.timeout);
        while (Volatile.Read(ref heard) < words) await Task.Delay(1, timeout.Token);
    }

    [Theory]
    [MemberData(nameof(Transports))]
    public async Task A_link_that_answers_the_heartbeat_stays_and_an_oversized_packet_ends_it(SocketTransport transport)
    {
        using var link = await Open(transport, lobby.Enter());
        for (var beats = 0; beats < 4; beats++)
        {
            // The first echo follows the ping, the second our answer to it.
            for (var trips = 0; trips < 2; trips++)
            {
                link.Emit("echo", "there?");
                Assert.Equal("there?", await Echo(link));
            }

            // Four times 10 is twice what a silent client survives, so the link lives only because
            // it answers.
            lobby.Wait(10);
        }

        link.Emit("echo", new string('x', 20_000));

        // Which of the two is reported may depend on how the transport notices the end.
        Assert.True((await Next(link)).Kind is LinkSignalKind.Disconnected or LinkSignalKind.Error);
    }

    /// <summary>Their length is what counts: a link may let many short events wait, and few long ones beside the longest.</summary>
    [Theory]
    [InlineData(2000, 10, 2001)]
    [InlineData(20, 100_000, 6)]
    [InlineData(1, 2_000_000, 2)]
    public async Task A_client_that_does_not_read_is_hung_up_on_before_much_waits_for_it(int events, int length, int delivered)
    {
        var stop = TestContext.Current.CancellationToken;
        using var http = new HttpClient(Direct());
        lobby.Core.Get<Master>().On("news", message =>
        {
            for (var i = 0; i < events; i++) message.Reply("news", new() { ["text"] = new string('x', length) });
            message.Reply("news", []);
        });

        // Nothing is read before this returns, so all replies have to wait in the server.
        var session = await Poll(http, lobby.Enter(), $"42{SocketIOPackets.Payload("news", "")}");

        var heard = (await http.GetStringAsync(session, stop)).Split(SocketIOPackets.Separator);
        Assert.Equal(delivered, heard.Count(packet => packet.StartsWith("42[\"news\"", StringComparison.Ordinal)));
    }

    /// <summary>By long polling, where each answer could have a connection of its own.</summary>
    [Fact]
    public async Task Who_leaves_an_answer_unread_gets_no_other_and_is_hung_up_on()
    {
        using var timeout = new CancellationTokenSource(SocketIOTests.timeout);
        using var http = new HttpClient(Direct());
        lobby.Core.Get<Master>().On("news", message => message.Reply("news", new() { ["text"] = new string('x', 2_000_000) }));
        var session = await Poll(http, lobby.Enter(), $"42{SocketIOPackets.Payload("news", "")}");
        using var deaf = new TcpClient();
        await deaf.ConnectAsync(host.Address.Host, host.Address.Port, timeout.Token);
        var line = deaf.GetStream();
        // Written by hand on a bare connection, because an HTTP client would read the answer by
        // itself.
        await line.WriteAsync(Encoding.UTF8.GetBytes($"GET {new Uri(session).PathAndQuery} HTTP/1.1\r\nHost: localhost\r\n\r\n"), timeout.Token);
        while (deaf.Available == 0) await Task.Delay(1, timeout.Token);

        using var other = await http.GetAsync(session, timeout.Token);

        Assert.Equal(HttpStatusCode.BadRequest, other.StatusCode);
        // Writing shows whether the server has closed the connection. If it never does, the
        // time-out throws another exception and the test fails.
        await Assert.ThrowsAsync<IOException>(async () =>
        {
            while (true)
            {
                lobby.Wait(1);
                await line.WriteAsync(new byte[1], timeout.Token);
                await Task.Delay(1, timeout.Token);
            }
        });
    }

    /// <summary>On a slow line in a lively clan an answer would never end, and the client sees it only at its end.</summary>
    [Fact]
    public async Task What_comes_while_an_answer_is_read_waits_for_the_next()
    {
        var stop = TestContext.Current.CancellationToken;
        using var http = new HttpClient(Direct());
        lobby.Core.Get<Master>().On("news", message => message.Reply("news", new() { ["text"] = new string('x', 2_000_000) }));
        var session = await Poll(http, lobby.Enter(), $"42{SocketIOPackets.Payload("news", "")}");

        // Returns as soon as the headers are there, with the long body still unread, so the echo
        // is asked for in the middle of an answer.
        using var answer = await http.GetAsync(session, HttpCompletionOption.ResponseHeadersRead, stop);
        using var sent = await http.PostAsync(session, new StringContent($"42{SocketIOPackets.Payload("echo", "later")}"), stop);

        Assert.DoesNotContain("later", await answer.Content.ReadAsStringAsync(stop), StringComparison.Ordinal);
        Assert.Contains("later", await http.GetStringAsync(session, stop), StringComparison.Ordinal);
    }

    [Fact]
    public async Task A_client_that_falls_silent_is_dropped()
    {
        var stop = TestContext.Current.CancellationToken;
        using var http = new HttpClient(Direct());
        var session = await Poll(http, lobby.Enter());

        // The first step brings the ping; the second finds it unanswered and ends the session.
        lobby.Wait(10);
        lobby.Wait(10);

        // The text is in pieces because \x takes up to four hexadecimal digits: joined, the 2 or
        // the 41 would become part of the character before. The ping comes first, then the
        // disconnect, and the next poll gets the close.
        Assert.EndsWith("\x1e" + "2\x1e" + "41", await http.GetStringAsync(session, stop), StringComparison.Ordinal);
        Assert.Equal("1", await http.GetStringAsync(session, stop));
    }

    [Theory]
    [InlineData("3")]
    [InlineData("6")]
    [InlineData("40")]
    [InlineData("40/nowhere,")]
    public async Task Who_sends_without_end_is_hung_up_on_whatever_it_is(string packet)
    {
        using var timeout = new CancellationTokenSource(SocketIOTests.timeout);
        using var socket = new ClientWebSocket();
        var door = new Uri($"{Address(SocketTransport.WebSocket, host.Address.Port)}?EIO=4&transport=websocket");
        await socket.ConnectAsync(door, new HttpClient(Direct()), timeout.Token);

        // None of these packets is an event, so a limit that counted events alone would let them
        // through for ever.
        for (var i = 0; i < 300; i++)
            await socket.SendAsync(Encoding.UTF8.GetBytes(packet), WebSocketMessageType.Text, endOfMessage: true, timeout.Token);

        // Null marks the end of the connection; a server that kept it open would run into the
        // time-out.
        while (await socket.ReceivePacket(int.MaxValue, timeout.Token) is not null) { }
    }

    [Theory]
    [MemberData(nameof(Transports))]
    public async Task A_server_that_accepts_and_says_nothing_is_given_up(SocketTransport transport)
    {
        using var mute = new TcpListener(IPAddress.Loopback, 0);
        // The system completes connections to a listening port even if nobody accepts them, so the
        // client connects and then hears nothing.
        mute.Start();

        using var link = new SocketIOClient(Address(transport, ((IPEndPoint)mute.LocalEndpoint).Port),
            new(transport, TimeSpan.FromMilliseconds(100)), Direct());

        Assert.Equal(LinkSignalKind.Error, (await Next(link)).Kind);
    }

    /// <summary>
    /// A proxy set on the machine must not come between the test and the loopback address.
    /// </summary>
    private static SocketsHttpHandler Direct() => new() { UseProxy = false };

    private static Uri Address(SocketTransport transport, int port) =>
        new($"{(transport == SocketTransport.WebSocket ? "ws" : "http")}://127.0.0.1:{port}/socket.io/");

    private static string Identity(Caller player) => Json.Write(new JsonMap { ["no_joueur"] = player.Id, ["mdp"] = player.Password });

    /// <summary>
    /// The payload is a list of the event's name and a text that is JSON itself, so it is parsed
    /// twice: ["echo","{\"text\":\"a\"}"] gives a.
    /// </summary>
    private static async Task<string?> Echo(IMasterLink link) =>
        (Json.Parse((string)((JsonList)Json.Parse((await Next(link)).Payload)!)[1]!) as JsonMap).GetString("text");

    /// <summary>
    /// Takes one signal and so keeps their order; asks again each millisecond until one is there or
    /// the time-out throws.
    /// </summary>
    private static async Task<LinkSignal> Next(IMasterLink link)
    {
        using var timeout = new CancellationTokenSource(SocketIOTests.timeout);
        LinkSignal signal;
        while (!link.TryReceive(out signal)) await Task.Delay(1, timeout.Token);
        return signal;
    }

    /// <summary>Begins to poll by hand: nothing is read until the test does so.</summary>
    /// <returns>Where to ask for the packets.</returns>
    private async Task<string> Poll(HttpClient http, Caller player, params string[] packets)
    {
        var stop = TestContext.Current.CancellationToken;
        var door = $"{host.Address}socket.io/?EIO=4&transport=polling";
        // The first answer is one digit for the kind of packet and then JSON; the digit is cut off
        // to read the session's number, which all later requests must carry.
        var session = $"{door}&sid={(Json.Parse((await http.GetStringAsync(door, stop))[1..]) as JsonMap).GetString("sid")}";
        // The namespace is opened first and the player named next, so that the test's own packets
        // come from a known player.
        string[] all = ["40", $"42{SocketIOPackets.Payload(MasterEvents.Identity, Identity(player))}", .. packets];
        using var sent = await http.PostAsync(session, new StringContent(string.Join(SocketIOPackets.Separator, all)), stop);
        return session;
    }

    private async Task<SocketIOClient> Open(SocketTransport transport, Caller player)
    {
        var link = new SocketIOClient(Address(transport, host.Address.Port), new(transport, timeout), Direct());
        // Identity goes out only once the link stands, and the signal is taken here so that tests
        // begin with what follows it.
        Assert.Equal(LinkSignalKind.Connected, (await Next(link)).Kind);
        link.Emit(MasterEvents.Identity, Identity(player));
        return link;
    }
}
