using System.Collections.Concurrent;

namespace Pellomar.Engine;

/// <summary>
/// Lines on their way to the console. A thread of their own writes them, one after the other: a terminal that is paused takes nothing until
/// its user lets it go on, and neither the threads that log nor the program's end may wait for that.
/// </summary>
internal static class ConsoleLines
{
    /// <summary>In characters; what comes while more than these wait is lost.</summary>
    private const int maxWaiting = 1_000_000;

    private static readonly TimeSpan lastWait = TimeSpan.FromSeconds(2);
    private static readonly BlockingCollection<Action> writes = Start();
    private static int waiting;

    public static void Add(string line, TextWriter console)
    {
        if (Volatile.Read(ref waiting) > maxWaiting) return;

        Interlocked.Add(ref waiting, line.Length);
        writes.Add(() =>
        {
            Interlocked.Add(ref waiting, -line.Length);
            console.WriteLine(line);
        });
    }

    private static BlockingCollection<Action> Start()
    {
        var queue = new BlockingCollection<Action>();
        new Thread(() => Write(queue)) { IsBackground = true, Name = "console" }.Start();
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Finish(queue);
        AppDomain.CurrentDomain.UnhandledException += (_, _) => Finish(queue);
        return queue;
    }

    private static void Write(BlockingCollection<Action> queue)
    {
        foreach (var write in queue.GetConsumingEnumerable())
        {
            try
            {
                write();
            }
            // Whatever ails the console, the program goes on without it.
            catch (Exception) { }
        }
    }

    private static void Finish(BlockingCollection<Action> queue)
    {
        var done = new TaskCompletionSource();
        queue.Add(done.SetResult);
        done.Task.Wait(lastWait);
    }
}
