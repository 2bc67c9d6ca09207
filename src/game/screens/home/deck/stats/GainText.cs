using System.Globalization;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Deck;

/// <summary>A row's value and gain as numbers, to write the row while the gain is counted into the value.</summary>
public sealed record GainText(float Value, string Unit, float Gain, string GainUnit)
{
    /// <summary>Null for a row that is not two plain numbers or times: a percentage, a word.</summary>
    public static GainText? Read(InfoFruit info) =>
        Parse(info.Valeur) is var (value, unit) && Parse(info.ValeurUpgrade ?? "") is var (gain, gainUnit)
            ? new(value, unit, gain, gainUnit)
            : null;

    /// <param name="percent">From 0 to 100. Whole numbers count in whole steps.</param>
    public string WriteProgress(float percent, uint green)
    {
        var step = Gain * percent / 100;
        if (Value % 1 == 0 && Gain % 1 == 0) step = MathF.Truncate(step);

        var remaining = Gain - step;
        return remaining * Gain > 0 ? $"{Format(Value + step)} {TextPresets.Colorize(WithSign(remaining), green)}" : Format(Value + step);
    }

    /// <summary>The new value, and what it has won.</summary>
    public string WriteFinal(uint green) =>
        Gain == 0 ? Format(Value) : $"{Format(Value + Gain)} <size=75%>{TextPresets.Colorize($"({WithSign(Gain)})", green)}</size>";

    private static (float Value, string Unit)? Parse(string text)
    {
        var unit = Texts.SecondUnit;
        var digits = text.Replace(unit, "", StringComparison.Ordinal).TrimStart('+');
        return float.TryParse(digits, NumberStyles.Float, CultureInfo.CurrentCulture, out var value)
            ? (value, text.Contains(unit, StringComparison.Ordinal) ? unit : "")
            : null;
    }

    private string Format(float value) => value.MyToStringF2() + Unit;

    private string WithSign(float gain) => $"{(gain > 0 ? "+" : "-")}{Math.Abs(gain).MyToStringF2()}{GainUnit}";
}
