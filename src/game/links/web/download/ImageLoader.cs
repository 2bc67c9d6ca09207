/*
 * Queues picture downloads and hands each picture to the callback given with its address.
 * ImageLoader adds entries to the queue of BaseLoader, which loads them in turn and calls
 * _handleLoaded after each. ImagesLoader creates such queues as they are needed, up to its limit,
 * and chooses one for each picture. Removal goes by the callback, so a caller must pass an equal
 * delegate to both AddToLoad and Remove.
 */
using Pellomar.Game.Util;
using SkiaSharp;

namespace Pellomar.Game.Web;

public sealed class ImageToLoad : BaseLoaderItem
{
    public Action<SKImage>? onCompleteImage { get; set; }
}

/// <summary>Pictures, one after the other. One that fails comes as a single pixel.</summary>
public sealed class ImageLoader(Action? allLoaded = null, Action<float>? allProgress = null) : BaseLoader<ImageToLoad>(allLoaded, allProgress)
{
    // All that are added in one frame start as one batch.
    private const float startDelay = 0.01f;

    public void AddToLoad(
        string url, Action<SKImage>? onComplete, Action<float>? onProgress = null, bool saveToDisk = false, bool forceReload = false,
        bool autoStart = true, bool forPreload = false)
    {
        queue.Add(new()
        {
            url = url,
            textureLoading = true,
            saveToDisk = saveToDisk,
            forceLoading = forceReload,
            forPreload = forPreload,
            onProgress = onProgress,
            onCompleteImage = onComplete,
        });
        // Start does nothing while a batch runs or when the queue is empty, so several pending
        // timers do no harm. A picture added during a batch is taken up by that batch.
        if (autoStart) SetTimeout.Add(Start, startDelay);
    }

    /// <summary>A download that has begun goes on, unheard.</summary>
    public void Remove(Action<SKImage> onComplete)
    {
        queue.RemoveAll(item => item.onCompleteImage == onComplete);
        // The download under way has already left the queue, so it is only silenced; the batch
        // needs its completion to move on to the next entry.
        if (itemActu?.onCompleteImage != onComplete) return;

        itemActu.onCompleteImage = null;
        itemActu.onProgress = null;
    }

    protected override void _handleLoaded(Download? www) =>
        itemActu?.onCompleteImage?.Invoke(www?.Texture ?? SKImage.Create(new SKImageInfo(1, 1)));
}

/// <summary>Spreads pictures over several queues.</summary>
public sealed class ImagesLoader(int maxLoadings)
{
    private readonly List<ImageLoader> loaders = [];

    public void AddToLoad(
        string url, Action<SKImage>? onComplete, Action<float>? onProgress = null, bool saveToDisk = false, bool forceReload = false,
        bool autoStart = true) => GetBestLoader().AddToLoad(url, onComplete, onProgress, saveToDisk, forceReload, autoStart);

    public void Remove(Action<SKImage> onComplete) => loaders.ForEach(loader => loader.Remove(onComplete));

    /// <summary>
    /// A queue is added only when all are busy, which also holds for an empty list, so the first
    /// call makes the first one. At the limit an idle queue is preferred, then the one with the
    /// fewest waiting: with 2, 0 and 1 waiting, the second. maxLoadings must be at least 1, or
    /// there is no queue to return.
    /// </summary>
    private ImageLoader GetBestLoader()
    {
        if (loaders.Count < maxLoadings && loaders.TrueForAll(loader => loader.IsLoading)) loaders.Insert(0, new());
        return loaders.Find(loader => !loader.IsLoading) ?? loaders.MinBy(loader => loader.InQueue)!;
    }
}
