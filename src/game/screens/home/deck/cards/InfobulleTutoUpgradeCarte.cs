using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Deck;

/// <summary>The bubble under the card that a new player is to upgrade. One is shown at most.</summary>
public sealed class InfobulleTutoUpgradeCarte : Element
{
    private const float MaxWidth = 3.5f * Theme.WorldUnit, tip = 30;

    private readonly TextPlate fond = TextPlate.Cream(Texts.CardCanGrow, Theme.ButtonText, MaxWidth).At(Align.Top, 0, -tip);

    public InfobulleTutoUpgradeCarte() : base("tip")
    {
        var arrow = new Image("frames/tooltip-arrow") { Pivot = Align.Bottom, Rotation = 180 };
        IgnoresPointer = true;
        this.With(fond, arrow).Add(new SortGroup { Order = 15 });
    }

    public static void ForceHide()
    {
        foreach (var bubble in HomeDeckSprite.Instance?.Content.AllBelow<InfobulleTutoUpgradeCarte>() ?? []) bubble.Hide();
    }

    /// <param name="flechePos">The card's column: under the outer ones it leans towards the middle.</param>
    public void Show(float x, float y, int flechePos)
    {
        ForceHide();
        Position = new(x, y);
        fond.X = flechePos switch { 0 => 1, CollectionLayout.PerRow - 1 => -1, _ => 0 } * fond.Width / 3.5f;
        Active = true;
    }

    public void Hide() => Active = false;
}
