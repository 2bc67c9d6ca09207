using System.Globalization;
using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Ui;

/// <summary>Values put into words, for the player.</summary>
public static class Texte
{
    private const int minute = 60;

    /// <summary>"1d 5h": the <paramref name="max"/> largest units that are not zero.</summary>
    public static string ToCoCTime(long secondes, int max = 2) => Durees.EnMots(secondes, max);

    /// <summary>Nothing under a minute.</summary>
    public static string ToCoCTimeNoSec(long secondes, int max = 2) => Durees.SansSecondes(secondes, max);

    /// <summary>Minutes and seconds up to an hour and a half, then as <see cref="ToCoCTime"/>.</summary>
    public static string ToTimeMinSec(long secondes) =>
        secondes > 90 * minute ? ToCoCTime(secondes) : Durees.EnMinutes(secondes);

    /// <summary>Grouped and with <paramref name="fixe"/> decimals, or plain digits for 0.</summary>
    public static string ToSpacedString(long value, int fixe = 0) =>
        value.ToString(fixe is > 0 and < 10 ? $"N{fixe}" : "D", CultureInfo.CurrentCulture);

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
