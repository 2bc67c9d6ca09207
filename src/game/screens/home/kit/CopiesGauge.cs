using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Home;

/// <summary>How many copies of a card there are, of those that its next level takes: blue on the way, green when it can grow.</summary>
public static class CopiesGauge
{
    private const string underWay = "icons/arrow-blue", ready = "icons/arrow-green";

    public static Gauge Create(float width) => new(width, Gauge.Blue, underWay, iconSize: 56);

    /// <summary>The copies that the next level takes; none at the top level.</summary>
    public static int? GetRequired(TypeCarte rarity, int level)
    {
        var next = ParamsJeu.GetInfoUpgradeCarte(level + 1);
        return next.niv > level ? next.GetNBCarteUpgrade(rarity) : null;
    }

    /// <param name="copies">In place of the card's own, while they are being counted.</param>
    public static Gauge ShowCopies(this Gauge gauge, ModelFruitJoueur card, int? copies = null)
    {
        var count = copies ?? card.carte;
        var required = GetRequired(card.typeCarte, card.niv);
        gauge.Color = required is null ? Gauge.Gold : count >= required ? Gauge.Green : Gauge.Blue;
        gauge.Icon.Source = required is null ? Icons.Star : count >= required ? ready : underWay;
        gauge.Show(count, required ?? 0);
        if (required is null) gauge.Caption.Text = Texts.Max;
        return gauge;
    }
}
