using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Clan;

/// <summary>What the player is told of an answer to joining, inviting, promoting or sharing. Null: nothing.</summary>
public static class ClanMessages
{
    public static string GetTitle(this RangDeClub rank) => ModelTexte.GetTexte(ModelTexte.ClubTexte_Rangs[(int)rank]);

    /// <param name="wait">The seconds that some of them speak of.</param>
    public static void Show(string? words, int wait = 0)
    {
        if (words is not null) AffichageInfos.AfficheMessage(words.With("temps", Countdown.Duration(wait)));
    }

    public static string? For(ResultatServiceDemandeARejoindre result) => result switch
    {
        ResultatServiceDemandeARejoindre.autre_action_en_cours => null,
        ResultatServiceDemandeARejoindre.action_impossible => Textes.ActionImpossible,
        ResultatServiceDemandeARejoindre.interdit_de_club => Textes.JoinWait,
        ResultatServiceDemandeARejoindre.banni => Textes.JoinBanned,
        ResultatServiceDemandeARejoindre.action_ok or ResultatServiceDemandeARejoindre.en_deliberation => Textes.JoinRequestSent,
        ResultatServiceDemandeARejoindre.coupe_insuffisantes => Textes.JoinMissingCups,
        ResultatServiceDemandeARejoindre.club_plein => Textes.ClanFull,
        ResultatServiceDemandeARejoindre.deja_dans_un_club => Textes.AlreadyInAClan,
        ResultatServiceDemandeARejoindre.club_prive => Textes.PrivateClan,
        ResultatServiceDemandeARejoindre.autre_demande_en_cours => Textes.JoinRequestPending,
        _ => throw new ArgumentOutOfRangeException(nameof(result)),
    };

    public static string? For(ResultatServiceInviterJoueur result) => result switch
    {
        ResultatServiceInviterJoueur.action_ok => Textes.InvitationSent,
        ResultatServiceInviterJoueur.autre_action_en_cours or ResultatServiceInviterJoueur.joueur_innactif => null,
        ResultatServiceInviterJoueur.action_impossible => Textes.ActionImpossible,
        ResultatServiceInviterJoueur.interdit_de_club => Textes.InviteWait,
        ResultatServiceInviterJoueur.banni => Textes.InviteBanned,
        ResultatServiceInviterJoueur.coupe_insuffisantes => Textes.InviteMissingCups,
        ResultatServiceInviterJoueur.club_plein => Textes.ClanFull,
        ResultatServiceInviterJoueur.deja_dans_un_club => Textes.AlreadyInAClan,
        ResultatServiceInviterJoueur.autre_demande_en_cours => Textes.InviteRequestPending,
        ResultatServiceInviterJoueur.autre_invite_en_cours => Textes.AlreadyInvited,
        _ => throw new ArgumentOutOfRangeException(nameof(result)),
    };

    public static string? For(ResultatServiceAccepterInviteJoueur result) => result switch
    {
        ResultatServiceAccepterInviteJoueur.action_ok or ResultatServiceAccepterInviteJoueur.autre_action_en_cours => null,
        ResultatServiceAccepterInviteJoueur.action_impossible or ResultatServiceAccepterInviteJoueur.invite_non_trouve =>
            Textes.ActionImpossible,
        ResultatServiceAccepterInviteJoueur.interdit_de_club => Textes.JoinWait,
        ResultatServiceAccepterInviteJoueur.banni => Textes.JoinBanned,
        ResultatServiceAccepterInviteJoueur.coupe_insuffisantes => Textes.JoinMissingCups,
        ResultatServiceAccepterInviteJoueur.club_plein => Textes.ClanFull,
        ResultatServiceAccepterInviteJoueur.deja_dans_un_club => Textes.AlreadyInAClan,
        ResultatServiceAccepterInviteJoueur.club_innexistant => Textes.ClanGone,
        _ => throw new ArgumentOutOfRangeException(nameof(result)),
    };

    public static string? For(ResultatServicePromote result) => result switch
    {
        ResultatServicePromote.action_ok or ResultatServicePromote.autre_action_en_cours => null,
        ResultatServicePromote.action_impossible or ResultatServicePromote.joueur_non_trouve => Textes.ActionImpossible,
        ResultatServicePromote.rang_trop_faible or ResultatServicePromote.rang_trop_eleve => Textes.RankTooLow,
        _ => throw new ArgumentOutOfRangeException(nameof(result)),
    };

    public static string For(ResultatPartageReplay result) => result switch
    {
        ResultatPartageReplay.action_ok => Textes.MatchShared,
        ResultatPartageReplay.action_impossible or ResultatPartageReplay.autre_action_en_cours => Textes.ActionImpossible,
        ResultatPartageReplay.deja_partage => Textes.MatchAlreadyShared,
        ResultatPartageReplay.replay_non_trouvable => Textes.MatchNotRecorded,
        _ => throw new ArgumentOutOfRangeException(nameof(result)),
    };
}
