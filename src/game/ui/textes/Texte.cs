using System.Globalization;
using System.Text;
using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Ui;

/// <summary>Values put into words, for the player.</summary>
public static class Texte
{
    private const int jour = 86400, heure = 3600, minute = 60;

    private static readonly (int Duree, int Unite)[] unites = [(jour, 1), (heure, 2), (minute, 3), (1, 4)];
    private static readonly string[] guillemets = ["\u201D", "\u201C", "\u00AB", "\u00BB", "\u2018", "\u0060", "\u2019"];
    private static readonly string[] guillemetsDroits = ["\"", "\"", "\"", "\"", "'"];

    /// <summary>"1d 5h": the <paramref name="max"/> largest units that are not zero.</summary>
    public static string ToCoCTime(long secondes, int max = 2) => EnUnites(secondes, max, unites);

    /// <summary>Nothing under a minute.</summary>
    public static string ToCoCTimeNoSec(long secondes, int max = 2) => EnUnites(secondes, max, unites.AsSpan(..3));

    /// <summary>Minutes and seconds up to an hour and a half, then as <see cref="ToCoCTime"/>.</summary>
    public static string ToTimeMinSec(long secondes) =>
        secondes > 90 * minute ? ToCoCTime(secondes) : EnUnites(secondes, 2, unites.AsSpan(2..));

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

    /// <summary>The curly quotes that phone keyboards type, made straight.</summary>
    public static string ReplaceSpecialApple(string texte) => Replace(texte, guillemets, guillemetsDroits);

    /// <summary>Kept on one line by the labels.</summary>
    public static string NOBR(string texte) => $"<nobr>{texte}</nobr>";

    private static string EnUnites(long secondes, int max, ReadOnlySpan<(int Duree, int Unite)> unites)
    {
        var texte = new StringBuilder();
        foreach (var (duree, unite) in unites)
        {
            if (secondes < duree) continue;
            if (max-- > 0) texte.Append(CultureInfo.InvariantCulture, $"{secondes / duree}{LocaleParser.GetText(unite)} ");
            secondes %= duree;
        }

        return texte.ToString().TrimEnd(' ');
    }
}
