/*
 * Checks the screens laid over the game when a match ends or the first lesson loads. Most tests
 * call Play to reach a running match, then drive the static GestionTransition:
 * LancementFinDePartie opens the end, AfficherRecompense brings the rewards, and a touch or
 * CallContinue moves on. What a player could read is taken from the active labels by VisibleTexts.
 * Time matters throughout, since the stage has to advance before a screen has appeared or gone.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Hud;
using Pellomar.Game.Looks;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Tests.Game.Looks;

public sealed class TransitionTests : OnScreen
{
    [Fact]
    public void Rewards_that_come_early_wait_for_the_stars_and_continue_presses_itself()
    {
        Play();
        var hasReturned = false;
        GestionTransition.LancementFinDePartie(-1);
        // The rewards arrive right after the end is launched, with no time between. They must be
        // held back, and the callback must not run until the player leaves the rewards.
        GestionTransition.AfficherRecompense(coupe: -12, flowers: 5, juice: 0, abandon: false, () => hasReturned = true);

        Stage.Advance(30).Click(500, 1000).Advance(8);
        Assert.Empty(VisibleTexts("rewards"));

        Stage.Advance(5);
        // Juice is 0 and gets no text, while a loss keeps its minus and a gain receives a plus.
        // The list is compared whole, so an additional label would fail too.
        Assert.Equal(["-12", "+5", Texts.TouchToContinue], VisibleTexts("rewards"));
        Assert.False(hasReturned);

        Stage.Click(500, 1000).Advance(1);
        Assert.Equal((true, false), (hasReturned, GestionTransition.IsShown));
    }

    /// <summary>
    /// Three different cards still give two companions, fraise with TRIPLEfraise gives one, and no
    /// deck gives none.
    /// </summary>
    [Theory]
    [InlineData(2, FruitNom.Poire, FruitNom.fraise, FruitNom.Bannane)]
    [InlineData(1, FruitNom.fraise, FruitNom.TRIPLEfraise)]
    [InlineData(0)]
    public void The_queen_gets_company_from_the_deck_that_was_played_as_far_as_it_goes(int fighters, params int[] deck)
    {
        Play();
        // The deck is set after Play, so that loading the match cannot replace it, and before the
        // end is launched. The row without cards stands for a deck that is null, not empty.
        ParamsPartie.PartieClient.deck = deck is [] ? null : new([.. deck.Select(static num => new CarteFruit(num, 1))], []);
        GestionTransition.LancementFinDePartie(0);
        GestionTransition.AfficherRecompense(0, 0, 0, abandon: false, after: null);
        GestionTransition.CallContinue();
        Stage.Advance(15);

        Assert.Equal(fighters, Stage.Find("transition")!.AllBelow<CanvasFighter>().Count(static seen => seen.ActiveInTree));
        Assert.Contains(Texts.TouchToContinue, VisibleTexts("transition"));
    }

    /// <summary>
    /// The forfeit is known only through AfficherRecompense, which may come at once or when the end
    /// has been on screen for 5 s. In both cases the title must be readable 5 s after the news.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    public void A_forfeit_is_named_whenever_its_news_comes(float delay)
    {
        Play();
        GestionTransition.LancementFinDePartie(-1);
        Stage.Advance(delay);
        GestionTransition.AfficherRecompense(0, 0, 0, abandon: true, after: null);
        Stage.Advance(5);

        Assert.Contains(Texts.ForfeitTitle, VisibleTexts("transition"));
    }

    [Fact]
    public void A_reset_while_the_first_lesson_loads_leaves_nothing_over_the_screen()
    {
        var pressed = false;
        // The button is a probe under the overlay: the first click in the middle must not reach
        // it, and the same click after Reinit and half a second must.
        Show(() => new Canvas { CanvasButtons.Create("", () => pressed = true) });
        GestionTransition.LancementJeuTuto();
        Stage.Click(Screen.Width / 2, Screen.Height / 2);
        Assert.False(pressed);

        GestionTransition.Reinit();
        Stage.Advance(0.5f).Click(Screen.Width / 2, Screen.Height / 2);

        Assert.Equal((true, false), (pressed, GestionTransition.IsShown));
    }

    [Fact]
    public void A_spy_panel_that_nobody_has_touched_does_not_stay_over_the_result()
    {
        Show(Pellomar.Gallery.Scenes.Match.Spy);
        // The panel has to be open first, or the last assertion would hold without anything having
        // closed it.
        Stage.WaitFor(() => Stage.Find("spy") is { Active: true }, atMost: 60);

        PartieController.EffetFinPartie(1);
        Stage.Advance(1);

        Assert.False(Stage.Find("spy")!.Active);
    }

    /// <summary>
    /// Loads the battlefield and waits until cards can be played, failing the test if that takes
    /// over 60 s. The flag is set after the wait, when the match has been set up, and 5 more
    /// seconds let the opening pass.
    /// </summary>
    private void Play()
    {
        Stage.Scenes.Load(Battlefield.Scene);
        Stage.WaitFor(() => PartieController.CanPlay, atMost: 60);
        PartieController.isIA = false;
        Stage.Advance(5);
    }
}
