/*
 * Numbers the web services: each value is the index of its script in ACTIONS_URLS and of its key
 * in the services array, so all must keep the same order. BOUTIQUE is 5, and so is
 * "services_boutique".
 */
namespace Pellomar.Game.Models;

public static partial class ParamServeur
{
    /// <summary>The web services, by their number.</summary>
    public enum ActionsServeur
    {
        /// <summary>
        /// Its script is built in, as its reply names the others; Init therefore fills the
        /// addresses from 1 on.
        /// </summary>
        INIT,
        LOGIN,
        LOGIN_SESSION,
        GESTION_PARTIE_CLIENT,
        GESTION_PARTIE_GAME_SERVER,
        BOUTIQUE,
        SYNC_GAME_CENTER,
        SERVICES_MENU,
        SERVICES_CARTES,
        SERVICES_CLUB_CLIENT,
        SERVICE_MESSAGES,
        SERVICE_AMIS,
        SERVICE_CLASSEMENT,
        SERVICE_NOTIFS_INTERNES,
        SERVICE_NOTIFS_PUSH,
        SERVICE_GET_TEXTES,
        SERVICE_ILE_AUX_CHAMPIS,
    }
}
