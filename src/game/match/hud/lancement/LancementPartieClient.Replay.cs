using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Net;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;

namespace Pellomar.Game.Match.Hud;

public static partial class LancementPartieClient
{
    /// <summary>The rules in force are those of an old match.</summary>
    private static bool reglesEmpruntees;

    public static ModelInfoDuel? infosReplay { get; private set; }

    /// <summary>Shows the archive that the replay session has read, by the rules that it was played by.</summary>
    /// <param name="no_joueur">Not used: the record says whose side is best to watch.</param>
    /// <param name="OnComplete">Told whether it begins.</param>
    public static void LancerReplay(ModelInfoDuel infoDuel, int no_joueur, Action<bool> OnComplete)
    {
        ActionsAmis.RenoncerAuxDuels();
        enCoursJeu = true;
        var replay = MultiplayerEventsManager.Implementation;
        var fruits = Manquante(MultiplayerEventsManager.VersionFruits, ParamsJeu.version_fruits_general);
        var combat = Manquante(MultiplayerEventsManager.VersionCombat, ParamsJeu.version_combat);
        FromGestionPartie.get_params_ok = fruits == 0 && combat == 0;
        reglesEmpruntees |= !FromGestionPartie.get_params_ok;
        if (FromGestionPartie.get_params_ok) Demarrer();
        else
            ControllerExternalData.SendAction(
                new PHP_Client_Partie_RecupParams { version_fruit = fruits, version_combat = combat, callback_empty = Demarrer });

        void Demarrer()
        {
            if (MultiplayerEventsManager.Implementation != replay)
            {
                // A duel has begun meanwhile: these rules have come for nothing.
                ParamsJeu.FromLocalFile();
                return;
            }

            var possible = FromGestionPartie.get_params_ok;
            if (possible) AfficheReplay(infoDuel);
            else Renoncer();
            OnComplete(possible);
        }

        static int Manquante(int archive, int chargee) => archive == chargee ? 0 : archive;
    }

    /// <summary>Reads the archive that has come, and shows it. One that cannot be shown throws, and leaves the home as it was.</summary>
    public static void OuvrirReplay(ModelInfoDuel infoDuel, int no_joueur, Action<bool> OnComplete)
    {
        Reset();
        try
        {
            MultiplayerEventsManager.StartReplay();
            LancerReplay(infoDuel, no_joueur, OnComplete);
        }
        catch
        {
            Renoncer();
            throw;
        }
    }

    public static void FinPartieReplay()
    {
        FinPartieEntrainement();
        ParamsJeu.FromLocalFile();
    }

    private static void AfficheReplay(ModelInfoDuel infoDuel)
    {
        PartieEnCours = Maintenant;
        Device.StayAwake = true;
        ParamsPartie.Reset();
        ParamsPartie.ForSpectator = infoDuel.GetBestToSpectate();
        infoDuel.SetNoJoueurMoi(ParamsPartie.ForSpectator);
        Quillvexs_Client.type_de_partie = TypeDePartie.replay;
        ParamsPartie.FromReplay(infoDuel);
        ParamsPartie.IsPartieDouble = false;
        PartieController._isonline = true;
        PartieController.isIA = false;
        infosReplay = infoDuel;
        StartGameWaiting = Maintenant + ParamsPartie.DureePartie;
        ScreenLoader.PreventHideLoaderOnViewReady = true;
        GestionTransition.LancementJeuDuel(AfficherRecherche: false, infoDuel);
        GameController.SetAutoSceneActivation(true);
        ChargerSceneDerriereLeVolet();
        GestionTransition.PartenaireDuelTrouve(after: null, infoDuel);
    }

    /// <summary>However a replay ends, an error included, no match is played by its rules.</summary>
    private static void RendreLesRegles()
    {
        if (reglesEmpruntees) ParamsJeu.FromLocalFile();
        reglesEmpruntees = false;
    }
}
