namespace Pellomar.Game.Fight;

/// <summary>A shell for the top of a tower: it turns once, and bursts beside a flyer or as low as its aim. No tower uses it.</summary>
public sealed class Projectile_Degat_Zone_TowerKing : Projectile_Degats_Zone_Behind
{
    protected override float Tolerance => 0.22f;

    protected override float Remaining => _isSky ? _targetPos.X - Owner.X : _targetPos.Y - Owner.Y;

    protected override IEnumerator<Wait> Targettage(float delai)
    {
        yield return Wait.For(delai);
        _targetPos.Y += _isSky ? 0.25f : -diveDepth;
        Turn(_targetPos, GetFlightTime(_targetPos, actualspeed) * 0.9f);
        actualspeed *= 0.87f;
    }
}
