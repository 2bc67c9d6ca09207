using Pellomar.Game.Fight;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Shell;

public sealed partial class GameController
{
    public enum Scenes
    {
        None = -1,
        Home = 1,
        Jeu = 2,
    }

    private static readonly Dictionary<Scenes, string> ScenesName = new()
    {
        [Scenes.Home] = GameScenes.Home,
        [Scenes.Jeu] = Battlefield.Scene,
    };

    private static AbsView? view;
    private static Action? OnVueReady;
    private static (Scenes Id, Action? OnReady)? SceneWaiting;
    private static Routine? closing;
    private static Routine? sceneSwitch;
    private static SceneLoad? sceneLoad;
    private static bool AllowSceneAutoActivation = true;

    /// <summary>A scene that was held back will never appear: whoever has covered the screen for it uncovers it.</summary>
    public static event Action? HeldSceneAbandoned;

    /// <summary>The scene on screen, or on its way.</summary>
    public static Scenes VueActuelle { get; private set; } = Scenes.None;

    /// <summary>
    /// Switches to a scene. During a switch the request waits for its end, two seconds at most, and only the latest one is kept. For the
    /// scene that is current only <paramref name="OnReady"/> is taken over.
    /// </summary>
    /// <param name="OnReady">Called once when the view has started.</param>
    /// <param name="fromCancelPartie">A match on its way is given up first.</param>
    /// <param name="reload">Also when the scene is current: another match.</param>
    public static void AfficherVue(Scenes id, Action? OnReady = null, bool fromCancelPartie = false, bool reload = false)
    {
        if (fromCancelPartie) CancelAutoSceneActivation();
        if (id == VueActuelle && !reload)
        {
            OnVueReady = OnReady;
            return;
        }

        CustomInput.Reinit();
        if (sceneSwitch is null)
        {
            Change(id, OnReady, close: true);
            return;
        }

        SceneWaiting = (id, OnReady);
        SetTimeout.Add(ForceChargerVueEnAttente, 2);
    }

    /// <summary>Says whether loaded scenes may appear. They are held back until the screen is covered, or their match is ready.</summary>
    public static void SetAutoSceneActivation(bool allow)
    {
        AllowSceneAutoActivation = allow;
        if (sceneLoad is not null) sceneLoad.AllowActivation = allow;
    }

    /// <summary>Gives up a scene that is held back: it never appears.</summary>
    public static void CancelAutoSceneActivation()
    {
        ScreenLoader.PreventHideLoaderOnViewReady = false;
        AllowSceneAutoActivation = true;
        if (sceneLoad is not { AllowActivation: false }) return;

        CancelSwitch();
        HeldSceneAbandoned?.Invoke();
    }

    /// <summary>Serves the request that waits now, whatever the switch under way has reached.</summary>
    public static void ForceChargerVueEnAttente()
    {
        if (SceneWaiting is not var (id, OnReady)) return;

        CancelSwitch();
        Change(id, OnReady, close: false);
    }

    /// <summary>The view of the scene that is loaded is there: it will be prepared, then started.</summary>
    public static void OnViewAwake(AbsView nouvelle) => view = nouvelle;

    /// <summary>Sends the current view off, ahead of a switch that is sure to come.</summary>
    public static void PreparerFermetureDeVue() => closing ??= Instance?.Run(CloseView());

    private static void Change(Scenes id, Action? OnReady, bool close)
    {
        if (!Instance.IsAlive()) return;

        if (id == Scenes.Home) StartAutoReset(20);
        SetTimeout.Remove(ForceChargerVueEnAttente);
        SetTimeout.Remove(ScreenLoader.HideLoader);
        VueActuelle = id;
        RecoSocketIfNeeded();
        OnVueReady = OnReady;
        SceneWaiting = null;
        if (close) PreparerFermetureDeVue();
        sceneSwitch = Instance.Run(Instance.LoadSceneAsync(id));
    }

    private static void CancelSwitch()
    {
        sceneSwitch?.Stop();
        if (sceneLoad is not null) Stage.Current.Scenes.Cancel(sceneLoad);
        sceneSwitch = null;
        sceneLoad = null;
        closing = null;
    }

    private static IEnumerator<Wait> CloseView()
    {
        // A paused match has stopped the time, and the waiting below needs it.
        Time.Scale = 1;
        if (view.IsAlive()) yield return Wait.For(view.StopView());
        // The shutters of a match cover the screen already.
        if (MatchLauncher.IsLaunching) yield break;

        ScreenLoader.ShowLoader();
        yield return Wait.For(0.3f);
    }

    private IEnumerator<Wait> LoadSceneAsync(Scenes id)
    {
        // Wait for a frame first: the caller must have stored this routine in "sceneSwitch" before anything in it can fail.
        yield return Wait.Frame;
        if (closing is not null) yield return closing;

        if (id != Scenes.Jeu) CancelAutoSceneActivation();
        Stage.Scenes.Load(GameShell.EmptyScene);
        view = null;
        IsReady = false;
        yield return Wait.For(0.15f);
        GameModules.ChangeScene();
        yield return Wait.For(0.1f);

        sceneLoad = Stage.Scenes.LoadInSteps(ScenesName[id], AllowSceneAutoActivation);
        while (!sceneLoad.IsDone)
        {
            ScreenLoader.ProgressActu = sceneLoad.Progress;
            yield return Wait.Frame;
        }

        sceneLoad = null;
        if (SceneWaiting is not null)
        {
            ForceChargerVueEnAttente();
            yield break;
        }

        ScreenLoader.StepActuLoading++;
        yield return Wait.For(0.5f);
        if (view.IsAlive()) sceneSwitch = Run(PrepareSceneAsync(view));
        else ResetGame();
    }

    private IEnumerator<Wait> PrepareSceneAsync(AbsView view)
    {
        Run(view.PrepareView());
        while (!view.IsDone)
        {
            ScreenLoader.ProgressActu = view.Progress;
            yield return Wait.Frame;
        }

        ScreenLoader.ProgressActu = 1;
        GC.Collect();
        yield return Wait.For(0.2f);
        ViewReady(view);
    }

    private static void ViewReady(AbsView view)
    {
        sceneSwitch = null;
        closing = null;
        StopAutoReset();
        if (SceneWaiting is var (id, OnReady)) AfficherVue(id, OnReady);
        else DoViewReady(view);
    }

    private static void DoViewReady(AbsView view)
    {
        InactivityChecker.StartInactivityCheck();
        view.ResolutionChanged();
        view.UpdateView();
        view.DoStartView();
        if (!ScreenLoader.PreventHideLoaderOnViewReady) SetTimeout.Add(ScreenLoader.HideLoader, 0.6f);
        IsReady = true;
        Log.Write($"[GameController] in view: {VueActuelle}");
        RecoSocketIfNeeded();
        Completion.Take(ref OnVueReady)?.Invoke();
    }
}
