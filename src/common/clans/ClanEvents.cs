namespace Pellomar.Common;

/// <summary>
/// A clan's events on the master connection. Whoever acts is answered by the name followed by "_moi"; the clan hears the plain name.
/// </summary>
public static class ClanEvents
{
    /// <summary>The key under which a message holds the details of its event.</summary>
    public const string Room = "CLUB_SERVER__service_room";

    public const string Answer = "_moi";

    public const string Show = "club_affiche";
    public const string Ping = "club_ping";
    public const string WentOffline = "club_deco_joueur";
    public const string Error = "club_error";

    public const string Join = "demande_a_rejoindre_club";
    public const string Admit = "a_accepte_une_demande_de_rejoindre";
    public const string TurnDown = "a_refuse_une_demande_de_rejoindre";
    public const string TurnedDown = TurnDown + "_toi";
    public const string Invite = "invite_joueur_externe";
    public const string AcceptInvitation = "accepter_invitation_notif";
    public const string FollowLink = "accepter_invitation_share";

    public const string Leave = "club_quitter";
    public const string Edit = "club_data_update";
    public const string Expel = "club_exclure";
    public const string Promote = "club_promote";

    public const string Say = "chat_event_text";
    public const string ShareReplay = "partage_video";
    public const string AskCards = "chat_event_demande";
    public const string Give = "chat_event_don";
    public const string GiftSeen = "reception_don";
    public const string Collect = "collecte_coffre_club";
    public const string BackFromMatch = "recompense_fin_combat_club";

    public const string OfferDuel = "demande_duel";
    public const string CancelDuel = "annule_duel";
    public const string AcceptDuel = "accepte_duel";
    public const string DuelBegan = "commence_duel";
}
