/*
 * Buys gem packs, a promotion and a card through a fictitious store and a test server, and checks
 * that a payment is delivered once whatever its validation answers. Repondre scripts the answer to
 * the next BuyOffer and must therefore come before the purchase that sends it; Acheter or Payer
 * then settles the store's dialogue and lets time run. Outcomes of pack purchases collect in fins
 * through Noter. A payment stays in MagasinFictif.Ouverts until it is finished, and ToutEstRegle
 * checks that none is left and that client and server agree on the gems.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Home.Shop;

/// <summary>Whatever becomes of a validation, what was paid for is delivered exactly once.</summary>
public class MagasinTests : AlAccueil
{
    /// <summary>
    /// Gems on entering, in pack 0 and in pack 1: buying pack 0 leads to 320 + 80 = 400, and both
    /// packs to 900.
    /// </summary>
    private const int avant = 320, poignee = 80, bourse = 500;

    /// <summary>
    /// xUnit builds a new instance for each test case, so the list starts empty. (false, true) is a
    /// purchase the player cancelled, (false, false) one that failed.
    /// </summary>
    private readonly List<(bool Reussi, bool Annule)> fins = [];

    public MagasinTests() => Entrer(AbsPageHomeSprite.Boutique);

    [Theory]
    [InlineData(true, avant + poignee)]
    [InlineData(false, avant)]
    public void The_player_takes_the_pack_or_leaves_it(bool prend, int gemmes)
    {
        Acheter(prend: prend);

        Assert.Equal([(prend, !prend)], fins);
        Assert.Null(NativeDialogs.Affiche);
        ToutEstRegle(gemmes);
    }

    [Fact]
    public void Told_to_retry_it_waits_for_the_delay_and_goes_on()
    {
        // The scripted delay is 30 seconds. Acheter lets 0.5 pass and the next step 25, so at 25.5
        // nothing may have ended; 6 more make 31.5, past the delay.
        Repondre("must_retry");
        Acheter();
        Stage.Advance(25);
        Assert.Empty(fins);

        Stage.Advance(6);

        Assert.Equal([(true, false)], fins);
        ToutEstRegle(avant + poignee);
    }

    [Fact]
    public void A_refused_receipt_is_finished_and_brings_nothing()
    {
        Repondre("achat_refuse");
        Acheter();

        // The failure is final here: no payment stays open, unlike after erreur_validation, where
        // it is kept for another try.
        Assert.Equal([(false, false)], fins);
        ToutEstRegle(avant);
    }

    [Fact]
    public void After_a_validation_error_the_payment_is_kept_and_sent_again_later()
    {
        Repondre("erreur_validation");
        Acheter();
        Assert.Equal([(false, false)], fins);
        // One request so far. The script covered that one only, so the repeat sent during the next
        // 62 seconds gets the server's real answer and the gems arrive without a new purchase.
        Assert.Equal(1, Serveur.Line.Count(Service.Shop, ShopRequest.BuyOffer));

        Stage.Advance(62);

        ToutEstRegle(avant + poignee);
    }

    [Theory]
    [InlineData("erreur_validation")]
    [InlineData("must_retry")]
    public void Buying_again_what_is_not_finished_never_pays_twice(string seconde)
    {
        Repondre("erreur_validation");
        Acheter();
        var paye = Assert.Single(MagasinFictif.Ouverts);

        Repondre(seconde);
        Acheter();
        // Comparing with the payment noted earlier shows that the second purchase took up the open
        // one instead of adding another.
        Assert.Equal([paye], MagasinFictif.Ouverts);

        Acheter();
        Assert.Equal([(false, false), (false, false), (true, false)], fins);
        // Three purchases end at 400 gems, the worth of a single pack; a second delivery would
        // give 480.
        ToutEstRegle(avant + poignee);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_payment_whose_answer_never_came_is_settled_after_a_restart_or_a_reset(bool nouveauProcessus)
    {
        Serveur.Line.Next(Service.Shop, ShopRequest.BuyOffer).Lose();
        Acheter();
        Assert.Single(MagasinFictif.Ouverts);

        // Both ways of losing the shop's state must lead to the same recovery through
        // InitialiserBoutique and ValidPendingPayments.
        if (nouveauProcessus) Boutique.Oublier();
        else Boutique.ResetBoutique();
        Stage.Advance(12);
        Boutique.InitialiserBoutique(forceReinit: true, forceGetOffers: false);
        Boutique.ValidPendingPayments();
        Stage.Advance(1);

        // The purchase's callback is not called for a payment settled after the restart; only the
        // balance tells that it was delivered.
        Assert.Empty(fins);
        ToutEstRegle(avant + poignee);
    }

    [Fact]
    public void A_leftover_does_not_end_the_purchase_of_another_pack()
    {
        Repondre("erreur_validation");
        Acheter();
        Boutique.Oublier();
        // Drops the failure of pack 0, so that the list holds only what is reported from here on.
        fins.Clear();

        Acheter(pack: 1);
        Stage.Advance(1);

        // Both packs are delivered, 320 + 80 + 500 = 900, yet one outcome is reported: that of
        // pack 1.
        Assert.Equal([(true, false)], fins);
        ToutEstRegle(avant + poignee + bourse);
    }

    [Fact]
    public void A_second_buyer_is_refused_at_once_and_the_first_goes_on()
    {
        // The dialogue is left unanswered, so this purchase is still under way when pack 1 is
        // asked for. The answer given inside Acheter then goes to pack 0, which is why the balance
        // grows by 80 and not by 500.
        Boutique.BuyConsumable(ParamsBoutique.GetOffreGem(0), Noter);
        Acheter(pack: 1);

        Assert.Equal([(false, false), (true, false)], fins);
        ToutEstRegle(avant + poignee);
    }

    [Fact]
    public void A_paid_promotion_stays_reserved_through_an_error_and_a_long_absence()
    {
        Repondre("erreur_validation");
        ActionsBoutique.AchatPromo(ModelPaiements.OffresPromo[0], 0, _ => { });
        Payer();

        RevenirApres(jours: 8);

        Assert.Empty(MagasinFictif.Ouverts);
        // The gain is checked as a range, 500 to 599, so ToutEstRegle, which wants an exact
        // balance, does not fit here.
        Assert.InRange(Serveur.Read(joueur => joueur.Gems) - avant, bourse, bourse + 99);
        Assert.Empty(ActionsBoutique.PromosEnValidation);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_paid_card_is_the_one_that_was_shown_and_is_not_sold_again_for_gems(int jours)
    {
        var offre = ModelPaiements.OffreDecouverteDeCarte[0];
        // Offer and card are noted before the days go by, so the delivery is compared with what
        // was shown at the time of paying.
        var carte = CardId.Fighter(offre.carte_id);
        List<IssueDAchat> issues = [];
        Repondre("erreur_validation");
        ActionsBoutique.AchatDecouverte(offre, issues.Add, avecDeGems: false);
        Payer();
        // The first payment is still open, so the same card asked for with gems is refused. That
        // keeps the balance at 320 and the copies at a single offer's quantity.
        ActionsBoutique.AchatDecouverte(offre, issues.Add, avecDeGems: true);

        RevenirApres(jours);

        Assert.Equal([IssueDAchat.Echoue, IssueDAchat.Refuse], issues);
        Assert.Equal(offre.carte_quant, Serveur.Read(joueur => joueur.Card(carte)?.Copies));
        ToutEstRegle(avant);
    }

    [Fact]
    public void A_payment_waits_for_the_account_that_made_it()
    {
        Repondre("erreur_validation");
        Acheter();
        var compte = ModelJoueur.IDJPublic;

        SeConnecter("ANOTHER1");
        // The 62 seconds spent under the other account are as long as the wait that brings a
        // repeat in the validation error test, so a count still at 1 means the payment was held
        // back.
        Assert.Equal(1, Serveur.Line.Count(Service.Shop, ShopRequest.BuyOffer));

        SeConnecter(compte);
        ToutEstRegle(avant + poignee);

        // Changes only the client's public identifier and restarts the shop; the player on the
        // test server stays the same.
        void SeConnecter(string? autre)
        {
            ModelJoueur.IDJPublic = autre;
            Boutique.InitialiserBoutique(forceReinit: true, forceGetOffers: false);
            Stage.Advance(62);
        }
    }

    /// <summary>
    /// Unlike Acheter, lets half a second pass before answering, so that a purchase begun through
    /// ActionsBoutique has time to reach the store's dialogue.
    /// </summary>
    private void Payer()
    {
        Stage.Advance(0.5f);
        NativeDialogs.Repondre(true);
        Stage.Advance(0.5f);
    }

    /// <summary>
    /// Plays a restart after an absence. The server's clock takes the days, while Stage only
    /// advances by seconds.
    /// </summary>
    private void RevenirApres(int jours)
    {
        Boutique.Oublier();
        Serveur.Clock.Advance(TimeSpan.FromDays(jours));
        Stage.Advance(1);

        // As at a start, the store opens before the home does.
        ControllerExternalData.LoginReady = false;
        // Whatever the store reports on opening comes while LoginReady is still false. The flag
        // must be back to true before the shop is initialised and the pending payments are
        // validated.
        Boutique.Magasin.Demarrer(ParamsBoutique.OffresGems.Select(pack => pack.id_offre!), Boutique.Instance);
        ControllerExternalData.LoginReady = true;
        Boutique.InitialiserBoutique(forceReinit: true, forceGetOffers: false);
        Boutique.ValidPendingPayments();
        Stage.Advance(1);
    }

    private void Noter(bool reussi, bool annule, string? produit) => fins.Add((reussi, annule));

    /// <summary>
    /// Scripts one request; later ones get the server's own answer. The delay goes with any status,
    /// though only the must_retry test measures it.
    /// </summary>
    private void Repondre(string status) =>
        Serveur.Line.Next(Service.Shop, ShopRequest.BuyOffer).Answer(new() { ["status"] = status, ["delai"] = 30 });

    private void Acheter(int pack = 0, bool prend = true)
    {
        Boutique.BuyConsumable(ParamsBoutique.GetOffreGem(pack), Noter);
        NativeDialogs.Repondre(prend);
        Stage.Advance(0.5f);
    }

    private void ToutEstRegle(int gemmes)
    {
        Assert.Empty(MagasinFictif.Ouverts);
        Assert.Equal((gemmes, gemmes), (ModelJoueur.gem, Serveur.Read(joueur => joueur.Gems)));
    }
}
