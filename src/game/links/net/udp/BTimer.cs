/*
 * Runs on the game's update loop: one endless routine counts seconds and raises OnTick, others
 * poll a condition frame by frame, and each update runs the actions queued by other threads. The
 * static methods go through the instance that Services returns.
 */
using System.Collections.Concurrent;
using Pellomar.Game.Util;

namespace Pellomar.Game.Net;

/// <summary>The clock of the connections: a tick every second, and some ways to wait.</summary>
public sealed class BTimer : Component
{
    public delegate void DoneHandler(bool isSuccessful);

    private readonly ConcurrentQueue<Action> queued = [];
    private long ticks;

    public event Action<long>? OnTick;
    public event Action? ApplicationQuit;

    public static BTimer Instance => Services.Get<BTimer>();

    /// <summary>Whole seconds since its first use.</summary>
    public static long CurrentTick => Instance.ticks;

    public static void AfterSeconds(float seconds, Action callback) => Instance.After(seconds, callback);

    public static void WaitUntil(Func<bool> condition, DoneHandler done, float timeout) => WaitWhile(() => !condition(), done, timeout);

    public static void WaitWhile(Func<bool> condition, DoneHandler done, float timeout) => Instance.Run(Poll(condition, done, timeout));

    /// <summary>The one operation here that another thread may call.</summary>
    public void ExecuteOnMainThread(Action action) => queued.Enqueue(action);

    /// <summary>A listener that fails is logged, and stops nothing.</summary>
    internal static void Guard(Action work)
    {
        try
        {
            work();
        }
        catch (Exception error)
        {
            Log.Error($"[BTimer] {error}");
        }
    }

    protected override void OnCreate() => Run(Tick());

    /// <summary>
    /// An action queued by another one while the queue is being emptied still runs in the same
    /// frame.
    /// </summary>
    protected override void OnUpdate()
    {
        while (queued.TryDequeue(out var action)) action();
    }

    protected override void OnQuit() => ApplicationQuit?.Invoke();

    private static IEnumerator<Wait> Poll(Func<bool> condition, DoneHandler done, float timeout)
    {
        // Time is checked before the condition. With a timeout of 1 and frames of 0.4 it goes 1,
        // 0.6, 0.2, -0.2, and done gets false; a condition that ends at 0.2 gives true. A timeout
        // of 0 gives false without asking.
        for (; timeout > 0 && condition(); timeout -= Time.Delta) yield return Wait.Frame;

        done(timeout > 0);
    }

    private IEnumerator<Wait> Tick()
    {
        Action tell = () => OnTick?.Invoke(ticks);
        while (true)
        {
            yield return Wait.For(1);
            // Counted before the listeners run, so that CurrentTick equals the tick they are
            // given.
            ticks++;
            Guard(tell);
        }
    }
}
