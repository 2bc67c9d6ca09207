using System.Text.RegularExpressions;

namespace Pellomar.Game.Util;

public static partial class UriExtensions
{
    /// <summary>The parameters of a deep link as they stand, escapes included. Parameters without a value are left out.</summary>
    public static Dictionary<string, string> ParseQueryString(this Uri uri) =>
        Parameter.Matches(uri.PathAndQuery).ToDictionary(found => found.Groups[1].Value, found => found.Groups[2].Value);

    [GeneratedRegex(@"[?|&]([\w\.]+)=([^?|^&]+)")]
    private static partial Regex Parameter { get; }
}
