namespace Pellomar.Game.Util;

public static class ListExtensions
{
    /// <summary>Other elements in the same list, for those who keep it. It stays as it was when they cannot be read.</summary>
    public static void ReplaceWith<T>(this List<T> list, IEnumerable<T>? elements)
    {
        List<T> read = [.. elements ?? []];
        list.Clear();
        list.AddRange(read);
    }
}
