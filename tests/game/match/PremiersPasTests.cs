/*
 * Runs client and server together through both lessons, while a Pupil object does the playing. The
 * game is reset once in each lesson, and the test then checks that the lesson starts afresh and
 * pays its reward a single time.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Hud;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;

namespace Pellomar.Tests.Game.Match;

/// <summary>A first start of the whole game, with its server, played with the pointer.</summary>
public sealed class PremiersPasTests : AEcran
{
    [Fact]
    public void Both_lessons_lead_home_with_their_rewards_though_the_game_is_reset_in_the_middle_of_each()
    {
        Serveur.SignUp();
        Stage.Scenes.Load(ScenesDuJeu.Depart);
        // KeepAcrossScenes lets the pupil survive the scene changes and go on playing after them.
        Stage.Add(new SceneObject("eleve") { KeepAcrossScenes = true, Contents = { new Pupil() } });

        Jusqua(() => TutoPopUp.Ouverte == TutoPopUp.Page.Nectar, auPlus: 150);
        GameController.ResetGame();
        Jusqua(() => TutoMyrtilleParlante.Replique == Textes.Bienvenue);
        Finir(victoires: 1);

        LancerLaSeconde();
        Jusqua(() => MyrtilleBordure.Texte == Textes.TutoTarte);
        GameController.ResetGame();
        LancerLaSeconde();
        Finir(victoires: 2);

        // Two lessons at 60 cups make 120, on the client and on the server alike; a reset that
        // paid twice would show here.
        Assert.Equal((120, 120), (ModelJoueur.coupe, Serveur.Read(player => player.Cups)));
    }

    private static bool ALaMaison => GameController.IsReady && GameController.VueActuelle == GameController.Scenes.Home;

    private void LancerLaSeconde()
    {
        Jusqua(() => ALaMaison);
        Stage.Advance(3);
        ControllerMenuSprite.DoLaunchJeu();
        Jusqua(() => TutoMyrtilleParlante.Replique == Textes.TutoRaisins);
    }

    private void Finir(int victoires)
    {
        Jusqua(() => PartieController.Stop, auPlus: 200);
        // The rewards are read 13 s after the match stops, and the click that leaves them comes
        // only afterwards.
        Stage.Advance(13);
        Assert.Contains("+60", Lisibles("recompenses"));

        Stage.Click(500, 1000).Advance(0.1f);
        Assert.Contains(Textes.Chargement, Lisibles("chargement"));
        Jusqua(() => ALaMaison);
        Assert.Equal((victoires, false), (ModelJoueur.partie_gagne, GestionTransition.EstLa));
    }
}
