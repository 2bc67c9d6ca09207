namespace Pellomar.Engine;

public sealed partial class Stage
{
    internal Collisions Collisions => field ??= new(this);

    /// <summary>Every box that the ray goes through where no crop hides it, the nearest first.</summary>
    public void Cast(Ray ray, List<RayHit> hits) => Collisions.Cast(ray, hits);

    partial void StepCollisions() => Collisions.Step();
}
