namespace Pellomar.Game.Net;

public enum ConnectionStatus
{
    None,
    Connecting,
    Connected,
    Disconnected,
}

public interface IPacketHandler
{
    void Handle(IIncommingMessage message);
}

public interface IClientSocket : IMsgDispatcher
{
    event Action? Connected;
    event Action? Disconnected;

    bool IsConnected { get; }
    bool IsConnecting { get; }

    IClientSocket Connect(string ip, int port);
    IClientSocket Connect(string ip, int port, int timeoutMillis);
    void Disconnect();
}

/// <summary>What any connection to a server does with messages: it sends them through its peer, and hands on those that come.</summary>
public abstract class BaseClientSocket : IMsgDispatcher
{
    /// <summary>By opcode. The game has none: it reads every message in <see cref="IncomingMessageHandler"/>.</summary>
    private readonly Dictionary<short, IPacketHandler> _handlers = [];

    /// <summary>The server, once it has answered; it stays after a disconnection.</summary>
    public IPeer? Peer { get; protected set; }

    /// <summary>Gets every message, before the handler of its opcode.</summary>
    public Action<IIncommingMessage>? IncomingMessageHandler { get; set; }

    public void SendMessage(short opCode, ISerializablePacket packet) => SendMessage(opCode, packet, DeliveryMethod.Reliable);

    public void SendMessage(short opCode, int value) => SendMessage(opCode, value, DeliveryMethod.Reliable);

    public void SendMessage(short opCode, ISerializablePacket packet, DeliveryMethod method) =>
        Peer?.SendMessage(MessageHelper.Create(opCode, packet), method);

    public void SendMessage(short opCode, int value, DeliveryMethod method) => Peer?.SendMessage(MessageHelper.Create(opCode, value), method);

    protected void HandleMessage(IIncommingMessage message)
    {
        try
        {
            IncomingMessageHandler?.Invoke(message);
            if (_handlers.TryGetValue(message.OpCode, out var handler))
            {
                handler.Handle(message);
                return;
            }

            if (message.IsExpectingResponse) Log.Error($"Connection is missing a handler. OpCode: {message.OpCode}");
        }
        // One message that fails must not end the connection.
        catch (Exception error)
        {
            Log.Error($"Failed to handle a message. OpCode: {message.OpCode}\n{error}");
        }

        if (message.IsExpectingResponse) message.Respond(ResponseStatus.Error);
    }
}
