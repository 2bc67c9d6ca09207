using Pellomar.Game.Ui;

namespace Pellomar.Game.Shell;

/// <summary>Where the shell's own panels stand: over the loading screen, under web pages and dialogues.</summary>
public sealed class ReferencePopups : Component<Canvas>
{
    public enum Popup { none, cgu, rating }

    private static ReferencePopups? instance;

    public static Canvas Create(int order) => ScreenCanvas.Create("panels", order, new ReferencePopups());

    /// <summary>A new panel, already opening; null when there is nothing to show it on.</summary>
    public static ModalPanel? CreerPopUp(Popup popup)
    {
        if (instance is null || popup is not (Popup.cgu or Popup.rating)) return null;

        ModalPanel panel = popup == Popup.cgu ? new PopUpCGU() : new PopUpRating();
        panel.Open(instance.Owner);
        return panel;
    }

    /// <summary>At once, without any callback.</summary>
    public static void CloseAll()
    {
        foreach (var panel in instance?.Owner.Children.ToList() ?? []) panel.DestroyNow();
    }

    protected override void OnCreate() => instance ??= this;

    protected override void OnDestroy()
    {
        if (instance == this) instance = null;
    }
}
