/*
 * Turns the options of the tour command into one run: a simulated game, an album for its pictures
 * and a single player who goes through the chapters in order. The chapters share that game, so
 * each starts from the state the one before it left. What the run finds goes into a report, whose
 * end gives the exit code.
 */
using System.CommandLine;
using Pellomar.App;

namespace Pellomar.Trials;

/// <summary>Plays the game from its first start as a new player would, and writes a picture of every screen on the way.</summary>
public static class TourCommand
{
    private static readonly Action<Newcomer>[] chapters =
    [
        FirstSteps.Play, FirstMatch.Play, PotsChapter.Play, CardsChapter.Play, ShopChapter.Play, ClanChapter.Play, PeopleChapter.Play,
        IslandChapter.Play, SettingsChapter.Play, SeasonChapter.Play,
    ];

    public static Command Create()
    {
        var pictures = new Option<DirectoryInfo>("--pictures") { HelpName = "DIR", Description = "where to put them", Required = true };
        var language = new Option<string>("--language") { Description = "the language of the device", DefaultValueFactory = _ => "en" };
        var screen = SceneProgram.ScreenOption();
        language.AcceptOnlyFromAmong("en", "fr");

        var command = new Command("tour", "play as a new player would, and write a picture of every screen") { pictures, language, screen };
        command.SetAction(options =>
        {
            // Without the option, the screen keeps the size it has.
            Screen.Size = options.GetValue(screen) ?? Screen.Size;
            return Run(options.GetValue(pictures)!, options.GetValue(language)!);
        });
        return command;
    }

    private static int Run(DirectoryInfo pictures, string language)
    {
        using var report = new Report();
        using var game = new SimulatedGame();
        using var album = new Album(pictures);
        var player = new Newcomer(game, album);
        TestServer.SetLanguage(language);
        try
        {
            foreach (var chapter in chapters) chapter(player);
            // Reached when no chapter met a dead end; otherwise the sights of chapters not played
            // would be listed as missed too.
            report.None("unseen", Sights.Check(album.Seen));
        }
        catch (DeadEndException end)
        {
            // Shows where she got stuck, while the game is still alive. The remaining chapters are
            // skipped, but the checks below still run.
            album.Take(game.Stage, "dead-end");
            report.None("stuck", [end.Message]);
        }

        report.None("errors", report.Errors);
        report.None("warnings", report.Warnings);
        report.None("texts.missing", album.BadTexts);
        report.None("texts.cramped", album.CrampedTexts);
        var exitCode = report.End();
        report.Show("screens", album.Count);
        return exitCode;
    }
}
