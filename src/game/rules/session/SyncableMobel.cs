namespace Pellomar.Game.Session;

/// <summary>A component whose state can be written down for another device, and read there.</summary>
public interface ISyncable
{
    void SerializeView(EndianBinaryWriter to);
    void DeserializeView(EndianBinaryReader from, double time);
}

/// <summary>A component that all devices of a match know by a number.</summary>
public abstract class SyncableMobel : Component
{
    public SyncableView syncableView =>
        field ??= Owner.Get<SyncableView>() ?? Owner.Attach(new SyncableView { ObservedComponent = this as ISyncable });
}

/// <summary>The number under which all devices of a match know an object.</summary>
public sealed class SyncableView : Component
{
    public ISyncable? ObservedComponent { get; init; }

    public int ID { get; private set; }

    public void SetID(int id)
    {
        Release();
        ID = id;
        SyncableObjects.AddSyncableView(id, this);
    }

    /// <summary>The state of the observed component as bytes; null when there is none.</summary>
    public byte[]? SerializeView() => ObservedComponent is { } seen ? EndianBinaryWriter.Collect(seen.SerializeView) : null;

    public void DeserializeView(byte[] bytes, double time)
    {
        using var from = new EndianBinaryReader(new MemoryStream(bytes));
        ObservedComponent?.DeserializeView(from, time);
    }

    protected override void OnDestroy() => Release();

    /// <summary>A number that another object has got since is no longer ours to free.</summary>
    private void Release()
    {
        if (SyncableObjects.GetSyncableView(ID) == this) SyncableObjects.RemoveSyncableView(ID);
    }
}
