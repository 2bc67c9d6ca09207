/*
 * Opens the line to a match's game server, watches over it and ends in Fail when it cannot be
 * held. Rejoindre stores the match details, and Essayer opens a socket and starts a watchdog.
 * ConnectedToGameServer stops the watchdog, while a timeout or a lost line frees the socket and
 * plans the next attempt. The socket, the details, two counters and the named timers are shared by
 * all these steps, so a step that starts anew must first clear the timers of the one before.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Match.Net;

// Connecting, connecting again, and giving up.
public sealed partial class Quillvexs_Client
{
    /// <summary>The step at which a launch or a match has failed.</summary>
    public enum Echec
    {
        /// <summary>
        /// The numbers go to OnFail and into the log, so a step inserted in between would shift
        /// those after it.
        /// </summary>
        Master = 1,
        Recherche,
        GameServer,
        PasAMoi,
        Entrainement,
    }

    /// <summary>
    /// Bounds both counters. If nothing answers, two attempts of 6 seconds with 1 second between
    /// them end in Fail after about 13 seconds.
    /// </summary>
    private const int MaxRetries = 2;
    private const float ConnectToGameServerTimeout = 6, entreDeuxEssais = 1, stableApres = 5;

    private static ClientSocketTrelk? gameServerSocket;

    /// <summary>Where the match runs; its spawn code is the player's ticket.</summary>
    private static GameServerMatchDetailsPacket? matchDetails;

    /// <summary>How often the watchdog has run out, and how many attempts were made, since the line last held.</summary>
    private static int _nbFail;
    private static int _nbTryReConnect;

    /// <summary>
    /// Without an event manager there is no match to save, which counts as finished.
    /// </summary>
    private static bool PartieFinie => eventManager?.IsFinie ?? true;

    /// <summary>For a return from the background: the connection may have gone meanwhile.</summary>
    public static void TryRecoIfNot()
    {
        Log.Write($"[Quillvexs_Client] TryRecoIfNot on:{IsOn} finie:{PartieFinie} {matchDetails?.MachineId}:{matchDetails?.AssignedPort}");
        if (PartieFinie || matchDetails is null || gameServerSocket is { IsConnected: true }) return;

        // Gives the return its full number of attempts, whatever was used up before.
        _nbTryReConnect = 0;
        DisconnectedFromGameServer();
    }

    private static void Rejoindre(string ip, int port, string ticket)
    {
        matchDetails = new() { MachineId = ip, AssignedPort = port, GamePort = port, SpawnCode = ticket };
        OnPartieTrouve?.Invoke();
        Essayer();
    }

    private static void Essayer()
    {
        if (matchDetails is null) return;

        Log.Write($"[Quillvexs_Client] ConnectToGameServer {_nbTryReConnect + 1}/{MaxRetries}");
        // Attempts 1 and 2 pass and the third fails. This catches a line that connects and soon
        // drops again, which _nbFail does not, as each connection sets that to 0.
        if (_nbTryReConnect++ >= MaxRetries)
        {
            Log.Write("[Quillvexs_Client] Fail ConnectToGameServer");
            Fail(Echec.GameServer);
            return;
        }

        // Left running, it would clear the counters in the middle of the new attempt.
        SetTimeout.Remove(ConnectionStable);
        SetTimeout.Add(ConnectToGameServerFail_Timeout, ConnectToGameServerTimeout);
        LibererLeSocket();
        gameServerSocket = new() { Ticket = matchDetails.SpawnCode, IncomingMessageHandler = Recevoir };
        // The handlers are attached before Connect, so that no event can come too early for them.
        gameServerSocket.Connected += ConnectedToGameServer;
        gameServerSocket.Disconnected += DisconnectedFromGameServer;
        gameServerSocket.Connect(matchDetails.MachineId, matchDetails.AssignedPort);
    }

    /// <summary>
    /// Run by the watchdog, but also called directly by DisconnectedFromGameServer to plan the next
    /// attempt.
    /// </summary>
    private static void ConnectToGameServerFail_Timeout()
    {
        Log.Write($"[Quillvexs_Client] ConnectToGameServerFail_Timeout {_nbFail}/{MaxRetries}");
        LibererLeSocket();
        if (++_nbFail >= MaxRetries) Fail(Echec.GameServer);
        else SetTimeout.Add(Essayer, entreDeuxEssais);
    }

    private static void ConnectedToGameServer()
    {
        Log.Write($"[Quillvexs_Client] ConnectedToGameServer {ModelJoueur.IDJoueur}");
        // Only the timeouts are forgiven at once; the attempts are forgiven by ConnectionStable,
        // after the line has held for 5 seconds.
        _nbFail = 0;
        SetTimeout.Add(ConnectionStable, stableApres);
        SetTimeout.Remove(ConnectToGameServerFail_Timeout);
        OnConnectedToGameServer?.Invoke();

        // In a match that runs there is no launch left to time out.
        if (eventManager is not { IsEnCours: true }) StartTimeout?.Invoke(delaiEtape);
        gameServerSocket?.SendMessage((short)CustomOpCodes.ClientAction_SendIDJ, ModelJoueur.IDJoueur);
        SendPing();
        eventManager?.LigneRetablie();
    }

    private static void ConnectionStable()
    {
        Log.Write("[Quillvexs_Client] ConnectionStable");
        ConnectionRemiseAZero();
    }

    private static void ConnectionRemiseAZero()
    {
        _nbFail = 0;
        _nbTryReConnect = 0;
    }

    private static void DisconnectedFromGameServer()
    {
        Log.Write("[Quillvexs_Client] DisconnectedFromGameServer");
        LibererLeSocket();
        // No new attempt is planned here then, but a watchdog that Essayer has started keeps
        // running and takes the next step.
        if (PartieFinie) return;

        if (type_de_partie == TypeDePartie.entrainement)
        {
            Fail(Echec.Entrainement);
            return;
        }

        // The session takes that for a long silence, until the next message.
        LastMessageReceived = 0;
        // A pending attempt or watchdog would otherwise run beside the chain that starts below.
        ArreterLesEssais();
        // The call that follows raises this to 1, below the limit, so Essayer runs a second later.
        _nbFail = 0;
        ConnectToGameServerFail_Timeout();
    }

    private static void LibererLeSocket()
    {
        if (gameServerSocket is not { } socket) return;

        // Cleared and unhooked before Disconnect, so that closing on purpose is not taken for a
        // lost line and does not start new attempts.
        gameServerSocket = null;
        RTT = 0;
        socket.Connected -= ConnectedToGameServer;
        socket.Disconnected -= DisconnectedFromGameServer;
        socket.IncomingMessageHandler = null;

        // Also one that is still connecting: it would come in as a ghost beside the next.
        socket.Disconnect();
    }

    private static void ArreterLesEssais()
    {
        SetTimeout.Remove(Essayer);
        SetTimeout.Remove(ConnectToGameServerFail_Timeout);
        SetTimeout.Remove(ConnectionStable);
        SetTimeout.Remove(SendPing);
    }

    private static void Fail(Echec step)
    {
        Log.Write($"[Quillvexs_Client] Fail {(int)step}");
        LastMessageReceived = 0;
        ConnectionRemiseAZero();
        ArreterLesEssais();
        LibererLeSocket();
        Log.Write($"[Quillvexs_Client] {Cause(step)}");

        // Taken out before the call, so each handler hears of one failure only and may set a new
        // one.
        var prevenir = OnFail;
        OnFail = null;
        // A lost game server cancels the match whether or not anyone listens; the other steps
        // reset the game only when nobody does.
        if (step == Echec.GameServer) AnnulerLaPartie();
        else if (prevenir is null)
            ComportementErreurs.ResetGameFromError(RetourServeur.NO_INTERNET, $"Quillvex_Client FAIL step:{(int)step}", -1);
        prevenir?.Invoke((int)step);
    }

    private static void AnnulerLaPartie() => ControllerExternalData.SendAction(
        new PHP_Client_Partie_AnnulerPartie { callback_empty = ComportementErreurs.ShowPopupGameServerError });

    private static string Cause(Echec step) => step switch
    {
        Echec.Master => "Fail Connecting to master after 3 retries",
        Echec.Recherche => "Fail Retriving game to master after 3 retries",
        Echec.GameServer => "Fail Connecting to GameServer after 3 retries",
        Echec.PasAMoi => "Partie pas a moi",
        Echec.Entrainement => "Perte de connection au cours d'un entrainement",
        _ => $"Fail {(int)step}",
    };
}
