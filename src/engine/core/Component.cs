namespace Pellomar.Engine;

/// <summary>
/// One ability of a scene object. Override the steps it needs; they come in this order: <see cref="OnCreate"/> once,
/// <see cref="OnEnable"/>, <see cref="OnStart"/> once before the first regular step, then every frame
/// <see cref="OnUpdate"/> and <see cref="OnLateUpdate"/>; at the end <see cref="OnDisable"/> and <see cref="OnDestroy"/>.
/// </summary>
public abstract partial class Component : IDestroyable
{
    internal readonly Steps steps;
    internal bool started;
    private SceneObject? owner;
    private bool created;
    private bool enabled = true;

    protected Component() => steps = StepsOf.Type(GetType());

    public SceneObject Owner => owner ?? throw new InvalidOperationException($"{GetType().Name} is not added to an object yet.");

    public Stage Stage => Owner.Stage ?? throw new InvalidOperationException($"{GetType().Name} of '{Owner.Name}' is not on a stage.");

    public bool IsDestroyed { get; private set; }

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;

            enabled = value;
            RefreshRunning();
        }
    }

    /// <summary>Enabled, on an active object, and taking its steps.</summary>
    public bool Running { get; private set; }

    /// <summary>Counts the times it was switched on: what was noted during one presence does not hold in the next.</summary>
    internal int Presence { get; private set; }

    public T? Get<T>() where T : class => Owner.Get<T>();

    /// <summary>Takes this component off its object, at once.</summary>
    public void Destroy()
    {
        if (IsDestroyed) return;

        Enabled = false;
        owner?.Forget(this);
        End();
    }

    protected virtual void OnCreate() { }
    protected virtual void OnEnable() { }
    protected internal virtual void OnStart() { }
    protected internal virtual void OnUpdate() { }
    protected internal virtual void OnLateUpdate() { }

    /// <summary>
    /// A component that appears during a frame is drawn in it, but has its <see cref="OnStart"/> only in the next: arrange here what would
    /// be drawn out of place. Without pictures it is never called.
    /// </summary>
    protected internal virtual void OnFirstPicture() { }

    protected virtual void OnDisable() { }
    protected virtual void OnDestroy() { }

    /// <summary>Called after everything else of the frame, the picture included.</summary>
    protected internal virtual void OnFrameEnd() { }

    /// <summary>Called once after a scene load, when all objects of the new scene have had their <see cref="OnStart"/>.</summary>
    protected internal virtual void OnSceneReady() { }

    protected internal virtual void OnFocus(bool focused) { }
    protected internal virtual void OnPause(bool paused) { }
    protected internal virtual void OnQuit() { }

    protected internal virtual void OnTriggerEnter(Collider other) { }
    protected internal virtual void OnTriggerExit(Collider other) { }

    /// <summary>False for a component whose pointer steps somebody else calls.</summary>
    protected internal virtual bool HearsPointer => true;

    /// <summary>For a component that takes clicks: the mouse turns into a hand over it.</summary>
    protected internal virtual bool ShowsHand => true;

    /// <summary>For one that takes clicks to write in a text: the mouse turns into a text cursor over it.</summary>
    protected internal virtual bool ShowsTextCursor => false;

    protected internal virtual void OnPointerEnter() { }
    protected internal virtual void OnPointerOver() { }
    protected internal virtual void OnPointerExit() { }
    protected internal virtual void OnPointerDown() { }
    protected internal virtual void OnPointerUp() { }
    protected internal virtual void OnClick() { }
    protected internal virtual void OnDragStart() { }
    protected internal virtual void OnDrag() { }
    protected internal virtual void OnDragEnd() { }
    protected internal virtual void OnScroll() { }

    internal void Attach(SceneObject to)
    {
        if (owner is not null) throw new InvalidOperationException($"{GetType().Name} already belongs to '{owner.Name}'.");

        owner = to;
    }

    internal void Create()
    {
        if (created) return;

        created = true;
        Stage.Guard(this, static component => component.OnCreate());
    }

    internal void RefreshRunning()
    {
        var should = created && enabled && Owner.ActiveInTree;
        if (should == Running) return;

        Running = should;
        var stage = Owner.Stage!;
        if (should)
        {
            Presence++;
            stage.Loop.Add(this);
            stage.Guard(this, static component => component.OnEnable());
        }
        else stage.Guard(this, static component => component.OnDisable());
    }

    internal void End()
    {
        if (IsDestroyed) return;

        IsDestroyed = true;
        StopRoutines();
        if (created) (owner?.Stage ?? Stage.Current).Guard(this, static component => component.OnDestroy());
    }
}
