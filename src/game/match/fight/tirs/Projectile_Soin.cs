namespace Pellomar.Game.Match.Fight;

/// <summary>Flies ahead and heals the first hurt friend in its way.</summary>
public sealed class Projectile_Soin : Projectile_Degats_Simple
{
    protected override bool PeutToucher(Abs_IA ia) =>
        ia.Player == _player && !ia.IsTower && !ia.CantBeHealed && !ia.isFullLife && ia.GetIDTemporaire != IDGeniteur;

    protected override void _doHit(Abs_IA ia)
    {
        ia.PopMomoSmack();
        base._doHit(ia);
    }
}
