namespace Pellomar.Game.Home;

/// <summary>Places and sizes in one line: <c>titre.A(Align.TopLeft, 24, -16)</c>. Y goes up.</summary>
public static class Disposition
{
    /// <summary>Lays that point of the element on the same point of its parent, then moves it by this much.</summary>
    public static T A<T>(this T element, Vector2 point, float x = 0, float y = 0) where T : Element
    {
        element.Anchors = point;
        element.Pivot = point;
        element.Position = new(x, y);
        return element;
    }

    /// <summary>Lays its middle on a point of its parent: for badges on corners, and for what turns or swells.</summary>
    public static T CentreSur<T>(this T element, Vector2 point, float x = 0, float y = 0) where T : Element
    {
        element.A(point, x, y).Pivot = Align.Center;
        return element;
    }

    public static T De<T>(this T element, float largeur, float hauteur) where T : Element
    {
        element.Size = new(largeur, hauteur);
        return element;
    }

    /// <summary>Adds children, and hands the parent back.</summary>
    public static T Avec<T>(this T parent, params ReadOnlySpan<SceneObject> enfants) where T : SceneObject
    {
        foreach (var enfant in enfants) parent.Add(enfant);
        return parent;
    }

    /// <summary>Room that shows nothing: a gap in a column, or a board to place things on by hand.</summary>
    public static Element Zone(float largeur, float hauteur) => new("zone") { Size = new(largeur, hauteur) };

    /// <summary>Destroys all children at once, so that a layout does not count them any more.</summary>
    public static void Vider(this SceneObject parent)
    {
        while (parent.Children.Count > 0) parent.Children[^1].DestroyNow();
    }
}
