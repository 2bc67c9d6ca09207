namespace Pellomar.Engine;

/// <summary>Calls the components that take part in each step of a frame.</summary>
internal sealed class FrameLoop(Stage stage)
{
    private readonly List<Component> starting = [];
    private readonly ComponentList<Component> updating = new(stage);
    private readonly ComponentList<Component> updatingLate = new(stage);
    private readonly ComponentList<Component> endingFrames = new(stage);

    /// <summary>Takes in a component that was just switched on. Its <see cref="Component.OnStart"/> comes before all other steps.</summary>
    public void Add(Component component)
    {
        if (!component.started)
        {
            starting.Add(component);
            return;
        }

        if ((component.steps & Steps.Update) != 0) updating.Add(component);
        if ((component.steps & Steps.LateUpdate) != 0) updatingLate.Add(component);
        if ((component.steps & Steps.FrameEnd) != 0) endingFrames.Add(component);
    }

    /// <summary>Gives new components their <see cref="Component.OnStart"/>, and in the same pass those that one of them enables.</summary>
    public void Start()
    {
        for (var i = 0; i < starting.Count; i++)
        {
            var component = starting[i];
            if (component.started || !component.Running) continue;

            component.started = true;
            Add(component);
            stage.Guard(component, static it => it.OnStart());
        }

        starting.Clear();
    }

    /// <summary>
    /// Calls <see cref="Component.OnFirstPicture"/> on components that were switched on in this frame: their
    /// <see cref="Component.OnStart"/> comes only in the next.
    /// </summary>
    public void ShowNew()
    {
        for (var i = 0; i < starting.Count; i++)
            if (starting[i].Running) stage.Guard(starting[i], static it => it.OnFirstPicture());
    }

    public void Update() => updating.Call(static it => it.OnUpdate());
    public void LateUpdate() => updatingLate.Call(static it => it.OnLateUpdate());
    public void FrameEnd() => endingFrames.Call(static it => it.OnFrameEnd());
}
