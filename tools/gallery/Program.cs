/*
 * Starts the gallery: points pictures and sounds at the source folder if there is one, installs
 * the wiring, registers the scenes, and then runs a SceneProgram with a workbench and the icon
 * tool.
 */
using System.CommandLine;
using Pellomar.App;
using Pellomar.Gallery;

// Drawings and sounds are read where they are written: a change shows without a build.
var assets = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../../../assets"));
if (Directory.Exists(assets)) (Pictures.Folder, Sounds.Folder) = (Path.Combine(assets, "art"), Path.Combine(assets, "sounds"));

Wiring.Install();
GalleryScenes.Register();

// Parsing itself stores the choice in SampleHome.Language, which Workbench reads when it sets up.
var language = new Option<string>("--language")
{
    HelpName = "en|fr",
    Description = "the language of the game's texts",
    CustomParser = result => SampleHome.Language = result.Tokens[0].Value,
};
return new SceneProgram("Pellomar gallery", GalleryScenes.List)
{
    ShownAt = GalleryScenes.ShownAt,
    Prepare = static runner => _ = new Workbench(runner),
    Options = [language],
    Tools = [IconCommand.Create()],
}.Run(args);
