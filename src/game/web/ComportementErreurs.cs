using System.Globalization;
using System.Net.NetworkInformation;
using static Pellomar.Game.ModelPrincipal;

namespace Pellomar.Game;

/// <summary>Where every error ends that the game cannot go on from: it disconnects, says what happened, and starts again.</summary>
public static class ComportementErreurs
{
    private static int time_maintenance;

    /// <summary>Errors are only logged: one is being shown, or expected.</summary>
    public static bool PreventResetGame { get; set; }

    /// <summary>The connection to a match failed.</summary>
    public static void ShowPopupGameServerError() => ResetGameFromError(RetourServeur.GAME_SERVER_ERROR, null, -1);

    public static void ResetGameFromError(int IDError) => ResetGameFromError(null, IDError);

    public static void ResetGameFromError(string? message, int IDError) => ResetGameFromError(RetourServeur.ERREUR, message, IDError);

    public static void ResetGameFromError(RetourServeur cas, string? message_debug, int IDError)
    {
        Log.Error($"[ComportementErreur] ResetGameFromError : cas:{cas} - id:{IDError} - message:{message_debug}");
        if (PreventResetGame) return;

        PreventResetGame = true;
        GameController.DoDeco();
        time_maintenance = GetTimeStamp();
        Afficher(IDError == ListeErreurs.CLUB_TIMEOUT ? RetourServeur.NO_INTERNET : cas, IDError == -1 ? ListeErreurs.UNDEFINED : IDError);
    }

    private static void Afficher(RetourServeur cas, int id)
    {
        // Title, text and button follow each other.
        var titre = Titre(cas);
        NativeDialogs.AfficheDialog(
            ModelTexte.GetTexte(titre),
            ModelTexte.GetTexte(titre + 1).Replace("{id_erreur}", id.ToString(CultureInfo.InvariantCulture), StringComparison.Ordinal),
            ModelTexte.GetTexte(titre + 2),
            () => Continuer(cas, id),
            forceAffichage: true);
    }

    private static int Titre(RetourServeur cas) => cas switch
    {
        RetourServeur.SESSION_LOST => 5,
        RetourServeur.JEU_FERME => CourteMaintenance ? 11 : 14,
        RetourServeur.MULTI_NAVIGATEUR => 17,
        RetourServeur.WRONG_VERSION => 20,
        RetourServeur.NO_INTERNET => NetworkInterface.GetIsNetworkAvailable() ? 907 : 23,
        RetourServeur.GAME_SERVER_ERROR => 23,
        RetourServeur.JOUEUR_SUSPENDU => 26,
        _ => 8,
    };

    private static void Continuer(RetourServeur cas, int id)
    {
        switch (cas)
        {
            case RetourServeur.JOUEUR_SUSPENDU:
                return;

            case RetourServeur.WRONG_VERSION:
                PreventResetGame = false;
                ComportementsPlateforme.OpenMyAppInStore();
                return;

            // Pressed too soon: the garden is still closed.
            case RetourServeur.JEU_FERME when GetTempsPasseFrom(time_maintenance) < (CourteMaintenance ? 15 : 30):
                Afficher(cas, id);
                return;

            default:
                GameController.ResetGame();
                return;
        }
    }

    private static bool CourteMaintenance => EtatJeu == 1;
}
