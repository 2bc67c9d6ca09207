using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using LiteNetLib;

namespace Pellomar.Game.Match.Net;

/// <summary>The end that <see cref="ClientSocketTrelk"/> connects to. Whoever owns it pumps it: first in, then out.</summary>
public sealed class ServerSocketTrelk : IDisposable
{
    private const int longestTicket = 256;

    /// <summary>An honest player needs a second one while his last has yet to time out.</summary>
    private static readonly int connectionsPerTicket = OssivarTopology.Topology.MaxConnections / 2;

    private readonly NetManager host;
    private readonly Dictionary<NetPeer, (PeerTrelk Peer, TicketHolder Holder)> peers = [];
    private readonly Dictionary<string, TicketHolder> holders = [];

    /// <param name="address">"::" is every address of this machine, of both kinds.</param>
    /// <param name="port">0 for any free one.</param>
    /// <param name="ports">How many may be tried, from that one on.</param>
    public ServerSocketTrelk(IPAddress address, int port, int ports = 1)
    {
        var ipv6 = address.AddressFamily == AddressFamily.InterNetworkV6;
        var older = !ipv6 ? address : address.Equals(IPAddress.IPv6Any) ? IPAddress.Any : IPAddress.Loopback;
        var events = new EventBasedNetListener();
        events.ConnectionRequestEvent += Decide;
        events.NetworkReceiveEvent += (from, datagram, _, _) => Hear(from, datagram);
        events.PeerDisconnectedEvent += (gone, _) => Forget(gone);
        host = OssivarTopology.Topology.CreateHost(events, ipv6);

        // The transport complains aloud of each port that it cannot have.
        var taken = IPGlobalProperties.GetIPGlobalProperties().GetActiveUdpListeners().Select(listener => listener.Port);
        var free = Enumerable.Range(port, ports).Except(taken);
        if (!free.Any(candidate => host.StartInManualMode(older, ipv6 ? address : IPAddress.IPv6Loopback, candidate)))
            throw new IOException($"Cannot listen on {address}: of {ports} ports from {port} on, none is free.");
    }

    /// <summary>Somebody has come in, with that ticket.</summary>
    public event Action<IPeer, string>? Connected;

    /// <summary>Says whether a ticket lets its holder in.</summary>
    public required Predicate<string> Admits { get; init; }

    /// <inheritdoc cref="RefereeOrder.MessagesPerSecond"/>
    public int MessagesPerSecond { get; init; } = int.MaxValue;

    public int Port => host.LocalPort;

    public void Receive() => host.PollEvents();

    /// <summary>Sends what waits, that many seconds after the last time.</summary>
    public void Flush(float seconds)
    {
        foreach (var holder in holders.Values) holder.Refill(seconds);
        host.ManualUpdate(seconds * 1000);
    }

    public void Dispose()
    {
        host.Stop();
        foreach (var connection in peers.Keys.ToList()) Forget(connection);
    }

    private void Decide(ConnectionRequest request)
    {
        if (!request.Data.TryGetString(out var ticket) || ticket.Length > longestTicket || !Admits(ticket) || !Holder(ticket).Spend())
        {
            request.RejectForce();
            return;
        }

        var holder = Holder(ticket);
        if (holder.Connections.Count >= connectionsPerTicket) Forget(holder.Connections[0]);
        if (request.Accept() is not { } connection) return;

        holder.Connections.Add(connection);
        peers[connection] = (new(connection) { Complain = holder.Complain }, holder);
        Connected?.Invoke(peers[connection].Peer, ticket);
    }

    private TicketHolder Holder(string ticket) =>
        holders.TryGetValue(ticket, out var known) ? known : holders[ticket] = new(MessagesPerSecond);

    private void Hear(NetPeer from, NetPacketReader datagram)
    {
        if (!peers.TryGetValue(from, out var known)) return;

        // Charged before it is read, since a message that cannot be read costs the most time.
        if (known.Holder.Spend()) known.Peer.HandleDataReceived(datagram.GetRemainingBytes(), 0);
        else Forget(from);
    }

    private void Forget(NetPeer connection)
    {
        if (!peers.Remove(connection, out var known)) return;

        known.Holder.Connections.Remove(connection);
        known.Peer.Dispose();
        known.Peer.SetIsConnected(false);
        known.Peer.NotifyDisconnectEvent();
    }
}
