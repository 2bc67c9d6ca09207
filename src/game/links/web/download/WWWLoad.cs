/*
 * Fetches one file from the disk cache or the web, and reports on it frame by frame.
 * WWWLoader.Load wraps the request in a WWWLoad, whose routine Load runs on the Loaders component:
 * it looks in the cache, starts Read, and polls that task once a frame. Bytes may arrive on
 * another thread, but the callbacks are called from the routine. Each load ends in Finish, in
 * onError after the last failure, or in Dispose, which silences it.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Util;
using SkiaSharp;

namespace Pellomar.Game.Web;

/// <summary>A file as it has come.</summary>
/// <param name="Texture">Only where a picture was asked for.</param>
public sealed record Download(byte[] Bytes, SKImage? Texture);

/// <summary>Runs the downloads, through every change of scene.</summary>
public sealed class Loaders : Component
{
    public static Loaders Instance => Services.Get<Loaders>();

    /// <summary>Makes the handler of downloads. They come from anywhere, so certificates are checked as the system checks them.</summary>
    public static Func<HttpMessageHandler> CreateHandler { get; set; } = CreateNetworkHandler;

    internal static void Forget() => CreateHandler = CreateNetworkHandler;

    private static HttpMessageHandler CreateNetworkHandler() => new SocketsHttpHandler();
}

/// <summary>
/// Folds success and failure into one callback. Null also comes for a preload that was already
/// cached, so for preloads null alone does not mean failure.
/// </summary>
public static class WWWLoader
{
    /// <param name="onComplete">Takes null when it has failed.</param>
    public static WWWLoad Load(
        string url, Action<Download?>? onComplete, Action<float>? onProgress = null, bool save_to_disk = false,
        bool force_reload = false, bool for_preload = false, bool for_texture = false, bool for_music = false) => new(
        new(url)
        {
            onComplete = onComplete,
            onError = _ => onComplete?.Invoke(null),
            onProgress = onProgress,
            save_to_disk = save_to_disk,
            force_reload = force_reload,
            for_preload = for_preload,
        }, for_texture, for_music);
}

/// <summary>One file on its way, from the cache or from the web. It begins at once, and answers in a later frame.</summary>
public sealed class WWWLoad : IDisposable
{
    public const int MAX_RETRY = 4;

    private const string TypeAudio = "audio/mpeg";
    private const int maxSize = 16 << 20;

    /// <summary>
    /// An address without a version gives no sign that its file has changed, so the copy is
    /// replaced after 300 hours, which is 12.5 days. Versioned files do not expire, as a new
    /// version has another path.
    /// </summary>
    private static readonly TimeSpan unversionedLifetime = TimeSpan.FromHours(300);

    private readonly WWWLoadElement fileToLoad;
    private readonly bool textureLoading;
    private readonly bool musicLoading;
    private readonly CancellationTokenSource abandon = new();
    private readonly Routine routine;
    /// <summary>
    /// Written by the reading task and read by the routine, possibly on different threads, hence
    /// volatile. Progress callbacks stay out of the reading task for the same reason.
    /// </summary>
    private volatile float received;

    public WWWLoad(WWWLoadElement element, bool textureLoading, bool musicLoading)
    {
        fileToLoad = element;
        this.textureLoading = textureLoading;
        this.musicLoading = musicLoading;
        routine = Loaders.Instance.Run(Load());
    }

    public bool IsLoading { get; private set; } = true;
    public bool IsDone { get; private set; }
    public float Progress { get; private set; }

    /// <summary>
    /// Stops the routine and cancels the web request only while loading. Finish and the failure
    /// path clear IsLoading beforehand, so the routine does not stop itself from within.
    /// </summary>
    public void Dispose()
    {
        if (IsLoading)
        {
            routine.Stop();
            abandon.Cancel();
        }

        IsLoading = false;
        abandon.Dispose();
        fileToLoad.Dispose();
    }

    /// <summary>
    /// Each turn of the loop is one attempt. A cached file that cannot be read or decoded costs no
    /// retry: force_reload makes the next FindCached delete it and go to the web. Failures of the
    /// web are counted, and with MAX_RETRY at 4 the fourth one is reported.
    /// </summary>
    private IEnumerator<Wait> Load()
    {
        // Nothing is read or answered before this wait, so the caller can hold the new object
        // before a callback runs.
        yield return Wait.Frame;
        while (true)
        {
            var cached = FindCached();
            if (cached is not null && fileToLoad.for_preload)
            {
                Finish(null);
                yield break;
            }

            received = 0;
            var reading = Read(cached);
            while (!reading.IsCompleted)
            {
                Advance(received);
                yield return Wait.Frame;
            }

            if (reading.IsCompletedSuccessfully)
            {
                Finish(reading.Result);
                yield break;
            }

            if (cached is not null)
            {
                fileToLoad.force_reload = true;
            }
            else if (++fileToLoad.nb_retry >= MAX_RETRY)
            {
                IsLoading = false;
                // A cancelled task carries no exception, so running out of time is reported as
                // "timeout". The callback must run before Dispose, which clears it.
                fileToLoad.onError?.Invoke(reading.Exception?.GetBaseException().Message ?? "timeout");
                Dispose();
                yield break;
            }
        }
    }

    /// <summary>The file, if it can be used; what cannot is deleted, with its other versions.</summary>
    private string? FindCached()
    {
        if (fileToLoad.Place is not { } place) return null;

        // For a missing file the write time is a date in 1601, so it counts as expired; that
        // changes nothing, as existence is tested as well.
        var isExpired = place.version == CachePlace.NoVersion
            && ModelPrincipal.Clock.GetUtcNow().UtcDateTime - File.GetLastWriteTimeUtc(place.filePath) >= unversionedLifetime;
        if (File.Exists(place.filePath) && !isExpired && !fileToLoad.force_reload) return place.filePath;

        // Reached also when a new version is asked for and its file is missing, so the older
        // versions in the folder go before the new one is written.
        WWWLoadElement.RemoveFromCache(fileToLoad.url, all_versions: true);
        return null;
    }

    /// <summary>
    /// A cached file is read without an await, so its task is complete when Load first looks at it.
    /// Exceptions still end up in the task, which is where Load checks for them.
    /// </summary>
    private async Task<Download> Read(string? cached)
    {
        // Read before the await, after which the code may go on in another thread. The file is
        // stamped with this time because FindCached measures its age by the same clock.
        var now = ModelPrincipal.Clock.GetUtcNow().UtcDateTime;
        var bytes = cached is null ? await ReadFromWeb().ConfigureAwait(false) : File.ReadAllBytes(cached);
        // Decoding comes before saving, so bytes that are no picture fail the attempt and never
        // reach the cache.
        var image = textureLoading ? SKImage.FromEncodedData(bytes) ?? throw new InvalidDataException("It is no picture.") : null;
        if (cached is null && fileToLoad is { save_to_disk: true, Place: { } place })
        {
            Directory.CreateDirectory(place.fileFolder);
            File.WriteAllBytes(place.filePath, bytes);
            File.SetLastWriteTimeUtc(place.filePath, now);
        }

        return new(bytes, image);
    }

    private async Task<byte[]> ReadFromWeb()
    {
        using var client = new HttpClient(Loaders.CreateHandler());
        // The client's own time-out ends with the headers: a body that stalls would hold its queue for ever.
        using var timeout = CancellationTokenSource.CreateLinkedTokenSource(abandon.Token);
        timeout.CancelAfter(client.Timeout);
        var cancellation = timeout.Token;
        if (musicLoading) client.DefaultRequestHeaders.Accept.ParseAdd(TypeAudio);
        // Returning at the headers lets the body be measured and limited while it streams.
        using var reply = await client.GetAsync(fileToLoad.url, HttpCompletionOption.ResponseHeadersRead, cancellation).ConfigureAwait(false);
        var stream = await reply.EnsureSuccessStatusCode().Content.ReadAsStreamAsync(cancellation).ConfigureAwait(false);

        using var bytes = new MemoryStream();
        var buffer = new byte[16 << 10];
        while (await stream.ReadAsync(buffer, cancellation).ConfigureAwait(false) is > 0 and var read)
        {
            bytes.Write(buffer, 0, read);
            // The limit of 16 MiB is tested on the bytes received, whatever length the reply
            // announces, so memory holds at most one block of 16 KiB more.
            if (bytes.Length > maxSize) throw new InvalidDataException("It is too large.");
            // Without an announced length the progress stays at 0 until Finish reports 1.
            if (reply.Content.Headers.ContentLength is > 0 and var size) received = (float)bytes.Length / size;
        }

        return bytes.ToArray();
    }

    private void Advance(float progress)
    {
        Progress = progress;
        fileToLoad.onProgress?.Invoke(progress);
    }

    /// <summary>
    /// The state is set before the callbacks, so they see a finished load. Dispose comes last
    /// because it drops those callbacks.
    /// </summary>
    private void Finish(Download? file)
    {
        IsLoading = false;
        IsDone = true;
        Advance(1);
        fileToLoad.onComplete?.Invoke(file);
        Dispose();
    }
}
