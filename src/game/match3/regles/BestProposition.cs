/*
 * Scores each candidate move and picks the one to propose. getBest turns every Proposition into a
 * PropositionStats, whose TypeMove ranks it from 1 to 7, and keeps the highest, with the lower row
 * breaking ties; an empty or null list gives null. A pair of special pieces is ranked by its
 * number alone, any other move by trying the swap on a copied grid and measuring the match at both
 * ends.
 */
namespace Pellomar.Game.Match3;

/// <param name="all">The cells that the match would take.</param>
/// <param name="lines">Its longest run.</param>
public readonly record struct PropositionInfos(int combo, int all, int lines);

public sealed record PropositionStats(Proposition proposition, PropositionInfos infos)
{
    /// <summary>The lower of its rows.</summary>
    public int ligne => Math.Max(UtilM3.getLI(proposition.A), UtilM3.getLI(proposition.T));

    /// <summary>Its score.</summary>
    public int TypeMove => infos switch
    {
        { combo: UtilM3.DeuxMegas } => 7,
        { combo: UtilM3.MegaEtSuper } => 6,
        { all: > 5 } or { lines: > 4 } => 5,
        { combo: UtilM3.DeuxSupers } => 4,
        { lines: > 3 } => 3,
        { all: >= 4 } => 2,
        _ => 1,
    };
}

/// <summary>Weighs moves by the match that each would make.</summary>
public static class BestProposition
{
    private static readonly Coord[] diagonales = [new(1, -1), new(-1, -1), new(1, 1), new(-1, 1)];

    /// <summary>The highest score, then the lowest on the board, then the first.</summary>
    public static Proposition? getBest(IEnumerable<Proposition>? propositions, ModelItemM3[,] grille) =>
        propositions?.Select(une => getStatsProposition(une, grille)).MaxBy(stats => (stats.TypeMove, stats.ligne))?.proposition;

    public static PropositionStats getStatsProposition(Proposition proposition, ModelItemM3[,] grille)
    {
        if (proposition.Combo != UtilM3.SansCombo) return new(proposition, new(proposition.Combo, all: 0, lines: 0));

        var a = UtilM3.Place(proposition.A);
        var t = UtilM3.Place(proposition.T);
        // The clone is shallow: swapping its references leaves the caller's grid as it was, but
        // the items are shared and must not be altered here.
        var essai = (ModelItemM3[,])grille.Clone();
        (essai[a.X, a.Y], essai[t.X, t.Y]) = (essai.At(t), essai.At(a));
        var enA = getCasesProches(a, essai);
        var enT = getCasesProches(t, essai);
        // When both ends match, the larger of each figure is kept, not the sum.
        return new(proposition, new(UtilM3.SansCombo, Math.Max(enA.all, enT.all), Math.Max(enA.lines, enT.lines)));
    }

    /// <summary>The runs and squares of its colour that a cell lies in.</summary>
    public static PropositionInfos getCasesProches(Coord place, ModelItemM3[,] grille)
    {
        Coord[] horizontale = [place, .. Marcher(Coord.Gauche), .. Marcher(Coord.Droite)];
        Coord[] verticale = [place, .. Marcher(Coord.Haut), .. Marcher(Coord.Bas)];
        var carres = diagonales.Select(coin => (Coord[])[place + coin, place + coin with { X = 0 }, place + coin with { Y = 0 }])
            .Where(carre => carre.All(Pareille));
        // Union counts a shared cell once: three across and three down that cross here give 5
        // cells with a longest run of 3, which scores 2.
        var toutes = horizontale.Union(verticale).Union(carres.SelectMany(carre => carre));
        return new(UtilM3.SansCombo, toutes.Count(), Math.Max(horizontale.Length, verticale.Length));

        // The bounds test comes first, since At would throw outside the grid; it also ends each
        // walk at the edge.
        bool Pareille(Coord autre) => grille.Contient(autre) && grille.At(autre).IsCompatibleForTransform(grille.At(place));

        IEnumerable<Coord> Marcher(Coord sens)
        {
            for (var autre = place + sens; Pareille(autre); autre += sens) yield return autre;
        }
    }
}
