namespace Pellomar.Game.Util;

/// <summary>
/// Listeners without arguments, each held once. A raise inside a raise is ignored; removals asked for during a raise wait for its
/// end; listeners whose object was destroyed are dropped.
/// </summary>
public sealed class CustomEvent
{
    private readonly List<Action> events = [];
    private readonly List<Action> toRemove = [];
    private bool invoking;
    private bool mustClear;

    public void AddListener(Action listener)
    {
        // Not only in a raise, which may never come: a listener that stays keeps the whole screen that it was part of.
        if (!invoking) events.RemoveAll(IsDead);
        if (!events.Contains(listener)) events.Add(listener);
    }

    public void AddListeners(params ReadOnlySpan<Action> listeners)
    {
        foreach (var listener in listeners) AddListener(listener);
    }

    /// <summary>Runs before all others.</summary>
    public void AddListenerPrioritaire(Action listener)
    {
        RemoveListener(listener);
        events.Insert(0, listener);
    }

    public void RemoveListener(Action listener)
    {
        if (invoking) toRemove.Add(listener);
        else events.Remove(listener);
    }

    public void RemoveAllListeners()
    {
        if (invoking) mustClear = true;
        else events.Clear();
    }

    public void Invoke()
    {
        if (invoking) return;

        invoking = true;
        try
        {
            for (var i = 0; i < events.Count && !mustClear; i++)
            {
                if (IsDead(events[i])) toRemove.Add(events[i]);
                else events[i]();
            }
        }
        finally
        {
            invoking = false;
            if (mustClear) events.Clear();
            foreach (var listener in toRemove) events.Remove(listener);
            toRemove.Clear();
            mustClear = false;
        }
    }

    private static bool IsDead(Action listener) => listener.Target is IDestroyable { IsDestroyed: true };
}
