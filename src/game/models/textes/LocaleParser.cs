using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>The texts of the language in use, by number. A document of texts is one JSON object: {"12": "..."}.</summary>
public static class LocaleParser
{
    private const int tropPeu = 100, essais = 5;

    private static Dictionary<int, string>? textes;

    /// <summary>Called after every document that was accepted; who calls may add and remove while it runs.</summary>
    public static Action? callbacks { get; set; }

    /// <summary>Documents refused in a row.</summary>
    public static int NbTry { get; private set; }

    public static string GetText(int index) =>
        textes is null || index < 0 ? "" : textes.TryGetValue(index, out var texte) ? texte : $"!!NOT DEFINED {index}";

    /// <summary>Where the server keeps the texts; without a version, those that it has now.</summary>
    public static string? GetTxtUrl(string langue, string? version = null) =>
        ParamServeur.URL_TEXTES?.Replace("{lang}", langue).Replace("{version}", version ?? ParamServeur.VERSION_TXT);

    /// <summary>The texts that come with the game.</summary>
    public static void LoadLocale(string langue) => ParseLocaleJSON(Lire(langue));

    /// <summary>A document that is refused gives way to the texts that come with the game.</summary>
    public static void ParseLocaleJSON(string? json)
    {
        if (FromJSON(json))
        {
            NbTry = 0;
            callbacks?.Invoke();
            return;
        }

        var erreur = new MyException($"[LocaleParser] {textes?.Count} - {json?.Length ?? 0} - {ParamServeur.URL_TEXTES}");
        if (++NbTry >= essais) throw erreur;
        ParseLocaleJSON(Lire(ModelJoueur.Langue == "fr" ? "fr" : "en"));
    }

    /// <summary>True when good texts are in place. Only a good document takes the place of the one before.</summary>
    public static bool FromJSON(string? json)
    {
        if (Json.TryParse(json) is JsonMap document)
        {
            if (document.Count <= tropPeu) return false;
            textes = document.ToDictionary(t => TypeFromServer.GetInt(t.Key), t => (string?)t.Value ?? "");
        }

        return textes is not null;
    }

    public static void Reinitialiser()
    {
        textes = null;
        callbacks = null;
        NbTry = 0;
    }

    private static string? Lire(string document)
    {
        var chemin = Path.Combine(AppContext.BaseDirectory, "assets", "texts", document + ".json");
        if (File.Exists(chemin)) return File.ReadAllText(chemin);

        Log.Warn($"[LocaleParser] {chemin} is missing");
        return null;
    }
}
