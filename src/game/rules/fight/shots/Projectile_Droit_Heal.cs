namespace Pellomar.Game.Fight;

/// <summary>A heal that flies a straight line, and may gather speed first.</summary>
public sealed class Projectile_Droit_Heal : Projectile_Droit_Simple
{
    private float start;

    /// <summary>Seconds from rest to its full speed; 0 starts at full speed.</summary>
    public float SpeedEffectTime { get; init; }

    protected override float AimHeight => 0.75f;

    protected override float Speed =>
        SpeedEffectTime > 0 ? _speed * Ease.OutQuad[Math.Min(1, (Time.Now - start) / SpeedEffectTime)] : _speed;

    protected override void Initialisation()
    {
        base.Initialisation();
        start = Time.Now;
    }

    protected override bool CanHit(Abs_IA unit) => Projectile_Soin.CanHeal(this, unit);

    protected override void _doHit(Abs_IA ia)
    {
        Projectile_Soin.Heal(this, ia);
        DoDestroyProj();
    }
}
