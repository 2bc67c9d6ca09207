namespace Pellomar.Game.Older;

/// <summary>
/// The four columns of cards on the older deck page. Lengths are in units of the canvas, from the outer edge of the left margin.
/// </summary>
public readonly record struct CardGrid(float X0, float Cell, float Scale)
{
    public const int PerRow = 4;

    private const float MARGIN_MIN = 20, MARGIN_MAX = 25, LARGEUR_CARTE_BASE = 150;
    private const float firstRowY = -215, rowStep = 225, undiscoveredStep = 245;

    /// <summary>
    /// The columns for a page of this width: on a narrow one the cards shrink, on a wide one they stay together in the middle.
    /// </summary>
    public static CardGrid For(float width)
    {
        const float narrow = LARGEUR_CARTE_BASE + MARGIN_MIN, wide = LARGEUR_CARTE_BASE + MARGIN_MAX;
        var place = (width - MenuView.MARGINS_TOTAL - MARGIN_MIN) / PerRow;
        var cell = Math.Min(place, wide);
        return new((width - (PerRow - 1) * cell) / 2, cell, Math.Min(1, place / narrow));
    }

    public Vector2 GetDeckPosition(int i) => new(X0 + Cell * (i % PerRow), -130 - 210 * (i / PerRow));

    /// <param name="arenas">The arenas of the cards to discover, in ascending order.</param>
    /// <param name="reached">Each arena beyond it gets a separator.</param>
    public CollectionPlan LayOut(int owned, IReadOnlyList<int> arenas, int reached)
    {
        List<Vector2> cards = [];
        List<(int, float)> separators = [];
        var y = PlaceRows(cards, owned, firstRowY, rowStep);
        float? sign = null;
        if (arenas.Count > 0)
        {
            if (owned > 0) y -= 275;
            sign = y + 35;
            y -= 100;
        }

        foreach (var (i, block) in arenas.GroupBy(arena => Math.Max(arena, reached)).Index())
        {
            if (block.Key > reached)
            {
                if (i > 0) y -= undiscoveredStep;
                separators.Add((block.Key, y + 75));
                y -= 80;
            }

            y = PlaceRows(cards, block.Count(), y, undiscoveredStep);
        }

        return new(cards, sign, separators, Height: 120 - y);
    }

    /// <returns>The height of the last row.</returns>
    private float PlaceRows(List<Vector2> places, int count, float y, float step)
    {
        while (count > 0)
        {
            // Five make three and two: no card is left alone.
            var inRow = count == PerRow + 1 ? PerRow - 1 : Math.Min(count, PerRow);
            for (var i = 0; i < inRow; i++) places.Add(new(X0 + Cell * (i + (PerRow - inRow) / 2f), y));
            count -= inRow;
            if (count > 0) y -= step;
        }

        return y;
    }
}

/// <param name="Cards">The owned ones, then those to discover.</param>
/// <param name="Sign">The height of the sign over those to discover, if there are any.</param>
public sealed record CollectionPlan(List<Vector2> Cards, float? Sign, List<(int Arena, float Y)> Separators, float Height);
