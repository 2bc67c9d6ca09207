using System.CommandLine;
using Pellomar.Game.Shell;
using Pellomar.Server;

namespace Pellomar.Trials;

/// <summary>Lets a monkey loose on the home, over a bad line. Now and then somebody sensible takes over, and must get home.</summary>
public static class MonkeyCommand
{
    private const float secondsBetweenChecks = 60;

    public static Command Create()
    {
        var minutes = new Argument<int>("MINUTES") { Description = "of game time on the home", DefaultValueFactory = _ => 30 };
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
        using var rig = new Rig(seed);
        using var renderer = new Renderer();
        var random = new Random(seed);
        var monkey = new Monkey(rig.Stage, random);
        var keeper = new Keeper(rig.Stage);
        List<string> stuck = [];

        var mates = MoveIn(rig.Server, random);
        var weather = new Weather(rig.Server, mates, random);
        rig.Stage.Scenes.Load(ScenesDuJeu.Depart);
        rig.Stage.Add(new SceneObject("weather") { KeepAcrossScenes = true, Contents = { weather } });

        while (monkey.SecondsAtHome < minutes * 60 && stuck.Count == 0)
        {
            weather.Enabled = true;
            monkey.Play(secondsBetweenChecks);
            renderer.Capture(rig.Stage, 0.2f).Dispose();
            weather.Enabled = false;
            if (keeper.GetHome() is { } obstacle) stuck.Add($"at {Time.UnscaledNow:0} s, {obstacle}");
        }

        report.Show("gestures", monkey.Gestures);
        report.AtLeast("screens", monkey.Seen.Count, 1);
        report.AtLeast("requests", rig.Server.Line.Posts.Count, 1);
        report.Show("requests.kinds", rig.Server.Line.Posts.Select(post => (post.Service, post.Form.Demand)).Distinct().Count());
        report.Show("replies.late", weather.Late);
        report.Show("replies.refused", weather.Refused);
        report.None("errors", [.. report.Errors.Concat(report.Warnings).Where(line => !weather.Explains(line))]);
        report.None("stuck", stuck);
        return report.End();
    }

    /// <summary>A well-off player for whom all pages are open, with a clan, friends, letters and matches behind him.</summary>
    /// <returns>His clan mates.</returns>
    private static TestClient[] MoveIn(TestServer server, Random random)
    {
        server.LogIn(Someone.InArena(random.Next(4, 12)) + Someone.WithATendedIsland + Weather.FillThePurse);
        var mates = Company.LivelyClan((Rank)random.Next(4), weekend: random.Next(2) == 0, chest: true);

        // He would not come to the duel that he offers.
        mates[5].Act(ClanEvents.CancelDuel, ("ID_chat_event", mates[5].LastItem()));
        Company.Friends();
        Company.History();
        Company.Inbox();
        return mates;
    }
}
