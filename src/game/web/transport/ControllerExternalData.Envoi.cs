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
    public const int PlusLongueReponse = 4 << 20;

    private const float delaiReponse = 5;
    private const float delaiBandeau = 8;
    private const float delaiRenvoi = 0.5f;
    private const float delaiReseau = 1.5f;
    private const int longueurCle = 8;

    private static readonly TimeSpan delaiFin = TimeSpan.FromSeconds(1);

    private static int nb_retry;
    private static int nb_timeout;
    private static bool FirstConnectLost = true;
    private static HttpClient? httpclient;
    private static CancellationTokenSource? CancelationToken;

    /// <summary>
    /// Makes the handler of requests to this game's server; the caller disposes of it. The program sets it, since it knows which
    /// certificate to trust.
    /// </summary>
    public static Func<HttpMessageHandler> CreerHandler
    {
        get;
        set
        {
            field = value;
            FermerClient();
        }
    } = ParLeReseau;

    /// <summary>Its reply, should it still come, is ignored.</summary>
    public static void CancelCurrentAction()
    {
        var enVol = CancelationToken;
        CancelationToken = null;
        try
        {
            enVol?.Cancel();
        }
        catch (AggregateException erreur)
        {
            Log.Warn($"[ControllerExternalData] CancelCurrentAction: {erreur.Message}");
        }
    }

    /// <summary>The key of the island's scrambled texts.</summary>
    public static string GetSecureKey(int xml_id) => xml_id.ToString(CultureInfo.InvariantCulture).PadLeft(longueurCle, '0')[..longueurCle];

    public static string GetURL(ActionsServeur service)
    {
        var script = ACTIONS_URLS[(int)service] ?? throw new InvalidOperationException($"The server has named no script for {service}.");
        return script.Contains("http", StringComparison.Ordinal) ? script : URL_BASE + script;
    }

    public static List<KeyValuePair<string, string>> FormToDico(Formulaire form) =>
    [
        .. form.Corps.Split('&').Select(paire => paire.Split('='))
            .Select(paire => KeyValuePair.Create(Uri.UnescapeDataString(paire[0].Trim('?', ' ')), Uri.UnescapeDataString(paire[1].Trim()))),
    ];

    /// <summary>
    /// Past the queue, and blocking until the models hold the answer: for tools, and for a scene that runs alone. A failure throws an
    /// <see cref="EchecServeur"/>.
    /// </summary>
    public static void SendActionEtAttendre(PHP_Base action)
    {
        var octets = PosterHorsDeLaFile(action).GetAwaiter().GetResult();
        action.callback_binary?.Invoke(octets);
        if (action.callback_binary is null)
        {
            var reponse = ReponseServeur.Lire(Eclaircir(action, Encoding.UTF8.GetString(octets)));
            Appliquer(action, reponse);
            action.callback_data?.Invoke(reponse);
        }

        action.callback_empty?.Invoke();
    }

    /// <summary>
    /// Past the queue, for what would be lost with the link: no frame follows that could post it. The server has a second to answer, and
    /// nobody reads what.
    /// </summary>
    public static void SendAvantLaFin(PHP_Base action)
    {
        try
        {
            if (!PosterHorsDeLaFile(action).Wait(delaiFin)) Log.Write($"[ControllerExternalData] {action.GetType().Name}: no answer yet");
        }
        catch (AggregateException erreur)
        {
            Log.Write($"[ControllerExternalData] {action.GetType().Name}: {erreur.InnerException?.Message}");
        }
    }

    private static HttpMessageHandler ParLeReseau() => new SocketsHttpHandler();

    private static void CheckInternetBeforeSendAction()
    {
        if (_actionActu is not { } action) return;

        if (Appareil.ReseauJoignable)
        {
            _ = SendHTTPRequest(action);
        }
        else if (FirstConnectLost)
        {
            Log.Error("[ControllerExternalData] no network: trying once more");
            FirstConnectLost = false;
            SetTimeout.Add(CheckInternetBeforeSendAction, delaiReseau);
        }
        else
        {
            ShowConnectLost("ping failed");
        }
    }

    private static async Task SendHTTPRequest(PHP_Base action)
    {
        // Real seconds: a player who hurries an animation does not hurry the server.
        SetTimeout.Add(_retryAction, delaiReponse, unscaled: true);
        if (nb_retry == 0 && nb_timeout == 0) SetTimeout.Add(AfficheOverlayTimeout, delaiBandeau, unscaled: true);

        var annulation = CancelationToken = new();
        var recue = false;
        try
        {
            // Even an immediate answer is handled only in a later frame.
            var octets = await Poster(action, annulation.Token)
                .ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.ForceYielding);
            if (annulation.IsCancellationRequested) return;

            recue = true;
            SetTimeout.Remove(_retryAction);
            SetTimeout.Remove(AfficheOverlayTimeout);
            if (action.callback_binary is not null) _actionCompleteRaw(action, octets);
            else _actionComplete(action, Encoding.UTF8.GetString(octets));
        }
        catch (Exception erreur) when (erreur is TimeoutException or OperationCanceledException)
        {
            // The timer set above deals with answers that do not come.
        }
        catch (Exception erreur)
        {
            // Not a network error: reading the answer, or a callback, has failed.
            if (recue) Log.Error($"[ControllerExternalData] {action.GetType().Name}: {erreur}");
            if (!annulation.IsCancellationRequested)
            {
                var detail = (erreur as EchecServeur)?.Detail ?? "HttpClient Exception: " + erreur.Message;
                _dataFail(RetourServeur.ERREUR, detail, NumeroDe(erreur));
            }
        }
        finally
        {
            if (CancelationToken == annulation) CancelationToken = null;
            annulation.Dispose();
        }
    }

    private static Task<byte[]> PosterHorsDeLaFile(PHP_Base action)
    {
        var enVol = _xml_id;
        Numeroter(action);
        _xml_id = enVol;
        return Poster(action, CancellationToken.None);
    }

    private static async Task<byte[]> Poster(PHP_Base action, CancellationToken annulation)
    {
        httpclient ??= new(new TimeoutHandler(CreerHandler()) { DefaultTimeout = TimeSpan.FromSeconds(delaiReponse) })
        {
            Timeout = Timeout.InfiniteTimeSpan,
            MaxResponseContentBufferSize = PlusLongueReponse,
        };
        using var corps = new FormUrlEncodedContent(FormToDico(action.ToForm(_old_xml_id)));
        using var reponse = await httpclient.PostAsync(GetURL(action.num_action), corps, annulation).ConfigureAwait(false);
        return await reponse.Content.ReadAsByteArrayAsync(annulation).ConfigureAwait(false);
    }

    private static int NumeroDe(Exception erreur) => erreur switch
    {
        EchecServeur echec => echec.ID,
        { InnerException: AuthenticationException } => ListeErreurs.CERTIFICAT_REFUSE,
        // The server does answer, and far too much.
        HttpRequestException { HttpRequestError: HttpRequestError.ConfigurationLimitExceeded } => -1,
        HttpRequestException => ListeErreurs.SERVEUR_INJOIGNABLE,
        _ => -1,
    };

    private static void _retryAction()
    {
        CancelCurrentAction();
        FermerClient();
        if (nb_timeout++ >= 1) ShowConnectLost("too many timeouts");
        else _resendAction();
    }

    // The request keeps its numbers, by which the server recognises one that it has answered already.
    private static void _resendAction()
    {
        CancelCurrentAction();
        SetTimeout.Add(CheckInternetBeforeSendAction, delaiRenvoi);
    }

    private static void FermerClient()
    {
        httpclient?.Dispose();
        httpclient = null;
    }

    private static void ShowConnectLost(string raison) =>
        ComportementErreurs.ResetGameFromError(RetourServeur.NO_INTERNET, "[ControllerExternalData] ShowConnectLost reason:" + raison, -1);

    private static void AfficheOverlayTimeout() => Coquille.Actuelle?.MontrerErrReseau(true);

    private static void MasqueOverlayTimeout()
    {
        SetTimeout.Remove(AfficheOverlayTimeout);
        Coquille.Actuelle?.MontrerErrReseau(false);
    }
}
