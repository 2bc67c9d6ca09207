using Pellomar.Game.Audio;

namespace Pellomar.Game.Match.Fight;

/// <summary>How a shot leaves a fighter.</summary>
/// <param name="Projectile">The pool of its kind.</param>
public sealed record Tir(Poule Projectile)
{
    /// <summary>Where it leaves, from the feet, ahead and up.</summary>
    public Vector2 Bouche { get; init; } = new(0, 0.9f);

    /// <summary>How steeply it rises, in degrees.</summary>
    public float Angle { get; init; }

    /// <summary>The weapon points at the target.</summary>
    public bool Pointe { get; init; }

    /// <summary>The shot brings the fighter's power to its victim.</summary>
    public bool AvecPouvoir { get; init; }
    public float Taille { get; init; } = 1;
    public UnSon[] Sons { get; init; } = [];

    /// <summary>The shot leaves without a target, and keeps the direction it is given.</summary>
    public bool SansCible { get; init; }

    /// <summary>A shell that comes down on the ground, whatever its target.</summary>
    public bool AuSol { get; init; }

    /// <summary>A shell for a flyer bursts when it is as high as its target, not when it is as far.</summary>
    public bool SecuY { get; init; }

    /// <summary>Seconds after which it ends, at the latest.</summary>
    public float Duree { get; init; } = float.MaxValue;

    /// <param name="cap">Its direction in the world, in degrees, when a weapon gives one.</param>
    public Abs_Projectile Partir(Abs_IA tireur, int id, float? cap = null)
    {
        foreach (var son in Sons) SoundManager.CallSound(son);

        var projectile = Projectile.Get<Abs_Projectile>();
        projectile.Viser(tireur, SansCible ? null : tireur.Cible, id);
        if (AvecPouvoir && tireur.monFruit.pouvoir is { } pouvoir)
        {
            projectile.PouvoirID = pouvoir.num;
            projectile.LevelPouvoir = pouvoir.niveau;
        }

        if (projectile is Projectile_Degats_Zone_Behind obus)
        {
            obus._isSky = !AuSol && tireur.Cible is { isaerien: true };
            obus.secuX = !(SecuY && obus._isSky);
        }

        var depart = tireur.Owner.WorldPosition + Bouche with { X = Bouche.X * tireur.Sens };
        projectile.Lancer(depart, cap ?? Direction(tireur, depart), Taille * tireur.SizeFruit, Duree);
        return projectile;
    }

    private float Direction(Abs_IA tireur, Vector2 depart) =>
        Pointe && tireur.Cible is { } cible ? Abs_Projectile.Cap(depart, cible.Owner.WorldPosition + new Vector2(0, 0.5f))
            : tireur._isLeft ? Angle : 180 - Angle;
}
