using System.Numerics;

namespace Pellomar.Engine;

/// <summary>Where an object stands, told in the terms of another parent, so that a change of parent does not move it on screen.</summary>
internal readonly struct Placement
{
    private readonly Vector3 position;
    private readonly Vector3 scale;
    private readonly Vector3 angles;

    public float Angle => angles.Z;

    public Placement(SceneObject thing, SceneObject? parent)
    {
        var matrix = thing.World;
        if (parent is not null && Matrix4x4.Invert(parent.World, out var inverse)) matrix *= inverse;

        position = matrix.Translation;
        if (thing.Angles is not { X: 0, Y: 0 } && Matrix4x4.Decompose(matrix, out scale, out var turn, out _))
        {
            angles = Degrees(turn);
            return;
        }

        // A mirrored object stays mirrored in x: "turned around and upside down" would be the same place, but not the same sprite.
        var side = thing.WorldScale.X * (parent?.WorldScale.X ?? 1) < 0 ? -1 : 1;
        var x = new Vector2(matrix.M11, matrix.M12) * side;
        var flip = matrix.M11 * matrix.M22 - matrix.M12 * matrix.M21 < 0 ? -1 : 1;
        scale = new(x.Length() * side, new Vector2(matrix.M21, matrix.M22).Length() * flip * side, matrix.M33);
        angles = thing.Angles with { Z = x == Vector2.Zero ? thing.Rotation : MathF.Atan2(x.Y, x.X) * (180 / MathF.PI) };
    }

    public void Apply(SceneObject thing)
    {
        thing.Position3 = position - new Vector3(thing.Origin, 0);
        thing.Scale3 = scale / thing.Unit;
        thing.Angles = angles;
    }

    private static Vector3 Degrees(Quaternion q)
    {
        var x = MathF.Asin(Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1, 1));
        var y = MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y));
        var z = MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        return new Vector3(x, y, z) * (180 / MathF.PI);
    }
}
