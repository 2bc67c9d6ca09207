/*
 * Holds calls sorted by due time and runs those whose time has come. Step moves them from waiting
 * to due before running any, so an operation may add or cancel calls meanwhile. A call added then
 * waits for the next Step, even with a delay of 0.
 */
namespace Pellomar.Engine;

/// <summary>Operations of objects and components that wait for their time.</summary>
internal sealed class Delays(Stage stage)
{
    private record struct Call(IDestroyable Owner, Action Operation, double Due);

    private readonly List<Call> waiting = [];
    private readonly List<Call> due = [];
    /// <summary>
    /// Due time of the first waiting call, so that Step can return at once. After a Cancel it may
    /// be too early, which costs only one empty pass.
    /// </summary>
    private double next = double.MaxValue;

    public void Add(IDestroyable owner, Action operation, float seconds)
    {
        var call = new Call(owner, operation, Time.now + Math.Max(0, seconds) - Time.Tolerance);
        // Kept in the order of their time; equal times in the order they came.
        var at = waiting.Count;
        while (at > 0 && waiting[at - 1].Due > call.Due) at--;
        waiting.Insert(at, call);
        next = waiting[0].Due;
    }

    public void Cancel(IDestroyable owner, Action? operation)
    {
        Cancel(waiting, owner, operation);
        Cancel(due, owner, operation);
    }

    public void Step()
    {
        if (Time.now < next) return;

        var count = 0;
        while (count < waiting.Count && waiting[count].Due <= Time.now) count++;
        for (var i = 0; i < count; i++) due.Add(waiting[i]);
        waiting.RemoveRange(0, count);

        // Taken one by one from the shared list, so that Cancel also reaches calls that are due in
        // this same Step but have not run yet.
        while (due.Count > 0)
        {
            var call = due[0];
            due.RemoveAt(0);
            if (!call.Owner.IsDestroyed) stage.Guard(call.Operation, static operation => operation());
        }

        next = waiting.Count > 0 ? waiting[0].Due : double.MaxValue;
    }

    private static void Cancel(List<Call> calls, IDestroyable owner, Action? operation)
    {
        // Backwards, so that a removal does not shift entries still to be checked.
        for (var i = calls.Count - 1; i >= 0; i--)
            if (calls[i].Owner == owner && (operation is null || calls[i].Operation == operation)) calls.RemoveAt(i);
    }
}
