/*
 * Sorts the replies of the friends service by the request they answer. The friend list goes to
 * ModelAmis, the bonus balance to ModelJoueur, and the rest stays in static properties for the
 * screens to read later. A reply without the friends block, or with a request number not handled
 * here, is refused and changes nothing.
 */
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

public static class FromServicesAmis
{
    /// <summary>The friend who was just added.</summary>
    public static string? nom_last_ami { get; set; }

    /// <summary>Nobody on this server has sent the last invitation.</summary>
    public static bool inviteur_inconnu { get; private set; }

    public static string? last_status_recup_bonus { get; set; }
    public static int last_gain_recup_bonus { get; set; }

    public static RetourServeur PaseDatas(JsonMap jsonobject)
    {
        if (jsonobject.GetDictionary("CLIENT__service_amis_liste") is not { } amis) return RetourServeur.ACTION_NON_VALIDE;
        switch ((FriendsRequest)amis.GetInt("service_demande"))
        {
            // Accepted without reading anything more from the reply.
            case FriendsRequest.Reserved or FriendsRequest.LinkSocialNetwork:
                break;
            case FriendsRequest.FollowLink:
                nom_last_ami = amis.GetString("nom_ami");
                inviteur_inconnu = amis.GetBool("inviteur_inconnu");
                break;
            case FriendsRequest.List:
                ModelAmis.FromDictionary(amis);
                break;
            case FriendsRequest.CollectBonus:
                // The base data is parsed first, so the bonus balance written below is the value
                // that stands.
                FromPHPBase.ParseBase(amis);
                last_gain_recup_bonus = amis.GetInt("gain");
                last_status_recup_bonus = amis.GetString("status");
                ModelJoueur.bonus_ami = amis.GetInt("bonus_ami");
                break;
            default:
                return RetourServeur.ACTION_NON_VALIDE;
        }

        return RetourServeur.SUCCESS;
    }

    /// <summary>
    /// Clears only what this class holds; ModelAmis and the player's bonus_ami are left alone.
    /// </summary>
    public static void Reinitialiser()
    {
        nom_last_ami = null;
        inviteur_inconnu = false;
        last_status_recup_bonus = null;
        last_gain_recup_bonus = 0;
    }
}
