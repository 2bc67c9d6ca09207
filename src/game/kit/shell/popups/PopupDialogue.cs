/*
 * Draws one dialogue request in a Panel and carries out the button that the player picks.
 * PopupsManager keeps a window per layout and reuses it: InitialisationAffichage takes the
 * request, fills in texts and buttons, measures them, then works out the scale. A click either
 * runs its action at once with the window left open, or stores it and closes, and OnAfterClose
 * runs it. A text changed later through Texte is noticed in OnLateUpdate, which measures again.
 */
using Pellomar.Game.Ui;
using Pellomar.Game.Util;
using static Pellomar.Game.Shell.PopupsManager;

namespace Pellomar.Game.Shell;

/// <summary>A title, a text and up to three buttons, at most <see cref="MaxTailleDialog"/> centimetres wide on any screen.</summary>
public sealed class PopupDialogue : AbsPopup
{
    private const int maxButtons = 3;
    private const float popDuration = 0.02f, centimetersPerInch = 2.54f;

    private static readonly PanelLimits wideLimits = new(MinWidth: 550, MaxWidth: 700, MaxHeight: 700);
    private static readonly PanelLimits narrowLimits = new(MinWidth: 550, MaxWidth: 600);

    private readonly Panel panel;
    private readonly Image[] Boutons;
    private DataPopup_Dialogue? param_dialog;
    private Action? _actionAfterClose;
    private string? text_checked;

    private PopupDialogue()
    {
        Boutons = [.. Enumerable.Range(0, maxButtons).Select(id => CanvasButtons.Create("OK", () => OnButtonClicked(id)))];
        panel = new("", "", Boutons);
    }

    /// <summary>The greatest width of a dialogue on the screen, in centimetres: more on larger screens.</summary>
    public static float MaxTailleDialog => ResolutionUtils.DeviceDiagonalSizeInInches() switch
    {
        < 10 => 5.2f,
        < 13 => 5.5f,
        < 20 => 6.1f,
        < 30 => 7.2f,
        _ => 8,
    };

    public string Titre { get => panel.Title; set => panel.Title = value; }

    public string Texte { get => panel.Text; set => panel.Text = value; }

    /// <summary>The window of one of the three layouts, not yet active.</summary>
    public static PopupDialogue Create(KindOfPopup kind)
    {
        var dialog = new PopupDialogue();
        var panel = dialog.panel;
        (panel.Limits, panel.ButtonLayout) = kind switch
        {
            KindOfPopup.Dialogue_Android => (wideLimits, ButtonLayout.ByCount),
            KindOfPopup.Dialogue_IOS => (wideLimits, ButtonLayout.EqualShares),
            _ => (narrowLimits, ButtonLayout.Column),
        };
        panel.Active = false;
        return panel.Attach(dialog);
    }

    public override void InitialisationAffichage(DataPopup? param)
    {
        // A null or foreign request becomes an empty one, so the steps below have something to
        // read. UpdateView must precede ResolutionChanged, which scales by the size just measured.
        param_dialog = param as DataPopup_Dialogue ?? new();
        UpdateView();
        ResolutionChanged();
        base.InitialisationAffichage(param);
    }

    public override void ResolutionChanged()
    {
        // Centimetres become inches, then pixels, then a scale in canvas units. With 5.2 cm at 254
        // DPI that is 520 pixels; for a MaxWidth of 700, a canvas 768 wide and a screen 1080 wide,
        // the scale is 520 / 700 * 768 / 1080, about 0.53.
        var pixels = MaxTailleDialog / centimetersPerInch * ResolutionUtils.DPI;
        var physicalScale = pixels / panel.Limits.MaxWidth * GetCanvasWidth() / AspectUtility.ScreenWidth;
        targetScale = MathF.Min(physicalScale, panel.GetScaleWithin(Owner.GetAbove<Canvas>()?.Size ?? Canvas.Reference));
        // Until the window is ready only the target is stored; Enter scales to it.
        if (PopupReady) Owner.ScaleTo(targetScale, 0.1f);
    }

    public override void UpdateView()
    {
        if (param_dialog is null) return;

        Titre = param_dialog.titre ?? "";
        Texte = param_dialog.texte ?? "";
        GestionBoutons(param_dialog.boutons);
        CheckSize();
    }

    public void OnButtonClicked(int id)
    {
        if (!PopupReady || param_dialog?.boutons.ElementAtOrDefault(id) is not { } button) return;

        var action = button.action;
        // Cleared before it runs, so a button that leaves the window open acts only once per
        // request.
        button.action = null;
        if (button.cancelCloseAction) param_dialog.onClose = null;
        if (!button.closeOnClick)
        {
            action?.Invoke();
            return;
        }

        _actionAfterClose = action;
        Close();
    }

    public override void ForceClose()
    {
        // A forced close must not run the action of an earlier click.
        _actionAfterClose = null;
        base.ForceClose();
    }

    protected override void OnLateUpdate()
    {
        if (text_checked == Texte) return;

        CheckSize();
        ResolutionChanged();
    }

    protected override Motion Enter()
    {
        Owner.FadeAllTo(1, popDuration / 2);
        return Owner.ScaleTo(targetScale, popDuration);
    }

    protected override Motion Exit()
    {
        Owner.FadeAllTo(0, popDuration);
        return Owner.ScaleTo(0, popDuration);
    }

    // The next request may be on this very window by now: the action of the last one runs all the same.
    protected override void OnAfterClose()
    {
        Completion.Take(ref _actionAfterClose)?.Invoke();
    }

    protected override void DisposePopup()
    {
        param_dialog = null;
        base.DisposePopup();
    }

    private void CheckSize()
    {
        // Remembers which text was measured, so OnLateUpdate stays idle until Texte differs.
        text_checked = Texte;
        panel.CheckSize();
    }

    private void GestionBoutons(IReadOnlyList<DialogButton> requests)
    {
        foreach (var (id, button) in Boutons.Index())
        {
            // Two requested buttons leave the third inactive, and Panel lays out the active ones
            // only.
            button.Active = id < requests.Count;
            if (!button.Active) continue;

            button.Source = requests[id].closeOnClick ? "ui/button-green" : "ui/button-blue";
            if (requests[id].texte is { } caption) button.GetBelow<Label>()!.Text = caption;
        }
    }
}
