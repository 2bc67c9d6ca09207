using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Web;

namespace Pellomar.Game.Shell;

/// <summary>The ways from page to page.</summary>
public static class ViewManager
{
    // Set anew by each return home: whether it gives up a match, and whether it has asked for the shop's offers.
    private static bool AfficheMenuApresCancelPartie;
    private static bool GetBoutiqueOK;

    /// <summary>The settings sheet is asked for; the home shows it.</summary>
    public static event Action? SettingsRequested;

    /// <summary>Raised when the player is sent home while the home is on screen: it turns to its battle page.</summary>
    public static event Action? BattlePageRequested;

    /// <summary>Raised on the way home when the player's new state is asked for, as after a match.</summary>
    public static event Action? ReturnedFromMatch;

    public static bool PartieEnCours => ActionsJeu.PartieEnCours;

    /// <summary>A match for cups.</summary>
    public static void AfficheJeu() => ActionsJeu.AfficheJeu();

    /// <summary>A training match.</summary>
    public static void AfficheJeuOffline() => ActionsJeu.AfficheJeuOffline();

    public static void AfficheJeuTuto(int etapeTuto, int dureePartie) => MatchLauncher.Current?.LaunchLesson(etapeTuto, dureePartie);

    public static void AfficheSettings() => SettingsRequested?.Invoke();

    /// <summary>Back to the home page.</summary>
    /// <param name="appelServeurAvant">The player's new state is fetched first.</param>
    /// <param name="cancelPartie">Ends a match, or gives one up that is still loading.</param>
    public static void AfficheMenu(bool appelServeurAvant = false, bool cancelPartie = false)
    {
        GetBoutiqueOK = false;
        AfficheMenuApresCancelPartie = cancelPartie;
        Device.StayAwake = false;
        if (cancelPartie && GameController.VueActuelle != GameController.Scenes.Home) ScreenLoader.ShowLoader();
        if (GameController.VueActuelle != GameController.Scenes.Home) GameController.PreparerFermetureDeVue();
        if (!appelServeurAvant)
        {
            DOAfficheMenuApresAppelServeur();
            return;
        }

        ControllerExternalData.SendAction(new PHP_Menu_Affiche { callback_empty = Continue });
        ReturnedFromMatch?.Invoke();
    }

    public static void DOAfficheMenuApresAppelServeur()
    {
        var isShopDue = !ModelPaiements.affiche_boutique && ModelJoueur.partie_gagne >= ParamsBoutique.PartieGagneMin;
        // Asked once only: if the server keeps its shop closed, the player still gets home.
        if (!GetBoutiqueOK && (isShopDue || ModelPaiements.heure_rotation_boutique <= ModelPrincipal.GetTimeStamp()))
        {
            GetBoutiqueOK = true;
            ControllerExternalData.SendAction(new PHP_Boutique_GetOffres { callback_empty = Continue });
        }
        else if (GameController.VueActuelle == GameController.Scenes.Home)
        {
            ActionsJeu.PartieTerminee();
            BattlePageRequested?.Invoke();
        }
        else GameController.AfficherVue(GameController.Scenes.Home, AfficheMenuOK, AfficheMenuApresCancelPartie);
    }

    public static void AfficheMenuOK() => ActionsJeu.PartieTerminee();

    // A duel may have begun while the server was asked: its way home comes later.
    private static void Continue()
    {
        if (MatchLauncher.Current is not { LaunchTime: > 0, pendingDuel: not null }) DOAfficheMenuApresAppelServeur();
    }
}
