/*
 * Takes each message from the game server through Receive, which measures the line, answers pings
 * itself and opens the envelope around everything else. Dispatch then hands the content to the
 * session's event manager or to the launcher's callbacks, and ReadMatch loads the set-up. Envelope
 * numbers are shared through ActionValides, which Start empties for each session.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Util;
using static Pellomar.Common.CustomOpCodes;

namespace Pellomar.Game.Net;

// What comes from the game server.
public sealed partial class Quillvexs_Client
{
    /// <summary>The numbers of the envelopes that have come since the client was started.</summary>
    private static readonly HashSet<int> ActionValides = [];

    private static void Receive(IIncommingMessage message)
    {
        var opCode = (CustomOpCodes)message.OpCode;
        // A greeting or an error does not count as news, so neither moves this time.
        if (opCode is not (GameServer_ClientConnected or GameServerAction_Error)) LastMessageReceived = ModelPrincipal.GetTimeStampSec();
        Measure(gameServerSocket?.GetCurrentRTT() ?? 0);
        // A ping's answer has no envelope, so it must leave here before one is parsed.
        if (opCode == CustomOpCodes.ClientAction_Ping)
        {
            OnPingReply(message);
            return;
        }

        var envelope = ServerEnvelope.FromBytes(message.AsBytes());
        // Confirmed before the check for repetition, so a repeated envelope is confirmed again
        // though it is not dispatched.
        if (envelope.mustvalidate) SendMessage(MessageHelper.Create((short)ClientAction_ValideAction, envelope.id_action));
        // The number is kept before dispatching: if Dispatch throws, the same envelope sent again
        // is skipped.
        if (ActionValides.Add(envelope.id_action)) Dispatch(new(message.OpCode, envelope.Body, message.Peer), envelope.id_action);
    }

    private static void Dispatch(IncommingMessage message, int idAction)
    {
        switch ((CustomOpCodes)message.OpCode)
        {
            case GameServer_ClientConnected or SyncableObjects_Update:
                break;
            case CustomOpCodes.GameServer_DeadIAs:
                eventManager?.HandleDeadIAs(message);
                break;
            case GameServerAction_DataPartie:
                // Once a match's set-up is ready, a further one is ignored.
                if (!ParamsPartie.IsReady) ReadMatch(message.Deserialize(new GameServer_DataPartie()));
                break;
            case GameServerAction_StartGame:
                OnGameStarted?.Invoke(message.AsInt());
                break;
            case GameServerAction_EndGame:
                var end = message.Deserialize(new GameServer_FinPartie());
                // The stars are set first, so they are in place when the end is handled.
                eventManager?.SetFinalStars(end.EtoileJ1, end.EtoileJ2);
                eventManager?.FinPartieClient(end.Etat);
                break;
            case GameServerAction_EndGameResults:
                eventManager?.RecompenseReady(message);
                OnGameEnded?.Invoke();
                break;
            case GameServerAction_Error:
                throw new MyException($"[GameServerError] {message.AsString()}");
            default:
                eventManager?.OnEventReceived_Client(message, idAction);
                break;
        }
    }

    private static void ReadMatch(GameServer_DataPartie match)
    {
        ParamsJeu.FromDictionary(Json.Parse(match.json_version) as JsonMap, FromServer: true);
        ParamsPartie.FromDictionary(Json.Parse(match.json_string) as JsonMap);
        if (ParamsPartie.HasMe) OnDataPartieReceived?.Invoke();
        else Fail(Failure.NotInMatch);
    }
}
