using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

/// <summary>The game's page in the store, and the kind word that players are asked to leave there.</summary>
public static class ComportementsPlateforme
{
    private const string donne = "Reviewed";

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
