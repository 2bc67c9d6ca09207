using System.Collections.Concurrent;
using System.Net;

namespace Pellomar.Server;

/// <summary>Both ends of a connection without a network: an event has been answered when <see cref="Emit"/> returns.</summary>
public sealed class MemoryLink : IMasterLink, IConnection
{
    private readonly ConcurrentQueue<LinkSignal> inbox = [];
    private readonly Master master;

    /// <param name="address">Where the player comes from, if not from this machine.</param>
    public MemoryLink(Master master, IPAddress? address = null)
    {
        this.master = master;
        Address = address ?? IPAddress.Loopback;
        inbox.Enqueue(new(LinkSignalKind.Connected));
        master.Connect(this);
    }

    public string Host => "127.0.0.1";

    public IPAddress Address { get; }

    public bool IsOpen { get; private set; } = true;

    public void Emit(string name, string text)
    {
        if (IsOpen) master.Receive(this, name, text);
    }

    public bool TryReceive(out LinkSignal signal) => inbox.TryDequeue(out signal);

    /// <summary>Also how a test cuts the link: both ends learn of it.</summary>
    public void Dispose()
    {
        ((IConnection)this).Close();
        master.Disconnect(this);
    }

    void IConnection.Send(string packet)
    {
        if (IsOpen) inbox.Enqueue(new(LinkSignalKind.Event, packet.After(SocketIOPackets.Event)!));
    }

    void IConnection.Close()
    {
        if (IsOpen) inbox.Enqueue(new(LinkSignalKind.Disconnected, "closed"));
        IsOpen = false;
    }
}
