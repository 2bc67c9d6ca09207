/*
 * Fetches a file from the disk cache or the web and hands it to callbacks. WWWLoader.Load packs
 * the callbacks into a WWWLoadElement, and WWWLoad runs a routine on Loaders that looks at the
 * reading task once a frame, so the callbacks run in the routine and not on the download's thread.
 * A cached copy that cannot be read is replaced by a download, and a failed download is tried
 * again until MAX_RETRY. Success and final failure both end in Dispose, which drops the callbacks.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Util;
using SkiaSharp;

namespace Pellomar.Game.Web;

/// <summary>A file as it has come.</summary>
/// <param name="Texture">Only where a picture was asked for.</param>
public sealed record Telechargement(byte[] Octets, SKImage? Texture);

/// <summary>Runs the downloads, through every change of scene.</summary>
public sealed class Loaders : Component
{
    public static Loaders Instance => Services.Get<Loaders>();

    /// <summary>Downloads come from anywhere: they are checked as the system checks them.</summary>
    public static Func<HttpMessageHandler> CreerHandler { get; set; } = ParLeReseau;

    internal static void Oublier() => CreerHandler = ParLeReseau;

    private static HttpMessageHandler ParLeReseau() => new SocketsHttpHandler();
}

public static class WWWLoader
{
    /// <param name="onComplete">Takes null when it has failed.</param>
    public static WWWLoad Load(
        string url, Action<Telechargement?>? onComplete, Action<float>? onProgress = null, bool save_to_disk = false,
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
    /// <summary>
    /// Counts attempts, the first included: the fourth failure on the web is final. A failed read
    /// from the cache does not count.
    /// </summary>
    public const int MAX_RETRY = 4;

    private const string TypeAudio = "audio/mpeg";
    /// <summary>
    /// 16 MiB, or 16,777,216 bytes.
    /// </summary>
    private const int tailleMax = 16 << 20;

    /// <summary>
    /// Twelve and a half days, for files whose address carries no version. Those with a version do
    /// not age.
    /// </summary>
    private static readonly TimeSpan dureeSansVersion = TimeSpan.FromHours(300);

    private readonly WWWLoadElement fileToLoad;
    private readonly bool textureLoading;
    private readonly bool musicLoading;
    private readonly CancellationTokenSource abandon = new();
    private readonly Routine routine;
    /// <summary>
    /// Written by the download, possibly on another thread, and read by the routine in each frame.
    /// </summary>
    private volatile float recu;

    public WWWLoad(WWWLoadElement element, bool textureLoading, bool musicLoading)
    {
        fileToLoad = element;
        this.textureLoading = textureLoading;
        this.musicLoading = musicLoading;
        routine = Loaders.Instance.Run(Charger());
    }

    public bool IsLoading { get; private set; } = true;
    public bool IsDone { get; private set; }
    public float Progress { get; private set; }

    public void Dispose()
    {
        // Once loading is over there is nothing to stop. The test also makes a second call
        // harmless, since Cancel would throw on a source already disposed of.
        if (IsLoading)
        {
            routine.Stop();
            abandon.Cancel();
        }

        IsLoading = false;
        abandon.Dispose();
        fileToLoad.Dispose();
    }

    private IEnumerator<Wait> Charger()
    {
        // The constructor has thus returned, and the caller holds this object, before any callback
        // can run.
        yield return Wait.Frame;
        while (true)
        {
            var enCache = EnCache();
            if (enCache is not null && fileToLoad.for_preload)
            {
                Finir(null);
                yield break;
            }

            recu = 0;
            // A read from the cache is complete when Lire returns, so the loop below waits only
            // for the web. Exceptions stay in the task and are looked at after the loop.
            var lecture = Lire(enCache);
            while (!lecture.IsCompleted)
            {
                Avancer(recu);
                yield return Wait.Frame;
            }

            if (lecture.IsCompletedSuccessfully)
            {
                Finir(lecture.Result);
                yield break;
            }

            if (enCache is not null)
            {
                // Makes EnCache delete the unusable copy on the next turn, which then goes to the
                // web.
                fileToLoad.force_reload = true;
            }
            else if (++fileToLoad.nb_retry >= MAX_RETRY)
            {
                // Lowered first, so that Dispose does not stop the routine it is called from. A
                // task that was cancelled by the time limit has no exception, hence "timeout".
                IsLoading = false;
                fileToLoad.onError?.Invoke(lecture.Exception?.GetBaseException().Message ?? "timeout");
                Dispose();
                yield break;
            }
        }
    }

    /// <summary>The file, if it can be used; what cannot is deleted, with its other versions.</summary>
    private string? EnCache()
    {
        if (fileToLoad.Place is not { } place) return null;

        // At 299 hours the file still serves, at 300 it is stale. A missing file has a very old
        // date and looks stale too, but it is downloaded either way.
        var perime = place.version == PlaceEnCache.SansVersion
            && ModelPrincipal.Horloge.GetUtcNow().UtcDateTime - File.GetLastWriteTimeUtc(place.filePath) >= dureeSansVersion;
        if (File.Exists(place.filePath) && !perime && !fileToLoad.force_reload) return place.filePath;

        // Deletes the whole folder of the file, so asking for a new version clears the old ones
        // before it is saved.
        WWWLoadElement.RemoveFromCache(fileToLoad.url, all_versions: true);
        return null;
    }

    private async Task<Telechargement> Lire(string? enCache)
    {
        var maintenant = ModelPrincipal.Horloge.GetUtcNow().UtcDateTime;
        var octets = enCache is null ? await DuWeb().ConfigureAwait(false) : File.ReadAllBytes(enCache);
        // Decoded before anything is saved, so bytes that are no picture do not reach the cache;
        // the exception counts as a failed attempt.
        var image = textureLoading ? SKImage.FromEncodedData(octets) ?? throw new InvalidDataException("It is no picture.") : null;
        if (enCache is null && fileToLoad is { save_to_disk: true, Place: { } place })
        {
            Directory.CreateDirectory(place.fileFolder);
            File.WriteAllBytes(place.filePath, octets);
            // Stamped with the game's clock, against which EnCache measures the age; the system's
            // own time might differ from it.
            File.SetLastWriteTimeUtc(place.filePath, maintenant);
        }

        return new(octets, image);
    }

    private async Task<byte[]> DuWeb()
    {
        using var client = new HttpClient(Loaders.CreerHandler());
        // The client's own time-out ends with the headers: a body that stalls would hold its queue for ever.
        using var delai = CancellationTokenSource.CreateLinkedTokenSource(abandon.Token);
        delai.CancelAfter(client.Timeout);
        var annulation = delai.Token;
        if (musicLoading) client.DefaultRequestHeaders.Accept.ParseAdd(TypeAudio);
        using var reponse = await client.GetAsync(fileToLoad.url, HttpCompletionOption.ResponseHeadersRead, annulation).ConfigureAwait(false);
        var flux = await reponse.EnsureSuccessStatusCode().Content.ReadAsStreamAsync(annulation).ConfigureAwait(false);

        using var octets = new MemoryStream();
        var tampon = new byte[16 << 10];
        while (await flux.ReadAsync(tampon, annulation).ConfigureAwait(false) is > 0 and var lus)
        {
            octets.Write(tampon, 0, lus);
            // Checked on what has really come, not on the announced length, which may be absent.
            // At most one buffer of 16 KiB goes past the limit.
            if (octets.Length > tailleMax) throw new InvalidDataException("It is too large.");
            // Without an announced length the progress stays at 0 until Finir sets it to 1.
            if (reponse.Content.Headers.ContentLength is > 0 and var taille) recu = (float)octets.Length / taille;
        }

        return octets.ToArray();
    }

    private void Avancer(float part)
    {
        Progress = part;
        fileToLoad.onProgress?.Invoke(part);
    }

    /// <summary>
    /// The state is set before the callbacks, so they see a finished download. Dispose comes last
    /// because it drops them.
    /// </summary>
    private void Finir(Telechargement? fichier)
    {
        IsLoading = false;
        IsDone = true;
        Avancer(1);
        fileToLoad.onComplete?.Invoke(fichier);
        Dispose();
    }
}
