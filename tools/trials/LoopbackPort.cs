using System.Net;
using Pellomar.Server;

namespace Pellomar.Trials;

/// <summary>A server on a free port of this machine. It starts and stops off the main thread, which a stage would deadlock.</summary>
public sealed class LoopbackPort(ServerCore core) : IDisposable
{
    private readonly Task<WebHost> host = Task.Run(() => WebHost.StartAsync(core, new(IPAddress.Loopback, 0)));

    public Uri Address => host.Result.Address;

    public void Dispose() => Task.Run(() => host.Result.DisposeAsync().AsTask()).Wait();
}
