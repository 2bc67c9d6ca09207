/*
 * Reads from a reply when the device should next register for notifications, and keeps that value
 * both in memory and in the saved settings.
 */
using System.Globalization;
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

public static class FromNotifsPush
{
    private const string bloc = "CLIENT__mise_a_jour_notif_push_info";

    /// <summary>Until then the device does not register for notifications again.</summary>
    public static int next_maj_notifID { get; private set; }

    public static RetourServeur PaseDatas(JsonMap jsonobject)
    {
        // Cleared before the check, so a refused reply leaves 0 in memory while the saved setting
        // keeps its earlier value.
        next_maj_notifID = 0;
        if (jsonobject.GetInt(-1, bloc, "service_demande") != 1) return RetourServeur.ACTION_NON_VALIDE;

        next_maj_notifID = jsonobject.GetInt(-1, bloc, "next_maj_notif");
        // The key carries the player's id, so players sharing a device do not overwrite each
        // other; IDJoueur must be set before this runs.
        Memoire.Reglages.Set(string.Create(CultureInfo.InvariantCulture, $"nextTimeNotifRegID_{ModelJoueur.IDJoueur}"), next_maj_notifID);
        Memoire.Reglages.Save();
        return RetourServeur.SUCCESS;
    }

    public static void Reinitialiser() => next_maj_notifID = 0;
}
