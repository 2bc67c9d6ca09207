using System.Numerics;

namespace Pellomar.Engine;

/// <summary>
/// A box that tells the components of its object when another box comes in or goes out. Switching it off and on makes
/// everything inside enter again.
/// </summary>
public sealed class Collider : Component
{
    private Vector2 size = Vector2.One;
    private Vector2 offset;
    private int moves = -1;

    public Collider() { }

    public Collider(float width, float height) => size = new(width, height);

    public Vector2 Size { get => size; set => (size, moves) = (value, -1); }

    public Vector2 Offset { get => offset; set => (offset, moves) = (value, -1); }

    public string Tag => Owner.Tag;

    /// <summary>
    /// Numbers the boxes in the order in which they first came to the stage. Of two that touch, the one with the lower number is told
    /// first.
    /// </summary>
    internal int Id { get; set; }

    internal bool Listens => (Owner.steps & Steps.Trigger) != 0;

    // The box in the world: centre, half sides as directions, and the upright box around it.
    internal Vector2 Center { get; private set; }
    internal Vector2 HalfX { get; private set; }
    internal Vector2 HalfY { get; private set; }
    internal Vector2 Reach { get; private set; }

    protected override void OnEnable() => Stage.Collisions.Enter(this);

    protected override void OnDisable() => Stage.Collisions.Leave(this);

    /// <summary>Is this point of the object's own plane inside the box?</summary>
    public bool Contains(Vector2 local)
    {
        local -= offset;
        return MathF.Abs(local.X) <= size.X / 2 && MathF.Abs(local.Y) <= size.Y / 2;
    }

    internal void Place()
    {
        if (moves == Owner.MoveCount) return;

        moves = Owner.MoveCount;
        ref readonly var world = ref Owner.World;
        Center = Vector2.Transform(offset, world);
        HalfX = Vector2.TransformNormal(new Vector2(size.X / 2, 0), world);
        HalfY = Vector2.TransformNormal(new Vector2(0, size.Y / 2), world);
        Reach = Vector2.Abs(HalfX) + Vector2.Abs(HalfY);
    }

    internal bool Touches(Collider other)
    {
        var apart = Vector2.Abs(Center - other.Center);
        var reach = Reach + other.Reach;
        if (apart.X > reach.X || apart.Y > reach.Y) return false;

        return (IsUpright && other.IsUpright)
            || !(IsApart(HalfX, other) || IsApart(HalfY, other) || other.IsApart(other.HalfX, this) || other.IsApart(other.HalfY, this));
    }

    private bool IsUpright => HalfX.Y == 0 && HalfY.X == 0;

    // Two turned boxes are apart when one of their sides separates them.
    private bool IsApart(Vector2 side, Collider other)
    {
        var axis = new Vector2(-side.Y, side.X);
        var gap = MathF.Abs(Vector2.Dot(other.Center - Center, axis));
        return gap > MathF.Abs(Vector2.Dot(HalfX, axis)) + MathF.Abs(Vector2.Dot(HalfY, axis))
            + MathF.Abs(Vector2.Dot(other.HalfX, axis)) + MathF.Abs(Vector2.Dot(other.HalfY, axis));
    }
}
