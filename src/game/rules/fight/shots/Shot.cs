using Pellomar.Game.Audio;

namespace Pellomar.Game.Fight;

/// <summary>How a shot leaves a fighter.</summary>
/// <param name="Projectile">The pool of its kind.</param>
public sealed record Shot(Poule Projectile)
{
    /// <summary>Where it leaves, from the feet, ahead and up.</summary>
    public Vector2 Muzzle { get; init; } = new(0, 0.9f);

    /// <summary>How steeply it rises, in degrees.</summary>
    public float Angle { get; init; }

    /// <summary>The weapon points at the target.</summary>
    public bool PointsAtTarget { get; init; }

    /// <summary>The shot brings the fighter's power to its victim.</summary>
    public bool HasPower { get; init; }
    public float Size { get; init; } = 1;
    public UnSon[] Sounds { get; init; } = [];

    /// <summary>The shot leaves without a target, and keeps the direction it is given.</summary>
    public bool IsUntargeted { get; init; }

    /// <summary>A shell that comes down on the ground, whatever its target.</summary>
    public bool HitsGround { get; init; }

    /// <summary>A shell for a flyer bursts when it is as high as its target, not when it is as far.</summary>
    public bool BurstsAtHeight { get; init; }

    /// <summary>Seconds after which it ends, at the latest.</summary>
    public float Duration { get; init; } = float.MaxValue;

    /// <param name="heading">Its direction in the world, in degrees, when a weapon gives one.</param>
    public Abs_Projectile Launch(Abs_IA shooter, int id, float? heading = null)
    {
        foreach (var sound in Sounds) SoundManager.CallSound(sound);

        var projectile = Projectile.Get<Abs_Projectile>();
        projectile.Prepare(shooter, IsUntargeted ? null : shooter.Cible, id);
        if (HasPower && shooter.monFruit.pouvoir is { } power)
        {
            projectile.PouvoirID = power.num;
            projectile.LevelPouvoir = power.niveau;
        }

        if (projectile is Projectile_Degats_Zone_Behind shell)
        {
            shell._isSky = !HitsGround && shooter.Cible is { isaerien: true };
            shell.secuX = !(BurstsAtHeight && shell._isSky);
        }

        var start = shooter.Owner.WorldPosition + Muzzle with { X = Muzzle.X * shooter.Direction };
        projectile.Launch(start, heading ?? GetDirection(shooter, start), Size * shooter.SizeFruit, Duration);
        return projectile;
    }

    private float GetDirection(Abs_IA shooter, Vector2 start) =>
        PointsAtTarget && shooter.Cible is { } target ? Abs_Projectile.GetHeading(start, target.Owner.WorldPosition + new Vector2(0, 0.5f))
            : shooter._isLeft ? Angle : 180 - Angle;
}
