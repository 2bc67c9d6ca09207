using Pellomar.Game.Match.Units;
using SkiaSharp;

namespace Pellomar.Game.Match.Fight;

/// <summary>Dresses what comes onto the field, right after it is built, and shows what belongs to no single fighter.</summary>
public interface ICostumier
{
    /// <summary>The match scene itself: background, light, camera.</summary>
    void Terrain(SceneObject scene);

    void Fruit(SceneObject objet, FicheFruit fiche);
    void Tour(SceneObject objet, bool isleft, int num);
    void Tir(SceneObject tir, string nom);

    /// <summary>What powers send over the field.</summary>
    void Engin(SceneObject engin, string nom);

    /// <summary>A splash on the ground, and a stain that stays a while.</summary>
    void Tache(Vector2 place, SKColor couleur, Floor floor, float taille);

    void Pouf(Vector2 place, float taille);

    /// <summary>Nectar that has been spent, or won.</summary>
    void Goutte(Vector2 place, int nectar, float taille);

    /// <summary>A shock wave, along the ground or through the air.</summary>
    void Onde(Vector2 place, float taille, bool sky, bool isleft);

    void Mot(Vector2 place, KindOfMomoma mot, Floor floor);

    /// <summary>The blast of an area blow.</summary>
    void Souffle(SceneObject zone);

    /// <summary>A whole side goes up.</summary>
    void Explosion(bool side);
}

public static class Vues
{
    /// <summary>Null in headless matches: no visuals are built. Set it before the match scene is.</summary>
    public static ICostumier? Costumier { get; set; }
}
