namespace Pellomar.Game;

/// <summary>What one sees of a machine, a cloud, a log.</summary>
public class VueEngin : Component
{
    /// <summary>It strikes, or has stopped striking.</summary>
    public virtual void Tirer(bool actif) { }
}
