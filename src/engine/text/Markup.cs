/*
 * Turns a text with tags into stretches, each with the look that it is set in. Read goes through
 * the tags from left to right, gathers the words between them and keeps a list of the changes that
 * are open. Meaning turns an opening tag into such a change, or into null where its name or value
 * is of no use, and then the tag is left as words. No look is ever altered: each change gives a
 * new one, so stretches can share theirs.
 */
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>How one stretch of a text is set.</summary>
internal sealed record TextLook(string Font, TextStyle Style, float Size)
{
    public SKColor? Color { get; init; }
    public bool Bold { get; init; }
    public bool Italic { get; init; }
    public bool Uppercase { get; init; }
    public bool Unbroken { get; init; }

    /// <summary>The same width for every letter; 0 for each its own.</summary>
    public float LetterWidth { get; init; }
}

/// <param name="Sprite">The picture that stands in the place of the text.</param>
internal readonly record struct TextSpan(string Text, TextLook Look, string? Sprite = null);

/// <summary>
/// Reads tags: b, i, br, nobr, color, size, font, material, sprite, mspace, uppercase. One that is never closed holds to the end;
/// anything that is not a known tag stays in the text.
/// </summary>
internal static partial class Markup
{
    private delegate TextLook Change(TextLook look);

    /// <summary>
    /// The names whose closing tag is taken out of the text, even when nothing is open under that
    /// name.
    /// </summary>
    private static readonly HashSet<string> lasting = ["b", "i", "nobr", "uppercase", "color", "size", "font", "material", "mspace"];

    public static List<TextSpan> Read(string text, TextLook plain)
    {
        var spans = new List<TextSpan>();
        var open = new List<(string Name, Change Change)>();
        var pending = new StringBuilder();
        var look = plain;
        var from = 0;

        foreach (Match tag in Tag().Matches(text))
        {
            var name = tag.Groups["name"].Value.ToLowerInvariant();
            var value = tag.Groups["value"].Value.Trim('"');
            var more = tag.Groups["more"].Value.Trim('"');
            var closes = tag.Groups["close"].Success;
            var change = closes ? null : Meaning(name, value, more, plain);
            // A tag passed over here does not move "from", so its own characters are copied along
            // with the words after it.
            if (change is null && name is not ("br" or "sprite") && !(closes && lasting.Contains(name))) continue;

            pending.Append(text, from, tag.Index - from);
            from = tag.Index + tag.Length;
            if (name == "br")
            {
                pending.Append('\n');
                continue;
            }

            // The words before the tag must leave with the old look, before it changes below.
            Flush();
            if (name == "sprite") spans.Add(new("\u00a0", look, more == "" ? value : $"{value}/{more}"));
            else if (change is not null) open.Add((name, change));
            else if (open.FindLastIndex(one => one.Name == name) is >= 0 and var at) open.RemoveAt(at);
            // Built anew from the plain look, so tags may close in any order: in "<b><i>x</b>y"
            // the y is still italic, but no longer bold.
            look = open.Aggregate(plain, (sum, one) => one.Change(sum));
        }

        pending.Append(text, from, text.Length - from);
        Flush();
        return spans;

        void Flush()
        {
            if (pending.Length == 0) return;

            var piece = pending.ToString();
            if (look.Uppercase) piece = piece.ToUpperInvariant();
            if (look.Unbroken) piece = piece.Replace(' ', '\u00a0').Replace('-', '\u2011');
            spans.Add(new(piece, look));
            pending.Clear();
        }
    }

    /// <summary>
    /// A percentage counts from the plain size, not from that of an enclosing tag: with 30 as
    /// plain, "50%" gives 15 even inside "&lt;size=60&gt;".
    /// </summary>
    private static Change? Meaning(string name, string value, string more, TextLook plain) => name switch
    {
        "b" => look => look with { Bold = true },
        "i" => look => look with { Italic = true },
        "nobr" => look => look with { Unbroken = true },
        "uppercase" => look => look with { Uppercase = true },
        "color" when Color(value) is { } color => look => look with { Color = color },
        "size" when Number(value) is > 0 and < 1000 and var size =>
            look => look with { Size = value.EndsWith('%') ? plain.Size * size / 100 : size },
        "mspace" when Number(value) is > 0 and < 1000 and var width => look => look with { LetterWidth = width },
        "font" => look => (Fonts.Knows(value) ? look with { Font = value } : look) with { Style = TextStyle.Named(more) ?? look.Style },
        "material" => look => look with { Style = TextStyle.Named(value) ?? look.Style },
        _ => null,
    };

    /// <summary>
    /// Drops the unit, so "50%" and "50" both give 50; whoever calls must look for the sign itself.
    /// </summary>
    private static float? Number(string value) =>
        float.TryParse(value.Replace("px", "").TrimEnd('%'), CultureInfo.InvariantCulture, out var number) ? number : null;

    private static SKColor? Color(string value)
    {
        if (!value.StartsWith('#') || !uint.TryParse(value.AsSpan(1), NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var number))
            return null;

        // The length counts the "#". Eight digits end in the opacity, which SKColor wants in
        // front: "#ff000080" becomes 0x80ff0000.
        return value.Length switch
        {
            7 => new(0xff000000 | number),
            9 => new(number >> 8 | number << 24),
            _ => null,
        };
    }

    /// <summary>
    /// Values cannot hold "&lt;" or "&gt;", so an unfinished tag does not swallow the next: in
    /// "&lt;a &lt;b&gt;" only "&lt;b&gt;" is found.
    /// </summary>
    [GeneratedRegex("""<(?<close>/)?(?<name>[a-z]+)(?:=(?<value>"[^"<>]*"|[^\s"<>]*))?(?:\s+(?:index|material)=(?<more>"[^"<>]*"|[^\s"<>]*))?\s*/?>""", RegexOptions.IgnoreCase)]
    private static partial Regex Tag();
}
