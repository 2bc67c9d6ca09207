using Pellomar.Game.Params;
using Pellomar.Game.Util;

namespace Pellomar.Game.Shell;

public sealed partial class GameController
{
    /// <summary>Resets since the last view that was ready.</summary>
    private static int NBAutoReset;

    /// <summary>Starts the game, or starts it again.</summary>
    public static void Init() => GameModules.Reset();

    /// <summary>Starts the game again, from the login: after an error, or for another language or account.</summary>
    public static void ResetGame()
    {
        if (!Instance.IsAlive()) return;

        AssetsBundleLoader.TchouTchou();
        DoDeco();
        Init();
    }

    public static void DoDeco()
    {
        Disconnecting?.Invoke();
        Time.Scale = 1;
        PopupAutorise = false;
        IsDeco = true;
        SetTimeout.Remove(AutoReset);
        GameModules.Disconnect();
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

    internal static void CancelTimers()
    {
        SetTimeout.Remove(AutoReset);
        SetTimeout.Remove(ScreenLoader.HideLoader);
        SetTimeout.Remove(ForceChargerVueEnAttente);
    }

    internal static void ForgetView() => IsReady = PopupAutorise = false;

    internal static void ForgetDisconnection()
    {
        IsDeco = PopupAutorise = false;
        AllowSceneAutoActivation = true;
        NBAutoReset = 0;
        OnVueReady = null;
    }

    internal static void CancelSwitchAndRoutines()
    {
        CancelSwitch();
        Instance?.StopRoutines();
    }

    // The old scene goes too: what is broken in it would only fail again.
    internal static void ForgetScene()
    {
        VueActuelle = Scenes.None;
        SceneWaiting = null;
        OnVueReady = null;
        if (view.IsAlive()) Instance?.Stage.Scenes.LoadInSteps(GameShell.EmptyScene);
        view = null;
    }
}
