namespace Pellomar.Engine;

/// <summary>Something that changes by itself for a while: a tween, or a sequence of them.</summary>
public abstract class Motion : IWaitable
{
    private Action? done;
    private Action? step;
    private float delay;
    private int rounds = 1;
    private bool backAndForth;
    private bool unscaled;
    private float time;
    private bool begun;

    /// <summary>What is moved. Its destruction ends the motion; putting it to sleep does not.</summary>
    public IMortal? Target { get; protected init; }

    /// <summary>Over, killed, or completed.</summary>
    public bool IsDone { get; private set; }

    public abstract float Duration { get; }

    public static implicit operator Wait(Motion motion) => Wait.Until(motion);

    /// <summary>Sets off later. What stands where is read only then.</summary>
    public Motion After(float seconds)
    {
        delay = seconds;
        return this;
    }

    /// <summary>Called once at the end, but not when the motion is killed.</summary>
    public Motion Then(Action call)
    {
        done += call;
        return this;
    }

    /// <summary>Called after each change.</summary>
    public Motion OnStep(Action call)
    {
        step += call;
        return this;
    }

    /// <summary>Repeats; without a number, for ever.</summary>
    public Motion Loop(int times = int.MaxValue, bool backAndForth = false)
    {
        (rounds, this.backAndForth) = (times, backAndForth);
        return this;
    }

    /// <summary>Ignores the time scale.</summary>
    public Motion Unscaled()
    {
        unscaled = true;
        return this;
    }

    /// <summary>Stops where it is.</summary>
    public void Kill() => IsDone = true;

    /// <summary>Jumps to the end and finishes.</summary>
    public void Complete()
    {
        if (IsDone) return;

        BeginOnce();
        Place(backAndForth && rounds % 2 == 0 ? 0 : Duration);
        Finish();
    }

    /// <summary>Reads where things stand when the motion sets off.</summary>
    protected internal abstract void Begin();

    /// <summary>Puts things where they belong that many seconds after the start.</summary>
    protected internal abstract void Place(float seconds);

    internal void Advance()
    {
        if (Target is { IsDestroyed: true }) Kill();
        if (IsDone) return;

        time += unscaled ? Time.UnscaledDelta : Time.Delta;
        var passed = time - delay;
        if (passed < -Time.Tolerance) return;

        BeginOnce();
        if (passed >= (double)Duration * rounds - Time.Tolerance)
        {
            Complete();
            return;
        }

        var round = (int)(passed / Duration);
        var at = passed - round * Duration;
        Place(backAndForth && round % 2 == 1 ? Duration - at : at);
        step?.Invoke();
    }

    private void BeginOnce()
    {
        if (begun) return;

        begun = true;
        Begin();
    }

    private void Finish()
    {
        IsDone = true;
        step?.Invoke();
        done?.Invoke();
    }
}
