using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Params;
using Pellomar.Game.Session;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;

namespace Pellomar.Game.Hud;

public static partial class LancementPartieClient
{
    /// <summary>The rules in force are those of an old match.</summary>
    private static bool hasReplayRules;

    public static ModelInfoDuel? infosReplay { get; private set; }

    /// <summary>Shows the archive that the replay session has read, by the rules that it was played by.</summary>
    /// <param name="no_joueur">Not used: the record says whose side is best to watch.</param>
    /// <param name="OnComplete">Told whether it begins.</param>
    public static void LancerReplay(ModelInfoDuel infoDuel, int no_joueur, Action<bool> OnComplete)
    {
        ActionsAmis.GiveUpDuels();
        enCoursJeu = true;
        var replay = MultiplayerEventsManager.Implementation;
        var fruitVersion = MissingVersion(MultiplayerEventsManager.VersionFruits, ParamsJeu.version_fruits_general);
        var combatVersion = MissingVersion(MultiplayerEventsManager.VersionCombat, ParamsJeu.version_combat);
        FromGestionPartie.get_params_ok = fruitVersion == 0 && combatVersion == 0;
        hasReplayRules |= !FromGestionPartie.get_params_ok;
        if (FromGestionPartie.get_params_ok) Start();
        else
            ControllerExternalData.SendAction(
                new PHP_Client_Partie_RecupParams { version_fruit = fruitVersion, version_combat = combatVersion, callback_empty = Start });

        void Start()
        {
            if (MultiplayerEventsManager.Implementation != replay)
            {
                // A duel has begun meanwhile: these rules have come for nothing.
                ParamsJeu.FromLocalFile();
                return;
            }

            var possible = FromGestionPartie.get_params_ok;
            if (possible) ShowReplay(infoDuel);
            else GiveUp();
            OnComplete(possible);
        }

        static int MissingVersion(int archive, int loaded) => archive == loaded ? 0 : archive;
    }

    /// <summary>Reads the archive that has come, and shows it. One that cannot be shown throws, and leaves the home as it was.</summary>
    public static void OpenReplay(ModelInfoDuel duel, int playerId, Action<bool> OnComplete)
    {
        Reset();
        try
        {
            MultiplayerEventsManager.StartReplay();
            LancerReplay(duel, playerId, OnComplete);
        }
        catch
        {
            GiveUp();
            throw;
        }
    }

    public static void FinPartieReplay()
    {
        FinPartieEntrainement();
        ParamsJeu.FromLocalFile();
    }

    private static void ShowReplay(ModelInfoDuel duel)
    {
        PartieEnCours = Now;
        Device.StayAwake = true;
        ParamsPartie.Reset();
        ParamsPartie.ForSpectator = duel.GetBestToSpectate();
        duel.SetNoJoueurMoi(ParamsPartie.ForSpectator);
        Quillvexs_Client.type_de_partie = TypeDePartie.replay;
        ParamsPartie.FromReplay(duel);
        ParamsPartie.IsPartieDouble = false;
        PartieController._isonline = true;
        PartieController.isIA = false;
        infosReplay = duel;
        StartGameWaiting = Now + ParamsPartie.DureePartie;
        ScreenLoader.PreventHideLoaderOnViewReady = true;
        GestionTransition.LancementJeuDuel(AfficherRecherche: false, duel);
        GameController.SetAutoSceneActivation(true);
        LoadSceneBehindShutter();
        GestionTransition.PartenaireDuelTrouve(after: null, duel);
    }

    /// <summary>However a replay ends, an error included, no match is played by its rules.</summary>
    private static void RestoreRules()
    {
        if (hasReplayRules) ParamsJeu.FromLocalFile();
        hasReplayRules = false;
    }
}
