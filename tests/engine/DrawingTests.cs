/*
 * Checks what the renderer puts on the screen by drawing a stage and reading single pixels, along
 * with camera mapping, particles and memory use. Most cases go through ColorAt, which captures a
 * new image per call, so a change to the stage shows in the next reading. The camera set up in the
 * constructor shows 19.2 units on 1920 pixels, a hundred pixels per unit with the world's origin
 * in the middle. xUnit makes an instance for each case and disposes of it afterwards, so stage and
 * renderer are not shared between cases.
 */
using SkiaSharp;

namespace Pellomar.Tests.Engine;

public sealed class DrawingTests : IDisposable
{
    private readonly Stage stage = new();
    private readonly Renderer renderer = new();

    public DrawingTests() => stage.Add(new Camera { ViewHeight = 19.2f });

    /// <summary>A square of one colour, two units wide.</summary>
    private sealed class Patch(SKColor color) : Visual
    {
        protected override void Draw(Painter painter) => painter.Canvas.DrawRect(-1, -1, 2, 2, painter.Paint(color));
    }

    /// <summary>What the screen shows at a place of the world.</summary>
    private SKColor ColorAt(float x, float y)
    {
        using var shown = SKBitmap.FromImage(renderer.Capture(stage));
        var at = Camera.Main!.WorldToScreen(new Vector2(x, y));
        // Screen points count y from the bottom and bitmap rows from the top, hence the flip.
        return shown.GetPixel((int)at.X, (int)(Screen.Height - at.Y));
    }

    [Fact]
    public void Layers_come_before_orders_and_orders_before_the_tree()
    {
        var above = new Layer("Above", 1);
        stage.Add(new SceneObject { new Patch(SKColors.Red), new SortGroup { Layer = above, Order = -10000 } }, at: new(-1.5f, 0));
        stage.Add(new Patch(SKColors.Green) { Order = 5 });
        stage.Add(new Patch(SKColors.Blue) { Order = 4 }, at: new(1, 0));
        stage.Add(new Patch(SKColors.Yellow) { Order = 4 }, at: new(1, -1));

        // At -0.8 red wins through its layer despite the order of -10000. At 0.5 green's 5 beats
        // blue's 4. At (1.5, -0.5) blue and yellow share an order, and the one added later lies on
        // top.
        Assert.Equal([SKColors.Red, SKColors.Green, SKColors.Yellow], [ColorAt(-0.8f, 0), ColorAt(0.5f, 0), ColorAt(1.5f, -0.5f)]);
    }

    [Fact]
    public void Turned_pictures_that_are_kept_look_like_those_drawn_anew()
    {
        for (var i = 0; i < 40; i++)
            stage.Add(new Sprite($"fruits/{i % 3 + 1:00}#body")
            {
                Position = new(i % 5 * 2 - 4, i / 5 * 2 - 7),
                Rotation = i * 19,
                Scale = new(i % 2 == 0 ? 0.9f : -0.8f, 0.85f),
                Tint = i % 7 == 0 ? SKColors.SkyBlue : SKColors.White,
            });

        using var anew = SKBitmap.FromImage(renderer.Capture(stage));
        // Drawing the unchanged stage again and again gives the renderer cause to keep the turned
        // pictures, so the last capture is made from kept ones.
        for (var i = 0; i < 20; i++) renderer.Capture(stage).Dispose();
        using var kept = SKBitmap.FromImage(renderer.Capture(stage));

        ReadOnlySpan<byte> before = anew.GetPixelSpan(), after = kept.GetPixelSpan();
        var (inked, off) = (0, 0L);
        for (var i = 0; i < before.Length; i++)
        {
            // Bytes of 0 or 255 are mostly plain ground and full alpha; counting them would thin
            // out the average difference.
            if (before[i] is not 0 and not 255) inked++;
            off += Math.Abs(before[i] - after[i]);
        }

        // Some difference must exist: with none, the kept pictures would not have been used and
        // the comparison would prove nothing. The average may reach 8 of 255 steps.
        Assert.NotEqual(0, off);
        Assert.InRange((double)off / inked, 0, 8);
    }

    [Fact]
    public void A_picture_between_letters_stays_there_while_its_text_is_in_the_shade()
    {
        TextPictures.Register("essai/1", "ui/gem");
        var price = new Label("<sprite=\"essai\" index=1>", 100);
        stage.Add(new Canvas { price }).Look.Tint = SKColors.Silver;

        // Several frames are read because a later one may be drawn from something kept, where the
        // picture could go missing; black is the empty ground.
        for (var frame = 0; frame < 5; frame++) Assert.NotEqual(SKColors.Black, ColorAt(-0.3f, 0.1f));
    }

    [Fact]
    public void A_group_is_drawn_as_one_until_it_is_switched_off()
    {
        var group = new SortGroup { Order = 1 };
        stage.Add(new SceneObject { new Patch(SKColors.Red) { Order = 50 }, group });
        stage.Add(new Patch(SKColors.Green) { Order = 2 });
        // Inside the group red's 50 counts only against its own members; outside, the group's 1
        // loses to green's 2. Without the group the 50 counts again.
        Assert.Equal(SKColors.Green, ColorAt(0, 0));

        group.Enabled = false;
        Assert.Equal(SKColors.Red, ColorAt(0, 0));
    }

    [Fact]
    public void A_look_reaches_the_whole_branch_as_one_picture()
    {
        var branch = stage.Add(new SceneObject { new SceneObject { new Patch(SKColors.Green), new Patch(SKColors.Red) } });

        branch.Look.Alpha = 0.5f;
        // The branch is drawn whole and then made half clear, so the green under the red stays
        // hidden: 255 / 2 gives 128 red and no green. Fading each patch by itself would let about
        // 64 green through.
        Assert.Equal((128, 0), (ColorAt(0, 0).Red, ColorAt(0, 0).Green));

        branch.Look.Alpha = 1;
        branch.Look.Flash = 1;
        Assert.Equal(SKColors.White, ColorAt(0, 0));

        branch.Look.Flash = 0;
        branch.Look.Grey = 1;
        Assert.Equal(ColorAt(0, 0).Blue, ColorAt(0, 0).Red);
    }

    [Fact]
    public void A_crop_turns_with_its_object_and_ends_with_its_branch()
    {
        stage.Add(new SceneObject { new Patch(SKColors.Red), new Crop { Area = new(0, -1, 1, 1) } }).Rotation = 90;
        stage.Add(new Patch(SKColors.Green), at: new(5, 0));

        // The area spans x 0 to 1 and y -1 to 1. Turned by 90 degrees it becomes the upper half,
        // so (0, -0.5) is cut off while the patch outside the branch stays whole.
        Assert.Equal([SKColors.Red, SKColors.Black, SKColors.Green], [ColorAt(-0.8f, 0.5f), ColorAt(0, -0.5f), ColorAt(4.5f, 0)]);
    }

    [Fact]
    public void A_mirrored_sprite_shows_its_left_on_the_right()
    {
        using var surface = SKSurface.Create(new SKImageInfo(200, 100));
        surface.Canvas.Clear(SKColors.Red);
        surface.Canvas.DrawRect(100, 0, 100, 100, new SKPaint { Color = SKColors.Blue });
        using var image = surface.Snapshot();
        var picture = Picture.Of("flag", image);

        var flag = stage.Add(new Sprite(picture));
        Assert.Equal([SKColors.Red, SKColors.Blue], [ColorAt(-0.9f, 0), ColorAt(0.9f, 0)]);

        flag.Scale = new(-1, 1);
        Assert.Equal([SKColors.Blue, SKColors.Red], [ColorAt(-0.9f, 0), ColorAt(0.9f, 0)]);
    }

    [Fact]
    public void A_sliced_sprite_keeps_its_margins()
    {
        // The frame's line is 7 thick near the edge of a drawing of 200: the same when the panel is three times as wide.
        var panel = stage.Add(new Sprite("ui/panel") { Fill = Fill.Sliced, Size = new(6, 2) });
        // Both readings lie 0.04 units inside the left edge, at -3 and then at -1. Margins that
        // stretched with the panel would put another part of the frame there.
        var edge = ColorAt(-2.96f, 0);
        panel.Fill = Fill.Stretched;
        panel.Size = new(2, 2);

        Assert.Equal(ColorAt(-0.96f, 0), edge);
    }

    [Fact]
    public void A_missing_picture_is_loud_and_told_once()
    {
        List<string> told = [];
        void Listen(string line) => told.Add(line);
        Log.Written += Listen;
        stage.Add(new Sprite("nowhere/at-all"));
        stage.Add(new Sprite("nowhere/at-all"));

        // The picture is drawn while the listener is still attached, so a message from adding or
        // from drawing is caught. Log.Written outlives the test, so the listener has to be taken
        // off.
        Assert.Equal(SKColors.Magenta, ColorAt(0.3f, 0));
        Log.Written -= Listen;
        Assert.Single(told, line => line.Contains("nowhere/at-all", StringComparison.Ordinal));
    }

    [Fact]
    public void Screen_and_world_points_match_both_ways()
    {
        var camera = stage.Add(new Camera { Viewport = new(0.1f, 0, 0.9f, 0.5f), Rotation = 10 }, at: new(3, -2));
        Vector2 world = new(1.5f, 0.25f);

        Assert.Equal(0, Vector2.Distance(world, camera.ScreenToWorld(camera.WorldToScreen(world))), 0.001f);
        // The viewport's numbers are edges as shares of the screen: its middle is 0.5 * 1080 = 540
        // and 0.25 * 1920 = 480. The camera's turn leaves that point in place.
        Assert.Equal(0, Vector2.Distance(new(540, 480), camera.WorldToScreen(new(3, -2))), 0.1f);
    }

    [Fact]
    public void Particles_follow_the_clock_seen_or_not()
    {
        var style = new ParticleStyle("ui/star") { Burst = 5, Rate = 10, Duration = 2, Life = 1 };
        var seen = stage.Add(new Particles(style));
        var unseen = stage.Add(new Particles(style));
        Assert.Equal(5, seen.Count);

        for (var i = 0; i < 90; i++)
        {
            stage.Step();
            // Reading the count every frame brings one system up to date step by step; the other
            // has to catch up in one go and reach the same number.
            _ = seen.Count;
        }

        // After 1.5 s the burst of 5 has outlived its 1 s, and the last second at a rate of 10
        // leaves 10. Births end at 2 s and the last particle at 3 s, before the 3.1 s reached
        // below.
        Assert.Equal((10, 10), (seen.Count, unseen.Count));
        stage.Advance(1.6f);
        Assert.Equal((0, false), (unseen.Count, unseen.IsPlaying));
    }

    [Theory]
    [InlineData(30, 1)]
    [InlineData(0, 0.1f)]
    public void In_a_live_window_a_picture_is_there_in_the_frame_in_which_it_comes_into_sight(float x, float alpha)
    {
        renderer.IsLive = true;
        var fruit = stage.Add(new Sprite("fruits/03") { Alpha = alpha }, at: new(x, 0));
        // This reading also draws a frame with the fruit out of view or nearly clear, so the next
        // capture is the first in which it has to show fully.
        var ground = ColorAt(-4, 0);
        fruit.Position = default;
        fruit.Alpha = 1;

        Assert.NotEqual(ground, ColorAt(0, 0.6f));
    }

    [Fact]
    public void A_still_picture_allocates_nothing()
    {
        for (var i = 0; i < 50; i++) stage.Add(new Sprite("fruits/03") { Order = -i, Rotation = i }, at: new(i % 5, i / 5));
        using var surface = SKSurface.Create(new SKImageInfo(1080, 1920));
        // The first draws may fill caches and grow buffers; the measurement starts after them. It
        // draws to a ready surface because Capture would create an image each time.
        for (var i = 0; i < 3; i++) renderer.Draw(stage, surface.Canvas);

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 10; i++) renderer.Draw(stage, surface.Canvas);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    public void Dispose()
    {
        renderer.Dispose();
        stage.Dispose();
    }
}
