/*
 * Follows a payment in the play-money store from the buyer's answer to the delivery of the gems.
 * Reply plans what the server says to the next receipt, Buy goes through a purchase, and Note
 * gathers the outcomes in results. A payment stays in UnfinishedPayments until the server has
 * settled it, which lets the tests break off in between by an error, a restart or a change of
 * account. AssertAllIsSettled then demands that no payment is left and that client and server hold
 * the same gems.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Screens.Home.Shop;

/// <summary>Whatever becomes of a validation, what was paid for is delivered exactly once.</summary>
public class StoreTests : AtHome
{
    /// <summary>
    /// Margaux starts with 320 gems; pack 0 brings 80 and pack 1 brings 500.
    /// </summary>
    private const int gemsBefore = 320, handful = 80, purse = 500;

    private readonly List<(bool Succeeded, bool Canceled)> results = [];

    /// <summary>
    /// xUnit creates a new instance for each case, so each starts on a fresh shop page with empty
    /// results.
    /// </summary>
    public StoreTests() => EnterHome(AbsPageHomeSprite.Boutique);

    [Theory]
    [InlineData(true, gemsBefore + handful)]
    [InlineData(false, gemsBefore)]
    public void The_player_takes_the_pack_or_leaves_it(bool takes, int gems)
    {
        Buy(takes: takes);

        // A pack left alone counts as canceled, unlike a failure, which is neither succeeded nor
        // canceled.
        Assert.Equal([(takes, !takes)], results);
        Assert.Null(NativeDialogs.Current);
        AssertAllIsSettled(gems);
    }

    [Fact]
    public void Told_to_retry_it_waits_for_the_delay_and_goes_on()
    {
        Reply("must_retry");
        Buy();
        // The planned delay is 30 seconds. With the half second in Buy, 25.5 have passed here and
        // 31.5 after the next step.
        Stage.Advance(25);
        Assert.Empty(results);

        Stage.Advance(6);

        Assert.Equal([(true, false)], results);
        AssertAllIsSettled(gemsBefore + handful);
    }

    [Fact]
    public void A_refused_receipt_is_finished_and_brings_nothing()
    {
        Reply("achat_refuse");
        Buy();

        // A refusal is final: the payment is closed like a delivered one, only without gems.
        Assert.Equal([(false, false)], results);
        AssertAllIsSettled(gemsBefore);
    }

    [Fact]
    public void After_a_validation_error_the_payment_is_kept_and_sent_again_later()
    {
        Reply("erreur_validation");
        Buy();
        // The buyer is told of a failure at once, although the payment is kept and its gems still
        // come.
        Assert.Equal([(false, false)], results);
        Assert.Equal(1, Server.Network.Count(Service.Shop, ShopRequest.BuyOffer));

        // Runs past the minute after which the receipt is sent again; no other answer is planned,
        // so it succeeds.
        Stage.Advance(62);

        AssertAllIsSettled(gemsBefore + handful);
    }

    [Theory]
    [InlineData("erreur_validation")]
    [InlineData("must_retry")]
    public void Buying_again_what_is_not_finished_never_pays_twice(string second)
    {
        Reply("erreur_validation");
        Buy();
        var paid = Assert.Single(PlayMoneyStore.UnfinishedPayments);

        Reply(second);
        Buy();
        // Compares the payment itself, so a new payment in place of the old one would fail as well
        // as a second one.
        Assert.Equal([paid], PlayMoneyStore.UnfinishedPayments);

        Buy();
        Assert.Equal([(false, false), (false, false), (true, false)], results);
        AssertAllIsSettled(gemsBefore + handful);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_payment_whose_answer_never_came_is_settled_after_a_restart_or_a_reset(bool inNewProcess)
    {
        // The answer is lost, so the purchase stays open and no outcome is noted.
        Server.Network.Next(Service.Shop, ShopRequest.BuyOffer).Lose();
        Buy();
        Assert.Single(PlayMoneyStore.UnfinishedPayments);

        // Forget plays the part of a new process, while ResetBoutique resets the shop within the
        // running one.
        if (inNewProcess) Boutique.Forget();
        else Boutique.ResetBoutique();
        Stage.Advance(12);
        Boutique.InitialiserBoutique(forceReinit: true, forceGetOffers: false);
        Boutique.ValidPendingPayments();
        Stage.Advance(1);

        // The first buyer's callback is gone, so the gems arrive without an outcome being noted.
        Assert.Empty(results);
        AssertAllIsSettled(gemsBefore + handful);
    }

    [Fact]
    public void A_leftover_does_not_end_the_purchase_of_another_pack()
    {
        Reply("erreur_validation");
        Buy();
        Boutique.Forget();
        // Drops the failure of the first pack, so that what follows can only come from the second.
        results.Clear();

        Buy(pack: 1);
        Stage.Advance(1);

        Assert.Equal([(true, false)], results);
        // Both packs are delivered, 320 + 80 + 500 = 900, but only the new purchase is reported.
        AssertAllIsSettled(gemsBefore + handful + purse);
    }

    [Fact]
    public void A_second_buyer_is_refused_at_once_and_the_first_goes_on()
    {
        // The first purchase is left waiting at its question. Buy then starts a second, which is
        // refused, and its reply answers the first.
        Boutique.BuyConsumable(ParamsBoutique.GetGemOffer(0), Note);
        Buy(pack: 1);

        Assert.Equal([(false, false), (true, false)], results);
        AssertAllIsSettled(gemsBefore + handful);
    }

    [Fact]
    public void A_paid_promotion_stays_reserved_through_an_error_and_a_long_absence()
    {
        Reply("erreur_validation");
        ActionsBoutique.AchatPromo(ModelPaiements.OffresPromo[0], 0, _ => { });
        Pay();

        // After eight days the offer must still be held for the payment that was made.
        ComeBackAfter(days: 8);

        Assert.Empty(PlayMoneyStore.UnfinishedPayments);
        // The gain starts at 500 and stays below 600, so a second delivery would fall outside.
        Assert.InRange(Server.Read(player => player.Gems) - gemsBefore, purse, purse + 99);
        Assert.Empty(ActionsBoutique.PromosEnValidation);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_paid_card_is_the_one_that_was_shown_and_is_not_sold_again_for_gems(int days)
    {
        var offer = ModelPaiements.OffreDecouverteDeCarte[0];
        var card = CardId.Fighter(offer.carte_id);
        List<PurchaseOutcome> outcomes = [];
        Reply("erreur_validation");
        ActionsBoutique.BuyDiscovery(offer, outcomes.Add, withGems: false);
        Pay();
        // The money purchase failed only in its validation, so the card may still come; selling it
        // for gems too would deliver it twice.
        ActionsBoutique.BuyDiscovery(offer, outcomes.Add, withGems: true);

        ComeBackAfter(days);

        Assert.Equal([PurchaseOutcome.Failed, PurchaseOutcome.Refused], outcomes);
        // The copies must match the offer that was shown, even when a day has passed since.
        Assert.Equal(offer.carte_quant, Server.Read(player => player.Card(card)?.Copies));
        AssertAllIsSettled(gemsBefore);
    }

    [Fact]
    public void A_payment_waits_for_the_account_that_made_it()
    {
        Reply("erreur_validation");
        Buy();
        var account = ModelJoueur.IDJPublic;

        LogInAs("ANOTHER1");
        // More than a minute under the other account brings no second request, so the count stays
        // at 1.
        Assert.Equal(1, Server.Network.Count(Service.Shop, ShopRequest.BuyOffer));

        LogInAs(account);
        AssertAllIsSettled(gemsBefore + handful);

        void LogInAs(string? other)
        {
            // Changes the public id and sets the shop up again, then waits long enough for a kept
            // payment to be sent.
            ModelJoueur.IDJPublic = other;
            Boutique.InitialiserBoutique(forceReinit: true, forceGetOffers: false);
            Stage.Advance(62);
        }
    }

    private void Pay()
    {
        // Lets the store's question appear before it is answered.
        Stage.Advance(0.5f);
        NativeDialogs.Reply(true);
        Stage.Advance(0.5f);
    }

    private void ComeBackAfter(int days)
    {
        Boutique.Forget();
        Server.Clock.Advance(TimeSpan.FromDays(days));
        Stage.Advance(1);

        // As at a start, the store opens before the home does.
        ControllerExternalData.LoginReady = false;
        Boutique.Store.Start(ParamsBoutique.OffresGems.Select(pack => pack.id_offre!), Boutique.Instance);
        ControllerExternalData.LoginReady = true;
        Boutique.InitialiserBoutique(forceReinit: true, forceGetOffers: false);
        Boutique.ValidPendingPayments();
        Stage.Advance(1);
    }

    private void Note(bool isSuccess, bool canceled, string? product) => results.Add((isSuccess, canceled));

    /// <summary>
    /// Answers only the next BuyOffer; those after it get the server's real answer. The delay goes
    /// along with any status.
    /// </summary>
    private void Reply(string status) =>
        Server.Network.Next(Service.Shop, ShopRequest.BuyOffer).Answer(new() { ["status"] = status, ["delai"] = 30 });

    private void Buy(int pack = 0, bool takes = true)
    {
        Boutique.BuyConsumable(ParamsBoutique.GetGemOffer(pack), Note);
        NativeDialogs.Reply(takes);
        Stage.Advance(0.5f);
    }

    private void AssertAllIsSettled(int gems)
    {
        Assert.Empty(PlayMoneyStore.UnfinishedPayments);
        // Checking both sides catches gems credited on the server alone or only shown on the
        // client.
        Assert.Equal((gems, gems), (ModelJoueur.gem, Server.Read(player => player.Gems)));
    }
}
