/*
 * Keeps the started routines of a stage in one list and resumes them in two passes per frame, one
 * after the delays and one at frame end. Start runs the first step at once; Stop leaves entries in
 * the list, and only the frame-end pass removes the done ones.
 */
namespace Pellomar.Engine;

/// <summary>All running routines of a stage.</summary>
internal sealed class Routines(Stage stage)
{
    private static readonly Dictionary<Type, string> methods = [];
    private readonly List<Routine> running = [];

    public Routine Start(Component owner, IEnumerator<Wait> steps)
    {
        var routine = new Routine(owner, steps);
        owner.routineCount++;
        if (!owner.Owner.ActiveInTree)
        {
            Log.Warn($"[Routines] {owner.GetType().Name}.{MethodOf(steps)} was not started: '{owner.Owner.Name}' is not active.");
            routine.Stop();
            return routine;
        }

        // Listed before its first step, so that a Stop for the owner called within that step finds
        // it.
        running.Add(routine);
        stage.Guard(routine, static routine => routine.Continue());
        return routine;
    }

    public void Stop(Component owner)
    {
        for (var i = 0; i < running.Count; i++)
            if (running[i].owner == owner) running[i].Stop();
    }

    /// <summary>Resumes what is due; those that start meanwhile have already had their first step.</summary>
    public void Step(bool frameEnd)
    {
        // Fixed before the loop: a routine started by a step lands behind this count and isn't
        // resumed again in the same pass.
        var count = running.Count;
        for (var i = 0; i < count; i++)
        {
            var routine = running[i];
            if (routine.IsDone || routine.AwaitsFrameEnd != frameEnd) continue;

            if (frameEnd) stage.Guard(routine, static routine => routine.ContinueAtFrameEnd());
            else stage.Guard(routine, static routine => routine.Continue());
        }

        // Removal waits until the loop is over, since it shifts indexes; until then IsDone skips
        // the finished ones.
        if (frameEnd) running.RemoveAll(static routine => routine.IsDone);
    }

    // The compiler names the type of an iterator "<Method>d__5".
    public static string MethodOf(IEnumerator<Wait> steps)
    {
        var type = steps.GetType();
        if (!methods.TryGetValue(type, out var name))
        {
            // "<Blink>d__5" gives end 6 and the name "Blink"; with no '>' or nothing before it,
            // the whole type name stays.
            var end = type.Name.IndexOf('>');
            methods[type] = name = end > 1 ? type.Name[1..end] : type.Name;
        }

        return name;
    }
}
