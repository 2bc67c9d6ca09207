/*
 * Plays through purchases on the shop page and the sheets that belong to it, from the click to the
 * counters in the header. Tests enter the home with a player from HomeShop or with Margaux as she
 * is, click by visible text or element name, and answer the store's question through
 * NativeDialogs. They then compare the texts, the client's models and the requests counted by the
 * server's network. Where a pot opens, FinishOpening has to run before the page is checked at
 * rest.
 */
using Pellomar.Gallery.Scenes;
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Screens.Home.Shop;

public class ShopPageTests : AtHome
{
    private const int shop = AbsPageHomeSprite.Boutique;

    [Fact]
    public void A_royal_pot_is_paid_once_and_opened()
    {
        EnterHome(shop, HomeShop.WithoutOffers).Click("Deluxe pot");
        // The answer is held back so that the second "confirm" falls while the first purchase is
        // still under way; only one request may go out.
        Server.Network.Next(Service.Shop, ShopRequest.BuyPot).HoldBack();
        Stage.Click("confirm").Click("confirm");
        Server.Network.Release();
        Stage.Advance(0.5f);

        Assert.True(AnimationOuverturePot.IsInProgress);
        Assert.Equal(1, Server.Network.Count(Service.Shop, ShopRequest.BuyPot));
    }

    [Fact]
    public void Before_its_first_price_in_euros_the_page_says_that_it_is_play_money()
    {
        EnterHome(shop);
        var texts = Stage.ReadTexts().ToList();

        // A missing notice has index -1 and falls below the range, and one placed after the first
        // euro price lies above it.
        Assert.InRange(texts.IndexOf(Texts.PlayMoney), 0, texts.FindIndex(text => text.Contains('€')));
    }

    [Fact]
    public void Without_the_gems_the_page_goes_to_their_packs_and_a_pack_is_counted_in()
    {
        EnterHome(shop, HomeShop.WithoutOffers).Click("Queen’s pot").Click("confirm").Advance(0.5f).Click("€4.99");
        NativeDialogs.Reply(true);
        Stage.Advance(4);

        // The 320 gems at the start and the pack of 500 make 820.
        Assert.Contains("820", Stage.ReadTexts());
        Assert.True(HomeHeader.CanMajGems);
    }

    [Theory]
    [InlineData("confirm", "5250")]
    [InlineData("close", "4250")]
    public void The_flowers_counter_is_let_go_however_the_confirmation_ends(string button, string flowers)
    {
        EnterHome(player: HomeShop.WithoutOffers);
        HomeHeader.OpenBoutiqueSoleils();
        Stage.Advance(1.5f).Click("Bunch").Click(button).Advance(3);

        Assert.Contains(flowers, Stage.ReadTexts());
        Assert.True(HomeHeader.CanMajFleurs);
    }

    [Fact]
    public void The_flowers_that_a_card_lacks_are_offered_for_gems()
    {
        // The cast is needed because C# cannot add a lambda to a bare method group. Setting the
        // flowers last fixes them at 300.
        EnterHome(shop, (Action<Player>)HomeShop.WithoutOffers + (player => player.Flowers = 300));
        Stage.Click("Slot_DailyOffer 1").Click("confirm").Advance(0.5f);
        Assert.Contains(Texts.MissingFlowers.With("nb", 100), Stage.ReadTexts());

        // The label is the price in gems of the missing 100 flowers. The card then takes 300 + 100
        // flowers and leaves 0, and 320 - 7 gives 313 gems.
        Stage.Click("7").Advance(1);

        Assert.Equal((0, 313), (ModelJoueur.droplets, ModelJoueur.gem));
        Assert.Contains(Texts.Bought, Stage.ReadTexts());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_welcome_pack_leaves_the_page_only_when_it_is_bought(bool takes)
    {
        EnterHome(shop).Click("buy");
        // While the store's question is open the promotion counts as being validated; taken or
        // declined, it must be off that list at the end.
        Assert.Single(ActionsBoutique.PromosEnValidation);
        NativeDialogs.Reply(takes);
        Stage.Advance(0.5f);
        Assert.Equal(takes, AnimationOuverturePot.IsInProgress);

        // After a refusal no pot is opening, so this only lets four seconds pass.
        FinishOpening();

        Assert.Equal(takes, !Stage.ReadTexts().Contains(Texts.WelcomePack));
        Assert.False(HomeBoutiqueSprite.WaitFinAnim);
        Assert.Empty(ActionsBoutique.PromosEnValidation);
        // A reservation left on the server would show here, also after a refusal.
        Assert.Empty(Server.Read(player => player.Part<ShopState>().Reservations));
    }

    [Fact]
    public void The_promotion_sheet_comes_back_from_its_side_trips_and_sells_its_card()
    {
        EnterHome();
        var offer = ModelPaiements.OffreDecouverteDeCarte[0];
        var card = offer.carte_id;
        Open(() => FichePromo.AfficherFichePromo(offer, null, 0));
        ClickBeside();

        // Both side trips close the promotion sheet, and a click beside them has to bring it back.
        foreach (var detour in (string[])["info", "for-gems"])
        {
            Stage.Click(detour).Advance(0.5f);
            Assert.False(FichePromo.isOpened);
            ClickBeside().Advance(0.5f);
            Assert.True(FichePromo.isOpened);
        }

        Stage.Click("for-gems").Advance(0.5f).Click("confirm");
        FinishOpening();

        Assert.Equal((200, 8), (ModelJoueur.gem, ModelFruitsJoueur.GetFruitJoueur(card)?.carte));
        Assert.False(HomeBoutiqueSprite.WaitFinAnim);
    }

    [Fact]
    public void The_next_day_brings_new_cards_by_itself()
    {
        EnterHome(shop);
        // ConvertAll makes a new list, so yesterday's numbers stay as they were when the model is
        // renewed.
        var yesterday = ModelPaiements.CartesDuJour.ConvertAll(card => card.no_carte);

        Server.Clock.Advance(TimeSpan.FromDays(1));
        Stage.Advance(1);

        Assert.NotEqual(yesterday, ModelPaiements.CartesDuJour.ConvertAll(card => card.no_carte));
        Assert.Equal(1, Server.Network.Count(Service.Shop, ShopRequest.ListOffers));
    }

    [Fact]
    public void The_details_number_the_packs_that_are_left()
    {
        EnterHome(player: HomeShop.WithThreePacks);
        // Switches off the middle one of three packs. The others keep their numbers, so "Offer 1"
        // and "Offer 3" remain and "Offer 2" is gone.
        ModelPaiements.OffresPromo[0].Offres[1].actif = false;

        var details = OfferDetails.Format(("", -1));

        Assert.Equal([true, false, true], ((string[])["Offer 1", "Offer 2", "Offer 3"]).Select(details.Contains));
        Assert.Contains("2 x Queen’s pots", OfferDetails.Format(("2", 2)));
        Assert.DoesNotContain("•", OfferDetails.Format(("2", 3)));
    }

    [Fact]
    public void The_subscription_is_bought_and_leads_back_to_the_pots()
    {
        EnterHome();
        // Set before the sheet opens, so that the purchase leads on to the pots.
        FichePromo_vip.SetCallPots();
        Open(FicheVIP.AfficherFicheVIP).Click("buy");
        NativeDialogs.Reply(true);
        Stage.Advance(1);

        Assert.True(ModelJoueur.IsVIP);
        Assert.True(GestionFichePots.isOpened);
    }

    [Fact]
    public void Gems_that_fall_due_under_the_open_sheet_can_be_collected()
    {
        EnterHome(player: HomeShop.WithVip(gemsIn: 5));
        Open(FicheVIP.AfficherFicheVIP).Advance(5);
        // Falling due changes nothing yet: the 20 gems come only with the click, from 320 to 340.
        Assert.Equal(320, ModelJoueur.gem);

        Stage.Click("collect").Advance(3);

        Assert.Contains("340", Stage.ReadTexts());
        Assert.Contains(Texts.VipNextGems, Stage.ReadTexts());
    }

    [Fact]
    public void A_server_that_announces_nothing_is_asked_once_a_minute()
    {
        EnterHome(player: HomeShop.WithVip(gemsIn: 2));
        // Nine empty answers are more than the test uses up, so no real answer can end the asking
        // early.
        Server.Network.Next(Service.Shop, ShopRequest.CollectVipGems, times: 9).Answer([]);

        Open(FicheVIP.AfficherFicheVIP).Advance(70);

        // Gems fall due after 2 seconds, so the requests come at about 2 and 62 seconds; a third
        // would need about 122.
        Assert.Equal(2, Server.Network.Count(Service.Shop, ShopRequest.CollectVipGems));
    }

    private void FinishOpening()
    {
        // The limit of 200 rounds, about 60 seconds of stage time, keeps an animation that never
        // ends from hanging the test.
        for (var i = 0; i < 200 && AnimationOuverturePot.IsInProgress; i++)
        {
            MenuViewSprite.AnimeOuverturePot.Touch();
            Stage.Advance(0.3f);
        }

        Stage.Advance(4);
    }
}
