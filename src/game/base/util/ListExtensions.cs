namespace Pellomar.Game.Util;

public static class ListExtensions
{
    /// <summary>
    /// Replaces the elements but not the list, which others may hold. If the new ones cannot be read, it stays as it was.
    /// </summary>
    public static void ReplaceWith<T>(this List<T> list, IEnumerable<T>? elements)
    {
        List<T> read = [.. elements ?? []];
        list.Clear();
        list.AddRange(read);
    }
}
