/*
 * Starts the game from its first scene and follows purchases through lost logins and servers
 * without the free store. Start signs the player up on the given server, loads the scene and lets
 * twelve seconds pass, after which the welcome offer may lie over the home. Some tests then click
 * through the pages, while others call ActionsBoutique directly and collect its replies in a list.
 * Network answers are planned before the action that meets them, and the server's own numbers
 * decide what was really bought.
 */
using Pellomar.Gallery;
using Pellomar.Gallery.Scenes;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Screens.Home.Shop;

/// <summary>From the game's own start, with its overlays and dialogues.</summary>
public class ShopVisitTests : AtHome
{
    [Theory]
    [InlineData("INVALID SESSION")]
    [InlineData("""{"status": "KO", "id": 106}""")]
    public void The_welcome_gift_pops_up_and_is_delivered_even_after_a_reset_or_a_new_login(string refusal)
    {
        Start(Server);
        var gems = ModelJoueur.gem;
        Assert.True(FichePromo.isOpened);

        // Only the first BuyOffer gets this text; later ones are answered normally, so the payment
        // can still be delivered.
        Server.Network.Next(Service.Shop, ShopRequest.BuyOffer).Say(refusal);
        Stage.Click("buy").Click(Texts.PlayMoneyStoreTake);
        // Nothing may be credited before the store's question is answered.
        Assert.Equal(gems, Server.Read(player => player.Gems));
        NativeDialogs.Reply(true);
        // Longer than the minute after which a kept payment is sent again.
        Stage.Advance(65);

        Assert.True(AnimationOuverturePot.IsInProgress);
        Assert.Empty(PlayMoneyStore.UnfinishedPayments);
        // The upper bound rules out a second delivery, which would bring at least 1000 gems.
        Assert.InRange(ModelJoueur.gem - gems, 500, 599);
        Assert.DoesNotContain(Stage.ReadTexts(), text => text.Contains("€1.99"));
    }

    [Fact]
    public void What_is_asked_when_the_server_wants_a_new_login_is_asked_again_and_paid_once()
    {
        Start(Server);
        var flowers = ModelJoueur.droplets;
        List<StatusAchatFleur> replies = [];
        // Refuses one request only. The repeat after the new login succeeds and costs 60 of the
        // 200 gems, which leaves 140.
        Server.Network.Next(Service.Shop, ShopRequest.BuyFlowers).Refuse(ServerReply.LoginExpired);

        ActionsBoutique.AchatFleur(0, replies.Add);
        Stage.Advance(4);

        // Comparing the whole list also proves that the callback ran just once.
        Assert.Equal([StatusAchatFleur.success], replies);
        Assert.Equal((140, flowers + 1000), Server.Read(player => (player.Gems, player.Flowers)));
    }

    [Fact]
    public void What_may_have_been_bought_unanswered_is_not_asked_again_after_a_new_login()
    {
        Start(Server);
        var flowers = ModelJoueur.droplets;
        // The plans are used up in order: the first request gets no answer in time, and its repeat
        // is told to log in again.
        Server.Network.Next(Service.Shop, ShopRequest.BuyFlowers).HoldBack();
        Server.Network.Next(Service.Shop, ShopRequest.BuyFlowers).Refuse(ServerReply.LoginExpired);

        ActionsBoutique.AchatFleur(0, _ => { });
        Stage.Advance(9);

        // The unanswered request may already have been carried out, so asking once more after the
        // login could buy twice. A rise of 2000 would show that.
        Assert.Equal(flowers + 1000, Server.Read(player => player.Flowers));
    }

    [Theory]
    [InlineData(ServerReply.LoginExpired, 2)]
    [InlineData(ServerReply.AccountExpired, 1)]
    public void What_a_new_login_does_not_mend_is_never_reported_as_bought(int error, int times)
    {
        Start(Server);
        List<StatusAchatPot> replies = [];
        Server.Network.Next(Service.Shop, ShopRequest.BuyPot, times).Refuse(error);

        ActionsBoutique.AchatPot(2, replies.Add);
        Stage.Advance(4);

        // The callback stays silent after a failure, so the list must be empty, not hold an error
        // status.
        Assert.Empty(replies);
        Assert.Equal(times, Server.Network.Count(Service.Shop, ShopRequest.BuyPot));
    }

    [Fact]
    public void A_server_without_the_free_store_takes_no_receipt_and_still_sells_for_gems()
    {
        using var server = new TestServer(hasFreeStore: false);
        Start(server);
        // "close" puts away the sheet that popped up at the start, before the shop page can be
        // clicked.
        Stage.Click("close").Click("page-shop").Advance(0.5f);
        Assert.Equal(Texts.NoStore, NativeDialogs.Current?.Text);

        Stage.Click(Texts.Ok).Click("Mushroom pot").Click("confirm");
        // A separate client sends a receipt past the game's pages, which shows that the server
        // itself refuses it with its free store off.
        var reply = server.NewClient().Ask(
            Service.Shop, ShopRequest.BuyOffer, ("id_pack", "pellomar.gemmes.1"), ("plateforme_id", "a"),
            ("receipt", PlayMoneyReceipt.For("pellomar.gemmes.1", "a")));

        Assert.True(AnimationOuverturePot.IsInProgress);
        Assert.Equal("achat_refuse", reply.GetString("status"));
    }

    [Fact]
    public void Without_a_store_a_new_card_pops_up_and_is_sold_for_gems_alone()
    {
        using var server = new TestServer(hasFreeStore: false);
        Start(server, HomeShop.WithThreePacks);
        var card = CardId.Fighter(ModelPaiements.OffreNouvelleCarte[0].carte_id);
        Assert.DoesNotContain(Stage.ReadTexts(), text => text.Contains('€'));

        // Start gives only 200 gems and the card costs 450. The change is made on the server, and
        // Refresh follows it before the click.
        server.Change(player => player.Gems = 500);
        server.Refresh();
        Stage.Click("for-gems").Click("confirm");

        Assert.Equal((50, true), server.Read(player => (player.Gems, player.Card(card) is not null)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Without_a_store_only_a_vip_is_shown_what_vips_get(bool estVip)
    {
        using var server = new TestServer(hasFreeStore: false);
        // The pot is there in both cases, so only the VIP part differs between them.
        var pot = SampleHome.WithPot(TypePot.GOLDEN_POT, readyIn: 9000);
        EnterHome(player: estVip ? pot + HomeShop.WithVip(gemsIn: 900) : pot, before: () => OtherPlayers.LivelyClan(weekend: false));
        FichePromo.DestroyInstance();
        Stage.MovePointer(0, 0).Advance(1);

        // Four places are looked at in turn and compared as one list, so a failure shows which of
        // them differs.
        List<bool> shown = [AssertShows("vip")];
        Open(GestionFichePots.AfficherFichePots);
        shown.Add(AssertShows("star-pot-vip"));
        ClickBeside();
        Open(GestionFicheAchatPot.AfficherFicheAchatPot);
        shown.Add(AssertShows("vip-button"));
        ClickBeside().Click("nav 3").Advance(1);
        shown.Add(AssertShows(Texts.VipGiftButton));

        Assert.Equal([estVip, estVip, estVip, estVip], shown);

        // Asserts nothing itself: it only tells whether the element can be reached now.
        bool AssertShows(string what) => Stage.FindReachable(what) is not null;
    }

    [Theory]
    [InlineData("Pots")]
    [InlineData("Academy")]
    public void Without_a_store_the_island_says_why_it_sells_no_place(string building)
    {
        using var server = new TestServer(hasFreeStore: false);
        Start(server);

        Stage.Click("close").Click("page-island").Advance(1).Click(building).Click(Texts.BuyPlace);

        Assert.Contains(Texts.NotForSale, Stage.ReadTexts());
    }

    private void Start(TestServer server, Action<Player>? player = null)
    {
        // The given action runs last, so it can replace the arena's values and the 200 gems.
        server.SignUp(SamplePlayer.InArena(4) + (player => player.Gems = 200) + player);
        Stage.Scenes.Load(GameScenes.Start);
        Stage.Advance(12);
    }
}
