/*
 * Finds matches by sliding fixed shapes over the grid and writes the outcome as marks on the
 * cells, which Cell.Transform later carries out. The shape tests run from the longest run to the
 * shortest and may mark one cell several times. A last pass gathers the marked cells into patches
 * of one colour and settles which special piece each patch keeps. The swap decides where that
 * piece appears; Swap.None touches no cell, so a fixed cell of the shape or patch is used instead.
 * The other checks judge swaps and leave no marks.
 */
using static Pellomar.Game.Match3.Cell;

namespace Pellomar.Game.Match3;

/// <summary>What two swapped pieces make when at least one is a mega piece.</summary>
public enum MegaCombo { None, WithNormal, WithSuper, WithMega }

/// <summary>The rule book: which cells a match covers, where it leaves a special piece, and which swaps are allowed.</summary>
public static class TestsCases
{
    private const int superGroupSize = 5, megaGroupSize = 6;

    private static readonly Coord[] squareShape = [new(0, 0), new(1, 0), new(0, 1), new(1, 1)];
    private static readonly Coord[] neighbours = [Coord.Left, Coord.Right, Coord.Down, Coord.Up];

    /// <summary>Marks all matches, and tells whether there is any. The marks pile up, so the order of the tests matters.</summary>
    public static bool _doTestsCombos(Cell[,] grid, Swap swap)
    {
        // The single | runs every test even after one succeeds; || would leave later matches
        // unmarked.
        var found = Test5j(grid, swap) | Test5i(grid, swap)
            | Test4j(grid, swap) | Test4i(grid, swap) | TestCarre(grid, swap)
            | Testh3(grid) | Testv3(grid);
        TestAlignementX(grid, swap);
        return found;
    }

    public static void _reinitCantChange(Cell[,] grid)
    {
        // Transform forgets the other marks but not this one, so it would bar the cell from
        // becoming a mega piece in later rounds.
        foreach (var cell in grid) cell._cantchangeAtAll = false;
    }

    public static bool _testsAdjacentes(Cell a, Cell b) => a._item.HasColor && b._item.HasColor && a.pos.Distance(b.pos) == 1;

    /// <summary>
    /// Judges the partner of the mega piece: a row piece with a mega gives WithSuper in either
    /// order. Without a mega the switch gets null, hence None.
    /// </summary>
    public static MegaCombo _comboMegaAuthorized(ModelItemM3 a, ModelItemM3 b) => (a.IsMega ? b : b.IsMega ? a : null) switch
    {
        { IsMega: true } => MegaCombo.WithMega,
        { IsSuper: true } => MegaCombo.WithSuper,
        { IsNormal: true } => MegaCombo.WithNormal,
        _ => MegaCombo.None,
    };

    public static bool _comboSuperAuthorized(ModelItemM3 a, ModelItemM3 b) => a.IsSuper && b.IsSuper;

    /// <summary>Any match on the trial grid will do, however far from the swap.</summary>
    public static bool _deplacementAuthorized(ModelItemM3[,] trialGrid) =>
        ((Coord[][])[Line(Coord.Right, 3), Line(Coord.Down, 3), squareShape]).SelectMany(trialGrid.Windows).Any(AreMatching);

    private static bool Test5j(Cell[,] grid, Swap swap) =>
        Test(grid, Line(Coord.Down, 5), cells => MarkMega(cells, swap));

    private static bool Test5i(Cell[,] grid, Swap swap) =>
        Test(grid, Line(Coord.Right, 5), cells => MarkMega(cells, swap));

    /// <summary>
    /// In a cascade the second cell from the top becomes the special piece.
    /// </summary>
    private static bool Test4j(Cell[,] grid, Swap swap) =>
        Test(grid, Line(Coord.Down, 4), cells => MarkSuper(cells, swap, inCascade: cells[1]));

    private static bool Test4i(Cell[,] grid, Swap swap) =>
        Test(grid, Line(Coord.Right, 4), cells => MarkSuper(cells, swap, inCascade: cells[1]));

    private static bool TestCarre(Cell[,] grid, Swap swap) =>
        Test(grid, squareShape, cells => MarkSuper(cells, swap, inCascade: cells[0]));

    // In spite of their names, the first finds the vertical runs and the second the horizontal ones.
    private static bool Testh3(Cell[,] grid) => Test(grid, Line(Coord.Down, 3), MarkNormals);

    private static bool Testv3(Cell[,] grid) => Test(grid, Line(Coord.Right, 3), MarkNormals);

    private static bool Test(Cell[,] grid, Coord[] shape, Action<Cell[]> mark)
    {
        // Matching reads the pieces and not the marks, so cells marked by an earlier test are
        // found again.
        var found = grid.Windows(shape).Where(cells => AreMatching(Array.ConvertAll(cells, cell => cell._item))).ToList();
        found.ForEach(mark);
        return found.Count > 0;
    }

    private static Coord[] Line(Coord direction, int length) => [.. Enumerable.Range(0, length).Select(step => direction * step)];

    /// <summary>
    /// Empty cells share colour 0 and would match each other without the first check. Row and
    /// column pieces match by colour like normal ones.
    /// </summary>
    private static bool AreMatching(ModelItemM3[] items) =>
        items[0].HasColor && !items[0]._notsameColorOrABloc(items) && items[0]._notMegas(items);

    private static bool _CheckIfChosen(IEnumerable<Cell> cells, Swap swap) => cells.Any(cell => swap.Touches(cell.pos));

    private static void MarkMega(Cell[] cells, Swap swap)
    {
        var isFromSwap = _CheckIfChosen(cells, swap);
        foreach (var cell in cells)
        {
            // From a swap, the swapped cell turns mega. The cells that miss out are also barred,
            // so Transform refuses them a mega even if an overlapping window marks them for one.
            if (isFromSwap) cell._tomegaifchosen_otherwisenormal(swap);
            else if (cell == cells[1]) cell._setExploMega(_timeexploMega);
            else cell._setexploDisableAll(_timeexplonormal);
        }
    }

    private static void MarkSuper(Cell[] cells, Swap swap, Cell inCascade)
    {
        var isFromSwap = _CheckIfChosen(cells, swap);
        foreach (var cell in cells)
        {
            if (isFromSwap) cell._tosuperifchosen_otherwisenormal(swap);
            else if (cell == inCascade) cell._setExploSuper(_timeexploSuper, row: false);
            else cell._setExploNormal(_timeexplonormal);
        }
    }

    private static void MarkNormals(Cell[] cells)
    {
        // Cells already marked to become special ignore this, so these tests can safely follow the
        // longer ones.
        foreach (var cell in cells) cell._setExploNormal(_timeexplonormal);
    }

    // Marked cells of one colour that touch are one patch, however many windows found them.
    private static void TestAlignementX(Cell[,] grid, Swap swap)
    {
        var remaining = grid.All().Where(cell => cell._gonnaboom && !cell._item.isBloc).ToHashSet();
        foreach (var seed in grid)
        {
            // False for unmarked cells and for those that an earlier patch took.
            if (!remaining.Remove(seed)) continue;

            List<Cell> group = [seed];
            // The group grows while it is walked, which a foreach would not allow.
            for (var i = 0; i < group.Count; i++)
            {
                foreach (var place in neighbours.Select(direction => group[i].pos + direction).Where(grid.Contains))
                {
                    var neighbour = grid.At(place);
                    // The colour is compared first: Remove would otherwise take a cell of another
                    // colour away from its own patch.
                    if (neighbour._item.item_color == seed._item.item_color && remaining.Remove(neighbour)) group.Add(neighbour);
                }
            }

            Decide(group, swap);
        }
    }

    private static void Decide(List<Cell> group, Swap swap)
    {
        // A run of four crossing a run of three shares one cell: 4 + 3 - 1 = 6, enough for a mega
        // piece at the swapped cell.
        if (group.Count >= megaGroupSize && _CheckIfChosen(group, swap))
        {
            foreach (var cell in group) cell._tomegaifchosen_otherwisenormal(swap);
            _videSupersDeLaListe(group);
            return;
        }

        // A mega mark from a run of five wins at any size; otherwise a patch of six or more gives
        // it to its first cell. Patches below five keep the marks they have.
        if ((group.Find(cell => cell._explotomega) ?? (group.Count >= megaGroupSize ? group[0] : null)) is { } mega)
        {
            foreach (var cell in group) cell._explotomega = cell == mega;
            _videSupersDeLaListe(group);
        }
        else if (group.Count == superGroupSize) KeepOneSuper(group, swap);
    }

    private static void KeepOneSuper(List<Cell> group, Swap swap)
    {
        // Two crossing runs of three make five cells with no super mark yet. The swapped cell then
        // gets it, or failing that the patch's first cell.
        var chosen = group.Find(cell => cell._explotosuper);
        if (chosen is null)
        {
            chosen = group.Find(cell => swap.Touches(cell.pos));
            chosen?.direction = swap.Horizontal;
        }

        // Must come before the new mark is set, or it would wipe that too.
        _videSupersDeLaListe(group);
        (chosen ?? group[0])._explotosuper = true;
    }

    private static void _videSupersDeLaListe(List<Cell> group)
    {
        foreach (var cell in group)
        {
            // A cell that loses its super mark must still explode, or its piece would stay on the
            // board.
            cell._explonormal = true;
            cell._explotosuper = false;
        }
    }
}
