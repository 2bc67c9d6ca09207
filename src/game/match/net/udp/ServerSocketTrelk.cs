using System.Net;
using System.Net.Sockets;
using LiteNetLib;

namespace Pellomar.Game.Match.Net;

/// <summary>The end that <see cref="ClientSocketTrelk"/> connects to. Whoever owns it pumps it: first in, then out.</summary>
public sealed class ServerSocketTrelk : IDisposable
{
    private const int longestTicket = 256;

    private readonly NetManager host;
    private readonly Dictionary<NetPeer, PeerTrelk> peers = [];

    /// <param name="address">"::" is every address of this machine, of both kinds.</param>
    /// <param name="port">0 for any free one.</param>
    public ServerSocketTrelk(IPAddress address, int port)
    {
        var ipv6 = address.AddressFamily == AddressFamily.InterNetworkV6;
        var older = !ipv6 ? address : address.Equals(IPAddress.IPv6Any) ? IPAddress.Any : IPAddress.Loopback;
        var events = new EventBasedNetListener();
        events.ConnectionRequestEvent += Decide;
        events.NetworkReceiveEvent += (from, datagram, _, _) =>
            peers.GetValueOrDefault(from)?.HandleDataReceived(datagram.GetRemainingBytes(), 0);
        events.PeerDisconnectedEvent += (gone, _) => Forget(gone);
        host = OssivarTopology.Topology.CreateHost(events, ipv6);
        if (!host.StartInManualMode(older, ipv6 ? address : IPAddress.IPv6Loopback, port))
            throw new IOException($"Cannot listen on {address}, port {port}.");
    }

    /// <summary>Somebody has come in, with that ticket.</summary>
    public event Action<IPeer, string>? Connected;

    /// <summary>Says whether a ticket lets its holder in.</summary>
    public required Predicate<string> Admits { get; init; }

    public int Port => host.LocalPort;

    public void Receive() => host.PollEvents();

    /// <summary>Sends what waits, that many seconds after the last time.</summary>
    public void Flush(float seconds) => host.ManualUpdate(seconds * 1000);

    public void Dispose()
    {
        host.Stop();
        foreach (var connection in peers.Keys.ToList()) Forget(connection);
    }

    private void Decide(ConnectionRequest request)
    {
        if (peers.Count >= OssivarTopology.Topology.MaxConnections
            || !request.Data.TryGetString(out var ticket) || ticket.Length > longestTicket || !Admits(ticket))
        {
            request.RejectForce();
            return;
        }

        if (request.Accept() is { } connection) Connected?.Invoke(peers[connection] = new(connection), ticket);
    }

    private void Forget(NetPeer connection)
    {
        if (!peers.Remove(connection, out var peer)) return;

        peer.SetIsConnected(false);
        peer.Dispose();
        peer.NotifyDisconnectEvent();
    }
}
