using System.Numerics;

namespace Pellomar.Engine;

/// <summary>Moves a value of up to four numbers from where it stands to an end.</summary>
public sealed class Tween : Motion
{
    private readonly object subject;
    private readonly Func<object, Vector4> read;
    private readonly Action<object, Vector4> write;
    private readonly Ease ease;
    private bool relative;
    private Vector4 end;
    private Vector4 from;
    private Vector4 to;
    private Vector4 now;
    private float start;
    private float at;

    internal Tween(
        object subject, Func<object, Vector4> read, Action<object, Vector4> write, Vector4 end, float duration, Ease ease,
        bool relative = false)
    {
        this.subject = subject;
        this.read = read;
        this.write = write;
        this.end = end;
        this.ease = ease;
        this.relative = relative;
        Target = subject as IDestroyable;
        Duration = MathF.Max(0, duration);
    }

    public override float Duration { get; }

    /// <summary>
    /// Animates a plain number: <c>Tween.Number(0, 100, 0.5f, value => label.Text = ...)</c>. Without an owner it runs on when everything
    /// that it changes is gone.
    /// </summary>
    public static Tween Number(float from, float to, float duration, Action<float> set, Ease ease = default, IDestroyable? owner = null) =>
        Start(new Tween(set, _ => new(from), static (set, value) => ((Action<float>)set)(value.X), new(to), duration, ease)
        {
            Target = owner,
        });

    /// <summary>Gives a running tween another end; it goes there from where it is now, in the time that is left.</summary>
    public void ChangeEnd(Vector4 end)
    {
        this.end = end;
        relative = false;
        from = now;
        to = end;
        start = at;
    }

    protected internal override void Begin()
    {
        from = read(subject);
        to = relative ? from + end : end;
        start = 0;
    }

    protected internal override void Place(float seconds)
    {
        // ChangeEnd shortens only the round in which it is called.
        if (seconds < at) start = 0;
        at = seconds;
        var left = Duration - start;
        var share = left <= 0 || seconds >= Duration ? 1 : MathF.Max(0, (seconds - start) / left);
        write(subject, now = from + (to - from) * ease[share]);
    }

    internal static Tween Start(Tween tween)
    {
        Stage.Current.Motions.Add(tween);
        return tween;
    }
}
