using System.Globalization;
using System.Text;

namespace Pellomar.Game.Models;

/// <summary>Values put into words, for the player.</summary>
public static class Texte
{
    private const int minute = 60;

    private static readonly (int Duration, int Unit)[] units = [(86400, 1), (3600, 2), (minute, 3), (1, 4)];

    /// <summary>"1d 5h": the <paramref name="max"/> largest units that are not zero.</summary>
    public static string ToCoCTime(long seconds, int max = 2) => InUnits(seconds, max, units);

    /// <summary>As <see cref="ToCoCTime"/>, without the seconds: empty under a minute.</summary>
    public static string ToCoCTimeNoSec(long seconds, int max = 2) => InUnits(seconds, max, units.AsSpan(..3));

    /// <summary>Minutes and seconds up to an hour and a half, then as <see cref="ToCoCTime"/>.</summary>
    public static string ToTimeMinSec(long seconds) =>
        seconds > 90 * minute ? ToCoCTime(seconds) : InUnits(seconds, 2, units.AsSpan(2..));

    /// <summary>Grouped and with <paramref name="decimals"/> decimals, or plain digits for 0.</summary>
    public static string ToSpacedString(long value, int decimals = 0) =>
        value.ToString(decimals is > 0 and < 10 ? $"N{decimals}" : "D", CultureInfo.CurrentCulture);

    /// <summary>A capital for each word. Words all in capitals stay so unless they are lowered first.</summary>
    public static string ToNom(string? value, bool forceLower = true)
    {
        var language = CultureInfo.CurrentCulture.TextInfo;
        return value is null ? "" : language.ToTitleCase(forceLower ? language.ToLower(value) : value);
    }

    /// <summary>Replaces one after the other; the last replacement serves for all needles beyond it.</summary>
    public static string Replace(string texte, string[]? needle, string[]? replacement)
    {
        if (needle is null || replacement is not { Length: > 0 }) return texte;

        for (var i = 0; i < needle.Length; i++)
            texte = texte.Replace(needle[i], replacement[Math.Min(i, replacement.Length - 1)], StringComparison.Ordinal);
        return texte;
    }

    /// <summary>The curly quotes that phone keyboards type, made straight.</summary>
    public static string ReplaceSpecialApple(string texte) => string.Concat(texte.Select(character => character switch
    {
        '\u201D' or '\u201C' or '\u00AB' or '\u00BB' => '"',
        '\u2018' or '\u0060' or '\u2019' => '\'',
        _ => character,
    }));

    /// <summary>Kept on one line by the labels.</summary>
    public static string NOBR(string texte) => $"<nobr>{texte}</nobr>";

    private static string InUnits(long seconds, int max, ReadOnlySpan<(int Duration, int Unit)> units)
    {
        var text = new StringBuilder();
        foreach (var (duration, unit) in units)
        {
            if (seconds < duration) continue;
            if (max-- > 0) text.Append(CultureInfo.InvariantCulture, $"{seconds / duration}{LocaleParser.GetText(unit)} ");
            seconds %= duration;
        }

        return text.ToString().TrimEnd(' ');
    }
}
