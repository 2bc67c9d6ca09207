/*
 * Lets the web client show dialogs, messages and loading progress through IWebScreens.
 * ShellModule.Wire puts an instance in WebScreens.Current. The class keeps no state of its own:
 * its methods pass their calls on to the dialogs, popups, ScreenLoader or GameController.
 */
using Pellomar.Game.Web;

namespace Pellomar.Game.Shell;

/// <summary>The shell's screens, for the web client below it.</summary>
internal sealed class ShellScreens : IWebScreens
{
    private const float readingSeconds = 5;

    public void ShowError(string title, string text, string button, Action after, bool preventReset) =>
        NativeDialogs.AfficheDialog(title, text, button, after, forceAffichage: true, preventReset);

    public void Ask(
        string title, string text, (string Name, Action Action) yes, (string Name, Action Action) no, bool force, Action? onNoReply) =>
        NativeDialogs.Ask(new(title, text, yes.Name, yes.Action, no.Name, no.Action, onNoReply), force);

    public void CloseDialogs() => NativeDialogs.CloseDialogs();

    public void AskForConsent(Action accepted)
    {
        // Reading the terms may take longer than the watchdog's delay, and a reset would then
        // interrupt it. Acceptance starts a new 35 seconds before the login goes on, so what
        // follows is watched again.
        GameController.StopAutoReset();
        PopUpCGU.CallPopUpCGU(() =>
        {
            GameController.StartAutoReset();
            accepted();
        });
    }

    public void AskForReview(Action yes) => PopUpRating.CallPopUpRating(yes);

    public void ShowMessage(string text) => AffichageInfos.AfficheMessage(text);

    public void ShowLongMessage(string text) => AffichageInfos.AfficheMessage(text, DelayFade: readingSeconds);

    public void UpdateView() => GameController.UpdateView();

    public void UpdateTexts() => ScreenLoader.UpdateTextes();

    /// <summary>
    /// Does three of the steps in ShellModule.Reset, but leaves the scene, its timers and the
    /// watchdog as they are.
    /// </summary>
    public void PrepareLogin()
    {
        MyWebView.ResetAll();
        NativeDialogs.CloseDialogs();
        ScreenLoader.PrepareInit();
    }

    public void AdvanceLoading() => ScreenLoader.StepActuLoading++;

    public void FinishLogin() => ScreenLoader.FakeLoading = false;

    public void ShowOverlay() => ScreenLoader.ShowOverlay();

    public void HideOverlay() => ScreenLoader.HideOverlay();
}
