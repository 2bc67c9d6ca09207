using System.Numerics;

namespace Pellomar.Engine;

// Places are in world units, y up, angles in degrees, counter-clockwise.
public partial class SceneObject
{
    private Vector3 position;
    private Vector3 angles;
    private Vector3 scale = Vector3.One;
    private Matrix4x4 world = Matrix4x4.Identity;
    private bool moved = true;

    /// <summary>Counts the times this object was moved, itself or by an ancestor: tells cheaply whether a kept result is stale.</summary>
    public int MoveCount { get; private set; }

    public Vector2 Position
    {
        get => new(position.X, position.Y);
        set => Position3 = new(value, position.Z);
    }

    public float X
    {
        get => position.X;
        set => Position3 = position with { X = value };
    }

    public float Y
    {
        get => position.Y;
        set => Position3 = position with { Y = value };
    }

    public Vector3 Position3
    {
        get => position;
        set
        {
            if (position == value) return;

            position = value;
            MarkMoved();
        }
    }

    /// <summary>The turn in the plane of the picture.</summary>
    public float Rotation
    {
        get => angles.Z;
        set => Angles = angles with { Z = value };
    }

    /// <summary>Turns about x, y and z, applied in the order z, x, y.</summary>
    public Vector3 Angles
    {
        get => angles;
        set
        {
            if (angles == value) return;

            angles = value;
            MarkMoved();
        }
    }

    /// <summary>A negative x mirrors the object.</summary>
    public Vector2 Scale
    {
        get => new(scale.X, scale.Y);
        set => Scale3 = new(value, scale.Z);
    }

    public Vector3 Scale3
    {
        get => scale;
        set
        {
            if (scale == value) return;

            scale = value;
            MarkMoved();
        }
    }

    public ref readonly Matrix4x4 World
    {
        get
        {
            if (moved)
            {
                world = Parent is null ? Local : Local * Parent.World;
                moved = false;
            }

            return ref world;
        }
    }

    public Vector3 WorldPosition3
    {
        get => World.Translation;
        set => Position3 = (Parent is null ? value : Parent.ToLocal(value)) - new Vector3(Origin, 0);
    }

    public Vector2 WorldPosition
    {
        get => new(World.M41, World.M42);
        set => WorldPosition3 = new(value, World.M43);
    }

    /// <summary>The product of all scales down to this object, mirrored ones negative.</summary>
    public Vector2 WorldScale
    {
        get
        {
            var total = Scale;
            for (var at = Parent; at is not null; at = at.Parent) total *= at.Scale;
            return total;
        }
    }

    public float WorldRotation
    {
        get => new Placement(this, null).Angle;
        set
        {
            var above = Parent?.WorldRotation ?? 0;
            var scale = Parent?.WorldScale ?? Vector2.One;
            var mirrored = scale.X * scale.Y < 0;
            Rotation = mirrored ? above - value : value - above;
        }
    }

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, World);

    /// <summary>
    /// A point of the world in this object's own units. Where the branch is scaled to nothing, every point is its centre.
    /// </summary>
    public Vector3 ToLocal(Vector3 point) => Matrix4x4.Invert(World, out var inverse) ? Vector3.Transform(point, inverse) : Vector3.Zero;

    public Vector2 ToLocal(Vector2 point)
    {
        var local = ToLocal(new Vector3(point, World.M43));
        return new(local.X, local.Y);
    }

    /// <summary>The point of the parent from which the position counts.</summary>
    protected internal virtual Vector2 Origin => default;

    /// <summary>How many of its units make one of the world. A child with another measure is scaled, so that it keeps its size.</summary>
    protected internal virtual float UnitsPerWorld => 1;

    internal float Unit => (Parent?.UnitsPerWorld ?? 1) / UnitsPerWorld;

    protected virtual Matrix4x4 Local
    {
        get
        {
            var (home, unit) = (Origin, Unit);
            var scale = this.scale * unit;
            if (angles is { X: 0, Y: 0 })
            {
                var (sin, cos) = angles.Z == 0 ? (0f, 1f) : MathF.SinCos(angles.Z * (MathF.PI / 180));
                return new(
                    cos * scale.X, sin * scale.X, 0, 0,
                    -sin * scale.Y, cos * scale.Y, 0, 0,
                    0, 0, scale.Z, 0,
                    position.X + home.X, position.Y + home.Y, position.Z, 1);
            }

            var radians = angles * (MathF.PI / 180);
            return Matrix4x4.CreateScale(scale)
                * Matrix4x4.CreateFromYawPitchRoll(radians.Y, radians.X, radians.Z)
                * Matrix4x4.CreateTranslation(position + new Vector3(home, 0));
        }
    }

    protected void MarkMoved()
    {
        MoveCount++;
        if (moved) return;

        moved = true;
        foreach (var child in children) child.MarkMoved();
    }
}
