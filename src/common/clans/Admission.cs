namespace Pellomar.Common;

/// <summary>The words that answer a wish to enter a clan, or to invite somebody into it.</summary>
public static class Admission
{
    public const string Granted = "OK";
    public const string BarredFromClans = "interdit_de_club";
    public const string BarredFromThisClan = "club_banni";
    public const string UnderReview = "club_en_deliberation";
    public const string TooFewCups = "club_coupe_insufisante";
    public const string Full = "club_plein";
    public const string HasClan = "deja_un_club";
    public const string HasApplied = "demande_en_cours";
    public const string AlreadyInvited = "club_invite_en_cours";
    public const string Inactive = "club_invite_innactif";
    public const string NotInvited = "notif_non_trouve";
}
