/*
 * Lines children up one after another along one axis. The unit vectors along and across act as
 * masks: multiplying by one clears the other axis, so the same arithmetic serves rows and columns.
 * Content measures and PlaceChildren positions; both skip a child for which AnchorChild gives
 * null, so the measured and the placed children agree.
 */
using System.Numerics;

namespace Pellomar.Engine;

/// <summary>Children from left to right.</summary>
public sealed class Row(float spacing = 0, string name = "Row") : Stack(Vector2.UnitX, spacing, name);

/// <summary>Children from top to bottom.</summary>
public sealed class Column(float spacing = 0, string name = "Column") : Stack(Vector2.UnitY, spacing, name);

public abstract class Stack(Vector2 along, float spacing, string name) : Layout(name)
{
    private readonly Vector2 across = Vector2.One - along;

    public float Spacing { get; set; } = spacing;

    protected override Vector2 Content
    {
        get
        {
            var (sum, most, count) = (Vector2.Zero, Vector2.Zero, 0);
            foreach (var child in children)
            {
                if (AnchorChild(child) is not { } element) continue;

                var size = element.Size;
                sum = sum + size;
                most = Vector2.Max(most, size);
                count = count + 1;
            }

            // Spacing counts only between children. A row with spacing 10 and children of 100x20
            // and 50x40 gives 150 + 10 along and the larger 40 across: 160x40.
            return along * (sum + new Vector2(Spacing * Math.Max(0, count - 1))) + across * most;
        }
    }

    protected override void PlaceChildren()
    {
        var room = Size - new Vector2(Padding.Left + Padding.Right, Padding.Bottom + Padding.Top);
        var at = Start * along + new Vector2(Padding.Left, Padding.Top) * across;
        foreach (var child in children)
        {
            if (AnchorChild(child) is not { } element) continue;

            var size = element.Size;
            // Only the room left over across the line is shared out; Alignment.Y is turned round
            // because the offset counts from the top.
            Place(element, at + (room - size) * across * new Vector2(Alignment.X, 1 - Alignment.Y));
            at += (size + new Vector2(Spacing)) * along;
        }
    }
}
