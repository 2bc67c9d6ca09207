/*
 * Plays the shop page and its sheets as a player would, by clicking on visible texts and reading
 * the screen, the client's models and the server. Entrer opens the home with a prepared player,
 * Stage.Click and Stage.Advance move the game on, and NativeDialogs.Repondre answers the store
 * when real money is involved. Purchases that open a pot are played to their end by Deballer
 * before the page is checked. Several tests also look at flags such as CanMajGems and WaitFinAnim,
 * which must be back at rest once a purchase is over.
 */
using Pellomar.Gallery.Scenes;
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Home.Shop;

public class PageBoutiqueTests : AlAccueil
{
    private const int boutique = AbsPageHomeSprite.Boutique;

    [Fact]
    public void A_royal_pot_is_paid_once_and_opened()
    {
        Entrer(boutique, HomeShop.WithoutOffers).Click("Deluxe pot");
        // Holding the answer back keeps the first purchase pending while the second click on the
        // button arrives. After Release the count must still be 1.
        Serveur.Line.Next(Service.Shop, ShopRequest.BuyPot).HoldBack();
        Stage.Click("confirmer").Click("confirmer");
        Serveur.Line.Release();
        Stage.Advance(0.5f);

        Assert.True(AnimationOuverturePot.EnCours);
        Assert.Equal(1, Serveur.Line.Count(Service.Shop, ShopRequest.BuyPot));
    }

    [Fact]
    public void Without_the_gems_the_page_goes_to_their_packs_and_a_pack_is_counted_in()
    {
        Entrer(boutique, HomeShop.WithoutOffers).Click("Queen’s pot").Click("confirmer").Advance(0.5f).Click("€4.99");
        NativeDialogs.Repondre(true);
        Stage.Advance(4);

        // 320 gems plus the 500 of the pack. The full sum also shows that the pot refused earlier
        // was not bought along the way.
        Assert.Contains("820", Stage.ReadTexts());
        // The counter must accept updates again, or later changes of the balance would not show in
        // the header.
        Assert.True(HomeHeader.CanMajGems);
    }

    /// <summary>
    /// The bunch is worth 1000 flowers: 5250 after confirming, 4250 after closing. The counter must
    /// be released on both paths.
    /// </summary>
    [Theory]
    [InlineData("confirmer", "5250")]
    [InlineData("fermer", "4250")]
    public void The_flowers_counter_is_let_go_however_the_confirmation_ends(string bouton, string fleurs)
    {
        Entrer(joueur: HomeShop.WithoutOffers);
        HomeHeader.OpenBoutiqueSoleils();
        Stage.Advance(1.5f).Click("Bunch").Click(bouton).Advance(3);

        Assert.Contains(fleurs, Stage.ReadTexts());
        Assert.True(HomeHeader.CanMajFleurs);
    }

    [Fact]
    public void The_flowers_that_a_card_lacks_are_offered_for_gems()
    {
        // The cast gives the method group a delegate type, without which + could not combine it
        // with the lambda. Combined delegates run in order, so the 300 flowers are set last.
        Entrer(boutique, (Action<Player>)HomeShop.WithoutOffers + (joueur => joueur.Flowers = 300));
        Stage.Click("Slot_DailyOffer 1").Click("confirmer").Advance(0.5f);
        // The card costs 400 flowers and the player has 300, so 100 are missing.
        Assert.Contains(Textes.FleursManquantes.Avec("nb", 100), Stage.ReadTexts());

        Stage.Click("7").Advance(1);

        // The missing 100 flowers cost 7 gems: 320 - 7 = 313. Together with the 300 they are all
        // spent on the card, which leaves 0.
        Assert.Equal((0, 313), (ModelJoueur.droplets, ModelJoueur.gem));
        Assert.Contains(Textes.Achete, Stage.ReadTexts());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_welcome_pack_leaves_the_page_only_when_it_is_bought(bool prend)
    {
        Entrer(boutique).Click("acheter");
        // The promotion is reserved as soon as the store's dialogue is up, before the player has
        // decided.
        Assert.Single(ActionsBoutique.PromosEnValidation);
        NativeDialogs.Repondre(prend);
        Stage.Advance(0.5f);
        Assert.Equal(prend, AnimationOuverturePot.EnCours);

        // When the pack was declined no pot is being opened, so this only lets the closing seconds
        // pass.
        Deballer();

        Assert.Equal(prend, !Stage.ReadTexts().Contains(Textes.CadeauDeBienvenue));
        Assert.False(HomeBoutiqueSprite.WaitFinAnim);
        Assert.Empty(ActionsBoutique.PromosEnValidation);
        // The reservation must be gone from the server too, whether the pack was bought or
        // declined.
        Assert.Empty(Serveur.Read(joueur => joueur.Part<Stall>().Reservations));
    }

    [Fact]
    public void The_promotion_sheet_comes_back_from_its_side_trips_and_sells_its_card()
    {
        Entrer();
        var offre = ModelPaiements.OffreDecouverteDeCarte[0];
        var carte = offre.carte_id;
        Ouvrir(() => FichePromo.AfficherFichePromo(offre, null, 0));
        CliquerACote();

        // Both side trips close the sheet, and a click beside what they opened must bring it back;
        // the second one stops short of confirming the purchase in gems.
        foreach (var detour in (string[])["info", "pour des gemmes"])
        {
            Stage.Click(detour).Advance(0.5f);
            Assert.False(FichePromo.isOpened);
            CliquerACote().Advance(0.5f);
            Assert.True(FichePromo.isOpened);
        }

        Stage.Click("pour des gemmes").Advance(0.5f).Click("confirmer");
        Deballer();

        // The card costs 120 gems: 320 - 120 = 200.
        Assert.Equal((200, 8), (ModelJoueur.gem, ModelFruitsJoueur.GetFruitJoueur(carte)?.carte));
        Assert.False(HomeBoutiqueSprite.WaitFinAnim);
    }

    [Fact]
    public void The_next_day_brings_new_cards_by_itself()
    {
        Entrer(boutique);
        // ConvertAll builds a new list of numbers, so yesterday's cards stay comparable once the
        // model has taken the new ones.
        var hier = ModelPaiements.CartesDuJour.ConvertAll(carte => carte.no_carte);

        Serveur.Clock.Advance(TimeSpan.FromDays(1));
        Stage.Advance(1);

        Assert.NotEqual(hier, ModelPaiements.CartesDuJour.ConvertAll(carte => carte.no_carte));
        Assert.Equal(1, Serveur.Line.Count(Service.Shop, ShopRequest.ListOffers));
    }

    [Fact]
    public void The_details_number_the_packs_that_are_left()
    {
        Entrer(joueur: HomeShop.WithThreePacks);
        ModelPaiements.OffresPromo[0].Offres[1].actif = false;

        var tout = DetailDesOffres.Ecrire(("", -1));

        // With the second pack switched off, the third is still called Offer 3: numbers follow the
        // position in the promotion, not the count of packs left.
        Assert.Equal([true, false, true], ((string[])["Offer 1", "Offer 2", "Offer 3"]).Select(tout.Contains));
        Assert.Contains("2 x Queen’s pots", DetailDesOffres.Ecrire(("2", 2)));
        Assert.DoesNotContain("•", DetailDesOffres.Ecrire(("2", 3)));
    }

    [Fact]
    public void The_subscription_is_bought_and_leads_back_to_the_pots()
    {
        Entrer();
        // Has to be set before the sheet opens: it is what makes the purchase end on the pots
        // sheet.
        FichePromo_vip.SetCallPots();
        Ouvrir(FicheVIP.AfficherFicheVIP).Click("acheter");
        NativeDialogs.Repondre(true);
        Stage.Advance(1);

        Assert.True(ModelJoueur.IsVIP);
        Assert.True(GestionFichePots.isOpened);
    }

    [Fact]
    public void Gems_that_fall_due_under_the_open_sheet_can_be_collected()
    {
        Entrer(joueur: HomeShop.WithVip(gemsIn: 5));
        Ouvrir(FicheVIP.AfficherFicheVIP).Advance(5);
        // Falling due adds nothing by itself. The balance stays at 320 until the click on
        // recolter, which brings 20 and shows 340.
        Assert.Equal(320, ModelJoueur.gem);

        Stage.Click("recolter").Advance(3);

        Assert.Contains("340", Stage.ReadTexts());
        Assert.Contains(Textes.VipProchainesGemmes, Stage.ReadTexts());
    }

    [Fact]
    public void A_server_that_announces_nothing_is_asked_once_a_minute()
    {
        Entrer(joueur: HomeShop.WithVip(gemsIn: 2));
        // The empty answer is scripted for more requests than expected, so that a client asking
        // too often would be counted and not calmed by a real answer.
        Serveur.Line.Next(Service.Shop, ShopRequest.CollectVipGems, times: 9).Answer([]);

        Ouvrir(FicheVIP.AfficherFicheVIP).Advance(70);

        // The gems fall due after 2 seconds and the next request follows a minute later, at about
        // 62; a third would come after the 70 seconds played.
        Assert.Equal(2, Serveur.Line.Count(Service.Shop, ShopRequest.CollectVipGems));
    }

    /// <summary>
    /// Taps through the pot animation until it ends. The limit of 200 taps, 60 seconds of game
    /// time, keeps a stuck animation from hanging the test, and the last 4 seconds let the page
    /// settle.
    /// </summary>
    private void Deballer()
    {
        for (var i = 0; i < 200 && AnimationOuverturePot.EnCours; i++)
        {
            MenuViewSprite.AnimeOuverturePot.Toucher();
            Stage.Advance(0.3f);
        }

        Stage.Advance(4);
    }
}
