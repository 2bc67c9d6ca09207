/*
 * Drives the static transition that closes a match and reads the texts the screen shows after set
 * stretches of simulated time. The reward tests load the field with Jouer, announce the end with
 * LancementFinDePartie and hand over the rewards with AfficherRecompense, in that order. The
 * remaining tests check that a reset lifts the cover of the first lesson's loading and that the
 * end of a fight closes the spy panel.
 */
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Hud;
using Pellomar.Game.Match.Looks;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Tests.Game.Match;

public sealed class TransitionTests : AEcran
{
    [Fact]
    public void Rewards_that_come_early_wait_for_the_stars_and_continue_presses_itself()
    {
        Jouer();
        var rentre = false;
        GestionTransition.LancementFinDePartie(-1);
        GestionTransition.AfficherRecompense(coupe: -12, fleur: 5, jus: 0, abandon: false, () => rentre = true);

        // The rewards were handed over before any time had passed, yet 38 later none of their
        // texts is readable; the next 5 bring them out.
        Stage.Advance(30).Click(500, 1000).Advance(8);
        Assert.Empty(Lisibles("recompenses"));

        Stage.Advance(5);
        Assert.Equal(["-12", "+5", Textes.ToucherPourContinuer], Lisibles("recompenses"));
        Assert.False(rentre);

        Stage.Click(500, 1000).Advance(1);
        Assert.Equal((true, false), (rentre, GestionTransition.EstLa));
    }

    /// <summary>
    /// Three cards give two fighters, and TRIPLEfraise beside fraise adds nobody, so the count is
    /// not simply the size of the deck.
    /// </summary>
    [Theory]
    [InlineData(2, FruitNom.Poire, FruitNom.fraise, FruitNom.Bannane)]
    [InlineData(1, FruitNom.fraise, FruitNom.TRIPLEfraise)]
    [InlineData(0)]
    public void The_queen_gets_company_from_the_deck_that_was_played_as_far_as_it_goes(int combattants, params int[] deck)
    {
        Jouer();
        // The row without cards sets the deck to null, so it covers a missing deck rather than an
        // empty one.
        ParamsPartie.PartieClient.deck = deck is [] ? null : new([.. deck.Select(static num => new CarteFruit(num, 1))], []);
        GestionTransition.LancementFinDePartie(0);
        GestionTransition.AfficherRecompense(0, 0, 0, abandon: false, after: null);
        GestionTransition.CallContinue();
        Stage.Advance(15);

        Assert.Equal(combattants, Stage.Find("transition")!.AllBelow<Comedien>().Count(static vu => vu.ActiveInTree));
        Assert.Contains(Textes.ToucherPourContinuer, Lisibles("transition"));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    public void A_forfeit_is_named_whenever_its_news_comes(float retard)
    {
        Jouer();
        GestionTransition.LancementFinDePartie(-1);
        Stage.Advance(retard);
        GestionTransition.AfficherRecompense(0, 0, 0, abandon: true, after: null);
        Stage.Advance(5);

        Assert.Contains(Textes.ForfaitTitre, Lisibles("transition"));
    }

    [Fact]
    public void A_reset_while_the_first_lesson_loads_leaves_nothing_over_the_screen()
    {
        var touche = false;
        // The button records a click that gets through, so the same click must fail before Reinit
        // and succeed after it.
        Montrer(() => new Canvas { Boutons.Creer("", () => touche = true) });
        GestionTransition.LancementJeuTuto();
        Stage.Click(Screen.Width / 2, Screen.Height / 2);
        Assert.False(touche);

        GestionTransition.Reinit();
        Stage.Advance(0.5f).Click(Screen.Width / 2, Screen.Height / 2);

        Assert.Equal((true, false), (touche, GestionTransition.EstLa));
    }

    [Fact]
    public void A_spy_panel_that_nobody_has_touched_does_not_stay_over_the_result()
    {
        Montrer(Pellomar.Gallery.Scenes.Match.Spy);
        // The panel must be seen active first, or the last assertion would hold without proving
        // anything.
        Jusqua(() => Stage.Find("espion") is { Active: true });

        PartieController.EffetFinPartie(1);
        Stage.Advance(1);

        Assert.False(Stage.Find("espion")!.Active);
    }

    private void Jouer()
    {
        Stage.Scenes.Load(TerrainDeJeu.Scene);
        Jusqua(() => PartieController.CanPlay);
        PartieController.isIA = false;
        Stage.Advance(5);
    }
}
