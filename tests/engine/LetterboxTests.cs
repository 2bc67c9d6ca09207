/*
 * Checks the mapping between window points, with y downwards, and screen pixels, with y upwards,
 * both ways.
 */
namespace Pellomar.Tests.Engine;

public class LetterboxTests
{
    [Theory]
    [InlineData(540, 960, 270, 480, 540, 960)]
    [InlineData(1000, 960, 230, 0, 0, 1920)]
    [InlineData(1000, 960, 770, 960, 1080, 0)]
    [InlineData(540, 1160, 540, 100, 1080, 1920)]
    [InlineData(1000, 960, 0, 480, -460, 960)]
    public void A_point_of_the_window_is_told_in_pixels_of_the_screen(float width, float height, float x, float y, float toX, float toY)
    {
        // A 1000x960 window shows the screen at half size between bars of 230, so x = 0 gives (0 -
        // 230) / 0.5 = -460, unclamped.
        var letterbox = Letterbox.Fit(new(1080, 1920), new(width, height));

        Assert.Equal(new Vector2(toX, toY), letterbox.ToScreen(new(x, y)));
        Assert.Equal(new Vector2(x, y), letterbox.ToWindow(new(toX, toY)));
    }
}
