namespace Pellomar.Game;

/// <summary>A machine or a god that a power calls onto the field.</summary>
public abstract class Abs_Invocations : SyncableMobel
{
    public int NbIte { get; set; }
    public int Zone { get; set; }
    public int Puissance { get; set; }

    /// <summary>In lane units.</summary>
    public float PosCiblage { get; set; }

    /// <summary>Called by the player at this device.</summary>
    public bool side { get; set; }
    public Floor Floor { get; set; }

    public abstract void DoLanceProjectile(Abs_IA? cible, int id, Floor floor);
}
