using Pellomar.Engine;
using Pellomar.Game;

namespace Pellomar.Gallery.Scenes;

/// <summary>What outlasts every scene.</summary>
public static class Shell
{
    public static SceneObject Chargement()
    {
        ControllerChargement.ChangeLangue("en");
        ScreenLoader.StepActuLoading = 0;
        ScreenLoader.ProgressActu = 0.6f;
        var ecran = EcranDeChargement.Creer(0, out var ligne);
        ligne.Text = ModelTexte.GetTexte(44);
        return ecran;
    }

    public static SceneObject Dialogue()
    {
        ControllerChargement.ChangeLangue("en");
        ComportementErreurs.PreventResetGame = false;
        ComportementErreurs.ResetGameFromError(ModelPrincipal.RetourServeur.ERREUR, null, 5);
        return new("dialogue") { Chargement(), EcranDialogue.Creer(1) };
    }

    public static SceneObject Accueil()
    {
        ControllerChargement.ChangeLangue("en");
        ReponseLocale.Demander(ParamServeur.ActionsServeur.INIT);
        ReponseLocale.Demander(ParamServeur.ActionsServeur.LOGIN);
        return PageAccueil.Creer();
    }

    public static SceneObject Reglages()
    {
        var page = Accueil();
        FicheReglages.Ouvrir(page);
        return page;
    }

    public static SceneObject Question()
    {
        var page = Accueil();
        NativeDialogs.AfficheDialogueOuiNon("", ModelTexte.GetTexte(917), ModelTexte.GetTexte(918), ModelTexte.GetTexte(919), null, forceAffichage: true);
        return new("question") { page, EcranDialogue.Creer(1) };
    }
}
