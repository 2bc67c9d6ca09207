using System.Net;

namespace Pellomar.Server;

/// <summary>The master's end of one connection. Neither call waits, and neither calls back into the master.</summary>
public interface IConnection
{
    /// <summary>The name by which the player has reached this machine.</summary>
    string Host { get; }

    /// <summary>Where the player connects from, by <see cref="PeerAddress"/>.</summary>
    IPAddress Address { get; }

    /// <param name="packet">An event, by <see cref="SocketIOPackets"/>. The same one may go to many.</param>
    void Send(string packet);

    void Close();
}
