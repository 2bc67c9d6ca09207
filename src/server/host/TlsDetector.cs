using System.IO.Pipelines;
using Microsoft.AspNetCore.Connections;

namespace Pellomar.Server;

/// <summary>Encrypted connections and others on one port: they differ in the first byte.</summary>
internal static class TlsDetector
{
    private const byte tlsHandshake = 22;

    /// <summary>How long the first byte may take: as long as a TLS handshake may.</summary>
    private static readonly TimeSpan timeout = TimeSpan.FromSeconds(10);

    /// <summary>Hands a connection on by its first byte. A peer that sends none is disconnected.</summary>
    public static async Task Route(ConnectionContext connection, ConnectionDelegate encrypted, ConnectionDelegate plain)
    {
        if (await Peek(connection.Transport.Input) is { } first) await (first == tlsHandshake ? encrypted : plain)(connection);
    }

    private static async Task<byte?> Peek(PipeReader input)
    {
        using var limit = new CancellationTokenSource(timeout);
        try
        {
            var sent = (await input.ReadAsync(limit.Token)).Buffer;
            byte? first = sent.IsEmpty ? null : sent.FirstSpan[0];

            // All of it is still there for whoever reads next.
            input.AdvanceTo(sent.Start);
            return first;
        }
        // Silence, or a peer that is gone.
        catch (Exception error) when (error is OperationCanceledException or IOException)
        {
            return null;
        }
    }
}
