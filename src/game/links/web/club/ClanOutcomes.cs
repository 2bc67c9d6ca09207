/*
 * Lists the outcomes that clan actions report to their callers. ClanAction finds members by name
 * with Enum.Parse and Enum.TryParse, so renaming one breaks it at run time, while order is free:
 * action_ok is 0 in ResultatServicesClub but 2 in ResultatPartageReplay. A type used with
 * ClanAction needs action_ok and action_impossible, or its construction throws.
 */
namespace Pellomar.Game.Web;

public enum ResultatServicesClub { action_ok, autre_action_en_cours, action_impossible, rang_trop_faible, joueur_non_trouve }

public enum ResultatServiceAccepterDemande
{
    action_ok, autre_action_en_cours, action_impossible, rang_trop_faible, joueur_non_trouve, item_chat_non_trouve,
    joueur_deja_dans_un_club,
}

public enum ResultatServicePromote
{
    action_ok, autre_action_en_cours, action_impossible, rang_trop_faible, rang_trop_eleve, joueur_non_trouve,
}

public enum ResultatServiceCollecteCoffre { action_ok, autre_action_en_cours, action_impossible, joueur_non_trouve, coffre_non_disponible }

public enum ResultatServiceDemandeARejoindre
{
    /// <summary>
    /// Of these enumerations only this one has en_deliberation; with another, Read would take
    /// Admission.UnderReview for an unknown word.
    /// </summary>
    action_ok, autre_action_en_cours, action_impossible, interdit_de_club, banni, en_deliberation, coupe_insuffisantes, club_plein,
    deja_dans_un_club, club_prive, autre_demande_en_cours,
}

public enum ResultatServiceInviterJoueur
{
    action_ok, autre_action_en_cours, action_impossible, interdit_de_club, banni, coupe_insuffisantes, club_plein, deja_dans_un_club,
    /// <summary>
    /// The spelling joueur_innactif must stay equal to the text in ClanAction's admissions.
    /// </summary>
    autre_demande_en_cours, autre_invite_en_cours, joueur_innactif,
}

public enum ResultatServiceAccepterInviteJoueur
{
    action_ok, autre_action_en_cours, action_impossible, interdit_de_club, banni, coupe_insuffisantes, club_plein, deja_dans_un_club,
    invite_non_trouve, club_innexistant,
}

public enum ResultatServiceAccepterInviteShare
{
    /// <summary>
    /// Without autre_action_en_cours a ClanAction of this type can still be built, since Busy is
    /// parsed only when read; reading it would throw.
    /// </summary>
    action_ok, action_impossible, interdit_de_club, banni, coupe_insuffisantes, club_plein, deja_dans_un_club, club_innexistant,
    pas_de_club,
}

public enum ResultatServicesDemandeCarte
{
    action_ok, autre_action_en_cours, action_impossible, demande_non_autorise_temps, carte_non_possedee,
    carte_indisponible_dans_cette_periode, joueur_non_trouve,
}

public enum ResultatServicesDonCarte
{
    action_ok, autre_action_en_cours, action_impossible, chat_item_invalide, trop_donne, trop_recu, pas_assez_de_cartes, joueur_non_trouve,
    imossible_a_soi_meme,
}

public enum ResultatServicesAccepterDuel
{
    action_ok, autre_action_en_cours, action_impossible, joueur_non_trouve, demande_en_attente, duel_plein, chat_item_non_trouve,
}

/// <summary>
/// Not for ClanAction, as it has no action_impossible. The value fail comes only from the local
/// test for a clan.
/// </summary>
public enum ResultatEcrireMessageDeClub { fail, action_ok, rang_trop_faible, delai }

public enum ResultatPartageReplay { action_impossible, autre_action_en_cours, action_ok, deja_partage, replay_non_trouvable }
