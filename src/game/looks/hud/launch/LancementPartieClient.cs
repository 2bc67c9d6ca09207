using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Params;
using Pellomar.Game.Session;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Hud;

/// <summary>
/// How matches begin and end, one at a time. Every way in chooses a session, closes the shutters and loads the scene behind them;
/// the clock starts when both the scene and the end of play are known, whichever comes first.
/// </summary>
public static partial class LancementPartieClient
{
    private const int none = -1;

    /// <summary>Seconds.</summary>
    private const int launchTimeout = 5, preparationTimeout = 10;

    private static Reconnection _enModeReco;
    private static bool partie_en_attente_online;

    /// <summary>The end of play, in unix seconds.</summary>
    private static int StartGameWaiting = none;

    private static bool IsJeuOK;

    private enum Reconnection
    {
        None,
        Automatic,
        AfterCheck,
    }

    /// <summary>When the match on its way was launched, in unix seconds of the device; -1 when there is none.</summary>
    public static int PartieEnCours { get; private set; } = none;

    /// <summary>A launch or a match is under way: others are ignored.</summary>
    public static bool enCoursJeu { get; private set; }

    /// <summary>The clock of the match runs.</summary>
    public static bool IsPartieOK { get; private set; }

    public static ModelInfoDuel? partie_en_attente_ami { get; private set; }
    public static int id_chat_event_duel_club { get; private set; } = none;

    private static int Now => (int)ModelPrincipal.GetTimeStampSec();

    public static void Reset()
    {
        StopWaiting();
        SetTimeout.Remove(LoadScene);
        StopTimeout();
        Quillvexs_Client.Stop(resetTypePartie: false);
        MultiplayerEventsManager.Reset();
        ScreenLoader.PreventHideLoaderOnViewReady = false;
        RestoreRules();
        End();
        _enModeReco = Reconnection.None;
        StartGameWaiting = none;
        IsJeuOK = false;
        partie_en_attente_online = false;
        partie_en_attente_ami = null;
        id_chat_event_duel_club = none;
        IsAbandon = false;
    }

    internal static void Forget()
    {
        hasReplayRules = false;
        Reset();
        infosReplay = null;
        _lastPartieGagne = 0;
        EtapeTuto = 0;
        DureePartieTuto = lessonDuration;
    }

    /// <summary>The launch fails unless its next stage is reached within these seconds.</summary>
    public static void StartTimeout(int delai) => SetTimeout.Add(Expire, delai);

    public static void StopTimeout() => SetTimeout.Remove(Expire);

    /// <summary>The match scene is on the screen.</summary>
    public static void JeuOK()
    {
        IsJeuOK = true;
        DoStartGame();
    }

    /// <summary>False while another launch is under way.</summary>
    private static bool Begin(bool online)
    {
        if (enCoursJeu) return false;

        Reset();
        ActionsAmis.GiveUpDuels();
        ActionsClub.WithdrawChallenge();
        enCoursJeu = true;
        PartieEnCours = Now;
        partie_en_attente_online = online;
        return true;
    }

    /// <summary>The scene that is loaded from now on waits for the match's set-up.</summary>
    private static void SetUpSession(bool online)
    {
        Device.StayAwake = true;
        ParamsPartie.Reset();
        PartieController._isonline = online;
        GameController.SetAutoSceneActivation(false);
        MultiplayerEventsManager.Reset();
        if (online) MultiplayerEventsManager.StartClient();
        else MultiplayerEventsManager.StartLocal();
    }

    private static void LoadSceneBehindShutter() => SetTimeout.Add(LoadScene, GestionTransition.DureeOuvertureVolet + 0.1f);

    private static void LoadScene() => GameController.AfficherVue(GameController.Scenes.Jeu, JeuOK, reload: true);

    /// <summary>Both players are known: shows them, then lets the match scene appear.</summary>
    private static void PrepareGame()
    {
        StartTimeout(preparationTimeout);
        GestionTransition.PartenaireTrouve(() => GameController.SetAutoSceneActivation(true));
        QuillvexClientIO.AjouterAdversaireAffronte(ParamsPartie.PartieAdversaire.no_joueur);
        if (id_chat_event_duel_club >= 0) ActionsClub.CommencerDuel(id_chat_event_duel_club);
        PartieController._isonline = true;
        PartieController.isIA = false;
        ScreenLoader.PreventHideLoaderOnViewReady = true;
    }

    private static void StartGame(int matchEnd)
    {
        StartGameWaiting = matchEnd;
        DoStartGame();
    }

    private static void DoStartGame()
    {
        if (StartGameWaiting <= 0 || !IsJeuOK) return;

        _enModeReco = Reconnection.None;
        StopTimeout();
        IsPartieOK = true;
        MultiplayerEventsManager.StartPartie(StartGameWaiting);
    }

    private static void Expire()
    {
        // A search has retries and time-outs of its own, and reports its failure.
        if (QuillvexClientIO.HasSearchTimeout) StartTimeout(launchTimeout);
        else OnFailConnect(hasGameServerFailed: false);
    }

    /// <param name="hasGameServerFailed">The game server is silent: the player is told after the web service, not here.</param>
    private static void OnFailConnect(bool hasGameServerFailed)
    {
        StopTimeout();
        enCoursJeu = false;
        if (_enModeReco != Reconnection.None)
        {
            CancelReconnection();
            return;
        }

        Quillvexs_Client.Stop(resetTypePartie: true);
        PartieEnCours = none;
        IsPartieOK = false;
        if (!hasGameServerFailed) ComportementErreurs.ResetGameFromError(RetourServeur.NO_INTERNET, "[LancementPartieClient] OnFailConnect", -1);
    }
}
