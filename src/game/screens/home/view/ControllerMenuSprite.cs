using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;

namespace Pellomar.Game.Home;

/// <summary>The ways from the home into a match.</summary>
public static class ControllerMenuSprite
{
    private const int endless = 99999;

    public static MenuViewSprite? vue => MenuViewSprite.Instance;

    public static int GetTempsPartieTuto => ModelJoueur.partie_gagne < 2 ? endless : ParamsPartie.DureePartie;

    /// <summary>The Play button: what a new player has to do first comes first.</summary>
    public static void LaunchJeu()
    {
        if (MenuViewSprite.IsStepTutoUpgradeCarte()) return;

        if (ModelPots.PotGratuitOuvrable())
        {
            AffichageInfos.AfficheMessage(Texts.OpenYourFreePot);
            return;
        }

        vue?.StopDoigtTutoBoutonPlay = true;
        if (ModelJoueur.nom_edite == 0 && ModelJoueur.partie_gagne == 2)
        {
            GestionFicheChangementPseudo.AfficherFicheCreerPseudo();
            ModelRecompenseEnAttente.RecompenseOK();
        }
        else DoLaunchJeu();
    }

    public static void ForceLaunchJeu() => DoLaunchJeu();

    public static void DoLaunchJeu()
    {
        if (ModelJoueur.is_tuto) ViewManager.AfficheJeuTuto(ModelJoueur.partie_gagne, GetTempsPartieTuto);
        else ViewManager.AfficheJeu();
    }

    /// <summary>A training match; not before the lessons are over.</summary>
    public static void LaunchJeuOffline()
    {
        if (!ModelJoueur.is_tuto) ViewManager.AfficheJeuOffline();
    }
}
