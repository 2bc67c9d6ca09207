namespace Pellomar.Server;

/// <summary>A transaction that runs once, some seconds from now. Disposed of under the server's gate, it will not run any more.</summary>
public sealed class Alarm : IDisposable
{
    private readonly ITimer timer;
    private bool off;

    public Alarm(ServerCore core, double seconds, Action<Work> ring) => timer = core.Options.Clock.CreateTimer(
        _ => core.TryTransact("an alarm", work =>
        {
            if (!off) ring(work);
        }),
        null,
        TimeSpan.FromSeconds(seconds),
        Timeout.InfiniteTimeSpan);

    public void Dispose()
    {
        off = true;
        timer.Dispose();
    }
}
