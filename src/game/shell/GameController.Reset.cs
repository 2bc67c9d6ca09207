namespace Pellomar.Game;

public sealed partial class GameController
{
    /// <summary>What a start and a reset bring back, in this order. Each subsystem fills its own line; the empty ones wait for theirs.</summary>
    private static readonly (string Nom, Action? Faire)[] etapes =
    [
        ("screen sleep", () => Device.StayAwake = false),
        ("views and popups", () => (IsReady, PopupAutorise) = (false, false)),
        ("focus guards", null),
        ("purchase under way", null),
        ("timers of the shell", AnnulerMinuteries),
        ("scene held back", CancelAutoSceneActivation),
        ("scene switch", AbandonnerTout),
        ("current scene", OublierScene),
        ("camera from the top", null),
        ("island", null),
        ("clan search", null),
        ("home navigation", null),
        ("gem promotions", null),
        ("running match", ModelPartieEnCours.Reset),
        ("web view", MyWebView.ResetAll),
        ("dialogues", FermerDialogues),
        ("deep links", null),
        ("social login", null),
        ("menu, friends and pot actions", null),
        ("master connection", null),
        ("card upgrade", null),
        ("loading screen", ScreenLoader.PrepareInit),
        ("match transitions", GestionTransition.Reinit),
        ("player", ModelJoueur.ResetStatic),
        ("club actions", null),
        ("text input", CustomInput.Reinit),
        ("clan duel", null),
        ("sprite input", () => MyClickRaycaster.Enabled = false),
        ("shop, mailbox and match actions", null),
        ("match launcher", LancementPartieClient.Reset),
        ("match-3 board", null),
        ("sheets", null),
        ("downloaded images", null),
        ("match events", MultiplayerEventsManager.Reset),
        ("game server client", () => Quillvexs_Client.type_de_partie = TypeDePartie.none),
        ("shop notification", null),
        // From here on errors are shown again: those of the login too, which may come at once and stop the watchdog.
        ("error sink", () => ComportementErreurs.PreventResetGame = false),
        ("loader stays", () => ScreenLoader.PreventHideLoaderOnViewReady = true),
        ("watchdog", () => StartAutoReset()),
        ("login", () => ComportementLogin.Start(LoginComplete)),
    ];

    /// <summary>Resets since the last view that was ready.</summary>
    private static int NBAutoReset;

    /// <summary>Starts the game, or starts it again.</summary>
    public static void Init()
    {
        foreach (var (nom, faire) in etapes)
        {
            try
            {
                faire?.Invoke();
            }
            // What is broken must not keep the rest from starting again.
            catch (Exception erreur)
            {
                Log.Error($"[GameController] reset of {nom}: {erreur}");
            }
        }
    }

    /// <summary>Everything from the start: after an error, or for another language or account.</summary>
    public static void ResetGame()
    {
        if (!Instance.IsAlive()) return;

        AssetsBundleLoader.TchouTchou();
        DoDeco();
        Init();
    }

    public static void DoDeco()
    {
        Time.Scale = 1;
        (PopupAutorise, IsDeco) = (false, true);
        SetTimeout.Remove(AutoReset);
        ComportementLogin.Stop();
    }

    /// <summary>Resets the game unless a view is ready by then.</summary>
    public static void StartAutoReset(float delay = 35) => SetTimeout.Add(AutoReset, delay);

    public static void StopAutoReset()
    {
        NBAutoReset = 0;
        SetTimeout.Remove(AutoReset);
    }

    private static void AutoReset()
    {
        // Broken rules may be what holds the game up: the first time they are asked for again.
        if (++NBAutoReset == 1) ParamsJeu.ResetVersion();
        ResetGame();
    }

    private static void AnnulerMinuteries()
    {
        SetTimeout.Remove(AutoReset);
        SetTimeout.Remove(ScreenLoader.HideLoader);
        SetTimeout.Remove(ForceChargerVueEnAttente);
    }

    private static void FermerDialogues()
    {
        NativeDialogs.CloseDialogs();
        PopupsManager.CloseAllPopUp();
    }

    private static void AbandonnerTout()
    {
        Abandonner();
        Instance?.StopRoutines();
    }

    // The old scene goes too: what is broken in it would only fail again.
    private static void OublierScene()
    {
        (VueActuelle, SceneWaiting, OnVueReady) = (Scenes.None, null, null);
        if (vue.IsAlive()) Instance?.Stage.Scenes.LoadInSteps(SceneDePassage);
        vue = null;
    }
}
