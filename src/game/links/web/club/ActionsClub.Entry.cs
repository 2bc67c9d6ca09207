/*
 * Brings the player into a clan by a request, an invitation or a shared link, and lets a member
 * invite others. Most requests go through SendIfFree, which takes one action at a time; invitation
 * links go straight to SendAction, and bots are answered locally by InviteBot. Every entry ends in
 * ChangeClan, which sets the clan's number and then reconnects. OnInvitationAccepted and
 * OnLinkFollowed handle replies to the player's own requests, while OnAdmitted and OnRefused carry
 * a clan's later decision.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Util;
using static Pellomar.Common.ClanRefusal;

namespace Pellomar.Game.Web;

// The ways into a clan. Their completions also take the seconds to wait, or -1.
public static partial class ActionsClub
{
    /// <summary>
    /// The delay before InviteBot answers, so its completion runs after the call has returned, as
    /// it would with a real reply.
    /// </summary>
    private const float botDelay = 0.5f;

    /// <summary>
    /// NeedsRoom is false here, as for acceptInvitation and followLink, because a player without a
    /// clan has no clan room to be in.
    /// </summary>
    private static readonly ClanAction<ResultatServiceDemandeARejoindre> join = new(ClanEvents.Join, error: 10102,
        (AlreadyInClan, ResultatServiceDemandeARejoindre.deja_dans_un_club),
        (PrivateClan, ResultatServiceDemandeARejoindre.club_prive),
        (OtherRequestPending, ResultatServiceDemandeARejoindre.autre_demande_en_cours))
    { NeedsRoom = false, UnknownWordError = 10102 };

    private static readonly ClanAction<ResultatServiceInviterJoueur> invite = new(ClanEvents.Invite, error: 10113) { UnknownWordError = 10112 };

    /// <summary>
    /// Whether the clan is missing, closed down or unreadable, the screen gets the same result:
    /// there is no clan to enter.
    /// </summary>
    private static readonly ClanAction<ResultatServiceAccepterInviteJoueur> acceptInvitation = new(ClanEvents.AcceptInvitation, error: 10115,
        (ClanNotFound, ResultatServiceAccepterInviteJoueur.club_innexistant),
        (ClanClosedDown, ResultatServiceAccepterInviteJoueur.club_innexistant),
        (ClanUnreadable, ResultatServiceAccepterInviteJoueur.club_innexistant))
    { NeedsRoom = false, UnknownWordError = 10114 };

    private static readonly ClanAction<ResultatServiceAccepterInviteShare> followLink = new(ClanEvents.FollowLink, error: 10130,
        (ClanNotFound, ResultatServiceAccepterInviteShare.club_innexistant),
        (ClanClosedDown, ResultatServiceAccepterInviteShare.club_innexistant),
        (ClanUnreadable, ResultatServiceAccepterInviteShare.club_innexistant),
        (InviterNotFound, ResultatServiceAccepterInviteShare.pas_de_club),
        (PlayerNotFound, ResultatServiceAccepterInviteShare.pas_de_club))
    { NeedsRoom = false, UnknownWordError = 10129 };

    /// <summary>
    /// The clan of the invitation being accepted, kept so that OnInvitationAccepted can refuse it
    /// if that clan is gone.
    /// </summary>
    private static int NoClubAccepteInvite;
    private static Action? OnRefuserInviteJoueurResponse;

    /// <summary>A success with seconds to wait is a request that the clan has yet to answer.</summary>
    public static void DemanderARejoindreLeClub(int no_club, Action<ResultatServiceDemandeARejoindre, int>? onResponse)
    {
        // The checks run from the player's own state to the server. With 3600 seconds of ban left,
        // the caller gets interdit_de_club and 3600, and nothing is sent; with 0 the request goes
        // on.
        if (!HasNoClan) onResponse?.Invoke(join.Impossible, -1);
        else if (ModelJoueur.TempInterdictionClub is > 0 and var remaining)
            onResponse?.Invoke(ResultatServiceDemandeARejoindre.interdit_de_club, remaining);
        else SendIfFree(join, onResponse, Request(("no_club", no_club)));
    }

    public static void InviterUnJoueur(int no_joueur, bool IA, Action<ResultatServiceInviterJoueur, int>? onResponse)
    {
        // An id of zero or less is treated as a bot even when IA is false. While another action is
        // under way, a bot's invitation goes to SendIfFree instead, so that InviteBot does not
        // overwrite the state of that action.
        if (HasNoClan || no_joueur == ModelJoueur.IDJoueur) onResponse?.Invoke(invite.Impossible, -1);
        else if (!ActionEnCours && (IA || no_joueur <= 0)) InviteBot(no_joueur, onResponse);
        else SendIfFree(invite, onResponse, Request(("no_joueur_invite", no_joueur)));
    }

    public static void AccepterInviteJoueur(int no_club, Action<ResultatServiceAccepterInviteJoueur, int>? onResponse)
    {
        // Read before sending, because afterwards ActionEnCours may be true on account of this
        // very request.
        var free = !ActionEnCours;
        SendIfFree(acceptInvitation, onResponse, Request(("no_club", no_club)));
        if (!free) return;

        // Reached only if no action was under way. Otherwise the number kept for a pending
        // acceptance would be replaced, and an invitation that was not accepted would vanish from
        // the list.
        NoClubAccepteInvite = no_club;
        ModelNotifsInternes.RemoveInvite(no_club);
    }

    public static void RefuserInviteJoueur(int no_club, Action? onResponse)
    {
        OnRefuserInviteJoueurResponse = onResponse;
        ControllerExternalData.SendAction(new PHP_Club_RefuserInvite
        {
            no_club = no_club,
            callback_empty = () => Completion.Take(ref OnRefuserInviteJoueurResponse)?.Invoke(),
        });
        // The invitation leaves the list at once, without waiting for the server.
        ModelNotifsInternes.RemoveInvite(no_club);
    }

    public static void InviterUnAmiShare()
    {
        if (HasNoClan) return;

        var link =
            $"{ParamServeur.URL_SITE}?invit={Invitation.Clan}&ami={ModelJoueur.IDJPublic}&id={ModelJoueur.no_clan}&lang={ModelJoueur.Langue}";
        ComportementShare.ShareURLUsingShareSheet(Texts.ShareClan, link);
    }

    /// <summary>Follows an invitation link, whatever else is under way.</summary>
    /// <param name="ami">The public id of a member.</param>
    public static void AccepterInviteAmiShare(string ami, Action<ResultatServiceAccepterInviteShare, int>? onResponse)
    {
        // Set by hand because SendIfFree is bypassed; a completion still waiting from an earlier
        // link is replaced.
        followLink.Completion = onResponse;
        var data = new JsonMap { ["no_joueur"] = ModelJoueur.IDJoueur, ["idj_public_inviteur"] = ami };
        SendAction(followLink.Event, Json.Write(data), followLink.NeedsRoom);
    }

    private static void InviteBot(int playerId, Action<ResultatServiceInviterJoueur, int>? onResponse)
    {
        // Nothing is sent for a bot, so the flag that holds back other actions is raised here for
        // the length of the delay.
        ActionEnCours = true;
        invite.Completion = onResponse;
        // Must be read before the bot is added, or the first invitation would already look like a
        // repeat. The first call for a bot succeeds; a second, while the bot is still recorded,
        // gives autre_invite_en_cours.
        var isAlreadyInvited = SharedObjects.HasInviteClubIA(playerId);
        if (!isAlreadyInvited) SharedObjects.AddInviteClubIA(playerId);
        SetTimeout.Add(
            () => Complete(invite, isAlreadyInvited ? ResultatServiceInviterJoueur.autre_invite_en_cours : invite.Succeeded), botDelay);
    }

    private static void OnInvitationAccepted(ClanEvent reply)
    {
        // An invitation to a clan that is gone can never be accepted, so it is also refused on the
        // server, with no completion. HandleReply still gives the result to the screen.
        if ((ClanRefusal)reply.Status.err_code is ClanNotFound or ClanClosedDown or ClanUnreadable)
            RefuserInviteJoueur(NoClubAccepteInvite, null);
        HandleReply(acceptInvitation, reply, () => Enter(reply.Room.GetInt("no_club")));
    }

    private static void OnLinkFollowed(ClanEvent reply)
    {
        // This message comes on top of the pas_de_club result that HandleReply reports.
        if ((ClanRefusal)reply.Status.err_code is InviterNotFound) WebScreens.Current?.ShowLongMessage(Texts.InvitationFromElsewhere);
        HandleReply(followLink, reply, () => EnterByLink(reply.Room.GetInt("no_club")));
    }

    private static void Enter(int no_club)
    {
        if (no_club > 0) ChangeClan(no_club);
    }

    /// <summary>A new connection empties the clan's model, and joins the right room.</summary>
    private static void ChangeClan(int no_club)
    {
        // Must come before Reconnect, so that the new connection joins the room of the new clan.
        ModelJoueur.no_clan = no_club;
        MasterSocketIO.Reconnect();
    }

    private static void OnAdmitted(JsonMap? club)
    {
        // An admission is ignored if the player has joined a clan in the meantime, or if it
        // carries no valid clan number.
        if (!HasNoClan || club.GetInt("club_no") <= 0) return;

        AbandonAction();
        // The event already carries the clan's name, so the welcome need not wait for the
        // connection as it does in EnterByLink.
        Welcome(club.GetString("club_nom"));
        ChangeClan(club.GetInt("club_no"));
        Admitted?.Invoke();
    }

    /// <summary>No screen has asked for it, so none waits for the answer. The clan's name comes with its room.</summary>
    private static void EnterByLink(int no_club)
    {
        if (no_club <= 0) return;

        AbandonAction();
        ChangeClan(no_club);
        Admitted?.Invoke();
        MasterSocketIO.OnClubConnected.AddListener(Arrive);

        static void Arrive()
        {
            // Removed on its first run, so that later reconnections do not welcome the player
            // again.
            MasterSocketIO.OnClubConnected.RemoveListener(Arrive);
            Welcome(ModelInfoClub.club_nom);
        }
    }

    private static void Welcome(string? club) =>
        WebScreens.Current?.ShowMessage(Texts.WelcomeToClan.Replace("{nom_club}", Names.WithoutTags(club)));

    private static void OnRefused(string? club)
    {
        // A refusal no longer matters to a player who has found a clan, and without a name the
        // message would have nothing to say.
        if (HasNoClan && !string.IsNullOrEmpty(club))
            WebScreens.Current?.ShowMessage(Texts.RefusedByClan.Replace("{nom_club}", Names.WithoutTags(club)));
    }
}
