using System.Numerics;

namespace Pellomar.Engine;

public enum PointerPhase
{
    /// <summary>Not pressed: a mouse that only moves.</summary>
    Hover,
    Began,
    Held,
    Ended,
    Cancelled,
}

/// <summary>The mouse or one finger in this frame, in pixels of the logical <see cref="Screen"/>.</summary>
/// <param name="Delta">How far it has moved since the last frame.</param>
/// <param name="Start">Where it was last pressed.</param>
public readonly record struct Pointer(int Id, Vector2 Position, Vector2 Delta, PointerPhase Phase, Vector2 Start)
{
    public bool IsDown => Phase is PointerPhase.Began or PointerPhase.Held;

    public bool HasEnded => Phase is PointerPhase.Ended or PointerPhase.Cancelled;
}
