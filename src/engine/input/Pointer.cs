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
public readonly record struct Pointer(int Id, Vector2 Position, Vector2 Delta, PointerPhase Phase)
{
    public bool IsDown => Phase is PointerPhase.Began or PointerPhase.Held;

    public bool HasEnded => Phase is PointerPhase.Ended or PointerPhase.Cancelled;
}
