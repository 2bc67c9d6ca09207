namespace Pellomar.Common;

/// <summary>A match deals a deck in the order of its set-up: the first four cards are the opening hand.</summary>
public static class DeckOrder
{
    /// <summary>The same deck with its fighters sorted by number: the opponent must not learn their order.</summary>
    public static JsonMap Hide(JsonMap? deck) => new(deck ?? [])
    {
        ["fruits"] = new JsonList((deck.GetList("fruits") ?? []).OrderBy(card => (card as JsonMap).GetInt("num"))),
    };
}
