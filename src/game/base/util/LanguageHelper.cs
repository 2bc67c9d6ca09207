using System.Globalization;

namespace Pellomar.Game.Util;

public static class LanguageHelper
{
    private static readonly string[] knownLanguages =
    [
        "af", "ar", "eu", "bg", "ca", "zh", "cs", "da", "nl", "en", "et", "fo", "fi", "fr", "de", "el", "hu", "is", "it", "ja", "ko",
        "lv", "lt", "no", "pl", "pt", "ro", "ru", "sk", "sl", "es", "sv", "th", "tr", "uk", "vi",
    ];

    /// <summary>A capital for each word. Words all in capitals stay so unless they are lowered first.</summary>
    public static string ToNom(string? value, bool forceLower = true)
    {
        var language = CultureInfo.CurrentCulture.TextInfo;
        return value is null ? "" : language.ToTitleCase(forceLower ? language.ToLower(value) : value);
    }

    /// <summary>The curly quotes that phone keyboards type, made straight.</summary>
    public static string ReplaceSpecialApple(string texte) => string.Concat(texte.Select(character => character switch
    {
        '\u201D' or '\u201C' or '\u00AB' or '\u00BB' => '"',
        '\u2018' or '\u0060' or '\u2019' => '\'',
        _ => character,
    }));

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
