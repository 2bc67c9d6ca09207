/*
 * Changes the language in the settings, as a player would, and checks that the server has stored
 * it and that the home is rebuilt with French texts and number format.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Tests.Game.Match;

namespace Pellomar.Tests.Game.Home;

public sealed class LangueTests : AEcran
{
    [Fact]
    public void Another_language_is_told_to_the_server_and_the_home_comes_back_in_it()
    {
        Serveur.SignUp(Someone.InArena(5));
        Stage.Scenes.Load(ScenesDuJeu.Depart);
        Jusqua(() => GameController.IsReady);
        Stage.Advance(5);
        // Closes up to three sheets that may cover the settings button.
        for (var offres = 0; offres < 3 && Abs_Fiche.NbPopUps > 0; offres++) Stage.Click("fermer", thenWait: 1);
        var premier = MenuViewSprite.Instance;

        Stage.Click("bouton-reglages").Click("English", thenWait: 1).Click("Français");
        // IsReady may still be true for the old home, so a different MenuViewSprite is awaited as
        // well.
        Jusqua(() => GameController.IsReady && MenuViewSprite.Instance != premier);

        Assert.Contains("Jouer", Stage.Advance(5).ReadTexts());
        Assert.Equal(("fr", true), (Serveur.Read(joueur => joueur.Language), MyClickRaycaster.Ouvert));
        Assert.Equal("1,5", 1.5f.MyToStringF1());
    }
}
