/*
 * Plays both lessons from sign-up to the rewards and resets the game in the middle of each, to
 * show that a lesson begins again and is still paid once. Pupil acts during the lessons, while the
 * test waits for texts that mark how far they have come.
 */
using Pellomar.Game.Flow;
using Pellomar.Game.Home;
using Pellomar.Game.Hud;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;

namespace Pellomar.Tests.Game.Looks;

/// <summary>A first start of the whole game, with its server, played with the pointer.</summary>
public sealed class FirstStepsTests : OnScreen
{
    [Fact]
    public void Both_lessons_lead_home_with_their_rewards_though_the_game_is_reset_in_the_middle_of_each()
    {
        Server.SignUp();
        Stage.Scenes.Load(GameScenes.Start);
        // The pupil has to outlive scene changes, because both lessons and the resets load new
        // scenes.
        Stage.Add(new SceneObject("pupil") { KeepAcrossScenes = true, Contents = { new Pupil() } });

        Stage.WaitFor(() => TutoPopUp.OpenPage == TutoPopUp.Page.Nectar, atMost: 150);
        GameController.ResetGame();
        // The welcome speech shows that the first lesson starts from its beginning after the
        // reset.
        Stage.WaitFor(() => TutoMyrtilleParlante.Speech == Texts.Welcome, atMost: 60);
        Finish(wins: 1);

        LaunchSecondLesson();
        Stage.WaitFor(() => MyrtilleBordure.Text == Texts.LessonGlueAndFlight, atMost: 60);
        GameController.ResetGame();
        LaunchSecondLesson();
        Finish(wins: 2);

        // Each lesson pays 60 cups, as Finish checks, so two make 120; a lesson paid twice because
        // of its reset would show here, in the client or on the server.
        Assert.Equal((120, 120), (ModelJoueur.coupe, Server.Read(player => player.Cups)));
    }

    private static bool IsAtHome => GameController.IsReady && GameController.VueActuelle == GameController.Scenes.Home;

    private void LaunchSecondLesson()
    {
        // Also covers the time after a reset, when the game first has to find its way home.
        Stage.WaitFor(() => IsAtHome, atMost: 60);
        Stage.Advance(3);
        ControllerMenuSprite.DoLaunchJeu();
        Stage.WaitFor(() => TutoMyrtilleParlante.Speech == Texts.LessonGrapes, atMost: 60);
    }

    private void Finish(int wins)
    {
        Stage.WaitFor(() => PartieController.Stop, atMost: 200);
        Stage.Advance(13);
        Assert.Contains("+60", VisibleTexts("rewards"));

        Stage.Click(500, 1000).Advance(0.1f);
        Assert.Contains(Texts.Loading, VisibleTexts("loading"));
        Stage.WaitFor(() => IsAtHome, atMost: 60);
        Assert.Equal((wins, false), (ModelJoueur.partie_gagne, GestionTransition.IsShown));
    }
}
