using System.Collections;

namespace Pellomar.Engine;

/// <summary>
/// A node of the scene: a place, children, and the components that give it life. It becomes live when it, or an ancestor,
/// is added to a <see cref="Engine.Stage"/>; before that nothing runs.
/// </summary>
public partial class SceneObject(string name = "") : IDestroyable, IEnumerable
{
    internal readonly List<SceneObject> children = [];
    internal readonly List<Component> components = [];

    /// <summary>All steps that any of its components has ever taken part in.</summary>
    internal Steps steps;

    public string Name { get; set; } = name;

    public string Tag { get; set; } = "";

    /// <summary>Stays when another scene is loaded. Only a top object can be kept.</summary>
    public bool KeepAcrossScenes { get; set; }

    public SceneObject? Parent { get; private set; }

    public IReadOnlyList<SceneObject> Children => children;

    public IReadOnlyList<Component> Components => components;

    /// <summary>
    /// For trees written with properties: <c>new Image("ui/panel") { Position = place, Contents = { text, new Mask() } }</c>.
    /// </summary>
    public SceneObject Contents => this;

    public int SiblingIndex
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is null) return;

            Parent.children.Remove(this);
            Parent.children.Insert(Math.Clamp(value, 0, Parent.children.Count), this);
        }
    }

    public void Add(SceneObject child) => child.SetParent(this, keepWorld: false);

    public void Add(Component component)
    {
        if (IsDestroyed) throw new InvalidOperationException($"'{Name}' is destroyed: nothing can be added to it.");

        component.Attach(this);
        components.Add(component);
        steps |= component.steps;
        if (ActiveInTree)
        {
            component.Create();
            component.RefreshRunning();
        }
    }

    /// <summary>Adds a component and hands it back.</summary>
    public T Attach<T>(T component) where T : Component
    {
        Add(component);
        return component;
    }

    internal void Forget(Component component) => components.Remove(component);

    /// <summary>This object itself or its first component of that type, else null.</summary>
    public T? Get<T>() where T : class
    {
        if (this is T self) return self;

        foreach (var component in components)
            if (component is T found && !component.IsDestroyed) return found;

        return null;
    }

    /// <summary>Like <see cref="Get{T}"/>, searched through the whole branch, this object first.</summary>
    public T? GetBelow<T>() where T : class
    {
        if (Get<T>() is { } found) return found;

        foreach (var child in children)
            if (child.GetBelow<T>() is { } below) return below;

        return null;
    }

    /// <summary>Like <see cref="Get{T}"/>, searched upwards, this object first.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var at = this; at is not null; at = at.Parent)
            if (at.Get<T>() is { } found) return found;

        return null;
    }

    /// <summary>Everything of that type in the branch, parents before children.</summary>
    public IEnumerable<T> AllBelow<T>() where T : class
    {
        if (this is T self) yield return self;

        foreach (var component in components)
            if (component is T found) yield return found;

        foreach (var child in children)
            foreach (var below in child.AllBelow<T>()) yield return below;
    }

    /// <summary>The child at a path of names, "body/face", else null.</summary>
    public SceneObject? Find(string path)
    {
        var slash = path.IndexOf('/');
        var first = slash < 0 ? path.AsSpan() : path.AsSpan(0, slash);
        foreach (var child in children)
            if (first.SequenceEqual(child.Name)) return slash < 0 ? child : child.Find(path[(slash + 1)..]);

        return null;
    }

    IEnumerator IEnumerable.GetEnumerator() => children.GetEnumerator();

    public override string ToString() => $"{GetType().Name} '{Name}'";
}
