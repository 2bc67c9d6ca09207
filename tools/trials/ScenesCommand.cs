using System.CommandLine;
using Pellomar.Gallery;
using Pellomar.Game.Util;
using SkiaSharp;

namespace Pellomar.Trials;

/// <summary>A picture of every scene of the gallery, to lay side by side. No scene may complain in the log.</summary>
public static class ScenesCommand
{
    private const float seconds = 3, pictureScale = 0.5f;

    /// <summary>They show what a missing drawing and an error look like.</summary>
    private static readonly string[] faultyOnPurpose = ["DrawingParts", "Dialogue"];

    public static Command Create()
    {
        var pictures = new Option<DirectoryInfo>("--pictures") { HelpName = "DIR", Required = true };
        var language = new Option<string>("--language") { HelpName = "en|fr", DefaultValueFactory = _ => "en" };
        var command = new Command("scenes", "run every scene of the gallery, and write its picture") { pictures, language };
        command.SetAction(options => Run(options.GetValue(pictures)!, options.GetValue(language)!));
        return command;
    }

    private static int Run(DirectoryInfo pictures, string language)
    {
        using var report = new Report();
        List<string> complaints = [];
        var scene = "";
        Log.Written += line =>
        {
            if (line.Split(':')[0] is "warning" or "error" && !faultyOnPurpose.Contains(scene)) complaints.Add($"{scene}: {line}");
        };

        pictures.Create();
        GalleryScenes.Register();
        using var renderer = new Renderer();
        foreach (var name in GalleryScenes.Names)
        {
            scene = name;
            Maison.Oublier();
            Vitrine.Langue = language;
            using var server = new TestServer();
            using var stage = new Stage();
            stage.Scenes.Load(name);
            stage.Advance(seconds);
            using var picture = renderer.Capture(stage, pictureScale);
            using var png = picture.Encode(SKEncodedImageFormat.Png, quality: 100);
            File.WriteAllBytes(Path.Combine(pictures.FullName, $"{name}.png"), png.ToArray());
            if (renderer.Drawn == 0) complaints.Add($"{name}: nothing is drawn");
        }

        report.Show("scenes", GalleryScenes.Names.Count());
        report.None("complaints", complaints);
        return report.End();
    }
}
