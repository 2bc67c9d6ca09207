namespace Pellomar.Game.Home;

// How every sheet comes and goes.
public abstract partial class Abs_Fiche
{
    private const float defaultEntryDelay = 0.125f, slideDuration = 0.225f, halfwayDelay = 0.1375f;
    private static readonly Ease entry = Ease.OutBackBy(1.25f), exit = Ease.InBackBy(1.25f);

    /// <param name="parentFiche">The sheet's frame, which slides in and out.</param>
    protected Abs_Fiche(Element parentFiche)
    {
        this.parentFiche = parentFiche;
        parentFiche.Active = false;
        new Element(GetType().Name) { parentFiche, new SortGroup() }.FillParent().Add(this);
    }

    public Element parentFiche { get; }

    public bool opened { get; private set; }

    /// <summary>The sheet has slid away for a side trip: not <see cref="opened"/>, but still counted.</summary>
    public bool IsAside { get; private set; }

    /// <summary>What a click beside the sheet does; null for nothing.</summary>
    protected virtual Action? BlockerAction => Leave;

    /// <summary>Seconds from its opening to its slide.</summary>
    protected virtual float EntryDelay => defaultEntryDelay;

    /// <summary>Fills the sheet and slides it in, over those that are open. Nothing while it is shown.</summary>
    /// <param name="viaLeft">For a sheet that comes back from a side trip.</param>
    public void AfficherFiche(bool viaLeft = false)
    {
        if (opened) return;

        var isCounted = IsAside && NbPopUps > 0;
        Enter(viaLeft, EntryDelay);
        if (!isCounted) OpenPopUp();
        Populate();
    }

    /// <summary>Slides it out. Nothing unless it is shown.</summary>
    /// <param name="desactiveRaycast">False leaves out the pause of all clicks: for a pot that opens next, and blocks them itself.</param>
    public void Close(bool desactiveRaycast = true)
    {
        if (!opened) return;

        Exit(viaLeft: false);
        After(halfwayDelay, () =>
        {
            OnHalfClosed();
            ClosePopUp(desactiveRaycast);
        });
        After(2 * halfwayDelay, Hide);
        OnClosing();
    }

    /// <summary>Slides away to the left without closing, for a sheet or a card that is shown in its place.</summary>
    public void SetAside()
    {
        if (!opened) return;

        IsAside = true;
        Exit(viaLeft: true);
        After(2 * halfwayDelay, Hide);
    }

    /// <summary>Comes back from <see cref="SetAside"/> as it was left.</summary>
    public void ComeBack(float delay = 0)
    {
        if (IsAside) Enter(viaLeft: true, delay);
    }

    /// <summary>Closes, and does something once it has gone: most often, opens another sheet.</summary>
    public void CloseThen(Action next)
    {
        if (!opened) return;

        OnClose.Add(next);
        Close();
    }

    /// <summary>What the red cross and a click beside the sheet do.</summary>
    protected virtual void Leave() => Close();

    /// <summary>At every opening: writes what the models hold now.</summary>
    protected virtual void Populate() { }

    /// <summary>The sheet has slid in.</summary>
    protected virtual void OnShown() { }

    /// <summary>The sheet begins to leave.</summary>
    protected virtual void OnClosing() { }

    /// <summary>Just before it stops counting as open, and <see cref="OnClose"/> runs.</summary>
    protected virtual void OnHalfClosed() { }

    /// <summary>The sheet is out of sight.</summary>
    protected virtual void OnHidden() { }

    private static float OffScreenX(bool onLeft) => (onLeft ? -1 : 1) * MenuViewSprite.Size.X;

    private void Enter(bool viaLeft, float delay)
    {
        opened = true;
        IsAside = false;
        parentFiche.KillTweens();
        Cancel(Hide);
        Owner.SiblingIndex = int.MaxValue;
        parentFiche.Active = true;
        parentFiche.IgnoresPointer = false;
        parentFiche.X = OffScreenX(viaLeft);
        parentFiche.MoveXTo(0, slideDuration, entry).After(delay).Then(OnShown);
        PopUpManager.SetBloqueurAction(BlockerAction);
    }

    private void Exit(bool viaLeft)
    {
        opened = false;
        PopUpManager.EraseActionBloqueur();

        // On its way out it takes no second click.
        parentFiche.IgnoresPointer = true;
        parentFiche.KillTweens();
        parentFiche.MoveXTo(OffScreenX(viaLeft), slideDuration, exit);
    }

    private void Hide()
    {
        parentFiche.Active = false;
        if (!IsAside) OnHidden();
    }
}
