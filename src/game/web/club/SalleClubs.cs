/*
 * Connects the clan code to the rest of the game: the lists name what to clear on each occasion,
 * and Brancher hands over the handlers for incoming events, questions about clans, and links.
 */
using Pellomar.Game.Match.Net;
using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

/// <summary>
/// Clans, duels between friends and invitation links. It comes after the master's room: a link must find the connection that stays.
/// </summary>
public sealed class SalleClubs : Salle
{
    public override (EtapeReset Etape, Action Faire)[] Reset =>
    [
        (EtapeReset.ClanSearch, RechercheDeClan.ResetRecherche),
        (EtapeReset.DeepLinks, DeepLinking.Stop),
        (EtapeReset.MenuFriendsAndPotActions, ActionsAmis.Reset),
        (EtapeReset.ClubActions, ActionsClub.Reset),
    ];

    /// <summary>
    /// ActionsClub.Reset drops the waiting completions without calling them, so a screen hears
    /// nothing of an action cut off here.
    /// </summary>
    public override Action[] Deconnexion => [DeepLinking.StopListening, ActionsClub.Reset];

    public override Action[] ChangementDeScene => [RechercheDeClan.ResetRecherche];

    /// <summary>
    /// ActionsClub.Oublier calls Reset itself and goes further: it also drops the duel and card
    /// completions and the last event sent.
    /// </summary>
    public override Action[] Oubli =>
    [
        ActionsClub.Oublier,
        ActionsAmis.OublierDuels,
        CreationDeClan.Oublier,
        RechercheDeClan.ResetRecherche,
        DeepLinking.Oublier,
        () => ComportementLogin.DeeplinkActu = null,
    ];

    public override void Brancher()
    {
        MasterSocketIO.ActionsDeClub = ActionsClub.ReceptionEventSocket;
        MasterSocketIO.ActionsDAmis = ActionsAmis.ReceptionEventSocket;
        QuestionsDeClub.InfoClan = RechercheDeClan.InfoClan;
        QuestionsDeClub.InfoJoueur = RechercheDeClan.InfoJoueur;
        QuestionsDeClub.InfoJoueurIA = RechercheDeClan.InfoJoueurIA;
        QuestionsDeClub.FromServiceCreeationClub = CreationDeClan.FromServiceCreeationClub;
        // From here on handlers are added, not assigned as above, so a second call would make each
        // run twice.
        ComportementLogin.ServicesPrets += ComportementLogin.EcouterLesLiens;
        AdjustIntegration.LienDiffere += DeepLinking.OnDeferredDeepLink;
        InactivityChecker.Endormi += DeepLinking.Pause;
        InactivityChecker.Repris += DeepLinking.Resume;
    }
}
