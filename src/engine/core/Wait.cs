namespace Pellomar.Engine;

/// <summary>Something a routine can wait for: another routine, or a motion.</summary>
public interface IWaitable
{
    bool IsDone { get; }
}

/// <summary>What a routine waits for before it goes on. A wait of zero or less is over at once.</summary>
public readonly struct Wait
{
    internal enum Kind { Frame, Seconds, UnscaledSeconds, FrameEnd, Condition, Thing }

    internal readonly Kind kind;
    internal readonly float seconds;
    internal readonly object? subject;

    private Wait(Kind kind, float seconds = 0, object? subject = null)
    {
        this.kind = kind;
        this.seconds = seconds;
        this.subject = subject;
    }

    /// <summary>Until the next frame.</summary>
    public static Wait Frame => default;

    /// <summary>Until this frame has been drawn.</summary>
    public static Wait FrameEnd => new(Kind.FrameEnd);

    public static Wait For(float seconds) => new(Kind.Seconds, seconds);

    /// <summary>Seconds that the time scale does not touch.</summary>
    public static Wait ForUnscaled(float seconds) => new(Kind.UnscaledSeconds, seconds);

    public static Wait Until(Func<bool> condition) => new(Kind.Condition, subject: condition);

    public static Wait Until(IWaitable thing) => new(Kind.Thing, subject: thing);
}
