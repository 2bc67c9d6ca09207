/*
 * Defines the monkey command and runs the trial behind it. Run sets up a simulated game with its
 * server, weather and neighbours, then alternates between a stretch in which the monkey plays amid
 * trouble and a calm one in which the keeper must get back to the battle page. What went wrong is
 * gathered on the way and told to the report, whose End gives the exit code. Monkey, weather and
 * neighbours share one seeded Random, so a draw added to one shifts the others.
 */
using System.CommandLine;
using Pellomar.Game.Shell;
using Pellomar.Server;

namespace Pellomar.Trials;

/// <summary>Lets a monkey loose on the home, over a bad line. Now and then a <see cref="Keeper"/> takes over, and must get home.</summary>
public static class MonkeyCommand
{
    private const float secondsBetweenChecks = 60;
    private const int championsArena = 14, maxDeadEnds = 5;

    public static Command Create()
    {
        var minutes = new Argument<int>("MINUTES") { Description = "how much game time to spend at home", DefaultValueFactory = _ => 30 };
        var seed = new Option<int>("--seed") { HelpName = "N", Description = "the same seed, the same run", DefaultValueFactory = _ => 1 };
        var trace = new Option<bool>("--trace") { Description = "print every gesture among the lines of the log" };
        var command = new Command("monkey", "click, drag and type at random on the home, with late and refused replies")
        {
            minutes,
            seed,
            trace,
        };
        command.SetAction(options => Run(options.GetValue(minutes), options.GetValue(seed), options.GetValue(trace)));
        return command;
    }

    private static int Run(int minutes, int seed, bool trace)
    {
        using var report = new Report(showLog: trace);
        using var game = new SimulatedGame(seed);
        using var renderer = new Renderer();
        var random = new Random(seed);
        var monkey = new Monkey(game.Stage, random);
        var keeper = new Keeper(game.Stage);
        List<string> stuck = [];

        var neighbours = MoveIn(game.Server, random);
        var weather = new Weather(game.Server, random);
        var restarts = new Restarts(game.Server, weather, report);
        // Only links opened after this call are wrapped, so it has to precede the loading of the
        // start scene.
        BusyLink.PlugIn(weather, neighbours);
        game.Stage.Scenes.Load(GameScenes.Start);
        game.Stage.Add(new SceneObject("world") { KeepAcrossScenes = true, Contents = { weather, neighbours, restarts } });

        // Only time at home counts: 30 minutes mean 1800 seconds there, and matches and loading
        // make the run longer. The fifth dead end stops it early.
        while (monkey.SecondsAtHome < minutes * 60 && stuck.Count < maxDeadEnds)
        {
            weather.Enabled = true;
            neighbours.AreQuiet = false;
            monkey.Play(secondsBetweenChecks);
            renderer.Capture(game.Stage, 0.2f).Dispose();
            // Calm comes before the keeper's turn, since a refused reply or a neighbour's act
            // could otherwise be taken for a home that no longer obeys.
            weather.Enabled = false;
            neighbours.AreQuiet = true;
            if (keeper.GetHome() is not { } obstacle) continue;

            stuck.Add($"at {Time.UnscaledNow:0} s, {obstacle}");
            weather.Sleep(TimeSpan.FromHours(1));
        }

        report.Show("gestures", monkey.Gestures);
        report.AtLeast("screens", monkey.Seen.Count, 1);
        report.AtLeast("requests", game.Server.Network.Posts.Count, 1);
        report.Show("requests.kinds", game.Server.Network.Posts.Select(post => (post.Service, post.Form.RequestKind)).Distinct().Count());
        report.Show("replies.late", weather.Late);
        report.Show("replies.refused", weather.Refused);
        report.AtLeast("others.actions", neighbours.ActionCount, 1);
        report.Show("others.quicker", neighbours.Forestalled);
        // A line that the weather explains is the trial's own doing and is left out.
        report.None("errors", [.. report.Errors.Concat(report.Warnings).Where(line => !weather.Explains(line))]);
        report.None("restarts.unexplained", restarts.Surprises);
        report.None("stuck", stuck);
        return report.End();
    }

    /// <summary>
    /// A well-off player for whom all pages are open, with a clan, friends, letters and past matches. Every other one is a champion.
    /// </summary>
    private static Neighbours MoveIn(TestServer server, Random random)
    {
        // The upper bound of Next is excluded, so those who are no champions get an arena from 4
        // to 13.
        server.LogIn(
            SamplePlayer.InArena(random.Next(2) == 0 ? championsArena : random.Next(4, championsArena)) + SamplePlayer.WithATendedIsland
                + Weather.FillThePurse);
        var mates = OtherPlayers.LivelyClan((Rank)random.Next(4), weekend: random.Next(2) == 0, chest: true);
        var friends = OtherPlayers.Friends();
        OtherPlayers.History();
        OtherPlayers.Inbox();
        // This comes last because the constructor reads which clan the player is in.
        return new(server, mates, [.. friends, OtherPlayers.Person("Clovis"), OtherPlayers.Person("Amandine")], random);
    }
}
