/*
 * Checks what depends on the shape of the screen: camera bars, the home camera, the zones around
 * the field, notch margins and the on-screen keyboard. Screen size and safe area are static, so
 * each case that needs them sets them before it asks for a result, and Dispose puts both back
 * after every test.
 */
using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Tests.Game.Kit.Ui;

public sealed class ScreenTests : IDisposable
{
    private readonly Stage stage = new();

    /// <summary>
    /// Without this reset a shape set here would leak into tests that count on 1080 by 1920 and no
    /// notch.
    /// </summary>
    public void Dispose()
    {
        stage.Dispose();
        Screen.Size = new(1080, 1920);
        Device.SafeArea = default;
    }

    /// <summary>
    /// Bars are fractions of the screen, equal on opposite sides. At 1536 by 1536, 0.1 on the left
    /// and right leaves 0.8 of the width; at 1080 by 2700, 0.0122 above and below leaves about 2634
    /// pixels of height.
    /// </summary>
    [Theory]
    [InlineData(1080, 2400, 0, 0)]
    [InlineData(1080, 2700, 0, 0.0122f)]
    [InlineData(1536, 1536, 0.1f, 0)]
    public void Screens_of_strange_shapes_show_bars(int width, int height, float left, float bottom)
    {
        Screen.Size = new(width, height);
        var camera = new Camera();
        AspectUtility.SetCamera(camera);
        var expected = new SKRect(left, bottom, 1 - left, 1 - bottom);
        Assert.Equal(0, MathF.Abs(expected.Left - camera.Viewport.Left) + MathF.Abs(expected.Top - camera.Viewport.Top), 0.001f);
        Assert.Equal(0, MathF.Abs(expected.Right - camera.Viewport.Right) + MathF.Abs(expected.Bottom - camera.Viewport.Bottom), 0.001f);
    }

    [Theory]
    [InlineData(1080, 1920)]
    [InlineData(1080, 2700)]
    [InlineData(1920, 1080)]
    public void The_home_camera_sees_exactly_a_canvas_that_is_wide_enough(int width, int height)
    {
        Screen.Size = new(width, height);
        var camera = stage.Add(M3Camera.CreateHome());
        var corner = camera.WorldToScreen(M3Camera.HomeCanvasSize / 200);
        Assert.Equal(0, Vector2.Distance(new(camera.PixelArea.Right, camera.PixelArea.Bottom), corner), 0.5f);
        Assert.InRange(M3Camera.HomeCanvasSize.X, 649.9f, 820);
    }

    /// <summary>
    /// Equal steps of 347 in width add 1.375 to the top and 1.175 to the bottom each time, so both
    /// grow linearly. The getters take no width: CalculeProportions must run first.
    /// </summary>
    [Theory]
    [InlineData(1541, 5.94f, 3.25f)]
    [InlineData(1888, 7.315f, 4.425f)]
    [InlineData(2235, 8.69f, 5.6f)]
    public void Forbidden_zones_grow_with_the_field(float width, float top, float bottom)
    {
        M3Camera.CalculeProportions(width);
        Assert.Equal(top, M3Camera.GetZoneTallInterditeSize(), 0.001f);
        Assert.Equal(bottom, M3Camera.GetZoneBottomInterditeSize(), 0.001f);
    }

    [Fact]
    public void Notches_leave_a_margin_in_units_of_the_layout()
    {
        Screen.Size = new(1000, 2048);
        Device.SafeArea = (88, 0);
        Assert.Equal((64, 0), (AspectUtility.SafeZoneTop, AspectUtility.SafeZoneBottom));
    }

    [Fact]
    public void A_text_field_drops_tags_and_tells_of_the_keyboard()
    {
        var log = new List<string>();
        var textField = new Custom_TMP_TextInput("Ton nom") { Size = new(300, 60), MaxChar = 8 };
        textField.OnKeyboardOpenedEvent += () => log.Add("ouvert");
        textField.OnKeyboardClosedEvent += () => log.Add("fermé");
        textField.OnKeyboardHeightChangedEvent += height => log.Add(height > 0 ? "place" : "0");
        stage.Add(new Canvas { textField });

        stage.Click(540, 960).Type("<b>👨‍⚕️🏃‍♂️ été comme hiver");
        // The angle brackets go, and the limit of 8 counts UTF-16 units: 1 for the b, 5 for the
        // first joined emoji, 2 for the runner. The cut therefore falls inside the second joined
        // emoji, which loses its ending.
        Assert.Equal("b👨‍⚕️🏃", textField.text);
        stage.Click(540, 100);
        // The order matters: opening is told before the height grows, and closing before it
        // returns to 0.
        Assert.Equal(["ouvert", "place", "fermé", "0"], log);
    }
}
