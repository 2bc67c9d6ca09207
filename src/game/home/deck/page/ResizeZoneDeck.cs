namespace Pellomar.Game.Home.Deck;

/// <summary>
/// The deck page on a screen, in units of the world from its top. On a large, wide device the mushrooms stand beside the fighters, and
/// everything is smaller; on any other, under them.
/// </summary>
/// <param name="Tuto">During the lessons the player has no mushrooms yet.</param>
public readonly record struct ResizeZoneDeck(bool IsModelarge, bool ModeSelectionAllonge, bool Tuto)
{
    public float HauteurDuDeck => IsModelarge ? 5.8f : 7.6f;

    /// <summary>Its middle.</summary>
    public float GetPositionDeck() => 0.12f - HauteurDuDeck / 2;

    /// <summary>The shelf that the deck stands on.</summary>
    public float Planche => GetPositionDeck() - HauteurDuDeck / 2 + (Tuto ? 1.92f : 0);

    /// <summary>What lies under it.</summary>
    public ResizeZoneCartes Collection => new(this);

    public float EchelleDesFruits => IsModelarge ? 0.8f : 1;

    public float EchelleDesChampis => EchelleDesFruits * (IsModelarge ? 0.89f : 0.86f);

    /// <summary>The line of the mean cost and of the training button.</summary>
    public float Pied => GetPositionDeck() + (IsModelarge ? -2.13f : 1.4f - HauteurDuDeck / 2);

    /// <summary>How far the page is scrolled while a place is chosen.</summary>
    public float DefilementDuChoix => ModeSelectionAllonge ? 0 : 0.85f;

    public static ResizeZoneDeck Pour(Vector2 ecran, float pouces, bool tuto) =>
        new(IsModelarge: pouces > 6 && ecran.Y / ecran.X < 1.6f, ModeSelectionAllonge: ecran.Y / ecran.X > 1.2f, tuto);

    public Vector2 Fruit(int i) =>
        DansLeDeck(new(Rangement.Gauche + i % Rangement.ParRang * Rangement.Pas, 1.79f - i / Rangement.ParRang * 2.07f));

    public Vector2 Champi(int i) => DansLeDeck(IsModelarge ? new(4.12f, 1.7f - i * 2.07f) : new(-0.74f + i * 1.48f, -2.48f));

    /// <summary>How far under the question the card to place rests.</summary>
    /// <param name="hauteurLibre">The screen between header and bar.</param>
    public float CarteAPlacer(float hauteurLibre) => Math.Min(-(hauteurLibre - HauteurDuDeck) / 2, -1.3f);

    private Vector2 DansLeDeck(Vector2 place) =>
        new Vector2(0, GetPositionDeck()) + (IsModelarge ? new Vector2(-0.79f, -0.49f) + place * EchelleDesFruits : place);
}

/// <summary>The collection's place under the deck.</summary>
public readonly record struct ResizeZoneCartes(ResizeZoneDeck Deck)
{
    public float ScaleActu => Deck.IsModelarge ? 0.85f : 1;

    public float GetPositionCartes() =>
        Deck.GetPositionDeck() - Deck.HauteurDuDeck / 2 + (Deck.Tuto ? 3.55f : -0.45f) + (Deck.IsModelarge ? 0.14f : 0);
}
