/*
 * Fetches the friends list, accepts invitations, claims the friends bonus and shares the player's
 * own invitation link. Requests go through ControllerExternalData, and the callbacks carry no
 * data: results are read from the static fields of FromServicesAmis, which are therefore reset
 * before sending. The duels in the other half of the class share none of this state.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Web;

public enum StatusRecupBonusAmis { OK, aucun_bonus_a_recup, bonus_deja_recup, out_of_range, fail }

/// <summary>The player's friends: their list, invitations, and the bonus for having them.</summary>
public static partial class ActionsAmis
{
    private const float socialNetworkWait = 15;

    /// <summary>
    /// The identifiers are read once AfterGetFriends calls back, not when this is called; no
    /// connection or a null list sends an empty string.
    /// </summary>
    public static void GetListeAmis(Action? OnComplete) => FacebookController.AfterGetFriends(
        () => ControllerExternalData.SendAction(new PHP_Amis_GetListe
        {
            amis = FacebookController.IsConnected ? string.Join(',', FacebookController.FriendsIDs ?? []) : "",
            callback_empty = OnComplete,
        }),
        socialNetworkWait);

    /// <summary>Accepts the invitation of a link.</summary>
    public static void ValiderLienInvite(string id_joueur_public, Action? OnComplete)
    {
        FromServicesAmis.nom_last_ami = null;
        ControllerExternalData.SendAction(new PHP_Amis_ValideInvite { idj_inviteur = id_joueur_public, callback_empty = OnComplete });
    }

    public static void RecupererBonusAmis(Action<StatusRecupBonusAmis>? OnComplete)
    {
        if (ModelAmis.bonus_ami_recoltable is null)
        {
            OnComplete?.Invoke(StatusRecupBonusAmis.aucun_bonus_a_recup);
            return;
        }

        WebScreens.Current?.ShowOverlay();
        // Preset to failure, so a reply that sets no status cannot pass off an earlier "OK" as its
        // own.
        FromServicesAmis.last_status_recup_bonus = "fail";
        FromServicesAmis.last_gain_recup_bonus = 0;
        ControllerExternalData.SendAction(new PHP_Amis_RecupBonus { callback_empty = () => OnBonusReply(OnComplete) });
    }

    public static void InviterUnAmi() => ComportementShare.ShareURLUsingShareSheet(
        Texts.ShareWithFriend, $"{ParamServeur.URL_SITE}?invit={Invitation.Friend}&ami={ModelJoueur.IDJPublic}&lang={ModelJoueur.Langue}");

    private static void OnBonusReply(Action<StatusRecupBonusAmis>? OnComplete)
    {
        // A status that matches no member of the enum comes back as null and counts as fail.
        var status = TypeFromServer.GetEnum<StatusRecupBonusAmis>(FromServicesAmis.last_status_recup_bonus) ?? StatusRecupBonusAmis.fail;
        if (status != StatusRecupBonusAmis.OK)
        {
            OnComplete?.Invoke(status);
            WebScreens.Current?.HideOverlay();
            return;
        }

        // The list is fetched again before the view is updated, so the overlay stays and the
        // caller hears of success only after this second reply.
        GetListeAmis(() =>
        {
            WebScreens.Current?.HideOverlay();
            WebScreens.Current?.UpdateView();
            OnComplete?.Invoke(status);
        });
    }
}
