using Pellomar.Engine;

namespace Pellomar.Game;

/// <summary>The number under which all devices of a match know an object.</summary>
public sealed class SyncableView : Component
{
    public int ID { get; private set; }

    public void SetID(int id)
    {
        SyncableObjects.RemoveSyncableView(ID);
        ID = id;
        SyncableObjects.AddSyncableView(id, this);
    }

    protected override void OnDestroy()
    {
        // A number given to somebody else since is no longer ours to free.
        if (SyncableObjects.GetSyncableView(ID) == this) SyncableObjects.RemoveSyncableView(ID);
    }
}

/// <summary>A component that all devices of a match know by a number.</summary>
public abstract class SyncableMobel : Component
{
    public SyncableView syncableView => field ??= Owner.Get<SyncableView>() ?? Owner.With(new SyncableView());
}

/// <summary>The numbered objects of the match.</summary>
public static class SyncableObjects
{
    private static readonly Dictionary<int, SyncableView> syncableViews = [];

    public static void AddSyncableView(int id, SyncableView view) => syncableViews[id] = view;

    public static void RemoveSyncableView(int id) => syncableViews.Remove(id);

    public static SyncableView? GetSyncableView(int id) => syncableViews.GetValueOrDefault(id);

    /// <summary>Ends every numbered object but the match view, which belongs to its scene.</summary>
    public static void Reset()
    {
        foreach (var view in syncableViews.Values.ToList())
            if (view is { IsDestroyed: false } && view.Owner != PartieView.Instance?.Owner) view.Owner.Destroy();

        syncableViews.Clear();
    }
}
