/*
 * Checks the scene that opens a pot: the order of its rewards, the effect of taps, the summary and
 * the return of control to the home. A test starts an opening through SampleRewards or the scene
 * itself, taps with Tap or TapUntil, and reads the texts below the scene. A tap can raise the
 * global Time.Scale from 1 to 3, and the opening also shuts the input and stops the home's
 * scrolling. AssertAllIsGivenBack therefore checks these shared states once the scene has ended.
 */
using Pellomar.Gallery;
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Screens.Home.Battle;

public sealed class OpeningTests : AtHome
{
    /// <summary>
    /// Three rewards in all, flowers, gems and one lot of three cards, which gives the countdown 3,
    /// 2, 1 on the button.
    /// </summary>
    private static readonly PotContent small = new(TypePot.EARTHEN_POT, Flowers: 40, Gems: 5, [new(CardId.Fighter(1), 3)]);

    /// <summary>
    /// Counts the calls of the end callback, so a missing call and a double one both show.
    /// </summary>
    private int ends;

    public OpeningTests() => EnterHome();

    [Fact]
    public void Flowers_gems_and_cards_come_in_turn_and_the_button_counts_what_is_left()
    {
        SampleRewards.Open(small, () => ends++);
        Stage.Advance(0.5f);
        AssertShows("3", "4250", "320");
        Assert.False(MyClickRaycaster.IsOpen);

        Stage.Advance(2);
        // The flowers come without a tap and the header follows: 4250 + 40 is 4290. The next tap
        // brings the gems, 320 + 5.
        AssertShows("2", "x40", "4290", "320");

        Tap(then: 3);
        AssertShows("1", "x5", "325");

        Tap(then: 3);
        // With the last reward out, the button shows its caption again instead of a 0.
        AssertShows(Texts.OpenPot, "x3", ModelTexte.GetTexte(ModelTexte.NOMS_FRUITS[1]));

        Tap(then: 2.5f);
        AssertShows(Texts.YourRewards, "x40", "x5", "x3", Texts.TouchToGoOn);
        // Reaching the summary is not the end; the callback waits for the tap that leaves it.
        Assert.Equal(0, ends);

        Tap();
        Assert.Equal(1, ends);
        AssertAllIsGivenBack();
    }

    [Fact]
    public void A_tap_hurries_a_common_reward_until_it_has_settled()
    {
        SampleRewards.Open(small);
        Stage.Advance(0.4f);

        Tap(then: 0.1f);
        Assert.Equal(3, Time.Scale);

        Stage.Advance(0.5f);
        Assert.Equal(1, Time.Scale);
        AssertShows("x40");
    }

    [Fact]
    public void A_finger_that_taps_on_is_heard_although_the_button_has_come_under_it()
    {
        // The place beside the middle of the screen where the button ends up. The tap at 0.15
        // seconds changes nothing, the one at 0.35 seconds hurries the opening.
        var button = Screen.Size / 2 + new Vector2(365, -805);
        SampleRewards.Open(small);

        Stage.Advance(0.15f).Click(button.X, button.Y).Advance(0.2f);
        Assert.Equal(1, Time.Scale);

        Stage.Click(button.X, button.Y);
        Assert.Equal(3, Time.Scale);
    }

    [Theory]
    [InlineData(1, 3.8f)]
    [InlineData(2, 3.5f)]
    [InlineData(3, 7.5f)]
    public void No_tap_skips_a_discovery_a_mushroom_or_a_legendary(int lot, float atLeast)
    {
        // No flowers and no gems, so the time measured belongs to the one lot under test.
        SampleRewards.Open(new(TypePot.GIANT_POT, 0, 0, [SampleRewards.FullPot.Lots[lot]]));
        // Unscaled time is needed because taps may triple Time.Scale, which would distort a scaled
        // measure.
        var start = Time.UnscaledNow;

        TapUntil(() => MenuViewSprite.AnimeOuverturePot.IsAtSummary);

        Assert.InRange(Time.UnscaledNow - start, atLeast, atLeast + 2);
    }

    [Fact]
    public void A_new_card_has_a_banner_which_leaves_by_itself()
    {
        var lot = SampleRewards.FullPot.Lots[1];
        SampleRewards.Open(new(TypePot.RARE_POT, 0, 0, [lot]));
        Stage.Advance(3);
        AssertShows(Texts.NewFruit, Texts.New, "6/2");

        // No tap is made here: the banner is there after 3 seconds and has gone by 8.5 on its own.
        Stage.Advance(5.5f);
        Assert.DoesNotContain(Texts.NewFruit, ReadTexts());
        AssertShows(Texts.OpenPot);
    }

    [Fact]
    public void A_card_is_discovered_without_a_pot()
    {
        MenuViewSprite.AnimeOuverturePot.LanceAnimeDecouverteDeCarte(() => ends++, id: 1, count: 10, isChampi: true);
        Stage.Advance(2);
        AssertShows(Texts.NewMushroom, "x10", ModelTexte.GetTexte(ModelTexte.NOMS_CHAMPIGNONS[1]));

        TapUntil(() => ends > 0);
        AssertAllIsGivenBack();
    }

    [Fact]
    public void A_chain_of_three_pots_gives_everything_back_even_one_without_a_card()
    {
        var pots = new Queue<PotContent>([small, SampleRewards.FullPot, small with { Lots = [] }]);
        ShowNext();

        TapUntil(() => ends > 0);
        AssertAllIsGivenBack();

        void ShowNext()
        {
            // Each pot calls ShowNext when it ends. With autoHide off the scene stays up between
            // pots, so the last call has to hide it.
            if (pots.TryDequeue(out var pot)) SampleRewards.Open(pot, ShowNext, autoHide: false);
            else
            {
                MenuViewSprite.AnimeOuverturePot.HideAnime();
                ends++;
            }
        }
    }

    [Fact]
    public void A_second_opening_does_not_disturb_the_one_that_runs()
    {
        SampleRewards.Open(small, () => ends++);
        Stage.Advance(2.5f);

        MenuViewSprite.AnimeOuverturePot.Prepare(autoHide: false);
        // This callback would add 10, so a final count of 1 proves that it did not run and that
        // the first one ran once.
        MenuViewSprite.AnimeOuverturePot.StartAnime(() => ends += 10);
        Stage.Advance(0.1f);
        AssertShows("x40");

        TapUntil(() => ends > 0);
        Assert.Equal(1, ends);
        AssertAllIsGivenBack();
    }

    [Fact]
    public void A_refused_opening_waits_deaf_and_then_leaves_nothing_behind()
    {
        From_Pots_Ouverture.pot_en_cours_d_ouverture = TypePot.STARY_POT;
        // Prepared but not started, as while an answer is awaited: the input is shut, and taps do
        // nothing until the opening is cancelled.
        MenuViewSprite.AnimeOuverturePot.Prepare(autoHide: false);
        Tap(then: 4);
        Assert.False(MyClickRaycaster.IsOpen);

        MenuViewSprite.AnimeOuverturePot.AnnulerOuverture();
        AssertAllIsGivenBack();
    }

    [Fact]
    public void A_home_that_ends_in_a_hurried_opening_gives_the_time_back()
    {
        SampleRewards.Open(small);
        Stage.Advance(0.4f);
        Tap(then: 0.05f);

        // Time.Scale outlives the scene, so an object destroyed while it stands at 3 must set it
        // back to 1 itself.
        MenuViewSprite.Instance!.Owner.DestroyNow();

        Assert.Equal(1, Time.Scale);
    }

    /// <summary>
    /// Up to seven cards, the currencies lie among them: 7 and 2 make 9 places. From eight on they
    /// move to rows of their own: 8 and 2 make 8 places and 2 rows. Twelve cards show 10.
    /// </summary>
    [Theory]
    [InlineData(1, 2, 3, 3, 0, 1)]
    [InlineData(4, 0, 4, 2, 0, 1)]
    [InlineData(7, 2, 9, 5, 0, 0.8f)]
    [InlineData(8, 0, 8, 4, 0, 1)]
    [InlineData(8, 2, 8, 4, 2, 0.8f)]
    [InlineData(12, 1, 10, 5, 1, 0.8f)]
    public void The_summary_changes_form_from_eight_cards_on(int cards, int currencies, int shownCards, int firstRow, int rows, float scale)
    {
        var card = new Reward(RewardKind.Card, 1, ModelFruitsJoueur.GetCarteJoueur(1, false));

        var grid = RewardGrid.Of([.. Enumerable.Repeat(new Reward(RewardKind.Flowers, 1), currencies),
            .. Enumerable.Repeat(card, cards)]);

        Assert.Equal(
            new { Cards = shownCards, FirstRowCount = firstRow, Rows = rows, Scale = scale },
            new { Cards = grid.Cards.Count, grid.FirstRowCount, Rows = grid.Rows.Count, grid.Scale });
        // The X positions cancel out, so the places are centred around the middle.
        Assert.Equal(0, Enumerable.Range(0, shownCards).Sum(number => grid.GetPlace(number).X));
    }

    [Fact]
    public void A_pot_without_anything_is_an_error()
    {
        MyException.PreventResetGame = true;

        Assert.Contains("aucune carte", Assert.Throws<MyException>(() => RewardGrid.Of([])).Message, StringComparison.Ordinal);
    }

    private void Tap(float then = 0.4f) => Stage.Click(Screen.Width / 2, Screen.Height / 2).Advance(then);

    /// <summary>
    /// Asks before each tap whether it is done, and fails with a message after 600 taps instead of
    /// running forever.
    /// </summary>
    private void TapUntil(Func<bool> done)
    {
        for (var taps = 0; !done(); taps++)
        {
            Assert.True(taps < 600, "The opening is stuck.");
            Tap(then: 0.1f);
        }
    }

    /// <summary>Without the home's own words, which lie under the scene.</summary>
    private IEnumerable<string> ReadTexts() => Stage.ReadTexts(MenuViewSprite.AnimeOuverturePot);

    private void AssertShows(params string[] texts) => Assert.All(texts, text => Assert.Contains(text, ReadTexts()));

    private static void AssertAllIsGivenBack()
    {
        var scene = MenuViewSprite.AnimeOuverturePot;
        // Anonymous objects are equal when their members match in name, type, order and value, so
        // both sides must list the same four; a failure then shows them together.
        Assert.Equal(
            new { Active = false, anime_en_cours = false, IsOpen = true, Scale = 1f },
            new { scene.Active, scene.anime_en_cours, MyClickRaycaster.IsOpen, Time.Scale });
        Assert.True(MenuViewSprite.Instance!.Owner.AllBelow<HomeSnapScroll>().Single().Enabled);
        Assert.Equal(Vector2.One, scene.Parent!.Scale);
    }
}
