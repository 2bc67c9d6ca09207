/*
 * Tests the shop as a client sees it: purchases for gems or flowers, store payments with
 * play-money receipts, reservations, and the daily gems of a subscription. Customer makes a player
 * and lists his offers once; BuyCard, Reserve and Pay then send the requests. A reservation made
 * before the payment keeps a pack or card deliverable when its offer has changed or ended
 * meanwhile. Server.Clock is advanced to reach another day or the end of a promotion.
 */
using Pellomar.Gallery.Scenes;
using Pellomar.Server;
using Pellomar.Tests.Game;

namespace Pellomar.Tests.Server;

public class ShopTests : FreshModels
{
    private const string gems = "pellomar.gemmes.1", welcome = "pellomar.bienvenue", legendary = "pellomar.carte.legendaire";

    /// <summary>
    /// 59 gems are one short of the flowers' price and 60 leave 0. The last row is refused for its
    /// unknown offer, not for its gems, and keeps them.
    /// </summary>
    [Theory]
    [InlineData(59, ShopRequest.BuyFlowers, 0, "pas_assez_de_gem", 59)]
    [InlineData(60, ShopRequest.BuyFlowers, 0, "OK", 0)]
    [InlineData(279, ShopRequest.BuyPot, 0, "pas_assez_de_gem", 279)]
    [InlineData(280, ShopRequest.BuyPot, 3, "offre_inconnue", 280)]
    public void Flowers_and_pots_cost_their_gems(int held, ShopRequest requestKind, int offer, string status, int left)
    {
        var answer = Customer(player => player.Gems = held).Ask(Service.Shop, requestKind, ("num_offre_choisie", offer));

        Assert.Equal((status, left), (answer.GetString("status"), Gems(answer)));
    }

    /// <summary>
    /// 400 flowers buy the card without gems. With 300 the gap costs 7 gems, so 6 are refused, and
    /// with topUp at 0 even 7 are left untouched.
    /// </summary>
    [Theory]
    [InlineData(400, 0, 0, "OK", 0)]
    [InlineData(300, 7, 0, "pas_assez_de_fleur", 7)]
    [InlineData(300, 6, 1, "pas_assez_de_gem", 6)]
    [InlineData(300, 7, 1, "OK", 0)]
    public void Missing_flowers_are_paid_in_gems_only_when_asked(int flowers, int held, int topUp, string status, int left)
    {
        var customer = Customer(player => (player.Flowers, player.Gems) = (flowers, held));

        var answer = BuyCard(customer, place: 1, topUp);

        Assert.Equal((status, left), (answer.GetString("status"), Gems(answer)));
    }

    [Fact]
    public void A_card_of_the_day_is_sold_once_and_the_next_day_brings_others()
    {
        var customer = Customer();
        var today = Offers(customer);
        Assert.Equal("OK", BuyCard(customer, place: 0).GetString("status"));
        // Listing the offers again must not put the sold card back on sale.
        Offers(customer);
        Assert.Equal("item_non_disponible", BuyCard(customer, place: 0).GetString("status"));

        Server.Clock.Advance(TimeSpan.FromDays(1));

        Assert.NotEqual(Json.Write(today["liste_carte_du_jour"]), Json.Write(Offers(customer)["liste_carte_du_jour"]));
        Assert.Equal("OK", BuyCard(customer, place: 0).GetString("status"));
    }

    [Fact]
    public void A_receipt_is_good_once_for_one_player_and_only_for_its_own_product()
    {
        var customer = Customer(player => player.Gems = 0);

        // The receipt is made out for another product, so it is refused, but that does not use up
        // transaction a: the next payment still delivers 80 gems. Repeated by the same player it
        // delivers nothing more, and from another player it is deja_livre.
        Assert.Equal("achat_refuse", Pay(customer, "pellomar.gemmes.6", "a", PlayMoneyReceipt.For(gems, "a")).GetString("status"));
        Assert.Equal(80, Gems(Pay(customer, gems, "a")));
        Assert.Equal(80, Gems(Pay(customer, gems, "a")));
        Assert.Equal("deja_livre", Pay(Customer(), gems, "a").GetString("status"));
    }

    [Fact]
    public void A_reserved_pack_is_delivered_after_its_promotion_has_ended_and_only_once()
    {
        var customer = Customer();
        Assert.Equal("OK", Reserve(customer));
        Assert.Equal("EN_COURS", Reserve(customer));

        Server.Clock.Advance(TimeSpan.FromDays(4));
        // The promotion takes no new reservation by now, but the payment below is honoured for the
        // one made before. It covers one delivery, so transaction b is refused.
        Assert.Equal("promo_indisponible", Reserve(customer));

        Offers(customer);
        Assert.Equal(500, Pay(customer, welcome, "a").GetInt("nb_gems_livre"));
        Assert.Equal("promo_indisponible", Pay(customer, welcome, "b").GetString("status"));
    }

    [Fact]
    public void A_game_that_was_closed_at_the_stores_question_holds_up_no_purchase_of_the_next()
    {
        var customer = Customer();
        Assert.Equal("OK", Reserve(customer));

        Server.Clock.Advance(TimeSpan.FromSeconds(9));
        // The new login lets the same pack be reserved afresh; a repeated Reserve without one is
        // EN_COURS, as the last assertion shows.
        customer.Ask(Service.Login, requestKind: null);

        Assert.Equal("OK", Reserve(customer));
        Assert.Equal("EN_COURS", Reserve(customer));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_reserved_card_is_delivered_whatever_has_become_of_its_offer(bool boughtForGems)
    {
        var customer = Customer(HomeShop.WithThreePacks);
        customer.Change(player => player.Gems = 450);
        var shown = Offers(customer).GetInt(0, "offre_nouvelle_carte_a_debloquer", "num_carte");
        // The reservation of a card must name the card that is shown; another number is refused.
        Assert.Equal("promo_indisponible", Reserve(customer, legendary, shown + 1));
        Assert.Equal("OK", Reserve(customer, legendary, shown));

        // Before the payment arrives, either the card is bought for its 450 gems or the offer is
        // replaced with one for another card. Both times the reserved card must be delivered, and
        // in the second case the new offer must not be marked as sold.
        if (boughtForGems)
            Assert.Equal(0, Gems(customer.Ask(Service.Shop, ShopRequest.BuyOffer, ("id_pack", legendary), ("transaction_en_gems", 1))));
        else customer.Change(player => player.Part<ShopState>().CardOffers["offre_nouvelle_carte_a_debloquer"] = new(12, shown + 1, 1, 450, 0));

        Assert.Equal(shown, Pay(customer, legendary, "a").GetInt(0, "resultat_transaction", "id"));
        Assert.Equal(boughtForGems, customer.Read(player => player.Part<ShopState>().CardOffers["offre_nouvelle_carte_a_debloquer"].IsSold));
    }

    [Theory]
    [InlineData("a card of yesterday", legendary, true)]
    [InlineData("a card of yesterday", legendary, false)]
    [InlineData("a card that he has bought", legendary, true)]
    [InlineData("a card that he has bought", legendary, false)]
    [InlineData("a promotion of last week", "pellomar.promo.3", false)]
    [InlineData("another promotion's pack", welcome, false)]
    public void What_is_not_offered_is_not_sold(string asked, string product, bool forGems)
    {
        var customer = Customer(HomeShop.WithThreePacks);
        // Twice the card's 450 gems, so that a second purchase is not refused for lack of them.
        customer.Change(player => player.Gems = 900);
        var isSold = asked == "a card that he has bought";
        if (isSold) Assert.Equal("OK", Buy());
        else if (asked == "a card of yesterday") Server.Clock.Advance(TimeSpan.FromDays(1.5));
        else if (asked == "a promotion of last week") Server.Clock.Advance(TimeSpan.FromDays(7));

        Assert.Equal("promo_indisponible", Buy());
        Assert.Equal(isSold && forGems ? 450 : 900, customer.Read(player => player.Gems));

        // A new Guid for each payment keeps the refusal from being that of a receipt already used.
        string? Buy() => forGems
            ? customer.Ask(Service.Shop, ShopRequest.BuyOffer, ("id_pack", product), ("transaction_en_gems", 1)).GetString("status")
            : Pay(customer, product, $"{Guid.NewGuid()}").GetString("status");
    }

    [Fact]
    public void Vip_gems_are_announced_then_paid_and_add_up_until_the_subscription_ends()
    {
        var customer = Customer(player => player.Gems = 0);
        Assert.Equal(100, Gems(Pay(customer, "pellomar.vip", "a")));

        Server.Clock.Advance(TimeSpan.FromDays(1));
        // The first answer announces the 20 gems beside the old balance, and the next one shows
        // them paid.
        Assert.Equal((20, 100), Ask());
        Assert.Equal((0, 120), Ask());
        Assert.Equal((0, 120), Ask());

        Server.Clock.Advance(TimeSpan.FromDays(90));
        // The subscription pays 30 days of 20 gems. One day is already collected, so 29 * 20 = 580
        // wait although 90 more days have passed, and 120 + 580 makes 700.
        Assert.Equal((29 * 20, 120), Ask());
        Assert.Equal((0, 700), Ask());

        (int Waiting, int Gems) Ask()
        {
            var answer = customer.Ask(Service.Shop, ShopRequest.CollectVipGems);
            return (answer.GetInt("livraison_VIP"), Gems(answer));
        }
    }

    private static int Gems(JsonMap answer) => answer.GetInt(0, "data_joueur", "gem");

    private static JsonMap Offers(TestClient customer) => customer.Ask(Service.Shop, ShopRequest.ListOffers).GetDictionary("data_boutique")!;

    private static JsonMap BuyCard(TestClient customer, int place, int topUp = 0) =>
        customer.Ask(Service.Shop, ShopRequest.BuyDailyCard, ("num_offre_dans_le_tableau", place), ("achete_fleur", topUp));

    private static JsonMap Pay(TestClient customer, string product, string transaction, string? receipt = null) => customer.Ask(
        Service.Shop, ShopRequest.BuyOffer,
        ("id_pack", product), ("plateforme_id", transaction), ("receipt", receipt ?? PlayMoneyReceipt.For(product, transaction)));

    private static string? Reserve(TestClient customer, string product = welcome, object? offer = null) => customer
        .Ask(Service.Shop, ShopRequest.Reserve, ("id_pack", product), ("ID_de_la_promo", offer ?? "welcome"), ("num_pack_achat_promo", 0))
        .GetString("autorise_transac");

    private TestClient Customer(Action<Player>? change = null)
    {
        // The delegates are combined, so change runs after the sample player is set up and can
        // override it; a null change adds nothing.
        var customer = Server.NewClient(SamplePlayer.InArena(3) + change);
        Offers(customer);
        return customer;
    }
}
