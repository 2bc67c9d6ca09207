/*
 * Runs duels between the player and a friend or clan mate, with one slot for a challenge sent and
 * one for an invitation received. The screens call the public methods and the socket calls
 * ReceptionEventSocket; both change the slots, send the matching event, and show or remove the
 * banner through AvisAffiche and AvisRetire. Once both sides agree, Lancer hands the duel to the
 * launcher. The code here keeps at most one slot filled, so old duels are given up before a new
 * challenge is stored.
 */
using Pellomar.Game.Match.Net;
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Web;

/// <summary>What the top banner shows of a duel, until it is taken away. A button without an action is hidden.</summary>
public sealed record AvisDeDuel(string Phrase, Action? Accepter, string TexteAccepter, Action Refuser, string TexteRefuser);

// A duel with a friend or a clan mate: one challenge out, or one waiting for the player's answer.
public static partial class ActionsAmis
{
    /// <summary>
    /// Cups, two banner parts and clan: LireInviteur counts them from the end, because the name
    /// before them may contain commas.
    /// </summary>
    private const int champsApresLeNom = 4;

    public static event Action<AvisDeDuel>? AvisAffiche;

    public static event Action? AvisRetire;

    /// <summary>The duel cannot be played: back to the home, without asking the server.</summary>
    public static event Action? RetourDemande;

    /// <summary>Whom the player has challenged.</summary>
    public static ModelAmi? DemandeDuelEnCours { get; private set; }

    /// <summary>Who has challenged the player.</summary>
    public static ParamsPartieJoueur? InvitationDuelEnCours { get; private set; }

    /// <summary>
    /// Challenging somebody whose own invitation is waiting means accepting it, so no second
    /// challenge goes out.
    /// </summary>
    public static void DemandeDuel(ModelAmi ami)
    {
        if (InvitationDuelEnCours?.no_joueur == ami.no_joueur)
        {
            AccepterDemandeDeDuel();
            return;
        }

        // Must come before the slot is filled, or the new challenge would be withdrawn at once.
        RenoncerAuxDuels();
        DemandeDuelEnCours = ami;
        var moi = ParamsPartieJoueur.FromMe();
        MasterSocketIO.SendEvent(FriendDuelEvents.Challenge, new JsonMap
        {
            ["no_joueur"] = moi.no_joueur,
            ["nom_joueur"] = moi.nom_joueur,
            ["logo_fond"] = moi.logo_fond,
            ["logo_icone"] = moi.logo_icone,
            ["nom_club"] = moi.nom_clan,
            ["coupes"] = moi.coupes,
            ["demandeur"] = true,
            ["version"] = MasterEvents.Version,
            ["invite"] = ami.no_joueur,
        });
        AvisAffiche?.Invoke(new(Textes.DuelDefiEnvoye, Accepter: null, TexteAccepter: "", AnnulerDemandeDuelEnCours, Textes.Annuler));
    }

    public static void DemandeDuelJoueurClub(int no_joueur)
    {
        // A repeated click on the same member does nothing; otherwise the running challenge would
        // be withdrawn and sent again. A number that is not in the clan's list is ignored too.
        if (DemandeDuelEnCours?.no_joueur == no_joueur || ModelInfoClub.GetJoueurByID(no_joueur) is not { } membre) return;

        DemandeDuel(new()
        {
            no_joueur = no_joueur,
            nom = membre.display_pseudo,
            coupe = membre.display_coupes,
            club_no = ModelInfoClub.club_no,
            club_nom = ModelInfoClub.club_nom,
            club_logo_fond = ModelInfoClub.club_logo_fond,
            club_logo_icone = ModelInfoClub.club_logo_icone,
        });
    }

    /// <summary>
    /// Sends nothing when no challenge is out, so it can be called at any time.
    /// </summary>
    public static void AnnulerDemandeDuelEnCours()
    {
        if (DemandeDuelEnCours is not { } ami) return;

        MasterSocketIO.SendEvent(
            FriendDuelEvents.Withdraw, new JsonMap { ["no_joueur"] = ModelJoueur.IDJoueur, ["no_joueur_invite"] = ami.no_joueur });
        FinirDemande();
    }

    public static void AccepterDemandeDeDuel()
    {
        if (InvitationDuelEnCours is not { } inviteur) return;

        // The slot is emptied first; the local variable keeps the inviter for the launch and the
        // event. The inviter is passed as first player, as the other device does on Accepted, so
        // both name the players in the same order.
        FinirInvitation();
        Lancer(inviteur, ParamsPartieJoueur.FromMe());
        MasterSocketIO.SendEvent(
            FriendDuelEvents.Accept,
            new JsonMap { ["no_joueur_inviteur"] = inviteur.no_joueur, ["no_joueur_invite"] = ModelJoueur.IDJoueur });
    }

    public static void RefuserDemandeDeDuel()
    {
        if (InvitationDuelEnCours is not { } inviteur) return;

        Refuser(inviteur);
        FinirInvitation();
    }

    /// <summary>The player turns to something else: a friend who accepted now would wait in vain.</summary>
    public static void RenoncerAuxDuels()
    {
        RefuserDemandeDeDuel();
        AnnulerDemandeDuelEnCours();
    }

    /// <summary>
    /// The guards compare the sender with the slot. An Accepted or Declined that arrives after the
    /// challenge was withdrawn finds the slot empty or holding somebody else, and is dropped.
    /// </summary>
    public static void ReceptionEventSocket(string EventName, JsonMap? Datas)
    {
        switch (EventName)
        {
            case FriendDuelEvents.Challenged:
                DemandeDeDuelRecue(LireInviteur(Datas.GetString("datas_inviteur") ?? ""));
                break;
            case FriendDuelEvents.Accepted when DemandeDuelEnCours is { } ami && ami.no_joueur == Datas.GetInt("no_joueur_invite"):
                FinirDemande();
                Lancer(ParamsPartieJoueur.FromMe(), ParamsPartieJoueur.FromModelAmi(ami));
                break;
            case FriendDuelEvents.Declined when DemandeDuelEnCours?.no_joueur == Datas.GetInt("no_joueur_invite"):
                Dire(Textes.DuelRefuseTitre, Textes.DuelRefuseTexte);
                FinirDemande();
                break;
            case FriendDuelEvents.Withdrawn when InvitationDuelEnCours?.no_joueur == Datas.GetInt("no_joueur"):
                FinirInvitation();
                break;
            case FriendDuelEvents.NoAnswer:
                DemandeDuelTimeout(Datas.GetInt("id_duel_club"));
                break;
            case FriendDuelEvents.OtherVersion:
                DemandeDuelVersionMismatch(Datas.GetInt("id_duel_club"));
                break;
        }
    }

    public static void ReturnHome() => RetourDemande?.Invoke();

    /// <summary>
    /// A challenge of the player's own is withdrawn with an event; a waiting invitation is only
    /// forgotten.
    /// </summary>
    public static void Reset()
    {
        AnnulerDemandeDuelEnCours();
        OublierDuels();
    }

    /// <summary>
    /// Silent: neither the server nor the banner hears of it, so a caller that needs either must
    /// see to it.
    /// </summary>
    internal static void OublierDuels()
    {
        DemandeDuelEnCours = null;
        InvitationDuelEnCours = null;
    }

    /// <summary>
    /// Number, name, cups, the two parts of the banner, clan. What is left between the ends is the name, commas included.
    /// </summary>
    private static ParamsPartieJoueur LireInviteur(string texte)
    {
        // "7,Al,ex,300,1,2,Clan" splits into seven parts, more than 2 + 4. The first and the last
        // four stay, and "Al" and "ex" are joined to "Al,ex", which gives six fields again. A name
        // without a comma gives six at once and skips this.
        var champs = texte.Split(',');
        if (champs.Length > 2 + champsApresLeNom)
            champs = [champs[0], string.Join(',', champs[1..^champsApresLeNom]), .. champs[^champsApresLeNom..]];
        return ParamsPartieJoueur.FromArray(champs);
    }

    private static void DemandeDeDuelRecue(ParamsPartieJoueur inviteur)
    {
        // Without a valid number there is nobody to answer, so not even a refusal is sent.
        if (inviteur.no_joueur <= 0) return;

        // In a match or on the way to one, the invitation already waiting is refused along with
        // the new one.
        if (Quillvexs_Client.type_de_partie != TypeDePartie.none || Lanceur.EnLancement)
        {
            RefuserDemandeDeDuel();
            Refuser(inviteur);
        }
        // Each has challenged the other. The server passes on only the earlier challenge, so this is the one to accept.
        else if (DemandeDuelEnCours?.no_joueur == inviteur.no_joueur)
        {
            // Emptied directly, without the Withdraw event, since the challenge is being answered
            // and not given up. AccepterDemandeDeDuel works from the invitation slot, so that is
            // filled before the call.
            DemandeDuelEnCours = null;
            InvitationDuelEnCours = inviteur;
            AccepterDemandeDeDuel();
        }
        else if (InvitationDuelEnCours is not null || DemandeDuelEnCours is not null) Refuser(inviteur);
        else Presenter(inviteur);
    }

    private static void Presenter(ParamsPartieJoueur inviteur)
    {
        // Filled before the banner appears, because both of its buttons act on this slot.
        InvitationDuelEnCours = inviteur;
        // The name comes from another player, so its tags are taken out before it goes into the
        // displayed sentence.
        var texte = Textes.DuelDefiRecu.Replace("{nom_joueur}", Names.WithoutTags(inviteur.nom_joueur));
        AvisAffiche?.Invoke(new(texte, AccepterDemandeDeDuel, Textes.Accepter, RefuserDemandeDeDuel, Textes.Refuser));
        MasterSocketIO.SendEvent(
            FriendDuelEvents.Seen, new JsonMap { ["no_joueur"] = ModelJoueur.IDJoueur, ["inviteur"] = inviteur.no_joueur });
    }

    private static void DemandeDuelTimeout(int duelDeClan)
    {
        // Read before RenoncerAuDuel, which is told to give up the very duel this looks at. True
        // when a friend's match was awaited and not yet ready.
        var convenu = Lanceur.Actuel is { partie_en_attente_ami: not null, IsPartieOK: false };
        Lanceur.Actuel?.RenoncerAuDuel();
        // A number above 0 names a duel in the clan's chat, which has to be cancelled there as
        // well; 0 is a duel between friends.
        if (duelDeClan > 0) ActionsClub.AnnulerDuel(duelDeClan, onResponse: null);
        DemandeDuelEnCours = null;
        // The banner of a waiting invitation has nothing to do with this timeout and stays.
        if (InvitationDuelEnCours is null) AvisRetire?.Invoke();

        // Both were on their way: it may be the server that had no match for them.
        if (convenu) ControllerExternalData.SendAction(new PHP_Client_Partie_VerifierPartie { callback_empty = Expliquer });
        else Expliquer();

        // Runs at once, or after the check of the match has been answered. The server's "attente"
        // counts only in the second case, where the check has just been made.
        void Expliquer()
        {
            if (convenu && FromGestionPartie.action_verification == "attente") Dire(Textes.AttenteTitre, Textes.DuelSansPartieLibre);
            else Dire(Textes.DuelSansReponseTitre, duelDeClan > 0 ? Textes.DuelClanSansReponse : Textes.DuelAmiSansReponse);
        }
    }

    private static void DemandeDuelVersionMismatch(int duelDeClan)
    {
        // Both slots are emptied here, unlike at a timeout, and closing the message leads home.
        Lanceur.Actuel?.RenoncerAuDuel();
        if (duelDeClan > 0) ActionsClub.AnnulerDuel(duelDeClan, onResponse: null);
        OublierDuels();
        Dire(Textes.DuelVersionsTitre, Textes.DuelVersionsTexte, ReturnHome);
        AvisRetire?.Invoke();
    }

    /// <summary>
    /// Only sends the refusal. The inviter need not be the one in the slot, so emptying it is left
    /// to the caller.
    /// </summary>
    private static void Refuser(ParamsPartieJoueur inviteur) => MasterSocketIO.SendEvent(
        FriendDuelEvents.Decline, new JsonMap { ["no_joueur"] = ModelJoueur.IDJoueur, ["no_joueur_inviteur"] = inviteur.no_joueur });

    /// <summary>
    /// The order of the arguments decides who is j1 and who is j2. The chat number is 0 because
    /// this duel has no entry in the clan's chat.
    /// </summary>
    private static void Lancer(ParamsPartieJoueur inviteur, ParamsPartieJoueur invite)
    {
        var duel = new ModelInfoDuel { j1 = inviteur, j2 = invite };
        duel.RegenereAdversaireMoi();
        Lanceur.Actuel?.LanceDuel(duel, id_chat_event: 0);
    }

    private static void FinirDemande()
    {
        DemandeDuelEnCours = null;
        AvisRetire?.Invoke();
    }

    private static void FinirInvitation()
    {
        InvitationDuelEnCours = null;
        AvisRetire?.Invoke();
    }

    /// <summary>
    /// Without an action to follow, closing the message does nothing. If there are no screens,
    /// nothing is shown and the action does not run either.
    /// </summary>
    private static void Dire(string titre, string texte, Action? apres = null) =>
        EcransDuWeb.Actuels?.AfficherErreur(titre, texte, Textes.PauseBouton, apres ?? (() => { }));
}
