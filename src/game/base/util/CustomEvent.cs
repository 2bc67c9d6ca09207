namespace Pellomar.Game.Util;

/// <summary>
/// Listeners without arguments, each held once. A raise inside a raise is ignored; removals asked for during a raise wait for its
/// end; listeners whose object was destroyed are dropped.
/// </summary>
public sealed class CustomEvent
{
    private readonly List<Action> listeners = [];
    private readonly List<Action> toRemove = [];
    private bool isInvoking;
    private bool mustClear;

    public void AddListener(Action listener)
    {
        // Dead listeners are dropped here too, since a raise may never come, and each keeps its whole screen in memory.
        if (!isInvoking) listeners.RemoveAll(IsDead);
        if (!listeners.Contains(listener)) listeners.Add(listener);
    }

    public void AddListeners(params ReadOnlySpan<Action> listeners)
    {
        foreach (var listener in listeners) AddListener(listener);
    }

    /// <summary>Runs before all others.</summary>
    public void AddListenerPrioritaire(Action listener)
    {
        RemoveListener(listener);
        listeners.Insert(0, listener);
    }

    public void RemoveListener(Action listener)
    {
        if (isInvoking) toRemove.Add(listener);
        else listeners.Remove(listener);
    }

    public void RemoveAllListeners()
    {
        if (isInvoking) mustClear = true;
        else listeners.Clear();
    }

    public void Invoke()
    {
        if (isInvoking) return;

        isInvoking = true;
        try
        {
            for (var i = 0; i < listeners.Count && !mustClear; i++)
            {
                if (IsDead(listeners[i])) toRemove.Add(listeners[i]);
                else listeners[i]();
            }
        }
        finally
        {
            isInvoking = false;
            if (mustClear) listeners.Clear();
            foreach (var listener in toRemove) listeners.Remove(listener);
            toRemove.Clear();
            mustClear = false;
        }
    }

    private static bool IsDead(Action listener) => listener.Target is IDestroyable { IsDestroyed: true };
}
