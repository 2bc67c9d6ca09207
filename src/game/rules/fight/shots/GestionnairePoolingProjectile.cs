/*
 * Holds the pools that shots are taken from, and the settings that tell one kind from another.
 * CreatePool wraps each template so that a new copy comes as a scene object with a collider, the
 * shot component and a view, and Poule registers the result under the shot's name. The templates
 * run when a copy is built, so these settings are made once per copy and not once per flight;
 * shooter and target arrive later, through Prepare. Prout bypasses CreatePool and supplies its own
 * scene object.
 */
using Pellomar.Game.Audio;

namespace Pellomar.Game.Fight;

/// <summary>Every kind of shot, each with its pool.</summary>
public static class GestionnairePoolingProjectile
{
    /// <summary>How far above and below its start a shot may get: from the ground to above the flyers, or back down.</summary>
    private static readonly (float, float) oneFloor = (4.5f, -5);

    /// <summary>
    /// Shared by Abricot, Princesse and Song: a change here is heard in all three.
    /// </summary>
    private static readonly UnSon magic = (_IDSon.ImpactMagic, 0.4f);
    private static readonly UnSon flame = (_IDSon.ExplosionEnflamme, 0.4f);

    // Aimed once.
    public static readonly Poule Pool_Proj_Tower_1 = CreatePool("Tower_1", static () =>
        new Projectile_Degats_Simple { _speed = 11, MaxEcart = oneFloor });

    /// <summary>
    /// Same settings as Tower_1, but its own name gives it a separate pool and view.
    /// </summary>
    public static readonly Poule Pool_Proj_Tower_2 = CreatePool("Tower_2", static () =>
        new Projectile_Degats_Simple { _speed = 11, MaxEcart = oneFloor });

    public static readonly Poule Pool_Proj_Banane = CreatePool("Banane", static () =>
        new Projectile_Degats_Simple { _speed = 10, MaxEcart = oneFloor, monSonImpact = (_IDSon.ImpactFleche, 0.5f) });

    public static readonly Poule Pool_Proj_Fraisette = CreatePool("Fraisette", static () =>
        new ProjectileDegatSimpleWithFXCollision { _speed = 10, MaxEcart = oneFloor });

    /// <summary>
    /// Aims 0.44 + 0.2 = 0.64 above the target's feet. Without RetargetLoop, AimInterval is null
    /// and the shot turns only once.
    /// </summary>
    public static readonly Poule Pool_Proj_Citron_Ete = CreatePool("Citron_Ete", static () =>
        new Projectile_Degat_Simple_TargetDirect { _speed = 10, MaxEcart = oneFloor, AjoutY = 0.2f });

    public static readonly Poule Pool_Proj_Citron_Hiver = CreatePool("Citron_Hiver", static () =>
        new Projectile_Degat_Simple_TargetDirect { _speed = 10, MaxEcart = oneFloor, AjoutY = 0.2f });

    public static readonly Poule Pool_Proj_Tir_Peche = CreatePool("Tir_Peche", static () =>
        new Projectile_Degat_Simple_TargetDirect { _speed = 9, MaxEcart = oneFloor });

    // Follow their target.
    public static readonly Poule Pool_Proj_Tarte = CreatePool("Tarte", static () => new Projectile_Degat_Simple_TargetDirect
    {
        RetargetLoop = true,
        which = KindOfMomoma.Splat,
        monSonImpact = (_IDSon.ImpactTarte, 0.6f),
    });

    /// <summary>
    /// Takes aim again every 0.1 seconds, until its target is gone or has become a toad.
    /// </summary>
    public static readonly Poule Pool_Proj_Abricot = CreatePool("Abricot", static () =>
        new Projectile_Degat_Simple_TargetDirect { RetargetLoop = true, AjoutY = 0.2f, monSonImpact = magic });

    public static readonly Poule Pool_Proj_Abricot_Crapaud = CreatePool("Abricot_Crapaud", static () =>
        new Projectile_Degat_Simple_TargetDirect { RetargetLoop = true, AjoutY = 0.2f, monSonImpact = (_IDSon.Crapaud, 0.6f) });

    public static readonly Poule Pool_Proj_Princesse = CreatePool("Princesse", static () =>
        new Projectile_Degat_Princesse { _speed = 7, monSonImpact = magic });

    /// <summary>
    /// CanHit accepts only the unit whose syncid equals ID_Cible, which the template leaves unset,
    /// so it has to be given for each flight.
    /// </summary>
    public static readonly Poule Pool_Proj_Lightning = CreatePool("Lightning", static () =>
        new Projectile_Chute_Libre_Simple { _speed = 7, monSonImpact = (_IDSon.ImpactEclair, 0.7f) });

    // Straight on.
    public static readonly Poule Pool_Proj_Cassis = CreatePool("Cassis", static () =>
        new Projectile_Droit_Simple { _speed = 10, MaxEcart = oneFloor });

    public static readonly Poule Pool_Proj_Cerise = CreatePool("Cerise", static () =>
        new Projectile_Droit_Simple { _speed = 9, MaxEcart = oneFloor });

    public static readonly Poule Pool_Proj_Song = CreatePool("Song", static () =>
        new Projectile_Framboise { _speed = 5, monSonImpact = magic });

    public static readonly Poule Pool_Proj_Myrtille = CreatePool("Myrtille", static () =>
        new Projectile_Soin { _speed = 7, tempsAvantDestructionForcee = 2 });

    /// <summary>
    /// Gathers speed from 0 to 9 over its first 0.25 seconds.
    /// </summary>
    public static readonly Poule Pool_Proj_Myrtille_Volante = CreatePool("Myrtille_Volante", static () =>
        new Projectile_Droit_Heal { _speed = 9, SpeedEffectTime = 0.25f, MaxEcart = oneFloor });

    // Blow up.
    public static readonly Poule Pool_Proj_Carotte = CreatePool("Carotte", static () =>
        new Projectile_Degats_Zone_Behind { _speed = 8, monSonImpact = (_IDSon.ExplosionBase, 0.5f) });

    /// <summary>
    /// With detectSky on, the shell would burst in its climb as soon as it reached skyLine, at 4.6.
    /// </summary>
    public static readonly Poule Pool_Proj_Carotte_Mortier = CreatePool("Carotte_Mortier", static () =>
        new Projectile_Degats_ZoneBehind_Mortier { _speed = 9, detectSky = false, monSonImpact = (_IDSon.ExplosionBase, 0.6f) });

    public static readonly Poule Pool_Proj_Fireball = CreatePool("Fireball", static () =>
        new Projectile_Degats_Zone_Behind { _speed = 8, monSonImpact = flame });

    /// <summary>
    /// Never turns after its launch, so the heading it is given must already lead to the target.
    /// </summary>
    public static readonly Poule Pool_Proj_Fireball_NoRota = CreatePool("Fireball_NoRota", static () =>
        new Projectile_Degats_Zone_Behind_ToutDroit { _speed = 7, monSonImpact = flame });

    public static readonly Poule Pool_Proj_Melon = CreatePool("Melon", static () =>
        new Projectile_Chute_Libre_Zone { _speed = 5, PourcentDegatSurTour = 0.5f });

    /// <summary>
    /// Needs no speed, since a timed MoveTo carries it. Its blast reaches 200 / 130 * 75, about 115
    /// hundredths of a lane unit, to each side.
    /// </summary>
    public static readonly Poule Pool_Proj_Bomb = CreatePool("Bomb", static () => new ProjectileBombardier());

    // Drifts, and does not count as a shot in the match.
    public static readonly Poule Pool_Proj_Prout = new("Prout", Prout.Create);

    /// <summary>
    /// The name serves as pool key, object name and view name, so it must be unique: two pools of
    /// one name would look up the same url.
    /// </summary>
    private static Poule CreatePool(string name, Func<Abs_Projectile> template) => new(name, () =>
    {
        var projectile = template();
        var thing = new SceneObject(name) { new Collider(0.7f, 0.4f), projectile };
        // Projectile_Droit_Heal is no Projectile_Soin, so Myrtille_Volante goes without this.
        if (projectile is Projectile_Soin) thing.Add(new UpdownProjectiles(_decal: 0.15f, _timeLoop: 0.2f));
        // Read when a copy is built, not when the pool is declared; without a factory the shot
        // simply gets no view.
        Views.Factory?.AddShotView(thing, name);
        return thing;
    });
}
