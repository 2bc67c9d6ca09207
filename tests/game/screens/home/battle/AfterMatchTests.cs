/*
 * Tests the sheet that offers a bonus, and perhaps the growing pot, after a match. Most tests open
 * it directly through OpenOffer, while those about timing return from a victory through
 * ReturnVictorious and let the sheet come by itself. Choices are checked by the wands and gems
 * they leave, and AssertSettled then confirms that no reward is pending, no sheet is open and
 * clicks get through. Client state is static, so the tests read it from the model classes rather
 * than from the objects they opened.
 */
using Pellomar.Gallery;
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Screens.Home.Battle;

public sealed class AfterMatchTests : AtHome
{
    /// <summary>
    /// After a victory the bonus turns 9 wands into 15 and 320 gems into 315, that is 6 wands for 5
    /// gems. After a forfeit it costs 3 gems, 320 - 317.
    /// </summary>
    [Theory]
    [InlineData(Outcome.Won, "close", 9, 320)]
    [InlineData(Outcome.Won, "bonus", 15, 315)]
    [InlineData(Outcome.Lost, "close", 5, 320)]
    [InlineData(Outcome.Forfeit, "bonus", 9, 317)]
    public void The_bonus_is_taken_or_left_and_the_sheet_does_not_come_back(Outcome outcome, string choice, int wands, int gems)
    {
        OpenOffer(outcome, isPotGrowing: false);
        // A click beside the sheet must not dismiss it: the player has to take the offer or close
        // it.
        ClickBeside();
        Assert.True(GestionFichePertePartie.isOpened);

        Stage.Click(choice, thenWait: 1);

        Assert.Equal((wands, gems), (ModelJoueur.magic_point_affichage, ModelJoueur.gem));
        AssertSettled();
    }

    /// <summary>
    /// The pot alone costs 16 gems. With the bonus it costs 19, which is 2 less than the 16 and 5
    /// paid apart, and the wands rise from 9 to 15 as well.
    /// </summary>
    [Theory]
    [InlineData("open", 9, 320 - 16)]
    [InlineData("jackpot", 15, 320 - 19)]
    public void The_growing_pot_is_opened_alone_or_with_the_bonus(string choice, int wands, int gems)
    {
        OpenOffer(Outcome.Won, isPotGrowing: true);

        Stage.Click(choice);
        Assert.True(AnimationOuverturePot.IsInProgress);
        // Taps hurry the opening along. The limit of 300 keeps an animation that never ends from
        // hanging the test; the checks below would then fail instead.
        for (var taps = 0; taps < 300 && AnimationOuverturePot.IsInProgress; taps++) ClickBeside();
        Stage.Advance(1);

        Assert.Equal((wands, gems, EtatPot.COMMANDABLE), (ModelJoueur.magic_point, ModelJoueur.gem, ModelPots.GetEtatPot()));
        AssertSettled();
    }

    [Fact]
    public void A_refused_pot_leaves_the_sheet_alive()
    {
        OpenOffer(Outcome.Won, isPotGrowing: true);
        // Takes the pot away on the server alone. The sheet still offers it, so the click sends a
        // request that the server has to refuse.
        Server.Change(player => player.Part<PotsState>().Growing = TypePot.NONE);

        Stage.Click("open");
        Assert.True(GestionFichePertePartie.isOpened);
        Assert.DoesNotContain(Stage.ReadTexts(), text => text.Contains(Texts.OpenNow, StringComparison.Ordinal));
        Assert.Contains(Texts.MagicGrowsIn, Stage.ReadTexts(HomeCombatPot.instance!.Owner));

        Stage.Click("close", thenWait: 1);
        AssertSettled();
    }

    /// <summary>
    /// Values are counted from the maximum, so -5 means five wands short. A victory with room for 5
    /// climbs three steps to -2; with room for 1 it reaches 0 and then shows full. A defeat at the
    /// maximum shows the loss and ends at -1.
    /// </summary>
    [Theory]
    [InlineData(Outcome.Won, 5, "-5 -4 -3 -2")]
    [InlineData(Outcome.Won, 1, "-1 0 full")]
    [InlineData(Outcome.Won, 0, "0 full")]
    [InlineData(Outcome.Lost, 0, "0 lost -1")]
    public void The_counter_shows_wands_landing_overflowing_and_being_lost(Outcome outcome, int room, string expected)
    {
        var maxWands = Rules.MaxWands;
        EnterHome(player: player =>
        {
            player.Wands = maxWands - room;
            RewardsService.Grant(player, MatchNumbers.Of(Rules).Reward(outcome, 1, 0, 0, Rules.ArenaAt(0)));
        }).Advance(4);
        var texts = HomeCombatPot.instance!.Wands.Children.OfType<Label>().ToList();
        List<string> seen = [ReadState()];

        // There is no wait after the click because the loop below reads the counter frame by
        // frame, and a wait would swallow the first steps. Repeated states are dropped, so the
        // list holds changes only.
        Stage.Click("close", thenWait: 0);
        for (var frame = 0; frame < 150; frame++, Stage.Step())
            if (ReadState() != seen[^1]) seen.Add(ReadState());

        Assert.Equal(expected, string.Join(' ', seen));
        Stage.Advance(2);
        // Once the passing notice has gone, the counter must agree with the server.
        Assert.Equal($"{Server.Read(player => player.Wands) - maxWands}", ReadState());

        // The order matters: a visible second label wins, then a first label reading 1 counts as a
        // lost wand, and only then is the text parsed as a total. Starting totals must stay near
        // the maximum, so that a real total of 1 never occurs.
        string ReadState() => texts[1].Scale.X > 0 ? "full" : texts[0].Text == "1" ? "lost" : $"{int.Parse(texts[0].Text, null) - maxWands}";
    }

    [Fact]
    public void A_pot_bought_from_a_far_page_leaves_the_bench_ready_for_the_next()
    {
        EnterHome(AbsPageHomeSprite.Island, SampleHome.WithPot(TypePot.GOLDEN_POT, readyIn: 9000));
        SampleRewards.EndMatch(Outcome.Won, potGrowing: true);
        Open(GestionFichePertePartie.AfficherFichePertePartie).Advance(1).Click("jackpot");
        for (var taps = 0; taps < 300 && AnimationOuverturePot.IsInProgress; taps++) ClickBeside();
        Stage.Advance(4);

        // The purchase was made on the island page, so the bench is first seen here and has to
        // show the 15 wands already.
        MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Battle);
        Assert.Contains("15", Stage.Advance(4).ReadTexts(HomeCombatPot.instance!.Wands));

        // Ordering the next pot takes the count from 15 to 12, which shows that the bench accepted
        // the click.
        Stage.Click("pot-action", thenWait: 2);
        Assert.Contains("12", Stage.ReadTexts(HomeCombatPot.instance.Wands));
    }

    [Theory]
    [InlineData("bonus")]
    [InlineData("open")]
    [InlineData("jackpot")]
    public void Without_the_gems_it_leads_to_the_shop_and_the_offer_stands(string choice)
    {
        OpenOffer(Outcome.Won, isPotGrowing: true);
        // Lowers the client's gems to 4, one below the 5 that the bonus costs, so even the
        // cheapest choice leads to the shop.
        ModelJoueur.gem = 4;

        Stage.Click(choice, thenWait: 1);

        Assert.Equal((AbsPageHomeSprite.Boutique, false), (MenuViewSprite.PageActu, GestionFichePertePartie.isOpened));
        // The reward is still pending, so leaving for the shop has not used up the offer.
        Assert.Equal(RecompenseStatus.A_VALIDER, ModelRecompenseEnAttente.status);
    }

    [Fact]
    public void After_a_victory_the_sheet_waits_for_the_gains_and_sells_nothing_to_a_finger_that_wants_to_play()
    {
        ReturnVictorious();
        var play = Stage.FindVisible("play").Center;
        var gems = ModelJoueur.gem;
        Assert.False(GestionFichePertePartie.isOpened);

        for (var taps = 0; taps < 8; taps++) Stage.Click(play.X, play.Y).Advance(0.1f);
        // The finger stays down while the last gains land. The sheet must not open under it, or
        // the release could press one of its buttons.
        Stage.Press();
        Stage.WaitFor(() => !Stage.Root.AllBelow<FXGainXP>().Any(), atMost: 5);
        Assert.False(GestionFichePertePartie.isOpened);

        // Let go in the frame in which the sheet comes.
        Stage.Release();
        Assert.Equal((true, false), (GestionFichePertePartie.isOpened, ViewManager.PartieEnCours));
        // Twenty taps a tenth of a second apart hit the place where the bonus button now lies, and
        // none may buy. Only the tap after a pause of half a second counts, and it costs 5 gems.
        for (var taps = 0; taps < 20; taps++) Stage.Click(play.X, play.Y).Advance(0.1f);
        Assert.Equal((true, gems), (GestionFichePertePartie.isOpened, ModelJoueur.gem));

        Stage.Advance(0.5f).Click(play.X, play.Y).Advance(1);
        Assert.Equal((false, gems - 5), (GestionFichePertePartie.isOpened, ModelJoueur.gem));
        AssertSettled();
    }

    /// <summary>
    /// Each string is a list of clicks made in order: turning to another page, going away and back,
    /// or opening a sheet and closing it.
    /// </summary>
    [Theory]
    [InlineData("page-cards")]
    [InlineData("page-shop page-battle")]
    [InlineData("friends close")]
    [InlineData("profile close")]
    public void Whoever_turns_away_while_the_gains_fly_is_asked_about_the_wands_once(string clicks)
    {
        ReturnVictorious().Advance(0.6f);
        foreach (var name in clicks.Split(' ')) Stage.Click(name);
        Stage.Advance(3.5f);
        // One open sheet in all: the detour has neither cancelled the offer nor stacked a second
        // one on top.
        Assert.Equal((true, 1), (GestionFichePertePartie.isOpened, Abs_Fiche.NbPopUps));

        Stage.Click("close", thenWait: 1).Click("page-island").Click("page-battle", thenWait: 2);
        AssertSettled();

        Stage.Click("play");
        Assert.True(ViewManager.PartieEnCours);
    }

    [Fact]
    public void The_offer_waits_for_letters_to_be_closed_and_they_close_when_the_page_is_turned()
    {
        ReturnVictorious().Click("settings-button", thenWait: 1).Click(Texts.ContactUs, thenWait: 5);
        Assert.False(GestionFichePertePartie.isOpened);

        Stage.Click("close", thenWait: 2);
        Assert.True(GestionFichePertePartie.isOpened);

        HomeCombat_Chat.CallChat();
        // With 4 gems the bonus leads to the shop, which turns the page while the letters are
        // open.
        ModelJoueur.gem = 4;
        Stage.Advance(1).Click("bonus", thenWait: 1);
        Assert.Equal(AbsPageHomeSprite.Boutique, MenuViewSprite.PageActu);
        Assert.True(Stage.CanClick(Stage.FindVisible("page-battle")));

        // Opened from the shop, they bring their own page, and with it the offer.
        HomeCombat_Chat.CallChat();
        // The first close shuts the letters, the second the offer that came up behind them.
        Stage.Advance(2).Click("close", thenWait: 1).Click("close", thenWait: 1);
        Assert.True(Stage.CanClick(Stage.FindVisible("play")));
        AssertSettled();
    }

    // Without the free pot, which Play would have them open first.
    private Stage ReturnVictorious() => EnterHome(player: SampleHome.WithPot(TypePot.NONE) + (player => RewardsService.Grant(
        player, MatchNumbers.Of(Rules).Reward(Outcome.Won, 3, player.Cups, player.Cups, Rules.ArenaAt(player.Cups)))));

    private void OpenOffer(Outcome outcome, bool isPotGrowing)
    {
        EnterHome();
        // The match must have ended before the sheet is opened, since the sheet shows the pending
        // reward.
        SampleRewards.EndMatch(outcome, isPotGrowing);
        Open(GestionFichePertePartie.AfficherFichePertePartie).Advance(1);
    }

    private static void AssertSettled()
    {
        Assert.Equal(RecompenseStatus.NONE, ModelRecompenseEnAttente.status);
        Assert.Equal((0, true), (Abs_Fiche.NbPopUps, MyClickRaycaster.IsOpen));
    }
}
