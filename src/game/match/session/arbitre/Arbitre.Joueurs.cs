/*
 * Handles the referee's side of each connection. Accueillir finds the seat for a ticket, and
 * Ecouter then sorts that player's messages: cards, powers and emotes go on to the session, while
 * readiness and requests for the whole state only set flags on the seat. Rattraper and Avancer act
 * on those flags later in the frame, after the stage has stepped.
 */
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Net;
using static Pellomar.Common.CustomOpCodes;

namespace Pellomar.Game.Match.Session;

// Players come, go, and come back.
public sealed partial class Arbitre
{
    /// <summary>Seconds: nobody floods the other with faces, or the referee with questions for the whole state.</summary>
    private const double entreDeuxEmotes = 0.5, entreDeuxResyncs = 0.5;

    private void Accueillir(IPeer peer, string ticket)
    {
        // First throws if no seat admits the ticket; the socket's Admits applies the same test
        // beforehand.
        var siege = sieges.First(siege => siege.Admet(ticket));
        peer.MessageReceived += message => Ecouter(siege, peer, message);
    }

    private void Ecouter(Siege siege, IPeer peer, IIncommingMessage message)
    {
        switch ((CustomOpCodes)message.OpCode)
        {
            case CustomOpCodes.ClientAction_Ping:
                // Outside the envelopes, so that it never waits for one of them: the player's clock is set by it.
                var ping = message.Deserialize(new ClientAction_Ping());
                peer.SendMessage(message.OpCode, new ClientAction_Ping
                {
                    Client_StartTime = ping.Client_StartTime,
                    Server_ResponseTime = Maintenant,
                });
                break;
            // A repeated message from the connection already seated matches no case and is
            // ignored.
            case ClientAction_SendIDJ when siege.Peer != peer:
                Asseoir(siege, peer);
                break;
            case ClientAction_ValideDataPartie:
                siege.Pret = true;
                // Before the match, Pret is what the start waits for; during it, the player also
                // needs the current state.
                siege.EnRetard = phase == Phase.Jeu;
                break;
            case ClientAction_DemandeResync:
                siege.EnRetard = true;
                break;
            case ClientAction_ClicStack:
                session.JouerCarte(siege, message.Deserialize(new ClientAction_ClickStack_Packet()));
                break;
            case ClientAction_ClicPouvoirChampi:
                session.JouerPouvoir(siege, message.Deserialize(new GameServer_StartPouvoir()));
                break;
            case ClientAction_SendEmote:
                Grimacer(siege, message.Deserialize(new GameServer_AfficheEmote()).IdEmote);
                break;
        }
    }

    /// <summary>
    /// A player who connects is sent everything from the beginning, and skips what is known already. An earlier connection is closed.
    /// </summary>
    private void Asseoir(Siege siege, IPeer peer)
    {
        if (siege.Peer is null) dire(new RefereeSeated(siege.Hote));
        siege.Peer?.Disconnect("replaced");
        siege.Peer = peer;
        // A copy, so that the shared set-up stays unchanged and each player gets the last action
        // number of their own seat.
        var setUp = new JsonMap(dataPartie) { [siege.Hote ? "idActionHote" : "idActionInvite"] = siege.DerniereAction };
        siege.Envoyer(GameServerAction_DataPartie, new GameServer_DataPartie { json_string = Json.Write(setUp), json_version = "{}" });
        // Still 0 before the match begins; a player seated that early hears of the start from
        // Commencer.
        if (finDuJeu > 0) DireLeDebut(siege);
        siege.EnRetard = phase == Phase.Jeu;
        DireLaFin(siege);
    }

    /// <summary>
    /// After an emote at 100.0, one at 100.4 is dropped and one at 100.5 passes. Dropped emotes do
    /// not prolong the wait.
    /// </summary>
    private void Grimacer(Siege siege, int emote)
    {
        if (!Emotes.Existe(emote) || Maintenant < siege.DerniereEmote + entreDeuxEmotes) return;

        siege.DerniereEmote = Maintenant;
        session.SendEmote(siege.Hote, emote);
    }

    private void Rattraper()
    {
        foreach (var siege in sieges)
        {
            // A request that comes too early keeps its flag and is answered in a later frame;
            // several requests in between get one answer.
            if (!siege.EnRetard || Maintenant < siege.DerniereResync + entreDeuxResyncs) continue;

            siege.EnRetard = false;
            siege.DerniereResync = Maintenant;
            session.Resynchroniser(siege);
        }
    }

    /// <summary>
    /// What is sent is the second in which the match ends, not the one in which it begins.
    /// </summary>
    private void DireLeDebut(Siege siege) =>
        siege.Envoyer(GameServerAction_StartGame, EndianBinaryWriter.Collect(vers => vers.Write(finDuJeu)));

    private void DireLaFin(Siege siege)
    {
        if (resultat is null) return;

        // A result is set only after the fight has ended, so Fin exists here. The end goes out
        // before the rewards.
        siege.Envoyer(session.Fin!);
        siege.Envoyer(resultat);
    }

    private void Diffuser(CustomOpCodes opCode, SerializablePacket paquet)
    {
        // Serialized once, so all seats get the same bytes.
        var corps = paquet.ToBytes();
        foreach (var siege in sieges) siege.Envoyer(opCode, corps);
    }
}
