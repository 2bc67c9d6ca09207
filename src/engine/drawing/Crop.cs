using System.Numerics;
using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>Shows its object's branch only inside a rectangle, given in the object's own units, y up, and turned with it.</summary>
public class Crop : Component
{
    /// <summary>Left, lower edge, right, upper edge.</summary>
    public virtual SKRect Area { get; set; }

    internal Matrix4x4 Place => Owner.World;

    internal bool Shows(Vector2 point)
    {
        point = Owner.ToLocal(point);
        return Area.Contains(point.X, point.Y);
    }

    protected override void OnEnable() => Owner.crop = this;

    protected override void OnDisable()
    {
        if (Owner.crop == this) Owner.crop = null;
    }
}
