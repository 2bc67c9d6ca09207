/*
 * Keeps the island's training camp: how many trainings were paid, and its slots. FromDictionary
 * replaces both from the server's data, while costs and slot states are worked out at each read
 * from the rules and the clock.
 */
using static Pellomar.Game.Params.ParamsIleAuxChampis;

namespace Pellomar.Game.Models;

public static class IACCampEntrainement
{
    /// <summary>How many trainings have been paid.</summary>
    public static int NbActu { get; private set; }
    public static List<IACSlotEntrainement> Slots { get; private set; } = [];

    public static int NextLvl => Regles.Depense.NextLvl(NbActu);
    public static double CoutEntrainement => IleEntrainement.GetCoutEntrainement(Regles.Depense, NextLvl);
    public static int CoutEntrainementBaguette => Regles.Depense.GetCoutUpgradeBaguette(NextLvl);

    public static bool HasSlotPayant => Slots.Exists(slot => GetEtatSlot(slot.position) == EtatSlotEntrainement.PAYANT);

    /// <summary>
    /// A position outside the list counts as still to be paid for, as do all positions before the
    /// first data.
    /// </summary>
    public static EtatSlotEntrainement GetEtatSlot(int position) =>
        Slots.ElementAtOrDefault(position)?.Etat(ModelPrincipal.GetTimeStamp()) ?? EtatSlotEntrainement.PAYANT;

    public static void FromDictionary(JsonMap? datas)
    {
        if (datas is null) return;

        var recus = datas.GetList("slots") ?? [];
        NbActu = datas.GetInt("nb_actu");
        Slots = [];
        // The rules set the number of slots, so index and position agree: with a maximum of 3 and
        // two sent, the third is built from null; a fourth sent would be ignored.
        for (var i = 0; i < Regles.Entrainement.max_slots; i++)
            Slots.Add(IACSlotEntrainement.FromDictionary(recus.ElementAtOrDefault(i) as JsonMap, i));
    }

    internal static void Reinitialiser()
    {
        NbActu = 0;
        Slots = [];
    }
}
