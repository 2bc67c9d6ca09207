/*
 * Checks that a window larger than its room is scaled down, and that a fitted size stays put.
 */
namespace Pellomar.Tests.Engine;

public class GameWindowTests
{
    [Theory]
    [InlineData(546, 972, 388, 691)]
    [InlineData(1600, 900, 1228, 691)]
    [InlineData(2000, 500, 1229, 307)]
    [InlineData(683, 768, 683, 768)]
    public void A_window_shrinks_in_its_own_shape_and_only_where_there_is_no_room_for_it(int width, int height, int toWidth, int toHeight)
    {
        var room = (1366, 768);
        // Shrinking aims at nine tenths of the room: 1600x900 is scaled by 768 * 0.9 / 900 =
        // 0.768, giving 1228x691.
        var size = GameWindow.Fit((width, height), room);

        Assert.Equal((toWidth, toHeight), size);
        Assert.Equal(size, GameWindow.Fit(size, room));
    }
}
