/*
 * Remembers recent opponents in memory and in the device's settings, so that a normal search can
 * send them to the master. The stored list is read on first use only; additions rewrite both
 * copies.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Net;

public static partial class QuillvexClientIO
{
    private const string timeKey = "ListeDesAdversaires_LastMaj", listKey = "ListeDesAdversaires_Liste";
    private const int oneHour = 3600, opponentsKept = 10;

    private static List<int>? _ListeAdversaires;

    /// <summary>The people met lately, oldest first: the master prefers others.</summary>
    public static List<int> ListeAdversaires => _ListeAdversaires ??= ReadOpponents();

    public static void AjouterAdversaireAffronte(int no_joueur)
    {
        // Someone already listed keeps their place, and the stored time is not renewed.
        if (no_joueur <= 0 || ListeAdversaires.Contains(no_joueur)) return;

        // With ten kept, an eleventh pushes out the oldest.
        _ListeAdversaires = [.. ListeAdversaires.Append(no_joueur).TakeLast(opponentsKept)];
        DeviceStore.Settings.Set(timeKey, ModelPrincipal.GetTimeStamp());
        DeviceStore.Settings.Set(listKey, Json.Write(_ListeAdversaires));
        DeviceStore.Settings.Save();
    }

    internal static void Forget()
    {
        Reset();
        _ListeAdversaires = null;
        RechercheActuForceIA = false;
    }

    /// <summary>
    /// The hour runs from the last addition and covers the whole list, not each person.
    /// </summary>
    private static List<int> ReadOpponents() =>
        ModelPrincipal.GetTempsPasseFrom(DeviceStore.Settings.GetInt(timeKey)) < oneHour
        && Json.TryParse(DeviceStore.Settings.GetString(listKey)) is JsonList list
            ? [.. list.OfType<long>().Select(number => (int)number)]
            : [];
}
