using System.Numerics;
using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>
/// A rectangle on a <see cref="Canvas"/>, or in the world, where 100 of its units make one of the world's. Its
/// <see cref="SceneObject.Position"/> tells how far its pivot is from its anchor.
/// </summary>
public class Element(string name = "") : Visual(name)
{
    private Anchors anchors = Align.Center;
    private Vector2 pivot = Align.Center;
    private Vector2 delta = new(float.NaN);

    public Anchors Anchors
    {
        get => anchors;
        set
        {
            anchors = value;
            MarkMoved();
        }
    }

    /// <summary>The point that is placed, and that the element turns and grows around.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set
        {
            pivot = value;
            MarkMoved();
        }
    }

    /// <summary>Width and height; a side that was never set, or set to NaN, has its natural length: that of a picture, of a text.</summary>
    public Vector2 Size
    {
        get => SizeDelta + Spanned;
        set => SizeDelta = value - Spanned;
    }

    public float Width
    {
        get => Size.X;
        set => Size = new(value, float.IsNaN(delta.Y) ? delta.Y : Size.Y);
    }

    public float Height
    {
        get => Size.Y;
        set => Size = new(float.IsNaN(delta.X) ? delta.X : Size.X, value);
    }

    /// <summary>The size, less what the anchors span: how much larger than that area the element is.</summary>
    public Vector2 SizeDelta
    {
        get
        {
            if (!float.IsNaN(delta.X + delta.Y)) return delta;

            var span = anchors.Span;
            var natural = span is { X: 0 } or { Y: 0 } ? NaturalSize : default;
            return new(
                !float.IsNaN(delta.X) ? delta.X : span.X == 0 ? natural.X : 0,
                !float.IsNaN(delta.Y) ? delta.Y : span.Y == 0 ? natural.Y : 0);
        }
        set
        {
            // Not "==": a side that was never set is NaN, which "==" finds different from itself.
            if (delta.Equals(value)) return;

            delta = value;
            MarkMoved();
        }
    }

    /// <summary>From the lower left anchor to the element's lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => Position - pivot * SizeDelta;
        set => (SizeDelta, Position) = (OffsetMax - value, value + pivot * (OffsetMax - value));
    }

    /// <summary>From the upper right anchor to the element's upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => Position + (Vector2.One - pivot) * SizeDelta;
        set => (SizeDelta, Position) = (value - OffsetMin, OffsetMin + pivot * (value - OffsetMin));
    }

    /// <summary>The rectangle in the element's own units, the pivot at (0, 0), y up: left, lower edge, right, upper edge.</summary>
    public SKRect Rect
    {
        get
        {
            var (size, corner) = (Size, -pivot * Size);
            return new(corner.X, corner.Y, corner.X + size.X, corner.Y + size.Y);
        }
    }

    public Vector2 Center => ToWorld((Align.Center - pivot) * Size);

    /// <summary>The size it would like to have, and that layouts give it.</summary>
    public virtual Vector2 NaturalSize => default;

    /// <summary>
    /// Keeps the pointer from what lies behind. Unless this is set, an <see cref="Image"/> does so, and all that listens to the pointer.
    /// </summary>
    public bool? TakesInput { get; set; }

    /// <summary>The pointer goes through the whole branch, as if nothing of it were there.</summary>
    public bool IgnoresPointer { get; set; }

    internal bool IsReachable
    {
        get
        {
            for (SceneObject? at = this; at is not null; at = at.Parent)
                if (at is Element { IgnoresPointer: true }) return false;
            return true;
        }
    }

    internal bool StopsPointer
    {
        get
        {
            if (TakesInput is { } chosen) return chosen;
            if (this is Image) return true;

            foreach (var component in components)
                if ((component.steps & Steps.Pointer) != 0 && component.Running) return true;
            return false;
        }
    }

    /// <summary>Changes the anchors without moving the element on the screen.</summary>
    public void ChangeAnchors(Anchors to)
    {
        var (size, home, span) = (Size, Origin, anchors.Span);
        Anchors = to;
        if (to.Span != span) Size = size;
        Position += home - Origin;
    }

    public override void SetParent(SceneObject? parent, bool keepWorld = true)
    {
        var size = Size;
        base.SetParent(parent, keepWorld);
        if (keepWorld && anchors.Span != default) Size = size;
    }

    protected internal override Vector2 Origin
    {
        get
        {
            var around = Around;
            return around.Corner + (anchors.Min + anchors.Span * pivot) * around.Size;
        }
    }

    protected internal override float UnitsPerWorld => 100;

    protected internal override SKRect? Extent
    {
        get
        {
            var box = Rect;
            return new(box.Left, -box.Bottom, box.Right, -box.Top);
        }
    }

    protected internal override void Draw(Painter painter)
    {
    }

    /// <summary>The width that was set or comes from the parent; null when the element has its natural one.</summary>
    protected float? GivenWidth => !float.IsNaN(delta.X) || anchors.Span.X != 0 ? (float.IsNaN(delta.X) ? 0 : delta.X) + Spanned.X : null;

    protected float? GivenHeight => !float.IsNaN(delta.Y) || anchors.Span.Y != 0 ? (float.IsNaN(delta.Y) ? 0 : delta.Y) + Spanned.Y : null;

    // An element that is anchored to a point must not ask for its parent's size: that may be computed from its own.
    private Vector2 Spanned => anchors.Span == default ? default : anchors.Span * Around.Size;

    private (Vector2 Corner, Vector2 Size) Around => Parent is Element { Size: var size } parent ? (-parent.pivot * size, size) : default;
}
