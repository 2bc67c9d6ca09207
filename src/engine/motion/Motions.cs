namespace Pellomar.Engine;

/// <summary>All running motions of a stage.</summary>
internal sealed class Motions(Stage stage)
{
    private readonly List<Motion> running = [];

    public void Add(Motion motion) => running.Add(motion);

    public void Remove(Motion motion) => running.Remove(motion);

    /// <summary>Moves all of them on by a frame. Those that start meanwhile begin with the next one.</summary>
    public void Step()
    {
        var count = running.Count;
        for (var i = 0; i < count && i < running.Count; i++) stage.Guard(running[i], static motion => motion.Advance());
        running.RemoveAll(static motion => motion.IsDone);
    }

    public void Kill(object target)
    {
        foreach (var motion in running)
            if (motion.Target == target) motion.Kill();
    }

    public void Complete(object? target)
    {
        // Not those that a finished one starts: they might follow each other for ever.
        var count = running.Count;
        for (var i = 0; i < count; i++)
            if (target is null || running[i].Target == target) running[i].Complete();
    }
}
