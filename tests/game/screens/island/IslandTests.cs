/*
 * Plays the island through its sheets and actions against the test server, comparing the client's
 * model with the server's own IslandState. OpenIsland seeds a tended island, optionally altered,
 * and enters the home on its page. Upgrades of workers are shown at once and saved later, so many
 * tests advance the clock and count the saves. Others hold back or replace a server reply to see
 * what the client does meanwhile, which has to be arranged before the request leaves.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Island;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Server;
using Pellomar.Tests.Game.Screens.Home;
using static Pellomar.Game.Models.ModelIleAuxChampis;

namespace Pellomar.Tests.Game.Screens.Island;

public sealed class IslandTests : AtHome
{
    /// <summary>
    /// Read anew at each use, so it shows what has reached the server by then and not what the
    /// client displays.
    /// </summary>
    private IslandState ServerIsland => Server.Read(player => player.Part<IslandState>());

    /// <summary>
    /// Counts requests of the Save kind alone; levels that travel with a hiring leave it unchanged.
    /// </summary>
    private int Saves => Server.Network.Count(Service.Island, IslandRequest.Save);

    [Fact]
    public void Nothing_is_done_or_told_before_the_island_has_arrived()
    {
        // Applies to the next island request, so it has to precede OpenIsland, which sends it.
        Server.Network.Next(Service.Island).HoldBack();
        RetourUpgradeChateau? reply = null;

        OpenIsland().Click("Castle");
        ActionsChateauDelaReine.UpgradeChateau(received => reply = received);

        Assert.Equal((false, RetourUpgradeChateau.erreur), (Fiche_Champis_Chateau.isOpened, reply));
        // Just one island request has gone out, and it must not report an amount that the client
        // has not yet received.
        Assert.False(Assert.Single(Server.Network.Posts, post => post.Is(Service.Island)).Form.Has("nb_piments"));
        Server.Network.Release();
        Assert.Contains("124.8K", Stage.Advance(0.2f).ReadTexts());
    }

    [Fact]
    public void A_held_button_upgrades_on_and_one_save_follows_the_last_level()
    {
        var button = OpenIsland().Click("Farm 1").FindVisible("upgrade").Center;

        // Holding for two seconds repeats the upgrade. At 4.5 seconds after release nothing has
        // been saved yet; one second later exactly one save has gone out, with the last level.
        Stage.MovePointer(button.X, button.Y).Press().Advance(2).Release().Advance(4.5f);
        var level = Champs[0].Travailleurs[2].NivActu;
        Assert.Equal((true, 0), (level > 12, Saves));

        Stage.Advance(1);
        Assert.Equal((1, level), (Saves, ServerIsland.Workers[0][2]));
    }

    [Fact]
    public void A_waiting_save_leaves_with_a_hiring_or_when_the_sheet_closes()
    {
        OpenIsland().Click("Farm 1").Click("upgrade").Click("hire").Advance(6);
        // The third worker's upgraded level 7 and the newly hired fourth at level 1 arrive
        // together, although no save was sent even after six seconds.
        Assert.Equal([27, 14, 7, 1, 0], ServerIsland.Workers[0]);
        Assert.Equal((0, 7), (Saves, ModelJoueur.magic_point));

        // Two steps back from the first farm lead round to the second, Workers[1]. Closing the
        // sheet sends its upgrade without the usual delay.
        Stage.Click("previous-farm").Click("previous-farm").Click("upgrade").Click("close");
        Assert.Equal((1, 4), (Saves, ServerIsland.Workers[1][0]));
    }

    [Theory]
    [InlineData("window closed")]
    [InlineData("disconnected")]
    [InlineData("slept")]
    public void Levels_that_were_shown_are_kept_however_the_game_ends(string end)
    {
        OpenIsland(island => island.Barracks = 2);
        Stage.Add(new SceneObject("controller") { new GameController { IsHomeRunning = true } });
        Champs[0].Travailleurs[2].Upgrade();
        // Sends the first level at once, so the second upgrade and the barracks are what is still
        // outstanding when the game ends.
        ModelIleAuxChampis.SaveDatas(force: true);
        Champs[0].Travailleurs[2].Upgrade();
        ActionsCaserneRenforts.UpgradeCaserne(_ => { });

        if (end == "window closed") Stage.TellQuit();
        else if (end == "disconnected") GameController.DoDeco();
        else Sleep(60);

        // Worker 2 starts at 6 and gains two levels, the barracks go from 2 to 3; losing the later
        // steps would leave less.
        Assert.Equal((8, 3), (ServerIsland.Workers[0][2], ServerIsland.Barracks));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_harvest_on_its_way_does_not_undo_an_upgrade(bool thenHires)
    {
        OpenIsland();
        // Holds the load open while the worker rises from 27 to 28, so the answer comes after the
        // upgrade and must not bring back 27.
        Server.Network.Next(Service.Island).HoldBack();
        ModelIleAuxChampis.Load();
        Stage.Advance(0.1f);

        Champs[0].Travailleurs[0].Upgrade();
        if (thenHires) Champs[0].AcheterTravailleur(_ => { });
        Server.Network.Release();
        // Long enough for the delayed save to go out, so that the server can be compared too.
        Stage.Advance(6);

        Assert.Equal((28, 28), (Champs[0].Travailleurs[0].NivActu, ServerIsland.Workers[0][0]));
    }

    [Fact]
    public void A_second_click_on_the_castle_is_turned_away_and_the_first_is_paid_once()
    {
        OpenIsland(island => island.Stock = 900_000);
        List<RetourUpgradeChateau> replies = [];

        ActionsChateauDelaReine.UpgradeChateau(replies.Add);
        ActionsChateauDelaReine.UpgradeChateau(replies.Add);
        Stage.Advance(0.5f);

        // The refusal comes first in the list because it is given at once, while the first call
        // waits for the server.
        Assert.Equal([RetourUpgradeChateau.autre_action_en_cours, RetourUpgradeChateau.OK], replies);
        // The cast comes before the division, so this is whole thousands: 900 less one payment
        // leaves 500.
        Assert.Equal((3, 3, 500), (IACChateau.NivActu, ServerIsland.Castle, (int)NBPiments / 1000));
    }

    [Fact]
    public void The_barracks_take_a_fighter_within_their_budget_and_give_back_one_that_the_server_refuses()
    {
        OpenIsland(island => island.Barracks = 13).Click("Barracks");

        Choose("place 1", FruitNom.Poire);
        // The pear does not fit at place 1, and the client decides so without asking the server.
        // At place 2 it is accepted; -1 marks an empty place.
        Assert.Equal(0, Server.Network.Count(Service.Island, IslandRequest.Barracks));
        Stage.Click("Back");
        Choose("place 2", FruitNom.Poire);
        Assert.Equal([FruitNom.fraise, -1, FruitNom.Poire, -1], ServerIsland.Reinforcements[..4]);

        // Must be set before the removal is clicked. The refusal then has to put the strawberry
        // back and leave the elixir at 2.
        Server.Network.Next(Service.Island, IslandRequest.Barracks).Answer(new() { ["action"] = 2, ["status"] = "non" });
        Stage.Click("place 0").Click("Remove", thenWait: 0.2f);
        Assert.Equal((FruitNom.fraise, 2), (IACCaserne.FruitsEnPlace[0], IACCaserne.ElixirDispo));
    }

    [Fact]
    public void A_card_comes_back_from_training_with_copies_and_the_next_is_paid_on_both_sides()
    {
        OpenIsland().Click("Academy");
        var copies = ModelFruitsJoueur.GetFruitJoueur(FruitNom.Poire)!.carte;

        Stage.Click("Collect");
        Choose("Train", FruitNom.fraise);

        Assert.Equal(copies + 13, ModelFruitsJoueur.GetFruitJoueur(FruitNom.Poire)!.carte);
        Assert.Equal(EtatSlotEntrainement.EN_COURS, IACCampEntrainement.GetEtatSlot(1));
        // The client's amount must lie between 76,000 and the server's stock, so it may lag behind
        // the server but not exceed it.
        Assert.InRange(NBPiments, 76_000, ServerIsland.Stock);
    }

    [Fact]
    public void A_place_of_the_camp_is_bought_from_the_store()
    {
        OpenIsland().Click("Academy").Click("€2.99");
        // The purchase waits for this answer to the store's dialog; without it the place stays
        // unpaid.
        NativeDialogs.Reply(true);
        Stage.Advance(1);

        Assert.Equal(EtatSlotEntrainement.COMMANDABLE, IACCampEntrainement.GetEtatSlot(2));
        Assert.DoesNotContain("€2.99", Stage.ReadTexts());
    }

    [Fact]
    public void Pots_are_ordered_and_opened_and_a_place_is_bought_unless_the_player_cancels()
    {
        OpenIsland().Click("Pots").Click("Plant");
        // Cancelling comes first and must leave the place for sale, otherwise the second round
        // would find no price to click.
        foreach (var pays in (bool[])[false, true])
        {
            Stage.Click("€2.99");
            NativeDialogs.Reply(pays);
            Stage.Advance(1);
            Assert.Equal(!pays, IACFermeAuxChampis.HasSlotPayant);
        }

        Stage.Click("Collect");
        Assert.True(AnimationOuverturePot.IsInProgress);
        // Clicks hurry the opening along; the limit of 80 keeps the test from running for ever if
        // the animation does not end.
        for (var i = 0; i < 80 && AnimationOuverturePot.IsInProgress; i++) ClickBeside();

        Stage.Click("Plant");
        // Opening the first pot frees its place, while the orders placed by "Plant" are growing in
        // the others.
        Assert.Equal(
            [EtatPotChampi.COMMANDABLE, EtatPotChampi.EN_COURS, EtatPotChampi.EN_COURS, EtatPotChampi.EN_COURS],
            ServerIsland.Pots.Select(pot => pot.GetState(Now)));
    }

    [Fact]
    public void A_booster_is_bought_with_gems_once_by_a_triple_click_and_multiplies_with_the_one_that_runs()
    {
        OpenIsland().Click("Buy boosters");
        var price = FicheAchatBooster.instance!.Owner.AllBelow<PriceButton>().ElementAt(1);
        // The clicks are 0.2 seconds apart and must charge a single price, leaving 230 gems.
        Stage.Click(price, thenWait: 0.2f).Click(price, thenWait: 0.2f).Click(price);
        Assert.Equal(230, ModelJoueur.gem);

        Stage.Click("close").Click("My boosters").Click("Use");

        Assert.Equal([2, 1, 0, 0], ListeBoosters);
        Assert.Equal(10, BoostActu);
    }

    /// <summary>
    /// The change runs after the sample island is laid out, so it overrides the sample's values;
    /// without one the sample stays as it is.
    /// </summary>
    private Stage OpenIsland(Action<IslandState>? change = null) => EnterHome(AbsPageHomeSprite.Island, player =>
    {
        SamplePlayer.WithATendedIsland(player);
        change?.Invoke(player.Part<IslandState>());
    });

    /// <summary>
    /// Restricting the search to visible custom cards leaves out other cards of the same fruit;
    /// Single fails if none or several remain.
    /// </summary>
    private void Choose(string place, int fruit) => Stage.Click(place)
        .Click(Stage.Root.AllBelow<CarteDeck>()
        .Single(card => card is { CustomCard: true, ActiveInTree: true } && card.modelCarte!.id == fruit))
        .Click("Choose", thenWait: 0.4f);
}
