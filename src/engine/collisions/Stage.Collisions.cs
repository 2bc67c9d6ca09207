using System.Numerics;

namespace Pellomar.Engine;

public sealed partial class Stage
{
    internal Collisions Collisions => field ??= new(this);

    /// <summary>Every box at a point of the world where no crop hides it, the nearest first.</summary>
    public void FindColliders(Vector2 point, List<Collider> found) => Collisions.Find(point, found);

    partial void StepCollisions() => Collisions.Step();
}
