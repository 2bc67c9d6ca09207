namespace Pellomar.Game.Ui;

/// <summary>
/// Shows something only while a box with a certain tag touches this object's own: what a list has scrolled away costs nothing.
/// </summary>
public class TriggerItem3D : Component
{
    private readonly HashSet<Collider> inside = [];
    private Action? OnActivate;
    private Action? OnDeactivate;

    public string Tag { get; init; } = "TriggerParent";

    public required SceneObject ChildItem { get; init; }

    public bool IsActive { get; private set; }

    /// <summary>Held once, however often it is added.</summary>
    public void AddOnActivateListener(Action listener) => OnActivate = OnActivate - listener + listener;

    /// <inheritdoc cref="AddOnActivateListener"/>
    public void AddOnDeactivateListener(Action listener) => OnDeactivate = OnDeactivate - listener + listener;

    public void RemoveOnActivateListener(Action listener) => OnActivate -= listener;

    public void RemoveOnDeactivateListener(Action listener) => OnDeactivate -= listener;

    public void RemoveListener(Action listener)
    {
        RemoveOnActivateListener(listener);
        RemoveOnDeactivateListener(listener);
    }

    protected virtual void Active()
    {
        ChildItem.Active = IsActive = true;
        OnActivate?.Invoke();
    }

    protected virtual void Desactive()
    {
        ChildItem.Active = IsActive = false;
        OnDeactivate?.Invoke();
    }

    protected override void OnEnable()
    {
        inside.Clear();
        Desactive();
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Tag == Tag && inside.Add(other) && !IsActive) Active();
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (inside.Remove(other) && inside.Count == 0) Desactive();
    }
}
