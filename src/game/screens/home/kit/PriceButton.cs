using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>A button that says what it costs: the amount, then its icon.</summary>
public sealed class PriceButton(Action? onClick = null, float width = 280, float height = Theme.ButtonHeight)
    : Button("", ButtonColor.Green, onClick, width, height)
{
    /// <summary>What is bought, written before the price; on a button of 120 and higher, above it.</summary>
    public string ActionText { get; set; } = "";

    /// <summary>
    /// Wands and free things are gold, the rest green. A price out of reach is red on grey, and can still be pressed: it tells what is missing.
    /// </summary>
    /// <param name="currency">One of <see cref="Icons"/>.</param>
    public PriceButton Show(long amount, string currency, bool affordable = true)
    {
        Color = !affordable ? ButtonColor.Grey : amount <= 0 || currency == Icons.Wand ? ButtonColor.Gold : ButtonColor.Green;
        return amount <= 0 ? Write(Texts.Free) : Show(TextPresets.Number(amount), currency, affordable);
    }

    /// <summary>An amount that is in words already, such as "12.48K"; the tint stays.</summary>
    public PriceButton Show(string amount, string currency, bool affordable = true)
    {
        var shownAmount = affordable ? amount : TextPresets.Colorize(amount, Palette.TooExpensive);
        return Write(Models.Texte.NOBR($"{shownAmount}<size=122%> {Icons.InText(currency)}</size>"));
    }

    private PriceButton Write(string price)
    {
        Text = ActionText == "" ? price : Height >= 120 ? $"<size=68%>{ActionText}</size><br>{price}" : $"<size=85%>{ActionText}</size> {price}";
        return this;
    }
}
