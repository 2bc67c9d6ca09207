using Pellomar.Game.Net;
using static Pellomar.Common.CustomOpCodes;

namespace Pellomar.Trials;

/// <summary>
/// A player who only speaks the protocol, without a field and the game's static state: one stage can hold many. It takes its seat, says
/// that it is ready, and keeps all that it receives.
/// </summary>
public sealed class ProtocolClient : IDisposable
{
    private readonly ClientSocketTrelk socket;

    public ProtocolClient(int port, string ticket, int playerId, string ip = "127.0.0.1")
    {
        socket = new() { Ticket = ticket, IncomingMessageHandler = message => Receive(message, playerId) };
        socket.Connected += () => socket.SendMessage((short)ClientAction_SendIDJ, playerId);
        socket.Connect(ip, port);
    }

    public bool IsConnected => socket.IsConnected;
    /// <summary>The attempt to connect has failed, or the connection has ended.</summary>
    public bool IsDisconnected => socket.Status == ConnectionStatus.Disconnected;

    /// <summary>The match as this player was told of it.</summary>
    public JsonMap SetUp { get; private set; } = [];

    public bool IsHost { get; private set; }

    /// <summary>The number of the last play.</summary>
    public int IDAction { get; set; }
    public List<ActionHistorique> Received { get; } = [];
    public bool IsOver { get; private set; }

    /// <summary>Drops a card on the player's own floor.</summary>
    /// <param name="tamper">May change what is sent.</param>
    public void Play(int place, int posX = 300, Action<ClientAction_ClickStack_Packet>? tamper = null)
    {
        var play = new ClientAction_ClickStack_Packet
        {
            IdStack = place,
            ChoixJoueur = true,
            Owner = IsHost,
            IDAction = ++IDAction,
            Etage = IsHost ? Floor.up : Floor.bottom,
            PosX = posX,
        };
        tamper?.Invoke(play);
        Send(ClientAction_ClicStack, play.ToBytes());
    }

    public void Send(CustomOpCodes opCode, byte[] body) => Send(MessageHelper.Create((short)opCode, body));

    public void Send(IMessage message) => socket.Peer?.SendMessage(message, DeliveryMethod.AllCostDelivery);

    public void Dispose() => socket.Dispose();

    private void Receive(IIncommingMessage message, int playerId)
    {
        var opCode = (CustomOpCodes)message.OpCode;
        if (opCode == CustomOpCodes.ClientAction_Ping) return;

        var body = ServerEnvelope.FromBytes(message.AsBytes()).Body;
        if (DatasHelper.Create(opCode) is { } packet) Received.Add(SerializablePacket.FromBytes(body, packet));
        IsOver |= opCode == GameServerAction_EndGameResults;
        if (opCode != GameServerAction_DataPartie) return;

        SetUp = (JsonMap)Json.Parse(SerializablePacket.FromBytes(body, new GameServer_DataPartie()).json_string)!;
        IsHost = (SetUp.GetList("joueur")![0] as JsonMap).GetInt("no_joueur") == playerId;
        IDAction = SetUp.GetInt(IsHost ? "idActionHote" : "idActionInvite");
        socket.SendMessage((short)ClientAction_ValideDataPartie, playerId);
    }
}
