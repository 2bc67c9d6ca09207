/*
 * Runs the chosen gallery scenes one after another, each in a fresh simulated game, and takes a
 * picture of each. Create reads the options into static settings and picks the scenes by name; Run
 * plays them and collects what the log says meanwhile. One Report and one Album span all scenes,
 * and their figures decide the exit code.
 */
using System.CommandLine;
using Pellomar.App;
using Pellomar.Gallery;
using Pellomar.Game.Models;

namespace Pellomar.Trials;

/// <summary>A picture of every scene of the gallery, to lay side by side. No scene may complain in the log.</summary>
public static class ScenesCommand
{
    /// <summary>They show what a missing drawing and an error look like.</summary>
    private static readonly string[] faultyOnPurpose = ["DrawingParts", "Dialogue"];

    public static Command Create()
    {
        var names = new Argument<string[]>("NAME") { Description = "only scenes whose names begin with this" };
        var pictures = new Option<DirectoryInfo>("--pictures") { HelpName = "DIR", Description = "where to put them", Required = true };
        var language =
            new Option<string>("--language") { Description = "the language of the game's texts", DefaultValueFactory = _ => "en" };
        var screen = SceneProgram.ScreenOption();
        language.AcceptOnlyFromAmong("en", "fr");

        var command = new Command("scenes", "run every scene of the gallery, and write its picture") { names, pictures, language, screen };
        command.SetAction(options =>
        {
            Screen.Size = options.GetValue(screen) ?? Screen.Size;
            SampleHome.Language = options.GetValue(language)!;
            // The given names are alternatives, so a scene that matches several still runs once,
            // in the gallery's order.
            var wanted = options.GetValue(names) is [_, ..] given ? given : [""];
            return Run(
                [.. GalleryScenes.Names.Where(name => wanted.Any(start => name.StartsWith(start, StringComparison.Ordinal)))],
                options.GetValue(pictures)!);
        });
        return command;
    }

    private static int Run(List<string> scenes, DirectoryInfo pictures)
    {
        using var report = new Report();
        using var album = new Album(pictures);
        List<string> complaints = [];
        GalleryScenes.Register();
        foreach (var name in scenes)
        {
            // Report's lists only grow, so these counts mark where this scene's lines begin. They
            // are taken before the game is built, so that trouble during its start is counted too.
            var (errors, warnings) = (report.Errors.Count, report.Warnings.Count);
            using var game = new SimulatedGame();
            // The language is set after the constructor, which resets the game's modules, and
            // before the scene loads.
            TestServer.SetLanguage(SampleHome.Language);
            LocaleParser.LoadOffline(SampleHome.Language);
            game.Stage.Scenes.Load(name);
            game.Stage.Advance(GalleryScenes.ShownAt(name));
            album.Take(game.Stage, name);
            // These scenes still run and have their picture taken; only their log lines are not
            // held against them.
            if (!faultyOnPurpose.Contains(name))
                complaints.AddRange(report.Errors.Skip(errors).Concat(report.Warnings.Skip(warnings)).Select(line => $"{name}: {line}"));
        }

        // Fails a run whose names match no scene, which would otherwise pass without having looked
        // at anything.
        report.AtLeast("scenes", album.Count, 1);
        report.None("complaints", complaints);
        report.None("texts.missing", album.BadTexts);
        report.None("texts.cramped", album.CrampedTexts);
        return report.End();
    }
}
