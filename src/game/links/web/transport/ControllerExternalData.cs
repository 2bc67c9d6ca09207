using System.Security.Cryptography;
using Pellomar.Game.Models;
using Pellomar.Game.Util;
using static Pellomar.Game.Models.ParamServeur;

namespace Pellomar.Game.Web;

/// <summary>
/// The queue of all requests to the web service: one at a time, in the order in which they were asked. No answer comes inside the call that
/// asks for it. The next request is posted before the callbacks of the finished one run.
/// </summary>
public static partial class ControllerExternalData
{
    private const float sessionRefreshDelay = 120;

    private static readonly Queue<PHP_Base> _queue = [];
    private static PHP_Base? _actionActu;
    private static bool _actionEnCours;
    private static int _nbActions;
    private static int _xml_id;
    private static int _old_xml_id;

    /// <summary>The login is done. Until then only the requests of a start pass.</summary>
    public static bool LoginReady { get; set; }

    /// <summary>Every new request is dropped.</summary>
    public static bool IsDeco
    {
        get;
        set
        {
            field = value;
            if (value) Clear();
        }
    }

    /// <summary>When the last good reply came, on the server's clock.</summary>
    public static int lastActionTime { get; private set; }

    public static bool RefreshSessionWaiting { get; private set; }

    /// <summary>A request is on its way, or waits for its turn.</summary>
    public static bool IsBusy => _actionEnCours;

    /// <summary>A request of that kind is on its way, or waits for its turn.</summary>
    public static bool IsPending<T>() where T : PHP_Base => _actionActu is T || _queue.Any(action => action is T);

    public static void SendAction(PHP_Base action)
    {
        if (IsDeco || !(LoginReady || action.num_action is <= ActionsServeur.LOGIN_SESSION or ActionsServeur.SERVICE_GET_TEXTES)) return;

        _queue.Enqueue(action);
        TrySendNextAction();
    }

    public static void SendRefreshSession() => SendRefreshSessionWithCallback(afterSucess: null, afterFail: null);

    public static void SendRefreshSessionWithCallback(Action? afterSucess, Action? afterFail)
    {
        StopRefreshSession();
        SendAction(new PHP_Menu_RefreshSession
        {
            callback_empty = afterSucess,
            callback_fail = afterFail,

            // Nobody waits for a routine one, and the server may only be restarting. If it stays away, the player is told by the link to the
            // master, or by the next request.
            callback_fail_status = error => afterFail is null && error == ListeErreurs.SERVER_UNREACHABLE,
        });
    }

    /// <summary>
    /// Plans the next request that keeps the session alive, unless one is planned already: other requests do not put it off.
    /// </summary>
    public static void PrepareRefreshSessionAuto()
    {
        if (!RefreshSessionWaiting) PrepareRefreshSession();
    }

    public static void PrepareRefreshSession()
    {
        RefreshSessionWaiting = true;
        SetTimeout.Add(SendRefreshSession, sessionRefreshDelay, minFrames: 0, unscaled: true);
    }

    public static void StopRefreshSession()
    {
        RefreshSessionWaiting = false;
        SetTimeout.Remove(SendRefreshSession);
    }

    /// <summary>Drops every request, the one on its way too, without any callback.</summary>
    public static void Clear()
    {
        StopRefreshSession();
        CancelCurrentAction();
        SetTimeout.Remove(_retryAction);
        SetTimeout.Remove(CheckInternetBeforeSendAction);
        _queue.Clear();
        _actionActu = null;
        _actionEnCours = false;
        LoginReady = false;
        ForgetAttempts();
        MasqueOverlayTimeout();
    }

    /// <summary>A newer save of the island takes the place of those that wait.</summary>
    public static void RemoveIACActionsFromQueue()
    {
        foreach (var save in _queue.OfType<PHP_IAC_SaveGeneral>()) save.canceled = true;
    }

    /// <summary>Not from the game's seeded random numbers: two runs with one seed would be taken for re-posts of each other.</summary>
    public static int GetXML_ID() => _xml_id = RandomNumberGenerator.GetInt32(999, 99999999);

    internal static void Forget()
    {
        IsDeco = false;
        Clear();
        _nbActions = 0;
        _xml_id = 0;
        _old_xml_id = 0;
        lastActionTime = 0;
        FirstConnectLost = true;
        DernierRetourServer = null;
        CreateHandler = CreateNetworkHandler;
    }

    private static void TrySendNextAction()
    {
        if (_actionEnCours) return;

        while (_queue.TryDequeue(out var action))
        {
            if (action.canceled) continue;

            _actionEnCours = true;
            _actionActu = action;
            AssignNumber(action);
            ForgetAttempts();
            CheckInternetBeforeSendAction();
            return;
        }

        PrepareRefreshSessionAuto();
    }

    private static void AssignNumber(PHP_Base action)
    {
        action.xml_id = GetXML_ID();
        action.lid = _nbActions++;
        action.uid = ModelPrincipal.game_id;
    }
}
