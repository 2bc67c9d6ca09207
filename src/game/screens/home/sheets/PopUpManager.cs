using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>The veil behind the sheets, and the blocker that takes the clicks beside them.</summary>
public sealed class PopUpManager : Component
{
    private static PopUpManager? instance;

    private Action? Todo;

    /// <summary>The veil behind the sheets. It keeps the pointer from the home, even while clicks are allowed.</summary>
    public Image Overlay { get; } = new Image(name: "overlay") { Tint = Palette.SheetOverlay, Active = false }.FillParent();

    public Element bloqueur { get; } =
        new Element("blocker") { Active = false, Contents = { new ClickArea(CallClickOnBloqueur) } }.FillParent();

    public static void SetBloqueurAction(Action? action) => instance?.Todo = action;

    public static void EraseActionBloqueur() => SetBloqueurAction(null);

    public static void CallClickOnBloqueur() => instance?.Todo?.Invoke();

    public static void EnableBloqueur() => instance?.bloqueur.Active = true;

    public static void DisableBloqueur() => instance?.bloqueur.Active = false;

    public static void EnableOverlay() => instance?.Overlay.Active = true;

    public static void DisableOverlay() => instance?.Overlay.Active = false;

    protected override void OnCreate() => instance = this;

    protected override void OnDestroy()
    {
        if (instance == this) instance = null;
    }
}
