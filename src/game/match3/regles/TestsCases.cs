/*
 * Finds the matches on the board and decides which cells explode and which become special pieces.
 * _doTestsCombos slides shapes over the grid, from the runs of 5 down to those of 3, each test
 * marking the cells of its windows; TestAlignementX then joins touching marked cells into patches,
 * and Trancher settles the marks that overlap. The marks live on the Cellule objects, so the
 * caller reads the outcome there. Other public methods judge swaps: adjacency, pairs of special
 * pieces, and any match on a trial grid.
 */
using static Pellomar.Game.Match3.Cellule;

namespace Pellomar.Game.Match3;

/// <summary>What two swapped pieces make when at least one is a mega piece.</summary>
public enum ComboMega { Aucun, AvecNormale, AvecSuper, AvecMega }

/// <summary>The rule book: which cells a match covers, where it leaves a special piece, and which swaps are allowed.</summary>
public static class TestsCases
{
    private const int groupePourSuper = 5, groupePourMega = 6;

    private static readonly Coord[] carre = [new(0, 0), new(1, 0), new(0, 1), new(1, 1)];
    private static readonly Coord[] voisines = [Coord.Gauche, Coord.Droite, Coord.Bas, Coord.Haut];

    /// <summary>Marks all matches, and tells whether there is any. The marks pile up, so the order of the tests matters.</summary>
    public static bool _doTestsCombos(Cellule[,] grille, Echange echange)
    {
        // The single | runs every test even after one has found a match; || would stop at the
        // first and leave the other matches unmarked.
        var trouve = Test5j(grille, echange) | Test5i(grille, echange)
            | Test4j(grille, echange) | Test4i(grille, echange) | TestCarre(grille, echange)
            | Testh3(grille) | Testv3(grille);
        TestAlignementX(grille, echange);
        return trouve;
    }

    public static void _reinitCantChange(Cellule[,] grille)
    {
        foreach (var une in grille) une._cantchangeAtAll = false;
    }

    public static bool _testsAdjacentes(Cellule a, Cellule b) => a._item.HasColor && b._item.HasColor && a.pos.Distance(b.pos) == 1;

    /// <summary>
    /// Looks at the mega piece's partner; with no mega piece the switch gets null and falls to
    /// Aucun.
    /// </summary>
    public static ComboMega _comboMegaAuthorized(ModelItemM3 a, ModelItemM3 b) => (a.IsMega ? b : b.IsMega ? a : null) switch
    {
        { IsMega: true } => ComboMega.AvecMega,
        { IsSuper: true } => ComboMega.AvecSuper,
        { IsNormal: true } => ComboMega.AvecNormale,
        _ => ComboMega.Aucun,
    };

    public static bool _comboSuperAuthorized(ModelItemM3 a, ModelItemM3 b) => a.IsSuper && b.IsSuper;

    /// <summary>Any match on the trial grid will do, however far from the swap.</summary>
    public static bool _deplacementAuthorized(ModelItemM3[,] essai) =>
        ((Coord[][])[Suite(Coord.Droite, 3), Suite(Coord.Bas, 3), carre]).SelectMany(essai.Fenetres).Any(Assorties);

    private static bool Test5j(Cellule[,] grille, Echange echange) =>
        Tester(grille, Suite(Coord.Bas, 5), cases => MarquerMega(cases, echange));

    private static bool Test5i(Cellule[,] grille, Echange echange) =>
        Tester(grille, Suite(Coord.Droite, 5), cases => MarquerMega(cases, echange));

    private static bool Test4j(Cellule[,] grille, Echange echange) =>
        Tester(grille, Suite(Coord.Bas, 4), cases => MarquerSuper(cases, echange, enCascade: cases[1]));

    private static bool Test4i(Cellule[,] grille, Echange echange) =>
        Tester(grille, Suite(Coord.Droite, 4), cases => MarquerSuper(cases, echange, enCascade: cases[1]));

    private static bool TestCarre(Cellule[,] grille, Echange echange) =>
        Tester(grille, carre, cases => MarquerSuper(cases, echange, enCascade: cases[0]));

    // In spite of their names, the first finds the vertical runs and the second the horizontal ones.
    private static bool Testh3(Cellule[,] grille) => Tester(grille, Suite(Coord.Bas, 3), MarquerNormales);

    private static bool Testv3(Cellule[,] grille) => Tester(grille, Suite(Coord.Droite, 3), MarquerNormales);

    private static bool Tester(Cellule[,] grille, Coord[] forme, Action<Cellule[]> marquer)
    {
        // The list is complete before any cell is marked, so marking cannot disturb the search. A
        // run of 5 gives one window of 5, two of 4 and three of 3.
        var trouvees = grille.Fenetres(forme).Where(cases => Assorties(Array.ConvertAll(cases, une => une._item))).ToList();
        trouvees.ForEach(marquer);
        return trouvees.Count > 0;
    }

    private static Coord[] Suite(Coord sens, int longueur) => [.. Enumerable.Range(0, longueur).Select(pas => sens * pas)];

    /// <summary>
    /// Comparing with the first item is enough, since all must equal its colour. One bloc or mega
    /// piece spoils the window.
    /// </summary>
    private static bool Assorties(ModelItemM3[] items) =>
        items[0].HasColor && !items[0]._notsameColorOrABloc(items) && items[0]._notMegas(items);

    /// <summary>
    /// For Echange.Aucun, whose places lie off the grid, this is false, and the marking methods
    /// then choose the special cell by its position in the window.
    /// </summary>
    private static bool _CheckIfChosen(IEnumerable<Cellule> cases, Echange echange) => cases.Any(une => echange.Touche(une.pos));

    private static void MarquerMega(Cellule[] cases, Echange echange)
    {
        var joue = _CheckIfChosen(cases, echange);
        foreach (var une in cases)
        {
            if (joue) une._tomegaifchosen_otherwisenormal(echange);
            else if (une == cases[1]) une._setExploMega(_timeexploMega);
            else une._setexploDisableAll(_timeexplonormal);
        }
    }

    private static void MarquerSuper(Cellule[] cases, Echange echange, Cellule enCascade)
    {
        var joue = _CheckIfChosen(cases, echange);
        foreach (var une in cases)
        {
            if (joue) une._tosuperifchosen_otherwisenormal(echange);
            else if (une == enCascade) une._setExploSuper(_timeexploSuper, ligne: false);
            else une._setExploNormal(_timeexplonormal);
        }
    }

    private static void MarquerNormales(Cellule[] cases)
    {
        foreach (var une in cases) une._setExploNormal(_timeexplonormal);
    }

    // Marked cells of one colour that touch are one patch, however many windows found them.
    private static void TestAlignementX(Cellule[,] grille, Echange echange)
    {
        var restantes = grille.Toutes().Where(une => une._gonnaboom && !une._item.isBloc).ToHashSet();
        foreach (var graine in grille)
        {
            if (!restantes.Remove(graine)) continue;

            List<Cellule> groupe = [graine];
            // The list serves as its own queue: it grows while it is read, so an index is needed
            // where foreach would throw.
            for (var i = 0; i < groupe.Count; i++)
            {
                foreach (var place in voisines.Select(sens => groupe[i].pos + sens).Where(grille.Contient))
                {
                    var voisine = grille.At(place);
                    // Colour is tested first because Remove has an effect: the other way round, a
                    // neighbour of another colour would leave the set and never get its own patch.
                    if (voisine._item.item_color == graine._item.item_color && restantes.Remove(voisine)) groupe.Add(voisine);
                }
            }

            Trancher(groupe, echange);
        }
    }

    /// <summary>
    /// A patch of 6 or more, or one with a mega mark, loses its super marks in favour of a mega
    /// piece. One of exactly 5, such as two runs of 3 that share a cell, keeps one super piece. A
    /// smaller one keeps the marks of the tests.
    /// </summary>
    private static void Trancher(List<Cellule> groupe, Echange echange)
    {
        if (groupe.Count >= groupePourMega && _CheckIfChosen(groupe, echange))
        {
            foreach (var une in groupe) une._tomegaifchosen_otherwisenormal(echange);
            _videSupersDeLaListe(groupe);
            return;
        }

        if ((groupe.Find(une => une._explotomega) ?? (groupe.Count >= groupePourMega ? groupe[0] : null)) is { } mega)
        {
            foreach (var une in groupe) une._explotomega = une == mega;
            _videSupersDeLaListe(groupe);
        }
        else if (groupe.Count == groupePourSuper) GarderUneSuper(groupe, echange);
    }

    private static void GarderUneSuper(List<Cellule> groupe, Echange echange)
    {
        // Preference goes to a cell already marked, then to a swapped one, then to the first of
        // the patch. The choice comes before the wipe below, which clears _explotosuper on the
        // whole patch.
        var elue = groupe.Find(une => une._explotosuper);
        if (elue is null)
        {
            elue = groupe.Find(une => echange.Touche(une.pos));
            elue?.sens = echange.Horizontal;
        }

        _videSupersDeLaListe(groupe);
        (elue ?? groupe[0])._explotosuper = true;
    }

    /// <summary>
    /// Makes the whole patch explode as normal; mega marks are left alone, so callers may set them
    /// before.
    /// </summary>
    private static void _videSupersDeLaListe(List<Cellule> groupe)
    {
        foreach (var une in groupe)
        {
            une._explonormal = true;
            une._explotosuper = false;
        }
    }
}
