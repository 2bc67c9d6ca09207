/*
 * Brings links from any thread to one handler. Poster only queues them; OnUpdate and
 * StartListening empty the queue through OnDeepLink into DoOnDeepLink, which calls the handler or
 * keeps the link in DeepLinkWaiting. Resume delivers the waiting link, and after a handler has
 * answered false, ValideWaiting is called once the link is settled. Apart from the queue, the
 * state is static and unlocked, so the other methods belong on the update thread.
 */
using System.Collections.Concurrent;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

/// <summary>
/// Links that open the game. One waits while nobody listens, or until it has been dealt with; a newer one takes its place.
/// </summary>
public sealed class DeepLinking : Component
{
    private const string cleDiffere = "LastDeferrerdDeeplink", cleDiffereUtilise = "LastDeferrerdDeeplink_Used";

    private static readonly ConcurrentQueue<string> arrives = new();

    private static Func<string, bool>? OnDeepLinkAction;
    private static bool IsPaused;

    public static bool IsStarted => OnDeepLinkAction is not null;

    public static string? DeepLinkWaiting { get; private set; }

    public static bool UsedDeferrerdDeeplink
    {
        get => Memoire.Reglages.GetInt(cleDiffereUtilise) == 1;
        set
        {
            Memoire.Reglages.Set(cleDiffereUtilise, value ? 1 : 0);
            Memoire.Reglages.Save();
        }
    }

    /// <summary>The link that led to the installation.</summary>
    public static string? GetDeferrerdDeeplink() => Memoire.Reglages.GetString(cleDiffere) is { Length: > 0 } lien ? lien : null;

    /// <summary>The program's side: from any thread, even before the first scene.</summary>
    public static void Poster(string lien) => arrives.Enqueue(lien);

    /// <param name="handler">True when the link needs nothing more.</param>
    public static void StartListening(Func<string, bool> handler)
    {
        Log.Write($"[DeepLinking] StartListening DeepLinkWaiting:{DeepLinkWaiting}");
        Services.Get<DeepLinking>();
        // Emptied before the new handler is set: on a first start, queued links A and B both pass
        // through DeepLinkWaiting, and Resume delivers B alone.
        Relever();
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
        if (DeepLinkWaiting is { } lien) DoOnDeepLink(lien);
    }

    public static void OnDeferredDeepLink(string lien)
    {
        Log.Write($"[DeepLinking] OnDeferredDeepLink {lien}");
        // Stored first, because DoOnDeepLink compares the link with the stored one.
        Memoire.Reglages.Set(cleDiffere, lien);
        DoOnDeepLink(lien);
    }

    public static void ValideWaiting(string? lien)
    {
        // Compared first, so that settling A leaves a B that has arrived meanwhile.
        if (lien == DeepLinkWaiting) DeepLinkWaiting = null;
    }

    public static void OnDeepLink(string lien)
    {
        Log.Write($"[DeepLinking] OnDeepLink {lien}");
        DoOnDeepLink(lien);
    }

    /// <summary>
    /// Clears what is in memory; the deferred link and its used mark stay in the settings.
    /// </summary>
    internal static void Oublier()
    {
        Stop();
        arrives.Clear();
        IsPaused = false;
        DeepLinkWaiting = null;
    }

    protected override void OnUpdate() => Relever();

    private static void DoOnDeepLink(string lien)
    {
        Log.Write($"[DeepLinking] DoOnDeepLink {lien}");
        if (lien.Length == 0) return;

        // A deferred link already used is dropped without a call. Otherwise true from the handler
        // settles the link, and false keeps it waiting for ValideWaiting or the next Resume.
        if (OnDeepLinkAction is null || IsPaused) DeepLinkWaiting = lien;
        else if ((lien == GetDeferrerdDeeplink() && UsedDeferrerdDeeplink) || OnDeepLinkAction(lien)) ValideWaiting(lien);
        else DeepLinkWaiting = lien;
    }

    private static void Relever()
    {
        while (arrives.TryDequeue(out var lien)) OnDeepLink(lien);
    }
}
