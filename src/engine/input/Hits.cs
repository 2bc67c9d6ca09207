/*
 * Answers what lies under a point from a draw queue that Look fills, so At searches the entries of
 * the last Look. The screen list comes first, then the world list through the running cameras,
 * then the stage's colliders; the first hit ends the search.
 */
using System.Numerics;

namespace Pellomar.Engine;

/// <summary>Finds what the player points at: the topmost element in the order of drawing, else the nearest collider.</summary>
internal sealed class Hits(Stage stage)
{
    private readonly RenderQueue queue = new();
    private readonly List<Collider> boxes = [];

    /// <summary>Collects what can be seen now, for <see cref="At"/> to search.</summary>
    public void Look() => queue.Collect(stage);

    public SceneObject? At(Vector2 point)
    {
        if (In(queue.Screen, point, Matrix4x4.Identity) is { } onScreen) return onScreen;

        // The last running camera is asked first, with its own projection, and only if its pixel
        // area holds the point.
        for (var i = Camera.Running.Count - 1; i >= 0; i--)
        {
            var camera = Camera.Running[i];
            if (camera.PixelArea.Contains(point.X, point.Y) && In(queue.World, point, camera.Projection()) is { } filmed) return filmed;
        }

        if (Camera.Main is not { } main) return null;

        stage.FindColliders(main.ScreenToWorld(point), boxes);
        return boxes.Count > 0 ? boxes[0].Owner : null;
    }

    private SceneObject? In(DrawList list, Vector2 point, in Matrix4x4 view)
    {
        // Backwards, as later entries are drawn on top; a miss inside a group goes on to the entry
        // below it.
        for (var i = list.Count - 1; i >= 0; i--)
        {
            ref readonly var entry = ref list[i];
            if (entry.Group is not null)
            {
                if (In(entry.Group, point, view) is { } hit) return hit;
            }
            else if (entry.Visual is Element { ActiveInTree: true, StopsPointer: true } element
                && element.Rect.Contains(SceneObject.PointUnder(point, element.World * view)) && element.IsReachable
                && IsShown(entry.From.Crop, point, view)) return element;
        }

        return null;
    }

    /// <summary>
    /// Crops form a chain that a negative index ends: with 3 leading to 1 and 1 to -1, the point
    /// must lie in both windows.
    /// </summary>
    private bool IsShown(int crop, Vector2 point, in Matrix4x4 view)
    {
        while (crop >= 0)
        {
            (var window, crop) = queue.Crops[crop];
            if (!window.Area.Contains(SceneObject.PointUnder(point, window.Place * view))) return false;
        }

        return true;
    }
}
