/*
 * Plays the match-3 board through clicks and drags and checks the state it settles into. The
 * constructor puts up a fresh board for each test case and lets half a second pass before the
 * first input. A test then steps the stage until the board is idle or ControllerM3.LastSwap is
 * None again, and reads M3View.Cells. Cells and the controller's fields are static, so pieces,
 * permission and moves left are set before the clicks that depend on them.
 */
using Pellomar.Gallery.Scenes;
using Pellomar.Game.Match3;
using Pellomar.Tests.Game.Screens.Home;

namespace Pellomar.Tests.Game.Screens.Match3;

public class BoardTests : AtHome
{
    public BoardTests()
    {
        Stage.Add(Match3Scenes.SpecialBoard());
        Stage.Advance(0.5f);
    }

    [Fact]
    public void A_thousand_best_moves_leave_the_board_full_and_calm()
    {
        for (var played = 0; played < 1000;)
        {
            // With no move to play, the board is filled anew and the turn is not counted, so a
            // thousand real moves are made.
            if (!Match3Scenes.PlayBestMove())
            {
                M3View.Instance!.InstanciationM3(5, 5);
                continue;
            }

            for (var step = 0; step < 5000 && !M3View.Instance!.IsIdle; step++) Stage.Step(0.1f);
            played++;
            Assert.True(M3View.Instance!.IsIdle);
            Assert.All(M3View.Cells.All(), cell => Assert.True(cell._item.HasColor && !cell._gonnaboom));
            Assert.False(TestsCases._deplacementAuthorized(M3View.Cells.Convert(cell => cell._item)));
        }
    }

    [Theory]
    [InlineData("0 1", "1 1", ".#... ##### .#... .#... .#...")]
    [InlineData("2 2", "3 2", "##### ##### ##### ##### #####")]
    [InlineData("2 2", "1 2", "#...# ..#.. .##.. ..#.# #..#.")]
    public void Special_pieces_swapped_together_clear_their_shape(string from, string to, string holes)
    {
        Match3Scenes.SetPieces("1 2 3 4 1", "2- 3| 1 2 4", "4 1 2* 3* 2", "3 4 1 4 1", "1 2 3 1 3");

        Stage.Click($"cell {from}", 0).Click($"cell {to}", 0);
        var emptied = new HashSet<Coord>();
        // Emptied cells are refilled, so one look at the end would miss them; the set gathers each
        // cell seen without colour. Swapping the 2* at 2 2 with the 1 at 1 2 empties the star's
        // new place and every 1 on the board.
        for (var step = 0; step < 600 && ControllerM3.LastSwap != Swap.None; step++)
        {
            emptied.UnionWith(M3View.Cells.All().Where(cell => !cell._item.HasColor).Select(cell => cell.pos));
            Stage.Step();
        }

        var rows = Enumerable.Range(0, 5)
            .Select(y => string.Concat(Enumerable.Range(0, 5).Select(x => emptied.Contains(new(x, y)) ? '#' : '.')));
        Assert.Equal(holes, string.Join(' ', rows));
    }

    [Fact]
    public void A_slide_swaps_the_column_falls_and_the_mirror_follows()
    {
        Match3Scenes.SetPieces("1 2 3 4 1", "2 3 4 1 2", "3 4 1 2 3", "4 1 3 3 4", "2 2 4 2 1");
        var from = Stage.FindVisible("cell 3 4").Center;
        var to = Stage.FindVisible("cell 2 4").Center;

        Stage.Drag(from, to);
        Stage.WaitFor(() => ControllerM3.LastSwap == Swap.None, atMost: 10);
        // The 2 from 3 4 completes 2 2 2 in row 4. In column 0 the pieces 1 2 3 4 then drop one
        // place onto the emptied cell; the new piece at y 0 is left out.
        Assert.Equal([1, 2, 3, 4], Enumerable.Range(1, 4).Select(y => M3View.Cells[0, y]._item.item_color));

        Stage.Advance(30);
        Assert.Equal(
            M3View.Cells.All()
                .Select(cell => RecuperationSpritePiece.RecuperationSpritePieces(cell._item.item_color, cell._item.item_type)),
            PlateauConcurrent.instance!._CasesConcurrent.Select(image => image.Source));
    }

    [Theory]
    [InlineData("0 0", "1 0", true)]
    [InlineData("2 2", "4 2", true)]
    [InlineData("2 2", "3 2", false)]
    public void Nothing_changes_without_a_match_a_neighbour_or_the_permission(string from, string to, bool allowed)
    {
        // The first pair makes no line of three, the second is two cells apart, and the third
        // would set off two stars if CanPlay were not null.
        Match3Scenes.SetPieces("1 2 3 4 1", "2 3 1 2 4", "4 1 2* 3* 2", "3 4 1 4 1", "1 2 3 1 3");
        if (!allowed) ControllerM3.CanPlay = null;
        var before = ControllerM3.CreationTableauAEnvoyer();

        Stage.Click($"cell {from}").Click($"cell {to}");

        Assert.Equal(before, ControllerM3.CreationTableauAEnvoyer());
        Assert.Null(ControllerM3._selectedCase);
        Assert.True(M3View.Instance!.IsIdle);
    }

    [Fact]
    public void Without_a_move_left_a_swap_waits_to_be_played()
    {
        ControllerM3._movesDispos = 0;
        var before = ControllerM3.CreationTableauAEnvoyer();

        Stage.Click("cell 0 1").Click("cell 1 1");
        M3View.Instance!.PrepareMove();
        Stage.Advance(1).FindVisible("waiting");
        Assert.Equal(before, ControllerM3.CreationTableauAEnvoyer());

        M3View.Instance._dopreparedMove();
        Assert.NotEqual(before, ControllerM3.CreationTableauAEnvoyer());
    }

    [Fact]
    public void The_hint_stops_with_the_last_move()
    {
        Assert.True(M3View.Instance!.yet);

        ControllerM3._movesDispos = 1;
        // One move left, not zero, is already enough to end the hint.
        Stage.Advance(1);

        Assert.False(M3View.Instance.yet);
    }
}
