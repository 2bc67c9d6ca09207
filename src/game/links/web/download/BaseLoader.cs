namespace Pellomar.Game.Web;

/// <summary>A download that waits for its turn.</summary>
public class BaseLoaderItem
{
    public required string url { get; init; }
    public bool musicLoading { get; init; }
    public bool textureLoading { get; init; }
    public bool forceLoading { get; init; }
    public bool forPreload { get; init; }
    public bool saveToDisk { get; init; }
    public Action<float>? onProgress { get; set; }
}

/// <summary>Downloads one after the other. A batch lasts until nothing waits any more.</summary>
public abstract class BaseLoader<T>(Action? allLoaded, Action<float>? allProgress) where T : BaseLoaderItem
{
    private int loaded;

    public bool IsLoading => itemActu is not null;
    public bool IsDone { get; private set; }

    /// <summary>How much of the batch is done, from 0 to 1.</summary>
    public float Progress { get; private set; }

    /// <summary>How much of the download under way is done, from 0 to 1.</summary>
    public float ProgressActu { get; private set; }

    public int InQueue => queue.Count;

    protected List<T> queue { get; } = [];

    protected T? itemActu { get; private set; }

    public void Start()
    {
        if (IsLoading || queue.Count == 0) return;

        loaded = 0;
        Progress = 0;
        IsDone = false;
        _load();
    }

    /// <param name="www">Null when it has failed, or was only preloaded.</param>
    protected abstract void _handleLoaded(Download? www);

    private void _load()
    {
        var item = itemActu = queue[0];
        queue.RemoveAt(0);
        WWWLoader.Load(
            item.url, _onComplete, _onProgress, item.saveToDisk, item.forceLoading, item.forPreload, item.textureLoading, item.musicLoading);
    }

    private void _onProgress(float progress)
    {
        ProgressActu = progress;
        Progress = (loaded + progress) / (loaded + 1 + queue.Count);
        itemActu?.onProgress?.Invoke(ProgressActu);
        allProgress?.Invoke(Progress);
    }

    private void _onComplete(Download? www)
    {
        _handleLoaded(www);
        ProgressActu = 1;
        loaded++;
        if (queue.Count > 0)
        {
            _load();
            return;
        }

        itemActu = null;
        IsDone = true;
        Progress = 1;
        allProgress?.Invoke(1);
        allLoaded?.Invoke();
    }
}
