/*
 * These tests cover the combat page: its layout, the bonus pots, the reward that flies in after a
 * match and the road of arenas. A test prepares the player on the server, arrives on the page, and
 * then clicks and reads it as a player would. Bonus builds the state of the two bonus pots, and
 * Ouvertures counts the opening requests that reached the line, so a test can tell a refusal on
 * the client from one by the server. ToutRepond closes several tests to make sure that the page
 * still reacts.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Home.Battle;

public sealed class PageDeCombatTests : AuCombat
{
    /// <summary>
    /// The star pot comes first and the free pot second. The expected pairs in the tests follow the
    /// same order.
    /// </summary>
    private (int Etoile, int Gratuit) Ouvertures =>
        (Serveur.Line.Count(Service.Menu, MenuRequest.OpenStarPot), Serveur.Line.Count(Service.Menu, MenuRequest.OpenFreePot));

    /// <summary>
    /// 0.58 and 0.6 give the same scale, so the ratio doesn't matter between the two limits. 0.5625
    /// lies below the first and gets the larger arena, 0.61 lies past the second and gets the wide
    /// page.
    /// </summary>
    [Theory]
    [InlineData(0.5625f, 1.1375f, 4.2656f)]
    [InlineData(0.58f, 1.0522f, 3.6498f)]
    [InlineData(0.6f, 1.0522f, 3.6498f)]
    [InlineData(0.61f, 0.6566f, 2.1258f)]
    public void The_arena_shrinks_from_one_ratio_on_and_the_page_turns_wide_past_another(float ratio, float echelle, float hauteur)
    {
        var layout = new HomeCombatLayout(fixedWidth: 5.75f, fixedHeight: 12, OffsetTop: 1.72f, OffsetBottom: 1, ratio);

        Assert.Equal(echelle, layout.ScaleArena, 0.001);
        Assert.Equal(hauteur, layout.SizeScaledArena, 0.001);
    }

    /// <summary>
    /// The badge counts pots whose time has come, whether or not there are stars enough. With the
    /// star pot back and 9 stars it shows 1 and the button stays violet; the tenth star turns it
    /// gold. With both pots still 600 seconds away there is no badge, even with 10 stars.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 10, "2", Teinte.Or)]
    [InlineData(600, 0, 9, "1", Teinte.Violet)]
    [InlineData(600, 0, 10, "1", Teinte.Or)]
    [InlineData(600, 600, 10, "", Teinte.Violet)]
    public void The_bonus_button_counts_the_pots_that_are_back_and_lights_up_for_one_to_open(
        int gratuitDans, int etoileDans, int etoiles, string pastille, Teinte teinte)
    {
        var bouton = (Bouton)Arriver(Bonus(gratuitDans, etoileDans, etoiles)).FindVisible("bonus");

        Assert.Equal((pastille, teinte), (string.Concat(Stage.ReadTexts(bouton)), bouton.Teinte));
    }

    /// <summary>
    /// Each row leaves one thing missing: the time of the free pot, the time of the star pot, or
    /// the tenth star. The reason is given on the client, and no opening request goes out.
    /// </summary>
    [Theory]
    [InlineData("pot-gratuit", 600, 0, 0, "Still growing")]
    [InlineData("pot-etoile", 0, 600, 10, "Next pot in")]
    [InlineData("pot-etoile", 0, 0, 9, "You need more stars")]
    public void A_bonus_pot_that_is_not_ready_says_why(string bouton, int gratuitDans, int etoileDans, int etoiles, string raison)
    {
        Arriver(Bonus(gratuitDans, etoileDans, etoiles)).Click("bonus").Click(bouton, thenWait: 0.3f);

        Assert.StartsWith(raison, Stage.Root.AllBelow<AffichageInfos>().Single().Texte.VisibleText, StringComparison.Ordinal);
        Assert.Equal((0, 0), Ouvertures);
    }

    [Theory]
    [InlineData("pot-gratuit", 0, 1, false)]
    [InlineData("pot-etoile", 1, 0, false)]
    [InlineData("pot-etoile-vip", 1, 0, true)]
    public void A_bonus_pot_that_comes_while_its_sheet_is_open_is_collected_once(string bouton, int etoile, int gratuit, bool vip)
    {
        // Both pots are six seconds away on arrival, and the sheet stays open for six seconds.
        // They become ready under the open sheet, which must update itself.
        Arriver(Bonus(gratuitDans: 6, etoileDans: 6, etoiles: 10));
        if (vip) DevenirVip();
        Stage.Click("bonus", thenWait: 6);
        Assert.Contains(Textes.PretARecolter, Stage.ReadTexts());

        Stage.Click(bouton);
        // The click has already started an opening. These two calls try to start another of either
        // kind and must come to nothing, so that one request in all is counted.
        HomeCombatSprite.OuvrePotGratuit();
        HomeCombatSprite.OuvrePotEtoile();
        Assert.Equal(Teinte.Gris, ((Bouton)Stage.FindVisible(bouton)).Teinte);
        Recolter();

        Assert.Equal((etoile, gratuit), Ouvertures);
        CliquerACote();
        ToutRepond();
    }

    [Fact]
    public void An_opening_refused_for_gems_leads_to_the_shop_and_leaves_nothing_closed()
    {
        Arriver();
        // The line gives this answer in place of the server's, so the client meets a lack of gems
        // that it couldn't foresee.
        Serveur.Line.Next(Service.Menu, MenuRequest.OpenFreePot).Answer(new() { ["status_transaction"] = "pas_assez_de_gem" });

        HomeCombatSprite.OuvrePotGratuit();
        Stage.Advance(2);

        // The pot lock must be released on this path too, although no opening animation runs that
        // could release it at its end.
        Assert.Equal((AbsPageHomeSprite.Boutique, false), (MenuViewSprite.PageActu, HomeCombatSprite.BlockClickOnPot));
        ToutRepond();
    }

    [Fact]
    public void The_reward_of_a_match_is_held_back_from_the_header_until_it_has_flown_in()
    {
        Entrer(joueur: static joueur => RewardsService.Grant(joueur, new(Outcome.Won, Cups: 12, Flowers: 70, Wands: 2)));
        Assert.Equal(50 + 12, Stage.Root.AllBelow<FXGainXP>().Count());
        // The filter lets through the old and the new value of both counters, so the exact list
        // shows that the old ones stand alone. After the flight 712 has become 724 with 12 cups,
        // and 4250 has become 4320 with 70 flowers.
        Assert.Equal(["712", "4250"], Stage.ReadTexts().Where(texte => texte is "712" or "724" or "4250" or "4320"));

        Assert.Equal(["724", "4320"], Stage.Advance(3).ReadTexts().Where(texte => texte is "712" or "724" or "4250" or "4320"));
        Assert.Equal(RecompenseStatus.NONE, ModelRecompenseEnAttente.status);
        Assert.Contains("13", Stage.ReadTexts(HomeCombatPot.instance!.Baguettes));
    }

    /// <summary>
    /// A row takes at most five cards: seven are split into 4 and 3, eleven into 5, 5 and 1. The
    /// first row adds 1.05 to the empty height of 7.55 and each further row 1.19, so eleven cards
    /// need 7.55 + 1.05 + 2 × 1.19 = 10.98.
    /// </summary>
    [Theory]
    [InlineData(0, 7.55f, "")]
    [InlineData(5, 8.6f, "5")]
    [InlineData(7, 9.79f, "43")]
    [InlineData(10, 9.79f, "55")]
    [InlineData(11, 10.98f, "551")]
    public void An_arena_lays_its_cards_in_centred_rows(int cartes, float hauteur, string rangees)
    {
        var places = Enumerable.Range(0, cartes).Select(i => ItemDefile.PlaceDeCarte(i, cartes)).GroupBy(place => place.Rangee).ToList();

        Assert.Equal(rangees, string.Concat(places.Select(rangee => rangee.Count())));
        // The columns of a centred row add up to zero.
        Assert.All(places, rangee => Assert.Equal(0, rangee.Sum(place => place.Colonne)));
        Assert.Equal(hauteur, ItemDefile.SizeForScroller(cartes), 0.001);
    }

    [Fact]
    public void The_road_shows_cards_and_sheets_and_gives_the_page_back()
    {
        Arriver().Click("arene").Click(Stage.FindVisible("arene-5").GetBelow<FaceDeCarte>()!, thenWait: 1);
        Assert.True(FicheInfosFruit.HasInfos);

        // A sideways drag would normally turn the page. While the road is open, it must leave the
        // player on the combat page.
        CliquerACote().Advance(1).Drag(new(900, 600), new(100, 600)).Advance(1);
        Assert.Equal(AbsPageHomeSprite.Combat, MenuViewSprite.PageActu);

        Stage.TurnWheel(Stage.FindVisible("arene-5"), -11).Click(Stage.FindVisible("arene-6").GetBelow<FaceDeCarte>()!, thenWait: 0.3f);
        Assert.Contains(Textes.FruitTrouveEnArene.Avec("num", 6), Stage.ReadTexts());

        Stage.Click(Stage.FindVisible("arene-6").GetBelow<Bouton>()!);
        Assert.Equal("Mossy Wood", GestionFicheArene.instance!.Titre);

        // The bonus button lies on the page behind, so its sheet can open once the road has given
        // the input back.
        CliquerACote().Click("fermer-la-route", thenWait: 1).Click("bonus");
        Assert.True(GestionFichePots.isOpened);
    }

    /// <summary>
    /// Both rows end in arena 5. Coming up from 4, its cards are hidden at first and revealed by
    /// the parade; coming down from 6, they are there from the start.
    /// </summary>
    [Theory]
    [InlineData(4, "New arena!", 2.6f)]
    [InlineData(6, "Back down one arena…", 1)]
    public void A_change_of_arena_is_paraded_and_only_then_can_be_left(int avant, string annonce, float a)
    {
        Entrer(avant: () => ModelJoueur.SetPassageArene(avant, 5)).Advance(a - 1);
        Assert.Contains(annonce, Stage.ReadTexts());
        Assert.Equal(avant > 5, Stage.FindVisible("arene-5").AllBelow<FaceDeCarte>().Any(carte => carte.Active));

        // This first click falls into the parade and doesn't leave the road, as arena 5 is still
        // found afterwards with all its cards. The same click after the parade closes it.
        Stage.Click("fermer-la-route", thenWait: 3.5f);
        Assert.All(Stage.FindVisible("arene-5").AllBelow<FaceDeCarte>(), carte => Assert.True(carte.Active));

        Assert.Contains("Arena 5", Stage.Click("fermer-la-route", thenWait: 1).ReadTexts());
        Assert.Equal((false, false), (ModelJoueur.MustShowAnimePassageArene, HomeNavigation.isHidden));
        ToutRepond();
    }

    private Action<Player> Bonus(int gratuitDans, int etoileDans, int etoiles) => joueur =>
    {
        var etagere = joueur.Part<PotShelf>();
        // The times are taken from the server's clock, in Unix seconds, because the pots are
        // stored as absolute moments.
        var maintenant = (int)Serveur.Clock.GetUtcNow().ToUnixTimeSeconds();
        etagere.FreePotAt = maintenant + gratuitDans;
        // With 0 this lies one second in the past, while the free pot is due at this very second.
        // Both count as back.
        etagere.StarPotAt = maintenant + etoileDans - 1;
        etagere.Stars = etoiles;
    };
}
