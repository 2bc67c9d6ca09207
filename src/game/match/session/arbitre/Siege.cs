using System.Security.Cryptography;
using Pellomar.Game.Match.Net;

namespace Pellomar.Game.Match.Session;

/// <summary>A person's place in a match. It stays his until the end, whether he is connected or not.</summary>
internal sealed class Siege(bool hote, string ticket)
{
    /// <summary>Players tell plays apart by their numbers alone: each seat has a range of its own, and the bot those below.</summary>
    private const int actionsParSiege = 100_000;

    private readonly int avantSaPremiere = (hote ? 1 : 2) * actionsParSiege;
    private readonly Dictionary<int, ActionHistorique> reponses = [];
    private int enveloppes;

    public bool Hote => hote;
    public MainArbitree Main { get; } = new(hote);

    /// <summary>His connection, from the moment when he has said who he is.</summary>
    public IPeer? Peer { get; set; }
    public bool Connecte => Peer is { IsConnected: true };

    /// <summary>His match scene is up.</summary>
    public bool Pret { get; set; }

    /// <summary>He is to be told the whole state of the match.</summary>
    public bool EnRetard { get; set; }

    /// <summary>In unix seconds: when he was last told all, and when he last made a face.</summary>
    public double DerniereResync { get; set; }
    public double DerniereEmote { get; set; }

    /// <summary>The number from which his plays go on, even when he comes back.</summary>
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
    /// All on one channel, so in order; none asks to be acknowledged, since a connection loses nothing, and whoever loses his
    /// connection is told all again.
    /// </summary>
    public void Envoyer(CustomOpCodes opCode, byte[] corps)
    {
        if (!Connecte) return;

        var enveloppe = new ServerEnvelope(mustvalidate: false, ++enveloppes, corps);
        Peer!.SendMessage(MessageHelper.Create((short)opCode, enveloppe.ToBytes()), DeliveryMethod.AllCostDelivery);
    }
}
