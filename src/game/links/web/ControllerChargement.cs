using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

/// <summary>Which language the game speaks, when its texts are ready, and the large pictures that go with a scene.</summary>
public static class ControllerChargement
{
    private const string languageKey = "langue";
    private const string defaultLanguage = "en";
    private const string defaultPromo = "visuel_6_clique.png";

    private static readonly HashSet<string> promos =
    [
        .. Enumerable.Range(3, 12).Select(level => FormattableString.Invariant($"niveau{level}.png")),
        defaultPromo, "visuel_noel.png", "visuel_halloween.png", "visuel_ete.png", "visuel_printemps.png", "nouvel_an_01.png",
    ];

    private static readonly HashSet<string> _ImagesLoaded = [];
    private static string? url_locale_loaded;

    /// <summary>Raised each time that <see cref="MinReady"/> is set.</summary>
    public static CustomEvent MinReadyEvent { get; } = new();

    /// <summary>A change of language is done.</summary>
    public static CustomEvent langueOK { get; } = new();

    public static bool isLocaleloaded { get; private set; }

    /// <summary>The texts can be used.</summary>
    public static bool MinReady
    {
        get;
        set
        {
            field = value;
            if (value) MinReadyEvent.Invoke();
        }
    }

    /// <summary>The language that the player chose once, else the device's; English for one that the game does not have.</summary>
    public static string StartLanguage =>
        GetAvailable(DeviceStore.Settings.GetString(languageKey) is { Length: >= 2 } chosen ? chosen[..2] : LanguageHelper.SystemLanguageISO2());

    public static void OnMinReady(Action callback)
    {
        MinReadyEvent.RemoveListener(callback);
        if (MinReady) callback();
        else MinReadyEvent.AddListener(callback);
    }

    public static void PreloadOfflineTexts(string datas, Action? after = null)
    {
        LocaleParser.RemoveListeners();
        LocaleParser.AddListener(() =>
        {
            after?.Invoke();
            WebScreens.Current?.UpdateView();
        });
        LocaleParser.ParseLocaleJSON(datas);
    }

    /// <summary>False, and nothing changes, for a document that is refused.</summary>
    public static bool TextesFromJSON(string json, string url, string langue)
    {
        if (!LocaleParser.FromJSON(json)) return false;

        isLocaleloaded = true;
        MinReady = true;
        ModelJoueur.Langue = langue;
        url_locale_loaded = url;
        return true;
    }

    /// <param name="force">Also when that language is loaded.</param>
    /// <param name="maj">The player chose it: the device and the server keep it, and the game starts again.</param>
    /// <returns>Whether a load was begun.</returns>
    public static bool ChangeLangue(string langue, bool force = false, bool maj = false)
    {
        langue = GetAvailable(langue);
        isLocaleloaded = false;
        MinReady = false;
        ModelJoueur.Langue = langue;

        var url = LocaleParser.GetTxtUrl(langue);
        if (url is not null && url == url_locale_loaded && !force)
        {
            langueOK.Invoke();
            MinReady = true;
            return false;
        }

        url_locale_loaded = url;
        LocaleParser.RemoveListeners();
        LocaleParser.AddListener(LocaleLoaded);

        // Before the texts: whoever closes the game while they are on their way has chosen all the same.
        if (maj) SaveLanguage(langue);
        LocaleParser.LoadLocale(langue, force);
        return true;
    }

    /// <summary>Hands over the name of a promotion's picture; an unknown one gives the usual.</summary>
    public static void LoadImagePromo(string? image, Action<string>? OnLoaded)
    {
        if (image is null || !promos.Contains(image)) image = defaultPromo;
        if (OnLoaded is null) return;

        Log.Write($"[ControllerChargement] LoadImagePromo image:{image} FROM RESOURCES");
        OnLoaded(LoadImageLevel($"promos/{Path.GetFileNameWithoutExtension(image)}"));
    }

    /// <summary>A picture that is let go at the next change of scene.</summary>
    public static string LoadImageLevel(string image)
    {
        AddLoadedImage(image);
        return image;
    }

    public static void AddLoadedImage(string image) => _ImagesLoaded.Add(image);

    public static void ClearAllLoadedImages()
    {
        foreach (var image in _ImagesLoaded) Pictures.Release(image);
        _ImagesLoaded.Clear();
    }

    internal static void Forget()
    {
        MinReadyEvent.RemoveAllListeners();
        langueOK.RemoveAllListeners();
        MinReady = false;
        isLocaleloaded = false;
        url_locale_loaded = null;
        _ImagesLoaded.Clear();
    }

    internal static void Download(string url, Action<string?> done) => ControllerExternalData.SendAction(new PHP_GetTextes
    {
        url_fichier = url,
        callback_data = reply => done(reply.GetString("textes")),
    });

    private static string GetAvailable(string langue) => ModelLangue.IsLangueDispo(langue) ? langue.ToLowerInvariant() : defaultLanguage;

    private static void SaveLanguage(string language)
    {
        DeviceStore.Settings.Set(languageKey, language);
        DeviceStore.Settings.Save();
        ControllerExternalData.SendAction(new PHP_Menu_ChangeLangue
        {
            langue = language,
            callback_empty = () =>
            {
                if (MinReady) Restart();
                else LocaleParser.AddListener(Restart);
            },
        });

        static void Restart() => GameShell.Current?.ResetGame();
    }

    private static void LocaleLoaded()
    {
        isLocaleloaded = true;
        MinReady = true;
        langueOK.Invoke();
        WebScreens.Current?.UpdateTexts();
        WebScreens.Current?.UpdateView();
    }
}
