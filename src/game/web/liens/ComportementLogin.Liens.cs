/*
 * Turns a link that opens the game into an accepted invitation. EcouterLesLiens first hands over
 * an unused deferred link, then registers OnDeepLinkReceived with DeepLinking, which calls it for
 * the links that follow. A valid invitation is kept in DeeplinkActu while the server is asked; the
 * matching response method tells the player the outcome and ends in ClasserLien, which releases
 * the link.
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
    public static bool OnDeepLinkReceived(string lien)
    {
        Log.Write($"[ComportementLogin] OnDeepLinkReceived {lien}");
        if (lien.Length == 0) return true;

        string hote;
        string? ami;
        try
        {
            var uri = new Uri(lien);
            hote = uri.Host;
            ami = uri.ParseQueryString().GetValueOrDefault("ami");
        }
        catch (Exception erreur) when (erreur is UriFormatException or ArgumentException)
        {
            Log.Write($" -> ERROR {erreur.Message}");
            return false;
        }

        Log.Write($" host: {hote} - ami: {ami}");
        if (hote is not (Invitation.Friend or Invitation.Clan) || string.IsNullOrEmpty(ami) || lien.Length > Invitation.LongestLink)
        {
            // A deferred link that is no invitation is marked as used, or EcouterLesLiens would
            // offer it again.
            if (lien == DeepLinking.GetDeferrerdDeeplink()) DeepLinking.UsedDeferrerdDeeplink = true;
            return true;
        }

        Log.Write($" -> valider {hote}");
        // Set before the request, because ClasserLien reads it once the answer is in.
        DeeplinkActu = lien;
        if (hote == Invitation.Friend) ActionsAmis.ValiderLienInvite(ami, AccepterInviteFriendResponse);
        else ActionsClub.AccepterInviteAmiShare(ami, AccepteInviteClubResponse);
        return false;
    }

    public static void AccepterInviteFriendResponse()
    {
        if (FromServicesAmis.nom_last_ami is { Length: > 0 } nom)
            EcransDuWeb.Actuels?.AfficheMessage(Textes.NouvelAmi.Replace("{nom_ami}", Names.WithoutTags(nom)));
        else if (FromServicesAmis.inviteur_inconnu)
            EcransDuWeb.Actuels?.AfficheConseil(Textes.InvitationDAilleurs);
        ClasserLien();
    }

    /// <summary>
    /// For action_ok the duration decides: 3600 announces that a request was sent, 0 falls to the
    /// next arm and shows nothing. A result without an arm throws before the link is released, so a
    /// new one needs its arm here.
    /// </summary>
    public static void AccepteInviteClubResponse(ResultatServiceAccepterInviteShare resultat, int duree)
    {
        var texte = resultat switch
        {
            // Seconds to wait: the clan's leaders have yet to answer.
            ResultatServiceAccepterInviteShare.action_ok when duree > 0 => Textes.RejoindreDemandeEnvoyee,
            ResultatServiceAccepterInviteShare.action_ok or ResultatServiceAccepterInviteShare.action_impossible
                or ResultatServiceAccepterInviteShare.pas_de_club => null,
            ResultatServiceAccepterInviteShare.interdit_de_club => Textes.RejoindreAttente,
            ResultatServiceAccepterInviteShare.banni => Textes.RejoindreBanni,
            ResultatServiceAccepterInviteShare.coupe_insuffisantes => Textes.RejoindreCoupesManquantes,
            ResultatServiceAccepterInviteShare.club_plein => Textes.ClanPlein,
            ResultatServiceAccepterInviteShare.deja_dans_un_club => Textes.DejaUnClan,
            ResultatServiceAccepterInviteShare.club_innexistant => Textes.ClanDisparu,
            _ => throw new ArgumentOutOfRangeException(nameof(resultat), resultat, null),
        };
        if (texte is not null) EcransDuWeb.Actuels?.AfficheMessage(texte.Replace("{temps}", Durees.EnMots(duree)));
        ClasserLien();
    }

    internal static void EcouterLesLiens()
    {
        // A deferred link that is also the waiting one is delivered by the listening, and must not be accepted twice.
        if (DeepLinking.GetDeferrerdDeeplink() is { } differe && !DeepLinking.UsedDeferrerdDeeplink
            && differe != DeepLinking.DeepLinkWaiting)
            OnDeepLinkReceived(differe);
        DeepLinking.StartListening(OnDeepLinkReceived);
    }

    private static void ClasserLien()
    {
        DeepLinking.ValideWaiting(DeeplinkActu);
        // An ordinary link ends here; only the deferred one is stored in the settings and has to
        // be marked so that it does not come back.
        if (DeeplinkActu is null || DeeplinkActu != DeepLinking.GetDeferrerdDeeplink()) return;

        DeeplinkActu = null;
        DeepLinking.UsedDeferrerdDeeplink = true;
    }
}
