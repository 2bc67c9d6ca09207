using System.Globalization;
using System.Text;

namespace Pellomar.Common;

/// <summary>What players may call themselves and their clans, and what is kept of their words.</summary>
public static class Names
{
    private const int shortest = 2;
    private const int longest = 20;

    /// <summary>
    /// Signs that no name may have: those of tags and placeholders, and the comma, which separates the fields of a duel's invitation.
    /// </summary>
    public static ReadOnlySpan<char> Reserved => "<>{},";

    /// <summary>Other players' screens show the name: no reserved sign, no offence, nothing that cannot be seen.</summary>
    public static bool IsValid(string name) =>
        name.Length is >= shortest and <= longest && !name.AsSpan().ContainsAny(Reserved) && name.EnumerateRunes().All(IsVisible)
            && !Profanity.IsIn(name);

    /// <summary>A text for other players: on one line, its offences masked.</summary>
    public static string Clean(string text) =>
        Profanity.Mask(string.Concat(text.Select(
            character => char.IsControl(character) || character is '\u2028' or '\u2029' ? ' ' : character)).Trim());

    /// <summary>Somebody's words, fit to stand in a text with tags: their angle brackets become look-alikes.</summary>
    public static string WithoutTags(string? text) => (text ?? "").Replace('<', '\u2039').Replace('>', '\u203a');

    private static bool IsVisible(Rune character) => character != Rune.ReplacementChar && Rune.GetUnicodeCategory(character)
        is not (UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator);
}
