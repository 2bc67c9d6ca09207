namespace Pellomar.Engine;

/// <summary>A parallel loop: the caller and every free processor take the next number until none is left.</summary>
internal sealed class ParallelLoop(Action<int> work) : IThreadPoolWorkItem, IDisposable
{
    private readonly ManualResetEventSlim done = new();
    private int left;
    private int unfinished;

    /// <summary>Returns when all is done, even if no other thread was free to help.</summary>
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
