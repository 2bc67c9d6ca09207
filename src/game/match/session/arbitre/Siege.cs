using System.Security.Cryptography;
using Pellomar.Game.Match.Net;

namespace Pellomar.Game.Match.Session;

/// <summary>A person's place in a match. It stays theirs until the end, connected or not.</summary>
internal sealed class Siege(bool hote, string ticket)
{
    /// <summary>Players tell plays apart by their numbers alone: each seat has a range of its own, and the bot those below.</summary>
    private const int actionsParSiege = 100_000;

    private readonly int avantSaPremiere = (hote ? 1 : 2) * actionsParSiege;
    private readonly Dictionary<int, ActionHistorique> reponses = [];
    private int enveloppes;

    public bool Hote => hote;
    public MainArbitree Main { get; } = new(hote);

    /// <summary>The player's connection, once they have said who they are.</summary>
    public IPeer? Peer { get; set; }
    public bool Connecte => Peer is { IsConnected: true };

    /// <summary>The player's match scene is up.</summary>
    public bool Pret { get; set; }

    /// <summary>The player is to be sent the whole state of the match.</summary>
    public bool EnRetard { get; set; }

    /// <summary>In unix seconds: when the player was last sent everything, and when they last sent an emote.</summary>
    public double DerniereResync { get; set; }
    public double DerniereEmote { get; set; }

    /// <summary>The number from which the player's plays go on, even after a new connection.</summary>
    public int DerniereAction => reponses.Keys.Append(avantSaPremiere).Max();

    public bool Admet(string presente) => CryptographicOperations.FixedTimeEquals(presente.ToBytes(), ticket.ToBytes());

    public bool Possede(int action) => action > avantSaPremiere && action < avantSaPremiere + actionsParSiege;

    public ActionHistorique? Reponse(int action) => reponses.GetValueOrDefault(action);

    public void Retenir(int action, ActionHistorique reponse)
    {
        if (Possede(action)) reponses[action] = reponse;
    }

    public void Envoyer(ActionHistorique evenement) => Envoyer(evenement.OpCode, evenement);

    public void Envoyer(CustomOpCodes opCode, SerializablePacket paquet) => Envoyer(opCode, paquet.ToBytes());

    /// <summary>
    /// All on one channel, so in order. None asks to be acknowledged: a connection loses nothing, and a player who loses the connection is
    /// sent everything again.
    /// </summary>
    public void Envoyer(CustomOpCodes opCode, byte[] corps)
    {
        if (!Connecte) return;

        var enveloppe = new ServerEnvelope(mustvalidate: false, ++enveloppes, corps);
        Peer!.SendMessage(MessageHelper.Create((short)opCode, enveloppe.ToBytes()), DeliveryMethod.AllCostDelivery);
    }
}
