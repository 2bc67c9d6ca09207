namespace Pellomar.Game.Fight;

/// <summary>Falls straight down, and blows up on the first enemy or on the ground.</summary>
public sealed class Projectile_Chute_Libre_Zone : Projectile_Degats_Zone
{
    protected override void Deplacement()
    {
        Owner.Y -= _speed * Time.Delta;
        if (Owner.Y > 0) return;

        Explode(onGround: true);
        DoDestroyProj();
    }
}
