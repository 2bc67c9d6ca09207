namespace Pellomar.Game;

/// <summary>What the home screens ask of the server.</summary>
public static class ActionsMenu
{
    // The last validation of a match bonus, as its reply told it.
    public static string? validerBonusCombat_status { get; internal set; }
    public static int validerBonusCombat_gemsUsed { get; internal set; }
    public static int validerBonusCombat_GainBaguette { get; internal set; }
    public static int validerBonusCombat_RecupBaguette { get; internal set; }
    public static int validerBonusCombat_PerteBaguette { get; internal set; }
    public static int validerBonusCombat_GainBaguetteTotal { get; internal set; }
}
