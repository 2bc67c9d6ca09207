using System.Runtime.InteropServices;

namespace Pellomar.Game.Util;

/// <summary>
/// Calls an operation once, some seconds from now. One entry per operation: adding it again moves it. Operations of
/// deactivated objects still run, those of destroyed ones vanish.
/// </summary>
public sealed class SetTimeout : Component
{
    private record struct Appel(Action? Methode, double Echeance, int FramesDues, int MinFrames, bool Unscaled);

    // Due calls run in the order of their places; the place freed last is taken first.
    private static readonly List<Appel> places = [];
    private static readonly Stack<int> libres = [];
    private static readonly Dictionary<Action, int> parMethode = [];
    private static readonly List<Action> dus = [];
    private static SetTimeout? instance;
    private static double current;
    private static double currentUnscaled;

    /// <param name="minFrames">How many frames find the call due before it runs.</param>
    /// <param name="unscaled">Counts real time, whatever the speed of the game.</param>
    public static void Add(Action method, float delay, int minFrames = 1, bool unscaled = false)
    {
        if (!instance.IsAlive() && Stage.Exists) instance = Services.Get<SetTimeout>();
        if (!parMethode.TryGetValue(method, out var place))
        {
            if (!libres.TryPop(out place))
            {
                place = places.Count;
                places.Add(default);
            }

            parMethode.Add(method, place);
        }

        places[place] = new(method, Horloge(unscaled) + delay, 0, minFrames, unscaled);
    }

    public static void Remove(Action method)
    {
        if (!parMethode.Remove(method, out var place)) return;

        places[place] = default;
        libres.Push(place);
    }

    protected override void OnUpdate()
    {
        current += Time.Delta;
        currentUnscaled += Time.UnscaledDelta;
        if (parMethode.Count == 0) return;

        foreach (ref var appel in CollectionsMarshal.AsSpan(places))
        {
            if (appel.Methode is null || Horloge(appel.Unscaled) < appel.Echeance) continue;
            if (appel.FramesDues++ >= appel.MinFrames) dus.Add(appel.Methode);
        }

        // All leave before the first one runs: a call may add itself again.
        foreach (var method in dus) Remove(method);
        foreach (var method in dus) Appeler(method);
        dus.Clear();
    }

    /// <summary>The timers end with their stage.</summary>
    protected override void OnDestroy()
    {
        places.Clear();
        libres.Clear();
        parMethode.Clear();
        current = currentUnscaled = 0;
    }

    private static double Horloge(bool unscaled) => unscaled ? currentUnscaled : current;

    private static void Appeler(Action method)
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
