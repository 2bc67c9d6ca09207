using System.Collections.Concurrent;
using Microsoft.Extensions.Time.Testing;
using Pellomar.Game.Util;

namespace Pellomar.Harness;

/// <summary>One clock for the game and its server: it runs with the frames of whichever stage is there, and jumps when told to.</summary>
public sealed class StageClock() : FakeTimeProvider(DateTimeOffset.FromUnixTimeSeconds(1_800_000_000))
{
    private readonly int thread = Environment.CurrentManagedThreadId;

    /// <summary>Timers that came due on a web server's thread: the game's thread calls them when it next looks at the clock.</summary>
    private readonly ConcurrentQueue<Action> due = [];

    private Stage? followed;
    private float seen;

    public override DateTimeOffset GetUtcNow()
    {
        CatchUp();
        return base.GetUtcNow();
    }

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        CatchUp();

        // A timer must come due also while nobody asks the time.
        if (OnStage) Services.Get<Hand>().Clock = this;
        return base.CreateTimer(CallOnStage, state, dueTime, period);

        void CallOnStage(object? state)
        {
            if (OnStage || !Stage.Exists) callback(state);
            else due.Enqueue(() => callback(state));
        }
    }

    private bool OnStage => Stage.Exists && Environment.CurrentManagedThreadId == thread;

    private void CatchUp()
    {
        if (!OnStage) return;

        var passed = (double)Time.UnscaledNow - (followed == Stage.Current ? seen : 0);
        followed = Stage.Current;
        seen = Time.UnscaledNow;
        if (passed <= 0) return;

        Advance(TimeSpan.FromSeconds(passed));
        while (due.TryDequeue(out var call)) call();
    }

    private sealed class Hand : Component
    {
        public StageClock? Clock { get; set; }

        protected override void OnUpdate() => Clock?.CatchUp();
    }
}
