using System.Security.Cryptography;
using Pellomar.Game.Net;

namespace Pellomar.Game.Session;

/// <summary>A person's place in a match. It stays theirs until the end, connected or not.</summary>
internal sealed class Seat(bool isHost, string ticket)
{
    /// <summary>Players tell plays apart by their numbers alone: each seat has a range of its own, and the bot those below.</summary>
    private const int actionsPerSeat = 100_000;

    private readonly int beforeFirstAction = (isHost ? 1 : 2) * actionsPerSeat;
    private readonly Dictionary<int, ActionHistorique> replies = [];
    private int envelopeCount;

    public bool IsHost => isHost;
    public RefereedHand Hand { get; } = new(isHost);

    /// <summary>The player's connection, once they have said who they are.</summary>
    public IPeer? Peer { get; set; }
    public bool IsConnected => Peer is { IsConnected: true };

    /// <summary>The player's match scene is up.</summary>
    public bool IsReady { get; set; }

    /// <summary>The player is to be sent the whole state of the match.</summary>
    public bool NeedsResync { get; set; }

    /// <summary>In unix seconds: when the player was last sent everything, and when they last sent an emote.</summary>
    public double LastResync { get; set; }
    public double LastEmote { get; set; }

    /// <summary>The number from which the player's plays go on, even after a new connection.</summary>
    public int LastAction => replies.Keys.Append(beforeFirstAction).Max();

    public bool Admits(string presented) => CryptographicOperations.FixedTimeEquals(presented.ToBytes(), ticket.ToBytes());

    public bool Owns(int action) => action > beforeFirstAction && action < beforeFirstAction + actionsPerSeat;

    public ActionHistorique? FindReply(int action) => replies.GetValueOrDefault(action);

    public void Remember(int action, ActionHistorique reply)
    {
        if (Owns(action)) replies[action] = reply;
    }

    public void Send(ActionHistorique matchEvent) => Send(matchEvent.OpCode, matchEvent);

    public void Send(CustomOpCodes opCode, SerializablePacket packet) => Send(opCode, HideOpponentCards(packet).ToBytes());

    /// <summary>
    /// All on one channel, so in order. None asks to be acknowledged: a connection loses nothing, and a player who loses the connection is
    /// sent everything again.
    /// </summary>
    public void Send(CustomOpCodes opCode, byte[] body)
    {
        if (!IsConnected) return;

        var envelope = new ServerEnvelope(mustvalidate: false, ++envelopeCount, body);
        Peer!.SendMessage(MessageHelper.Create((short)opCode, envelope.ToBytes()), DeliveryMethod.AllCostDelivery);
    }

    /// <summary>Only replays show the opponent's cards. A changed game would read them during the match, if they were sent.</summary>
    private SerializablePacket HideOpponentCards(SerializablePacket packet)
    {
        switch (packet)
        {
            case GameServer_InstancierFruit { SyncStack: not null } order when order.Owner != isHost:
                // An empty list, since the game reads the opponent's discounts only beside one.
                order = SerializablePacket.FromBytes(order.ToBytes(), new GameServer_InstancierFruit());
                order.SyncStack = [];
                return order;
            case GameServer_MajDeck hands:
                hands = SerializablePacket.FromBytes(hands.ToBytes(), new GameServer_MajDeck());
                (isHost ? hands.SyncStackAdv : hands.SyncStackHote).Clear();
                return hands;
            default:
                return packet;
        }
    }
}
