/*
 * Changes the language through the settings and checks the server's record, the rebuilt home's
 * texts and the number format.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Tests.Game.Looks;

namespace Pellomar.Tests.Game.Screens.Home;

public sealed class LanguageTests : OnScreen
{
    [Fact]
    public void Another_language_is_told_to_the_server_and_the_home_comes_back_in_it()
    {
        Server.SignUp(SamplePlayer.InArena(5));
        Stage.Scenes.Load(GameScenes.Start);
        Stage.WaitFor(() => GameController.IsReady, atMost: 60);
        Stage.Advance(5);
        // Sheets that open by themselves would cover the settings button.
        for (var offers = 0; offers < 3 && Abs_Fiche.NbPopUps > 0; offers++) Stage.Click("close", thenWait: 1);
        var first = MenuViewSprite.Instance;

        Stage.Click("settings-button").Click("English", thenWait: 1).Click("Français");
        // The old home may still count as ready, so the wait also asks for a new instance.
        Stage.WaitFor(() => GameController.IsReady && MenuViewSprite.Instance != first, atMost: 60);

        Assert.Contains("Jouer", Stage.Advance(5).ReadTexts());
        Assert.Equal(("fr", true), (Server.Read(player => player.Language), MyClickRaycaster.IsOpen));
        Assert.Equal("1,5", 1.5f.MyToStringF1());
    }
}
