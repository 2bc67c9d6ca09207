using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Island;

/// <summary>Chillies and wands, as the island's screens show them.</summary>
internal static class Piments
{
    private static readonly string[] icones = ["icones/piment-vert", "icones/piment-jaune", "icones/piment-orange", "icones/piment-rouge"];

    public static string Icone(DevisePiment devise) => icones[(int)devise];

    /// <summary>Gold when the player can pay, else grey. A grey button can still be pressed: it tells what is missing.</summary>
    public static ButtonColor PriceColor(double chillies, int wands) =>
        ModelIleAuxChampis.CanUpgrade(chillies) && ModelJoueur.magic_point >= wands ? Home.ButtonColor.Gold : Home.ButtonColor.Grey;

    public static string PerMinute(double production) => Textes.PerMinute.With("nb", production.AffichagePimentSprite(before: true));

    /// <summary>Each half is red while it is out of reach; no wands, no second half.</summary>
    public static string Prix(double chillies, int wands = 0)
    {
        var (amount, currency) = chillies.AffichagePiment();
        var price = Part(amount, Icone(currency), ModelIleAuxChampis.CanUpgrade(chillies));
        if (wands > 0) price += "  " + Part(TextPresets.Number(wands), Icones.Wand, ModelJoueur.magic_point >= wands);
        return Texte.NOBR(price);

        static string Part(string montant, string icone, bool affordable) =>
            $"{(affordable ? montant : TextPresets.Colorize(montant, Palette.TooExpensive))}<size=122%> {Icones.InText(icone)}</size>";
    }

    /// <summary>What is bought, over its price. Not for a green button, where the first chilli would be lost.</summary>
    public static void Offer(this Bouton button, string item, double chillies, int wands = 0) =>
        button.Texte = $"<size=68%>{item}</size><br>{Prix(chillies, wands)}";
}
