using System.Numerics;

namespace Pellomar.Engine;

public partial class SceneObject
{
    /// <summary>The point of this object's own plane that is seen at a point of the screen, in its own units.</summary>
    public Vector2 FromScreen(Vector2 point) => PointUnder(point, ScreenMatrix);

    /// <summary>Where on the screen a point of this object is seen.</summary>
    public Vector2 ToScreen(Vector2 point) => Vector2.Transform(point, ScreenMatrix);

    private Matrix4x4 ScreenMatrix
    {
        get
        {
            var onScreen = false;
            for (var at = this; at is not null && !onScreen; at = at.Parent) onScreen = at.OnScreen;
            return World * (onScreen || Camera.Main is not { } main ? Matrix4x4.Identity : main.Projection());
        }
    }

    /// <summary>
    /// The point of a plane that is seen at a point of the screen; <paramref name="place"/> leads from the plane to the screen.
    /// </summary>
    internal static Vector2 PointUnder(Vector2 point, in Matrix4x4 place)
    {
        var flat = new Matrix3x2(place.M11, place.M12, place.M21, place.M22, place.M41, place.M42);
        return Matrix3x2.Invert(flat, out var back) ? Vector2.Transform(point, back) : new(float.NaN, float.NaN);
    }
}
