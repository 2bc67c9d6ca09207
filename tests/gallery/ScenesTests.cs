/*
 * Loads each registered gallery scene on a stage of its own, runs it for three seconds and
 * captures a frame, which must have drawn something; the scene's name is the failure message.
 */
using Pellomar.Gallery;
using Pellomar.Tests.Game;

namespace Pellomar.Tests.Gallery;

public class ScenesTests : FreshModels
{
    [Fact]
    public void Every_scene_of_the_gallery_runs_and_is_drawn()
    {
        GalleryScenes.Register();
        using var renderer = new Renderer();
        foreach (var name in GalleryScenes.Names)
        {
            using var stage = new Stage();
            stage.Scenes.Load(name);
            stage.Advance(3);
            renderer.Capture(stage, 0.2f).Dispose();
            Assert.True(renderer.Drawn > 0, name);
        }
    }
}
