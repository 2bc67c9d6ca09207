using System.Numerics;

namespace Pellomar.Engine;

public partial class SceneObject
{
    internal SortGroup? sortGroup;
    internal Crop? crop;
    private Look? look;

    /// <summary>Opacity, tint, greyness and flash of this whole branch.</summary>
    public Look Look => look ??= new();

    /// <summary>
    /// The branch runs and keeps its place, but is neither drawn nor pointed at: for what is out of sight, or not in its place yet.
    /// </summary>
    public bool IsCulled { get; set; }

    /// <summary>
    /// True for what lies on the screen itself, in front of all cameras: one world unit is one pixel, (0, 0) the lower left corner.
    /// </summary>
    protected internal virtual bool OnScreen => false;

    /// <summary>No crop above hides that point of the world.</summary>
    internal bool IsShownAt(Vector2 point)
    {
        for (var at = this; at is not null; at = at.Parent)
            if (at.crop is { } crop && !crop.Shows(point)) return false;

        return true;
    }

    /// <summary>Lists what is to be drawn. Hidden branches are not visited.</summary>
    internal void Gather(RenderQueue queue, DrawList list, in Inherited above)
    {
        var state = look is null ? above : queue.Inherit(look, above);
        if (state.Alpha <= 0) return;

        if (crop is not null) state = queue.Inherit(crop, state);
        if (OnScreen) list = queue.Screen;
        if (sortGroup is not null) list = queue.Group(sortGroup, list, state);
        if (this is Visual { Alpha: > 0 } visual) list.Add(visual, state);
        foreach (var child in children)
            if (child is { ActiveInTree: true, IsCulled: false }) child.Gather(queue, list, state);
    }
}
