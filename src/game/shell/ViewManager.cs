using Pellomar.Game.Web;

namespace Pellomar.Game.Shell;

/// <summary>The ways from page to page.</summary>
public static class ViewManager
{
    /// <summary>The settings sheet is asked for; the home shows it.</summary>
    public static event Action? SettingsDemandes;

    /// <summary>A training match.</summary>
    public static void AfficheJeuOffline() => Lanceur.Actuel?.AfficheJeuOffline();

    public static void AfficheSettings() => SettingsDemandes?.Invoke();

    /// <summary>Back to the home page.</summary>
    /// <param name="appelServeurAvant">The player's new state is fetched first.</param>
    /// <param name="cancelPartie">Ends a match, or gives one up that is still loading.</param>
    public static void AfficheMenu(bool appelServeurAvant = false, bool cancelPartie = false)
    {
        Device.StayAwake = false;
        if (GameController.VueActuelle != GameController.Scenes.Home)
        {
            if (cancelPartie) ScreenLoader.ShowLoader();
            GameController.PreparerFermetureDeVue();
        }

        if (appelServeurAvant) ControllerExternalData.SendAction(new PHP_Menu_Affiche { callback_empty = Rentrer });
        else Rentrer();

        void Rentrer() => GameController.AfficherVue(GameController.Scenes.Home, fromCancelPartie: cancelPartie);
    }
}
