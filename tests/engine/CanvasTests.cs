/*
 * Checks the elements under a canvas: scaling to the screen, anchoring, row, column and grid
 * layouts, scrolling, pointer input and partly filled images. The tests build a small tree, let
 * frames pass or call Arrange themselves, then compare sizes and places with numbers worked out by
 * hand. Screen points have their origin at the bottom left of 1080 by 1920, while positions within
 * a layout count from its top left with y negative downwards. Two small components at the end
 * count the clicks and drags that reach them.
 */
using SkiaSharp;

namespace Pellomar.Tests.Engine;

public class CanvasTests
{
    /// <summary>
    /// Gives two opposite corners and the centre in world coordinates. Comparing these before and
    /// after a change shows a shift, a turn or a change of size, which the centre alone would not.
    /// </summary>
    private static (Vector2, Vector2, Vector2) Corners(Element element)
    {
        var box = element.Rect;
        return (element.ToWorld(new Vector2(box.Left, box.Top)), element.ToWorld(new Vector2(box.Right, box.Bottom)), element.Center);
    }

    private static void AssertSame((Vector2, Vector2, Vector2) before, (Vector2, Vector2, Vector2) now)
    {
        Assert.Equal(0, Vector2.Distance(before.Item1, now.Item1), 0.01f);
        Assert.Equal(0, Vector2.Distance(before.Item2, now.Item2), 0.01f);
        Assert.Equal(0, Vector2.Distance(before.Item3, now.Item3), 0.01f);
    }

    /// <summary>
    /// Match 0 scales by the width (1080 / 768 = 1.40625), match 1 by the height (1920 / 1024 =
    /// 1.875). With match 1 the corner lands at 1080 - 18.75 = 1061.25 and 1920 - 37.5 = 1882.5.
    /// </summary>
    [Theory]
    [InlineData(0, 1080 / 768f)]
    [InlineData(1, 1920 / 1024f)]
    public void A_canvas_keeps_the_width_or_the_height_of_its_layout(float match, float scale)
    {
        using var stage = new Stage();
        var corner = new Element { Anchors = Align.TopRight, Position = new(-10, -20) };
        stage.Add(new Canvas { corner }).Match = match;

        Assert.Equal(1080 - 10 * scale, corner.WorldPosition.X, 0.01f);
        Assert.Equal(1920 - 20 * scale, corner.WorldPosition.Y, 0.01f);
    }

    [Fact]
    public void A_still_layout_moves_nothing()
    {
        using var stage = new Stage();
        var text = new Label("Bonjour");
        stage.Add(new Canvas
        {
            new Column(10) { Width = 300, Contents = { new Row { text }, new Element { Height = 20 } } },
        });
        // The layout settles here first, so a higher count later can only come from writing places
        // again that have not changed.
        stage.Advance(0.1f);

        _ = text.World;
        var moves = text.MoveCount;
        stage.Advance(0.1f);

        Assert.Equal(moves, text.MoveCount);
    }

    [Fact]
    public void Anchors_and_parent_change_without_a_move_on_the_screen()
    {
        using var stage = new Stage();
        var card = new Image
        {
            Size = new(100, 160),
            Position = new(30, 40),
            Rotation = 20,
            Scale = new(1.5f, 0.8f),
            Pivot = new(0.2f, 0.9f),
        };
        var other = new Image { Size = new(400, 300), Position = new(-50, -70), Rotation = -35, Pivot = Align.TopLeft };
        var inWorld = stage.Add(new SceneObject("field") { Position = new(3, 4) });
        stage.Add(new Canvas { card, other });
        var before = Corners(card);

        card.ChangeAnchors(Anchors.Fill);
        AssertSame(before, Corners(card));

        card.Scale = new(1.5f);
        // The new scale has moved the corners, so the places to keep must be taken again before
        // the parent changes.
        before = Corners(card);
        card.SetParent(other);
        AssertSame(before, Corners(card));
        card.SetParent(inWorld);
        AssertSame(before, Corners(card));
    }

    [Fact]
    public void What_fills_its_parent_follows_its_size()
    {
        var inner = new Image().FillParent(left: 10, bottom: 20, right: 30, top: 40);
        var outer = new Element { Size = new(200, 200), Contents = { inner } };
        // The margins come off the parent's size: 200 - 10 - 30 = 160 wide and 200 - 20 - 40 = 140
        // high.
        Assert.Equal(new(160, 140), inner.Size);

        outer.Size = new(300, 100);
        Assert.Equal(new(260, 40), inner.Size);
        // Unequal margins push the centre by (10 - 30) / 2 = -10 and (20 - 40) / 2 = -10. Outside
        // a canvas a hundred layout units make one world unit, hence -0.1.
        Assert.Equal(0, Vector2.Distance(new(-0.1f, -0.1f), inner.Center), 0.001f);
    }

    [Fact]
    public void Layouts_place_what_is_active_by_its_own_size()
    {
        static Image Box(float width, float height) => new() { Size = new(width, height) };

        var (a, hidden, b) = (Box(100, 20), Box(500, 500), Box(40, 60));
        hidden.Active = false;
        var row = new Row(spacing: 10) { Padding = 5, Contents = { a, hidden, b } };
        var column = new Column(spacing: 10) { Alignment = Align.Left, Contents = { row, Box(20, 20) } };
        // The column goes first, so its size has to be right without an earlier call to arrange
        // the row.
        column.Arrange();
        row.Arrange();

        // The hidden box takes neither room nor spacing: 5 + 100 + 10 + 40 + 5 = 160 wide, and the
        // taller box gives 60 + 2 * 5 = 70.
        Assert.Equal(new(160, 70), row.Size);
        Assert.Equal(new(160, 100), column.Size);
        Assert.Equal(new(55, -35), a.Position);
        // Positions are those of the centres: 5 + 100 + 10 + 20 = 135 across, half the row's
        // height down.
        Assert.Equal(new(135, -35), b.Position);
        Assert.Equal(new(10, -90), ((Element)column.Children[1]).Position);

        var grid = new Grid(columns: 2, spacing: 10) { Contents = { Box(10, 10), Box(50, 30), Box(10, 10) } };
        grid.Arrange();
        // Cells take the largest width and height among the children, 50 by 30. Two columns make
        // 50 + 10 + 50 and two rows 30 + 10 + 30; the third box is centred in its cell at 30 + 10
        // + 15 = 55 down.
        Assert.Equal(new(110, 70), grid.Size);
        Assert.Equal(new(25, -55), ((Element)grid.Children[2]).Position);
    }

    [Fact]
    public void A_layout_that_grows_takes_its_children_along()
    {
        using var stage = new Stage();
        var (first, last) = (new Label("un mot"), new Label("fin"));
        stage.Add(new Canvas { new Column { first, last } });
        stage.Step();
        Assert.Equal(960, (first.Center.Y + last.Center.Y) / 2, 0.01f);

        last.Text = "trois<br>lignes<br>maintenant";
        stage.Step();
        // The labels now differ in height, so the middle is taken between the top of the first and
        // the bottom of the last; it must stay at half of 1920.
        Assert.Equal(960, (first.ToWorld(new Vector2(0, first.Height / 2)).Y + last.ToWorld(new Vector2(0, -last.Height / 2)).Y) / 2, 0.01f);
    }

    [Fact]
    public void A_list_scrolls_runs_on_and_stays_within_its_ends()
    {
        using var stage = new Stage();
        var view = new ScrollView(new Image { Height = 2000 }) { Size = new(500, 500) };
        stage.Add(new Canvas { view }).Match = 0;

        stage.Drag(new(540, 900), new(540, 1100));
        var released = view.Offset;
        // A pull of 200 pixels is about 142 layout units at a scale of 1.40625.
        Assert.InRange(released, 100, 200);

        stage.Advance(3);
        Assert.InRange(view.Offset, released + 50, 1500);

        // The range is the content less the view, 2000 - 500. Pulling further from there must end
        // at the same offset once the list has settled.
        view.Offset = view.Range;
        Assert.Equal(1500, view.Offset);
        stage.Drag(new(540, 900), new(540, 1100)).Advance(2);
        Assert.Equal(1500, view.Offset);
    }

    [Fact]
    public void A_sideways_drag_on_a_list_goes_to_what_is_around_it()
    {
        using var stage = new Stage();
        var (clicks, turns) = (0, 0);
        var list = new ScrollView(new Column { new Image { Size = new(700, 3000), Contents = { new Clicks(() => clicks++) } } })
        {
            Size = new(700, 700),
        };
        stage.Add(new Canvas { new Element { list, new Drags(() => turns++) } }).Match = 0;
        stage.Step();

        // 200 pixels across against 10 up: the list leaves the drag to the component on the
        // element around it and does not scroll.
        stage.Drag(new(700, 960), new(500, 970));
        Assert.Equal((1, 0), (turns, list.Offset));

        stage.Drag(new(540, 900), new(550, 1100));
        Assert.True(list.Offset > 50);
        // The upright drag neither turns nor counts as a click, although it begins and ends on the
        // image that listens for clicks.
        Assert.Equal((1, 0), (turns, clicks));

        stage.Advance(3).Click(540, 960);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void An_image_shows_the_share_that_is_filled()
    {
        using var stage = new Stage();
        stage.Add(new Canvas { new Image { Size = new(700, 700), FillAmount = 0.25f, FillFrom = FillFrom.Clockwise } }).Match = 0;
        using var renderer = new Renderer();
        using var surface = new SKBitmap(1080, 1920);
        using var canvas = new SKCanvas(surface);
        renderer.Draw(stage, canvas);

        // The image covers about 984 pixels around (540, 960). A quarter clockwise from the top
        // fills its upper right part; the bitmap counts y downwards, so 800 lies above the centre.
        Assert.Equal(SKColors.White, surface.GetPixel(700, 800));
        Assert.Equal(SKColors.Black, surface.GetPixel(400, 800));
        Assert.Equal(SKColors.Black, surface.GetPixel(700, 1100));
    }

    private sealed class Clicks(Action call) : Component
    {
        protected override void OnClick() => call();
    }

    private sealed class Drags(Action call) : Component
    {
        protected override void OnDragStart() => call();
    }
}
