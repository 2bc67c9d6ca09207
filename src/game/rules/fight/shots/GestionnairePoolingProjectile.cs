using Pellomar.Game.Audio;

namespace Pellomar.Game.Fight;

/// <summary>Every kind of shot, each with its pool.</summary>
public static class GestionnairePoolingProjectile
{
    /// <summary>From the ground to above the flyers, and back.</summary>
    private static readonly (float, float) oneFloor = (4.5f, -5);

    private static readonly UnSon magic = (_IDSon.ImpactMagic, 0.4f);
    private static readonly UnSon flame = (_IDSon.ExplosionEnflamme, 0.4f);

    // Aimed once.
    public static readonly Poule Pool_Proj_Tower_1 = Creer("Tour_1", static () =>
        new Projectile_Degats_Simple { _speed = 11, MaxEcart = oneFloor });

    public static readonly Poule Pool_Proj_Tower_2 = Creer("Tour_2", static () =>
        new Projectile_Degats_Simple { _speed = 11, MaxEcart = oneFloor });

    public static readonly Poule Pool_Proj_Banane = Creer("Banane", static () =>
        new Projectile_Degats_Simple { _speed = 10, MaxEcart = oneFloor, monSonImpact = (_IDSon.ImpactFleche, 0.5f) });

    public static readonly Poule Pool_Proj_Fraisette = Creer("Fraisette", static () =>
        new ProjectileDegatSimpleWithFXCollision { _speed = 10, MaxEcart = oneFloor });

    public static readonly Poule Pool_Proj_Citron_Ete = Creer("Citron_Ete", static () =>
        new Projectile_Degat_Simple_TargetDirect { _speed = 10, MaxEcart = oneFloor, AjoutY = 0.2f });

    public static readonly Poule Pool_Proj_Citron_Hiver = Creer("Citron_Hiver", static () =>
        new Projectile_Degat_Simple_TargetDirect { _speed = 10, MaxEcart = oneFloor, AjoutY = 0.2f });

    public static readonly Poule Pool_Proj_Tir_Peche = Creer("Tir_Peche", static () =>
        new Projectile_Degat_Simple_TargetDirect { _speed = 9, MaxEcart = oneFloor });

    // Follow their target.
    public static readonly Poule Pool_Proj_Tarte = Creer("Tarte", static () => new Projectile_Degat_Simple_TargetDirect
    {
        RetargetLoop = true,
        which = KindOfMomoma.Splat,
        monSonImpact = (_IDSon.ImpactTarte, 0.6f),
    });

    public static readonly Poule Pool_Proj_Abricot = Creer("Abricot", static () =>
        new Projectile_Degat_Simple_TargetDirect { RetargetLoop = true, AjoutY = 0.2f, monSonImpact = magic });

    public static readonly Poule Pool_Proj_Abricot_Crapaud = Creer("Abricot_Crapaud", static () =>
        new Projectile_Degat_Simple_TargetDirect { RetargetLoop = true, AjoutY = 0.2f, monSonImpact = (_IDSon.Crapaud, 0.6f) });

    public static readonly Poule Pool_Proj_Princesse = Creer("Princesse", static () =>
        new Projectile_Degat_Princesse { _speed = 7, monSonImpact = magic });

    public static readonly Poule Pool_Proj_Lightning = Creer("Foudre", static () =>
        new Projectile_Chute_Libre_Simple { _speed = 7, monSonImpact = (_IDSon.ImpactEclair, 0.7f) });

    // Straight on.
    public static readonly Poule Pool_Proj_Cassis = Creer("Cassis", static () =>
        new Projectile_Droit_Simple { _speed = 10, MaxEcart = oneFloor });

    public static readonly Poule Pool_Proj_Cerise = Creer("Cerise", static () =>
        new Projectile_Droit_Simple { _speed = 9, MaxEcart = oneFloor });

    public static readonly Poule Pool_Proj_Song = Creer("Portee", static () =>
        new Projectile_Framboise { _speed = 5, monSonImpact = magic });

    public static readonly Poule Pool_Proj_Myrtille = Creer("Myrtille", static () =>
        new Projectile_Soin { _speed = 7, tempsAvantDestructionForcee = 2 });

    public static readonly Poule Pool_Proj_Myrtille_Volante = Creer("Myrtille_Volante", static () =>
        new Projectile_Droit_Heal { _speed = 9, SpeedEffectTime = 0.25f, MaxEcart = oneFloor });

    // Blow up.
    public static readonly Poule Pool_Proj_Carotte = Creer("Carotte", static () =>
        new Projectile_Degats_Zone_Behind { _speed = 8, monSonImpact = (_IDSon.ExplosionBase, 0.5f) });

    public static readonly Poule Pool_Proj_Carotte_Mortier = Creer("Carotte_Mortier", static () =>
        new Projectile_Degats_ZoneBehind_Mortier { _speed = 9, detectSky = false, monSonImpact = (_IDSon.ExplosionBase, 0.6f) });

    public static readonly Poule Pool_Proj_Fireball = Creer("Fireball", static () =>
        new Projectile_Degats_Zone_Behind { _speed = 8, monSonImpact = flame });

    public static readonly Poule Pool_Proj_Fireball_NoRota = Creer("Fireball_NoRota", static () =>
        new Projectile_Degats_Zone_Behind_ToutDroit { _speed = 7, monSonImpact = flame });

    public static readonly Poule Pool_Proj_Melon = Creer("Melon", static () =>
        new Projectile_Chute_Libre_Zone { _speed = 5, PourcentDegatSurTour = 0.5f });

    public static readonly Poule Pool_Proj_Bomb = Creer("Bombe", static () => new ProjectileBombardier());

    // Drifts, and does not count as a shot in the match.
    public static readonly Poule Pool_Proj_Prout = new("Prout", Prout.Creer);

    private static Poule Creer(string nom, Func<Abs_Projectile> template) => new(nom, () =>
    {
        var projectile = template();
        var thing = new SceneObject(nom) { new Collider(0.7f, 0.4f), projectile };
        if (projectile is Projectile_Soin) thing.Add(new UpdownProjectiles(_decal: 0.15f, _timeLoop: 0.2f));
        Views.Factory?.Shot(thing, nom);
        return thing;
    });
}
