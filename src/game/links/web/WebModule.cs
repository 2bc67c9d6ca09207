/*
 * Ties the web client's static state to the life of the game. The shell gets lists of actions from
 * it for a restart, a disconnection, a change of scene and a full reset, and the classes named in
 * them clear their own fields. Wire fills the hooks through which the models and the locale parser
 * reach web code they do not reference themselves.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

public sealed class WebModule : GameModule
{
    public override (ResetStep Step, Action Act)[] Reset =>
    [
        (ResetStep.FocusGuards, InactivityChecker.ResetPreventResetAfterFocusIn),
        (ResetStep.ShellTimers, () => SetTimeout.Remove(ComportementLogin.StartConnectGameService)),
        (ResetStep.SocialLogin, FacebookController.OnResetGame),
        (ResetStep.MenuFriendsAndPotActions, ActionsMenu.Reset),
        (ResetStep.MenuFriendsAndPotActions, ActionsPots.ResetStatics),
        (ResetStep.ShopMailboxAndMatchActions, ActionsMessagerie.Reset),
        (ResetStep.DownloadedImages, ControllerChargement.ClearAllLoadedImages),
        (ResetStep.ErrorSink, () => ComportementErreurs.PreventResetGame = false),
    ];

    public override Action[] Disconnection =>
    [
        () => ControllerExternalData.IsDeco = true,
        ComportementLogin.Stop,
        InactivityChecker.StopInactivityCheck,
    ];

    public override Action[] SceneChange => [ControllerChargement.ClearAllLoadedImages];

    /// <summary>
    /// Goes deeper than Reset: ControllerChargement.Forget, for one, also drops the listeners and
    /// the loaded language, which a plain restart keeps.
    /// </summary>
    public override Action[] FullReset =>
    [
        ControllerExternalData.Forget,
        ControllerChargement.Forget,
        ComportementLogin.Forget,
        InactivityChecker.Forget,
        ActionsMenu.Forget,
        ActionsPots.ResetStatics,
        ActionsMessagerie.Reset,
        Platform.Forget,
        ComportementNotifsMobile.Forget,
        FacebookController.Forget,
        AmiFB.Forget,
        Loaders.Forget,
        () => AdjustIntegration.IsInit = false,
        () => DeviceInfo.SimulatedNetwork = null,
        ComportementErreurs.Forget,
    ];

    /// <summary>
    /// Meant to run once: the assignments could be repeated, but each += would add a second
    /// handler, and an analytics event would then be sent twice.
    /// </summary>
    public override void Wire()
    {
        MyException.ErrorSink = ComportementErreurs.ResetGameFromError;
        ModelPrincipal.AnalyticsEventRequested += AdjustIntegration.SendEvent;
        ModelPrincipal.SessionRefreshed += ControllerExternalData.PrepareRefreshSession;
        LocaleParser.Download = ControllerChargement.Download;
        // A refused document must leave the cache, or the next load could be handed the same one.
        LocaleParser.Refused += url => WWWLoadElement.RemoveFromCache(url, all_versions: true);
        SocialPortrait.FindUser = FindPortrait;
    }

    private static void FindPortrait(string id, Action<SocialPortrait?> found)
    {
        // Without a connection the answer is null, given at once, so the caller's callback still
        // runs.
        if (FacebookController.IsConnected) FacebookController.GetFBUserDatas(id, found);
        else found(null);
    }
}
