/*
 * Checks the layout arithmetic of AspectUtility and M3Camera for several screen shapes, and a text
 * field on a Canvas. Screen.Size and Device.SafeArea are shared through their types: a test sets
 * them before it asks for a result, and Dispose, which xUnit calls after a test, puts them back.
 */
using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Tests.Game.Ui;

public sealed class EcranTests : IDisposable
{
    private readonly Stage stage = new();

    public void Dispose()
    {
        stage.Dispose();
        Screen.Size = new(1080, 1920);
        Device.SafeArea = default;
    }

    [Theory]
    [InlineData(1080, 2400, 0, 0)]
    [InlineData(1080, 2700, 0, 0.0122f)]
    [InlineData(1536, 1536, 0.1f, 0)]
    public void Screens_of_strange_shapes_show_bars(int largeur, int hauteur, float gauche, float bas)
    {
        Screen.Size = new(largeur, hauteur);
        var camera = new Camera();
        AspectUtility.SetCamera(camera);
        // On 1536 by 1536 a tenth is lost on either side, leaving 1228.8 by 1536, a ratio of 4 to
        // 5. On 1080 by 2700 about 33 pixels go at top and bottom, while 2400 still fits without
        // bars.
        var attendu = new SKRect(gauche, bas, 1 - gauche, 1 - bas);
        Assert.Equal(0, MathF.Abs(attendu.Left - camera.Viewport.Left) + MathF.Abs(attendu.Top - camera.Viewport.Top), 0.001f);
        Assert.Equal(0, MathF.Abs(attendu.Right - camera.Viewport.Right) + MathF.Abs(attendu.Bottom - camera.Viewport.Bottom), 0.001f);
    }

    [Theory]
    [InlineData(1080, 1920)]
    [InlineData(1080, 2700)]
    [InlineData(1920, 1080)]
    public void The_home_camera_sees_exactly_a_canvas_that_is_wide_enough(int largeur, int hauteur)
    {
        Screen.Size = new(largeur, hauteur);
        var camera = stage.Add(M3Camera.CreerHome());
        // Dividing by 200 takes half the canvas at 100 layout units to a world unit, which is its
        // upper right corner. That has to land on (1, 1) of the viewport.
        var coin = camera.WorldToViewport(new(M3Camera.CanvasHome / 200, 0));
        Assert.Equal(0, Vector2.Distance(Vector2.One, coin), 0.001f);
        Assert.InRange(M3Camera.CanvasHome.X, 649.9f, 820);
    }

    [Theory]
    [InlineData(1541, 5.94f, 3.25f)]
    [InlineData(1888, 7.315f, 4.425f)]
    [InlineData(2235, 8.69f, 5.6f)]
    public void Forbidden_zones_grow_with_the_field(float largeur, float haute, float basse)
    {
        // This call stores the proportions that the two getters read, so it must come first. Both
        // sizes grow in a straight line: 347 more in width adds 1.375 above and 1.175 below.
        M3Camera.CalculeProportions(largeur);
        Assert.Equal(haute, M3Camera.GetZoneTallInterditeSize(), 0.001f);
        Assert.Equal(basse, M3Camera.GetZoneBottomInterditeSize(), 0.001f);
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
        var journal = new List<string>();
        var champ = new Custom_TMP_TextInput("Ton nom") { Size = new(300, 60), MaxChar = 8 };
        champ.OnKeyboardOpenedEvent += () => journal.Add("ouvert");
        champ.OnKeyboardClosedEvent += () => journal.Add("fermé");
        champ.OnKeyboardHeightChangedEvent += hauteur => journal.Add(hauteur > 0 ? "place" : "0");
        stage.Add(new Canvas { champ });

        stage.Click(540, 960).Type("<b>👨‍⚕️🏃‍♂️ été comme hiver");
        // Angle brackets are dropped and the letter b stays. The limit of 8 counts UTF-16 units: b
        // is 1, the doctor with its joiner, sign and selector 5, the runner 2. The rest of the
        // runner's sequence is cut.
        Assert.Equal("b👨‍⚕️🏃", champ.text);
        // A click away from the field closes it, and the height of 0 is told after the closing.
        stage.Click(540, 100);
        Assert.Equal(["ouvert", "place", "fermé", "0"], journal);
    }
}
