using System.Net;
using System.Threading.Channels;
using static Pellomar.Common.SocketIOPackets;

namespace Pellomar.Server;

/// <summary>One Socket.IO connection, whatever carries it: packets in, an outbox of packets, and the heartbeat.</summary>
internal sealed class SocketIOSession : IConnection
{
    /// <summary>In bytes, of what a player sends at once.</summary>
    public const int LongestPacket = 16 << 10;

    private static readonly TimeSpan pingInterval = TimeSpan.FromSeconds(10), pingTimeout = TimeSpan.FromSeconds(10);

    private readonly Outbox outbox;
    private readonly TaskCompletionSource closed = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private readonly Master master;
    private readonly Limits limits;
    private readonly ITimer heartbeat;
    private volatile bool joined, pongIsDue;
    private int polls;

    public SocketIOSession(Master master, string host, IPAddress address, Limits limits, TimeProvider time)
    {
        this.master = master;
        this.limits = limits;
        outbox = new(limits.Unread);
        Host = host;
        Address = address;
        heartbeat = time.CreateTimer(_ => Beat(), null, pingInterval, Timeout.InfiniteTimeSpan);
    }

    /// <summary>By long polling it is all that names the player in a request: it cannot be guessed.</summary>
    public string Id { get; } = Accounts.NewSecret();

    public string Host { get; }

    public IPAddress Address { get; }

    public ChannelReader<string> Outbox => outbox;

    public Task Closed => closed.Task;

    public string Handshake => Open + Json.Write(new JsonMap
    {
        ["sid"] = Id,
        ["upgrades"] = new JsonList(),
        ["pingInterval"] = (int)pingInterval.TotalMilliseconds,
        ["pingTimeout"] = (int)pingTimeout.TotalMilliseconds,
        ["maxPayload"] = LongestPacket,
    });

    public void Send(string packet) => Post(packet);

    /// <summary>What is in the outbox still leaves.</summary>
    public void Close()
    {
        if (joined) outbox.TryWrite(Disconnect);
        outbox.Complete();
        heartbeat.Dispose();
        closed.TrySetResult();
    }

    /// <summary>False when another request waits for the outbox already.</summary>
    public bool BeginPoll() => Interlocked.Exchange(ref polls, 1) == 0;

    public void EndPoll() => Volatile.Write(ref polls, 0);

    public void Take(string packet)
    {
        if (Closed.IsCompleted) return;

        // The master counts the events itself, for each player, whichever link they come by.
        if (joined && packet.After(Event) is { } payload) Deliver(payload);
        else if (!limits.AllowEvent(this)) Close();
        else if (packet == Pong) Alive();
        else if (packet.After(Connect) is { } request) Join(request);
        else if (packet != Noop) Close();
    }

    private void Join(string request)
    {
        if (request.StartsWith('/') && request.Split(',')[0] is not "/" and var space)
            Post($"{ConnectError}{space},{Json.Write(new JsonMap { ["message"] = "Invalid namespace" })}");
        else if (!joined)
        {
            joined = true;
            Post(Connect + Json.Write(new JsonMap { ["sid"] = Accounts.NewSecret() }));
            master.Connect(this);
        }
    }

    /// <summary>Digits in front ask for an acknowledgement, which no event of the game has.</summary>
    private void Deliver(string payload)
    {
        if (Json.TryParse(payload.TrimStart("0123456789".ToCharArray())) is JsonList and [string name, ..] arguments)
            master.Receive(this, name, arguments is [_, string text, ..] ? text : "");
        else Close();
    }

    private void Post(string packet)
    {
        if (!outbox.TryWrite(packet)) Close();
    }

    private void Beat()
    {
        if (pongIsDue || !joined)
        {
            Close();
            return;
        }

        pongIsDue = true;
        heartbeat.Change(pingTimeout, Timeout.InfiniteTimeSpan);
        Post(Ping);
    }

    private void Alive()
    {
        if (!pongIsDue) return;

        pongIsDue = false;
        heartbeat.Change(pingInterval, Timeout.InfiniteTimeSpan);
    }
}
