namespace Pellomar.Engine;

/// <summary>A component for one kind of object only, whose members it uses.</summary>
public abstract class Component<T> : Component where T : SceneObject
{
    public new T Owner =>
        base.Owner as T ?? throw new InvalidOperationException($"{GetType().Name} belongs on a {typeof(T).Name}, not on {base.Owner}.");
}
