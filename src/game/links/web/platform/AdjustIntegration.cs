namespace Pellomar.Game.Web;

/// <summary>The events that are counted, by name. Their tokens are those of assets/data/analytics.json.</summary>
public static class AdjustIntegration
{
    private static readonly JsonMap settings = GameData.Read<JsonMap>("analytics");

    /// <summary>The link that led to the installation.</summary>
    public static event Action<string>? DeferredLinkReceived;

    public static bool IsInit { get; internal set; }

    public static IReadOnlyDictionary<string, string> EVENTS { get; } =
        settings.GetDictionary("events")!.ToDictionary(entry => entry.Key, entry => (string)entry.Value!);

    private static IAttribution Service
    {
        get
        {
            Init();
            return Platform.Attribution;
        }
    }

    public static void Init()
    {
        if (IsInit) return;

        IsInit = true;
        Platform.Attribution.Start(settings.GetString("app_token")!, DeferredDeeplinkCallback);
    }

    public static void SendLogin() => SendEvent("KV_login");

    public static void SendPurchase(string currency, float revenue) => Service.Track(EVENTS["KV_paiement"], (currency, revenue));

    /// <summary>Counts an event. A name without a token is sent as it is.</summary>
    public static void SendEvent(string nom) => Service.Track(EVENTS.GetValueOrDefault(nom, nom));

    public static void MajPushID(string id) => Service.SetPushToken(id);

    public static void DeferredDeeplinkCallback(string link)
    {
        Log.Write($"[AdjustIntegration] DeferredDeeplinkCallback {link}");
        DeferredLinkReceived?.Invoke(link);
    }
}
