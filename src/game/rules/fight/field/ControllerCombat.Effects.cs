using SkiaSharp;

namespace Pellomar.Game.Fight;

// Visual effects that belong to the field, not to one fighter.
public sealed partial class ControllerCombat
{
    /// <inheritdoc cref="IViewFactory.Stain"/>
    public static void InstancieExplosionAtPos(Vector2 pos, SKColor colorSplash, Floor floor, float scale) =>
        Views.Factory?.Stain(pos, colorSplash, floor, scale);

    public static void PopunPouf(Vector2 pos, float scale) => Views.Factory?.Puff(pos, scale);

    /// <inheritdoc cref="IViewFactory.NectarDrop"/>
    public static void PopuneGoutte(Vector2 pos, int nectar, float scale) => Views.Factory?.NectarDrop(pos, nectar, scale);

    /// <inheritdoc cref="IViewFactory.Shockwave"/>
    public static void PopuneOnde(Vector2 pos, float scale, bool sky, bool isleft) => Views.Factory?.Shockwave(pos, scale, sky, isleft);

    private static void Explosion(bool side) => Views.Factory?.Explosion(side);
}
