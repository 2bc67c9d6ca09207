namespace Pellomar.Game.Match.Fight;

/// <summary>Strikes its target only, whoever stands in between.</summary>
public sealed class Projectile_Chute_Libre_Simple : Projectile_Degats_Simple
{
    protected override bool PeutToucher(Abs_IA ia) => ia == fruit_cible && base.PeutToucher(ia);
}
