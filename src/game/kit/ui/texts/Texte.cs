using System.Globalization;
using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Ui;

/// <summary>Values put into words, for the player.</summary>
public static class Texte
{
    private const int minute = 60;

    /// <summary>"1d 5h": the <paramref name="max"/> largest units that are not zero.</summary>
    public static string ToCoCTime(long seconds, int max = 2) => Durations.InWords(seconds, max);

    /// <summary>As <see cref="ToCoCTime"/>, without the seconds: empty under a minute.</summary>
    public static string ToCoCTimeNoSec(long seconds, int max = 2) => Durations.WithoutSeconds(seconds, max);

    /// <summary>Minutes and seconds up to an hour and a half, then as <see cref="ToCoCTime"/>.</summary>
    public static string ToTimeMinSec(long seconds) =>
        seconds > 90 * minute ? ToCoCTime(seconds) : Durations.InMinutes(seconds);

    /// <summary>Grouped and with <paramref name="decimals"/> decimals, or plain digits for 0.</summary>
    public static string ToSpacedString(long value, int decimals = 0) =>
        value.ToString(decimals is > 0 and < 10 ? $"N{decimals}" : "D", CultureInfo.CurrentCulture);

    /// <inheritdoc cref="LanguageHelper.ToNom"/>
    public static string ToNom(string? value, bool forceLower = true) => LanguageHelper.ToNom(value, forceLower);

    /// <summary>Replaces one after the other; the last replacement serves for all needles beyond it.</summary>
    public static string Replace(string texte, string[]? needle, string[]? replacement)
    {
        if (needle is null || replacement is not { Length: > 0 }) return texte;

        for (var i = 0; i < needle.Length; i++)
            texte = texte.Replace(needle[i], replacement[Math.Min(i, replacement.Length - 1)], StringComparison.Ordinal);
        return texte;
    }

    /// <inheritdoc cref="LanguageHelper.ReplaceSpecialApple"/>
    public static string ReplaceSpecialApple(string texte) => LanguageHelper.ReplaceSpecialApple(texte);

    /// <summary>Kept on one line by the labels.</summary>
    public static string NOBR(string texte) => $"<nobr>{texte}</nobr>";
}
