/*
 * Drives scrolling lists with a simulated pointer and reads where their content ends up. The base
 * class supplies the stage, the camera and the raycaster, and its scale turns 100 pixels of
 * pointer travel into one unit of content. The constructor makes one vertical list with a range of
 * 0 to 10 and counts its StopScroll events; some tests lay a second list or a button over the same
 * spot.
 */
using Pellomar.Game.Ui;

namespace Pellomar.Tests.Game.Kit.Ui;

public sealed class SpriteScrollControllerTests : UnderPointer
{
    private readonly SceneObject content = new("content");
    private readonly SpriteScrollController list;
    private int stops;

    public SpriteScrollControllerTests()
    {
        list = CreateList(content);
        list.StopScroll += () => stops++;
    }

    /// <summary>
    /// The collider that catches the pointer sits on another object than the content that moves, so
    /// the touch area stays put while the list scrolls.
    /// </summary>
    private SpriteScrollController CreateList(SceneObject content)
    {
        var list = new SpriteScrollController { ToScroll = Stage.Add(content), ScrollableY = true };
        list.SetContentOverflowY(0, 10, preferMin: true);
        AddTarget(list, new(6, 8), z: -1);
        return list;
    }

    [Fact]
    public void A_drag_moves_the_list_from_its_second_frame_on()
    {
        Stage.MovePointer(540, 960).Press().MovePointer(540, 1000);
        Assert.True(list.isScrollingY);
        Assert.Equal(0, content.Y);

        // The first 40 pixels only start the scroll. The content follows from there, so 1000 to
        // 1100 gives exactly 1 unit and not 1.4.
        Stage.MovePointer(540, 1100);
        Assert.Equal(1, content.Y, 0.001f);
    }

    [Fact]
    public void A_list_runs_on_and_springs_back_from_its_end_once()
    {
        list.SetScrollPositionYUnit(5);
        Stage.Drag(new(540, 900), new(540, 1100));
        var released = content.Y;
        Stage.Advance(1);
        // After release the content must coast at least 0.2 further by itself and stay within the
        // range.
        Assert.InRange(content.Y, released + 0.2f, 10);
        Assert.Equal(1, stops);

        Stage.Drag(new(540, 800), new(540, 1300)).Advance(1);
        // The second drag pulls 5 units, past the end. The content must come to rest on exactly
        // 10, with one more stop and none extra for the spring back.
        Assert.Equal((10, 2), (content.Y, stops));
    }

    [Fact]
    public void The_wheel_turned_towards_the_player_leads_on_down_and_to_the_right()
    {
        Stage.MovePointer(540, 960);
        Input.Scroll(new(0, -1));
        Stage.Step();
        Assert.True(content.Y > 0);

        (list.ScrollableX, list.ScrollableY) = (true, false);
        list.SetContentOverflowX(-10, 0, preferMin: true);
        Input.Scroll(new(0, -1));
        Stage.Step();
        Assert.True(content.X < 0);
    }

    [Fact]
    public void Reading_and_setting_a_position_count_from_opposite_ends()
    {
        // Setting 1 puts the content at the far end, 10, where reading gives 0: the two scales run
        // in opposite directions.
        list.SetScrollPositionY(1);
        Assert.Equal((10, 0), (content.Y, list.GetScrollYPosition()));

        // The limits are crossed here, 2 as minimum and 1 as maximum. With preferMin false the
        // maximum wins, so the content lands on 1.
        list.SetContentOverflowY(2, 1, preferMin: false);
        list.SetScrollPositionY(0);
        Assert.Equal(1, content.Y);
    }

    [Fact]
    public void A_scroller_holds_still_while_a_linked_one_moves()
    {
        var other = new SceneObject("other");
        // Both lists lie under the same drag. The link is made on the other list alone, and that
        // is the one that must hold still.
        CreateList(other).AddLinkedScroller(list);
        Stage.Drag(new(540, 900), new(540, 1100));
        Assert.True(content.Y > 0.5f);
        Assert.Equal(0, other.Y);
    }

    [Fact]
    public void A_slanting_drag_starts_a_list_only_once_its_neighbours_have_left()
    {
        // 60 pixels sideways and 20 along the list's axis is too slanting to start it. Once a
        // linked scroller has come and gone, the same held pointer starts it on the next frame
        // without moving again.
        Stage.MovePointer(540, 960).Press().MovePointer(600, 980);
        Assert.False(list.isScrolling);

        var neighbour = new SpriteScrollController { ToScroll = new() };
        list.AddLinkedScroller(neighbour);
        list.RemoveLinkedScroller(neighbour);
        Stage.Step();
        Assert.True(list.isScrollingY);
    }

    [Fact]
    public void A_drag_clicks_nothing_in_the_list()
    {
        var clicks = 0;
        AddTarget(new BoutonSprite { OnClick = () => clicks++ }, new(2));
        // The pointer is released 10 pixels from where it was pressed, still well inside the
        // button. The travel in between must be enough to cancel the click.
        Stage.MovePointer(540, 960).Press().MovePointer(540, 970).MovePointer(540, 950).Release();
        Assert.Equal(0, clicks);

        Stage.Advance(1).Click(540, 960);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void What_a_list_has_scrolled_out_of_its_window_is_not_touched()
    {
        var clicks = 0;
        Stage.Add(new SceneObject("window")
        {
            new Crop { Area = new(-3, -4, 3, 0.5f) },
            new SceneObject("button") { new Collider(2, 2), new BoutonSprite { OnClick = () => clicks++ } },
        });
        // The button reaches 1 unit from the middle but the crop ends at 0.5. The first click, at
        // 0.8, hits a part that is cut off; the second, at 0.2, counts.
        Stage.Click(540, 960 + 80).Click(540, 960 + 20);
        Assert.Equal(1, clicks);
    }
}
