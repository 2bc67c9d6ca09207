/*
 * Takes the next registration time from a reply and keeps it both in memory and in the settings,
 * under a key with the player's id, so that accounts on one device do not share it.
 */
using System.Globalization;
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

public static class FromNotifsPush
{
    private const string block = "CLIENT__mise_a_jour_notif_push_info";

    /// <summary>Until then the device does not register for notifications again.</summary>
    public static int next_maj_notifID { get; private set; }

    public static RetourServeur PaseDatas(JsonMap jsonobject)
    {
        // Cleared first: a refused reply leaves 0 in memory, while the stored setting keeps its
        // value.
        next_maj_notifID = 0;
        if (jsonobject.GetInt(-1, block, "service_demande") != 1) return RetourServeur.ACTION_NON_VALIDE;

        next_maj_notifID = jsonobject.GetInt(-1, block, "next_maj_notif");
        DeviceStore.Settings.Set(string.Create(CultureInfo.InvariantCulture, $"nextTimeNotifRegID_{ModelJoueur.IDJoueur}"), next_maj_notifID);
        DeviceStore.Settings.Save();
        return RetourServeur.SUCCESS;
    }

    public static void Forget() => next_maj_notifID = 0;
}
