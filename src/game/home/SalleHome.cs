using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home;

public sealed class SalleHome : Salle
{
    public override void Enregistrer() => Scenes.Register(ScenesDuJeu.Accueil, CreerAccueil);

    public override void Brancher()
    {
        GameController.Connecte += () => _ = Pictures.ReadAhead(PageAccueil.Images);
        ViewManager.SettingsDemandes += AfficherSettings;
    }

    private static SceneObject CreerAccueil()
    {
        if (ModelDecksJoueur.liste_decks is null) ComportementLogin.Entrer();
        return PageAccueil.Creer();
    }

    private static void AfficherSettings()
    {
        if (MenuViewSprite.Instance is { } accueil) GestionFicheSettings.AfficherFicheSettings(accueil.Owner);
    }
}
