namespace Pellomar.Game.Util;

public static class Listes
{
    /// <summary>Other elements in the same list, for those who keep it. It stays as it was when they cannot be read.</summary>
    public static void Remplir<T>(this List<T> liste, IEnumerable<T>? elements)
    {
        List<T> lus = [.. elements ?? []];
        liste.Clear();
        liste.AddRange(lus);
    }
}
