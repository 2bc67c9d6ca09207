namespace Pellomar.Common;

/// <summary>The events by which two friends agree on a duel: each is what one of them sends, and what the other then hears.</summary>
public static class FriendDuelEvents
{
    public const string Challenge = "send_invite_duel_ami", Challenged = "invite_duel_ami";
    public const string Accept = "accepte_partie_duel", Accepted = "duel_accepte";
    public const string Decline = "refuse_partie_duel", Declined = "duel_refuse";
    public const string Withdraw = "annuler_partie_duel", Withdrawn = "duel_annule";

    public const string Seen = "invite_duel_recue";
    public const string NoAnswer = "duel_timeout";
    public const string OtherVersion = "duel_version_mismatch";
}
