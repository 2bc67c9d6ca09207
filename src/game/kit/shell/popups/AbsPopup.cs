namespace Pellomar.Game.Shell;

/// <summary>
/// A window of <see cref="PopupsManager"/>: how it comes, how it goes, and who is told. It serves one request after another.
/// </summary>
public abstract class AbsPopup : Component
{
    private enum Phase { Hidden, Entering, Shown, Leaving }

    private const float hiddenScale = 3;

    private Phase phase;
    private bool overlayFromReadyToShow;

    /// <summary>While false, <see cref="Show"/> puts up the waiting overlay in its place.</summary>
    public bool readyToShow { get; set; } = true;

    public float targetScale { get; protected set; } = 1;

    /// <summary>Told once, when it has closed.</summary>
    public Action? PopupHided { get; set; }

    public bool isShow => phase is Phase.Entering or Phase.Shown;

    /// <summary>Fully shown: its way in has ended.</summary>
    public bool PopupReady => phase == Phase.Shown;

    protected DataPopup? datapopup { get; private set; }

    public virtual void ResolutionChanged() { }

    public virtual void UpdateView() { }

    public virtual void InitialisationAffichage(DataPopup? param)
    {
        datapopup = param;
        phase = Phase.Hidden;
        Owner.KillTweens();
        Owner.Scale = new(hiddenScale);
        Owner.Position = default;
        Owner.Look.Alpha = 0;
        UpdateView();
        Show();
    }

    public void Show()
    {
        if (isShow) return;
        if (!readyToShow)
        {
            overlayFromReadyToShow = true;
            ScreenLoader.ShowOverlay();
            return;
        }

        HideOverlay();
        phase = Phase.Entering;
        Owner.KillTweens();
        Enter().Then(_appeared);
    }

    public virtual void Close() => Hide();

    public void Hide()
    {
        if (!isShow) return;

        phase = Phase.Leaving;
        Owner.KillTweens();
        Exit().Then(_disapeared);
    }

    /// <summary>At once, without any callback.</summary>
    public virtual void ForceClose()
    {
        Owner.KillTweens();
        HideOverlay();
        PutAway();
    }

    /// <summary>Starts the way in, and returns the motion that ends it.</summary>
    protected virtual Motion Enter()
    {
        Owner.FadeAllTo(1, 0.15f);
        return Owner.ScaleTo(targetScale, 0.25f, Ease.OutBack);
    }

    /// <summary>Starts the way out, and returns the motion that ends it.</summary>
    protected virtual Motion Exit()
    {
        Owner.FadeAllTo(0, 0.2f).After(0.2f);
        return Owner.ScaleTo(hiddenScale, 0.35f, Ease.InBack);
    }

    protected virtual void OnBeforeClose() { }

    protected virtual void OnAfterClose() { }

    protected virtual void DisposePopup() => datapopup = null;

    private void _appeared()
    {
        phase = Phase.Shown;
        Owner.KillTweens();
        Owner.Look.Alpha = 1;
    }

    private void _disapeared()
    {
        OnBeforeClose();
        var (notify, onClose) = (PopupHided, datapopup?.onClose);
        PopupHided = null;
        PutAway();
        notify?.Invoke();
        onClose?.Invoke();
        OnAfterClose();
    }

    private void PutAway()
    {
        DisposePopup();
        phase = Phase.Hidden;
        Owner.Active = false;
    }

    private void HideOverlay()
    {
        if (overlayFromReadyToShow) ScreenLoader.HideOverlay();
        overlayFromReadyToShow = false;
    }
}
