namespace Pellomar.Game.Match3;

/// <summary>A move, by the ids of its cells.</summary>
/// <param name="A">Where the match forms.</param>
/// <param name="T">What brings the colour.</param>
/// <param name="Combo">For two special pieces, the number of their pair.</param>
public sealed record Proposition(int A, int T, int Combo = UtilM3.NoCombo);

/// <summary>The search for moves. Its ids run row by row.</summary>
public static class UtilM3
{
    public const int NoCombo = -1, MegaAndNormal = 0, TwoSupers = 1, MegaAndSuper = 4, TwoMegas = 7;

    /// <summary>
    /// From the first cell of a shape: those that share a colour already, the one that lacks it, and where it may come from.
    /// </summary>
    private sealed record Pattern(Coord[] Alike, Coord Gap, params Coord[] Sources);

    private static readonly Coord[] verticalPair = [new(0, 1), new(0, 0)], horizontalPair = [new(1, 0), new(0, 0)];

    // Of equally good moves the first is kept: the order counts.
    private static readonly Pattern[] verticals =
    [
        new(verticalPair, Gap: new(0, 2), new(0, 3), new(1, 2), new(-1, 2)),
        new(verticalPair, Gap: new(0, -1), new(0, -2), new(1, -1), new(-1, -1)),
        new([new(0, 1), new(0, -1)], Gap: new(0, 0), new(-1, 0), new(1, 0)),
    ];

    private static readonly Pattern[] horizontals =
    [
        new(horizontalPair, Gap: new(2, 0), new(3, 0), new(2, 1), new(2, -1)),
        new(horizontalPair, Gap: new(-1, 0), new(-2, 0), new(-1, -1), new(-1, 1)),
        new([.. horizontalPair, new(0, 1)], Gap: new(1, 1), new(2, 1), new(1, 2)),
        new([.. horizontalPair, new(1, 1)], Gap: new(0, 1), new(-1, 1), new(0, 2)),
        new([.. horizontalPair, new(0, -1)], Gap: new(1, -1), new(2, -1), new(1, -2)),
        new([.. horizontalPair, new(1, -1)], Gap: new(0, -1), new(-1, -1), new(0, -2)),
        new([new(1, 0), new(-1, 0)], Gap: new(0, 0), new(0, -1), new(0, 1)),
    ];

    public static int getID(int li, int co) => co + li * ControllerM3.nbColonnes;

    public static int getLI(int id) => id / ControllerM3.nbColonnes;

    public static int getCO(int id) => id % ControllerM3.nbColonnes;

    public static Coord Place(int id) => new(getCO(id), getLI(id));

    /// <summary>The best move; null if there is none.</summary>
    public static Proposition? getPropositon(ModelItemM3[,]? grid)
    {
        if (grid is null) return null;

        var propositions = Propositions(grid);
        Log.Write($" NOMBRE DE PROPOSITIONS : {propositions.Count}");
        return BestProposition.getBest(propositions, grid);
    }

    /// <param name="plan">By id; null for <see cref="ModelM3.plan"/>.</param>
    public static Proposition? getPropositon(ModelItemM3[]? plan)
    {
        plan ??= ModelM3.plan;
        return getPropositon(Grids.Create(ControllerM3.nbColonnes, ControllerM3.nbLignes, place => plan[Id(place)]));
    }

    public static int getNumCombo(ModelItemM3 a, ModelItemM3 b) => TestsCases._comboMegaAuthorized(a, b) switch
    {
        MegaCombo.WithMega => TwoMegas,
        MegaCombo.WithSuper => MegaAndSuper,
        MegaCombo.WithNormal => MegaAndNormal,
        _ => TestsCases._comboSuperAuthorized(a, b) ? TwoSupers : NoCombo,
    };

    /// <summary>A move that several shapes find is listed as often.</summary>
    public static List<Proposition> Propositions(ModelItemM3[,] grid)
    {
        var byRows = grid.Places().OrderBy(Id).ToList();
        var combos =
            from place in byRows.Where(IsSpecial)
            from direction in (Coord[])[Coord.Up, Coord.Down, Coord.Left, Coord.Right]
            where IsSpecial(place + direction)
            select new Proposition(Id(place), Id(place + direction), getNumCombo(grid.At(place), grid.At(place + direction)));
        return [.. combos, .. Search(grid.Places(), verticals), .. Search(byRows, horizontals)];

        bool IsMovable(Coord place) => grid.Contains(place) && grid.At(place).Movable;

        bool IsSpecial(Coord place) => IsMovable(place) && grid.At(place).IsSuperOrMega;

        bool AreCompatible(Coord a, Coord b) => grid.Contains(a) && grid.Contains(b) && grid.At(a).IsCompatible(grid.At(b));

        IEnumerable<Proposition> Search(IEnumerable<Coord> starts, Pattern[] patterns) =>
            from start in starts
            from pattern in patterns
            let reference = start + pattern.Alike[0]
            where pattern.Alike.All(offset => AreCompatible(reference, start + offset)) && IsMovable(start + pattern.Gap)
            from source in pattern.Sources
            where IsMovable(start + source) && AreCompatible(reference, start + source)
            select new Proposition(Id(start + pattern.Gap), Id(start + source));
    }

    private static int Id(Coord place) => getID(place.Y, place.X);
}
