namespace Pellomar.Engine;

public partial class SceneObject
{
    private bool active = true;
    private bool dying;

    /// <summary>The stage this object lives on; null while it is not live.</summary>
    public Stage? Stage { get; private set; }

    /// <summary>The object's own switch. It runs and shows only when all its ancestors are active too.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value) return;

            active = value;
            RefreshActive();
        }
    }

    public bool ActiveInTree { get; private set; }

    public bool IsDestroyed { get; private set; }

    /// <summary>Destroys the branch at the end of this frame.</summary>
    public void Destroy()
    {
        if (IsDestroyed || dying) return;

        dying = true;
        if (Stage is { } stage) stage.DestroyAtFrameEnd(this);
        else DestroyNow();
    }

    /// <summary>Destroys the branch at the end of the frame in which that many scaled seconds have passed.</summary>
    public void Destroy(float after)
    {
        if (after <= 0 || Stage is null) Destroy();
        else Stage.Delays.Add(this, Destroy, after);
    }

    /// <summary>Destroys the branch at once.</summary>
    public void DestroyNow()
    {
        if (IsDestroyed) return;

        Deactivate();
        Parent?.children.Remove(this);
        Parent = null;
        End();
    }

    /// <summary>Puts the branch under another parent, or off the stage.</summary>
    public virtual void SetParent(SceneObject? parent, bool keepWorld = true)
    {
        if (IsDestroyed || parent is { IsDestroyed: true })
            throw new InvalidOperationException($"'{Name}' cannot move to '{parent?.Name}': one of them is destroyed.");
        if (parent == Parent) return;
        for (var at = parent; at is not null; at = at.Parent)
            if (at == this) throw new InvalidOperationException($"'{Name}' cannot become a child of its own branch.");

        var place = keepWorld && Parent is not null && parent is not null ? new Placement(this, parent) : (Placement?)null;
        Parent?.children.Remove(this);
        Parent = parent;
        parent?.children.Add(this);
        place?.Apply(this);
        MarkMoved();

        if (Stage != parent?.Stage) Enter(parent?.Stage);
        RefreshActive();
    }

    /// <summary>For kinds of objects that keep lists of their own: called when the object appears or disappears.</summary>
    protected virtual void OnActiveChanged()
    {
    }

    internal void Enter(Stage? stage)
    {
        if (ActiveInTree) Deactivate();
        Stage = stage;
        foreach (var child in children) child.Enter(stage);
    }

    internal void RefreshActive()
    {
        var should = active && Stage is not null && (Parent is null ? Stage.Root == this : Parent.ActiveInTree);
        if (should == ActiveInTree) return;

        if (should)
        {
            Activate();
            StartRunning();
        }
        else Deactivate();
    }

    // Everything in the branch is created before anything in it is enabled, so that parts can meet each other.
    private void Activate()
    {
        ActiveInTree = true;
        OnActiveChanged();
        for (var i = 0; i < components.Count && ActiveInTree; i++) components[i].Create();
        for (var i = 0; i < children.Count && ActiveInTree; i++)
            if (children[i] is { active: true, ActiveInTree: false } child) child.Activate();
    }

    private void StartRunning()
    {
        for (var i = 0; i < components.Count && ActiveInTree; i++) components[i].RefreshRunning();
        for (var i = 0; i < children.Count && ActiveInTree; i++)
            if (children[i].ActiveInTree) children[i].StartRunning();
    }

    private void Deactivate()
    {
        if (!ActiveInTree) return;

        ActiveInTree = false;
        for (var i = 0; i < components.Count; i++)
        {
            components[i].RefreshRunning();
            components[i].StopRoutines();
        }

        for (var i = 0; i < children.Count; i++) children[i].Deactivate();
        OnActiveChanged();
    }

    private void End()
    {
        IsDestroyed = true;
        for (var i = children.Count - 1; i >= 0; i--) children[i].End();
        for (var i = components.Count - 1; i >= 0; i--) components[i].End();
        children.Clear();
        components.Clear();
        Stage = null;
    }
}
