using System.Net;
using System.Net.Sockets;

namespace Pellomar.App;

/// <summary>
/// Connects to a name that stands for several addresses, of which some may never answer: the next one is tried a moment later, and the
/// first that opens is kept.
/// </summary>
public static class HappyEyeballs
{
    private static readonly TimeSpan headStart = TimeSpan.FromMilliseconds(250);

    /// <summary>For a <see cref="SocketsHttpHandler.ConnectCallback"/>.</summary>
    public static async ValueTask<Stream> Connect(SocketsHttpConnectionContext context, CancellationToken cancellation)
    {
        var server = context.DnsEndPoint;
        var addresses = await Dns.GetHostAddressesAsync(server.Host, cancellation);
        return new NetworkStream(await Connect(addresses, server.Port, cancellation), ownsSocket: true);
    }

    /// <summary>When it returns, all other attempts have ended.</summary>
    /// <exception cref="SocketException">None of the addresses could be reached.</exception>
    public static async Task<Socket> Connect(IPAddress[] addresses, int port, CancellationToken cancellation)
    {
        using var decided = CancellationTokenSource.CreateLinkedTokenSource(cancellation);
        Socket? opened = null;
        SocketException? failure = null;
        List<Task> attempts = [];
        var turn = Task.CompletedTask;
        foreach (var address in Alternate(addresses))
        {
            var attempt = Try(address, turn);
            attempts.Add(attempt);
            turn = Task.WhenAny(attempt, Task.Delay(headStart * attempts.Count, decided.Token));
        }

        await Task.WhenAll(attempts);
        if (opened is not null) return opened;

        cancellation.ThrowIfCancellationRequested();
        throw failure ?? new SocketException((int)SocketError.HostNotFound);

        async Task Try(IPAddress address, Task itsTurn)
        {
            await itsTurn;
            Socket? socket = null;
            try
            {
                socket = new(address.AddressFamily, SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
                await socket.ConnectAsync(address, port, decided.Token);
                if (Interlocked.CompareExchange(ref opened, socket, null) is null)
                {
                    await decided.CancelAsync();
                    return;
                }
            }
            catch (SocketException error)
            {
                // The system names the likeliest address first.
                failure ??= error;
            }
            catch (OperationCanceledException) { }

            socket?.Dispose();
        }
    }

    /// <summary>In the system's order, but IPv6 and IPv4 take turns: often all addresses of one kind are silent.</summary>
    private static IEnumerable<IPAddress> Alternate(IPAddress[] addresses) => addresses
        .GroupBy(address => address.AddressFamily)
        .SelectMany(kind => kind.Index())
        .OrderBy(place => place.Index)
        .Select(place => place.Item);
}
