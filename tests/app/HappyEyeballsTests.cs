/*
 * Checks HappyEyeballs.Connect against three loopback addresses that share one port: one accepts,
 * one refuses, one never answers. The constructor sets them up in that order, since the first bind
 * finds the port that the others take over. The tests hand lists of addresses to the private
 * Connect, which adds the port and a time limit.
 */
using System.Net;
using System.Net.Sockets;
using Pellomar.App;

namespace Pellomar.Tests.App;

/// <summary>On several addresses of this machine.</summary>
public sealed class HappyEyeballsTests : IDisposable
{
    private const string open = "127.0.0.1", refusing = "127.0.0.2", silent = "127.0.0.3";

    private readonly List<Socket> sockets = [];
    private readonly int port;

    public HappyEyeballsTests()
    {
        Loopback.MustHaveMany();
        // Port 0 lets the system pick a free one. This socket stays sockets[0], the listener that
        // the first test expects to reach.
        port = ((IPEndPoint)Bind(open, 0).LocalEndPoint!).Port;
        sockets[0].Listen();
        // Bound but not listening, so a connection to it is refused.
        Bind(refusing, port);

        // The system answers nobody while this many wait.
        Bind(silent, port).Listen(0);
        // Nobody accepts this client, so it goes on filling the queue until Dispose.
        sockets.Add(new(SocketType.Stream, ProtocolType.Tcp));
        sockets[^1].Connect(silent, port);
    }

    [Theory]
    [InlineData(open, silent)]
    [InlineData(refusing, open)]
    [InlineData(silent, open)]
    [InlineData(silent, silent, refusing, open)]
    public async Task Whichever_address_answers_is_found(params string[] addresses)
    {
        using var found = await Connect(addresses, seconds: 30);

        Assert.Equal(sockets[0].LocalEndPoint, found.RemoteEndPoint);
    }

    [Fact]
    public async Task A_refusal_is_told_once_no_other_address_can_answer()
    {
        var refusal = await Assert.ThrowsAsync<SocketException>(() => Connect([refusing, refusing], seconds: 30));

        Assert.Equal(SocketError.ConnectionRefused, refusal.SocketErrorCode);
        // While the silent address could still answer, the refusal is held back, and after half a
        // second the time limit ends the search instead.
        await Assert.ThrowsAnyAsync<OperationCanceledException>(() => Connect([refusing, silent], seconds: 0.5));
    }

    public void Dispose() => sockets.ForEach(socket => socket.Dispose());

    private Socket Bind(string address, int atPort)
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        sockets.Add(socket);
        socket.Bind(new IPEndPoint(IPAddress.Parse(address), atPort));
        return socket;
    }

    private async Task<Socket> Connect(string[] addresses, double seconds)
    {
        using var timeout = new CancellationTokenSource(TimeSpan.FromSeconds(seconds));
        return await HappyEyeballs.Connect([.. addresses.Select(IPAddress.Parse)], port, timeout.Token);
    }
}
