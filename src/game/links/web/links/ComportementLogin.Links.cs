/*
 * Accepts invitations that arrive as links. ListenForLinks hands over the deferred link and then
 * registers OnDeepLinkReceived with DeepLinking; that method checks the link, keeps it in
 * DeeplinkActu and asks the server through ActionsAmis or ActionsClub. The matching response
 * method shows a message where there is one and calls FinishLink, which releases the waiting link.
 * A false result from OnDeepLinkReceived leaves the link waiting in DeepLinking until then.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

// Invitations from a friend or a clan, which arrive as links.
public static partial class ComportementLogin
{
    /// <summary>The link that is being accepted.</summary>
    internal static string? DeeplinkActu { get; set; }

    /// <summary>True when the link needs nothing more; false while the server is asked, and for a text that is not a link.</summary>
    public static bool OnDeepLinkReceived(string link)
    {
        Log.Write($"[ComportementLogin] OnDeepLinkReceived {link}");
        if (link.Length == 0) return true;

        string host;
        string? friend;
        try
        {
            var uri = new Uri(link);
            host = uri.Host;
            friend = uri.ParseQueryString().GetValueOrDefault("ami");
        }
        catch (Exception error) when (error is UriFormatException or ArgumentException)
        {
            Log.Write($" -> ERROR {error.Message}");
            return false;
        }

        Log.Write($" host: {host} - ami: {friend}");
        if (host is not (Invitation.Friend or Invitation.Clan) || string.IsNullOrEmpty(friend) || link.Length > Invitation.LongestLink)
        {
            // A deferred link is stored on the device, so one that is no usable invitation is
            // marked as used, or each start would bring it back.
            if (link == DeepLinking.GetDeferrerdDeeplink()) DeepLinking.UsedDeferrerdDeeplink = true;
            return true;
        }

        Log.Write($" -> valider {host}");
        // Set before the request, since FinishLink reads it when the reply comes.
        DeeplinkActu = link;
        if (host == Invitation.Friend) ActionsAmis.ValiderLienInvite(friend, AccepterInviteFriendResponse);
        else ActionsClub.AccepterInviteAmiShare(friend, AccepteInviteClubResponse);
        return false;
    }

    /// <summary>
    /// When neither case holds nothing is shown, but the link is finished all the same.
    /// </summary>
    public static void AccepterInviteFriendResponse()
    {
        if (FromServicesAmis.nom_last_ami is { Length: > 0 } name)
            WebScreens.Current?.ShowMessage(Texts.NewFriend.Replace("{nom_ami}", Names.WithoutTags(name)));
        else if (FromServicesAmis.IsInviterUnknown)
            WebScreens.Current?.ShowLongMessage(Texts.InvitationFromElsewhere);
        FinishLink();
    }

    /// <summary>
    /// With action_ok, a duree of 3600 tells the player that the request was sent, while 0 shows
    /// nothing. A result outside the list throws before FinishLink, so the link is not marked as
    /// dealt with.
    /// </summary>
    public static void AccepteInviteClubResponse(ResultatServiceAccepterInviteShare result, int duree)
    {
        var text = result switch
        {
            // Seconds to wait: the clan's leaders have yet to answer.
            ResultatServiceAccepterInviteShare.action_ok when duree > 0 => Texts.JoinRequestSent,
            ResultatServiceAccepterInviteShare.action_ok or ResultatServiceAccepterInviteShare.action_impossible
                or ResultatServiceAccepterInviteShare.pas_de_club => null,
            ResultatServiceAccepterInviteShare.interdit_de_club => Texts.JoinWait,
            ResultatServiceAccepterInviteShare.banni => Texts.JoinBanned,
            ResultatServiceAccepterInviteShare.coupe_insuffisantes => Texts.JoinMissingCups,
            ResultatServiceAccepterInviteShare.club_plein => Texts.ClanFull,
            ResultatServiceAccepterInviteShare.deja_dans_un_club => Texts.AlreadyInAClan,
            ResultatServiceAccepterInviteShare.club_innexistant => Texts.ClanGone,
            _ => throw new ArgumentOutOfRangeException(nameof(result), result, null),
        };
        if (text is not null) WebScreens.Current?.ShowMessage(text.Replace("{temps}", Texte.ToCoCTime(duree)));
        FinishLink();
    }

    /// <summary>
    /// A deferred link is handed over directly, as DeepLinking keeps it in the settings and
    /// StartListening delivers only queued or waiting links.
    /// </summary>
    internal static void ListenForLinks()
    {
        // A deferred link that is also the waiting one is delivered by the listening, and must not be accepted twice.
        if (DeepLinking.GetDeferrerdDeeplink() is { } deferred && !DeepLinking.UsedDeferrerdDeeplink
            && deferred != DeepLinking.DeepLinkWaiting)
            OnDeepLinkReceived(deferred);
        DeepLinking.StartListening(OnDeepLinkReceived);
    }

    private static void FinishLink()
    {
        // Releases the waiting link only if it is still this one; a newer link that came during
        // the request stays.
        DeepLinking.ValideWaiting(DeeplinkActu);
        // The test for null matters: without a deferred link both sides would be null and equal,
        // and the used flag would be set for nothing.
        if (DeeplinkActu is null || DeeplinkActu != DeepLinking.GetDeferrerdDeeplink()) return;

        DeeplinkActu = null;
        DeepLinking.UsedDeferrerdDeeplink = true;
    }
}
