/*
 * Checks that emotes come in pages of four, with the stored favourites in front and the others
 * behind them in their own order.
 */
using Pellomar.Game.Flow;
using Pellomar.Game.Util;

namespace Pellomar.Tests.Game.Rules;

public sealed class EmotesTests : FreshModels
{
    [Fact]
    public void An_emote_from_the_back_pages_becomes_the_first_favourite()
    {
        Assert.Equal([0, 2, 3, 7], Emotes.GetPage(0));
        Assert.Equal([8, 9, 10, 11], Emotes.GetPage(2));

        Emotes.AddFavorite(9);
        Assert.Equal([9, 0, 2, 3], Emotes.GetPage(0));
        Assert.Equal([1, 4, 5, 6], Emotes.GetPage(1));
        Assert.Equal([7, 8, 10, 11], Emotes.GetPage(2));
    }

    [Fact]
    public void Favourites_that_make_no_sense_are_forgotten()
    {
        // 99 is no known emote, so the first page falls back to its usual four.
        DeviceStore.Settings.Set("fav2", 99);
        Assert.Equal([0, 2, 3, 7], Emotes.GetPage(0));
    }
}
