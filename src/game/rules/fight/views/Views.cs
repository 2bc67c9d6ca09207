using Pellomar.Game.Units;
using SkiaSharp;

namespace Pellomar.Game.Fight;

/// <summary>
/// Adds the visuals to whatever comes onto the field, right after it is built, and shows the effects that belong to no single fighter.
/// </summary>
public interface IViewFactory
{
    /// <summary>The match scene itself: background, light, camera.</summary>
    void AddBattlefieldView(SceneObject scene);

    void AddFruitView(SceneObject thing, FruitKind kind);
    void AddTowerView(SceneObject thing, bool isleft, int num);
    void AddShotView(SceneObject shot, string name);

    /// <summary>What powers send over the field.</summary>
    void AddHazardView(SceneObject hazard, string name);

    /// <summary>A splash on the ground, and a stain that stays a while.</summary>
    void ShowStain(Vector2 place, SKColor color, Floor floor, float size);

    void ShowPuff(Vector2 place, float size);

    /// <summary>Nectar that has been spent, or won.</summary>
    void ShowNectarDrop(Vector2 place, int nectar, float size);

    /// <summary>A shock wave, along the ground or through the air.</summary>
    void ShowShockwave(Vector2 place, float size, bool sky, bool isleft);

    void ShowWord(Vector2 place, KindOfMomoma word, Floor floor);

    /// <summary>The blast of an area blow.</summary>
    void ShowBlast(SceneObject zone);

    /// <summary>Shows explosions all over one half of the field: the left one when true.</summary>
    void ShowExplosion(bool side);
}

public static class Views
{
    /// <summary>Null in headless matches: no visuals are built. Set it before the match scene is.</summary>
    public static IViewFactory? Factory { get; set; }
}
