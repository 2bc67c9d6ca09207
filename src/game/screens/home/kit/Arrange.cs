namespace Pellomar.Game.Home;

/// <summary>Places and sizes in one line: <c>title.At(Align.TopLeft, 24, -16)</c>. Y goes up.</summary>
public static class Arrange
{
    /// <summary>Lays that point of the element on the same point of its parent, then moves it by this much.</summary>
    public static T At<T>(this T element, Vector2 point, float x = 0, float y = 0) where T : Element
    {
        element.Anchors = point;
        element.Pivot = point;
        element.Position = new(x, y);
        return element;
    }

    /// <summary>Lays its middle on a point of its parent: for badges on corners, and for what turns or swells.</summary>
    public static T CenteredOn<T>(this T element, Vector2 point, float x = 0, float y = 0) where T : Element
    {
        element.At(point, x, y).Pivot = Align.Center;
        return element;
    }

    public static T OfSize<T>(this T element, float width, float height) where T : Element
    {
        element.Size = new(width, height);
        return element;
    }

    /// <summary>Adds children, and hands the parent back.</summary>
    public static T With<T>(this T parent, params ReadOnlySpan<SceneObject> children) where T : SceneObject
    {
        foreach (var child in children) parent.Add(child);
        return parent;
    }

    /// <summary>Room that shows nothing: a gap in a column, or a board to place things on by hand.</summary>
    public static Element Zone(float width, float height) => new("zone") { Size = new(width, height) };

    /// <summary>Destroys all children at once, so that a layout does not count them any more.</summary>
    public static void Clear(this SceneObject parent)
    {
        while (parent.Children.Count > 0) parent.Children[^1].DestroyNow();
    }
}
