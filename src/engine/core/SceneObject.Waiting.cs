namespace Pellomar.Engine;

public partial class SceneObject
{
    private Waiter? waiter;

    private Waiter Waits => waiter ??= Attach(new Waiter());

    /// <inheritdoc cref="Component.Run"/>
    public Routine Run(IEnumerator<Wait> steps) => Waits.Run(steps);

    /// <summary>Stops the object's own routines, not those of its components.</summary>
    public void StopRoutines() => waiter?.StopRoutines();

    /// <inheritdoc cref="Component.After"/>
    public void After(float seconds, Action operation) => Waits.After(seconds, operation);

    /// <summary>Drops all waiting calls of one operation, but not those of the components.</summary>
    public void Cancel(Action operation) => waiter?.Cancel(operation);

    /// <summary>Drops all waiting calls of the object itself, not those of its components.</summary>
    public void CancelAll() => waiter?.CancelAll();

    /// <summary>Owns what the object waits for; it comes with the first wait.</summary>
    private sealed class Waiter : Component;
}
