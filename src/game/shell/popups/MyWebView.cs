using Pellomar.Game.Ui;

namespace Pellomar.Game.Shell;

/// <summary>Web pages: the terms, the support mailbox. They open in the player's own browser, and may send messages back.</summary>
public static class MyWebView
{
    private static Action? OnAutoClose;

    /// <param name="onAutoClose">Called when the page itself says that it is done.</param>
    public static void AfficheWebView(string? url, Action? onAutoClose = null)
    {
        if (url is not null && Device.OpenLink(url)) OnAutoClose = onAutoClose;
    }

    public static void CloseWebView() => OnAutoClose = null;

    public static void ResetAll()
    {
        CloseWebView();
        MyClickRaycaster.EnabledIFrame = true;
    }

    public static void OnMessageReceived(string path)
    {
        if (path != "close") return;

        var fini = OnAutoClose;
        CloseWebView();
        fini?.Invoke();
    }
}
