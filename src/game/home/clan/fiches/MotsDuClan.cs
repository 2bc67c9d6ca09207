/*
 * Turns the server's answers on clan matters into words for the player. Each overload of Pour maps
 * one result type to a text, or to null where the player is told nothing, and Dire shows it with
 * the wait filled in. A value without an arm throws, so a result added to one of these types needs
 * its arm here.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Clan;

/// <summary>What the player is told of an answer to joining, inviting, promoting or sharing. Null: nothing.</summary>
public static class MotsDuClan
{
    /// <summary>
    /// The rank's number is the index, so the table of texts must keep the order of RangDeClub.
    /// </summary>
    public static string Titre(this RangDeClub rang) => ModelTexte.GetTexte(ModelTexte.ClubTexte_Rangs[(int)rang]);

    /// <param name="attente">The seconds that some of them speak of.</param>
    public static void Dire(string? mots, int attente = 0)
    {
        // Null ends here in silence, so callers can pass the result of Pour straight on. Each text
        // goes through the same replacement of "temps", whether or not it speaks of a wait.
        if (mots is not null) AffichageInfos.AfficheMessage(mots.Avec("temps", CompteARebours.Duree(attente)));
    }

    /// <summary>
    /// DoRejoindreClub deals with an immediate entry itself, so from there action_ok arrives only
    /// with a wait left, and reads like a request still being considered. The text for
    /// interdit_de_club is one that speaks of the wait.
    /// </summary>
    public static string? Pour(ResultatServiceDemandeARejoindre resultat) => resultat switch
    {
        ResultatServiceDemandeARejoindre.autre_action_en_cours => null,
        ResultatServiceDemandeARejoindre.action_impossible => Textes.ActionImpossible,
        ResultatServiceDemandeARejoindre.interdit_de_club => Textes.RejoindreAttente,
        ResultatServiceDemandeARejoindre.banni => Textes.RejoindreBanni,
        ResultatServiceDemandeARejoindre.action_ok or ResultatServiceDemandeARejoindre.en_deliberation => Textes.RejoindreDemandeEnvoyee,
        ResultatServiceDemandeARejoindre.coupe_insuffisantes => Textes.RejoindreCoupesManquantes,
        ResultatServiceDemandeARejoindre.club_plein => Textes.ClanPlein,
        ResultatServiceDemandeARejoindre.deja_dans_un_club => Textes.DejaUnClan,
        ResultatServiceDemandeARejoindre.club_prive => Textes.ClanPrive,
        ResultatServiceDemandeARejoindre.autre_demande_en_cours => Textes.RejoindreDemandeEnCours,
        _ => throw new ArgumentOutOfRangeException(nameof(resultat)),
    };

    /// <summary>
    /// Here success has its own text, as the sender sees no other sign of it in this answer. An
    /// inactive player is passed over in silence, like an action already under way.
    /// </summary>
    public static string? Pour(ResultatServiceInviterJoueur resultat) => resultat switch
    {
        ResultatServiceInviterJoueur.action_ok => Textes.InvitationEnvoyee,
        ResultatServiceInviterJoueur.autre_action_en_cours or ResultatServiceInviterJoueur.joueur_innactif => null,
        ResultatServiceInviterJoueur.action_impossible => Textes.ActionImpossible,
        ResultatServiceInviterJoueur.interdit_de_club => Textes.InviteAttente,
        ResultatServiceInviterJoueur.banni => Textes.InviteBanni,
        ResultatServiceInviterJoueur.coupe_insuffisantes => Textes.InviteCoupesManquantes,
        ResultatServiceInviterJoueur.club_plein => Textes.ClanPlein,
        ResultatServiceInviterJoueur.deja_dans_un_club => Textes.DejaUnClan,
        ResultatServiceInviterJoueur.autre_demande_en_cours => Textes.InviteDejaEnClan,
        ResultatServiceInviterJoueur.autre_invite_en_cours => Textes.DejaInvite,
        _ => throw new ArgumentOutOfRangeException(nameof(resultat)),
    };

    /// <summary>
    /// Success is silent here. An invitation that is no longer found reads as an impossible action,
    /// while a clan that no longer exists has its own text.
    /// </summary>
    public static string? Pour(ResultatServiceAccepterInviteJoueur resultat) => resultat switch
    {
        ResultatServiceAccepterInviteJoueur.action_ok or ResultatServiceAccepterInviteJoueur.autre_action_en_cours => null,
        ResultatServiceAccepterInviteJoueur.action_impossible or ResultatServiceAccepterInviteJoueur.invite_non_trouve =>
            Textes.ActionImpossible,
        ResultatServiceAccepterInviteJoueur.interdit_de_club => Textes.RejoindreAttente,
        ResultatServiceAccepterInviteJoueur.banni => Textes.RejoindreBanni,
        ResultatServiceAccepterInviteJoueur.coupe_insuffisantes => Textes.RejoindreCoupesManquantes,
        ResultatServiceAccepterInviteJoueur.club_plein => Textes.ClanPlein,
        ResultatServiceAccepterInviteJoueur.deja_dans_un_club => Textes.DejaUnClan,
        ResultatServiceAccepterInviteJoueur.club_innexistant => Textes.ClanDisparu,
        _ => throw new ArgumentOutOfRangeException(nameof(resultat)),
    };

    /// <summary>
    /// A rank too low and a rank too high share one text, so the player does not learn which of
    /// them stood in the way.
    /// </summary>
    public static string? Pour(ResultatServicePromote resultat) => resultat switch
    {
        ResultatServicePromote.action_ok or ResultatServicePromote.autre_action_en_cours => null,
        ResultatServicePromote.action_impossible or ResultatServicePromote.joueur_non_trouve => Textes.ActionImpossible,
        ResultatServicePromote.rang_trop_faible or ResultatServicePromote.rang_trop_eleve => Textes.RangInsuffisant,
        _ => throw new ArgumentOutOfRangeException(nameof(resultat)),
    };

    /// <summary>
    /// Never null, unlike the other overloads: even an action already under way gets a text here,
    /// so callers need no test.
    /// </summary>
    public static string Pour(ResultatPartageReplay resultat) => resultat switch
    {
        ResultatPartageReplay.action_ok => Textes.PartiePartagee,
        ResultatPartageReplay.action_impossible or ResultatPartageReplay.autre_action_en_cours => Textes.ActionImpossible,
        ResultatPartageReplay.deja_partage => Textes.PartieDejaPartagee,
        ResultatPartageReplay.replay_non_trouvable => Textes.PartieNonGardee,
        _ => throw new ArgumentOutOfRangeException(nameof(resultat)),
    };
}
