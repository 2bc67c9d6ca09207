using Pellomar.Engine;

namespace Pellomar.Game;

/// <summary>What one sees of a shot or a blast. Where nobody looks there is none, and no rule reads it.</summary>
public class VueTir : Component
{
    /// <summary>Seconds that a blast stays to be seen.</summary>
    public virtual float Duree => 0;
    public virtual void Partir() { }
    public virtual void Eclater() { }
}
