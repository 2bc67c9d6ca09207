namespace Pellomar.Game.Ui;

/// <summary>
/// Shows something only while a box with a certain tag touches this object's own: what a list has scrolled away costs nothing.
/// </summary>
public class TriggerItem3D : Component
{
    private readonly HashSet<Collider> dedans = [];

    public string Tag { get; init; } = "TriggerParent";

    public required SceneObject ChildItem { get; init; }

    public event Action? OnActivate;

    public event Action? OnDeactivate;

    public bool IsActive { get; private set; }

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
        dedans.Clear();
        Desactive();
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Tag == Tag && dedans.Add(other) && !IsActive) Active();
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (dedans.Remove(other) && dedans.Count == 0) Desactive();
    }
}
