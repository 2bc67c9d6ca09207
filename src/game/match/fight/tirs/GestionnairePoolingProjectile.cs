using Pellomar.Game.Audio;
using Pellomar.Game.Util;

namespace Pellomar.Game.Match.Fight;

/// <summary>Every kind of shot, and those at hand.</summary>
public static class GestionnairePoolingProjectile
{
    private static readonly Dictionary<string, Func<Abs_Projectile>> projectiles = new()
    {
        ["Tour_1"] = static () => new Projectile_Degats_Simple { _speed = 11 },
        ["Tour_2"] = static () => new Projectile_Degats_Simple { _speed = 11 },
        ["Banane"] = static () => new Projectile_Degats_Simple { _speed = 10, monSonImpact = (_IDSon.ImpactFleche, 0.5f) },
        ["Tarte"] = static () => new Projectile_Degats_Simple { monSonImpact = (_IDSon.ImpactTarte, 0.6f) },
        ["Princesse"] = static () => new Projectile_Degats_Simple { _speed = 7, monSonImpact = (_IDSon.ImpactMagic, 0.4f) },
        ["Abricot"] = static () => new Projectile_Degats_Simple { monSonImpact = (_IDSon.ImpactMagic, 0.4f) },
        ["Abricot_Crapaud"] = static () => new Projectile_Degats_Simple { monSonImpact = (_IDSon.Crapaud, 0.6f) },
        ["Citron_Ete"] = static () => new Projectile_Degats_Simple { _speed = 10 },
        ["Citron_Hiver"] = static () => new Projectile_Degats_Simple { _speed = 10 },
        ["Fraisette"] = static () => new Projectile_Degats_Simple { _speed = 10 },
        ["Tir_Peche"] = static () => new Projectile_Degats_Simple { _speed = 9 },
        ["Cassis"] = static () => new Projectile_Degats_Simple { _speed = 10, Agilite = 0 },
        ["Cerise"] = static () => new Projectile_Degats_Simple { _speed = 9, Agilite = 0 },
        ["Portee"] = static () => new Projectile_Degats_Simple { _speed = 5, Agilite = 0 },
        ["Foudre"] = static () => new Projectile_Chute_Libre_Simple { _speed = 14, Agilite = 6, monSonImpact = (_IDSon.ImpactEclair, 0.7f) },
        ["Myrtille"] = static () => new Projectile_Soin { _speed = 7, monSonImpact = (_IDSon.ImpactBisou, 0.5f) },
        ["Carotte"] = static () => new Projectile_Degats_Zone { _speed = 7, Cloche = 0.12f, monSonImpact = (_IDSon.ExplosionBase, 0.5f) },
        ["Carotte_Mortier"] = static () =>
            new Projectile_Degats_Zone { _speed = 5, Cloche = 0.45f, monSonImpact = (_IDSon.ExplosionBase, 0.6f) },
        ["Fireball"] = static () =>
            new Projectile_Degats_Zone { _speed = 6, Cloche = 0.05f, monSonImpact = (_IDSon.ExplosionEnflamme, 0.4f) },
        ["Fireball_NoRota"] = static () => new Projectile_Degats_Zone
        {
            _speed = 6,
            Chemin = Projectile_Degats_Zone.Trajet.ToutDroit,
            monSonImpact = (_IDSon.ExplosionEnflamme, 0.4f),
        },
        ["Melon"] = static () => new Projectile_Degats_Zone
        {
            _speed = 5,
            Chemin = Projectile_Degats_Zone.Trajet.Chute,
            PourcentDegatSurTour = 0.5f,
            monSonImpact = (_IDSon.ExplosionBase, 0.6f),
        },
    };

    public static void Enregistrer()
    {
        foreach (var (nom, creer) in projectiles)
            ResourceReference.Enregistrer(Url(nom), () =>
            {
                var objet = new SceneObject(nom) { new Collider(0.7f, 0.4f), creer() };
                Vues.Costumier?.Tir(objet, nom);
                return objet;
            });
    }

    /// <summary>One that is free.</summary>
    public static Abs_Projectile Get(string nom)
    {
        var poule = RessourcesLoader.GetResourceReference(Url(nom));
        var projectile = poule.GetInstance()?.Get<Abs_Projectile>() ?? throw new ArgumentException($"No shot is called '{nom}'.");
        projectile.maPoule = poule;
        return projectile;
    }

    private static string Url(string nom) => $"Tirs/{nom}";
}
