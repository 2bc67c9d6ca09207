namespace Pellomar.Engine;

/// <summary>Does a piece of work many times at once: the caller and every free processor take the next number until none is left.</summary>
internal sealed class Crew(Action<int> work) : IThreadPoolWorkItem, IDisposable
{
    private readonly ManualResetEventSlim done = new();
    private int left;
    private int unfinished;

    /// <summary>Comes back when all is done, whether or not anybody helped.</summary>
    public void Do(int count)
    {
        done.Reset();
        unfinished = count;
        Volatile.Write(ref left, count);
        for (var i = Math.Min(count, Environment.ProcessorCount); i > 1; i--) ThreadPool.UnsafeQueueUserWorkItem(this, preferLocal: false);
        Execute();
        done.Wait();
    }

    public void Dispose() => done.Dispose();

    public void Execute()
    {
        while (Interlocked.Decrement(ref left) is >= 0 and var number)
        {
            work(number);
            if (Interlocked.Decrement(ref unfinished) == 0) done.Set();
        }
    }
}
