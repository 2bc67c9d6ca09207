using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

/// <summary>Web pages, the game's own in the store, and the review that players are asked to write there.</summary>
public static class ComportementsPlateforme
{
    private const string reviewedKey = "Reviewed";
    private const string pageGuard = "iframe";

    /// <summary>The shell shows the page, and calls the action when the page is done.</summary>
    public static event Action<string, Action?>? PageRequested;

    public static event Action? PageClosed;

    /// <summary>Nothing for an address that the server has not named.</summary>
    public static void AfficheIFrame(string? url, Action? onAutoClose = null)
    {
        if (string.IsNullOrEmpty(url)) return;

        InactivityChecker.StopInactivityCheck();
        InactivityChecker.PreventResetAfterFocusIn(pageGuard);
        PageRequested?.Invoke(url, onAutoClose);
    }

    public static void CloseIFrame()
    {
        // A player who reads the terms has no session yet to lose.
        if (ControllerExternalData.LoginReady) InactivityChecker.StartInactivityCheck();
        PageClosed?.Invoke();
        InactivityChecker.StopPreventResetAfterFocusIn(pageGuard);
    }

    public static void ConnectGameCenter(Action? OnComplete)
    {
        PreferencesJoueur.ignored_game_center = "";
        ComportementLogin.ConnectSocialServicesManuel(OnComplete);
    }

    public static void DeconnectGameCenter(Action? OnComplete)
    {
        PreferencesJoueur.ignored_game_center = "";
        ComportementLogin._DisconnectSocialServices(OnComplete);
    }

    /// <summary>Asks for a review when the server thinks that it is time, until the player has gone to write one.</summary>
    /// <returns>Whether it was shown.</returns>
    public static bool AffichePopupRating()
    {
        if (!ModelPrincipal.must_show_popup_rating || DeviceStore.Settings.GetInt(reviewedKey) == 1) return false;

        WebScreens.Current?.AskForReview(OpenAppRating);
        return true;
    }

    public static void OpenAppRating()
    {
        DeviceStore.Settings.Set(reviewedKey, 1);
        DeviceStore.Settings.Save();
        OpenMyAppInStore();
    }

    public static void OpenMyAppInStore()
    {
        if (ParamServeur.URL_GOOLE_PLAY_STORE is { } url) Device.OpenLink(url);
    }
}
