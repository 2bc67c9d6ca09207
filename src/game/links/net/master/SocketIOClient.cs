using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.Net.WebSockets;
using System.Text.Json;
using System.Threading.Channels;
using static Pellomar.Common.SocketIOPackets;

namespace Pellomar.Game.Net;

public enum SocketTransport
{
    WebSocket,
    Polling,
}

/// <param name="Timeout">For the connection to be accepted.</param>
public readonly record struct SocketOptions(SocketTransport Transport, TimeSpan Timeout);

/// <summary>One Socket.IO connection. It neither reconnects nor changes its transport: its owner opens another one.</summary>
public sealed class SocketIOClient : IMasterLink
{
    private const int LongestPacket = 4 << 20;

    /// <summary>In characters. The game fetches all of it in each frame.</summary>
    private const int InboxSize = 4 * LongestPacket;

    /// <summary>In packets, which are short.</summary>
    private const int OutboxSize = 1000;

    private static readonly TimeSpan CloseTimeout = TimeSpan.FromSeconds(1);

    private readonly ConcurrentQueue<LinkSignal> inbox = [];
    private readonly Channel<string> outbox = System.Threading.Channels.Channel.CreateBounded<string>(OutboxSize);

    /// <summary>
    /// Ends everything when the server is silent for too long: before it accepts the connection, and then between two heartbeats.
    /// </summary>
    [SuppressMessage("Usage", "CA2213", Justification = "The farewell outlasts Dispose, and a cancelled source holds nothing.")]
    private readonly CancellationTokenSource watchdog;

    private TimeSpan longestSilence;
    private int waiting;
    private volatile bool isLeaving;

    /// <param name="handler">Knows which certificates to trust. It ends with the connection.</param>
    public SocketIOClient(Uri address, SocketOptions options, HttpMessageHandler handler)
    {
        watchdog = new(options.Timeout);
        outbox.Writer.TryWrite(Connect);
        _ = Task.Run(() => Run(address, options.Transport, handler));
    }

    public void Emit(string name, string text) => outbox.Writer.TryWrite(Event + Payload(name, text));

    public bool TryReceive(out LinkSignal signal)
    {
        if (!inbox.TryDequeue(out signal)) return false;

        Interlocked.Add(ref waiting, -Size(signal));
        return true;
    }

    /// <summary>What has been emitted still leaves.</summary>
    public void Dispose()
    {
        isLeaving = true;
        outbox.Writer.TryWrite(Disconnect);
        if (outbox.Writer.TryComplete()) watchdog.CancelAfter(CloseTimeout);
    }

    private async Task Run(Uri address, SocketTransport transport, HttpMessageHandler handler)
    {
        using var http = new HttpClient(handler);
        http.Timeout = Timeout.InfiniteTimeSpan;
        http.MaxResponseContentBufferSize = LongestPacket;
        try
        {
            await (transport == SocketTransport.WebSocket ? RunWebSocket(address, http) : RunPolling(address, http));
            inbox.Enqueue(new(LinkSignalKind.Disconnected, "closed by the server"));
        }
        catch (Exception error) when (error is OperationCanceledException or HttpRequestException or WebSocketException or IOException
                                          or InvalidDataException or JsonException or FormatException)
        {
            inbox.Enqueue(new(LinkSignalKind.Error, error is OperationCanceledException ? "time-out" : error.Message));
        }
        finally
        {
            outbox.Writer.TryComplete();
            await watchdog.CancelAsync();
        }
    }

    private async Task RunWebSocket(Uri address, HttpClient http)
    {
        using var socket = new ClientWebSocket();
        await socket.ConnectAsync(new($"{address}?EIO=4&transport=websocket"), http, watchdog.Token);
        Handshake(await socket.ReceivePacket(LongestPacket, watchdog.Token));
        await WaitForEither(Read(), socket.SendPackets(outbox.Reader, watchdog.Token));

        async Task Read()
        {
            while (await socket.ReceivePacket(LongestPacket, watchdog.Token) is { } packet)
                if (!Take(packet)) return;
        }
    }

    private async Task RunPolling(Uri address, HttpClient http)
    {
        var endpoint = $"{address}?EIO=4&transport=polling";
        var session = $"{endpoint}&sid={Uri.EscapeDataString(Handshake(await http.GetStringAsync(endpoint, watchdog.Token)))}";
        await WaitForEither(Read(), Write());

        async Task Read()
        {
            while (true)
                if (!(await http.GetStringAsync(session, watchdog.Token)).Split(Separator).All(Take)) return;
        }

        // One request at a time: two could overtake each other.
        async Task Write()
        {
            await foreach (var packet in outbox.Reader.ReadAllAsync(watchdog.Token))
            {
                using var reply = await http.PostAsync(session, new StringContent(packet), watchdog.Token);
                reply.EnsureSuccessStatusCode();
            }
        }
    }

    /// <summary>How much of the inbox a signal takes: one without any text takes some, too.</summary>
    private static int Size(LinkSignal signal) => signal.Payload.Length + 32;

    /// <summary>
    /// Waits until either half of the connection ends. If that one has failed, its exception is the reason why the connection is lost.
    /// </summary>
    private static async Task WaitForEither(Task reading, Task writing) => await await Task.WhenAny(reading, writing);

    /// <summary>Returns the id of the session.</summary>
    private string Handshake(string? packet)
    {
        var terms = Json.TryParse(packet?.After(Open)) as JsonMap;
        longestSilence = TimeSpan.FromMilliseconds(Math.Abs(terms.GetDouble("pingInterval") + terms.GetDouble("pingTimeout")));
        return terms.GetString("sid") ?? throw new InvalidDataException("The answer is no Socket.IO handshake.");
    }

    /// <summary>False when the server says goodbye.</summary>
    private bool Take(string packet)
    {
        if (packet == Ping)
        {
            if (!outbox.Writer.TryWrite(Pong) && !isLeaving) throw new InvalidDataException("The server does not listen.");
            ResetWatchdog();
        }
        else if (packet.After(Connect) is not null)
        {
            Deliver(new(LinkSignalKind.Connected));
            ResetWatchdog();
        }
        else if (packet.After(Event) is { } payload) Deliver(new(LinkSignalKind.Event, payload));
        else if (packet.After(ConnectError) is { } refusal) throw new InvalidDataException(refusal);

        return packet is not (Close or Disconnect);
    }

    private void Deliver(LinkSignal signal)
    {
        if (Interlocked.Add(ref waiting, Size(signal)) > InboxSize) throw new InvalidDataException("The server talks without end.");

        inbox.Enqueue(signal);
    }

    private void ResetWatchdog()
    {
        if (!isLeaving) watchdog.CancelAfter(longestSilence);
    }
}
