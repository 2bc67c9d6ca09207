namespace Pellomar.Game.Home.Deck;

/// <summary>
/// The deck page on a screen, in units of the world from its top. On a large, wide device the mushrooms stand beside the fighters, and
/// everything is smaller; on any other, under them.
/// </summary>
/// <param name="IsLesson">During the lessons the player has no mushrooms yet.</param>
public readonly record struct ResizeZoneDeck(bool IsModelarge, bool ModeSelectionAllonge, bool IsLesson)
{
    public float DeckHeight => IsModelarge ? 5.8f : 7.6f;

    /// <summary>The y of the deck's middle.</summary>
    public float GetPositionDeck() => 0.12f - DeckHeight / 2;

    /// <summary>The shelf that the deck stands on.</summary>
    public float Plank => GetPositionDeck() - DeckHeight / 2 + (IsLesson ? 1.92f : 0);

    /// <summary>The place of the collection, under the shelf.</summary>
    public ResizeZoneCartes Collection => new(this);

    public float FruitScale => IsModelarge ? 0.8f : 1;

    public float MushroomScale => FruitScale * (IsModelarge ? 0.89f : 0.86f);

    /// <summary>The line of the mean cost and of the training button.</summary>
    public float Footer => GetPositionDeck() + (IsModelarge ? -2.13f : 1.4f - DeckHeight / 2);

    /// <summary>How far the page is scrolled while a place is chosen.</summary>
    public float ChoiceScroll => ModeSelectionAllonge ? 0 : 0.85f;

    public static ResizeZoneDeck For(Vector2 screen, float inches, bool isLesson) =>
        new(IsModelarge: inches > 6 && screen.Y / screen.X < 1.6f, ModeSelectionAllonge: screen.Y / screen.X > 1.2f, isLesson);

    public Vector2 Fruit(int i) =>
        ToDeck(new(CollectionLayout.Left + i % CollectionLayout.PerRow * CollectionLayout.Step, 1.79f - i / CollectionLayout.PerRow * 2.07f));

    public Vector2 Mushroom(int i) => ToDeck(IsModelarge ? new(4.12f, 1.7f - i * 2.07f) : new(-0.74f + i * 1.48f, -2.48f));

    /// <summary>How far under the question the card to place rests.</summary>
    /// <param name="freeHeight">The screen between header and bar.</param>
    public float GetPositionOfCardToPlace(float freeHeight) => Math.Min(-(freeHeight - DeckHeight) / 2, -1.3f);

    private Vector2 ToDeck(Vector2 place) =>
        new Vector2(0, GetPositionDeck()) + (IsModelarge ? new Vector2(-0.79f, -0.49f) + place * FruitScale : place);
}

/// <summary>The collection's place under the deck.</summary>
public readonly record struct ResizeZoneCartes(ResizeZoneDeck Deck)
{
    public float ScaleActu => Deck.IsModelarge ? 0.85f : 1;

    public float GetPositionCartes() =>
        Deck.GetPositionDeck() - Deck.DeckHeight / 2 + (Deck.IsLesson ? 3.55f : -0.45f) + (Deck.IsModelarge ? 0.14f : 0);
}
