/*
 * Gives the two-dimensional arrays of the board bounds tests, conversion and a shared visiting
 * order. Places and Toutes both run y fastest, so a 2 by 2 grid gives (0,0), (0,1), (1,0), (1,1),
 * and Fenetres lists its windows by their starting cell in that order.
 */
namespace Pellomar.Game.Match3;

/// <summary>Grids are indexed [x, y], and visited column by column.</summary>
public static class Grilles
{
    public static T At<T>(this T[,] grille, Coord place) => grille[place.X, place.Y];

    /// <summary>
    /// The cast turns a negative index into a huge one, -1 into 4294967295, so one comparison
    /// rejects both sides.
    /// </summary>
    public static bool Contient<T>(this T[,] grille, Coord place) =>
        (uint)place.X < grille.GetLength(0) && (uint)place.Y < grille.GetLength(1);

    public static IEnumerable<T> Toutes<T>(this T[,] grille) => grille.Cast<T>();

    public static T[,] Creer<T>(int colonnes, int lignes, Func<Coord, T> creer)
    {
        var grille = new T[colonnes, lignes];
        foreach (var place in grille.Places()) grille[place.X, place.Y] = creer(place);
        return grille;
    }

    public static TAutre[,] Convertir<T, TAutre>(this T[,] grille, Func<T, TAutre> lire) =>
        Creer(grille.GetLength(0), grille.GetLength(1), place => lire(grille.At(place)));

    public static IEnumerable<Coord> Places<T>(this T[,] grille) =>
        from x in Enumerable.Range(0, grille.GetLength(0))
        from y in Enumerable.Range(0, grille.GetLength(1))
        select new Coord(x, y);

    /// <summary>What a shape covers, at each place where it fits.</summary>
    public static IEnumerable<T[]> Fenetres<T>(this T[,] grille, Coord[] forme) =>
        from depart in grille.Places()
        where Array.TrueForAll(forme, ecart => grille.Contient(depart + ecart))
        select Array.ConvertAll(forme, ecart => grille.At(depart + ecart));
}
