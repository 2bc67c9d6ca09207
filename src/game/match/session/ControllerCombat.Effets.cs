/*
 * Shows splashes, puffs, waves, hearts, nectar drops and tower-sized bursts on the field. Each
 * path checks Costumes.Portes, directly or through Montrer, and does nothing when it is false, so
 * callers need not ask first.
 */
using System.Numerics;
using Pellomar.Engine;
using SkiaSharp;

namespace Pellomar.Game;

// Sights that belong to the field, not to one fighter. Where nobody looks they are not made.
public sealed partial class ControllerCombat
{
    /// <summary>A splash, and a stain that stays a while.</summary>
    public static void InstancieExplosionAtPos(Vector2 place, SKColor colorSplash, Floor floor, float scale)
    {
        if (!Costumes.Portes) return;

        var etage = MapController.getParent(floor);
        Effets.Eclaboussure.Jouer(etage, place, scale, colorSplash);
        // The stain ignores the height of the hit: it lies near the floor's own height, from 0.35
        // below to 0.2 above.
        Effets.Tache.Jouer(etage, place with { Y = etage.WorldPosition.Y + Whim.Between(-0.35f, 0.2f) }, scale, colorSplash);
    }

    public static void PopunPouf(Vector2 pos, float scale) => Montrer(Effets.Pouf, pos, scale);

    public static void PopuneOnde(Vector2 pos, float scale) => Montrer(Effets.Onde, pos, scale);

    /// <summary>
    /// The heart rises over the given place by 1.15 to 1.45, drawn anew each time.
    /// </summary>
    public static void PopunGrosCoeur(Vector2 pos, float scale) => Montrer(Effets.GrosCoeur, pos + new Vector2(0, Whim.Between(1.15f, 1.45f)), scale);

    /// <summary>Nectar that has been spent, or won.</summary>
    public static void PopuneGoutte(Vector2 pos, int nectar, float scale)
    {
        if (!Costumes.Portes) return;

        var goutte = new UneGoutteNectar(nectar) { Scale = new(scale) };
        MapController.stParentTousLesFruits.Add(goutte);
        goutte.WorldPosition = pos;
    }

    private static void Explosion(bool side)
    {
        if (!Costumes.Portes) return;

        // Five bursts, 1.5 apart and at random heights, cover one half of the field: x from -6.4
        // to -0.4 when side is true, from 0.4 to 6.4 when it is false.
        for (var i = -2; i <= 2; i++) Montrer(Effets.Explosion, new((side ? -3.4f : 3.4f) + i * 1.5f, Whim.Between(-3, 4)), 1.2f);
        Camera.Main?.Shake(0.6f, 0.12f);
    }

    private static void Montrer(Effet effet, Vector2 place, float taille)
    {
        if (Costumes.Portes) effet.Jouer(MapController.stParentTousLesFruits, place, taille);
    }
}
