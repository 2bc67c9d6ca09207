namespace Pellomar.Gallery;

/// <summary>Lets a scene do something by itself after some seconds.</summary>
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
