/*
 * Reads the replies of the friends service and keeps the outcome of the last invitation and of the
 * last collected bonus in static fields. PaseDatas picks the branch by the request number that the
 * server repeats; the friends list itself goes to ModelAmis. Only the branch of the request writes
 * its fields, so older outcomes stay until they are replaced or Forget clears them.
 */
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

public static class FromServicesAmis
{
    /// <summary>The friend who was just added.</summary>
    public static string? nom_last_ami { get; set; }

    /// <summary>Whoever sent the last invitation has no account on this server.</summary>
    public static bool IsInviterUnknown { get; private set; }

    public static string? last_status_recup_bonus { get; set; }
    public static int last_gain_recup_bonus { get; set; }

    public static RetourServeur PaseDatas(JsonMap jsonobject)
    {
        if (jsonobject.GetDictionary("CLIENT__service_amis_liste") is not { } friends) return RetourServeur.ACTION_NON_VALIDE;
        switch ((FriendsRequest)friends.GetInt("service_demande"))
        {
            // Nothing to read: the block's presence is the whole answer.
            case FriendsRequest.Reserved or FriendsRequest.LinkSocialNetwork:
                break;
            case FriendsRequest.FollowLink:
                nom_last_ami = friends.GetString("nom_ami");
                IsInviterUnknown = friends.GetBool("inviteur_inconnu");
                break;
            case FriendsRequest.List:
                ModelAmis.FromDictionary(friends);
                break;
            case FriendsRequest.CollectBonus:
                // The common block goes first, so that the bonus_ami written below stands whatever
                // that block has set.
                FromPHPBase.ParseBase(friends);
                last_gain_recup_bonus = friends.GetInt("gain");
                last_status_recup_bonus = friends.GetString("status");
                ModelJoueur.bonus_ami = friends.GetInt("bonus_ami");
                break;
            default:
                // Reached for numbers outside the listed requests, before anything was changed.
                return RetourServeur.ACTION_NON_VALIDE;
        }

        return RetourServeur.SUCCESS;
    }

    public static void Forget()
    {
        nom_last_ami = null;
        IsInviterUnknown = false;
        last_status_recup_bonus = null;
        last_gain_recup_bonus = 0;
    }
}
