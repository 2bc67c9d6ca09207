/*
 * Connects the shell to the rest of the game. It lists the shell's work for a reset, each action
 * tagged with its ResetStep, and for a scene change. Wire joins events of other classes to the
 * shell's screens. Through GameShell.Current, callers that know only IGameShell reach
 * GameController and ScreenLoader.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Shell;

public sealed class ShellModule : GameModule, IGameShell
{
    /// <summary>
    /// CancelAutoSceneActivation clears PreventHideLoaderOnViewReady, so LoaderStays must come
    /// after SceneHeldBack; LoginComplete clears the flag again. The switch is cancelled before
    /// ForgetScene, or its routine could go on loading over the empty scene. The watchdog uses the
    /// default 35 seconds.
    /// </summary>
    public override (ResetStep Step, Action Act)[] Reset =>
    [
        (ResetStep.ScreenSleep, () => Device.StayAwake = false),
        (ResetStep.ViewsAndPopups, GameController.ForgetView),
        (ResetStep.ShellTimers, GameController.CancelTimers),
        (ResetStep.SceneHeldBack, GameController.CancelAutoSceneActivation),
        (ResetStep.SceneSwitch, GameController.CancelSwitchAndRoutines),
        (ResetStep.CurrentScene, GameController.ForgetScene),
        (ResetStep.WebView, MyWebView.ResetAll),
        (ResetStep.Dialogues, NativeDialogs.CloseDialogs),
        (ResetStep.Dialogues, () => PopupsManager.CloseAllPopUp()),
        (ResetStep.Dialogues, ReferencePopups.CloseAll),
        (ResetStep.LoadingScreen, ScreenLoader.PrepareInit),
        (ResetStep.LoaderStays, () => ScreenLoader.PreventHideLoaderOnViewReady = true),
        (ResetStep.Watchdog, () => GameController.StartAutoReset()),
        (ResetStep.Login, () => ComportementLogin.Start(GameController.LoginComplete)),
    ];

    public override Action[] SceneChange => [ReferencePopups.CloseAll, CloseWebPage, ScreenLoader.HideOverlays];

    /// <summary>
    /// ForgetDisconnection also zeroes NBAutoReset. Reset must leave that count alone, because
    /// AutoReset calls ParamsJeu.ResetVersion only when it reaches 1.
    /// </summary>
    public override Action[] FullReset =>
        [NativeDialogs.Forget, ScreenLoader.Forget, GameController.ForgetDisconnection, SoundManager.DoStopMusic];

    public override void Register() => GameScenes.Register();

    /// <summary>
    /// Meant to run once: a second call would add each event handler again.
    /// </summary>
    public override void Wire()
    {
        GameShell.Current = this;
        InactivityChecker.Resumed += GameController.RecoSocketIfNeeded;
        SoundManager.Langue = () => ModelJoueur.Langue;
        ComportementsPlateforme.PageRequested += MyWebView.AfficheWebView;
        ComportementsPlateforme.PageClosed += MyWebView.CloseWebView;
        ComportementShare.Copied += () => AffichageInfos.AfficheMessage(Texts.CopiedToShare, DelayFade: 3);
        ActionsAmis.ReturnRequested += () => ViewManager.AfficheMenu(appelServeurAvant: false, cancelPartie: true);
        ViewManager.ReturnedFromMatch += ActionsClub.FinCombatClub;
        WebScreens.Current = new ShellScreens();
    }

    private static void CloseWebPage()
    {
        if (MyWebView.IsOpen) ComportementsPlateforme.CloseIFrame();
    }

    bool IGameShell.IsDisconnected => GameController.IsDeco;

    void IGameShell.ShowNetworkError(bool visible)
    {
        if (visible) ScreenLoader.AfficheErrReseau();
        else ScreenLoader.MasqueErrReseau();
    }

    void IGameShell.ResetGame() => GameController.ResetGame();

    /// <summary>
    /// Without Init no login follows, and IsDeco keeps RecoSocketIfNeeded from connecting until
    /// LoginComplete succeeds.
    /// </summary>
    void IGameShell.Disconnect() => GameController.DoDeco();

    void IGameShell.HideLoader()
    {
        ScreenLoader.PreventHideLoaderOnViewReady = false;
        ScreenLoader.HideLoader();
    }
}
