using Pellomar.Engine;
using static Pellomar.Game.ParamServeur;

namespace Pellomar.Game;

/// <summary>Brings a match onto the screen, and the player home after it.</summary>
public static class LancementPartieClient
{
    private const float couverture = 0.4f;

    /// <summary>When the match on its way, or under way, was launched; 0 when there is none.</summary>
    public static int PartieEnCours { get; private set; }

    public static int DureePartieTuto => 300;

    /// <summary>A training match on this device, against a bot.</summary>
    public static void AfficheJeuOffline()
    {
        if (PartieEnCours > 0) return;

        Reset();
        PartieEnCours = ModelPrincipal.GetTimeStamp();
        Device.StayAwake = true;
        Quillvexs_Client.type_de_partie = TypeDePartie.entrainement;
        ParamsPartie.Reset();
        ScreenLoader.ShowLoader();
        ScreenLoader.Texte = ModelTexte.GetTexte(45);
        MultiplayerEventsManager.StartLocal();
        ReponseLocale.Demander(ActionsServeur.GESTION_PARTIE_GAME_SERVER);
        SetTimeout.Add(ChargerScene, couverture);
    }

    public static void FinPartieEntrainement()
    {
        Reset();
        ViewManager.AfficheMenu(appelServeurAvant: true);
    }

    public static void PartieTerminee(int status, string recompenses) => SetTimeout.Add(FinPartieEntrainement, 3);

    public static void Reset()
    {
        SetTimeout.Remove(ChargerScene);
        SetTimeout.Remove(FinPartieEntrainement);
        MultiplayerEventsManager.Reset();
        ScreenLoader.PreventHideLoaderOnViewReady = false;
        (PartieEnCours, Device.StayAwake) = (0, false);
        Quillvexs_Client.type_de_partie = TypeDePartie.none;
    }

    private static void ChargerScene()
    {
        // The match takes the loading screen away itself, when play begins.
        ScreenLoader.PreventHideLoaderOnViewReady = true;
        GameController.AfficherVue(GameController.Scenes.Jeu, Commencer);
    }

    private static void Commencer() => MultiplayerEventsManager.StartPartie(ModelPrincipal.GetTimeStamp() + ParamsPartie.DureePartie);
}
