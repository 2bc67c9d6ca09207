using Pellomar.Game.Units;
using SkiaSharp;

namespace Pellomar.Game.Fight;

/// <summary>Dresses what comes onto the field, right after it is built, and shows what belongs to no single fighter.</summary>
public interface IViewFactory
{
    /// <summary>The match scene itself: background, light, camera.</summary>
    void Battlefield(SceneObject scene);

    void Fruit(SceneObject thing, FruitSheet kind);
    void Tower(SceneObject thing, bool isleft, int num);
    void Shot(SceneObject shot, string name);

    /// <summary>What powers send over the field.</summary>
    void Hazard(SceneObject hazard, string name);

    /// <summary>A splash on the ground, and a stain that stays a while.</summary>
    void Stain(Vector2 place, SKColor color, Floor floor, float size);

    void Puff(Vector2 place, float size);

    /// <summary>Nectar that has been spent, or won.</summary>
    void NectarDrop(Vector2 place, int nectar, float size);

    /// <summary>A shock wave, along the ground or through the air.</summary>
    void Shockwave(Vector2 place, float size, bool sky, bool isleft);

    void Word(Vector2 place, KindOfMomoma word, Floor floor);

    /// <summary>The blast of an area blow.</summary>
    void Blast(SceneObject zone);

    /// <summary>A whole side goes up.</summary>
    void Explosion(bool side);
}

public static class Views
{
    /// <summary>Null in headless matches: no visuals are built. Set it before the match scene is.</summary>
    public static IViewFactory? Factory { get; set; }
}
