/*
 * Ties the clan classes to the game's life cycle: it lists what to clear at a reset, a
 * disconnection, a scene change and a full reset, and Wire connects the handlers that other
 * classes call. Clan and friend events reach their handlers only once Wire has run.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

/// <summary>
/// Clans, duels between friends and invitation links. It comes after the master's module, which may open the connection anew: links need
/// the one that stays.
/// </summary>
public sealed class ClansModule : GameModule
{
    public override (ResetStep Step, Action Act)[] Reset =>
    [
        (ResetStep.ClanSearch, RechercheDeClan.ResetRecherche),
        (ResetStep.DeepLinks, DeepLinking.Stop),
        (ResetStep.MenuFriendsAndPotActions, ActionsAmis.Reset),
        (ResetStep.ClanActions, ActionsClub.Reset),
    ];

    /// <summary>
    /// ActionsClub.Reset also removes the planned ping and the reply timeout, so neither fires
    /// after the connection is gone.
    /// </summary>
    public override Action[] Disconnection => [DeepLinking.StopListening, ActionsClub.Reset];

    public override Action[] SceneChange => [RechercheDeClan.ResetRecherche];

    /// <summary>
    /// ActionsClub.Forget calls Reset itself and then drops the completions that an ordinary reset
    /// keeps.
    /// </summary>
    public override Action[] FullReset =>
    [
        ActionsClub.Forget,
        ActionsAmis.ForgetDuels,
        CreationDeClan.Forget,
        RechercheDeClan.ResetRecherche,
        DeepLinking.Forget,
        () => ComportementLogin.DeeplinkActu = null,
    ];

    public override void Wire()
    {
        MasterSocketIO.ClanActions = ActionsClub.ReceptionEventSocket;
        MasterSocketIO.FriendActions = ActionsAmis.ReceptionEventSocket;
        ClanQueries.FindClan = RechercheDeClan.InfoClan;
        ClanQueries.FindPlayer = RechercheDeClan.InfoJoueur;
        ClanQueries.FindBot = RechercheDeClan.InfoJoueurIA;
        ClanQueries.ReadNewClan = CreationDeClan.FromServiceCreeationClub;
        // From here on handlers are added, not assigned, so a second call of Wire would make each
        // of them run twice.
        ComportementLogin.ServicesReady += ComportementLogin.ListenForLinks;
        AdjustIntegration.DeferredLinkReceived += DeepLinking.OnDeferredDeepLink;
        InactivityChecker.FellAsleep += DeepLinking.Pause;
        InactivityChecker.Resumed += DeepLinking.Resume;
    }
}
