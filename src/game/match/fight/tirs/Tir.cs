using Pellomar.Game.Audio;

namespace Pellomar.Game.Match.Fight;

/// <summary>How a shot leaves a fighter.</summary>
/// <param name="Projectile">The name of the shot.</param>
public sealed record Tir(string Projectile)
{
    /// <summary>Where it leaves, from the feet, ahead and up.</summary>
    public Vector2 Bouche { get; init; } = new(0, 0.9f);

    /// <summary>How steeply it rises, in degrees.</summary>
    public float Angle { get; init; }

    /// <summary>The weapon points at the target.</summary>
    public bool Pointe { get; init; }

    /// <summary>It brings the fighter's power to its victim.</summary>
    public bool AvecPouvoir { get; init; }
    public float Taille { get; init; } = 1;
    public UnSon[] Sons { get; init; } = [];

    public void Partir(Abs_IA tireur, int id)
    {
        foreach (var son in Sons) SoundManager.CallSound(son);

        var depart = tireur.Owner.WorldPosition + (tireur._isLeft ? Bouche : Bouche with { X = -Bouche.X });
        var projectile = GestionnairePoolingProjectile.Get(Projectile);
        projectile.Viser(tireur, tireur.Cible, id);
        if (AvecPouvoir && tireur.monFruit.pouvoir is { } pouvoir)
            (projectile.PouvoirID, projectile.LevelPouvoir) = (pouvoir.num, pouvoir.niveau);

        var cap = Pointe && tireur.Cible is { } cible ? Abs_Projectile.Cap(depart, cible.Owner.WorldPosition + new Vector2(0, 0.5f))
            : tireur._isLeft ? Angle : 180 - Angle;
        projectile.Lancer(depart, cap, Taille * tireur.SizeFruit);
    }
}
