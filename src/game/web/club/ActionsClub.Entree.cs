/*
 * Gets the player into a clan, by request, invitation or shared link, and invites others into the
 * player's own. A public method refuses on the spot what it can judge here; otherwise the event
 * usually goes through SiLibre, which lets one action run at a time. The answer returns by
 * ReceptionEventSocket to Conclure, which changes the clan before the completion runs. Admissions
 * decided by others come in through EtreAdmis. Every entry ends in ChangerDeClan, which sets the
 * number and reconnects.
 */
using Pellomar.Game.Match.Net;
using Pellomar.Game.Models;
using Pellomar.Game.Util;
using static Pellomar.Common.ClanRefusal;
using static Pellomar.Game.Web.Completion;

namespace Pellomar.Game.Web;

// The ways into a clan. Their completions also take the seconds to wait, or -1.
public static partial class ActionsClub
{
    private const float delaiDUneIA = 0.5f;

    /// <summary>
    /// AuSalon is false because a player without a clan has no room to wait for. As ErreurDeMot is
    /// set, a success still carries a status word and seconds: action_ok with 3600 makes Conclure
    /// skip Entrer and only tell the screen, action_ok with 0 enters the clan first.
    /// </summary>
    private static readonly Demarche<ResultatServiceDemandeARejoindre> rejoindre = new(ClanEvents.Join, erreur: 10102,
        (AlreadyInClan, ResultatServiceDemandeARejoindre.deja_dans_un_club),
        (PrivateClan, ResultatServiceDemandeARejoindre.club_prive),
        (OtherRequestPending, ResultatServiceDemandeARejoindre.autre_demande_en_cours))
    { AuSalon = false, ErreurDeMot = 10102 };

    /// <summary>
    /// No refusal is listed, so any refusal code restarts the game with 10113; a status word that
    /// is not known does so with 10112.
    /// </summary>
    private static readonly Demarche<ResultatServiceInviterJoueur> inviter = new(ClanEvents.Invite, erreur: 10113) { ErreurDeMot = 10112 };

    private static readonly Demarche<ResultatServiceAccepterInviteJoueur> accepterInvite = new(ClanEvents.AcceptInvitation, erreur: 10115,
        (ClanNotFound, ResultatServiceAccepterInviteJoueur.club_innexistant),
        (ClanClosedDown, ResultatServiceAccepterInviteJoueur.club_innexistant),
        (ClanUnreadable, ResultatServiceAccepterInviteJoueur.club_innexistant))
    { AuSalon = false, ErreurDeMot = 10114 };

    private static readonly Demarche<ResultatServiceAccepterInviteShare> suivreLien = new(ClanEvents.FollowLink, erreur: 10130,
        (ClanNotFound, ResultatServiceAccepterInviteShare.club_innexistant),
        (ClanClosedDown, ResultatServiceAccepterInviteShare.club_innexistant),
        (ClanUnreadable, ResultatServiceAccepterInviteShare.club_innexistant),
        (InviterNotFound, ResultatServiceAccepterInviteShare.pas_de_club),
        (PlayerNotFound, ResultatServiceAccepterInviteShare.pas_de_club))
    { AuSalon = false, ErreurDeMot = 10129 };

    private static int NoClubAccepteInvite;
    private static Action? OnRefuserInviteJoueurResponse;

    /// <summary>A success with seconds to wait is a request that the clan has yet to answer.</summary>
    public static void DemanderARejoindreLeClub(int no_club, Action<ResultatServiceDemandeARejoindre, int>? onResponse)
    {
        if (!SansClan) onResponse?.Invoke(rejoindre.Impossible, -1);
        else if (ModelJoueur.TempInterdictionClub is > 0 and var reste)
            onResponse?.Invoke(ResultatServiceDemandeARejoindre.interdit_de_club, reste);
        else SiLibre(rejoindre, onResponse, Demande(("no_club", no_club)));
    }

    public static void InviterUnJoueur(int no_joueur, bool IA, Action<ResultatServiceInviterJoueur, int>? onResponse)
    {
        // An AI is invited on this device only, and a number of zero or less counts as one. While
        // another action runs, even an AI goes to SiLibre, which answers Occupe and sends nothing.
        if (SansClan || no_joueur == ModelJoueur.IDJoueur) onResponse?.Invoke(inviter.Impossible, -1);
        else if (!ActionEnCours && (IA || no_joueur <= 0)) InviterUneIA(no_joueur, onResponse);
        else SiLibre(inviter, onResponse, Demande(("no_joueur_invite", no_joueur)));
    }

    public static void AccepterInviteJoueur(int no_club, Action<ResultatServiceAccepterInviteJoueur, int>? onResponse)
    {
        // Read before SiLibre, which sets ActionEnCours itself. If another action was running, the
        // invitation stays in the list and NoClubAccepteInvite keeps its earlier value.
        var libre = !ActionEnCours;
        SiLibre(accepterInvite, onResponse, Demande(("no_club", no_club)));
        if (!libre) return;

        NoClubAccepteInvite = no_club;
        ModelNotifsInternes.RemoveInvite(no_club);
    }

    /// <summary>
    /// Goes through ControllerExternalData and not SiLibre, so it neither waits for ActionEnCours
    /// nor sets it. InviteAcceptee relies on this: its own action has not ended yet when it calls.
    /// </summary>
    public static void RefuserInviteJoueur(int no_club, Action? onResponse)
    {
        OnRefuserInviteJoueurResponse = onResponse;
        ControllerExternalData.SendAction(new PHP_Club_RefuserInvite
        {
            no_club = no_club,
            callback_empty = () => Prendre(ref OnRefuserInviteJoueurResponse)?.Invoke(),
        });
        ModelNotifsInternes.RemoveInvite(no_club);
    }

    public static void InviterUnAmiShare()
    {
        if (SansClan) return;

        var lien =
            $"{ParamServeur.URL_SITE}?invit={Invitation.Clan}&ami={ModelJoueur.IDJPublic}&id={ModelJoueur.no_clan}&lang={ModelJoueur.Langue}";
        ComportementShare.ShareURLUsingShareSheet(Textes.PartageClan, lien);
    }

    /// <summary>Follows an invitation link, whatever else is under way.</summary>
    /// <param name="ami">The public id of a member.</param>
    public static void AccepterInviteAmiShare(string ami, Action<ResultatServiceAccepterInviteShare, int>? onResponse)
    {
        // SiLibre is passed by, so neither ActionEnCours nor Renoncer is set here. The event names
        // the inviter and not the clan, whose number comes with the answer.
        suivreLien.Completion = onResponse;
        var datas = new JsonMap { ["no_joueur"] = ModelJoueur.IDJoueur, ["idj_public_inviteur"] = ami };
        SendAction(suivreLien.Evenement, Json.Write(datas), suivreLien.AuSalon);
    }

    private static void InviterUneIA(int no_joueur, Action<ResultatServiceInviterJoueur, int>? onResponse)
    {
        ActionEnCours = true;
        inviter.Completion = onResponse;
        // Looked up before it is added; otherwise even a first invitation would be reported as
        // autre_invite_en_cours.
        var dejaInvitee = SharedObjects.HasInviteClubIA(no_joueur);
        if (!dejaInvitee) SharedObjects.AddInviteClubIA(no_joueur);
        SetTimeout.Add(
            () => Terminer(inviter, dejaInvitee ? ResultatServiceInviterJoueur.autre_invite_en_cours : inviter.Reussi), delaiDUneIA);
    }

    private static void InviteAcceptee(ReponseDeClub reponse)
    {
        // AccepterInviteJoueur has only removed the invitation on this device. For a clan that
        // cannot be entered it is also refused on the service, under the number kept there.
        if ((ClanRefusal)reponse.Statut.err_code is ClanNotFound or ClanClosedDown or ClanUnreadable)
            RefuserInviteJoueur(NoClubAccepteInvite, null);
        Conclure(accepterInvite, reponse, () => Entrer(reponse.Salon.GetInt("no_club")));
    }

    private static void LienSuivi(ReponseDeClub reponse)
    {
        if ((ClanRefusal)reponse.Statut.err_code is InviterNotFound) EcransDuWeb.Actuels?.AfficheConseil(Textes.InvitationDAilleurs);
        Conclure(suivreLien, reponse, () => EntrerParLien(reponse.Salon.GetInt("no_club")));
    }

    private static void Entrer(int no_club)
    {
        if (no_club > 0) ChangerDeClan(no_club);
    }

    /// <summary>A new connection empties the clan's model, and joins the right room.</summary>
    private static void ChangerDeClan(int no_club)
    {
        ModelJoueur.no_clan = no_club;
        MasterSocketIO.Reconnect();
    }

    private static void EtreAdmis(JsonMap? club)
    {
        if (!SansClan || club.GetInt("club_no") <= 0) return;

        // The completion of a pending action runs here, while no_clan still has its old value;
        // EtreExclu does it the other way round.
        AbandonnerLAction();
        Accueillir(club.GetString("club_nom"));
        ChangerDeClan(club.GetInt("club_no"));
        Admis?.Invoke();
    }

    /// <summary>No screen has asked for it, so none waits for the answer. The clan's name comes with its room.</summary>
    private static void EntrerParLien(int no_club)
    {
        if (no_club <= 0) return;

        AbandonnerLAction();
        ChangerDeClan(no_club);
        Admis?.Invoke();
        MasterSocketIO.OnClubConnected.AddListener(Arrive);

        static void Arrive()
        {
            // Taken off at the first call, so that a later reconnection does not greet the player
            // again.
            MasterSocketIO.OnClubConnected.RemoveListener(Arrive);
            Accueillir(ModelInfoClub.club_nom);
        }
    }

    private static void Accueillir(string? club) =>
        EcransDuWeb.Actuels?.AfficheMessage(Textes.BienvenueAuClan.Replace("{nom_club}", Names.WithoutTags(club)));

    private static void EtreRefuse(string? club)
    {
        // A player who has found a clan in the meantime is not told of the refusal.
        if (SansClan && !string.IsNullOrEmpty(club))
            EcransDuWeb.Actuels?.AfficheMessage(Textes.RefuseParLeClan.Replace("{nom_club}", Names.WithoutTags(club)));
    }
}
