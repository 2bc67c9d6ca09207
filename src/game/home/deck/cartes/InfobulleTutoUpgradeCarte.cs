using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Deck;

/// <summary>The bubble under the card that a new player is to upgrade. One is shown at most.</summary>
public sealed class InfobulleTutoUpgradeCarte : Element
{
    private const float MaxWidth = 3.5f * Theme.UniteMonde, pointe = 30;

    private readonly Etiquette fond = Etiquette.Creme(Textes.CartePeutGrandir, Theme.TexteBouton, MaxWidth).A(Align.Top, 0, -pointe);

    public InfobulleTutoUpgradeCarte() : base("conseil")
    {
        var fleche = new Image("cadres/infobulle-pointe") { Pivot = Align.Bottom, Rotation = 180 };
        IsOutOfReach = true;
        this.Avec(fond, fleche).Add(new SortGroup { Order = 15 });
    }

    public static void ForceHide()
    {
        foreach (var bulle in HomeDeckSprite.Instance?.Contenu.AllBelow<InfobulleTutoUpgradeCarte>() ?? []) bulle.Hide();
    }

    /// <param name="flechePos">The card's column: under the outer ones it leans towards the middle.</param>
    public void Show(float x, float y, int flechePos)
    {
        ForceHide();
        Position = new(x, y);
        fond.X = flechePos switch { 0 => 1, Rangement.ParRang - 1 => -1, _ => 0 } * fond.Width / 3.5f;
        Active = true;
    }

    public void Hide() => Active = false;
}
