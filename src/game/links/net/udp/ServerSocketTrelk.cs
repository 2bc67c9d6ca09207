using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using LiteNetLib;

namespace Pellomar.Game.Net;

/// <summary>The end that <see cref="ClientSocketTrelk"/> connects to. Whoever owns it pumps it: first in, then out.</summary>
public sealed class ServerSocketTrelk : IDisposable
{
    private const int longestTicket = 256;

    /// <summary>
    /// How many connections one ticket may have. An honest player needs a second one while the last one has yet to time out.
    /// </summary>
    private static readonly int connectionsPerTicket = OssivarTopology.Topology.MaxConnections / 2;

    /// <summary>What a machine's own name often stands for under Linux. No network card has it.</summary>
    private static readonly IPAddress hostNameAddress = new([127, 0, 1, 1]);

    /// <summary>One, or several on the same port, so that each address of this machine has its own.</summary>
    private readonly List<NetManager> hosts = [];

    // Behind one router, two players who ask for different addresses of ours may look alike.
    private readonly Dictionary<NetPeer, (PeerTrelk Peer, TicketHolder Holder)> peers = new(ReferenceEqualityComparer.Instance);
    private readonly Dictionary<string, TicketHolder> holders = [];

    /// <param name="address">"::" is every address of this machine, of both kinds.</param>
    /// <param name="port">0 for any free one.</param>
    /// <param name="ports">How many may be tried, from that one on.</param>
    /// <param name="canShare">
    /// Whether sockets can share a port and still keep others out. Windows shares one with every program that asks, or with none.
    /// </param>
    public ServerSocketTrelk(IPAddress address, int port, int ports = 1, bool? canShare = null)
    {
        var events = new EventBasedNetListener();
        events.ConnectionRequestEvent += HandleRequest;
        events.NetworkReceiveEvent += (from, datagram, _, _) => HandleDatagram(from, datagram);
        events.PeerDisconnectedEvent += (gone, _) => Forget(gone);

        // Another program may have a port at some addresses only: players who come by those would not reach us.
        var taken = OwnNetwork.Ask<int[]>(
            () => [.. IPGlobalProperties.GetIPGlobalProperties().GetActiveUdpListeners().Select(listener => listener.Port)], []);
        var free = Enumerable.Range(port, ports).Except(taken);
        var isForAll = address.Equals(IPAddress.IPv6Any) || address.Equals(IPAddress.Any);
        if (!free.Any(candidate =>
                !isForAll ? Listen(address, candidate, events)
                : canShare ?? !OperatingSystem.IsWindows() ? ListenToAll(address, candidate, events)
                : ListenToEach(address, candidate, events)))
            throw new IOException($"Cannot listen on {address}: of {ports} ports from {port} on, none is free.");
    }

    /// <summary>Somebody has come in, with that ticket.</summary>
    public event Action<IPeer, string>? Connected;

    /// <summary>Says whether a ticket lets its holder in.</summary>
    public required Predicate<string> Admits { get; init; }

    /// <inheritdoc cref="RefereeOrder.MessagesPerSecond"/>
    public int MessagesPerSecond { get; init; } = int.MaxValue;

    public int Port => hosts[0].LocalPort;

    public void Receive()
    {
        foreach (var host in hosts) host.PollEvents();
    }

    /// <summary>Sends what waits, that many seconds after the last time.</summary>
    public void Flush(float seconds)
    {
        foreach (var holder in holders.Values) holder.Refill(seconds);
        foreach (var host in hosts) host.ManualUpdate(seconds * 1000);
    }

    public void Dispose()
    {
        foreach (var host in hosts) host.Stop();
        foreach (var connection in peers.Keys.ToList()) Forget(connection);
    }

    private static IPAddress[] OwnAddresses() => OwnNetwork.Ask<IPAddress[]>(
        () =>
        [
            .. NetworkInterface.GetAllNetworkInterfaces().SelectMany(card => card.GetIPProperties().UnicastAddresses)
                .Select(known => known.Address).Where(known => !IPAddress.IsLoopback(known)),
        ],
        []);

    /// <summary>
    /// A player's router lets an answer in only from the address that was asked, and a socket for all of them answers by whichever the
    /// system prefers. So each has its own; the one for all is there for the loopback, and for addresses that come during the match.
    /// </summary>
    private bool ListenToAll(IPAddress address, int port, EventBasedNetListener events)
    {
        // Sockets that share a port would share it with another match, too: this one begins to share when it has the port to itself.
        using var claim = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
        try
        {
            claim.Bind(new IPEndPoint(IPAddress.Any, port));
        }
        catch (SocketException)
        {
            return false;
        }

        claim.SetSocketOption(SocketOptionLevel.Socket, SocketOptionName.ReuseAddress, true);
        port = ((IPEndPoint)claim.LocalEndPoint!).Port;
        if (!Listen(address, port, events, isShared: true)) return false;

        foreach (var one in OwnAddresses().Where(one => !one.IsIPv6LinkLocal).Append(hostNameAddress)) Listen(one, port, events, isShared: true);
        return true;
    }

    /// <summary>Gives each address its own socket, with none for all of them: where a port cannot be shared.</summary>
    private bool ListenToEach(IPAddress address, int port, EventBasedNetListener events)
    {
        // Every match begins with this address: a match that gets it has the port to itself.
        if (!Listen(IPAddress.IPv6Loopback, port, events)) return false;

        // The transport wants an IPv4 address beside each IPv6 one, and the loopback has plenty.
        var beside = 1;
        port = Port;
        foreach (var own in OwnAddresses()) Listen(own, port, events, beside: new([127, 0, 0, (byte)++beside]));
        if (hosts.Count > 1) return true;

        // Without any other address, the one for all is better than the loopback alone.
        hosts[0].Stop();
        hosts.Clear();
        return Listen(address, port, events);
    }

    /// <param name="beside">The IPv4 address that the transport takes along with an IPv6 one.</param>
    private bool Listen(IPAddress address, int port, EventBasedNetListener events, bool isShared = false, IPAddress? beside = null)
    {
        var ipv6 = address.AddressFamily == AddressFamily.InterNetworkV6;
        var ipv4Address = !ipv6 ? address : beside ?? (address.Equals(IPAddress.IPv6Any) ? IPAddress.Any : IPAddress.Loopback);
        var host = OssivarTopology.Topology.CreateHost(events, ipv6);
        host.ReuseAddress = isShared;
        if (!host.StartInManualMode(ipv4Address, ipv6 ? address : IPAddress.IPv6Loopback, port)) return false;

        hosts.Add(host);
        return true;
    }

    private void HandleRequest(ConnectionRequest request)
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
        peers[connection] = (new(connection) { ReportError = holder.ReportError }, holder);
        Connected?.Invoke(peers[connection].Peer, ticket);
    }

    private TicketHolder Holder(string ticket) =>
        holders.TryGetValue(ticket, out var known) ? known : holders[ticket] = new(MessagesPerSecond);

    private void HandleDatagram(NetPeer from, NetPacketReader datagram)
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
