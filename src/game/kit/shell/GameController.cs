using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Shell;

/// <summary>
/// Lives for the whole run: starts the game, sends the player to the right scene, and begins again after an error. Without an instance, in
/// a scene that runs alone, nobody switches scenes.
/// </summary>
public sealed partial class GameController : Component
{
    /// <summary>Seconds: the first lesson has no end but its victory.</summary>
    private const int firstLessonDuration = 9999999;

    private const float gameServiceDelay = 5;
    private const int lowEndMemory = 900 << 20, lowEndWidth = 1000;

    public static GameController? Instance { get; private set; }

    /// <summary>For developers: a button over everything that starts the game again. Hidden until it is asked for.</summary>
    public SceneObject? BoutonErreur { get; init; }

    /// <summary>The home already runs, its player logged in: the controller takes it over, and does not begin with the login.</summary>
    public bool IsHomeRunning { get; init; }

    /// <summary>Popups may be shown: from a login to the next reset.</summary>
    public static bool PopupAutorise { get; private set; }

    /// <summary>A view is shown.</summary>
    public static bool IsReady { get; private set; }

    /// <summary>Between a disconnection and the next login.</summary>
    public static bool IsDeco { get; private set; }

    /// <summary>A login has ended well; the first scene follows.</summary>
    public static event Action? Connected;

    /// <summary>The link to the server is about to end, by a disconnection or with the program: what still waits must leave now.</summary>
    public static event Action? Disconnecting;

    public static bool AnimeCameraFromTopEnCours => cameraM3 is { HasAnimFromTop: true };

    // Each scene brings its own camera.
    private static M3Camera? cameraM3 => Camera.Main?.Get<M3Camera>();

    /// <summary>Where a finished login sends the player.</summary>
    public static void LoginComplete(bool success)
    {
        if (!success)
        {
            ResetGame();
            return;
        }

        ActionsMenu.GetPays();
        Log.Write($"[GameController] no_joueur:{ModelJoueur.IDJoueur} no_club:{ModelJoueur.no_clan}");
        PopupAutorise = true;
        IsDeco = false;
        ScreenLoader.PreventHideLoaderOnViewReady = false;
        Connected?.Invoke();
        if (ModelPartieEnCours.etat) MatchLauncher.Current?.RejoinMatch(auto: true, force: false);
        else if (ModelJoueur.partie_gagne == 0) MatchLauncher.Current?.LaunchLesson(lesson: 0, firstLessonDuration);
        else
        {
            AfficherVue(Scenes.Home, ComportementLogin.StartConnectGameService);
            return;
        }

        if (ModelPrincipal.HasCompteLinkGameCenter) ComportementLogin.StartConnectGameService();
        else SetTimeout.Add(ComportementLogin.StartConnectGameService, gameServiceDelay);
    }

    /// <summary>
    /// At home, connects to the master if there is no connection. A match does without, and so does a game that has been disconnected, until
    /// its next login.
    /// </summary>
    public static void RecoSocketIfNeeded()
    {
        if (VueActuelle == Scenes.Home && !IsDeco) MasterSocketIO.ConnectIfNotConnecting();
    }

    /// <summary>Asks the view on screen to show what the models hold now.</summary>
    public static void UpdateView()
    {
        if ((IsReady || !Instance.IsAlive()) && view.IsAlive()) view.UpdateView();
    }

    /// <summary>The camera of a match comes down from the sky.</summary>
    public static void DoAnimeCameraFromTop() => cameraM3?.AnimFromTop();

    /// <summary>A modest machine: little memory, or a narrow screen.</summary>
    public static bool IsSDDevice() => GC.GetGCMemoryInfo().TotalAvailableMemoryBytes < lowEndMemory || Screen.Width < lowEndWidth;

    public static void AfficheBoutonErreur() => Instance?.BoutonErreur?.Active = true;

    public static void HideBoutonErreur() => Instance?.BoutonErreur?.Active = false;

    public static void QuitKalvoria() => Device.Quit();

    protected override void OnCreate()
    {
        if (Instance.IsAlive())
        {
            Owner.Destroy();
            return;
        }

        Instance = this;
        if (!IsHomeRunning) return;

        VueActuelle = Scenes.Home;
        IsReady = PopupAutorise = true;
        RecoSocketIfNeeded();
    }

    protected override void OnStart()
    {
        if (Instance != this) return;

        // All that is on the screen was laid out for another one.
        ResolutionUtils.OnResolutionChange += static _ =>
        {
            if (VueActuelle != Scenes.None) ResetGame();
        };
        if (IsHomeRunning) return;

        ParamsJeu.FromLocalFile();
        Init();

        // The closing of a view begins with a pause. Begun now, without a view, it passes during the login.
        PreparerFermetureDeVue();
    }

    protected override void OnQuit()
    {
        MasterSocketIO.IgnoreErrors = true;
        Disconnecting?.Invoke();
    }

    protected override void OnDestroy()
    {
        if (Instance != this) return;

        Instance = null;
        view = null;
        VueActuelle = Scenes.None;
        IsReady = false;
        SceneWaiting = null;
        closing = null;
        sceneSwitch = null;
        sceneLoad = null;
    }
}
