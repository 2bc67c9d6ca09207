namespace Pellomar.Engine;

public abstract partial class Component
{
    internal int routineCount;

    /// <summary>
    /// Runs steps spread over frames, up to the first wait at once. They end when this component's object is deactivated. To stop them
    /// earlier, keep what this returns.
    /// </summary>
    public Routine Run(IEnumerator<Wait> steps) => Stage.Routines.Start(this, steps);

    public void StopRoutines()
    {
        if (routineCount > 0) Owner.Stage?.Routines.Stop(this);
    }

    /// <summary>
    /// Calls an operation once, that many scaled seconds from now. Several calls of one operation can wait side by side, and they
    /// come even when the object has been deactivated meanwhile; only destruction drops them.
    /// </summary>
    public void After(float seconds, Action operation) => Stage.Delays.Add(this, operation, seconds);

    /// <summary>Drops all waiting calls of one operation.</summary>
    public void Cancel(Action operation) => Owner.Stage?.Delays.Cancel(this, operation);

    /// <summary>Drops all waiting calls of this component.</summary>
    public void CancelAll() => Owner.Stage?.Delays.Cancel(this, null);
}
