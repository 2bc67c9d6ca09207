using System.Runtime.InteropServices;

namespace Pellomar.Game.Util;

/// <summary>
/// Calls an operation once, some seconds from now. One entry per operation: adding it again moves it. Operations of
/// deactivated objects still run, those of destroyed ones vanish.
/// </summary>
public sealed class SetTimeout : Component
{
    private record struct Call(Action? Method, double DueTime, int DueFrames, int MinFrames, bool Unscaled);

    // Due calls run in the order of their places; the place freed last is taken first.
    private static readonly List<Call> slots = [];
    private static readonly Stack<int> free = [];
    private static readonly Dictionary<Action, int> byMethod = [];
    private static readonly List<Action> due = [];
    private static SetTimeout? instance;
    private static double current;
    private static double currentUnscaled;

    /// <param name="minFrames">How many frames the call still waits once it is due.</param>
    /// <param name="unscaled">Counts real time, whatever the speed of the game.</param>
    public static void Add(Action method, float delay, int minFrames = 1, bool unscaled = false)
    {
        if (!instance.IsAlive() && Stage.Exists) instance = Services.Get<SetTimeout>();
        if (!byMethod.TryGetValue(method, out var slot))
        {
            if (!free.TryPop(out slot))
            {
                slot = slots.Count;
                slots.Add(default);
            }

            byMethod.Add(method, slot);
        }

        slots[slot] = new(method, GetTime(unscaled) + delay, 0, minFrames, unscaled);
    }

    public static void Remove(Action method)
    {
        if (!byMethod.Remove(method, out var slot)) return;

        slots[slot] = default;
        free.Push(slot);
    }

    protected override void OnUpdate()
    {
        current += Time.Delta;
        currentUnscaled += Time.UnscaledDelta;
        if (byMethod.Count == 0) return;

        foreach (ref var call in CollectionsMarshal.AsSpan(slots))
        {
            if (call.Method is null || GetTime(call.Unscaled) < call.DueTime) continue;
            if (call.DueFrames++ >= call.MinFrames) due.Add(call.Method);
        }

        // All leave before the first one runs: a call may add itself again.
        foreach (var method in due) Remove(method);
        foreach (var method in due) Invoke(method);
        due.Clear();
    }

    /// <summary>The timers end with their stage.</summary>
    protected override void OnDestroy()
    {
        slots.Clear();
        free.Clear();
        byMethod.Clear();
        current = currentUnscaled = 0;
    }

    private static double GetTime(bool unscaled) => unscaled ? currentUnscaled : current;

    private static void Invoke(Action method)
    {
        if (method.Target is IDestroyable { IsDestroyed: true }) return;
        try
        {
            method();
        }
        catch (Exception e)
        {
            Log.Error($"[SetTimeout] {method.Method.DeclaringType?.Name}.{method.Method.Name}: {e}");
        }
    }
}
