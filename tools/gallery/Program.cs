using Pellomar.App;
using Pellomar.Gallery;

// Drawings and sounds are read where they are written: a change shows without a build.
var assets = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../../../assets"));
if (Directory.Exists(assets)) (Pictures.Folder, Sounds.Folder) = (Path.Combine(assets, "art"), Path.Combine(assets, "sounds"));

Wiring.Install();
GalleryScenes.Register();
return new SceneProgram("Pellomar gallery", GalleryScenes.List) { Prepare = Prepare }.Run(args);

static void Prepare(Runner runner)
{
    _ = new TestServer();
    _ = new Workbench(runner);
}
