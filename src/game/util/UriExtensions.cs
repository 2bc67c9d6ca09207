using System.Text.RegularExpressions;

namespace Pellomar.Game.Util;

public static partial class UriExtensions
{
    /// <summary>The parameters of a deep link as they stand, escapes included. Parameters without a value are left out.</summary>
    public static Dictionary<string, string> ParseQueryString(this Uri uri) =>
        Parametre.Matches(uri.PathAndQuery).ToDictionary(trouve => trouve.Groups[1].Value, trouve => trouve.Groups[2].Value);

    [GeneratedRegex(@"[?|&]([\w\.]+)=([^?|^&]+)")]
    private static partial Regex Parametre { get; }
}
