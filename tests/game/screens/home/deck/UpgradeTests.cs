/*
 * Drives a card upgrade through the real deck page and compares what the client shows with what
 * the server holds. The tests open the page with a prepared player, go through the pear's panel to
 * its sheet and click "upgrade". Answers can be held back or the server changed in between, so
 * that the state before and after the answer is checked separately. OnClient and OnServer read the
 * same five numbers in the same order, which lets them be compared as tuples.
 */
using Pellomar.Gallery.Scenes;
using Pellomar.Game.Home;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Screens.Home.Deck;

public sealed class UpgradeTests : OnDeckPage
{
    /// <summary>
    /// Upgrades are looked up by the level they lead to: from level 6 this is entry 7.
    /// </summary>
    private static ParamUpgradeCarte NextUpgrade => Rules.Upgrades[Level + 1];

    /// <summary>
    /// The client's droplets are the server's Flowers, so both stand third in the tuples.
    /// </summary>
    private static (int Level, int Copies, int Flowers, int Gems, int Xp) OnClient =>
        (ModelFruitsJoueur.GetFruitJoueur(Pear)!.niv, ModelFruitsJoueur.GetFruitJoueur(Pear)!.carte, ModelJoueur.droplets, ModelJoueur.gem,
            ModelJoueur.xp);

    private (int, int, int, int, int) OnServer => Server.Read(player =>
        (player.Card(CardId.Fighter(Pear))!.Level, player.Card(CardId.Fighter(Pear))!.Copies, player.Flowers, player.Gems, player.Xp));

    [Theory]
    [InlineData(0.1f, false)]
    [InlineData(0.1f, true)]
    [InlineData(8, false)]
    [InlineData(8, true)]
    public void Early_or_late_accepted_or_refused_the_page_ends_usable_and_its_numbers_true(float delay, bool isRefused)
    {
        Open();
        Stage.Add(ScreenLoader.Create(1010));
        ScreenLoader.HideLoader();
        OpenSheet().Advance(1);
        // Read before the server is changed: a refusal has to bring the client back to exactly
        // these numbers.
        var before = OnClient;
        // Only the server loses the copies. The client still counts 150, so it sends a request
        // that the server must refuse.
        if (isRefused) Server.Change(player => player.Put(new(CardId.Fighter(Pear), Level, Copies: 0)));
        Server.Network.Next(Service.Cards, CardsRequest.Upgrade, times: 3).HoldBack();

        // Every click hurries it, and none leaves before the answer.
        Stage.Click("upgrade", 0.05f);
        // A delay of 0.1 gives a single pass, since t is then no longer below it; a delay of 8
        // gives about eighty clicks at the same spot.
        for (var t = 0f; t < delay; t += 0.1f) Stage.Click(40, 400).Advance(0.05f);
        Assert.True(FicheInfosFruit.HasInfos);
        Assert.Equal(delay < 1, MyClickRaycaster.EnabledOverlay);
        Server.Network.Mend();
        Server.Network.Release();
        Stage.Advance(9);
        // After a refusal there is nothing to click: the sheet has to be gone by itself, as
        // HasInfos = false below demands.
        if (!isRefused) Stage.Click("Close", 4);

        Assert.Equal(isRefused ? before : OnServer, OnClient);
        Assert.Equal(isRefused ? Level : Level + 1, Card(Pear).modelCarte!.niv);
        Assert.Equal(
            new { HasInfos = false, IsOpen = true, CanMajXP = true, Scale = 1f },
            new { FicheInfosFruit.HasInfos, MyClickRaycaster.IsOpen, HomeHeader.CanMajXP, Time.Scale });
    }

    [Fact]
    public void Missing_flowers_are_bought_and_the_new_level_is_shown_before_the_answer_comes()
    {
        // Leaves the player exactly 30 flowers short, so the price is that of 30 flowers.
        Open(player => player.Flowers = NextUpgrade.droplets - 30);
        var before = OnClient;
        var price = ParamsBoutique.CombienDeGemsPourDesFleurs(30);
        OpenSheet().Click("upgrade", 1);
        // Dismissing the offer closes only the dialogue: the sheet stays, and no card request has
        // gone out.
        ClickBeside();
        Assert.Equal((true, false, 0), (FicheInfosFruit.HasInfos, MyClickRaycaster.IsOpen, Server.Network.Count(Service.Cards)));

        Server.Network.Next(Service.Cards, CardsRequest.Upgrade).HoldBack();
        Stage.Click("upgrade", 1).Click(ButtonOfDialog(), 4);
        // With the answer held back the client's numbers stand still, while the scene already
        // shows level 7.
        Assert.Equal(before, OnClient);
        Assert.Contains($"Level {Level + 1}", Stage.ReadTexts());

        // Any touch ends the scene, also one on its numbers.
        Server.Network.Release();
        Stage.Advance(5).Click("Hit points", 4);
        // The flowers end at 0: the cost less 30, plus the 30 bought, less the cost.
        Assert.Equal((Level + 1, Copies - NextUpgrade.carte_commune, 0, before.Gems - price, before.Xp + NextUpgrade.xp), OnClient);
        Assert.True(MyClickRaycaster.IsOpen);
    }

    [Fact]
    public void Without_gems_either_the_way_leads_to_the_shop()
    {
        Open(player => player.Flowers = player.Gems = 0);

        OpenSheet().Click("upgrade", 1).Click(ButtonOfDialog(), 1.5f);

        // The sheet closes on the way to the shop and input is free again, without a request for
        // the cards.
        Assert.Equal((AbsPageHomeSprite.Boutique, false, true), (MenuViewSprite.PageActu, FicheInfosFruit.HasInfos, MyClickRaycaster.IsOpen));
        Assert.Equal(0, Server.Network.Count(Service.Cards));
    }

    [Fact]
    public void A_level_won_is_held_back_in_the_header_until_the_experience_arrives()
    {
        // One point short of the threshold, so the experience from a single upgrade crosses it.
        Open(player => player.Xp = Rules.Levels[6].Xp - 1);
        var level = ModelJoueur.niveau;

        OpenSheet().Click("upgrade", 9);
        // The model already has the new level, but the header is held at the old one until the
        // sheet closes and the block returns to 0.
        Assert.Equal((level, level + 1), (HomeHeader.BloqueXpUpgrade, ModelJoueur.niveau));

        Stage.Click("Close", 8);
        Assert.Equal((0, false, true), (HomeHeader.BloqueXpUpgrade, ModelJoueur.MustShowAnimePassageNiveau, HomeHeader.CanMajXP));
    }

    [Fact]
    public void A_deck_that_comes_with_a_level_can_be_chosen_at_once()
    {
        // Looks the level up by its number of decks, so the test follows the rules if the
        // thresholds move.
        Open(player => player.Xp = Rules.Levels.First(level => level.Decks == 3).Xp - 1);
        OpenSheet().Click("upgrade", 9).Click("Close", 8);

        // The wheel turns back the other way, because OpenSheet had scrolled the page down and the
        // deck buttons must be in reach again.
        Stage.Click("Close", 2).TurnWheel(HomeDeckSprite.Instance!.Zone, -20).Advance(1).Click("deck 3", 1);

        Assert.Equal(3, Server.Read(player => player.ChosenDeck));
    }

    [Fact]
    public void The_finger_leads_a_new_player_through_a_first_upgrade()
    {
        Open(DeckScenes.Beginner);
        // Asker names whoever holds the finger. It passes from the deck to the selected card and
        // then to the sheet, and is null once the step is done.
        Assert.Equal("carte_deck", GestionDoigtTuto.Asker);
        Assert.Contains(Texts.CardCanGrow, Stage.ReadTexts());

        Stage.Click(Place(1));
        Assert.Equal("carte_select", GestionDoigtTuto.Asker);

        Stage.Click(Place(1).GetBelow<Button>()!);
        Assert.Equal("fiche_info", GestionDoigtTuto.Asker);

        Stage.Click("upgrade", 9).Click("Close", 4);
        Assert.False(MenuViewSprite.IsStepTutoUpgradeCarte());
        Assert.Null(GestionDoigtTuto.Asker);
    }

    /// <summary>
    /// Takes the first button found below the dialogue's owner, so a dialogue must already be open.
    /// </summary>
    private static Button ButtonOfDialog() => GestionFicheDialogue.instance!.Owner.GetBelow<Button>()!;
}
