using Pellomar.Game.Match.Net;
using static Pellomar.Common.CustomOpCodes;

namespace Pellomar.Trials;

/// <summary>
/// A player who only speaks the protocol: he has no field and none of the game's static state, so that one stage can hold many. He takes
/// his seat, says that he is ready, and keeps all that he hears.
/// </summary>
public sealed class JoueurNu : IDisposable
{
    private readonly ClientSocketTrelk socket;

    public JoueurNu(int port, string ticket, int no_joueur, string ip = "127.0.0.1")
    {
        socket = new() { Ticket = ticket, IncomingMessageHandler = message => Entendre(message, no_joueur) };
        socket.Connected += () => socket.SendMessage((short)ClientAction_SendIDJ, no_joueur);
        socket.Connect(ip, port);
    }

    public bool Connecte => socket.IsConnected;
    /// <summary>His attempt has come to nothing, or his connection has ended.</summary>
    public bool Coupe => socket.Status == ConnectionStatus.Disconnected;

    public bool Hote { get; private set; }

    /// <summary>The number of his last play.</summary>
    public int IDAction { get; set; }
    public List<ActionHistorique> Entendu { get; } = [];
    public bool Fini { get; private set; }

    /// <summary>Drops a card on his own floor.</summary>
    /// <param name="tricher">May change what is sent.</param>
    public void Jouer(int place, int posX = 300, Action<ClientAction_ClickStack_Packet>? tricher = null)
    {
        var coup = new ClientAction_ClickStack_Packet
        {
            IdStack = place,
            ChoixJoueur = true,
            Owner = Hote,
            IDAction = ++IDAction,
            Etage = Hote ? Floor.up : Floor.bottom,
            PosX = posX,
        };
        tricher?.Invoke(coup);
        Dire(ClientAction_ClicStack, coup.ToBytes());
    }

    public void Dire(CustomOpCodes opCode, byte[] corps) => Dire(MessageHelper.Create((short)opCode, corps));

    public void Dire(IMessage message) => socket.Peer?.SendMessage(message, DeliveryMethod.AllCostDelivery);

    public void Dispose() => socket.Dispose();

    private void Entendre(IIncommingMessage message, int no_joueur)
    {
        var opCode = (CustomOpCodes)message.OpCode;
        if (opCode == CustomOpCodes.ClientAction_Ping) return;

        var corps = ServerEnvelope.FromBytes(message.AsBytes()).Body;
        if (DatasHelper.Create(opCode) is { } evenement) Entendu.Add(SerializablePacket.FromBytes(corps, evenement));
        Fini |= opCode == GameServerAction_EndGameResults;
        if (opCode != GameServerAction_DataPartie) return;

        var setUp = (JsonMap)Json.Parse(SerializablePacket.FromBytes(corps, new GameServer_DataPartie()).json_string)!;
        Hote = (setUp.GetList("joueur")![0] as JsonMap).GetInt("no_joueur") == no_joueur;
        IDAction = setUp.GetInt(Hote ? "idActionHote" : "idActionInvite");
        socket.SendMessage((short)ClientAction_ValideDataPartie, no_joueur);
    }
}
