using System.Diagnostics.CodeAnalysis;
using System.Threading.Channels;

namespace Pellomar.Server;

/// <summary>The packets that wait to be sent on a link. One may be as long as thousands: it is their length that counts.</summary>
/// <param name="maxUnread">
/// Characters. A client that leaves more than this unread has stopped listening. The longest packet does not count: it may be a clan's
/// whole chat, and more follows before anybody could have read it.
/// </param>
internal sealed class Outbox(int maxUnread) : ChannelReader<string>
{
    private readonly Channel<string> packets = Channel.CreateUnbounded<string>();
    private int waiting, longest;

    public override bool CanCount => true;

    public override int Count => packets.Reader.Count;

    /// <summary>False when too much waits already, or nothing more is taken.</summary>
    public bool TryWrite(string packet)
    {
        if (Volatile.Read(ref waiting) - longest > maxUnread || !packets.Writer.TryWrite(packet)) return false;

        longest = Math.Max(longest, packet.Length);
        Interlocked.Add(ref waiting, packet.Length);
        return true;
    }

    /// <summary>What waits can still be read.</summary>
    public void Complete() => packets.Writer.TryComplete();

    public override bool TryRead([MaybeNullWhen(false)] out string packet)
    {
        if (!packets.Reader.TryRead(out packet)) return false;

        Interlocked.Add(ref waiting, -packet.Length);
        return true;
    }

    public override ValueTask<bool> WaitToReadAsync(CancellationToken cancellationToken = default) =>
        packets.Reader.WaitToReadAsync(cancellationToken);
}
