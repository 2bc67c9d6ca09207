using Pellomar.Game.Models;
using Pellomar.Game.Util;
using static Pellomar.Game.Models.ParamServeur;

namespace Pellomar.Game.Web;

/// <summary>
/// From a start to a player who is logged in: first texts, the server's addresses, the terms, the account, the player's own texts. What
/// fails ends in <see cref="ComportementErreurs"/>, never in the completion.
/// </summary>
public static partial class ComportementLogin
{
    public const string TermsKey = "AcceptedConditions";

    private static Task passwordRequest = Task.CompletedTask;
    private static bool _txtLoaded;
    private static bool _initOk;
    private static bool HasPopupCGU;
    private static bool IsTextesReadyAfterLogin;
    private static Action<bool>? OnLoginCompleteAction;

    /// <summary>Every request passes from now on, and no view is shown yet: the store starts here.</summary>
    public static event Action? RequestsAllowed;

    /// <summary>The shell has sent the player to the first scene: the master is connected here.</summary>
    public static event Action? SessionOpened;

    public static bool LoginOK { get; private set; }

    /// <param name="OnComplete">Called once, with true.</param>
    public static void Start(Action<bool> OnComplete)
    {
        Stop();
        LoginOK = false;
        OnLoginCompleteAction = OnComplete;
        DeviceStore.Retry();
        if (!_txtLoaded) _FirstInit();
        passwordRequest = PreferencesJoueur.RequestPassword();
        _OpenAccount();
    }

    /// <summary>For tools, and for a scene that runs alone: logs in before it returns, without terms, screens or other services.</summary>
    public static void LogIn()
    {
        PreferencesJoueur.RequestPassword().Wait();
        ModelPrincipal.Init();
        ModelJoueur.Langue = ControllerChargement.StartLanguage;
        ControllerExternalData.SendActionAndWait(new(ActionsServeur.INIT));
        ControllerExternalData.SendActionAndWait(new PHP_Login(FromInit.loginType) { langue = ModelJoueur.Langue });
        LocaleParser.LoadOffline(ModelJoueur.Langue);
        ControllerExternalData.IsDeco = false;
        ControllerExternalData.LoginReady = true;
    }

    /// <summary>A start that is given up waits for nothing any more.</summary>
    internal static void Stop()
    {
        SetTimeout.Remove(_OpenAccount);
        ControllerChargement.langueOK.RemoveListener(ShowCGU);
        ControllerChargement.MinReadyEvent.RemoveListener(_TextesReadyAfterLogin);
        LocaleParser.RemoveListener(_TextesReadyAfterLogin);
    }

    internal static void Forget()
    {
        Stop();
        _txtLoaded = false;
        _initOk = false;
        IsTextesReadyAfterLogin = false;
        HasPopupCGU = false;
        ConnectGCManuel = false;
        RenewPassword = null;
        ChangeFolder = null;
        LoginOK = false;
        OnLoginCompleteAction = null;
        OnLoginGameServiceComplete = null;
    }

    // Something to read, should the server not answer: the texts of the last run, else those that come with the game.
    private static void _FirstInit()
    {
        if (LocaleParser.Stored is not var (json, url, language) || !ControllerChargement.TextesFromJSON(json, url, language))
        {
            ModelJoueur.Langue = ControllerChargement.StartLanguage;
            if (LocaleParser.GetOfflineTextLang(ModelJoueur.Langue) is { } builtInTexts) ControllerChargement.PreloadOfflineTexts(builtInTexts);
        }

        _txtLoaded = true;
        WebScreens.Current?.UpdateTexts();
    }

    private static void _OpenAccount()
    {
        if (!passwordRequest.IsCompleted)
        {
            SetTimeout.Add(_OpenAccount, 0);
            return;
        }

        if (!IsAccountReadable()) return;

        if (string.IsNullOrEmpty(ModelJoueur.DEVICE_UID)) ModelJoueur.DEVICE_UID = DeviceInfo.Id;
        _Init();
    }

    private static void _Init()
    {
        AdjustIntegration.Init();
        HasPopupCGU = false;
        _initOk = false;
        ControllerExternalData.Clear();
        ControllerExternalData.IsDeco = false;
        ModelPrincipal.Init();
        WebScreens.Current?.PrepareLogin();

        // Asked without its password, the server would refuse the account, and the account would be forgotten.
        if (PreferencesJoueur.IsPasswordOutOfReach) ComportementErreurs.ResetGameFromError("no keyring", ListeErreurs.NO_KEYRING);
        else ControllerExternalData.SendAction(new(ActionsServeur.INIT) { callback_empty = _InitComplete });
    }

    private static void _InitComplete()
    {
        if (_initOk) return;

        _initOk = true;
        WebScreens.Current?.AdvanceLoading();
        _Login();
    }

    private static void _Login()
    {
        if (DeviceStore.Settings.GetInt(TermsKey) == 0)
        {
            HasPopupCGU = true;
            ControllerChargement.langueOK.AddListener(ShowCGU);
            ControllerChargement.ChangeLangue(ModelJoueur.Langue, force: true);
            return;
        }

        if (!HasPopupCGU) ComportementNotifsMobile.StartNotifs();
        ControllerExternalData.SendAction(new PHP_Login(FromInit.loginType)
        {
            id_device = ModelJoueur.DEVICE_UID,
            id_fb = FacebookController.FB_ID,
            langue = ModelJoueur.Langue,
            callback_empty = _LoginComplete,
        });
    }

    private static void ShowCGU()
    {
        ControllerChargement.langueOK.RemoveListener(ShowCGU);
        WebScreens.Current?.AskForConsent(CGU_OK);
    }

    private static void CGU_OK()
    {
        DeviceStore.Settings.Set(TermsKey, 1);
        DeviceStore.Settings.Save();
        _Login();
        ComportementNotifsMobile.AfficheDemandeNotif();
    }

    private static void _LoginComplete()
    {
        IsTextesReadyAfterLogin = false;
        WebScreens.Current?.AdvanceLoading();

        // First: if the texts are there, the next lines lead straight on, maybe into a match that is still running.
        if (ModelJoueur.no_clan > 0) ModelInfoClub.FromPreviousState();
        LocaleParser.AddListener(_TextesReadyAfterLogin);
        ControllerChargement.ChangeLangue(ModelJoueur.Langue, force: true);
        ControllerChargement.OnMinReady(_TextesReadyAfterLogin);
    }

    private static void _TextesReadyAfterLogin()
    {
        if (IsTextesReadyAfterLogin || ControllerExternalData.IsDeco) return;

        IsTextesReadyAfterLogin = true;
        WebScreens.Current?.AdvanceLoading();
        WebScreens.Current?.FinishLogin();
        ControllerExternalData.LoginReady = true;
        Stop();
        RequestsAllowed?.Invoke();
        if (ModelJoueur.etat != "actif")
        {
            ComportementErreurs.ResetGameFromError(RetourServeur.JOUEUR_SUSPENDU, null, -1);
            return;
        }

        Completion.Take(ref OnLoginCompleteAction)?.Invoke(true);

        FacebookController.ConnectFBIfPreviouslyConnected();
        SessionOpened?.Invoke();
        AdjustIntegration.SendLogin();
        LoginOK = true;
    }
}
