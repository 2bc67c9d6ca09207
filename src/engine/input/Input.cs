using System.Numerics;
using System.Runtime.InteropServices;

namespace Pellomar.Engine;

/// <summary>What the player's pointer, fingers and keys do in this frame.</summary>
public static partial class Input
{
    private static readonly List<Pointer> touches = [];
    private static readonly HashSet<Key> held = [];
    private static readonly HashSet<Key> pressed = [];

    /// <summary>A screen that only knows fingers: nothing hovers over it.</summary>
    public static bool IsTouchScreen { get; internal set; }

    /// <summary>The mouse, or the first finger; inside a pointer step, the one that caused it.</summary>
    public static Pointer Pointer { get; internal set; }

    /// <summary>Where the mouse or the first finger is, or was last.</summary>
    public static Vector2 Position => pointers[0].Position;

    public static bool IsDown => pointers[0].IsDown;

    /// <summary>True in the frame in which the press begins.</summary>
    public static bool WentDown => pointers[0].Phase == PointerPhase.Began;

    /// <summary>True in the frame of the release.</summary>
    public static bool WentUp => pointers[0].HasEnded;

    /// <summary>Every finger that presses, and those lifted in this frame; a pressed mouse counts as one.</summary>
    public static ReadOnlySpan<Pointer> Touches => CollectionsMarshal.AsSpan(touches);

    /// <summary>The turn of the wheel in this frame, in notches.</summary>
    public static Vector2 Wheel { get; private set; }

    /// <summary>This press follows another one at the same place, as quickly as that of a double click.</summary>
    public static bool IsDoubleClick { get; internal set; }

    /// <summary>A click where the mouse is would do something.</summary>
    public static bool IsOverClickable { get; internal set; }

    /// <summary>The mouse is over a text that one can write in.</summary>
    public static bool IsOverText { get; internal set; }

    public static bool AnyKeyPressed { get; private set; }

    /// <summary>True in the frame in which the key goes down. While a text is being typed, its keys are not commands.</summary>
    public static bool IsPressed(Key key) => pressed.Contains(key);

    public static bool IsHeld(Key key) => held.Contains(key);

    /// <summary>Call it where a click must act only once: the quick presses that follow at the same place are ignored.</summary>
    public static void IgnoreQuickClicks() => IgnoresQuickClicks = true;

    /// <summary>Call it where players keep tapping quickly: the next press counts, even if it hits something else.</summary>
    public static void AllowQuickClicks() => AllowsQuickClicks = true;

    /// <summary>To be called in <c>OnDragStart</c>: hands the drag on to the next ancestor that takes drags.</summary>
    public static void PassDrag() => DragPassed = true;

    /// <summary>False until a mouse or a finger has been seen: a match without players looks for nothing under it.</summary>
    internal static bool HasPointer { get; private set; }

    internal static bool DragPassed { get; set; }

    internal static bool IgnoresQuickClicks { get; set; }

    internal static bool AllowsQuickClicks { get; set; }
}
