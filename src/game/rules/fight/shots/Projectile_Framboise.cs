namespace Pellomar.Game.Fight;

/// <summary>The singer's staff: it follows the lane and does no harm, but brings her power. A tower stops it.</summary>
public sealed class Projectile_Framboise : Abs_Projectile
{
    public override void Prepare(Abs_IA shooter, Abs_IA? target, int number)
    {
        base.Prepare(shooter, target: null, number);
        _puissance = 0;
        IDFrom = -1;
    }

    protected override bool CanHit(Abs_IA unit) => (unit.IsTower && unit.Player != _player) || base.CanHit(unit);

    protected override void _doHit(Abs_IA ia)
    {
        if (ia.IsTower) Impact();
        else base._doHit(ia);
    }
}

/// <summary>A plain shot along the lane, for whatever power it is given. No card uses it.</summary>
public sealed class Projectile_Hypnotizer : Abs_Projectile;
