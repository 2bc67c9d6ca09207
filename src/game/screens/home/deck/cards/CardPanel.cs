using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Deck;

/// <summary>A chosen card on a panel, under its name and over one or two buttons. Its middle is the card's.</summary>
public class CardPanel : Element
{
    private const float edge = 22, nameHeight = 82, gap = 8, infoHeight = 96, useHeight = 80;

    private readonly CardFace face;
    private readonly Label texteNom;

    public CardPanel(float width, Action info, Action use) : base("panel")
    {
        face = new(width);
        Size = face.Size;
        Background = Frames.Panel(width + 2 * edge, 0).At(Align.Top, 0, nameHeight);
        texteNom = TextPresets.White(size: Theme.CaptionText).Within(width + 8, 50).At(Align.Top, 0, nameHeight - 24);
        boutonInfoUpgrade = new Button("", ButtonColor.Blue, info, width, infoHeight).CenteredOn(Align.Bottom, 0, -gap - infoHeight / 2);
        boutonUtilise = new Button("", ButtonColor.Gold, use, width, useHeight)
            .CenteredOn(Align.Bottom, 0, -2 * gap - infoHeight - useHeight / 2);
        this.With(Background, face, texteNom, boutonInfoUpgrade, boutonUtilise).Add(new SortGroup { Order = 20 });

        // A click on the panel itself is none on the card that holds it.
        Add(new ClickArea(static () => { }));
    }

    public Image Background { get; }

    protected Button boutonInfoUpgrade { get; }

    private Button boutonUtilise { get; }

    public CardPanel Show(ModelFruitJoueur card)
    {
        face.Show(card);
        texteNom.Text = card.nom;
        return this;
    }

    /// <summary>With enough copies the first button names the price of the next level.</summary>
    public void SetButtons(CardUpgrade next, bool withUse) => SetButtons(
        next.HasEnoughCopies ? next.ForButton(Texts.CardUpgradeButton) : Texts.CardInfoButton,
        next.HasEnoughCopies ? ButtonColor.Green : ButtonColor.Blue,
        withUse ? Texts.CardUseButton : null);

    /// <param name="second">Null for no second button.</param>
    /// <param name="canUse">False makes the second button grey.</param>
    public void SetButtons(string first, ButtonColor tint, string? second, bool canUse = true)
    {
        boutonInfoUpgrade.Text = first;
        boutonInfoUpgrade.Color = tint;
        boutonUtilise.Text = second ?? "";
        boutonUtilise.Active = second is not null;
        boutonUtilise.IsAvailable = canUse;
        Background.Height = nameHeight + Height + gap + infoHeight + (boutonUtilise.Active ? gap + useHeight : 0) + edge;
    }
}

internal static class PointerExtensions
{
    public static bool IsUnderPointer(this Element element)
    {
        var point = element.FromScreen(Input.Position);
        return element.Rect.Contains(point.X, point.Y);
    }
}
