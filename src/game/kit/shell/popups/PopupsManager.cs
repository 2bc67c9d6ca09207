/*
 * Keeps one dialogue on screen and the rest in a queue, over a shaded click area. InstancierPopUp
 * leads to Ask, which drops, queues or shows the request; _doShowPopup fills the window for its
 * kind and turns on the overlay. When that window has closed, PopupClosed frees the screen and
 * takes the next request from the front of the queue, or fades the overlay out. Remove is the
 * other way out: it skips PopupClosed, so nothing from the queue follows by itself.
 */
using Pellomar.Game.Ui;

namespace Pellomar.Game.Shell;

/// <summary>Shows windows over the scene, one at a time; of those that wait, the latest comes first.</summary>
public sealed class PopupsManager : Component<Canvas>
{
    public enum KindOfPopup { Vide = -1, Dialogue_Android, Dialogue_IOS, Dialogue_WebGL }

    // Over the scene, or over the loading screen too.
    private const int order = 20, frontOrder = 1015;
    /// <summary>
    /// At 192 DPI, the physical size mode gives 192 / 96 = 2 pixels per unit.
    /// </summary>
    private const float unitsPerInch = 96;

    private readonly List<DataPopup> MyQueue = [];
    /// <summary>
    /// A window is built on the first request of its kind and reused afterwards.
    /// </summary>
    private readonly Dictionary<KindOfPopup, AbsPopup> windows = [];
    private readonly Element screen = new Element("popup") { Active = false }.FillParent();
    /// <summary>
    /// Tells AfficheOverlay whether the shade is already up: the next dialogue then keeps it at
    /// full opacity instead of fading in again.
    /// </summary>
    private bool HasOverlay;

    public static PopupsManager? Instance { get; private set; }

    /// <summary>The request on screen.</summary>
    public DataPopup? ActualPopUp_Data { get; private set; }

    /// <summary>The window that shows it.</summary>
    public AbsPopup? ActifPopUpPortrait { get; private set; }

    public static Canvas Create()
    {
        var manager = new PopupsManager();
        manager.screen.Add(CanvasButtons.CreateClickArea(manager.OnOverlayClicked, Palette.Shadow));
        var canvas = ScreenCanvas.Create("popups", order, manager);
        canvas.Add(manager.screen);
        return canvas;
    }

    public static void InstancierPopUp(DataPopup? param) => InstancierPopUp(ForceShow: false, param);

    public static void InstancierPopUp(bool ForceShow, DataPopup? param)
    {
        if (param is not null) Instance?.Ask(param, ForceShow || param.forceAffichage);
    }

    /// <summary>Closes all dialogues at once, without any callback.</summary>
    public static void CloseAllPopUp(bool clear = true) => Instance?.Remove(clear);

    public static float GetCanvasWidth() => Instance?.Owner.Width ?? 400;

    /// <summary>One unit is one pixel.</summary>
    public static void SetCanvasConstantPixelSize() => Instance?.Measure(pixelsPerUnit: 1);

    /// <summary>One unit is as large on the glass on every screen.</summary>
    public static void SetCanvasConstantPhysicalSize() => Instance?.Measure(ResolutionUtils.DPI / unitsPerInch);

    /// <summary>As at first: the canvas is as wide as its layout.</summary>
    public static void SetCanvasScaleWithScreen() => Instance?.Measure(pixelsPerUnit: null);

    public void UpdateView() => ActifPopUpPortrait?.UpdateView();

    public void ResolutionChanged()
    {
        Owner.Match = AspectUtility.GameRatio > 0.75f ? 1 : 0;
        ActifPopUpPortrait?.ResolutionChanged();
    }

    protected override void OnCreate()
    {
        // The first manager stays the shared one, and only its own destruction clears the field.
        Instance ??= this;
        ResolutionChanged();
    }

    protected override void OnDestroy()
    {
        if (Instance == this) Instance = null;
    }

    private void Measure(float? pixelsPerUnit)
    {
        Owner.FixedScale = pixelsPerUnit;
        ResolutionChanged();
    }

    private void Ask(DataPopup request, bool force)
    {
        // A request refused here is dropped, not queued.
        if (!GameController.PopupAutorise && !request.forceOnTop) return;
        // Vide is a defined member of the enum, so IsDefined alone would let it through.
        if (request.ID == KindOfPopup.Vide || !Enum.IsDefined(request.ID)) return;

        if (force)
        {
            // Has to come before Remove, which forgets the current request. It returns after the
            // forced one closes, unless clearQueue empties the queue as well.
            if (request.showSame && ActualPopUp_Data is not null) MyQueue.Insert(0, ActualPopUp_Data);
            Remove(request.clearQueue);
        }

        // With A on screen, asking for B and then C gives the queue C, B, so C follows A.
        if (ActualPopUp_Data is null) _doShowPopup(request);
        else MyQueue.Insert(0, request);
    }

    private void _doShowPopup(DataPopup popup)
    {
        ResolutionChanged();
        ActualPopUp_Data = popup;
        Owner.Order = popup.forceOnTop ? frontOrder : order;
        var window = ActifPopUpPortrait = CreerPopupIfNotExists(popup.ID);
        // The window is filled and scaled before it becomes active, so it does not appear with the
        // previous request's content.
        window.InitialisationAffichage(popup);
        window.Owner.Active = true;
        // Set for each showing, because Remove takes it off the window.
        window.PopupHided = PopupClosed;
        AfficheOverlay();
    }

    private AbsPopup CreerPopupIfNotExists(KindOfPopup kind)
    {
        if (windows.TryGetValue(kind, out var window)) return window;

        window = windows[kind] = PopupDialogue.Create(kind);
        screen.Add(window.Owner);
        return window;
    }

    private void OnOverlayClicked()
    {
        if (ActualPopUp_Data is { closeWithOverlay: true }) ActifPopUpPortrait?.Close();
    }

    private void PopupClosed()
    {
        ActifPopUpPortrait = null;
        ActualPopUp_Data = null;
        GameController.UpdateView();
        _showNextPopup();
    }

    private void _showNextPopup()
    {
        // If a request made during GameController.UpdateView already holds the screen, the queue
        // goes on waiting.
        if (ActualPopUp_Data is not null) return;
        if (MyQueue is not [var next, ..])
        {
            HideOverlay();
            return;
        }

        MyQueue.RemoveAt(0);
        _doShowPopup(next);
    }

    private void AfficheOverlay()
    {
        // Stops a fade-out still under way, which would end in SwitchOff and hide the new
        // dialogue.
        screen.KillTweens();
        screen.Active = true;
        screen.Look.Alpha = HasOverlay ? 1 : 0;
        if (!HasOverlay) screen.FadeAllTo(1, 0.5f, Ease.OutQuint);
        HasOverlay = true;
        MyClickRaycaster.Block(screen);
    }

    private void HideOverlay()
    {
        HasOverlay = false;
        screen.KillTweens();
        screen.FadeAllTo(0, 0.25f, Ease.InCubic).Then(SwitchOff);
    }

    private void SwitchOff()
    {
        screen.Active = false;
        MyClickRaycaster.Unblock(screen);
    }

    private void Remove(bool clear)
    {
        // Detached before the forced close, so that PopupClosed cannot bring up the next request
        // in the middle of the removal.
        ActifPopUpPortrait?.PopupHided = null;
        ActifPopUpPortrait?.ForceClose();
        ActifPopUpPortrait = null;
        ActualPopUp_Data = null;
        if (clear) MyQueue.Clear();
        SwitchOff();
    }
}
