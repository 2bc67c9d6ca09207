using LiteNetLib;

namespace Pellomar.Game.Net;

/// <summary>How both ends of a match set up the transport. Three channels, each of them reliable and in order.</summary>
/// <param name="MaxFragments">The most pieces, of a kilobyte each, that one message may have. The longest message, a match's set-up, has up
/// to 64.</param>
public sealed record OssivarTopology(int DisconnectTimeout = 4000, int MaxConnections = 8, ushort MaxFragments = 100)
{
    public const byte ReliableSequencedChannel = 0, ReliableFragmentedChannel = 1, AllCostDeliveryChannel = 2;

    /// <summary>Milliseconds between two attempts to connect while the server does not answer.</summary>
    private const int attemptInterval = 250;

    /// <summary>
    /// The most datagrams that are read in one frame: as many as the system's buffer holds, or a stranger's would keep the players' own
    /// waiting; and no more, or the frame would take too long.
    /// </summary>
    private const int maxPerFrame = 4000;

    /// <summary>The transport would print a line for each packet that it throws away, however many somebody sends.</summary>
    static OssivarTopology() => NetDebug.Logger = new NullLogger();

    public static OssivarTopology Topology { get; } = new();

    public static byte Channel(DeliveryMethod method) => method switch
    {
        DeliveryMethod.AllCostDelivery => AllCostDeliveryChannel,
        DeliveryMethod.ReliableFragmented => ReliableFragmentedChannel,
        _ => ReliableSequencedChannel,
    };

    /// <summary>To be started in manual mode: it has no thread, and goes by the clock of the stage that pumps it.</summary>
    internal NetManager CreateHost(EventBasedNetListener events, bool ipv6) => new(events)
    {
        ChannelsCount = AllCostDeliveryChannel + 1,
        DisconnectTimeout = DisconnectTimeout,
        ReconnectDelay = attemptInterval,
        MaxConnectAttempts = ClientSocketTrelk.DefaultTimeoutMillis / attemptInterval,
        MaxFragmentsCount = MaxFragments,
        MaxPacketPerManualReceive = maxPerFrame,
        IPv6Enabled = ipv6,
        AutoRecycle = true,
    };

    private sealed class NullLogger : INetLogger
    {
        public void WriteNet(NetLogLevel level, string str, params object[] args) { }
    }
}
