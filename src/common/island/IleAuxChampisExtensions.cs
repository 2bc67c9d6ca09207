using System.Globalization;

namespace Pellomar.Common;

/// <summary>The colour of the chilli beside an amount: each is worth 10^15 of the one before.</summary>
public enum DevisePiment { PIMENT_VERT, PIMENT_JAUNE, PIMENT_ORANGE, PIMENT_ROUGE }

/// <summary>Amounts of chillies, which outgrow every integer.</summary>
public static class IleAuxChampisExtensions
{
    public const double Plafond = 9.9e67;

    private const double parDevise = 1e15, parSuffixe = 1000;
    private const int chiffres = 4;
    private static readonly string[] suffixes = ["", "K", "M", "B", "T"];
    private static readonly int[] sprites = [7, 4, 5, 6];

    public static void Mul(this ref double valeur, double facteur) => valeur = Math.Min(valeur * facteur, Plafond);

    /// <summary>"12.35M" or, in French, "12,35M", and the scale that it is counted in.</summary>
    /// <param name="echelleForcee">Below 0 for the one that fits.</param>
    /// <param name="addZeros">"1.500K": a counter that keeps its width.</param>
    public static (string Texte, int Echelle) AffichageStock(double stock, int echelleForcee, bool addZeros)
    {
        var echelle = 0;
        for (; echelleForcee < 0 ? stock >= parDevise && echelle < (int)DevisePiment.PIMENT_ROUGE : echelle < echelleForcee; echelle++)
            stock /= parDevise;

        var suffixe = 0;
        for (; stock >= parSuffixe && suffixe < suffixes.Length - 1; suffixe++) stock /= parSuffixe;

        var texte = stock.ToString("0", CultureInfo.CurrentCulture);
        if ((echelle > 0 || suffixe > 0) && texte.Length < chiffres)
            texte = stock.ToString("0." + new string(addZeros ? '0' : '#', chiffres - texte.Length), CultureInfo.CurrentCulture);
        return (texte + suffixes[suffixe], echelle);
    }

    public static (string Texte, DevisePiment Devise) AffichagePiment(this double montant)
    {
        var (texte, echelle) = AffichageStock(montant, echelleForcee: -1, addZeros: false);
        return (texte, (DevisePiment)echelle);
    }

    /// <summary>The amount, with the tag of its chilli after it or before.</summary>
    public static string AffichagePimentSprite(this double montant, bool before = false)
    {
        var (texte, devise) = montant.AffichagePiment();
        var piment = $"<sprite=\"sprite_iac\" index={sprites[(int)devise]}>";
        return before ? $"{piment} {texte}" : texte + piment;
    }
}
