/*
 * Holds the training camp's slots and the count from which the next price follows. FromDictionary
 * rebuilds both from a server block, while slot states are worked out on demand against the
 * current time.
 */
using static Pellomar.Game.Params.ParamsIleAuxChampis;

namespace Pellomar.Game.Models;

public static class IACCampEntrainement
{
    /// <summary>How many trainings have been paid.</summary>
    public static int NbActu { get; private set; }
    public static List<IACSlotEntrainement> Slots { get; private set; } = [];

    public static int NextLvl => Rules.Costs.NextLvl(NbActu);
    public static double CoutEntrainement => IleEntrainement.GetCoutEntrainement(Rules.Costs, NextLvl);
    public static int CoutEntrainementBaguette => Rules.Costs.GetCoutUpgradeBaguette(NextLvl);

    public static bool HasSlotPayant => Slots.Exists(slot => GetEtatSlot(slot.position) == EtatSlotEntrainement.PAYANT);

    /// <summary>
    /// A position outside the list counts as PAYANT, also before the first load; HasSlotPayant is
    /// false then, having no slots to test.
    /// </summary>
    public static EtatSlotEntrainement GetEtatSlot(int position) =>
        Slots.ElementAtOrDefault(position)?.GetState(ModelPrincipal.GetTimeStamp()) ?? EtatSlotEntrainement.PAYANT;

    public static void FromDictionary(JsonMap? datas)
    {
        if (datas is null) return;

        var received = datas.GetList("slots") ?? [];
        NbActu = datas.GetInt("nb_actu");
        Slots = [];
        // Adds max_slots entries however many arrive: with 4 slots and 2 received, positions 2 and
        // 3 are built from null.
        for (var i = 0; i < Rules.Training.max_slots; i++)
            Slots.Add(IACSlotEntrainement.FromDictionary(received.ElementAtOrDefault(i) as JsonMap, i));
    }

    internal static void Forget()
    {
        NbActu = 0;
        Slots = [];
    }
}
