using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Deck;

public enum TypeTri { Niveau, Rarete, RareteDecroissant, CoutNectar }

/// <summary>Where everything of a collection lies, in units of the world from its top.</summary>
/// <param name="Cards">The owned ones, then those to discover.</param>
/// <param name="Banner">The height of the band over those to discover, if there are any.</param>
/// <param name="Bottom">The height of the last row.</param>
public sealed record CollectionLayout(List<Vector2> Cards, float? Banner, List<(int Arena, float Y)> Separators, float Bottom)
{
    public const int PerRow = 4;
    public const float Left = -2.38f, Step = 1.57f;

    /// <summary>Equal cards go by their numbers.</summary>
    public static IEnumerable<T> Sort<T>(IEnumerable<T> cards, TypeTri order, Func<T, ModelFruitJoueur> read) =>
        cards.OrderBy(card => GetSortKey(read(card), order)).ThenBy(card => read(card).id);

    /// <param name="arenas">The arenas of the cards to discover, in ascending order.</param>
    /// <param name="reached">The player's arena: each one beyond it gets a separator.</param>
    public static CollectionLayout Of(int owned, bool mushrooms, IReadOnlyList<int> arenas, int reached)
    {
        const float undiscoveredStep = 1.88f;
        List<Vector2> cards = [];
        List<(int, float)> separators = [];
        var y = owned == 0 ? -0.2f : PlaceRows(cards, owned, -2.7f, mushrooms ? 2.31f : 2.28f);
        if (arenas.Count == 0) return new(cards, null, separators, y);

        var banner = y - 2;
        y -= 3.8f;
        foreach (var (i, group) in arenas.GroupBy(arena => Math.Max(arena, reached)).Index())
        {
            if (group.Key > reached)
            {
                y += 0.55f - (i > 0 ? undiscoveredStep : 0);
                separators.Add((group.Key, y));
                y -= 1.7f;
            }

            y = PlaceRows(cards, group.Count(), y, undiscoveredStep);
        }

        return new(cards, banner, separators, y);
    }

    /// <summary>How far a short row moves to the right to be centred.</summary>
    public static float CenterForX(int count, float spacing) => Math.Max(0, PerRow - count) * spacing / 2;

    private static int GetSortKey(ModelFruitJoueur card, TypeTri order) => order switch
    {
        TypeTri.Niveau => -card.niv,
        TypeTri.Rarete => (int)card.typeCarte,
        TypeTri.RareteDecroissant => -(int)card.typeCarte,
        TypeTri.CoutNectar => card.modelFruit!.cout_nectar,
        _ => throw new ArgumentOutOfRangeException(nameof(order)),
    };

    /// <returns>The height of the last row.</returns>
    private static float PlaceRows(List<Vector2> places, int count, float y, float rowStep)
    {
        while (true)
        {
            // No card is left alone in the last row.
            var inRow = count == PerRow + 1 ? PerRow - 1 : Math.Min(count, PerRow);
            for (var i = 0; i < inRow; i++) places.Add(new(Left + CenterForX(inRow, Step) + i * Step, y));
            if ((count -= inRow) == 0) return y;

            y -= rowStep;
        }
    }
}
