/*
 * Makes the round trip from the older or the current home: AfficheJeuOffline starts a match
 * without a click, FinPartieEntrainement ends it, and Jusqua waits for each change of view. The
 * same kind of home must then be back, with the player's name kept.
 */
using Pellomar.Gallery;
using Pellomar.Gallery.Scenes;
using Pellomar.Game.Ancien;
using Pellomar.Game.Home;
using Pellomar.Game.Match.Hud;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;
using Pellomar.Tests.Game;
using Pellomar.Trials;

namespace Pellomar.Tests.Gallery;

public sealed class ReleveTests : AEcran
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_home_that_runs_alone_leads_into_a_match_and_back(bool ancien)
    {
        Stage.Add(Releve.Creer());
        Montrer(ancien ? OlderScreens.AncienAccueil : HomeShell.Accueil);
        Stage.Advance(2);

        ActionsJeu.AfficheJeuOffline();
        Jusqua(() => LancementPartieClient.IsPartieOK);
        LancementPartieClient.FinPartieEntrainement();
        Jusqua(() => GameController.IsReady && GameController.VueActuelle == GameController.Scenes.Home);

        Assert.Equal(ancien, MenuView.Instance is not null);
        Assert.Equal(!ancien, MenuViewSprite.Instance is not null);
        Assert.Equal("Margaux", ModelJoueur.nom);
        // Comes last because the checks above read the state of the takeover.
        Releve.Abandonner();
    }
}
