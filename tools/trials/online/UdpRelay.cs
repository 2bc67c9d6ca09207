using System.Net;
using System.Net.Sockets;

namespace Pellomar.Trials;

/// <summary>A bad line on this machine: datagrams between a player and a server come late, get lost, or do not pass at all.</summary>
public sealed class UdpRelay(int serverPort, TimeProvider clock, int seed = 1) : IDisposable
{
    private readonly Socket listener = Open();
    private readonly Random random = new(seed);
    private readonly byte[] buffer = new byte[ushort.MaxValue];
    private readonly Queue<(DateTimeOffset Due, Socket Via, EndPoint To, byte[] Bytes)> inFlight = [];

    /// <summary>The server tells its clients apart by the socket that speaks for each.</summary>
    private readonly Dictionary<EndPoint, Socket> senders = [];

    public int Port => ((IPEndPoint)listener.LocalEndPoint!).Port;

    /// <summary>The delay there and back, together.</summary>
    public TimeSpan RoundTrip { get; set; }

    /// <summary>The share of datagrams that is lost in each direction, from 0 to 1.</summary>
    public double Loss { get; set; }
    public bool IsCut { get; set; }

    /// <summary>Sees each datagram of a player, and may return another that goes ahead of it.</summary>
    public Func<byte[], byte[]?>? Inject { get; set; }

    public void Pump()
    {
        while (Read(listener) is var (player, bytes))
        {
            if (!senders.TryGetValue(player, out var sender)) senders[player] = sender = Open();
            var server = new IPEndPoint(IPAddress.Loopback, serverPort);
            if (Inject?.Invoke(bytes) is { } injected) Forward(sender, server, injected);
            Forward(sender, server, bytes);
        }

        foreach (var (player, sender) in senders)
            while (Read(sender) is var (_, bytes)) Forward(listener, player, bytes);

        while (inFlight.TryPeek(out var next) && next.Due <= clock.GetUtcNow())
        {
            inFlight.Dequeue();
            next.Via.SendTo(next.Bytes, next.To);
        }
    }

    public void Dispose()
    {
        listener.Dispose();
        foreach (var sender in senders.Values) sender.Dispose();
    }

    private static Socket Open()
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
        socket.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        return socket;
    }

    private (EndPoint From, byte[] Bytes)? Read(Socket socket)
    {
        if (socket.Available == 0) return null;

        EndPoint from = new IPEndPoint(IPAddress.Any, 0);
        try
        {
            var length = socket.ReceiveFrom(buffer, ref from);
            return (from, buffer[..length]);
        }
        // Some systems report here that nobody received an earlier datagram.
        catch (SocketException)
        {
            return null;
        }
    }

    private void Forward(Socket via, EndPoint to, byte[] bytes)
    {
        if (!IsCut && random.NextDouble() >= Loss) inFlight.Enqueue((clock.GetUtcNow() + RoundTrip / 2, via, to, bytes));
    }
}
