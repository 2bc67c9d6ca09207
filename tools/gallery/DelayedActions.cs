namespace Pellomar.Gallery;

/// <summary>What happens in a scene by itself.</summary>
public static class DelayedActions
{
    public static SceneObject DoAfter(this SceneObject scene, float seconds, Action action)
    {
        scene.Add(new Delay(seconds, action));
        return scene;
    }

    private sealed class Delay(float seconds, Action action) : Component
    {
        protected override void OnStart() => After(seconds, action);
    }
}
