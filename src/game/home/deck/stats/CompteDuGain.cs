using System.Globalization;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Deck;

/// <summary>The words of a row while its gain flows into its value.</summary>
public sealed record CompteDuGain(float Valeur, string Unite, float Gain, string UniteDuGain)
{
    /// <summary>Null for a row that is not two plain numbers or times: a percentage, a word.</summary>
    public static CompteDuGain? Lire(InfoFruit info) =>
        Nombre(info.Valeur) is var (valeur, unite) && Nombre(info.ValeurUpgrade ?? "") is var (gain, uniteDuGain)
            ? new(valeur, unite, gain, uniteDuGain)
            : null;

    /// <param name="perc">From 0 to 100. Whole numbers count in whole steps.</param>
    public string EnRoute(float perc, uint vert)
    {
        var pas = Gain * perc / 100;
        if (Valeur % 1 == 0 && Gain % 1 == 0) pas = MathF.Truncate(pas);

        var reste = Gain - pas;
        return reste * Gain > 0 ? $"{Dire(Valeur + pas)} {Typo.Colorer(Signe(reste), vert)}" : Dire(Valeur + pas);
    }

    /// <summary>The new value, and what it has won.</summary>
    public string Arrive(uint vert) =>
        Gain == 0 ? Dire(Valeur) : $"{Dire(Valeur + Gain)} <size=75%>{Typo.Colorer($"({Signe(Gain)})", vert)}</size>";

    private static (float Valeur, string Unite)? Nombre(string texte)
    {
        var unite = Textes.UniteSeconde;
        var chiffres = texte.Replace(unite, "", StringComparison.Ordinal).TrimStart('+');
        return float.TryParse(chiffres, NumberStyles.Float, CultureInfo.CurrentCulture, out var valeur)
            ? (valeur, texte.Contains(unite, StringComparison.Ordinal) ? unite : "")
            : null;
    }

    private string Dire(float valeur) => valeur.MyToStringF2() + Unite;

    private string Signe(float gain) => $"{(gain > 0 ? "+" : "-")}{Math.Abs(gain).MyToStringF2()}{UniteDuGain}";
}
