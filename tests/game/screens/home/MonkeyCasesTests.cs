using System.Globalization;
using Pellomar.Gallery;
using Pellomar.Game.Shell;
using Pellomar.Server;
using Pellomar.Trials;

namespace Pellomar.Tests.Game.Screens.Home;

/// <summary>What the monkey of the trials has found, as the fewest gestures that showed it.</summary>
public sealed class MonkeyCasesTests : AtHome
{
    /// <param name="gestures">What is clicked, by name or caption, if it takes a click, and seconds between; replies are held from "late"
    /// to "replies".</param>
    [Theory]
    // Header and bar, on their way out, led to a page that then had neither.
    [InlineData("arena, flowers")]
    [InlineData("settings-button, 1, Contact us, 0.15, nav 4")]
    // The header, shown for a gift, led away from the player's own challenge, which locks the bar.
    [InlineData("nav 3, 1, Give, 0.5, Friendly duel, gems")]
    // The road stayed for ever when its page was left while it faded.
    [InlineData("arena, 1, close-road, 0.13, nav 0")]
    // Spells were cast on a page that slept.
    [InlineData("late, pot-action, nav 0, 2, replies")]
    [InlineData("pot-action, 2, swipe, 1.5, sooner")]
    // The drawing of a card of several fighters was looked for under the card's number.
    [InlineData("nav 1, 1, training, 3")]
    public void The_home_can_be_got_back_to_and_the_log_is_clean(string gestures)
    {
        using var report = new Report();
        var keeper = new Keeper(Stage);
        Server.LogIn(SamplePlayer.InArena(5) + SampleHome.WithPot(TypePot.NONE) + WithThreeStrawberries);
        OtherPlayers.LivelyClan();
        Stage.Scenes.Load(GameScenes.Start);
        Assert.Null(keeper.GetHome());

        foreach (var gesture in gestures.Split(", "))
        {
            if (gesture == "late") Server.Network.Next().HoldBack();
            else if (gesture == "replies") Server.Network.Release();
            else if (gesture == "swipe") Stage.Drag(new(300, 1000), new(540, 1000), frames: 4).Click(1000, 350);
            else if (float.TryParse(gesture, CultureInfo.InvariantCulture, out var seconds)) Stage.Advance(seconds);
            else if (Stage.FindReachable(gesture) is { } target) Stage.Click(target, thenWait: 0);
        }

        Stage.Advance(1);
        Assert.Null(keeper.GetHome());
        Assert.Empty(report.Errors.Concat(report.Warnings));
    }

    private static void WithThreeStrawberries(Player player)
    {
        player.AddCards(CardId.Fighter(FruitNom.TRIPLEfraise), 1);
        player.Deck.Fighters[0] = FruitNom.TRIPLEfraise;
    }
}
