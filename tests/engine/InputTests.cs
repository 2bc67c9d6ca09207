/*
 * Drives a stage with pointer and touch input and compares the callbacks that follow with an
 * expected list. Click, MovePointer and Press act through the stage, while Input.Press, Move and
 * Release are raw events followed by an explicit Step. Diary components write into one list shared
 * by the buttons of a test, so target and order are checked together.
 */
namespace Pellomar.Tests.Engine;

public class InputTests
{
    private sealed class Diary(string name, List<string> lines) : Component
    {
        protected override void OnPointerEnter() => lines.Add($"{name} enter");
        protected override void OnPointerExit() => lines.Add($"{name} exit");
        protected override void OnPointerDown() => lines.Add($"{name} down");
        protected override void OnPointerUp() => lines.Add($"{name} up");
        protected override void OnClick() => lines.Add($"{name} click");
    }

    private sealed class ClickAction(Action onClick) : Component
    {
        protected override void OnClick() => onClick();
    }

    private readonly List<string> lines = [];

    private Image Button(string name, float x = 0) =>
        new() { Size = new(200, 100), Position = new(x, 0), Contents = { new Diary(name, lines) } };

    [Fact]
    public void A_click_on_a_buttons_text_reaches_the_button()
    {
        using var stage = new Stage();
        var button = Button("a");
        button.Add(new Label("Jouer") { TakesInput = true });
        stage.Add(new Canvas { button });

        stage.Click(540, 960).MovePointer(0, 0);
        Assert.Equal(["a enter", "a down", "a up", "a click", "a exit"], lines);
    }

    [Fact]
    public void A_press_that_slides_off_does_not_click()
    {
        using var stage = new Stage();
        stage.Add(new Canvas { Button("a") });

        // The press stays with the button after the pointer has left: up still arrives there,
        // after exit, but without a click.
        stage.MovePointer(540, 960).Press().MovePointer(540, 1500).Release();
        Assert.Equal(["a enter", "a down", "a exit", "a up"], lines);
    }

    [Fact]
    public void The_topmost_takes_the_pointer_unless_it_cannot_be_seen()
    {
        using var stage = new Stage();
        var cover = new Image().FillParent();
        var below = stage.Add(new Canvas("below") { Button("a") });
        stage.Add(new Canvas("above", order: 5) { cover });

        stage.Click(540, 960);
        Assert.Empty(lines);

        // An image with no opacity lets the pointer through, so this click adds four lines: enter,
        // down, up and click.
        cover.Look.Alpha = 0;
        stage.Click(540, 960);
        Assert.Equal(4, lines.Count);

        cover.Look.Alpha = 1;
        // Order 9 now beats the cover's 5. The pointer has stayed over the button, so no second
        // enter is logged before down.
        below.Order = 9;
        stage.Click(540, 960);
        Assert.Equal(["a down", "a up", "a click"], lines[4..]);
    }

    [Fact]
    public void What_a_mask_hides_is_not_touched()
    {
        using var stage = new Stage();
        var window = new Element { Size = new(100, 100), Contents = { new Mask(), Button("a", x: 50) } };
        stage.Add(new Canvas { window }).Match = 0;

        // The mask reaches from -50 to 50 and the button from -50 to 150, so 100 lies on the
        // button's hidden part and 40 on its visible part.
        stage.Click(540 + 100, 960);
        Assert.Empty(lines);
        stage.Click(540 + 40, 960);
        Assert.Equal(4, lines.Count);
    }

    [Fact]
    public void Colliders_are_touched_through_the_camera()
    {
        using var stage = new Stage();
        stage.Add(new Camera { ViewHeight = 19.2f, Position = new(10, 0) });
        stage.Add(new SceneObject("fruit") { new Collider(2, 2), new Diary("fruit", lines) }, at: new(13, 4));

        // 19.2 units over 1920 pixels make 100 pixels a unit. The fruit lies at (13, 4) and the
        // camera at (10, 0), so it is seen 300 right of and 400 above the centre.
        stage.Click(540 + 300, 960 + 400).MovePointer(540, 960);
        Assert.Equal(["fruit enter", "fruit down", "fruit up", "fruit click", "fruit exit"], lines);
    }

    [Fact]
    public void An_element_in_the_world_is_touched_where_it_is_seen()
    {
        using var stage = new Stage();
        var button = Button("a", x: 150);
        stage.Add(new Element { Position = new(2, 1), Contents = { button } });
        var camera = stage.Add(new Camera { ViewHeight = 19.2f, Position = new(1, -2), Rotation = 5 });
        // The button's half size is 100 by 50, so this point is just inside its corner, where an
        // error in rotation or offset would make the click miss.
        var corner = camera.WorldToScreen(button.ToWorld(new Vector2(99, 49)));

        stage.Click(corner.X, corner.Y);
        Assert.Equal(["a enter", "a down", "a up", "a click"], lines);

        button.IgnoresPointer = true;
        stage.Click(corner.X, corner.Y);
        Assert.Equal("a exit", lines[^1]);
    }

    [Fact]
    public void A_tap_shorter_than_a_frame_is_seen_whole()
    {
        using var stage = new Stage();
        stage.Add(new Canvas { Button("a") });
        // Press and release both come before the first step. They are told over two steps, so code
        // that polls WentDown and WentUp sees each.
        Input.Move(new(540, 960));
        Input.Press(new(540, 960));
        Input.Release(new(540, 960));

        stage.Step();
        Assert.True(Input.WentDown);
        stage.Step();
        Assert.True(Input.WentUp);
        Assert.Equal(["a enter", "a down", "a up", "a click"], lines);
    }

    /// <summary>
    /// When the first click hides a, the quick second one is dropped instead of falling through to
    /// b, so four clicks give "a b b". AllowQuickClicks lifts that, and IgnoreQuickClicks drops
    /// quick clicks even while a stays.
    /// </summary>
    [Theory]
    [InlineData("stays", "a a a a")]
    [InlineData("goes", "a b b")]
    [InlineData("goes at the second", "a a b")]
    [InlineData("goes, and one taps on", "a b b b")]
    [InlineData("is spent", "a a")]
    public void The_second_press_of_a_double_click_is_for_what_took_the_first(string onClick, string clicks)
    {
        using var stage = new Stage();
        var above = Button("a");
        var count = 0;
        above.Add(new ClickAction(() =>
        {
            switch (onClick)
            {
                case "goes": above.Active = false; break;
                // The count is 1 at the first click, which keeps the button, and 2 at the second,
                // which hides it.
                case "goes at the second": above.Active = ++count < 2; break;
                case "goes, and one taps on":
                    above.Active = false;
                    Input.AllowQuickClicks();
                    break;
                case "is spent": Input.IgnoreQuickClicks(); break;
            }
        }));
        stage.Add(new Canvas { Button("b"), above });

        foreach (var pause in new[] { 0.25f, 0.25f, 0.5f, 0 }) stage.Click(540, 960).Advance(pause);

        Assert.Equal(clicks, string.Join(' ', lines.Where(line => line[2..] == "click").Select(line => line[..1])));
    }

    [Fact]
    public void What_is_pressed_is_let_go_without_a_click_when_another_window_takes_the_focus()
    {
        using var stage = new Stage();
        stage.Add(new Canvas { Button("a") });

        stage.MovePointer(540, 960).Press().TellFocus(false);
        stage.Step();
        Assert.Equal(["a enter", "a down", "a up"], lines);

        // The lost focus has already ended the press, so this release adds no line.
        stage.MovePointer(550, 960).Release();
        Assert.Equal(3, lines.Count);
    }

    [Fact]
    public void A_second_finger_presses_beside_the_first()
    {
        using var stage = new Stage();
        stage.Add(new Canvas { Button("a", -200), Button("b", 200) }).Match = 0;
        stage.MovePointer(540 - 200, 960).Press();
        Input.Press(new(540 + 200, 960), id: 1);
        stage.Step();
        // Lifting the second finger ends its hover too, hence "b exit", while a stays pressed by
        // the first.
        Input.Release(new(540 + 200, 960), id: 1);
        stage.Step();

        Assert.Equal(["a enter", "a down", "b enter", "b down", "b up", "b click", "b exit"], lines);
    }

    [Fact]
    public void Fingers_are_told_apart()
    {
        using var stage = new Stage();
        Input.Press(new(100, 100));
        Input.Press(new(900, 100), id: 1);
        stage.Step();
        Input.Move(new(900, 150), id: 1);
        Input.Release(new(100, 100));
        stage.Step();

        // An ended touch stays in the list for one step, at index 0; the next step removes it and
        // the other finger moves up to that index.
        Assert.Equal([PointerPhase.Ended, PointerPhase.Held], Input.Touches.ToArray().Select(touch => touch.Phase));
        Assert.Equal(new Vector2(0, 50), Input.Touches[1].Delta);
        stage.Step();
        Assert.Equal(1, Input.Touches[0].Id);
    }
}
