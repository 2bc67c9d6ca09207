/*
 * Apres puts a component on the scene that schedules the action when it starts, and returns the
 * same scene for chaining.
 */
namespace Pellomar.Gallery;

/// <summary>What happens in a scene by itself.</summary>
public static class Differe
{
    public static SceneObject Apres(this SceneObject scene, float secondes, Action faire)
    {
        scene.Add(new Attente(secondes, faire));
        return scene;
    }

    private sealed class Attente(float secondes, Action faire) : Component
    {
        protected override void OnStart() => After(secondes, faire);
    }
}
