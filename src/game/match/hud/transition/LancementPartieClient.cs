using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Net;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Match.Hud;

/// <summary>How a match against the bot begins and ends: one at a time.</summary>
public static class LancementPartieClient
{
    private const float delaiLancement = 5, delaiPreparation = 10;

    private static int StartGameWaiting;
    private static bool IsJeuOK;

    /// <summary>When the match on its way was launched, in unix seconds; 0 when there is none.</summary>
    public static int PartieEnCours { get; private set; }

    /// <summary>A launch or a match is under way: others are ignored.</summary>
    public static bool enCoursJeu { get; private set; }

    /// <summary>The clock of the match runs.</summary>
    public static bool IsPartieOK { get; private set; }

    /// <summary>1 won, 0 draw, -1 lost.</summary>
    public static int _lastPartieGagne { get; private set; }

    public static void Reset()
    {
        SetTimeout.Remove(Verifier);
        SetTimeout.Remove(ChargerScene);
        SetTimeout.Remove(Echouer);
        MultiplayerEventsManager.Reset();
        Device.StayAwake = ScreenLoader.PreventHideLoaderOnViewReady = false;
        Quillvexs_Client.type_de_partie = TypeDePartie.none;
        Oublier();
    }

    /// <summary>A training match.</summary>
    public static void AfficheJeuOffline()
    {
        if (enCoursJeu) return;

        Reset();
        Verifier();
    }

    /// <summary>For a match scene that runs alone: what the way from the home page would have done before.</summary>
    public static IEnumerable<float> PreparerSeule()
    {
        if (ParamsPartie.IsReady) yield break;

        ModelPrincipal.Horloge = new HorlogeDeScene();
        ComportementLogin.Entrer();
        yield return 0.5f;

        Installer();
        yield return 1;
    }

    /// <summary>Both players meet over a match scene that runs alone.</summary>
    public static void CommencerSeule()
    {
        GestionTransition.LancementJeu(AfficherRecherche: true);
        GestionTransition.PartenaireTrouve(JeuOK);
    }

    /// <summary>The match scene is on the screen.</summary>
    public static void JeuOK()
    {
        IsJeuOK = true;
        DoStartGame();
    }

    public static void PartieTerminee(int status, string recompenses)
    {
        Device.StayAwake = ScreenLoader.PreventHideLoaderOnViewReady = false;
        _lastPartieGagne = status;
        Oublier();
        GestionTransition.AfficherRecompense(coupe: 0, fleur: 0, jus: 0, abandon: false, RetourAccueil);
    }

    /// <summary>The player leaves a training match.</summary>
    public static void FinPartieEntrainement()
    {
        if (PartieController.Stop) return;

        Reset();
        GestionTransition.Reinit();
        ViewManager.AfficheMenu(appelServeurAvant: true);
    }

    private static void Oublier()
    {
        PartieEnCours = 0;
        StartGameWaiting = 0;
        enCoursJeu = false;
        IsPartieOK = false;
        IsJeuOK = false;
    }

    /// <summary>Asks whether a match may begin.</summary>
    private static void Verifier()
    {
        enCoursJeu = true;
        PartieEnCours = Maintenant;
        ControllerExternalData.SendActionEtAttendre(new PHP_Client_Partie_VerifierPartie());
        switch (FromGestionPartie.action_verification)
        {
            case "OK":
                DoAfficheJeuOffline();
                break;
            case "attente":
                SetTimeout.Add(Verifier, Math.Max(1, FromGestionPartie.temps_attente));
                break;
            case "service_menu_affiche":
                Reset();
                ViewManager.AfficheMenu(appelServeurAvant: true);
                break;
            default:
                Oublier();
                throw new MyException($"[LancementPartieClient] RetourVerifierDebutPartiePossible action invalide: {FromGestionPartie.action_verification}");
        }
    }

    private static void DoAfficheJeuOffline()
    {
        Device.StayAwake = true;
        GestionTransition.LancementJeu(AfficherRecherche: true);
        GameController.SetAutoSceneActivation(false);
        SetTimeout.Add(Echouer, delaiLancement);
        SetTimeout.Add(ChargerScene, GestionTransition.DureeOuvertureVolet + 0.1f);
    }

    /// <summary>The match is read while the shutters are closed; its scene appears when both players are known.</summary>
    private static void ChargerScene()
    {
        Installer();
        GameController.AfficherVue(GameController.Scenes.Jeu, JeuOK, recharger: true);
        SetTimeout.Add(Echouer, delaiPreparation);
        ScreenLoader.PreventHideLoaderOnViewReady = true;
        GestionTransition.PartenaireTrouve(() => GameController.SetAutoSceneActivation(true));
        DoStartGame();
    }

    private static void Installer()
    {
        Quillvexs_Client.type_de_partie = TypeDePartie.entrainement;
        ParamsPartie.Reset();
        MultiplayerEventsManager.Reset();
        MultiplayerEventsManager.StartLocal();
        ControllerExternalData.SendActionEtAttendre(new PHP_GS_Partie_StartPartie { type_de_partie = "entrainement" });
        PartieController.isIA = true;
        StartGameWaiting = Maintenant + ParamsPartie.DureePartie;
    }

    private static void DoStartGame()
    {
        if (StartGameWaiting == 0 || !IsJeuOK) return;

        SetTimeout.Remove(Echouer);
        IsPartieOK = true;
        MultiplayerEventsManager.StartPartie(StartGameWaiting);
    }

    private static void Echouer()
    {
        Reset();
        GestionTransition.Reinit();
        ComportementErreurs.ResetGameFromError(RetourServeur.NO_INTERNET, "[LancementPartieClient] OnFailConnect", -1);
    }

    private static void RetourAccueil()
    {
        Reset();
        ViewManager.AfficheMenu(appelServeurAvant: true, cancelPartie: true);
        // When the loading screen covers it.
        SetTimeout.Add(GestionTransition.Reinit, 0.4f);
    }

    private static int Maintenant => (int)ModelPrincipal.GetTimeStampSec();
}
