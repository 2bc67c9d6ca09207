/*
 * Maps the two-letter code of the current UI culture to a fixed set of codes: renamed ones are
 * switched first, known ones pass unchanged, and the rest become English.
 */
using System.Globalization;

namespace Pellomar.Game.Util;

public static class LanguageHelper
{
    /// <summary>
    /// Looked up only after the renames, so results such as "iw" or "sh" need no entry here.
    /// </summary>
    private static readonly string[] knownLanguages =
    [
        "af", "ar", "eu", "bg", "ca", "zh", "cs", "da", "nl", "en", "et", "fo", "fi", "fr", "de", "el", "hu", "is", "it", "ja", "ko",
        "lv", "lt", "no", "pl", "pt", "ro", "ru", "sk", "sl", "es", "sv", "th", "tr", "uk", "vi",
    ];

    /// <summary>The device's language as the server names it: some codes are older than today's.</summary>
    public static string SystemLanguageISO2() => CultureInfo.CurrentUICulture.TwoLetterISOLanguageName switch
    {
        "he" => "iw",
        "id" => "in",
        "be" => "by",
        "sr" or "hr" or "bs" => "sh",
        "nb" or "nn" => "no",
        var code => knownLanguages.Contains(code) ? code : "en",
    };
}
