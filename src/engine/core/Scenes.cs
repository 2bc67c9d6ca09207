namespace Pellomar.Engine;

/// <summary>A scene by name: a function that builds its objects and, for large ones, the pictures to prepare first.</summary>
public sealed record SceneSource(string Name, Func<SceneObject> Build)
{
    /// <summary>Work to spread over the frames of a load. It yields the share that is done, from 0 to 1.</summary>
    public Func<IEnumerable<float>>? Prepare { get; init; }
}

/// <summary>Loads scenes; each replaces all objects but the kept ones.</summary>
public sealed class Scenes
{
    private static readonly Dictionary<string, SceneSource> known = [];
    private readonly Stage stage;
    private readonly List<SceneLoad> loads = [];
    private readonly List<Component> fresh = [];

    internal Scenes(Stage stage) => this.stage = stage;

    public static IEnumerable<SceneSource> Known => known.Values;

    public string Current { get; private set; } = "";

    /// <summary>Told after the objects of a new scene have been created.</summary>
    public event Action<string>? Loaded;

    public static void Register(string name, Func<SceneObject> build) => Register(new SceneSource(name, build));

    public static void Register(SceneSource source) => known[source.Name] = source;

    public static bool Exists(string name) => known.ContainsKey(name);

    /// <summary>Loads at once.</summary>
    public void Load(string name)
    {
        var load = new SceneLoad(Source(name));
        while (!load.PrepareSome()) { }
        Activate(load);
    }

    /// <summary>
    /// Loads over several frames. The new scene appears when it is ready and <see cref="SceneLoad.AllowActivation"/> is true.
    /// </summary>
    public SceneLoad LoadInSteps(string name, bool allowActivation = true)
    {
        var load = new SceneLoad(Source(name)) { AllowActivation = allowActivation };
        loads.Add(load);
        return load;
    }

    /// <summary>Drops a scene that is being loaded: it never appears.</summary>
    public void Cancel(SceneLoad load)
    {
        if (loads.Remove(load)) load.Drop();
    }

    internal void Step()
    {
        if (fresh.Count > 0) TellReady();
        for (var i = 0; i < loads.Count; i++)
        {
            var load = loads[i];
            if (!load.PrepareSome() || !load.AllowActivation) continue;

            loads.RemoveAt(i);
            stage.Guard(load, Activate);
            break;
        }
    }

    private static SceneSource Source(string name) =>
        known.GetValueOrDefault(name) ?? throw new ArgumentException($"No scene is called '{name}': register it with Scenes.Register.");

    private void Activate(SceneLoad load)
    {
        for (var i = stage.Root.Children.Count - 1; i >= 0; i--)
            if (!stage.Root.Children[i].KeepAcrossScenes) stage.Root.Children[i].DestroyNow();

        Current = load.Source.Name;
        var scene = load.Source.Build();
        stage.Root.Add(scene);
        fresh.Clear();
        fresh.AddRange(scene.AllBelow<Component>().Where(component => (component.steps & Steps.SceneReady) != 0));
        load.Finish();
        Loaded?.Invoke(Current);
    }

    // In the frame after the load, once every object that was active has had its OnStart.
    private void TellReady()
    {
        var ready = fresh.ToArray();
        fresh.Clear();
        stage.Loop.Start();
        foreach (var component in ready)
            if (component is { IsDestroyed: false, Running: true }) stage.Guard(component, static component => component.OnSceneReady());
    }
}

/// <summary>A scene that is being loaded.</summary>
public sealed class SceneLoad
{
    private readonly IEnumerator<float>? work;

    internal SceneLoad(SceneSource source)
    {
        Source = source;
        work = source.Prepare?.Invoke().GetEnumerator();
    }

    internal SceneSource Source { get; }

    public float Progress { get; private set; }

    /// <summary>Prepared; waits only for <see cref="AllowActivation"/>.</summary>
    public bool IsReady { get; private set; }

    public bool IsDone { get; private set; }

    /// <summary>Hold a load back with false, and release it when the screen is covered.</summary>
    public bool AllowActivation { get; set; } = true;

    internal bool PrepareSome()
    {
        if (IsReady) return true;

        if (work?.MoveNext() == true)
        {
            Progress = 0.9f * work.Current;
            return false;
        }

        Progress = 0.9f;
        return IsReady = true;
    }

    internal void Drop() => work?.Dispose();

    internal void Finish()
    {
        Drop();
        Progress = 1;
        IsDone = true;
    }
}
