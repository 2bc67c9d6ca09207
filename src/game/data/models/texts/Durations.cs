/*
 * Splits a number of seconds into units, each followed by its text from LocaleParser; the public
 * methods differ in the slice of units they pass to InUnits.
 */
using System.Globalization;
using System.Text;

namespace Pellomar.Game.Models;

/// <summary>Seconds put into the player's words: "1d 5h", the largest units that are not zero.</summary>
public static class Durations
{
    /// <summary>
    /// Largest first, as InUnits hands the remainder down. Unit is a text id.
    /// </summary>
    private static readonly (int Duration, int Unit)[] units = [(86400, 1), (3600, 2), (60, 3), (1, 4)];

    public static string InWords(long seconds, int max = 2) => InUnits(seconds, max, units);

    public static string WithoutSeconds(long seconds, int max = 2) => InUnits(seconds, max, units.AsSpan(..3));

    /// <summary>
    /// Hours are not split off: 5400 gives 90 minutes.
    /// </summary>
    public static string InMinutes(long seconds) => InUnits(seconds, 2, units.AsSpan(2..));

    private static string InUnits(long seconds, int max, ReadOnlySpan<(int Duration, int Unit)> units)
    {
        var text = new StringBuilder();
        foreach (var (duration, unit) in units)
        {
            if (seconds < duration) continue;
            // 90061 with max 2 keeps the day and the hour; the minute and second are dropped, not
            // rounded.
            if (max-- > 0) text.Append(CultureInfo.InvariantCulture, $"{seconds / duration}{LocaleParser.GetText(unit)} ");
            seconds %= duration;
        }

        return text.ToString().TrimEnd(' ');
    }
}
