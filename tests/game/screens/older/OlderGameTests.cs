/*
 * Runs the older home as the view of the started game and checks where its buttons lead. The
 * constructor waits for both the game and the menu, since a click made earlier would find no home
 * to act on.
 */
using Pellomar.Gallery.Scenes;
using Pellomar.Game.Home;
using Pellomar.Game.Older;
using Pellomar.Game.Shell;
using Pellomar.Tests.Game.Looks;

namespace Pellomar.Tests.Game.Screens.Older;

/// <summary>The older home as the view of the whole game.</summary>
public sealed class OlderGameTests : OnScreen
{
    public OlderGameTests()
    {
        Stage.Add(OlderScreens.OlderMatch());
        Stage.WaitFor(() => GameController.IsReady && MenuView.Instance is not null, atMost: 60);
        Stage.Advance(2);
    }

    [Theory]
    [InlineData("Play")]
    [InlineData("Training")]
    public void Its_buttons_lead_to_a_match(string button)
    {
        Stage.Click(button);

        // Reaching the match scene is not enough: the game must be ready in it, and the menu gone.
        Stage.WaitFor(() => GameController.IsReady && GameController.VueActuelle == GameController.Scenes.Jeu, atMost: 60);
        Assert.Null(MenuView.Instance);
    }

    [Theory]
    [InlineData("profile")]
    [InlineData("settings-button")]
    public void Its_header_opens_the_sheets_of_the_current_home(string button)
    {
        Stage.Click(button, 1);

        Assert.Equal(1, Abs_Fiche.NbPopUps);
    }
}
