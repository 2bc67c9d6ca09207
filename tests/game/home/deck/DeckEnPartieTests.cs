/*
 * Plays the cards page inside the whole game, from the start scene, to see what outlives
 * GameController.ResetGame. The constructor signs a player up, loads the game and walks to the
 * cards. A reset throws the page away, so both tests call AllerAuxCartes again before they look at
 * anything. One goes on into an offline match, the other cuts an upgrade short.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Server;
using Pellomar.Tests.Game.Match;

namespace Pellomar.Tests.Game.Home.Deck;

/// <summary>The cards in the whole game, across its resets and into a match.</summary>
public sealed class DeckEnPartieTests : AEcran
{
    private const int poire = FruitNom.Poire, niveau = 6;

    public DeckEnPartieTests()
    {
        Serveur.SignUp(Someone.InArena(5) + (joueur => joueur.Put(new(CardId.Fighter(poire), niveau, Copies: 150))));
        Stage.Scenes.Load(ScenesDuJeu.Depart);
        AllerAuxCartes();
    }

    [Fact]
    public void The_deck_that_was_shown_is_dealt_after_a_restart_with_the_numbers_of_its_sheets()
    {
        HomeDeckSprite.ModeChoisisUneCarteFruitAMettreDansLeDeck(poire);
        Stage.Advance(1).Click("CarteDeckFruit4", thenWait: 1);
        // Copied before the reset, so the comparison rests on what was shown then. Both sides are
        // sorted, since only the content of the deal counts and not its order.
        var montre = ModelDecksJoueur.GetCurrentDeck().fruits.Order().ToList();
        var fiche = HelperInfosFruits.GetInfosFruit(ModelFruitsJoueur.GetFruitJoueur(poire)!.modelFruit!, null);

        GameController.ResetGame();
        AllerAuxCartes();
        ControllerMenuSprite.LaunchJeuOffline();
        Jusqua(() => MultiplayerEventsManager.PartieStarted);

        Assert.Contains(poire, montre);
        Assert.Equal(montre, MesStacks.CreateListStacks().Order());
        // The pear may be in the hand or still to come, so both are searched, and Single refuses a
        // second one.
        var jouee = MesStacks.Main.Concat(MesStacks.MaListedeStacksAVenir).Single(carte => carte!.StackFruit.num == poire)!.StackFruit;
        Assert.Equal(fiche.Single(ligne => ligne.Type == TypeInfo.point_de_vie).Valeur, $"{jouee.vie}");
    }

    [Fact]
    public void A_reset_in_a_hurried_upgrade_leaves_a_home_that_listens_and_a_card_that_has_grown_once()
    {
        HomeDeckSprite.AfficheInfoCarteFruit(poire, HomeDeckSprite.Instance!.Contenu.GetBelow<CarteDeck>()!);
        // The click at 40, 400 hurries the scene, so the reset falls while time runs faster than
        // normal.
        Stage.Advance(1).Click("ameliorer", thenWait: 0.3f).Click(40, 400);
        Assert.True(Time.Scale > 1);

        GameController.ResetGame();
        AllerAuxCartes();

        Assert.Equal((1, false, true, true), (Time.Scale, FicheInfosFruit.HasInfos, MyClickRaycaster.Ouvert, HomeHeader.CanMajXP));
        // Level 6 must read 7: neither lost with the scene that was cut off, nor added again on
        // the way back.
        Assert.Equal(niveau + 1, ModelFruitsJoueur.GetFruitJoueur(poire)!.niv);
    }

    private void AllerAuxCartes()
    {
        Jusqua(() => GameController.IsReady);
        Stage.Advance(3);
        Abs_Fiche.CloseAndEraseAllFiches();
        MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Deck);
        Stage.Advance(2);
    }
}
