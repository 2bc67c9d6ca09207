/*
 * Plays a training match with the pointer and checks what becomes of a card: played, refused,
 * waiting for nectar or given back. The constructor loads the battlefield and lets the opening
 * pass, so each test starts with a hand that can be used. DragCard makes the gesture and Arrived
 * lists the fighters that came of it; DropTooEarly prepares the case of a card that has to wait.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Hud;
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Tests.Game.Looks;

/// <summary>A training match as the player sees it, played with the pointer.</summary>
public sealed class HandTests : FreshModels
{
    private readonly Stage stage = new();

    public HandTests()
    {
        stage.Scenes.Load(Battlefield.Scene);
        // Shutters, countdown, and the camera's way down.
        stage.Advance(8);
        PartieController.isIA = false;
        // No unit of nectar comes in the middle of a gesture.
        PartieController.GaugeJ1.valueFantome = 0;
    }

    [Theory]
    [InlineData(3.3f)]
    [InlineData(9)]
    public void A_card_dropped_on_the_own_floor_brings_its_fighter_under_the_finger(float x)
    {
        // All three are read before the drag, because playing the card replaces it, moves the
        // queue on and lowers the nectar.
        var (card, next, nectar) = (MesStacks.Hand[1]!, MesStacks.Next, PartieController._quantityElixir);
        var pointer = ToScreen(Floor.bottom, x);
        DragCard(1, pointer);

        var fruit = Arrived.Last();
        Assert.Equal((card.StackFruit.num, Floor.bottom), (fruit.NumFruit, fruit.FloorFruit));
        var here = Camera.Main!.WorldToScreen(fruit.Owner.WorldPosition);
        // DragCard lets 0.2 seconds pass after the drop, so the fighter may already stand ahead of
        // the pointer, by up to 0.65 of a fourteenth of the screen's width.
        Assert.InRange(here.X - pointer.X, -1, 0.65f * Screen.Width / 14);
        Assert.Equal(nectar - card.Price, PartieController._quantityElixir);
        // The next card takes the very place that became free, and the played one goes to the end
        // of the queue.
        Assert.Same(next, MesStacks.Hand[1]);
        Assert.Same(card, MesStacks.MaListedeStacksAVenir.Last());
    }

    [Fact]
    public void Refused_on_the_other_floor_a_card_stays_raised_and_the_next_touch_of_the_field_plays_it()
    {
        DragCard(2, ToScreen(Floor.up, 4));
        Assert.Empty(Arrived);
        // A refused card stays selected by its place in the hand; -1 stands for no selection.
        Assert.Equal(2, PartieView.Instance!.Hand!.CardSelected);

        var pointer = ToScreen(Floor.bottom, 8);
        // A plain press and release on the field, with no card dragged, plays the card that is
        // still raised.
        stage.MovePointer(pointer.X, pointer.Y).Press().Advance(0.2f).Release().Advance(0.2f);
        Assert.NotEmpty(Arrived);
        Assert.Equal(-1, PartieView.Instance.Hand.CardSelected);
    }

    [Fact]
    public void A_card_that_is_held_when_another_window_takes_the_focus_goes_back_and_no_later_click_plays_it()
    {
        var (card, pointer) = (PartieView.Instance!.Hand!.Cards[1].WorldPosition, ToScreen(Floor.bottom, 6));
        // The focus goes while the button is still down, so the gesture never gets its release in
        // time.
        stage.MovePointer(card.X, card.Y).Press().MovePointer(pointer.X, pointer.Y).Advance(0.2f).TellFocus(false);
        stage.Advance(0.5f);
        Assert.Equal(-1, PartieView.Instance.Hand.CardSelected);

        // The late release and a full click at the same spot must not play the card that went
        // back.
        stage.Release().Click(pointer.X, pointer.Y).Advance(0.5f);
        Assert.Empty(Arrived);
    }

    [Fact]
    public void A_card_that_lacks_a_little_nectar_waits_for_it_and_the_hand_with_it()
    {
        DropTooEarly();
        // A second card is dragged while the first waits; it must not be played, since the hand is
        // locked until the first is settled.
        DragCard(1, ToScreen(Floor.bottom, 6));
        Assert.Empty(Arrived);

        // The first card lacked about 0.75 seconds of nectar, and the two drags have already used
        // at least 0.4, so 0.6 more covers the rest.
        stage.Advance(0.6f);
        // The card just played is last in the queue, so every arrival must be its fighter.
        // Assert.All passes on an empty list, which is why the next assertion is needed.
        Assert.All(Arrived, fruit => Assert.Equal(MesStacks.MaListedeStacksAVenir.Last().StackFruit.num, fruit.NumFruit));
        Assert.NotEmpty(Arrived);
    }

    [Fact]
    public void A_card_whose_nectar_freezes_while_it_waits_gives_the_hand_back()
    {
        DropTooEarly();
        PartieController.GaugeJ1._freezeElixir = 10;
        // The frozen gauge cannot reach the price, so the waiting card has to be given up and the
        // hand unlocked.
        stage.Advance(2.5f);

        Assert.Empty(Arrived);
        Assert.True(PartieView.Instance!.Hand!.CanPlay);
    }

    [Fact]
    public void What_the_opponent_has_comes_into_sight_though_the_nectar_rises_meanwhile()
    {
        stage.WaitFor(() => PartieController.etatencart);

        // Changes the opponent's nectar every quarter of a second for two seconds. If each change
        // began the tabs' appearance anew, their alpha would not reach 1.
        for (var nectar = 0; nectar < 8; nectar++)
        {
            PartieController._quantityElixirJ2 = nectar;
            stage.Advance(0.25f);
        }

        var tabs = PartieView.Instance!.EncartChampis.InfoJ2;
        Assert.Equal(3, tabs.Count);
        Assert.All(tabs, static info => Assert.Equal(1, info.Look.Alpha));
    }

    [Fact]
    public void While_the_link_lags_neither_cards_nor_mushrooms_answer()
    {
        PartieController.CanPlay = false;

        DragCard(0, ToScreen(Floor.bottom, 6));
        GestionSpells.Slot1!.Touch();

        Assert.Empty(Arrived);
        // A mushroom that has been used would carry another value than 0 here.
        Assert.Equal(0, GestionSpells.Slot1.LastUsed);
    }

    [Fact]
    public void Too_dear_a_card_is_not_played()
    {
        // With the gauge at zero the card is far from its price, unlike the one in DropTooEarly
        // that lacks less than one unit.
        PartieController.GaugeJ1.Prepare(0, 1000);
        DragCard(0, ToScreen(Floor.bottom, 6));
        stage.Advance(3);
        Assert.Empty(Arrived);
    }

    [Fact]
    public void The_result_waits_on_the_field_until_the_player_goes_on()
    {
        Assert.Contains(Texts.TrainingMatchExit, stage.ReadTexts());
        // Three stars end the match at once as a win, which _lastPartieGagne records as 1.
        for (var i = 0; i < 3; i++) GestionStars.AddStarTo(true);
        Assert.Equal(1, LancementPartieClient._lastPartieGagne);

        stage.Advance(12);
        Assert.DoesNotContain(Texts.TrainingMatchExit, stage.ReadTexts());
        // The rewards stay hidden for these twelve seconds and appear only after the click on the
        // continue button.
        Assert.False(stage.Find("rewards")!.Active);

        var continueButton = stage.Find("continue")!.WorldPosition;
        stage.Click(continueButton.X, continueButton.Y).Advance(8);

        Assert.True(stage.Find("rewards")!.Active);
    }

    /// <summary>
    /// Evaluated anew at each use, so it shows the field at that moment. Towers belong to the same
    /// list and are left out, or it would not be empty before a card is played.
    /// </summary>
    private static IEnumerable<Abs_IA> Arrived => ControllerCombat.UnitsJ1.Where(unit => !unit.IsTower);

    /// <summary>
    /// Takes x as a distance from the own side's spawn point on that floor, and turns the place
    /// into screen coordinates for the pointer.
    /// </summary>
    private static Vector2 ToScreen(Floor floor, float x) =>
        Camera.Main!.WorldToScreen(MapController.GetPositionSpawn(true, floor) + new Vector2(x, 0.5f));

    /// <summary>Drops the first card three quarters of a second before there is enough nectar.</summary>
    private void DropTooEarly()
    {
        // Starts one unit below the first card's price; once that unit is 0.7 full, the card is
        // nearly affordable and is dropped.
        PartieController.GaugeJ1.Prepare(MesStacks.Hand[0]!.Price - 1, 1 / ParamNectar.normal);
        stage.WaitFor(() => PartieController.GaugeJ1.Completion >= 0.7f);
        DragCard(0, ToScreen(Floor.bottom, 6));
    }

    private void DragCard(int place, Vector2 at)
    {
        var card = PartieView.Instance!.Hand!.Cards[place];
        stage.Drag(card.WorldPosition, at);
        stage.Advance(0.2f);
    }
}
