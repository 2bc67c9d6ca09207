/*
 * Gives the base Salle the web side's share of its lifecycle: what to do at a reset, at a logout,
 * at a change of scene and when everything is to be forgotten. Those four are lists of actions
 * that are only built here; running them is the caller's part. Brancher connects the models and
 * parsers to the web classes through delegates and events.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

public sealed class SalleWeb : Salle
{
    /// <summary>
    /// Each action carries the stage it belongs to, and one stage may have several. The list is
    /// built anew at each read.
    /// </summary>
    public override (EtapeReset Etape, Action Faire)[] Reset =>
    [
        (EtapeReset.FocusGuards, InactivityChecker.ResetPreventResetAfterFocusIn),
        (EtapeReset.ShellTimers, () => SetTimeout.Remove(ComportementLogin.StartConnectGameService)),
        (EtapeReset.SocialLogin, FacebookController.OnResetGame),
        (EtapeReset.MenuFriendsAndPotActions, ActionsMenu.Reset),
        (EtapeReset.MenuFriendsAndPotActions, ActionsPots.ResetStatics),
        (EtapeReset.ShopMailboxAndMatchActions, ActionsMessagerie.Reset),
        (EtapeReset.DownloadedImages, ControllerChargement.ClearAllLoadedImages),
        (EtapeReset.ErrorSink, () => ComportementErreurs.PreventResetGame = false),
    ];

    /// <summary>
    /// IsDeco stands first, ahead of stopping the login and the inactivity check.
    /// </summary>
    public override Action[] Deconnexion =>
    [
        () => ControllerExternalData.IsDeco = true,
        ComportementLogin.Stop,
        InactivityChecker.StopInactivityCheck,
    ];

    public override Action[] ChangementDeScene => [ControllerChargement.ClearAllLoadedImages];

    /// <summary>
    /// ActionsPots and ActionsMessagerie use the same method here as in Reset.
    /// </summary>
    public override Action[] Oubli =>
    [
        ControllerExternalData.Oublier,
        ControllerChargement.Oublier,
        ComportementLogin.Oublier,
        InactivityChecker.Oublier,
        ActionsMenu.Oublier,
        ActionsPots.ResetStatics,
        ActionsMessagerie.Reset,
        Plateforme.Oublier,
        ComportementNotifsMobile.Oublier,
        FacebookController.Oublier,
        AmiFB.Oublier,
        Loaders.Oublier,
        () => AdjustIntegration.IsInit = false,
        () => Appareil.ReseauSimule = null,
        ComportementErreurs.Oublier,
    ];

    /// <summary>
    /// To be called once: the assignments merely replace, but each += adds another handler, and a
    /// second call would make every event run its handler twice.
    /// </summary>
    public override void Brancher()
    {
        MyException.Signaler = ComportementErreurs.ResetGameFromError;
        ModelPrincipal.EvenementDemande += AdjustIntegration.SendEvent;
        ModelPrincipal.SessionRafraichie += ControllerExternalData.PrepareRefreshSession;
        LocaleParser.Telecharger = ControllerChargement.Telecharger;
        LocaleParser.Refuse += url => WWWLoadElement.RemoveFromCache(url, all_versions: true);
        PortraitSocial.Chercher = ChercherPortrait;
    }

    /// <summary>
    /// Without a connection the callback gets null before this method returns, so the caller is
    /// answered in that case too.
    /// </summary>
    private static void ChercherPortrait(string id, Action<PortraitSocial?> trouve)
    {
        if (FacebookController.IsConnected) FacebookController.GetFBUserDatas(id, trouve);
        else trouve(null);
    }
}
