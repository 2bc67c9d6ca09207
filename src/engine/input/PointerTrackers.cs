/*
 * Routes each pointer to the tracker of its id, after advancing the input and letting the shared
 * hits look once.
 */
using System.Numerics;

namespace Pellomar.Engine;

/// <summary>One tracker for the mouse and each finger.</summary>
internal sealed class PointerTrackers(Stage stage)
{
    private readonly List<PointerTracker> trackers = [];
    private readonly Hits hits = new(stage);

    public void Step()
    {
        Input.Advance();
        if (!Input.HasPointer) return;

        hits.Look();
        foreach (var pointer in Input.Pointers) Get(pointer.Id).Step(pointer);
        // Each tracker's step overwrites this, so the first pointer is put back.
        Input.Pointer = Input.Pointers[0];
    }

    /// <inheritdoc cref="Stage.FindClickTarget"/>
    public SceneObject? FindClickTarget(Vector2 point) =>
        Input.HasPointer ? PointerTracker.FindTarget(hits.At(point), Steps.Click) : null;

    /// <summary>
    /// Trackers are kept, since a press, drag or double click spans several steps.
    /// </summary>
    private PointerTracker Get(int id)
    {
        foreach (var known in trackers)
            if (known.Id == id) return known;

        trackers.Add(new(stage, hits, id));
        return trackers[^1];
    }
}
