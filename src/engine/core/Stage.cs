using System.Numerics;

namespace Pellomar.Engine;

/// <summary>
/// The whole runtime: clock, objects, input and collisions. The window drives one; without a window a stage runs by itself, with
/// its own clock and pointer, as fast as the machine can. One stage at a time.
/// </summary>
public sealed class Stage : IDisposable
{
    private static Stage? current;
    private readonly SynchronizationContext? contextBefore = SynchronizationContext.Current;
    private readonly MainThread mainThread;
    private readonly PointerTrackers pointers;
    private readonly List<SceneObject> toDestroy = [];

    public Stage(int seed = 1)
    {
        if (current is not null) throw new InvalidOperationException("A stage is already running: dispose it first.");

        current = this;
        Time.Reset();
        Input.Reset();
        GameRandom.Seed(seed);
        SynchronizationContext.SetSynchronizationContext(mainThread = new(this));
        Scenes = new(this);
        Loop = new(this);
        pointers = new(this);
        Collisions = new(this);
        Delays = new(this);
        Routines = new(this);
        Motions = new(this);
        Animators = new(this);
        Root = new("stage");
        Root.Enter(this);
        Root.RefreshActive();
    }

    public static Stage Current => current ?? throw new InvalidOperationException("No stage is running: create one first.");

    public static bool Exists => current is not null;

    /// <summary>The parent of all top objects.</summary>
    public SceneObject Root { get; }

    public Scenes Scenes { get; }

    /// <summary>
    /// Decides about errors thrown by components: true to go on. Without it, <see cref="Step"/> throws them, as tests want it.
    /// </summary>
    public Func<Exception, bool>? OnError { get; set; }

    internal FrameLoop Loop { get; }
    internal Collisions Collisions { get; }
    internal Delays Delays { get; }
    internal Routines Routines { get; }
    internal Motions Motions { get; }
    internal ComponentList<Animator> Animators { get; }

    public T Add<T>(T thing, Vector2? at = null) where T : SceneObject
    {
        if (at is { } place) thing.Position = place;
        Root.Add(thing);
        return thing;
    }

    public T? Find<T>() where T : class
    {
        foreach (var found in Root.AllBelow<T>())
            if ((found as SceneObject ?? (found as Component)?.Owner) is { ActiveInTree: true }) return found;

        return null;
    }

    /// <summary>The first object of that name, the top ones before those inside them.</summary>
    public SceneObject? Find(string name) => Root.Find(name) ?? Root.AllBelow<SceneObject>().FirstOrDefault(thing => thing.Name == name);

    /// <summary>Every box at a point of the world where no crop hides it, the nearest first.</summary>
    public void FindColliders(Vector2 point, List<Collider> found) => Collisions.Find(point, found);

    /// <summary>
    /// What a click on a point of the screen would have gone to in the last frame; null for nothing, and until the pointer has been used.
    /// </summary>
    public SceneObject? FindClickTarget(Vector2 point) => pointers.FindClickTarget(point);

    /// <summary>One frame. The order of its steps is a promise to the game's rules.</summary>
    public void Step(float seconds = Time.FrameDelta)
    {
        Time.Advance(seconds);
        mainThread.Pump();
        Scenes.Step();
        Loop.Start();
        pointers.Step();
        Collisions.Step();
        Loop.Update();
        Delays.Step();
        Routines.Step(frameEnd: false);
        Motions.Step();
        Animators.Call(static animator => animator.Advance());
        Mixer.Skip(seconds);
        Loop.LateUpdate();

        AfterUpdate?.Invoke();
        Routines.Step(frameEnd: true);
        Loop.FrameEnd();
        DestroyPending();
    }

    /// <summary>Runs regular frames for that long.</summary>
    public Stage Advance(float seconds)
    {
        for (var frames = (int)MathF.Round(seconds / Time.FrameDelta); frames > 0; frames--) Step();
        return this;
    }

    /// <summary>The updates of a frame are done: the window draws it now.</summary>
    internal event Action? AfterUpdate;

    /// <summary>
    /// Prepares the stage to be drawn: lays out new things, and puts the parts of animated objects where their clips want them. Rules must
    /// never read the place of a part, so that a match takes the same course drawn or headless.
    /// </summary>
    public void Pose()
    {
        Loop.ShowNew();
        Animators.Call(static animator => animator.Pose());
    }

    /// <summary>Jumps every running motion to its end.</summary>
    public void CompleteTweens() => Motions.Complete(null);

    public void TellFocus(bool focused)
    {
        if (!focused) Input.CancelAll();
        Tell(component => component.OnFocus(focused));
    }

    public void TellPause(bool paused) => Tell(component => component.OnPause(paused));

    public void TellQuit() => Tell(component => component.OnQuit());

    public void Dispose()
    {
        if (current != this) return;

        Root.DestroyNow();
        current = null;
        SynchronizationContext.SetSynchronizationContext(contextBefore);
    }

    internal void DestroyAtFrameEnd(SceneObject thing) => toDestroy.Add(thing);

    internal void Guard<T>(T subject, Action<T> work)
    {
        try
        {
            work(subject);
        }
        catch (Exception error) when (Report(error))
        {
        }
    }

    private bool Report(Exception error) => OnError?.Invoke(error) ?? false;

    private void Tell(Action<Component> news)
    {
        foreach (var component in Root.AllBelow<Component>().Where(component => component.Running).ToList()) Guard(component, news);
    }

    // The list may grow during this loop: what is destroyed meanwhile goes too.
    private void DestroyPending()
    {
        for (var i = 0; i < toDestroy.Count; i++) toDestroy[i].DestroyNow();
        toDestroy.Clear();
    }
}
