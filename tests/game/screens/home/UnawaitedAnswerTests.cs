/*
 * Checks that a server's answer raises no error dialog once the scene that asked for it has gone.
 * Each case names a scene and the button that sends the request; the test holds the reply, swaps
 * the scene for an empty one and only then releases it.
 */
using Pellomar.Gallery.Scenes;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;

namespace Pellomar.Tests.Game.Screens.Home;

/// <summary>A friend takes up a challenge while the player waits for the server: the answer finds nobody at home.</summary>
public sealed class UnawaitedAnswerTests : AtHome
{
    /// <summary>Where the player is, and the button that asks.</summary>
    private static readonly Dictionary<string, (Func<SceneObject> Scene, string FindButton)> cases = new()
    {
        ["bonus of a match"] = (Pots.AfterVictory, "bonus"),
        ["pot after a match"] = (Pots.AfterVictory, "open"),
        ["both"] = (Pots.AfterVictory, "jackpot"),
        ["royal pot"] = (HomeShop.BuyPot, "750"),
        ["island's pot"] = (IslandScenes.IslandPots, "Collect"),
        ["island's new pot"] = (IslandScenes.IslandPots, "Plant"),
        ["booster"] = (IslandScenes.IslandMyBoosters, "Use"),
        ["barracks"] = (IslandScenes.IslandChoice, "Remove"),
    };

    public static TheoryData<string> Cases => [.. cases.Keys];

    [Theory]
    [MemberData(nameof(Cases))]
    public void An_answer_that_comes_after_the_home_has_gone_is_no_error(string what)
    {
        Stage.Add(cases[what].Scene());
        Stage.Advance(3);
        // Gives gems enough that a purchase is not turned away before it reaches the server.
        // Refresh follows so that the client knows of them before the click.
        Server.Change(static player => player.Gems = 5000);
        Server.Refresh();

        // Applies to the next request, so it has to stand before the click.
        Server.Network.Next().HoldBack();
        Stage.Click(cases[what].FindButton).Scenes.Load(GameShell.EmptyScene);
        GameModules.ChangeScene();
        Stage.Advance(0.1f);
        // Exactly one held reply proves that the click did ask the server. With none, the test
        // would pass without testing anything.
        Assert.Equal(1, Server.Network.Release());
        Stage.Advance(1);

        Assert.Null(NativeDialogs.Current);
    }
}
