/*
 * Starts the game from its first scene, so that login, pop-ups and dialogues take part in the
 * purchases. Demarrer signs a player up on a given server, loads the scene and waits until the
 * home is there. One group of tests scripts refusals on Serveur.Line and checks what is asked
 * again after a new login and what is not. The other builds its own TestServer without the free
 * store and checks what the game then hides, explains or still sells for gems.
 */
using Pellomar.Gallery;
using Pellomar.Gallery.Scenes;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Home.Shop;

/// <summary>From the game's own start, with its overlays and dialogues.</summary>
public class VisiteDeLaBoutiqueTests : AlAccueil
{
    /// <summary>
    /// Say sends the text as it stands, so the client meets both a reply that is not JSON and a
    /// JSON one with status KO.
    /// </summary>
    [Theory]
    [InlineData("INVALID SESSION")]
    [InlineData("""{"status": "KO", "id": 106}""")]
    public void The_welcome_gift_pops_up_and_is_delivered_even_after_a_reset_or_a_new_login(string refus)
    {
        Demarrer(Serveur);
        var gemmes = ModelJoueur.gem;
        Assert.True(FichePromo.isOpened);

        Serveur.Line.Next(Service.Shop, ShopRequest.BuyOffer).Say(refus);
        // Takes the pack in the store's own overlay by clicking its button, where other tests call
        // NativeDialogs.Repondre.
        Stage.Click("acheter").Click(Textes.MagasinFictifPrendre);
        // The refused request delivered nothing. The payment is settled only after the next
        // dialogue is answered and the 65 seconds have passed.
        Assert.Equal(gemmes, Serveur.Read(joueur => joueur.Gems));
        NativeDialogs.Repondre(true);
        Stage.Advance(65);

        Assert.True(AnimationOuverturePot.EnCours);
        Assert.Empty(MagasinFictif.Ouverts);
        Assert.InRange(ModelJoueur.gem - gemmes, 500, 599);
        Assert.DoesNotContain(Stage.ReadTexts(), texte => texte.Contains("€1.99"));
    }

    [Fact]
    public void What_is_asked_when_the_server_wants_a_new_login_is_asked_again_and_paid_once()
    {
        Demarrer(Serveur);
        var fleurs = ModelJoueur.droplets;
        List<StatusAchatFleur> retours = [];
        Serveur.Line.Next(Service.Shop, ShopRequest.BuyFlowers).Refuse(ReponseServeur.LoginPerime);

        ActionsBoutique.AchatFleur(0, retours.Add);
        Stage.Advance(4);

        Assert.Equal([StatusAchatFleur.success], retours);
        // The flowers cost 60 gems: 200 - 60 = 140. Paying for both requests would leave 80 gems
        // and 2000 more flowers.
        Assert.Equal((140, fleurs + 1000), Serveur.Read(joueur => (joueur.Gems, joueur.Flowers)));
    }

    [Fact]
    public void What_may_have_been_bought_unanswered_is_not_asked_again_after_a_new_login()
    {
        Demarrer(Serveur);
        var fleurs = ModelJoueur.droplets;
        // Two scripts for two requests in a row: the answer to the first is held back and no
        // Release follows, and the repeat is refused with LoginPerime. The first may already have
        // been carried out, so the client must not ask a third time; that request would meet no
        // script and could buy another 1000 flowers.
        Serveur.Line.Next(Service.Shop, ShopRequest.BuyFlowers).HoldBack();
        Serveur.Line.Next(Service.Shop, ShopRequest.BuyFlowers).Refuse(ReponseServeur.LoginPerime);

        ActionsBoutique.AchatFleur(0, _ => { });
        Stage.Advance(9);

        Assert.Equal(fleurs + 1000, Serveur.Read(joueur => joueur.Flowers));
    }

    /// <summary>
    /// LoginPerime leads to a new login and one more try, hence two refusals and two requests.
    /// ComptePerime is not tried again. As many refusals are scripted as requests are expected, so
    /// one request too many would get through and show in the count.
    /// </summary>
    [Theory]
    [InlineData(ReponseServeur.LoginPerime, 2)]
    [InlineData(ReponseServeur.ComptePerime, 1)]
    public void What_a_new_login_does_not_mend_is_never_reported_as_bought(int erreur, int fois)
    {
        Demarrer(Serveur);
        List<StatusAchatPot> retours = [];
        Serveur.Line.Next(Service.Shop, ShopRequest.BuyPot, fois).Refuse(erreur);

        ActionsBoutique.AchatPot(2, retours.Add);
        Stage.Advance(4);

        // The callback is not called at all, not even with a failure.
        Assert.Empty(retours);
        Assert.Equal(fois, Serveur.Line.Count(Service.Shop, ShopRequest.BuyPot));
    }

    [Fact]
    public void A_server_without_the_free_store_takes_no_receipt_and_still_sells_for_gems()
    {
        using var serveur = new TestServer(hasFreeStore: false);
        Demarrer(serveur);
        Stage.Click("fermer").Click("page-boutique").Advance(0.5f);
        Assert.Equal(Textes.PasDeMagasin, NativeDialogs.Affiche?.Texte);

        // The pot is paid in gems, so it must still open although no store exists.
        Stage.Click(Textes.PauseBouton).Click("Mushroom pot").Click("confirmer");
        // Sends a made-up receipt straight to the server, past the game, to check that the server
        // itself refuses it and does not rely on the shop being hidden.
        var reponse = serveur.NewClient().Ask(
            Service.Shop, ShopRequest.BuyOffer, ("id_pack", "pellomar.gemmes.1"), ("plateforme_id", "a"),
            ("receipt", RecuFictif.Pour("pellomar.gemmes.1", "a")));

        Assert.True(AnimationOuverturePot.EnCours);
        Assert.Equal("achat_refuse", reponse.GetString("status"));
    }

    [Fact]
    public void Without_a_store_a_new_card_pops_up_and_is_sold_for_gems_alone()
    {
        using var serveur = new TestServer(hasFreeStore: false);
        Demarrer(serveur, HomeShop.WithThreePacks);
        var carte = CardId.Fighter(ModelPaiements.OffreNouvelleCarte[0].carte_id);
        Assert.DoesNotContain(Stage.ReadTexts(), texte => texte.Contains('€'));

        // The balance is changed on the server, and Refresh follows before the purchase. The card
        // costs 450 gems: 500 - 450 = 50.
        serveur.Change(joueur => joueur.Gems = 500);
        serveur.Refresh();
        Stage.Click("pour des gemmes").Click("confirmer");

        Assert.Equal((50, true), serveur.Read(joueur => (joueur.Gems, joueur.Card(carte) is not null)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Without_a_store_only_a_vip_is_shown_what_vips_get(bool estVip)
    {
        using var serveur = new TestServer(hasFreeStore: false);
        var pot = SampleHome.WithPot(TypePot.GOLDEN_POT, readyIn: 9000);
        Entrer(joueur: estVip ? pot + HomeShop.WithVip(gemsIn: 900) : pot, avant: () => Company.LivelyClan(weekend: false));
        // Clears away the promotion sheet and moves the pointer to the corner, so that neither
        // gets in the way of what Montre looks for.
        FichePromo.Detruire();
        Stage.MovePointer(0, 0).Advance(1);

        // Collects one answer for each of four places: the home, the pots sheet, the pot purchase
        // sheet and the page behind nav 3. All four must match estVip.
        List<bool> montres = [Montre("vip")];
        Ouvrir(GestionFichePots.AfficherFichePots);
        montres.Add(Montre("pot-etoile-vip"));
        CliquerACote();
        Ouvrir(GestionFicheAchatPot.AfficherFicheAchatPot);
        montres.Add(Montre("bouton-vip"));
        CliquerACote().Click("nav 3").Advance(1);
        montres.Add(Montre(Textes.CadeauVip));

        Assert.Equal([estVip, estVip, estVip, estVip], montres);

        // Asks for something reachable, so an element that exists but is covered does not count as
        // shown.
        bool Montre(string quoi) => Stage.FindReachable(quoi) is not null;
    }

    [Theory]
    [InlineData("Pots")]
    [InlineData("Academy")]
    public void Without_a_store_the_island_says_why_it_sells_no_place(string batiment)
    {
        using var serveur = new TestServer(hasFreeStore: false);
        Demarrer(serveur);

        Stage.Click("fermer").Click("page-ile").Advance(1).Click(batiment).Click(Textes.AcheterUnePlace);

        Assert.Contains(Textes.PasEnVente, Stage.ReadTexts());
    }

    /// <summary>
    /// Combined delegates run from left to right, so the test's own preparation comes last and can
    /// override the arena or the 200 gems. Adding null leaves the others as they are.
    /// </summary>
    private void Demarrer(TestServer serveur, Action<Player>? joueur = null)
    {
        serveur.SignUp(Someone.InArena(4) + (joueur => joueur.Gems = 200) + joueur);
        Stage.Scenes.Load(ScenesDuJeu.Depart);
        Stage.Advance(12);
    }
}
