/*
 * Plays the match-3 board through its real view, with clicks and drags on a stage, and checks
 * which cells empty, fall or stay. The constructor puts the board on the stage, and most tests
 * then lay out known pieces with SetPieces, whose strings are rows of colour digits with a mark
 * for special pieces. Moves take many frames, so the tests step until the view is calm or
 * DernierEchange is back to Aucun, with a limit on the steps. Board, selection and moves left are
 * static state shared by M3View and ControllerM3.
 */
using Pellomar.Gallery.Scenes;
using Pellomar.Game.Match3;
using Pellomar.Tests.Game.Home;

namespace Pellomar.Tests.Game.Match3;

public class PlateauTests : AlAccueil
{
    /// <summary>
    /// xUnit creates the class anew for each test, so each one starts from this scene, given half a
    /// second to settle.
    /// </summary>
    public PlateauTests()
    {
        Stage.Add(Match3Scenes.PlateauSpecial());
        Stage.Advance(0.5f);
    }

    [Fact]
    public void A_thousand_best_moves_leave_the_board_full_and_calm()
    {
        // Only moves that were really played count. When no move is left, the board is dealt again
        // and the turn is repeated.
        for (var joues = 0; joues < 1000;)
        {
            if (!Match3Scenes.PlayBestMove())
            {
                M3View.Instance!.InstanciationM3(5, 5);
                continue;
            }

            // The limit turns a board that never comes to rest into a failed assertion instead of
            // an endless loop.
            for (var pas = 0; pas < 5000 && !M3View.Instance!.Calme; pas++) Stage.Step(0.1f);
            joues++;
            Assert.True(M3View.Instance!.Calme);
            Assert.All(M3View.Cellules.Toutes(), une => Assert.True(une._item.HasColor && !une._gonnaboom));
            Assert.False(TestsCases._deplacementAuthorized(M3View.Cellules.Convertir(une => une._item)));
        }
    }

    /// <summary>
    /// A hash marks a cell that was empty at some moment, row by row. The two line pieces clear the
    /// row and column of the target cell (1, 1), and two starred ones clear the whole board. A
    /// starred piece swapped with a plain 1 clears all the 1s and itself, at its new place (1, 2).
    /// </summary>
    [Theory]
    [InlineData("0 1", "1 1", ".#... ##### .#... .#... .#...")]
    [InlineData("2 2", "3 2", "##### ##### ##### ##### #####")]
    [InlineData("2 2", "1 2", "#...# ..#.. .##.. ..#.# #..#.")]
    public void Special_pieces_swapped_together_clear_their_shape(string de, string vers, string trous)
    {
        Match3Scenes.SetPieces("1 2 3 4 1", "2- 3| 1 2 4", "4 1 2* 3* 2", "3 4 1 4 1", "1 2 3 1 3");

        Stage.Click($"case {de}", 0).Click($"case {vers}", 0);
        // Gathered over all frames, because cells are filled again and no single frame need show
        // the whole shape.
        var vides = new HashSet<Coord>();
        for (var pas = 0; pas < 600 && ControllerM3.DernierEchange != Echange.Aucun; pas++)
        {
            vides.UnionWith(M3View.Cellules.Toutes().Where(une => !une._item.HasColor).Select(une => une.pos));
            Stage.Step();
        }

        var lignes = Enumerable.Range(0, 5)
            .Select(y => string.Concat(Enumerable.Range(0, 5).Select(x => vides.Contains(new(x, y)) ? '#' : '.')));
        Assert.Equal(trous, string.Join(' ', lignes));
    }

    [Fact]
    public void A_slide_swaps_the_column_falls_and_the_mirror_follows()
    {
        // Sliding the 2 at (3, 4) to the left makes the bottom row 2 2 2 4 1. The three 2s go and
        // column 0, which was 1 2 3 4 2, drops by one, so rows 1 to 4 read 1 2 3 4. Row 0 is left
        // out because its piece is new.
        Match3Scenes.SetPieces("1 2 3 4 1", "2 3 4 1 2", "3 4 1 2 3", "4 1 3 3 4", "2 2 4 2 1");
        var de = Stage.FindVisible("case 3 4").Centre;
        var vers = Stage.FindVisible("case 2 4").Centre;

        Stage.Drag(de, vers);
        for (var pas = 0; pas < 600 && ControllerM3.DernierEchange != Echange.Aucun; pas++) Stage.Step();
        Assert.Equal([1, 2, 3, 4], Enumerable.Range(1, 4).Select(y => M3View.Cellules[0, y]._item.item_color));

        Stage.Advance(30);
        Assert.Equal(
            M3View.Cellules.Toutes()
                .Select(une => RecuperationSpritePiece.RecuperationSpritePieces(une._item.item_color, une._item.item_type)),
            PlateauConcurrent.instance!._CasesConcurrent.Select(image => image.Source));
    }

    /// <summary>
    /// The cases fail for one reason each: the swap makes no match, the cells are two apart, or
    /// PeutJouer is null. The last would otherwise clear the board, as both pieces are starred.
    /// </summary>
    [Theory]
    [InlineData("0 0", "1 0", true)]
    [InlineData("2 2", "4 2", true)]
    [InlineData("2 2", "3 2", false)]
    public void Nothing_changes_without_a_match_a_neighbour_or_the_permission(string de, string vers, bool permis)
    {
        Match3Scenes.SetPieces("1 2 3 4 1", "2 3 1 2 4", "4 1 2* 3* 2", "3 4 1 4 1", "1 2 3 1 3");
        if (!permis) ControllerM3.PeutJouer = null;
        var avant = ControllerM3.CreationTableauAEnvoyer();

        Stage.Click($"case {de}").Click($"case {vers}");

        Assert.Equal(avant, ControllerM3.CreationTableauAEnvoyer());
        Assert.Null(ControllerM3._selectedCase);
        Assert.True(M3View.Instance!.Calme);
    }

    [Fact]
    public void Without_a_move_left_a_swap_waits_to_be_played()
    {
        ControllerM3._movesDispos = 0;
        var avant = ControllerM3.CreationTableauAEnvoyer();

        Stage.Click("case 0 1").Click("case 1 1");
        M3View.Instance!.PrepareMove();
        Stage.Advance(1).FindVisible("attente");
        Assert.Equal(avant, ControllerM3.CreationTableauAEnvoyer());

        // The prepared swap is kept until this call plays it, even though the count of moves is
        // still zero.
        M3View.Instance._dopreparedMove();
        Assert.NotEqual(avant, ControllerM3.CreationTableauAEnvoyer());
    }

    [Fact]
    public void The_hint_stops_with_the_last_move()
    {
        Assert.True(M3View.Instance!.yet);

        // One move left is already enough to stop the hint; the count need not reach zero.
        ControllerM3._movesDispos = 1;
        Stage.Advance(1);

        Assert.False(M3View.Instance.yet);
    }
}
