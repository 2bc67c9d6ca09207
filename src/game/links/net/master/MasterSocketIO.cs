using Pellomar.Game.Models;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Net;

/// <summary>The one connection to the master, for matchmaking, clans and duels: opens it, names the player, and opens it again.</summary>
public static partial class MasterSocketIO
{
    private const int maxAttempts = 8;

    /// <summary>Seconds: the pause before the first new attempt, and by how much each further one is longer.</summary>
    private const float reconnectionDelay = 0.1f, delayStep = 1.2f;

    private static IMasterLink? MySocket;
    private static SocketOptions MySocketOptions;
    private static Uri? secure_uri;

    /// <summary>Raised by the clan's actions, which also set <see cref="IsClubConnected"/>.</summary>
    public static CustomEvent OnClubConnected { get; } = new();

    public static CustomEvent OnClubFailed { get; } = new();
    public static CustomEvent OnSocketConnected { get; } = new();

    /// <summary>The clan's room is joined.</summary>
    public static bool IsClubConnected { get => ModelInfoClub.HasJoinedRoom; set => ModelInfoClub.HasJoinedRoom = value; }

    public static bool IsSocketConnected { get; private set; }
    public static bool IsSocketConnecting { get; private set; }

    /// <summary>The program ends: a link that breaks is no news.</summary>
    public static bool IgnoreErrors { get; set; }

    /// <summary>From a reset to the next attempt, no failure resets the game.</summary>
    public static bool PreventDisconnectOnErrors { get; private set; } = true;

    /// <summary>Failed connections in a row.</summary>
    public static int NbDeco { get; private set; }

    /// <summary>Opens a link. A test sets one that stays in memory.</summary>
    public static Func<Uri, SocketOptions, IMasterLink> OpenLink { get; set; } = OpenNetworkLink;

    /// <summary>Every other attempt polls, which passes where a WebSocket is blocked; every pair of them waits longer.</summary>
    public static SocketOptions GetOptions(int failures) =>
        new(failures % 2 == 0 ? SocketTransport.WebSocket : SocketTransport.Polling, TimeSpan.FromSeconds(5 + 3 * (failures / 2)));

    public static void Connect()
    {
        IsSocketConnecting = true;
        MySocketOptions = GetOptions(NbDeco);
        secure_uri = GetAddress(MySocketOptions.Transport);
        Log.Write($"[MasterSocketIO] Connect {secure_uri} {MySocketOptions.Transport} {MySocketOptions.Timeout}");
        SetTimeout.Add(HandleDisconnection, (int)MySocketOptions.Timeout.TotalSeconds + 1, unscaled: true);
        PreventDisconnectOnErrors = false;
        MySocket?.Dispose();
        MySocket = OpenLink(secure_uri, MySocketOptions);
        Services.Get<MessagePump>();
    }

    /// <summary>
    /// Connects anew. While that fails the pauses grow: a server that is being restarted refuses at once, and half a minute of that is to
    /// pass unnoticed.
    /// </summary>
    public static void Reconnect()
    {
        Reset();
        IsSocketConnecting = true;
        SetTimeout.Add(Connect, reconnectionDelay + delayStep * Math.Max(0, NbDeco - 1), unscaled: true);
    }

    public static void ConnectIfNotConnecting()
    {
        if (!IsSocketConnected && !IsSocketConnecting) Reconnect();
    }

    public static void Reset()
    {
        PreventDisconnectOnErrors = true;
        MySocket?.Dispose();
        MySocket = null;
        SetTimeout.Remove(Connect);
        // Left armed, the watchdog of a closed link would open a new one.
        SetTimeout.Remove(HandleDisconnection);
        MarkDisconnected();
        ModelInfoClub.ResetTout();
    }

    public static void HardReset()
    {
        NbDeco = 0;
        Reset();
        ForgetListeners();
    }

    /// <param name="data">A text travels as it is, anything else as JSON.</param>
    public static void SendEvent(string eventName, object data) => MySocket?.Emit(eventName, data as string ?? Json.Write(data));

    internal static void Forget()
    {
        ForgetListeners();
        HardReset();
        IgnoreErrors = false;
        OpenLink = OpenNetworkLink;
    }

    private static void ForgetListeners()
    {
        OnClubConnected.RemoveAllListeners();
        OnClubFailed.RemoveAllListeners();
        OnSocketConnected.RemoveAllListeners();
    }

    private static SocketIOClient OpenNetworkLink(Uri address, SocketOptions options) =>
        new(address, options, ControllerExternalData.CreateHandler());

    /// <summary>The master's address: unencrypted only where the web service's is, on this machine.</summary>
    private static Uri GetAddress(SocketTransport transport)
    {
        var host = ParamServeur.IP_MASTER_SERVER;
        var address = new UriBuilder(
            transport == SocketTransport.WebSocket ? "ws" : "http", host, ParamServeur.PORT_MASTER_SERVER, "/socket.io/");
        if (!address.Uri.IsLoopback || !ParamServeur.URL_BASE.StartsWith("http://", StringComparison.OrdinalIgnoreCase))
            address.Scheme += "s";
        return address.Uri;
    }

    private static void OnConnect()
    {
        if (NbDeco > 0) Log.Write($"[MasterSocketIO] OnConnect {MySocketOptions.Transport} no args");
        SetTimeout.Remove(HandleDisconnection);
        SendEvent(MasterEvents.Identity, new JsonMap
        {
            ["no_joueur"] = ModelJoueur.IDJoueur,
            ["mdp"] = PreferencesJoueur.mdp,
            ["session"] = FromInit.session,
            ["no_clan"] = ModelJoueur.no_clan,
        });
        OnSocketConnected.Invoke();
        IsSocketConnected = true;
        IsSocketConnecting = false;
        NbDeco = 0;
    }

    private static void OnError(string reason)
    {
        if (!IgnoreErrors) OnLoss(nameof(OnError), reason);
    }

    private static void OnDisconnect(string reason) => OnLoss(nameof(OnDisconnect), reason);

    private static void OnLoss(string how, string reason)
    {
        Log.Write($"[MasterSocketIO] {how} {reason} no args");
        MarkDisconnected();
        HandleDisconnection();
    }

    private static void MarkDisconnected()
    {
        IsSocketConnected = IsSocketConnecting = false;
        ActionsAmis.EndDuels();
        if (!IsClubConnected) return;

        IsClubConnected = false;
        OnClubFailed.Invoke();
    }

    private static void HandleDisconnection()
    {
        SetTimeout.Remove(HandleDisconnection);
        NbDeco++;
        // A match does without the master. The home opens the connection again, but only when none seems to be opening.
        if (MatchLauncher.HasPartieEnCours) IsSocketConnecting = false;
        else if (NbDeco <= maxAttempts) Reconnect();
        else if (!PreventDisconnectOnErrors)
            ComportementErreurs.ResetGameFromError(RetourServeur.NO_INTERNET, "[MasterSocketIO] HandleDisconnection", -1);
    }
}
