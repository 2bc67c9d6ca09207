using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Params;

namespace Pellomar.Game.Web;

/// <summary>What the top banner shows of a duel, until it is taken away. A button without an action is hidden.</summary>
public sealed record DuelNotice(string Text, Action? Accept, string AcceptText, Action Refuse, string RefuseText);

// A duel with a friend or a clan mate: one challenge out, or one waiting for the player's answer.
public static partial class ActionsAmis
{
    private const int fieldsAfterName = 4;

    public static event Action<DuelNotice>? NoticeShown;

    public static event Action? NoticeRemoved;

    /// <summary>The duel cannot be played: back to the home, without asking the server.</summary>
    public static event Action? ReturnRequested;

    /// <summary>Whom the player has challenged.</summary>
    public static ModelAmi? DemandeDuelEnCours { get; private set; }

    /// <summary>Who has challenged the player.</summary>
    public static ParamsPartieJoueur? InvitationDuelEnCours { get; private set; }

    public static void DemandeDuel(ModelAmi ami)
    {
        if (InvitationDuelEnCours?.no_joueur == ami.no_joueur)
        {
            AccepterDemandeDeDuel();
            return;
        }

        GiveUpDuels();
        if (!MasterSocketIO.IsSocketConnected)
        {
            Say(Texts.DuelNoReplyTitle, Texts.DuelFriendNoReply);
            return;
        }

        DemandeDuelEnCours = ami;
        var me = ParamsPartieJoueur.FromMe();
        MasterSocketIO.SendEvent(FriendDuelEvents.Challenge, new JsonMap
        {
            ["no_joueur"] = me.no_joueur,
            ["nom_joueur"] = me.nom_joueur,
            ["logo_fond"] = me.logo_fond,
            ["logo_icone"] = me.logo_icone,
            ["nom_club"] = me.nom_clan,
            ["coupes"] = me.coupes,
            ["demandeur"] = true,
            ["version"] = MasterEvents.Version,
            ["invite"] = ami.no_joueur,
        });
        NoticeShown?.Invoke(new(Texts.DuelChallengeSent, Accept: null, AcceptText: "", AnnulerDemandeDuelEnCours, Texts.Cancel));
    }

    public static void DemandeDuelJoueurClub(int no_joueur)
    {
        if (DemandeDuelEnCours?.no_joueur == no_joueur || ModelInfoClub.GetJoueurByID(no_joueur) is not { } member) return;

        DemandeDuel(new()
        {
            no_joueur = no_joueur,
            nom = member.display_pseudo,
            coupe = member.display_coupes,
            club_no = ModelInfoClub.club_no,
            club_nom = ModelInfoClub.club_nom,
            club_logo_fond = ModelInfoClub.club_logo_fond,
            club_logo_icone = ModelInfoClub.club_logo_icone,
        });
    }

    public static void AnnulerDemandeDuelEnCours()
    {
        if (DemandeDuelEnCours is not { } friend) return;

        MasterSocketIO.SendEvent(
            FriendDuelEvents.Withdraw, new JsonMap { ["no_joueur"] = ModelJoueur.IDJoueur, ["no_joueur_invite"] = friend.no_joueur });
        EndRequest();
    }

    public static void AccepterDemandeDeDuel()
    {
        if (InvitationDuelEnCours is not { } inviter) return;

        EndInvitation();
        Launch(inviter, ParamsPartieJoueur.FromMe());
        MasterSocketIO.SendEvent(
            FriendDuelEvents.Accept,
            new JsonMap { ["no_joueur_inviteur"] = inviter.no_joueur, ["no_joueur_invite"] = ModelJoueur.IDJoueur });
    }

    /// <summary>
    /// Shows the banner of the challenge that awaits the player's answer, if there is one: it may have come before the home was there.
    /// </summary>
    public static void ShowInvitation()
    {
        if (InvitationDuelEnCours is not { } inviter) return;

        var text = Texts.DuelChallengeReceived.Replace("{nom_joueur}", Names.WithoutTags(inviter.nom_joueur));
        NoticeShown?.Invoke(new(text, AccepterDemandeDeDuel, Texts.Accept, RefuserDemandeDeDuel, Texts.Decline));
    }

    public static void RefuserDemandeDeDuel()
    {
        if (InvitationDuelEnCours is not { } inviter) return;

        Decline(inviter);
        EndInvitation();
    }

    /// <summary>The player turns to something else: a friend who accepted now would wait in vain.</summary>
    public static void GiveUpDuels()
    {
        RefuserDemandeDeDuel();
        AnnulerDemandeDuelEnCours();
    }

    public static void ReceptionEventSocket(string EventName, JsonMap? Datas)
    {
        switch (EventName)
        {
            case FriendDuelEvents.Challenged:
                DemandeDeDuelRecue(ReadInviter(Datas.GetString("datas_inviteur") ?? ""));
                break;
            case FriendDuelEvents.Accepted when DemandeDuelEnCours is { } friend && friend.no_joueur == Datas.GetInt("no_joueur_invite"):
                EndRequest();
                Launch(ParamsPartieJoueur.FromMe(), ParamsPartieJoueur.FromModelAmi(friend));
                break;
            case FriendDuelEvents.Declined when DemandeDuelEnCours?.no_joueur == Datas.GetInt("no_joueur_invite"):
                Say(Texts.DuelRefusedTitle, Texts.DuelRefusedText);
                EndRequest();
                break;
            case FriendDuelEvents.Withdrawn when InvitationDuelEnCours?.no_joueur == Datas.GetInt("no_joueur"):
                EndInvitation();
                break;
            case FriendDuelEvents.NoAnswer:
                DemandeDuelTimeout(Datas.GetInt("id_duel_club"));
                break;
            case FriendDuelEvents.OtherVersion:
                DemandeDuelVersionMismatch(Datas.GetInt("id_duel_club"));
                break;
        }
    }

    public static void ReturnHome() => ReturnRequested?.Invoke();

    public static void Reset()
    {
        AnnulerDemandeDuelEnCours();
        ForgetDuels();
    }

    /// <summary>The connection has ended, and with it what was being agreed on: the server ends it too.</summary>
    internal static void EndDuels()
    {
        if (DemandeDuelEnCours is not null) EndRequest();
        if (InvitationDuelEnCours is not null) EndInvitation();
    }

    internal static void ForgetDuels()
    {
        DemandeDuelEnCours = null;
        InvitationDuelEnCours = null;
    }

    /// <summary>Nobody has answered the challenge, or come to the duel: back home, and the player is told so.</summary>
    /// <param name="clanDuelId">A challenge to the clan, to be withdrawn; 0 for none.</param>
    internal static void DemandeDuelTimeout(int clanDuelId)
    {
        var isAgreed = MatchLauncher.Current is { pendingDuel: not null, IsClockRunning: false };
        MatchLauncher.Current?.GiveUpDuel();
        if (clanDuelId > 0) ActionsClub.AnnulerDuel(clanDuelId, onResponse: null);
        DemandeDuelEnCours = null;
        if (InvitationDuelEnCours is null) NoticeRemoved?.Invoke();

        // When both had agreed to play, it may be the server that had no match for them.
        if (isAgreed) ControllerExternalData.SendAction(new PHP_Client_Partie_VerifierPartie { callback_empty = Explain });
        else Explain();

        void Explain()
        {
            if (isAgreed && FromGestionPartie.action_verification == "attente") Say(Texts.WaitingTitle, Texts.DuelWithoutFreeMatch);
            else Say(Texts.DuelNoReplyTitle, clanDuelId > 0 ? Texts.DuelClanNoReply : Texts.DuelFriendNoReply);
        }
    }

    /// <summary>
    /// Number, name, cups, the two parts of the banner, clan. What is left between the ends is the name, commas included.
    /// </summary>
    private static ParamsPartieJoueur ReadInviter(string text)
    {
        var fields = text.Split(',');
        if (fields.Length > 2 + fieldsAfterName)
            fields = [fields[0], string.Join(',', fields[1..^fieldsAfterName]), .. fields[^fieldsAfterName..]];
        return ParamsPartieJoueur.FromArray(fields);
    }

    private static void DemandeDeDuelRecue(ParamsPartieJoueur inviter)
    {
        if (inviter.no_joueur <= 0) return;

        if (Quillvexs_Client.type_de_partie != TypeDePartie.none || MatchLauncher.IsLaunching)
        {
            RefuserDemandeDeDuel();
            Decline(inviter);
        }
        // Each has challenged the other. The server passes on only the earlier challenge, so this is the one to accept.
        else if (DemandeDuelEnCours?.no_joueur == inviter.no_joueur)
        {
            DemandeDuelEnCours = null;
            InvitationDuelEnCours = inviter;
            AccepterDemandeDeDuel();
        }
        else if (InvitationDuelEnCours is not null || DemandeDuelEnCours is not null) Decline(inviter);
        else
        {
            InvitationDuelEnCours = inviter;
            ShowInvitation();
            MasterSocketIO.SendEvent(
                FriendDuelEvents.Seen, new JsonMap { ["no_joueur"] = ModelJoueur.IDJoueur, ["inviteur"] = inviter.no_joueur });
        }
    }

    private static void DemandeDuelVersionMismatch(int clanDuelId)
    {
        MatchLauncher.Current?.GiveUpDuel();
        if (clanDuelId > 0) ActionsClub.AnnulerDuel(clanDuelId, onResponse: null);
        ForgetDuels();
        Say(Texts.DuelVersionsTitle, Texts.DuelVersionsText, ReturnHome);
        NoticeRemoved?.Invoke();
    }

    private static void Decline(ParamsPartieJoueur inviter) => MasterSocketIO.SendEvent(
        FriendDuelEvents.Decline, new JsonMap { ["no_joueur"] = ModelJoueur.IDJoueur, ["no_joueur_inviteur"] = inviter.no_joueur });

    private static void Launch(ParamsPartieJoueur inviter, ParamsPartieJoueur guest)
    {
        var duel = new ModelInfoDuel { j1 = inviter, j2 = guest };
        duel.RegenereAdversaireMoi();
        MatchLauncher.Current?.LaunchDuel(duel, id_chat_event: 0);
    }

    private static void EndRequest()
    {
        DemandeDuelEnCours = null;
        NoticeRemoved?.Invoke();
    }

    private static void EndInvitation()
    {
        InvitationDuelEnCours = null;
        NoticeRemoved?.Invoke();
    }

    private static void Say(string title, string text, Action? after = null) =>
        WebScreens.Current?.ShowError(title, text, Texts.Ok, after ?? (() => { }));
}
