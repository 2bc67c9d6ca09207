/*
 * Turns a fatal error into one window and decides what its button does. ResetGameFromError logs,
 * closes the gate PreventResetGame, disconnects, reports some cases and calls Afficher, which
 * takes its words from Mots. The button leads to Continuer, which does nothing, quits, opens the
 * store, shows the window again or restarts through Coquille. While the gate is closed, further
 * errors are only logged. This class opens it again only on the way to the store.
 */
using System.Globalization;
using Pellomar.Game.Models;
using Pellomar.Game.Util;
using static Pellomar.Game.Models.ModelPrincipal;

namespace Pellomar.Game.Web;

/// <summary>Where every error ends that the game cannot go on from: it disconnects, says what happened, and starts again.</summary>
public static class ComportementErreurs
{
    /// <summary>
    /// Set at every error that passes the gate, but read only when the game is closed, to tell how
    /// long the player has waited.
    /// </summary>
    private static int time_maintenance;

    /// <inheritdoc cref="MyException.PreventResetGame"/>
    public static bool PreventResetGame { get => MyException.PreventResetGame; set => MyException.PreventResetGame = value; }

    /// <summary>The web service answers, and the match does not.</summary>
    public static void ShowPopupGameServerError() => ResetGameFromError(RetourServeur.GAME_SERVER_ERROR, null, -1);

    public static void ResetGameFromError(int IDError) => ResetGameFromError(null, IDError);

    public static void ResetGameFromError(string? message, int IDError) => ResetGameFromError(RetourServeur.ERREUR, message, IDError);

    public static void ResetGameFromError(RetourServeur cas, string? message_debug, int IDError)
    {
        // Logged ahead of the gate, so that errors which open no window still leave a trace.
        Log.Error($"[ComportementErreur] ResetGameFromError : cas:{cas} - internetReachability:{Appareil.ReseauJoignable}"
            + $" - message:{message_debug}");
        if (PreventResetGame) return;

        // Closed before the disconnection: an error that this brings about and that ends here
        // again is logged and opens no second window.
        PreventResetGame = true;
        Coquille.Actuelle?.DoDeco();
        time_maintenance = GetTimeStamp();
        // -1 means that the caller gave no number, as in ShowPopupGameServerError. Report and
        // window then both carry UNDEFINED.
        if (IDError == -1) IDError = ListeErreurs.UNDEFINED;
        // Changed before the report and the words are chosen, so both treat the club's timeout as
        // a missing connection.
        if (IDError == ListeErreurs.CLUB_TIMEOUT) cas = RetourServeur.NO_INTERNET;

        // What may be a fault of ours goes into the report.
        if (cas is <= RetourServeur.WRONG_XML or RetourServeur.ERREUR or RetourServeur.GAME_SERVER_ERROR)
            MyException.Declarer(message_debug, IDError, resetGame: false, cas);
        Afficher(cas, IDError, message_debug);
    }

    internal static void Oublier() => time_maintenance = 0;

    private static void Afficher(RetourServeur cas, int id, string? detail = null)
    {
        var (titre, texte, bouton) = Mots(cas, id);
        // A null detail simply removes its placeholder, which is what happens when Continuer shows
        // the window again without one.
        EcransDuWeb.Actuels?.AfficherErreur(
            titre,
            texte.Replace("{id_erreur}", id.ToString(CultureInfo.InvariantCulture), StringComparison.Ordinal)
                .Replace("{fichier}", detail, StringComparison.Ordinal),
            bouton,
            () => Continuer(cas, id));
    }

    /// <summary>
    /// The first arm that fits wins, so a known id goes before the case: SAUVEGARDE_ILLISIBLE under
    /// ERREUR gets its own words and the quit button, not the general ones. The arms for JEU_FERME
    /// likewise run from special to general, and the bare one must stay last of the three.
    /// </summary>
    private static (string Titre, string Explication, string TexteBouton) Mots(RetourServeur cas, int id) => cas switch
    {
        _ when id == ListeErreurs.CERTIFICAT_REFUSE => (Textes.ServeurInconnuTitre, Textes.ServeurInconnuTexte, Textes.ReseauBouton),
        _ when id == ListeErreurs.SERVEUR_INJOIGNABLE => SansReponse,
        _ when id == ListeErreurs.TROUSSEAU_ABSENT => (Textes.TrousseauTitre, Textes.TrousseauTexte, Textes.ReseauBouton),
        _ when id == ListeErreurs.SAUVEGARDE_ILLISIBLE =>
            (Textes.SauvegardeTitre, $"{Textes.SauvegardeTexte}\n\n{Path.GetFullPath(DataFolder.Path)}", Textes.QuitterLeJeu),
        _ when id == ListeErreurs.REGLES_ILLISIBLES => (Textes.ReglesTitre, Textes.ReglesTexte, Textes.QuitterLeJeu),
        _ when id == ReponseServeur.DisquePlein => (Textes.ErreurTitre, Textes.DisquePlein, Textes.ErreurBouton),
        RetourServeur.SESSION_LOST => (Textes.SessionTitre, Textes.SessionTexte, Textes.SessionBouton),
        RetourServeur.JEU_FERME when CourteMaintenance => (Textes.PauseTitre, Textes.PauseTexte, Textes.PauseBouton),
        RetourServeur.JEU_FERME when EtatJeu == ReponseServeur.SansNouveaux =>
            (Textes.SansNouveauxTitre, Textes.SansNouveauxTexte, Textes.ErreurBouton),
        RetourServeur.JEU_FERME => (Textes.MaintenanceTitre, Textes.MaintenanceTexte, Textes.MaintenanceBouton),
        RetourServeur.MULTI_NAVIGATEUR => (Textes.AutreAppareilTitre, Textes.AutreAppareilTexte, Textes.AutreAppareilBouton),
        RetourServeur.WRONG_VERSION => (Textes.VersionTitre, Textes.VersionTexte, PageConnue ? Textes.VersionBouton : Textes.ErreurBouton),
        RetourServeur.GAME_SERVER_ERROR => (Textes.MatchMuetTitre, Textes.MatchMuetTexte, Textes.ReseauBouton),
        RetourServeur.NO_INTERNET => SansReponse,
        RetourServeur.JOUEUR_SUSPENDU => (Textes.SuspenduTitre, Textes.SuspenduTexte, Textes.Fermer),
        _ => (Textes.ErreurTitre, Textes.ErreurTexte, Textes.ErreurBouton),
    };

    private static void Continuer(RetourServeur cas, int id)
    {
        switch (cas)
        {
            // The button only closes the window here: nothing restarts, and the game stays
            // disconnected.
            case RetourServeur.JOUEUR_SUSPENDU:
                return;

            // Mots gives these two ids a button that says quit, so both places must change
            // together.
            case RetourServeur.ERREUR when id is ListeErreurs.SAUVEGARDE_ILLISIBLE or ListeErreurs.REGLES_ILLISIBLES:
                Device.Quit();
                return;

            // Refused at its very first request, the game knows no page yet: it can only try again.
            case RetourServeur.WRONG_VERSION when PageConnue:
                // Opened before the player leaves for the store, so that a later error can show
                // itself. The window that follows offers only a restart, since the store has been
                // opened already.
                PreventResetGame = false;
                ComportementsPlateforme.OpenMyAppInStore();
                EcransDuWeb.Actuels?.AfficherErreur(Textes.VersionTitre, Textes.VersionTexte, Textes.ErreurBouton, Recommencer);
                return;

            // Pressed too soon: the garden is still closed.
            case RetourServeur.JEU_FERME when GetTempsPasseFrom(time_maintenance) < (CourteMaintenance ? 15 : 30):
                // With CourteMaintenance, a press at 14 brings the same window back and one at 15
                // restarts; otherwise the limit is 30. The starting time is left alone, so
                // impatient presses do not lengthen the wait.
                Afficher(cas, id);
                return;

            default:
                Recommencer();
                return;
        }
    }

    /// <summary>The server's fault or the network's, as far as the device can tell.</summary>
    private static (string Titre, string Explication, string TexteBouton) SansReponse => Appareil.ReseauJoignable
        ? (Textes.ServeurMuetTitre, Textes.ServeurMuetTexte, Textes.ServeurMuetBouton)
        : (Textes.ReseauTitre, Textes.ReseauTexte, Textes.ReseauBouton);

    /// <summary>
    /// Decides both the words of the window and the length of the wait, and is read afresh each
    /// time: a state that changes while the window is open counts at the next press.
    /// </summary>
    private static bool CourteMaintenance => EtatJeu == 1;

    private static bool PageConnue => ParamServeur.URL_GOOLE_PLAY_STORE is not null;

    /// <summary>
    /// Without a current Coquille the press has no effect.
    /// </summary>
    private static void Recommencer() => Coquille.Actuelle?.ResetGame();
}
