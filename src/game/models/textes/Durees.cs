/*
 * Splits a number of seconds into units, largest first, and joins each count with the unit's text
 * in the player's language. The public methods differ only in which units they offer and how many
 * they show.
 */
using System.Globalization;
using System.Text;

namespace Pellomar.Game.Models;

/// <summary>Seconds put into the player's words: "1d 5h", the largest units that are not zero.</summary>
public static class Durees
{
    /// <summary>
    /// Length in seconds and text number. The order must stay descending, and the slices below rely
    /// on these positions.
    /// </summary>
    private static readonly (int Duree, int Unite)[] unites = [(86400, 1), (3600, 2), (60, 3), (1, 4)];

    public static string EnMots(long secondes, int max = 2) => EnUnites(secondes, max, unites);

    /// <summary>
    /// Anything under 60 seconds gives an empty text.
    /// </summary>
    public static string SansSecondes(long secondes, int max = 2) => EnUnites(secondes, max, unites.AsSpan(..3));

    /// <summary>
    /// Has no unit above the minute, so 3700 gives 61 minutes and 40 seconds.
    /// </summary>
    public static string EnMinutes(long secondes) => EnUnites(secondes, 2, unites.AsSpan(2..));

    private static string EnUnites(long secondes, int max, ReadOnlySpan<(int Duree, int Unite)> unites)
    {
        var texte = new StringBuilder();
        foreach (var (duree, unite) in unites)
        {
            // A unit that is zero does not use up max: 86460 gives 1 day and 1 minute. Zero and
            // negative durations give an empty text.
            if (secondes < duree) continue;
            // Rounds down: with max 2, 93784 is 1 day, 2 hours, and the remaining 184 seconds are
            // dropped.
            if (max-- > 0) texte.Append(CultureInfo.InvariantCulture, $"{secondes / duree}{LocaleParser.GetText(unite)} ");
            secondes %= duree;
        }

        return texte.ToString().TrimEnd(' ');
    }
}
