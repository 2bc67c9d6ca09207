namespace Pellomar.Engine;

/// <summary>The pictures that stand between letters: what <c>&lt;sprite=2&gt;</c>, or <c>&lt;sprite="SHEET" index=2&gt;</c>, shows.</summary>
public static class TextPictures
{
    private static readonly Dictionary<string, string> named = [];

    /// <param name="tag">"2", or "SHEET/2".</param>
    public static void Register(string tag, string picture) => named[tag] = picture;

    internal static Picture Get(string tag) => Pictures.Get(named.GetValueOrDefault(tag, tag));
}
