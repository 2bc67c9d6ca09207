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

/// <summary>What a transport calls on the master, from any thread.</summary>
public interface IMaster
{
    void Connect(IConnection connection);

    void Receive(IConnection connection, string name, string text);

    void Disconnect(IConnection connection);
}
