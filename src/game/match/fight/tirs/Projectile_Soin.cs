namespace Pellomar.Game.Match.Fight;

/// <summary>Follows the lane and heals the first hurt friend in its way.</summary>
public sealed class Projectile_Soin : Abs_Projectile
{
    protected override bool PeutToucher(Abs_IA ia) => PeutSoigner(this, ia);

    protected override void _doHit(Abs_IA ia)
    {
        Soigner(this, ia);
        DoDestroyProj();
    }

    internal static bool PeutSoigner(Abs_Projectile soin, Abs_IA ia) =>
        ia.Player == soin._player && !ia.IsTower && !ia.CantBeHealed && !ia.isFullLife && ia.GetIDTemporaire != soin.IDGeniteur;

    /// <summary>A heal names neither shot nor healer: some turn into whoever has struck them.</summary>
    internal static void Soigner(Abs_Projectile soin, Abs_IA ia)
    {
        ia.Hit(soin._puissance);
        ia.PopMomoSmack();
    }
}
