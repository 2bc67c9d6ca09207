/*
 * Passes the game's events, purchases and push id to the platform's attribution service, and
 * raises LienDiffere when that service reports a deferred link. Service calls Init on each use, so
 * the first event starts the service if nothing has before.
 */
namespace Pellomar.Game.Web;

/// <summary>The events that are counted, by name. Their tokens are those of assets/data/analytics.json.</summary>
public static class AdjustIntegration
{
    /// <summary>
    /// Must stay above EVENTS: static initialisers run in textual order, and EVENTS reads it.
    /// </summary>
    private static readonly JsonMap reglages = Donnees.Lire<JsonMap>("analytics");

    /// <summary>The link that led to the installation.</summary>
    public static event Action<string>? LienDiffere;

    public static bool IsInit { get; internal set; }

    public static IReadOnlyDictionary<string, string> EVENTS { get; } =
        reglages.GetDictionary("events")!.ToDictionary(evenement => evenement.Key, evenement => (string)evenement.Value!);

    private static IAttribution Service
    {
        get
        {
            Init();
            return Plateforme.Attribution;
        }
    }

    public static void Init()
    {
        if (IsInit) return;

        // Set before Start, so that a callback that sends an event from within it does not start
        // the service again.
        IsInit = true;
        Plateforme.Attribution.Start(reglages.GetString("app_token")!, DeferredDeeplinkCallback);
    }

    public static void SendLogin() => SendEvent("KV_login");

    /// <summary>
    /// Unlike SendEvent, this needs its token in the data: the indexer throws for a missing name.
    /// </summary>
    public static void SendPurchase(string currency, float revenue) => Service.Track(EVENTS["KV_paiement"], (currency, revenue));

    /// <summary>A name without a token is its own.</summary>
    public static void SendEvent(string nom) => Service.Track(EVENTS.GetValueOrDefault(nom, nom));

    public static void MajPushID(string id) => Service.SetPushToken(id);

    public static void DeferredDeeplinkCallback(string lien)
    {
        Log.Write($"[AdjustIntegration] DeferredDeeplinkCallback {lien}");
        LienDiffere?.Invoke(lien);
    }
}
