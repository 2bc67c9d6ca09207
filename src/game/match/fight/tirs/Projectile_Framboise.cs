namespace Pellomar.Game.Match.Fight;

/// <summary>The singer's staff: it follows the lane and does no harm, but brings her power. A tower stops it.</summary>
public sealed class Projectile_Framboise : Abs_Projectile
{
    public override void Viser(Abs_IA tireur, Abs_IA? cible, int numero)
    {
        base.Viser(tireur, cible: null, numero);
        _puissance = 0;
        IDFrom = -1;
    }

    protected override bool PeutToucher(Abs_IA ia) => (ia.IsTower && ia.Player != _player) || base.PeutToucher(ia);

    protected override void _doHit(Abs_IA ia)
    {
        if (ia.IsTower) Impact();
        else base._doHit(ia);
    }
}

/// <summary>A plain shot along the lane, for whatever power it is given. No card uses it.</summary>
public sealed class Projectile_Hypnotizer : Abs_Projectile;
