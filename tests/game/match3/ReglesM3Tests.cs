/*
 * Tests the match-3 rules on bare grids, without a stage or a view. Lire turns a short text into a
 * 5 by 5 grid of cells; the rules then mark cells to blow up or propose a swap, and the tests
 * compare the cells or the proposal with what is expected.
 */
using Pellomar.Gallery.Scenes;
using Pellomar.Game.Match3;

namespace Pellomar.Tests.Game.Match3;

/// <summary>Grids are written row by row, rows apart by a slash; what is not written is empty.</summary>
public class ReglesM3Tests
{
    /// <summary>
    /// The numbers of a swap are x y x2 y2, and they decide where the special piece lands: a column
    /// of five leaves it at the swapped row 2. An end at -1 is off the board and only names the
    /// other cell as the place. A starred piece does not count in a run, so 2 2 2* stays.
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
    public void A_match_leaves_the_special_piece_of_its_shape(string avant, string echange, string apres)
    {
        var grille = Lire(avant);
        var nombres = echange.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse).ToArray();

        TestsCases._doTestsCombos(grille, nombres is [var x, var y, var x2, var y2] ? new(new(x, y), new(x2, y2)) : Echange.Aucun);
        // The rule only marks the cells; Transformer then empties them or turns them into their
        // special piece.
        foreach (var une in grille.Toutes().Where(une => une._gonnaboom)) une.Transformer();

        Assert.Equal(Lire(apres).Toutes().Select(une => une._item.Code), grille.Toutes().Select(une => une._item.Code));
    }

    /// <summary>
    /// Cells are numbered y * 5 + x, so 17 and 18 are x 2 and 3 of row 3. That swap wins over the
    /// equal one in row 0 because it lies lower, while a better kind of match wins from any row. No
    /// proposal reads as -1, -1, 0.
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
    public void The_search_prefers_the_best_match_then_the_lowest(string plateau, int a, int t, int score)
    {
        var grille = Lire(plateau).Convertir(une => une._item);

        var coup = UtilM3.getPropositon(grille);

        Assert.Equal(
            (a, t, score), coup is null ? (-1, -1, 0) : (coup.A, coup.T, BestProposition.getStatsProposition(coup, grille).TypeMove));
    }

    [Fact]
    public void A_blast_spreads_from_its_piece_and_spares_holes_and_blocs()
    {
        var grille = Lire("1- 2 0 3 4/1");
        grille[3, 0]._item.case_type = ModelItemM3.Bloc;

        Souffles.MarquerLaLigne(grille, new(0, 0), ligne: true);

        // The delay grows with distance and still counts the hole and the bloc: both values fit
        // 0.2 + 0.16 per cell, 0.36 at one cell and 0.84 at four.
        Assert.Equal([(1, 0.36), (4, 0.84)], grille.Toutes().Where(une => une._gonnaboom)
            .Select(une => (une.pos.X, Math.Round(une._timertoExplo, 2))));
    }

    private static Cellule[,] Lire(string plateau) => Grilles.Creer(5, 5, place =>
    {
        // Missing rows and cells become 0. The first character is the colour and the last one the
        // kind, so for a plain piece KindOf is given the digit itself.
        var piece = plateau.Split('/').ElementAtOrDefault(place.Y)?.Split(' ').ElementAtOrDefault(place.X) ?? "0";
        return new Cellule(place, new() { item_color = piece[0] - '0', item_type = Match3Scenes.KindOf(piece[^1]) });
    });
}
