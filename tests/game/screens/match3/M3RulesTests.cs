/*
 * Checks the rules of the match-3 grid on bare cells, without a stage or view. Read turns a short
 * text into a five by five grid, the rule under test runs on it directly, and the outcome is
 * compared as piece codes, move indices or blast delays. Marking and clearing are separate steps:
 * a rule sets _gonnaboom, and Transform then changes the cell.
 */
using Pellomar.Gallery.Scenes;
using Pellomar.Game.Match3;

namespace Pellomar.Tests.Game.Screens.Match3;

/// <summary>Grids are written row by row, rows apart by a slash; what is not written is empty.</summary>
public class M3RulesTests
{
    /// <summary>
    /// The swap decides where the special piece is left and which way it points: the same L of 4s
    /// gives 4- in its corner after a swap along the row, but 4| at its left end without one. A
    /// star does not count towards a line, so 2 2 2* stays.
    /// </summary>
    [Theory]
    [InlineData("1/1/1/1/1", "0 2 1 2", "0/0/1*/0/0")]
    [InlineData("1 1 1 1 1", "", "0 1* 0 0 0")]
    [InlineData("2 2 2 2", "", "0 2| 0 0")]
    [InlineData("2/2/2/2", "0 2 1 2", "0/0/2-/0")]
    [InlineData("3 3/3 3", "", "3| 0/0 0")]
    [InlineData("4 4 4/4/4", "0 0 0 -1", "4| 0 0/0/0")]
    [InlineData("0 0 4/0 0 4/4 4 4", "2 2 3 2", "0 0 0/0 0 0/0 0 4-")]
    [InlineData("0 0 4/0 0 4/4 4 4", "", "0 0 0/0 0 0/4| 0 0")]
    [InlineData("1 1 1 1/0 0 1/0 0 1", "2 0 2 -1", "0 0 1* 0/0 0 0/0 0 0")]
    [InlineData("1 1 1 1/0 0 1/0 0 1", "", "1* 0 0 0/0 0 0/0 0 0")]
    [InlineData("1 1 1/0 0 0 1/0 0 0 1/0 0 0 1", "", "0")]
    [InlineData("1 1 1 1*/2 2 2*", "", "0 0 0 1*/2 2 2*")]
    public void A_match_leaves_the_special_piece_of_its_shape(string before, string swap, string after)
    {
        var grid = Read(before);
        var numbers = swap.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse).ToArray();

        TestsCases._doTestsCombos(grid, numbers is [var x, var y, var x2, var y2] ? new(new(x, y), new(x2, y2)) : Swap.None);
        foreach (var cell in grid.All().Where(cell => cell._gonnaboom)) cell.Transform();

        Assert.Equal(Read(after).All().Select(cell => cell._item.Code), grid.All().Select(cell => cell._item.Code));
    }

    /// <summary>
    /// Moves are cell indices, x + 5 * y, so 17 and 18 are the cells 2 3 and 3 3. In that case rows
    /// 0 and 3 both offer a three, and the lower one wins.
    /// </summary>
    [Theory]
    [InlineData("1 2 3/3 4 1", -1, -1, 0)]
    [InlineData("1 1 2 1/0/0/3 3 4 3", 17, 18, 1)]
    [InlineData("1 1/1 2 1", 6, 7, 2)]
    [InlineData("1 1 2 1/0 0 1/0/3 3 4 3", 2, 7, 3)]
    [InlineData("1 1 2 1/0 0 1/0/3- 4|", 15, 16, 4)]
    [InlineData("1 1 2 1 1/0 0 1/0/3- 4|", 2, 7, 5)]
    [InlineData("1* 2-/0/3- 4|", 0, 1, 6)]
    [InlineData("1* 2*/0/3* 4|", 0, 1, 7)]
    public void The_search_prefers_the_best_match_then_the_lowest(string board, int a, int t, int score)
    {
        var grid = Read(board).Convert(cell => cell._item);

        var move = UtilM3.getPropositon(grid);

        Assert.Equal(
            (a, t, score), move is null ? (-1, -1, 0) : (move.A, move.T, BestProposition.getStatsProposition(move, grid).TypeMove));
    }

    [Fact]
    public void A_blast_spreads_from_its_piece_and_spares_holes_and_blocs()
    {
        var grid = Read("1- 2 0 3 4/1");
        grid[3, 0]._item.case_type = ModelItemM3.Block;

        Blasts.MarkLine(grid, new(0, 0), row: true);

        // The delay grows by 0.16 a cell, from 0.36 at distance one to 0.84 at four, so the hole
        // and the bloc still count as distance.
        Assert.Equal([(1, 0.36), (4, 0.84)], grid.All().Where(cell => cell._gonnaboom)
            .Select(cell => (cell.pos.X, Math.Round(cell._timertoExplo, 2))));
    }

    private static Cell[,] Read(string board) => Grids.Create(5, 5, place =>
    {
        // A piece is a colour digit and an optional sign for its kind; a plain one passes the
        // digit itself to KindOf.
        var piece = board.Split('/').ElementAtOrDefault(place.Y)?.Split(' ').ElementAtOrDefault(place.X) ?? "0";
        return new Cell(place, new() { item_color = piece[0] - '0', item_type = Match3Scenes.KindOf(piece[^1]) });
    });
}
