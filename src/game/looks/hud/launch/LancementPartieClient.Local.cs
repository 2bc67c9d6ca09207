/*
 * Starts the matches that run on this device against a bot: training and the numbered lessons.
 * Both claim the launch with Begin, set up a local session, load the held scene and ask the web
 * service for a start; its answer runs PrepareLocalMatch. Training first asks the server for leave
 * through AskToBegin and comes back in DoAfficheJeuOffline, while a lesson goes straight on.
 */
using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;

namespace Pellomar.Game.Hud;

public static partial class LancementPartieClient
{
    /// <summary>Seconds of a lesson that nobody has launched, as in the gallery.</summary>
    private const int lessonDuration = 300;

    public static int EtapeTuto { get; private set; }

    /// <summary>Seconds.</summary>
    public static int DureePartieTuto { get => ParamsPartie.DureePartieTuto; private set => ParamsPartie.DureePartieTuto = value; }

    /// <summary>A training match, played on this device.</summary>
    public static void AfficheJeuOffline()
    {
        if (Begin(online: false)) AskToBegin();
    }

    /// <param name="etapeTuto">The lesson, from 0. The first one follows the loading screen, without shutters.</param>
    public static void AfficheJeuTuto(int etapeTuto, int dureePartie)
    {
        if (!Begin(online: false)) return;

        DureePartieTuto = dureePartie;
        EtapeTuto = etapeTuto;
        Quillvexs_Client.type_de_partie = TypeDePartie.tutoriel;
        ScreenLoader.Texte = Texts.LookingForOpponent;
        // Must come before the loading: it turns off automatic activation, so that the scene waits
        // until PrepareGame lets it appear.
        SetUpSession(online: false);
        if (etapeTuto == 0)
        {
            GestionTransition.LancementJeuTuto();
            LoadScene();
        }
        else
        {
            GestionTransition.LancementJeu(AfficherRecherche: false);
            LoadSceneBehindShutter();
        }

        // The type of match has to be set by now, since CreateLocalStart copies it into the
        // request as text.
        ControllerExternalData.SendAction(CreateLocalStart(() =>
        {
            ParamsPartie.FromTuto();
            PrepareLocalMatch(DureePartieTuto);
        }));
    }

    private static void DoAfficheJeuOffline()
    {
        Quillvexs_Client.type_de_partie = TypeDePartie.entrainement;
        ScreenLoader.Texte = Texts.LookingForOpponent;
        GestionTransition.LancementJeu(AfficherRecherche: true);
        SetUpSession(online: false);
        LoadSceneBehindShutter();
        ControllerExternalData.SendAction(CreateLocalStart(() => PrepareLocalMatch(ParamsPartie.DureePartie)));
    }

    /// <summary>The web service deals the cards and chooses the bot.</summary>
    private static PHP_GS_Partie_StartPartie CreateLocalStart(Action? afterwards = null) => new()
    {
        ip_serv = "",
        joueurs = [ModelJoueur.IDJoueur, 0],
        type_de_partie = $"{Quillvexs_Client.type_de_partie}",
        callback_empty = afterwards,
    };

    private static void PrepareLocalMatch(int duration)
    {
        ScreenLoader.Texte = Texts.OpponentFound;
        PrepareGame();
        // Must follow PrepareGame, which sets isIA to false.
        PartieController.isIA = true;
        // With a duration of 300 at second 1000, play ends at 1300. The clock still waits for
        // JeuOK if the scene is late.
        StartGame(Now + duration);
    }
}
