using SkiaSharp;

namespace Pellomar.Game;

// Sights that belong to the field, not to one fighter. Where nobody looks they are not made.
public sealed partial class ControllerCombat
{
    private static readonly string[] taches = ["effets/tache-1", "effets/tache-2", "effets/tache-3"];

    /// <summary>A splash on the ground, and a stain that stays a while.</summary>
    public static void InstancieExplosionAtPos(Vector2 pos, SKColor colorSplash, Floor floor, float scale)
    {
        if (!Costumier.EstLa) return;

        var etage = MapController.getParent(floor);
        Effets.Eclaboussure.Jouer(etage, pos + new Vector2(0, 0.4f), scale * 1.2f, colorSplash);
        Effets.Tache.Jouer(etage, pos, scale, colorSplash, Whim.Of(taches), Whim.Unit < 0.5f);
    }

    public static void PopunPouf(Vector2 pos, float scale) => Montrer(Effets.Pouf, pos, scale);

    /// <summary>Nectar that has been spent, or won.</summary>
    public static void PopuneGoutte(Vector2 pos, int nectar, float scale)
    {
        if (!Costumier.EstLa) return;

        var goutte = new UneGoutteNectar(nectar) { Scale = new(scale) };
        MapController.stParentTousLesFruits.Add(goutte);
        goutte.WorldPosition = pos;
    }

    private static void Explosion(bool side)
    {
        if (!Costumier.EstLa) return;

        for (var i = -2; i <= 2; i++) Montrer(Effets.Explosion, new((side ? -3.4f : 3.4f) + i * 1.5f, Whim.Between(-3, 4)), 1.2f);
        GameController.DoShakeCamera(0.6f, 0.12f);
    }

    private static void Montrer(Effet effet, Vector2 place, float taille)
    {
        if (Costumier.EstLa) effet.Jouer(MapController.stParentTousLesFruits, place, taille);
    }
}
