namespace Pellomar.Engine;

/// <summary>Steps spread over frames, owned by a component.</summary>
public sealed class Routine : IWaitable
{
    internal readonly IEnumerator<Wait> steps;
    internal readonly Component owner;
    internal Wait wait;
    internal double due;
    private bool stepping;

    internal Routine(Component owner, IEnumerator<Wait> steps) => (this.owner, this.steps) = (owner, steps);

    public bool IsDone { get; private set; }

    public static implicit operator Wait(Routine routine) => Wait.Until(routine);

    public void Stop()
    {
        if (IsDone) return;

        IsDone = true;
        owner.routineCount--;
        // A routine that stops itself is still inside its own step: its "finally" blocks run when that step returns.
        if (!stepping) steps.Dispose();
    }

    /// <summary>Goes on until the next wait that is not over yet.</summary>
    internal void Resume()
    {
        for (var rounds = 0; !IsDone; rounds++)
        {
            if (rounds == 10_000) throw new InvalidOperationException($"{owner.GetType().Name}.{Routines.MethodOf(steps)} waits for nothing, forever: use Wait.Frame in loops.");

            stepping = true;
            bool more;
            try
            {
                more = steps.MoveNext();
            }
            catch
            {
                stepping = false;
                Stop();
                throw;
            }

            stepping = false;
            if (IsDone)
            {
                steps.Dispose();
                return;
            }

            if (!more)
            {
                Stop();
                return;
            }

            wait = steps.Current;
            due = wait.kind switch
            {
                Wait.Kind.Seconds => Time.now + wait.seconds,
                Wait.Kind.RealSeconds => Time.unscaledNow + wait.seconds,
                Wait.Kind.Frame => Time.Frame + 1,
                _ => 0,
            };
            if (!IsOver()) return;
        }
    }

    internal bool IsOver() => wait.kind switch
    {
        Wait.Kind.Frame => Time.Frame >= due,
        Wait.Kind.Seconds => wait.seconds <= 0 || Time.now >= due - Time.Tolerance,
        Wait.Kind.RealSeconds => wait.seconds <= 0 || Time.unscaledNow >= due - Time.Tolerance,
        Wait.Kind.Condition => ((Func<bool>)wait.subject!)(),
        Wait.Kind.Thing => ((IWaitable)wait.subject!).IsDone,
        _ => false,
    };
}
