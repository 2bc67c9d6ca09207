using System.Globalization;
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>The texts of the language in use, by number. A document of texts is one JSON object: {"12": "..."}.</summary>
public static class LocaleParser
{
    private const int minTextCount = 100;
    private const int attempts = 5;

    // The last document that was downloaded.
    private const string textsKey = "locale_actu_textes";
    private const string urlKey = "locale_actu_url";
    private const string versionKey = "locale_actu_version";
    private const string languageKey = "locale_actu_langue";

    private static readonly List<Action> callbacks = [];
    private static Dictionary<int, string>? texts;
    private static string? _url;
    private static string? _url_loading;

    /// <summary>Raised with the address of a bad document, of which no copy may stay.</summary>
    public static event Action<string>? Refused;

    /// <summary>Asks the server for the document of an address. Set by the web client.</summary>
    public static Action<string, Action<string?>>? Download { get; set; }

    /// <summary>Documents refused in a row.</summary>
    public static int NbTry { get; private set; }

    /// <summary>What the last run has left on the device.</summary>
    public static (string Json, string Url, string Language)? Stored =>
        (DeviceStore.Settings.GetString(textsKey), DeviceStore.Settings.GetString(urlKey), DeviceStore.Settings.GetString(languageKey))
            is (not "", not "", not "") stored ? stored : null;

    public static string GetText(int index) =>
        texts is null || index < 0 ? "" : texts.TryGetValue(index, out var text) ? text : $"!!NOT DEFINED {index}";

    /// <summary>
    /// Gets a text that is new in the game: a document from an older server, or from the last run, may lack it. It then comes from the
    /// game's own.
    /// </summary>
    public static string GetRecentText(int index) => texts?.ContainsKey(index) == false
        && (Json.TryParse(GetOfflineTextLang(ModelJoueur.Langue)) as JsonMap).GetString($"{index}") is { } text ? text : GetText(index);

    /// <summary>Where the server keeps the texts; without a version, those that it has now. Null before it has told.</summary>
    public static string? GetTxtUrl(string langue, string? version = null) =>
        ParamServeur.URL_TEXTES?.Replace("{lang}", langue).Replace("{version}", version ?? ParamServeur.VERSION_TXT);

    /// <summary>Called after every document that was accepted; it may add and remove listeners while it runs.</summary>
    public static void AddListener(Action listener) => callbacks.Add(listener);

    public static void RemoveListener(Action listener) => callbacks.Remove(listener);

    public static void RemoveListeners() => callbacks.Clear();

    /// <summary>The server's texts: from the device when it holds that language and version, otherwise by a request.</summary>
    public static void LoadLocale(string langue, bool force = false)
    {
        if (GetTxtUrl(langue) is not { } url || Download is null)
        {
            LoadOffline(langue);
            return;
        }

        url = (url.Contains("http", StringComparison.Ordinal) ? url : ParamServeur.URL_BASE + url).Replace(".txt", ".json");
        var stored = DeviceStore.Settings.GetString(languageKey) == langue
            && DeviceStore.Settings.GetString(versionKey) == ParamServeur.VERSION_TXT;
        if ((url == _url && !force) || (stored && TryReplaceTexts(DeviceStore.Settings.GetString(textsKey))))
        {
            _callLocaleChanged();
            return;
        }

        _url_loading = url;
        Download(url, document => OnTxtLoadComplete(url, langue, document));
    }

    /// <summary>The texts that come with the game.</summary>
    public static void LoadOffline(string language) => ParseLocaleJSON(GetOfflineTextLang(language));

    public static void LoadLocaleSTR(string? datas) => ParseLocaleJSON(datas);

    /// <summary>A document that is refused gives way to the texts that come with the game.</summary>
    public static void ParseLocaleJSON(string? json)
    {
        if (FromJSON(json))
        {
            _callLocaleChanged();
            return;
        }

        var error = new MyException($"[LocaleParser] {texts?.Count} - {json?.Length ?? 0} - {_url_loading}");
        if (_url_loading is not null) Refused?.Invoke(_url_loading);
        if (++NbTry >= attempts) throw error;
        LoadOffline(ModelJoueur.Langue);
    }

    /// <summary>True when the game has good texts afterwards: those of the document or, if it is not a JSON object, those before.</summary>
    public static bool FromJSON(string? json) => TryReplaceTexts(json) || (texts is not null && Json.TryParse(json) is not JsonMap);

    public static string ToJSON() => Json.Write(texts);

    public static string? GetOfflineTextLang(string langue)
    {
        var path = Path.Combine(GameData.Assets, "texts", langue == "fr" ? "fr.json" : "en.json");
        if (File.Exists(path)) return File.ReadAllText(path);

        Log.Warn($"[LocaleParser] {path} is missing");
        return null;
    }

    public static void Forget()
    {
        texts = null;
        _url = null;
        _url_loading = null;
        NbTry = 0;
        RemoveListeners();
    }

    // Only a good document is kept: a bad one would come back at every start.
    private static void OnTxtLoadComplete(string url, string langue, string? document)
    {
        NbTry = 0;
        if (!TryReplaceTexts(document))
        {
            ParseLocaleJSON(document);
            return;
        }

        _url = url;
        DeviceStore.Settings.Set(urlKey, url);
        DeviceStore.Settings.Set(versionKey, ParamServeur.VERSION_TXT ?? "");
        DeviceStore.Settings.Set(languageKey, langue);
        DeviceStore.Settings.Set(textsKey, document!);
        DeviceStore.Settings.Save();
        _callLocaleChanged();
    }

    /// <summary>Only a good document takes the place of the one before.</summary>
    private static bool TryReplaceTexts(string? json)
    {
        if (Json.TryParse(json) is not JsonMap { Count: > minTextCount } document) return false;

        try
        {
            texts = document.ToDictionary(text => TypeFromServer.GetInt(text.Key), text => (string?)text.Value ?? "");
        }
        // A key that is not a number or comes twice, or a value that is not a text.
        catch (Exception error) when (error is FormatException or OverflowException or ArgumentException or InvalidCastException)
        {
            return false;
        }

        _url = null;
        return true;
    }

    private static void _callLocaleChanged()
    {
        NbTry = 0;

        // Numbers are written in the game's language, not the machine's. It is set as the default: a culture set for this thread alone
        // would end with the reply that is being read.
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.GetCultureInfo(ModelJoueur.Langue);
        foreach (var listener in callbacks.ToList()) listener();
    }
}
