/*
 * Obtains a push id and sends it to the server once the account is settled. DoStartNotifs uses the
 * id already known or asks the platform, and NotifIDRecu receives it; DoSendNotifIDToServer holds
 * it in DeviceTokenWaiting until SendNotifIDToServer opens the gate CanSendNotif. OnCompleteFlow
 * closes an attempt, whether by an id, the server's answer or the timeout.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

/// <summary>Registers the device for notifications, and tells the server its id: when it is new, and every fifteen days.</summary>
public static class ComportementNotifsMobile
{
    private const string cleAccord = "NOTIFS_OUI";
    private const string garde = "demande_notifs";
    private const int refuse = -1;
    private const int longueurIdMin = 6;
    private const int quinzeJours = 15 * 86400;
    private const float attenteMax = 10;

    private static string notifRegID = "";
    private static string DeviceTokenWaiting = "";
    private static bool CanSendNotif;
    private static bool EnCoursRecup;
    private static bool _hasListeners;

    public static void StartNotifs()
    {
        if (Memoire.Reglages.GetInt(cleAccord) == refuse) return;

        // Closed again at each start, so that no id is sent before the account is known.
        CanSendNotif = false;
        DoStartNotifs();
    }

    /// <returns>Whether it has shown a popup: it has none of its own.</returns>
    public static bool AfficheDemandeNotif(bool force = false)
    {
        // Overwrites an earlier refusal, which would make StartNotifs return at once.
        Memoire.Reglages.Set(cleAccord, 1);
        DoStartNotifs();
        return false;
    }

    /// <summary>The account is settled: an id that has come meanwhile goes out now.</summary>
    public static void SendNotifIDToServer()
    {
        CanSendNotif = true;
        DoSendNotifIDToServer(DeviceTokenWaiting);
    }

    public static void NotifIDRecu(string provider, string id)
    {
        Memoire.Reglages.Set(cleAccord, 1);
        InactivityChecker.StopPreventResetAfterFocusIn(garde);
        Plateforme.Push.MasquerTout();
        DoSendNotifIDToServer(id);
        OnCompleteFlow();
    }

    public static void NotifClicked(int notification) => Plateforme.Push.Masquer(notification);

    public static void OnCompleteFlow()
    {
        // Can run more than once for one attempt; removing the timer keeps it from cutting the
        // next one short.
        SetTimeout.Remove(OnCompleteFlow);
        EnCoursRecup = false;
        InactivityChecker.StopPreventResetAfterFocusIn(garde);
        EcransDuWeb.Actuels?.HideOverlay();
    }

    internal static void Oublier()
    {
        notifRegID = "";
        DeviceTokenWaiting = "";
        CanSendNotif = false;
        EnCoursRecup = false;
        _hasListeners = false;
    }

    private static void DoStartNotifs()
    {
        if (!_hasListeners)
        {
            _hasListeners = true;
            Plateforme.Push.Inscrit += NotifIDRecu;
            Plateforme.Push.Touche += NotifClicked;
        }

        if (EnCoursRecup) return;

        // Set before the lines below, which may reach OnCompleteFlow at once and undo all three.
        EnCoursRecup = true;
        InactivityChecker.PreventResetAfterFocusIn(garde);
        SetTimeout.Add(OnCompleteFlow, attenteMax);
        // Without a known id, Init returning false gives an empty one, which sends nothing but
        // ends the attempt; otherwise the event or the timeout after 10 seconds ends it.
        if (notifRegID.Length >= longueurIdMin) NotifIDRecu("", notifRegID);
        else if (!Plateforme.Push.Init()) NotifIDRecu("", "");
    }

    private static void DoSendNotifIDToServer(string id)
    {
        if (!CanSendNotif || id.Length == 0)
        {
            DeviceTokenWaiting = id;
            return;
        }

        notifRegID = id;
        var reglages = Memoire.Reglages;
        // Sent again if one test fails: the same id sent 3 days ago with the next time still ahead
        // is left alone, at 16 days it goes out.
        var aJour = reglages.GetString(Cle("notifRegID_")) == id
            && ModelPrincipal.GetTempsPasseFrom(reglages.GetInt(Cle("lastTimeNotifRegID_"))) <= quinzeJours
            && ModelPrincipal.GetTempsRestantTo(reglages.GetInt(Cle("nextTimeNotifRegID_"))) > 0;
        if (aJour) return;

        reglages.Set(Cle("notifRegID_"), id);
        reglages.Set(Cle("lastTimeNotifRegID_"), ModelPrincipal.GetTimeStamp());
        AdjustIntegration.MajPushID(id);
        ControllerExternalData.SendAction(new PHP_NotifsPush_MAJ { notif_id = id, callback_empty = OnCompleteFlow });
    }

    /// <summary>
    /// Kept per player: with id 42 the key is notifRegID_42, so another player on this device sends
    /// the id again.
    /// </summary>
    private static string Cle(string prefixe) => FormattableString.Invariant($"{prefixe}{ModelJoueur.IDJoueur}");
}
