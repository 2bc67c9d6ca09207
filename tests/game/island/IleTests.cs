/*
 * Checks the island: farms, castle, barracks, training camp, pots and boosters, with the stress on
 * agreement between device and server. Visiter prepares the player's island and enters its page;
 * the tests then click, or call the models and actions directly. Level upgrades are gathered and
 * saved after a delay, so the tests advance the clock and compare the static models with Verite
 * and the count in Sauvegardes. Some replies are held back or replaced to create overlaps and
 * refusals.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Island;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Server;
using Pellomar.Tests.Game.Home;
using static Pellomar.Game.Models.ModelIleAuxChampis;

namespace Pellomar.Tests.Game.Island;

public sealed class IleTests : AlAccueil
{
    /// <summary>
    /// Reads the server's state anew at each use, so it can be compared before and after a step.
    /// </summary>
    private IslandState Verite => Serveur.Read(joueur => joueur.Part<IslandState>());

    /// <summary>
    /// Counts only plain saves. Levels that travel with another request, such as a hiring, do not
    /// raise it.
    /// </summary>
    private int Sauvegardes => Serveur.Line.Count(Service.Island, IslandRequest.Save);

    [Fact]
    public void Nothing_is_done_or_told_before_the_island_has_arrived()
    {
        // Has to be set before Visiter, because entering the page sends the request whose answer
        // is to wait.
        Serveur.Line.Next(Service.Island).HoldBack();
        RetourUpgradeChateau? retour = null;

        Visiter().Click("Castle");
        ActionsChateauDelaReine.UpgradeChateau(recu => retour = recu);

        Assert.Equal((false, RetourUpgradeChateau.erreur), (Fiche_Champis_Chateau.isOpened, retour));
        // Only the loading request may have left, and it must not report a stock that the device
        // does not know yet.
        Assert.False(Assert.Single(Serveur.Line.Posts, post => post.Is(Service.Island)).Form.Has("nb_piments"));
        Serveur.Line.Release();
        Assert.Contains("124.8K", Stage.Advance(0.2f).ReadTexts());
    }

    [Fact]
    public void A_held_button_upgrades_on_and_one_save_follows_the_last_level()
    {
        var bouton = Visiter().Click("Farm 1").FindVisible("ameliorer").Centre;

        // The button is held for 2 seconds. The 4.5 seconds after the release are still too short
        // for the save, and one more second brings it.
        Stage.MovePointer(bouton.X, bouton.Y).Press().Advance(2).Release().Advance(4.5f);
        var niveau = Champs[0].Travailleurs[2].NivActu;
        // A level above 12 shows that holding repeats the upgrade, yet no save has been sent so
        // far.
        Assert.Equal((true, 0), (niveau > 12, Sauvegardes));

        Stage.Advance(1);
        Assert.Equal((1, niveau), (Sauvegardes, Verite.Workers[0][2]));
    }

    [Fact]
    public void A_waiting_save_leaves_with_a_hiring_or_when_the_sheet_closes()
    {
        Visiter().Click("Farm 1").Click("ameliorer").Click("embaucher").Advance(6);
        // The third worker was at 6 and its upgrade makes 7; the 1 after it is the worker just
        // hired. Both arrived with the hiring, so the count of saves stays at 0.
        Assert.Equal([27, 14, 7, 1, 0], Verite.Workers[0]);
        Assert.Equal((0, 7), (Sauvegardes, ModelJoueur.magic_point));

        // No time is given for the delayed save here, so closing the sheet must send it.
        Stage.Click("precedente").Click("precedente").Click("ameliorer").Click("fermer");
        Assert.Equal((1, 4), (Sauvegardes, Verite.Workers[1][0]));
    }

    [Theory]
    [InlineData("window closed")]
    [InlineData("disconnected")]
    [InlineData("slept")]
    public void Levels_that_were_shown_are_kept_however_the_game_ends(string fin)
    {
        Visiter(ile => ile.Barracks = 2);
        // The controller has to be in the scene and already count as being at home before the game
        // is ended.
        Stage.Add(new SceneObject("controleur") { new GameController { DejaALAccueil = true } });
        Champs[0].Travailleurs[2].Upgrade();
        // The first upgrade leaves with this forced save, and the second is made right behind it.
        // From level 6, both must arrive for the server to hold 8.
        ModelIleAuxChampis.SaveDatas(force: true);
        Champs[0].Travailleurs[2].Upgrade();
        ActionsCaserneRenforts.UpgradeCaserne(_ => { });

        if (fin == "window closed") Stage.TellQuit();
        else if (fin == "disconnected") GameController.DoDeco();
        else Sommeiller(60);

        Assert.Equal((8, 3), (Verite.Workers[0][2], Verite.Barracks));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_harvest_on_its_way_does_not_undo_an_upgrade(bool puisEmbauche)
    {
        Visiter();
        // The reply is held back, so the upgrade below happens between the question and its
        // answer. That answer still carries the old level, 27, and must not replace 28.
        Serveur.Line.Next(Service.Island).HoldBack();
        ModelIleAuxChampis.Charger();
        Stage.Advance(0.1f);

        Champs[0].Travailleurs[0].Upgrade();
        // A hiring sends a request of its own, which gives the second order of events to check.
        if (puisEmbauche) Champs[0].AcheterTravailleur(_ => { });
        Serveur.Line.Release();
        Stage.Advance(6);

        Assert.Equal((28, 28), (Champs[0].Travailleurs[0].NivActu, Verite.Workers[0][0]));
    }

    [Fact]
    public void A_second_click_on_the_castle_is_turned_away_and_the_first_is_paid_once()
    {
        Visiter(ile => ile.Stock = 900_000);
        List<RetourUpgradeChateau> retours = [];

        ActionsChateauDelaReine.UpgradeChateau(retours.Add);
        ActionsChateauDelaReine.UpgradeChateau(retours.Add);
        Stage.Advance(0.5f);

        // The second call is refused before the first is answered, hence the refusal comes first
        // in the list.
        Assert.Equal([RetourUpgradeChateau.autre_action_en_cours, RetourUpgradeChateau.OK], retours);
        // The cast comes before the division, so the stock is compared in whole thousands and a
        // few peppers more do not matter: 500,999 still gives 500.
        Assert.Equal((3, 3, 500), (IACChateau.NivActu, Verite.Castle, (int)NBPiments / 1000));
    }

    [Fact]
    public void The_barracks_take_a_fighter_within_their_budget_and_give_back_one_that_the_server_refuses()
    {
        Visiter(ile => ile.Barracks = 13).Click("Barracks");

        Choisir("place 1", FruitNom.Poire);
        // The first choice must not have caused a request; after the return, place 2 is tried
        // instead.
        Assert.Equal(0, Serveur.Line.Count(Service.Island, IslandRequest.Barracks));
        Stage.Click("Back");
        Choisir("place 2", FruitNom.Poire);
        Assert.Equal([FruitNom.fraise, -1, FruitNom.Poire, -1], Verite.Reinforcements[..4]);

        // Replaces the server's next answer by a refusal, so the removal on the device has to be
        // taken back.
        Serveur.Line.Next(Service.Island, IslandRequest.Barracks).Answer(new() { ["action"] = 2, ["status"] = "non" });
        Stage.Click("place 0").Click("Remove", thenWait: 0.2f);
        // Both the fighter and the elixir left over must return to what they were.
        Assert.Equal((FruitNom.fraise, 2), (IACCaserne.FruitsEnPlace[0], IACCaserne.ElixirDispo));
    }

    [Fact]
    public void A_card_comes_back_from_training_with_copies_and_the_next_is_paid_on_both_sides()
    {
        Visiter().Click("Academy");
        // Noted before the collection, because the expected value is this number plus 13.
        var copies = ModelFruitsJoueur.GetFruitJoueur(FruitNom.Poire)!.carte;

        Stage.Click("Collect");
        Choisir("Train", FruitNom.fraise);

        Assert.Equal(copies + 13, ModelFruitsJoueur.GetFruitJoueur(FruitNom.Poire)!.carte);
        Assert.Equal(EtatSlotEntrainement.EN_COURS, IACCampEntrainement.GetEtatSlot(1));
        // The device may show less than the server holds, but not more, and it must not fall below
        // 76,000.
        Assert.InRange(NBPiments, 76_000, Verite.Stock);
    }

    [Fact]
    public void A_place_of_the_camp_is_bought_from_the_store()
    {
        Visiter().Click("Academy").Click("€2.99");
        NativeDialogs.Repondre(true);
        Stage.Advance(1);

        Assert.Equal(EtatSlotEntrainement.COMMANDABLE, IACCampEntrainement.GetEtatSlot(2));
        Assert.DoesNotContain("€2.99", Stage.ReadTexts());
    }

    [Fact]
    public void Pots_are_ordered_and_opened_and_a_place_is_bought_unless_the_player_cancels()
    {
        Visiter().Click("Pots").Click("Plant");
        // The purchase is declined first and then paid. The place must stay on offer after the
        // refusal and vanish after the payment.
        foreach (var paie in (bool[])[false, true])
        {
            Stage.Click("€2.99");
            NativeDialogs.Repondre(paie);
            Stage.Advance(1);
            Assert.Equal(!paie, IACFermeAuxChampis.HasSlotPayant);
        }

        Stage.Click("Collect");
        Assert.True(AnimationOuverturePot.EnCours);
        // Each click moves the opening along. The limit of 80 ends the loop if the animation does
        // not, and the next steps then fail.
        for (var i = 0; i < 80 && AnimationOuverturePot.EnCours; i++) CliquerACote();

        Stage.Click("Plant");
        Assert.Equal(
            [EtatPotChampi.COMMANDABLE, EtatPotChampi.EN_COURS, EtatPotChampi.EN_COURS, EtatPotChampi.EN_COURS],
            Verite.Pots.Select(pot => pot.Etat(Maintenant)));
    }

    [Fact]
    public void A_booster_is_bought_with_gems_once_by_a_triple_click_and_multiplies_with_the_one_that_runs()
    {
        Visiter().Click("Buy boosters");
        var prix = FicheAchatBooster.instance!.Owner.AllBelow<BoutonDePrix>().ElementAt(1);
        // The clicks follow each other at 0.2 seconds, so the later ones fall while the purchase
        // is under way. The gems must be taken once only.
        Stage.Click(prix, thenWait: 0.2f).Click(prix, thenWait: 0.2f).Click(prix);
        Assert.Equal(230, ModelJoueur.gem);

        Stage.Click("fermer").Click("My boosters").Click("Use");

        Assert.Equal([2, 1, 0, 0], ListeBoosters);
        Assert.Equal(10, BoostActu);
    }

    /// <summary>
    /// The tended island is laid out first and changer is applied after it, so the values of a test
    /// win.
    /// </summary>
    private Stage Visiter(Action<IslandState>? changer = null) => Entrer(AbsPageHomeSprite.Ile, joueur =>
    {
        Someone.WithATendedIsland(joueur);
        changer?.Invoke(joueur.Part<IslandState>());
    });

    /// <summary>
    /// The place is clicked before the argument is evaluated, so the cards are searched in the
    /// sheet that this click opened. Single fails if no active card, or more than one, bears the
    /// fruit.
    /// </summary>
    private void Choisir(string place, int fruit) => Stage.Click(place)
        .Click(Stage.Root.AllBelow<CarteDeck>()
        .Single(carte => carte is { CustomCard: true, ActiveInTree: true } && carte.modelCarte!.id == fruit))
        .Click("Choose", thenWait: 0.4f);
}
