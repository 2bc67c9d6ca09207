/*
 * Presses the replay's speed and pause buttons and picks a face from the emote menu, reading the
 * result from the clock's scale and the list of favourites.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;

namespace Pellomar.Tests.Game.Looks;

/// <summary>The buttons of a match beside its cards, pressed with the pointer.</summary>
public sealed class CommandsTests : OnScreen
{
    [Fact]
    public void A_replay_goes_through_its_speeds_and_keeps_the_one_chosen_during_a_pause()
    {
        Show(Pellomar.Gallery.Scenes.Match.ReplayControls);
        Stage.Advance(6);
        string[] buttons = ["speed", "speed", "pause", "speed", "pause", "speed"];

        // Select is lazy, so the buttons are pressed only when ToList runs below. The speeds go 1,
        // 2, 4, 0.5, 1; pressing during the pause leaves the scale at 0 but moves the choice on to
        // 0.5.
        var speeds = buttons.Select(button =>
        {
            Touch(button);
            return Time.Scale;
        });

        Assert.Equal([2, 4, 0, 0, 0.5f, 1], speeds.ToList());
    }

    [Fact]
    public void A_face_from_the_page_that_a_swipe_brings_is_sent_and_becomes_a_favourite()
    {
        Stage.Scenes.Load(Battlefield.Scene);
        Stage.Advance(8);
        Touch("emotes-button");
        Stage.Advance(0.5f);

        Stage.Drag(Stage.Find("emote 3")!.WorldPosition, Stage.Find("emote 1")!.WorldPosition).Advance(0.6f);
        Touch("emote 2");
        Stage.Advance(0.5f);

        Assert.Equal([4, 0, 2, 3], Emotes.GetPage(0));
        Assert.False(Stage.Find("emotes-menu")!.Active);
    }
}
