namespace Pellomar.Game.Fight;

/// <summary>Where it lands, that whole half of the field blows up. No card uses it.</summary>
public sealed class Projectile_Chasseur : Projectile_Degats_Simple
{
    public int puissance { get; set; }

    /// <summary>World units a second.</summary>
    public Vector2 Mouvement { get; set; }

    protected override void Deplacement()
    {
        Owner.Position += Mouvement * Time.Delta;
        if (Owner.Y > 0) return;

        ControllerCombat.ExplosionChasseurZone(Owner.WorldPosition.X < 0, owner, puissance);
        DoDestroyProj();
    }
}
