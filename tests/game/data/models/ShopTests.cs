/*
 * Exercises the shop: purchase replies, promotions, standing offers, the card offer, popups and
 * the badge. The constructor logs a player in, sets some progress and gives the gem offers a store
 * price; each test then feeds JSON through Receive or directly into ModelPaiements. Tests that
 * change the rules load ParamsBoutique first and ModelPaiements second, since the offers on sale
 * are built from the rules. Deadlines and popups depend on the clock, which WaitFor moves on.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Util;
using static Pellomar.Game.Models.ParamServeur;

namespace Pellomar.Tests.Game.Data.Models;

public class ShopTests : FreshModels
{
    public ShopTests()
    {
        LogIn();
        ModelJoueur.nom_edite = 1;
        ModelJoueur.partie_gagne = 5;
        ModelJoueur.coupe = 1000;
        // An offer is ready only once the store has given its price, so without this loop the
        // promotions below would not pass IsDispoAndReady.
        foreach (var offer in ParamsBoutique.OffresGems) ModelPaiements.UpdatePaiement(new(offer.id_offre!, "4,99 €", "", "", "EUR", 4.99m));
    }

    [Fact]
    public void Only_a_clear_word_of_the_server_ends_a_purchase()
    {
        // Starting from success shows that an unknown word really writes an error and does not
        // leave the previous status standing.
        FromValidePaiementMobile.status_achat_offre = StatusAchatOffre.success;
        ReadPurchase(""" "status": "?" """);
        Assert.Equal(StatusAchatOffre.erreur_validation, FromValidePaiementMobile.status_achat_offre);

        ReadPurchase(""" "status": "must_retry", "delai": 30 """);
        Assert.Equal(
            (StatusAchatOffre.must_retry, 30), (FromValidePaiementMobile.status_achat_offre, FromValidePaiementMobile.delai_must_retry));

        // The delivery list arrives empty and the extra card is named beside it, so the single
        // entry found below was added while reading: card 12 becomes an entry with num 12.
        ReadPurchase(""" "status": "OK", "nb_gems_livre": 500, "carte_en_plus_id": 12, "carte_en_plus_quant": 3, "resultat_transaction": [{"lots_a_livrer": []}] """);
        Assert.Equal((StatusAchatOffre.success, 500), (FromValidePaiementMobile.status_achat_offre, FromValidePaiementMobile.nb_gem_livre));
        Assert.Equal(12, ((JsonMap)FromValidePaiementMobile.resultat_transaction_offre![0]!).GetList("lots_a_livrer")!.OfType<JsonMap>()
            .Single().GetInt("num"));
    }

    /// <summary>
    /// The server says "OK" where the enum says success, so a parse by member name would wrongly
    /// accept "success". Digits would pass such a parse too.
    /// </summary>
    [Theory]
    [InlineData(1, "77")]
    [InlineData(1, "success")]
    [InlineData(2, "9")]
    [InlineData(4, "offre_deja_achete")]
    public void Numbers_and_our_own_names_are_no_words_of_the_server(int service, string word) => Assert.Equal(
        RetourServeur.ACTION_NON_VALIDE,
        Receive(ActionsServeur.BOUTIQUE, $$""" "CLIENT__boutique": {"service_demande": {{service}}, "status": "{{word}}"} """));

    [Fact]
    public void A_bought_pot_brings_the_rest_of_its_reply_once()
    {
        var changes = 0;
        ModelPaiements.OnChange.AddListener(() => changes++);

        // The reply carries both a purchase status and shop data. Listeners must hear of it once,
        // not once for each part.
        Receive(ActionsServeur.BOUTIQUE, """ "CLIENT__boutique": {"service_demande": 3, "status": "OK", "data_boutique": {}} """);

        Assert.Equal(1, changes);
    }

    [Fact]
    public void An_empty_place_among_the_packs_moves_no_other_and_drops_the_promotion_that_names_it()
    {
        var rules = GameData.ReadRules().GetDictionary("boutique")!;
        var product = ParamsBoutique.GetGemOffer(3)!.id_offre;
        // Setting the entry to null keeps the list's length. Removing it would shift the later
        // packs, and pack 3 would name another product.
        rules.GetList("pack_ACHAT")![1] = null;
        ParamsBoutique.FromDictionary(rules);

        // The second promotion names packs 1 and 2, one of which is now empty, so the whole
        // promotion goes. The first stays and still sells the product noted before the change.
        ModelPaiements.FromDictionary(Map("""
            {"liste_promo": [{"liste_pack_ACHAT": [{"num": 3}]}, {"liste_pack_ACHAT": [{"num": 1}, {"num": 2}]}]}
            """));

        Assert.Equal(product, ModelPaiements.OffresPromo.Single().Offres.Single().id_offre);
    }

    [Fact]
    public void Standing_offers_stay_and_follow_new_rules_by_number()
    {
        // The listener is attached to this very object. If reading the shop built a new offer
        // instead of updating this one, the listener would hear nothing and Assert.Same would
        // fail.
        var offer = ModelPaiements.OffresFleurs[1];
        var changes = 0;
        offer.OnChange.AddListener(() => changes++);

        var rules = GameData.ReadRules().GetDictionary("boutique")!;
        ((JsonMap)rules.GetList("pack_FLEUR")![1]!)["gems"] = 321;
        ParamsBoutique.FromDictionary(rules);
        ModelPaiements.FromDictionary([]);

        Assert.Same(offer, ModelPaiements.OffresFleurs[1]);
        Assert.Equal((321, 1), (offer.gems, changes));
        Assert.True(ModelPaiements.OffresGems[0].IsReady); // The store's price came along.
    }

    [Fact]
    public void A_promotion_sells_the_packs_whose_state_is_false()
    {
        ReadShop(Promo("a", "[false, true]"));
        var promo = ModelPaiements.OffresPromo.Single();
        // States are matched to packs by position and inverted: [false, true] gives actif true,
        // then false. One active pack is enough to keep the promotion available.
        Assert.Equal([true, false], promo.Offres.Select(o => o.actif));
        Assert.True(promo.IsDispoAndReady());

        // The deadline is 3600 ahead, so 9 remain after this wait, yet the promotion already
        // counts as over.
        WaitFor(3591);
        Assert.False(promo.IsDispo());
    }

    [Fact]
    public void The_home_screen_pops_the_welcome_up_first_and_nothing_twice()
    {
        ReadShop(Promo("welcome"), Promo("a"), Promo("3", type: "contextuelle"));
        // With the last popup only 100 ago, the contextual promotion "3" is held back while the
        // other two are shown. After 900 more it comes alone, as the others were already
        // validated.
        SharedObjects.LastPopupPromo = Now - 100;

        Assert.Equal(["welcome", "a"], ShowOffers());

        WaitFor(900);
        Assert.Equal(["3"], ShowOffers());
    }

    [Fact]
    public void An_offered_card_leaves_the_shop_once_it_is_found()
    {
        ModelPaiements.FromDictionary(Map($$$"""{"offre_carte_a_debloquer": {"num_pack_achat": 11, "num_carte": 33, "quant_carte": 2, "gem": 400, "echance": {{{Now + 100}}}}}"""));
        Assert.Equal(
            (33, 400),
            (ModelPaiements.OffreDecouverteDeCarte.Single().carte_id, ModelPaiements.OffreDecouverteDeCarte[0].carteDuJour.prix));

        var offer = ModelPaiements.OffreDecouverteDeCarte[0];
        var card = offer.carteDuJour;
        // A price update must keep the card object, because whoever holds it would otherwise be
        // left with a stale one.
        ModelPaiements.UpdatePaiement(new(offer.Offre!.id_offre!, "1 €", "", "", "EUR", 1));
        Assert.Same(card, offer.carteDuJour);

        // Card 33 enters the player's collection here; the offer is then dropped by
        // MajOffresDecouverteDeCartes, which compares the offers with that collection.
        ModelFruitsJoueur.FromPHP_data_carte(Map("""{"fruit": [[33, 1, 2]], "champignon": []}"""));
        ModelPaiements.MajOffresDecouverteDeCartes();
        Assert.Empty(ModelPaiements.OffreDecouverteDeCarte);
    }

    [Fact]
    public void The_badge_counts_what_the_player_has_not_seen()
    {
        ReadShop(Promo("a"), Promo("b", "[true]"));
        Assert.Equal((1, 979), (ModelPaiements.HasPromo(), ModelPaiements.TypeInfobullePromo()));

        ModelPaiements.ValideConsultationPromo();
        // Once everything has been seen the answer is -1, not 0.
        Assert.Equal(-1, ModelPaiements.HasPromo());
    }

    private static List<string> ShowOffers()
    {
        List<string> shownOffers = [];
        // Asks for the next popup until none holds a promotion. Each one must be validated inside
        // the loop, otherwise the same promotion would come back and the loop would not end.
        while (ModelPaiements.AffichePopupPromo().Offer is ModelOffrePromo promo)
        {
            shownOffers.Add(promo.ID_de_promo);
            ModelPaiements.ValideOffrePopupPromo(promo);
        }

        return shownOffers;
    }

    /// <summary>
    /// Wraps the block as a reply to request 1. With three dollar signs only triple braces are
    /// filled in, so the JSON braces can stay single.
    /// </summary>
    private static void ReadPurchase(string block) =>
        Receive(ActionsServeur.BOUTIQUE, $$$""" "CLIENT__boutique": {"service_demande": 1, {{{block}}}} """);

    private static void ReadShop(params JsonMap[] promos) =>
        ModelPaiements.FromDictionary(new() { ["affiche_boutique"] = true, ["liste_promo"] = new JsonList(promos) });

    /// <summary>
    /// The states are inserted as raw JSON. The default gives a state to pack 8 only, and none to
    /// pack 9.
    /// </summary>
    private static JsonMap Promo(string id, string states = "[false]", string type = "fete") => Map($$"""
        {"ID_de_la_promo": "{{id}}", "type_de_promo": "{{type}}", "echeance_de_la_promo": {{Now + 3600}}, "etat_de_la_promo": {{states}},
         "liste_pack_ACHAT": [{"num": 8}, {"num": 9}]}
        """);
}
