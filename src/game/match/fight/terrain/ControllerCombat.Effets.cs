using SkiaSharp;

namespace Pellomar.Game.Match.Fight;

// Visual effects that belong to the field, not to one fighter.
public sealed partial class ControllerCombat
{
    /// <inheritdoc cref="ICostumier.Tache"/>
    public static void InstancieExplosionAtPos(Vector2 pos, SKColor colorSplash, Floor floor, float scale) =>
        Vues.Costumier?.Tache(pos, colorSplash, floor, scale);

    public static void PopunPouf(Vector2 pos, float scale) => Vues.Costumier?.Pouf(pos, scale);

    /// <inheritdoc cref="ICostumier.Goutte"/>
    public static void PopuneGoutte(Vector2 pos, int nectar, float scale) => Vues.Costumier?.Goutte(pos, nectar, scale);

    /// <inheritdoc cref="ICostumier.Onde"/>
    public static void PopuneOnde(Vector2 pos, float scale, bool sky, bool isleft) => Vues.Costumier?.Onde(pos, scale, sky, isleft);

    private static void Explosion(bool side) => Vues.Costumier?.Explosion(side);
}
