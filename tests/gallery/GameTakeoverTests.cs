/*
 * Makes the round trip from each of the two home pages: a click on its button starts a match,
 * FinPartieEntrainement ends it, and the test waits until Home is ready again.
 */
using Pellomar.Gallery;
using Pellomar.Gallery.Scenes;
using Pellomar.Game.Home;
using Pellomar.Game.Hud;
using Pellomar.Game.Models;
using Pellomar.Game.Older;
using Pellomar.Game.Shell;
using Pellomar.Tests.Game.Looks;

namespace Pellomar.Tests.Gallery;

public sealed class GameTakeoverTests : OnScreen
{
    [Theory]
    [InlineData(false, "Play")]
    [InlineData(true, "Training")]
    public void A_home_that_runs_alone_leads_into_a_match_and_back(bool isOlder, string button)
    {
        Stage.Add(GameTakeover.Create());
        Show(isOlder ? OlderScreens.OlderHomePage : HomeShell.HomePage);
        Stage.Advance(3);

        Stage.Click(button);
        Stage.WaitFor(() => LancementPartieClient.IsPartieOK, atMost: 60);
        LancementPartieClient.FinPartieEntrainement();
        Stage.WaitFor(() => GameController.IsReady && Stage.Scenes.Current == GameScenes.Home, atMost: 60);

        // The home that comes back is of the kind the trip began with, and the other kind has no
        // instance.
        Assert.Equal(isOlder, MenuView.Instance is not null);
        Assert.Equal(!isOlder, MenuViewSprite.Instance is not null);
        Assert.Equal("Margaux", ModelJoueur.nom);
    }
}
