namespace Pellomar.Engine;

/// <summary>Something that changes by itself for a while: a tween, or a sequence of them.</summary>
public abstract class Motion
{
    private Action? done;
    private Action? step;
    private float delay;
    private int rounds = 1;
    private bool backAndForth;
    private bool unscaled;

    private double time;
    private int round;
    private bool begun;
    private bool ending;

    /// <summary>What is moved. Its destruction ends the motion; deactivating it does not.</summary>
    public IDestroyable? Target { get; protected init; }

    /// <summary>Over, killed, or completed.</summary>
    public bool IsDone { get; private set; }

    /// <summary>The length of one round.</summary>
    public abstract float Duration { get; }

    /// <summary>The length of all rounds, with the delay before them.</summary>
    internal float Total => delay + Duration * rounds;

    public static implicit operator Wait(Motion motion) => Wait.Until(() => motion.IsDone);

    /// <summary>Begins that many seconds later, from where things stand then.</summary>
    public Motion After(float seconds)
    {
        delay = MathF.Max(0, seconds);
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
        rounds = times;
        this.backAndForth = backAndForth;
        return this;
    }

    /// <summary>Ignores the time scale. Parts of a sequence follow the clock of the sequence.</summary>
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
        if (IsDone || ending) return;

        ending = true;
        BeginOnce();
        Show(backAndForth && rounds % 2 == 0 ? 0 : Duration);
        if (IsDone) return;

        IsDone = true;
        done?.Invoke();
    }

    /// <summary>Reads where things stand when the motion sets off.</summary>
    protected internal abstract void Begin();

    /// <summary>Puts things where they belong that many seconds after the start of a round.</summary>
    protected internal abstract void Place(float seconds);

    /// <summary>Called when another round begins in the same direction.</summary>
    protected virtual void Repeat()
    {
    }

    internal void Advance()
    {
        try
        {
            GoTo(time + (unscaled ? Time.UnscaledDelta : Time.Delta));
        }
        catch
        {
            // Otherwise it would fail again in every frame.
            Kill();
            throw;
        }
    }

    /// <summary>Goes on to a moment. A long frame still reaches the end of every round on the way.</summary>
    internal void GoTo(double moment)
    {
        if (Target is { IsDestroyed: true }) Kill();
        if (IsDone) return;

        time = moment;
        var passed = time - delay;
        if (passed < -Time.Tolerance) return;

        BeginOnce();
        for (; Duration > 0 && round < rounds - 1 && passed >= (round + 1d) * Duration - Time.Tolerance; round++)
        {
            Place(GoesBack ? 0 : Duration);
            if (IsDone) return;
            if (!backAndForth) Repeat();
        }

        if (passed >= (double)Duration * rounds - Time.Tolerance) Complete();
        else Show(InRound(passed));
    }

    /// <summary>Goes back to an earlier moment, without any calls.</summary>
    internal void GoBackTo(double moment)
    {
        if (!begun) return;

        time = moment;
        IsDone = false;
        ending = false;
        var passed = Math.Clamp(moment - delay, 0, (double)Duration * rounds);
        round = Duration > 0 ? (int)Math.Min(rounds - 1, passed / Duration) : 0;
        Place(InRound(passed));
    }

    /// <summary>Resets the motion, as if it had never run.</summary>
    internal void Forget()
    {
        time = 0;
        round = 0;
        begun = false;
        ending = false;
        IsDone = false;
    }

    private bool GoesBack => backAndForth && round % 2 == 1;

    private float InRound(double passed)
    {
        var seconds = Math.Clamp((float)(passed - round * (double)Duration), 0, Duration);
        return GoesBack ? Duration - seconds : seconds;
    }

    private void BeginOnce()
    {
        if (begun) return;

        begun = true;
        Begin();
    }

    private void Show(float seconds)
    {
        Place(seconds);
        if (!IsDone) step?.Invoke();
    }
}
