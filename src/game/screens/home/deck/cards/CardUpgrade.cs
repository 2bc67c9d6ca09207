using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Deck;

/// <summary>What a card's next level takes, and what the player lacks of it.</summary>
public readonly record struct CardUpgrade(ParamUpgradeCarte Rule, bool IsAtTop, int Copies, bool HasEnoughCopies, int MissingFlowers)
{
    /// <summary>Copies and flowers are both there.</summary>
    public bool IsReady => HasEnoughCopies && MissingFlowers == 0;

    /// <summary>The price as text: yellow, or red if the player lacks flowers, and followed by a flower.</summary>
    public string Price => Texte.NOBR(
        TextPresets.Colorize(TextPresets.Number(Rule.droplets), MissingFlowers > 0 ? Palette.PureRed : Palette.PureYellow)
        + $" <size=110%>{Icons.InText(Icons.Flower)}</size>");

    public static CardUpgrade Of(ModelFruitJoueur card)
    {
        var rule = ParamsJeu.GetInfoUpgradeCarte(card.niv + 1);
        return new(
            rule,
            IsAtTop: card.niv >= rule.niv,
            Copies: rule.GetNBCarteUpgrade(card.typeCarte),
            HasEnoughCopies: card.IsUpgradable(),
            MissingFlowers: Math.Max(0, rule.droplets - ModelJoueur.droplets));
    }

    /// <summary>How strong a card is at a level, where the first is 100. A mushroom's strength is how fast it comes back.</summary>
    public static int GetPerc(ModelFruitJoueur card, int level)
    {
        var factor = card.modelChampi is { } mushroom ? 1 / (mushroom.upgrade_time / 10000f) : ParamsJeu.ParamUpgradeFloat;
        var percent = 100f;
        for (var n = 2; n <= level; n++) percent *= factor;
        return (int)percent;
    }

    /// <summary>A button's words on two lines: what it does, small, over the price.</summary>
    public string ForButton(string caption) => $"<size=72%>{caption.With("prix", $"</size><br>{Price}")}";
}
