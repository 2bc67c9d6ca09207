/*
 * Holds one current request and a list of those that wait, and shows each in a window that is kept
 * for its kind. InstancierPopUp leads to Demander, which shows the request, queues it or, when
 * forced, first empties the screen through Retirer. A window that closes comes back through
 * PopupClosed, which takes the next request or fades the veil out. A null ActualPopUp_Data means
 * that the screen is free, so it is set and cleared together with ActifPopUpPortrait. Requests
 * made while Instance is null are dropped.
 */
using Pellomar.Game.Ui;

namespace Pellomar.Game.Shell;

/// <summary>Shows windows over the scene, one at a time; of those that wait, the latest comes first.</summary>
public sealed class PopupsManager : Component<Canvas>
{
    public enum KindOfPopup { Vide = -1, Dialogue_Android, Dialogue_IOS, Dialogue_WebGL }

    // Over the scene, or over the loading screen too.
    private const int plan = 20, planDevant = 1015;
    /// <summary>
    /// Divides the DPI to give pixels per unit: at 192 DPI, 192 / 96 = 2.
    /// </summary>
    private const float unitesParPouce = 96;

    private readonly List<DataPopup> MyQueue = [];
    private readonly Dictionary<KindOfPopup, AbsPopup> fenetres = [];
    private readonly Element ecran = new Element("popup") { Active = false }.FillParent();
    private bool HasOverlay;

    public static PopupsManager? Instance { get; private set; }

    /// <summary>The request on screen.</summary>
    public DataPopup? ActualPopUp_Data { get; private set; }

    /// <summary>The window that shows it.</summary>
    public AbsPopup? ActifPopUpPortrait { get; private set; }

    public static Canvas Creer()
    {
        var manager = new PopupsManager();
        manager.ecran.Add(Boutons.Zone(manager.ToucherLeVoile, Palette.Ombre));
        var canvas = Ecrans.Creer("popups", plan, manager);
        canvas.Add(manager.ecran);
        return canvas;
    }

    public static void InstancierPopUp(DataPopup? param) => InstancierPopUp(ForceShow: false, param);

    public static void InstancierPopUp(bool ForceShow, DataPopup? param)
    {
        if (param is not null) Instance?.Demander(param, ForceShow || param.forceAffichage);
    }

    /// <summary>At once, without any callback.</summary>
    public static void CloseAllPopUp(bool clear = true) => Instance?.Retirer(clear);

    public static float GetCanvasWidth() => Instance?.Owner.Width ?? 400;

    /// <summary>One unit is one pixel.</summary>
    public static void SetCanvasConstantPixelSize() => Instance?.Mesurer(pixelsParUnite: 1);

    /// <summary>One unit is as large on the glass on every screen.</summary>
    public static void SetCanvasConstantPhysicalSize() => Instance?.Mesurer(ResolutionUtils.DPI / unitesParPouce);

    /// <summary>As at first: the canvas is as wide as its layout.</summary>
    public static void SetCanvasScaleWithScreen() => Instance?.Mesurer(pixelsParUnite: null);

    public void UpdateView() => ActifPopUpPortrait?.UpdateView();

    public void ResolutionChanged()
    {
        Owner.Match = AspectUtility.GameRatio > 0.75f ? 1 : 0;
        ActifPopUpPortrait?.ResolutionChanged();
    }

    protected override void OnCreate()
    {
        Instance ??= this;
        ResolutionChanged();
    }

    protected override void OnDestroy()
    {
        if (Instance == this) Instance = null;
    }

    private void Mesurer(float? pixelsParUnite)
    {
        Owner.FixedScale = pixelsParUnite;
        ResolutionChanged();
    }

    private void Demander(DataPopup param, bool force)
    {
        if (!GameController.PopupAutorise && !param.forceOnTop) return;
        // Vide is a declared value, so IsDefined alone would let it through; IsDefined stops
        // numbers outside the enum.
        if (param.ID == KindOfPopup.Vide || !Enum.IsDefined(param.ID)) return;

        if (force)
        {
            // Must come before Retirer, which forgets the current request. It goes to the head, to
            // return after the new one, unless clearQueue empties the list as well.
            if (param.showSame && ActualPopUp_Data is not null) MyQueue.Insert(0, ActualPopUp_Data);
            Retirer(param.clearQueue);
        }

        // With A on screen, B and then C each go to the head, so C follows A and B comes last.
        if (ActualPopUp_Data is null) _doShowPopup(param);
        else MyQueue.Insert(0, param);
    }

    private void _doShowPopup(DataPopup popup)
    {
        ResolutionChanged();
        ActualPopUp_Data = popup;
        Owner.Order = popup.forceOnTop ? planDevant : plan;
        var fenetre = ActifPopUpPortrait = CreerPopupIfNotExists(popup.ID);
        fenetre.InitialisationAffichage(popup);
        fenetre.Owner.Active = true;
        fenetre.PopupHided = PopupClosed;
        AfficheOverlay();
    }

    private AbsPopup CreerPopupIfNotExists(KindOfPopup genre)
    {
        // One window serves all requests of its kind, so InitialisationAffichage has to set it up
        // afresh each time.
        if (fenetres.TryGetValue(genre, out var fenetre)) return fenetre;

        fenetre = fenetres[genre] = PopupDialogue.Creer(genre);
        ecran.Add(fenetre.Owner);
        return fenetre;
    }

    private void ToucherLeVoile()
    {
        if (ActualPopUp_Data is { closeWithOverlay: true }) ActifPopUpPortrait?.Close();
    }

    private void PopupClosed()
    {
        // Cleared before UpdateView, so a request made from there finds the screen free and is
        // shown at once; _showNextPopup then sees it and leaves the queue alone.
        ActifPopUpPortrait = null;
        ActualPopUp_Data = null;
        GameController.UpdateView();
        _showNextPopup();
    }

    private void _showNextPopup()
    {
        if (ActualPopUp_Data is not null) return;
        if (MyQueue is not [var suivant, ..])
        {
            HideOverlay();
            return;
        }

        MyQueue.RemoveAt(0);
        _doShowPopup(suivant);
    }

    private void AfficheOverlay()
    {
        // Stops a fade-out still under way, whose end would switch the veil off under the new
        // window.
        ecran.KillTweens();
        ecran.Active = true;
        // Between two windows in a row the veil stays full; it fades in only for the first.
        ecran.Look.Alpha = HasOverlay ? 1 : 0;
        if (!HasOverlay) ecran.FadeAllTo(1, 0.5f, Ease.OutQuint);
        HasOverlay = true;
        MyClickRaycaster.Bloquer(ecran);
    }

    private void HideOverlay()
    {
        HasOverlay = false;
        ecran.KillTweens();
        // Clicks stay blocked during these 0.25 seconds, until Eteindre releases them.
        ecran.FadeAllTo(0, 0.25f, Ease.InCubic).Then(Eteindre);
    }

    private void Eteindre()
    {
        ecran.Active = false;
        MyClickRaycaster.Debloquer(ecran);
    }

    private void Retirer(bool clear)
    {
        // Unhooked first, or a close reported by ForceClose would run PopupClosed and bring up a
        // waiting request in the middle of the removal.
        ActifPopUpPortrait?.PopupHided = null;
        ActifPopUpPortrait?.ForceClose();
        ActifPopUpPortrait = null;
        ActualPopUp_Data = null;
        if (clear) MyQueue.Clear();
        Eteindre();
    }
}
