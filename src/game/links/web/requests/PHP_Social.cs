/*
 * Builds the requests for the player's messages, friends, rankings and notifications. In ToForm a
 * class adds its values to the base's pairs; those for messages and friends name their request
 * with an enum through For, which sends its number as service_demande. PHP_Classement and
 * PHP_Notifs_GetNotifs pass on a plain number from the caller instead.
 */
using static Pellomar.Game.Models.ParamServeur.ActionsServeur;

namespace Pellomar.Game.Web;

public sealed class PHP_Messagerie_GetMessages() : PHP_Base(SERVICE_MESSAGES)
{
    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml).For(MailboxRequest.List);
}

public sealed class PHP_Messagerie_ValideLectureMessage() : PHP_Base(SERVICE_MESSAGES)
{
    public int no_message { get; set; }

    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml).For(MailboxRequest.MarkRead).With("no_message", no_message);
}

public sealed class PHP_Messagerie_EnvoyerMessage() : PHP_Base(SERVICE_MESSAGES)
{
    public required string sujet { get; set; }
    public required string message { get; set; }

    /// <summary>
    /// With escapes both texts, so an &amp; or = typed by the player cannot split the pairs.
    /// </summary>
    public override RequestForm ToForm(int old_xml) =>
        base.ToForm(old_xml).For(MailboxRequest.Write).With("sujet", sujet).With("message", message);
}

public sealed class PHP_Messagerie_CanSendMessages() : PHP_Base(SERVICE_MESSAGES)
{
    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml).For(MailboxRequest.HandOutTicket);
}

public sealed class PHP_Amis_ValideInvite() : PHP_Base(SERVICE_AMIS)
{
    /// <summary>The inviting player's public id.</summary>
    public required string idj_inviteur { get; set; }

    public override RequestForm ToForm(int old_xml) =>
        base.ToForm(old_xml).For(FriendsRequest.FollowLink).With("no_joueur_public", idj_inviteur);
}

public sealed class PHP_Amis_GetListe() : PHP_Base(SERVICE_AMIS)
{
    /// <summary>Their ids on the social network, joined by commas.</summary>
    public string amis { get; set; } = "";

    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml).For(FriendsRequest.List).With("ami_fb", amis);
}

public sealed class PHP_Amis_FacebookConnected() : PHP_Base(SERVICE_AMIS)
{
    /// <summary>
    /// Null is sent as "0", so the pair is there in any case; an empty text stays empty.
    /// </summary>
    public string? id_fb { get; set; }

    public override RequestForm ToForm(int old_xml) =>
        base.ToForm(old_xml).For(FriendsRequest.LinkSocialNetwork).With("id_fb", id_fb ?? "0");
}

public sealed class PHP_Amis_RecupBonus() : PHP_Base(SERVICE_AMIS)
{
    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml).For(FriendsRequest.CollectBonus);
}

public sealed class PHP_Classement() : PHP_Base(SERVICE_CLASSEMENT)
{
    /// <summary>
    /// Goes out as classement_demande; this class adds no service_demande of its own.
    /// </summary>
    public int id { get; set; }

    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml).With("classement_demande", id);
}

public sealed class PHP_Notifs_GetNotifs() : PHP_Base(SERVICE_NOTIFS_INTERNES)
{
    public int id { get; set; }

    /// <summary>
    /// The caller's number becomes service_demande itself, so id chooses the request and does not
    /// point to a single notification.
    /// </summary>
    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml).With("service_demande", id);
}
