namespace Pellomar.Engine;

/// <summary>The components that take part in each step of a frame, in the order in which they were enabled.</summary>
internal sealed class FrameLoop(Stage stage)
{
    private readonly List<Component> starting = [];
    private readonly StepList[] lists = [new(Steps.Update), new(Steps.LateUpdate), new(Steps.FixedUpdate), new(Steps.FrameEnd)];

    public void Add(Component component)
    {
        if (!component.started) starting.Add(component);
        foreach (var list in lists) list.Add(component);
    }

    public void Remove(Component component)
    {
        if (!component.started) starting.Remove(component);
        foreach (var list in lists) list.Remove(component);
    }

    /// <summary>First frames; a component enabled by one of them has its own in the same pass.</summary>
    public void Start()
    {
        while (starting.Count > 0)
        {
            var component = starting[0];
            starting.RemoveAt(0);
            component.started = true;
            stage.Guard(component, static component => component.Take(Steps.None));
        }
    }

    public void Update() => lists[0].Run(stage);
    public void LateUpdate() => lists[1].Run(stage);
    public void FixedUpdate() => lists[2].Run(stage);
    public void FrameEnd() => lists[3].Run(stage);

    /// <summary>Callbacks may add and remove components while the list runs: added ones wait for the next frame.</summary>
    private sealed class StepList(Steps step)
    {
        private readonly List<Component?> items = [];
        private bool running;
        private bool holes;

        public void Add(Component component)
        {
            if ((component.steps & step) != 0) items.Add(component);
        }

        public void Remove(Component component)
        {
            if ((component.steps & step) == 0) return;

            var at = items.IndexOf(component);
            if (at < 0) return;

            if (running) (items[at], holes) = (null, true);
            else items.RemoveAt(at);
        }

        public void Run(Stage stage)
        {
            running = true;
            var count = items.Count;
            for (var i = 0; i < count; i++)
            {
                var component = items[i];
                if (component is not { started: true }) continue;

                try
                {
                    component.Take(step);
                }
                catch (Exception error) when (stage.Report(error))
                {
                }
            }

            running = false;
            if (holes) items.RemoveAll(static item => item is null);
            holes = false;
        }
    }
}
