/*
 * Connects to the platform's game service and settles which account the game goes on with. A start
 * or a manual request leads through _ConnectSocialServices to the authentication callback, which
 * sets the identity in ModelJoueur; SocialServiceAuthChanged then either finishes or asks the
 * server. The server's answer may put a question to the player, whose choice restarts the game,
 * signs out or finishes. _SocialServiceComplete saves the outcome, calls the waiting callback and
 * lets the login go on. One callback field serves connection and disconnection, so a new attempt
 * replaces the callback of the one before.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

// Keeps the game's account and that of the platform's game service together.
public static partial class ComportementLogin
{
    private const string lastAccountKey = "lastGC";
    private const string autoConnectKey = "force_connect_GameCenter";
    private const string connectionGuard = "game_service_connect";
    private const string disconnectionGuard = "game_service_deconnect";
    /// <summary>
    /// Stands for having no account, also in what is sent to the server. Being shorter than
    /// minAccountLength, it is never remembered as the last account.
    /// </summary>
    private const string noAccount = "0";
    private const int maxNameLength = 16;
    private const int minAccountLength = 5;

    private static Action? OnLoginGameServiceComplete;

    /// <summary>
    /// The last step of a start is over, with or without a game service: links that open the game are delivered from here on, and a
    /// master connection that has not joined its clan is opened again.
    /// </summary>
    public static event Action? ServicesReady;

    /// <summary>The player has asked for the attempt under way.</summary>
    public static bool ConnectGCManuel { get; private set; }

    private static IGameService GameService => Platform.GameService;

    /// <summary>
    /// Automatic connection is on until it has been stored as off, so a first start tries. A linked
    /// account is tried whatever that setting says.
    /// </summary>
    public static void StartConnectGameService()
    {
        var linked = ModelPrincipal.HasCompteLinkGameCenter;
        if (!linked && DeviceStore.Settings.GetInt(autoConnectKey, 1) != 1)
        {
            ContinueLogin();
            return;
        }

        // When the account last used on this device is not the linked one, the attempt is treated
        // as the player's own, with the overlay shown.
        var force = linked && DeviceStore.Settings.GetString(lastAccountKey) != ModelPrincipal.compte_link_game_center;
        _ConnectSocialServices(null, force, isManual: force);
    }

    public static void ConnectSocialServicesManuel(Action? OnComplete)
    {
        // The attempt goes on after this message, so that it still reaches the common end, where
        // OnComplete is called.
        if (!GameService.IsAvailable) WebScreens.Current?.ShowMessage(Texts.UnavailableHere);
        _ConnectSocialServices(OnComplete, force: true, isManual: true);
    }

    /// <summary>
    /// Forgets the account and automatic connection before signing out, so a later start does not
    /// reconnect by itself unless the game has a linked account. Without a connection the final
    /// step is called directly.
    /// </summary>
    internal static void _DisconnectSocialServices(Action? OnComplete)
    {
        Log.Write("[ComportementLogin] _DisconnectSocialServices");
        DeviceStore.Settings.Remove(lastAccountKey);
        RememberAutoConnect(false);
        WebScreens.Current?.ShowOverlay();
        OnLoginGameServiceComplete = OnComplete;
        InactivityChecker.PreventResetAfterFocusIn(disconnectionGuard);
        if (GameService.IsConnected) GameService.SignOut(_SocialServicesDecoComplete);
        else _SocialServicesDecoComplete(success: true, error: null);
    }

    private static void _ConnectSocialServices(Action? OnComplete, bool force, bool isManual)
    {
        Log.Write($"[ComportementLogin] _ConnectSocialServices available:{GameService.IsAvailable} - force:{force} - manuel:{isManual}");
        if (force) WebScreens.Current?.ShowOverlay();
        // The linked account must not stay on the ignored list, or the authentication callback
        // would treat it as not recognised.
        if (ModelPrincipal.HasCompteLinkGameCenter && PreferencesJoueur.ignored_game_center == ModelPrincipal.compte_link_game_center)
            PreferencesJoueur.ignored_game_center = "";

        ConnectGCManuel = isManual;
        OnLoginGameServiceComplete = OnComplete;
        // Each guard set here is lifted in the completion callback under the same key; a path that
        // skipped the callback would leave it in force.
        InactivityChecker.PreventResetAfterFocusIn(connectionGuard);
        // When already connected, the callback is run at once as a success; when unavailable, as a
        // failure. All three cases thus share one path.
        if (GameService is { IsAvailable: true, IsConnected: false }) GameService.Authenticate(_SocialServicesAuthenticateComplete);
        else _SocialServicesAuthenticateComplete(GameService.IsAvailable, error: null);
    }

    private static void _SocialServicesAuthenticateComplete(bool success, string? error)
    {
        Log.Write($"[ComportementLogin] _SocialServicesAuthenticateComplete success:{success} - error:{error}");
        InactivityChecker.StopPreventResetAfterFocusIn(connectionGuard);

        // An account the player has declined counts as no connection, even after a successful
        // sign-in. The identity is then the last one stored on the device, or "0", and the name is
        // empty.
        var isRecognized = (success || GameService.IsConnected) && GameService.Id != PreferencesJoueur.ignored_game_center;
        var account = isRecognized ? GameService.Id : DeviceStore.Settings.GetString(lastAccountKey, noAccount);
        ModelJoueur.SocialPlatform_ID = string.IsNullOrEmpty(account) ? noAccount : account;
        ModelJoueur.SocialPlatform_NAME = isRecognized ? string.Concat((GameService.Alias ?? "").Take(maxNameLength)) : "";
        RememberAutoConnect(isRecognized);
        SocialServiceAuthChanged();
    }

    /// <summary>
    /// The outcome is only logged: the game goes on without an account even if the sign-out failed.
    /// </summary>
    private static void _SocialServicesDecoComplete(bool success, string? error)
    {
        Log.Write($"[ComportementLogin] _SocialServicesDecoComplete success:{success} - error:{error}");
        InactivityChecker.StopPreventResetAfterFocusIn(disconnectionGuard);
        ModelJoueur.SocialPlatform_ID = noAccount;
        ModelJoueur.SocialPlatform_NAME = "";
        RememberAutoConnect(false);
        SocialServiceAuthChanged();
    }

    /// <summary>
    /// The server is asked only when the game has a linked account and the current identity
    /// differs. With "ABCDE" linked and "0" current it is asked; with nothing linked, or "ABCDE" on
    /// both sides, the login finishes.
    /// </summary>
    private static void SocialServiceAuthChanged()
    {
        var linked = ModelPrincipal.compte_link_game_center;
        if (string.IsNullOrEmpty(linked) || linked == ModelJoueur.SocialPlatform_ID)
        {
            Log.Write("[ComportementLogin] SocialServiceAuthChanged nothing to link");
            _SocialServiceComplete();
            return;
        }

        Log.Write($"SocialServiceAuthChanged compte sync different -> compte_link_game_center:{linked}"
            + $" - {ModelJoueur.SocialPlatform_ID} - {ModelJoueur.SocialPlatform_NAME}");
        PreferencesJoueur.ignored_game_center = "";
        // The callback takes no argument and reads the answer from FromSyncGameCenter, so what an
        // earlier request left there is cleared first.
        FromSyncGameCenter.Reset();
        ControllerExternalData.SendAction(new PHP_SyncGameCenter
        {
            service_demande = 1,
            id_device = ModelJoueur.DEVICE_UID ?? "",
            id_game_center = ModelJoueur.SocialPlatform_ID,
            nom_game_center = ModelJoueur.SocialPlatform_NAME,
            callback_empty = _SyncSocialServiceRetourServeur,
        });
    }

    /// <summary>
    /// Reads the stored answer rather than an argument, so it can run again and repeat the question
    /// after a failed sign-out. An answer outside the known cases throws.
    /// </summary>
    private static void _SyncSocialServiceRetourServeur()
    {
        var answer = FromSyncGameCenter.action;
        var service = ModelTexte.GetTexte(ModelTexte.NOM_GAME_SERVICE);
        Log.Write($"_SyncSocialServiceRetourServeur cas:{answer}");
        WebScreens.Current?.HideOverlay();
        switch (answer)
        {
            case 0:
                _SocialServiceComplete();
                break;
            case 1:
                Ask(service, Texts.LinkAccountAlreadyLinked,
                    (Texts.AccountStartAfresh, DeconnectionGameCenter_OUI), (Texts.AccountKeep, DeconnectionGameCenter_NON));
                break;
            case 2:
                Ask(Texts.AccountFound, Texts.LinkAccountFound,
                    (Texts.AccountResume, _ConfirmLinkGameCenter), (Texts.AccountStay, _CancelLinkGameCenter));
                break;
            // The two actions are in the reverse order of case 1: here the first choice signs out
            // to try another account, and the second resets the preferences.
            case 3:
                Ask(service, Texts.LinkAccountOther,
                    (Texts.AccountGoBack, DeconnectionGameCenter_NON), (Texts.AccountSwitch, DeconnectionGameCenter_OUI));
                break;
            case -1:
                GameShell.Current?.ResetGame();
                break;
            default:
                throw new MyException($"[ComportementLogin] _SyncSocialServiceRetourServeur cas non prévu : {answer}");
        }

        // Unanswered, it is asked again at the next start.
        void Ask(string title, string text, (string, Action) yes, (string, Action) no) => WebScreens.Current?.Ask(
            title, text.Replace("{nom_game_center}", service).Replace("{nom_du_joueur}", FromSyncGameCenter.nom_du_joueur), yes, no,
            force: true, onNoReply: _SocialServiceComplete);
    }

    /// <summary>
    /// Replaces the stored player number and password by those from the server, then restarts, so
    /// that the game starts again with the account found.
    /// </summary>
    private static void _ConfirmLinkGameCenter()
    {
        PreferencesJoueur.no_joueur = FromSyncGameCenter.nouveau_no_joueur;
        PreferencesJoueur.mdp = FromSyncGameCenter.nouveau_mdp ?? "";
        PreferencesJoueur.ignored_game_center = "";
        PreferencesJoueur.force_recheck_notifs_push_ios = true;
        GameShell.Current?.ResetGame();
    }

    /// <summary>
    /// The identity is copied to the ignored list before it is cleared, so later attempts do not
    /// recognise it. With it cleared, _SocialServiceComplete forgets the last account and turns
    /// automatic connection off, whether or not the sign-out succeeds.
    /// </summary>
    private static void _CancelLinkGameCenter()
    {
        PreferencesJoueur.ignored_game_center = ModelJoueur.SocialPlatform_ID ?? "";
        ModelJoueur.SocialPlatform_ID = null;
        GameService.SignOut((_, _) => _SocialServiceComplete());
    }

    /// <summary>
    /// After a sign-out the connection is tried afresh, which gives the player the chance to use
    /// another account. If the sign-out fails, the same question is put again.
    /// </summary>
    private static void DeconnectionGameCenter_NON() => GameService.SignOut((success, _) =>
    {
        if (success) _ConnectSocialServices(null, force: true, isManual: false);
        else _SyncSocialServiceRetourServeur();
    });

    private static void DeconnectionGameCenter_OUI()
    {
        PreferencesJoueur.ResetAll();
        GameShell.Current?.ResetGame();
    }

    private static void _SocialServiceComplete()
    {
        WebScreens.Current?.HideOverlay();
        // An identity under five characters, such as "0", or null counts as none: its key is
        // removed and automatic connection is turned off.
        var account = ModelJoueur.SocialPlatform_ID is { Length: >= minAccountLength } known ? known : null;
        if (account is null) DeviceStore.Settings.Remove(lastAccountKey);
        else DeviceStore.Settings.Set(lastAccountKey, account);
        RememberAutoConnect(account is not null);

        // The caller's callback comes before ContinueLogin, so it runs before ServicesReady is
        // raised.
        Completion.Take(ref OnLoginGameServiceComplete)?.Invoke();
        ContinueLogin();
    }

    /// <summary>
    /// Also called straight from StartConnectGameService when no connection is wanted, so
    /// ServicesReady does not depend on an attempt.
    /// </summary>
    private static void ContinueLogin()
    {
        ServicesReady?.Invoke();
        ComportementNotifsMobile.SendNotifIDToServer();
    }

    /// <summary>
    /// Callers change lastAccountKey before this call, so the one Save covers that change as well.
    /// </summary>
    private static void RememberAutoConnect(bool auto)
    {
        DeviceStore.Settings.Set(autoConnectKey, auto ? 1 : 0);
        DeviceStore.Settings.Save();
    }
}
