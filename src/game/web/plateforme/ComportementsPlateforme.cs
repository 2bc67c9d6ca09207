using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

/// <summary>Web pages, the game's own in the store, and the kind word that players are asked to leave there.</summary>
public static class ComportementsPlateforme
{
    private const string donne = "Reviewed";
    private const string gardePage = "iframe";

    /// <summary>The shell shows the page, and calls the action when the page is done.</summary>
    public static event Action<string, Action?>? PageDemandee;

    public static event Action? PageFermee;

    /// <summary>Nothing for an address that the server has not named.</summary>
    public static void AfficheIFrame(string? url, Action? onAutoClose = null)
    {
        if (string.IsNullOrEmpty(url)) return;

        InactivityChecker.StopInactivityCheck();
        InactivityChecker.PreventResetAfterFocusIn(gardePage);
        PageDemandee?.Invoke(url, onAutoClose);
    }

    public static void CloseIFrame()
    {
        // A player who reads the terms has no session yet to lose.
        if (ControllerExternalData.LoginReady) InactivityChecker.StartInactivityCheck();
        PageFermee?.Invoke();
        InactivityChecker.StopPreventResetAfterFocusIn(gardePage);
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

    /// <summary>Asks for that word when the server thinks that it is time, until the player has gone to write it.</summary>
    /// <returns>Whether it was shown.</returns>
    public static bool AffichePopupRating()
    {
        if (!ModelPrincipal.must_show_popup_rating || Memoire.Reglages.GetInt(donne) == 1) return false;

        EcransDuWeb.Actuels?.DemanderAvis(OpenAppRating);
        return true;
    }

    public static void OpenAppRating()
    {
        Memoire.Reglages.Set(donne, 1);
        Memoire.Reglages.Save();
        OpenMyAppInStore();
    }

    public static void OpenMyAppInStore()
    {
        if (ParamServeur.URL_GOOLE_PLAY_STORE is { } url) Device.OpenLink(url);
    }
}
