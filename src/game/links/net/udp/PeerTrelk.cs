using LiteNetLib;

namespace Pellomar.Game.Net;

/// <summary>A peer at the other end of a reliable UDP connection.</summary>
public sealed class PeerTrelk : BasePeer
{
    // Left alone, the transport waits two round trips before it sends again: on a poor line, half of a match would then come too late.
    private const float resendAfterRoundTrips = 0.3f;

    private readonly NetPeer connection;
    private bool _isConnected = true;

    internal PeerTrelk(NetPeer connection)
    {
        this.connection = connection;
        connection.ResendRttMultiplier = resendAfterRoundTrips;
    }

    public override bool IsConnected => _isConnected;

    public void SetIsConnected(bool isConnected) => _isConnected = isConnected;

    public override void SendMessage(IMessage message, DeliveryMethod method)
    {
        if (IsConnected) connection.Send(message.ToBytes(), OssivarTopology.Channel(method), LiteNetLib.DeliveryMethod.ReliableOrdered);
    }

    public override void Disconnect(string reason) => connection.Disconnect();

    public override void Dispose()
    {
        Disconnect("dispose");
        base.Dispose();
    }
}
