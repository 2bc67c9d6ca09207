/*
 * Keeps the greenhouse's pots and the repair count that sets the next price. FromDictionary
 * rebuilds both from the server's block, and GetEtatPot works out a pot's state at the current
 * time.
 */
using static Pellomar.Game.Params.ParamsIleAuxChampis;

namespace Pellomar.Game.Models;

/// <summary>The greenhouse of the mushroom pots.</summary>
public static class IACFermeAuxChampis
{
    /// <summary>How many repairs have been paid.</summary>
    public static int PotActu { get; private set; }
    public static List<IACSlotPot> Pots { get; private set; } = [];

    public static int NextLvl => Rules.Costs.NextLvl(PotActu);

    /// <summary>The price of the next repair.</summary>
    public static double CoutAchatPot => IleFermeAuxChampis.GetCoutAchatSlot(Rules.Costs, NextLvl);

    public static bool HasSlotPayant => Pots.Exists(pot => GetEtatPot(pot.position) == EtatPotChampi.PAYANT);

    /// <summary>
    /// A position without a pot reads as CASSE, also before anything is loaded.
    /// </summary>
    public static EtatPotChampi GetEtatPot(int position) =>
        Pots.ElementAtOrDefault(position)?.GetState(ModelPrincipal.GetTimeStamp()) ?? EtatPotChampi.CASSE;

    public static void FromDictionary(JsonMap? datas)
    {
        // ReadFarm passes null when its reply has no farm block; the pots then stay as they are.
        if (datas is null) return;

        var received = datas.GetList("liste_pots") ?? [];
        PotActu = datas.GetInt("pot_actu");
        Pots = [];
        // A missing entry, or one that is not a map, is passed on as null with its position.
        for (var i = 0; i < Rules.Farm.max_pots; i++) Pots.Add(IACSlotPot.FromDictionary(received.ElementAtOrDefault(i) as JsonMap, i));
    }

    internal static void Forget()
    {
        PotActu = 0;
        Pots = [];
    }
}
