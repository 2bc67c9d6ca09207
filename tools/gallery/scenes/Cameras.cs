namespace Pellomar.Gallery.Scenes;

public static class Cameras
{
    /// <summary>One world in two cameras: flat above, in perspective and trembling below.</summary>
    public static SceneObject TwoCameras()
    {
        var scene = new SceneObject("cameras")
        {
            new Camera("flat") { Viewport = new(0, 0.5f, 1, 1), ViewHeight = 6.4f, Background = new(0xff8fd3f0), Position = new(0, 1.2f) },
            new Camera("deep")
            {
                Viewport = new(0, 0, 1, 0.5f),
                Perspective = true,
                FieldOfView = 40,
                Background = new(0xffffd9a0),
                Position3 = new(1.5f, 2.2f, -9),
                Angles = new(6, -8, 0),
                Depth = 1,
            },
        };
        for (var row = 5; row >= 0; row--)
            for (var column = -2; column <= 2; column++)
                scene.Add(new Sprite($"towers/{row % 3 + 1}") { Position3 = new(column * 1.5f, 0, row * 2), Scale = new(0.7f) });
        scene.Add(new Trembling());
        return scene;
    }

    private sealed class Trembling : Component
    {
        protected override void OnStart() => Shake();

        private void Shake()
        {
            Stage.Find<Camera>()!.Shake(0.5f, 0.1f);
            After(2, Shake);
        }
    }
}
