using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Island;

/// <summary>Chillies and wands, as the island's screens show them.</summary>
internal static class Chillies
{
    private static readonly string[] icons = ["icons/chilli-green", "icons/chilli-yellow", "icons/chilli-orange", "icons/chilli-red"];

    public static string GetIcon(DevisePiment currency) => icons[(int)currency];

    /// <summary>Gold when the player can pay, otherwise grey. A grey button can still be pressed: it tells what is missing.</summary>
    public static ButtonColor GetPriceColor(double chillies, int wands) =>
        ModelIleAuxChampis.CanUpgrade(chillies) && ModelJoueur.magic_point >= wands ? Home.ButtonColor.Gold : Home.ButtonColor.Grey;

    public static string PerMinute(double production) => Texts.PerMinute.With("nb", production.AffichagePimentSprite(before: true));

    /// <summary>Writes a price in chillies and, if there are any, in wands. Each of the two is red while it is out of reach.</summary>
    public static string FormatPrice(double chillies, int wands = 0)
    {
        var (amount, currency) = chillies.AffichagePiment();
        var price = FormatAmount(amount, GetIcon(currency), ModelIleAuxChampis.CanUpgrade(chillies));
        if (wands > 0) price += "  " + FormatAmount(TextPresets.Number(wands), Icons.Wand, ModelJoueur.magic_point >= wands);
        return Texte.NOBR(price);

        static string FormatAmount(string amount, string icon, bool affordable) =>
            $"{(affordable ? amount : TextPresets.Colorize(amount, Palette.TooExpensive))}<size=122%> {Icons.InText(icon)}</size>";
    }

    /// <summary>
    /// Writes on the button what is bought and, below it, the price. Not for a green button, on which a green chilli would be lost.
    /// </summary>
    public static void ShowPrice(this Button button, string item, double chillies, int wands = 0) =>
        button.Text = $"<size=68%>{item}</size><br>{FormatPrice(chillies, wands)}";
}
