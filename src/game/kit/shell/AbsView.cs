namespace Pellomar.Game.Shell;

/// <summary>
/// The main view of a scene. It reports to <see cref="GameController.OnViewAwake"/> when it is created: then it is prepared behind the
/// loading screen, fades in with its branch, and starts. In a scene that runs alone it does so by itself.
/// </summary>
public abstract class AbsView : Component
{
    private bool started;

    /// <summary>Prepared: it may be shown.</summary>
    public bool IsDone { get; protected set; }

    /// <summary>From 0 to 1 while it prepares, for the loading gauge.</summary>
    public float Progress { get; protected set; }

    /// <summary>Lays itself out for the screen, before it is shown.</summary>
    public virtual void ResolutionChanged() { }

    /// <summary>Shows what the models hold now.</summary>
    public virtual void UpdateView() { }

    /// <summary>Sets <see cref="IsDone"/> at its end.</summary>
    public virtual IEnumerator<Wait> PrepareView()
    {
        Progress = 0.15f;
        yield return Wait.Frame;
        Progress = 1;
        IsDone = true;
    }

    public virtual void StartView() { }

    /// <summary>Begins the way out, and says how many seconds it takes.</summary>
    public virtual float StopView() => 0;

    public void DoStartView()
    {
        started = true;
        Owner.FadeAllTo(1, 0.25f);
        StartView();
    }

    protected override void OnStart()
    {
        if (started) return;

        Owner.Look.Alpha = 0;
        if (!GameController.Instance.IsAlive()) Run(RunAlone());
    }

    private IEnumerator<Wait> RunAlone()
    {
        yield return Run(PrepareView());
        ResolutionChanged();
        UpdateView();
        DoStartView();
    }
}
