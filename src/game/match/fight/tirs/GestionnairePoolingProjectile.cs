/*
 * Makes shots by name and lends them out. A table pairs each name with a recipe for a configured
 * projectile; Enregistrer files, under that name's address, a builder that wraps the recipe's
 * result in a scene object with a box and, when there is a costumier, a picture. Get then asks the
 * same address for an instance and tells the shot which pool it came from. Get only looks the
 * address up, so registration has to come first.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Util;

namespace Pellomar.Game.Match.Fight;

/// <summary>Every kind of shot, and those at hand.</summary>
public static class GestionnairePoolingProjectile
{
    /// <summary>From the ground to above the flyers, and back.</summary>
    private static readonly (float, float) unEtage = (4.5f, -5);

    /// <summary>
    /// Shared by Abricot, Princesse and Portee: a change here is heard on all three.
    /// </summary>
    private static readonly UnSon magie = (_IDSon.ImpactMagic, 0.4f);
    private static readonly UnSon flamme = (_IDSon.ExplosionEnflamme, 0.4f);

    /// <summary>
    /// Recipes rather than finished shots, because each copy in a pool needs a component with its
    /// own flight state. The key is case-sensitive and also serves as the pool address, the
    /// object's name and the name given to the costumier. A key written twice would not fail: the
    /// later recipe silently replaces the earlier one.
    /// </summary>
    private static readonly Dictionary<string, Func<Abs_Projectile>> projectiles = new()
    {
        // Aimed once.
        ["Tour_1"] = static () => new Projectile_Degats_Simple { _speed = 11, MaxEcart = unEtage },
        ["Tour_2"] = static () => new Projectile_Degats_Simple { _speed = 11, MaxEcart = unEtage },
        ["Banane"] = static () =>
            new Projectile_Degats_Simple { _speed = 10, MaxEcart = unEtage, monSonImpact = (_IDSon.ImpactFleche, 0.5f) },
        ["Fraisette"] = static () => new ProjectileDegatSimpleWithFXCollision { _speed = 10, MaxEcart = unEtage },
        ["Citron_Ete"] = static () => new Projectile_Degat_Simple_TargetDirect { _speed = 10, MaxEcart = unEtage, AjoutY = 0.2f },
        ["Citron_Hiver"] = static () => new Projectile_Degat_Simple_TargetDirect { _speed = 10, MaxEcart = unEtage, AjoutY = 0.2f },
        ["Tir_Peche"] = static () => new Projectile_Degat_Simple_TargetDirect { _speed = 9, MaxEcart = unEtage },

        // Follow their target.
        ["Tarte"] = static () => new Projectile_Degat_Simple_TargetDirect
        {
            RetargetLoop = true,
            which = KindOfMomoma.Splat,
            monSonImpact = (_IDSon.ImpactTarte, 0.6f),
        },
        ["Abricot"] = static () => new Projectile_Degat_Simple_TargetDirect { RetargetLoop = true, AjoutY = 0.2f, monSonImpact = magie },
        ["Abricot_Crapaud"] = static () =>
            new Projectile_Degat_Simple_TargetDirect { RetargetLoop = true, AjoutY = 0.2f, monSonImpact = (_IDSon.Crapaud, 0.6f) },
        ["Princesse"] = static () => new Projectile_Degat_Princesse { _speed = 7, monSonImpact = magie },
        ["Foudre"] = static () => new Projectile_Chute_Libre_Simple { _speed = 7, monSonImpact = (_IDSon.ImpactEclair, 0.7f) },

        // Straight on.
        ["Cassis"] = static () => new Projectile_Droit_Simple { _speed = 10, MaxEcart = unEtage },
        ["Cerise"] = static () => new Projectile_Droit_Simple { _speed = 9, MaxEcart = unEtage },
        ["Portee"] = static () => new Projectile_Framboise { _speed = 5, monSonImpact = magie },
        ["Myrtille"] = static () => new Projectile_Soin { _speed = 7, tempsAvantDestructionForcee = 2 },
        ["Myrtille_Volante"] = static () => new Projectile_Droit_Heal { _speed = 9, SpeedEffectTime = 0.25f, MaxEcart = unEtage },

        // Blow up.
        ["Carotte"] = static () => new Projectile_Degats_Zone_Behind { _speed = 8, monSonImpact = (_IDSon.ExplosionBase, 0.5f) },
        ["Carotte_Mortier"] = static () =>
            new Projectile_Degats_ZoneBehind_Mortier { _speed = 9, detectSky = false, monSonImpact = (_IDSon.ExplosionBase, 0.6f) },
        ["Fireball"] = static () => new Projectile_Degats_Zone_Behind { _speed = 8, monSonImpact = flamme },
        ["Fireball_NoRota"] = static () => new Projectile_Degats_Zone_Behind_ToutDroit { _speed = 7, monSonImpact = flamme },
        ["Melon"] = static () => new Projectile_Chute_Libre_Zone { _speed = 5, PourcentDegatSurTour = 0.5f },
        ["Bombe"] = static () => new ProjectileBombardier(),
    };

    public static void Enregistrer()
    {
        // Both loop variables are new on each turn, so every builder keeps its own name and recipe
        // however late it runs.
        foreach (var (nom, creer) in projectiles)
            ResourceReference.Enregistrer(Url(nom), () =>
            {
                var projectile = creer();
                var objet = new SceneObject(nom) { new Collider(0.7f, 0.4f), projectile };
                // Tests the class, not the name: Myrtille gets this, but Myrtille_Volante does
                // not, since Projectile_Droit_Heal is no Projectile_Soin.
                if (projectile is Projectile_Soin) objet.Add(new UpdownProjectiles(_decal: 0.15f, _timeLoop: 0.2f));
                // Comes last so that the costumier finds the components in place. A copy built
                // while Costumier is null gets no picture here.
                Vues.Costumier?.Tir(objet, nom);
                return objet;
            });
    }

    /// <summary>One that is free.</summary>
    public static Abs_Projectile Get(string nom) => Get<Abs_Projectile>(nom);

    /// <summary>
    /// T must fit the recipe behind the name: Get&lt;Projectile_Soin&gt;("Cassis") throws, because
    /// that object carries a Projectile_Droit_Simple. The same exception reports a pool that gives
    /// no instance.
    /// </summary>
    public static T Get<T>(string nom) where T : Abs_Projectile
    {
        var poule = RessourcesLoader.GetResourceReference(Url(nom));
        var projectile = poule.GetInstance()?.Get<T>() ?? throw new ArgumentException($"No shot of that kind is called '{nom}'.");
        projectile.maPoule = poule;
        return projectile;
    }

    /// <summary>
    /// Registration and lookup both go through here, so they cannot drift apart: "Banane" gives
    /// "Tirs/Banane". Poule builds its addresses with the same prefix, so the two share one set of
    /// names.
    /// </summary>
    private static string Url(string nom) => $"Tirs/{nom}";
}
