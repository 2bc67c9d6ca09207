using Pellomar.Engine;

namespace Pellomar.Game;

/// <summary>A shot on its way.</summary>
public abstract class Abs_Projectile : Component
{
    public abstract void Impact();
}
