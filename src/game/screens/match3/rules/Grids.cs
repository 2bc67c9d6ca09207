/*
 * Helpers that let the rules and the boards treat a two-dimensional array as a set of places.
 * Create and Windows both walk Places, whose order matches that of All, so lists made by either
 * way line up cell for cell. The sequences are lazy and read the grid when they are enumerated.
 */
namespace Pellomar.Game.Match3;

/// <summary>Grids are indexed [x, y], and visited column by column.</summary>
public static class Grids
{
    public static T At<T>(this T[,] grid, Coord place) => grid[place.X, place.Y];

    /// <summary>
    /// The cast turns -1 into a huge number, so one comparison rejects both ends.
    /// </summary>
    public static bool Contains<T>(this T[,] grid, Coord place) =>
        (uint)place.X < grid.GetLength(0) && (uint)place.Y < grid.GetLength(1);

    public static IEnumerable<T> All<T>(this T[,] grid) => grid.Cast<T>();

    public static T[,] Create<T>(int columns, int rows, Func<Coord, T> create)
    {
        var grid = new T[columns, rows];
        foreach (var place in grid.Places()) grid[place.X, place.Y] = create(place);
        return grid;
    }

    public static TOther[,] Convert<T, TOther>(this T[,] grid, Func<T, TOther> read) =>
        Create(grid.GetLength(0), grid.GetLength(1), place => read(grid.At(place)));

    /// <summary>
    /// The row changes fastest: (0, 0), (0, 1), and so on, then (1, 0).
    /// </summary>
    public static IEnumerable<Coord> Places<T>(this T[,] grid) =>
        from x in Enumerable.Range(0, grid.GetLength(0))
        from y in Enumerable.Range(0, grid.GetLength(1))
        select new Coord(x, y);

    /// <summary>What a shape covers, at each place where it fits.</summary>
    public static IEnumerable<T[]> Windows<T>(this T[,] grid, Coord[] shape) =>
        from start in grid.Places()
        where Array.TrueForAll(shape, offset => grid.Contains(start + offset))
        select Array.ConvertAll(shape, offset => grid.At(start + offset));
}
