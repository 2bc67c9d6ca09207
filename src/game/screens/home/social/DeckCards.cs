/*
 * Shows a deck as eight fruits and two mushrooms, in places that are built once and refilled by
 * each Show. A click on a filled place goes to CallFruitLater, which sets the owner's sheet aside,
 * opens the card's own sheet after the delay and hands it ComeBack as the way back.
 */
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Social;

/// <summary>The ten places of somebody's deck, for their owner to lay out. A click on a card shows it in place of the sheet.</summary>
public sealed class DeckCards
{
    private const int fruitCount = 8, mushroomCount = 2;
    private const float returnDelay = 0.125f;

    private readonly Abs_Fiche sheet;
    private readonly float delay;
    private readonly Place[] fruits, mushrooms;

    /// <param name="delay">Seconds from the click to the card's sheet.</param>
    public DeckCards(Abs_Fiche sheet, float width, float delay = 0.15f)
    {
        this.sheet = sheet;
        this.delay = delay;
        fruits = [.. Enumerable.Range(0, fruitCount).Select(_ => new Place(width, CallFruitLater))];
        mushrooms = [.. Enumerable.Range(0, mushroomCount).Select(_ => new Place(width, CallFruitLater))];
    }

    public Element[] Fruits => [.. fruits];

    public Element[] Mushrooms => [.. mushrooms];

    public void Show(DeckJoueur? deck, bool withLevels = true)
    {
        // A null deck empties the places instead of leaving the previous cards there, and
        // ElementAtOrDefault keeps a deck with fewer cards from throwing.
        foreach (var (i, place) in fruits.Index())
            place.Show(deck?.fruits.ElementAtOrDefault(i) is { } card ? new(card.num, card.niv, IsMushroom: false) : null, withLevels);
        foreach (var (i, place) in mushrooms.Index())
            place.Show(deck?.champignons.ElementAtOrDefault(i) is { } card ? new(card.num, card.niv, IsMushroom: true) : null, withLevels);
    }

    private void CallFruitLater(ShownCard card)
    {
        // The sheet steps aside at once. The wait is spent here, so the card's sheet is opened
        // with a delay of 0.
        sheet.SetAside();
        sheet.After(delay, () =>
        {
            if (card.IsMushroom) FicheInfosFruit.AfficherPopupInfoChampi(card.Number, card.Level, delay: 0, ComeBack, forceOnTop: true);
            else FicheInfosFruit.AfficherPopupInfoFruit(card.Number, card.Level, delay: 0, ComeBack, forceOnTop: true);
        });
    }

    private void ComeBack() => sheet.ComeBack(returnDelay);

    private sealed record ShownCard(int Number, int Level, bool IsMushroom);

    private sealed class Place : Element
    {
        private readonly CardFace face;

        // Not the card's own caption, which would shrink with it until nobody could read it.
        private readonly Label level = TextPresets.White(size: Theme.CaptionText);

        private ShownCard? shown;

        public Place(float width, Action<ShownCard> onClick) : base("place")
        {
            face = new(width) { HasCost = false, HasLevel = false };
            Size = face.Size;
            // The label follows the size of the card: a width of 98 leaves it 90 for the text and
            // an offset of 2.94.
            this.With(face, level.OnOneLine(width - 8).At(Align.Bottom, 0, width * 0.03f)).WhenClicked(() => onClick(shown!));
        }

        public void Show(ShownCard? card, bool withLevel)
        {
            shown = card;
            // An empty place takes no clicks, since the click handler passes on the card in shown
            // and needs one there.
            Get<BoutonSprite>()!.clickable = card is not null;
            // Without levels only this label goes blank. The level still reaches the face, and a
            // click still passes it to the card's sheet.
            level.Text = card is not null && withLevel ? Texts.LevelPrefix + TextPresets.Number(card.Level) : "";
            if (card is null) face.Clear();
            else face.Show(card.Number, card.IsMushroom, card.Level);
        }
    }
}
