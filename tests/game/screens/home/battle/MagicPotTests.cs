/*
 * Follows the magic pot on the battle page through planting, speeding up, ripening and opening,
 * and through the sheet that opens it for gems. Tests arrive with a sample player, click objects
 * by name or caption, and compare the texts on the page with the pot's model. The test network can
 * hold a reply back until Release and counts requests, which separates what a click shows at once
 * from what the answer brings. Collect taps through an opening, and AssertEverythingResponds then
 * checks that no lock or sheet is left.
 */
using Pellomar.Gallery;
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Screens.Home.Battle;

public sealed class MagicPotTests : OnBattlePage
{
    private IEnumerable<string> PotTexts => Stage.ReadTexts(HomeCombatPot.instance!.Owner);

    /// <summary>
    /// Texts that are no number count as 0, so the maximum is the number of wands shown; Max throws
    /// if the element has no text at all.
    /// </summary>
    private int WandsShown =>
        Stage.ReadTexts(HomeCombatPot.instance!.Wands).Select(text => int.TryParse(text, out var n) ? n : 0).Max();

    [Fact]
    public void It_is_planted_sped_up_to_the_limit_left_to_ripen_and_collected()
    {
        Arrive(SampleHome.WithPot(TypePot.NONE));

        // The second click falls into the pause after the answer.
        Stage.Click("pot-action", thenWait: 0.15f).Click("pot-action", thenWait: 2);
        Assert.Equal((EtatPot.UPGRADABLE, 8), (ModelPots.GetEtatPot(), WandsShown));

        // These three clicks take the wands from 8 to 1 and the pot from UPGRADABLE to EN_COURS,
        // where the page offers to open it sooner.
        for (var i = 0; i < 3; i++) Stage.Click("pot-action", thenWait: 2);
        Assert.Equal((EtatPot.EN_COURS, 1), (ModelPots.GetEtatPot(), WandsShown));
        Assert.Contains(Texts.OpenSooner, PotTexts);

        // Ripe in 3 seconds, then watched for 4: the change to Collect has to come from the
        // running page, not from the refresh.
        Server.Change(player => player.Part<PotsState>().ReadyAt = ModelPrincipal.GetTimeStamp() + 3);
        Server.Refresh();
        Assert.Contains(Texts.Collect, Stage.Advance(4).ReadTexts());

        Stage.Click("magic-pot");
        Collect();
        Assert.Contains(PotTexts, text => text.StartsWith(Texts.Plant, StringComparison.Ordinal));
        AssertEverythingResponds();
    }

    [Fact]
    public void A_finger_that_taps_on_after_opening_it_is_heard()
    {
        Arrive(SampleHome.WithPot(TypePot.GOLDEN_POT, readyIn: 0));
        var button = Stage.FindVisible(Texts.OpenPot);
        // Taps go to the place where the button was, whatever lies there now. At least ten are
        // made, so the loop does not end before the opening has begun, and at most a hundred, so
        // it cannot hang.
        for (var taps = 0; taps < 100 && (taps < 10 || AnimationOuverturePot.IsInProgress); taps++)
            Stage.Click(button.WorldPosition.X, button.WorldPosition.Y).Advance(0.3f);

        Assert.False(AnimationOuverturePot.IsInProgress);
    }

    [Fact]
    public void A_speed_up_is_shown_before_its_late_answer_and_is_not_asked_twice()
    {
        // One speed-up brings 20 hours down to 10; the extra 90 seconds keep the text from falling
        // to 9h during the few seconds the test waits.
        Arrive(SampleHome.WithPot(TypePot.GOLDEN_POT, readyIn: 20 * 3600 + 90));
        Server.Network.Next(Service.Menu, MenuRequest.SpeedUpMagicPot).HoldBack();

        // The first click's reply is held back, so the second meets a grey button; the count of 1
        // below proves that it sent nothing.
        Stage.Click("pot-action", thenWait: 2).Click("pot-action", thenWait: 2);
        Assert.Contains(PotTexts, text => text.StartsWith("10h", StringComparison.Ordinal));
        Assert.Equal(ButtonColor.Grey, ((Button)Stage.FindVisible("pot-action")).Color);

        Server.Network.Release();
        Assert.Equal(ButtonColor.Gold, ((Button)Stage.Advance(2).FindVisible("pot-action")).Color);
        Assert.Equal((1, 9), (Server.Network.Count(Service.Menu, MenuRequest.SpeedUpMagicPot), WandsShown));
    }

    [Theory]
    [InlineData(TypePot.NONE, false)]
    [InlineData(TypePot.GOLDEN_POT, true)]
    public void Without_wands_nothing_is_asked_and_the_player_is_told_where_they_come_from(TypePot type, bool sheet)
    {
        // Adding the two delegates runs them in order, so the single wand replaces the number the
        // sample has set.
        Arrive(SampleHome.WithPot(type, readyIn: 5000) + (player => player.Wands = 1)).Click("pot-action");
        Assert.Equal(sheet, GestionFicheAchatPot.isOpened);

        if (sheet) Stage.Click("close");
        Assert.Contains(sheet ? Texts.WandsInMatches : Texts.MissingWands, Stage.ReadTexts());
        Assert.Equal(0, Server.Network.Count(Service.Menu, MenuRequest.OrderMagicPot));
        Assert.Equal(0, Server.Network.Count(Service.Menu, MenuRequest.SpeedUpMagicPot));
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void Gems_open_it_once_the_spell_is_cast_and_the_answer_is_in(bool vip, bool isLate)
    {
        Arrive(SampleHome.WithPot(TypePot.GOLDEN_POT, readyIn: 20000)).Click("magic-pot");
        if (vip) BecomeVip();
        if (isLate) Server.Network.Next(Service.Menu, MenuRequest.BuyMagicPot).HoldBack();
        // A VIP pays half, rounded down by the integer division.
        var price = ModelPots.GetCoutGem() / (vip ? 2 : 1);

        Stage.Click(vip ? "vip-button" : "sooner", thenWait: isLate ? 4.5f : 2);
        // Nothing opens yet in either case: after 2 seconds the spell is still being cast, and
        // after 4.5 seconds the answer is still held back. The input stays shut meanwhile.
        Assert.Equal((false, false), (AnimationOuverturePot.IsInProgress, MyClickRaycaster.IsOpen));

        Server.Network.Release();
        Stage.Advance(0.3f);
        // The model already holds the pot's gems when the opening starts, while the header still
        // shows the old 4250 flowers and adds the new ones during the collection.
        Assert.Equal(320 - price + From_Pots_Ouverture.gems_a_livrer, ModelJoueur.gem);
        Assert.Contains("4250", Stage.ReadTexts(HomeHeader.instance!.Owner));

        Collect();
        Assert.Contains($"{4250 + From_Pots_Ouverture.droplets_a_livrer}", Stage.ReadTexts(HomeHeader.instance.Owner));
        AssertEverythingResponds();
    }

    [Fact]
    public void A_purchase_that_meets_another_action_gives_the_input_back()
    {
        Arrive(SampleHome.WithPot(TypePot.GOLDEN_POT, readyIn: 20000));
        // This reply is not released during the test, so the purchase meets an action that is
        // still under way and must not leave the page locked.
        Server.Network.Next(Service.Menu, MenuRequest.SpeedUpMagicPot).HoldBack();

        Stage.Click("pot-action").Click("magic-pot").Click("sooner", thenWait: 2);

        Assert.DoesNotContain(Texts.Collect, PotTexts);
        AssertEverythingResponds();
    }

    [Fact]
    public void The_sheet_leads_to_the_shop_without_gems_and_opens_a_pot_that_ripens_under_it()
    {
        // Without gems the click leads to the shop, and the count of 0 shows that no purchase was
        // sent.
        Arrive(SampleHome.WithPot(TypePot.GOLDEN_POT, readyIn: 12) + (player => player.Gems = 0)).Click("magic-pot").Click("sooner", 1);
        Assert.Equal((AbsPageHomeSprite.Boutique, 0), (MenuViewSprite.PageActu, Server.Network.Count(Service.Menu, MenuRequest.BuyMagicPot)));

        MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Battle);
        // The sheet stays open for 10 seconds, long enough for the 12 seconds counted from arrival
        // to run out under it, so its button becomes "open".
        Stage.Advance(1).Click("magic-pot", thenWait: 10).Click("open");
        Collect();
        AssertEverythingResponds();
    }

    [Theory]
    [InlineData(AbsPageHomeSprite.Battle, true)]
    [InlineData(AbsPageHomeSprite.Boutique, false)]
    public void After_the_VIP_offer_its_sheet_comes_back_only_on_its_own_page(int page, bool comesBack)
    {
        Arrive(SampleHome.WithPot(TypePot.GOLDEN_POT, readyIn: 9000));
        // Asks for the pot's sheet to return once the VIP offer closes; whether it does depends on
        // the page that is shown then.
        FichePromo_vip.SetCallAchatPots();
        MenuViewSprite.AfficheUnePage(page);
        Stage.Advance(1);

        Open(FichePromo_vip.AfficherFichepromoVIP).Click("close", thenWait: 1);

        Assert.Equal(comesBack, GestionFicheAchatPot.isOpened);
    }

    [Fact]
    public void The_wands_of_a_match_are_counted_as_they_land()
    {
        Arrive();
        HomeCombatPot.DoLanceBaguettes(3, delai: false);

        List<int> seen = [WandsShown];
        for (var i = 0; i < 3; i++)
        {
            // A reading every 0.85 seconds catches one landing at a time, so the count climbs by
            // single steps from 8 to 11 instead of jumping.
            Stage.Advance(0.85f);
            seen.Add(WandsShown);
        }

        Assert.Equal([8, 9, 10, 11], seen);
    }
}
