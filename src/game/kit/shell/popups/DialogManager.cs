using Pellomar.Game.Audio;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Shell;

/// <summary>Draws the dialogue of <see cref="NativeDialogs"/>, above all else, and takes its answer whatever else is locked.</summary>
public sealed class DialogManager : Component<Canvas>
{
    private Dialog? shown;
    private SceneObject? screen;

    public static Canvas Create(int order) => ScreenCanvas.Create("dialogs", order, new DialogManager());

    // Late: the key that brings up a question does not answer it too.
    protected override void OnLateUpdate()
    {
        if (shown is not null && shown == NativeDialogs.Current && Input.IsPressed(Key.Back)) NativeDialogs.Reply(shown.No is null);
        if (shown == NativeDialogs.Current) return;

        screen?.Destroy();
        screen = null;
        shown = NativeDialogs.Current;
        if (shown is null) return;

        // Otherwise the text field behind it would go on taking keys, Escape included.
        CustomInput.Reinit();
        Owner.Add(screen = BuildPanel(shown));
        MyClickRaycaster.Block(screen);
    }

    private Element BuildPanel(Dialog dialog)
    {
        var yes = CanvasButtons.Create(dialog.Yes, () => NativeDialogs.Reply(true));
        Image[] buttons = dialog.No is { } no
            ? [CanvasButtons.Create(no, () => NativeDialogs.Reply(false), "ui/button-red", sound: _IDSon.BoutonNegatif), yes]
            : [yes];
        var panel = new Panel(dialog.Title, dialog.Text, buttons);
        panel.PopOpen(panel.GetScaleWithin(Owner.Size)).Unscaled();
        return new Element("dialog") { new Image { Tint = Palette.Overlay }.FillParent(), panel }.FillParent();
    }
}
