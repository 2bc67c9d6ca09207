namespace Pellomar.Game.Match3;

/// <summary>A move, by the ids of its cells.</summary>
/// <param name="A">Where the match forms.</param>
/// <param name="T">What brings the colour.</param>
/// <param name="Combo">For two special pieces, the number of their pair.</param>
public sealed record Proposition(int A, int T, int Combo = UtilM3.SansCombo);

/// <summary>The search for moves. Its ids run row by row.</summary>
public static class UtilM3
{
    public const int SansCombo = -1, MegaEtNormale = 0, DeuxSupers = 1, MegaEtSuper = 4, DeuxMegas = 7;

    /// <summary>
    /// From the first cell of a shape: those that share a colour already, the one that lacks it, and where it may come from.
    /// </summary>
    private sealed record Motif(Coord[] Pareilles, Coord Trou, params Coord[] Sources);

    private static readonly Coord[] paireVerticale = [new(0, 1), new(0, 0)], paireHorizontale = [new(1, 0), new(0, 0)];

    // Of equally good moves the first is kept: the order counts.
    private static readonly Motif[] verticaux =
    [
        new(paireVerticale, Trou: new(0, 2), new(0, 3), new(1, 2), new(-1, 2)),
        new(paireVerticale, Trou: new(0, -1), new(0, -2), new(1, -1), new(-1, -1)),
        new([new(0, 1), new(0, -1)], Trou: new(0, 0), new(-1, 0), new(1, 0)),
    ];

    private static readonly Motif[] horizontaux =
    [
        new(paireHorizontale, Trou: new(2, 0), new(3, 0), new(2, 1), new(2, -1)),
        new(paireHorizontale, Trou: new(-1, 0), new(-2, 0), new(-1, -1), new(-1, 1)),
        new([.. paireHorizontale, new(0, 1)], Trou: new(1, 1), new(2, 1), new(1, 2)),
        new([.. paireHorizontale, new(1, 1)], Trou: new(0, 1), new(-1, 1), new(0, 2)),
        new([.. paireHorizontale, new(0, -1)], Trou: new(1, -1), new(2, -1), new(1, -2)),
        new([.. paireHorizontale, new(1, -1)], Trou: new(0, -1), new(-1, -1), new(0, -2)),
        new([new(1, 0), new(-1, 0)], Trou: new(0, 0), new(0, -1), new(0, 1)),
    ];

    public static int getID(int li, int co) => co + li * ControllerM3.nbColonnes;

    public static int getLI(int id) => id / ControllerM3.nbColonnes;

    public static int getCO(int id) => id % ControllerM3.nbColonnes;

    public static Coord Place(int id) => new(getCO(id), getLI(id));

    /// <summary>The best move; null if there is none.</summary>
    public static Proposition? getPropositon(ModelItemM3[,]? grille)
    {
        if (grille is null) return null;

        var propositions = Propositions(grille);
        Log.Write($" NOMBRE DE PROPOSITIONS : {propositions.Count}");
        return BestProposition.getBest(propositions, grille);
    }

    /// <param name="plan">By id; null for <see cref="ModelM3.plan"/>.</param>
    public static Proposition? getPropositon(ModelItemM3[]? plan)
    {
        plan ??= ModelM3.plan;
        return getPropositon(Grilles.Creer(ControllerM3.nbColonnes, ControllerM3.nbLignes, place => plan[Id(place)]));
    }

    public static int getNumCombo(ModelItemM3 a, ModelItemM3 b) => TestsCases._comboMegaAuthorized(a, b) switch
    {
        ComboMega.AvecMega => DeuxMegas,
        ComboMega.AvecSuper => MegaEtSuper,
        ComboMega.AvecNormale => MegaEtNormale,
        _ => TestsCases._comboSuperAuthorized(a, b) ? DeuxSupers : SansCombo,
    };

    /// <summary>A move that several shapes find is listed as often.</summary>
    public static List<Proposition> Propositions(ModelItemM3[,] grille)
    {
        var parLignes = grille.Places().OrderBy(Id).ToList();
        var combos =
            from place in parLignes.Where(Speciale)
            from sens in (Coord[])[Coord.Haut, Coord.Bas, Coord.Gauche, Coord.Droite]
            where Speciale(place + sens)
            select new Proposition(Id(place), Id(place + sens), getNumCombo(grille.At(place), grille.At(place + sens)));
        return [.. combos, .. Chercher(grille.Places(), verticaux), .. Chercher(parLignes, horizontaux)];

        bool Mobile(Coord place) => grille.Contient(place) && grille.At(place).Movable;

        bool Speciale(Coord place) => Mobile(place) && grille.At(place).IsSuperOrMega;

        bool Compatibles(Coord a, Coord b) => grille.Contient(a) && grille.Contient(b) && grille.At(a).IsCompatible(grille.At(b));

        IEnumerable<Proposition> Chercher(IEnumerable<Coord> departs, Motif[] motifs) =>
            from depart in departs
            from motif in motifs
            let reference = depart + motif.Pareilles[0]
            where motif.Pareilles.All(ecart => Compatibles(reference, depart + ecart)) && Mobile(depart + motif.Trou)
            from source in motif.Sources
            where Mobile(depart + source) && Compatibles(reference, depart + source)
            select new Proposition(Id(depart + motif.Trou), Id(depart + source));
    }

    private static int Id(Coord place) => getID(place.Y, place.X);
}
