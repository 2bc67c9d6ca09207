namespace Pellomar.Engine;

/// <summary>What a routine waits for before it goes on. A wait of zero or less is over at once.</summary>
public readonly struct Wait
{
    internal enum Kind { Frame, Seconds, UnscaledSeconds, FrameEnd, Condition }

    internal readonly Kind kind;
    internal readonly float seconds;
    internal readonly Func<bool>? condition;

    private Wait(Kind kind, float seconds = 0, Func<bool>? condition = null)
    {
        this.kind = kind;
        this.seconds = seconds;
        this.condition = condition;
    }

    /// <summary>Until the next frame.</summary>
    public static Wait Frame => default;

    /// <summary>Until this frame has been drawn.</summary>
    public static Wait FrameEnd => new(Kind.FrameEnd);

    public static Wait For(float seconds) => new(Kind.Seconds, seconds);

    /// <summary>Seconds that the time scale does not touch.</summary>
    public static Wait ForUnscaled(float seconds) => new(Kind.UnscaledSeconds, seconds);

    public static Wait Until(Func<bool> condition) => new(Kind.Condition, condition: condition);
}
