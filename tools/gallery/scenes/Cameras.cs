/*
 * Shows one grid of fifteen towers through two cameras, each drawing to its own half of the
 * screen. Trembling starts a shake and then queues itself again, for as long as the scene runs.
 */
namespace Pellomar.Gallery.Scenes;

public static class Cameras
{
    /// <summary>One world in two cameras: the upper one trembles, the lower one is turned.</summary>
    public static SceneObject TwoCameras()
    {
        // A viewport is given as two opposite corners, so the halves meet at 0.5.
        var scene = new SceneObject("cameras")
        {
            new Camera { Viewport = new(0, 0.5f, 1, 1), ViewHeight = 9, Background = new(0xff8fd3f0), Position = new(0, 3) },
            new Camera { Viewport = new(0, 0, 1, 0.5f), ViewHeight = 6, Background = new(0xffffd9a0), Position = new(1, 3), Rotation = 8 },
        };
        for (var row = 2; row >= 0; row--)
            for (var column = -2; column <= 2; column++)
                scene.Add(new Sprite($"towers/{row + 1}") { Position = new(column * 1.5f, row * 2), Scale = new(0.7f) });
        scene.Add(new Trembling());
        return scene;
    }

    private sealed class Trembling : Component
    {
        protected override void OnStart() => Shake();

        private void Shake()
        {
            Stage.Find<Camera>()!.Shake(0.5f, 0.1f);
            // The shake lasts 0.5 and the next comes after 2, which leaves about 1.5 of rest.
            After(2, Shake);
        }
    }
}
