/*
 * Gets a device id from the push service and passes it to the attribution service and the game
 * server once the account is settled. StartNotifs or AfficheDemandeNotif begins a registration,
 * and the id comes back through NotifIDRecu. DoSendNotifIDToServer parks it in DeviceTokenWaiting
 * until SendNotifIDToServer has allowed sending. OnCompleteFlow ends the registration, whether an
 * id came, the service could not start or the wait ran out.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

/// <summary>Registers the device for notifications, and tells the server its id: when it is new, and every fifteen days.</summary>
public static class ComportementNotifsMobile
{
    private const string consentKey = "NOTIFS_OUI";
    private const string guard = "demande_notifs";
    private const int refused = -1;
    private const int minIdLength = 6;
    private const int fifteenDays = 15 * 86400;
    private const float maxWait = 10;

    private static string notifRegID = "";
    private static string DeviceTokenWaiting = "";
    private static bool CanSendNotif;
    private static bool EnCoursRecup;
    private static bool _hasListeners;

    public static void StartNotifs()
    {
        if (DeviceStore.Settings.GetInt(consentKey) == refused) return;

        CanSendNotif = false;
        DoStartNotifs();
    }

    /// <returns>Whether it has shown a popup: it has none of its own.</returns>
    public static bool AfficheDemandeNotif(bool force = false)
    {
        DeviceStore.Settings.Set(consentKey, 1);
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
        DeviceStore.Settings.Set(consentKey, 1);
        InactivityChecker.StopPreventResetAfterFocusIn(guard);
        Platform.Push.HideAll();
        DoSendNotifIDToServer(id);
        OnCompleteFlow();
    }

    public static void NotifClicked(int notification) => Platform.Push.Hide(notification);

    public static void OnCompleteFlow()
    {
        // Runs from the timer, from NotifIDRecu and again on the server's good reply, so its steps
        // must bear repeating.
        SetTimeout.Remove(OnCompleteFlow);
        EnCoursRecup = false;
        InactivityChecker.StopPreventResetAfterFocusIn(guard);
        WebScreens.Current?.HideOverlay();
    }

    internal static void Forget()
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
            Platform.Push.Registered += NotifIDRecu;
            Platform.Push.Tapped += NotifClicked;
        }

        if (EnCoursRecup) return;

        // Flag, guard and timer are set before Init, since a service may answer within that call,
        // and OnCompleteFlow must then find them to undo.
        EnCoursRecup = true;
        InactivityChecker.PreventResetAfterFocusIn(guard);
        SetTimeout.Add(OnCompleteFlow, maxWait);
        // An id already accepted in this run skips the service. When Init returns false, the empty
        // id ends the flow at once instead of after ten seconds.
        if (notifRegID.Length >= minIdLength) NotifIDRecu("", notifRegID);
        else if (!Platform.Push.Init()) NotifIDRecu("", "");
    }

    private static void DoSendNotifIDToServer(string id)
    {
        // An empty id stops here even when sending is allowed, so it never reaches the server.
        if (!CanSendNotif || id.Length == 0)
        {
            DeviceTokenWaiting = id;
            return;
        }

        notifRegID = id;
        var settings = DeviceStore.Settings;
        var isUpToDate = settings.GetString(Key("notifRegID_")) == id
            && ModelPrincipal.GetTempsPasseFrom(settings.GetInt(Key("lastTimeNotifRegID_"))) <= fifteenDays
            && ModelPrincipal.GetTempsRestantTo(settings.GetInt(Key("nextTimeNotifRegID_"))) > 0;
        if (isUpToDate) return;

        settings.Set(Key("notifRegID_"), id);
        settings.Set(Key("lastTimeNotifRegID_"), ModelPrincipal.GetTimeStamp());
        AdjustIntegration.MajPushID(id);
        ControllerExternalData.SendAction(new PHP_NotifsPush_MAJ { notif_id = id, callback_empty = OnCompleteFlow });
    }

    /// <summary>
    /// For player 42 the first key is notifRegID_42, so players who share a device have separate
    /// records.
    /// </summary>
    private static string Key(string prefix) => FormattableString.Invariant($"{prefix}{ModelJoueur.IDJoueur}");
}
