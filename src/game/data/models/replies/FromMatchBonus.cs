/*
 * Holds the figures of one match bonus validation as static state that code of this assembly can
 * write and anyone can read, until Reset puts status to an empty string and the counts to 0.
 */
namespace Pellomar.Game.Models;

/// <summary>The last validation of a match bonus, as its reply told it.</summary>
public static class FromMatchBonus
{
    public static string? status { get; internal set; }
    public static int gemsUsed { get; internal set; }
    public static int wandsGained { get; internal set; }
    public static int wandsRecovered { get; internal set; }
    public static int wandsLost { get; internal set; }
    public static int totalWands { get; internal set; }

    public static void Reset()
    {
        status = "";
        gemsUsed = 0;
        wandsGained = 0;
        wandsRecovered = 0;
        wandsLost = 0;
        totalWands = 0;
    }
}
