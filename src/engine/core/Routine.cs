namespace Pellomar.Engine;

/// <summary>Steps spread over frames, owned by a component.</summary>
public sealed class Routine
{
    private const int maxAtOnce = 10_000;

    internal readonly IEnumerator<Wait> steps;
    internal readonly Component owner;
    private Wait wait;
    private double due;
    private bool stepping;

    internal Routine(Component owner, IEnumerator<Wait> steps) => (this.owner, this.steps) = (owner, steps);

    public bool IsDone { get; private set; }

    internal bool AwaitsFrameEnd => wait.kind == Wait.Kind.FrameEnd;

    public static implicit operator Wait(Routine routine) => Wait.Until(() => routine.IsDone);

    public void Stop()
    {
        if (IsDone) return;

        IsDone = true;
        owner.routineCount--;
        // A routine that stops itself is still inside its own step: its "finally" blocks run when that step returns.
        if (!stepping) steps.Dispose();
    }

    /// <summary>Goes on until the next wait that is not over yet. An error ends it: it would come again in every frame.</summary>
    internal void Continue()
    {
        try
        {
            for (var rounds = 0; !IsDone && IsOver(); rounds++)
            {
                if (rounds == maxAtOnce)
                    throw new InvalidOperationException(
                        $"{owner.GetType().Name}.{Routines.MethodOf(steps)} waits for nothing, forever: use Wait.Frame in loops.");

                Step();
            }
        }
        catch
        {
            Stop();
            throw;
        }
    }

    /// <summary>Called once the frame has been drawn, for a routine that has waited for that.</summary>
    internal void ContinueAtFrameEnd()
    {
        wait = default;
        Continue();
    }

    private void Step()
    {
        stepping = true;
        bool more;
        try
        {
            more = steps.MoveNext();
        }
        finally
        {
            stepping = false;
        }

        if (IsDone) steps.Dispose();
        else if (more) Await(steps.Current);
        else Stop();
    }

    private void Await(Wait next)
    {
        wait = next;
        due = wait.kind switch
        {
            Wait.Kind.Frame => Time.Frame + 1,
            Wait.Kind.Seconds => Time.now + wait.seconds,
            Wait.Kind.UnscaledSeconds => Time.unscaledNow + wait.seconds,
            _ => 0,
        };
    }

    private bool IsOver() => wait.kind switch
    {
        Wait.Kind.Frame => Time.Frame >= due,
        Wait.Kind.Seconds => wait.seconds <= 0 || Time.now >= due - Time.Tolerance,
        Wait.Kind.UnscaledSeconds => wait.seconds <= 0 || Time.unscaledNow >= due - Time.Tolerance,
        Wait.Kind.Condition => wait.condition!(),
        _ => false,
    };
}
