using Pellomar.Game.Match.Hud;
using Pellomar.Game.Web;
using static Pellomar.Game.Match.Hud.LancementPartieClient;

namespace Pellomar.Tests.Game;

public sealed class LancementTests : Modeles
{
    [Fact]
    public void A_launch_that_never_gets_its_scene_fails_and_the_next_one_may_begin()
    {
        Connecter();
        using var stage = new Stage();
        AfficheJeuOffline();
        Assert.True(enCoursJeu);

        // Nobody switches scenes here.
        stage.Advance(12);
        Assert.Equal((false, 0, false), (enCoursJeu, PartieEnCours, IsPartieOK));
        Assert.True(ComportementErreurs.PreventResetGame);

        AfficheJeuOffline();
        Assert.True(enCoursJeu);
        LancementPartieClient.Reset();
    }
}
