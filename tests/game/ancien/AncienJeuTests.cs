/*
 * Starts the whole game with the older home as its view and clicks its buttons: two lead to a
 * match, two open a sheet. The constructor waits until the home is ready, so each test can click
 * at once.
 */
using Pellomar.Gallery.Scenes;
using Pellomar.Game.Ancien;
using Pellomar.Game.Home;
using Pellomar.Game.Shell;
using Pellomar.Tests.Game.Match;

namespace Pellomar.Tests.Game.Ancien;

/// <summary>The older home as the view of the whole game.</summary>
public sealed class AncienJeuTests : AEcran
{
    public AncienJeuTests()
    {
        Stage.Add(OlderScreens.AncienJeu());
        Jusqua(() => GameController.IsReady && MenuView.Instance is not null);
        Stage.Advance(2);
    }

    [Theory]
    [InlineData("Play")]
    [InlineData("Training")]
    public void Its_buttons_lead_to_a_match(string bouton)
    {
        Stage.Click(bouton);

        Jusqua(() => GameController.IsReady && GameController.VueActuelle == GameController.Scenes.Jeu);
        // The older home must be gone once the match is the current view.
        Assert.Null(MenuView.Instance);
    }

    [Theory]
    [InlineData("profil")]
    [InlineData("bouton-reglages")]
    public void Its_header_opens_the_sheets_of_the_current_home(string bouton)
    {
        Stage.Click(bouton, 1);

        Assert.Equal(1, Abs_Fiche.NbPopUps);
    }
}
