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
    public const string CleConditions = "AcceptedConditions";

    private static Task mdpDemande = Task.CompletedTask;
    private static bool _txtLoaded;
    private static bool _initOk;
    private static bool HasPopupCGU;
    private static bool IsTextesReadyAfterLogin;
    private static Action<bool>? OnLoginCompleteAction;

    /// <summary>Every request passes from now on, and no view is shown yet: the store starts here.</summary>
    public static event Action? RouteOuverte;

    /// <summary>The shell has sent the player to the first scene: the master is connected here.</summary>
    public static event Action? SessionOuverte;

    public static bool LoginOK { get; private set; }

    /// <param name="OnComplete">Called once, with true.</param>
    public static void Start(Action<bool> OnComplete)
    {
        Stop();
        LoginOK = false;
        OnLoginCompleteAction = OnComplete;
        Memoire.Relire();
        if (!_txtLoaded) _FirstInit();
        mdpDemande = PreferencesJoueur.DemanderMdp();
        _OuvrirLeCompte();
    }

    /// <summary>For tools, and for a scene that runs alone: logs in before it returns, without terms, screens or other services.</summary>
    public static void Entrer()
    {
        PreferencesJoueur.DemanderMdp().Wait();
        ModelPrincipal.Init();
        ModelJoueur.Langue = ControllerChargement.LangueDeDepart;
        ControllerExternalData.SendActionEtAttendre(new(ActionsServeur.INIT));
        ControllerExternalData.SendActionEtAttendre(new PHP_Login(FromInit.loginType) { langue = ModelJoueur.Langue });
        LocaleParser.LoadOffline(ModelJoueur.Langue);
        ControllerExternalData.IsDeco = false;
        ControllerExternalData.LoginReady = true;
    }

    /// <summary>A start that is given up waits for nothing any more.</summary>
    internal static void Stop()
    {
        SetTimeout.Remove(_OuvrirLeCompte);
        ControllerChargement.langueOK.RemoveListener(ShowCGU);
        ControllerChargement.MinReadyEvent.RemoveListener(_TextesReadyAfterLogin);
        LocaleParser.RemoveListener(_TextesReadyAfterLogin);
    }

    internal static void Oublier()
    {
        Stop();
        _txtLoaded = false;
        _initOk = false;
        IsTextesReadyAfterLogin = false;
        HasPopupCGU = false;
        ConnectGCManuel = false;
        RefaireMdp = null;
        ChangerDeDossier = null;
        LoginOK = false;
        OnLoginCompleteAction = null;
        OnLoginGameServiceComplete = null;
    }

    // Something to read, should the server not answer: the texts of the last run, else those that come with the game.
    private static void _FirstInit()
    {
        if (LocaleParser.Gardes is not var (json, url, langue) || !ControllerChargement.TextesFromJSON(json, url, langue))
        {
            ModelJoueur.Langue = ControllerChargement.LangueDeDepart;
            if (LocaleParser.GetOfflineTextLang(ModelJoueur.Langue) is { } embarques) ControllerChargement.PreloadOfflineTexts(embarques);
        }

        _txtLoaded = true;
        EcransDuWeb.Actuels?.TextesPrets();
    }

    private static void _OuvrirLeCompte()
    {
        if (!mdpDemande.IsCompleted)
        {
            SetTimeout.Add(_OuvrirLeCompte, 0);
            return;
        }

        if (!CompteLisible()) return;

        if (string.IsNullOrEmpty(ModelJoueur.DEVICE_UID)) ModelJoueur.DEVICE_UID = Appareil.Identifiant;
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
        EcransDuWeb.Actuels?.PreparerLogin();

        // Asked without its password, the server would refuse the account, and the account would be forgotten.
        if (PreferencesJoueur.MdpHorsDePortee) ComportementErreurs.ResetGameFromError("no keyring", ListeErreurs.TROUSSEAU_ABSENT);
        else ControllerExternalData.SendAction(new(ActionsServeur.INIT) { callback_empty = _InitComplete });
    }

    private static void _InitComplete()
    {
        if (_initOk) return;

        _initOk = true;
        EcransDuWeb.Actuels?.EtapeFranchie();
        _Login();
    }

    private static void _Login()
    {
        if (Memoire.Reglages.GetInt(CleConditions) == 0)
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
        EcransDuWeb.Actuels?.DemanderAccord(CGU_OK);
    }

    private static void CGU_OK()
    {
        Memoire.Reglages.Set(CleConditions, 1);
        Memoire.Reglages.Save();
        _Login();
        ComportementNotifsMobile.AfficheDemandeNotif();
    }

    private static void _LoginComplete()
    {
        IsTextesReadyAfterLogin = false;
        EcransDuWeb.Actuels?.EtapeFranchie();
        LocaleParser.AddListener(_TextesReadyAfterLogin);
        ControllerChargement.ChangeLangue(ModelJoueur.Langue, force: true);
        ControllerChargement.OnMinReady(_TextesReadyAfterLogin);
        if (ModelJoueur.no_clan > 0) ModelInfoClub.FromPreviousState();
    }

    private static void _TextesReadyAfterLogin()
    {
        if (IsTextesReadyAfterLogin || ControllerExternalData.IsDeco) return;

        IsTextesReadyAfterLogin = true;
        EcransDuWeb.Actuels?.EtapeFranchie();
        EcransDuWeb.Actuels?.LoginTermine();
        ControllerExternalData.LoginReady = true;
        Stop();
        RouteOuverte?.Invoke();
        if (ModelJoueur.etat != "actif")
        {
            ComportementErreurs.ResetGameFromError(RetourServeur.JOUEUR_SUSPENDU, null, -1);
            return;
        }

        var termine = OnLoginCompleteAction;
        OnLoginCompleteAction = null;
        termine?.Invoke(true);

        FacebookController.ConnectFBIfPreviouslyConnected();
        SessionOuverte?.Invoke();
        AdjustIntegration.SendLogin();
        LoginOK = true;
    }
}
