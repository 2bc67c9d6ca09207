namespace Pellomar.Game;

/// <summary>The texts of the chosen language, by number.</summary>
public static class LocaleParser
{
    /// <summary>Null until a language is loaded.</summary>
    public static IReadOnlyDictionary<int, string>? Textes { get; set; }

    public static string GetText(int index) =>
        Textes is null || index < 0 ? "" : Textes.TryGetValue(index, out var texte) ? texte : $"!!NOT DEFINED {index}";
}
