using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;

namespace Pellomar.Common;

/// <summary>As much of Socket.IO 5 over Engine.IO 4 as the game speaks: text events in the root namespace, and the heartbeat.</summary>
public static class SocketIOPackets
{
    public const string Open = "0", Close = "1", Ping = "2", Pong = "3", Noop = "6";
    public const string Connect = "40", Disconnect = "41", Event = "42", ConnectError = "44";

    /// <summary>Between the packets of one request or reply, by long polling.</summary>
    public const char Separator = '\x1e';

    public static string Payload(string name, string text) => Json.Write(new[] { name, text });

    /// <summary>The rest of a packet of that type; null for any other packet.</summary>
    public static string? After(this string packet, string type) =>
        packet.StartsWith(type, StringComparison.Ordinal) ? packet[type.Length..] : null;

    /// <summary>The next whole message; null when the other end has closed.</summary>
    /// <exception cref="InvalidDataException">It is longer than the limit, in bytes.</exception>
    public static async Task<string?> ReceivePacket(this WebSocket socket, int limit, CancellationToken cancellation)
    {
        using var message = new MemoryStream();
        var buffer = new byte[4096];
        for (var parts = 1; ; parts++)
        {
            var part = await socket.ReceiveAsync(buffer.AsMemory(), cancellation);
            if (part.MessageType == WebSocketMessageType.Close) return null;

            // The parts count too: empty ones could go on for ever.
            if (Math.Max(parts, message.Length + part.Count) > limit)
                throw new InvalidDataException($"A packet is longer than {limit} bytes.");

            message.Write(buffer, 0, part.Count);
            if (part.EndOfMessage) return Encoding.UTF8.GetString(message.ToArray());
        }
    }

    /// <summary>The one writer of a socket: it sends until the outbox is complete, then closes its half.</summary>
    public static async Task SendPackets(this WebSocket socket, ChannelReader<string> outbox, CancellationToken cancellation)
    {
        await foreach (var packet in outbox.ReadAllAsync(cancellation))
            await socket.SendAsync(Encoding.UTF8.GetBytes(packet), WebSocketMessageType.Text, endOfMessage: true, cancellation);

        await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, cancellation);
    }
}
