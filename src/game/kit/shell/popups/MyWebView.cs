using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Shell;

/// <summary>
/// Web pages: the terms, the support mailbox. They open in the player's own browser while a panel holds the game still. A page there can
/// send nothing back: it counts as done when the player returns to the game.
/// </summary>
public sealed class MyWebView : Component<Canvas>
{
    private static MyWebView? Instance;

    private Action? OnAutoClose;
    private Element? frame;
    private bool wasLinkOpened, hasLeft;

    public static bool IsOpen => Instance?.frame is not null;

    public static Canvas Create(int order) => ScreenCanvas.Create("pages", order, new MyWebView());

    /// <param name="onAutoClose">Called when the page is done, but not when the player closes the panel.</param>
    public static void AfficheWebView(string url, Action? onAutoClose = null) => Instance?._AfficheWebView(url, onAutoClose);

    public static void CloseWebView()
    {
        Instance?.Remove();
        // The click that closes it must not reach a sprite behind.
        SetTimeout.Add(DoClose, 0.1f);
    }

    public static void ResetAll()
    {
        Instance?.Remove();
        DoClose();
    }

    protected override void OnCreate() => Instance ??= this;

    protected override void OnDestroy()
    {
        if (Instance == this) Instance = null;
    }

    protected override void OnFocus(bool focused)
    {
        if (frame is null || !wasLinkOpened) return;

        if (!focused) hasLeft = true;
        else if (hasLeft) Complete();
    }

    protected override void OnLateUpdate()
    {
        if (frame is not null && NativeDialogs.Current is null && Input.IsPressed(Key.Back)) ComportementsPlateforme.CloseIFrame();
    }

    private static void DoClose() => MyClickRaycaster.EnabledIFrame = true;

    private void _AfficheWebView(string url, Action? onAutoClose)
    {
        Remove();
        SetTimeout.Remove(DoClose);
        MyClickRaycaster.EnabledIFrame = false;
        OnAutoClose = onAutoClose;

        // Before it opens: behind the browser's warning nobody would read this.
        if (ParamServeur.HasBrowserWarning(url)) Show(Texts.WebPageWarning, CanvasButtons.Create(Texts.WebPageOpen, () => Open(url)));
        else Open(url);
    }

    private void Open(string url)
    {
        wasLinkOpened = true;
        Show(
            Device.OpenLink(url) ? Texts.WebPageOpened : Texts.WebPageWithoutBrowser,
            CanvasButtons.Create(Texts.WebPageCopy, () => ComportementShare.ShareTextUsingShareSheet(url), "ui/button-blue"));
    }

    private void Show(string texte, Image bouton)
    {
        frame?.Destroy();
        var panel = new Panel(
            Texts.WebPageTitle,
            texte,
            bouton,
            CanvasButtons.Create(Texts.WebPageClose, ComportementsPlateforme.CloseIFrame, "ui/button-red", sound: _IDSon.FermeturePopUp));
        frame = new Element("page") { new Image { Tint = Palette.Overlay }.FillParent(), panel }.FillParent();
        Owner.Add(frame);
        panel.PopOpen(panel.GetScaleWithin(Owner.Size));
    }

    private void Complete()
    {
        var done = OnAutoClose;
        ComportementsPlateforme.CloseIFrame();
        done?.Invoke();
    }

    private void Remove()
    {
        frame?.Destroy();
        frame = null;
        OnAutoClose = null;
        wasLinkOpened = hasLeft = false;
    }
}
