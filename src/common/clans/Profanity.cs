using System.Globalization;
using System.Text.RegularExpressions;

namespace Pellomar.Common;

/// <summary>The words of assets/data/profanity.json, whatever their case and accents. Whole words only: a peacock is no offence.</summary>
public static partial class Profanity
{
    private static readonly HashSet<string> words = GameData.Read<JsonMap>("profanity").Values
        .SelectMany(language => ((JsonList)language!).OfType<string>())
        .ToHashSet(StringComparer.Create(CultureInfo.InvariantCulture, CompareOptions.IgnoreCase | CompareOptions.IgnoreNonSpace));

    [GeneratedRegex(@"[\p{L}\p{M}]+")]
    private static partial Regex Word { get; }

    public static bool IsIn(string text) => Word.Matches(text).Any(word => words.Contains(word.Value));

    /// <summary>A star for each letter, so the text keeps its length.</summary>
    public static string Mask(string text) => Word.Replace(text, word => words.Contains(word.Value) ? new('*', word.Length) : word.Value);
}
