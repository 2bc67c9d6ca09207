/*
 * Takes each message from the game server socket to the part of the match that handles it.
 * Recevoir notes the time and the delay, answers pings, and opens the envelope around everything
 * else; Distribuer then acts on its content by op code. Envelopes are remembered by their id, so
 * one that is sent again is not played twice.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Util;
using static Pellomar.Common.CustomOpCodes;

namespace Pellomar.Game.Match.Net;

// What comes from the game server.
public sealed partial class Quillvexs_Client
{
    /// <summary>The envelopes that have come since the start.</summary>
    private static readonly HashSet<int> ActionValides = [];

    private static void Recevoir(IIncommingMessage message)
    {
        var opCode = (CustomOpCodes)message.OpCode;
        // These two do not count as a sign of life.
        if (opCode is not (GameServer_ClientConnected or GameServerAction_Error)) LastMessageReceived = ModelPrincipal.GetTimeStampSec();
        Mesurer(gameServerSocket?.GetCurrentRTT() ?? 0);
        // Pings carry no envelope that is read here, so they must leave before FromBytes.
        if (opCode == CustomOpCodes.ClientAction_Ping)
        {
            RetourPing(message);
            return;
        }

        var enveloppe = ServerEnvelope.FromBytes(message.AsBytes());
        // Confirmed before the check for repeats: if envelope 12 comes twice, it is confirmed both
        // times but handed on once.
        if (enveloppe.mustvalidate) SendMessage(MessageHelper.Create((short)ClientAction_ValideAction, enveloppe.id_action));
        if (ActionValides.Add(enveloppe.id_action)) Distribuer(new(message.OpCode, enveloppe.Body, message.Peer), enveloppe.id_action);
    }

    private static void Distribuer(IncommingMessage message, int idAction)
    {
        switch ((CustomOpCodes)message.OpCode)
        {
            case GameServer_ClientConnected or SyncableObjects_Update:
                break;
            case CustomOpCodes.GameServer_DeadIAs:
                eventManager?.HandleDeadIAs(message);
                break;
            case GameServerAction_DataPartie:
                // Once the match data is there, a further copy is ignored, and so does not raise
                // OnDataPartieReceived again.
                if (!ParamsPartie.IsReady) LireLaPartie(message.Deserialize(new GameServer_DataPartie()));
                break;
            case GameServerAction_StartGame:
                OnGameStarted?.Invoke(message.AsInt());
                break;
            case GameServerAction_EndGame:
                var fin = message.Deserialize(new GameServer_FinPartie());
                // The final stars are set before the end of the match is announced.
                eventManager?.EtoilesFinales(fin.EtoileJ1, fin.EtoileJ2);
                eventManager?.FinPartieClient(fin.Etat);
                break;
            case GameServerAction_EndGameResults:
                eventManager?.RecompenseReady(message);
                OnGameEnded?.Invoke();
                break;
            case GameServerAction_Error:
                throw new MyException($"[GameServerError] {message.AsString()}");
            default:
                // All other codes belong to the running match, which also gets the envelope's id.
                eventManager?.OnEventReceived_Client(message, idAction);
                break;
        }
    }

    private static void LireLaPartie(GameServer_DataPartie partie)
    {
        ParamsJeu.FromDictionary(Json.Parse(partie.json_version) as JsonMap, FromServer: true);
        ParamsPartie.FromDictionary(Json.Parse(partie.json_string) as JsonMap);
        // HasMe can only be asked after the match data has been read; a match without this player
        // ends the connection through Fail.
        if (ParamsPartie.HasMe) OnDataPartieReceived?.Invoke();
        else Fail(Echec.PasAMoi);
    }
}
