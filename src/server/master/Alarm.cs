namespace Pellomar.Server;

/// <summary>A transaction that runs once, some seconds from now. Disposed of under the server's gate, it will not run any more.</summary>
public sealed class Alarm : IDisposable
{
    private readonly ITimer timer;
    private bool off;

    public Alarm(ServerCore core, double seconds, Action<Work> ring)
    {
        var time = TimeSpan.FromSeconds(seconds);
        timer = core.Options.Clock.CreateTimer(_ => Ring(), null, Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
        timer.Change(time, Timeout.InfiniteTimeSpan);

        void Ring()
        {
            var hasRun = core.TryOnce("an alarm", work =>
            {
                if (!off) ring(work);
            });
            // While the database is locked, what the alarm waits for cannot be heard: its time begins anew.
            if (!hasRun) timer!.Change(time, Timeout.InfiniteTimeSpan);
        }
    }

    public void Dispose()
    {
        off = true;
        timer.Dispose();
    }
}
