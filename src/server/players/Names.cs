using System.Globalization;
using System.Text;

namespace Pellomar.Server;

/// <summary>What players may call themselves.</summary>
public static class Names
{
    private const int shortest = 2;
    private const int longest = 20;

    /// <summary>Other players' screens show it: no markup, no placeholder, nothing that cannot be seen.</summary>
    public static bool IsFit(string name) =>
        name.Length is >= shortest and <= longest && name.AsSpan().IndexOfAny("<>{}") < 0 && name.EnumerateRunes().All(IsSeen);

    private static bool IsSeen(Rune sign) => sign != Rune.ReplacementChar && Rune.GetUnicodeCategory(sign)
        is not (UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator);
}
