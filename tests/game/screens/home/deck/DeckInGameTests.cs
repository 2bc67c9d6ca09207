/*
 * Runs the game from its start scene with a signed-up player and checks that the deck and an
 * upgrade survive GameController.ResetGame. The constructor signs the player up before the scene
 * loads, then GoToCards brings the game to the deck page; both tests call it again after their
 * reset.
 */
using Pellomar.Game.Flow;
using Pellomar.Game.Home;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;
using Pellomar.Game.Session;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Server;
using Pellomar.Tests.Game.Looks;

namespace Pellomar.Tests.Game.Screens.Home.Deck;

/// <summary>The cards in the whole game, across its resets and into a match.</summary>
public sealed class DeckInGameTests : OnScreen
{
    private const int pear = FruitNom.Poire, level = 6;

    public DeckInGameTests()
    {
        Server.SignUp(SamplePlayer.InArena(5) + (player => player.Put(new(CardId.Fighter(pear), level, Copies: 150))));
        Stage.Scenes.Load(GameScenes.Start);
        GoToCards();
    }

    [Fact]
    public void The_deck_that_was_shown_is_dealt_after_a_restart_with_the_numbers_of_its_sheets()
    {
        HomeDeckSprite.ModeChoisisUneCarteFruitAMettreDansLeDeck(pear);
        Stage.Advance(1).Click("CarteDeckFruit4", thenWait: 1);
        var shown = ModelDecksJoueur.GetCurrentDeck().fruits.Order().ToList();
        // Read before the reset, so the match is compared with what the player saw earlier.
        var sheet = HelperInfosFruits.GetInfosFruit(ModelFruitsJoueur.GetFruitJoueur(pear)!.modelFruit!, null);

        GameController.ResetGame();
        GoToCards();
        ControllerMenuSprite.LaunchJeuOffline();
        Stage.WaitFor(() => MultiplayerEventsManager.PartieStarted, atMost: 60);

        Assert.Contains(pear, shown);
        // Sorted on both sides, because the order of dealing does not matter here.
        Assert.Equal(shown, MesStacks.CreateListStacks().Order());
        // The pear may be in the hand or still to come, so both lists are searched; Single also
        // fails if it was dealt twice.
        var played = MesStacks.Hand.Concat(MesStacks.MaListedeStacksAVenir).Single(card => card!.StackFruit.num == pear)!.StackFruit;
        Assert.Equal(sheet.Single(row => row.Type == TypeInfo.point_de_vie).Valeur, $"{played.vie}");
    }

    [Fact]
    public void A_reset_in_a_hurried_upgrade_leaves_a_home_that_listens_and_a_card_that_has_grown_once()
    {
        HomeDeckSprite.AfficheInfoCarteFruit(pear, HomeDeckSprite.Instance!.Content.GetBelow<CarteDeck>()!);
        // The second click comes 0.3 seconds into the upgrade and speeds time up, so the reset
        // strikes while Time.Scale is above 1.
        Stage.Advance(1).Click("upgrade", thenWait: 0.3f).Click(40, 400);
        Assert.True(Time.Scale > 1);

        GameController.ResetGame();
        GoToCards();

        Assert.Equal(
            new { HasInfos = false, IsOpen = true, CanMajXP = true, Scale = 1f },
            new { FicheInfosFruit.HasInfos, MyClickRaycaster.IsOpen, HomeHeader.CanMajXP, Time.Scale });
        // Exactly 7: a lost upgrade would leave 6 and a repeated one would give 8.
        Assert.Equal(level + 1, ModelFruitsJoueur.GetFruitJoueur(pear)!.niv);
    }

    private void GoToCards()
    {
        Stage.WaitFor(() => GameController.IsReady, atMost: 60);
        Stage.Advance(3);
        // Sheets still open are cleared before the deck page is called up.
        Abs_Fiche.CloseAndEraseAllFiches();
        MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Deck);
        Stage.Advance(2);
    }
}
