/*
 * Builds a command that gives its body a Report and a temporary folder, then turns the report into
 * the exit code. The body only records figures and need not return a result.
 */
using System.CommandLine;

namespace Pellomar.Trials;

/// <summary>The frame of a command that hunts for faults: a count, a seed, a folder that goes afterwards, and a report.</summary>
public static class Trial
{
    public delegate void Body(Report report, string folder, int count, int seed);

    public static Command Command(string name, string description, int usualCount, Body run)
    {
        var count = new Argument<int>("COUNT") { Description = "how many", DefaultValueFactory = _ => usualCount };
        var seed = new Option<int>("--seed") { HelpName = "N", Description = "the seed of all random draws", DefaultValueFactory = _ => 1 };
        var log = new Option<bool>("--log") { Description = "show the log" };
        var command = new Command(name, description) { count, seed, log };
        command.SetAction(options =>
        {
            using var report = new Report(options.GetValue(log));
            // The game's data folder is redirected before the body runs, so what the game stores
            // there lands in the temporary folder.
            var folder = DataFolder.Path = Directory.CreateTempSubdirectory("pellomar").FullName;
            run(report, folder, options.GetValue(count), options.GetValue(seed));
            Directory.Delete(folder, recursive: true);
            // End prints the last figure, so it has to follow the body's own.
            return report.End();
        });
        return command;
    }
}
