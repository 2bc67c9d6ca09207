using Pellomar.Game.Fight;

namespace Pellomar.Game.Units;

/// <summary>Acts from afar, on those whom its eyes find: on foot or in the air, as its card says.</summary>
public abstract class Fruit_Distance : Abs_IA
{
    private const float aimDuration = 0.25f;

    private readonly Rotator rotator = new();
    private Targetting_Distance? targeting;

    /// <summary>What it shoots; some only make the gestures.</summary>
    public Shot? Shot { get; init; }

    /// <summary>How it turns to its target, and its shots with it; null when it does not turn.</summary>
    public Aim? Aim { get; init; }

    /// <summary>Where it points, in degrees above straight ahead.</summary>
    public float Angle => rotator.Angle;

    protected Targetting_Distance TargetCollider =>
        targeting ??= Owner.GetBelow<Targetting_Distance>() ?? throw new InvalidOperationException($"'{Owner.Name}' has no eyes.");

    protected override float TowerGap => Math.Max(base.TowerGap, TargetCollider.TowerGap);

    /// <summary>The point that it turns around: the mouth of its shot lies straight ahead of it.</summary>
    private Vector2 Pivot => Owner.WorldPosition + new Vector2(0, Shot?.Muzzle.Y ?? 0);

    protected override void InitComponentsWithModelFruits()
    {
        rotator.Reset();
        SizeMyLDV();
    }

    protected virtual void SizeMyLDV() => TargetCollider.ResizeboxLDV();

    protected override void BehaviourFruit()
    {
        base.BehaviourFruit();
        if (Aim is null) return;

        rotator.Advance(Time.Delta);
        View?.SetAimAngle(rotator.Angle);
    }

    protected override void Walk()
    {
        if (Aim is not null) rotator.Turn(Aim.Rest, Aim.ReturnTime);
        base.Walk();
    }

    protected override void UpdatesEtatsAttaques()
    {
        if (Aim?.AngleTo(this, Pivot, Cible!) is { } angle) rotator.Turn(angle, aimDuration);
    }

    protected void ResetAim() => rotator.Reset();

    public override void LanceProjectile(int id)
    {
        if (Shot is not null && Cible is not null) Shoot(Shot, id);
    }

    protected virtual void Shoot(Shot shot, int id)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(rotator.Angle));
        var muzzle = new Vector2(shot.Muzzle.X * cos, shot.Muzzle.Y + shot.Muzzle.X * sin);
        (shot with { Muzzle = muzzle, Angle = shot.Angle + rotator.Angle }).Launch(this, id);
    }
}
