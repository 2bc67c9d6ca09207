using System.Numerics;

namespace Pellomar.Engine;

/// <summary>
/// Points of a rectangle as shares of its sides, (0, 0) the lower left corner: for pivots, anchors and the alignment of texts.
/// </summary>
public static class Align
{
    public static readonly Vector2 TopLeft = new(0, 1), Top = new(0.5f, 1), TopRight = new(1, 1);
    public static readonly Vector2 Left = new(0, 0.5f), Center = new(0.5f, 0.5f), Right = new(1, 0.5f);
    public static readonly Vector2 BottomLeft = new(0, 0), Bottom = new(0.5f, 0), BottomRight = new(1, 0);
}

/// <summary>What an element holds on to in its parent: one point, or an area whose sides it follows.</summary>
public readonly record struct Anchors(Vector2 Min, Vector2 Max)
{
    /// <summary>Follows all four sides.</summary>
    public static readonly Anchors Fill = new(Align.BottomLeft, Align.TopRight);

    public static readonly Anchors AlongTop = new(Align.TopLeft, Align.TopRight);
    public static readonly Anchors AlongBottom = new(Align.BottomLeft, Align.BottomRight);
    public static readonly Anchors AlongLeft = new(Align.BottomLeft, Align.TopLeft);
    public static readonly Anchors AlongRight = new(Align.BottomRight, Align.TopRight);

    public Vector2 Span => Max - Min;

    public static implicit operator Anchors(Vector2 point) => new(point, point);
}

public static class Elements
{
    /// <summary>Follows all sides of its parent, that far inside them.</summary>
    public static T FillParent<T>(this T element, float left = 0, float bottom = 0, float right = 0, float top = 0) where T : Element
    {
        element.Anchors = Anchors.Fill;
        element.OffsetMin = new(left, bottom);
        element.OffsetMax = new(-right, -top);
        return element;
    }
}
