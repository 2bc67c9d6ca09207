using System.Numerics;

namespace Pellomar.Engine;

/// <summary>Finds what lies under a point of the screen.</summary>
internal static class Hits
{
    public static SceneObject? At(Stage stage, Vector2 point) => (stage, point) is ({ Root.IsDestroyed: true }, _) ? stage.Root : null;
}
