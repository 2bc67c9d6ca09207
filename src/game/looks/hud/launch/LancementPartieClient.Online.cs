using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Params;
using Pellomar.Game.Session;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;

namespace Pellomar.Game.Hud;

public static partial class LancementPartieClient
{
    /// <summary>A match for cups, against whomever the master finds.</summary>
    public static void AfficheJeuOnline()
    {
        if (Begin(online: true)) AskToBegin();
    }

    /// <param name="id_chat_event">The duel's item in the clan's chat; 0 between friends.</param>
    public static void LanceDuel(ModelInfoDuel infoDuel, int id_chat_event)
    {
        // A replay can be watched again, while the other player of the duel is waiting.
        if (MultiplayerEventsManager.Implementation is MultiplayerEventManager_Replay) Reset();
        if (!Begin(online: true)) return;

        partie_en_attente_ami = infoDuel;
        id_chat_event_duel_club = id_chat_event;
        AfficheJeu(TypeDePartie.ami);
        GestionTransition.PartenaireDuelTrouve(after: null, infoDuel);
    }

    /// <summary>Back into the match that the web service has reported.</summary>
    /// <param name="auto">Nobody has asked for a match: if this one is out of reach, the way leads home and not to a new one.</param>
    /// <param name="force">Also in the middle of a launch.</param>
    public static void RejoindrePartieEnCours(bool auto, bool force)
    {
        if (enCoursJeu && !force) return;

        StopTimeout();
        enCoursJeu = true;
        PartieEnCours = Now;
        _enModeReco = auto ? Reconnection.Automatic : Reconnection.AfterCheck;
        partie_en_attente_online = true;
        GestionTransition.LancementJeu(AfficherRecherche: true);
        SetUpSession(online: true);
        LoadScene();
        ScreenLoader.Texte = Texts.OpponentFound;
        ListenToGameServer();
        Quillvexs_Client.type_de_partie = ModelPartieEnCours.type_de_partie;
        Quillvexs_Client.RejoindrePartieEnCours(InfosGameServer.FromModelPartieEnCours());
        if (ModelPartieEnCours.joueurs is { Count: 2 } players)
            GestionTransition.PartenaireDuelTrouve(after: null, ModelInfoDuel.FromResumeJoueurCombats(players));
        ModelPartieEnCours.Reset();
    }

    private static void AfficheJeu(TypeDePartie type)
    {
        Quillvexs_Client.type_de_partie = type;
        GestionTransition.LancementJeu(AfficherRecherche: type is not (TypeDePartie.replay or TypeDePartie.spectateur));
        StartTimeout(launchTimeout);
        SetUpSession(online: true);
        LoadSceneBehindShutter();
        ListenToGameServer();
        Quillvexs_Client.IsOn = true;
        Quillvexs_Client.OnConnectedToMasterServer = () => ScreenLoader.Texte = Texts.ConnectionMade;
        ScreenLoader.Texte = Texts.Connecting;
        Quillvexs_Client.StartConnect();
    }

    private static void ListenToGameServer()
    {
        Quillvexs_Client.OnPartieTrouve = () => ScreenLoader.Texte = Texts.OpponentFound;
        Quillvexs_Client.OnDataPartieReceived = PrepareGame;
        Quillvexs_Client.OnGameStarted = StartGame;
        Quillvexs_Client.OnFail = step => OnFailConnect(hasGameServerFailed: step == (int)Quillvexs_Client.Failure.GameServer);
    }

    /// <summary>Asks the server to release the player from a match that is out of reach, then looks for another or goes home.</summary>
    private static void CancelReconnection()
    {
        Action afterwards = _enModeReco == Reconnection.AfterCheck ? AfficheJeuOnline : RetourMenuFinDePartie;
        ControllerExternalData.SendAction(new PHP_Client_Partie_AnnulerPartie { callback_empty = afterwards });
    }
}
