/*
 * Shows a question above a scrolling grid of the player's cards, with buttons below to go back or
 * to free the place. Each call of Ask filters and sorts the cards, reuses the card objects already
 * made and gives them new callbacks. A tracker component looks at every update for a newly
 * selected card and scrolls to it. The field chosen links the two halves: it keeps that scroll to
 * once per selection, and it tells the view which card to deselect when the player drags.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;

namespace Pellomar.Game.Island;

/// <summary>The player's fighters to choose one from, under a question and over a way back.</summary>
internal sealed class CardPicker : Element
{
    private const int columns = 4, withoutScroll = 8;
    private const float stepX = 216, stepY = 1.85f * Theme.WorldUnit, margin = 200, panelSpace = 300, footerHeight = 120, headerHeight = 60;

    private readonly Label question = TextPresets.Brown().OnOneLine(Theme.ContentWidth).At(Align.Top);
    private readonly Element grid = Arrange.Zone(Theme.ContentWidth, 0);
    private readonly ScrollArea scrollArea;
    private readonly Button removeButton;
    /// <summary>
    /// Grows to the longest list asked for so far; an index here is also a fixed position in the
    /// grid.
    /// </summary>
    private readonly List<CarteDeck> Cards = [];
    private CarteDeck? chosen;

    public CardPicker(Action goBack) : base("grid")
    {
        Size = new(Theme.ContentWidth, 1180);
        scrollArea = new ScrollArea(grid).FillParent(bottom: footerHeight + 6, top: headerHeight + 6);
        scrollArea.View.Moved += () =>
        {
            // The test for a held view keeps the automatic scroll towards a chosen card from
            // deselecting that same card.
            if (scrollArea.View.IsHeld) chosen?.Deselect();
        };
        removeButton = new(Texts.RemoveThisFruit, ButtonColor.Red);
        this.With(
            question,
            new Image("frames/well-cream") { Fill = Fill.Sliced }.FillParent(bottom: footerHeight, top: headerHeight),
            scrollArea,
            new Row(Theme.BigGap) { new Button(Texts.BackToPlaces, ButtonColor.Violet, goBack), removeButton }.At(Align.Bottom));
        Add(new Tracker());
    }

    /// <param name="clear">Frees the place; null where that cannot be done.</param>
    /// <param name="canAfford">Cards for which it is false are shown in grey.</param>
    public void Ask(
        string title,
        Func<ModelFruitJoueur, bool> isAllowed,
        Action<ModelFruitJoueur> choose,
        Action? clear = null,
        Func<ModelFruitJoueur, bool>? canAfford = null)
    {
        // A missing list counts as empty. The sort is stable, so cards of the same type keep the
        // order of the player's list.
        var fruits = (ModelFruitsJoueur.liste_fruits ?? [])
            .Where(fruit => fruit is { a_decouvrir: false, typeCarte: >= TypeCarte.COMMON and <= TypeCarte.LEGENDARY } && isAllowed(fruit))
            .OrderBy(fruit => fruit.typeCarte)
            .ToList();
        while (Cards.Count < fruits.Count) Cards.Add(Create(Cards.Count));
        // Cards left over from a longer list are hidden, not removed. Zip below stops at the
        // shorter list, so they also get no new data.
        foreach (var (index, card) in Cards.Index()) card.Active = index < fruits.Count;
        foreach (var (card, fruit) in Cards.Zip(fruits))
        {
            card.Init(fruit.id, isChampi: false, posDeck: -1);
            card.SetCustomData(
                null, Texts.ChooseThisFruit, () => ShowInfo(card, fruit), () => choose(fruit), canAfford?.Invoke(fruit) ?? true);
        }

        question.Text = title;
        removeButton.Active = clear is not null;
        // Set on every call, null included, so that the action of an earlier place does not stay
        // on the button.
        removeButton.Click.OnClick = clear;
        // The integer division counts the rows below the first: 9 cards give 8 / 4 = 2 more steps.
        // With no card, -1 / 4 rounds to 0, which leaves the height of one row.
        grid.Height = margin + (fruits.Count - 1) / columns * stepY + panelSpace + Theme.BigGap;
        if (fruits.Count == 0) scrollArea.ShowEmpty(Texts.NoFruitToChoose);
        else scrollArea.ShowContent();
        scrollArea.GoTo(0);
    }

    private static void ShowInfo(CarteDeck card, ModelFruitJoueur fruit)
    {
        card.Deselect();
        FicheInfosFruit.AfficherPopupInfoFruit(fruit.id, fruit.niv, delay: 0.25f, forceOnTop: true, addOverlay: true);
    }

    private CarteDeck Create(int index)
    {
        var (row, column) = Math.DivRem(index, columns);
        // Centres four columns on the middle, at x = -324, -108, 108 and 324. Index 5 is row 1,
        // column 1, so x is -108 and y is one step below the first row.
        var card = new CarteDeck().CenteredOn(Align.Top, (column - (columns - 1) / 2f) * stepX, -margin - row * stepY);
        grid.Add(card);
        return card;
    }

    // The panel of a chosen card hangs far below it: the list brings it into sight.
    private void ScrollToChosen()
    {
        var index = Cards.FindIndex(static card => card.IsSelect);
        var card = index < 0 ? null : Cards[index];
        // The first 8 cards, two rows, scroll to the top. Index 9 lies in row 2 and scrolls to 2 *
        // stepY less one WorldUnit, which keeps some of the row above in view.
        if (card is not null && card != chosen)
            scrollArea.GoTo(index < withoutScroll ? 0 : index / columns * stepY - Theme.WorldUnit, 0.15f);
        // Null is stored as well, so a card that is deselected and then picked again is scrolled
        // to again.
        chosen = card;
    }

    private sealed class Tracker : Component<CardPicker>
    {
        protected override void OnUpdate() => Owner.ScrollToChosen();
    }
}
