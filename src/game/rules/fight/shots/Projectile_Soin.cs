namespace Pellomar.Game.Fight;

/// <summary>Follows the lane and heals the first hurt friend in its way.</summary>
public sealed class Projectile_Soin : Abs_Projectile
{
    protected override bool CanHit(Abs_IA unit) => CanHeal(this, unit);

    protected override void _doHit(Abs_IA ia)
    {
        Heal(this, ia);
        DoDestroyProj();
    }

    internal static bool CanHeal(Abs_Projectile shot, Abs_IA unit) =>
        unit.Player == shot._player && !unit.IsTower && !unit.CantBeHealed && !unit.isFullLife && unit.GetIDTemporaire != shot.IDGeniteur;

    /// <summary>A heal names neither shot nor healer: some turn into whoever has struck them.</summary>
    internal static void Heal(Abs_Projectile soin, Abs_IA ia)
    {
        ia.Hit(soin._puissance);
        ia.PopMomoSmack();
    }
}
