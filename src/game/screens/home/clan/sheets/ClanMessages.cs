/*
 * Turns the server's result codes into words for the player, and shows them. Each For overload
 * maps one result enum to a text, or to null where the player should see nothing; Show accepts
 * that null and stays silent, so a result of For can go straight into it. Every overload ends in
 * an arm that throws, so a value added to one of these enums needs its own arm here: the compiler
 * will not point out that it is missing, and the failure comes only when the server sends it.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Clan;

/// <summary>
/// The messages for the server's answers to joining, inviting, promoting and sharing; null where the player is told nothing.
/// </summary>
public static class ClanMessages
{
    /// <summary>
    /// The rank's number is the index into the texts, so the enum and the table must keep the same
    /// order.
    /// </summary>
    public static string GetTitle(this RangDeClub rank) => ModelTexte.GetTexte(ModelTexte.ClubTexte_Rangs[(int)rank]);

    /// <param name="wait">The seconds that some of them speak of.</param>
    public static void Show(string? words, int wait = 0)
    {
        // The wait is turned into a readable duration and put in place of "temps" in the words.
        if (words is not null) AffichageInfos.AfficheMessage(words.With("temps", Countdown.Duration(wait)));
    }

    /// <summary>
    /// A request accepted at once and one still under deliberation give the same message. A second
    /// request made while one is running is passed over in silence.
    /// </summary>
    public static string? For(ResultatServiceDemandeARejoindre result) => result switch
    {
        ResultatServiceDemandeARejoindre.autre_action_en_cours => null,
        ResultatServiceDemandeARejoindre.action_impossible => Texts.ActionImpossible,
        ResultatServiceDemandeARejoindre.interdit_de_club => Texts.JoinWait,
        ResultatServiceDemandeARejoindre.banni => Texts.JoinBanned,
        ResultatServiceDemandeARejoindre.action_ok or ResultatServiceDemandeARejoindre.en_deliberation => Texts.JoinRequestSent,
        ResultatServiceDemandeARejoindre.coupe_insuffisantes => Texts.JoinMissingCups,
        ResultatServiceDemandeARejoindre.club_plein => Texts.ClanFull,
        ResultatServiceDemandeARejoindre.deja_dans_un_club => Texts.AlreadyInAClan,
        ResultatServiceDemandeARejoindre.club_prive => Texts.PrivateClan,
        ResultatServiceDemandeARejoindre.autre_demande_en_cours => Texts.JoinRequestPending,
        _ => throw new ArgumentOutOfRangeException(nameof(result)),
    };

    /// <summary>
    /// An inactive player is not reported: the one who invites sees no message, just as when
    /// another action is still running.
    /// </summary>
    public static string? For(ResultatServiceInviterJoueur result) => result switch
    {
        ResultatServiceInviterJoueur.action_ok => Texts.InvitationSent,
        ResultatServiceInviterJoueur.autre_action_en_cours or ResultatServiceInviterJoueur.joueur_innactif => null,
        ResultatServiceInviterJoueur.action_impossible => Texts.ActionImpossible,
        ResultatServiceInviterJoueur.interdit_de_club => Texts.InviteWait,
        ResultatServiceInviterJoueur.banni => Texts.InviteBanned,
        ResultatServiceInviterJoueur.coupe_insuffisantes => Texts.InviteMissingCups,
        ResultatServiceInviterJoueur.club_plein => Texts.ClanFull,
        ResultatServiceInviterJoueur.deja_dans_un_club => Texts.AlreadyInAClan,
        ResultatServiceInviterJoueur.autre_demande_en_cours => Texts.InviteRequestPending,
        ResultatServiceInviterJoueur.autre_invite_en_cours => Texts.AlreadyInvited,
        _ => throw new ArgumentOutOfRangeException(nameof(result)),
    };

    /// <summary>
    /// Success is silent here, unlike in the two overloads above. An invitation that cannot be
    /// found gets the general refusal, while a clan that no longer exists has a text of its own.
    /// </summary>
    public static string? For(ResultatServiceAccepterInviteJoueur result) => result switch
    {
        ResultatServiceAccepterInviteJoueur.action_ok or ResultatServiceAccepterInviteJoueur.autre_action_en_cours => null,
        ResultatServiceAccepterInviteJoueur.action_impossible or ResultatServiceAccepterInviteJoueur.invite_non_trouve =>
            Texts.ActionImpossible,
        ResultatServiceAccepterInviteJoueur.interdit_de_club => Texts.JoinWait,
        ResultatServiceAccepterInviteJoueur.banni => Texts.JoinBanned,
        ResultatServiceAccepterInviteJoueur.coupe_insuffisantes => Texts.JoinMissingCups,
        ResultatServiceAccepterInviteJoueur.club_plein => Texts.ClanFull,
        ResultatServiceAccepterInviteJoueur.deja_dans_un_club => Texts.AlreadyInAClan,
        ResultatServiceAccepterInviteJoueur.club_innexistant => Texts.ClanGone,
        _ => throw new ArgumentOutOfRangeException(nameof(result)),
    };

    /// <summary>
    /// Both refusals over rank share one text, so the words do not tell which of the two the server
    /// sent.
    /// </summary>
    public static string? For(ResultatServicePromote result) => result switch
    {
        ResultatServicePromote.action_ok or ResultatServicePromote.autre_action_en_cours => null,
        ResultatServicePromote.action_impossible or ResultatServicePromote.joueur_non_trouve => Texts.ActionImpossible,
        ResultatServicePromote.rang_trop_faible or ResultatServicePromote.rang_trop_eleve => Texts.RankTooLow,
        _ => throw new ArgumentOutOfRangeException(nameof(result)),
    };

    /// <summary>
    /// This one never returns null: success is confirmed, and an action still running is reported
    /// as impossible, where the other overloads keep silent.
    /// </summary>
    public static string For(ResultatPartageReplay result) => result switch
    {
        ResultatPartageReplay.action_ok => Texts.MatchShared,
        ResultatPartageReplay.action_impossible or ResultatPartageReplay.autre_action_en_cours => Texts.ActionImpossible,
        ResultatPartageReplay.deja_partage => Texts.MatchAlreadyShared,
        ResultatPartageReplay.replay_non_trouvable => Texts.MatchNotRecorded,
        _ => throw new ArgumentOutOfRangeException(nameof(result)),
    };
}
