/*
 * Keeps the figures of one bonus validation in static properties, so they stay readable until code
 * of this assembly writes new ones or Reset clears them.
 */
namespace Pellomar.Game.Models;

/// <summary>The last validation of a match bonus, as its reply told it.</summary>
public static class FromBonusCombat
{
    public static string? validerBonusCombat_status { get; internal set; }
    public static int validerBonusCombat_gemsUsed { get; internal set; }
    public static int validerBonusCombat_GainBaguette { get; internal set; }
    public static int validerBonusCombat_RecupBaguette { get; internal set; }
    public static int validerBonusCombat_PerteBaguette { get; internal set; }
    public static int validerBonusCombat_GainBaguetteTotal { get; internal set; }

    /// <summary>
    /// The status becomes an empty text here, while it is null before the first write, so a reader
    /// has to accept both.
    /// </summary>
    public static void Reset()
    {
        validerBonusCombat_status = "";
        validerBonusCombat_gemsUsed = 0;
        validerBonusCombat_GainBaguette = 0;
        validerBonusCombat_RecupBaguette = 0;
        validerBonusCombat_PerteBaguette = 0;
        validerBonusCombat_GainBaguetteTotal = 0;
    }
}
