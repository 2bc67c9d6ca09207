using System.Globalization;
using System.Security.Authentication;
using System.Text;
using Pellomar.Game.Util;
using static Pellomar.Game.Models.ParamServeur;

namespace Pellomar.Game.Web;

// Posting, and posting again.
public static partial class ControllerExternalData
{
    /// <summary>In bytes: far more than our server ever says. As JSON it may take a hundred times as much memory.</summary>
    public const int LongestReply = 4 << 20;

    private const float replyTimeout = 5;
    private const float bannerDelay = 8;
    private const float resendDelay = 0.5f;
    private const float networkDelay = 1.5f;
    private const int keyLength = 8;

    private static readonly TimeSpan exitTimeout = TimeSpan.FromSeconds(1);

    private static int nb_retry;
    private static int nb_timeout;
    private static bool FirstConnectLost = true;
    private static HttpClient? httpclient;
    private static CancellationTokenSource? CancelationToken;

    /// <summary>
    /// Makes the handler of requests to this game's server; the caller disposes of it. The program sets it, since it knows which
    /// certificate to trust.
    /// </summary>
    public static Func<HttpMessageHandler> CreateHandler
    {
        get;
        set
        {
            field = value;
            CloseClient();
        }
    } = CreateNetworkHandler;

    /// <summary>Its reply, should it still come, is ignored.</summary>
    public static void CancelCurrentAction()
    {
        var inFlight = CancelationToken;
        CancelationToken = null;
        try
        {
            inFlight?.Cancel();
        }
        catch (AggregateException error)
        {
            Log.Warn($"[ControllerExternalData] CancelCurrentAction: {error.Message}");
        }
    }

    /// <summary>The key of the island's scrambled texts.</summary>
    public static string GetSecureKey(int xml_id) => xml_id.ToString(CultureInfo.InvariantCulture).PadLeft(keyLength, '0')[..keyLength];

    public static string GetURL(ActionsServeur service)
    {
        var script = ACTIONS_URLS[(int)service] ?? throw new InvalidOperationException($"The server has named no script for {service}.");
        return script.Contains("http", StringComparison.Ordinal) ? script : URL_BASE + script;
    }

    public static List<KeyValuePair<string, string>> FormToDico(RequestForm form) =>
    [
        .. form.Body.Split('&').Select(pair => pair.Split('='))
            .Select(pair => KeyValuePair.Create(Uri.UnescapeDataString(pair[0].Trim('?', ' ')), Uri.UnescapeDataString(pair[1].Trim()))),
    ];

    /// <summary>
    /// Sends a request past the queue, and blocks until the models hold the answer: for tools, and for a scene that runs alone. A failure
    /// throws a <see cref="ServerFailure"/>.
    /// </summary>
    public static void SendActionAndWait(PHP_Base action)
    {
        var bytes = PostBypassingQueue(action).GetAwaiter().GetResult();
        action.callback_binary?.Invoke(bytes);
        if (action.callback_binary is null)
        {
            var reply = ServerReply.Read(Unscramble(action, Encoding.UTF8.GetString(bytes)));
            Apply(action, reply);
            action.callback_data?.Invoke(reply);
        }

        action.callback_empty?.Invoke();
    }

    /// <summary>
    /// Sends a request past the queue just before the link to the server ends: no frame follows that could post it. The server has a second
    /// to answer, and the answer is ignored.
    /// </summary>
    public static void SendBeforeExit(PHP_Base action)
    {
        try
        {
            if (!PostBypassingQueue(action).Wait(exitTimeout)) Log.Write($"[ControllerExternalData] {action.GetType().Name}: no answer yet");
        }
        catch (AggregateException error)
        {
            Log.Write($"[ControllerExternalData] {action.GetType().Name}: {error.InnerException?.Message}");
        }
    }

    private static HttpMessageHandler CreateNetworkHandler() => new SocketsHttpHandler();

    private static void CheckInternetBeforeSendAction()
    {
        if (_actionActu is not { } action) return;

        if (DeviceInfo.IsNetworkReachable)
        {
            _ = SendHTTPRequest(action);
        }
        else if (FirstConnectLost)
        {
            Log.Error("[ControllerExternalData] no network: trying once more");
            FirstConnectLost = false;
            SetTimeout.Add(CheckInternetBeforeSendAction, networkDelay);
        }
        else
        {
            ShowConnectLost("ping failed");
        }
    }

    private static async Task SendHTTPRequest(PHP_Base action)
    {
        // Real seconds: a player who hurries an animation does not hurry the server.
        SetTimeout.Add(_retryAction, replyTimeout, unscaled: true);
        if (nb_retry == 0 && nb_timeout == 0) SetTimeout.Add(AfficheOverlayTimeout, bannerDelay, unscaled: true);

        var cancellation = CancelationToken = new();
        var isReceived = false;
        try
        {
            // Even an immediate answer is handled only in a later frame.
            var bytes = await Post(action, cancellation.Token)
                .ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.ForceYielding);
            if (cancellation.IsCancellationRequested) return;

            isReceived = true;
            SetTimeout.Remove(_retryAction);
            SetTimeout.Remove(AfficheOverlayTimeout);
            if (action.callback_binary is not null) _actionCompleteRaw(action, bytes);
            else _actionComplete(action, Encoding.UTF8.GetString(bytes));
        }
        catch (Exception error) when (error is TimeoutException or OperationCanceledException)
        {
            // The timer set above deals with answers that do not come.
        }
        catch (Exception error)
        {
            // Not a network error: reading the answer, or a callback, has failed.
            if (isReceived) Log.Error($"[ControllerExternalData] {action.GetType().Name}: {error}");
            if (!cancellation.IsCancellationRequested)
            {
                var detail = (error as ServerFailure)?.Detail ?? "HttpClient Exception: " + error.Message;
                _dataFail(RetourServeur.ERREUR, detail, GetErrorNumber(error));
            }
        }
        finally
        {
            if (CancelationToken == cancellation) CancelationToken = null;
            cancellation.Dispose();
        }
    }

    private static Task<byte[]> PostBypassingQueue(PHP_Base action)
    {
        var inFlight = _xml_id;
        AssignNumber(action);
        _xml_id = inFlight;
        return Post(action, CancellationToken.None);
    }

    private static async Task<byte[]> Post(PHP_Base action, CancellationToken cancellation)
    {
        httpclient ??= new(new TimeoutHandler(CreateHandler()) { DefaultTimeout = TimeSpan.FromSeconds(replyTimeout) })
        {
            Timeout = Timeout.InfiniteTimeSpan,
            MaxResponseContentBufferSize = LongestReply,
        };
        using var body = new FormUrlEncodedContent(FormToDico(action.ToForm(_old_xml_id)));
        using var reply = await httpclient.PostAsync(GetURL(action.num_action), body, cancellation).ConfigureAwait(false);
        return await reply.Content.ReadAsByteArrayAsync(cancellation).ConfigureAwait(false);
    }

    private static int GetErrorNumber(Exception error) => error switch
    {
        ServerFailure failure => failure.ID,
        { InnerException: AuthenticationException } => ListeErreurs.CERTIFICATE_REFUSED,
        // The server does answer, and far too much.
        HttpRequestException { HttpRequestError: HttpRequestError.ConfigurationLimitExceeded } => -1,
        HttpRequestException => ListeErreurs.SERVER_UNREACHABLE,
        _ => -1,
    };

    private static void _retryAction()
    {
        CancelCurrentAction();
        CloseClient();
        if (nb_timeout++ >= 1) ShowConnectLost("too many timeouts");
        else _resendAction();
    }

    // The request keeps its numbers, by which the server recognises one that it has answered already.
    private static void _resendAction()
    {
        CancelCurrentAction();
        SetTimeout.Add(CheckInternetBeforeSendAction, resendDelay);
    }

    private static void CloseClient()
    {
        httpclient?.Dispose();
        httpclient = null;
    }

    private static void ShowConnectLost(string reason) =>
        ComportementErreurs.ResetGameFromError(RetourServeur.NO_INTERNET, "[ControllerExternalData] ShowConnectLost reason:" + reason, -1);

    private static void AfficheOverlayTimeout() => GameShell.Current?.ShowNetworkError(true);

    private static void MasqueOverlayTimeout()
    {
        SetTimeout.Remove(AfficheOverlayTimeout);
        GameShell.Current?.ShowNetworkError(false);
    }
}
