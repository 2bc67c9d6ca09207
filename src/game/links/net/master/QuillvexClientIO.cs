using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Net;

/// <summary>Matchmaking: asks the master for a match, and reports its game server (host, port, ticket) or a failure.</summary>
public static partial class QuillvexClientIO
{
    private const float connectionTimeout = 5, acknowledgmentTimeout = 5, searchTimeout = 20, duelTimeout = 12;

    /// <summary>Seconds after which a search is checked: by then the master has found at least a bot, unless no match is free.</summary>
    private const float fullCheckDelay = 8;

    private static Action<string, int, string>? OnSuccessRecherche;
    private static Action? OnFailRecherche;
    private static bool RechercheActuForceIA;
    private static int RechercheActuRetry;

    /// <summary>The search that waits for the connection.</summary>
    private static Action? waitingSend;

    /// <summary>The kind of match that was last searched for; <c>none</c> before the search is sent.</summary>
    public static TypeDePartie type_de_partie { get; private set; } = TypeDePartie.none;

    /// <summary>A search is under way that will end by itself, well or badly.</summary>
    public static bool HasSearchTimeout { get; private set; }

    public static void RechercherPartieNormale(bool forceIA, Action<string, int, string> OnSuccess, Action OnFail)
    {
        if (!TryBegin(OnSuccess, OnFail)) return;

        RechercheActuForceIA = forceIA;
        RechercheActuRetry = 0;
        TryNormalMatch();
    }

    public static void RechercherPartieAmi(Action<string, int, string> OnSuccess, Action OnFail)
    {
        if (TryBegin(OnSuccess, OnFail)) SendWhenConnected(SendDuel);
    }

    public static void RechercherPartieEntrainement(Action<string, int, string> OnSuccess, Action OnFail)
    {
        if (TryBegin(OnSuccess, OnFail)) SendWhenConnected(() => Send(TypeDePartie.entrainement, MasterEvents.Training, []));
    }

    public static void ReceptionEventSocket(string EventName, JsonMap? Datas, string RawDatas)
    {
        switch (EventName)
        {
            case MasterEvents.SearchReceived:
                SetTimeout.Remove(Retry);
                if (Datas.GetString("status") == MasterEvents.AlreadyPlaying) HandleReply(Datas);
                break;
            case MasterEvents.GameServer:
                HandleReply(Datas);
                break;
            case MasterEvents.NoGameServer:
                HandleReply(null);
                break;
        }
    }

    public static void Reset()
    {
        type_de_partie = TypeDePartie.none;
        End();
    }

    private static bool TryBegin(Action<string, int, string> OnSuccess, Action OnFail)
    {
        if (type_de_partie != TypeDePartie.none || waitingSend is not null)
        {
            OnFail();
            return false;
        }

        OnSuccessRecherche = OnSuccess;
        OnFailRecherche = OnFail;
        return true;
    }

    private static void SendWhenConnected(Action send)
    {
        waitingSend = send;
        if (MasterSocketIO.IsSocketConnected) SendWaiting();
        else MasterSocketIO.OnSocketConnected.AddListener(SendWaiting);
    }

    private static void SendWaiting()
    {
        MasterSocketIO.OnSocketConnected.RemoveListener(SendWaiting);
        Completion.Take(ref waitingSend)?.Invoke();
    }

    private static void TryNormalMatch()
    {
        StartTimer(connectionTimeout);
        SendWhenConnected(SendNormalMatch);
    }

    private static void SendNormalMatch()
    {
        StartTimer(searchTimeout);
        SetTimeout.Add(Retry, acknowledgmentTimeout);
        SetTimeout.Add(CheckIfFull, fullCheckDelay);
        Send(TypeDePartie.normal, MasterEvents.Search, new()
        {
            ["nb_couronnes"] = ModelJoueur.coupe,
            ["force_ia"] = RechercheActuForceIA ? 1 : 0,
            ["joueurs_affrontes"] = ListeAdversaires,
            ["delta"] = ParamsJeu.GetParamAreneMoi()?.delta_coupes ?? 0,
        });
    }

    private static void SendDuel()
    {
        var duel = MatchLauncher.Current?.pendingDuel;
        StartTimer(duelTimeout);
        Send(TypeDePartie.ami, MasterEvents.Duel, new()
        {
            ["no_joueur_inviteur"] = duel?.j1?.no_joueur ?? 0,
            ["no_joueur_invite"] = duel?.j2?.no_joueur ?? 0,
            ["no_club"] = ModelJoueur.no_clan,
            ["ID_chat_event"] = MatchLauncher.Current?.id_chat_event_duel_club ?? 0,
        });
    }

    private static void Send(TypeDePartie type, string eventName, JsonMap request)
    {
        type_de_partie = type;
        request["no_joueur"] = ModelJoueur.IDJoueur;
        request["version"] = MasterEvents.Version;
        MasterSocketIO.SendEvent(eventName, request);
    }

    private static void StartTimer(float delay)
    {
        HasSearchTimeout = true;
        SetTimeout.Add(Expire, delay);
    }

    /// <summary>Searches again: first as before, then for a bot; after that it gives up.</summary>
    private static void Retry()
    {
        SetTimeout.Remove(Retry);
        if (++RechercheActuRetry > 2)
        {
            Fail();
            return;
        }

        RechercheActuForceIA |= RechercheActuRetry == 2;
        TryNormalMatch();
    }

    private static void Expire()
    {
        if (type_de_partie != TypeDePartie.ami && RechercheActuRetry == 0) Retry();
        else if (type_de_partie == TypeDePartie.none) Fail();
        else Check();
    }

    /// <summary>
    /// Asks whether a match is still free: others may have taken the last one since the search began. The player then waits at home, is
    /// told so and may give up.
    /// </summary>
    private static void CheckIfFull() => VerifyMatch(() =>
    {
        // One second to wait means that a match is being prepared; more, that none is free.
        if (FromGestionPartie.action_verification == "attente" && FromGestionPartie.temps_attente > 1) WaitForMatch();
    });

    /// <summary>Asks what became of the search: the match may have been made, and only its address lost.</summary>
    private static void Check() => VerifyMatch(() =>
    {
        if (FromGestionPartie.action_verification == "rejoindre_partie")
        {
            End();
            MatchLauncher.Current?.RejoinMatch(auto: true, force: true);
        }
        else if (FromGestionPartie.action_verification == "attente" && type_de_partie == TypeDePartie.normal) WaitForMatch();
        else if (type_de_partie == TypeDePartie.ami) ActionsAmis.DemandeDuelTimeout(clanDuelId: 0);
        else Fail();
    });

    private static void VerifyMatch(Action conclude)
    {
        var search = OnFailRecherche;
        ControllerExternalData.SendAction(new PHP_Client_Partie_VerifierPartie
        {
            callback_empty = () =>
            {
                // The address may have come meanwhile.
                if (ReferenceEquals(OnFailRecherche, search)) conclude();
            },
        });
    }

    private static void WaitForMatch()
    {
        End();
        MatchLauncher.Current?.WaitForMatch();
    }

    private static void HandleReply(JsonMap? data)
    {
        if (type_de_partie == TypeDePartie.none) return;

        if (data.GetString("game_server_ip") is { Length: > 0 } host && data.GetInt("game_server_port") is > 0 and var port)
        {
            var found = OnSuccessRecherche;
            End();
            found?.Invoke(host, port, data.GetString("ticket") ?? "");
        }
        else Fail();
    }

    private static void Fail()
    {
        var failure = OnFailRecherche;
        End();
        failure?.Invoke();
    }

    /// <summary>Nothing more is sent or reported.</summary>
    private static void End()
    {
        OnSuccessRecherche = null;
        OnFailRecherche = null;
        waitingSend = null;
        RechercheActuRetry = 0;
        HasSearchTimeout = false;
        SetTimeout.Remove(Expire);
        SetTimeout.Remove(Retry);
        SetTimeout.Remove(CheckIfFull);
    }
}
