namespace Pellomar.Game.Match.Session;

/// <summary>Its state fits into a snapshot of the match.</summary>
public interface ISyncable
{
    void SerializeView(EndianBinaryWriter vers);
    void DeserializeView(EndianBinaryReader de, double time);
}

/// <summary>A component that all devices of a match know by a number.</summary>
public abstract class SyncableMobel : Component
{
    public SyncableView syncableView =>
        field ??= Owner.Get<SyncableView>() ?? Owner.With(new SyncableView { ObservedComponent = this as ISyncable });
}

/// <summary>The number under which all devices of a match know an object.</summary>
public sealed class SyncableView : Component
{
    public ISyncable? ObservedComponent { get; init; }

    public int ID { get; private set; }

    public void SetID(int id)
    {
        Liberer();
        ID = id;
        SyncableObjects.AddSyncableView(id, this);
    }

    /// <summary>What is seen, as it travels; nothing for an object without a state of that kind.</summary>
    public byte[]? SerializeView() => ObservedComponent is { } vu ? EndianBinaryWriter.Collect(vu.SerializeView) : null;

    public void DeserializeView(byte[] octets, double time)
    {
        using var de = new EndianBinaryReader(new MemoryStream(octets));
        ObservedComponent?.DeserializeView(de, time);
    }

    protected override void OnDestroy() => Liberer();

    /// <summary>A number that another object has got since is no longer ours to free.</summary>
    private void Liberer()
    {
        if (SyncableObjects.GetSyncableView(ID) == this) SyncableObjects.RemoveSyncableView(ID);
    }
}
