namespace Pellomar.Game.Match3;

/// <param name="all">The cells that the match would take.</param>
/// <param name="lines">Its longest run.</param>
public readonly record struct PropositionInfos(int combo, int all, int lines);

public sealed record PropositionStats(Proposition proposition, PropositionInfos infos)
{
    /// <summary>The lower of its rows.</summary>
    public int ligne => Math.Max(UtilM3.getLI(proposition.A), UtilM3.getLI(proposition.T));

    /// <summary>The move's score, from 1 to 7.</summary>
    public int TypeMove => infos switch
    {
        { combo: UtilM3.TwoMegas } => 7,
        { combo: UtilM3.MegaAndSuper } => 6,
        { all: > 5 } or { lines: > 4 } => 5,
        { combo: UtilM3.TwoSupers } => 4,
        { lines: > 3 } => 3,
        { all: >= 4 } => 2,
        _ => 1,
    };
}

/// <summary>Weighs moves by the match that each would make.</summary>
public static class BestProposition
{
    private static readonly Coord[] diagonals = [new(1, -1), new(-1, -1), new(1, 1), new(-1, 1)];

    /// <summary>The move with the highest score; among equals the lowest on the board, then the first.</summary>
    public static Proposition? getBest(IEnumerable<Proposition>? propositions, ModelItemM3[,] grid) =>
        propositions?.Select(move => getStatsProposition(move, grid)).MaxBy(stats => (stats.TypeMove, stats.ligne))?.proposition;

    public static PropositionStats getStatsProposition(Proposition proposition, ModelItemM3[,] grid)
    {
        if (proposition.Combo != UtilM3.NoCombo) return new(proposition, new(proposition.Combo, all: 0, lines: 0));

        var a = UtilM3.Place(proposition.A);
        var t = UtilM3.Place(proposition.T);
        var trialGrid = (ModelItemM3[,])grid.Clone();
        (trialGrid[a.X, a.Y], trialGrid[t.X, t.Y]) = (trialGrid.At(t), trialGrid.At(a));
        var atA = getCasesProches(a, trialGrid);
        var atT = getCasesProches(t, trialGrid);
        return new(proposition, new(UtilM3.NoCombo, Math.Max(atA.all, atT.all), Math.Max(atA.lines, atT.lines)));
    }

    /// <summary>Counts the cells in the runs and squares of one colour that a cell lies in.</summary>
    public static PropositionInfos getCasesProches(Coord place, ModelItemM3[,] grid)
    {
        Coord[] horizontal = [place, .. Walk(Coord.Left), .. Walk(Coord.Right)];
        Coord[] vertical = [place, .. Walk(Coord.Up), .. Walk(Coord.Down)];
        var squareShapes = diagonals.Select(corner => (Coord[])[place + corner, place + corner with { X = 0 }, place + corner with { Y = 0 }])
            .Where(squareShape => squareShape.All(IsAlike));
        var all = horizontal.Union(vertical).Union(squareShapes.SelectMany(squareShape => squareShape));
        return new(UtilM3.NoCombo, all.Count(), Math.Max(horizontal.Length, vertical.Length));

        bool IsAlike(Coord other) => grid.Contains(other) && grid.At(other).IsCompatibleForTransform(grid.At(place));

        IEnumerable<Coord> Walk(Coord direction)
        {
            for (var other = place + direction; IsAlike(other); other += direction) yield return other;
        }
    }
}
