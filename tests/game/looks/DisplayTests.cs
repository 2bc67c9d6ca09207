/*
 * Feeds fixed input to three calculations of the match display, without a stage: the places of
 * cards in a replay, the reading of swipes, and the dashes that show a range.
 */
using Pellomar.Game.Hud;
using static Pellomar.Game.Hud.GestionEmotes;

namespace Pellomar.Tests.Game.Looks;

/// <summary>What the display of a match computes.</summary>
public sealed class DisplayTests
{
    /// <summary>
    /// The array of shown cards is changed in place. With hand 1, 3, 4, 5, card 2 is gone and 5
    /// takes its place; a mere change of order moves nothing; with hand 1, 1, 3, 4 no new card
    /// exists, so 2 stays.
    /// </summary>
    [Theory]
    [InlineData(new[] { 0, 0, 0, 0 }, new[] { 1, 2, 3, 4 }, new[] { 1, 2, 3, 4 })]
    [InlineData(new[] { 1, 2, 3, 4 }, new[] { 1, 3, 4, 5 }, new[] { 1, 5, 3, 4 })]
    [InlineData(new[] { 1, 2, 3, 4 }, new[] { 4, 3, 2, 1 }, new[] { 1, 2, 3, 4 })]
    [InlineData(new[] { 1, 2, 3, 4 }, new[] { 1, 1, 3, 4 }, new[] { 1, 2, 3, 4 })]
    public void In_a_replay_a_card_keeps_its_place_while_it_is_in_the_hand(int[] shownCards, int[] hand, int[] after)
    {
        StackReplay.UpdateStacksReplays(shownCards, hand);

        Assert.Equal(after, shownCards);
    }

    [Theory]
    [InlineData(24, 0, Swipe.None)]
    [InlineData(-25, 0, Swipe.Next)]
    [InlineData(60, -65, Swipe.Previous)]
    [InlineData(10, -30, Swipe.Close)]
    [InlineData(10, 80, Swipe.None)]
    public void Swipes_turn_the_pages_of_emotes_or_close_them(float x, float y, Swipe gesture) => Assert.Equal(gesture, Read(new(x, y)));

    [Fact]
    public void The_dotted_way_of_a_whirl_goes_to_the_end_of_one_floor_and_on_along_the_other()
    {
        var dashes = RangeGuide.Dashes((Floor.bottom, 10), (Floor.up, 4), radius: 1).ToList();

        Assert.Equal([Floor.bottom, Floor.bottom, Floor.up, Floor.up], dashes.Select(dash => dash.Floor));
        // The lower dashes run on from 10, and the upper ones stop below 3, which is the target 4
        // less the radius 1.
        Assert.All(dashes, dash => Assert.True(dash.Floor == Floor.bottom ? dash.X is > 10 and < 14 : dash.X < 3));
    }
}
