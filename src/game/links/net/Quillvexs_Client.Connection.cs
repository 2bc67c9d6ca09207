/*
 * Keeps the line to the game server alive during a match. Join stores the address and ticket, and
 * TryToJoin opens a socket under a watchdog. A timeout or a lost line leads to another attempt
 * after a pause, until one of two counters reaches its limit and Fail clears up and reports. The
 * state is static, so there is one socket at a time, and the old one is released before the next
 * is made.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Net;

// Connecting, connecting again, and giving up.
public sealed partial class Quillvexs_Client
{
    /// <summary>The step at which a launch or a match has failed.</summary>
    public enum Failure
    {
        /// <summary>
        /// The numbers reach the log and the OnFail callback, so reordering the names changes what
        /// listeners receive: GameServer is 3.
        /// </summary>
        Master = 1,
        Search,
        GameServer,
        NotInMatch,
        Training,
    }

    /// <summary>
    /// Counts attempts, the first included. From fresh counters, a silent server fails after 6 + 1
    /// + 6 = 13 seconds.
    /// </summary>
    private const int MaxRetries = 2;
    private const float ConnectToGameServerTimeout = 6, attemptInterval = 1, stableAfter = 5;

    private static ClientSocketTrelk? gameServerSocket;

    /// <summary>Where the match runs; its spawn code is the player's ticket.</summary>
    private static GameServerMatchDetailsPacket? matchDetails;

    /// <summary>How often the watchdog has run out, and how many attempts were made, since the line last held.</summary>
    private static int _nbFail;
    /// <summary>
    /// Unlike the count above, this one survives a brief connection, so a line that connects and
    /// soon drops again still runs out of attempts.
    /// </summary>
    private static int _nbTryReConnect;

    /// <summary>
    /// No session counts as finished, so nothing reconnects without one.
    /// </summary>
    private static bool PartieFinie => eventManager?.IsFinished ?? true;

    /// <summary>For a return from the background: the connection may have gone meanwhile.</summary>
    public static void TryRecoIfNot()
    {
        Log.Write($"[Quillvexs_Client] TryRecoIfNot on:{IsOn} finie:{PartieFinie} {matchDetails?.MachineId}:{matchDetails?.AssignedPort}");
        // A socket that is still connecting does not count as connected: it is dropped for a fresh
        // round of attempts.
        if (PartieFinie || matchDetails is null || gameServerSocket is { IsConnected: true }) return;

        _nbTryReConnect = 0;
        DisconnectedFromGameServer();
    }

    private static void Join(string ip, int port, string ticket)
    {
        matchDetails = new() { MachineId = ip, AssignedPort = port, GamePort = port, SpawnCode = ticket };
        OnPartieTrouve?.Invoke();
        TryToJoin();
    }

    private static void TryToJoin()
    {
        if (matchDetails is null) return;

        Log.Write($"[Quillvexs_Client] ConnectToGameServer {_nbTryReConnect + 1}/{MaxRetries}");
        // Compares the count before raising it: calls that find 0 or 1 go on, one that finds 2
        // fails.
        if (_nbTryReConnect++ >= MaxRetries)
        {
            Log.Write("[Quillvexs_Client] Fail ConnectToGameServer");
            Fail(Failure.GameServer);
            return;
        }

        // A timer left from an earlier line would otherwise clear the counters during this
        // attempt.
        SetTimeout.Remove(ConnectionStable);
        SetTimeout.Add(ConnectToGameServerFail_Timeout, ConnectToGameServerTimeout);
        ReleaseSocket();
        gameServerSocket = new() { Ticket = matchDetails.SpawnCode, IncomingMessageHandler = Receive };
        gameServerSocket.Connected += ConnectedToGameServer;
        gameServerSocket.Disconnected += DisconnectedFromGameServer;
        gameServerSocket.Connect(matchDetails.MachineId, matchDetails.AssignedPort);
    }

    /// <summary>
    /// Also called directly after a lost line, with _nbFail just set to 0; it then becomes 1, below
    /// the limit, and another attempt is scheduled.
    /// </summary>
    private static void ConnectToGameServerFail_Timeout()
    {
        Log.Write($"[Quillvexs_Client] ConnectToGameServerFail_Timeout {_nbFail}/{MaxRetries}");
        ReleaseSocket();
        if (++_nbFail >= MaxRetries) Fail(Failure.GameServer);
        else SetTimeout.Add(TryToJoin, attemptInterval);
    }

    private static void ConnectedToGameServer()
    {
        Log.Write($"[Quillvexs_Client] ConnectedToGameServer {ModelJoueur.IDJoueur}");
        _nbFail = 0;
        SetTimeout.Add(ConnectionStable, stableAfter);
        SetTimeout.Remove(ConnectToGameServerFail_Timeout);
        OnConnectedToGameServer?.Invoke();

        // In a match that runs there is no launch left to time out.
        if (eventManager is not { IsRunning: true }) StartTimeout?.Invoke(ParamsPartie.IsReady ? startTimeout : stepTimeout);
        // The player's id goes out before the ping and before the session is told of the new line.
        gameServerSocket?.SendMessage((short)CustomOpCodes.ClientAction_SendIDJ, ModelJoueur.IDJoueur);
        SendPing();
        eventManager?.OnConnectionRestored();
    }

    private static void ConnectionStable()
    {
        Log.Write("[Quillvexs_Client] ConnectionStable");
        ResetConnection();
    }

    private static void ResetConnection()
    {
        _nbFail = 0;
        _nbTryReConnect = 0;
    }

    /// <summary>
    /// The socket is freed in every case. A finished match stops there, training fails at once, and
    /// any other match tries again.
    /// </summary>
    private static void DisconnectedFromGameServer()
    {
        Log.Write("[Quillvexs_Client] DisconnectedFromGameServer");
        ReleaseSocket();
        if (PartieFinie) return;

        if (type_de_partie == TypeDePartie.entrainement)
        {
            Fail(Failure.Training);
            return;
        }

        // The session takes that for a long silence, until the next message.
        LastMessageReceived = 0;
        // Clears the old watchdog, ping and pending attempt, so that none fires beside the new
        // round.
        StopAttempts();
        _nbFail = 0;
        ConnectToGameServerFail_Timeout();
    }

    private static void ReleaseSocket()
    {
        if (gameServerSocket is not { } socket) return;

        // The field is emptied and the handlers are detached before the socket is closed, so its
        // own Disconnected event cannot start another round.
        gameServerSocket = null;
        RTT = 0;
        socket.Connected -= ConnectedToGameServer;
        socket.Disconnected -= DisconnectedFromGameServer;
        socket.IncomingMessageHandler = null;

        // Also one that is still connecting: it would join the match beside the next.
        socket.Disconnect();
    }

    private static void StopAttempts()
    {
        SetTimeout.Remove(TryToJoin);
        SetTimeout.Remove(ConnectToGameServerFail_Timeout);
        SetTimeout.Remove(ConnectionStable);
        SetTimeout.Remove(SendPing);
    }

    private static void Fail(Failure step)
    {
        Log.Write($"[Quillvexs_Client] Fail {(int)step}");
        LastMessageReceived = 0;
        ResetConnection();
        StopAttempts();
        ReleaseSocket();
        Log.Write($"[Quillvexs_Client] {Describe(step)}");

        // Taken out before it is called, so it hears of one failure only and may set a new
        // callback meanwhile.
        var notify = OnFail;
        OnFail = null;
        // A lost game server cancels the match whether or not anyone listens; other failures reset
        // the game only when nobody does.
        if (step == Failure.GameServer) CancelMatch();
        else if (notify is null)
            ComportementErreurs.ResetGameFromError(RetourServeur.NO_INTERNET, $"Quillvex_Client FAIL step:{(int)step}", -1);
        notify?.Invoke((int)step);
    }

    private static void CancelMatch() => ControllerExternalData.SendAction(
        new PHP_Client_Partie_AnnulerPartie { callback_empty = ComportementErreurs.ShowPopupGameServerError });

    /// <summary>
    /// Wording for the log only; listeners get the number.
    /// </summary>
    private static string Describe(Failure step) => step switch
    {
        Failure.Master => "Fail Connecting to master after 3 retries",
        Failure.Search => "Fail Retriving game to master after 3 retries",
        Failure.GameServer => "Fail Connecting to GameServer after 3 retries",
        Failure.NotInMatch => "Partie pas a moi",
        Failure.Training => "Perte de connection au cours d'un entrainement",
        _ => $"Fail {(int)step}",
    };
}
