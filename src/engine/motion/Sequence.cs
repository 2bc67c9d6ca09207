namespace Pellomar.Engine;

/// <summary>
/// Motions and calls one after another, or side by side, that loop, end and are killed as one:
/// <c>new Sequence().Add(a).Together(b).Pause(0.2f).Call(Done).Start()</c>.
/// </summary>
public sealed class Sequence : Motion
{
    private record struct Item(float Start, Motion? Motion, Action? Call)
    {
        public bool Begun;
        public bool Ended;
    }

    private readonly List<Item> items = [];
    private float last;
    private float end;
    private float at;

    public override float Duration => end;

    /// <summary>Its owner's destruction ends the sequence.</summary>
    public Sequence(IMortal? owner = null) => Target = owner;

    /// <summary>After everything so far.</summary>
    public Sequence Add(Motion motion) => Insert(end, motion);

    /// <summary>At the same time as the one added last.</summary>
    public Sequence Together(Motion motion) => Insert(last, motion);

    public Sequence Insert(float at, Motion motion)
    {
        Stage.Current.Motions.Remove(motion);
        items.Add(new(at, motion, null));
        last = at;
        end = MathF.Max(end, at + motion.Duration);
        return this;
    }

    public Sequence Pause(float seconds)
    {
        end += seconds;
        last = end;
        return this;
    }

    public Sequence Call(Action call)
    {
        items.Add(new(end, null, call));
        return this;
    }

    public Sequence Start()
    {
        Stage.Current.Motions.Add(this);
        return this;
    }

    protected internal override void Begin()
    {
    }

    protected internal override void Place(float seconds)
    {
        // A new round: everything is still to come.
        if (seconds < at)
            for (var i = 0; i < items.Count; i++) items[i] = items[i] with { Begun = false, Ended = false };
        at = seconds;

        for (var i = 0; i < items.Count; i++)
        {
            var item = items[i];
            if (seconds < item.Start || item.Ended) continue;

            if (!item.Begun) item.Motion?.Begin();
            var duration = item.Motion?.Duration ?? 0;
            var ended = seconds >= item.Start + duration - Time.Tolerance;
            items[i] = item with { Begun = true, Ended = ended };
            item.Motion?.Place(ended ? duration : seconds - item.Start);
            if (ended) item.Call?.Invoke();
        }
    }
}
