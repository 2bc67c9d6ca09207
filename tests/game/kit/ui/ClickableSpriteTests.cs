/*
 * Checks how sprites react to the pointer: which events they get and in what order, what keeps
 * input from them, and how buttons scale and repeat. The recorder added in the constructor lies
 * under the point (540, 960) and writes down its events as words, which the tests compare after
 * moving the pointer. Other targets are added at the same place when needed. Some events and
 * animations need time, so the stage is advanced before they are read.
 */
using Pellomar.Game.Ui;

namespace Pellomar.Tests.Game.Kit.Ui;

public sealed class ClickableSpriteTests : UnderPointer
{
    /// <summary>
    /// Keeps the pointer callbacks in order of arrival, so a test can check the sequence and not
    /// just whether something happened.
    /// </summary>
    private sealed class EventRecorder : ClickableSprite
    {
        public List<string> Entries { get; } = [];

        protected override void OnPointerEnter() => Entries.Add("enter");
        protected override void OnPointerExit() => Entries.Add("exit");
        protected override void OnPointerDown() => Entries.Add("down");
        protected override void OnPointerUp() => Entries.Add("up");
        protected override void OnPointerClick() => Entries.Add("click");
    }

    private readonly EventRecorder log = new();

    /// <summary>
    /// One unit equals 100 pixels here, so a size of 4 by 2 reaches 200 pixels to each side of the
    /// centre and 100 above and below.
    /// </summary>
    public ClickableSpriteTests() => AddTarget(log, new(4, 2));

    [Theory]
    [InlineData(19, true)]
    [InlineData(21, false)]
    public void A_click_ends_near_where_it_began(float pixels, bool isClick)
    {
        // Both distances end well inside the sprite, so only the length of the move decides: 19
        // pixels still make a click, 21 do not.
        Stage.MovePointer(540, 960).Press().MovePointer(540 + pixels, 960).Release();
        Assert.Equal(isClick, log.Entries.Contains("click"));
        Assert.Equal(["enter", "down", "up"], log.Entries.Take(3));
    }

    [Fact]
    public void A_press_that_slides_in_is_no_click_even_where_the_last_one_began()
    {
        Stage.Click(540, 960);
        // The press begins 240 pixels from the centre, outside the sprite, and is released exactly
        // where the earlier click began. A remembered start point must not turn it into a second
        // click.
        Stage.MovePointer(540, 1200).Press().MovePointer(540, 960).Release();
        Assert.Single(log.Entries, "click");
    }

    [Fact]
    public void Leaving_is_told_a_few_frames_later_and_a_closed_gate_is_a_leaving()
    {
        Stage.MovePointer(540, 960).MovePointer(540, 1500);
        Assert.Equal(["enter"], log.Entries);
        Stage.Advance(0.1f);
        Assert.Equal(["enter", "exit"], log.Entries);

        Stage.MovePointer(540, 960).Press();
        // The gate closes while the pointer is down, so the release arrives as "exit", with
        // neither "up" nor "click". The range [2..] skips the first enter and exit.
        MyClickRaycaster.EnabledOverlay = false;
        Stage.Release().Advance(0.1f);
        Assert.Equal(["enter", "down", "exit"], log.Entries[2..]);
    }

    [Fact]
    public void Input_comes_back_when_all_who_blocked_it_have_let_go()
    {
        var (sheet, animation) = (Stage.Add(new SceneObject("sheet")), Stage.Add(new SceneObject("animation")));
        // Blocks are counted by owner: letting go of one leaves the other in force, and destroying
        // an owner ends its block without a call to Unblock.
        MyClickRaycaster.Block(sheet);
        MyClickRaycaster.Block(animation);
        MyClickRaycaster.Unblock(sheet);
        Stage.Click(540, 960);
        Assert.Empty(log.Entries);

        animation.DestroyNow();
        Stage.Click(540, 960);
        Assert.Contains("click", log.Entries);
    }

    [Fact]
    public void What_blocks_the_ray_silences_what_lies_behind()
    {
        var front = new EventRecorder();
        // The smaller z puts this target in front. Without BlockRaycast the click passes through
        // it and reaches both.
        AddTarget(front, new(2), z: -1);
        Stage.Click(540, 960);
        Assert.Contains("click", log.Entries);

        front.BlockRaycast = true;
        Stage.Click(540, 960);
        Assert.Equal("exit", log.Entries[^1]);
        Assert.Equal(2, front.Entries.Count(row => row == "click"));
    }

    [Fact]
    public void Under_the_header_and_the_bar_nothing_is_pressed()
    {
        var elsewhere = 0;
        void Count() => elsewhere++;
        MyClickRaycaster.OnClickAnywhere.AddListener(Count);
        // The padding of 970 reaches past the click at 960, which silences the sprite and the
        // listener for clicks anywhere.
        MyClickRaycaster.SetPadding(0, 970);
        Stage.Click(540, 960);
        Assert.Equal((0, 0), (log.Entries.Count, elsewhere));

        MyClickRaycaster.IgnorePadding = true;
        Stage.Click(540, 960);
        // The event is static, so the listener has to be removed or it would outlive this test.
        MyClickRaycaster.OnClickAnywhere.RemoveListener(Count);
        Assert.Equal((4, 1), (log.Entries.Count, elsewhere));
    }

    [Fact]
    public void A_held_button_repeats_ever_faster_until_it_is_disabled()
    {
        var times = new List<float>();
        var button = new BoutonSpriteTuned { ClickLong = true, OnClick = () => times.Add(Time.Now) };
        AddTarget(button, new(2));
        Stage.MovePointer(540, 960).Press();
        var start = Time.Now;
        Stage.Advance(1);
        // The gaps shrink from 0.35 to 0.25 and then 0.22 seconds. The tolerance leaves room for
        // the length of a frame.
        Assert.Equal([0.35f, 0.6f, 0.82f], times.Take(3).Select(t => t - start), (a, b) => MathF.Abs(a - b) < 0.04f);

        button.clickable = false;
        var before = times.Count;
        Stage.Advance(1).Release();
        Assert.Equal(before, times.Count);
    }

    [Fact]
    public void A_sprite_that_is_switched_off_still_knows_where_the_pointer_is()
    {
        log.Enabled = false;
        Stage.MovePointer(640, 960);
        Assert.Equal(1, log.LastRayPosition.X, 0.001f);
    }

    [Fact]
    public void The_scale_and_the_tint_that_a_screen_gives_a_button_stay()
    {
        var button = new BoutonSprite();
        var thing = AddTarget(button, new(2));
        // The click sets the scale while the button is still animating, so its spring must not put
        // the old scale back a moment later.
        button.OnClick = () => thing.Scale = new(2);
        thing.Look.Tint = Palette.Gold;
        Stage.Click(540, 960).Advance(1);
        Assert.Equal((2, Palette.Gold), (thing.Scale.X, (uint)thing.Look.Tint));

        button.SetBaseScale(0.5f);
        Assert.Equal(0.5f, thing.Scale.X);
    }

    [Fact]
    public void A_field_among_sprites_opens_only_through_open_gates_and_sends_with_enter()
    {
        var sent = 0;
        var textField = Stage.Add(new Custom_TMP_TextInput_QZT { Size = new(300, 60), Multiligne = true, OnTextSend = () => sent++ });
        MyClickRaycaster.EnabledOverlay = false;
        Stage.Click(540, 960);
        Assert.False(textField.isKeyboardOpen);

        MyClickRaycaster.EnabledOverlay = true;
        // The point is 140 and 20 from the centre, just inside half of 300 by 60. Enter sends the
        // text even though the field is multiline, and adds no line break.
        Stage.Click(680, 980).Type("hello").Press(Key.Enter);
        Assert.Equal(("hello", 1), (textField.text, sent));
        Assert.True((int)(Device.KeyboardHeight * AspectUtility.ScreenScaleY) > 0);
    }

    [Fact]
    public void A_button_gives_way_and_springs_back_to_its_own_scale()
    {
        var thing = AddTarget(new BoutonSprite { baseScale = 1.15f }, new(2));
        Stage.MovePointer(540, 960).Advance(0.3f);
        // Hovering enlarges the base scale by 2 percent, 1.15 × 1.02 = 1.173, and pressing shrinks
        // it by as much, 1.15 × 0.98 = 1.127.
        Assert.Equal(1.173f, thing.Scale.X, 0.001f);
        Stage.Press().Advance(0.3f);
        Assert.Equal(1.127f, thing.Scale.X, 0.001f);
        Stage.Release().Advance(0.5f);
        Assert.Equal(new Vector2(1.15f), thing.Scale);
    }
}
