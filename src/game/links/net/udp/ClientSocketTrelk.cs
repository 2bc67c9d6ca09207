using System.Net;
using System.Net.Sockets;
using LiteNetLib;

namespace Pellomar.Game.Net;

/// <summary>
/// A reliable UDP connection to one server, pumped once a frame. An attempt that comes to nothing only changes its status:
/// <see cref="Disconnected"/> is for a connection that was there.
/// </summary>
public sealed class ClientSocketTrelk(OssivarTopology? topology = null) : BaseClientSocket, IClientSocket, IUpdatable, IDisposable
{
    public const int DefaultTimeoutMillis = 10_000;

    private const int roundTripsKept = 3;

    /// <summary>An address that stays silent for this long lets the name's next one have its turn.</summary>
    private const float secondsPerAddress = 2;

    private readonly OssivarTopology _topology = topology ?? OssivarTopology.Topology;
    private readonly Queue<int> roundTrips = [];
    private int roundTrip;
    private ZuUpdateRunner? runner;
    private Task<IPAddress[]>? addresses;
    private Queue<IPAddress>? untriedAddresses;
    private float nextTurnAt;
    private int refusals;
    private NetManager? host;
    private NetPeer? connection;
    private PeerTrelk? _serverPeer;
    private float _stopConnectingAt;

    public event Action? Connected;
    public event Action? Disconnected;
    public event Action<ConnectionStatus>? StatusChanged;

    /// <summary>Shown to the server when asking to connect.</summary>
    public string Ticket { get; init; } = "";

    /// <summary>Finds the addresses of a name, off the main thread.</summary>
    public Func<string, Task<IPAddress[]>> Resolver { get; init; } = Resolve;
    public string? ConnectionIp { get; private set; }
    public int ConnectionPort { get; private set; }
    public bool IsConnected { get; private set; }
    public bool IsConnecting { get; private set; }

    public ConnectionStatus Status
    {
        get;
        private set
        {
            if (field == value) return;

            field = value;
            StatusChanged?.Invoke(value);
        }
    }

    public IClientSocket Connect(string ip, int port) => Connect(ip, port, DefaultTimeoutMillis);

    public IClientSocket Connect(string ip, int port, int timeoutMillis)
    {
        if (IsConnected || IsConnecting) Disconnect();

        ConnectionIp = ip;
        ConnectionPort = port;
        IsConnecting = true;
        _stopConnectingAt = Time.UnscaledNow + timeoutMillis / 1000f;
        addresses = null;
        untriedAddresses = null;
        refusals = 0;
        runner = ZuUpdateRunner.Instance;
        runner.Add(this);
        return this;
    }

    /// <summary>Closes at once, even what is still connecting.</summary>
    public void Disconnect()
    {
        var wasConnected = IsConnected;
        _serverPeer?.Dispose();
        CloseHost();
        runner?.Remove(this);
        IsConnected = false;
        IsConnecting = false;
        Status = ConnectionStatus.Disconnected;
        if (!wasConnected) return;

        _serverPeer!.SetIsConnected(false);
        _serverPeer.NotifyDisconnectEvent();
        Disconnected?.Invoke();
    }

    public void Dispose() => Disconnect();

    /// <summary>
    /// Milliseconds: the middle one of the last measurements; 0 during the first two seconds. The transport's own average takes a lost
    /// probe for a round trip of a second, which would make a lossy line look slow, and the match be shown later than it need be.
    /// </summary>
    public int GetCurrentRTT() => roundTrip;

    /// <summary>Milliseconds since the server's clock showed that stamp: the low 32 bits of its own milliseconds.</summary>
    public int GetRemoteDelay(int remoteTimestamp) =>
        connection is null ? 0 : (int)(connection.RemoteUtcTime.Ticks / TimeSpan.TicksPerMillisecond) - remoteTimestamp;

    public void Update()
    {
        if (IsConnecting) KeepConnecting();

        host?.PollEvents();
        host?.ManualUpdate(Time.UnscaledDelta * 1000);
    }

    private static Task<IPAddress[]> Resolve(string name) =>
        IPAddress.TryParse(name, out var address) ? Task.FromResult<IPAddress[]>([address]) : Task.Run(() => Dns.GetHostAddressesAsync(name));

    private void KeepConnecting()
    {
        if (Time.UnscaledNow > _stopConnectingAt)
        {
            Disconnect();
            return;
        }

        Status = ConnectionStatus.Connecting;
        untriedAddresses ??= ResolvedAddresses();
        if (connection is not null && untriedAddresses is { Count: > 0 } && Time.UnscaledNow > nextTurnAt)
        {
            untriedAddresses.Enqueue(connection.Address);
            CloseHost();
        }

        if (connection is not null || untriedAddresses is null) return;

        if (untriedAddresses.TryDequeue(out var address)) ConnectTo(address);
        else Disconnect();
    }

    /// <summary>Null while they are not known.</summary>
    private Queue<IPAddress>? ResolvedAddresses()
    {
        addresses ??= Resolver(ConnectionIp!);

        // The older kind of address first: more networks carry it.
        if (addresses.IsCompletedSuccessfully)
            return new(addresses.Result.OrderBy(address => address.AddressFamily != AddressFamily.InterNetwork));

        if (addresses.IsFaulted)
        {
            Log.Error($"[ClientSocketTrelk] {ConnectionIp}: {addresses.Exception.InnerException?.Message}");
            addresses = null;
        }

        return null;
    }

    private void ConnectTo(IPAddress address)
    {
        if (refusals > 0) Log.Error($"retry : {address}");
        nextTurnAt = Time.UnscaledNow + secondsPerAddress;
        host = OpenHost(ipv6: address.AddressFamily == AddressFamily.InterNetworkV6);
        connection = host.IsRunning ? host.Connect(new IPEndPoint(address, ConnectionPort), Ticket) : null;
        if (connection is null) HandleRefusal(DisconnectReason.ConnectionFailed);
    }

    private NetManager OpenHost(bool ipv6)
    {
        var events = new EventBasedNetListener();
        events.PeerConnectedEvent += HandleConnect;
        events.PeerDisconnectedEvent += HandleDisconnect;
        events.NetworkLatencyUpdateEvent += (_, oneWay) => Measure(2 * oneWay);
        events.NetworkReceiveEvent += (from, datagram, _, _) =>
        {
            if (from == connection) _serverPeer?.HandleDataReceived(datagram.GetRemainingBytes(), 0);
        };
        var opened = _topology.CreateHost(events, ipv6);
        opened.StartInManualMode(port: 0);
        return opened;
    }

    private void Measure(int milliseconds)
    {
        roundTrips.Enqueue(milliseconds);
        if (roundTrips.Count > roundTripsKept) roundTrips.Dequeue();

        // A single value is not trusted: a scene may have been loading while it was measured.
        if (roundTrips.Count > 1) roundTrip = roundTrips.Order().ElementAt((roundTrips.Count - 1) / 2);
    }

    private void HandleConnect(NetPeer server)
    {
        if (server != connection) return;

        IsConnecting = false;
        IsConnected = true;
        Status = ConnectionStatus.Connected;
        _serverPeer?.MessageReceived -= HandleMessage;
        Peer = _serverPeer = new(server);
        _serverPeer.MessageReceived += HandleMessage;
        Connected?.Invoke();
    }

    private void HandleDisconnect(NetPeer server, DisconnectInfo info)
    {
        if (server != connection) return;

        if (IsConnecting)
        {
            HandleRefusal(info.Reason);
            return;
        }

        Log.Write("Disconnect event!");
        Disconnect();
    }

    private void HandleRefusal(DisconnectReason reason)
    {
        Log.Error($"... fail : {reason} -> {refusals++}/{addresses!.Result.Length}");
        CloseHost();
    }

    private void CloseHost()
    {
        var closing = host;
        host = null;
        connection = null;
        closing?.Stop();
    }
}
