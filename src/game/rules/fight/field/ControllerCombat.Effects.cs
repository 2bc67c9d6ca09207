/*
 * Passes the field's visual effects on to the view factory; without a factory each call does
 * nothing, so the rules can call them in a match without visuals.
 */
using SkiaSharp;

namespace Pellomar.Game.Fight;

// Visual effects that belong to the field, not to one fighter.
public sealed partial class ControllerCombat
{
    /// <inheritdoc cref="IViewFactory.ShowStain"/>
    public static void InstancieExplosionAtPos(Vector2 pos, SKColor colorSplash, Floor floor, float scale) =>
        Views.Factory?.ShowStain(pos, colorSplash, floor, scale);

    /// <summary>
    /// invocFruit shows it where a fighter lands at a random height.
    /// </summary>
    public static void PopunPouf(Vector2 pos, float scale) => Views.Factory?.ShowPuff(pos, scale);

    /// <inheritdoc cref="IViewFactory.ShowNectarDrop"/>
    public static void PopuneGoutte(Vector2 pos, int nectar, float scale) => Views.Factory?.ShowNectarDrop(pos, nectar, scale);

    /// <inheritdoc cref="IViewFactory.ShowShockwave"/>
    public static void PopuneOnde(Vector2 pos, float scale, bool sky, bool isleft) => Views.Factory?.ShowShockwave(pos, scale, sky, isleft);

    /// <summary>
    /// True for the half left of x = 0, as ExplosionChasseurZone picks its victims.
    /// </summary>
    private static void Explosion(bool side) => Views.Factory?.ShowExplosion(side);
}
