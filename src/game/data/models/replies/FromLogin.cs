using Pellomar.Game.Params;
using Pellomar.Game.Util;
using static Pellomar.Game.Models.ModelPrincipal;

namespace Pellomar.Game.Models;

/// <summary>Who the player is, and the first full state of the account.</summary>
public static class FromLogin
{
    public static RetourServeur PaseDatas(JsonMap jsonobject)
    {
        if ((jsonobject.GetDictionary("login") ?? jsonobject.GetDictionary("login_session")) is not { } login)
            return RetourServeur.ACTION_NON_VALIDE;

        // Storing it would erase the account that this device knows, and its password.
        if (login.GetInt("idj") <= 0) return RetourServeur.ACTION_NON_VALIDE;

        try
        {
            Apply(login);
            return RetourServeur.SUCCESS;
        }
        catch
        {
            // The rules may be at fault, and the server sends them again only to a game that has no version.
            ParamsJeu.ResetVersion();
            throw;
        }
    }

    private static void Apply(JsonMap login)
    {
        SharedObjects.Reset();
        ModelJoueur.IDJoueur = login.GetInt("idj");
        ModelJoueur.IDJPublic = login.GetString("idj_public");
        PreferencesJoueur.no_joueur = ModelJoueur.IDJoueur;
        compte_link_game_center = login.GetString("game_center");
        ModelPays.server_version = login.GetInt("version_pays");
        // After the account: storing another one forgets the old password.
        if (login.GetString("passe") is { } password) PreferencesJoueur.mdp = password;

        FromPHPBase.ParseBase(login);
        ModelNotifsInternes.FromDictionary(login.GetDictionary("notifs_internes"));
        must_show_popup_rating = login.GetInt("popup_rating_iOS_103") == 1;
        PreferencesJoueur.force_recheck_notifs_push_ios = false;
        ModelPays.FromDisk();
    }
}
