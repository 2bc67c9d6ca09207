namespace Pellomar.Game.Match.Fight;

/// <summary>A heal that flies a straight line, and may gather speed first.</summary>
public sealed class Projectile_Droit_Heal : Projectile_Droit_Simple
{
    private float depart;

    /// <summary>Seconds from rest to its full speed; 0 starts at full speed.</summary>
    public float SpeedEffectTime { get; init; }

    protected override float HauteurVisee => 0.75f;

    protected override float Vitesse =>
        SpeedEffectTime > 0 ? _speed * Ease.OutQuad[Math.Min(1, (Time.Now - depart) / SpeedEffectTime)] : _speed;

    protected override void Initialisation()
    {
        base.Initialisation();
        depart = Time.Now;
    }

    protected override bool PeutToucher(Abs_IA ia) => Projectile_Soin.PeutSoigner(this, ia);

    protected override void _doHit(Abs_IA ia)
    {
        Projectile_Soin.Soigner(this, ia);
        DoDestroyProj();
    }
}
