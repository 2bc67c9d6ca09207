namespace Pellomar.Game;

/// <summary>What one sees of a shot or a blast. Where nobody looks there is none, and no rule reads it.</summary>
public class VueTir : Component
{
    public virtual void Partir() { }
    public virtual void Eclater() { }
}
