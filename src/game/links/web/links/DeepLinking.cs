/*
 * Brings links to the one registered handler, and holds back the newest that is not yet settled.
 * Post only queues a link; OnUpdate and StartListening empty the queue into OnDeepLink, and
 * DoOnDeepLink decides whether the handler gets it or it waits. A handler that answers false must
 * see to it that ValideWaiting is called later with the same link. The state is static, while the
 * deferred link and its used flag live in the device settings and outlast a run.
 */
using System.Collections.Concurrent;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

/// <summary>
/// Links that open the game. One waits while nobody listens, or until it has been dealt with; a newer one takes its place.
/// </summary>
public sealed class DeepLinking : Component
{
    private const string deferredKey = "LastDeferrerdDeeplink", deferredUsedKey = "LastDeferrerdDeeplink_Used";

    /// <summary>
    /// Post may be called from any thread, so links are only stored here; the handler runs when
    /// DeliverLinks empties the queue.
    /// </summary>
    private static readonly ConcurrentQueue<string> receivedLinks = new();

    private static Func<string, bool>? OnDeepLinkAction;
    private static bool IsPaused;

    public static bool IsStarted => OnDeepLinkAction is not null;

    public static string? DeepLinkWaiting { get; private set; }

    public static bool UsedDeferrerdDeeplink
    {
        get => DeviceStore.Settings.GetInt(deferredUsedKey) == 1;
        set
        {
            DeviceStore.Settings.Set(deferredUsedKey, value ? 1 : 0);
            DeviceStore.Settings.Save();
        }
    }

    /// <summary>The link that led to the installation.</summary>
    public static string? GetDeferrerdDeeplink() => DeviceStore.Settings.GetString(deferredKey) is { Length: > 0 } link ? link : null;

    /// <summary>Takes a link from the program: from any thread, even before the first scene.</summary>
    public static void Post(string link) => receivedLinks.Enqueue(link);

    /// <param name="handler">True when the link needs nothing more.</param>
    public static void StartListening(Func<string, bool> handler)
    {
        Log.Write($"[DeepLinking] StartListening DeepLinkWaiting:{DeepLinkWaiting}");
        Services.Get<DeepLinking>();
        // On a first start there is no handler yet, so queued links only fall into
        // DeepLinkWaiting, each replacing the one before. Resume then delivers the survivor: of A
        // and B posted in that order, the handler gets B.
        DeliverLinks();
        OnDeepLinkAction = handler;
        Resume();
    }

    public static void StopListening()
    {
        Log.Write("[DeepLinking] StopListening");
        Stop();
    }

    public static void Stop() => OnDeepLinkAction = null;

    public static void Pause() => IsPaused = true;

    public static void Resume()
    {
        IsPaused = false;
        if (DeepLinkWaiting is { } link) DoOnDeepLink(link);
    }

    public static void OnDeferredDeepLink(string link)
    {
        Log.Write($"[DeepLinking] OnDeferredDeepLink {link}");
        // Stored before delivery, because DoOnDeepLink recognises a deferred link by comparing it
        // with the stored one.
        DeviceStore.Settings.Set(deferredKey, link);
        DoOnDeepLink(link);
    }

    /// <summary>
    /// The comparison protects a newer link: settling A late does not remove B, which has taken its
    /// place.
    /// </summary>
    public static void ValideWaiting(string? link)
    {
        if (link == DeepLinkWaiting) DeepLinkWaiting = null;
    }

    public static void OnDeepLink(string link)
    {
        Log.Write($"[DeepLinking] OnDeepLink {link}");
        DoOnDeepLink(link);
    }

    /// <summary>
    /// Resets the static state only; the deferred link and its used flag stay in the settings.
    /// </summary>
    internal static void Forget()
    {
        Stop();
        receivedLinks.Clear();
        IsPaused = false;
        DeepLinkWaiting = null;
    }

    protected override void OnUpdate() => DeliverLinks();

    /// <summary>
    /// Without a handler, or while paused, the link waits. A deferred link already used is dropped
    /// without asking the handler. Otherwise the handler decides: true releases the link, false
    /// keeps it waiting, so that Resume delivers it again.
    /// </summary>
    private static void DoOnDeepLink(string link)
    {
        Log.Write($"[DeepLinking] DoOnDeepLink {link}");
        if (link.Length == 0) return;

        if (OnDeepLinkAction is null || IsPaused) DeepLinkWaiting = link;
        else if ((link == GetDeferrerdDeeplink() && UsedDeferrerdDeeplink) || OnDeepLinkAction(link)) ValideWaiting(link);
        else DeepLinkWaiting = link;
    }

    private static void DeliverLinks()
    {
        while (receivedLinks.TryDequeue(out var link)) OnDeepLink(link);
    }
}
