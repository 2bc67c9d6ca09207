/*
 * Runs the two lessons in a live scene and checks how they guide, block and finish. Lessons.Teach
 * builds the scene around a Pupil, and Stage then moves time on until a condition holds. Tests of
 * a whole lesson leave the pupil in place and end in PagesUntilVictory; the others wait for a
 * certain step, destroy the pupil and act themselves. Results are read from static game members,
 * so the scene must be shown before they are looked at.
 */
using Pellomar.Gallery.Scenes;
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Hud;
using Pellomar.Game.Models;
using Pellomar.Game.Session;
using Pellomar.Game.Shell;
using static Pellomar.Game.Flow.TutoPopUp;

namespace Pellomar.Tests.Game.Looks;

/// <summary>Both lessons, played with the pointer.</summary>
public sealed class LessonsTests : OnScreen
{
    [Fact]
    public void The_first_lesson_leads_who_follows_its_hand_through_every_page_to_a_quick_victory()
    {
        Show(() => Lessons.Teach(0, new()));

        Assert.Equal([Page.PlayYourCards, Page.TP, Page.Defense, Page.Nectar, Page.Mushrooms], PagesUntilVictory());
        Assert.All(GestionSpells.Slots.Take(2), mushroom => Assert.True(mushroom.LastUsed > 0));
    }

    [Fact]
    public void So_does_the_second()
    {
        Show(() => Lessons.Teach(1, new()));

        // Pages are collected only from the closing speech onwards, so the empty list below says
        // that none opens between that speech and victory.
        Stage.WaitFor(() => TutoMyrtilleParlante.Speech == Texts.LessonEnd, atMost: 90);
        Assert.Empty(PagesUntilVictory());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Who_throws_cards_about_without_reading_comes_to_the_end_too(int lesson)
    {
        Show(() => Lessons.Teach(lesson, new() { Reading = 0, Restless = true }));

        // The list is dropped because the helper itself fails on a timeout or on fewer than three
        // stars.
        PagesUntilVictory();
    }

    [Fact]
    public void A_lesson_broken_off_on_its_last_page_begins_again_like_new()
    {
        Show(() => Lessons.Teach(0, new() { Reading = 0.2f }));
        Stage.WaitFor(() => OpenPage == Page.Mushrooms, atMost: 150);

        Show(static () => new());
        Show(() => Lessons.Teach(0, new() { Reading = 0.2f }));

        // These values are static and could outlive the first scene, so they are checked right
        // after the second Teach, before time advances.
        Assert.Equal((true, false, false), (GestionSpells.Slot1!.CantUseForTutorage, FiniNectar, PartieController.StopAIS));
        Assert.Equal(5, PagesUntilVictory().Count);
    }

    [Fact]
    public void Clock_fighters_and_nectar_wait_while_a_page_is_read()
    {
        var pupil = new Pupil { Reading = 0.2f };
        Show(() => Lessons.Teach(0, pupil));
        Stage.WaitFor(() => OpenPage == Page.TP, atMost: 60);
        pupil.Destroy();
        PartieController._quantityElixir = 2;
        // Taken after the nectar is set to 2, so that write cannot pass for a change.
        var before = State();

        Stage.Advance(5);
        Assert.Equal(before, State());

        Touch("next");
        Stage.Advance(2);
        // Pairs old and new values by position, so clock, nectar and fighter must each have moved;
        // one still frozen fails the test.
        Assert.All(before.Zip(State()), pair => Assert.NotEqual(pair.First, pair.Second));

        static double[] State() =>
            [MultiplayerEventsManager.TempEcoule, PartieController._quantityElixir, ControllerCombat.UnitsJ1[^1].DistanceParcourueX];
    }

    [Fact]
    public void Only_the_card_that_is_asked_for_is_played_and_it_lands_where_the_lesson_wants_it()
    {
        var pupil = new Pupil { Reading = 0.2f };
        Show(() => Lessons.Teach(0, pupil));
        Stage.WaitFor(() => TutoMain.id == 1, atMost: 60);
        pupil.Destroy();

        Assert.Equal(PlayRefusal.WrongCard, GestionnaireStacks.Play(1, Floor.bottom, 2));
        Assert.Equal(PlayRefusal.NotOnOpponentFloor, GestionnaireStacks.Play(0, Floor.up, 2));
        // Neither refused play may move the lesson on: the step is still 1 and card 0 is still
        // accepted next.
        Assert.Equal((0, 1), (GestionnaireStacks.BlockForNum, TutoMain.id));

        Assert.Equal(PlayRefusal.None, GestionnaireStacks.Play(0, Floor.bottom, 2));
        Assert.Equal(8.07f, ControllerCombat.UnitsJ1[^1].DistanceParcourueX, 0.02f);
    }

    [Fact]
    public void Why_a_card_is_refused_is_read_above_the_queens_bubble()
    {
        var pupil = new Pupil { Reading = 0.2f };
        Show(() => Lessons.Teach(1, pupil));
        var notice = Stage.Add(AffichageInfos.Create(1020)).GetBelow<Image>()!;
        Stage.WaitFor(() => MyrtilleBordure.Text == Texts.LessonGlueAndFlight && TutoMain.id == 1, atMost: 90);
        pupil.Destroy();
        Stage.Advance(0.5f);

        var opponentSide = Camera.Main!.WorldToScreen(MapController.GetPositionSpawn(true, Floor.up) + new Vector2(6, 0.5f));
        Stage.Drag(PartieView.Instance!.Hand!.Cards[0].WorldPosition, opponentSide, 10);

        Assert.Equal(Texts.DropOnYourFloor, notice.GetBelow<Label>()!.Text);
        var bubble = (Element)Stage.Find("lessons")!.Find("guide/bubble")!;
        // The condition doubles as a check: the heights are compared at each poll while the bubble
        // has text, and the wait ends once the text is null.
        Stage.WaitFor(() =>
        {
            if (MyrtilleBordure.Text is null) return true;

            Assert.True(notice.ToWorld(new(0, notice.Rect.Top)).Y > bubble.ToWorld(new(0, bubble.Rect.Bottom)).Y);
            return false;
        });
    }

    /// <summary>
    /// Positions count from 1, and -1 means none. In the first hand, position 1 was shown last, so
    /// 2 (card 3) follows. In the third, only card 2 at position 3 qualifies, so it is repeated;
    /// cards 4 and 56 alone give -1.
    /// </summary>
    [Theory]
    [InlineData(new[] { 1, 3, 2, 30 }, 1, 2)]
    [InlineData(new[] { 4, 56, 2, 30 }, -1, 3)]
    [InlineData(new[] { 4, 56, 2, 4 }, 3, 3)]
    [InlineData(new[] { 4, 56, 56, 4 }, 2, -1)]
    public void A_hint_shows_a_card_that_attacks_and_another_one_than_last_time(int[] hand, int last, int shown) =>
        Assert.Equal(shown, PartieController.ChooseHint(hand, last));

    private List<Page> PagesUntilVictory()
    {
        List<Page> seen = [];
        Stage.WaitFor(atMost: 180, condition: () =>
        {
            // A page stays open over many polls, so it is added only when it differs from the last
            // one noted; one that returns after another page is listed again.
            if (OpenPage != Page.None && OpenPage != seen.LastOrDefault()) seen.Add(OpenPage);
            return PartieController.Stop;
        });
        Assert.Equal(3, PartieController.StarP1);
        return seen;
    }
}
