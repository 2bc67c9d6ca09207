using System.Net;
using Pellomar.Game.Net;
using Pellomar.Server;

namespace Pellomar.Trials;

/// <summary>The bytes of a message of a match, whatever they are.</summary>
public sealed record Frame(byte[] Bytes) : IMessage
{
    public int? AckRequestId => null;
    public int? AckResponseId { get; set; }
    public byte Flags => 0;
    public ResponseStatus Status { get; set; }

    public static byte[] Of(CustomOpCodes opCode, byte[] body) => new Message((short)opCode, body).ToBytes();

    public byte[] ToBytes() => Bytes;
}

/// <summary>Stands between the game and its referees, and sees each message of their matches. It is pumped after each frame.</summary>
public sealed class Middleman : IDisposable
{
    private readonly ServerSocketTrelk door = new(IPAddress.Loopback, port: 0) { Admits = _ => true };
    private int refereePort;

    public Middleman() => door.Connected += Pass;

    public Action<CustomOpCodes, byte[]>? FromGame { get; set; }

    /// <summary>Sees a message of the referee, and may return a frame that goes ahead of it.</summary>
    public Func<CustomOpCodes, byte[], byte[]?>? FromReferee { get; set; }

    /// <summary>Starts the same referees, but has their players connect here.</summary>
    public StartReferee Before(StartReferee start) => (order, heard) => start(order, line =>
    {
        if (line is RefereeReady ready) refereePort = ready.Port;
        heard(line is RefereeReady ? new RefereeReady(door.Port) : line);
    });

    public void Pump()
    {
        door.Receive();
        door.Flush(Time.FrameDelta);
    }

    public void Dispose() => door.Dispose();

    private void Pass(IPeer game, string ticket)
    {
        var referee = new ClientSocketTrelk { Ticket = ticket };
        Queue<IIncommingMessage> waiting = [];
        referee.Connected += Forward;
        referee.Disconnected += () => game.Disconnect("the referee has gone");
        referee.IncomingMessageHandler = message =>
        {
            if (FromReferee?.Invoke((CustomOpCodes)message.OpCode, message.AsBytes()) is { Length: > 0 } ahead) Send(game, ahead);
            Send(game, Frame.Of((CustomOpCodes)message.OpCode, message.AsBytes()));
        };
        game.Disconnected += _ => referee.Dispose();
        game.MessageReceived += message =>
        {
            FromGame?.Invoke((CustomOpCodes)message.OpCode, message.AsBytes());
            waiting.Enqueue(message);
            Forward();
        };
        referee.Connect($"{IPAddress.Loopback}", refereePort);

        void Forward()
        {
            while (referee.IsConnected && waiting.TryDequeue(out var message))
                Send(referee.Peer!, Frame.Of((CustomOpCodes)message.OpCode, message.AsBytes()));
        }

        static void Send(IPeer to, byte[] frame) => to.SendMessage(new Frame(frame), DeliveryMethod.AllCostDelivery);
    }
}
