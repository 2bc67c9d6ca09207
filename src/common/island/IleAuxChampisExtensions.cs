using System.Globalization;

namespace Pellomar.Common;

/// <summary>The colour of the chilli beside an amount: each is worth 10^15 of the one before.</summary>
public enum DevisePiment { PIMENT_VERT, PIMENT_JAUNE, PIMENT_ORANGE, PIMENT_ROUGE }

/// <summary>Amounts of chillies, which outgrow every integer.</summary>
public static class IleAuxChampisExtensions
{
    public const double Ceiling = 9.9e67;

    private const double currencyStep = 1e15, suffixStep = 1000;
    private const int digits = 4;
    private static readonly string[] suffixes = ["", "K", "M", "B", "T"];
    private static readonly int[] sprites = [7, 4, 5, 6];

    public static void Mul(this ref double value, double factor) => value = Math.Min(value * factor, Ceiling);

    /// <summary>
    /// The amount as text, such as "12.35M" ("12,35M" in French), and the number of the <see cref="DevisePiment"/> that it is counted in.
    /// </summary>
    /// <param name="forcedScale">Below 0 for the one that fits.</param>
    /// <param name="addZeros">Writes "1.500K" instead of "1.5K", so that a counter keeps its width.</param>
    public static (string Text, int Scale) AffichageStock(double stock, int forcedScale, bool addZeros)
    {
        var scale = 0;
        for (; forcedScale < 0 ? stock >= currencyStep && scale < (int)DevisePiment.PIMENT_ROUGE : scale < forcedScale; scale++)
            stock /= currencyStep;

        var suffix = 0;
        for (; stock >= suffixStep && suffix < suffixes.Length - 1; suffix++) stock /= suffixStep;

        var text = stock.ToString("0", CultureInfo.CurrentCulture);
        if ((scale > 0 || suffix > 0) && text.Length < digits)
            text = stock.ToString("0." + new string(addZeros ? '0' : '#', digits - text.Length), CultureInfo.CurrentCulture);
        return (text + suffixes[suffix], scale);
    }

    public static (string Text, DevisePiment Currency) AffichagePiment(this double amount)
    {
        var (text, scale) = AffichageStock(amount, forcedScale: -1, addZeros: false);
        return (text, (DevisePiment)scale);
    }

    /// <summary>The amount, with the tag of its chilli after it or before.</summary>
    public static string AffichagePimentSprite(this double amount, bool before = false)
    {
        var (text, currency) = amount.AffichagePiment();
        var tag = $"<sprite=\"sprite_iac\" index={sprites[(int)currency]}>";
        return before ? $"{tag} {text}" : text + tag;
    }
}
