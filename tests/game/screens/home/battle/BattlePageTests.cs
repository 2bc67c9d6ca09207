/*
 * Tests the battle page by itself: its layout, the bonus pots, the flight of rewards and the road
 * of arenas. Arrive opens the page with a prepared player, and Bonus builds such a player from
 * waiting times and stars. Where a pot is opened, Openings counts the requests that reached the
 * server, which shows whether a click was refused on the client or sent twice.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Screens.Home.Battle;

public sealed class BattlePageTests : OnBattlePage
{
    /// <summary>
    /// Counts the requests sent so far, not the pots received, so a double opening shows even if
    /// the server turned the second down.
    /// </summary>
    private (int Star, int Free) Openings =>
        (Server.Network.Count(Service.Menu, MenuRequest.OpenStarPot), Server.Network.Count(Service.Menu, MenuRequest.OpenFreePot));

    /// <summary>
    /// From 0.5625 to 0.58 the arena shrinks, and between 0.58 and 0.6 its scale stays at 1.0522.
    /// At 0.61 the wide layout applies and the scale drops to 0.6566.
    /// </summary>
    [Theory]
    [InlineData(0.5625f, 1.1375f, 4.2656f)]
    [InlineData(0.58f, 1.0522f, 3.6498f)]
    [InlineData(0.6f, 1.0522f, 3.6498f)]
    [InlineData(0.61f, 0.6566f, 2.1258f)]
    public void The_arena_shrinks_from_one_ratio_on_and_the_page_turns_wide_past_another(float ratio, float scale, float height)
    {
        var layout = new HomeCombatLayout(fixedWidth: 5.75f, fixedHeight: 12, OffsetTop: 1.72f, OffsetBottom: 1, ratio);

        Assert.Equal(scale, layout.ScaleArena, 0.001);
        Assert.Equal(height, layout.SizeScaledArena, 0.001);
    }

    /// <summary>
    /// The badge counts pots whose time has come, while gold also needs one that can be opened.
    /// With 9 stars the star pot is counted but the button stays violet; the tenth star turns it
    /// gold.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 10, "2", ButtonColor.Gold)]
    [InlineData(600, 0, 9, "1", ButtonColor.Violet)]
    [InlineData(600, 0, 10, "1", ButtonColor.Gold)]
    [InlineData(600, 600, 10, "", ButtonColor.Violet)]
    public void The_bonus_button_counts_the_pots_that_are_back_and_lights_up_for_one_to_open(
        int freePotIn, int starPotIn, int stars, string badge, ButtonColor tint)
    {
        var button = (Button)Arrive(Bonus(freePotIn, starPotIn, stars)).FindVisible("bonus");

        Assert.Equal((badge, tint), (string.Concat(Stage.ReadTexts(button)), button.Color));
    }

    [Theory]
    [InlineData("free-pot", 600, 0, 0, "Still growing")]
    [InlineData("star-pot", 0, 600, 10, "Next pot in")]
    [InlineData("star-pot", 0, 0, 9, "You need more stars")]
    public void A_bonus_pot_that_is_not_ready_says_why(string button, int freePotIn, int starPotIn, int stars, string reason)
    {
        Arrive(Bonus(freePotIn, starPotIn, stars)).Click("bonus").Click(button, thenWait: 0.3f);

        Assert.StartsWith(reason, Stage.Root.AllBelow<AffichageInfos>().Single().Message.VisibleText, StringComparison.Ordinal);
        // The reason is given without asking the server.
        Assert.Equal((0, 0), Openings);
    }

    [Theory]
    [InlineData("free-pot", 0, 1, false)]
    [InlineData("star-pot", 1, 0, false)]
    [InlineData("star-pot-vip", 1, 0, true)]
    public void A_bonus_pot_that_comes_while_its_sheet_is_open_is_collected_once(string button, int star, int free, bool vip)
    {
        // Both pots are 6 seconds away and the sheet is open for those 6 seconds, so they become
        // ready before the player's eyes.
        Arrive(Bonus(freePotIn: 6, starPotIn: 6, stars: 10));
        if (vip) BecomeVip();
        Stage.Click("bonus", thenWait: 6);
        Assert.Contains(Texts.ReadyToCollect, Stage.ReadTexts());

        Stage.Click(button);
        // Both openings are called again while the first is under way. They must be ignored,
        // whichever pot was clicked: the free pot gives one free opening and no star opening.
        HomeCombatSprite.OuvrePotGratuit();
        HomeCombatSprite.OuvrePotEtoile();
        Assert.Equal(ButtonColor.Grey, ((Button)Stage.FindVisible(button)).Color);
        Collect();

        Assert.Equal((star, free), Openings);
        ClickBeside();
        AssertEverythingResponds();
    }

    [Fact]
    public void An_opening_refused_for_gems_leads_to_the_shop_and_leaves_nothing_closed()
    {
        Arrive();
        Server.Network.Next(Service.Menu, MenuRequest.OpenFreePot).Answer(new() { ["status_transaction"] = "pas_assez_de_gem" });

        HomeCombatSprite.OuvrePotGratuit();
        Stage.Advance(2);

        // The block on pot clicks must be lifted after the refusal as well, or the pots would stay
        // dead when the player comes back.
        Assert.Equal((AbsPageHomeSprite.Boutique, false), (MenuViewSprite.PageActu, HomeCombatSprite.BlockClickOnPot));
        AssertEverythingResponds();
    }

    [Fact]
    public void The_reward_of_a_match_is_held_back_from_the_header_until_it_has_flown_in()
    {
        EnterHome(player: static player => RewardsService.Grant(player, new(Outcome.Won, Cups: 12, Flowers: 70, Wands: 2)));
        // The 12 cups fly as 12 pieces, but the 70 flowers as only 50.
        Assert.Equal(50 + 12, Stage.Root.AllBelow<FXGainXP>().Count());
        // The header still shows the old totals. After the flight 712 + 12 gives 724, and 4250 +
        // 70 gives 4320.
        Assert.Equal(["712", "4250"], Stage.ReadTexts().Where(text => text is "712" or "724" or "4250" or "4320"));

        Assert.Equal(["724", "4320"], Stage.Advance(3).ReadTexts().Where(text => text is "712" or "724" or "4250" or "4320"));
        Assert.Equal(RecompenseStatus.NONE, ModelRecompenseEnAttente.status);
        Assert.Contains("13", Stage.ReadTexts(HomeCombatPot.instance!.Wands));
    }

    /// <summary>
    /// Rows hold at most five cards: 7 are split 4 and 3, 10 make two full rows, and an eleventh
    /// starts a third. The first row adds 1.05 to the height, each further one here 1.19.
    /// </summary>
    [Theory]
    [InlineData(0, 7.55f, "")]
    [InlineData(5, 8.6f, "5")]
    [InlineData(7, 9.79f, "43")]
    [InlineData(10, 9.79f, "55")]
    [InlineData(11, 10.98f, "551")]
    public void An_arena_lays_its_cards_in_centred_rows(int cards, float height, string rows)
    {
        var places = Enumerable.Range(0, cards).Select(i => ItemDefile.GetCardPlace(i, cards)).GroupBy(place => place.Row).ToList();

        Assert.Equal(rows, string.Concat(places.Select(row => row.Count())));
        // Columns are counted from the middle of the row, so in a centred row left and right
        // cancel out to 0.
        Assert.All(places, row => Assert.Equal(0, row.Sum(place => place.Column)));
        Assert.Equal(height, ItemDefile.SizeForScroller(cards), 0.001);
    }

    [Fact]
    public void The_road_shows_cards_and_sheets_and_gives_the_page_back()
    {
        Arrive().Click("arena").Click(Stage.FindVisible("arena-5").GetBelow<CardFace>()!, thenWait: 1);
        Assert.True(FicheInfosFruit.HasInfos);

        // A wide sideways drag would turn the page if it got through, but the road lies open above
        // it and must keep it.
        ClickBeside().Advance(1).Drag(new(900, 600), new(100, 600)).Advance(1);
        Assert.Equal(AbsPageHomeSprite.Battle, MenuViewSprite.PageActu);

        Stage.TurnWheel(Stage.FindVisible("arena-5"), -11).Click(Stage.FindVisible("arena-6").GetBelow<CardFace>()!, thenWait: 0.3f);
        Assert.Contains(Texts.FruitFoundInArena.With("num", 6), Stage.ReadTexts());

        Stage.Click(Stage.FindVisible("arena-6").GetBelow<Button>()!);
        Assert.Equal("Mossy Wood", GestionFicheArene.instance!.Title);

        ClickBeside().Click("close-road", thenWait: 1).Click("bonus");
        Assert.True(GestionFichePots.isOpened);
    }

    [Theory]
    [InlineData(4, "New arena!", 2.6f)]
    [InlineData(6, "Back down one arena…", 1)]
    public void A_change_of_arena_is_paraded_and_only_then_can_be_left(int before, string announcement, float seconds)
    {
        EnterHome(before: () => ModelJoueur.SetPassageArene(before, 5)).Advance(seconds - 1);
        Assert.Contains(announcement, Stage.ReadTexts());
        // After a climb from 4 to 5 the cards of arena 5 are still hidden at this point. After a
        // fall from 6 to 5 they show from the start.
        Assert.Equal(before > 5, Stage.FindVisible("arena-5").AllBelow<CardFace>().Any(card => card.Active));

        // This first click does not leave the road: after it the cards are all shown, and the
        // second click below closes it.
        Stage.Click("close-road", thenWait: 3.5f);
        Assert.All(Stage.FindVisible("arena-5").AllBelow<CardFace>(), card => Assert.True(card.Active));

        Assert.Contains("Arena 5", Stage.Click("close-road", thenWait: 1).ReadTexts());
        Assert.Equal((false, false), (ModelJoueur.MustShowAnimePassageArene, HomeNavigation.isHidden));
        AssertEverythingResponds();
    }

    private Action<Player> Bonus(int freePotIn, int starPotIn, int stars) => player =>
    {
        var shelf = player.Part<PotsState>();
        // Read when the player is built, so the waiting times count from the server's clock at
        // that moment.
        var now = (int)Server.Clock.GetUtcNow().ToUnixTimeSeconds();
        shelf.FreePotAt = now + freePotIn;
        // Lies one second earlier than asked: with starPotIn 0 the star pot has been ready since a
        // second ago, while the free pot is ready exactly now.
        shelf.StarPotAt = now + starPotIn - 1;
        shelf.Stars = stars;
    };
}
