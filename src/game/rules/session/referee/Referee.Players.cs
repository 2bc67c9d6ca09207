using Pellomar.Game.Flow;
using Pellomar.Game.Net;
using static Pellomar.Common.CustomOpCodes;

namespace Pellomar.Game.Session;

// Players come, go, and come back.
public sealed partial class Referee
{
    /// <summary>Seconds that must pass between two emotes of a player, and between two answers with the whole state of the match.</summary>
    private const double emoteInterval = 0.5, resyncInterval = 0.5;

    private void Welcome(IPeer peer, string ticket)
    {
        var seat = seats.First(seat => seat.Admits(ticket));
        peer.MessageReceived += message => Handle(seat, peer, message);
    }

    private void Handle(Seat seat, IPeer peer, IIncommingMessage message)
    {
        switch ((CustomOpCodes)message.OpCode)
        {
            case CustomOpCodes.ClientAction_Ping:
                // Outside the envelopes, so that it never waits for one of them: the player's clock is set by it.
                var ping = message.Deserialize(new ClientAction_Ping());
                peer.SendMessage(message.OpCode, new ClientAction_Ping
                {
                    Client_StartTime = ping.Client_StartTime,
                    Server_ResponseTime = Now,
                });
                break;
            case ClientAction_SendIDJ when seat.Peer != peer:
                GiveSeat(seat, peer);
                break;
            case ClientAction_ValideDataPartie:
                seat.IsReady = true;
                seat.NeedsResync = phase == Phase.Playing;
                break;
            case ClientAction_DemandeResync:
                seat.NeedsResync = true;
                break;
            case ClientAction_ClicStack:
                session.PlayCard(seat, message.Deserialize(new ClientAction_ClickStack_Packet()));
                break;
            case ClientAction_ClicPouvoirChampi:
                session.PlayPower(seat, message.Deserialize(new GameServer_StartPouvoir()));
                break;
            case ClientAction_SendEmote:
                RelayEmote(seat, message.Deserialize(new GameServer_AfficheEmote()).IdEmote);
                break;
        }
    }

    /// <summary>
    /// A player who connects is sent everything from the beginning, and skips what is known already. An earlier connection is closed.
    /// </summary>
    private void GiveSeat(Seat seat, IPeer peer)
    {
        if (seat.Peer is null) tell(new RefereeSeated(seat.IsHost));
        seat.Peer?.Disconnect("replaced");
        seat.Peer = peer;
        seat.Send(GameServerAction_DataPartie, new GameServer_DataPartie { json_string = Json.Write(SetUpFor(seat)), json_version = "{}" });
        if (gameEnd > 0) SendStart(seat);
        seat.NeedsResync = phase == Phase.Playing;
        SendEnd(seat);
    }

    /// <summary>The match as that player may know it: with the opponent's deck, but not the order in which its cards come.</summary>
    private JsonMap SetUpFor(Seat seat)
    {
        var ownPlace = seat.IsHost ? 0 : 1;
        return new(matchData)
        {
            ["joueur"] = new JsonList(matchData.GetList("joueur")!.Select((player, i) => i == ownPlace ? player : HideOrder(player))),
            ["profil_ia"] = HideOrder(matchData.GetValue("profil_ia")),
            [seat.IsHost ? "idActionHote" : "idActionInvite"] = seat.LastAction,
        };

        // A bot's place in the list holds a number; its deck is in the profile.
        static object? HideOrder(object? player) =>
            player is JsonMap map ? new JsonMap(map) { ["deck"] = DeckOrder.Hide(map.GetDictionary("deck")) } : player;
    }

    private void RelayEmote(Seat seat, int emote)
    {
        if (!Emotes.Exists(emote) || Now < seat.LastEmote + emoteInterval) return;

        seat.LastEmote = Now;
        session.SendEmote(seat.IsHost, emote);
    }

    private void CatchUp()
    {
        foreach (var seat in seats)
        {
            if (!seat.NeedsResync || Now < seat.LastResync + resyncInterval) continue;

            seat.NeedsResync = false;
            seat.LastResync = Now;
            session.Resync(seat);
        }
    }

    private void SendStart(Seat seat) =>
        seat.Send(GameServerAction_StartGame, EndianBinaryWriter.Collect(to => to.Write(gameEnd)));

    private void SendEnd(Seat seat)
    {
        if (result is null) return;

        seat.Send(session.End!);
        seat.Send(result);
    }

    private void Broadcast(CustomOpCodes opCode, SerializablePacket packet)
    {
        foreach (var seat in seats) seat.Send(opCode, packet);
    }
}
