namespace Pellomar.Engine;

/// <summary>
/// Motions and calls one after another, or side by side, that loop, end and are killed as one:
/// <c>new Sequence().Add(a).Together(b).Pause(0.2f).Call(Done).Start()</c>.
/// </summary>
public sealed class Sequence : Motion
{
    private sealed class Item(float start, Motion? motion, Action? call)
    {
        public readonly float Start = start;
        public readonly Motion? Motion = motion;
        public readonly Action? Call = call;
        public bool Called;
    }

    private readonly List<Item> items = [];
    private float last;
    private float end;
    private float at;

    public override float Duration => end;

    /// <summary>Its owner's destruction ends the sequence.</summary>
    public Sequence(IDestroyable? owner = null) => Target = owner;

    /// <summary>Appends a motion: it begins when all others have ended.</summary>
    public Sequence Add(Motion motion) => Insert(end, motion);

    /// <summary>Adds a motion that begins together with the one added last.</summary>
    public Sequence Together(Motion motion) => Insert(last, motion);

    public Sequence Insert(float at, Motion motion)
    {
        Stage.Current.Motions.Remove(motion);
        items.Add(new(at, motion, null));
        last = at;
        end = MathF.Max(end, at + motion.Total);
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

    /// <summary>Resets every item: each begins from where things stand when its turn comes.</summary>
    protected internal override void Begin()
    {
        at = 0;
        foreach (var item in items)
        {
            item.Called = false;
            item.Motion?.Forget();
        }
    }

    protected override void Repeat() => Begin();

    protected internal override void Place(float seconds)
    {
        var before = at;
        at = seconds;
        if (seconds < before) GoBack(before);
        else GoOn();
    }

    private void GoOn()
    {
        for (var i = 0; i < items.Count && !IsDone; i++)
        {
            var item = items[i];
            if (at < item.Start - Time.Tolerance) continue;

            item.Motion?.GoTo(at - item.Start);
            if (item.Called) continue;

            item.Called = true;
            item.Call?.Invoke();
        }
    }

    private void GoBack(float from)
    {
        for (var i = items.Count - 1; i >= 0; i--)
        {
            var item = items[i];
            if (item.Start > from || at >= item.Start + (item.Motion?.Total ?? 0)) continue;

            item.Motion?.GoBackTo(at - item.Start);
            item.Called = at >= item.Start;
        }
    }
}
