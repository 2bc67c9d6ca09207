using System.Buffers;
using System.Collections.Concurrent;
using System.Net.WebSockets;
using System.Text;
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Http;
using static Pellomar.Common.SocketIOPackets;

namespace Pellomar.Server;

/// <summary>The master on the network: Socket.IO by WebSocket or by long polling. A connection stays with the one that it began by.</summary>
public sealed class SocketIOEndpoint(Master master, Limits limits, TimeProvider time)
{
    public const string Segment = "socket.io";

    /// <summary>How long a closed connection may take to fetch its last packets.</summary>
    private static readonly TimeSpan closeTimeout = TimeSpan.FromSeconds(2);

    private readonly ConcurrentDictionary<string, SocketIOSession> polled = [];

    public Task Handle(HttpContext http)
    {
        var query = http.Request.Query;
        var session = query["sid"] is [{ } id] ? polled.GetValueOrDefault(id) : null;
        return (query["EIO"] == "4", query["transport"].ToString(), query.ContainsKey("sid"), http.Request.Method) switch
        {
            (true, "websocket", false, _) when http.WebSockets.IsWebSocketRequest => RunWebSocket(http),
            (true, "polling", false, "GET") => BeginPolling(http),
            (true, "polling", true, "GET") when session is not null => Poll(http, session),
            (true, "polling", true, "POST") when session is not null => TakePost(http, session),
            _ => Answer(http, "Bad request", StatusCodes.Status400BadRequest),
        };
    }

    /// <summary>Null when the address has too many already.</summary>
    private SocketIOSession? Begin(HttpContext http)
    {
        var address = PeerAddress.Of(http.Connection);
        var place = limits.Link(address);
        if (!place.IsAcquired) return null;

        var session = new SocketIOSession(master, http.Request.Host.Host, address, limits, time);
        _ = ReleaseWhenClosed(session, place);
        return session;
    }

    private async Task ReleaseWhenClosed(SocketIOSession session, RateLimitLease place)
    {
        await session.Closed;
        place.Dispose();
        using (await limits.EventTurn(session.Address)) master.Disconnect(session);
        await Task.Delay(closeTimeout, time);
        polled.TryRemove(session.Id, out _);
    }

    private async Task RunWebSocket(HttpContext http)
    {
        if (Begin(http) is not { } session)
        {
            await Answer(http, "Too many links", StatusCodes.Status429TooManyRequests);
            return;
        }

        using var socket = await http.WebSockets.AcceptWebSocketAsync();
        var talking = Talk();
        await Task.WhenAny(talking, session.Closed);
        session.Close();
        await Task.WhenAny(talking, Task.Delay(closeTimeout, time));

        async Task Talk()
        {
            try
            {
                await socket.SendAsync(Encoding.UTF8.GetBytes(session.Handshake), WebSocketMessageType.Text, true, http.RequestAborted);
                await Task.WhenAll(socket.SendPackets(session.Outbox, http.RequestAborted), Read());
            }
            catch (Exception error) when (error is WebSocketException or OperationCanceledException or InvalidDataException
                                              or IOException or ObjectDisposedException)
            {
                // However the link ends, the player has gone.
            }
        }

        async Task Read()
        {
            try
            {
                // Without the request's token: what has arrived still counts when the player has gone.
                while (await socket.ReceivePacket(SocketIOSession.LongestPacket, CancellationToken.None) is { } packet)
                {
                    await Take(session, packet);

                    // A client that floods goes on after its session is closed. Reading that would hold a thread that others wait for.
                    if (session.Closed.IsCompleted) await Task.Delay(closeTimeout, time, http.RequestAborted);
                }
            }
            finally
            {
                session.Close();
            }
        }
    }

    private Task BeginPolling(HttpContext http)
    {
        if (Begin(http) is not { } session) return Answer(http, "Too many links", StatusCodes.Status429TooManyRequests);

        polled[session.Id] = session;
        return Answer(http, session.Handshake);
    }

    private async Task Poll(HttpContext http, SocketIOSession session)
    {
        if (!session.BeginPoll())
        {
            await Refuse(http, session, StatusCodes.Status400BadRequest);
            return;
        }

        // A request that is given up ends its session: what it would have carried is lost.
        await using var abort = http.RequestAborted.Register(session.Close);
        var answer = Fetch();

        // The client gets no other answer until it has read this one, which ends with its session.
        if (await Task.WhenAny(answer, session.Closed) != answer) await Task.WhenAny(answer, Task.Delay(closeTimeout, time));
        if (!answer.IsCompleted) http.Abort();
        await answer;
        session.EndPoll();

        // One after the other: a packet that the client does not read still waits in the outbox, where it counts.
        async Task Fetch()
        {
            var isOpen = await session.Outbox.WaitToReadAsync();

            // The client sees nothing of an answer before its end: what comes meanwhile is for the next one.
            var others = session.Outbox.Count - 1;

            // The close packet has a reply to itself: clients drop the events that come with it.
            await Answer(http, isOpen && session.Outbox.TryRead(out var first) ? first : Close);
            while (others-- > 0 && session.Outbox.TryRead(out var packet))
            {
                http.Response.BodyWriter.Write([(byte)Separator]);
                await http.Response.WriteAsync(packet);
            }
        }
    }

    private async Task TakePost(HttpContext http, SocketIOSession session)
    {
        var body = new byte[SocketIOSession.LongestPacket + 1];
        var length = await http.Request.Body.ReadAtLeastAsync(body, body.Length, throwOnEndOfStream: false, http.RequestAborted);
        if (length > SocketIOSession.LongestPacket)
        {
            await Refuse(http, session, StatusCodes.Status413PayloadTooLarge);
            return;
        }

        foreach (var packet in Encoding.UTF8.GetString(body, 0, length).Split(Separator)) await Take(session, packet);
        await Answer(http, "ok");
    }

    private async Task Take(SocketIOSession session, string packet)
    {
        using var turn = await limits.EventTurn(session.Address);
        session.Take(packet);
    }

    private static Task Refuse(HttpContext http, SocketIOSession session, int status)
    {
        session.Close();
        return Answer(http, "Bad request", status);
    }

    private static Task Answer(HttpContext http, string text, int status = StatusCodes.Status200OK)
    {
        http.Response.StatusCode = status;
        http.Response.ContentType = "text/plain; charset=UTF-8";
        http.Response.Headers.CacheControl = "no-store";
        return http.Response.WriteAsync(text);
    }
}
