/*
 * Signs the player in to the platform's game service or out of it, and settles what happens when
 * that account differs from the one linked to the game's account. Each attempt sets
 * SocialPlatform_ID and SocialPlatform_NAME, then SocialServiceAuthChanged either finishes or asks
 * the server, whose case number picks a question or a restart. An attempt that does not restart
 * the game normally ends in _SocialServiceComplete, which stores the account, calls the pending
 * callback and goes on through OuvrirLaSuite.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

// Keeps the game's account and that of the platform's game service together.
public static partial class ComportementLogin
{
    private const string cleDernierCompte = "lastGC";
    private const string cleConnexionAuto = "force_connect_GameCenter";
    private const string gardeConnexion = "game_service_connect";
    private const string gardeDeconnexion = "game_service_deconnect";
    private const string personne = "0";
    private const int longueurNomMax = 16;
    private const int longueurCompteMin = 5;

    private static Action? OnLoginGameServiceComplete;

    /// <summary>
    /// The last step of a start is over, with or without a game service: links that open the game are delivered from here on, and a
    /// master connection that has not joined its clan is opened again.
    /// </summary>
    public static event Action? ServicesPrets;

    /// <summary>The player has asked for the attempt under way.</summary>
    public static bool ConnectGCManuel { get; private set; }

    private static IServiceDeJeu ServiceDeJeu => Plateforme.ServiceDeJeu;

    public static void StartConnectGameService()
    {
        // An unlinked account with automatic connection off skips the service altogether; the
        // setting counts as on until it is first written.
        var lie = ModelPrincipal.HasCompteLinkGameCenter;
        if (!lie && Memoire.Reglages.GetInt(cleConnexionAuto, 1) != 1)
        {
            OuvrirLaSuite();
            return;
        }

        // With B5678 linked and A1234 remembered, force is true: the overlay is shown and the
        // attempt counts as manual. If both are A1234, or nothing is linked, the attempt stays
        // quiet.
        var force = lie && Memoire.Reglages.GetString(cleDernierCompte) != ModelPrincipal.compte_link_game_center;
        _ConnectSocialServices(null, force, manuel: force);
    }

    public static void ConnectSocialServicesManuel(Action? OnComplete)
    {
        // The attempt goes on even without a service, so that the usual steps still lead to
        // OnComplete.
        if (!ServiceDeJeu.Disponible) EcransDuWeb.Actuels?.AfficheMessage(Textes.IndisponibleIci);
        _ConnectSocialServices(OnComplete, force: true, manuel: true);
    }

    internal static void _DisconnectSocialServices(Action? OnComplete)
    {
        Log.Write("[ComportementLogin] _DisconnectSocialServices");
        Memoire.Reglages.Remove(cleDernierCompte);
        RetenirConnexionAuto(false);
        EcransDuWeb.Actuels?.ShowOverlay();
        OnLoginGameServiceComplete = OnComplete;
        InactivityChecker.PreventResetAfterFocusIn(gardeDeconnexion);
        if (ServiceDeJeu.Connecte) ServiceDeJeu.SignOut(_SocialServicesDecoComplete);
        else _SocialServicesDecoComplete(success: true, error: null);
    }

    private static void _ConnectSocialServices(Action? OnComplete, bool force, bool manuel)
    {
        Log.Write($"[ComportementLogin] _ConnectSocialServices available:{ServiceDeJeu.Disponible} - force:{force} - manuel:{manuel}");
        if (force) EcransDuWeb.Actuels?.ShowOverlay();
        // The linked account may not stay ignored, or _SocialServicesAuthenticateComplete would
        // refuse to recognise it.
        if (ModelPrincipal.HasCompteLinkGameCenter && PreferencesJoueur.ignored_game_center == ModelPrincipal.compte_link_game_center)
            PreferencesJoueur.ignored_game_center = "";

        ConnectGCManuel = manuel;
        OnLoginGameServiceComplete = OnComplete;
        InactivityChecker.PreventResetAfterFocusIn(gardeConnexion);
        // Authentication is asked only of a service that is available and not connected. One
        // already connected counts as success at once, a missing one as failure.
        if (ServiceDeJeu is { Disponible: true, Connecte: false }) ServiceDeJeu.Authenticate(_SocialServicesAuthenticateComplete);
        else _SocialServicesAuthenticateComplete(ServiceDeJeu.Disponible, error: null);
    }

    private static void _SocialServicesAuthenticateComplete(bool success, string? error)
    {
        Log.Write($"[ComportementLogin] _SocialServicesAuthenticateComplete success:{success} - error:{error}");
        InactivityChecker.StopPreventResetAfterFocusIn(gardeConnexion);

        // An ignored account is treated as not signed in: the id then falls back to the last one
        // stored, or to 0, the name is empty and automatic connection is turned off.
        var reconnu = (success || ServiceDeJeu.Connecte) && ServiceDeJeu.Identifiant != PreferencesJoueur.ignored_game_center;
        var compte = reconnu ? ServiceDeJeu.Identifiant : Memoire.Reglages.GetString(cleDernierCompte, personne);
        ModelJoueur.SocialPlatform_ID = string.IsNullOrEmpty(compte) ? personne : compte;
        ModelJoueur.SocialPlatform_NAME = reconnu ? string.Concat((ServiceDeJeu.Alias ?? "").Take(longueurNomMax)) : "";
        RetenirConnexionAuto(reconnu);
        SocialServiceAuthChanged();
    }

    /// <summary>
    /// The outcome changes nothing here: even a failed sign-out leaves the player without an
    /// account. A linked account then differs from 0, so the server is asked.
    /// </summary>
    private static void _SocialServicesDecoComplete(bool success, string? error)
    {
        Log.Write($"[ComportementLogin] _SocialServicesDecoComplete success:{success} - error:{error}");
        InactivityChecker.StopPreventResetAfterFocusIn(gardeDeconnexion);
        ModelJoueur.SocialPlatform_ID = personne;
        ModelJoueur.SocialPlatform_NAME = "";
        RetenirConnexionAuto(false);
        SocialServiceAuthChanged();
    }

    private static void SocialServiceAuthChanged()
    {
        var lie = ModelPrincipal.compte_link_game_center;
        // Only a linked account that differs goes to the server: A1234 linked and 0 signed in is
        // asked about, while no link at all finishes here.
        if (string.IsNullOrEmpty(lie) || lie == ModelJoueur.SocialPlatform_ID)
        {
            Log.Write("[ComportementLogin] SocialServiceAuthChanged nothing to link");
            _SocialServiceComplete();
            return;
        }

        Log.Write($"SocialServiceAuthChanged compte sync different -> compte_link_game_center:{lie}"
            + $" - {ModelJoueur.SocialPlatform_ID} - {ModelJoueur.SocialPlatform_NAME}");
        PreferencesJoueur.ignored_game_center = "";
        // Emptied before the request, because _SyncSocialServiceRetourServeur reads the answer
        // from it.
        FromSyncGameCenter.Reset();
        ControllerExternalData.SendAction(new PHP_SyncGameCenter
        {
            service_demande = 1,
            id_device = ModelJoueur.DEVICE_UID ?? "",
            id_game_center = ModelJoueur.SocialPlatform_ID,
            nom_game_center = ModelJoueur.SocialPlatform_NAME,
            callback_empty = _SyncSocialServiceRetourServeur,
        });
    }

    private static void _SyncSocialServiceRetourServeur()
    {
        var cas = FromSyncGameCenter.action;
        var service = ModelTexte.GetTexte(ModelTexte.NOM_GAME_SERVICE);
        Log.Write($"_SyncSocialServiceRetourServeur cas:{cas}");
        EcransDuWeb.Actuels?.HideOverlay();
        switch (cas)
        {
            case 0:
                _SocialServiceComplete();
                break;
            case 1:
                Demander(service, Textes.LienCompteDejaLie,
                    (Textes.CompteRecommencer, DeconnectionGameCenter_OUI), (Textes.CompteGarder, DeconnectionGameCenter_NON));
                break;
            case 2:
                Demander(Textes.CompteTrouve, Textes.LienCompteTrouve,
                    (Textes.CompteReprendre, _ConfirmLinkGameCenter), (Textes.CompteRester, _CancelLinkGameCenter));
                break;
            // The same two actions as in case 1, in reverse order: here the first button signs out
            // of the service and the second resets the player's preferences.
            case 3:
                Demander(service, Textes.LienCompteAutre,
                    (Textes.CompteRetour, DeconnectionGameCenter_NON), (Textes.CompteChanger, DeconnectionGameCenter_OUI));
                break;
            case -1:
                Coquille.Actuelle?.ResetGame();
                break;
            default:
                throw new MyException($"[ComportementLogin] _SyncSocialServiceRetourServeur cas non prévu : {cas}");
        }

        // Unanswered, it is asked again at the next start.
        void Demander(string titre, string texte, (string, Action) oui, (string, Action) non) => EcransDuWeb.Actuels?.Demander(
            titre, texte.Replace("{nom_game_center}", service).Replace("{nom_du_joueur}", FromSyncGameCenter.nom_du_joueur), oui, non,
            force: true, sansReponse: _SocialServiceComplete);
    }

    /// <summary>
    /// The new credentials are written before ResetGame, so that the restart finds them.
    /// </summary>
    private static void _ConfirmLinkGameCenter()
    {
        PreferencesJoueur.no_joueur = FromSyncGameCenter.nouveau_no_joueur;
        PreferencesJoueur.mdp = FromSyncGameCenter.nouveau_mdp ?? "";
        PreferencesJoueur.ignored_game_center = "";
        PreferencesJoueur.force_recheck_notifs_push_ios = true;
        Coquille.Actuelle?.ResetGame();
    }

    /// <summary>
    /// The id is remembered as ignored before it is cleared. With the id null,
    /// _SocialServiceComplete then forgets the last account and turns automatic connection off,
    /// whatever the sign-out returned.
    /// </summary>
    private static void _CancelLinkGameCenter()
    {
        PreferencesJoueur.ignored_game_center = ModelJoueur.SocialPlatform_ID ?? "";
        ModelJoueur.SocialPlatform_ID = null;
        ServiceDeJeu.SignOut((_, _) => _SocialServiceComplete());
    }

    /// <summary>
    /// After a successful sign-out the player can sign in with another account; after a failed one
    /// the same question is put again from the answer still held in FromSyncGameCenter.
    /// </summary>
    private static void DeconnectionGameCenter_NON() => ServiceDeJeu.SignOut((success, _) =>
    {
        if (success) _ConnectSocialServices(null, force: true, manuel: false);
        else _SyncSocialServiceRetourServeur();
    });

    private static void DeconnectionGameCenter_OUI()
    {
        PreferencesJoueur.ResetAll();
        Coquille.Actuelle?.ResetGame();
    }

    private static void _SocialServiceComplete()
    {
        EcransDuWeb.Actuels?.HideOverlay();
        // 0 has one character and A1234 five: the first is forgotten and turns automatic
        // connection off, the second is stored and turns it on.
        var compte = ModelJoueur.SocialPlatform_ID is { Length: >= longueurCompteMin } connu ? connu : null;
        if (compte is null) Memoire.Reglages.Remove(cleDernierCompte);
        else Memoire.Reglages.Set(cleDernierCompte, compte);
        RetenirConnexionAuto(compte is not null);

        // Taken out before the call, so that a callback can start a new attempt without losing its
        // own.
        var termine = OnLoginGameServiceComplete;
        OnLoginGameServiceComplete = null;
        termine?.Invoke();
        OuvrirLaSuite();
    }

    /// <summary>
    /// Runs after each finished attempt, a manual one or a sign-out included, so subscribers of
    /// ServicesPrets must bear being called again.
    /// </summary>
    private static void OuvrirLaSuite()
    {
        ServicesPrets?.Invoke();
        ComportementNotifsMobile.SendNotifIDToServer();
    }

    private static void RetenirConnexionAuto(bool auto)
    {
        Memoire.Reglages.Set(cleConnexionAuto, auto ? 1 : 0);
        Memoire.Reglages.Save();
    }
}
