using Pellomar.Game.Params;
using Pellomar.Game.Util;

namespace Pellomar.Game.Net;

/// <summary>
/// The player's end of an online match: it asks the master for one, connects to its game server, and hands all that comes from there to
/// the session. There is one for the whole program; its component only gives it frames, and ends its connection with the stage.
/// </summary>
public sealed partial class Quillvexs_Client : Component
{
    /// <summary>Seconds that the launcher is to allow for a search, and for each step after it.</summary>
    private const int searchTimeout = 20, stepTimeout = 5;

    /// <summary>Seconds for a match that has been set up to start: its referee may still be waiting for the other player.</summary>
    private const int startTimeout = 10;

    /// <summary>Seconds for the two attempts to connect, which end by themselves.</summary>
    private const int connectionTimeout = 15;

    /// <summary>The client has been started for a match.</summary>
    public static bool IsOn { get; set; }

    /// <summary>Set by whoever launches a match.</summary>
    public static TypeDePartie type_de_partie { get => ParamsPartie.CurrentType; set => ParamsPartie.CurrentType = value; }

    public static IMultiplayerEventManager_Client? eventManager { get; set; }

    /// <summary>Arms the launcher's time-out again, for that many seconds.</summary>
    public static Action<int>? StartTimeout { get; set; }

    /// <summary>Never raised: the master connection is there before any launch.</summary>
    public static Action? OnConnectedToMasterServer { get; set; }

    /// <summary>The address of a game server is known.</summary>
    public static Action? OnPartieTrouve { get; set; }
    public static Action? OnConnectedToGameServer { get; set; }

    /// <summary>The set-up has been read, and this player is in it.</summary>
    public static Action? OnDataPartieReceived { get; set; }

    /// <summary>With the unix second at which play ends.</summary>
    public static Action<int>? OnGameStarted { get; set; }
    public static Action? OnGameEnded { get; set; }

    /// <summary>Raised once, with the number of a <see cref="Failure"/>.</summary>
    public static Action<int>? OnFail { get; set; }

    /// <summary>Searches for a match of the kind that was set, and joins it.</summary>
    public static void StartConnect()
    {
        Start(nameof(StartConnect));
        ResetLatency();
        RequestGame();
    }

    /// <summary>For a master that would send the address as a packet; ours tells it by an event.</summary>
    public static void OnGameServerMatchDetails(IIncommingMessage message)
    {
        Log.Write("[Quillvexs_Client] OnGameServerMatchDetails");
        var details = message.Deserialize(new GameServerMatchDetailsPacket());
        Join(details.MachineId, details.AssignedPort, details.SpawnCode);
    }

    /// <summary>Unused, since searches have time-outs of their own. It asks once more, and gives up the second time.</summary>
    public static void RequestGameFailed_Timeout()
    {
        if (++_nbFail >= MaxRetries) Fail(Failure.Search);
        else SetTimeout.Add(RequestGame, 0.2f);
    }

    /// <summary>Goes straight to a match that still runs.</summary>
    public static void RejoindrePartieEnCours(InfosGameServer server)
    {
        Start(nameof(RejoindrePartieEnCours));
        Log.Write($"[Quillvexs_Client] _RejoindrePartieEnCours {server.ip_serv}:{server.port_serv}");
        Join(server.ip_serv ?? "", server.port_serv, server.ticket ?? "");
    }

    /// <summary>Without a connection it is dropped: the sessions send again what matters.</summary>
    public static void SendMessage(IMessage message) => gameServerSocket?.Peer?.SendMessage(message, DeliveryMethod.AllCostDelivery);

    public static void Stop(bool resetTypePartie)
    {
        IsOn = false;
        OnConnectedToMasterServer = null;
        OnPartieTrouve = null;
        OnDataPartieReceived = null;
        OnGameStarted = null;
        OnFail = null;
        eventManager = null;
        if (resetTypePartie) type_de_partie = TypeDePartie.none;

        matchDetails = null;
        ReleaseSocket();
        SetTimeout.Remove(RequestGame);
        SetTimeout.Remove(SearchForBot);
        StopAttempts();
        QuillvexClientIO.Reset();
    }

    /// <summary>As at the start of the process.</summary>
    internal static void Forget()
    {
        Stop(resetTypePartie: true);
        ResetLatency();
        OnConnectedToGameServer = null;
        OnGameEnded = null;
        LastMessageReceived = 0;
        _nbFail = 0;
        _nbTryReConnect = 0;
    }

    protected override void OnUpdate() => UpdateLatency();

    protected override void OnDestroy() => ReleaseSocket();

    private static void Start(string operation)
    {
        if (!Stage.Exists) throw new MyException($"[Quillvexs_Client] {operation} -> aucune Instance");

        Services.Get<Quillvexs_Client>();
        IsOn = true;
        ResetConnection();

        // The new session has received nothing yet, so no envelope is a repetition to it.
        ActionValides.Clear();
    }

    private static void RequestGame()
    {
        QuillvexClientIO.Reset();
        switch (type_de_partie)
        {
            case TypeDePartie.entrainement:
                QuillvexClientIO.RechercherPartieEntrainement(ConnectToGameServer, FailSearch);
                break;
            case TypeDePartie.ami:
                QuillvexClientIO.RechercherPartieAmi(ConnectToGameServer, FailSearch);
                break;
            case TypeDePartie.normal:
                StartTimeout?.Invoke(searchTimeout);
                if (FromGestionPartie.force_IA_Niaise) SetTimeout.Add(SearchForBot, GameRandom.Between(0.5f, 4.1f));
                else QuillvexClientIO.RechercherPartieNormale(forceIA: false, ConnectToGameServer, FailSearch);
                break;
            default:
                throw new NotImplementedException($"No match of the kind {type_de_partie} can be searched for.");
        }
    }

    private static void SearchForBot()
    {
        StartTimeout?.Invoke(searchTimeout);
        QuillvexClientIO.RechercherPartieNormale(forceIA: true, ConnectToGameServer, FailSearch);
    }

    private static void FailSearch() => Fail(Failure.Search);

    private static void ConnectToGameServer(string ip, int port, string ticket)
    {
        Log.Write($"[Quillvexs_Client] ConnectToGameServer {ip}:{port}");
        StartTimeout?.Invoke(connectionTimeout);
        Join(ip, port, ticket);
    }
}
